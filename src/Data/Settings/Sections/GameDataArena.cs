/*
 * Reads the arena's settings in two steps: a list setting gives the names of tables, and each name
 * is then the key of a setting that holds the table itself. All of it is parsed while the object
 * is constructed, inside GameData.TryBuild, so one SettingException costs the whole section and
 * GetInstance gives null. Afterwards the getters only look a table up by its name.
 */
namespace Orvane;

/// <summary>The arena's constants, and the named tables among which each season chooses its own.</summary>
public sealed class GameDataArena(GameData loader)
{
    /// <summary>Per tier: the rating that reaches it, the one below which a player drops from it, its K factor.</summary>
    public readonly IReadOnlyDictionary<string, Dictionary<int, List<int>>> TIER_RATING_TABLE =
        Named(loader, "ArenaTierRatingTable", name => loader.NumberedMap(name, value => Numbers(value, '/')));

    public readonly IReadOnlyDictionary<string, Dictionary<int, List<int>>> MATCH_GOLD_GAIN =
        Named(loader, "ArenaMatchGoldGainList", name => loader.NumberedMap(name, value => Numbers(value, ',')));

    /// <summary>
    /// ToList parses the periods at once. A lazy sequence would fail only when first read, outside
    /// the catch in TryBuild.
    /// </summary>
    public readonly IReadOnlyDictionary<string, List<(int Start, int End)>> OPENING_TIMES =
        Named(loader, "ArenaOpeningList", name => loader.Texts(name).Select(text => text.ToPeriod()).ToList());

    /// <summary>Per tier: the title achievement that it earns.</summary>
    public readonly IReadOnlyDictionary<string, Dictionary<int, long>> REWARD_TITLES =
        Named(loader, "ArenaRewardTitleList", name => loader.NumberedMap(name, value => (long)value.ToInt()));

    /// <summary>Per tier: the item pack that it earns.</summary>
    public readonly IReadOnlyDictionary<string, Dictionary<int, int>> REWARD_TIER_ITEMS =
        Named(loader, "ArenaRewardTierItemList", name => loader.NumberedMap(name, value => value.ToInt()));

    /// <summary>
    /// Unlike the tables by tier, this is a plain list that keeps the order of the texts.
    /// </summary>
    public readonly IReadOnlyDictionary<string, List<ResourceArenaSeason.RewardRankItem>> REWARD_RANK_ITEMS =
        Named(loader, "ArenaRewardRankItemList", name => loader.Texts(name).Select(RankReward).ToList());

    /// <summary>
    /// The fallback makes GetScalar look for an int, so an entry declared as "Long" or "Float"
    /// under one of these keys is passed over and the fallback holds.
    /// </summary>
    public readonly int RESPAWN_TIME_1VS1 = loader.GetScalar("ArenaRespawnTime1vs1", 10);
    public readonly int RESPAWN_TIME_3VS3 = loader.GetScalar("ArenaRespawnTime3vs3", 20);
    public readonly int RANK_MATCHING_LIMIT_ESCAPE_COUNT = loader.GetScalar("ArenaRankMatchingLimitEscapeCount", 5);
    public readonly int RANK_MATCHING_TIMEOUT = loader.GetScalar("ArenaRankMatchingTimeOut", 10);
    public readonly int FRIENDLY_MATCHING_WAITING_TIME = loader.GetScalar("ArenaFriendlyMatchingWaitingTime", 30);
    public readonly int FIELD_ARENA_MATCHING_WAITING_TIME = loader.GetScalar("FieldArenaMatchingWaitingTime", 30);

    public static GameDataArena? GetInstance() => GameData.TryBuild(table => new GameDataArena(table));

    /// <summary>
    /// This and the getters below return the stored collection itself, so a caller that changes it
    /// changes it for every later reader of this section.
    /// </summary>
    public Dictionary<int, List<int>> GetTierRatingTable(string key) => Listed(TIER_RATING_TABLE, key);

    public Dictionary<int, List<int>> GetMatchGoldGainMap(string key) => Listed(MATCH_GOLD_GAIN, key);

    public List<(int Start, int End)> GetOpenTimeList(string key) => Listed(OPENING_TIMES, key);

    public Dictionary<int, long> GetRewardTitleDict(string key) => Listed(REWARD_TITLES, key);

    public Dictionary<int, int> GetRewardTierItemDict(string key) => Listed(REWARD_TIER_ITEMS, key);

    public List<ResourceArenaSeason.RewardRankItem> GetRewardRankItemList(string key) => Listed(REWARD_RANK_ITEMS, key);

    /// <summary>
    /// A name that is not listed throws, whereas GameData's own getters would give an empty
    /// collection.
    /// </summary>
    static T Listed<T>(IReadOnlyDictionary<string, T> tables, string name) where T : class =>
        tables.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"The settings list no arena table \"{name}\".");

    /// <summary>
    /// Maps each listed name to what read makes of it; a missing list gives an empty map. Distinct
    /// is needed because ToDictionary throws on a repeated key: the names A, B, A give two tables.
    /// </summary>
    static Dictionary<string, T> Named<T>(GameData table, string listKey, Func<string, T> read) =>
        table.GetStringArray(listKey).Distinct().ToDictionary(name => name, read);

    /// <summary>
    /// With '/' as the separator, "1200/1100/32" gives 1200, 1100, 32. What each number means
    /// depends on its place in the list.
    /// </summary>
    static List<int> Numbers(SettingText text, char separator) => [.. text.Split(separator).Select(part => part.ToIntOrZero())];

    static ResourceArenaSeason.RewardRankItem RankReward(SettingText text)
    {
        // Indexes 0 to 3 are read below, hence at least four parts. The third is read as a long,
        // the others as ints.
        var parts = text.Split('/', atLeast: 4);
        return new(parts[0].ToIntOrZero(), parts[1].ToIntOrZero(), parts[2].ToLongOrZero(), parts[3].ToIntOrZero());
    }
}
