/*
 * Runs the search for companions on one map and turns its state into buttons, a timer and member
 * cells. Show stores the mode and map, draws at once, then asks the server how the search stands.
 * Until the first reply the state is null, and comparisons of null with a party state are false,
 * so no action button shows. Replies and party events change the state and then call Refresh,
 * which redraws from the fields, so a new value shows only after a Refresh.
 */
using static Orvane.Wire.PartyState;

namespace Orvane;

/// <summary>Looks for companions for a map, and enters it with them. Only a raid's matching is run from here.</summary>
public sealed class Popup_PartyMatching : UIPopup
{
    readonly Popup_PartyMatching_Cell[] cells = [];
    readonly Image imgBanner = null!;
    readonly Label txtDesc = null!, txtDifficulty = null!, txtMembersDesc = null!, txtPartyName = null!, txtWhere = null!;
    readonly ClockLabel txtTimer = null!;
    readonly Button btStart = null!, btCancel = null!, btHide = null!, btLeave = null!, btReady = null!;
    readonly RewardStrip tableRewards = null!;
    readonly SceneObject objPartyInfo = null!, objTimer = null!, panelMembers = null!, foot = null!;

    /// <summary>A <see cref="PartyState"/>; null until the server has said it.</summary>
    int? state;

    int mode;
    /// <summary>
    /// Both can be replaced by the server's reply when a search already runs. startedAt is read
    /// only while the state is MATCHING.
    /// </summary>
    long mapID, startedAt;

    static MyPlayer Me => MyPlayer.Get()!;

    /// <summary>
    /// A player without a party decides alone; in a party only its master does.
    /// </summary>
    static bool MayDecide => !Me.HasParty() || Me.IsPartyMaster();

    public static void Show(int mode, long mapID) => Shell.ShowPopup<Popup_PartyMatching>().Initialize(mode, mapID);

    /// <summary>
    /// The fields come first because Refresh reads them. The first Refresh shows the map without
    /// waiting for the server, and the reply draws again.
    /// </summary>
    public void Initialize(int mode, long mapID)
    {
        this.mode = mode;
        this.mapID = mapID;
        Refresh();
        RequestPartyMatchingInfo();
        Shell.DispatchEvent(GameEventType.SHOW_PARTY_MATCHING_POPUP);
    }

    public override void Refresh()
    {
        // An unknown map or a missing player leaves the screen as it was.
        if (ResourceMap.Get(mapID) is not { } map || MyPlayer.Get() == null)
            return;
        ShowMap(map);
        ShowMembers();
        if (objTimer.SetActiveReturn(state == MATCHING))
            txtTimer.CountUp(startedAt, GameTimeUtility.ToString3);

        bool isRaid = mode == Room.Mode.PARTY_RAID;
        foot.SetActive(isRaid);
        txtWhere.SetActive(!isRaid);
        btStart.SetActive(state == NORMAL);
        btStart.Interactable = MayDecide;
        btCancel.SetActive(state == MATCHING);
        btHide.SetActive(state == MATCHING);
        btLeave.SetActive(state == PREPARE_ENTER_FIELD);
        btReady.SetActive(state == PREPARE_ENTER_FIELD);
        btReady.Interactable = MayDecide;
        // With a null state the comparison is false, so the party info stays hidden until the
        // server has answered.
        objPartyInfo.SetActive(isRaid && state > NORMAL);
    }

    public void OnStartMatching()
    {
        if (!PartyRule.CheckJob() || !MayDecide)
            return;
        // A member without party data counts as offline. Without a party the whole test is null,
        // not true, so a lone player passes.
        if (Me.gs_tparty?.players.Exists(static member => member.party?.isOnline != true) == true)
        {
            Shell.ShowRefusal("Center_Cannot_Start_RaidMatching_HasOfflinePlayer".L());
            return;
        }

        var request = new StartPartyMatching { type = PartyMatchingType.INSTANCE_MAP, mode = mode, mapID = mapID };
        // AnyStatus brings refusals to this callback too, where a failed status closes the popup
        // instead of announcing a search.
        Ask(request, reply =>
        {
            if (Shell.HandleCommonStatus(reply.status))
                Announce(MATCHING, reply.startedAt);
            else
                Hide();
        }, AskOptions.AnyStatus);
    }

