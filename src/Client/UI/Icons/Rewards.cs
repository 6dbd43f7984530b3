namespace Orvane;

/// <summary>Makes an icon show something that the player gets, and tell what it is when tapped.</summary>
public static class Rewards
{
    public static IThumbView ShowReward(this Thumb thumb, TItem reward, Thumb.FlagType flag = Thumb.FlagType.REWARD) =>
        thumb.InitClear().SetFlag(flag).RefreshRewardItem(reward.data_id, reward.count).SetOnClick(_ => Describe(reward, thumb));

    public static void Describe(TItem reward, Thumb thumb)
    {
        Shell.PlayClick();
        if (ItemIDs.IsCurrency(reward.data_id))
            thumb.Object.ShowTextTip(ItemIDs.GetName(reward.data_id, reward.count));
        else
            Panel_ToolTip.Get()?.Show(reward);
    }
}
