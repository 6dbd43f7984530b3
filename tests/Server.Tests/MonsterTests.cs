/*
 * Watches monsters through the eyes of one client, Ada, whose inbox collects the move records that
 * the server sends while Pass lets time run. The tests filter these records by type and check
 * their start, target and speed against the map and the units Ada knows. A last test spawns a boss
 * by command and asks for the channels before and after.
 */
namespace Orvane.Tests;

public sealed class MonsterTests : ServerTest
{
    const int Bristler = 301, Moth = 302, Duskcap = 304, Warden = 305;

    [Fact]
    public void MonstersStrollChaseAPlayerAndWalkHomeAndNeverCrossAWall()
    {
        var land = LandOf(Meadow);
        var ada = Enter("Ada", Meadow);
        var monster = ada.Units.Values.First(unit => unit.dataID == Bristler);
        Server.Teleport("Ada", Meadow, At(monster));

        Pass(180, step: 0.25);

        var strolls = ada.Inbox.OfType<UnitGoAroundMove>().ToList();
        var errands = ada.Inbox.OfType<UnitGoTargetMove>().ToList();
        Assert.Contains(strolls, stroll => stroll.positionX != stroll.targetX);
        Assert.Contains(errands, errand => Vector2.Distance(new(errand.targetX, errand.targetY), ada.Position) < 40);
        Assert.Contains(errands, errand =>
            errand.targetID == 0 && new Vector2(errand.targetX, errand.targetY) == At(ada.Units[errand.id]));
        Assert.All(strolls, stroll =>
        {
            // A stroll goes along one axis and then the other. From (0, 0) to (3, 2), moveStyle 1
            // turns at (0, 2) and another style at (3, 0); both legs must be free of walls.
            Vector2 from = new(stroll.positionX, stroll.positionY), to = new(stroll.targetX, stroll.targetY);
            Vector2 corner = stroll.moveStyle == 1 ? new(from.X, to.Y) : new(to.X, from.Y);
            Assert.True(land.CanWalk(from, corner) && land.CanWalk(corner, to));
        });
    }

    [Fact]
    public void EachKindHasAGaitOfItsOwn()
    {
        var ada = Enter("Ada", Meadow);

        Pass(30, step: 0.25);

        var strolls = ada.Inbox.OfType<UnitGoAroundMove>().Where(stroll => Legs(stroll) != Vector2.Zero)
            .ToLookup(stroll => ada.Units[stroll.id].dataID);
        // A lookup gives an empty sequence for a kind it lacks, and Assert.All passes on that, so
        // the count guards the checks below.
        Assert.Equal(3, strolls.Count);
        Assert.All(strolls[Duskcap], hop => Assert.Equal(Land.Tile, Legs(hop).Length()));
        Assert.All(strolls[Moth], flight => Assert.NotEqual(0, Legs(flight).X * Legs(flight).Y));
        Assert.All(strolls[Bristler], rush => Assert.True(rush.moveSpeed > 2 * ada.Units[rush.id].moveSpeed));
    }

    [Fact]
    public void AChannelShowsThatABossIsUp()
    {
        var ada = Enter("Ada", Meadow);
        bool HasBoss() => ada.Request<GetChannels.Result>(new GetChannels()).myChannel!.boss_spawn;
        Assert.False(HasBoss());

        Server.Command("Ada", $"//spawn {Warden}");

        Assert.True(HasBoss());
    }

    static Vector2 Legs(UnitGoAroundMove stroll) => new(stroll.targetX - stroll.positionX, stroll.targetY - stroll.positionY);
}
