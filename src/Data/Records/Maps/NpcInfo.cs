namespace Orvane;

/// <summary>A person whom a map lists, and the map where they stand.</summary>
public sealed class NpcInfo(TXMLElement element)
{
    public readonly long unitID = element.GetAttributeLong("UnitID");
    public readonly long mapID = element.GetAttributeLong("MapID");
    public readonly LazyLoad<Sprite>? icon = RecordReading.SpriteOrNull(element.GetAttributeText("Icon"));
}
