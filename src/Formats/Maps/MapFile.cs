namespace Orvane.Formats;

/// <summary>
/// What a binary map holds: its size, tile layers, walkable cells and objects. Grids are [x, y], top row first.
/// </summary>
public partial class MapFile
{
    public const int TileSize = 32;

    public int mWidth;
    public int mHeight;
    public MapObjectSource[]? mObjectSources;
    public MapObject[]? mObjects;
    public List<MapTileLayer> mTiles = [];

    /// <summary>True where one can walk; null when the map was read without tiles.</summary>
    public bool[,]? mMovables;

    /// <summary>The top left corner of the first object of that name.</summary>
    public Vector2? GetPosition(string? objectName)
    {
        var wanted = objectName.AsSpan().Trim();
        if (wanted.IsEmpty)
            return null;

        foreach (var candidate in mObjects ?? [])
        {
            if (wanted.SequenceEqual(candidate.name))
                return new Vector2(candidate.x, candidate.y);
        }
        return null;
    }

    public bool GetMovableSafely(int x, int y) => mMovables != null && (uint)x < mWidth && (uint)y < mHeight && mMovables[x, y];

    /// <summary>The kinds of object sources.</summary>
    public static class ObjectType
    {
        public const string GATE = "eventGate", SPRITE = "sprite";
    }

    /// <summary>How a map event is set off.</summary>
    public static class EventRunType
    {
        public const string BY_TOUCH = "byTouch", AUTO = "auto";
    }

    public readonly record struct MapObjectSource(int id, string name, string type);

    /// <summary>
    /// A thing on the map. Its corner is in world units, y down from the top edge; its scale is its size in tiles.
    /// </summary>
    public readonly record struct MapObject(
        string name, int sourceID, string sourceType, int x, int y, float scaleX = 1, float scaleY = 1,
        string? selectedActionName = null, string? checkConditionType = null, string? checkConditionValue = null,
        bool visible = true)
    {
        public int width => (int)(scaleX * TileSize);

        public int height => (int)(scaleY * TileSize);
    }

    public readonly record struct MapPrefab(string name, int sourceID, int x, int y, bool visible = true);

    /// <summary>An index into the tile sheet, negative for an empty cell, and the number of frames that start there.</summary>
    public readonly record struct MapTile(int aioTileID, int aniCount = 0)
    {
        public static readonly MapTile Empty = new(-1);
    }

    public sealed class MapTileLayer(int width, int height)
    {
        public readonly MapTile[,] tiles = new MapTile[width, height];

        public MapTile this[int x, int y] { get => tiles[x, y]; set => tiles[x, y] = value; }
    }
}
