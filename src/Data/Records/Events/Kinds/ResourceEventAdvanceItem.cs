namespace Orvane;

/// <summary>
/// An upgrade festival: better odds and lower costs for equipment within its bounds. Adverts are of this kind too.
/// </summary>
public sealed class ResourceEventAdvanceItem(SmartXmlNode e) : ResourceEvent(e)
{
    const int HighestGrade = Constants.GRADE_COUNT - 1;
    const int HighestLevel = Constants.MAX_ITEM_UPGRADE_LEVEL;

    /// <summary>Empty for every type.</summary>
    public readonly HashSet<ResourceItemType> types =
    [
        .. e.GetChildren("ItemType", type => ValueGrammar.ParseEnum(type.text, ResourceItemType.UNKNOWN))
            .Where(type => ItemRule.IsEquipment(type)),
    ];

    public readonly int minGrade = Bound(e, "Grade", "Min", 0);
    public readonly int maxGrade = Bound(e, "Grade", "Max", HighestGrade);
    public readonly int minLevel = Bound(e, "Level", "Min", 0);
    public readonly int maxLevel = Bound(e, "Level", "Max", HighestLevel);
    public readonly int minPower = Bound(e, "Power", "Min", 0);
    public readonly int maxPower = Bound(e, "Power", "Max", int.MaxValue);
    public readonly int addPercent = e.GetChildInt("AddPercent");
    public readonly float discountRatio = e.GetChildFloat("DiscountRatio");

    static int Bound(SmartXmlNode e, string range, string end, int fallback) =>
        e.GetChild(range)?.GetAttributeInt(end, fallback) ?? fallback;
}
