/*
 * Paints a room cell by cell, working in pixels of the whole map so that patterns and light run on
 * across cell borders. Paint asks for a pixel of a basin first, and failing that takes floor, wall
 * face or wall top, according to the ground in the cell and its neighbours. InGloom then darkens
 * the result and tints it with nearby lights. The kind of interior picks the materials, the
 * darkness and whether basins are molten. Nothing is stored between calls; the map is only read.
 */
using System.Drawing;
using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>
/// Paints rooms: a wall shows its face in the two cells above a floor, and is dark with a light rim everywhere else. Water lies in
/// sunken basins; in a cinder hall it is molten rock, and lights the room.
/// </summary>
sealed class Indoors(MapSource map)
{
    /// <summary>
    /// Jamb must stay one less than Rim, because Face borrows the rim's colours for the post at a
    /// wall's end.
    /// </summary>
    const int Tile = MapFile.TileSize, FaceHeight = Tile * 2, Rim = 7, Jamb = 6, Kerb = 4, Bank = 6;
    const int LightReach = 130, LightSteps = 4;

    /// <summary>A light that pushes the dark back, and how much less far than a fire it reaches.</summary>
    readonly record struct Light(Point Foot, uint Glow, float Shortened = 0);

    /// <summary>How dark the room is where no light reaches.</summary>
    float Gloom => map.Interior switch
    {
        Interior.Barrow or Interior.Abyss or Interior.Hollow => 0.42f,
        Interior.Workshop or Interior.Moonlit or Interior.Vault or Interior.Cinder => 0.3f,
        Interior.Timber => 0.14f,
        _ => 0,
    };

    /// <summary>What a wall's top and a basin's kerb are made of.</summary>
    (Ramp Ramp, int Step) Rock => map.Interior switch
    {
        Interior.Sunlit => (Marble, 4),
        Interior.Barrow or Interior.Moonlit or Interior.Abyss or Interior.Hollow => (Stone, 3),
        Interior.Cinder => (Slate, 3),
        _ => (Earth, 2),
    };

    /// <summary>
    /// Decides three things: what fills a basin, whether basins give light, and how strongly light
    /// tints the room.
    /// </summary>
    bool IsMolten => map.Interior == Interior.Cinder;

    /// <summary>Paints one cell. Only basins differ from frame to frame.</summary>
    public Canvas Paint(int cellX, int cellY, int frame)
    {
        // The negative offsets give the canvas map coordinates, so Left and Top are the cell's
        // first pixels on the map.
        var tile = new Canvas(Tile, Tile, -cellX * Tile, -cellY * Tile);
        // A wall counts as a face if one of the two cells below it is floor.
        bool floor = IsFloor(cellX, cellY), face = !floor && IsOpen(cellX, cellY);
        // Finds where the two-cell face begins. With floor in row 5, the walls in rows 4 and 3
        // both get the top of row 3, so the pattern runs down through both.
        int faceTop = (IsFloor(cellX, cellY + 1) ? cellY - 1 : cellY) * Tile;
        bool wallAbove = !IsFloor(cellX, cellY - 1), wallLeft = !IsFloor(cellX - 1, cellY);
        bool wallRight = !IsFloor(cellX + 1, cellY);
        // One ring of cells is enough, as the rim is narrower than a cell. The array is made once
        // here and searched for every pixel of a wall's top.
        var openAround = MapSource.TilesOf(new(cellX - 1, cellY - 1, 3, 3)).Where(cell => IsOpen(cell.X, cell.Y)).ToArray();
        var lights = LightsNear(tile.Left, tile.Top);

        for (int y = tile.Top; y < tile.Bottom; y++)
        {
            for (int x = tile.Left; x < tile.Right; x++)
            {
                // The pattern fails on null, which is what Basin returns outside a basin and
                // beyond its rounded corners; such pixels go on to be painted as floor or wall.
                if (Basin(x, y, frame) is var (liquid, shines))
                {
                    tile[x, y] = shines ? liquid : InGloom(liquid, lights, x, y);
                    continue;
                }

                // Walls cast a shadow 6 pixels down and 8 to the right, on floors only.
                bool shaded = (wallAbove && y - tile.Top < 6) || (wallLeft && x - tile.Left < 8);
                // A side where the wall goes on counts as a whole cell away, so posts appear only
                // at open ends. At such an end the nearest pixel gets 0.
                int fromEnd = Math.Min(wallLeft ? Tile : x - tile.Left, wallRight ? Tile : tile.Right - 1 - x);
                uint colour = floor ? Over(shaded ? Shade : Clear, Floor(x, y))
                    : face ? Face(x, y - faceTop, fromEnd)
                    : Crest(DistanceTo(openAround, x, y));
                // Ink[0] is the solid dark behind the rim. Light must not tint it, or the inside
                // of walls would glow.
                tile[x, y] = Gloom > 0 && colour != Ink[0] ? InGloom(colour, lights, x, y) : colour;
            }
        }
        return tile;
    }

