/*
 * Draws the party block of the HUD and carries out its buttons. Refresh works everything out from
 * the player, the party and the room each time, so the events that call it need to pass nothing
 * on. Most buttons go through Choose, which folds the menu before it acts. Quick matching starts
 * and stops with the same button, and its answer raises PARTY_MATCHING_UPDATED, which brings
 * control back to Refresh.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The HUD's block of the party: the other members' frames, and a button that unfolds all that one can do.</summary>
public sealed class Panel_Party : EventBehaviour
{
    /// <summary>For tutorials to point at.</summary>
    public readonly SceneObject contents_quickJoin = null!;

    /// <inheritdoc cref="contents_quickJoin"/>
    public readonly Toggle toggle_quickJoin = null!;

    /// <inheritdoc cref="contents_quickJoin"/>
    public readonly Button bt_quickOpenUI = null!;

    /// <summary>With more frames than this, each is low.</summary>
    const int RoomyFrames = 3;

    readonly Panel_PartyPlayer[] panelPlayers = [];
    readonly SceneObject panel_buttons = null!, rt_toggleArrow = null!, obj_quickMatchEffect = null!;
    readonly SceneObject btSettings = null!, btFollow = null!, btLeave = null!, btCreate = null!;
    readonly Button bt_quickMatching = null!;
    readonly Label txtQuickMatching = null!;

    /// <summary>
    /// Waiting for a match of another kind does not count.
    /// </summary>
    static bool IsQuickMatching =>
        MyPlayer.Get() is { } me && me.IsWaitMatching() && Room.Mode.IsPartyQuickMatchingMode(me.GetMatchingMode());

    /// <summary>
    /// False without a room as well, since the pattern fails on null.
    /// </summary>
    static bool AllowsQuickMatching => Room.Get() is { IsInstantMode: false, IsArenaMode: false };

    public static Panel_Party? Get() => Scene_Game.FindPanel<Panel_Party>();

    [OnEvent(MY_PARTY_UPDATED, FIELD_JOINED, PARTY_MATCHING_UPDATED, SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } me || Room.Get() == null)
        {
            SetActive(false);
            return;
        }
        SetActive(true);
        var party = me.gs_tparty;
        btSettings.SetActive(party != null);
        btLeave.SetActive(party != null);
        btFollow.SetActive(party != null && !me.IsPartyMaster());
        btCreate.SetActive(party == null);
        bt_quickOpenUI.SetActive(party == null);
        // Offered to a player without a party, or to a master who still has places to fill.
        contents_quickJoin.SetActive(party == null || (me.IsPartyMaster() && party.players.Count < party.max_player_count));
        bt_quickMatching.Interactable = AllowsQuickMatching;
        obj_quickMatchEffect.SetActive(IsQuickMatching);
        txtQuickMatching.Text = (IsQuickMatching ? "Panel_Party_StopMatching" : "Panel_Party_QuickMatching").L();

        // Null without a party, which hides every frame below. An ID that occurs twice gets one
        // frame.
        var others = party?.players.Where(member => member.id != me.gs_id).DistinctBy(member => member.id).ToList();
        foreach (var (index, frame) in panelPlayers.Index())
        {
            // The number of others decides for all frames alike: three keep the full height, four
            // make each one low.
            frame.SetLow(others?.Count > RoomyFrames);
            if (others?.GetSafe(index) is { } member)
                frame.HandleTPlayer(member);
            else
                frame.SetActive(false);
        }
    }

    /// <summary>
    /// Only members who have a frame get the button; other IDs in the list have no effect.
    /// </summary>
    public void ShowKickButtons(List<long> badMembers)
    {
        foreach (var frame in panelPlayers.Where(frame => badMembers.Exists(frame.IsSamePlayer)))
            frame.ShowKickButton();
    }

    public void OnToggleValueChanged(bool isOn)
    {
        rt_toggleArrow.LocalRotation = isOn ? 180 : 0;
        panel_buttons.SetActive(isOn);
        if (isOn)
            Shell.DispatchEvent(OPEN_PANEL_PARTY_QUICKJOIN);
    }

    public void OnCreate() => Choose(PartyScreens.ShowCreation);

    public void OnSearch() => Choose(static () => PartyScreens.ShowFinder());

    public void OnLeave() => Choose(() => Ask(new PartyLeave(), options: AskOptions.NoOverlay));

    public void OnSettings() => Choose(PartyScreens.ShowOwn);

    public void OnFollow() => Choose(static () => NavigationManager.Get().BeginNavigationToPartyMaster());

    public void OnOpenUI() => Choose(PartyScreens.Show);

    /// <summary>
    /// The popups are closed first, or the screen opened next would be closed with them.
    /// </summary>
    public void OnShowParty()
    {
        Shell.HideAllPopups();
        OnOpenUI();
    }

    public void OnStartQuickMatching()
    {
        toggle_quickJoin.On = false;
        Shell.PlayClick();
        // Inside a party only its master may start or stop the search.
        if (MyPlayer.Get() is not { } me || (me.HasParty() && !me.IsPartyMaster()) || !PartyRule.CheckJob())
            return;
        // Tested before the check for a running match, so that a second press cancels the search
        // instead of starting one.
        if (IsQuickMatching)
        {
            Ask(new CancelPartyMatching(), Announce, AskOptions.AnyStatus);
        }
        else if (PartyRule.CheckNotMatching() && AllowsQuickMatching)
        {
            // Cannot be null here, because AllowsQuickMatching is true only with a room.
            var room = Room.Get()!;
            // The party's objective map comes first, always as a dungeon. Otherwise the present
            // map is used, and Max lifts any mode below DUNGEON up to it.
            var request = me.gs_tparty is { objective_map_id: > 0 } party
                ? new StartPartyMatching { mode = Room.Mode.DUNGEON, mapID = party.objective_map_id }
                : new StartPartyMatching { mode = Math.Max(Room.Mode.DUNGEON, room.mode), mapID = room.troom.mapID };
            Ask(request, Announce, AskOptions.AnyStatus | AskOptions.NoOverlay | AskOptions.Awaited);
        }

        static void Announce(IHasStatus reply)
        {
            // Raised on a refusal too, so the button shows the true state whatever the answer was.
            Shell.DispatchEvent(PARTY_MATCHING_UPDATED);
            Shell.HandleCommonStatus(reply.status);
        }
    }

    void Choose(Action action)
    {
        toggle_quickJoin.On = false;
        Shell.Click(action);
    }

    /// <summary>
    /// A member's frame may have been drawn before their unit appeared, so the arrival of a party
    /// member draws the frames again. Units without a player ID and strangers are passed over.
    /// </summary>
    [OnEvent(UNIT_JOINED)]
    void BindArrival(MovableUnit unit)
    {
        if (unit.gs_tunit?.playerID is > 0 and var id && MyPlayer.Get()?.GetPartyPlayer(id) != null)
            Refresh();
    }
}
