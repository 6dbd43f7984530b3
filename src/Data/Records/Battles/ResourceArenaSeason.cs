/*
 * Describes an arena season by resolving the table names in its record against the arena settings,
 * then answers questions about opening hours, ratings, gold, titles and rewards from those tables.
 * The constructor does the resolving, so a season that names an unknown table fails while it is
 * built and not in the middle of a match. The lookups afterwards read the stored tables and answer
 * with -1, 0, null or an empty list where a tier or kind has no entry. GetRewardPackItemList joins
 * the tier and rank lookups into what a player receives.
 */
namespace Orvane;

/// <summary>One ranked season of the arena. Its tables lie in the settings, where seasons can share them by name.</summary>
public sealed class ResourceArenaSeason : ResourceBase
{
    /// <summary>
    /// Positions within a tier's list in the rating table; the order of the numbers in the settings
    /// has to match them.
    /// </summary>
    const int RisingRating = 0, FallingRating = 1, KFactor = 2;
    /// <summary>
    /// A tier's gold list holds three outcomes for one kind of arena, three for the next, and then
    /// the largest gain at position 6.
    /// </summary>
    const int Outcomes = 3, LargestGold = 6;

    /// <summary>The season's number, which need not be the record's id.</summary>
    public new readonly int id;

    public readonly string title;

    /// <summary>The digits yyyyMMddHHmmss.</summary>
    public readonly long startLongDateTime, endLongDateTime;

    public readonly long topRankerBuff;

    /// <summary>
    /// Keyed by tier, with the meaning of a number given by its position in the list. Read them
    /// through Entry, which copes with missing tiers and short lists.
    /// </summary>
    readonly Dictionary<int, List<int>> tierRatings, goldGains;
    readonly IReadOnlyList<(int Start, int End)> openingTimes;
    readonly IReadOnlyDictionary<int, long> titles;
    readonly Dictionary<ArenaSubType, IReadOnlyDictionary<int, int>> tierPacks = [];
    readonly Dictionary<ArenaSubType, IReadOnlyList<RewardRankItem>> rankPacks = [];

    public ResourceArenaSeason(SmartXmlNode node) : base(node)
    {
        id = node.GetChildInt("ID", -1);
        title = node.GetChildText(node.InLanguage("Title"), "");
        startLongDateTime = node.GetChildLong("StartDateTime");
        endLongDateTime = node.GetChildLong("EndDateTime");
        topRankerBuff = node.GetChildLong("ArenaTopRankerBuff", -1);

        // The settings must be loaded before a season is built, since the tables below are fetched
        // from them right away.
        var arena = GameData.ARENA ?? throw node.Error("TierRatingTable", "the settings have no arena section");
        tierRatings = Table("TierRatingTable", arena.GetTierRatingTable);
        // One table serves both kinds in spite of the 1vs1 in its key; GetGoldGain finds the
        // kind's share by offset.
        goldGains = Table("MatchGoldGain_1vs1", arena.GetMatchGoldGainMap);
        openingTimes = Table("ArenaOpeningTime", arena.GetOpenTimeList);
        titles = Table("ArenaRewardTitleDict", arena.GetRewardTitleDict);
        foreach (var (kind, suffix) in new[] { (ArenaSubType.ONE_VS_ONE, "1vs1"), (ArenaSubType.THREE_VS_THREE, "3vs3") })
        {
            tierPacks[kind] = Table("ArenaRewardTierItemPack_" + suffix, arena.GetRewardTierItemDict);
            rankPacks[kind] = Table("ArenaRewardRankItemPack_" + suffix, arena.GetRewardRankItemList);
        }

        // Reads a table's name from the record and looks it up with the given method. A failed
        // lookup is rethrown as an error of this record, which tells whoever edits the data which
        // key and name are at fault.
        T Table<T>(string key, Func<string, T> find)
        {
            string name = node.GetChildText(key, "");
            try
            {
                return find(name);
            }
            catch (KeyNotFoundException)
            {
                throw node.Error(key, $"the settings list no table \"{name}\"");
            }
        }
    }

    /// <summary>
    /// TOTAL stands for both of the others in GetRewardPackItemList.
    /// </summary>
    public enum RewardType
    {
        RANK,
        TIER,
        TOTAL,
    }

    /// <summary>What the season is looked up by, and so what servers and players' records call it.</summary>
    public int Key => base.id;

    public int GetId() => id;

    public string GetTitle() => title;

    public long GetStartLongDateTime() => startLongDateTime;

    public long GetEndLongDateTime() => endLongDateTime;

