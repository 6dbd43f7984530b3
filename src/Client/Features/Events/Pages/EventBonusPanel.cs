namespace Orvane;

/// <summary>What finishing all of an event's or a package's missions brings.</summary>
public sealed class EventBonusPanel : Widget
{
    readonly Label txtBonusDesc = null!, txtBonusName = null!;
    readonly Thumb thumbBonus = null!;
    readonly ClaimButton btGetBonusReward = null!;

    /// <param name="reward">Null hides the panel.</param>
    /// <param name="shortcut">Where the missions are bought, for somebody who lacks them.</param>
    public void Show(string desc, PackItem? reward, int state, Action claim, Action? shortcut = null)
    {
        SetActive(reward != null);
        if (reward == null)
            return;
        txtBonusDesc.Text = desc;
        txtBonusName.Text = ItemRule.GetName(reward.id);
        thumbBonus.ShowEventReward(reward, isTaken: state > ResourceEvent.State.COMPLETED);
        btGetBonusReward.goThere = "Popup_Event_Package_GoShop";
        btGetBonusReward.Show(state, claim, shortcut);
    }
}
