/*
 * Reads the AchievePower steps into a ladder sorted by their Power attribute.
 */
namespace Orvane;

/// <summary>Rewards by attack power.</summary>
public sealed class ResourceEventAchievePower(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> powerRewards = Ladder(e, "AchievePower", "Power");
}
