namespace Orvane;

/// <summary>Shared by the pages for filling their cells.</summary>
static class EventCells
{
    public static IThumbView ShowEventReward(this Thumb thumb, PackItem? reward, bool isTaken) => reward == null
        ? thumb.InitClear().RefreshEmpty().SetOnClick(null)
        : thumb.ShowReward(reward.GetTItem(), Thumb.FlagType.ALL).SetGray(isTaken ? 1 : 0).SetChecked(isTaken);

    /// <summary>Each step with its first reward that fits the player, if one does.</summary>
    public static IEnumerable<(int Key, PackItem? Reward)> WithRewards(
        this IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> steps) =>
        steps.Select(static step => (step.Key, ResourceEvent.GetConditionalRewardItem(step.Value)));
}
