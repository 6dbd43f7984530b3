namespace Orvane;

/// <summary>Where the people of one nation go from a map when they ask for a smithy or a tavern.</summary>
public sealed class MoveMap(TXMLElement element)
{
    public readonly Type type = element.GetAttributeEnum("Type", Type.NONE);
    public readonly long mapID = element.GetAttributeLong("MapID");
    public readonly int nation = ConditionalReward.ReadNation(element.GetAttributeText("Nation"));

    public enum Type
    {
        NONE,
        SMITHY,
        TAVERN,
    }
}
