namespace Orvane;

// The marker walks from region to region, and then the server is asked to move the player.
public sealed partial class Panel_WorldMap
{
    const float SecondsPerRegion = 1;

    ResourceMap? _target;
    bool _isMoveStart;

    /// <summary>The ids of the regions on the shortest way, both ends included; null where there is none.</summary>
    public static List<long>? SearchPath(long startMapID, long endMapID)
    {
        var regions = Regions.ToArray();
        int start = Array.FindIndex(regions, region => region.id == startMapID);
        int end = Array.FindIndex(regions, region => region.id == endMapID);
        return start < 0 || end < 0
            ? null
            : DoDijkstra(InitWorldMapGraph(regions), start, end)?.ConvertAll(node => (long)regions[node].id);
    }

    /// <summary>Entry [i, j] is 1 where region i names region j as its neighbour.</summary>
    public static int[,] InitWorldMapGraph(ResourceMap[] maps)
    {
        int[,] graph = new int[maps.Length, maps.Length];
        for (int from = 0; from < maps.Length; from++)
        {
            for (int to = 0; to < maps.Length; to++)
                graph[from, to] = maps[from].nearMapIDs.Contains(maps[to].id) ? 1 : 0;
        }
        return graph;
    }

    /// <inheritdoc cref="MapGraph.DijkstraAlgorithm"/>
    public static List<int>? DoDijkstra(int[,] graph, int srcNodeID, int destNodeID) =>
        MapGraph.DijkstraAlgorithm(graph, srcNodeID, destNodeID);

    public void Travel(ResourceMap? m)
    {
        Shell.PlayClick();
        if (_target != null || m == null || m == _current)
            return;
        _target = m;
        if (_current == null || SearchPath(_current.id, m.id) is not { } route)
        {
            AskToJoin();
            return;
        }

        var walk = Tween.Sequence();
        var from = PointOf(_current);
        foreach (var to in route.Select(id => PointOf(ResourceMap.Get(id)!)))
        {
            walk.Then(Tween.To(from, to, SecondsPerRegion, MoveMarker).Eased(Ease.Linear));
            from = to;
        }
        walk.On(this).OnComplete(AskToJoin);
    }

    /// <summary>A journey that has begun is completed at once, without its animation.</summary>
    internal void OnWindowClosed()
    {
        Tween.StopAll(this);
        if (_isMoveStart)
            return;
        if (Object.ActiveSelf)
            MyPlayerUnit.Get()?.StopMoveTo();
        if (Move && _target != null && WorldClient.Get().Connected)
            AskToJoin();
    }

    void MoveMarker(Vector2 point)
    {
        scrollMap.Place(myCharacter, point);
        scrollMap.Follow(point);
    }

    // The shell asks, since the window may be closed before the reply.
    void AskToJoin()
    {
        _isMoveStart = true;
        MyPlayerUnit.Get()?.StopMoveTo();
        var request = new RequestJoinRoom { map_id = (int)_target!.entryMapID, use_teleport_ticket = false };
        Shell.Ask(request, _ => MapTrips.CloseScreens(), onFailed: GiveUp);
    }

    void GiveUp()
    {
        NavigationManager.Get().StopAll(verbose: false);
        _target = null;
        _isMoveStart = false;
        if (this.Exists())
            ResetMarker();
    }
}
