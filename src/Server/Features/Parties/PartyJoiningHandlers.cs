/*
 * Brings players into parties by invitation or by application. Invite and Apply each note the
 * character on the party and send an alert; the answer comes back through Join or Accept, which
 * looks for that note. Both ways meet in Admit, which checks the entry again before Party.Add
 * takes the player in and clears their notes. Search and FindCandidates supply the lists to choose
 * from, and AboutAnother rewords a refusal where the reader is not the one it concerns.
 */
namespace Orvane.Practice;

/// <summary>The two ways into a party: its master invites, or a player asks and the master accepts.</summary>
static class PartyJoiningHandlers
{
    /// <summary>The most that one list holds, and that one request may name.</summary>
    const int LongestList = 50;

    /// <summary>The tabs of the invitation screen.</summary>
    enum SearchKind { Nearby, Friends, Clan }

    [Handles]
    static PartySearch.Result Search(Player player, PartySearch _)
    {
        // Called before the list is read, so that whatever it changes among the parties shows in
        // this answer.
        BotParties.OnSearched(player);
        var reply = new PartySearch.Result();
        // The limit comes after the filter, so hidden parties use up no places. Full parties are
        // still listed; applying to one is refused in CheckEntry.
        reply.party.AddRange(player.Server.Parties.All
            .Where(party => !party.IsPrivate && IsOpen(party) && party != player.Party)
            .Take(LongestList)
            .Select(party => party.DescribeTo(player)));
        return reply;
    }

    [Handles]
    static PartyJoin.Result Join(Player player, PartyJoin request)
    {
        if (player.Server.Parties.Find(request.partyID) is not { } party)
            return new() { status = PartyStatus.NoSuchParty };
        // Success here means that the application was accepted for delivery, not that the player
        // is in, so no party is returned.
        if (!request.invited)
            return new() { status = Apply(player, party, request.secret) };

        // An invitation replaces the secret and the test of IsOpen, but not the level, the free
        // place or the other conditions in CheckEntry.
        int status = party.Invitations.Has(player.Character.ID) ? Admit(player, party) : PartyStatus.NoLongerOpen;
        return new() { status = status, party = status == StatusCode.SUCCESS ? party.Describe() : null };
    }

    /// <summary>
    /// Each id becomes an application of its own. Once one master accepts, the others' acceptance
    /// fails, as the player is then in a party.
    /// </summary>
    [Handles]
    static RequestJoinParties.Result JoinAny(Player player, RequestJoinParties request) => new()
    {
        status = TryEach(request.ids, PartyStatus.NoSuchParty, id =>
            player.Server.Parties.Find(id) is { } party ? Apply(player, party, secret: "") : PartyStatus.NoSuchParty),
    };

    [Handles]
    static AcceptJoinParty.Result Accept(Player player, AcceptJoinParty request)
    {
        if (PartyHandlers.CheckMaster(player) is not StatusCode.SUCCESS and var refusal)
            return new() { status = refusal };

        var party = player.Party!;
        // The party id is compared because the master may lead another party by now. The applicant
        // must have a noted application and still be online.
        if (party.ID != request.party_id || !party.Applications.Has(request.player_id)
            || player.Server.Characters.Find(request.player_id)?.Player is not { } applicant)
            return new() { status = PartyStatus.NoLongerOpen };
        // Admit judges the applicant, but the master reads the answer.
        return new() { status = AboutAnother(Admit(applicant, party)) };
    }

