/*
 * Shows invitations and votes, and carries out what the player accepts. Each handler first reads
 * the ids it needs and returns if one is missing, so no popup opens on half an invitation. Those
 * that lead to another player go through GoToServerOf, which finds that member's server in the
 * party, and GoToServer, which joins at once or changes server first. The join is passed along as
 * an action, because it may have to run only after the change.
 */
using static Orvane.Popup_Alert_Timer.TargetButton;
using static Orvane.UIPopup;

namespace Orvane;

// The server's alerts that invite the player somewhere, or ask for a vote.
public sealed partial class MyPlayer
{
    /// <summary>
    /// Only answer 1 runs accept; with any other, nothing is sent to the server.
    /// </summary>
    static void OfferInPassing(Alert alert, Action accept) => Shell.ShowPopup<Popup_MiniAlert>().Initialize(alert.text, answer =>
    {
        if (answer == 1)
            accept();
    });

    static Popup_Alert_Timer OpenTimedAlert(Alert alert) => Shell.ShowPopup<Popup_Alert_Timer>(order: ORDER.UI_EVENT_HANDLER)
        .SetDesc(alert.text)
        .SetDimmed(false)
        .SetTimer(SecondsToAnswer);

    static void ShowPartyInvitation(Alert alert)
    {
        // The pattern both checks and names the id: it must parse and be above 0. Invitations are
        // not shown while a tutorial runs.
        if (Panel_Tutorials.IsRunning || LongIn(alert, 0) is not (> 0 and var partyID))
            return;
        Shell.PlaySE(PartyInviteSound);
        Popup_PartyInvited.Show(partyID, alert.text, SecondsToAnswer);
    }

    static void ShowHouseInvitation(Alert alert)
    {
        // Unlike a party id, an inviter id of 0 is accepted. The text is a key, which is filled in
        // with the inviter's name from the second argument.
        if (!Panel_Tutorials.IsRunning && alert.args is [_, var inviter, ..] && LongIn(alert, 0) is >= 0 and var inviterID)
            Popup_HousingInvited.Show(inviterID, alert.text.L(inviter), SecondsToAnswer);
    }

    static void ShowKickVote(Alert alert)
    {
        if (!Panel_Tutorials.IsRunning && LongIn(alert, 0) is > 0 and var playerID)
            Popup_KickParty.Show(alert.text, playerID);
    }

    static void ShowRaidVote(Alert alert)
    {
        // Both numbers are checked before navigation stops, so a malformed vote doesn't halt the
        // player's walk.
        if (IntIn(alert, 0) is not { } mode || LongIn(alert, 1) is not { } mapID)
            return;
        StopNavigation();
        Popup_VoteRaid_Simple.Show(alert.type, mode, mapID);
    }

    void ShowClanInvitation(Alert alert)
    {
        if (LongIn(alert, 0) is { } clanID)
            OfferInPassing(alert, () => Ask(new JoinClan { id = clanID }, options: AskOptions.Alert | AskOptions.ShowSuccess));
    }

    void ShowRoomInvitation(Alert alert)
    {
        if (LongIn(alert, 0) is not { } roomID || alert.args is not [_, var secret, ..])
            return;
        // The character is stopped only on acceptance, just before the request to join goes out
        // with the room's secret.
        OfferInPassing(alert, () =>
        {
            MyPlayerUnit.Get()?.StopMoveTo();
            Ask(new RequestJoinRoom { id = roomID, secret = secret });
        });
    }

    void ShowQuestFieldInvitation(Alert alert)
    {
        if (LongIn(alert, 0) is not { } memberID || LongIn(alert, 1) is not { } roomID || LongIn(alert, 2) is not { } mapID)
            return;
        Shell.ShowPopup<Popup_Alert>()
            .SetButtonType(Popup_Alert.Type.OK_CANCEL)
            .AsInvitation()
            .SetDesc(alert.text)
            .SetEnabledCancelEventTrigger(false)
            .SetButtonCallback(Popup_Alert.TargetButton.BtClose, ResetFollowing)
            .SetButtonCallback(
                Popup_Alert.TargetButton.BtOK, () => GoToServerOf(memberID, me => me.JoinRoomByRoomID(roomID, mapID, null)));

        // Runs when the player declines by the close button: following is switched off by force,
        // but only while there is a game scene.
        static void ResetFollowing()
        {
            if (Scene_Game.Get() != null)
                Scene_Game.SetFollow(FollowMode.DISABLED, verbose: false, forced: true);
        }
    }

