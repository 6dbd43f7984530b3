using System.Diagnostics;
using System.Text;

namespace Orvane;

/// <summary>How long the route across a grown game's maps takes to find.</summary>
public sealed class RoutesBenchmark : IBenchmark
{
    const int Maps = 300, Searches = 200;

    public string Name => "routes";

    public IEnumerable<Figure> Measure()
    {
        using var stage = new Stage();
        LoadChainOfMaps();
        if (NavigationManager.Get().FindPath(1, Maps)?.Count != Maps - 1)
            throw new InvalidOperationException("The route does not lead across all the maps.");

        // With a new table of portals each time, as the first search of a game has to make one.
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < Searches; i++)
            new MapGraph(ResourceManager.Get()).FindPath(1, Maps);
        yield return new Figure("a route across 300 maps", watch.Elapsed.TotalMilliseconds / Searches, "ms", 2);
    }

    static void LoadChainOfMaps()
    {
        var ids = Enumerable.Range(1, Maps);
        var files = RequiredTables.Empty();
        files["Maps.xml"] = $"<Maps>{string.Concat(ids.Select(id => $"<Map ID='{id}' />"))}</Maps>";
        files["MapNavigations.xml"] = $"<MapNavigations>{string.Concat(ids.Select(Portals))}</MapNavigations>";
        Assets.Open(
            Pack.InMemory(Pack.Commons, files.ToDictionary(file => file.Key, file => Encoding.UTF8.GetBytes(file.Value))));
        ResourceManager.Reload();
        ResourceManager.Get().IndexBuild.Wait();

        static string Portals(int id) => $"<Map ID='{id}'>{To(id - 1)}{To(id + 1)}</Map>";

        static string To(int id) => $"<To MapID='{id}'>{PlaceNames.WarpPrefix}{id}</To>";
    }
}