    [Handles]
    static SearchPlayersForParty.Result FindCandidates(Player player, SearchPlayersForParty request)
    {
        long clanID = player.Character.Public.clanID;
        // The cast accepts any number, so an unknown kind falls to the last case and is refused
        // below. A player whose clan id is 0 finds nobody under Clan, rather than everyone else
        // without a clan.
        var found = (SearchKind)request.type switch
        {
            SearchKind.Nearby => player.Server.World.Players.Where(other => other.Field.Land == player.Field.Land),
            SearchKind.Friends => FriendList.FriendsOf(player.Character).Select(friend => friend.Player).OfType<Player>(),
            SearchKind.Clan => player.Server.World.Players.Where(other => clanID != 0 && other.Character.Public.clanID == clanID),
            _ => null,
        };
        if (found == null)
            return new() { status = StatusCode.BAD_REQUEST };

        var reply = new SearchPlayersForParty.Result();
        // Uses the same test as an actual invitation, but a full party or too low a level is
        // noticed only in Invite.
        reply.players.AddRange(found
            .Where(other => other != player && CheckInvitee(other, player) == StatusCode.SUCCESS)
            .Take(LongestList)
            .Select(other => other.Character.ToStub()));
        return reply;
    }

    [Handles]
    static InviteParty.Result InviteOne(Player player, InviteParty request)
    {
        var characters = player.Server.Characters;
        // The name counts only when the id is 0. A search without result goes on as null, which
        // Invite refuses.
        var invitee = request.playerID != 0 ? characters.Find(request.playerID) : characters.Find(request.playerName);
        int status = Invite(player, invitee);
        // Invite succeeds only for a character who was found and is online, so the name can be
        // read here.
        if (status == StatusCode.SUCCESS)
            player.ShowToast("Party_InvitationSent_F", invitee!.Name);
        return new() { status = status };
    }

    [Handles]
    static InvitePartyAll.Result InviteMany(Player player, InvitePartyAll request)
    {
        var characters = player.Server.Characters;
        // One notice covers the whole list, even if only some of the invitations succeeded.
        int status = TryEach(request.playerIDs, PartyStatus.NobodyToInvite, id => Invite(player, characters.Find(id)));
        if (status == StatusCode.SUCCESS)
            player.ShowToast("Party_InvitationsSent");
        return new() { status = status };
    }

    [Handles]
    static void Decline(Player player, DenyInvitedParty answer)
    {
        // Take removes the invitation and tells whether there was one, so a second refusal is
        // silent. It comes before the look at the master, so the invitation goes even if the
        // master is offline.
        if (player.Server.Parties.Find(answer.party_id) is { } party && party.Invitations.Take(player.Character.ID)
            && party.Master.Player is { } master)
            master.ShowToast("Party_InvitationDeclined_F", player.Character.Name);
    }

    /// <summary>Strangers may ask only a party whose master is there to answer, and that is not busy with something.</summary>
    static bool IsOpen(Party party) => party.Settings is { party_mode: 0, party_state: PartyState.NORMAL }
        && party.Master.Player is { Field.Mode.AllowsParties: true };

    static int Apply(Player player, Party party, string secret)
    {
        if (CheckEntry(player, party) is not StatusCode.SUCCESS and var refusal)
            return refusal;
        // Past this point the master is known to be online, which the lines below rely on.
        if (!IsOpen(party))
            return PartyStatus.NoSuchParty;
        if (party.IsPrivate && secret != party.Settings.secret)
            return secret == "" ? StatusCode.PASSWORD_NEEDED : StatusCode.PASSWORD_ERROR;

        var applicant = player.Character;
        var master = party.Master.Player!;
        // A repeated application and one from a blocked player send nothing yet answer with
        // success, so the status does not show the applicant that they are blocked.
        if (party.Applications.IsFresh(applicant.ID) || master.Character.HasBlocked(applicant))
            return StatusCode.SUCCESS;

        party.Applications.Add(applicant.ID);
        string job = master.Translate($"Job_{applicant.Public.job}");
        // The alert carries the party's id and then the applicant's, the two that Accept checks.
        master.Send(new Alert
        {
            type = AlertType.REQUEST_JOIN_PARTY,
            text = master.Translate("Party_Application_F", applicant.Name, player.Level, job),
            args = { ValueGrammar.Print(party.ID), ValueGrammar.Print(applicant.ID) },
        });
        return StatusCode.SUCCESS;
    }

