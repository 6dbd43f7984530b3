namespace Orvane;

/// <summary>A board of prizes that is drawn from with tickets, and rewards by the number of draws.</summary>
public sealed class ResourceEventTicketGacha(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> ticketgachaRewards = Ladder(e, "TicketGachaReward", "Count");
    public readonly long ticketId = e.GetChildInt("TicketID");

    /// <summary>The tickets that each draw takes, by the number of the draw.</summary>
    public readonly Dictionary<int, int> consumeToPlay =
        e.GetMap("Gacha", draw => draw.GetAttributeInt("Play"), draw => draw.GetAttributeInt("Consume"));

    public readonly List<GachaCell> cells = [.. e.GetChildren("Cell", cell => new GachaCell(cell))];

    /// <summary>The index of the cell that resets the board.</summary>
    public readonly int resetIndex = e.GetChildInt("ResetIndex", -1);

    /// <summary>One prize of the board.</summary>
    public sealed class GachaCell(TXMLElement e)
    {
        public readonly int index = e.GetAttributeInt("Index");
        public readonly int sortOrder = e.GetAttributeInt("SortOrder");
        public readonly string sortGrade = e.GetAttributeText("SortGrade", "");
        public readonly PackItem item = new(e);
        public readonly int maxGacha = e.GetAttributeInt("MaxGacha");
    }
}
