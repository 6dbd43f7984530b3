using System.Drawing;
using System.Runtime.InteropServices;

namespace Orvane.Content.Art;

/// <summary>
/// A map with its ground painted, in the form the client reads: one layer of tiles cut from that painting, each different tile
/// once on the sheet, and an object for every prop that somebody can stand behind.
/// </summary>
sealed class PaintedMap
{
    const int Tile = MapFile.TileSize, SheetWidth = 1024, MinimapScale = 4;
    const int BannerWidth = 384, BannerHeight = 128;
    const int GateSource = 0, SpriteSource = 1;

    readonly MapSource source;

    /// <summary>The frames of every cell, row by row; one frame where nothing moves.</summary>
    readonly Canvas[][] cells;

    public PaintedMap(MapSource source)
    {
        this.source = source;
        var flat = source.Placements.FindAll(placed => placed.Prop.IsFlat);
        cells = [.. MapSource.TilesOf(new(0, 0, source.Width, source.Height)).AsParallel().AsOrdered()
                .Select(cell => PaintCell(cell, flat))];
    }

    IEnumerable<Placement> Standing => source.Placements.Where(placed => !placed.Prop.IsFlat);

    /// <summary>The whole map as a player would see it.</summary>
    public Canvas Picture()
    {
        var picture = new Canvas(source.Width * Tile, source.Height * Tile);
        foreach (var frames in cells)
            picture.Draw(frames[0]);
        foreach (var (prop, foot) in Standing.OrderBy(placed => placed.Foot.Y))
            picture.Draw(prop.Picture, foot.X, foot.Y);
        return picture;
    }

    public static Canvas Minimap(Canvas picture) => picture.Reduced(MinimapScale);

    /// <summary>The strip that shows most of what is rare on the map, for the screens that present it.</summary>
    public Canvas Banner(Canvas picture)
    {
        var things = Standing.Select(static placed => (placed.Prop, Area: AreaOf(placed))).ToList();
        var counts = things.CountBy(static thing => thing.Prop).ToDictionary();
        var middles = things.Select(static thing => thing.Area).Append(new(0, 0, picture.Width, picture.Height));
        return picture.Cropped(middles.Select(area => OutOfTheDark(StripAround(area, picture), picture)).MaxBy(strip =>
            MathF.Pow(OpenShare(strip), 2) * things.Sum(thing => ShareIn(strip, thing.Area) / counts[thing.Prop])));
    }

    public (MapFile File, Canvas Sheet) Cut()
    {
        var layer = new MapFile.MapTileLayer(source.Width, source.Height);
        List<Canvas> tiles = [];
        Dictionary<Canvas[], int> firstTile = new(EqualityComparer<Canvas[]>.Create(AreAlike, HashOf));
        foreach (var (index, frames) in cells.Index())
        {
            if (firstTile.TryAdd(frames, tiles.Count))
                tiles.AddRange(frames);
            layer[index % source.Width, index / source.Width] = new(firstTile[frames], frames.Length > 1 ? frames.Length : 0);
        }

        var file = new MapFile
        {
            mWidth = source.Width,
            mHeight = source.Height,
            mTiles = [layer],
            mMovables = source.Walkable,
            mObjectSources = [new(GateSource, "place", MapFile.ObjectType.GATE),
                new(SpriteSource, "prop", MapFile.ObjectType.SPRITE)],
            mObjects = [.. source.Places.Select(ToObject), .. Standing.Select(ToObject)],
        };
        return (file, new SpriteSheet(tiles, SheetWidth).Picture);
    }

    static Rectangle AreaOf(Placement placed)
    {
        var area = placed.Prop.Picture.Extent;
        area.Offset(placed.Foot);
        return area;
    }