    static int Invite(Player master, Character? character)
    {
        if (PartyHandlers.CheckMaster(master) is not StatusCode.SUCCESS and var refusal)
            return refusal;

        var party = master.Party!;
        // The first obstacle decides. An offline character gets the same answer as an unknown one,
        // and the later cases can rely on the invitee being online.
        int status = character?.Player is not { } invitee ? PartyStatus.NobodyOfThatName
            : party.IsFull ? StatusCode.PARTY_FULL
            : !master.Field.Mode.AllowsParties ? StatusCode.CANNOT_BE_PARTY
            : invitee.Level < party.Settings.min_level ? PartyStatus.InviteeTooLow
            : CheckInvitee(invitee, master);
        // The status is tested first, so a missing character never reaches the second test. While
        // an earlier invitation is fresh, the answer is success without another alert.
        if (status != StatusCode.SUCCESS || party.Invitations.IsFresh(character!.ID))
            return status;

        party.Invitations.Add(character.ID);
        string text = character.Player!.Translate("Party_Invitation_F", master.Character.Name, party.Name);
        character.Send(new Alert { type = AlertType.INVITE_PARTY, text = text, args = { ValueGrammar.Print(party.ID) } });
        return status;
    }

    /// <summary>A bot would rather play with a person than wait in a party without one.</summary>
    static int CheckInvitee(Player invitee, Player master)
    {
        if (!invitee.Character.Account.Options.noti_invite_party || invitee.Character.HasBlocked(master.Character))
            return PartyStatus.TakesNoInvitations;
        // A bot in a party of bots counts as free, though CheckNewcomer would refuse it for having
        // a party. Where the two parties are the same, or neither has one, the ordinary check
        // decides.
        return invitee.Party != master.Party && master.Server.FreeBots.Contains(invitee.Bot)
            ? StatusCode.SUCCESS
            : AboutAnother(PartyHandlers.CheckNewcomer(invitee));
    }

    /// <summary>
    /// An offline master does not stop an entry here, unlike in IsOpen, so an invitation can still
    /// be used then. An online one must be in a place that allows parties.
    /// </summary>
    static int CheckEntry(Player player, Party party) =>
        PartyHandlers.CheckNewcomer(player) is not StatusCode.SUCCESS and var status ? status
        : party.IsFull ? StatusCode.PARTY_FULL
        : player.Level < party.Settings.min_level ? StatusCode.LOW_LEVEL
        : party.IsMatching || party.Master.Player is { Field.Mode.AllowsParties: false } ? PartyStatus.NoSuchParty
        : StatusCode.SUCCESS;

    /// <summary>
    /// Checked at the moment of entry because places may have gone since: with one place left and
    /// two invited, the second gets PARTY_FULL. Party.Add itself would not stop them.
    /// </summary>
    static int Admit(Player player, Party party)
    {
        int status = CheckEntry(player, party);
        if (status == StatusCode.SUCCESS)
            party.Add(player);
        return status;
    }

    /// <summary>The same refusal, worded for somebody else than the one it is about.</summary>
    static int AboutAnother(int status) => status switch
    {
        PartyStatus.AlreadyInParty => StatusCode.CANNOT_START_MATCHING_BY_ALREADY_IN_PARTY_TARGET,
        StatusCode.CANNOT_START_MATCHING_BY_OTHER_MATCHING => StatusCode.CANNOT_START_MATCHING_BY_OTHER_MATCHING_TARGET,
        StatusCode.LOW_LEVEL => PartyStatus.InviteeTooLow,
        _ => status,
    };

    /// <summary>A success if any attempt is one; else the first refusal.</summary>
    static int TryEach(List<long> ids, int whenNone, Func<long, int> attempt)
    {
        // Repeated ids are dropped before the limit, so they use up none of it. ToList makes every
        // attempt exactly once; read lazily, Contains would stop at the first success, and
        // FirstOrDefault would run attempts again. An empty list gives whenNone.
        var statuses = ids.Distinct().Take(LongestList).Select(attempt).ToList();
        return statuses.Contains(StatusCode.SUCCESS) ? StatusCode.SUCCESS : statuses.FirstOrDefault(whenNone);
    }
}