    /// <summary>
    /// The -1 is only a filler, since the timer runs in MATCHING alone.
    /// </summary>
    public void OnCancelMatching() => Ask(new CancelPartyMatching(), _ => Announce(NORMAL, -1));

    public void OnEnterGame()
    {
        if (!MayDecide)
            return;
        // An unknown map asks for level 0. With a minimum of 45, a member of level 44 is named and
        // stops the entry, while 45 passes. A member without public data compares as null and is
        // not found, which is why the name can be read below without a check.
        int level = ResourceMap.Get(mapID)?.minLevel ?? 0;
        if (Me.gs_tparty?.players.Find(member => member.@public?.level < level) is { } weak)
            Shell.ShowRefusal("Center_Cannot_Start_PartyRaid_Level".L(RichText.Escape(weak.@public!.name)));
        else
            Me.JoinRoomByMapID(mapID, Hide, mode: mode);
    }

    /// <summary>Leaves the search running.</summary>
    public void OnHideAll() => Shell.HideAllPopups();

    void RequestPartyMatchingInfo() => Ask(new GetPartyMatchingInfo(), reply =>
    {
        var search = reply.matchingInfo ?? new();
        state = search.state;
        startedAt = search.startedAt;
        // A search under way decides mode and map, even if the popup was opened for another map.
        // In the NORMAL state the opener's choice stays.
        if (state > NORMAL)
        {
            mode = search.mode;
            mapID = search.mapID;
        }
        Refresh();
    }, AskOptions.Silent, onFailed: Hide);

    /// <summary>
    /// The fields are set before the event goes out, so a listener that leads back here already
    /// finds the new state.
    /// </summary>
    void Announce(int newState, long since)
    {
        state = newState;
        startedAt = since;
        Shell.DispatchEvent(GameEventType.PARTY_MATCHING_UPDATED);
        Refresh();
    }

    void ShowMap(ResourceMap map)
    {
        imgBanner.Sprite = map.banner.Get();
        imgBanner.SetActive(imgBanner.Sprite != null);
        txtDesc.Text = $"{"PlayerLevel_F".L(map.minLevel)} {map.name}";
        txtDifficulty.Text = PartyTexts.Difficulty(map);
        txtDifficulty.Ink = map.ContainsTag(ResourceTag.HARD_RAID) ? "bad" : "good";
        // Only the first reward pack is shown; the strip is hidden when it yields nothing.
        var rewards = GameData.Get().GetPackItems(map.rewardPackIDs.FirstOrDefault());
        tableRewards.Show(rewards);
        tableRewards.SetActive(rewards.Count > 0);
    }

    void ShowMembers()
    {
        var party = Me.gs_tparty;
        txtMembersDesc.Text = state == null ? ""
            : (state == NORMAL ? "Popup_PartyMatching_Members_Title" : "Popup_PartyMatching_Members_Title2").L();
        txtPartyName.Text = party == null ? "" : $"{party.name} ({party.players.Count}/{party.max_player_count})";
        panelMembers.SetActive(state > NORMAL);
        // The player takes the first cell and is filtered out of the rest by id. In a party A, me,
        // B the cells get me, A, B, and the places after them are free.
        List<TPlayer> members = [Me.gs_tplayer!, .. party?.players.Where(static member => member.id != Me.gs_id) ?? []];
        foreach (var (index, cell) in cells.Index())
            cell.RefreshCell(state ?? NORMAL, members.GetSafe(index));
    }

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void FollowParty()
    {
        // Another member may have started the search. Only the server knows when, and for which map.
        if (state == NORMAL && Me.gs_tparty?.party_state > NORMAL && !this.IsAsking<StartPartyMatching>())
            RequestPartyMatchingInfo();
        else if (state != null && Me.gs_tparty is { } party)
            state = party.party_state;
        Refresh();
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void CloseUnlessWaiting()
    {
        if (Me.gs_tplayer?.@private?.wait_matching != true)
            Hide();
    }
}
