/*
 * Runs the ranking screen from the current tab and the filter fields. A change of tab, period, job
 * or HP/MP filter goes through ShowFromTop, which scrolls up, requests the list and draws what is
 * already there; the reply then calls RefreshContents again. RequestUpdate and RefreshContents
 * both branch on the tab: the live ranking has its own path, the others go through PagedRankings.
 * Filter fields must be set before RequestUpdate, as requests and cache keys read them right then.
 */
namespace Orvane;

/// <summary>
/// The standings of players and clans: who leads in this place right now, and the world's rankings, current and last.
/// </summary>
public sealed partial class Popup_Ranking : UIPopup
{
    /// <summary>
    /// These numbers are sent as rank_filter and are part of the cache key, so changing them
    /// changes what the server is asked for.
    /// </summary>
    const int LastPeriod = 0, CurrentPeriod = 1;

    readonly UIHeaderComponent header = null!;
    readonly UITabManager tabCategory = null!;
    readonly SceneObject panelPlayers = null!, panelClans = null!, panelLives = null!, panelFilter = null!;
    readonly SortButton tabStat = null!, tabJob = null!, tabHpMp = null!;
    readonly Button tabDate = null!;
    readonly Label txtTabDate = null!, txtCurrentChannel = null!;
    int _curSelectedDate = CurrentPeriod, _selectedStatFilter, _selectedJobFilter, _selectedHPMPFilter;

    int Tab => tabCategory.CurrentIndex;

    /// <summary>Asks for the current tab's ranking.</summary>
    /// <param name="requestNext">Its next page instead of its start.</param>
    public void RequestUpdate(bool requestNext)
    {
        // The live ranking is not paged, so requestNext has no bearing on it.
        if (Tab == RankingTabs.TAB_LIVE)
            RequestLiveRanking();
        else
            PagedRankings.GetValueOrDefault(Tab)?.Request(KeyOf(Tab), requestNext);
    }

    /// <summary>
    /// Also the callback for replies: it draws the tab that is current by then, which need not be
    /// the one the reply was for.
    /// </summary>
    public void RefreshContents()
    {
        RefreshPeriod();
        if (Tab == RankingTabs.TAB_LIVE)
            RefreshRank_Live();
        else
            PagedRankings.GetValueOrDefault(Tab)?.Refresh();
        RefreshFilter();
    }

    public override void Refresh()
    {
        RefreshPages();
        RefreshContents();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The start tab is set without the callback, so it does not count as a change of tab;
        // OnFirstActivate makes the first request.
        tabCategory.SetCurrentIndex(RankingTabs.TAB_LIVE, callBack: false);
        txtCurrentChannel.Text = DescribePlace();
        tabStat.Offer(["UI_Power", "UI_HPMP"], PickStat);
        // The index of an entry is sent as the job filter: 0 for all jobs, 1 to 4 for the jobs in
        // this order. Reordering the entries would change what is requested.
        tabJob.Offer(["UI_AllJob", "WARRIOR", "THIEF", "MAGICIAN", "SHAMAN"], choice =>
        {
            _selectedJobFilter = choice;
            ShowFromTop();
        });
        tabHpMp.Offer(["Popup_Ranking_Sum_HP_MP", "UI_HP", "UI_MP"], choice =>
        {
            _selectedHPMPFilter = choice;
            ShowFromTop();
        });
    }

    protected override void OnFirstActivate()
    {
        RequestUpdate(requestNext: false);
        base.OnFirstActivate();
        PlatformManager.Get().ShowPlacement("enterranking");
    }

    static string DescribePlace()
    {
        var room = Room.Get()?.troom;
        // Without a room both channel numbers read 0.
        return "Popup_Ranking_RealTime_NowLocation_F".L(
            MapTrips.Here?.name, room?.serverChannelID ?? 0, room?.roomChannelID ?? 0);
    }

    void RefreshPages()
    {
        // Of the players, clans and live panels exactly one is on; the players' panel serves each
        // tab that is neither clans nor live.
        panelPlayers.SetActive(Tab is not (RankingTabs.TAB_CLANS or RankingTabs.TAB_LIVE));
        panelClans.SetActive(Tab == RankingTabs.TAB_CLANS);
        panelLives.SetActive(Tab == RankingTabs.TAB_LIVE);
        panelFilter.SetActive(Tab != RankingTabs.TAB_LIVE);
    }

    void RefreshFilter()
    {
        tabJob.SetActive(Tab is not (RankingTabs.TAB_CLANS or RankingTabs.TAB_LIVE));
        tabDate.SetActive(Tab != RankingTabs.TAB_LIVE);
        tabHpMp.SetActive(Tab == RankingTabs.TAB_HP_MP);
    }

    void RefreshPeriod()
    {
        const string Now = "Popup_Ranking_Total_NowRanking", Last = "Popup_Ranking_Total_LastRanking";
        bool isCurrent = _curSelectedDate == CurrentPeriod;
        header.SetHeaderText((Tab == RankingTabs.TAB_LIVE ? "Popup_Ranking_Title" : isCurrent ? Now : Last).L());
        // The button names the period that OnDate would switch to, the header the one on show:
        // while the current ranking is listed, the button offers the last one.
        txtTabDate.Text = (isCurrent ? Last : Now).L();
        txtColValue.Text = ValueCaption.L();
    }

    void OnTabChanged()
    {
        RefreshPages();
        ShowFromTop();
    }

    void OnDate()
    {
        PlayClick();
        _curSelectedDate = _curSelectedDate == CurrentPeriod ? LastPeriod : CurrentPeriod;
        ShowFromTop();
    }

    /// <summary>At the top already before the rows come: a list that is still scrolled down would ask for its next page.</summary>
    void ShowFromTop()
    {
        MoveScrollToTop();
        RequestUpdate(requestNext: false);
        // Comes after the request, which makes the list for the new filters the current one; drawn
        // earlier, the old list would appear again. A list still cached shows at once, a new one
        // stays empty until its reply.
        RefreshContents();
    }

    void MoveScrollToTop()
    {
        // The player rankings share one table, so its scroll position would otherwise carry over
        // from one tab to the next.
        if (Tab != RankingTabs.TAB_LIVE)
            (Tab == RankingTabs.TAB_CLANS ? clansTable : playersTable).ScrollsToTop();
    }

    /// <summary>The tabs by their place in the strip.</summary>
    public static class RankingTabs
    {
        /// <summary>No ranking goes by <see cref="TAB_TIME"/>, and its tab is hidden.</summary>
        public const int TAB_EXP = 0, TAB_TIME = 1, TAB_ATTACKS = 2, TAB_CLANS = 3, TAB_PVP = 4, TAB_PVP_CLAN = 5, TAB_LIVE = 6,
            TAB_HP_MP = 7;
    }
}
