namespace Orvane.Tests;

/// <summary>
/// How the walks of others look over a line with 100 ms of jitter, on which one packet in twenty is 150 ms later still.
/// </summary>
public sealed class WatchingJourneys : WalkJourney
{
    const long Twin = 9000;

    readonly List<string> backwards = [];
    readonly Dictionary<MovableUnit, (Vector2 Place, Vector2 Facing)> watched = [];
    float longest, walked;

    [Fact]
    public void StrollersNeverJumpOrSlideBack()
    {
        StandAt(InTown(23, 20));
        using var crowd = new Crowd(Server, 8);
        Watch([.. crowd.Walkers.Select(walker => walker.Me!.id)]);
        Pass(4);
        SavePicture("noon");
        DayNightCycle.Get()!.SetSeconds(0);
        Pass(4);
        SavePicture("night");
        Pass(52);

        AssertSmooth(leastWalked: 8 * 50 * 120);
    }

    // A player at the keys taps, turns about, bumps into things and slides round corners, as no stroller does.
    [Fact]
    public void NeitherDoesSomebodyWhoWalksAsAnnDoes()
    {
        StandAt(InTown(23, 24));
        Push(new UnitJoined { unit = Stranger(Twin, unit => unit.posX = OnServer.X) });
        Watch([Twin]);
        Server.Received += record =>
        {
            if (record is not UnitMove2 move)
                return;
            move.unitID = Twin;
            Server.Push("Ann", move);
            move.unitID = Ann.gs_id;
        };

        var random = new Random(5);
        var home = Ann.gs_position;
        for (double end = Time.Now + 60; Time.Now < end;)
        {
            var away = Ann.gs_position - home + new Vector2(random.Next(-150, 150), random.Next(-100, 100));
            Hold(KeyTowards(-away), random.NextDouble() * 0.8);
            Frames(random.Next(3) == 0 ? random.Next(30) : 0);
        }
        Pass(1);

        AssertSmooth(leastWalked: 3000);
        Assert.InRange(Vector2.Distance(Scene.GetUnitByID(Twin)!.gs_position, Ann.gs_position), 0, 2 * Step);
    }

    protected override void Frame()
    {
        base.Frame();
        foreach (var (unit, (place, facing)) in watched)
        {
            var step = unit.gs_position - place;
            longest = Math.Max(longest, step.Length());
            walked = walked + step.Length();

            // In the frame of a turn, part of the step still belongs to the old direction.
            if (Math.Max(Vector2.Dot(step, facing), Vector2.Dot(step, unit.gs_direction)) < -0.01f)
                backwards.Add($"{step} facing {unit.gs_direction} in frame {Time.FrameCount}");
            watched[unit] = (unit.gs_position, unit.gs_direction);
        }
    }

    void Watch(long[] ids)
    {
        Server.Switches.Jitter = 0.1;
        Server.Switches.Hiccup = 0.15;
        WaitUntil(() => ids.All(id => Scene.GetUnitByID(id) != null));
        Pass(1);
        foreach (var unit in ids.Select(id => Scene.GetUnitByID(id)!))
            watched[unit] = (unit.gs_position, unit.gs_direction);
    }

    void AssertSmooth(float leastWalked)
    {
        Assert.True(walked > leastWalked, $"They walked only {walked}.");
        Assert.InRange(longest, Step * 0.9f, Step * 1.6f);
        Assert.Empty(backwards);
    }
}
