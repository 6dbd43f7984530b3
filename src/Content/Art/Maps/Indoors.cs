using System.Drawing;
using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>Paints rooms: a wall shows its face in the two cells above a floor, and is dark with a light rim everywhere else.</summary>
sealed class Indoors(MapSource map)
{
    const int Tile = MapFile.TileSize, FaceHeight = Tile * 2, Rim = 7;

    public Canvas Paint(int cellX, int cellY)
    {
        var tile = new Canvas(Tile, Tile, -cellX * Tile, -cellY * Tile);
        bool floor = IsFloor(cellX, cellY), face = !floor && IsOpen(cellX, cellY);
        int faceTop = (IsFloor(cellX, cellY + 1) ? cellY - 1 : cellY) * Tile;
        bool wallAbove = !IsFloor(cellX, cellY - 1), wallLeft = !IsFloor(cellX - 1, cellY);
        var openAround = MapSource.TilesOf(new(cellX - 1, cellY - 1, 3, 3)).Where(cell => IsOpen(cell.X, cell.Y)).ToArray();

        for (int y = tile.Top; y < tile.Bottom; y++)
        {
            for (int x = tile.Left; x < tile.Right; x++)
            {
                bool shaded = wallAbove && y - tile.Top < 6 || wallLeft && x - tile.Left < 8;
                tile[x, y] = floor ? Over(shaded ? Shade : Clear, Floor(x, y))
                    : face ? Face(x, y - faceTop)
                    : Crest(DistanceTo(openAround, x, y));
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

    bool IsFloor(int x, int y) => map.GroundAt(x, y) != Ground.Wall;

    /// <summary>A floor, or the face of a wall.</summary>
    bool IsOpen(int x, int y) => IsFloor(x, y) || IsFloor(x, y + 1) || IsFloor(x, y + 2);

    uint Floor(int x, int y) => map.Interior switch
    {
        Interior.Timber => Textures.Boards(x, y, 3),
        Interior.Workshop => Textures.Flagstones(x, y, Stone, 3),
        Interior.Temple => Marble[x % Tile == 0 || y % Tile == 0 ? 3 : (x / Tile + y / Tile) % 2 == 0 ? 4
            : Math.Abs(x % Tile - 16) + Math.Abs(y % Tile - 16) < 5 ? 4 : 3],
        _ => Mossy(x, y, Textures.Flagstones(x, y, Stone, 2)),
    };

    uint Face(int x, int down)
    {
        if (down == FaceHeight - 1)
            return Line;
        uint colour = map.Interior switch
        {
            Interior.Timber when down > 42 => Earth[down == 43 ? 3 : down is 46 or > 59 || x % 8 == 0 && down > 46 ? 1 : 2],
            Interior.Timber when down < 5 || (x + 3) % (Tile * 3) < 6 => Earth[down == 4 || (x + 3) % (Tile * 3) == 5 ? 1 : 2],
            Interior.Timber => Cream[Hash(x / 3, down / 2, 70) > 0.985f ? 2 : 3],
            Interior.Workshop => Textures.Masonry(x, down, Earth, 2),
            Interior.Temple when down is > 49 and < 54 => Gold[down == 50 ? 3 : 2],
            Interior.Temple => Textures.Masonry(x, down, Marble, down > 53 ? 2 : 3, 24, 10),
            _ => Textures.Masonry(x, down, Stone, down > 52 ? 1 : 2, 20, 11),
        };
        return Over(down < 8 || map.Interior == Interior.Barrow ? Shade : Clear, colour);
    }

    static uint Mossy(int x, int y, uint stone) =>
        Soft(x, y, 44, 6) + Hash(x / 2, y / 2, 7) * 0.14f > (stone == Stone[1] ? 0.72f : 0.96f) ? Leaf[1] : stone;

    uint Crest(int distance)
    {
        var (ramp, step) = map.Interior switch
        {
            Interior.Temple => (Marble, 4),
            Interior.Barrow => (Stone, 3),
            _ => (Earth, 2),
        };
        return distance > Rim ? Ink[0] : distance == 1 ? Line : ramp[distance == 2 ? step + 1 : distance == Rim ? step - 1 : step];
    }
}
