namespace Orvane;

/// <summary>Rewards by the number of the event's quests completed.</summary>
public sealed class ResourceEventQuest(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> questRewards = Ladder(e, "QuestReward", "CompletedCount");
    public readonly IReadOnlyList<long> questIDs = e.GetEach<long>("QuestID");
}
