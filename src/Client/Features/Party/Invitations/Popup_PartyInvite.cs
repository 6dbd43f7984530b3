/*
 * Lists players to invite and sends the invitations through MyPlayer. Initialize starts the search
 * only in a room that allows inviting and hides the window elsewhere. Each change of the party
 * then takes those who are now members off the list.
 */
namespace Orvane;

/// <summary>Lists players who could be invited into the party: those on the same map, friends, or the clan.</summary>
public sealed class Popup_PartyInvite : InviteScreen
{
    static MyPlayer Me => MyPlayer.Get()!;

    public void Initialize()
    {
        if (Room.Get()?.CanInvitePartyRoomMode() == true)
            Start();
        else
            Hide();
    }

    public override void RequestUpdate() =>
        Search(new SearchPlayersForParty { type = tabSearchType.CurrentIndex }, static reply => reply.players);

    public void OnInvitePlayer()
    {
        PlayClick();
        // The pattern fails without a party as well as with a full one, so the alert asks HasParty
        // which it was.
        if (Me.gs_tparty is not { players.Count: < Constants.MAX_PARTY_PLAYER_COUNT })
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, (Me.HasParty() ? "Alert_Party_MaxPlayer" : "Alert_NotParty").L());
            return;
        }
        PartyScreens.AskWhomToInvite();
    }

    public void OnInviteAll()
    {
        if (_players.Count == 0)
            Shell.ShowRefusal("CenterLabel_CanNotInviteParty_Empty".L());
        else
            Me.PartyInviteAll(_players);
    }

    protected override void Invite(TPlayerStub player) => Me.PartyInvite(player.id, player.job);

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void RemoveMembers()
    {
        // Redraws only if somebody was removed, and leaves the moment to WaitForRelease.
        if (_players.RemoveAll(static player => Me.GetPartyPlayer(player.id) != null) > 0)
            this.WaitForRelease(Refresh);
    }
}
