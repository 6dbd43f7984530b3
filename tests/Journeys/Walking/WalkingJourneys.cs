/*
 * Checks steering by keys and by the pad, what stops a unit, and what the server is told about it.
 * Tests feed raw input, let frames pass, and compare Ann's position and direction with the
 * reported Moves or with OnServer. Step is the way covered in one frame, and up is positive Y. One
 * long test mixes random keys with delays and stalls to see that client and server still agree at
 * the end.
 */
namespace Orvane.Tests;

public sealed class WalkingJourneys : WalkJourney
{
    static readonly Vector2 Street = InTown(23, 14);

    [Fact]
    public void EveryKeyMovesTheUnitInTheFrameThatBringsIt()
    {
        StandAt(Street);
        (Key, Vector2)[] keys =
        [
            (Key.Right, new(1, 0)), (Key.A, new(-1, 0)), (Key.Up, new(0, 1)), (Key.S, new(0, -1)),
            (Key.Left, new(-1, 0)), (Key.D, new(1, 0)), (Key.Down, new(0, -1)), (Key.W, new(0, 1)),
        ];
        foreach (var (key, way) in keys)
        {
            var before = Ann.gs_position;
            Post(InputEvent.KeyDown(key));
            // The step is already made in the frame of the key press, and the release below must
            // not add another.
            Assert.Equal((before + way * Step, way), (Vector2.Round(Ann.gs_position), Ann.gs_direction));
            Post(InputEvent.KeyUp(key));
            Assert.Equal(before + way * Step, Vector2.Round(Ann.gs_position));
        }

        // The eight keys cancel out, so Ann is back at the street's height. D is down first and W
        // must not take over, which leaves Y unchanged.
        Post(InputEvent.KeyDown(Key.D));
        Hold(Key.W, 0.2);
        Assert.Equal(Street.Y, Ann.gs_position.Y);
    }

    [Fact]
    public void AWalkIsReportedAtItsStartFiveTimesASecondAndAtItsEnd()
    {
        StandAt(Street);
        Hold(Key.Down, 0.9);
        Pass(1);

        // At speed 120 a fifth of a second covers 24 pixels, hence the even distances. The stop is
        // reported twice at the same place: first with state 0 and the old speed, then with speed
        // 0.
        Assert.Equal([0, 24, 48, 72, 96, 110, 110], Moves.Select(move => Street.Y - move.posY));
        Assert.Equal([.. Enumerable.Repeat((UnitState.RUNNING, 120), 5), (0, 120), (0, 0)],
            Moves.Select(move => (move.state, move.moveSpeed)));
        Assert.All(Moves, move => Assert.Equal((Ann.gs_id, 8), (move.unitID, move.direction)));
        Assert.Equal(Ann.gs_position, OnServer);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(6, true)]
    [InlineData(-6, true)]
    [InlineData(24, true)]
    public void ALampStopsWhoMeetsItSquarelyAndLeadsOthersRound(int aside, bool passes)
    {
        var lamp = InTown(33, 21);
        StandAt(lamp + new Vector2(aside, -2 * Tile));
        Post(InputEvent.KeyDown(Key.Up));
        // Ends either way: stuck below the lamp, or past the line half a tile beneath its middle.
        WaitUntil(() => Ann.HasState(UnitState.STUCK) || Ann.gs_position.Y > lamp.Y - Tile / 2);

        // Even when she was led round, she must be facing straight up again, not sideways.
        Assert.Equal((!passes, Vector2.UnitY), (Ann.HasState(UnitState.STUCK), Ann.gs_direction));
        Assert.Equal(!passes, (Moves[^1].state & UnitState.STUCK) != 0);
        Post(InputEvent.KeyUp(Key.Up));
        Assert.Equal((0, 0), (Ann.gs_state, Moves[^1].state));
    }

    [Fact]
    public void APersonBlocksTheWayAndIsWithinReachMeanwhile()
    {
        StandAt(InTown(29, 20));
        HoldUntil(Key.Left, () => Ann.HasState(UnitState.STUCK));
        Assert.Equal(151, Ann.GetTouchedUnit()?.gs_tunit!.dataID);
        // The bodies meet before the tiles do: she stops 18 to 24 pixels from the person's column,
        // less than a tile.
        Assert.InRange(Ann.gs_position.X - InTown(27, 20).X, 18, 24);

        Hold(Key.Right, 0.3);
        Assert.Null(Ann.GetTouchedUnit());
    }

    [Fact]
    public void AWallThatIsAnAreaHoldsTheBodyBack()
    {
        StandAt(Street);
        var wall = Scene.terrain.AddMapObject(
            new TMapObject { name = "@WALL_1", x = 22 * 32, y = 16 * 32, width = 128, height = 32 }, null)!;
        Hold(Key.Down, 1);
        // Ann's Y is the lower edge of her body, so it comes to rest on the wall's top edge. A
        // second of walking would carry her beyond it.
        Assert.Equal(wall.Get<Collider>()!.Bounds.Top, Ann.gs_position.Y, tolerance: 0.1f);
    }

