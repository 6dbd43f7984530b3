/*
 * Answers the requests of players who form, edit or leave a party, hand over its lead, vote a
 * member out or check tickets. The handlers decide whether a request is allowed and leave the
 * change itself to Party, which does not check. CheckMaster and CheckNewcomer are the common
 * gates, used for joining and advertising too. Create and Edit both end in Make or Change, where
 * CheckSettings must pass before CopySettings writes anything. A removal runs in two stages:
 * ProposeRemoval opens a ballot on the party, VoteOnRemoval adds to it, and the callback End
 * carries out the result.
 */
namespace Orvane.Practice;

/// <summary>Making, changing and leaving a party, and what its master may do with the members.</summary>
static class PartyHandlers
{
    const int LongestSecret = 4, HighestObjectiveLevel = 999;

    /// <summary>Why the player may not act as the master of a party now; 0 if they may.</summary>
    public static int CheckMaster(Player player) => player.Party switch
    {
        null => PartyStatus.NotInParty,
        var party when !party.IsLedBy(player) => StatusCode.ONLY_PARTY_MASTER,
        { IsMatching: true } => StatusCode.CANNOT_START_MATCHING_BY_OTHER_MATCHING,
        _ => StatusCode.SUCCESS,
    };

    /// <summary>Why the player may not come into any party now; 0 if they may.</summary>
    public static int CheckNewcomer(Player player) =>
        player.Character.Public.job == 0 ? StatusCode.NOT_JOIN_GROUP_NOVICE
        : player.Party != null ? PartyStatus.AlreadyInParty
        : player.Record.@private!.wait_matching ? StatusCode.CANNOT_START_MATCHING_BY_OTHER_MATCHING
        : player.Field.Mode.AllowsParties ? StatusCode.SUCCESS
        : StatusCode.CANNOT_BE_PARTY;

    /// <summary>Passes the player's choice of target on to the party. The master's is the party's.</summary>
    public static void ShareTarget(Player player)
    {
        if (player.Party is not { } party)
            return;

        long id = player.Character.ID;
        long target = player.SelectedUnitID;
        // Goes out on every call, from any member, with a target of 0 or below sent as -1. The
        // party's own target below is stored and sent only when the master's choice differs from
        // the stored one.
        party.Send(new PartyMemberTargetChange { player_id = id, target_unit_id = target > 0 ? target : -1 }, except: player);
        if (!party.IsLedBy(player) || party.Settings.attack_unit_id == target)
            return;
        party.Settings.attack_unit_id = target;
        party.Send(new SetGroupLeaderTarget { playerID = id, attackUnitID = target }, except: player);
    }

    [Handles]
    static PartyCreate.Result Create(Player player, PartyCreate request)
    {
        if (request.party is not { } wanted)
            return new() { status = StatusCode.BAD_REQUEST };

        // Sent again from the party's own window, the settings hold no objective: that stays.
        if (request.edit && player.Party is { Settings: var present })
        {
            // Filled in before Change runs, so the kept objective passes through the same checks
            // as a new one. Without a party nothing is copied, and Change then refuses with
            // NotInParty.
            wanted.objective_map_id = present.objective_map_id;
            wanted.objective_min_level = present.objective_min_level;
            wanted.objective_max_level = present.objective_max_level;
        }
        int status = request.edit ? Change(player, wanted) : Make(player, wanted);
        // Success means that the player is in a party: Make has just added them, and Change
        // requires that they lead one.
        return new() { status = status, party = status == StatusCode.SUCCESS ? player.Party!.Describe() : null };
    }

    /// <summary>
    /// Here the objective comes from the request, so an edit can replace it. The clan is left out
    /// because Change does not copy it.
    /// </summary>
    [Handles]
    static PartyEdit.Result Edit(Player player, PartyEdit request) => new()
    {
        status = Change(player, new TParty
        {
            name = request.name,
            min_level = request.min_level,
            max_player_count = request.max_player_count,
            secret = request.secret,
            objective_map_id = request.objective_map_id,
            objective_min_level = request.objective_min_level,
            objective_max_level = request.objective_max_level,
        }),
    };

    [Handles]
    static PartyLeave.Result Leave(Player player, PartyLeave _)
    {
        if (player.Party is not { } party)
            return new() { status = PartyStatus.NotInParty };

        // Reported while the player still belongs to the party, as Remove takes them off the
        // member list.
        player.Report(new QuitParty(party));
        party.Remove(player.Character);
        // Sent after the removal, so it reaches those who remain and not the one who left. If
        // nobody remains, it reaches no one.
        party.Tell("Party_MemberLeft_F", player.Character.Name);
        return new();
    }

