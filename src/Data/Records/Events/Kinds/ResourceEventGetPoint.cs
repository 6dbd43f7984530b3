/*
 * Reads the ActionPointReward steps into a ladder sorted by their Point attribute.
 */
namespace Orvane;

/// <summary>Rewards by event points.</summary>
public sealed class ResourceEventGetPoint(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> pointRewards = Ladder(e, "ActionPointReward", "Point");
}
