using System.Drawing;
using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>
/// Paints rooms: a wall shows its face in the two cells above a floor, and is dark with a light rim everywhere else.
/// </summary>
sealed class Indoors(MapSource map)
{
    const int Tile = MapFile.TileSize, FaceHeight = Tile * 2, Rim = 7, Jamb = 6, LightReach = 130, LightSteps = 4;

    /// <summary>How dark the room is where no light reaches.</summary>
    float Gloom => map.Interior switch
    {
        Interior.Barrow or Interior.Abyss => 0.42f,
        Interior.Workshop or Interior.Moonlit or Interior.Vault => 0.3f,
        Interior.Timber => 0.14f,
        _ => 0,
    };

    public Canvas Paint(int cellX, int cellY)
    {
        var tile = new Canvas(Tile, Tile, -cellX * Tile, -cellY * Tile);
        bool floor = IsFloor(cellX, cellY), face = !floor && IsOpen(cellX, cellY);
        int faceTop = (IsFloor(cellX, cellY + 1) ? cellY - 1 : cellY) * Tile;
        bool wallAbove = !IsFloor(cellX, cellY - 1), wallLeft = !IsFloor(cellX - 1, cellY);
        bool wallRight = !IsFloor(cellX + 1, cellY);
        var openAround = MapSource.TilesOf(new(cellX - 1, cellY - 1, 3, 3)).Where(cell => IsOpen(cell.X, cell.Y)).ToArray();
        var lights = map.Placements.FindAll(placed =>
            placed.Prop.Glow != Clear
                && float.Hypot(placed.Foot.X - tile.Left, placed.Foot.Y - tile.Top) < LightReach + Tile * 2);

        for (int y = tile.Top; y < tile.Bottom; y++)
        {
            for (int x = tile.Left; x < tile.Right; x++)
            {
                bool shaded = wallAbove && y - tile.Top < 6 || wallLeft && x - tile.Left < 8;
                int fromEnd = Math.Min(wallLeft ? Tile : x - tile.Left, wallRight ? Tile : tile.Right - 1 - x);
                uint colour = floor ? Over(shaded ? Shade : Clear, Floor(x, y))
                    : face ? Face(x, y - faceTop, fromEnd)
                    : Crest(DistanceTo(openAround, x, y));
                tile[x, y] = Gloom > 0 && colour != Ink[0] ? InGloom(colour, lights, x, y) : colour;
            }
        }
        return tile;
    }

    static int DistanceTo(Point[] cells, int x, int y)
    {
        static int Gap(int pixel, int cell) => Math.Max(cell * Tile - pixel, pixel - (cell * Tile + Tile - 1));

        int nearest = Tile;
        foreach (var cell in cells)
            nearest = Math.Min(nearest, Math.Max(Gap(x, cell.X), Gap(y, cell.Y)));
        return nearest;
    }

    /// <summary>The dark of a room, which fires and crystals push back in a few dithered steps.</summary>
    uint InGloom(uint colour, List<Placement> lights, int x, int y)
    {
        var brightest = 0f;
        var glow = Clear;
        foreach (var (prop, foot) in lights)
        {
            float strength = 1 - float.Hypot(x - foot.X, (y - foot.Y + 8) * 1.2f) / LightReach;
            if (strength > brightest)
            {
                brightest = strength;
                glow = prop.Glow;
            }
        }
        float light = MathF.Floor(brightest * LightSteps + Dither(x, y) * 0.5f + 0.3f) / LightSteps;
        colour = Over(Faded(Sky[0], Gloom * (1 - light)), colour);
        return light > 0 ? Over(Faded(glow, (0.1f + Gloom * 0.4f) * light), colour) : colour;
    }

    bool IsFloor(int x, int y) => map.GroundAt(x, y) != Ground.Wall;

    /// <summary>A floor, or the face of a wall.</summary>
    bool IsOpen(int x, int y) => IsFloor(x, y) || IsFloor(x, y + 1) || IsFloor(x, y + 2);

