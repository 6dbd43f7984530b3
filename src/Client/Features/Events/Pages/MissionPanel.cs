namespace Orvane;

/// <summary>The chosen one of several missions: its name and progress, its reward, and the button that claims it.</summary>
public sealed class MissionPanel : Widget
{
    readonly Thumb thumbReward = null!;
    readonly Label txtDesc = null!, txtProgress = null!;
    readonly ClaimButton btSelectInfo = null!;

    public void Show(ResourceAchievement mission, Action claim)
    {
        var reward = mission.GetConditionalRewardItems().FirstOrDefault();
        int state = EventTexts.StateOf(mission.id);
        thumbReward.SetActive(reward != null);
        thumbReward.ShowEventReward(reward, isTaken: state > AchievementState.COMPLETED);
        txtProgress.Text = EventTexts.WithProgress(mission.name, mission);
        txtDesc.Text = mission.desc;
        btSelectInfo.Show(state, claim, AchievementRule.GetAchievementShortcutAction(mission));
    }
}
