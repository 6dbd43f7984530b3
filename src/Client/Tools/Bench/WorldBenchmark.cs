/*
 * Plays through a crowded world in two parts and reads the cost from world.Spent, which is set
 * back before each stretch that counts. First the player enters the large map, and the players
 * already there are made. Then more join, and the player runs among them, first to warm up and
 * then for the measured frames. The parts build on each other, so their order must stay.
 */
namespace Orvane;

/// <summary>The whole game: entering the large map among a crowd, and running through that crowd by key.</summary>
public sealed class WorldBenchmark : IBenchmark
{
    const int Entered = 100, Walking = 150;
    const int WarmUp = 1200, Measured = 1200;

    public string Name => "world";

    public IEnumerable<Figure> Measure()
    {
        using var renderer = new OffscreenRenderer();
        using var world = new CrowdedWorld(new Stage { Renderer = renderer });
        world.LogIn();
        world.Gather(Entered);
        // Leaves logging in and gathering the crowd out of the entering time.
        world.Spent = default;
        world.EnterLargeMap();
        double entering = world.Spent.Milliseconds;
        world.Spent = default;
        world.WaitForOthers(Entered);
        double queue = world.Spent.Milliseconds / Entered;

        world.Gather(Walking - Entered);
        world.WaitForOthers(Walking);
        world.StartRunning();
        for (int frame = 0; frame < WarmUp; frame++)
        {
            // Goes through the monsters during the warm-up, so that their names are drawn before
            // garbage is counted.
            TargetInTurn(frame);
            world.Run();
        }

        var units = CrowdedWorld.Scene.unitList;
        double[] times = new double[Measured];
        long garbage = 0L;
        int seen = 0;
        int changes = 0;
        for (int frame = 0; frame < Measured; frame++)
        {
            var target = MyPlayerUnitManager.GetSelectTarget();
            world.Spent = default;
            world.Run();
            // Printed beside the garbage, so that a reader can tell whether the target changed
            // while it was counted.
            changes += target == MyPlayerUnitManager.GetSelectTarget() ? 0 : 1;
            times[frame] = world.Spent.Milliseconds;
            garbage += world.Spent.Garbage;
            seen += units.Count(unit => !unit.isOutOfScreen);
        }

        // Sorting puts the median at index 600. Index 1188 leaves out the 11 slowest frames.
        Array.Sort(times);
        return
        [
            new Figure($"all frames of entering 200 × 200 tiles with {Entered} players, until it shows", entering, "ms", 500),
            new Figure("mean frame while those players are then made, one in each",
                queue, "ms", 1000.0 / Stage.MaxFramesPerSecond),
            new Figure(
                $"median frame with {units.Count} units, {seen / Measured} in view, in {renderer.DrawCalls} calls",
                times[Measured / 2], "ms", 2),
            new Figure("the slowest of the best 99 in 100 such frames", times[Measured * 99 / 100], "ms", 4),
            new Figure($"garbage of {Measured} such frames (changes of target: {changes})", garbage, "bytes", 0),
            new Figure("moves that the server refused", world.Server.RefusedMoves, "moves", 0),
        ];
    }

    /// <summary>A monster's name shows only while it is the target, and its glyphs are rasterised when it first does.</summary>
    static void TargetInTurn(int frame)
    {
        // The frame number picks one after another: with 4 in view, frames 0 to 3 take each once
        // and frame 4 begins again.
        var inView = CrowdedWorld.Scene.unitList.FindAll(unit => unit is { isOutOfScreen: false, gs_tunit.type: UnitType.ENEMY });
        if (inView.Count > 0)
            MyPlayerUnit.Get()!.SetAutoTargetUnit(inView[frame % inView.Count]);
    }
}
