/*
 * Walks Ann with the keys into gates, doors, rooms and bushes, and checks what she sees and what
 * the server hears. Each test places her near the object, by StandAt, EnterWorld or a teleport,
 * and then holds a key until the expected effect or a time limit. Several tests also count the
 * messages received, because an object that she keeps touching must not report itself again and
 * again.
 */
using ProtoBuf;

namespace Orvane.Tests;

/// <summary>The named places that are more than a plain portal.</summary>
public sealed class GateJourneys : WalkJourney
{
    const string WorldMap = "Choose where to travel", LeavePremium = "Leave the premium area?";

    static readonly Vector2 Street = InTown(23, 14), BeforeTheInn = InTown(14, 18);

    [Theory]
    [InlineData(Town, -16)]
    [InlineData(Town, 16)]
    [InlineData(Village, -16)]
    [InlineData(Village, 16)]
    public void TheTownGateAnswersBeforeItStopsThePlayer(int mapID, float aside)
    {
        EnterWorld(mapID: mapID);
        var sign = Scene.terrain.GetMapObject("@WORLD")!.Position2D;
        // Places her three tiles below the sign and 16 to one side, so that she meets the gate off
        // its middle.
        Server.Teleport("Ann", mapID, sign + new Vector2(aside, -3 * Tile));
        Pass(3);
        Assert.False(Sees(WorldMap));

        // Getting stuck ends the walk too, so a gate that blocks her before it answers fails at
        // the short wait below instead of at the end of a long one.
        HoldUntil(Key.Up, () => Sees(WorldMap) || Ann.HasState(UnitState.STUCK));
        WaitFor(WorldMap, 0.1);

        // The window stops her as soon as she touches the gate.
        Assert.InRange(Ann.GetColliderBounds().Top, sign.Y - Tile / 2, sign.Y);
    }

    [Fact]
    public void WhoStandsInTheGateAndWalksOnIsAnsweredAgain()
    {
        EnterWorld(mapID: Village);
        HoldUntil(Key.Up, () => Sees(WorldMap));
        Pass(0.5);
        Press(Key.Escape);
        WaitUntilGone(WorldMap);
        Pass(1);

        // She has not left the gate since the window was closed, so its answer may not depend on
        // entering it afresh.
        HoldUntil(Key.Up, () => Sees(WorldMap), 1);
    }

    [Fact]
    public void WhoLogsInInsideADoorWalksThroughIt()
    {
        StandAt(InTown(14, 16));

        HoldUntil(Key.Up, () => Server.MapOf("Ann") == Inn, 1);
    }

    [Theory]
    [InlineData(Town, Inn, 0, 1)]
    [InlineData(Inn, Town, 0, -1)]
    [InlineData(Meadow, Barrow, 0, 1)]
    [InlineData(Village, Meadow, -1, 0)]
    public void ADoorLeadsThroughAtItsPostsToo(int from, int to, int x, int y)
    {
        EnterWorld(mapID: from);
        // Swapping x and y gives the direction along the door: for a way of (0, 1) it is (1, 0),
        // for (-1, 0) it is (0, -1).
        Vector2 way = new(x, y), across = new(y, x);
        var door = Scene.terrain.GetMapObject($"@WARP_{to}")!.Get<Collider>()!.Bounds;
        float post = Math.Abs(Vector2.Dot(door.Size, across)) / 2;
        // For a door 64 wide, post is 32 and she tries it at -30, -16, 16 and 30 from its middle.
        foreach (float aside in (float[])[-post + 2, -post / 2, post / 2, post - 2])
        {
            // Taking off the collider's offset lines up her collider, not her position, with the
            // chosen spot, three tiles before the door.
            Server.Teleport("Ann", from, door.Center - Ann.GetColliderOffset() + across * aside - way * 3 * Tile);
            Pass(2);
            HoldUntil(KeyTowards(way), () => Server.MapOf("Ann") == to, 2);
            Pass(2);
        }
    }

