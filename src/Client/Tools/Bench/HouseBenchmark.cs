/*
 * Measures a CrowdedWorld twice: the summed cost of the frames that pass while the house loads,
 * then single frames while the runner moves inside it. LogIn comes first and its cost is cleared,
 * so it does not count as entering.
 */
namespace Orvane;

/// <summary>The largest house with a tile or two on every cell: entering it, and standing in it.</summary>
public sealed class HouseBenchmark : IBenchmark
{
    const int WarmUp = 300, Measured = 600;

    public string Name => "house";

    public IEnumerable<Figure> Measure()
    {
        using var renderer = new OffscreenRenderer();
        using var world = new CrowdedWorld(new Stage { Renderer = renderer });
        world.LogIn();
        world.Spent = default;
        world.EnterFullHouse();
        double entering = world.Spent.Milliseconds;
        int tiles = CrowdedWorld.Scene.terrain.itemTiles!.Values.Sum(static layer => layer.Count);

        world.StartRunning();
        double[] times = new double[WarmUp + Measured];
        for (int frame = 0; frame < times.Length; frame++)
        {
            // Cleared before each frame, so that every entry holds one frame only. The first 300
            // entries are left out of the median below.
            world.Spent = default;
            world.Run();
            times[frame] = world.Spent.Milliseconds;
        }
        return
        [
            new Figure($"all frames of entering a house of {tiles} tiles, until it shows", entering, "ms", 500),
            new Figure($"median frame in it, in {renderer.DrawCalls} calls", times.Skip(WarmUp).Order().ElementAt(Measured / 2),
                "ms", 2),
        ];
    }
}
