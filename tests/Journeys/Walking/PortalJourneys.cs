/*
 * Walks Ann through doors between maps and checks what happens when a door opens, refuses, stays
 * silent or the connection drops. The tests steer with keys, then compare her place on the client
 * with the server's and count the touch messages. Most begin just below the inn's door in town.
 */
namespace Orvane.Tests;

public sealed class PortalJourneys : WalkJourney
{
    static readonly Vector2 BeforeTheInn = InTown(14, 18);

    [Fact]
    public void ThreePortalsInARowAndBack()
    {
        EnterWorld(mapID: Inn);
        foreach (int mapID in new[] { Town, Meadow, Barrow, Meadow, Town, Inn })
        {
            WalkThrough(mapID);
            SavePicture($"{mapID}");
            Assert.False(Sees("One moment"));
            Assert.Equal(OnServer, Ann.gs_position);
        }
        // Six doors and six messages: arriving beside a door must not set it off again.
        Assert.Equal(6, Received.OfType<MapObjectTouched>().Count());
    }

    [Fact]
    public void AKeyThatIsHeldCarriesOnBehindTheDoor()
    {
        StandAt(BeforeTheInn);
        Post(InputEvent.KeyDown(Key.Up));
        WaitForField();
        var arrival = Ann.gs_position;
        Pass(0.5);
        Assert.True(Ann.gs_position.Y > arrival.Y + Tile);
    }

    [Theory]
    [InlineData(StatusCode.FAILED)]
    [InlineData(StatusCode.SUCCESS)]
    [InlineData(null)]
    public void AfterADoorThatRefusesStaysSilentOrLeadsNowhereThePlayerWalksOn(int? answer)
    {
        StandAt(BeforeTheInn);
        // The late answer leaves time to see that Ann already stands still, and that the server
        // knows it, before any reply comes.
        Server.Switches.Delay = 1;
        Server.Switches.Refusals[Packet.Type.MapObjectTouched] = answer;
        HoldUntil(Key.Up, () => Received.OfType<MapObjectTouched>().Any());
        Assert.Equal((0, Ann.gs_position), (Moves[^1].state, OnServer));
        if (answer == StatusCode.FAILED)
            WaitFor("That did not work");

        // A refusal frees her at once. Without a useful answer only the client's own time limit
        // does, so the wait is ReplySeconds plus two.
        HoldUntil(Key.Down, () => OnServer.Y < BeforeTheInn.Y, answer == StatusCode.FAILED ? 2 : Client.ReplySeconds + 2);
        Assert.Equal(Town, Server.MapOf("Ann"));
        Assert.Equal("@WARP_1201", Assert.Single(Received.OfType<MapObjectDetouched>()).name);
    }

    [Fact]
    public void APortalWhoseConditionIsNotMetSaysSoAndAsksNobody()
    {
        StandAt(InTown(23, 14));
        var gate = new TMapObject { name = "@WARP_1301", x = 22 * 32, y = 16 * 32, width = 128, height = 32 };
        gate.check_condition_type = "LEVEL";
        gate.check_condition_value = "30";
        Scene.terrain.AddMapObject(gate, null);
        Hold(Key.Down, 0.6);
        WaitFor("level 30");
        Assert.Empty(Received.OfType<MapObjectTouched>());
    }

    [Fact]
    public void AfterAWalkAndALostConnectionSheStandsWhereSheStoppedAndWalksOn()
    {
        StandAt(BeforeTheInn);
        Hold(Key.Right, 1.3);
        var stood = Ann.gs_position;

        Server.Stop();
        WaitFor("Reconnecting");
        // Keys held while the server is away must not move her, or the two positions would differ
        // after the return.
        Hold(Key.Right, 2.8);
        SavePicture("away");
        Server.Start();
        WaitForField();
        WaitUntilGone("Reconnecting");
        Assert.Equal((stood, stood), (Ann.gs_position, OnServer));

        Hold(Key.Left, 1);
        Assert.True(OnServer.X < stood.X - 3 * Tile);
    }
}
