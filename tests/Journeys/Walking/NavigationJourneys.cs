/*
 * Drives the NavigationManager through whole walks: to persons, maps, positions and a party
 * leader, over portals and round walls. A test starts a route, waits on simulated play until it
 * ends, then compares Ann's place on the client or server. Routes started with outcomes.Add report
 * their end into the shared outcomes list, true for arrival and false for a walk given up. WalkTo
 * empties that list first, because one test runs many routes in a row.
 */
using Orvane.Formats;
using static Orvane.NavigationManager;

namespace Orvane.Tests;

public sealed class NavigationJourneys : WalkJourney
{
    const int Innkeeper = 201;
    const double LongWalk = 120;

    readonly List<bool> outcomes = [];

    static NavigationManager Navigation => NavigationManager.Get();

    [Fact]
    public void EveryPersonAndEveryMapCanBeWalkedToInTurn()
    {
        EnterWorld();
        Command("//level 50");
        foreach (var map in MapsToWalkTo)
        {
            // Each walk sets out from where the last one ended, so the order of maps and persons
            // decides which ways are tried.
            foreach (int person in ResourceManager.Get().GetLazyMapByID(map.id)!.npcList)
            {
                Navigation.StartNavigationToNPC(person, filterMapID: map.id);
                // Three things must hold at once: the person is on the current map, the navigation
                // target is cleared (a negative ID), and Ann stands within approach. Standing near
                // somebody while the route still runs is not enough.
                WaitUntil(() => Scene.GetNPCByDataID(person) is { } unit && Navigation.GetNavigationTarget().ID < 0
                    && IsWithinApproach(Ann.gs_position, unit.gs_position), LongWalk, $"Person {person} was not reached");
            }

            WalkTo(map.id, PlaceNames.Home);
            Assert.Equal(map.id, Server.MapOf("Ann"));
            Assert.True(IsWithinApproach(OnServer, Scene.terrain.GetObjectPosition(PlaceNames.Home)!.Value));
        }
    }

    [Fact]
    public void AWalkOverThreeMapsCountsDownAndEndsInATalk()
    {
        EnterWorld();
        Command($"//go {Village}");
        WaitForField();

        Assert.True(Navigation.StartNavigationToNPC(Innkeeper));
        Navigation.CalculateAutoMovingDistance(Inn, Innkeeper);
        // The list gets four readings: one at the start and one on each of the three maps that
        // follow.
        List<int> distances = [Navigation.GetLeftDistanceToTarget()];
        foreach (int mapID in (int[])[Meadow, Town, Inn])
        {
            // The map ID alone would not do, since the terrain must also be loaded before the
            // remaining distance is read.
            WaitUntil(() => Scene.terrain is { Loaded: true } terrain && terrain.resMap!.id == mapID, LongWalk, "No next map");
            Pass(0.5);
            distances.Add(Navigation.GetLeftDistanceToTarget());
        }
        WaitUntil(() => Received.OfType<UnitTouched>().Any(touch => touch.click), 20, "Nobody was spoken to");

        // Sorting and removing duplicates leaves the list unchanged only if every reading is
        // smaller than the one before. Readings of 140, 90, 90, 10 would shrink to three entries
        // and fail.
        Assert.Equal(distances.OrderDescending().Distinct(), distances);
        Assert.InRange(distances[0], 120, 160);
        Assert.InRange(distances[^1], 5, 15);
    }

    [Fact]
    public void WhoComesFromBehindStepsToThePersonsSideAndTurnsToThem()
    {
        const int Farmer = 208;
        StandAt(InTown(12, 27));

        Assert.True(Navigation.StartNavigationToNPC(Farmer));
        WaitUntil(() => Received.OfType<UnitTouched>().Any(touch => touch.click), 20, "Nobody was spoken to");

        var way = Scene.GetNPCByDataID(Farmer)!.gs_position - Ann.gs_position;
        // Hardly any difference in height means that Ann stands to the left or right of the
        // person, and her look must then be purely horizontal, towards them.
        Assert.InRange(Math.Abs(way.Y), 0, Tile / 2);
        Assert.Equal(new Vector2(Math.Sign(way.X), 0), Ann.gs_lookAt);
    }

    [Fact]
    public void ADirectionKeyTakesTheWalkOverForGood()
    {
        EnterWorld();
        Navigation.StartNavigationToMap(Village, StartType.MAP, null, outcomes.Add, false);
        Pass(1);

        float before = Ann.gs_position.X;
        // Eight pixels to the left prove that the key steers, whichever way the route was leading.
        HoldUntil(Key.Left, () => Ann.gs_position.X < before - 8);
        // The change of map gives a route that was only paused the chance to resume. The single
        // false shows that it was ended once and not taken up again.
        Command($"//go {Meadow}");
        WaitForField();
        Pass(1);

        Assert.False(Ann.IsAutoMoving);
        Assert.Equal([false], outcomes);
    }

    [Fact]
    public void AWalkToWhatLiesBehindAClosedWallStopsThereAndSaysSo()
    {
        EnterWorld();
        Command($"//go {Barrow} 23 9");
        WaitForField();
        var wall = Scene.terrain.GetObjectPosition("WALL_1")!.Value;

        // Up is positive Y, so the goal lies four tiles beyond the wall, and the last assertion
        // expects Ann on the tile just below it.
        Navigation.StartNavigationToPosition(wall + new Vector2(0, 4 * Tile), true, outcomes.Add);

        WaitFor("The way is blocked.");
        Assert.Equal([false], outcomes);
        Assert.Equal(Scene.terrain.ConvToTilePos(wall - new Vector2(0, Tile)), Scene.terrain.ConvToTilePos(Ann.gs_position));
    }

