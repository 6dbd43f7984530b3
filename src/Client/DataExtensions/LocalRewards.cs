/*
 * Looks up rewards and collection progress with the local player filled in. The members for events
 * and collections pass MyPlayer.State straight to the overload that takes a player, while the one
 * for achievements turns to AchievementRule.
 */
namespace Orvane;

/// <summary>Rewards and collections as they stand for the local player.</summary>
public static class LocalRewards
{
    extension(ResourceEvent)
    {
        public static PackItem? GetConditionalRewardItem(List<ResourceEvent.ConditionalRewards>? rewards) =>
            ResourceEvent.GetConditionalRewardItem(MyPlayer.State, rewards);

        public static List<PackItem>? GetConditionalRewardItems(List<ResourceEvent.ConditionalRewards>? rewards) =>
            ResourceEvent.GetConditionalRewardItems(MyPlayer.State, rewards);
    }

    extension(ResourceAchievement achievement)
    {
        // Without a player the list is empty, not null, so callers can loop over it untested.
        public List<PackItem> GetConditionalRewardItems() =>
            MyPlayer.State is { } player ? AchievementRule.GetRewards(player, achievement) : [];
    }

    extension(ResourceCollection collection)
    {
        public float GetItemCompleteRatio(long itemDataID, ResourceTag tag = ResourceTag.UNKNOWN) =>
            collection.GetItemCompleteRatio(MyPlayer.State, itemDataID);
    }
}
