using System.Drawing;

namespace Orvane.Content.Art;

/// <summary>The floor and walls of a map's rooms.</summary>
enum Interior { Timber, Workshop, Sunlit, Moonlit, Barrow, Vault, Abyss, Cinder, Hollow }

/// <summary>What a player has to meet: the name of a condition and its value, as the game's tables write them.</summary>
sealed record Lock(string Condition, string Value);

/// <summary>A prop with its foot on a pixel of the map. One with a lock goes for whoever meets it.</summary>
sealed record Placement(Prop Prop, Point Foot)
{
    public Lock? Lock { get; init; }
}

/// <summary>A named rectangle of tiles: a portal, somebody's place, a monster's home.</summary>
sealed record Place(string Name, Rectangle Tiles, SourceLine Line)
{
    public Lock? Lock { get; init; }

    /// <summary>The number that follows a prefix, when the name has that prefix.</summary>
    public int? NumberAfter(string prefix) =>
        Name.StartsWith(prefix, StringComparison.Ordinal) && int.TryParse(Name.AsSpan(prefix.Length), out int number)
            ? number : null;
}

/// <summary>A map as <c>content/maps</c> describes it: a grid of signs, then props and places. Rows count from the top.</summary>
sealed class MapSource
{
    const int Tile = MapFile.TileSize, Scatter = 12;

    readonly List<SourceLine> rows;

    /// <summary>What stands on a sign on this map, in place of what the legend says.</summary>
    readonly Dictionary<char, Prop[]> ownProps = [];

    public MapSource(string file, string text)
    {
        var lines = SourceLine.Split(file, text);
        rows = lines.FindAll(line => line.Words.Length == 1);
        if (rows.Count == 0 || !int.TryParse(Path.GetFileName(file).Split('-')[0], out int id))
            throw new DataException($"{file}: a map needs a grid, and a file name that starts with its id and a dash");

        Id = id;
        Width = rows[0][0].Length;
        Height = rows.Count;
        Walkable = new bool[Width, Height];
        rows.ForEach(CheckRow);
        lines.FindAll(line => line.Words is ["sign", _, ..]).ForEach(ReadSign);
        ReadGrid();
        lines.FindAll(line => line.Words is [not "sign", _, ..]).ForEach(ReadStatement);
    }

