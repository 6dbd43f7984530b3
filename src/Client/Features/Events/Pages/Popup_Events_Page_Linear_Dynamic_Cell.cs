namespace Orvane;

/// <summary>One step of a ladder: its threshold, its reward and the button that claims it.</summary>
public sealed class Popup_Events_Page_Linear_Dynamic_Cell : Widget
{
    readonly Label txtCellName = null!, txtRewardName = null!;
    readonly Thumb thumb = null!;
    readonly SceneObject imgSelected = null!;
    readonly ClaimButton btGetReward = null!;

    public void Show(string threshold, PackItem reward, bool isCurrent, bool isTaken, Action claim)
    {
        txtCellName.Text = threshold;
        txtRewardName.Text = reward.Data?.name ?? "";
        thumb.ShowEventReward(reward, isTaken).SetChecked(false);
        imgSelected.SetActive(isCurrent);
        // What the server offers can be claimed, even if it was taken before.
        btGetReward.Show(EventTexts.StateOf(isCurrent, isTaken && !isCurrent), claim);
    }
}
