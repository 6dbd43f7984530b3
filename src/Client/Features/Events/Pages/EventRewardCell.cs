namespace Orvane;

/// <summary>A day of a calendar or a prize of a board: a caption and a reward, which a tap describes.</summary>
public sealed class EventRewardCell : Widget
{
    readonly Button btReward = null!;
    readonly Label txtCaption = null!;
    readonly Thumb thumb = null!;

    /// <param name="reward">Null leaves the slot empty.</param>
    public EventRewardCell Show(string caption, PackItem? reward, bool isTaken)
    {
        txtCaption.Text = caption;
        thumb.ShowEventReward(reward, isTaken).SetOnClick(null);
        btReward.Click = reward == null ? null : () => Rewards.Describe(reward.GetTItem(), thumb);
        return Mark(isCurrent: false, endsRow: false);
    }

    public EventRewardCell Mark(bool isCurrent, bool endsRow)
    {
        btReward.Chosen = isCurrent;
        txtCaption.Ink = isCurrent ? "good" : endsRow ? "bad" : "text";
        return this;
    }

    public void SetOnClick(Action action) => btReward.Click = action;
}
