namespace Orvane;

/// <summary>A shop that takes the event's own points, and the help that tells how to earn them.</summary>
public sealed class ResourceEventPointShop(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly List<EventShopHelp> helpTable = [.. e.GetChildren("EventShopHelp", row => new EventShopHelp(row))];

    /// <summary>One row of the help; its two texts are keys of the string tables.</summary>
    public sealed class EventShopHelp(TXMLElement e)
    {
        public readonly int point = e.GetAttributeInt("Point");
        public readonly string helpKey = e.GetAttributeText("HelpKey", "");
        public readonly string countKey = e.GetAttributeText("CountKey", "");
    }
}
