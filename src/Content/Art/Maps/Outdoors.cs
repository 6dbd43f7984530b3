using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>
/// Paints open ground. Each kind of ground is a soft hill over the cells that have it, cut at half its height; so shores and ways
/// bend freely instead of following the grid, and lie on any other ground.
/// </summary>
sealed class Outdoors(MapSource map)
{
    const int Tile = MapFile.TileSize, CliffHeight = 30, Flank = 6;
    const float Deep = 99;

    readonly bool snow = map.Turf == Snow;

    /// <summary>
    /// Where a pixel lies: how many pixels inside its kind of ground, and how far the nearest edge is above it (-1 to 1).
    /// </summary>
    readonly record struct Spot(int X, int Y, float Depth, float EdgeAbove);

    /// <summary>Paints one cell. Only water differs from frame to frame.</summary>
    public Canvas Paint(int cellX, int cellY, int frame)
    {
        var tile = new Canvas(Tile, Tile, -cellX * Tile, -cellY * Tile);
        Array.Fill(tile.Pixels, map.Turf[4]);
        Tufts(tile, cellX, cellY);
        for (var kind = Ground.Meadow; kind <= Ground.Highland; kind++)
        {
            if (kind == Ground.Highland)
                Cliff(tile, cellX, cellY);
            if (Patch.Around(map, kind, cellX, cellY) is not { } patch)
                continue;
            // In the snow a road and the trodden ground beside it share one bank.
            var trodden = snow && kind == Ground.Paving ? Patch.Around(map, Ground.Path, cellX, cellY) : null;
            for (int y = tile.Top; y < tile.Bottom; y++)
            {
                for (int x = tile.Left; x < tile.Right; x++)
                {
                    if (patch.At(x, y) is { Depth: > -Flank } spot && (spot.Depth >= 0 || trodden?.At(x, y).Depth is null or < 0))
                        tile[x, y] = Over(snow ? Snowy(kind, spot, frame) : InTurf(Colour(kind, spot, frame)), tile[x, y]);
                }
            }
        }
        return tile;
    }

    static uint Snowy(Ground kind, Spot spot, int frame)
    {
        var (x, y, depth, above) = spot;
        return kind switch
        {
            Ground.Water when depth >= 0 => Snowscape.Ice(x, y, depth - 7 * MathF.Max(0, above), Waves(spot, frame)),
            Ground.Highland when depth < 0 => Outside(kind, spot) == Clear ? Clear : Snowscape.Flank(depth),
            _ when depth < 0 => Snowscape.Outside(kind, depth, above),
            _ => Snowscape.Inside(kind, x, y, depth, above),
        };
    }

    uint InTurf(uint colour) => Leaf.StepOf(colour) is >= 0 and var step ? map.Turf[step] : colour;

    void Tufts(Canvas tile, int cellX, int cellY)
    {
        int variant = (int)(Hash(cellX, cellY, 100) * 16) - 6;
        for (int i = 0; i < variant / 3 + 1 && variant >= 0; i++)
        {
            tile.Grid(tile.Left + 2 + Hash(i, variant, 1) * 25, tile.Top + 2 + Hash(i, variant, 2) * 26, map.Turf,
                (i + variant) % 2 == 0 ? ["3..3", ".33."] : ["..3", "3.3", ".3."]);
        }
    }

    // Patterns are asked for modulo a few tiles, so that the inner tiles of a wide area repeat and the tile sheet stays small.
    static uint Colour(Ground kind, Spot spot, int frame)
    {
        int x = spot.X % (Tile * 3), y = spot.Y % (Tile * 3);
        if (spot.Depth < 0)
            return Outside(kind, spot);

        return kind switch
        {
            Ground.Meadow => Blades(x, y, spot.Depth),
            Ground.Undergrowth => spot.Depth < 1 ? Leaf[0] : Textures.Thicket(spot.X, spot.Y),
            Ground.Sand => spot.Depth < 1 || Hash(x / 2, y, 18) > 0.98f ? Earth[4] : Earth[5],
            Ground.Soil => Earth[spot.Depth < 1.2f || y % 16 > 13 || Hash(x / 2, y, 15) > 0.95f ? 1 : y % 16 == 0 ? 3 : 2],
            Ground.Path => Earth[spot.Depth < 1 + 1.6f * spot.EdgeAbove || spot.Depth < 1 || Hash(x / 2, y, 12) > 0.985f ? 3 : 4],
            Ground.Paving => spot.Depth < 1 ? Ink[3] : spot.Depth < 4 ? Ink[spot.Depth < 3 ? 6 : 4]
                : Textures.Cobbles(spot.X, spot.Y, Ink, 5),
            Ground.Water => Waves(spot, frame),
            _ => spot.Depth < 1.6f ? Leaf[5] : Over(Blades(x, y, spot.Depth - 3), Leaf[4]),
        };
    }

