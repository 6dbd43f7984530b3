namespace Orvane;

/// <summary>The cool-down that the consumable items of one group share.</summary>
public sealed class ResourceGroupCoolTime(SmartXmlNode node) : ResourceBase(node)
{
    public readonly int second = node.GetChildInt("Second");
}