    [Theory]
    [InlineData("CASTLE", StatusCode.FAILED)]
    [InlineData("INN_MAIN", StatusCode.FAILED)]
    [InlineData("CASTLE", null)]
    public void ADoorToARoomAsksOnceAndLetsGoWhenItStaysShut(string tag, int? status)
    {
        StandAt(Street);
        Server.Switches.Refusals[Packet.Type.RequestJoinRoom] = status;
        var door = new TMapObject { name = "@" + tag, x = 22 * 32, y = 16 * 32, width = 128, height = 32 };
        Push(new FieldUpdated { field = new TField { objects = { door } } });

        HoldUntil(Key.Down, () => Received.OfType<RequestJoinRoom>().Any());
        Assert.True(Shell.isLoading);
        if (status != null)
            WaitFor("That did not work");
        // Without a status no reply comes, so the loading screen may stay until the request times
        // out; a refusal has to clear it within a second.
        WaitUntil(() => !Shell.isLoading, status == null ? Client.ReplySeconds + 1 : 1);

        HoldUntil(Key.Up, () => OnServer.Y > Street.Y);
        // She stood at the door through the refusal and walked away from it, yet just one request
        // may have gone out.
        Assert.Equal(tag, Assert.Single(Received.OfType<RequestJoinRoom>()).tag);
        Assert.Empty(Received.OfType<MapObjectTouched>());
    }

    [Fact]
    public void APremiumRoomIsLeftOnlyAfterAYes()
    {
        StandAt(BeforeTheInn);
        // The copy keeps these changes away from the room that the scene holds until the push
        // delivers them.
        var room = Serializer.DeepClone(Room.troom);
        room.isPremium = true;
        room.untilAt = (int)GameTime.Get().NowSeconds + 600;

        // A map that nobody knows is of no group.
        room.mapID = 9;
        Push(new RoomUpdated { room = room });

        HoldUntil(Key.Up, () => Sees(LeavePremium));
        Pass(0.5);
        Click("Cancel");
        HoldUntil(Key.Down, () => Ann.gs_position.Y <= BeforeTheInn.Y);
        // After a no, the server must not even hear that she touched the door.
        Assert.Empty(Received.OfType<MapObjectTouched>());

        NavigationManager.Get().StartNavigationToMap(Inn, NavigationManager.StartType.MAP, null, null, false);
        WaitFor(LeavePremium);
        Click("Cancel");
        // A route to the inn asks the same question, and a no must also end the navigation, or it
        // would go on steering her to the door.
        WaitUntil(() => !NavigationManager.Get().IsNavigating(), 1, "The declined route was kept");
        HoldUntil(Key.Down, () => Ann.gs_position.Y <= BeforeTheInn.Y);

        HoldUntil(Key.Up, () => Sees(LeavePremium));
        Click("Leave");
        WaitForField();
        Assert.Equal(Inn, Server.MapOf("Ann"));
    }

    [Fact]
    public void AThingThatReactsStirsWhileThePlayerStandsInIt()
    {
        StandAt(Street);
        var bush = new SceneObject("Bush") { Layer = Scene_Game.layerTerrainTrigger, Position2D = InTown(23, 16) };
        bush.Add(new BoxCollider { Size = new(Tile), IsTrigger = true });
        bush.Add(new MapObjectTrigger { objectName = "Reaction" });
        // The animator sits on a child of the object with the trigger, so the reaction has to find
        // its way down to it.
        var leaves = new SceneObject("Sprite", bush).Add<Animator>();
        leaves.Controller = new AnimatorController().With(AnimatorParameterKind.Bool, "Touch");

        HoldUntil(Key.Down, () => leaves.GetBool("Touch"));
        HoldUntil(Key.Up, () => !leaves.GetBool("Touch"));
        // Gives the message about leaving a frame to arrive before the messages are counted.
        Frame();
        Assert.Equal("Reaction", Assert.Single(Received.OfType<MapObjectTouched>()).name);
        Assert.Equal("Reaction", Assert.Single(Received.OfType<MapObjectDetouched>()).name);
    }
}
