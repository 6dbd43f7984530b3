using PartyVoteType = Orvane.Constants.PartyVoteType;

namespace Orvane.Practice;

/// <summary>The ways into a raid: at once for somebody alone, and for a party when every member has agreed.</summary>
static class RaidEntry
{
    const int SecondsToVote = 30;

    /// <summary>The client's own countdown ends first.</summary>
    const double Slack = 2;

    /// <summary>The members see how it ended before they are taken along.</summary>
    const double SecondsShown = 1.5;

    /// <summary>The status for somebody who would enter that raid.</summary>
    public static int Check(Player player, ResourceMap map, int mode)
    {
        int status = DungeonRun.CheckEntry(player, map, Raid.TagOf(mode));
        return status != StatusCode.SUCCESS || mode != Raid.ClanMode ? status
            : player.Clan is not { } clan ? StatusCode.NOT_JOINED_CLAN
            : clan.Level < map.minClanLevel ? RaidStatus.ClanLevelTooLow
            : StatusCode.SUCCESS;
    }

    [Enters(Raid.PartyMode)]
    static int EnterPartyRaid(Player player, Land land, RequestJoinRoom _) => Enter(player, land, Raid.PartyMode);

    [Enters(Raid.ClanMode)]
    static int EnterClanRaid(Player player, Land land, RequestJoinRoom _) => Enter(player, land, Raid.ClanMode);

    /// <summary>The master of a party that has been matched asks in this way for all of them.</summary>
    static int Enter(Player player, Land land, int mode)
    {
        if (player.Party?.Count > 1)
            return Propose(player, PartyVoteType.ENTER_RAID, land, mode);

        int status = Check(player, land.Record, mode);
        if (status == StatusCode.SUCCESS)
            Raid.Begin(player, land, mode);
        return status;
    }

    [Handles]
    static RequestPartyVote.Result AskParty(Player player, RequestPartyVote request) => new()
    {
        status = request.vote_type is not (PartyVoteType.ENTER_RAID or PartyVoteType.RETRY_GAME)
            || request.param1 is not (Raid.PartyMode or Raid.ClanMode) ? StatusCode.BAD_REQUEST
            : player.Server.Data.LandOf((int)Math.Clamp(request.param2, 0, int.MaxValue)) is not { } land ? StatusCode.NOT_EXIST_ROOM
            : Propose(player, request.vote_type, land, (int)request.param1),
    };

    [Handles]
    static ReplyPartyVote.Result Answer(Player player, ReplyPartyVote answer) => new()
    {
        status = player.Party?.Vote is { } vote && vote.Type == answer.voteType && vote.Type != PartyVoteType.KICK_PLAYER
            ? vote.Cast(player, answer.agree)
            : PartyStatus.NoLongerOpen,
    };

    /// <summary>The reply goes first: the client closes its screens on it, and the vote's must come after that.</summary>
    static int Propose(Player player, int voteType, Land land, int mode)
    {
        if (CheckParty(player, land.Record, mode) is not StatusCode.SUCCESS and var refusal)
            return refusal;

        player.ReplyFirst();
        var party = player.Party!;
        bool isMatched = PartyMatching.IsComplete(party);
        var voters = party.Players.ToList();
        party.SetMode(mode, land.ID, party.Settings.party_state);
        party.StartVote(
            new(voteType, land.ID, Needed: voters.Count, SecondsToVote + Slack, SecondsShown), player, voters, End);
        Prompt(party, voteType, land.ID, mode);
        return StatusCode.SUCCESS;

        void End(Party.Ballot vote)
        {
            // Whoever has joined since then was not asked, but whoever was cut off and has come back was.
            bool isAgreed = vote.HasPassed
                && party.Players.All(member => voters.Exists(voter => voter.Character == member.Character));
            if (isAgreed && party.Count > 0 && party.Master.Player is { } leader
                && CheckParty(leader, land.Record, mode) == StatusCode.SUCCESS)
            {
                PartyMatching.Finish(party);
                Raid.Begin(leader, land, mode);
                return;
            }

            if (isMatched)
            {
                var unwilling = voters.FindAll(voter => vote.StateOf(voter.Character.ID) != PartyVoteState.VOTE_AGREE);
                PartyMatching.Abandon(party, unwilling);
            }
            Raid.RefreshMode(party);
            party.Tell(isAgreed ? "Raid_CannotEnterNow" : "Raid_VoteFailed");
            if (voteType == PartyVoteType.RETRY_GAME)
                Raid.LeadOutside(party);
        }
    }

    /// <summary>Everybody must be there and able to enter, and a clan's raid is for members of one clan.</summary>
    static int CheckParty(Player player, ResourceMap map, int mode)
    {
        if (PartyHandlers.CheckMaster(player) is not StatusCode.SUCCESS and var refusal)
            return refusal;
        var party = player.Party!;
        if (party.Vote != null)
            return PartyStatus.VoteIsRunning;
        if (party.Members.Any(member => member.Player == null))
            return PartyStatus.MemberIsOffline;
        if (Check(player, map, mode) is not StatusCode.SUCCESS and var own)
            return own;
        return party.Players.Any(member => Check(member, map, mode) != StatusCode.SUCCESS) ? RaidStatus.MemberCannotEnter
            : mode == Raid.ClanMode && party.Players.Any(member => member.Clan != player.Clan) ? RaidStatus.ClansDiffer
            : StatusCode.SUCCESS;
    }

    /// <summary>Entering has a window of its own; trying again is asked in passing, over the result.</summary>
    static void Prompt(Party party, int voteType, int mapID, int mode)
    {
        if (voteType == PartyVoteType.ENTER_RAID)
            party.Send(new WaitIntoRaid { waitSecond = SecondsToVote, mode = mode, mapID = mapID, party = party.Describe() });
        else
            party.Send(new Alert
            {
                type = AlertType.VOTE_PARTY_RETRY_GAME,
                args = { ValueGrammar.Print(mode), ValueGrammar.Print(mapID) },
            });
    }
}
