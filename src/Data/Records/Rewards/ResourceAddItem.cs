namespace Orvane;

/// <summary>One of the things that a box or a recipe may give, with its weight among the others.</summary>
public sealed class ResourceAddItem(long id, int count, int grade)
{
    /// <summary>An item's id, or the number of a stat when the entry stands for a stat option.</summary>
    public readonly long id = id;

    public readonly int count = count;
    public readonly int grade = grade;
    public readonly float ratio;
    public readonly float param1;
    public readonly ResourceItemType type;
    public readonly int job;
    public readonly bool? gender;
    public readonly int days = -1;
    public readonly int hours = -1;
    public readonly int minutes = -1;
    public readonly int seconds = -1;

    public ResourceAddItem(TXMLElement element)
        : this(ReadID(element), element.GetAttributeInt("Count", 1), element.GetAttributeInt("Grade", -1))
    {
        ratio = element.GetAttributeFloat("Ratio");
        param1 = element.GetAttributeFloat("Param1");
        type = element.GetAttributeEnum("Type", ResourceItemType.UNKNOWN);
        job = Job.FromString(element.GetAttributeText("Job"));
        gender = Constants.Gender.FromString(element.GetAttributeText("Gender"));
        days = element.GetAttributeInt("Days", -1);
        hours = element.GetAttributeInt("Hours", -1);
        minutes = element.GetAttributeInt("MInutes", -1); // The tables spell it with a capital I.
        seconds = element.GetAttributeInt("Seconds", -1);
    }

    public ResourceItem? Data => field ??= ResourceManager.Get().GetItemByID(id);

    /// <summary>Whether it is for the character's job and gender.</summary>
    public bool Suits(TPlayerPublic owner) => (job == Job.NOVICE || job == owner.job) && (gender ?? owner.gender) == owner.gender;

    static long ReadID(TXMLElement element)
    {
        if (!string.IsNullOrEmpty(element.GetAttributeText("OptionName")))
            return (long)element.GetAttributeEnum("OptionName", Stat.UNKNOWN);
        if (string.IsNullOrWhiteSpace(element.text))
            return element.GetAttributeLong("ID");
        return ValueGrammar.ParseOr(element.text, 0L);
    }
}
