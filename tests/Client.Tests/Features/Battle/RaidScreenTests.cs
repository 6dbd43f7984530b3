/*
 * Follows a raid from choosing the place, through party checks and votes, to the result and the
 * retry. Open and Result build the two common starting points, a raid window with a given penalty
 * and a finished run of two players. Party state is changed on the objects that SampleParties.Join
 * returns, and where a window is already open, PartyUpdated is sent so that it takes notice. Most
 * assertions count the votes that reached the server.
 */
namespace Orvane.Tests;

/// <summary>The raids' screens, against a server that says what the test likes.</summary>
public sealed class RaidScreenTests : ScreenTest
{
    /// <summary>
    /// UnknownRaid is an id that the vote window cannot show, used for the case where the vote must
    /// be declined at once.
    /// </summary>
    const int Mere = 6101, HardHall = 6202, Hollow = 6301, UnknownRaid = 6999;

    readonly MyPlayer me;

    /// <summary>
    /// xUnit creates a new instance for each test, so each one starts with a fresh login and its
    /// own player here.
    /// </summary>
    public RaidScreenTests() => me = SamplePlayer.LogIn();

    [Fact]
    public void ThePlaceLastEnteredIsChosenAndKeptAtTheOtherDifficulty()
    {
        Preferences.Current.Set($"LAST_MAP_ID_RAID_{me.gs_id}", HardHall);
        // With -1 no place is asked for, and the stored one is taken together with its difficulty,
        // although Open passes isHard as false.
        Open(mapID: -1);

        WaitFor("Cinder Hall [Hard]");
        Click("Easy");

        WaitFor("Cinder Hall [Easy]");
    }

    [Fact]
    public void APenaltyIsCountedDownAndThenMatchingIsFreeAgain()
    {
        var screen = Open(penalty: 3);
        Assert.False(screen.btMatch.Interactable);
        // Open has already let half a second pass, so a penalty of 3 has less than three seconds
        // left and reads 2s.
        WaitFor("2s");
        Assert.False(Sees("Others fill your party"));

        Pass(5);

        Assert.True(screen.btMatch.Interactable && Sees("Others fill your party"));
    }

    [Theory]
    [InlineData("a member is weak", "The level of Yara is too low")]
    [InlineData("a member is offline", "A member of your party is offline.")]
    [InlineData("a member is down", "A member of your party has fallen.")]
    [InlineData("a search is on", "Wait for the match")]
    public void WhatKeepsThePartyOutIsSaidAndNothingIsAsked(string trouble, string reason)
    {
        var party = SampleParties.Join();
        // The whole party is first made fit to enter, and then one thing is spoilt. The order
        // matters: a second trouble left over could be reported in place of the expected one.
        party.players.ForEach(member => member.party!.isOnline = true);
        party.players.ForEach(member => member.@public!.level = 50);
        party.players[1].@public!.level = trouble == "a member is weak" ? 3 : 50;
        party.players[1].party!.isOnline = trouble != "a member is offline";
        party.players[1].party!.is_dead = trouble == "a member is down";
        party.party_state = trouble == "a search is on" ? PartyState.MATCHING : PartyState.NORMAL;
        var screen = Open();

        screen.OnEntry();

        WaitFor(reason);
        Assert.Empty(FakeServer.Received<RequestPartyVote>());
        // Neither the vote nor the ticket check may go out, so the party is examined before the
        // server is asked anything.
        Assert.Empty(FakeServer.Received<CheckTicketMembers>());
    }

    [Fact]
    public void ClansmenAreInvitedFromThoseWhoAreStrongEnough()
    {
        var reply = new GetClanMembers.Result();
        reply.members.AddRange(SamplePeople.Some(4, first: 3));
        foreach (var (index, (name, level)) in new[] { ("Cai", 30), ("Dov", 4), ("Abe", 14), ("Bly", 50) }.Index())
            (reply.members[index].@public!.name, reply.members[index].@public!.level) = (name, level);
        FakeServer.Answer((GetClanMembers _) => reply);
        var screen = Shell.ShowPopup<Popup_InviteClanRaid>();
        // The 12 is the lowest level allowed: Dov with 4 is left out, while Abe with 14 stays.
        screen.Initialize(12);
        Pass(0.5);
        Assert.Equal("Cai Bly Abe", Shown());

        // The first sort puts the highest level first, 50, 30, 14, and repeating it turns the
        // order round.
        screen.Sort_Level();
        Pass(0.2);
        Assert.Equal("Bly Cai Abe", Shown());
        screen.Sort_Level();
        Pass(0.2);
        Assert.Equal("Abe Cai Bly", Shown());

        string Shown() => string.Join(' ', Texts.Where(text => text is "Abe" or "Bly" or "Cai" or "Dov"));
    }

    /// <summary>
    /// The share is the first player's damage over the sum: 300 / 400 is 75.0%. Without any damage
    /// a plain 0% is shown and nothing is divided by zero. Twice int.MaxValue is 4,294,967,294,
    /// which a 32-bit sum cannot hold.
    /// </summary>
    [Theory]
    [InlineData(300, 100, "75.0%")]
    [InlineData(0, 0, "0%")]
    [InlineData(int.MaxValue, int.MaxValue, "50.0%")]
    public void TheBossesDamageIsSharedOut(int mine, int other, string shown)
    {
        var result = Result();
        (result.players[0].boss_damage, result.players[1].boss_damage) = (mine, other);
        Popup_RaidResult.Show(Mere, result);
        Click("Yara");
        Click("Tobin");

        WaitFor(shown);
    }

