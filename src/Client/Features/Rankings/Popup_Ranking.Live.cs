/*
 * Requests the live ranking for the chosen stat and shows one table per group. Each reply replaces
 * the whole list.
 */
namespace Orvane;

// Who leads in this place right now.
public sealed partial class Popup_Ranking
{
    public enum FilterByStat { ATTACK, HP_MP }

    readonly List<RankingLiveGroup> liveTables = [];
    List<TLIveRanking> _liveRankings = [];

    /// <summary>
    /// The request counts stats from 1: ATTACK is sent as 1, HP_MP as 2.
    /// </summary>
    void RequestLiveRanking() => Ask(new GetLiveRanking { stat_type = _selectedStatFilter + 1 }, reply =>
    {
        _liveRankings = reply.liveRankings;
        RefreshContents();
    });

    void PickStat(int choice)
    {
        _selectedStatFilter = choice;
        // Emptied so that the old stat's rows are not shown under the new one while the reply is
        // awaited.
        _liveRankings = [];
        RequestLiveRanking();
        RefreshContents();
    }

    void RefreshRank_Live()
    {
        // A table without a group in the reply gets an empty list, which clears its earlier rows.
        foreach (var (index, table) in liveTables.Index())
            table.Show(_liveRankings.GetSafe(index)?.players ?? [], _selectedStatFilter == (int)FilterByStat.ATTACK);
    }
}