    /// <summary>
    /// Measures to the nearest cell by the larger of the two gaps, so the rim turns square corners.
    /// A pixel right beside a cell gets 1, and an empty array gives Tile.
    /// </summary>
    static int DistanceTo(Point[] cells, int x, int y)
    {
        static int Gap(int pixel, int cell) => Math.Max(cell * Tile - pixel, pixel - (cell * Tile + Tile - 1));

        int nearest = Tile;
        foreach (var cell in cells)
            nearest = Math.Min(nearest, Math.Max(Gap(x, cell.X), Gap(y, cell.Y)));
        return nearest;
    }

    /// <summary>
    /// Gathers the lights that could touch the cell whose first pixel is given, so that InGloom has
    /// fewer to go through.
    /// </summary>
    List<Light> LightsNear(int left, int top)
    {
        List<Light> lights = [.. map.Placements.Where(placed => placed.Prop.Glow != Clear)
            .Select(placed => new Light(placed.Foot, placed.Prop.Glow))];
        if (IsMolten)
        {
            // Takes basin cells in a chequered pattern, so half as many lights cover the pool.
            // Shortened by 0.2, they start at a strength of 0.8 and end after 104 pixels instead
            // of 130.
            lights.AddRange(MapSource.TilesOf(new(0, 0, map.Width, map.Height))
                .Where(cell => (cell.X + cell.Y) % 2 == 0 && IsBasin(cell.X, cell.Y))
                .Select(cell => new Light(new(cell.X * Tile + Tile / 2, cell.Y * Tile + Tile / 2), Fire[3], 0.2f)));
        }
        // The distance is taken from the cell's top left corner. Its far corner is about 1.4 cells
        // away, which the slack of two cells covers.
        return lights.FindAll(light => float.Hypot(light.Foot.X - left, light.Foot.Y - top) < LightReach + Tile * 2);
    }

    /// <summary>The dark of a room, which fires and crystals push back in a few dithered steps.</summary>
    uint InGloom(uint colour, List<Light> lights, int x, int y)
    {
        float brightest = 0, sum = 0;
        uint glow = Clear;
        foreach (var light in lights)
        {
            // Strength is greatest 8 pixels above the foot. Height counts 1.2 times, so the pool
            // of light is flatter than a circle and reaches only about 108 pixels up or down.
            float strength = 1 - light.Shortened - float.Hypot(x - light.Foot.X, (y - light.Foot.Y + 8) * 1.2f) / LightReach;
            // Skipping these also keeps the sum above zero for the division below.
            if (strength <= 0)
                continue;
            brightest = MathF.Max(brightest, strength);
            // Where lights meet, their colours mix.
            sum += strength * strength;
            // Makes a running average weighted by the square of the strength. With 0.6 and then
            // 0.3, the first glow is laid at 0.36 / 0.36, in full, and the second over it at 0.09
            // / 0.45, or 0.2.
            glow = Over(Faded(light.Glow, strength * strength / sum), glow);
        }
        // Cuts the brightest strength into quarters, with the dither moving the border from pixel
        // to pixel. At 0.6, a dither of 0 gives floor(2.7) / 4, or 0.5, and one of 0.8 gives
        // floor(3.1) / 4, or 0.75.
        float lit = MathF.Floor(brightest * LightSteps + Dither(x, y) * 0.5f + 0.3f) / LightSteps;
        // The dark goes on before the tint, so the glow isn't dimmed by it. With a gloom of 0.42
        // and half light, the cover is 0.21.
        colour = Over(Faded(Sky[0], Gloom * (1 - lit)), colour);
        return lit > 0 ? Over(Faded(glow, (IsMolten ? 0.34f : 0.1f + Gloom * 0.4f) * lit), colour) : colour;
    }

