/*
 * Shows the places of a party, and lets its members get ready or leave and its master invite, kick
 * or hand over the lead. _tparty is the state that is drawn: Initialize, the reply to a ready
 * request and FollowParty replace it, and Refresh derives the rest from it. Kicking and handing
 * over share one inner menu: Choose opens it without a choice, Pick records the pressed member,
 * and OnKickPlayer or OnHandOver acts on that member.
 */
namespace Orvane;

/// <summary>Where the party of a clan battle gathers. The battle begins when everybody is ready.</summary>
public sealed class Popup_ClanBattle_Waiting : UIPopup
{
    readonly ClanBattleMemberCell[] hBox = [];
    readonly SceneObject panelActions = null!;
    readonly MemberChoice panelInnerMenu = null!;
    readonly Button btKickPlayer = null!, btInvitePlayer = null!, btHandOver = null!;
    readonly Button btReady = null!;
    TParty? _tparty;
    /// <summary>
    /// Both are worked out in Refresh, so the handlers read them as they were last drawn.
    /// </summary>
    bool _isPartyMaster, isOwnReady;

    /// <summary>The id of the member whom the open inner menu is about; 0 for none yet.</summary>
    long selectedID;

    static MyPlayer Me => MyPlayer.Get()!;

    /// <summary>
    /// Looked up afresh on each use, so a member who has left gives null even though selectedID
    /// still holds the id.
    /// </summary>
    TPlayer? _selectedPlayer => _tparty?.players.Find(member => member.id == selectedID);

    public void Initialize(TParty tparty)
    {
        _tparty = tparty;
        // Closed before Refresh, which reads IsOpen to decide between the action buttons and the
        // menu.
        panelInnerMenu.SetActive(false);
        Refresh();
    }

    public override void Refresh()
    {
        // Me is used below without a null check and relies on this one.
        if (_tparty is not { } party || MyPlayer.Get() == null)
            return;
        _isPartyMaster = Me.IsPartyMaster();
        isOwnReady = party.players.Find(static member => member.id == Me.gs_id)?.party?.ready == true;
        btHandOver.SetActive(_isPartyMaster);
        btKickPlayer.SetActive(_isPartyMaster);
        btInvitePlayer.SetActive(_isPartyMaster);
        btReady.Text = (isOwnReady ? "Popup_ClanBattle_Waiting_BtReady_Completed" : "Popup_ClanBattle_Waiting_BtReady").L();
        panelActions.SetActive(!panelInnerMenu.IsOpen);
        // The present master is no valid target for a kick or a handover; both handlers check this
        // again before they act.
        panelInnerMenu.HasChoice = _selectedPlayer is { } chosen && chosen.id != party.master_player_id;

        foreach (var (index, cell) in hBox.Index())
        {
            // Null for a place beyond the party's players: a party of two leaves the cells from
            // index 2 on free.
            var member = party.players.GetSafe(index);
            cell.Show(member, isLeader: member?.id == party.master_player_id);
            cell.Chosen = panelInnerMenu.IsOpen && member != null && member.id == selectedID;
            // The click keeps the member of this pass, so a changed party needs another Refresh
            // before its cells act on the right people.
            cell.Click = () => Pick(member);
        }
    }

    public void OnLeaveParty()
    {
        PlayClick();
        Shell.ShowQuestionOnTop(
            (_isPartyMaster ? "Alert_LeaveParty_PartyMaster" : "Alert_LeaveParty").L(),
            () => Ask(new PartyLeave(), _ => Hide(), AskOptions.NoOverlay)).SetDeed("UI_Leave");
    }

    public void OnShowHandOver() => Choose(panelInnerMenu.AskWhoIsToLead);

    public void OnShowKick() => Choose(panelInnerMenu.AskWhomToKick);

    public void OnCancelInnerMenu()
    {
        panelInnerMenu.SetActive(false);
        Refresh();
    }

    public void OnHandOver()
    {
        PlayClick();
        if (_selectedPlayer is { } member && member.id != _tparty!.master_player_id)
            Ask(new HandOverPartyMaster { targetID = member.id }, _ => OnCancelInnerMenu(), AskOptions.NoOverlay | AskOptions.ShowSuccess);
    }

    public void OnKickPlayer()
    {
        PlayClick();
        if (_selectedPlayer is not { } member || member.id == _tparty!.master_player_id)
            return;
        PartyRule.KickPlayer(_tparty, member, reply =>
        {
            // The reply may find the window closed already. A refused kick brings the action
            // buttons back.
            if (IsOpen && !StatusCode.IsSuccess(reply.status))
                OnCancelInnerMenu();
        });
    }

    public void OnInvitePlayer()
    {
        PlayClick();
        // A full party is answered here, without opening the invitation.
        if (_tparty is { players.Count: >= Constants.MAX_PARTY_PLAYER_COUNT })
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, StatusCode.L(StatusCode.PARTY_FULL));
            return;
        }
        PartyScreens.AskWhomToInvite();
    }

    public void OnToggleReady() => OnReady(!isOwnReady);

    /// <param name="value">What the player wants to be from now on.</param>
    public void OnReady(bool value)
    {
        PlayClick();
        Ask(new ClanPartyPlayerReady { isReady = value }, reply =>
        {
            // A reply without a party leaves the known one in place.
            _tparty = reply.party ?? _tparty;
            Refresh();
        }, AskOptions.NoOverlay);
    }

    void Choose(Action ask)
    {
        // Forgets the member picked for an earlier question, so that confirming the new one cannot
        // hit them.
        selectedID = 0;
        ask();
        Refresh();
    }

    /// <summary>
    /// A press on a cell has two meanings: with the inner menu open it marks the member, otherwise
    /// it opens that player's own menu at the pointer.
    /// </summary>
    void Pick(TPlayer? member)
    {
        if (panelInnerMenu.IsOpen)
        {
            selectedID = member?.id ?? 0;
            Refresh();
        }
        else if (member != null)
        {
            Popup_PlayerMenu.Show().Initialize(member, Input.Current.MousePosition, disablePartyUI: true);
        }
    }

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void FollowParty()
    {
        // Updates are followed just for the party this window was opened with; after leaving it or
        // joining another, the last state stays.
        if (Me.gs_tparty is not { } party || party.id != _tparty?.id)
            return;
        _tparty = party;
        // Whoever has lost the lead may not kick or hand over any more. The menu closes before
        // Refresh, which reads its state.
        if (!Me.IsPartyMaster())
            panelInnerMenu.SetActive(false);
        Refresh();
    }

    /// <summary>The wait is over.</summary>
    [OnEvent(GameEventType.MY_ROOM_JOINED)]
    void CloseInBattle()
    {
        // Joining a room of another mode leaves the window open.
        if (Room.Get() is { mode: var mode } && Room.Mode.IsClanBattleMode(mode))
            Hide();
    }
}
