namespace Orvane;

/// <summary>What each rank of the week brings, for clans and for the holders of golden medals.</summary>
public sealed class Popup_ClanRankReward : UIPopup
{
    const int Columns = 3;

    readonly UITabManager tab = null!;
    readonly UITableView table = null!;

    /// <summary>Neighbouring ranks with the same items and counts share a row.</summary>
    public static List<Ranks> Group(IEnumerable<IReadOnlyList<PackItem>> packs)
    {
        List<Ranks> rows = [];
        foreach (var (rank, pack) in packs.Select(static (pack, index) => (index + 1, pack)))
        {
            if (rows is [.., var last] && last.Rewards.Select(Essence).SequenceEqual(pack.Select(Essence)))
                rows[^1] = last with { Last = rank };
            else
                rows.Add(new(rank, rank, pack));
        }
        return rows;

        static (long, long) Essence(PackItem item) => (item.id, item.count);
    }

    public static string GetRewardText(IReadOnlyList<PackItem> reward, int index) => reward.ElementAtOrDefault(index) switch
    {
        null => "-",
        { id: ItemIDs.CLAN_CAPITAL } item => "Clan_Reward_ClanCapital_F".L(item.count.ToMoneyNum()),
        { id: ItemIDs.CLAN_COIN } item => "Clan_Reward_ClanCoin_F".L(item.count.ToMoneyNum()),
        { days: >= 1 } item => "Clan_Reward_TermItem_F".L(item.Data?.name, item.days),
        { count: <= 1 } item => "Clan_Reward_CommonItem_F".L(item.Data?.name),
        var item => "Clan_Reward_CommonItem_Count_F".L(item.Data?.name, item.count.ToMoneyNum()),
    };

    public void RefreshList()
    {
        table.Show(Group(tab.CurrentIndex == 0 ? GameData.CLAN!.RANKING_REWARDS : GameData.CLAN!.GOLDEN_MEDAL_REWARDS), Fill);
        table.ScrollsToTop();
    }

    static void Fill(Ranks row, SceneObject cell)
    {
        cell.Get<Label>("Rank")!.Text = row.Last > row.First
            ? "UI_Rank_Range_F".L(row.First, row.Last)
            : "UI_Rank_F".L(row.First);
        for (int column = 0; column < Columns; column++)
            cell.Get<Label>($"Reward{column + 1}")!.Text = GetRewardText(row.Rewards, column);
    }

    public sealed record Ranks(int First, int Last, IReadOnlyList<PackItem> Rewards);
}
