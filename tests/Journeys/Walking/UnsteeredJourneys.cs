/*
 * Checks movement that the player does not steer: scripted walks, routes round a blocker, being
 * put elsewhere, and falling. The tests push server messages or start a route, let time pass, and
 * compare Ann's place with the goal or with where she lay. Several then hold a key to see that
 * control has come back.
 */
using ProtoBuf;

namespace Orvane.Tests;

/// <summary>What Ann's unit does, and what befalls it, without the player's doing.</summary>
public sealed class UnsteeredJourneys : WalkJourney
{
    static readonly Vector2 Street = InTown(23, 14);

    [Fact]
    public void AScriptedWalkIgnoresTheKeysAndGivesThemBackOnArrival()
    {
        StandAt(Street);
        var goal = Ann.GetColliderCenter() + new Vector2(Tile, -2 * Tile);
        Push(new UnitCutSceneMove { posX = (int)goal.X, posY = (int)goal.Y, speed = 100 });
        Hold(Key.Up, 0.5);
        Pass(2);
        Assert.Equal(0, Ann.gs_state);
        Assert.InRange(Vector2.Distance(goal, Ann.GetColliderCenter()), 0, Tile / 2);
        // The goal was two tiles below the street, so passing Street.Y again takes a real walk up
        // and not a single step.
        HoldUntil(Key.Up, () => OnServer.Y > Street.Y);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(0, -1)]
    [InlineData(1, 0, true)]
    public void InAZodiacBattleAWalkStepsAroundWhoeverBlocksIt(int x, int y, bool isUnderAWall = false)
    {
        var way = new Vector2(x, y);
        var middle = isUnderAWall ? InTown(34, 22) : InTown(23, 18);
        // Ann starts one tile before the middle and the goal lies one tile beyond it. For a way of
        // (1, 0) in row 18 that is column 22 to 24, with the blocker on 23.
        StandAt(middle - way * Tile);
        // The mode is changed on a copy, which is then handed in as a newly joined room.
        var room = Serializer.DeepClone(Room.troom);
        room.mode = Room.Mode.ZODIAC_BATTLE;
        Shell.HandleJoinedRoom(new JoinRoom { room = room });
        var npc = Serializer.DeepClone(Scene.unitList.First(unit => unit.gs_tunit!.dataID == 151).gs_tunit!);
        npc.id = 9000;
        npc.posX = (int)middle.X;
        npc.posY = (int)middle.Y;
        Push(new UnitJoined { unit = npc });
        Pass(1);

        var goal = Ann.GetColliderCenter() + way * 2 * Tile;
        var blocker = Scene.GetUnitByID(npc.id)!;
        // The path is found while the tile is still free.
        Room.MarkTileOccupied(blocker.GetTileX(), blocker.GetTileY(), null);
        NavigationManager.Get().StartNavigationToPosition(goal, true, null);
        // Taking the tile only now makes the finished path lead straight into the blocker.
        // Otherwise the search could avoid it, and STUCK would never be seen.
        Room.MarkTileOccupied(blocker.GetTileX(), blocker.GetTileY(), blocker);
        WaitUntil(() => Ann.HasState(UnitState.STUCK), 1);
        WaitUntil(() => !Ann.IsAutoMoving);
        Assert.InRange(Vector2.Distance(goal, Ann.GetColliderCenter()), 0, Tile / 2);
    }

    [Fact]
    public void WhoIsPutElsewhereOnTheWayWalksOnToTheGoal()
    {
        StandAt(Street);
        List<bool> outcomes = [];
        NavigationManager.Get().StartNavigationToPosition(InTown(40, 22), true, outcomes.Add);
        Pass(1);
        // The server moves her in mid-walk, so the path found at the start no longer fits where
        // she stands.
        Server.With("Ann", static ann => ann.Place(InTown(14, 26)));

        WaitUntil(() => outcomes.Count > 0, 20);
        Assert.Equal([true], outcomes);
    }

    [Fact]
    public void AWalkToThePortalInWhichSheStandsLeadsThroughIt()
    {
        StandAt(InTown(14, 18));
        // The refusal is what lets her stay standing inside the portal. It is lifted before the
        // route begins, which must then touch the door anew: two touches in all.
        Server.Switches.Refuse<MapObjectTouched>();
        HoldUntil(Key.Up, () => Received.OfType<MapObjectTouched>().Any());
        Pass(1.5);
        Server.Switches.Refusals.Clear();

        NavigationManager.Get().StartNavigationToMap(Inn, NavigationManager.StartType.MAP, null, null, false);
        WaitForField();
        Pass(0.5);
        var arrival = Ann.gs_position;
        Assert.Equal((Inn, 2), (Server.MapOf("Ann"), Received.OfType<MapObjectTouched>().Count()));
        Pass(1);
        // The route ends with the arrival; she must not walk on or go back through the door.
        Assert.Equal(arrival, Ann.gs_position);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFallenLieStillUntilTheyRise(bool isPushed)
    {
        StandAt(Street);
        Hold(Key.Down, 0.2);
        // In this case the fall arrives while the push is still running.
        if (isPushed)
            Push(new UnitPushed { unitID = Ann.gs_id, posX = Street.X, posY = Street.Y - 64, time = 0.4f });
        var fallen = Server.UnitOf("Ann");
        fallen.dead = true;
        fallen.hp = 0;
        fallen.moveEnabled = false;
        Push(new UnitUpdated { unit = fallen });
        Pass(1);
        // Taken a second after the fall, when the push of 0.4 seconds is over, so any later change
        // would come from the key.
        var place = Ann.gs_position;
        Hold(Key.Down, 0.5);
        Assert.Equal(place, Ann.gs_position);

        Push(new UnitUpdated { unit = Server.UnitOf("Ann"), fix_position = true });
        HoldUntil(Key.Down, () => OnServer.Y < place.Y - Tile);
    }
}
