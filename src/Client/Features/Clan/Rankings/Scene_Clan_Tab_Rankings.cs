/*
 * Shows three rankings in two tables, each table fed by its own pager. RequestRefresh asks for a
 * page at the pager's cursor, a ToPage overload turns the reply into rows and keeps the player's
 * own entry, and Refresh then redraws from that state. A search or a change of tab empties both
 * pagers before it asks again. The two clan tabs share one pager and differ only in the ordering
 * that they request.
 */
namespace Orvane;

/// <summary>The clan window's rankings: clans by the week's experience and by all of it, and players by golden medals.</summary>
public sealed class Scene_Clan_Tab_Rankings : EventBehaviour
{
    public const int TAB_EXP_WEEKLY = 0, TAB_EXP_TOTAL = 1, TAB_GOLDEN_MEDAL = 2;

    const int PageSize = 5;

    public readonly UITabManager tab = null!;

    readonly InputField input = null!;
    readonly UITableView tableClans = null!, tableMedals = null!;
    readonly ClanRow cellMyClan = null!;
    readonly Scene_Clan_Tab_Rankings_Cell_Medal cellMyInfo = null!;
    readonly SceneObject rewardInfo = null!, totalExpDesc = null!, btMedalInfo = null!;
    readonly Label txtInfoSimple = null!, txtRewardInfoTitle = null!, txtReward = null!, txtEmpty = null!;
    readonly Pager<TClanStub> _clans = new(PageSize, static clan => clan.id);
    readonly Pager<TPlayerStub> _players = new(PageSize, static player => player.id);
    TClanStub? _myClan;
    TPlayerStub? _myInfo;
    string keyword = "";

    bool ShowsMedals => tab.CurrentIndex == TAB_GOLDEN_MEDAL;

    /// <summary>
    /// OnSearch resets both pagers together, so the sum can stand for the current tab without
    /// asking which one it is.
    /// </summary>
    bool IsEmpty => _clans.Rows.Count + _players.Rows.Count == 0;

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        if (!IsActive)
            return;
        RefreshCaptions();
        tableClans.SetActive(!ShowsMedals);
        tableMedals.SetActive(ShowsMedals);
        // Reaching the end of the clans asks for the next page. The medals are given no such
        // callback, since their one reply is the whole list.
        tableClans.Show(_clans.Rows, FillClan, static clan => Popup_ClanInfo.Show(clan.id), onEnd: RequestRefresh);
        tableMedals.Show(_players.Rows.Index(), FillPlayer, static row => Popup_PlayerInfo.Show(row.Item.id));
        // Waits for a pager to have ended, so the text does not flash up while the first reply to
        // a search is still on its way.
        txtEmpty.SetActive(keyword != "" && IsEmpty && (_clans.HasEnded || _players.HasEnded));

