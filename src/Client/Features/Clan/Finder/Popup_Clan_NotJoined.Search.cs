/*
 * Finds clans to join, lists those already applied to, and sends the requests to join or withdraw.
 * A new search resets `found` and asks with the keyword, order and cursor; ShowResults then draws
 * the loaded rows through the instant-join filter, and reaching the table's end asks for the next
 * page. SetUpSearch fills the sort button, whose options change sortType and search again.
 * Withdrawals and join requests that don't make the player a member at once lead back to
 * ReloadList, which renews the tab in view.
 */
namespace Orvane;

// The clans that can be joined, and those that the player has applied to.
public sealed partial class Popup_Clan_NotJoined
{
    const int PageSize = 20;

    public readonly SortButton sort = null!;
    public readonly UITableView tableClanList = null!;

    readonly UITabManager tabList = null!;
    readonly UITableView tableClanApplied = null!;
    readonly InputField inputClanNameToSearch = null!;
    readonly Toggle instantlyToggle = null!;
    readonly Label txtEmptySearch = null!;
    readonly Pager<TClanStub> found = new(PageSize, static clan => clan.id);
    int sortType = GameDataClan.RECOMMEND_ORDERING;
    /// <summary>
    /// The keyword is the trimmed text of the last search, not what the field holds now. _lastName
    /// comes from the last reply and goes back with the next request to continue the same search.
    /// </summary>
    string keyword = "", _lastName = "";

    /// <summary>The first row's button, for the tutorial to point at.</summary>
    public SceneObject? Apply_Button => tableClanList.GetObject(0)?.Find("Apply");

    public void OnSearchClans()
    {
        keyword = inputClanNameToSearch.Text.Trim();
        // Cleared together with the cursor, or the new keyword would be sent with the old search's
        // position.
        _lastName = "";
        found.Reset();
        tableClanList.ScrollsToTop();
        SearchClans();
    }

    /// <summary>
    /// With "fox" as the last keyword, " fox " starts no search, and neither does an emptied field,
    /// so the old rows stay.
    /// </summary>
    public void OnInputfieldEndEdit()
    {
        // Leaving the field for a row must not rebuild the list under the pointer.
        if (inputClanNameToSearch.Text.Trim() is { Length: > 0 } typed && typed != keyword)
            OnSearchClans();
    }

    public void OnChangedSorting()
    {
        // OnSearchClans reads the field, so emptying it first makes the new order apply to the
        // list without a keyword.
        inputClanNameToSearch.Text = "";
        OnSearchClans();
    }

    /// <summary>
    /// The handler gets refusals as well as successes. A clan in the reply, or a clan of type
    /// IMMEDIATE, means membership, so BecomeMember may receive null. Otherwise the request is
    /// pending, and the list reloads only if the popup is still open when the reply comes.
    /// </summary>
    public void OnJoinClan(long id, int joinType) => MyPlayer.Get()?.Ask(new JoinClan { id = id }, reply =>
    {
        if (!StatusCode.IsSuccess(reply.status))
            ExplainRefusal(reply);
        else if (reply.clan != null || joinType == ClanJoinType.IMMEDIATE)
            BecomeMember(reply.clan);
        else if (IsOpen)
            ReloadList();
    }, AskOptions.AnyStatus | AskOptions.Once);

    public void OnWithdraw(long id) => Ask(new CancelJoinClan { id = id }, reply =>
    {
        Shell.HandleCommonStatus(reply.status);
        ReloadList();
    }, AskOptions.AnyStatus);

    /// <summary>
    /// The time is in milliseconds. With untilAt at 5000, a tap at 5000 reloads the list because
    /// the denial has run out, while one at 4000 tells the player to wait.
    /// </summary>
    public void OnShowDeniedUntilAt(long untilAt)
    {
        if (GameTime.Get().NowMilliseconds >= untilAt)
            ReloadList();
        else
            TellWait("Alert_Clan_Denied_UntilAt_F", untilAt);
    }

    static void ExplainRefusal(JoinClan.Result reply)
    {
        if (reply.until_at >= 1)
            TellWait(reply.leave_forced ? "Alert_Clan_Banned_UntilAt_F" : "Alert_Clan_Leaved_UntilAt_F", reply.until_at);
        else
            Shell.HandleCommonStatusAsPopup(reply.status);
    }

    static void TellWait(string key, long untilAt) =>
        Shell.ShowAlertOnTop(key.L(GameTime.Get().SpanFromNowMilliseconds(untilAt, noNegative: true).ToString9()));

    static TClanStub MakeTutorialClan() => new()
    {
        name = "Guide_Clan_Dummy_ClanName".L(),
        master_player_name = "Guide_Clan_Dummy_ClanMaster".L(),
        desc = "Guide_Clan_Dummy_ClanDesc".L(),
        level = 25,
        players = 16,
        maxPlayers = 30,
        joinType = ClanJoinType.REQUEST,
        emblem_id = 1,
        flag_id = 1,
        emblem_color = Tables.GetClanEmblemColorByID(1)?.Argb ?? 0,
        flag_color = Tables.GetClanFlagColorByID(1)?.Argb ?? 0,
    };

