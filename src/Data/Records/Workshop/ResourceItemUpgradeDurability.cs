/*
 * Gives each listed material a bonus value for one target item, which is -1 if the record names
 * none.
 */
namespace Orvane;

/// <summary>Which materials mend one item better or worse than usual.</summary>
public sealed class ResourceItemUpgradeDurability(SmartXmlNode node) : ResourceBase(node)
{
    public readonly long targetItemDataId = node.GetChildLong("TargetItemDataID", -1);

    public readonly IReadOnlyDictionary<long, MaterialData> materialMap = node.GetDistinct(
        "MaterialData", e => new MaterialData(e.GetAttributeLong("ID", -1), e.GetAttributeFloat("Value")), data => data.id);

    /// <summary>
    /// A material that is not listed counts as 1, the neutral value, rather than 0.
    /// </summary>
    public float GetItemUpDurabilityBonusValue(long matItemDataId) => materialMap.GetValueOrDefault(matItemDataId)?.value ?? 1;

    public sealed record MaterialData(long id, float value);
}
