/*
 * Finds characters by name, and lets a player go to a companion or call one over. Both searches
 * match names through Named: Search among all characters, SearchOnline among the players in the
 * world. Follow, FollowFromMenu and Invite hand their step to WithCompanion, which finds the
 * other, checks the tie between the two and that the other is online, and returns the step's
 * status. The journey itself is left to Visits.
 */
namespace Orvane.Practice;

/// <summary>Searching for players, going to them and calling them.</summary>
static class PlayerSearchHandlers
{
    const int MaxFound = 30;
    /// <summary>
    /// The values of request.type in SearchOnline; any other finds nobody.
    /// </summary>
    const int Recommended = 0, Friends = 1, ClanMembers = 2;

    /// <summary>
    /// The pattern rules out null first, or two characters without a party would count as being in
    /// one together.
    /// </summary>
    public static bool IsInPartyWith(this Player player, Character other) => player.Party is { } party && other.Party == party;

    /// <summary>Any part of a name finds it. The exact name comes first, then who is online.</summary>
    [Handles]
    static SearchPlayerResult Search(Player player, SearchPlayer request)
    {
        var reply = new SearchPlayerResult();
        // Every name contains the empty text, so a blank keyword would match everyone.
        // SearchOnline lets it through and then lists all who fit the type.
        if (request.keyword.Trim() == "")
            return reply;
        // False sorts before true. A match contains the keyword, so one that is no longer than it
        // is the exact name, apart from case: for "ann", Ann comes first, then Joanna online, then
        // Annika offline. The id settles ties, and the cut to MaxFound comes after sorting.
        reply.players.AddRange(Named(player, player.Server.Characters.All, request.keyword)
            .Where(other => !(request.excludePartyMember && player.IsInPartyWith(other)))
            .OrderBy(other => (other.Name.Length > request.keyword.Trim().Length, other.Player == null, other.ID))
            .Take(MaxFound)
            .Select(other => other.ToListRecord()));
        return reply;
    }

    /// <summary>Those who could be invited to a party now, nearest in level first.</summary>
    [Handles]
    static SearchPlayers.Result SearchOnline(Player player, SearchPlayers request)
    {
        var reply = new SearchPlayers.Result();
        // Comparing HasPeople with true also lets through those without any party, for whom it is
        // null. At level 50, a player of level 48 comes before one of 55.
        reply.players.AddRange(Named(player, player.Server.World.Players.Select(other => other.Character), request.keyword)
            .Where(other => !player.IsInPartyWith(other) && request.type switch
            {
                Recommended => other.Public.job != Job.NOVICE && other.Party?.HasPeople != true,
                Friends => FriendList.AreFriends(player.Character, other),
                ClanMembers => ShareClan(player.Character, other),
                _ => false,
            })
            .OrderBy(other => Math.Abs(other.Public.level - player.Level))
            .Take(MaxFound)
            .Select(other => other.ToStub()));
        return reply;
    }

    [Handles]
    static FollowFriendResult Follow(Player player, FollowFriend request) =>
        new() { status = WithCompanion(player, request.playerID, other => Visits.GoTo(player, other)) };

    [Handles]
    static FollowPlayer.Result FollowFromMenu(Player player, FollowPlayer request) =>
        new() { status = WithCompanion(player, request.targetID, other => Visits.GoTo(player, other)) };

    [Handles]
    static InviteFriendResult Invite(Player player, InviteFriend request) => new()
    {
        status = WithCompanion(player, request.playerID, guest =>
        {
            if (player.Field.IsInstance || player.Field.Land.Has(ResourceTag.CANT_AUTO_TELEPORT_HERE))
                return StatusCode.CANNOT_USE_HERE;
            // The guest is the one who would travel and so goes first. A block gets the same
            // answer as a place out of reach, so the caller is not told of it.
            if (Visits.Check(guest, player) != StatusCode.SUCCESS || guest.Character.HasBlocked(player.Character))
                return SocialStatus.OutOfReach;

            // The pass comes before the alert, so that it is there when the guest answers.
            Visits.GivePass(guest, player);
            guest.Send(new Alert
            {
                type = AlertType.INVITE_ROOM,
                text = guest.Translate("Friends_Call_F", player.Character.Name, player.Field.Land.Record.NameIn(guest.Language)),
                args = { ValueGrammar.Print(player.Field.ID), "" },
            });
            return StatusCode.SUCCESS;
        }),
    };

    /// <summary>A free journey is for friends, partners, and members of one party or clan.</summary>
    static int WithCompanion(Player player, long otherID, Func<Player, int> action)
    {
        var own = player.Character;
        // The player's own id is turned away here, as ShareClan would accept it for anyone in a
        // clan.
        if (player.Server.Characters.Find(otherID) is not { } other || other == own)
            return SocialStatus.NoSuchPlayer;
        if (!(FriendList.AreFriends(own, other) || own.Partner == other || player.IsInPartyWith(other) || ShareClan(own, other)))
            return SocialStatus.NotFriends;
        // Checked last, so only a companion learns that the other is offline.
        return other.Player is { } online ? action(online) : SocialStatus.IsOffline;
    }

    /// <summary>
    /// Without the test for a positive id, two characters whose clanID is 0 would share a clan.
    /// </summary>
    static bool ShareClan(Character one, Character other) => one.Public.clanID > 0 && one.Public.clanID == other.Public.clanID;

    /// <summary>
    /// Leaves out the searcher and characters with a DeleteAt set. The keyword is trimmed here, so
    /// callers may pass it as it came.
    /// </summary>
    static IEnumerable<Character> Named(Player searcher, IEnumerable<Character> among, string keyword) => among.Where(other =>
        other != searcher.Character && other.DeleteAt == 0
        && other.Name.Contains(keyword.Trim(), StringComparison.OrdinalIgnoreCase));
}
