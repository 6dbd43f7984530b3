/*
 * Plays clan battles from one client, Ada, while bots fill her party and the other side, and
 * checks the call, the fight, the pay and the ways out. xUnit builds the class anew for each test,
 * so the constructor's Ada, a level 20 warrior in a clan, is the common start. Gather brings the
 * call and joins the party it names; answering ready after that starts the battle. Game time moves
 * through Pass, so the order and length of the passes decide which stage a test sees.
 */
namespace Orvane.Tests;

public sealed class ClanBattleTests : ServerTest
{
    readonly ScriptedClient ada;

    public ClanBattleTests()
    {
        Replace(Options with { HasMonsters = false, HasBots = true });
        ada = Enter("Ada");
        Server.Command("Ada", "//level 20");
        Server.Command("Ada", "//job warrior");
        Server.Command("Ada", "//clan 3");
    }

    [Fact]
    public void APartyOfTheClanGetsReadyFightsAndIsPaid()
    {
        Gather();
        Pass(3);
        var party = ada.Request<ClanPartyPlayerReady.Result>(new ClanPartyPlayerReady { isReady = true }).party!;
        Assert.Equal((22, 4, true), (party.party_mode, party.players.Count, party.players.TrueForAll(member => member.party!.ready)));
        Pass(1);
        Assert.Equal(ClanBattle.MapID, ada.Land!.ID);
        Assert.Equal(4, Server.With("Ada", player => player.Field.Players.Count(other => other.Team == TeamCode.BLUE)));
        Assert.Equal(StatusCode.CANNOT_USE_HERE, StatusOf(ada, new ClanPartyPlayerReady { isReady = true }));
        Pass(5);
        Assert.Equal("First to 10 wins. It ends after 4 minutes.", ada.Take<SendCenterLabel>().text);
        // One blow of int.MaxValue fells the first enemy Ada can strike, which makes the score 1
        // to 0. The pattern leaves the enemy clan open among three names.
        Server.With("Ada", player => player.Field.Players.First(player.CanStrike).Hurt(player, new Blow(int.MaxValue), skillID: 1));
        Assert.Matches("^Dawnfire 1 – (Lamplit|Ironoak|Wayfarer) 0$", ada.Take<SendCenterLabel>().text);
        // Counted before the win, so that the pay shows as a difference of 2 whatever Ada already
        // had.
        int medals = Server.With("Ada", player => GoldenMedals.CountOf(player.Character));

        Server.Command("Ada", "//win");
        Pass(0.1);
        var room = ada.Inbox.OfType<RoomStateChanged>().Last().room!;
        Assert.Equal((RoomState.WILL_ENDED, TeamCode.RED, 2), (room.state, room.winTeam, room.clanBattleResult!.clanGoldenMedal));
        Assert.Equal(medals + 2, Server.With("Ada", player => GoldenMedals.CountOf(player.Character)));

        ada.Request<Respawn.Result>(new Respawn { type = RespawnType.INSTANT_OUTING });
        ada.Request<PartyLeave.Result>(new PartyLeave());
        Pass(1);
        Assert.Equal(Town, ada.Land!.ID);
        Assert.DoesNotContain(Server.Bots, bot => bot.Player.Field.IsInstance || bot.Player.Party != null);
    }

    [Fact]
    public void WhoLeavesEarlyLosesAndACallThatIsNotAnsweredEnds()
    {
        Gather();
        Pass(3);
        ada.Request<ClanPartyPlayerReady.Result>(new ClanPartyPlayerReady { isReady = true });
        Pass(7);
        // The mode is fetched while Ada is still inside, because after she leaves, her Field is
        // the town and no longer leads to the battle.
        var battle = Server.With("Ada", player => (ClanBattle)player.Field.Mode);
        ada.Request<Respawn.Result>(new Respawn { type = RespawnType.INSTANT_OUTING });
        Pass(1);
        Assert.Equal((TeamCode.BLUE, Town, true), (battle.Winner, ada.Land!.ID, battle.Field.IsClosed));

        // Ada's old party must be gone before the second call, or it would still stand in
        // Parties.All at the end.
        ada.Request<PartyLeave.Result>(new PartyLeave());
        Server.Command("Ada", "//clanbattle");
        Pass(30);
        Assert.Empty(Server.Parties.All);
    }

    [Fact]
    public void BotsOfAPlayersClanKeepUpWithItsMasterWhomAllCanTell()
    {
        Server.Command("Ada", "//level 60");
        var members = Server.With("Ada", player => player.Clan!.Players
            .Select(member => (member.Level, IsPerson: member.Bot == null, member.Describe().isClanMaster)).ToList());
        Assert.Equal([(60, true, true), (60, false, false)], members);
    }

    [Fact]
    public void NobodyIsTakenOutOfAnotherRoomForABattle()
    {
        Gather();
        Server.With("Ada", player =>
        {
            // The room lies on the battle's own map but runs a plain RoomMode, so the refusal
            // can't hang on the map being a different one.
            var room = Server.World.OpenInstance(Server.Data.LandOf(ClanBattle.MapID)!, new RoomMode());
            player.MoveTo(room, room.Land.Home);
        });

        Assert.Equal(StatusCode.CANNOT_USE_HERE, StatusOf(ada, new ClanPartyPlayerReady { isReady = true }));
    }

    [Fact]
    public void AMemberIsCalledOnceADayAWhileAfterComingToTheBaseOrLeavingAPartyThere()
    {
        Assert.Equal(StatusCode.SUCCESS, StatusOf(ada, new JoinClanBase()));
        Server.With("Ada", player => player.Server.Parties.Form(player, new()));
        // The call comes between 15 and 21 seconds after the party is left, so 25 quiet seconds
        // show that being in a party holds it back.
        Pass(25);
        Assert.Empty(ada.Inbox.OfType<Alert>());

        ada.Request<PartyLeave.Result>(new PartyLeave());
        Pass(15);
        Assert.Empty(ada.Inbox.OfType<Alert>());
        Pass(6);
        ada.Take<Alert>();
        Pass(25);
        Assert.Empty(ada.Inbox.OfType<Alert>());
    }

    void Gather()
    {
        Server.Command("Ada", "//clanbattle");
        // The alert carries the party's ID as text in its first argument. Text that can't be read
        // gives 0.
        long partyID = ValueGrammar.ParseOr(ada.Take<Alert>().args[0], 0L);
        Assert.Equal(StatusCode.SUCCESS, StatusOf(ada, new PartyJoin { partyID = partyID, invited = true }));
    }
}
