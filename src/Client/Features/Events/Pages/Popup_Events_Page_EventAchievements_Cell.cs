namespace Orvane;

/// <summary>One mission of an event or a package: its words, up to two rewards and the button that claims them.</summary>
public sealed class Popup_Events_Page_EventAchievements_Cell : Widget
{
    const float DimmedOpacity = 0.6f;

    readonly CanvasGroup content = null!;
    readonly Label txtName = null!, txtDesc = null!;
    readonly Thumb thumb = null!, thumb2 = null!;
    readonly ClaimButton btGetReward = null!;
    readonly SceneObject imgStamp = null!, imgLocked = null!;

    public Popup_Events_Page_EventAchievements_Cell SetInfo(string name, string desc)
    {
        txtName.Text = name;
        txtDesc.Text = desc;
        return this;
    }

    public Popup_Events_Page_EventAchievements_Cell SetThumbs(IReadOnlyList<PackItem>? rewards)
    {
        Show(thumb, rewards?.ElementAtOrDefault(0));
        Show(thumb2, rewards?.ElementAtOrDefault(1));
        return this;
    }

    /// <summary>For a reward that is no item, and is told in words when tapped.</summary>
    public void SetThumbs(string text)
    {
        thumb.SetActive(true);
        thumb.InitClear().SetFlag(Thumb.FlagType.REWARD_SIMPLE)
            .RefreshItem_Custom(GlobalData.Get().spriteUnknown, ResourceItemType.UNKNOWN, ItemPetType.UNKNOWN)
            .SetOnClick(_ => thumb.Object.ShowTextTip(text));
        thumb2.SetActive(false);
    }

    /// <param name="pending">The caption's key while the reward is not earned; null for the usual one.</param>
    public void SetGetRewardButton(int state, Action? claim, Action? shortcut = null, string? pending = null)
    {
        btGetReward.SetActive(true);
        imgLocked.SetActive(false);
        btGetReward.goingReward = pending ?? "ResourceAchievement_State_0";
        btGetReward.Show(state, claim, shortcut);
    }

    /// <param name="isLocked">The mission belongs to something that the player does not own.</param>
    public void HideGetRewardButton(bool isLocked = false)
    {
        btGetReward.SetActive(false);
        imgLocked.SetActive(isLocked);
    }

    /// <param name="showStamp">A check says that the mission is done, unless the button does.</param>
    public void SetDimmed(bool isOn, bool showStamp)
    {
        content.Opacity = isOn ? DimmedOpacity : 1;
        imgStamp.SetActive(isOn && showStamp && !btGetReward.Object.ActiveSelf);
    }

    static void Show(Thumb icon, PackItem? reward)
    {
        icon.SetActive(reward != null);
        if (reward != null)
            icon.ShowReward(reward.GetTItem(), Thumb.FlagType.ALL);
    }
}