    /// <summary>As little to the side as brings the most of a room into view.</summary>
    Rectangle OutOfTheDark(Rectangle strip, Canvas picture) => Enumerable.Range(0, BannerWidth / 2 / Tile)
        .SelectMany(static tiles => new[] { tiles * Tile, -tiles * Tile })
        .Select(shift => strip with { X = Math.Clamp(strip.X + shift, 0, Math.Max(picture.Width - BannerWidth, 0)) })
        .MaxBy(OpenShare);

    /// <summary>Behind the walls of a room, which are two tiles high, there is only darkness.</summary>
    float OpenShare(Rectangle strip) => (float)MapSource.TilesOf(
            new((strip.X + Tile / 2) / Tile, (strip.Y + Tile / 2) / Tile, strip.Width / Tile, strip.Height / Tile))
        .Average(cell => Enumerable.Range(cell.Y, 3).All(y => source.GroundAt(cell.X, y) == Ground.Wall) ? 0 : 1);

    static float ShareIn(Rectangle strip, Rectangle area)
    {
        var seen = Rectangle.Intersect(strip, area);
        return seen.IsEmpty ? 0 : (float)(seen.Width * seen.Height) / (area.Width * area.Height);
    }

    static Rectangle StripAround(Rectangle area, Canvas picture) => new(
        Math.Clamp(area.X + (area.Width - BannerWidth) / 2, 0, Math.Max(picture.Width - BannerWidth, 0)),
        Math.Clamp(area.Y + (area.Height - BannerHeight) / 2, 0, Math.Max(picture.Height - BannerHeight, 0)),
        BannerWidth, BannerHeight);

    static MapFile.MapObject ToObject(Place place) =>
        new(place.Name, GateSource, MapFile.ObjectType.GATE, place.Tiles.X * Tile, place.Tiles.Y * Tile,
            place.Tiles.Width, place.Tiles.Height, checkConditionType: place.Lock?.Condition,
            checkConditionValue: place.Lock?.Value);

    // The client puts a sprite's pivot on the middle of the object's rectangle, and sorts it by that point: so the middle is the
    // foot.
    static MapFile.MapObject ToObject(Placement placed)
    {
        var prop = placed.Prop;
        var picture = placed.Prop.Picture;
        return new(prop.FileName, SpriteSource, MapFile.ObjectType.SPRITE, placed.Foot.X - picture.Width / 2,
            placed.Foot.Y - picture.Height / 2, picture.Width / (float)Tile, picture.Height / (float)Tile, prop.Clip.Name,
            placed.Lock?.Condition, placed.Lock?.Value);
    }

    static bool AreAlike(Canvas[]? a, Canvas[]? b) =>
        a!.Length == b!.Length && a.Zip(b).All(pair => pair.First.Pixels.AsSpan().SequenceEqual(pair.Second.Pixels));

    static int HashOf(Canvas[] frames)
    {
        var hash = new HashCode();
        hash.AddBytes(MemoryMarshal.AsBytes(frames[0].Pixels.AsSpan()));
        return hash.ToHashCode();
    }

    Canvas[] PaintCell(Point cell, List<Placement> flat)
    {
        bool nearWater = MapSource.TilesOf(new(cell.X - 1, cell.Y - 1, 3, 3))
            .Any(near => source.GroundAt(near.X, near.Y) == Ground.Water);
        Canvas[] frames = [.. Enumerable.Range(0, nearWater ? Prop.Frames : 1).Select(frame => source.IsIndoors
            ? new Indoors(source).Paint(cell.X, cell.Y, frame)
            : new Outdoors(source).Paint(cell.X, cell.Y, frame))];

        var area = new Rectangle(cell.X * Tile, cell.Y * Tile, Tile, Tile);
        foreach (var (prop, foot) in flat)
        {
            var picture = prop.Picture;
            if (area.IntersectsWith(new(foot.X + picture.Left, foot.Y + picture.Top, picture.Width, picture.Height)))
                Array.ForEach(frames, frame => frame.Draw(picture, foot.X, foot.Y));
        }
        return frames.All(frame => AreAlike([frame], [frames[0]])) ? [frames[0]] : frames;
    }
}
