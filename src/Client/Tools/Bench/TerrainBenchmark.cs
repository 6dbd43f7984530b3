/*
 * Measures the large map on one stage: the change to it from the town, frames while the unit the
 * camera follows is driven round, and path searches. The order matters, because the frames and the
 * first searches use the map that the loading step left in terrain. Run passes repeated work to
 * FrameTimes, which gives back a median time and the garbage.
 */
namespace Orvane;

/// <summary>
/// The large map without anybody on it: loading it, frames of a night under a running camera, and paths across it.
/// </summary>
public sealed class TerrainBenchmark : IBenchmark
{
    const int Frames = 1200, Searches = 200;
    const int Last = LargeMap.Side - 1;

    public string Name => "terrain";

    public IEnumerable<Figure> Measure()
    {
        using var renderer = new OffscreenRenderer();
        using var stage = new Stage { Renderer = renderer };
        GameContent.Load(LargeMap.OpenPack);
        var terrain = MapSubjects.Show(ResourceMap.Get(Constants.MapIDs.MAP_STONEHOLDCASTLE)!, hour: 0);
        // Shows the town for a frame first, so that its own first frame is not counted as loading.
        stage.Step();

        double loading = FrameTimes.Milliseconds(() =>
        {
            terrain.Load(LargeMap.ID);
            stage.Step();
        });

        var runner = terrain.followCamera!.target!;
        var frame = Run(Frames, () =>
        {
            // Drives the runner round the centre at 0.4 of the map's width. A lap takes 10π of
            // Time.Now, about 31.4.
            var (sin, cos) = MathF.SinCos((float)Time.Now / 5);
            runner.Position2D = terrain.mapBounds.Center + new Vector2(cos, sin) * terrain.mapBounds.Width * 0.4f;
            stage.Step();
        });

        int steps = terrain.FindPath(0, Last, Last, 7, null)!.Count;
        var across = Run(Searches, () => terrain.FindPath(0, Last, Last, 7, null));
        var open = new SolidGrid(LargeMap.Side, LargeMap.Side);
        // Walls off the column before the last from top to bottom. With a side of 200 that is
        // column 198, so a search from (0, 0) can reach 198 × 200 cells but not the goal in column
        // 199.
        for (int cell = 0; cell < LargeMap.Side * LargeMap.Side; cell++)
            open[cell % LargeMap.Side, cell / LargeMap.Side] = cell % LargeMap.Side == Last - 1;
        var search = new PathSearch();
        var hopeless = Run(Searches, () => search.Find(open, new(0, 0), new(Last, Last), null));
        return
        [
            new Figure($"leaving the town for 200 × 200 tiles with {terrain._mapObjects.Count} objects", loading, "ms", 250),
            new Figure(
                $"median frame of it at night under a running camera, in {renderer.DrawCalls} calls", frame.Median, "ms", 1),
            new Figure($"garbage of {Frames} such frames", frame.Garbage, "bytes", 0),
            new Figure($"a path of {steps} steps from corner to corner", across.Median, "ms", 1),
            new Figure("a search that floods an open map of that size in vain", hopeless.Median, "ms", 2),
            new Figure($"garbage of {2 * Searches} such searches", across.Garbage + hopeless.Garbage, "bytes", 0),
        ];
    }

    static (double Median, long Garbage) Run(int rounds, Action work) => FrameTimes.Measure(warmUp: 2 * rounds, rounds, work);
}
