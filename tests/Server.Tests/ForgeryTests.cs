/*
 * Sends requests that an honest client would not send and checks that the server trusts nothing in
 * them that it can know itself. The tests cover movement, journeys, names, accounts, login tickets
 * and the chat port. The usual pattern is to let one or two clients enter, send the lie, and
 * compare the answer with the state on the server. Where another player could be deceived, a
 * second client's inbox is checked as well. MoveOf builds an honest move, which a test then
 * falsifies by its goal, its owner or its fields.
 */
namespace Orvane.Tests;

/// <summary>For each request that changes something, the lie that a doctored client would tell.</summary>
public sealed class ForgeryTests : ServerTest
{
    /// <summary>
    /// Both players enter at the same point, so one start serves for both. The last lie has no arm
    /// of its own and falls to the default one.
    /// </summary>
    [Theory]
    [InlineData("another's unit")]
    [InlineData("a leap")]
    [InlineData("off the map")]
    public void AForgedMoveIsTakenBackAndNobodyElseHearsIt(string lie)
    {
        var ada = Enter("Ada");
        var bea = Enter("Bea");
        var start = ada.Position;
        Pass(5);

        ada.Send(lie switch
        {
            "another's unit" => MoveOf(bea, start + new Vector2(4, 0)),
            "a leap" => MoveOf(ada, ada.Land!.SpotAt("@WARP_1101")!.Value),
            _ => MoveOf(ada, new Vector2(int.MinValue, 0)),
        });
        Pass(0.1);

        // The sender is told to go back even when the move named Bea's unit.
        Assert.True(ada.Take<UnitUpdated>().fix_position);
        Assert.Equal((start, start), (At(Server.UnitOf("Ada")), At(Server.UnitOf("Bea"))));
        // Bea may still receive moves, as long as they show nothing but the old position.
        Assert.All(bea.Inbox.OfType<UnitMove2>(), move => Assert.Equal(start, new Vector2(move.posX, move.posY)));
    }

    [Fact]
    public void NobodyStepsThroughAWallAlthoughTheFarSideIsFreeAndNear()
    {
        var land = LandOf(Town);
        var across = new Vector2(2 * Land.Tile, 0);
        // Numbers the tiles row by row, so on a land 100 tiles wide index 205 is column 5 of row
        // 2. The first free tile is taken that has a blocked one to its right and a free one
        // behind that.
        var start = Enumerable.Range(0, land.Width * land.Height)
            .Select(index => Land.SpotOn(new(index % land.Width, index / land.Width)))
            .First(spot => land.CanStandAt(spot) && !land.CanStandAt(spot + across / 2) && land.CanStandAt(spot + across));
        var ada = Enter("Ada", position: start);
        var open = Enter("Bea");
        Pass(5);

        ada.Send(MoveOf(ada, start + across));
        // Bea makes a step of the same length in the open. That it is accepted shows that the
        // wall, not the distance, stops Ada.
        open.Send(MoveOf(open, open.Position + across));
        Pass(0.1);

        Assert.Equal((start, land.Home + across), (At(Server.UnitOf("Ada")), At(Server.UnitOf("Bea"))));
    }

    /// <summary>
    /// 200 steps of 0.1 seconds make 20 seconds.
    /// </summary>
    [Fact]
    public void TripleSpeedGainsNoMoreThanAStalledConnectionWould()
    {
        var ada = Enter("Ada");
        var last = ada.Position;
        float covered = 0f;
        ada.Pace = 3;
        ada.Wander(seed: 1);

        for (int tenths = 0; tenths < 200; tenths++)
        {
            Pass(0.1);
            // The first argument is read before the second assigns to last, so the distance runs
            // from the old position to the new one.
            covered += Vector2.Distance(last, last = At(Server.UnitOf("Ada")));
        }

        Assert.NotEqual(0, Server.RefusedMoves);
        // Dividing by the speed gives seconds of honest walking. At most 20 * 1.15 + 2 = 25 are
        // allowed, where triple speed would make 60; the lower limit of 5 shows that the cheat is
        // slowed and not simply frozen.
        Assert.InRange(covered / ada.Me!.moveSpeed, 5, 20 * 1.15 + 2);
    }

    [Fact]
    public void AMoveCarriesNoStateSpeedOrTimeThatTheServerDidNotGrant()
    {
        var ada = Enter("Ada");
        var bea = Enter("Bea");
        Pass(1);
        var claim = MoveOf(ada, ada.Position + new Vector2(8, 0));
        // -1 sets every bit, so what Bea receives shows exactly which states a client may claim
        // for itself.
        claim.state = -1;
        claim.moveSpeed = 9999;
        claim.timestamp = double.NaN;
        claim.fixPosition = true;

        ada.Send(claim);

        var received = bea.Take<UnitMove2>();
        Assert.Equal(UnitState.RUNNING | UnitState.STUCK | UnitState.SIT | UnitState.FOLLOWING, received.state);
        Assert.Equal((ada.Me!.moveSpeed, Server.Now, false), (received.moveSpeed, received.timestamp, received.fixPosition));
    }

    public static TheoryData<string> Journeys => [.. JourneysFromAfar.Keys];

