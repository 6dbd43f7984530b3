/*
 * Fills one mission's row with its progress, rewards and claim button. A claim goes out through
 * ClaimAchievement, with RequestUpdate as its callback to fetch the clan anew.
 */
namespace Orvane;

/// <summary>A clan mission: how far it is, what it brings, and the button that claims it.</summary>
public sealed class Scene_Clan_Tab_Achievements_Cell : Widget
{
    const int MaxRewards = 2;

    readonly Label txtName = null!, txtDesc = null!, txtGauge = null!;
    readonly Gauge gauge = null!;
    readonly RewardStrip rewards = null!;
    readonly ClaimButton btGetReward = null!;

    public void RefreshCell(TAchievement data)
    {
        // Without table data for the mission, the cell keeps what it showed before.
        if (data.GetData() is not { } mission)
            return;
        txtName.Text = mission.name;
        txtDesc.Text = mission.desc;
        // The cast avoids integer division, so 3 of 4 gives 0.75 and not 0. A goal of 0 or less
        // gives an empty gauge instead of a division by zero.
        gauge.Value = mission.completeParam1 > 0 ? (float)data.param1 / mission.completeParam1 : 0;
        txtGauge.Text = $"{NotationRule.NumberNotation(data.param1)}/{NotationRule.NumberNotation(mission.completeParam1)}";
        rewards.Show(mission.GetConditionalRewardItems().Take(MaxRewards));
        btGetReward.Show(data.state, () => OnGetReward(mission.id));
    }

    public void OnGetReward(long id) => this.ClaimAchievement(id, RequestUpdate, AskOptions.ShowSuccess);

    static void RequestUpdate() => MyPlayer.Get()?.RequestClan(options: AskOptions.NoOverlay);
}
