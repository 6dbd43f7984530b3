/*
 * Shows one clan's figures and its members on two tabs, each loaded when its tab is first needed.
 * Show opens the popup and hands over the ID, and OnTabChanged requests what is not held yet. The
 * replies are kept in _tclan and _members, and Refresh draws from these, so a change of sorting
 * needs no request.
 */
namespace Orvane;

/// <summary>What anybody may know about a clan: its mark and figures, and its members.</summary>
public sealed class Popup_ClanInfo : UIPopup
{
    const float FadeSeconds = 0.5f;

    readonly SceneObject content = null!, objCastleRow = null!, arrowUp = null!, arrowDown = null!;
    readonly UITabManager tab = null!;
    readonly ClanFlag flag = null!;
    readonly Label txtClanName = null!, txtClanDesc = null!, txtClanLevel = null!, txtClanMasterName = null!, txtClanRank = null!;
    readonly Label txtClanMoney = null!, txtClanMemberCount = null!, txtCastle = null!;
    readonly UITableView tableView = null!;
    long _clanID;
    bool _sortLevelASC;
    TClan? _tclan;
    List<TPlayer>? _members;

    CanvasGroup cgContent => content.GetOrAdd<CanvasGroup>();

    public static void Show(long clanID) => Shell.ShowPopup<Popup_ClanInfo>().Initialize(clanID);

    public void Initialize(long clanID)
    {
        // Set before the tab is chosen, because both requests read it.
        _clanID = clanID;
        // The content stays transparent until RequestClanInfo has its reply and fades it in; if
        // that request fails, the popup hides.
        cgContent.Opacity = 0;
        objCastleRow.SetActive(Shell.IsOpen(RestrictionType.CASTLE_BATTLE));
        tab.SetCurrentIndex(0);
    }

    public void RequestClanInfo() => Ask(new GetClanInfo { id = _clanID }, reply =>
    {
        _tclan = reply.clan;
        Refresh();
        cgContent.FadeTo(1, FadeSeconds);
    }, AskOptions.Silent, onFailed: Hide);

    public void RequestClanMemberList() => Ask(new GetClanTotalMembers { clan_id = _clanID }, reply =>
    {
        _members = reply.members;
        Refresh();
    });

    public override void Refresh()
    {
        if (_tclan is not { } clan)
            return;
        flag.SetFlag(clan);
        txtClanName.Text = clan.name;
        txtClanDesc.ShowOrHint(clan.desc, "Clan_Intro_None");
        txtClanLevel.Text = ValueGrammar.Print(clan.level);
        txtClanMasterName.Text = clan.master_name;
        txtClanRank.Text = ClanTexts.Rank(clan.rank);
        txtClanMoney.Text = clan.game_money.ToMoneyNum();
        txtClanMemberCount.Text = ClanTexts.Count(clan.player_count, clan.max_players);
        txtCastle.Text = ClanTexts.Castle(clan);
        arrowUp.SetActive(_sortLevelASC);
        arrowDown.SetActive(!_sortLevelASC);

        // Members not loaded yet count as none, so the clan's figures can be drawn before them.
        var members = _members ?? [];
        // LINQ's ordering is stable, so members of equal level keep the reply's order in both
        // directions. At first levels 10, 30, 20 show as 30, 20, 10.
        tableView.Show(_sortLevelASC ? members.OrderBy(LevelOf) : members.OrderByDescending(LevelOf), Fill);
    }

    public void OnChangeSorting()
    {
        _sortLevelASC = !_sortLevelASC;
        Refresh();
    }

    /// <summary>
    /// A member without public data counts as level 0.
    /// </summary>
    static int LevelOf(TPlayer member) => member.@public?.level ?? 0;

    static void Fill(TPlayer member, SceneObject cell)
    {
        var row = cell.Get<PlayerRow>()!;
        row.Show(member);
        row.SetStatus(ClanTexts.RoleOf(member));
    }

    void OnTabChanged()
    {
        // Members are requested only once the clan is known. Data already held is not asked for
        // again, so switching back and forth costs nothing.
        if (tab.CurrentIndex == 0 && _tclan == null)
            RequestClanInfo();
        else if (tab.CurrentIndex == 1 && _tclan != null && _members == null)
            RequestClanMemberList();
    }
}
