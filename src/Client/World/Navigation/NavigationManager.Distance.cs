namespace Orvane;

// The route between maps, and how far it still is. Other maps are measured in the table of portals, without loading them.
public sealed partial class NavigationManager
{
    const string QuestPersonPrefix = "QUEST" + PlaceNames.PersonPrefix;

    /// <summary>The portal to take on each map, then the goal. The head lies on this map.</summary>
    readonly Queue<Vector2> _pathNodePos = [];

    /// <summary>For each later map, the tiles between where one enters it and its way point.</summary>
    readonly Queue<int> _pathDistance = [];

    MapGraph? graph;

    /// <summary>The route from the present map; null when there is none.</summary>
    public List<Data>? FindPath(long targetMapID) =>
        CurrentMap is { } here && ResourceMap.Get(targetMapID) != null ? FindPath(here.id, (int)targetMapID) : null;

    /// <inheritdoc cref="MapGraph.FindPath"/>
    public List<Data>? FindPath(int startMapID, int endMapID)
    {
        if (graph?.Records != ResourceManager.Get())
            graph = new MapGraph(ResourceManager.Get());
        return graph.FindPath(startMapID, endMapID);
    }

    /// <param name="target">An object of that map; without one, the way ends at the last portal.</param>
    public void CalculateAutoMovingDistance(long mapID, string? target)
    {
        if (mapID == CurrentMap?.id)
            EstimateTo(Terrain!.GetObjectPosition(target));
        else
            EstimateRoute(mapID, string.IsNullOrEmpty(target) ? null : name => name == target);
    }

    /// <param name="npcID">Below 1, the way ends at the last portal.</param>
    public void CalculateAutoMovingDistance(long mapID, long npcID)
    {
        if (mapID == CurrentMap?.id)
            EstimateTo(Scene_Game.Get()!.GetNPCByDataID(npcID)?.gs_position);
        else
            EstimateRoute(mapID, npcID < 1 ? null : name => PersonAt(name) == npcID && IsListed(npcID, mapID));
    }

    public void CalculateAutoMovingDistance(SceneObject? targetObj)
    {
        if (!targetObj.Exists())
            return;
        EstimateTo(targetObj.Position2D);
        Shell.DispatchEvent(GameEventType.CALCULATE_PATH);
    }

    /// <summary>In tiles, along the axes and through walls.</summary>
    public int GetLeftDistanceToTarget()
    {
        if (!_pathNodePos.TryPeek(out var next) || MyUnit is not { } me)
            return 0;
        int tiles = TilesBetween(me.gs_position, next);
        foreach (int leg in _pathDistance)
            tiles += leg;
        return tiles;
    }

    static int TilesBetween(Vector2 a, Vector2 b) => (int)Math.Abs(a.X - b.X) / Tile + (int)Math.Abs(a.Y - b.Y) / Tile;

    static long PersonAt(string objectName) =>
        objectName.StartsWith(PlaceNames.PersonPrefix, StringComparison.Ordinal)
        || objectName.StartsWith(QuestPersonPrefix, StringComparison.Ordinal)
            ? ValueGrammar.ParseOr(objectName.Split('_')[1], 0L)
            : 0;

    static string? PortalBack(LazyResourceMap map, ResourceMap from) => map.enterableFieldList
        .Find(way => way.mapID == from.id || (from.groupID >= 1 && way.mapID == from.groupID))?.warpObjectName;

    static bool IsListed(long npcID, long mapID) => ResourceManager.Get().FindMapIdByNpcID(npcID)?.Contains(mapID) == true;

    void ClearEstimate()
    {
        _pathNodePos.Clear();
        _pathDistance.Clear();
    }

    void AdvanceEstimate()
    {
        _pathNodePos.TryDequeue(out _);
        _pathDistance.TryDequeue(out _);
    }

    void EstimateTo(Vector2? point)
    {
        ClearEstimate();
        if (point is { } known)
            _pathNodePos.Enqueue(known);
    }

    /// <param name="isGoal">Knows the goal on the last map by its name.</param>
    void EstimateRoute(long mapID, Predicate<string>? isGoal)
    {
        ClearEstimate();
        if (FindPath(mapID) is not [var first, ..] route || Terrain!.GetMapObject(first.warpObjectName) is not { } portal)
            return;

        _pathNodePos.Enqueue(portal.Position2D);
        foreach (var (arrival, exit) in route.Zip(route.Skip(1)))
            AddLeg(arrival, name => name == exit.warpObjectName);
        if (isGoal != null)
            AddLeg(route[^1], isGoal);
        Shell.DispatchEvent(GameEventType.CALCULATE_PATH);
    }

    /// <summary>One enters a map at the portal that leads back.</summary>
    void AddLeg(Data arrival, Predicate<string> isWayPoint)
    {
        if (arrival is not { prev: { } from, next: { } to } || ResourceManager.Get().GetLazyMapByID(to.id) is not { } map)
            return;

        string? wayBack = PortalBack(map, from);
        var wayPoint = Locate(isWayPoint);
        _pathNodePos.Enqueue(wayPoint);
        _pathDistance.Enqueue(TilesBetween(Locate(name => name == wayBack), wayPoint));

        Vector2 Locate(Predicate<string> matches) => map.objList.FindLast(thing => matches(thing.name)) is { } found
            ? new(found.x, map.mHeight * Tile - found.y)
            : Vector2.Zero;
    }
}
