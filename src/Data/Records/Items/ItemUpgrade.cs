namespace Orvane;

/// <summary>How far an item can be raised.</summary>
public sealed class ItemUpgrade(TXMLElement element)
{
    public readonly int maxGrade = element.GetAttributeInt("MaxGrade");
    public readonly int maxLevel = element.GetAttributeInt("MaxLevel");
    public readonly string? data = element.GetAttributeText("Data");
}
