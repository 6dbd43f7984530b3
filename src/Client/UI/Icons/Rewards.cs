namespace Orvane;

/// <summary>Makes an icon show something that the player gets, and tell what it is when tapped.</summary>
public static class Rewards
{
    const int NameSize = 16;

    public static IThumbView ShowReward(this Thumb thumb, TItem reward, Thumb.FlagType flag = Thumb.FlagType.REWARD) =>
        thumb.InitClear().SetFlag(flag).RefreshRewardItem(reward.data_id, reward.count).SetOnClick(_ => Describe(reward, thumb));

    static void Describe(TItem reward, Thumb thumb)
    {
        MyGameManager.Get().PlayClick();
        if (ItemIDs.IsCurrency(reward.data_id))
            Popup_TextToolTip.Show()
                .SetAlign(TextAnchor.MiddleCenter)
                .SetLine(ItemIDs.GetName(reward.data_id, reward.count), NameSize)
                .SetPos(Focus.Current.IsVisible ? thumb.Rect.World.Center : Input.Current.MousePosition);
        else
            Panel_ToolTip.Get()?.Show(reward);
    }
}
