/*
 * Reads the AchieveLevel steps into a ladder sorted by their Level attribute.
 */
namespace Orvane;

/// <summary>Rewards by character level.</summary>
public sealed class ResourceEventAchieveLevel(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> levelRewards = Ladder(e, "AchieveLevel", "Level");
}
