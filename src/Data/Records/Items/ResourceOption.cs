namespace Orvane;

/// <summary>How one stat is shown: its name and description for each job, its icon and its place in lists.</summary>
public sealed class ResourceOption(SmartXmlNode node) : ResourceBase(node, "Option")
{
    /// <summary>In place of a job, for the name that all jobs share.</summary>
    public const int AnyJob = -1;

    static readonly string[] JobNames = ["NOVICE", "WARRIOR", "THIEF", "MAGICIAN", "SHAMAN"];

    public readonly int order = node.GetAttributeInt("Order");
    public readonly IReadOnlyList<string?> name_job = ForEachJob(node, "Name");
    public readonly IReadOnlyList<string?> desc_job = ForEachJob(node, "Desc");
    public readonly LazyLoad<Sprite> icon = node.GetSprite("Icon");

    /// <summary>The jobs for which this is a main stat.</summary>
    public readonly IReadOnlyList<int> mainStat = node.GetChildList<int>("MainJob");

    public static ResourceOption? Get(long id) => ResourceManager.Get().GetOptionByID(id);

    public static ResourceOption? Get(Stat stat) => Get((long)stat);

    public static string GetName(long id, int job = AnyJob) =>
        Get(id) is { } option ? ForJob(option.name_job, job, option.name) : $"{id}";

    public static string GetName(Stat stat, int job = AnyJob) => GetName((long)stat, job);

    public static string GetDesc(long id, int job) =>
        Get(id) is { } option ? ForJob(option.desc_job, job, option.desc) : $"{id}";

    public static int GetOrder(Stat stat) => Get(stat)?.order ?? 0;

    public static string GetDescChangeForm(long id, int job, int beforeStat, int nextStat, string colorHex, string tokken) =>
        $"{GetName(id, job)} +{beforeStat}{tokken}<color=#{colorHex}>+{nextStat}</color>";

    public static string GetNameWithValue(long id, int job, string value, string colorHex) =>
        $"{GetName(id, job)} <color=#{colorHex}>+{value}</color>";

    public static string JobToString(int job) => JobNames.ElementAtOrDefault(job) ?? JobNames[Job.NOVICE];

    /// <summary>
    /// The format of an item's line for this stat. A description without a place for the amount only explains the stat, as the
    /// profile wants it; the line is then the name and the amount.
    /// </summary>
    public string GetLineFormat(string description) =>
        description.Contains("{0", StringComparison.Ordinal) ? description : name + " +{0}";

    public bool IsMainStat(int job) => mainStat.Contains(job);

    static string?[] ForEachJob(SmartXmlNode node, string key) =>
        Array.ConvertAll(JobNames, job => node.GetChildLocalizedText($"{key}_{job}"));

    static string ForJob(IReadOnlyList<string?> texts, int job, string common) =>
        texts.ElementAtOrDefault(job) is { Length: > 0 } text ? text : common;
}
