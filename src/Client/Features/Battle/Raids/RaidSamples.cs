/*
 * Sets up example screens for the raid windows, filled with made-up data. Prepare logs in, joins a
 * party and registers answers to requests; Fill then opens the screen or cell with fixed maps.
 * Vote and Result change the shared party in place, so they must run after Prepare and before the
 * screen reads the party.
 */
namespace Orvane;

/// <summary>A screen of somebody who leads a party to a raid.</summary>
abstract class RaidSample<T> : Sample<T> where T : Component
{
    /// <summary>
    /// IDs of the maps used below: 6101 and 6202 stand for party raids, the second opened as a hard
    /// one, and 6301 for a clan raid.
    /// </summary>
    protected const int Mere = 6101, HardHall = 6202, Hollow = 6301;

    /// <summary>
    /// Usable once Prepare has run, as it expects both a player and a party.
    /// </summary>
    protected static TParty Party => MyPlayer.Get()!.gs_tparty!;

    public override void Prepare()
    {
        SampleClans.LogIn();
        SampleParties.Join();
        // Popup_Raid asks for the matching penalty when it opens for a party; this default answer
        // sets no remaining time.
        Answer((GetRaidPenaltyTime _) => new GetRaidPenaltyTime.Result());
    }

    protected static TItem Item(int id, int count) => new() { data_id = id, count = count };

    /// <summary>The first has agreed, the second waits, and the rest are as told.</summary>
    protected static void Vote(int mode, int last)
    {
        Party.party_mode = mode;
        Party.is_voting = true;
        foreach (var member in Party.players)
            member.party!.isOnline = true;
        // The order matters for a party of one, where first and last are the same member and the
        // second line wins.
        Party.players[0].party!.vote = PartyVoteState.VOTE_AGREE;
        Party.players[^1].party!.vote = last;
    }

    /// <summary>The party has fought, and everybody did their share.</summary>
    protected static DungeonResult Result(bool isWon)
    {
        // The time is in milliseconds, so the cells show 143 seconds. Grade 3 takes the last of
        // the view's score colours.
        var result = new DungeonResult { is_success = isWon, clear_time = 143_000, score_grade = 3 };
        foreach (var (place, member) in Party.players.Index())
        {
            // Everybody is online and on the same map, so CheckPartyPlayerLeaveRaid finds nobody
            // missing and the retry stays on offer.
            member.location!.map_id = Mere;
            member.party!.isOnline = true;
            // The figures fall with the place: the first has 4 kills, no deaths and 21,000 damage,
            // the second 3 kills, 1 death and 10,500. In a party of four the shares come to 48,
            // 24, 16 and 12 percent.
            result.players.Add(new()
            {
                player = member, useTicket = true, monster_kill_count = 4 - place, dead_count = place, boss_damage = 21_000 / (place + 1),
            });
        }
        // A defeat keeps the reward lists as they were created, which shows the window without
        // goods.
        if (isWon)
        {
            result.players[0].rewards.AddRange([Item(1, 1200), Item(3, 1866), Item(400501, 1), Item(400601, 1), Item(30002, 6), Item(25111, 1)]);
            result.players[0].add_rewards.AddRange([Item(2, 5), Item(400507, 1)]);
            result.clan_rewards.AddRange([Item(1, 500), Item(400501, 4), Item(30002, 20)]);
        }
        return result;
    }
}

sealed class Popup_RaidSample : RaidSample<Popup_Raid>
{
    protected override void Fill(Popup_Raid screen) => screen.Initialize(clanRaid: false, HardHall, isHardMode: true);
}

/// <summary>
/// Shows the party raid while the player is barred from matching.
/// </summary>
sealed class Popup_RaidBarredSample : RaidSample<Popup_Raid>
{
    public override void Prepare()
    {
        base.Prepare();
        // Registered after the base call, which sets an answer without remaining time for the same
        // request.
        Answer((GetRaidPenaltyTime _) => new GetRaidPenaltyTime.Result { left_time = 143 });
    }

    protected override void Fill(Popup_Raid screen) => screen.Initialize(clanRaid: false, Mere, isHardMode: false);
}

/// <summary>
/// The clan variant, in which the difficulty tabs, the matching button and the matching text are
/// hidden.
/// </summary>
sealed class Popup_RaidOfClanSample : RaidSample<Popup_Raid>
{
    protected override void Fill(Popup_Raid screen) => screen.Initialize(clanRaid: true, Hollow, isHardMode: false);
}

sealed class Popup_Raid_CellSample : RaidSample<Popup_Raid_Cell>
{
    protected override void Fill(Popup_Raid_Cell cell) => cell.Initialize(ResourceMap.Get(Mere)!);
}

