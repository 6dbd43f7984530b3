namespace Orvane;

/// <summary>A map object that stands on a map for the sake of a quest.</summary>
public sealed class QuestMapObject(TXMLElement e)
{
    public readonly string? file = e.GetAttributeText("File");
    public readonly long mapID = e.GetAttributeInt("MapID");
    public readonly string? at = e.GetAttributeText("At");
    public readonly string? action = e.GetAttributeText("Action");
    public readonly int param1 = e.GetAttributeInt("Param1");
}
