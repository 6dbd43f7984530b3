namespace Orvane;

/// <summary>The ids of the premium services whose activity the client checks.</summary>
public sealed class GameDataPremiumService(GameData loader)
{
    public readonly int PREMIUM_DUNGEON_SECOND = loader.GetScalar("Premium_Dungeon_Mins", 60) * (int)TimeSpan.SecondsPerMinute;
    public readonly int OFFLINE_BATTLE_MAX_HOUR = loader.GetScalar("PremiumOfflineBattleMaxHours", 6);
    public readonly long SHOP_NPC_SERVICE_ID = loader.GetScalar("PremiumServiceIDForShopNPC", 0);
    public readonly long CRAFT_SLOT_SERVICE_ID = loader.GetScalar("PremiumServiceIDForCraftSlot", 0);
    public readonly long EXCHANGE_SLOT_SERVICE_ID = loader.GetScalar("PremiumServiceIDForExchangeSlot", 0);
    public readonly long OFFLINE_BATTLE_SERVICE_ID = loader.GetScalar("PremiumServiceIDForOfflineBattle", 0);
    public readonly int EXCHANGE_GOLD_FEE_DISCOUNT_SERVICE_ID = loader.GetScalar("PremiumServiceIDForExchangeGoldFeeDiscount", 0);
    public readonly int EXCHANGE_SAPPHIRE_FEE_DISCOUNT_SERVICE_ID =
        loader.GetScalar("PremiumServiceIDForExchangeSapphireFeeDiscount", 0);
    public readonly IReadOnlyList<long> SHOP_NPC_FORBIDDEN_MAP_IDS = [.. loader.GetIntArray("PremiumShopNPCForbiddenMapIDs")];
    public readonly IReadOnlyList<long> DAILY_ITEM_SERVICE_IDS = [.. loader.GetIntArray("PremiumServiceIDsForDailyItem")];
    public readonly IReadOnlyList<long> BUFF_SERVICE_IDS = [.. loader.GetIntArray("PremiumServiceIDsForBuff")];

    public static GameDataPremiumService GetInstance() => new(GameData.Get());
}
