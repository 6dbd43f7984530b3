/*
 * Lists the rewards of one arena season for the match size chosen by tab. Initialize stores the
 * season and calls Refresh, as does a change of tab; RowsOf then yields the rank rows followed by
 * the tier rows, and each becomes a cell.
 */
namespace Orvane;

/// <summary>What a season pays at its end, by rank and by tier.</summary>
public sealed class Popup_InfiniteArenaSeasonRewardInfo : ArenaScreen
{
    readonly UITabManager tab = null!;
    readonly UITableView rows = null!;
    int seasonID = -1;

    public void Initialize(int seasonID)
    {
        this.seasonID = seasonID;
        Refresh();
    }

    public override void Refresh()
    {
        // The id is -1 until Initialize has run, and a Refresh before that does nothing.
        if (seasonID < 0)
            return;
        // The tab's index is cast straight to the match size, so the order of the tabs must follow
        // the values of ArenaSubType.
        rows.Show(RowsOf((ArenaSubType)tab.CurrentIndex).ToList(),
            static (reward, cell) => cell.Get<Popup_InfiniteArenaSeasonRewardInfo_Cell>()!
                .Initialize(reward.Tier, reward.Text, reward.Items));
        rows.ScrollsToTop();
    }

    void ShowTab() => Refresh();

    /// <summary>A pack that is empty or missing gets no row.</summary>
    IEnumerable<(int Tier, string Text, List<PackItem> Items)> RowsOf(ArenaSubType size)
    {
        if (ResourceManager.Get().GetArenaSeason(seasonID) is not { } season)
            yield break;
        foreach (var rank in season.GetRewardRankItemPackList(size))
        {
            if (GameData.Get().GetPackItems(rank.itemPackID) is { Count: > 0 } items)
                yield return (rank.rankIconTier, RankRange.NameOf(rank.fromRank, rank.toRank), items);
        }
        // Runs from the highest tier down to 0, which is included.
        for (int tier = ArenaTiers.Highest; tier >= 0; tier--)
        {
            if (GameData.Get().GetPackItems(season.GetRewardTierItemPackID(size, tier)) is { Count: > 0 } items)
                yield return (tier, ArenaTiers.NameOf(tier), items);
        }
    }
}