    [Fact]
    public void AWallThatClosesOnTheWayIsWalkedAround()
    {
        StandAt(InTown(30, 22));
        var goal = InTown(40, 22);
        Navigation.StartNavigationToPosition(goal, true, outcomes.Add);
        // The wall covers rows 21 and 22 of column 35, right across the straight way along row 22.
        // It is added after the walk has begun, so the route has to change while under way. The
        // object must exist before the message that closes it by name.
        Scene.terrain.AddMapObject(new TMapObject { name = "WALL_9", x = 35 * 32, y = 21 * 32, width = 32, height = 64 }, null);
        Push(new MapObjectCollisionUpdated { name = "WALL_9", collideTo = -1 });

        WaitUntil(() => outcomes.Count > 0, 10, "The walk did not end");

        Assert.Equal([true], outcomes);
        Assert.True(Ann.IsOn(goal, checkOnlyTile: true));
    }

    [Fact]
    public void APortalThatRefusesEndsTheRoute()
    {
        EnterWorld();
        // The refused touch means that the first portal never opens, so the route has to end with
        // false instead of waiting there.
        Server.Switches.Refuse<MapObjectTouched>();
        Navigation.StartNavigationToMap(Inn, StartType.MAP, null, outcomes.Add, false);

        WaitUntil(() => outcomes.Count > 0, 20, "The route was kept");

        Assert.Equal([false], outcomes);
        Assert.False(Navigation.IsNavigating());
    }

    [Fact]
    public void AWalkAfterTheLeaderGoesOnToTheirNextMapAndWaitsThereUntilTheyAreSeen()
    {
        StandAt(InTown(30, 22));
        var leader = Stranger(77, unit => unit.posX += 8 * Tile);
        // The party keeps a reference to this record. Setting map_id on it later is how the test
        // lets the leader move to another map without a further message.
        var whereabouts = new TPlayerParty { map_id = Town };
        Push(new UnitJoined { unit = leader });
        Pass(0.5);
        Me.gs_tparty =
            new TParty { id = 5, master_player_id = leader.playerID, players = { new() { id = 77, party = whereabouts } } };

        Assert.True(Navigation.BeginNavigationToPartyMaster());
        WaitUntil(() => IsWithinApproach(Ann.gs_position, new(leader.posX, leader.posY)), 10, "The leader was not reached");
        whereabouts.map_id = Meadow;

        WaitUntil(() => Server.MapOf("Ann") == Meadow, 20, "The leader was not followed");
        WaitForField();
        // Ann is on the leader's map but no unit of theirs is there yet. The route must outlast
        // these four seconds, or the walk to the leader below would not happen.
        Pass(4);
        leader = Stranger(77, unit => unit.posY += 6 * Tile);
        Push(new UnitJoined { unit = leader });
        WaitUntil(() => IsWithinApproach(Ann.gs_position, new(leader.posX, leader.posY)), 10, "The leader was not reached there");

        Push(new UnitLeft { unitID = leader.id });
        WaitFor("The leader is nowhere to be seen", 20);
        Assert.False(Navigation.IsNavigating());
    }

    [Fact]
    public void AFollowerLinesUpBehindTheLeaderAndFollowsThroughAPortal()
    {
        StandAt(InTown(30, 22));
        // The leader faces right, so "behind" is to the left, at smaller columns.
        var leader = Stranger(77, unit => (unit.posX, unit.dirX, unit.dirY) = (InTown(38, 22).X, 1, 0));
        Push(new UnitJoined { unit = leader });
        Pass(0.5);
        var whereabouts = new TPlayerParty
        {
            isOnline = true,
            map_id = Town,
            room_id = Room.id,
            room_channel_id = Room.troom.roomChannelID,
            server_id = Me.gs_loginResult.server!.id,
        };
        Me.gs_tparty = new TParty { id = 5, master_player_id = 77 };
        // Ann is third in the list, after the leader and player 78. She is expected two tiles
        // behind the leader: column 38 - 2 = 36.
        Me.gs_tparty.players.AddRange(
            [new() { id = 77, party = whereabouts }, new() { id = 78 }, new() { id = Me.gs_id }]);

        Scene_Game.SetFollow(FollowMode.ENABLED, verbose: false, forced: true);
        Pass(3);
        Assert.False(Ann.IsAutoMoving);
        Assert.Equal(Scene.terrain.ConvToTilePos(InTown(36, 22)), Scene.terrain.ConvToTilePos(Ann.GetColliderCenter()));

        whereabouts.map_id = Village;
        WaitUntil(() => Server.MapOf("Ann") == Village, LongWalk, "The leader was not followed");
    }

    void WalkTo(int mapID, string place)
    {
        outcomes.Clear();
        Shell.HideAllPopups();
        // The wait is skipped when no route is started, so callers must check the place
        // themselves. A false outcome does not end the wait; it runs into the time limit.
        if (Navigation.StartNavigationToMap(mapID, StartType.MAP, place, outcomes.Add, false))
            WaitUntil(() => outcomes.Contains(true), LongWalk, $"{place} of map {mapID} was not reached");
    }
}
