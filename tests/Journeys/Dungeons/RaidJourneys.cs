/*
 * Takes Ann's client into party and clan raids against a running server and checks tickets, votes,
 * rewards and the way back out. Each test enters as a warrior and reaches the raid through the
 * Raids window, the clan's window or a vote called by the scripted Bob. WaitForRaid then holds
 * until the room is playing, and the run ends by a real fight, a command or a broken-off game. A
 * retry plays on the same map, so tests that check one read Room.id beforehand and wait for it to
 * change before they call WaitForRaid again.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Ann goes into the raids, alone and with bots.</summary>
public sealed class RaidJourneys() : DungeonJourney(hasBots: true)
{
    const int Mere = 6101, Hollow = 6301;

    [Fact]
    public void MatchedBotsVoteAndFightAtHerSideAndTryAgainWithHer()
    {
        EnterAs(Job.WARRIOR, level: 20);
        // Later checks count from here: one ticket is gone once the first raid plays, and a second
        // after the retry.
        int tickets = EntryTicket.PartyRaid.FreeCount;
        Open("Raids");
        Click("Find a party");
        Click("Start searching");
        WaitUntil(() => Sees("Leave") && Sees("Enter"), 20, "Nobody was found");
        Click("Enter");
        WaitFor("Into the raid?");
        WaitForRaid(Mere);
        // Ann searched alone, so the other three of the four come from the matching.
        Assert.Equal((4, tickets - 1), (Me.gs_tparty!.players.Count, EntryTicket.PartyRaid.FreeCount));

        Press(Key.F);
        WaitFor("Old Mossback", 120);
        WaitFor("Your full reward", 240);
        SavePicture("raid-won");
        Assert.True(Sees("Show off"));
        // Anything but 0.0% shows that damage was counted in the result, and not just the victory.
        Assert.NotEqual("0.0%", Shell.GetPopup<Popup_RaidResult>()!.Object.Find("txt_BossDamage")!.Get<Label>()!.Text);

        long before = Room.id;
        Click("Try again");
        WaitFor("Once more?");
        WaitUntil(() => Room.id != before);
        WaitForRaid(Mere);
        Assert.Equal(tickets - 2, EntryTicket.PartyRaid.FreeCount);
        Command("//lose");
        WaitFor("There is no reward for a defeat");
        Click("Leave (");
        AssertPlaysOn();
    }

    [Fact]
    public void SheDeclinesThenFollowsBobIntoARaidAndIntoAnother()
    {
        EnterAs(Job.WARRIOR, level: 20);
        var bob = ScriptedClient.Enter(Server, "Bob", Meadow);
        Server.Command("Bob", "//level 20");
        Server.Command("Bob", "//job thief");
        // The party is made on the server, without any window. Bob forms it and Ann is added, so
        // the proposals are his and she is the one asked.
        var party = Server.With("Bob", player => player.Server.Parties.Form(player, new() { max_player_count = 4 }));
        Server.With("Ann", party.Add);

        bob.Send(Proposal(Constants.PartyVoteType.ENTER_RAID));
        Click("Decline");
        WaitFor("Not everybody agreed");
        // The first question must be gone before Bob asks again, or the click on Accept could fall
        // on the old one.
        WaitUntilGone("Into the raid?");
        bob.Send(Proposal(Constants.PartyVoteType.ENTER_RAID));
        Click("Accept");
        WaitForRaid(Mere);

        Server.Command("Bob", "//lose");
        WaitFor("There is no reward for a defeat");
        long before = Room.id;
        bob.Send(Proposal(Constants.PartyVoteType.RETRY_GAME));
        WaitFor("The leader wants to try this raid again");
        Click("Accept");
        WaitUntil(() => Room.id != before);
        WaitForRaid(Mere);
        // Neither the vote nor the result of the lost run may still lie over the new one.
        Assert.False(Sees("Once more?") || Sees("There is no reward for a defeat"));
        Assert.Equal(Mere, Stage.Preferences.GetInt($"LAST_MAP_ID_RAID_{Me.gs_id}", 0));
        Server.Command("Bob", "//lose");
        WaitFor("There is no reward for a defeat");
        Click("Leave (");
        bob.Send(new Respawn { type = RespawnType.INSTANT_OUTING });
        AssertPlaysOn();
    }

    [Fact]
    public void AClansVictoryFillsItsStorage()
    {
        EnterAs(Job.WARRIOR, level: 30);
        Command("//clan 2");
        WaitUntil(() => Me.gs_tClan != null);
        Pass(4);
        Press(Key.X);
        Click("Clan");
        Click("Raid");
        WaitFor("Weaver's Hollow");
        // The same button serves twice: the first click gives Ann a party, and once she has it,
        // the second opens the invitation.
        Click("[plus]");
        WaitUntil(() => Me.HasParty());
        Pass(0.5);
        Click("[plus]");
        WaitFor("Invite your clan");
        Click("Invite");
        WaitUntil(() => Me.gs_tparty!.players.Count == 2, 10);
        Click("Free");
        WaitFor("Into the clan raid?");
        WaitForRaid(Hollow);
        Command("//win");
        WaitFor("Into the clan's storage");
        SavePicture("clan-raid-won");

        long before = Room.id;
        Click("Try again");
        // The retry names who lacks a ticket. Enter accepts that, and the second victory then pays
        // the reward without one.
        WaitFor("no ticket: Ann");
        Click("Enter");
        WaitFor("Once more?");
        WaitUntil(() => Room.id != before);
        WaitForRaid(Hollow);
        Command("//win");
        Notice("Your reward without a ticket");
        Press(Key.Escape);
        AssertPlaysOn();
    }

    [Fact]
    public void WithoutATicketSheIsOfferedOneOrTheSmallerReward()
    {
        EnterAs(Job.WARRIOR, level: 20);
        // The free tickets are spent on the server, and the short pause lets the client learn of
        // it before the window opens.
        Server.With("Ann", player => new Exchange(player).Pay(ItemIDs.FREE_RAID_TICKET, EntryTicket.PartyRaid.FreeCount).Commit());
        Pass(0.5);
        Open("Raids");
        Click("Enter");
        WaitFor("Your tickets are used up");
        Click("[close]");
        WaitFor("only the smaller reward");
        Click("Enter");
        WaitForRaid(Mere);
        Command("//win");
        WaitFor("Your reward without a ticket");
        Click("Leave (");
        AssertPlaysOn();
    }

    [Theory]
    [InlineData("falls for good")]
    [InlineData("runs out of time")]
    [InlineData("gives up")]
    [InlineData("quits")]
    [InlineData("loses the connection")]
    public void EveryEndLeadsOutside(string way)
    {
        // Peaceful monsters keep a fight from ending the run before the chosen way does.
        Server.Switches.AreMonstersPeaceful = true;
        EnterAs(Job.WARRIOR, level: 20);
        Open("Raids");
        Click("Free");
        WaitForRaid(Mere);
        switch (way)
        {
            case "falls for good":
                // Both states are awaited for each fall, or the next command could strike while
                // she still lies there.
                for (int fall = 0; fall < 3; fall++)
                {
                    Command("//hurt");
                    WaitUntil(() => Ann.gs_tunit is { dead: true });
                    WaitUntil(() => Ann.gs_tunit is { dead: false }, 24);
                }
                WaitFor("Defeated");
                Click("Leave (");
                break;
            case "runs out of time":
                // Nothing is clicked here: the defeat must come within 70 seconds, and the 64
                // after it must bring her out by themselves.
                Command("//clock 9m");
                WaitFor("Defeated", 70);
                Pass(64);
                break;
            case "gives up":
                Press(Key.M);
                WaitFor("Give up and leave");
                Click("Leave");
                break;
            case "quits":
                Restart();
                break;
            default:
                // The server ends the session while the client keeps running, unlike the restart
                // above.
                Server.With("Ann", player => player.Session.End());
                break;
        }

        AssertPlaysOn();
    }

    [Fact]
    public void AHundredRaidsLeaveNoRoomAndNoScreenBehind()
    {
        Server.Switches.AreMonstersPeaceful = true;
        EnterAs(Job.WARRIOR, level: 20);
        // Each retry costs a ticket, so a stock keeps the question about missing ones from
        // interrupting the runs.
        Command($"//item {ItemIDs.RAID_TICKET} 99");
        Open("Raids");
        Click("Enter");
        WaitForRaid(Mere);
        LoseAHundredRuns<Popup_RaidResult>("There is no reward for a defeat", leave: "Leave (");
    }

    static RequestPartyVote Proposal(int type) => new() { vote_type = type, param1 = Room.Mode.PARTY_RAID, param2 = Mere };

    /// <summary>
    /// A room that is still being prepared does not count, nor does a missing one. An earlier run
    /// on the same map would, which is why retries check the id first.
    /// </summary>
    void WaitForRaid(int mapID) => WaitUntil(
        () => Room.Get() is { state: Room.State.PLAYING } room && room.troom.mapID == mapID, 20, "The raid did not begin");
}
