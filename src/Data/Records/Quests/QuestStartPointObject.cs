namespace Orvane;

/// <summary>The spot on a map at which a quest starts.</summary>
public sealed class QuestStartPointObject(TXMLElement e)
{
    public readonly long mapID = e.GetAttributeLong("MapID");
    public readonly string? at = e.GetAttributeText("At");
    public readonly int x = e.GetAttributeInt("X");
    public readonly int y = e.GetAttributeInt("Y");
    public readonly bool showEffect = e.GetAttributeBoolean("ShowEffect");
}
