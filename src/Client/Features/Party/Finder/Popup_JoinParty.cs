/*
 * Runs the party finder on two lists: _partiesAll holds the last search, and _parties is what the
 * tab and filters leave of it. RequestPartySearch replaces the first, and RefreshContents derives
 * the second and shows it without asking the server. Both lists hold the same TParty objects, so a
 * mark set through one is seen through the other. Tapping a row leads to Confirm, while JoinAll
 * asks the parties listed at that moment in one request.
 */
namespace Orvane;

/// <summary>The party finder: the open parties, to ask one of them or all at once.</summary>
public sealed partial class Popup_JoinParty : UIPopup
{
    const long CoolDownMilliseconds = 5000, RemindMilliseconds = 2000;
    const float DimmedSeconds = 10;

    /// <summary>For tutorials to point at.</summary>
    public readonly SceneObject obj_ToggleBox = null!, obj_MainPanel = null!, obj_ForTutorialPartyInfo = null!;

    /// <inheritdoc cref="obj_ToggleBox"/>
    public readonly Button bt_CurrentMap = null!, bt_Create = null!, bt_JoinAll = null!, bt_Refresh = null!;

    readonly UITableView table = null!;
    readonly Label txtEmpty = null!;
    readonly SceneObject obj_DimmingJoinAll = null!;
    List<TParty> _partiesAll = [], _parties = [];
    /// <summary>
    /// Points in game time, in milliseconds. They start at -1 so that the first press is not held
    /// back.
    /// </summary>
    long _canRefreshAt = -1, _canRequestAllAt = -1, _lastTouchedAt = -1;
    Routine? dimming;

    public override PopupKind Kind => PopupKind.ClosesInDungeons;

    static MyPlayer Me => MyPlayer.Get()!;

    static long Now => GameTime.Get().NowMilliseconds;

    /// <summary>Whether the party's master is online. A master without a status counts as online.</summary>
    public static bool IsSomeOneOnline(TParty party) =>
        party.players.Find(member => member.id == party.master_player_id) is { party: null or { isOnline: true } };

    /// <summary>
    /// The callback runs after the list has been redrawn, so it can rely on the new contents.
    /// </summary>
    public void RequestPartySearch(Action? onUpdate = null) => Ask(new PartySearch { player_id = Me.gs_id }, reply =>
    {
        _partiesAll = reply.party.FindAll(party => party.secret == "" && IsSomeOneOnline(party));
        RefreshContents();
        onUpdate?.Invoke();
    }, AskOptions.NoOverlay);

    public void RefreshContents()
    {
        // The group and map buttons serve only the tabs with maps, and would contradict a list
        // narrowed to the current map.
        panelFilter.SetActive(Region >= 0 && _currentMap == null);
        _parties = FilteredAndSorted(_partiesAll);
        txtEmpty.Text = _currentMap != null ? "Empty_Party_CurrentMap_F".L(_currentMap.name) : "Empty_Party".L();
        txtEmpty.SetActive(_parties.Count == 0);
        table.Show(_parties, Confirm);
    }

    /// <param name="partyID">Below 1, all parties.</param>
    public void ResetButtonTextByPartyID(long partyID) =>
        MarkRequested(_partiesAll.Where(party => partyID < 1 || party.id == partyID), isRequested: false);

    /// <summary>Gives the tutorial a row to point at.</summary>
    public void ShowTutorialPartyInfo_IfEmpty()
    {
        if (_parties.Count > 0)
            return;
        obj_ForTutorialPartyInfo.SetActive(true);
        obj_ForTutorialPartyInfo.Get<PartyRow>()!.Show(new TParty
        {
            name = "UI_Title_Party".L(),
            min_level = Constants.MIN_PARTY_LEVEL,
            master_player_id = Me.gs_id,
            players = { Me.gs_tplayer! },
        });
    }

