/*
 * Maps tile numbers to functions that paint a fresh canvas on each call: ground cover and floors,
 * walls, then stairs and doorways. Most entries hand a colour function to Floor or Wall, which set
 * up the canvas and its origin. Floors fill one cell, while walls, stairs and doorways are taller
 * by Face. Patterns repeat within a cell, or are hashed from the pixel's place in it, so a tile
 * looks the same wherever it lies.
 */
using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;
using static Orvane.Content.Art.Textures;

namespace Orvane.Content.Art;

/// <summary>The floors, walls and stairs of houses. Each joins its own kind on every side.</summary>
static class HouseTiles
{
    const int Side = MapFile.TileSize, Face = 24;

    /// <summary>
    /// These entries assign by index, so a number used twice would silently replace the earlier
    /// tile instead of failing.
    /// </summary>
    public static readonly Dictionary<int, Func<Canvas>> All = new()
    {
        [1] = Overgrown,
        [101] = () => Floor((x, y) => Planks(x, y, 3)),
        [102] = () => Floor((x, y) => Planks(y, x, 2)),
        [103] = () => Floor((x, y) => Cobbles(x, y, Stone, 4)),
        [104] = () => Floor((x, y) => Masonry(x, y, Cream, 3, 16, 16)),
        [105] = () => Floor((x, y) => Marble[(x / 16 + y / 16) % 2 == 0 ? 4 : 3]),
        [106] = () => Floor((x, y) => Leaf[Hash(x, y / 2) < 0.03f ? 3 : 4]),
        [107] = () => Carpet(Fire),
        [108] = () => Carpet(Sky),
        [109] = () => Floor((x, y) => Water[y % 8 == 3 && Mod(x + y / 8 * 11, 16) < 5 ? 4 : 3]),
        [110] = () => Floor((x, y) => Earth[Hash(x, y) < 0.05f ? 4 : 5]),
        [201] = () => Wall(Earth, (x, y) => x < 3 || y < 2 || y > Face - 5 ? Earth[2] : Cream[4]),
        [202] = () => Wall(Stone, (x, y) => Masonry(x, y, Stone, 4)),
        [203] = () => Wall(Slate, (x, y) => Masonry(x, y, Fire, 3, 8, 4)),
        [204] = () => Wall(Earth, (x, y) => y > Face - 8 ? Earth[y == Face - 7 ? 4 : 2] : Sky[x % 8 < 4 ? 4 : 3]),
        [205] = () => Wall(Leaf, (x, y) => Leaf[Hash(x / 2, y / 2) < 0.3f ? 1 : 2], isLeafy: true),
        [206] = Window,
        [301] = () => Steps(Earth),
        [302] = Doorway,
        [303] = () => Steps(Stone),
        [304] = () => Steps(Marble),
    };

    /// <summary>
    /// The value is the distance to the nearest edge: 0 and 3 are dark lines, 1 and 2 gold, and the
    /// inside stays clear. The order matters, since 0 would also pass the &lt; 3 test.
    /// </summary>
    public static Canvas Cursor() => Floor((x, y) => Math.Min(Math.Min(x, y), Side - 1 - Math.Max(x, y)) switch
    {
        0 or 3 => Line,
        < 3 => Gold[3],
        _ => Clear,
    });

    /// <summary>
    /// With the origin in the corner, colour receives 0 to Side - 1, which is why the patterns may
    /// use plain %.
    /// </summary>
    static Canvas Floor(Func<int, int, uint> colour)
    {
        var c = new Canvas(Side, Side, 0, 0);
        c.Paint(c.All, colour);
        return c;
    }

    /// <summary>
    /// Boards are 8 pixels wide with a joint in the last one. Their ends shift by 12 per board and
    /// wrap at Side, so the first board ends at x 0 and the next at Side - 12. Callers swap x and y
    /// to turn the boards.
    /// </summary>
    static uint Planks(int x, int y, int step) =>
        Earth[y % 8 == 7 || Mod(x + y / 8 * 12, Side) == 0 ? step - 1 : step];

