using System.Buffers;
using System.Drawing;

namespace Orvane.Practice;

/// <summary>A map as the server needs it: where one can walk and what stands where. Positions are a unit's feet, y up.</summary>
public sealed class Land
{
    public const int Tile = MapFile.TileSize;

    /// <summary>Only the core of a body is held to the walls, so that a client's rounding never counts as cheating.</summary>
    const float CoreHeight = 12, CoreRadius = 4;

    static readonly Size[] Steps = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    readonly bool[,] isOpen;
    readonly ILookup<string, RectangleF> areas;
    readonly Dictionary<(string Name, RectangleF Area), (MapConditionType Type, string? Value)> locks = [];
    HashSet<Point>? blocked, opened;

    internal Land(int id, ResourceMap record, MapFile file)
    {
        ID = id;
        Record = record;
        Width = file.mWidth;
        Height = file.mHeight;
        areas = (file.mObjects ?? []).ToLookup(thing => thing.name, AreaOf);
        foreach (var thing in file.mObjects ?? [])
        {
            if (Enum.TryParse(thing.checkConditionType, out MapConditionType type))
                locks[(thing.name, AreaOf(thing))] = (type, thing.checkConditionValue);
        }

        var walls = areas.Where(named => IsWall(named.Key)).SelectMany(all => all);
        var walled = walls.SelectMany(TilesOf).ToHashSet();
        isOpen = new bool[Width, Height];
        foreach (var tile in TilesOf(new RectangleF(0, 0, Width * Tile, Height * Tile)))
            isOpen[tile.X, tile.Y] = file.GetMovableSafely(tile.X, Height - 1 - tile.Y) && !walled.Contains(tile);

        Home = SpotAt(PlaceNames.Home) ?? throw new DataException($"Map {id} has no {PlaceNames.Home} to stand on.");
    }

    /// <summary>A copy for one room, whose cells can then be blocked and whose walls can be opened.</summary>
    internal Land(Land bare)
    {
        ID = bare.ID;
        Record = bare.Record;
        Width = bare.Width;
        Height = bare.Height;
        Home = bare.Home;
        areas = bare.areas;
        locks = bare.locks;
        isOpen = bare.isOpen;
    }

    public int ID { get; }

    /// <summary>In tiles.</summary>
    public int Width { get; }

    public int Height { get; }

    public Vector2 Home { get; }

    internal ResourceMap Record { get; }

    internal IEnumerable<string> ObjectNames => areas.Select(named => named.Key);

    /// <summary>Where to stand on a tile, which is counted from the lower left.</summary>
    public static Vector2 SpotOn(Point tile) => new((tile.X + 0.5f) * Tile, (tile.Y + 0.5f) * Tile - CoreHeight);

    /// <summary>The free spot nearest to the middle of the first object of that name.</summary>
    public Vector2? SpotAt(string name) => areas[name].Take(1)
        .SelectMany(area =>
            SpotsIn(area).OrderBy(spot => Vector2.Distance(spot, (Vector2)area.Location + (Vector2)area.Size / 2)))
        .Select(spot => (Vector2?)spot)
        .FirstOrDefault();

    /// <summary>Where whoever comes from that map appears.</summary>
    internal Vector2 ArrivalFrom(Land other) => SpotAt($"{PlaceNames.ArrivalPrefix}{other.ID}") ?? Home;

    /// <summary>The free spots of all objects of that name.</summary>
    public IEnumerable<Vector2> SpotsAt(string name) => areas[name].SelectMany(SpotsIn);

    /// <summary>To the nearest object of that name; infinite when there is none.</summary>
    public float DistanceTo(string name, Vector2 position) =>
        areas[name].Select(area => Distance(area, position)).DefaultIfEmpty(float.PositiveInfinity).Min();

    /// <summary>Whether the nearest object of that name has no lock, or one that the player meets.</summary>
    internal bool Admits(Player player, string name) =>
        !locks.TryGetValue((name, areas[name].MinBy(area => Distance(area, player.Position))), out var needed)
        || MapRule.CanEntryMap(player, needed.Type, needed.Value);

    /// <summary>The cells of all objects of that name, for <see cref="Block"/>.</summary>
    internal IEnumerable<Point> CellsOf(string name) => areas[name].SelectMany(TilesOf);

    /// <summary>The first object of that name for the wire, where it may have another.</summary>
    internal TMapObject Describe(string name, string wireName)
    {
        var area = areas[name].First();
        return new()
        {
            name = wireName,
            x = (int)area.X,
            y = (int)(Height * Tile - area.Bottom),
            width = (int)area.Width,
            height = (int)area.Height,
        };
    }

