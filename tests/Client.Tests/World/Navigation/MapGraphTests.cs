namespace Orvane.Tests;

public sealed class MapGraphTests
{
    [Theory]
    [InlineData(0, 3, "0 1 3")] // of two equal ways, the one over the lower node
    [InlineData(3, 1, "3 0 1")] // edges lead one way
    [InlineData(2, 2, "2")]
    [InlineData(0, 4, null)]
    public void TheRouteHasTheFewestHops(int from, int to, string? expected)
    {
        int[,] graph = new int[5, 5];
        foreach (var (a, b) in new[] { (0, 0), (0, 2), (0, 1), (1, 2), (2, 3), (1, 3), (3, 0), (4, 0) })
            graph[a, b] = 1;

        var route = MapGraph.DijkstraAlgorithm(graph, from, to);

        Assert.Equal(expected, route == null ? null : string.Join(' ', route));
    }
}
