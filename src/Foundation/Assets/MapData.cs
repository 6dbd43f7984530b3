namespace Orvane;

/// <summary>A map as the game holds it: the file's content, the tile sheet, and what the terrain has built for it.</summary>
public sealed class MapData : MapFile
{
    public readonly Texture? mTileSource;
    public readonly MapPrefab[]? mPrefabs;
    public readonly MapPrefabSource[]? mPrefabSources;

    public readonly List<SceneObject> _mapObjects = [];
    public readonly List<SceneObject> _mapPrefabs = [];
    public readonly List<Component> _colliders = [];

    /// <summary>The parent of all that these three lists hold.</summary>
    public SceneObject? holder;

    public int resourceMapDataID;
    public TILE_DRAW tileDrawType;
    public bool isCompleteSetTiles;

    /// <summary>A map that has no file is empty.</summary>
    /// <exception cref="DataException">The file is damaged, or the tile sheet is wanted and missing.</exception>
    public MapData(string name, bool withTextures, bool withTiles)
    {
        string bareName = Path.GetFileNameWithoutExtension(Assets.FileNameOf(name));
        string file = $"Maps/{bareName}.bytes";
        if (Assets.Load<byte[]>(file) is not { } bytes)
            return;

        Fill(bytes, file, withTiles);
        if (withTextures)
            mTileSource =
                Assets.Load<Texture>($"Maps/{bareName}.png") ?? throw new DataException($"Maps/{bareName}.png is missing");
        if (withTiles && ReadPlacements($"MapPrefabs/{bareName}_prefabs.bytes") is { } placements)
        {
            mPrefabs = placements.Prefabs;
            mPrefabSources = [.. placements.Sources.Select(source => new MapPrefabSource(source.ID, new(source.FileName)))];
        }
    }

    public enum TILE_DRAW
    {
        CAMERA,
        FULLMAP,
    }

    /// <summary>The number of tiles in a row of the sheet.</summary>
    public int mAIOTileXCount => mAIOWidth / TileSize;

    public int mAIOWidth => mTileSource?.Width ?? 0;

    public int mAIOHeight => mTileSource?.Height ?? 0;

    public void Destroy() => mTileSource?.Destroy();

    static MapPlacements? ReadPlacements(string file)
    {
        try
        {
            return Assets.Load<byte[]>(file) is { } bytes ? MapPlacements.Read(bytes, file) : null;
        }
        catch (DataException error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    public readonly record struct MapPrefabSource(int id, LazyLoad<Template> file);
}
