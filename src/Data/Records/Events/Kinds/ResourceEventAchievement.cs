namespace Orvane;

/// <summary>Rewards by the number of the event's missions completed.</summary>
public sealed class ResourceEventAchievement(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> achievementRewards =
        Ladder(e, "AchievementReward", "CompletedCount");
}
