/*
 * Tests of a team match from entry to the way back, using a small match type with a 60-second
 * limit and a result shown for 5 seconds. The constructor opens the instance and brings Ada in on
 * the red side. Each test then fills the blue side, with Bea or with bots, and moves the clock
 * through countdown, fighting and result.
 */
namespace Orvane.Tests;

public sealed class MatchTests : ServerTest
{
    readonly ScriptedClient ada, bea;
    readonly Skirmish match = new();

    public MatchTests()
    {
        Replace(Options with { HasMonsters = false, HasBots = true });
        ada = Enter("Ada", Meadow);
        bea = Enter("Bea");
        Server.With("Ada", player => player.Server.World.OpenInstance(LandOf(Meadow), match));
        Server.With("Ada", player => match.Bring(player, TeamCode.RED));
    }

    [Fact]
    public void TheFallenGetUpAtTheirSideAndMoreKillsWin()
    {
        Server.With("Bea", player => match.Bring(player, TeamCode.BLUE));
        Pass(0.5);
        Assert.Equal((RoomState.FINAL_READY, TeamCode.RED, TeamCode.BLUE), (match.Field.State, Of("Ada").teamTag, Of("Bea").teamTag));
        Pass(2);

        // Play has begun by now, 2.5 seconds after Bea joined. She is still down 4.5 seconds after
        // the blow and up again 1 second later.
        Kill("Bea", by: "Ada");
        Pass(4.5);
        Assert.True(Of("Bea").dead);
        Pass(1);
        Assert.False(Of("Bea").dead);
        // Outlasts the 60-second limit. One kill against none decides for red, and each client
        // gets the message of its own side.
        Pass(60);

        Assert.Equal((TeamCode.RED, "won", "lost"), (match.Winner, ada.Take<Toast>().text, bea.Take<Toast>().text));
        // Longer than the 5 seconds of the result, after which both are back on the lands they
        // came from.
        Pass(10);
        Assert.Equal((Meadow, Town, TeamCode.PLAYER), (ada.Land!.ID, bea.Land!.ID, Of("Ada").teamTag));
    }

    [Theory]
    [InlineData(1, 2, true)]
    [InlineData(2, 2, true)]
    [InlineData(2, 2, false)]
    public void WhoeverLeavesLosesAndStrandsNobody(int own, int others, bool isUnderWay)
    {
        // The number is the size the side should reach, Ada included: with 1 no bot joins her,
        // with 2 one does. Hence the total of own + others.
        Server.With("Ada", player => match.BringBots(TeamCode.RED, own, player.Level));
        Server.With("Ada", player => match.BringBots(TeamCode.BLUE, others, player.Level));
        Assert.Equal(own + others, match.Field.Players.Count);
        // Without waiting, Ada leaves during the countdown, which must cost her the match just the
        // same.
        Pass(isUnderWay ? 3 : 0);

        ada.Request<Respawn.Result>(new Respawn { type = RespawnType.INSTANT_OUTING });
        Pass(1);

        Assert.Equal(TeamCode.BLUE, match.Winner);
        Assert.Equal(Meadow, ada.Land!.ID);
        Assert.True(match.Field.IsClosed);
        // Bots must leave the closed field too, or they would be stranded in it.
        Assert.DoesNotContain(Server.Bots, bot => bot.Player.Field.IsInstance);
    }

    TUnit Of(string name) => Server.UnitOf(name);

    void Kill(string victim, string by)
    {
        var killer = Server.With(by, player => player);
        Server.With(victim, player => player.Hurt(killer, new Blow(int.MaxValue), skillID: 1));
    }

    sealed class Skirmish : Match
    {
        public override int Number => 17;

        protected override double TimeLimit => 60;

        protected override double? ResultTime => 5;

        /// <summary>
        /// Called for each fighter, so the text depends on the side. A draw is tested first, as
        /// neither side has won then.
        /// </summary>
        protected override IExtensible Settle(Fighter fighter) =>
            new Toast { text = Winner == Draw ? "drawn" : Winner == fighter.Team ? "won" : "lost" };
    }
}