    /// <summary>The daily opening hours, each time as the digits hhmmss.</summary>
    public IReadOnlyList<(int Start, int End)> GetOpeningTimeList() => openingTimes;

    public bool IsOpenAt(DateTime time)
    {
        // Packs the time into the form of the opening hours: 09:05:30 becomes 90530. Both ends
        // count as open, and fractions of a second are dropped, so the closing second is open to
        // its end.
        int digits = time.Hour * 10000 + time.Minute * 100 + time.Second;
        return openingTimes.Any(period => period.Start <= digits && digits <= period.End);
    }

    public int GetTierUpgradeRating(int tier) => Entry(tierRatings, tier, RisingRating) ?? -1;

    public int GetTierDegradeRating(int tier) => Entry(tierRatings, tier, FallingRating) ?? -1;

    public int GetTierKFactor(int tier) => Entry(tierRatings, tier, KFactor) ?? -1;

    /// <summary>Both kinds of arena pay from the same table.</summary>
    public int GetMaxGoldGain(ArenaSubType arenaSubType, int tier) =>
        tierPacks.ContainsKey(arenaSubType) ? Entry(goldGains, tier, LargestGold) ?? 0 : 0;

    /// <summary>What one ranked match pays.</summary>
    /// <param name="outcome">0 a defeat, 1 a draw, 2 a victory.</param>
    public int GetGoldGain(ArenaSubType arenaSubType, int tier, int outcome) =>
        Entry(goldGains, tier, (int)arenaSubType * Outcomes + outcome) ?? 0;

    public long getTitleAchievementID(int tier) => titles.GetValueOrDefault(tier, -1);

    /// <summary>
    /// An id of 0 or less means that the tier has no title and gives null without asking the
    /// manager.
    /// </summary>
    public ResourceAchievement? GetAchievementModel(int tier) =>
        getTitleAchievementID(tier) is > 0 and var achievement ? ResourceManager.Get().GetAchievementByID(achievement) : null;

    public ResourceBuff? GetTopRankerBuff() => ResourceBuff.Get(topRankerBuff);

    /// <summary>
    /// Gives -1 both for a kind without tables and for a tier without a pack.
    /// </summary>
    public int GetRewardTierItemPackID(ArenaSubType arenaSubType, int tier) =>
        tierPacks.GetValueOrDefault(arenaSubType)?.GetValueOrDefault(tier, -1) ?? -1;

    public IReadOnlyList<RewardRankItem> GetRewardRankItemPackList(ArenaSubType arenaSubType) =>
        rankPacks.GetValueOrDefault(arenaSubType) ?? [];

    /// <summary>
    /// Both ends of a range count; where ranges overlap, the one listed first wins.
    /// </summary>
    public RewardRankItem? GetRewardRankItemPackByRank(ArenaSubType arenaSubType, int rank) =>
        GetRewardRankItemPackList(arenaSubType).FirstOrDefault(reward => reward.fromRank <= rank && rank <= reward.toRank);

    /// <summary>What the season gives a player: for the tier, then for the rank. Who has not played gets nothing.</summary>
    public List<PackItem> GetRewardPackItemList(RewardType rewardType, ArenaSubType arenaSubType, TPlayerRating playerRating)
    {
        List<PackItem> packs = [];
        if (playerRating.count <= 0)
            return packs;
        if (rewardType is RewardType.TIER or RewardType.TOTAL)
            packs.AddRange(GameData.Get().GetPackItems(GetRewardTierItemPackID(arenaSubType, playerRating.tier)));
        var rank = GetRewardRankItemPackByRank(arenaSubType, playerRating.rank);
        // The pattern takes in both reward types before the null test applies, so a rank outside
        // the listed ranges adds nothing for RANK or for TOTAL.
        if (rewardType is RewardType.RANK or RewardType.TOTAL && rank != null)
            packs.AddRange(GameData.Get().GetPackItems(rank.itemPackID));
        return packs;
    }

    /// <summary>
    /// Null stands for a missing tier or a list too short to hold the index. The callers choose the
    /// substitute: -1 for ratings, 0 for gold.
    /// </summary>
    static int? Entry(Dictionary<int, List<int>> lists, int tier, int index) =>
        lists.TryGetValue(tier, out var list) && index < list.Count ? list[index] : null;

    /// <summary>The reward for a range of ranks, both ends included.</summary>
    public sealed record RewardRankItem(int fromRank = -1, int toRank = -1, long itemPackID = -1, int rankIconTier = -1);
}