        cellMyClan.SetActive(!ShowsMedals && _myClan != null);
        cellMyInfo.SetActive(ShowsMedals && _myInfo != null);
        if (_myClan != null)
            FillClan(_myClan, cellMyClan.Object);
        if (_myInfo != null)
            cellMyInfo.RefreshCell(_myInfo, rank: -1);
    }

    /// <summary>Asks for the next page of the current tab. The medals have only one.</summary>
    public void RequestRefresh()
    {
        if (ShowsMedals)
        {
            _players.LoadByCursor(this, new GetGoldenMedalRank { keyword = keyword, count = PageSize }, ToPage, Refresh);
            return;
        }

        // The ordering is part of the request but not of the cursor, so a cursor from the weekly
        // tab means nothing on the total one. OnTabChanged therefore has to go through OnSearch,
        // which resets it.
        var request = new SearchClans
        {
            orderByRank = true,
            includeMyClan = true,
            startIndex = _clans.Cursor,
            count = PageSize,
            orderType = tab.CurrentIndex == TAB_EXP_WEEKLY ? GameDataClan.WEEKLY_RANK_ORDERING : GameDataClan.TOTAL_RANK_ORDERING,
            keyword = keyword,
        };
        _clans.LoadByCursor(this, request, ToPage, Refresh);
    }

    /// <summary>
    /// The order counts: the keyword is stored and the pagers are emptied first, so Refresh clears
    /// the old rows at once, and the request comes last because it reads both the keyword and the
    /// cursor.
    /// </summary>
    public void OnSearch()
    {
        keyword = input.Text.Trim();
        _clans.Reset();
        _players.Reset();
        Refresh();
        ScrollToTop();
        RequestRefresh();
    }

    public void OnTabChanged()
    {
        input.Text = "";
        // The rank in this entry belongs to the ordering of the tab being left, so the row stays
        // hidden until the next reply brings a new one.
        _myClan = null;
        OnSearch();
    }

    public void OnShowClanRankReward()
    {
        Shell.PlayClick();
        Shell.ShowPopup<Popup_ClanRankReward>();
    }

    public void OnShowHelpRank()
    {
        Shell.PlayClick();
        Shell.ShowPopup<Popup_MiniToolTip>().Initialize("", "Clan_Rank_Info".L(), Input.Current.MousePosition);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        ScrollToTop();
        // Rows that are already loaded are kept when the tab is opened again; only an empty list
        // is asked for.
        if (MyPlayer.Get() != null && IsEmpty)
            RequestRefresh();
    }

    static void FillClan(TClanStub clan, SceneObject cell)
    {
        cell.Get<ClanRow>()!.Show(clan).ShowRank(clan.rank);
        cell.Get<Label>("txtTotalExp")!.Text = clan.exp.ToMoneyNum();
    }

    /// <summary>
    /// An entry without a rank of its own takes its place in the list: the third row with rank 0
    /// shows 3, while one with rank 8 shows 8.
    /// </summary>
    static void FillPlayer((int Index, TPlayerStub Item) row, SceneObject cell) => cell.Get<Scene_Clan_Tab_Rankings_Cell_Medal>()!
        .RefreshCell(row.Item, row.Item.goldenMedalRank >= 1 ? row.Item.goldenMedalRank : row.Index + 1);

    /// <summary>
    /// Sorts only within the page, so the order across pages rests on the server. A nextIndex of 0
    /// or less ends the list.
    /// </summary>
    Pager<TClanStub>.Page ToPage(SearchClans.Result reply)
    {
        _myClan = reply.myClan;
        return new([.. reply.clans.OrderBy(clan => clan.rank)], reply.nextIndex, HasMore: reply.nextIndex > 0);
    }

    Pager<TPlayerStub>.Page ToPage(GetGoldenMedalRank.Result reply)
    {
        _myInfo = reply.myInfo;
        return new(reply.players, Next: 0, HasMore: false);
    }

    void RefreshCaptions()
    {
        // The weekly and medal tabs show the reward panel, and the total tab shows its description
        // in the same way, so exactly one of the two is visible.
        bool isTotal = tab.CurrentIndex == TAB_EXP_TOTAL;
        rewardInfo.SetActive(!isTotal);
        totalExpDesc.SetActive(isTotal);
        btMedalInfo.SetActive(ShowsMedals);
        txtInfoSimple.Text = (isTotal ? "Popup_Clan_Ranking_TotalExp_Info" : "Popup_Clan_Ranking_Reset").L();
        txtRewardInfoTitle.Text = (ShowsMedals ? "Popup_Clan_Ranking_Reward_GoldenMedal" : "Popup_Clan_Ranking_Reward_Exp").L();
        txtReward.Text = (ShowsMedals ? "Clan_Ranking_Reward_Gold" : "Clan_Ranking_Reward_Clan").L();
        txtEmpty.Text = (ShowsMedals ? "Clan_Rankings_NoPlayer" : "Clan_Search_None").L();
        input.Hint = (ShowsMedals ? "Popup_Clan_Search_User" : "Popup_Clan_Search_Clan").L();
    }

    void ScrollToTop()
    {
        tableClans.ScrollsToTop();
        tableMedals.ScrollsToTop();
    }

    void OnSubmitted(string _) => OnSearch();

    /// <summary>
    /// Needs _myClan to be set. Refresh shows cellMyClan only in that case, and the same holds for
    /// _myInfo and cellMyInfo below.
    /// </summary>
    void OnOwnClan() => Popup_ClanInfo.Show(_myClan!.id);

    void OnOwnInfo() => Popup_PlayerInfo.Show(_myInfo!.id);

    void OnMedalInfo() => Popup_Clan.OnMedalInfo();
}
