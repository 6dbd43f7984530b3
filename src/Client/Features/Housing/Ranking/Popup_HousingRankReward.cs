namespace Orvane;

/// <summary>What the week's best liked houses get. Ranks in a row that get the same share a line.</summary>
public sealed class Popup_HousingRankReward : UIPopup
{
    const int MaxShown = 3;

    readonly UITableView listWeekly = null!;

    public override void Refresh()
    {
        var rewards = HousingRule.GetWeeklyRewards().Select(static reward => reward.packs);
        listWeekly.Show(RankRange.Group(rewards), static (range, cell) =>
        {
            cell.Get<Label>("Rank")!.Text = range.Name;
            cell.Get<RewardStrip>("Rewards")!.Show(range.Rewards.Take(MaxShown));
        });
    }
}
