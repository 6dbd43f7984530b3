namespace Orvane;

// What is solid, the ways around it, and where tiles lie in the world. Tiles count from the lower left.
public sealed partial class Terrain2D
{
    const int HalfTile = TileSize / 2;
    const int LongestDirectPath = 5;

    readonly PathSearch search = new();

    /// <summary>The map's own cells and the item tiles on them.</summary>
    SolidGrid grid = new(0, 0);

    /// <summary>The cells that are solid only for the search under way.</summary>
    readonly List<PathTile> walledTiles = [];

    public delegate bool CheckTileOccupied(int x, int y);

    /// <summary>Whether the path is short and never turns.</summary>
    public static bool CanGoDirectly(LinkedList<PathTile> pathList)
    {
        if (pathList.Count > LongestDirectPath)
            return false;

        Vector2Int direction = default;
        for (var node = pathList.First; node?.Next is { } next; node = next)
        {
            var step = new Vector2Int(next.Value.x - node.Value.x, next.Value.y - node.Value.y).ToDir4();
            if (direction == default)
                direction = step;
            else if (step != direction)
                return false;
        }
        return true;
    }

    /// <param name="collideTag">
    /// The sides of the asker: walls that block one of them count too. With 0, no wall object does.
    /// </param>
    public bool IsSolid(int x, int y, int collideTag)
    {
        if (grid[x, y])
            return true;

        foreach (var wall in _mapObjectColliders)
        {
            if ((wall.collideTo & collideTag) != 0 && wall.Exists() && wall.Covers(x, y))
                return true;
        }
        return false;
    }

    public bool IsCollideWith(Vector2 pos, int collideTag) => IsCollideWith(pos.X, pos.Y, collideTag);

    public bool IsCollideWith(float x, float y, int collideTag) => IsSolid((int)x / TileSize, (int)y / TileSize, collideTag);

    /// <summary>Tests the four corners against the tiles alone, whatever the tag.</summary>
    public bool IsCollideWith(Rect bounds, int collideTag) =>
        IsCollideWith(bounds.X, bounds.Y, 0) || IsCollideWith(bounds.X, bounds.Top, 0)
        || IsCollideWith(bounds.Right, bounds.Y, 0) || IsCollideWith(bounds.Right, bounds.Top, 0);

    public Vector2Int ConvToTilePos(Vector2 worldPos) =>
        new((int)MathF.Floor(worldPos.X / TileSize), (int)MathF.Floor(worldPos.Y / TileSize));

    /// <summary>The middle of the tile.</summary>
    public Vector2 ConvToWorldPos(Vector2Int tilePos) => ConvToWorldPos(tilePos.X, tilePos.Y);

    /// <inheritdoc cref="ConvToWorldPos(Vector2Int)"/>
    public Vector2 ConvToWorldPos(int x, int y) => new(x * TileSize + HalfTile, y * TileSize + HalfTile);

    /// <summary>The top left corner of an object of the map's file, as the file counts: y down from the top edge.</summary>
    public Vector2? GetPosition(string? objName) => _mapData?.GetPosition(objName);

    /// <summary>The middle of the top left tile of an object of the map's file, in the world.</summary>
    public Vector2? GetObjectPosition(string? objName) =>
        GetPosition(objName) is { } corner ? FileToWorld(corner.X + HalfTile, corner.Y + HalfTile) : null;

    /// <summary>
    /// A shortest way along the axes, around the walls that are closed to the player, without its start; null when there is
    /// none. The list is the terrain's own, and the next search writes over it: copy what you keep.
    /// </summary>
    /// <param name="checker">Tells the tiles that must not be entered. The end may be entered anyway.</param>
    public LinkedList<PathTile>? FindPath(int startX, int startY, int endX, int endY, CheckTileOccupied? checker)
    {
        var start = new PathTile(startX, startY);
        CloseWalls(except: start);
        var path = search.Find(grid, start, new PathTile(endX, endY), checker);
        ReopenWalls();
        return path;
    }

    /// <summary>As <c>FindPath</c>, but an end that cannot be reached is moved towards the start until it can.</summary>
    public LinkedList<PathTile>? FindPathTowards(PathTile start, ref PathTile end, CheckTileOccupied? checker)
    {
        CloseWalls(except: start);
        var path = search.FindTowards(grid, start, ref end, checker);
        ReopenWalls();
        return path;
    }

    /// <inheritdoc cref="FindPath(int, int, int, int, CheckTileOccupied?)"/>
    public LinkedList<PathTile>? FindPath(Vector3 start, Vector3 end, CheckTileOccupied? checker)
    {
        return FindPath(TileOf(start.X), TileOf(start.Y), TileOf(end.X), TileOf(end.Y), checker);

        static int TileOf(float coordinate) => (int)(coordinate + 0.5f) / TileSize;
    }

    Vector2 FileToWorld(float x, float y) => new(x, height * TileSize - y);

    void CloseWalls(PathTile except)
    {
        int side = MyPlayerUnitManager.GetTUnit()?.collisionTag ?? Constants.CollisionTag.PLAYER;
        foreach (var wall in _mapObjectColliders)
        {
            if ((wall.collideTo & side) == 0 || !wall.Exists())
                continue;
            var first = ConvToTilePos(wall.bounds.Min);
            var last = ConvToTilePos(wall.bounds.Max);
            for (int y = Math.Max(first.Y, 0); y <= Math.Min(last.Y, height); y++)
            {
                for (int x = Math.Max(first.X, 0); x <= Math.Min(last.X, width); x++)
                {
                    if (grid[x, y] || !wall.Covers(x, y) || except == new PathTile(x, y))
                        continue;
                    grid[x, y] = true;
                    walledTiles.Add(new(x, y));
                }
            }
        }
    }

    void ReopenWalls()
    {
        foreach (var (x, y) in walledTiles)
            grid[x, y] = false;
        walledTiles.Clear();
    }

    void ResetGrid()
    {
        grid = new SolidGrid(width, height);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
                grid[x, y] = IsBlocked(x, y);
        }
    }

    bool IsBlocked(int x, int y) => !_mapData!.GetMovableSafely(x, height - 1 - y) || IsBlockedByItem(x, y);
}