    public bool CanStandAt(Vector2 feet) =>
        IsOpen(TileOf(feet + new Vector2(-CoreRadius, -CoreRadius)))
        && IsOpen(TileOf(feet + new Vector2(CoreRadius, -CoreRadius)))
        && IsOpen(TileOf(feet + new Vector2(-CoreRadius, CoreRadius)))
        && IsOpen(TileOf(feet + new Vector2(CoreRadius, CoreRadius)));

    /// <summary>Whether the straight way is free. Its start does not count.</summary>
    public bool CanWalk(Vector2 from, Vector2 to)
    {
        int steps = (int)MathF.Ceiling(Vector2.Distance(from, to) / CoreRadius);
        for (int step = 1; step <= steps; step++)
        {
            if (!CanStandAt(Vector2.Lerp(from, to, (float)step / steps)))
                return false;
        }
        return true;
    }

    /// <summary>The spots of a shortest way along the axes, both ends included; null when there is no way.</summary>
    public List<Vector2>? FindPath(Vector2 from, Vector2 to)
    {
        var start = TileOf(from);
        var goal = TileOf(to);
        if (!IsOpen(goal) || !IsOpen(start))
            return null;

        // A search for a place that is cut off floods the whole map, so its tables are borrowed.
        byte[] cameBy = ArrayPool<byte>.Shared.Rent(Width * Height);
        var open = ArrayPool<Point>.Shared.Rent(Width * Height);
        List<Vector2>? path = null;
        if (Flood(goal, start, cameBy, open))
        {
            path = [SpotOn(start)];
            var tile = start;
            while (tile != goal)
            {
                tile -= Steps[cameBy[IndexOf(tile)]];
                path.Add(SpotOn(tile));
            }
        }
        ArrayPool<byte>.Shared.Return(cameBy);
        ArrayPool<Point>.Shared.Return(open);
        return path;
    }

    /// <summary>Closes these cells, and opens those that were closed so before.</summary>
    internal void Block(IEnumerable<Point> cells) => blocked = [.. cells];

    /// <summary>Takes a wall away.</summary>
    internal void Open(string wall) => (opened ??= []).UnionWith(areas[wall].SelectMany(TilesOf));

    /// <summary>The middle of the first object of that name, for what stands there whether one can walk there or not.</summary>
    internal Vector2 CentreOf(string name) =>
        areas[name].Select(area => (Vector2)area.Location + (Vector2)area.Size / 2 - new Vector2(0, CoreHeight)).First();

    internal bool Has(ResourceTag tag) => Record.ContainsTag(tag);

    static bool IsWall(string name) => name.StartsWith(PlaceNames.WallPrefix, StringComparison.Ordinal)
        || name.StartsWith(PlaceNames.AreaWallPrefix, StringComparison.Ordinal);

    static float Distance(RectangleF area, Vector2 position) =>
        Vector2.Distance(position, Vector2.Clamp(position, new(area.Left, area.Top), new(area.Right, area.Bottom)));

    RectangleF AreaOf(MapFile.MapObject thing) =>
        new(thing.x, Height * Tile - thing.y - thing.height, thing.width, thing.height);

    static Point TileOf(Vector2 feet) => new((int)MathF.Floor(feet.X / Tile), (int)MathF.Floor((feet.Y + CoreHeight) / Tile));

    /// <summary>The tiles whose middles lie in the area.</summary>
    static IEnumerable<Point> TilesOf(RectangleF area)
    {
        for (int y = (int)MathF.Round(area.Top / Tile); (y + 0.5f) * Tile <= area.Bottom; y++)
        {
            for (int x = (int)MathF.Round(area.Left / Tile); (x + 0.5f) * Tile <= area.Right; x++)
                yield return new Point(x, y);
        }
    }

    /// <summary>Spreads from a tile until it meets the other, and notes which of the steps led to each tile.</summary>
    bool Flood(Point source, Point sought, Span<byte> cameBy, Span<Point> open)
    {
        const byte Unreached = byte.MaxValue;
        cameBy.Fill(Unreached);
        cameBy[IndexOf(source)] = 0;
        open[0] = source;
        for (int taken = 0, count = 1; taken < count && cameBy[IndexOf(sought)] == Unreached; taken++)
        {
            for (byte step = 0; step < Steps.Length; step++)
            {
                var tile = open[taken] + Steps[step];
                if (!IsOpen(tile) || cameBy[IndexOf(tile)] != Unreached)
                    continue;
                cameBy[IndexOf(tile)] = step;
                open[count++] = tile;
            }
        }
        return cameBy[IndexOf(sought)] != Unreached;
    }

    int IndexOf(Point tile) => tile.Y * Width + tile.X;

    IEnumerable<Vector2> SpotsIn(RectangleF area) => TilesOf(area).Where(IsOpen).Select(SpotOn);

    bool IsOpen(Point tile) =>
        (uint)tile.X < Width && (uint)tile.Y < Height && (isOpen[tile.X, tile.Y] || opened?.Contains(tile) == true)
        && blocked?.Contains(tile) != true;
}
