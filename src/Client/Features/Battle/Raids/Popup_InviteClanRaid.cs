/*
 * Lists clan members who can be invited into a raid, with a sort button and a name search.
 * Initialize resets the filter, stores the required level and asks the server once for the
 * members. RefreshContents then builds the visible list from that stored reply, so sorting,
 * searching and party changes send no new request. It does nothing until the reply has arrived,
 * which lets the filter be set up first.
 */
using static Orvane.Constants;

namespace Orvane;

/// <summary>Invites a member of the own clan into a raid: those who are online, free, and of the raid's level.</summary>
public sealed class Popup_InviteClanRaid : UIPopup
{
    readonly UITableView tablePlayers = null!;
    readonly SortButton btSort = null!;
    readonly InputField inputSearch = null!;
    readonly Label txtEmpty = null!;
    readonly SceneObject panelList = null!;

    /// <summary>Null until the server has answered.</summary>
    List<TPlayer>? _players;

    int minLevel;
    int sortType = SortType.NAME;
    bool desc, doSearch;

    public void Initialize(int level)
    {
        InitFilter();
        minLevel = level;
        RequestUpdate();
    }

    public void RequestUpdate() => Ask(
        new GetClanMembers { exclude_party_member = true, exclude_offline_member = true },
        reply =>
        {
            _players = reply.members;
            RefreshContents();
        },
        onFailed: Hide);

    /// <summary>Starts with the names in descending order.</summary>
    public void InitFilter()
    {
        desc = false;
        sortType = SortType.NAME;
        btSort.Initialize(
            [
                new("UI_Sort_Name".L(), Sort_Name), new("UI_Sort_Job".L(), Sort_Class), new("UI_Sort_Power".L(), Sort_Power),
                new("UI_Sort_Level".L(), Sort_Level),
            ],
            Ease.OutSine, speed: 0.1f);
        // The callback reaches SortBy with NAME already chosen, which turns desc from false to
        // true. Setting desc to false above is therefore what makes the list start in descending
        // order.
        btSort.SetSelected(0, doCallback: true);
        inputSearch.Text = "";
        doSearch = false;
    }

    public void OnInitFilter()
    {
        InitFilter();
        // Needed although the sort callback has already refreshed the list, because that happened
        // before the search was cleared.
        RefreshContents();
    }

    public void OnSearchName()
    {
        // An empty field switches the search off, so submitting it brings back the whole list.
        doSearch = inputSearch.Text != "";
        RefreshContents();
    }

    public void Sort_Name() => SortBy(SortType.NAME);

    public void Sort_Class() => SortBy(SortType.CLASS);

    public void Sort_Level() => SortBy(SortType.LEVEL);

    public void Sort_Power() => SortBy(SortType.POWER);

    public void RefreshContents()
    {
        if (MyPlayer.Get() is not { } me || _players == null)
            return;
        // The party is checked again here, because members may have joined since the server
        // answered. A player without public data fails the level comparison and drops out. The
        // name search is case-sensitive.
        List<TPlayer> shown =
        [
            .. _players.Where(player => player.id != me.gs_id && player.@public?.level >= minLevel
                && me.gs_tparty?.players.Exists(member => member.id == player.id) != true
                && (!doSearch || player.@public.name.Contains(inputSearch.Text, StringComparison.Ordinal))).OrderBy(KeyOf),
        ];
        // Reverses the finished list, so players with equal keys swap their order as well.
        if (desc)
            shown.Reverse();
        txtEmpty.SetActive(shown.Count == 0);
        txtEmpty.Text = (doSearch ? "Empty_Invite_Clan_On_Search" : "Empty_Invite_Clan").L();
        panelList.SetActive(shown.Count > 0);
        tablePlayers.Show(shown, Fill, keyOf: static player => player.id);
    }

    // Whoever joins leaves the list, and a click on it invites at once.
    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void FollowParty() => this.WaitForRelease(RefreshContents);

    /// <summary>Choosing the order that is on turns it round.</summary>
    void SortBy(int type)
    {
        // Choosing POWER after LEVEL gives desc false, choosing POWER again gives true, and a
        // third time false.
        desc = sortType == type && !desc;
        sortType = type;
        RefreshContents();
    }

    /// <summary>
    /// Smaller keys come first. Level and power are negated to put the highest on top, so desc
    /// shows the lowest first. Job 3 at job level 2 gives 32 and follows job 2 at level 4 with 24,
    /// which groups the jobs. Names compare by their first character only, and ties keep the order
    /// of the reply.
    /// </summary>
    long KeyOf(TPlayer player) => player.@public is not { } known ? 0 : sortType switch
    {
        SortType.CLASS => known.job * 10 + known.jobLevel,
        SortType.LEVEL => -known.level,
        SortType.POWER => -known.totalAttackPower,
        _ => known.name.FirstOrDefault(),
    };

    void Fill(TPlayer player, SceneObject cell)
    {
        cell.Get<PlayerRow>()!.Show(player);
        // A missing location becomes map 0; if no map is found, the row shows the text for an
        // unknown place.
        cell.Get<PlayerRow>()!.SetStatus(ResourceMap.Get(player.location?.map_id ?? 0)?.name ?? "UI_Unknown".L());
        cell.Get<Button>("Invite")!.Click = () =>
            CloseAfter(PlayClick, () => MyPlayer.Get()?.PartyInvite(player.id, player.@public?.job ?? 0));
    }

    void OnSearchSubmitted(string _) => OnSearchName();
}
