/*
 * Watches eight walking players for a minute, with an even and with a disturbed connection, and
 * measures how they move on Ann's screen. Each frame compares a unit's position with the one
 * before, which yields the longest step, the whole distance and any steps against the facing.
 */
namespace Orvane.Tests;

public sealed class WatchingJourneys : WalkJourney
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.1, 0.15)]
    public void AnotherPlayerNeverJumpsOrSlidesBack(double jitter, double hiccup)
    {
        StandAt(InTown(23, 20));
        using var crowd = new Crowd(Server, 8);
        (Server.Switches.Jitter, Server.Switches.Hiccup) = (jitter, hiccup);
        long[] ids = [.. crowd.Walkers.Select(walker => walker.Me!.id)];
        WaitUntil(() => ids.All(id => Scene.GetUnitByID(id) != null));
        Pass(1);

        var units = ids.Select(id => Scene.GetUnitByID(id)!).ToList();
        var (longest, walked, backwards) = (0f, 0f, new List<string>());
        for (int frame = 0; frame < 60 * Stage.MostFramesPerSecond; frame++)
        {
            var before = units.ConvertAll(unit => (unit.gs_position, unit.gs_direction));
            Frame();
            foreach (var (unit, (place, facing)) in units.Zip(before))
            {
                var step = unit.gs_position - place;
                (longest, walked) = (Math.Max(longest, step.Length()), walked + step.Length());

                // In the frame of a turn, part of the step still belongs to the old direction.
                if (Math.Max(Vector2.Dot(step, facing), Vector2.Dot(step, unit.gs_direction)) < -0.01f)
                    backwards.Add($"{step} facing {unit.gs_direction} in frame {frame}");
            }
        }
        SavePicture($"{jitter}");

        // For eight units this asks for more than 48,000, that is 120 a second during 50 of the 60
        // seconds.
        Assert.True(walked > units.Count * 50 * 120, $"They walked only {walked}.");
        Assert.InRange(longest, Step * 0.9f, Step * 1.6f);
        Assert.Empty(backwards);
    }
}
