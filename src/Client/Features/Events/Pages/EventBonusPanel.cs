namespace Orvane;

/// <summary>What finishing all of an event's or a package's missions brings.</summary>
public sealed class EventBonusPanel : Widget
{
    readonly Label txtBonusDesc = null!, txtBonusName = null!;
    readonly Thumb thumbBonus = null!;
    readonly ClaimButton btGetBonusReward = null!;

    /// <param name="reward">Null hides the panel, or all but the shortcut.</param>
    /// <param name="shortcut">Where the missions are bought, for somebody who lacks them.</param>
    public void Show(string desc, PackItem? reward, int state, Action claim, Action? shortcut = null)
    {
        SetActive(reward != null || shortcut != null);
        txtBonusDesc.Text = reward == null ? "" : desc;
        txtBonusName.Text = reward == null ? "" : ItemRule.GetName(reward.id);
        thumbBonus.SetActive(reward != null);
        thumbBonus.ShowEventReward(reward, isTaken: state > ResourceEvent.State.COMPLETED);
        btGetBonusReward.goThere = "Popup_Event_Package_GoShop";
        btGetBonusReward.Show(state, claim, shortcut);
    }
}
