/*
 * Shows one achievement's text, rewards and progress, with a button to claim it. Initialize stores
 * the achievement, or hides the popup if there is none; Refresh draws from what is stored, after a
 * claim and whenever achievements change.
 */
namespace Orvane;

/// <summary>The prize for clearing daily dungeons, and the button that claims it.</summary>
public sealed class Popup_DailyDungeonAch : UIPopup
{
    readonly Label txtDesc = null!;
    readonly AchievementGauge gaugeProgress = null!;
    readonly RewardStrip transRewardParent = null!;
    readonly ClaimButton btGet = null!;
    ResourceAchievement? resData;

    public void Initialize(ResourceAchievement? resAch)
    {
        resData = resAch;
        if (resAch == null)
            Hide();
    }

    [OnEvent(GameEventType.MY_ACHIEVEMENT_UPDATED)]
    public override void Refresh()
    {
        if (resData == null)
            return;
        txtDesc.Text = resData.desc;
        // Rewards whose Data is null are left out of the strip.
        transRewardParent.Show(resData.GetConditionalRewardItems().Where(static reward => reward.Data != null));
        gaugeProgress.Show(resData);
        // An achievement the player has no record of counts as still in progress.
        btGet.Show(MyPlayer.Get()?.GetAchievement(resData.id)?.state ?? AchievementState.DOING, OnGet);
    }

    public void OnGet() => this.ClaimAchievement(resData?.id ?? 0, () =>
    {
        Shell.ShowToast("Toast_GetDailyReward".L());
        Refresh();
    });
}