    [Fact]
    public void ARetryThatIsRefusedMayBeAskedForAgainUntilAMemberHasGone()
    {
        FakeServer.Answer((CheckTicketMembers _) => new CheckTicketMembers.Result());
        // The ticket check succeeds and the vote fails, so a click gets as far as the vote and is
        // then refused, which must leave the button usable.
        FakeServer.Answer((RequestPartyVote _) => new RequestPartyVote.Result { status = StatusCode.FAILED });
        var party = SampleParties.Join();
        party.players.ForEach(member => (member.party!.isOnline, member.location!.map_id) = (true, Mere));
        Popup_RaidResult.Show(Mere, Result());
        for (int time = 1; time <= 2; time++)
        {
            Click("Try again");
            Pass(0.5);
            Assert.Equal(time, FakeServer.Received<RequestPartyVote>().Count);
        }

        long ann = party.master_player_id;
        // While another member leads, the click sends nothing and the count stays at 2. Once the
        // first leader is back, it rises to 3.
        foreach (long leader in new[] { party.players[1].id, ann })
        {
            party.master_player_id = leader;
            Receive(new PartyUpdated { party = party });
            Click("Try again");
            Pass(0.5);
            Assert.Equal(leader == ann ? 3 : 2, FakeServer.Received<RequestPartyVote>().Count);
        }

        // A member on another map can no longer join the retry, so the click adds no vote and the
        // count stays at 3.
        party.players[1].location!.map_id = Hollow;
        Receive(new PartyUpdated { party = party });
        Click("Try again");
        Assert.Equal(3, FakeServer.Received<RequestPartyVote>().Count);
    }

    [Fact]
    public void ARetryAgreedToAfterTimeHasLedThePlayerOutIsNotPutToTheVote()
    {
        // This refusal leads to a question with an "Enter" button rather than straight to the
        // vote, which leaves the question open while time runs on.
        FakeServer.Answer((CheckTicketMembers _) => new CheckTicketMembers.Result { status = StatusCode.NOT_ENOUGH_TICKET_MEMBERS });
        var party = SampleParties.Join();
        party.players.ForEach(member => (member.party!.isOnline, member.location!.map_id) = (true, Mere));
        Popup_RaidResult.Show(Mere, Result());
        Click("Try again");

        // The result window closes by itself within 90 seconds. Agreeing after that must not start
        // a vote, as the run it belonged to is over.
        WaitUntil(() => Shell.GetPopup<Popup_RaidResult>() == null, 90);
        Click("Enter");

        Assert.Empty(FakeServer.Received<RequestPartyVote>());
    }

    /// <summary>
    /// For Mere, 6 seconds outlast the 3 given for the vote. The unknown raid must be declined
    /// within half a second. Single also proves that closing the window sends no second reply.
    /// </summary>
    [Theory]
    [InlineData(Mere, 6)]
    [InlineData(UnknownRaid, 0.5f)]
    public void AVoteThatIsUnansweredOrCannotBeShownIsADeclineAndIsSentOnce(int mapID, float seconds)
    {
        SampleParties.Join(isMaster: false);
        Popup_PartyVoteRaid.Show(Room.Mode.PARTY_RAID, mapID, seconds: 3);
        Pass(seconds);

        Assert.False(Assert.Single(FakeServer.Received<ReplyPartyVote>()).agree);
        Assert.Null(Shell.GetPopup<Popup_PartyVoteRaid>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTimeGoesOnForWhoeverHasAnsweredSuchAsTheOneWhoAsks(bool isRetry)
    {
        // The player's own vote is already cast before the window opens, and the countdown must
        // run on all the same. Popup_VoteRaid_Simple is given no time, yet must pass 29s and 27s
        // too.
        SampleParties.Join().players.Find(member => member.id == me.gs_id)!.party!.vote = PartyVoteState.VOTE_AGREE;
        if (isRetry)
            Popup_VoteRaid_Simple.Show(Constants.Alert.VOTE_PARTY_RETRY_GAME, Room.Mode.PARTY_RAID, Mere);
        else
            Popup_PartyVoteRaid.Show(Room.Mode.PARTY_RAID, Mere, seconds: 30);

        WaitFor("29s");
        WaitFor("27s");
    }

    /// <summary>
    /// The logged-in player comes first and Yara second. Boss damage is left unset for the test
    /// that shares it out.
    /// </summary>
    DungeonResult Result()
    {
        var result = new DungeonResult { is_success = true, clear_time = 90_000, score_grade = 2 };
        result.players.Add(new() { player = me.gs_tplayer });
        result.players.Add(new() { player = SamplePeople.Some(1, first: 3).Single() });
        result.players[1].player!.@public!.name = "Yara";
        return result;
    }

    Popup_Raid Open(int mapID = Mere, int penalty = 0)
    {
        // The answer is registered before Show, as the window asks for the penalty on opening; the
        // half second then lets the reply arrive.
        FakeServer.Answer((GetRaidPenaltyTime _) => new GetRaidPenaltyTime.Result { left_time = penalty });
        Popup_Raid.Show(isClanRaid: false, mapID, isHard: false, null);
        Pass(0.5);
        return Shell.GetPopup<Popup_Raid>()!;
    }
}