    public void OnRefresh()
    {
        if (Now < _canRefreshAt)
        {
            AskToWait(_canRefreshAt);
            return;
        }
        // Set before the request goes out, so a second press is held back even while the answer is
        // pending.
        _canRefreshAt = Now + CoolDownMilliseconds;
        RequestPartySearch(static () => Shell.ShowCenterLabel("CenterLabel_RefreshPartyList".L(), Color.Green));
    }

    public void OnCreate()
    {
        PlayClick();
        PartyScreens.ShowCreation();
    }

    public void OnJoinPartyAll()
    {
        if (!PartyRule.CheckJob() || !PartyRule.CheckNotMatching("Center_DoingMatching_CanNotJoinParty"))
            return;
        if (Now < _canRequestAllAt)
            RemindOfCoolDown();
        else if (_parties.Count == 0)
            Shell.ShowRefusal("CenterLabel_CanNotJoinParty_Empty".L());
        else
            JoinAll(_parties);
    }

    /// <summary>
    /// Closes the windows for inviting and confirming as well, so neither outlives the finder.
    /// </summary>
    public override void Hide()
    {
        Shell.HideAllPopupByType<Popup_PartyInvite>();
        Shell.HideAllPopupByType<Popup_JoinPartyConfirm>();
        base.Hide();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_PARTY_JOIN);
        RequestPartySearch();
    }

    /// <summary>
    /// Whole seconds, rounded down: with 4200 ms left it says 4.
    /// </summary>
    static void AskToWait(long until) =>
        Shell.ShowRefusal("CenterLabel_WaitSecond".L((until - Now) / TimeSpan.MillisecondsPerSecond));

    /// <summary>
    /// Speaks at most once in two seconds, however fast the player taps. After a reminder at 1.0 s,
    /// a tap at 2.5 s is silent and one at 3.0 s speaks again.
    /// </summary>
    void RemindOfCoolDown()
    {
        if (Now < _lastTouchedAt + RemindMilliseconds)
            return;
        _lastTouchedAt = Now;
        AskToWait(_canRequestAllAt);
    }

    /// <summary>
    /// The list may be redrawn before the answer comes, but RefreshContents puts a new list into
    /// _parties, so this one still holds exactly the parties that were asked.
    /// </summary>
    void JoinAll(List<TParty> parties)
    {
        var request = new RequestJoinParties();
        request.ids.AddRange(parties.Select(party => party.id));
        Ask(request, reply =>
        {
            // The wait starts with the answer, and a refusal starts it too.
            _canRequestAllAt = Now + CoolDownMilliseconds;
            obj_DimmingJoinAll.SetActive(true);
            // An older timer would lift the new dimming early: with answers 6 s apart, 4 s after
            // the second one.
            dimming?.Stop();
            dimming = After(DimmedSeconds, () => obj_DimmingJoinAll.SetActive(false));
            if (!Shell.HandleCommonStatus(reply.status))
                return;
            Me.RequestAllParty();
            MarkRequested(parties, isRequested: true);
        }, AskOptions.AnyStatus);
    }

    /// <summary>
    /// Changes the party objects themselves, then reloads the table so that the rows read the mark
    /// again.
    /// </summary>
    void MarkRequested(IEnumerable<TParty> parties, bool isRequested)
    {
        foreach (var party in parties)
            party.is_request_join = isRequested;
        table.ReloadData();
    }

    void Confirm(TParty party)
    {
        PlayClick();
        if (PartyRule.CheckNotMatching("Center_DoingMatching_CanNotJoinParty"))
            Shell.ShowPopup<Popup_JoinPartyConfirm>().Initialize(party, this);
    }

    /// <summary>Some parties ask for a level.</summary>
    [OnEvent(GameEventType.MY_PLAYER_LEVEL_UP)]
    void FollowLevel() => table.RefreshCells();

    [OnPacket]
    void CloseOnceJoined(PartyJoined joined)
    {
        // Without a party nobody has joined, and the finder stays open.
        if (joined.party == null)
            return;
        Me.ClearPartyRequests();
        Hide();
    }
}