sealed class RaidPartySlotSample : RaidSample<RaidPartySlot>
{
    /// <summary>
    /// The slot is occupied, so the missing invitation changes nothing and a click runs the empty
    /// action.
    /// </summary>
    protected override void Fill(RaidPartySlot slot) => slot.Show(Party.players[0], leads: true, invite: null, static () => { });
}

sealed class Popup_PartyVoteRaidSample : RaidSample<Popup_PartyVoteRaid>
{
    protected override void Fill(Popup_PartyVoteRaid screen)
    {
        Vote(Room.Mode.PARTY_RAID, PartyVoteState.VOTE_WAIT);
        // Turns the votes set by Vote around, so that the first member is still undecided and the
        // second has agreed. The party needs at least two members for this.
        Party.players[0].party!.vote = PartyVoteState.VOTE_WAIT;
        Party.players[1].party!.vote = PartyVoteState.VOTE_AGREE;
        screen.Initialize(Room.Mode.PARTY_RAID, HardHall, 30);
    }
}

sealed class Popup_PartyVoteRaidRefusedSample : RaidSample<Popup_PartyVoteRaid>
{
    protected override void Fill(Popup_PartyVoteRaid screen)
    {
        // The last member has refused while the first has agreed.
        Vote(Room.Mode.CLAN_RAID, PartyVoteState.VOTE_DISAGREE);
        screen.Initialize(Room.Mode.CLAN_RAID, Hollow, 30);
    }
}

sealed class Popup_VoteRaid_SimpleSample : RaidSample<Popup_VoteRaid_Simple>
{
    protected override void Fill(Popup_VoteRaid_Simple screen)
    {
        Vote(Room.Mode.PARTY_RAID, PartyVoteState.VOTE_WAIT);
        // If the first member is the player, ReadOwnVote finds the agreement set by Vote, and the
        // window opens as already answered.
        screen.Initialize(Constants.Alert.VOTE_PARTY_RETRY_GAME, Room.Mode.PARTY_RAID, Mere);
    }
}

sealed class RaidVoteViewSample : RaidSample<RaidVoteView>
{
    /// <summary>
    /// Passes the player's vote as not given, whatever the party's records say.
    /// </summary>
    protected override void Fill(RaidVoteView view) => view.Show(ResourceMap.Get(Mere)!, Party, isVoted: false, isAccept: false);
}

sealed class Popup_PartyVoteRaid_CellSample : RaidSample<Popup_PartyVoteRaid_Cell>
{
    protected override void Fill(Popup_PartyVoteRaid_Cell cell) => cell.Initialize(Party.players[1], PartyVoteState.VOTE_AGREE);
}

sealed class Popup_InviteClanRaidSample : RaidSample<Popup_InviteClanRaid>
{
    public override void Prepare()
    {
        base.Prepare();
        var members = new GetClanMembers.Result();
        members.members.AddRange(SamplePeople.Some(5, first: 3));
        // Puts the clan members on a map that is none of the raid maps above.
        members.members.ForEach(static member => member.location = new() { map_id = 1101 });
        // Registered after the list is filled, so the request is answered with complete members.
        Answer((GetClanMembers _) => members);
    }

    protected override void Fill(Popup_InviteClanRaid screen) => screen.Initialize(1);
}

sealed class Popup_RaidResultSample : RaidSample<Popup_RaidResult>
{
    protected override void Fill(Popup_RaidResult screen) => screen.Initialize(Mere, Result(isWon: true));
}

sealed class Popup_RaidResultLostSample : RaidSample<Popup_RaidResult>
{
    /// <summary>
    /// The members stand on another map than the one shown. The retry check compares them with each
    /// other and not with this map, so it still passes.
    /// </summary>
    protected override void Fill(Popup_RaidResult screen) => screen.Initialize(HardHall, Result(isWon: false));
}

sealed class Popup_RaidResult_ClanSample : RaidSample<Popup_RaidResult_Clan>
{
    /// <summary>
    /// The result carries clan rewards because it is a win; gold and experience are filtered out of
    /// them before they are shown.
    /// </summary>
    protected override void Fill(Popup_RaidResult_Clan screen) => screen.Initialize(Hollow, Result(isWon: true));
}

sealed class Popup_RaceDropItemSample : RaidSample<Popup_RaceDropItem>
{
    /// <summary>
    /// Two of four possible players have joined, so the window is seen with the count incomplete.
    /// </summary>
    protected override void Fill(Popup_RaceDropItem screen) =>
        screen.Initialize(new() { item = Item(25112, 1), joinPlayers = 2, maxPlayers = 4 });
}
