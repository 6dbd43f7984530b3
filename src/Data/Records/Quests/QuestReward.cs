namespace Orvane;

/// <summary>An item that a quest gives, and who receives it.</summary>
public sealed class QuestReward(TXMLElement r)
{
    public readonly long itemID = r.GetAttributeInt("ID");
    public readonly int count = r.GetAttributeInt("Count", 1);

    /// <summary>True for male characters only, false for female ones only.</summary>
    public readonly bool? gender = Constants.Gender.FromString(r.GetAttributeText("Gender"));

    public readonly int job = Job.FromString(r.GetAttributeText("Job"));
    public readonly int grade = r.GetAttributeInt("Grade");
    public readonly int minLevel = r.GetAttributeInt("MinLevel");
    public readonly int maxLevel = r.GetAttributeInt("MaxLevel", r.GetAttributeInt("MinLevel"));
    public readonly bool showHUDPanel = r.GetAttributeBoolean("ShowHUDPanel");
}
