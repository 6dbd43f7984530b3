namespace Orvane;

/// <summary>The items that several levels of a season pass have given.</summary>
[Unused]
public sealed class Popup_ResultGetItemAll : UIPopup
{
    readonly RewardStrip loopScroll = null!;

    public void Initialize(TEvent tEvent, List<int> rewardKeys)
    {
        var levels = ResourceEvent.Get<ResourceEventSeasonPass>(tEvent.param_1)?.seasonPassRewards;
        loopScroll.Show(rewardKeys.SelectMany(key =>
            ResourceEvent.GetConditionalRewardItems(levels?.GetValueOrDefault(key)) ?? []));
    }
}
