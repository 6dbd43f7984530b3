using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>Which map leads to which, and the route between two with the fewest changes of map.</summary>
public sealed class MapGraph
{
    const int Unreached = int.MaxValue;

    /// <summary>The id of each node's map.</summary>
    readonly long[] arrayMap;

    readonly Dictionary<long, int> nodeOfMap = [];

    /// <summary>1 where the row's map has a portal to the column's.</summary>
    readonly int[,] graph;

    public MapGraph(ResourceManager records)
    {
        Records = records;
        arrayMap = [.. records.allMapIDs];
        graph = new int[arrayMap.Length, arrayMap.Length];
        for (int node = 0; node < arrayMap.Length; node++)
            nodeOfMap.TryAdd(arrayMap[node], node);
        foreach (var (mapID, from) in nodeOfMap)
        {
            foreach (var way in WaysOutOf(mapID))
            {
                if (nodeOfMap.TryGetValue(way.mapID, out int to))
                    graph[from, to] = 1;
            }
        }
    }

    /// <summary>The tables that it was made from.</summary>
    public ResourceManager Records { get; }

    /// <summary>The nodes of a cheapest way, both ends included; null without one. The lower node wins a tie.</summary>
    /// <param name="graph">The cost of each edge; 0 for none.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static List<int>? DijkstraAlgorithm(int[,] graph, int sourceNode, int destinationNode)
    {
        int count = graph.GetLength(0);
        int[] distance = new int[count];
        int[] previous = new int[count];
        bool[] isSettled = new bool[count];
        Array.Fill(distance, Unreached);
        distance[sourceNode] = 0;

        int node = sourceNode;
        while (node != destinationNode)
        {
            isSettled[node] = true;
            int nearest = -1, least = Unreached;
            for (int other = 0; other < count; other++)
            {
                if (graph[node, other] is >= 1 and var cost && distance[node] + cost < distance[other])
                {
                    distance[other] = distance[node] + cost;
                    previous[other] = node;
                }
                if (!isSettled[other] && distance[other] < least)
                {
                    nearest = other;
                    least = distance[other];
                }
            }
            if (nearest < 0)
                return null;
            node = nearest;
        }

        List<int> nodes = [destinationNode];
        while (nodes[^1] != sourceNode)
            nodes.Add(previous[nodes[^1]]);
        nodes.Reverse();
        return nodes;
    }

    /// <summary>The hops in walking order. Empty when a map is unknown or both are one; null when no way leads there.</summary>
    public List<NavigationManager.Data>? FindPath(long startMapID, long endMapID)
    {
        if (!nodeOfMap.TryGetValue(startMapID, out int source) || !nodeOfMap.TryGetValue(endMapID, out int destination))
            return [];
        return DijkstraAlgorithm(graph, source, destination) is { } nodes
            ? [.. nodes.Zip(nodes.Skip(1), (from, to) => Hop(arrayMap[from], arrayMap[to]))]
            : null;
    }

    List<LazyResourceMap.EnterableFieldData> WaysOutOf(long mapID) => Records.GetLazyMapByID(mapID)?.enterableFieldList ?? [];

    NavigationManager.Data Hop(long from, long to) =>
        new(Records.GetMapByID(from), Records.GetMapByID(to), WaysOutOf(from).Find(way => way.mapID == to)!.warpObjectName);
}