    /// <summary>
    /// What a ground does to the pixels round it: high land shows its flank, a thicket its shadow, a way a faint lip.
    /// </summary>
    static uint Outside(Ground kind, Spot spot) => kind switch
    {
        Ground.Highland when spot.Depth > -1 => Leaf[1],
        Ground.Highland when spot.EdgeAbove is > -0.6f and < 0.8f => spot.Depth < 1 - Flank ? Line : Crag(spot.X, spot.Y, Flank),
        Ground.Undergrowth when spot.EdgeAbove < 0.3f => Shade,
        not Ground.Meadow when spot.Depth > -1 => Faded(Shade, 0.16f),
        _ => Clear,
    };

    /// <summary>Taller grass with a ragged edge: large quiet patches instead of noise everywhere.</summary>
    static uint Blades(int x, int y, float depth)
    {
        int row = y / 8, across = (x + row * 5) % 8, down = y % 8;
        if (depth < 4)
        {
            bool isBlade = (across == 2 && down is > 1 and < 6) || (across == 4 && down is > 2 and < 6) || (across == 6 && down < 4);
            return isBlade ? Leaf[3] : Clear;
        }
        bool tuft = (across, down) is (2, 3 or 4) or (4, 4 or 5);
        return Leaf[tuft && Hash((x + row * 5) / 8, row, 9) > 0.7f ? 4 : 3];
    }

    /// <summary>
    /// Water lies lower than the land: the far shore shows its bank. The foam breathes, the glints wander and fade.
    /// </summary>
    static uint Waves(Spot spot, int frame)
    {
        float bank = 7 * MathF.Max(0, spot.EdgeAbove), depth = spot.Depth - bank;
        if (depth < 0)
            return Earth[depth > -1.6f ? 1 : depth > -4 ? 2 : 3];
        if (depth < 8)
        {
            float turn = frame / (float)Prop.Frames;
            float swell = 0.6f * MathF.Sin((turn + spot.X / 32f) * MathF.Tau)
                + 0.4f * MathF.Sin((turn + spot.Y / 32f) * MathF.Tau);
            if (depth < 6.5f + swell)
                return Water[depth < 1 ? 1 : depth < 2.4f + swell ? 4 : 3];
        }

        int x = spot.X % (Tile * 2), y = spot.Y % (Tile * 2), glint = y / 8 * 2 + x / Tile;
        int age = (frame + (int)(Hash(glint, 2, 30) * 4)) % Prop.Frames, length = age switch { 0 => 4, 1 => 8, 2 => 6, _ => 0 };
        int along = x % Tile - (int)(Hash(glint, 0, 30) * 20) - age;
        bool lit = y % 8 == (int)(Hash(glint, 1, 30) * 8) && along >= 0 && along < length;
        return Water[!lit ? 2 : age == 1 && along is > 1 and < 6 ? 4 : 3];
    }

