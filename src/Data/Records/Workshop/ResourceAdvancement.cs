namespace Orvane;

/// <summary>Rules for improving equipment that hold for certain kinds of it within a band of item power.</summary>
public abstract class ResourceAdvancement(SmartXmlNode node, IReadOnlyList<ResourceItemType> types) : ResourceBase(node)
{
    public readonly int itemPowerMin = node.GetChild("ItemPower")?.GetAttributeInt("Min") ?? 0;

    /// <summary>Below 1 there is no upper bound.</summary>
    public readonly int itemPowerMax = node.GetChild("ItemPower")?.GetAttributeInt("Max") ?? 0;

    /// <summary>A record that names no kind covers all equipment.</summary>
    public bool ContainsType(ResourceItemType type) => ItemRule.IsEquipment(type) && (types.Count == 0 || types.Contains(type));

    protected bool Covers(ResourceItemType type, int itemPower) =>
        ContainsType(type) && itemPower >= itemPowerMin && (itemPowerMax < 1 || itemPower <= itemPowerMax);
}
