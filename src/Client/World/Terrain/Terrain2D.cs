namespace Orvane;

/// <summary>The map that the player stands on: its ground, what is solid, and the things that lie and stand on it.</summary>
public sealed partial class Terrain2D : EventBehaviour
{
    public const int TileSize = MapFile.TileSize;

    /// <summary>A map of fewer tiles is built whole, a larger one around the view.</summary>
    const int LargeMapTiles = 10_000;

    /// <summary>The camera that looks at it. Left empty, the stage's first is taken.</summary>
    public FollowCamera? followCamera;

    /// <summary>
    /// The safe areas of one region, kept with all that was built for them, since players go in and out all day.
    /// </summary>
    readonly Dictionary<int, MapData> cachedMapData = [];
    long cachedMapDataCastleID;
    MapData? _mapData;

    public ResourceMap? resMap { get; private set; }

    /// <summary>In tiles.</summary>
    public int width => _mapData?.mWidth ?? 0;

    /// <inheritdoc cref="width"/>
    public int height => _mapData?.mHeight ?? 0;

    public Rect mapBounds => new(0, 0, width * TileSize, height * TileSize);

    /// <summary>There is neither weather nor night here.</summary>
    public bool interior { get; private set; }

    public bool isPVP { get; private set; }

    public bool isPVPClanTeam { get; private set; }

    public bool isPVPPartyTeam { get; private set; }

    public bool isPVPArenaDead { get; private set; }

    /// <inheritdoc cref="Load(ResourceMap?)"/>
    public void Load(long dataID) => Load(ResourceMap.Get(dataID));

    /// <summary>Leaves the present map for another. Without a record nothing happens.</summary>
    /// <exception cref="DataException">The map's files cannot be used. The present map stays as it is.</exception>
    public void Load(ResourceMap? resMap)
    {
        if (resMap == null)
            return;

        var kept = cachedMapDataCastleID == resMap.castleID ? cachedMapData.GetValueOrDefault(resMap.id) : null;
        var map = kept ?? Read(resMap);
        Leave(dropsCache: cachedMapDataCastleID != resMap.castleID, next: map);
        _mapData = map;
        cachedMapDataCastleID = resMap.castleID;
        if (resMap.ContainsTag(ResourceTag.SAFETY_AREA))
            cachedMapData[resMap.id] = map;

        TakeRecord(resMap);
        ResetGrid();
        if (kept != null)
            WakeMapObjects(map);
        else
            Build(map);
        RebuildTiles();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CreateLayers();
    }

    protected override void OnFirstActivate()
    {
        followCamera ??= Object.Stage.FindAll<FollowCamera>().FirstOrDefault();
        followCamera?.terrain ??= this;
        followCamera?.Placed += DrawTiles;
        followCamera?.AddListener(TouchPriority, this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        followCamera?.Placed -= DrawTiles;
        followCamera?.RemoveListener(this);
        _mapData?.Destroy();
        foreach (var map in cachedMapData.Values)
            map.Destroy();
    }

    static MapData Read(ResourceMap record)
    {
        var map = new MapData(record.fileName ?? "", withTextures: true, withTiles: true) { resourceMapDataID = record.id };
        if (map.mWidth <= 0 || map.mHeight <= 0)
            throw new DataException($"Map {record.id} has no file.");
        if (Math.Min(map.mAIOWidth, map.mAIOHeight) < TileSize)
            throw new DataException($"The picture of map {record.id} is smaller than a tile.");

        map.tileDrawType = map.mWidth * map.mHeight < LargeMapTiles ? MapData.TILE_DRAW.FULLMAP : MapData.TILE_DRAW.CAMERA;
        return map;
    }

    void TakeRecord(ResourceMap record)
    {
        resMap = record;
        Object.Name = $"Terrain_{record.id}";
        interior = record.ContainsTag(ResourceTag.INTERIOR);
        isPVP = record.ContainsTag(ResourceTag.PVP);
        isPVPClanTeam = record.ContainsTag(ResourceTag.PVP_CLAN_TEAM);
        isPVPPartyTeam = record.ContainsTag(ResourceTag.PVP_PARTY_TEAM);
        isPVPArenaDead = record.ContainsTag(ResourceTag.PVP_ARENA_DEAD);
    }

    void Build(MapData map)
    {
        map.holder = new SceneObject($"Map_{map.resourceMapDataID}", Object);
        AddAllMapObject(map);
        AddAllTemplateObject(map);
        BuildColliders();
    }

    void Leave(bool dropsCache, MapData next)
    {
        RemoveAllSpawnedObjects();
        ForgetMapObjects();
        DropItemTiles();
        _mapData?.holder?.SetActive(false);
        if (_mapData?.mTileSource != next.mTileSource)
            _mapData?.mTileSource?.ReleaseGpuCopy();

        List<MapData> gone = dropsCache ? [.. cachedMapData.Values] : [];
        if (_mapData != null && !cachedMapData.ContainsValue(_mapData))
            gone.Add(_mapData);
        if (dropsCache)
            cachedMapData.Clear();

        foreach (var map in gone)
        {
            map.holder?.DestroyNow();

            // Two records may name one file, and then share its picture.
            if (cachedMapData.Values.Append(next).All(staying => staying.mTileSource != map.mTileSource))
                map.Destroy();
        }
    }
}