    /// <summary>
    /// Built anew at each access, so no two cases share a request object.
    /// </summary>
    static Dictionary<string, IExtensible> JourneysFromAfar => new()
    {
        ["a portal across the town"] = new MapObjectTouched { name = "@WARP_1101" },
        ["a portal of another map"] = new MapObjectTouched { name = "@WARP_1301" },
        ["a door"] = new RequestJoinRoom { tag = "INN_MAIN" },
        ["a map by its number"] = new RequestJoinRoom { map_id = Barrow },
        ["a channel of another map"] = new RequestJoinRoom { id = Meadow * 10 + 1 },
    };

    [Theory]
    [MemberData(nameof(Journeys))]
    public void NobodyTravelsFromAfar(string way)
    {
        var ada = Enter("Ada");

        // The requests have different answers, but all of them carry a status, and a negative one
        // is a refusal.
        Assert.True(ada.Request<IHasStatus>(JourneysFromAfar[way]).status < 0);
        Assert.Equal(Town, Server.MapOf("Ada"));
    }

    /// <summary>
    /// The second login must not clear the waiting time, or reconnecting would be a free way home.
    /// 61 seconds bring it just past the minute.
    /// </summary>
    [Fact]
    public void TheWayHomeForTheStuckIsOpenOnceAMinuteEvenAcrossLogins()
    {
        var ada = Enter("Ada", position: LandOf(Town).SpotAt("@WARP_1101"));
        Assert.Equal(0, ada.Request<IHasStatus>(new MoveToSafePosition()).status);
        Assert.Equal(LandOf(Town).Home, ada.Position);

        ada = Connect("Ada");
        ada.LogIn();
        Assert.Equal(StatusCode.SAFE_POSITION_COOLTIME, ada.Request<IHasStatus>(new MoveToSafePosition()).status);
        Pass(61, step: 1);
        Assert.Equal(0, ada.Request<IHasStatus>(new MoveToSafePosition()).status);
    }

    [Fact]
    public void NobodyTakesANewNameWithoutTheDeed()
    {
        Assert.Equal(StatusCode.BAD_REQUEST, Enter("Ada").Request<IHasStatus>(new ChangeName { name = "Bea" }).status);
        Assert.Equal(["Ada"], NamesOf("Ada"));
    }

    [Fact]
    public void AConnectionSpeaksForOneAccountOnly()
    {
        // The victim has one character in use and one that is due for deletion, so that both
        // deleting and cancelling would leave a trace.
        Server.AddCharacter("victim", "Vic", record => record.@public!.level = 40);
        Server.AddCharacter("victim", "Gone", record => record.account!.deleteAt = (long)Server.Now + 100);
        var thief = Connect("thief");
        // An honest request first ties this connection to the thief's own account.
        thief.Request<GetAccounts.Result>(new GetAccounts { snsID = "thief" });
        var signup = thief.NewSignup("Squat", slot: 2);
        signup.snsID = "victim";

        IExtensible[] lies =
        [
            new GetAccounts { snsID = "victim" }, new Login { sns_id = "victim" }, new DeleteAccount { snsID = "victim" },
            new CancelDeleteAccount { snsID = "victim", slot = 1 }, signup,
        ];

        Assert.All(lies, lie => Assert.Equal(StatusCode.BAD_REQUEST, thief.Request<IHasStatus>(lie).status));
        var slots = Connect("victim").Request<GetAccounts.Result>(new GetAccounts { snsID = "victim" }).players;
        // The first slot shows that nothing was deleted, the second that the deletion still
        // stands, and the third that no character was squeezed in.
        Assert.Equal([(true, false), (true, true), (false, false)],
            slots.Take(3).Select(slot => (slot.id > 0, slot.account!.deleteAt > 0)));
    }

    [Fact]
    public void ATicketIsGoodForItsOwnAccountWhenItsTurnHasComeAndOnce()
    {
        Server.AddCharacter("7", "Ada");
        Server.AddCharacter("8", "Bea");
        Switches.Queue = 2;
        string ticket = TakeTicket("7").GetProperty("ticket_id").GetString()!;
        bool Admits(string account) => Connect(account).LogIn(0, ticket).status == StatusCode.SUCCESS;

        Assert.False(Admits("7"));
        Pass(2.1);
        // The order matters: Bea's account tries the ticket first and must not use it up, then
        // Ada's gets in with it, and the second use fails.
        Assert.Equal([false, true, false], [Admits("8"), Admits("7"), Admits("7")]);
    }

    [Fact]
    public void WhatNeedsAPlayerIsRefusedBeforeTheLoginAndOnTheChatPort()
    {
        // The character exists, so a refusal cannot be due to an unknown account.
        Server.AddCharacter("7", "Ada");
        var chat = new ScriptedClient(Server, "7", Server.Ports.Chat);

        Assert.Equal(StatusCode.BAD_REQUEST, Connect("7").Request<IHasStatus>(new MoveToSafePosition()).status);
        Assert.Equal(StatusCode.BAD_REQUEST, chat.Request<IHasStatus>(new LoginChat { snsID = "7" }).status);
        Assert.Equal(StatusCode.BAD_REQUEST, chat.LogIn().status);
    }

    /// <summary>
    /// Names the owner's unit, whichever client sends it, which is how one player can pretend to
    /// move another.
    /// </summary>
    UnitMove2 MoveOf(ScriptedClient owner, Vector2 goal) =>
        new()
        {
            unitID = owner.Me!.id, posX = (int)goal.X, posY = (int)goal.Y, state = UnitState.RUNNING,
            timestamp = Server.Now
        };
}
