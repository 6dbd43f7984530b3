namespace Orvane;

/// <summary>Makes an icon show something that the player gets, and tell what it is when tapped.</summary>
public static class Rewards
{
    public static IThumbView ShowReward(
        this Thumb thumb, TItem reward, Thumb.FlagType flag = Thumb.FlagType.REWARD_SIMPLE) => thumb.InitClear()
        .RefreshRewardItem(reward.data_id, reward.count, flag: flag).SetOnClick(_ => Describe(reward, thumb));

    public static void Describe(TItem reward, Thumb thumb)
    {
        Shell.PlayClick();
        if (ItemIDs.IsCurrency(reward.data_id) || reward.GetData() is { type: var type } && ItemRule.IsShowTextToolTipType(type))
            thumb.Object.ShowTextTip(ItemIDs.GetName(reward.data_id, reward.count));
        else
            Panel_ToolTip.Get()?.Show(reward);
    }
}
