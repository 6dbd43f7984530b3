namespace Orvane;

/// <summary>What the week's best liked houses get. Ranks in a row that get the same share a line.</summary>
public sealed class Popup_HousingRankReward : UIPopup
{
    const int MostShown = 3;

    readonly UITableView listWeekly = null!;

    public override void Refresh()
    {
        List<(int First, int Last, List<PackItem> Items)> groups = [];
        foreach (var (index, reward) in HousingRule.GetWeeklyRewards().Index())
        {
            if (groups is [.., var group] && Contents(group.Items).SequenceEqual(Contents(reward.packs)))
                groups[^1] = group with { Last = index + 1 };
            else
                groups.Add((index + 1, index + 1, reward.packs));
        }
        listWeekly.Show(groups, static (group, cell) =>
        {
            cell.Get<Label>("Rank")!.Text =
                group.First == group.Last ? "UI_Rank_F".L(group.First) : "UI_Rank_Range_F".L(group.First, group.Last);
            cell.Get<RewardStrip>("Rewards")!.Show(group.Items.Take(MostShown));
        });
    }

    static IEnumerable<(long, long)> Contents(List<PackItem> items) =>
        items.Select(static item => ((long)item.id, (long)item.count));
}
