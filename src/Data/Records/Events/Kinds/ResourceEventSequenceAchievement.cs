namespace Orvane;

/// <summary>Missions that are done one after the other, on named pages.</summary>
public sealed class ResourceEventSequenceAchievement(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, string> pageNames =
        new(e.GetMap("PageName", page => page.GetAttributeInt("Index"), page => page.GetAttributeText("Name", "")));
}
