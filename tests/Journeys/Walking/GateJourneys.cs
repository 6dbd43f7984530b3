using ProtoBuf;

namespace Orvane.Tests;

/// <summary>The named places that are more than a plain portal.</summary>
public sealed class GateJourneys : WalkJourney
{
    const string WorldMap = "The world map", LeavePremium = "Leave the premium area?";

    static readonly Vector2 Street = InTown(23, 14), BeforeTheInn = InTown(14, 18);

    [Theory]
    [InlineData(Town, -16)]
    [InlineData(Town, 16)]
    [InlineData(OtherTown, -16)]
    [InlineData(OtherTown, 16)]
    public void TheTownGateAnswersBeforeItStopsThePlayer(int mapID, float aside)
    {
        EnterWorld(mapID: mapID);
        var sign = Scene.terrain.GetMapObject("@WORLD")!.Position2D;
        Server.Teleport("Ann", mapID, sign + new Vector2(aside, -3 * Tile));
        Pass(3);
        Assert.False(Sees(WorldMap));

        HoldUntil(Key.Up, () => Ann.HasState(UnitState.STUCK));
        WaitFor(WorldMap, 0.1);
        Assert.InRange(Ann.gs_position.Y, sign.Y - Tile, sign.Y + Tile / 2);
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
        Assert.True(MyGameManager.Get().isLoading);
        if (status != null)
            WaitFor("That did not work");
        WaitUntil(() => !MyGameManager.Get().isLoading, status == null ? Client.ReplySeconds + 1 : 1);

        HoldUntil(Key.Up, () => OnServer.Y > Street.Y);
        Assert.Equal(tag, Assert.Single(Received.OfType<RequestJoinRoom>()).tag);
        Assert.Empty(Received.OfType<MapObjectTouched>());
    }

    [Fact]
    public void APremiumRoomIsLeftOnlyAfterAYes()
    {
        StandAt(BeforeTheInn);
        var room = Serializer.DeepClone(Room.troom);
        room.isPremium = true;
        room.untilAt = (int)GameTime.Get().NowSeconds + 600;

        // The starter maps are all of one group; a map that nobody knows is of none.
        room.mapID = 9;
        Push(new RoomUpdated { room = room });

        HoldUntil(Key.Up, () => Sees(LeavePremium));
        Pass(0.5);
        Click("Cancel");
        HoldUntil(Key.Down, () => Ann.gs_position.Y <= BeforeTheInn.Y);
        Assert.Empty(Received.OfType<MapObjectTouched>());

        HoldUntil(Key.Up, () => Sees(LeavePremium));
        Click("OK");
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
        var leaves = new SceneObject("Sprite", bush).Add<Animator>();
        leaves.Controller = new AnimatorController().With(AnimatorParameterKind.Bool, "Touch");

        HoldUntil(Key.Down, () => leaves.GetBool("Touch"));
        HoldUntil(Key.Up, () => !leaves.GetBool("Touch"));
        Frame();
        Assert.Equal("Reaction", Assert.Single(Received.OfType<MapObjectTouched>()).name);
        Assert.Equal("Reaction", Assert.Single(Received.OfType<MapObjectDetouched>()).name);
    }
}