    [Theory]
    [InlineData(Town, 1)]
    [InlineData(Inn, 2)]
    [InlineData(Meadow, 3)]
    public void AMinuteOfWildKeysOnABadLineAndASlowMachineEndsWhereTheServerThinksAndInNoWall(int mapID, int seed)
    {
        EnterWorld(mapID: mapID);
        Server.Switches.Delay = 0.1;
        Server.Switches.Jitter = 0.1;
        Server.Switches.Hiccup = 0.15;
        var random = new Random(seed);
        var keys = new[] { Key.Left, Key.Right, Key.Up, Key.Down };
        var places = new HashSet<Vector2>();
        for (double end = Time.Now + 60; Time.Now < end;)
        {
            // Squaring favours short presses: 0.5 becomes 0.25 and gives 0.375 seconds. The
            // longest stays under 1.5.
            Hold(keys[random.Next(keys.Length)], Math.Pow(random.NextDouble(), 2) * 1.5);
            Post(InputEvent.KeyDown(keys[0]));

            // A machine that stalls makes up for it with many steps in one frame.
            ((ManualClock)Stage.Clock).Advance(random.Next(8) == 0 ? random.NextDouble() : 0);
            Frame();
            Post(InputEvent.KeyUp(keys[0]));
            // Shuffled only after the release, because keys[0] must name the same key when it is
            // pressed and when it is let go.
            random.Shuffle(keys);
            // The body is made slightly smaller, so that merely touching a wall does not count as
            // being inside it.
            var body = Ann.GetColliderBounds().Grow(new Vector2(-0.1f));
            Assert.False(Scene.terrain.Loaded && Scene.terrain.IsCollideWith(body, 0), $"In a wall at {Ann.gs_position}");
            places.Add(Ann.gs_position);
        }
        Pass(2);

        Assert.True(places.Count > 30);
        // The server holds whole pixels, so the client's fractions are cut off before comparing.
        Assert.Equal(Vector2.Truncate(Ann.gs_position), OnServer);
    }

    [Fact]
    public void ThePadSteersAndKeepsItsFingerFromTheCamera()
    {
        StandAt(Street);
        Post(InputEvent.Down(PadMiddle + new Vector2(5, 0)));
        // Five pixels from the middle the pad holds the finger but gives no direction yet.
        Assert.Equal((true, Street), (Scene.dpadController.touched, Ann.gs_position));

        // The larger part of the offset wins: 60 down against 30 to the right means down.
        Post(InputEvent.Move(PadMiddle + new Vector2(30, -60)));
        Assert.Equal(Street - new Vector2(0, Step), Vector2.Round(Ann.gs_position));
        Pass(1);
        // A finger held by the pad goes on steering far outside it, and the camera must follow Ann
        // rather than the finger.
        Post(InputEvent.Move(PadMiddle + new Vector2(400, 100)));
        Pass(0.5);
        Assert.Equal((Vector2.UnitX, Ann.gs_position.X), (Ann.gs_direction, Scene.followCamera.position.X));
        SavePicture("pushed");

        Post(InputEvent.Up(PadMiddle));
        Assert.Equal((0, false), (Ann.gs_state, TouchManager.IsTouchOccupied(InputEvent.Mouse)));
        TurnWindow();
        Post(InputEvent.Down(PadMiddle + new Vector2(5, 0)));
        Post(InputEvent.Move(PadMiddle + new Vector2(-60, 20)));
        Pass(0.3);
        Assert.Equal(-Vector2.UnitX, Ann.gs_direction);
        SavePicture("portrait");
    }

    [Fact]
    public void ADragFromAfarAndKeysUnderADialogMoveNobody()
    {
        StandAt(Street);
        // The drag ends near the pad but starts well away from it, and only where a finger goes
        // down decides whether the pad takes it.
        Drag(PadMiddle + new Vector2(300, 0), PadMiddle + new Vector2(50, 0));
        Shell.ShowAlert(Popup_Alert.Type.OK, "Wait.");
        Hold(Key.S, 0.3);
        Assert.Equal(Street, Ann.gs_position);
        Assert.Empty(Moves);
    }

    [Theory]
    [InlineData(45, 1, 0)]
    [InlineData(46, 0, 1)]
    [InlineData(135, 0, 1)]
    [InlineData(136, -1, 0)]
    [InlineData(225, -1, 0)]
    [InlineData(226, 0, -1)]
    [InlineData(314, 0, -1)]
    [InlineData(315, 1, 0)]
    public void ThePadsSectorsMeetAtTheDiagonals(int degrees, int x, int y)
    {
        // Angles are cut off towards the right, so each is taken a little beyond its whole degree.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees + (degrees < 180 ? 0.1f : -0.1f)));
        Assert.Equal(new Vector2(x, y), DpadController.SectorOf(new Vector2(cos, sin) * 50));
    }

    [Fact]
    public void AScriptedWalkIgnoresTheKeysAndEndsAtItsPoint()
    {
        StandAt(Street);
        var goal = Ann.GetColliderCenter() - new Vector2(0, 3 * Tile);
        Push(new UnitCutSceneMove { posX = (int)goal.X, posY = (int)goal.Y, speed = 90 });
        Hold(Key.Up, 0.5);
        // Three tiles, 96 pixels, take a little over a second at speed 90, so 1.5 seconds in all
        // are enough.
        Pass(1);
        Assert.InRange(Vector2.Distance(Ann.GetColliderCenter(), goal), 0, Step);

        Hold(Key.Up, 0.1);
        Assert.True(Ann.GetColliderCenter().Y > goal.Y + Step);
    }

    [Fact]
    public void BeingPlacedInMidWalkIsConfirmedAndTheWalkGoesOn()
    {
        StandAt(Street);
        Post(InputEvent.KeyDown(Key.Down));
        Pass(0.3);
        Server.Teleport("Ann", Town, InTown(23, 27));
        Pass(0.5);
        Post(InputEvent.KeyUp(Key.Down));

        // Single demands exactly one confirming move, and it must carry the height at which the
        // server put her.
        Assert.Equal(InTown(23, 27).Y, Moves.Single(move => move.fixPosition).posY);
        // She is more than a tile below the landing place, so the held key went on working without
        // being pressed again.
        Assert.True(OnServer.Y < InTown(23, 28).Y);
    }
}
