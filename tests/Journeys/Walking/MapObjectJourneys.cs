/*
 * Checks how map objects sent by the server act on a walking player: a wall, a level barrier and a
 * capture point. Each test starts at Street, pushes messages, then holds keys or lets time pass
 * and reads Ann's position, the renderer or the messages the server received. Across places an
 * object over the way down.
 */
namespace Orvane.Tests;

/// <summary>What the server puts into Ann's way, two tiles down the street.</summary>
public class MapObjectJourneys : WalkJourney
{
    static readonly Vector2 Street = InTown(23, 14), Ahead = InTown(23, 16);

    public MapObjectJourneys() => StandAt(Street);

    [Theory]
    [InlineData("WALL_1")]
    [InlineData("@WALL_1")]
    public void AWallThatComesDuringALoadHoldsUntilTheServerOpensIt(string name)
    {
        // Both messages go out in one push, so the wall arrives while the field is still loading
        // and must survive that load.
        Push(Welcome(Town), Across(new TMapObject { name = name }));
        WaitForField();
        Hold(Key.Down, 1.5);
        Assert.InRange(Ann.gs_position.Y, Ahead.Y, Street.Y - Step);

        Push(new MapObjectCollisionUpdated { name = name, collideTo = 0 });

        HoldUntil(Key.Down, () => Ann.gs_position.Y < Ahead.Y - Tile);
    }

    [Fact]
    public void ABarrierGoesWhenThePlayerReachesItsLevel()
    {
        Push(Across(new TMapObject { name = "prop_oak.txt", check_condition_type = "LEVEL", check_condition_value = "5" }));
        var barrier = Assert.Single(Scene.terrain.GetConditionMapObjectsByType(MapConditionType.LEVEL)!).spriteRenderer!;
        Assert.True(barrier.Enabled);

        // The level is raised on a clone, so the barrier can only react to the pushed message and
        // not to a change in the client's own record.
        var record = ProtoBuf.Serializer.DeepClone(Me.gs_tplayer!);
        record.@public!.level = 5;
        Push(new PlayerUpdated { player = record });

        WaitUntil(() => !barrier.Enabled, 0.1);
    }

    [Fact]
    public void APointIsCapturedByWalkingInAndAgainWhenItIsRenewedUnderThePlayer()
    {
        Server.Switches.Ignore<MapObjectCaptured>();
        var point = new SpawnObject { id = 7, type = (int)MapSpawnObjectType.CAPTURE, posX = Ahead.X, posY = Ahead.Y - Tile };
        point.args.Add("1");
        Push(point);
        Pass(1.5);
        Assert.Empty(Received.OfType<MapObjectCaptured>());

        HoldUntil(Key.Down, () => Ann.gs_position.Y <= Ahead.Y);
        Pass(1.5);
        Assert.Equal(7, Assert.Single(Received.OfType<MapObjectCaptured>()).object_id);

        Push(point);
        Pass(1.5);
        Assert.Equal(2, Received.OfType<MapObjectCaptured>().Count());

        // Removal after 0.5 seconds comes before the capture is due, so the count stays at two.
        Push(point);
        Pass(0.5);
        Push(new RemoveSpawnedObject { id = 7 });
        Pass(1.5);
        Assert.Equal(2, Received.OfType<MapObjectCaptured>().Count());
    }

    /// <summary>
    /// Changes the object it is given: four tiles wide and one high, from column 22 in row 16.
    /// </summary>
    static FieldUpdated Across(TMapObject thing)
    {
        thing.x = 22 * 32;
        thing.y = 16 * 32;
        thing.width = 128;
        thing.height = 32;
        return new FieldUpdated { field = new TField { objects = { thing } } };
    }
}
