namespace Orvane;

/// <summary>An event that takes place on a web page.</summary>
public sealed class ResourceEventLinkWeb(SmartXmlNode e) : ResourceEvent(e)
{
    /// <summary>As the table writes it; whoever opens it checks that it is a web address.</summary>
    public readonly string? url = e.GetChildText("Url");

    /// <summary>The number that the page is given under the query key "evtno".</summary>
    public readonly int evtno = e.GetAttributeInt("Evtno");
}