    uint Floor(int x, int y) => map.Interior switch
    {
        Interior.Timber => Textures.Boards(x, y, 3),
        Interior.Workshop => Textures.Flagstones(x, y, Stone, 3),
        Interior.Sunlit => Chequer(x, y),
        Interior.Moonlit => Starry(x, y),
        Interior.Vault => Textures.Flagstones(x, y, Earth, 3),
        Interior.Abyss => Over(Faded(Berry[1], 0.55f), Textures.Flagstones(x, y, Stone, 2)),
        _ => Mossy(x, y, Textures.Flagstones(x, y, Stone, 2)),
    };

    /// <param name="fromEnd">Pixels to where the wall ends at a doorway or a corner; a post stands there.</param>
    uint Face(int x, int down, int fromEnd)
    {
        if (down == FaceHeight - 1 || fromEnd is 0 or Jamb + 1)
            return Line;
        if (fromEnd <= Jamb)
            return Over(down < 8 ? Shade : Clear, Crest(fromEnd + 1));
        uint colour = map.Interior switch
        {
            Interior.Timber when down > 42 => Earth[down == 43 ? 3 : down is 46 or > 59 || x % 8 == 0 && down > 46 ? 1 : 2],
            Interior.Timber when down < 5 || (x + 3) % (Tile * 3) < 6 => Earth[down == 4 || (x + 3) % (Tile * 3) == 5 ? 1 : 2],
            Interior.Timber => Cream[Hash(x / 3, down / 2, 70) > 0.985f ? 2 : 3],
            Interior.Workshop => Textures.Masonry(x, down, Earth, 2),
            Interior.Sunlit when down is > 49 and < 54 => Gold[down == 50 ? 3 : 2],
            Interior.Sunlit => Textures.Masonry(x, down, Cream, down > 53 ? 2 : 4, 24, 10),
            Interior.Moonlit when down is > 49 and < 54 => Silver[down == 50 ? 3 : 2],
            Interior.Moonlit => Textures.Masonry(x, down, Sky, down > 53 ? 0 : 1, 24, 10),
            Interior.Vault => Textures.Masonry(x, down, Earth, down > 52 ? 1 : 2, 24, 12),
            Interior.Abyss => Textures.Masonry(x, down, Berry, down > 52 ? 0 : 1, 16, 16),
            _ => Textures.Masonry(x, down, Stone, down > 52 ? 0 : 1, 20, 11),
        };
        return Over(down < 8 ? Shade : Clear, colour);
    }

    static uint Chequer(int x, int y)
    {
        bool light = (x / Tile + y / Tile) % 2 == 0 || Math.Abs(x % Tile - Tile / 2) + Math.Abs(y % Tile - Tile / 2) < 5;
        return Over(x % Tile == 0 || y % Tile == 0 ? Faded(Marble[2], 0.3f) : light ? Faded(Marble[4], 0.5f) : Clear, Marble[3]);
    }

    /// <summary>Slabs laid on their points, with a silver star where some of them meet.</summary>
    static uint Starry(int x, int y)
    {
        int across = Mod(x + y + 4, Tile) - 4, along = Mod(x - y + 4, Tile) - 4;
        var row = Div(x + y + 4, Tile);
        var column = Div(x - y + 4, Tile);
        if (Math.Abs(across) == Math.Abs(along) && Math.Abs(across) < 4 && Hash(row, column, 3) > 0.55f)
            return Sky[4];
        bool dark = (Div(x + y, Tile) + Div(x - y, Tile)) % 2 == 0;
        return Over(Faded(Sky[1], across == 0 || along == 0 ? 0.9f : dark ? 0.55f : 0.4f), Sky[2]);
    }

    static uint Mossy(int x, int y, uint stone) =>
        Soft(x, y, 44, 6) + Hash(x / 2, y / 2, 7) * 0.12f > 0.88f ? Over(Faded(Leaf[2], 0.45f), stone) : stone;

    uint Crest(int distance)
    {
        var (ramp, step) = map.Interior switch
        {
            Interior.Sunlit => (Marble, 4),
            Interior.Barrow or Interior.Moonlit or Interior.Abyss => (Stone, 3),
            _ => (Earth, 2),
        };
        return distance > Rim ? Ink[0] : distance == 1 ? Line
            : ramp[distance == 2 ? step + 1 : distance == Rim ? step - 1 : step];
    }
}
