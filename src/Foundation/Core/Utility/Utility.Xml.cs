namespace Orvane;

// Readers of data files that are not operations of the node itself. The typed getters (GetChildInt, GetAttributeText and the
// rest) are members of TXMLElement and SmartXmlNode, for whole documents as for records.
public static partial class Utility
{
    public static bool EnableNode(TXMLElement? e) => e is { IsEnabled: true };

    public static HashSet<ResourceTag> ParseTagFromXml(SmartXmlNode? e) => e?.GetTags() ?? [];

    public static ResourceItemType ParseTypeFromXml(SmartXmlNode e) => ResourceItem.TypeOf(e);
}