    [Handles]
    static HandOverPartyMaster.Result HandOver(Player player, HandOverPartyMaster request)
    {
        // A refusal is caught in the variable and returned as it is. CheckMaster also refuses
        // while the party is matching, so the lead cannot be handed over by request during that
        // time.
        if (CheckMaster(player) is not StatusCode.SUCCESS and var status)
            return new() { status = status };
        var party = player.Party!;
        if (!party.Has(request.targetID) || request.targetID == player.Character.ID)
            return new() { status = StatusCode.BAD_REQUEST };
        // The heir must be online, whereas Party.Remove may pass the lead to an offline member if
        // no other is left.
        if (player.Server.Characters.Find(request.targetID) is not { Player: not null } heir)
            return new() { status = PartyStatus.MemberIsOffline };

        // Precedes the hand-over and the notice, which goes to every member online, the requester
        // included.
        player.ReplyFirst();
        party.HandOver(heir);
        party.Tell("Party_NewMaster_F", heir.Name);
        return new();
    }

    /// <summary>More than half of the others who are online must agree. Where that is the proposer alone, it is done.</summary>
    [Handles]
    static RequestKickParty.Result ProposeRemoval(Player player, RequestKickParty request)
    {
        // In a raid any member may propose to remove any other.
        int status = player.Party is { Settings.party_mode: Raid.PartyMode or Raid.ClanMode, IsMatching: false }
            ? StatusCode.SUCCESS
            : CheckMaster(player);
        // A raid party that is matching falls through to CheckMaster, so there the master is
        // refused for the matching and another member for not leading.
        if (status != StatusCode.SUCCESS)
            return new() { status = status };
        var party = player.Party!;
        if (!party.Has(request.playerID) || request.playerID == player.Character.ID)
            return new() { status = StatusCode.BAD_REQUEST };
        // A party holds one ballot at a time, and a second proposal would have to replace the
        // running one.
        if (party.Vote != null)
            return new() { status = PartyStatus.VoteIsRunning };

        player.ReplyFirst();
        var member = player.Server.Characters.Find(request.playerID)!;
        // The list is fixed here, without the member in question, who may be offline. With three
        // voters 3 / 2 + 1 = 2 must agree; with two it is also 2, and with one it is 1.
        var voters = party.Players.Where(voter => voter.Character != member).ToList();
        party.StartVote(
            new(Constants.PartyVoteType.KICK_PLAYER, member.ID, Needed: voters.Count / 2 + 1, Deadlines.SecondsToAnswer),
            player, voters, End);
        foreach (var voter in voters.Where(voter => voter != player))
        {
            // Worded per voter, since each may use another language. The id in the alert is the
            // one that VoteOnRemoval compares with the ballot's subject.
            string question = voter.Translate("Party_KickQuestion_F", player.Character.Name, member.Name);
            voter.Send(new Alert { type = AlertType.VOTE_KICK_PARTY, text = question, args = { ValueGrammar.Print(member.ID) } });
        }
        return new();

        void End(Party.Ballot vote)
        {
            // The member may have left while the vote ran. Party.Remove takes them off the list
            // before it touches the vote, so a ballot that ends through their own leaving stops
            // here too.
            if (!party.Has(member.ID))
                return;
            if (vote.HasPassed)
                party.Remove(member, StatusCode.SUCCESS_BAN_PARTY);
            // After a passed vote the removed member no longer gets this notice, only the status
            // given to Remove; after a failed one they get it like the others.
            party.Tell(vote.HasPassed ? "Party_KickPassed_F" : "Party_KickFailed_F", member.Name);
        }
    }

    /// <summary>
    /// The subject must match as well as the kind of vote, so a late answer about one member cannot
    /// count in a later ballot about another.
    /// </summary>
    [Handles]
    static ReplyKickParty.Result VoteOnRemoval(Player player, ReplyKickParty answer) => new()
    {
        status = player.Party?.Vote is { Type: Constants.PartyVoteType.KICK_PLAYER } vote && vote.SubjectID == answer.playerID
            ? vote.Cast(player, answer.accept)
            : PartyStatus.NoLongerOpen,
    };

