/*
 * Fills a table with one row per range of ranks, from the clan rewards on the first tab and from
 * the golden medal rewards on the other. RefreshList groups the chosen rewards and hands each
 * range to Fill, which gets the text of every column from GetRewardText.
 */
namespace Orvane;

/// <summary>What each rank of the week brings, for clans and for the holders of golden medals.</summary>
public sealed class Popup_ClanRankReward : UIPopup
{
    const int Columns = 3;

    readonly UITabManager tab = null!;
    readonly UITableView table = null!;

    /// <summary>
    /// The order of the arms matters: capital and coins are caught by id first, and a term item
    /// shows its days and drops its count. An index past the end gives "-", so a range with two
    /// rewards has a dash in its third column.
    /// </summary>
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
        var rewards = tab.CurrentIndex == 0 ? GameData.CLAN!.RANKING_REWARDS : GameData.CLAN!.GOLDEN_MEDAL_REWARDS;
        table.Show(RankRange.Group(rewards), Fill);
        table.ScrollsToTop();
    }

    static void Fill(RankRange row, SceneObject cell)
    {
        cell.Get<Label>("Rank")!.Text = row.Name;
        for (int column = 0; column < Columns; column++)
            cell.Get<Label>($"Reward{column + 1}")!.Text = GetRewardText(row.Rewards, column);
    }
}
