namespace Orvane;

/// <summary>The couple rings and wedding halls; the position in its list is the grade of each.</summary>
public sealed class GameDataMarriage(GameData loader)
{
    public readonly long[] COUPLE_RING_IDS = loader.GetLongArray("CoupleRingIDs");
    public readonly long[] WEDDING_MAP_IDS = loader.GetLongArray("WeddingMapIDs");
    public readonly long COUPLE_RING_SHOP_ITEM_ID = loader.GetScalar("CoupleRingShopItemID", 0L);

    public static GameDataMarriage GetInstance() => new(GameData.Get());

    /// <summary>A promoted ring keeps its grade.</summary>
    public int GetMarriageGradeByCoupleRing(long coupleRingDataId) =>
        Math.Max(COUPLE_RING_IDS.IndexOf(ResourceManager.Get().OriginOf(coupleRingDataId)), 0);

    public int GetMarriageGradeByMap(long mapDataId) => Math.Max(WEDDING_MAP_IDS.IndexOf(mapDataId), 0);
}