    /// <summary>
    /// Distances from the middle of each 16-pixel cell add up to whole numbers: 1 gives a gold dot
    /// of four pixels and 6 a diamond around it.
    /// </summary>
    static Canvas Carpet(Ramp ramp) => Floor((x, y) => (Math.Abs(x % 16 - 7.5f) + Math.Abs(y % 16 - 7.5f)) switch
    {
        < 2 => Gold[2],
        > 5 and < 7 => ramp[2],
        _ => ramp[1],
    });

    /// <summary>Shade and long grass over the ground, which shows through.</summary>
    static Canvas Overgrown()
    {
        (int X, int Y)[] tufts = [(5, 3), (16, 1), (26, 5), (11, 10), (21, 12), (3, 15), (29, 17), (14, 19), (23, 23), (7, 25)];
        // The shade is translucent and must go first, or it would dull the grass.
        var c = Floor((_, _) => Faded(Leaf[0], 0.4f));
        foreach (var (x, y) in tufts)
        {
            c.Fill(Rect(x - 2, y + 2, 1, 3) | Rect(x, y, 1, 5) | Rect(x + 2, y + 1, 1, 4), Leaf[1]);
            // Repaints just the tips of the blades in a second step, so it has to match their tops
            // in the line before.
            c.Fill(Rect(x - 2, y + 2, 1, 1) | Rect(x, y, 1, 2) | Rect(x + 2, y + 1, 1, 1), Leaf[2]);
        }
        return c;
    }

    /// <summary>Its top, a whole cell lifted by the height of its face, covers the face of the wall behind it.</summary>
    static Canvas Wall(Ramp top, Func<int, int, uint> face, bool isLeafy = false)
    {
        // The origin lies Side below the canvas's upper edge: the top takes y -Side to -1 and the
        // face 0 to Face - 1, so face functions never see a negative y.
        var c = new Canvas(Side, Side + Face, 0, Side);
        // Leafy walls get hashed clumps of 2 by 2 pixels. Others get a light edge left and above
        // and a dark one right and below; y is negative here, hence Div rather than /.
        c.Paint(Rect(0, -Side, Side, Side), (x, y) => isLeafy ? top[Hash(x / 2, Div(y, 2)) < 0.3f ? 2 : 3]
            : top[x == 0 || y == -Side ? 3 : x == Side - 1 || y == -1 ? 1 : 2]);
        c.Paint(Rect(0, 0, Side, Face), face);
        // Painted after the face, whose last row it replaces with the line along the floor.
        c.Row(0, Face - 1, Side, Line);
        return c;
    }

    static Canvas Window()
    {
        // Looked up when the tile is painted, by which time All is filled. The call returns a new
        // canvas, so the pane does not end up on the plain wall.
        var c = All[201]();
        c.Slab(Rect(9, 4, 16, 13), Earth, 3);
        c.Fill(Rect(11, 6, 5, 9) | Rect(18, 6, 5, 9), Water[4]);
        return c;
    }

    static Canvas Steps(Ramp ramp)
    {
        // Longer than a cell by Face, so the steps run on past its lower edge.
        var c = new Canvas(Side, Side + Face, 0, 0);
        // Each step is 8 pixels deep: five light rows, two darker ones and a dark edge. A line and
        // two plain pixels border it on either side.
        c.Paint(c.All,
            (x, y) => x is 0 or Side - 1 ? Line : x is < 3 or > Side - 4 ? ramp[2] : ramp[y % 8 < 5 ? 4 : y % 8 < 7 ? 3 : 1]);
        return c;
    }

    /// <summary>A boarded passage between two posts, which hides the wall that it leads through.</summary>
    static Canvas Doorway()
    {
        var c = new Canvas(Side, Side + Face, 0, 0);
        c.Paint(c.All, (x, y) => Planks(x, y, 4));
        // The posts come after the boards, which fill the whole canvas and would otherwise cover
        // them.
        c.Slab(Rect(1, 1, 3, Side + Face - 2) | Rect(Side - 4, 1, 3, Side + Face - 2), Earth, 2);
        return c;
    }
}
