namespace Orvane;

/// <summary>A day of a calendar or a prize of a board: a caption and a reward, which a tap describes.</summary>
public sealed class EventRewardCell : Widget
{
    readonly Button btReward = null!;
    readonly Label txtCaption = null!;
    readonly Thumb thumb = null!;
    readonly SceneObject due = null!;

    /// <param name="reward">Null leaves the slot empty.</param>
    public EventRewardCell Show(string caption, PackItem? reward, bool isTaken)
    {
        txtCaption.Text = caption;
        thumb.ShowEventReward(reward, isTaken).SetOnClick(null);
        btReward.Click = reward == null ? null : () => Rewards.Describe(reward.GetTItem(), thumb);
        due.SetActive(false);
        return Mark(isCurrent: false, endsRow: false);
    }

    /// <summary>Shows a step of a row of missions: the one that is chosen is framed, and a dot says that its reward waits.</summary>
    public void ShowMission(int number, ResourceAchievement mission, bool isChosen, Action choose)
    {
        int state = EventTexts.StateOf(mission.id);
        Show(number.ToMoneyNum(), mission.GetConditionalRewardItems().FirstOrDefault(), state > AchievementState.COMPLETED);
        due.SetActive(state == AchievementState.COMPLETED);
        btReward.Chosen = isChosen;
        btReward.Click = choose;
    }

    public EventRewardCell Mark(bool isCurrent, bool endsRow)
    {
        btReward.Chosen = isCurrent;
        txtCaption.Ink = isCurrent ? "good" : endsRow ? "heirloom" : "text";
        return this;
    }

    public void SetOnClick(Action action) => btReward.Click = action;
}
