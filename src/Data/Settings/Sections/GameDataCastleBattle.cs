/*
 * Copies the castle battle's settings into fields once, when the section is built, and answers
 * lookups by index from them. Every setting has a fallback or an empty list, so the section can
 * also be built from the blank table and, unlike the arena's, needs no TryBuild.
 */
namespace Orvane;

/// <summary>The entrances, portals, skills and timings of the castle battle, and the rules of the clans' bidding.</summary>
public sealed class GameDataCastleBattle(GameData loader)
{
    /// <summary>
    /// Items and prices are separate settings, so the two lists can differ in length; each getter
    /// checks the index against its own list.
    /// </summary>
    public readonly IReadOnlyList<long> ENTRANCE_ITEMS = loader.GetLongArray("CastleBattleEntranceItems");
    public readonly IReadOnlyList<int> ENTRANCE_PRICES = loader.GetIntArray("CastleBattleEntrancePrices");
    public readonly IReadOnlyList<long> PORTAL_ITEMS = loader.GetLongArray("CastleBattlePortalItems");
    public readonly IReadOnlyList<int> PORTAL_PRICES = loader.GetIntArray("CastleBattlePortalPrices");
    public readonly int LEVEL_LIMIT = loader.GetScalar("CastleBattleLevelLimit", 0);
    public readonly int ROOM_EXIT_TIME = loader.GetScalar("CastleBattleRoomExitTime", 5);
    public readonly IReadOnlyList<long> SKILLS = loader.GetLongArray("CastleBattleSkills");
    public readonly int ATTACK_FINISH_TIME = loader.GetScalar("CastleBattleAttackFinishTime", 0);
    public readonly int BID_MIN_CLAN_LEVEL = loader.GetScalar("CastleBattleBidMinClanLevel", 5);
    public readonly int BID_MIN_CLAN_MEMBER = loader.GetScalar("CastleBattleBidMinClanMember", 10);
    public readonly int BID_MIN_ADD_MONEY = loader.GetScalar("CastleBattleBidMinAddMoney", 100000);
    /// <summary>
    /// The setting is in minutes and the field in seconds: the fallback of 5 gives 300. The cast
    /// keeps the product an int, as the constant is a long.
    /// </summary>
    public readonly int BID_EXTEND_SECONDS = loader.GetScalar("CastleBattleBidExtendTime", 5) * (int)TimeSpan.SecondsPerMinute;
    public readonly int BID_MAX_EXTEND = loader.GetScalar("CastleBattleBidMaxExtend", 6);
    public readonly int BID_MAX_CLAN_EXTEND = loader.GetScalar("CastleBattleBidMaxClanExtend", 2);
    public readonly int BID_CANCEL_FEE_PERCENT = loader.GetScalar("CastleBattleBidCancelFeePercent", 5);

    /// <summary>
    /// Reads the current table, which GameData.Reload has filled by the time it builds the
    /// sections.
    /// </summary>
    public static GameDataCastleBattle GetInstance() => new(GameData.Get());

    /// <summary>
    /// Here and in the getters below, -1 is the fallback for an index without an entry, which keeps
    /// it apart from a price of 0.
    /// </summary>
    public long GetEntranceItem(int index) => ENTRANCE_ITEMS.GetSafe(index, -1);

    public int GetEntrancePrice(int index) => ENTRANCE_PRICES.GetSafe(index, -1);

    public long GetPortalItem(int index) => PORTAL_ITEMS.GetSafe(index, -1);

    public int GetPortalPrice(int index) => PORTAL_PRICES.GetSafe(index, -1);

    public int GetSkillCount() => SKILLS.Count;

    public long GetSkill(int index) => SKILLS.GetSafe(index, -1);
}
