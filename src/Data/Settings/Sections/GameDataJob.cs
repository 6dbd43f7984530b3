namespace Orvane;

/// <summary>For each job, by job level: its name, and the HP and MP that a character needs to reach it.</summary>
public sealed class GameDataJob(GameData loader)
{
    public readonly IReadOnlyDictionary<int, IReadOnlyList<string>> JOB_NAMES =
        SettingReaders.PerJob<IReadOnlyList<string>>(job => loader.GetStringArray(job + "_GRADE_NAMES"));
    public readonly IReadOnlyDictionary<int, IReadOnlyList<int>> HP_NEEDED_JOB_UPGRADE =
        SettingReaders.PerJob<IReadOnlyList<int>>(job => loader.GetIntArray(job + "_GRADE_HP"));
    public readonly IReadOnlyDictionary<int, IReadOnlyList<int>> MP_NEEDED_JOB_UPGRADE =
        SettingReaders.PerJob<IReadOnlyList<int>>(job => loader.GetIntArray(job + "_GRADE_MP"));

    public static GameDataJob GetInstance() => new(GameData.Get());

    /// <summary>The job's base name in the player's language; empty for a job without names.</summary>
    public string GetJobName(int job) => job < Job.WARRIOR ? "NOVICE".L() : NameOf(job, 0);

    /// <summary>The name of a job level, followed by the level in parentheses.</summary>
    public string GetJobNameWithJobLevel(int job, int jobLevel) =>
        job < Job.WARRIOR || jobLevel < 1 ? "-" : $"{NameOf(job, jobLevel)} ({"Job_Level_F".L(jobLevel)})";

    public int GetHPNeededForUpgrade(int job, int nextLevel) =>
        (HP_NEEDED_JOB_UPGRADE.GetValueOrDefault(job) ?? []).GetSafe(nextLevel, 0);

    public int GetMPNeededForUpgrade(int job, int nextLevel) =>
        (MP_NEEDED_JOB_UPGRADE.GetValueOrDefault(job) ?? []).GetSafe(nextLevel, 0);

    string NameOf(int job, int jobLevel) =>
        (JOB_NAMES.GetValueOrDefault(job) ?? []).GetSafe(jobLevel, "") is { Length: > 0 } name ? name.L() : "";
}
