namespace Orvane;

/// <summary>Something on a map that the player taps, captures, steps on or uses an item at for a quest.</summary>
public sealed class QuestObject(TXMLElement e)
{
    public readonly int id = e.GetAttributeInt("ID");
    public readonly int type = QuestObjectType.FromString(e.GetAttributeText("Type"));
    public readonly LazyLoad<Template>? objectTemplate = e.GetAttributeText("Prefab") is { Length: > 0 } path ? new(path) : null;
    public readonly long mapID = e.GetAttributeLong("MapID");

    /// <summary>The name of the map object at which it stands.</summary>
    public readonly string? at = e.GetAttributeText("At");

    public readonly int x = e.GetAttributeInt("X");
    public readonly int y = e.GetAttributeInt("Y");

    /// <summary>The speed of a capture, in percent per second.</summary>
    public readonly int perToSec = e.GetAttributeInt("PerToSec", 1);

    public readonly int sequenceIdx = e.GetAttributeInt("SequenceIdx");
    public readonly IReadOnlyList<long> itemIDs = CommaList.Readable<long>(e.GetAttributeText("ItemID"));
}