    void SetUpSearch()
    {
        (string Key, int Order)[] orders =
        [
            ("SortOption_TotalRank", GameDataClan.TOTAL_RANK_ORDERING),
            ("SortOption_Recommend", GameDataClan.RECOMMEND_ORDERING),
            ("SortOption_WeeklyRank", GameDataClan.WEEKLY_RANK_ORDERING),
        ];
        sort.Initialize([.. orders.Select(option => new SortOption(option.Key.L(), () =>
        {
            sortType = option.Order;
            OnChangedSorting();
        }))]);
        // The index is looked up from sortType, so the button agrees with the first request:
        // RECOMMEND_ORDERING stands at index 1.
        sort.SetSelected(Array.FindIndex(orders, option => option.Order == sortType));
        sort.SetOnClick(static () => Shell.DispatchEvent(GameEventType.TOUCH_CLAN_SEARCH_SORT));
    }

    /// <summary>
    /// If a search for the same text has run before the release, the keyword already matches and no
    /// second one starts.
    /// </summary>
    void OnKeywordEnded(string _) => this.WaitForRelease(OnInputfieldEndEdit);

    void OnFilterChanged(bool _) => ShowResults();

    /// <summary>
    /// On tab 0 this is a whole new search, which returns to the top and takes up text typed but
    /// not yet searched for.
    /// </summary>
    void ReloadList()
    {
        sort.CloseSort();
        if (tabList.CurrentIndex == 0)
            OnSearchClans();
        else
            Ask(new GetAppliedClanList(), ShowApplied, AskOptions.AnyStatus);
    }

    void ShowApplied(GetAppliedClanList.Result reply) => tableClanApplied.Show(reply.clans, FillApplied, ShowInfo);

    void SearchClans()
    {
        var request = new SearchClans
        {
            keyword = keyword,
            orderType = sortType,
            startIndex = found.Cursor,
            count = PageSize,
            lastName = _lastName,
        };
        found.LoadByCursor(this, request, TakePage, ShowResults, options: AskOptions.AnyStatus);

        Pager<TClanStub>.Page TakePage(SearchClans.Result reply)
        {
            _lastName = reply.lastName;
            // Without a keyword, pages go on while nextIndex is above 0; with one, until lastName
            // comes back empty, whatever nextIndex says.
            return new(reply.clans, reply.nextIndex, HasMore: keyword == "" ? reply.nextIndex > 0 : reply.lastName != "");
        }
    }

    void ShowResults()
    {
        // The tutorial needs a row to point at whatever the search found. Without ShowInfo and
        // onEnd, that row opens no clan and loads no page.
        if (Panel_Tutorials.IsRunning)
        {
            txtEmptySearch.SetActive(false);
            tableClanList.Show([MakeTutorialClan()], FillResult);
            return;
        }

        var shown = found.Rows.Where(clan => !instantlyToggle.On || clan.joinType == ClanJoinType.IMMEDIATE).ToList();
        // Zero rows alone don't prove an empty result: the filter may drop all 20 clans of a page
        // while a later page holds one that fits.
        txtEmptySearch.SetActive(shown.Count == 0 && found.HasEnded);
        tableClanList.Show(shown, FillResult, ShowInfo, onEnd: SearchClans);
    }

    /// <summary>
    /// IMMEDIATE shows only "Join", REQUEST only "Apply", and another type neither.
    /// </summary>
    void FillResult(TClanStub clan, SceneObject cell)
    {
        // The tutorial's clan is only there to be looked at.
        Action? join = Panel_Tutorials.IsRunning ? null : () => OnJoinClan(clan.id, clan.joinType);
        var row = cell.Get<ClanRow>()!.Show(clan);
        row.Bind("Join", clan.joinType == ClanJoinType.IMMEDIATE, join);
        var apply = row.Bind("Apply", clan.joinType == ClanJoinType.REQUEST, join);
        apply.Interactable = !clan.alreadyApplied;
        apply.Text = (clan.alreadyApplied ? "Clan_Applied" : "Clan_Apply").L();
    }

    void FillApplied(TClanStub clan, SceneObject cell)
    {
        var row = cell.Get<ClanRow>()!.Show(clan);
        // A clan that no longer takes requests shows neither button, whatever its disallowed flag
        // says.
        bool takesRequests = clan.joinType == ClanJoinType.REQUEST;
        row.Bind("btCancel", takesRequests && !clan.disallowed, () => OnWithdraw(clan.id));
        row.Bind("btDenied", takesRequests && clan.disallowed, () => OnShowDeniedUntilAt(clan.untilAt));
    }

    static void ShowInfo(TClanStub clan) => Popup_ClanInfo.Show(clan.id);
}
