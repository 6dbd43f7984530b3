namespace Orvane;

// Reading the server's record of the character. A part that the record lacks reads as nothing.
public sealed partial class MyPlayer
{
    /// <summary>From this level on, experience goes into the zodiac.</summary>
    const int ZodiacLevel = Constants.MAX_LEVEL;

    /// <summary>Replaced whole by each update, so do not keep it.</summary>
    public TPlayer? gs_tplayer { get; set; }

    public long gs_id => gs_tplayer?.id ?? 0;

    public string gs_name
    {
        get => gs_tplayer?.@public?.name ?? "";
        set => gs_tplayer?.@public?.name = value;
    }

    public bool gs_hideHat => gs_tplayer?.@private?.hide_hat ?? false;

    public int gs_castleDataID => gs_tplayer?.@private?.castle_data_id ?? 0;

    public int gs_statAttack => gs_tplayer?.@private?.stat_attack ?? 0;

    public bool gs_mainTutorialCompleted => gs_tplayer?.@private?.main_tutorial_completed ?? false;

    public IReadOnlyList<TPlayerByte>? gs_bytes => gs_tplayer?.bytes?.@byte;

    public int gs_zodiacSignID { get; set; } = -1;

    public Zodiac.Type gs_zodiacType { get; set; }

    /// <summary>Changes whenever the stats may have: whoever keeps a value that was computed from them compares it.</summary>
    public int realStatVersion { get; set; }

    /// <summary>Of the way to the next level, from 0 to 1.</summary>
    public float ExpShare =>
        GetMaxExp() is > 0 and var needed ? Math.Clamp((float)(gs_tplayer?.@private?.exp ?? 0) / needed, 0, 1) : 0;

    /// <summary>Never 100: a full gauge means a level that is about to come, not one that is there.</summary>
    public float ExpPercent => Math.Min(ExpShare * 100, 99.99f);

    public int GetPlayerLevel() => gs_tplayer?.@public?.level ?? 0;

    public int GetJob() => gs_tplayer?.@public?.job ?? Job.NOVICE;

    public int GetJobLevel() => gs_tplayer?.@public?.jobLevel ?? 0;

    public long GetMaxExp() =>
        gs_tplayer == null ? 1
        : GetPlayerLevel() < ZodiacLevel ? gs_tplayer.@private?.max_exp ?? 0
        : ZodiacExpCap(GetTotalZodicLevel());

    public long GetPrevZodiacMaxExp() => GetPlayerLevel() < ZodiacLevel ? 0 : ZodiacExpCap(Math.Max(0, GetTotalZodicLevel() - 1));

    /// <summary>A level that the character has not begun is 0, and is not stored.</summary>
    public TLevel GetLevel(int key) => gs_tplayer?.levels?.levels.Find(level => level.key == key) ?? new TLevel { key = key };

    public float GetStat(int type) => gs_tplayer?.stats?.stats.GetSafe(type) ?? 0;

    public float GetPureHP() => gs_tplayer?.stats?.pure_hp ?? 0;

    public float GetPureMP() => gs_tplayer?.stats?.pure_mp ?? 0;

    public IReadOnlyList<long>? GetByteData(int key) => gs_tplayer?.bytes?.@byte.Find(entry => entry.key == key)?.data;

    public void RefreshCachedCalcStat() => realStatVersion = realStatVersion >= int.MaxValue - 1 ? 0 : realStatVersion + 1;

    long ZodiacExpCap(int totalZodiacLevel) => GameData.ZODIAC?.GetMaxExp(GetJob(), totalZodiacLevel) ?? 0;
}
