namespace Orvane;

/// <summary>Rewards by the number of items used.</summary>
public sealed class ResourceEventByUseItem(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> useRewards = Ladder(e, "Use", "UseCount");
}
