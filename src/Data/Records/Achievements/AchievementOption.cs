namespace Orvane;

/// <summary>One stat bonus of a title.</summary>
public sealed class AchievementOption(TXMLElement e)
{
    public readonly Stat statType = e.Parse<Stat>("Type", e.GetAttributeText("Type"));
    public readonly float value = e.GetAttributeFloat("Value");
}
