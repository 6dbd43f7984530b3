/*
 * Checks following, shared targets and spoils in a party that exists only on the client. JoinParty
 * pushes the leader as a stranger and writes the party straight into Ann's player, so it has to
 * come after EnterAs. The monsters, by contrast, are spawned by the server. Since nobody steers
 * the leader, the tests change its state and the party's target by hand.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>Ann follows a leader of whom only her client knows.</summary>
public sealed class FollowJourneys : FightJourney
{
    const long LeaderID = 901;

    [Fact]
    public void SheWalksBehindTheLeaderAndTakesItsTargetUntilSheStopsFollowing()
    {
        Server.Switches.AreMonstersPeaceful = true;
        EnterAs(Job.WARRIOR);
        // Without a party the button only gives a hint, so this has to be tried before JoinParty.
        Scene_Game.OnToggleFollow();
        WaitFor("Join a party");

        var monster = Spawn();
        var start = Ann.gs_position;
        JoinParty(isLeaderOnline: true);
        // The mode is set to a known value first, so that the toggle after it can only switch
        // following on.
        Scene_Game.SetFollow(FollowMode.DISABLED, verbose: false, forced: true);
        Scene_Game.OnToggleFollow();
        WaitFor("You follow the leader");
        // The leader stands 64 and two tiles to the right of her, so she passes the two-tile mark
        // on her way and then has to come to rest.
        WaitUntil(() => Ann.gs_position.X > start.X + 2 * Tile && !Ann.HasState(UnitState.RUNNING));
        Assert.True(Ann.HasState(UnitState.FOLLOWING));

        // The party's record and her group target are both set, as no server passes on the
        // leader's choice here.
        Me.gs_tparty!.attack_unit_id = monster.gs_id;
        Ann.SetGroupTarget(monster.gs_id);
        Assert.Equal(monster, Ann.GetAttackTarget());

        Scene_Game.OnToggleFollow();
        Ann.SetManualTargetUnit(Ann);
        Assert.Equal((false, true), (Ann.HasState(UnitState.FOLLOWING), monster.GetTileMarkActive()));
    }

    [Fact]
    public void SheTakesHerSpoilsBeforeSheWalksOnAfterTheLeader()
    {
        Server.Switches.AreMonstersPeaceful = true;
        EnterAs(Job.WARRIOR);
        JoinParty(isLeaderOnline: true);
        Scene_Game.SetFollow(FollowMode.ENABLED, verbose: false, forced: true);
        Scene_Game.OnToggleAuto();
        var leader = Scene.GetUnitByID(LeaderID)!;
        // The leader counts as fighting until the foe has fallen. Once that state is taken away,
        // following would draw her on, and the spoils have to come first.
        leader.AddState(UnitState.ATTACKING);
        var foe = Spawn();
        // A fallen foe may already have left the scene or may still lie there dead, and both
        // count.
        WaitUntil(() => Scene.GetUnitByID(foe.gs_id) == null || foe.gs_tunit is { dead: true }, 20);
        leader.RemoveState(UnitState.ATTACKING);
        Pass(5);

        Assert.NotEmpty(Received.OfType<RequestGetDropItem>());
        Assert.DoesNotContain(Scene.DropItems, static drop => drop.IsActive);
    }

    [Fact]
    public void AnOfflineLeaderCannotBeFollowed()
    {
        EnterAs(Job.WARRIOR);
        JoinParty(isLeaderOnline: false);
        Scene_Game.SetFollow(FollowMode.ENABLED, verbose: true, forced: true);
        WaitFor("is offline");
        Assert.Equal(FollowMode.BUTTON_OFF, Scene_Game.GetFollow());
    }

    void JoinParty(bool isLeaderOnline)
    {
        var leader = Stranger(LeaderID);
        leader.posX += 2 * Tile;
        leader.dirX = 1;
        leader.dirY = 0;
        Push(new UnitJoined { unit = leader });
        // The map, server and channel are Ann's own, so being online is the only thing in which
        // the two kinds of leader differ.
        var whereabouts = new TPlayerParty
        {
            isOnline = isLeaderOnline,
            map_id = Meadow,
            server_id = Me.gs_loginResult.server!.id,
            room_channel_id = Room.troom.roomChannelID,
        };
        Me.gs_tparty = new TParty
        {
            master_player_id = LeaderID,
            players = { new TPlayer { id = LeaderID, party = whereabouts }, new TPlayer { id = Me.gs_id } },
        };
    }
}