    public int Id { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Rooms have walls, and nothing else has.</summary>
    public bool IsIndoors => rows.Exists(row => row[0].Contains('#'));

    public Interior Interior { get; private set; }

    /// <summary>The colours of all that is green on other maps' ground.</summary>
    public Ramp Turf { get; private set; } = Palette.Leaf;

    public SourceLine FirstRow => rows[0];
    public bool[,] Walkable { get; }

    public List<Placement> Placements { get; } = [];

    public List<Place> Places { get; } = [];

    /// <summary>Beyond the edge, the edge goes on.</summary>
    public Ground GroundAt(int x, int y) =>
        Legend.Signs[SignAt(Math.Clamp(x, 0, Width - 1), Math.Clamp(y, 0, Height - 1))].Ground;

    public bool IsWalkable(Point tile) => (uint)tile.X < Width && (uint)tile.Y < Height && Walkable[tile.X, tile.Y];

    public static IEnumerable<Point> TilesOf(Rectangle area) =>
        from y in Enumerable.Range(area.Y, area.Height) from x in Enumerable.Range(area.X, area.Width) select new Point(x, y);

    char SignAt(int x, int y) => (uint)x < Width && (uint)y < Height ? rows[y][0][x] : ' ';

    void CheckRow(SourceLine row)
    {
        if (row[0].Length != Width)
            throw row.Error($"this row has {row[0].Length} signs, the first has {Width}");
        foreach (char sign in row[0].Where(sign => !Legend.Signs.ContainsKey(sign)))
            throw row.Error($"the sign '{sign}' means nothing");
    }

    void ReadGrid()
    {
        foreach (var tile in TilesOf(new(0, 0, Width, Height)))
        {
            int x = tile.X;
            int y = tile.Y;
            var legend = Legend.Signs[SignAt(x, y)];

            // The face of a cliff fills the cell below the high land.
            Walkable[x, y] = !legend.Solid && GroundAt(x, y - 1) != Ground.Highland;
            if (SignAt(x, y) == Legend.Fence)
            {
                string rails =
                    (SignAt(x + 1, y) == Legend.Fence ? "_right" : "") + (SignAt(x, y - 1) == Legend.Fence ? "_up" : "");
                Stand(Prop.All["fence" + rails], tile, Size.Empty);
            }
            else if (legend.Props.Length > 0)
            {
                var off = new Size((int)((Noise.Hash(x, y, 1) - 0.5f) * Scatter), (int)(Noise.Hash(x, y, 2) * -Scatter / 2));
                var props = ownProps.GetValueOrDefault(SignAt(x, y)) ?? Array.ConvertAll(legend.Props, name => Prop.All[name]);
                Stand(props[(int)(Noise.Hash(x, y) * props.Length)], tile, legend.IsScattered ? off : Size.Empty);
            }
        }
    }

    void ReadSign(SourceLine line)
    {
        if (line.Words is not [_, [var sign], _, ..] || Legend.Signs.GetValueOrDefault(sign) is not { Props.Length: > 0 })
            throw line.Error("name a sign on which something stands, and then the props to stand there");
        ownProps[sign] = [.. Enumerable.Range(2, line.Words.Length - 2).Select(word => line.Choose(word, Prop.All, "prop"))];
    }

    void ReadStatement(SourceLine line)
    {
        switch (line[0])
        {
            case "interior":
                Interior = line.Choose<Interior>(1);
                break;
            case "turf":
                Turf = Palette.Find(line[1]) ?? throw line.Error($"the palette has no ramp \"{line[1]}\"");
                break;
            case "put":
                for (int word = 2; word < line.Words.Length; word++)
                    Put(line.Choose(1, Prop.All, "prop"), line, word);
                break;
            case "place":
                for (int word = 2; word < line.Words.Length; word++)
                    AddPlace(new(line[1], ReadArea(line, word), line));
                break;
            case "lock":
                SetLock(new(line[1], line[2]), ReadArea(line, 3), line);
                break;
            default:
                throw line.Error($"\"{line[0]}\" is none of interior, turf, sign, put, place and lock");
        }
    }

    void Put(Prop prop, SourceLine line, int word)
    {
        var corner = ReadArea(line, word).Location;
        var tiles = Inside(new(corner.X, corner.Y - prop.Depth + 1, prop.Width, prop.Depth), line);
        Stand(prop, corner, Size.Empty);
        if (prop.Blocks || prop.Carries)
            SetWalkable(tiles, prop.Carries);
    }

    /// <summary>Locks the gates and the props that the lines above have put into that area.</summary>
    void SetLock(Lock needed, Rectangle tiles, SourceLine line)
    {
        var area = new Rectangle(tiles.X * Tile, tiles.Y * Tile, tiles.Width * Tile, tiles.Height * Tile);
        var props = Placements.FindAll(placed => area.Contains(placed.Foot));
        var places = Places.FindAll(place => tiles.Contains(place.Tiles));
        if (props.Count + places.Count == 0)
            throw line.Error("nothing stands there yet that could be locked");
        props.ForEach(placed => Placements[Placements.IndexOf(placed)] = placed with { Lock = needed });
        places.ForEach(place => Places[Places.IndexOf(place)] = place with { Lock = needed });
    }

    void AddPlace(Place place)
    {
        Places.Add(place);

        // A portal opens the wall or the house that it lies in.
        if (place.NumberAfter(PlaceNames.WarpPrefix) != null)
            SetWalkable(place.Tiles, true);
    }

    void Stand(Prop prop, Point corner, Size off) =>
        Placements.Add(new(prop, new Point(corner.X * Tile + prop.Width * Tile / 2, (corner.Y + 1) * Tile - prop.Inset) + off));

    void SetWalkable(Rectangle tiles, bool walkable)
    {
        foreach (var tile in TilesOf(tiles))
            Walkable[tile.X, tile.Y] = walkable;
    }

    Rectangle ReadArea(SourceLine line, int word)
    {
        var numbers = line with { Words = line[word].Split(',', '+', 'x') };
        var size = numbers.Words.Length > 2 ? new Size(numbers.Integer(2), numbers.Integer(3)) : new Size(1, 1);
        return Inside(new(new(numbers.Integer(0), numbers.Integer(1)), size), line);
    }

    Rectangle Inside(Rectangle tiles, SourceLine line) =>
        tiles is { Width: > 0, Height: > 0 } && new Rectangle(0, 0, Width, Height).Contains(tiles)
            ? tiles
            : throw line.Error($"{line[1]} at {tiles.X},{tiles.Bottom - 1} does not lie inside the map");
}