    /// <summary>The rock face hangs from wherever high land ends above, so it follows every bend of the rim.</summary>
    void Cliff(Canvas tile, int cellX, int cellY)
    {
        Patch?[] patches = [.. Enumerable.Range(cellY - 2, 3).Select(row => Patch.Around(map, Ground.Highland, cellX, row))];
        if (Array.TrueForAll(patches, patch => patch == null) || patches[2] is { IsWhole: true })
            return;

        for (int x = tile.Left; x < tile.Right; x++)
        {
            int below = int.MaxValue / 2;
            for (int y = tile.Top - CliffHeight - 8; y < tile.Bottom; y++)
            {
                below = patches[Div(y, Tile) - cellY + 2]?.At(x, y).Depth >= 0 ? 0 : below + 1;
                if (below <= CliffHeight)
                    tile[x, y] = snow ? Snowscape.Cliff(x, y, below, CliffHeight, Crag(x, y, below))
                        : below < 4 || below == CliffHeight ? Earth[0] : Crag(x, y, below);
                else if (below < CliffHeight + 6)
                    tile[x, y] = Over(Shade, tile[x, y]);
            }
        }
    }

    static uint Crag(int x, int y, int below)
    {
        x += (int)(Soft(x, y, 9, 24) * 7) + 16;
        int slab = x / 13, across = x % 13, down = Mod(y + (int)(Hash(slab, 0, 25) * 20) + across / 4, 20);
        return Earth[across == 12 || down == 0 ? 0 : across > 8 || down > 16 || below < 7 ? 1 : across < 2 || down < 3 ? 3 : 2];
    }

    /// <summary>Which of the nine cells round one have a kind of ground.</summary>
    sealed class Patch(Ground kind, float[] cover)
    {
        public bool IsWhole { get; } = !cover.Contains(0);

        public static Patch? Around(MapSource map, Ground kind, int cellX, int cellY)
        {
            float[] cover = new float[9];
            bool own = false;
            for (int i = 0; i < cover.Length; i++)
            {
                var ground = map.GroundAt(cellX + i % 3 - 1, cellY + i / 3 - 1);
                cover[i] = ground == kind || Continues(kind, ground) ? 1 : 0;
                own |= ground == kind;
            }
            return own ? new(kind, cover) : null;
        }

        public Spot At(int x, int y)
        {
            if (IsWhole)
                return new(x, y, Deep, 0);

            float u = Mod(x, Tile) + 0.5f, v = Mod(y, Tile) + 0.5f, height = Height(u, v) - 0.48f;
            if (MathF.Abs(height) > 0.44f)
                return new(x, y, height * Deep, 0);

            float slopeX = Height(u + 0.5f, v) - Height(u - 0.5f, v), slopeY = Height(u, v + 0.5f) - Height(u, v - 0.5f);
            float slope = MathF.Max(MathF.Sqrt(slopeX * slopeX + slopeY * slopeY), 0.012f);
            var (rough, grain) = kind switch
            {
                Ground.Paving => (0, 4),
                Ground.Soil => (0.05f, 4),
                Ground.Meadow => (0.36f, 4),
                Ground.Undergrowth => (0.44f, 7),
                _ => (0.16f, 4),
            };
            height += (Soft(x, y, 19, (int)kind) - 0.5f) * rough + (Soft(x, y, grain, (int)kind) - 0.5f) * rough * 0.35f;
            return new(x, y, height / slope, slopeY / slope);
        }

        /// <summary>One ground runs on under another, so that no grass shows between them.</summary>
        static bool Continues(Ground kind, Ground under) => (kind, under)
            is (Ground.Sand, Ground.Water) or (Ground.Path, Ground.Paving) or (Ground.Meadow, Ground.Undergrowth)
            or (Ground.Undergrowth, Ground.Highland);

        float Height(float u, float v)
        {
            var (left, right) = Reach(u);
            var (up, down) = Reach(v);
            float Row(int first) => cover[first] * left + cover[first + 1] * (1 - left - right) + cover[first + 2] * right;
            return Row(0) * up + Row(3) * (1 - up - down) + Row(6) * down;
        }

        /// <summary>The weights of the neighbours before and after. What people laid out keeps nearly square corners.</summary>
        (float Before, float After) Reach(float inCell)
        {
            float t = inCell / Tile;
            return kind is Ground.Paving or Ground.Soil
                ? (Ease(MathF.Max(0, 0.5f - t)), Ease(MathF.Max(0, t - 0.5f)))
                : ((1 - t) * (1 - t) / 2, t * t / 2);
        }
    }
}
