/*
 * Decides who may come into a house, and moves guests in and out. Invite leaves an invitation with
 * the guest, Join uses it up and goes through the refusals before it calls HouseRoom.Enter, and
 * SendOut notes a penalty that Join looks at later. Invitations sit with the guest's character by
 * owner id, penalties with the server by owner and guest. Both hold the server time at which they
 * end and are compared with Now when read.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Coming to a house, being invited to it, and being sent out.</summary>
static class HouseVisits
{
    const double InvitationSeconds = 30, PenaltySeconds = 300;
    const int MaxCandidates = 50, AmongFriends = 1;

    /// <summary>An invitation that is still open is not sent again.</summary>
    public static void Invite(Player owner, Player guest)
    {
        var invitations = guest.Character.Transient<Invitations>().Until;
        long ownerID = owner.Character.ID;
        // A missing entry reads as 0 and counts as run out. For a guest invited at 100 the entry
        // holds 130: a call at 120 does nothing and does not prolong it, one at 130 sends a new
        // invitation.
        if (!MayInvite(owner, guest) || invitations.GetValueOrDefault(ownerID) > owner.Server.Now)
            return;
        invitations[ownerID] = owner.Server.Now + InvitationSeconds;
        guest.Send(new Alert
        {
            type = AlertType.INVITE_HOUSING_FIELD,
            text = "Housing_Invited_F",
            args = { ValueGrammar.Print(ownerID), owner.Character.Name },
        });
    }

    /// <summary>Only an invitation that was really sent opens a closed house, whatever the request claims.</summary>
    [Handles]
    static JoinHousingField.Result Join(Player player, JoinHousingField request)
    {
        var server = player.Server;
        if (server.Characters.Find(request.player_id) is not { } owner || House.Of(owner) is not { } house)
            return new() { status = HousingStatus.NoHouse };

        // Remove runs only if the request claims an invitation. It takes the entry out whatever
        // follows, so an invitation serves for one attempt, even if the house turns out to be
        // full.
        bool isInvited = request.is_invited && player.Character.Transient<Invitations>().Until.Remove(owner.ID, out double until)
            && until > server.Now;
        var room = HouseRoom.Of(owner);
        // The first case that fits wins. The owner, and whoever is in the house already, pass
        // before penalty, closed door and capacity are looked at. A valid invitation lifts the
        // penalty and the closed door, but not ROOM_FULL. Without an open room nothing can be
        // full; Enter then opens one.
        int status = player.IsDead ? UNIT_DEAD
            : !IsInSafePlace(player) ? CANNOT_JOIN_HOUSING_FILED_MUST_IN_PLAZA
            : owner == player.Character || room?.Field == player.Field ? SUCCESS
            : !isInvited && server.Transient<Penalties>().Until.GetValueOrDefault((owner.ID, player.Character.ID)) > server.Now
                ? HAS_HOUSING_KICKED_PENALTY
            : !isInvited && !house.IsOpened ? HousingStatus.Closed
            : room?.Field.IsFull == true ? ROOM_FULL
            : SUCCESS;

        // Clients pass over this one status in silence.
        if (status == HAS_HOUSING_KICKED_PENALTY)
            player.ShowToast("Housing_StillSentOut");
        if (status == SUCCESS)
            HouseRoom.Enter(player, owner);
        return new() { status = status };
    }

    [Handles]
    static SearchPlayersForHousing.Result Search(Player player, SearchPlayersForHousing request)
    {
        var reply = new SearchPlayersForHousing.Result();
        reply.players.AddRange(player.Server.World.Players
            .Where(other => MayInvite(player, other))
            .Where(other => request.type != AmongFriends || FriendList.AreFriends(player.Character, other.Character))
            .Take(MaxCandidates)
            .Select(other => other.Character.ToStub()));
        return reply;
    }

    [Handles]
    static InvitePlayerHousing.Result Invite(Player player, InvitePlayerHousing request)
    {
        if (House.Of(player.Character) == null)
            return new() { status = HousingStatus.NoHouse };
        var characters = player.Server.Characters;
        // Up to 50 ids, and the one name on top. Characters who are unknown or offline end up as
        // null, and OfType drops them. Those left count as invited below, even if Invite passes
        // over one.
        var guests = request.target_player_ids.Take(MaxCandidates).Select(id => characters.Find(id))
            .Append(characters.Find(request.target_player_name))
            .Select(character => character?.Player).OfType<Player>().ToList();
        guests.ForEach(guest => Invite(player, guest));

        // No client reads the reply.
        player.ShowToast(guests.Count > 0 ? "Housing_InvitationSent" : "Housing_NobodyInvited");
        return new() { status = guests.Count > 0 ? SUCCESS : SocialStatus.IsOffline };
    }

    [Handles]
    static DenyInvitedHousingField.Result Decline(Player player, DenyInvitedHousingField request)
    {
        // Remove is true only if there was an invitation, so the owner hears of a refusal once.
        if (player.Character.Transient<Invitations>().Until.Remove(request.player_id)
            && player.Server.Characters.Find(request.player_id)?.Player is { } owner)
            owner.ShowToast("Housing_InvitationDeclined_F", player.Character.Name);
        return new();
    }

    [Handles]
    static GetHousingKickablePlayerList.Result ListGuests(Player player, GetHousingKickablePlayerList _)
    {
        var reply = new GetHousingKickablePlayerList.Result();
        reply.players.AddRange(GuestsOf(player).Select(guest => guest.Character.ToStub()));
        return reply;
    }

    [Handles]
    static KickPlayerHousing.Result SendOut(Player player, KickPlayerHousing request)
    {
        var server = player.Server;
        // Only ids of guests who are in the house now have an effect. The list is complete before
        // the loop starts, because SendBack moves players out of the field that Guests reads.
        var guests = GuestsOf(player).Where(guest => request.target_player_ids.Contains(guest.Character.ID)).ToList();
        foreach (var guest in guests)
        {
            // The key must keep the order owner, guest, as Join looks it up that way.
            server.Transient<Penalties>().Until[(player.Character.ID, guest.Character.ID)] = server.Now + PenaltySeconds;
            server.World.SendBack(guest);
            guest.ShowToast("Housing_SentOut_F", player.Character.Name);
        }
        return new() { status = guests.Count > 0 ? SUCCESS : HousingStatus.NotVisiting };
    }

    static IEnumerable<Player> GuestsOf(Player owner) => HouseRoom.Of(owner.Character)?.Guests ?? [];

    static bool MayInvite(Player owner, Player guest) =>
        guest != owner && !GuestsOf(owner).Contains(guest) && !guest.Character.HasBlocked(owner.Character);

    /// <summary>
    /// Among instances only a house will do, so a guest can go straight from one house to another.
    /// </summary>
    static bool IsInSafePlace(Player player) => player.Field.IsInstance ? player.Field.Mode is HouseRoom
        : player.Field.Land.Has(ResourceTag.TOWN) || player.Field.Land.Has(ResourceTag.SAFETY_AREA);

    sealed class Invitations
    {
        /// <summary>By the owner's id.</summary>
        public Dictionary<long, double> Until { get; } = [];
    }

    sealed class Penalties
    {
        public Dictionary<(long Owner, long Guest), double> Until { get; } = [];
    }
}