    void ShowMastersCall(Alert alert)
    {
        if (LongIn(alert, 0) is not { } roomID || LongIn(alert, 1) is not { } mapID || ResourceMap.Get(mapID) is not { } map)
            return;
        OpenTimedAlert(alert)
            .SetBottomDesc("Alert_Place_F".L(map.name))
            .SetButtonCallback(BtCancel, static () => Send(new Deny_CallPartyPlayerToMaster()))
            .SetButtonCallback(BtOK, () => FollowMastersCall(roomID, map));
    }

    void FollowMastersCall(long roomID, ResourceMap map)
    {
        // Other navigation stops, but following is kept. This happens before the checks below, so
        // it holds even if the call then leads nowhere.
        NavigationManager.Get().StopAll(verbose: false, forceKeepFollow: true);
        // Read when the button is pressed and not when the alert arrived, since the party can have
        // changed while the alert was open.
        if (gs_tparty?.master_player_id is not { } masterID)
            return;
        // The level is checked first: with a minimum of 30, a player of level 29 is refused. A map
        // that forbids automatic teleport is approached through its ingress map; any other is
        // joined directly in the master's room.
        if (GetPlayerLevel() < map.minLevel)
            Shell.ShowRefusal(ValueGrammar.Print(StatusCode.LOW_LEVEL_TO_ENTER).L(map.minLevel));
        else if (map.ContainsTag(ResourceTag.CANT_AUTO_TELEPORT_HERE))
            GoToServerOf(masterID, me => me.JoinRoomByMapID(map.ingressMap));
        else
            GoToServerOf(masterID, me => me.JoinRoomByRoomID(roomID, map.id, null, targetPlayerID: masterID));
    }

    void ShowJoinRequest(Alert alert)
    {
        if (LongIn(alert, 0) is not { } partyID || LongIn(alert, 1) is not { } playerID)
            return;
        // Shared by the local functions below: Switch writes it and Reject reads it when the
        // button is pressed.
        bool rejectsAll = false;
        var question = OpenTimedAlert(alert);
        question.SetToggle("Party_Invited_Close".L(), isOn: false, Switch)
            .SetButtonCallback(BtOK, Accept)
            .SetButtonCallback(BtCancel, Reject);

        void Switch(bool isOn)
        {
            rejectsAll = isOn;
            // With the toggle on, accepting is blocked and the cancel button changes its text to
            // rejecting all.
            question.SetButtonInteractable(BtOK, !isOn)
                .SetButtonText(BtCancel, (isOn ? "Party_Invited_Reject_All" : "UI_Decline").L());
        }

        void Accept() => Ask(
            new AcceptJoinParty { party_id = partyID, player_id = playerID },
            options: AskOptions.NoOverlay | AskOptions.ShowSuccess);

        void Reject()
        {
            // Hides the other open timed alerts. This one is left out, as it is the popup whose
            // button is being handled.
            if (rejectsAll)
                Shell.HideAllPopupByType<Popup_Alert_Timer>(without: question);
        }
    }

    void GoToServerOf(long memberID, Action<MyPlayer> join)
    {
        // Does nothing if the player has no party, or if the member isn't in it or has no party
        // data.
        if (gs_tparty?.players.Find(member => member.id == memberID)?.party is { server_id: var serverID })
            GoToServer(serverID, join);
    }

    /// <summary>Runs the join at once, or after a change to that server.</summary>
    public void GoToServer(int serverID, Action<MyPlayer> join)
    {
        if (serverID == gs_loginResult.server?.id)
        {
            join(this);
            return;
        }
        Shell.FetchServers(() =>
        {
            Shell.HideLoading();
            // The list arrives later, so the player may have been disposed of by then, and the
            // server may not be in it.
            if (isDisposed || AssetBundleManager.Get().servers.Find(server => server.id == serverID) is not { } server)
                return;
            // The join is handed to the scene before the logout starts. It runs on the MyPlayer
            // that is current by then, which is why it takes the player as a parameter and does
            // not capture this one.
            Scene_Game.Get()?.SetChangeServer(true, () => join(Get()!));
            Shell.LogoutAndChangeServer(server.host);
        });
    }
}
