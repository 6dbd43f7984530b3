/*
 * Sets up the rankings that come in pages and decides what tells one list from another.
 * PagedRankings maps a tab to an object that builds requests, fills cells and handles clicks. The
 * requests read the filter fields at the moment a page is asked for, and KeyOf puts the same
 * choices into the key under which the list is cached. A filter added to a request must therefore
 * enter the key too, or lists fetched with different choices would be mixed.
 */
using ProtoBuf;
using static Orvane.Popup_Ranking.RankingTabs;

namespace Orvane;

// The six rankings that come page by page.
public sealed partial class Popup_Ranking
{
    readonly UITableView playersTable = null!, clansTable = null!;
    readonly Label txtColValue = null!;
    readonly SceneObject txtEmpty_Player = null!, txtEmpty_Clan = null!;
    readonly RankingPlayerCell myPlayersRankCell = null!;
    readonly RankingClanCell myClansRankCell = null!;

    /// <summary>
    /// Built on first read and then kept, so the lists fetched for a tab outlive a change of tab.
    /// TAB_LIVE and TAB_TIME have no entry, which is why callers look tabs up with
    /// GetValueOrDefault.
    /// </summary>
    Dictionary<int, PagedRanking> PagedRankings => field ??= new()
    {
        [TAB_EXP] = OfPlayers<TPlayerExpRanking, GetExpRanking.Result>(
            start => new GetExpRanking { rank_filter = _curSelectedDate, start_index = start, job = _selectedJobFilter },
            static (row, cell) => cell.ShowValue(row.exp)),
        [TAB_ATTACKS] = OfPlayers<TPlayerAttackRanking, GetAttackRanking.Result>(
            start => new GetAttackRanking { rank_filter = _curSelectedDate, start_index = start, job = _selectedJobFilter },
            static (row, cell) => cell.ShowValue(row.total_attack_power)),
        [TAB_CLANS] = new PagedRanking<TClanRanking, GetClanRanking.Result>(
            this, clansTable, txtEmpty_Clan, myClansRankCell.Object,
            start => new GetClanRanking { rank_filter = _curSelectedDate, start_index = start },
            idOf: null, static (row, cell) => cell.Get<RankingClanCell>()!.Show(row), static _ => Shell.PlayClick()),
        [TAB_PVP] = OfPlayers<TPlayerArenaRanking, GetArenaOneVsOneRanking.Result>(
            start => new GetArenaOneVsOneRanking { season_id = SeasonID, start_index = start, job = _selectedJobFilter },
            ShowArenaPoints),
        [TAB_PVP_CLAN] = OfPlayers<TPlayerArenaRanking, GetArenaThreeVsThreeRanking.Result>(
            start => new GetArenaThreeVsThreeRanking { season_id = SeasonID, start_index = start, job = _selectedJobFilter },
            ShowArenaPoints),
        [TAB_HP_MP] = OfPlayers<TPlayerHpMpRanking, GetHpMpRanking.Result>(
            start => new GetHpMpRanking
            {
                rank_filter = _curSelectedDate, start_index = start, job = _selectedJobFilter, hp_mp_filter = _selectedHPMPFilter,
            },
            static (row, cell) => cell.ShowVitals(row.hp, row.mp)),
    };

    const int NoSeason = -1;

    /// <summary>
    /// The arena counts in seasons, so the chosen period is turned into the current or the previous
    /// one. Without a player the result is NoSeason.
    /// </summary>
    int SeasonID => (_curSelectedDate == CurrentPeriod
        ? MyPlayer.Get()?.GetCurrentSeasonID()
        : MyPlayer.Get()?.GetPreviousSeasonID()) ?? NoSeason;

    /// <summary>What the rows' values are.</summary>
    string ValueCaption => Tab switch
    {
        TAB_EXP => "UI_EXP",
        TAB_ATTACKS => "UI_Power",
        TAB_HP_MP => "UI_HPMP",
        _ => "UI_HonorPoint",
    };

    static void ShowArenaPoints(TPlayerArenaRanking row, RankingPlayerCell cell) =>
        cell.ShowValue(row.arena_point);

    /// <summary>
    /// For the arenas the season id takes the place of the period, so a new season gets a list of
    /// its own. TAB_PVP in season 7 with job 2 gives (5, 7, 2, 0, 0).
    /// </summary>
    RankingKey KeyOf(int tab) => tab is TAB_PVP or TAB_PVP_CLAN
        ? new(tab + 1, SeasonID, _selectedJobFilter, 0, 0)
        : new(tab + 1, _curSelectedDate, _selectedJobFilter, 0, _selectedHPMPFilter);

    /// <summary>
    /// Adds what the player rankings share: rows are identified by player id, and a click opens
    /// that player's info. The cell's Show fills the common columns and returns the cell, on which
    /// showValue then sets the ranking's own value. A row without rank data counts as id 0 and is
    /// drawn from a blank TPlayerRanking.
    /// </summary>
    PagedRanking<TRow, TReply> OfPlayers<TRow, TReply>(
        Func<int, IRequest<TReply>> requestFrom, Action<TRow, RankingPlayerCell> showValue)
        where TRow : class, IPlayerPlace where TReply : class, IExtensible, IRankingPage<TRow> =>
        new(this, playersTable, txtEmpty_Player, myPlayersRankCell.Object, requestFrom, static row => row.rank?.player_id ?? 0,
            (row, cell) => showValue(row, cell.Get<RankingPlayerCell>()!.Show(row.rank ?? new())),
            static row => Popup_PlayerInfo.Show(row.rank?.player_id ?? 0));

    /// <summary>
    /// Needs a logged-in player, since the result of MyPlayer.Get() is used unchecked.
    /// </summary>
    void OnOwnPlace() => Popup_PlayerInfo.Show(MyPlayer.Get()!.gs_id);
}