    /// <summary>
    /// Water counts as floor too, so walls show a face above a basin.
    /// </summary>
    bool IsFloor(int x, int y) => map.GroundAt(x, y) != Ground.Wall;

    bool IsBasin(int x, int y) => map.GroundAt(x, y) == Ground.Water;

    /// <summary>How many pixels inside a basin, whose corners are round.</summary>
    float DepthInBasin(int x, int y)
    {
        const float Round = 14;
        // Left and up count from 1 at the edge, so a pixel on the border has a depth of 1 and 0 is
        // kept for outside.
        int cellX = Div(x, Tile), cellY = Div(y, Tile), left = Mod(x, Tile) + 1, up = Mod(y, Tile) + 1;
        if (!IsBasin(cellX, cellY))
            return 0;
        // A side shared with another basin cell counts as far away, which joins neighbouring cells
        // into one pool.
        int toSide = Math.Min(IsBasin(cellX - 1, cellY) ? Tile : left, IsBasin(cellX + 1, cellY) ? Tile : Tile + 1 - left);
        int toEnd = Math.Min(IsBasin(cellX, cellY - 1) ? Tile : up, IsBasin(cellX, cellY + 1) ? Tile : Tile + 1 - up);
        // Near two outer edges the depth is measured from an arc. The corner pixel, at 1 and 1,
        // gets 14 - 18.4, which is below zero, and so falls outside the basin.
        if (toSide < Round && toEnd < Round)
            return Round - float.Hypot(Round - toSide, Round - toEnd);
        float toCorner = Tile;
        foreach (var (stepX, stepY) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
        {
            // Handles corners that jut into the pool: both sides may be water while the cell
            // across the corner is not, and the kerb has to bend around it.
            if (!IsBasin(cellX + stepX, cellY + stepY))
                toCorner = MathF.Min(toCorner, float.Hypot(stepX < 0 ? left : Tile + 1 - left, stepY < 0 ? up : Tile + 1 - up));
        }
        return MathF.Min(toCorner, Math.Min(toSide, toEnd));
    }

    /// <summary>A basin has a kerb, and under it shows its far bank; what shines needs no light.</summary>
    (uint Colour, bool Shines)? Basin(int x, int y, int frame)
    {
        float depth = DepthInBasin(x, y);
        var (rock, step) = Rock;
        if (depth <= 0)
            return null;
        // Along a straight edge, depths 1 to 4 give a dark line, the lighter stone, the plain
        // stone and a dark line again.
        if (depth <= Kerb)
            return (depth is <= 1 or > Kerb - 1 ? Line : rock[depth <= 2 ? step + 1 : step], false);
        // Looks up by the height of the bank: if that pixel is still kerb or dry, this one shows
        // the bank's face. Under a straight upper edge that is depths 5 to 10, with the line at
        // 10. The step in Rock must be at least 2 for the darker stone here.
        if (DepthInBasin(x, y - Bank) <= Kerb)
            return (DepthInBasin(x, y - Bank + 1) > Kerb ? Line : rock[step - 2], false);
        return IsMolten ? (Molten(x, y, frame), true) : (Still(x, y, frame), false);
    }

    /// <summary>Plates of crust that drift on fire: it shows, and breathes, in the cracks between them.</summary>
    static uint Molten(int x, int y, int frame)
    {
        // Plates grow around scattered points, one to a square of 32 pixels. The points repeat
        // after three squares, so the pattern does so every 96 pixels.
        const int Spacing = 32, Period = 3;
        float first = float.MaxValue, second = float.MaxValue, turn = 0;
        for (int row = Div(y, Spacing) - 1; row <= Div(y, Spacing) + 1; row++)
        {
            for (int column = Div(x, Spacing) - 1; column <= Div(x, Spacing) + 1; column++)
            {
                int i = Mod(column, Period), j = Mod(row, Period);
                float off = float.Hypot(x - (column + 0.1f + Hash(i, j, 91) * 0.8f) * Spacing,
                    (y - (row + 0.1f + Hash(i, j, 92) * 0.8f) * Spacing) * 1.25f);
                // Has to run before first changes: when a nearer point turns up, the old first
                // becomes the second.
                second = MathF.Min(second, MathF.Max(first, off));
                if (off < first)
                {
                    first = off;
                    turn = Hash(i, j, 93);
                }
            }
        }
        // The gap between the two nearest points is 0 on the border of two plates and grows
        // inwards. The sine widens and narrows the crack by 1.2, starts at a different moment for
        // different plates, and comes full circle after Prop.Frames.
        float crack = second - first + MathF.Sin((frame / (float)Prop.Frames + turn) * MathF.Tau) * 1.2f;
        return Flame[crack switch { < 0.8f => 5, < 2.4f => 4, < 4.6f => 3, < 8 => 2, < 14 => 1, _ => 0 }];
    }

    /// <summary>
    /// Draws calm water with glints one pixel high and ten long, in rows 8 apart. A hash shifts the
    /// rows and leaves some empty. The glints move right by 2 pixels a frame: from 5 to 14 in frame
    /// 0, from 11 to 20 in frame 3.
    /// </summary>
    static uint Still(int x, int y, int frame)
    {
        int row = Div(y, 8), along = Mod(x + (int)(Hash(Mod(row, 8), 0, 94) * Tile * 2), Tile * 2);
        bool glints = Mod(y, 8) == 3 && along - frame * 2 is > 4 and < 15 && Hash(Mod(row, 8), 1, 94) > 0.4f;
        return Sky[glints ? 3 : 1];
    }

    /// <summary>A floor, or the face of a wall.</summary>
    bool IsOpen(int x, int y) => IsFloor(x, y) || IsFloor(x, y + 1) || IsFloor(x, y + 2);

    /// <summary>
    /// Some rooms lay a thin colour over shared flagstones instead of having a pattern of their
    /// own.
    /// </summary>
    uint Floor(int x, int y) => map.Interior switch
    {
        Interior.Timber => Textures.Boards(x, y, 3),
        Interior.Workshop => Textures.Flagstones(x, y, Stone, 3),
        Interior.Sunlit => Chequer(x, y),
        Interior.Moonlit => Starry(x, y),
        Interior.Vault => Textures.Flagstones(x, y, Earth, 3),
        Interior.Abyss => Over(Faded(Berry[1], 0.55f), Textures.Flagstones(x, y, Stone, 2)),
        Interior.Cinder => Over(Faded(Fire[0], 0.24f), Textures.Flagstones(x, y, Stone, 2)),
        Interior.Hollow => Trodden(x, y),
        _ => Mossy(x, y, Textures.Flagstones(x, y, Stone, 2)),
    };

    /// <param name="fromEnd">Pixels to where the wall ends at a doorway or a corner; a post stands there.</param>
    uint Face(int x, int down, int fromEnd)
    {
        // Lines at 0 and 7 enclose the post, and another closes the foot of the wall.
        if (down == FaceHeight - 1 || fromEnd is 0 or Jamb + 1)
            return Line;
        // Distances 1 to 6 become 2 to 7, so the post shows the whole rim but neither its outer
        // line nor the dark behind it.
        if (fromEnd <= Jamb)
            return Over(down < 8 ? Shade : Clear, Crest(fromEnd + 1));
        // The first arm that fits wins, so the narrow cases must stay above the plain one for the
        // same room. In a timber room the panelling below 42 is tested before the beam and posts,
        // and plaster takes what is left.
        uint colour = map.Interior switch
        {
            Interior.Timber when down > 42 => Earth[down == 43 ? 3 : down is 46 or > 59 || (x % 8 == 0 && down > 46) ? 1 : 2],
            Interior.Timber when down < 5 || (x + 3) % (Tile * 3) < 6 => Earth[down == 4 || (x + 3) % (Tile * 3) == 5 ? 1 : 2],
            Interior.Timber => Cream[Hash(x / 3, down / 2, 70) > 0.985f ? 2 : 3],
            Interior.Workshop => Textures.Masonry(x, down, Earth, 2),
            Interior.Sunlit when down is > 49 and < 54 => Gold[down == 50 ? 3 : 2],
            Interior.Sunlit => Textures.Masonry(x, down, Cream, down > 53 ? 2 : 4, 24, 10),
            Interior.Moonlit when down is > 49 and < 54 => Silver[down == 50 ? 3 : 2],
            Interior.Moonlit => Textures.Masonry(x, down, Sky, down > 53 ? 0 : 1, 24, 10),
            Interior.Vault => Textures.Masonry(x, down, Earth, down > 52 ? 1 : 2, 24, 12),
            Interior.Abyss => Textures.Masonry(x, down, Berry, down > 52 ? 0 : 1, 16, 16),
            Interior.Cinder when down is > 18 and < 23 => Fire[down == 19 ? 3 : 2],
            Interior.Cinder => Textures.Masonry(x, down, Slate, down > 52 ? 1 : 2, 32, 16),
            Interior.Hollow => Crag(x, down),
            _ => Textures.Masonry(x, down, Stone, down > 52 ? 0 : 1, 20, 11),
        };
        return Over(down < 8 ? Shade : Clear, colour);
    }

    /// <summary>
    /// Light and dark squares alternate, with a small light diamond in the middle of the dark ones;
    /// the joints come before both.
    /// </summary>
    static uint Chequer(int x, int y)
    {
        bool light = (x / Tile + y / Tile) % 2 == 0 || Math.Abs(x % Tile - Tile / 2) + Math.Abs(y % Tile - Tile / 2) < 5;
        return Over(x % Tile == 0 || y % Tile == 0 ? Faded(Marble[2], 0.3f) : light ? Faded(Marble[4], 0.5f) : Clear, Marble[3]);
    }

    /// <summary>Slabs laid on their points, with a silver star where some of them meet.</summary>
    static uint Starry(int x, int y)
    {
        // The axes run along the diagonals. Adding 4 and taking it off again gives values on both
        // sides of 0 around a joint, so a star can spread to either side of a crossing.
        int across = Mod(x + y + 4, Tile) - 4, along = Mod(x - y + 4, Tile) - 4;
        // Row and column carry the same 4, so all pixels of a star ask the hash the same question
        // and it appears whole or not at all.
        int row = Div(x + y + 4, Tile);
        int column = Div(x - y + 4, Tile);
        if (Math.Abs(across) == Math.Abs(along) && Math.Abs(across) < 4 && Hash(row, column, 3) > 0.55f)
            return Sky[4];
        bool dark = (Div(x + y, Tile) + Div(x - y, Tile)) % 2 == 0;
        return Over(Faded(Sky[1], across == 0 || along == 0 ? 0.9f : dark ? 0.55f : 0.4f), Sky[2]);
    }

    /// <summary>The floor of a cave: earth with a few flat stones in it.</summary>
    static uint Trodden(int x, int y)
    {
        // Broad patches with a weaker, finer grain added; the higher the sum, the thinner the dark
        // laid over the stone.
        float hill = Soft(x, y, 52, 95) + Soft(x, y, 17, 96) * 0.3f;
        return Over(Faded(Berry[0], hill > 0.86f ? 0.5f : hill > 0.56f ? 0.62f : 0.74f), Stone[Hash(x / 2, y, 97) > 0.985f ? 3 : 2]);
    }

    /// <summary>Living rock, in slabs that lean on each other.</summary>
    static uint Crag(int x, int down)
    {
        // Shifting x by up to a few pixels makes the upright joints waver.
        x += (int)(Soft(x, down, 9, 24) * 7) + Tile;
        // Slabs are 13 wide and 22 high. The hash sets neighbours at different heights, and across
        // / 4 tilts the joint by up to 3 pixels.
        int slab = x / 13, across = x % 13, along = Mod(down + (int)(Hash(slab, 0, 25) * 20) + across / 4, 22);
        // Joints win over shade, and shade over light: across 10 gives 1 even where along is 2.
        int step = across == 12 || along == 0 ? 0 : across > 8 || along > 18 || down > 52 ? 1 : across < 2 || along < 3 ? 3 : 2;
        return Over(Faded(Berry[0], 0.5f), Stone[step]);
    }

    /// <summary>
    /// The fine hash breaks the edge of the moss into blocks of two pixels.
    /// </summary>
    static uint Mossy(int x, int y, uint stone) =>
        Soft(x, y, 44, 6) + Hash(x / 2, y / 2, 7) * 0.12f > 0.88f ? Over(Faded(Leaf[2], 0.45f), stone) : stone;

    /// <summary>
    /// Distance 1 is the outline, 2 the lighter edge, 3 to 6 the plain top and 7 the darker end;
    /// beyond that the wall is solid dark.
    /// </summary>
    uint Crest(int distance)
    {
        var (ramp, step) = Rock;
        return distance > Rim ? Ink[0] : distance == 1 ? Line
            : ramp[distance == 2 ? step + 1 : distance == Rim ? step - 1 : step];
    }
}