    /// <summary>Enough of either ticket will do, and an id of 0 asks for none.</summary>
    [Handles]
    static CheckTicketMembers.Result CheckTickets(Player player, CheckTicketMembers request)
    {
        // A map that is not found asks for one ticket.
        long needed = ResourceMap.Get(request.mapID)?.ticketCount ?? 1;
        // Ids of 0 or below drop out first. One too large for an int becomes int.MaxValue instead
        // of wrapping round to the id of some other item.
        int[] tickets = [.. new[] { request.freeTicketID, request.ticketID }.Where(id => id > 0).Select(int.CreateSaturating)];
        var reply = new CheckTicketMembers.Result();
        // Without a party the asker alone is checked. The two kinds are not added up: where 2 are
        // needed, a member with one of each is named as short. Bots are exempt.
        reply.names.AddRange((player.Party?.Players ?? [player])
            .Where(member => !member.Character.IsBot && tickets.Length > 0
                && !tickets.Any(ticket => member.CountOf(ticket) >= needed))
            .Select(member => member.Character.Name));
        reply.status = reply.names.Count > 0 ? StatusCode.NOT_ENOUGH_TICKET_MEMBERS : StatusCode.SUCCESS;
        return reply;
    }

    static int Make(Player player, TParty wanted)
    {
        int status = CheckNewcomer(player);
        if (status == StatusCode.SUCCESS)
            status = CheckSettings(wanted, memberCount: 1, highestLevel: player.Level);
        // A party may belong to no clan or to its maker's own, not to a foreign one.
        if (status == StatusCode.SUCCESS && wanted.clan_id != 0 && wanted.clan_id != player.Character.Public.clanID)
            status = StatusCode.BAD_REQUEST;
        // The request's record is not used itself: a new one receives the checked fields and the
        // clan, so a mode, state or master sent along is ignored.
        if (status == StatusCode.SUCCESS)
            player.Server.Parties.Form(player, CopySettings(wanted, new TParty { clan_id = wanted.clan_id })).Tell("Party_Formed");
        return status;
    }

    /// <summary>A master may keep a minimum level that was set by a higher one before.</summary>
    static int Change(Player player, TParty wanted)
    {
        if (CheckMaster(player) is not StatusCode.SUCCESS and var refusal)
            return refusal;

        var party = player.Party!;
        // If a level 60 master set a minimum of 60 and a level 45 one now leads, anything up to 60
        // passes and 61 is refused. The current count keeps the limit from falling below the
        // members already in.
        int status = CheckSettings(wanted, party.Count, Math.Max(player.Level, party.Settings.min_level));
        if (status == StatusCode.SUCCESS)
        {
            CopySettings(wanted, party.Settings);
            party.Send(new PartyEdited { party = party.Describe() });
        }
        return status;
    }

    static int CheckSettings(TParty wanted, int memberCount, int highestLevel)
    {
        // Length and letters are judged on the trimmed name, which is also what CopySettings
        // stores.
        string name = wanted.name.Trim();
        if (name.Length > Constants.MAX_PARTY_NAME_LENGTH)
            return StatusCode.NAME_TOO_LONG;
        if (name == "" || !name.All(letter => letter == ' ' || CharacterMaker.IsNameLetter(letter))
            || BadWordFilter.ContainsBadWord(BadWordFilter.Type.ALL, name))
            return StatusCode.PARTY_NAME_CONTAINS_BAD_CHARACTER;
        if (wanted.max_player_count < memberCount || wanted.max_player_count > Constants.MAX_PARTY_PLAYER_COUNT)
            return StatusCode.INVALID_PARTY_COUNT;

        // An objective map below 1 means none and is not looked up. A lowest objective level below
        // 1 sets no lower bound, so the order of the two is not compared and only the upper cap
        // applies.
        bool isSound = wanted.min_level >= Constants.MIN_PARTY_LEVEL && wanted.min_level <= highestLevel
            && wanted.secret.Length <= LongestSecret && wanted.secret.All(char.IsAsciiLetterOrDigit)
            && (wanted.objective_map_id < 1 || ResourceMap.Get(wanted.objective_map_id) != null)
            && (wanted.objective_min_level < 1 || wanted.objective_min_level <= wanted.objective_max_level)
            && wanted.objective_max_level <= HighestObjectiveLevel;
        return isSound ? StatusCode.SUCCESS : StatusCode.BAD_REQUEST;
    }

    /// <summary>
    /// Writes into the given record, which for Change is the party's own. The id, master, clan,
    /// mode and state are left untouched, so an edit cannot alter them.
    /// </summary>
    static TParty CopySettings(TParty from, TParty to)
    {
        to.name = from.name.Trim();
        to.min_level = from.min_level;
        to.max_player_count = from.max_player_count;
        to.secret = from.secret;
        to.objective_map_id = from.objective_map_id;
        to.objective_min_level = from.objective_min_level;
        to.objective_max_level = from.objective_max_level;
        return to;
    }
}
