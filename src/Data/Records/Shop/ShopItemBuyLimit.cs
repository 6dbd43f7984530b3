namespace Orvane;

/// <summary>How often a product may be bought. Without an element there is no limit and <see cref="maxCount"/> is -1.</summary>
public sealed class ShopItemBuyLimit(TXMLElement? element)
{
    public readonly Type type = element?.GetAttributeEnum("Type", Type.NONE) ?? Type.NONE;
    public readonly ResetType resetType = element?.GetAttributeEnum("ResetType", ResetType.NONE) ?? ResetType.NONE;
    public readonly int resetDay = element?.GetAttributeInt("ResetDay", 1) ?? 0;
    public readonly int maxCount = element == null ? -1 : Math.Max(1, element.GetAttributeInt("MaxCount", int.MaxValue));

    public enum Type
    {
        NONE,
        CHARACTER,
        WORLD,
    }

    public enum ResetType
    {
        NONE,
        DAILY,
        WEEKLY,
        MONTHLY,
        DAY,
    }

    public bool IsLimited => MaxInPeriod != int.MaxValue;

    public int MaxInPeriod => maxCount > 0 ? maxCount : int.MaxValue;
}
