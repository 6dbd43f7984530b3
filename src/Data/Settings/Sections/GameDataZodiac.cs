namespace Orvane;

/// <summary>The rules of zodiac upgrades, by which a character at the level cap keeps growing.</summary>
public sealed class GameDataZodiac(GameData loader)
{
    public readonly int[] ZODIAC_LIMIT_LEVEL = loader.GetIntArray("Zodiac_Limit_Level");
    public readonly int[] ZODIAC_UPGRADE_NEEDED = loader.GetIntArray("Zodiac_Upgrade_Needed");
    public readonly int[] ZODIAC_TOKEN_MULTIPLES = loader.GetIntArray("Zodiac_Token_Multiples");
    public readonly ThresholdMap MAX_EXP_TOKEN_COUNT = Thresholds(loader, "MAX_EXP_TOKEN_COUNT");
    public readonly IReadOnlyDictionary<int, ThresholdMap> ZODIAC_MAX_EXP = ThresholdsPerJob(loader, "_ZODIAC_TOTAL_EXP");
    public readonly IReadOnlyDictionary<int, ThresholdMap> HP_ADDED_AMOUNT_MAP = ThresholdsPerJob(loader, "_HP_ADDED_AMOUNT");
    public readonly IReadOnlyDictionary<int, ThresholdMap> MP_ADDED_AMOUNT_MAP = ThresholdsPerJob(loader, "_MP_ADDED_AMOUNT");
    public readonly float RESULT_ZODIACLEVELUP_TIME = loader.GetScalar("Result_ZodiacLevelUp_Time", 2f);

    public static GameDataZodiac? GetInstance() => GameData.TryBuild(table => new GameDataZodiac(table));

    public long GetMaxExp(int job, int totalZodiacLevel) => ZODIAC_MAX_EXP.GetValueOrDefault(job)?.At(totalZodiacLevel) ?? 0;

    public long GetMaxExpTokenCount(int totalZodiacLevel) => MAX_EXP_TOKEN_COUNT.At(totalZodiacLevel);

    /// <summary>The HP or MP that the upgrade with this number adds.</summary>
    public long GetZodiacBeAddedStatValue(Stat stat, int job, int upgradedCount) => Amounts(stat, job)?.At(upgradedCount) ?? 0;

    /// <summary>The HP or MP that so many upgrades add together.</summary>
    public long GetZodiacAddStatValue(Stat stat, int job, int upgradedCount) => Amounts(stat, job)?.SumUpTo(upgradedCount) ?? 0;

    /// <summary>The tokens that an upgrade costs; a zodiac without a price cannot be afforded.</summary>
    public int GetZodiacTokenMultiples(int zodiacIndex) => ZODIAC_TOKEN_MULTIPLES.GetSafe(Math.Max(zodiacIndex, 0), int.MaxValue);

    public int GetMaxLevel() => ZODIAC_UPGRADE_NEEDED.Length;

    public int GetLevel(int hpUpgradedCount, int mpUpgradedCount)
    {
        int firstUnreached = ZODIAC_UPGRADE_NEEDED.IndexOfAnyExceptInRange(int.MinValue, hpUpgradedCount + mpUpgradedCount);
        return firstUnreached < 0 ? GetMaxLevel() : firstUnreached;
    }

    /// <summary>The upgrades, HP and MP together, that reach a level (counted from 1), or -1.</summary>
    public int GetNeededUpgradeCount(int level) => ZODIAC_UPGRADE_NEEDED.GetSafe(level - 1, -1);

    ThresholdMap? Amounts(Stat stat, int job) => stat switch
    {
        Stat.ADD_HP => HP_ADDED_AMOUNT_MAP.GetValueOrDefault(job),
        Stat.ADD_MP => MP_ADDED_AMOUNT_MAP.GetValueOrDefault(job),
        _ => null,
    };

    static ThresholdMap Thresholds(GameData table, string key) => new(table.UniqueMap(key, value => value.ToLong()));

    static Dictionary<int, ThresholdMap> ThresholdsPerJob(GameData table, string suffix) =>
        SettingReaders.PerJob(job => Thresholds(table, job + suffix));
}
