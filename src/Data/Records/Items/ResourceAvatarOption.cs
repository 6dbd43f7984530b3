namespace Orvane;

/// <summary>The stat bonuses of cosmetic items, by their grade and by the number of pieces worn.</summary>
public sealed class ResourceAvatarOption : ResourceBase
{
    public readonly AvatarOptionType type;
    public readonly Stat stat;
    public readonly int grade;
    public readonly IReadOnlyList<AvatarOption> options;

    public ResourceAvatarOption(SmartXmlNode node) : base(node)
    {
        type = node.GetChildEnum("Type", AvatarOptionType.NONE);
        stat = node.GetChildEnum("Stat", Stat.UNKNOWN);
        grade = node.GetChildInt("Grade", -1);
        options = [.. node.GetChildren("Option", ReadOption).OrderBy(option => option.grade)];
    }

    public EnumDictionary<Stat, float> GetOptionsByGrade(int grade) => GetOptions(grade, -1);

    /// <summary>The bonuses of one grade with this many pieces worn; a negative count stands for any.</summary>
    public EnumDictionary<Stat, float> GetOptions(int grade, int count) => Sum(options.Where(o => o.grade == grade), count);

    public EnumDictionary<Stat, float> GetOptionsByCount(int count) => Sum(options, count);

    static EnumDictionary<Stat, float> Sum(IEnumerable<AvatarOption> options, int worn) =>
        StatSums.Of(options.Where(option => worn < 0 || option.count <= worn).Select(option => (option.stat, option.value)));

    AvatarOption ReadOption(TXMLElement e) => new(
        e.GetAttributeEnum("Stat", stat),
        e.GetAttributeFloat("Value"),
        e.GetAttributeInt("Grade", grade),
        e.GetAttributeInt("Count", -1));

    public sealed record AvatarOption(Stat stat, float value, int grade, int count);
}

public enum AvatarOptionType
{
    NONE,
    GACHA,
    STAT,
    SET_STAT,
    SEASON_STAT,
}
