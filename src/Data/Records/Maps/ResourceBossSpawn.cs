namespace Orvane;

/// <summary>On which map a boss appears.</summary>
public sealed class ResourceBossSpawn(SmartXmlNode node) : ResourceBase(node)
{
    public readonly long unitID = node.GetChildLong("UnitID");
    public readonly long mapID = node.GetChildLong("MapID");
}
