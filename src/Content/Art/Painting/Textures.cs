/*
 * Computes surface colours one pixel at a time, without keeping any state. Each method finds the
 * cell that the pixel lies in (block, board, stone, bush), hashes the cell's numbers to vary it,
 * and picks a ramp step from the place within the cell. Floors blend through Worn, while walls and
 * roofs move by whole steps. Ramps clamp, so at step 0 the darker joints merge with the surface.
 */
using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>Surfaces that go on without end: the colour of each at a pixel.</summary>
static class Textures
{
    /// <summary>Blocks in staggered courses, each lit along its top; a few are darker.</summary>
    public static uint Masonry(int x, int y, Ramp ramp, int step, int width = 16, int height = 8)
    {
        int course = Div(y, height), down = Mod(y, height);
        x += course * (width / 2) + (int)(Hash(course, 0, 76) * 3);
        float worn = Hash(Div(x, width), course, 77);
        // Joints are tested first, so the lit top edge never runs across the gap between two
        // blocks.
        if (down == height - 1 || Mod(x, width) == width - 1)
            return ramp[step - 1];
        if (down == 0 && worn > 0.3f)
            return ramp[step + 1];
        // Blocks under 0.14 are darkened: fully below the middle, in scattered pixels above it.
        // They are never lit on top, which takes more than 0.3.
        return worn < 0.14f && (down > height / 2 || Dither(x, y) < 0.25f) ? ramp[step - 1] : ramp[step];
    }

    public static uint Shingles(int x, int y, Ramp ramp, int step)
    {
        // Each course moves on by half a shingle. In its bottom row columns 2 to 5 are one step
        // darker and the rest two, which makes the ends look round.
        int course = Div(y, 8), down = Mod(y, 8), across = Mod(x + course * 4, 8);
        bool middle = across is > 1 and < 6, gleams = Hash(Div(x + course * 4, 8), course, 80) > 0.6f;
        if (down == 7)
            return ramp[middle ? step - 1 : step - 2];
        return ramp[across == 7 && down > 1 ? step - 1 : gleams && down == 5 && middle ? step + 1 : step];
    }

    public static uint Thatch(int x, int y, Ramp ramp, int step)
    {
        // Columns shift in pairs by a hashed amount, so the edge of each 14-pixel layer is uneven.
        int ragged = y + (int)(Hash(Div(x, 2), 0, 81) * 4), down = Mod(ragged, 14);
        float stalk = Hash(x, Div(ragged, 14), 82);
        return ramp[down == 0 ? step - 2 : down < 3 || (stalk < 0.16f && down < 9) ? step - 1
            : stalk > 0.7f && down > 7 ? step + 1 : step];
    }

    /// <summary>Boards that run across.</summary>
    public static uint Boards(int x, int y, int step)
    {
        const int Length = 80, Width = 10;
        // Each board slides by its own amount, so end joints do not line up from one board to the
        // next.
        int board = Div(y, Width), along = x + (int)(Hash(board, 0, 40) * Length);
        bool joint = Mod(y, Width) == Width - 1 || Mod(along, Length) == 0, grain = Hash(Div(along, 9), y, 41) > 0.95f;
        return Worn(Earth, step, joint ? 0.7f : grain ? 0.3f : Hash(Div(along, Length), board, 42) > 0.65f ? 0.14f : 0);
    }

    /// <summary>Rounded stones in rows.</summary>
    public static uint Cobbles(int x, int y, Ramp ramp, int step)
    {
        const int Width = 13, Height = 9;
        int row = Div(y, Height), along = x + row * 6 + (int)(Hash(row, 0, 20) * 4);
        int left = Mod(along, Width), right = Width - 1 - left, top = Mod(y, Height), bottom = Height - 1 - top;
        float stone = Hash(Div(along, Width), row, 21);
        // The last column and row are the gap, leaving a stone of 12 by 8; the second half of the
        // test takes off its four corner pixels.
        if (right == 0 || bottom == 0 || ((left == 0 || right == 1) && (top == 0 || bottom == 1)))
            return Worn(ramp, step, 0.55f);
        return top == 0 && left < 7 && stone > 0.7f ? ramp[step + 1] : Worn(ramp, step, stone < 0.22f ? 0.2f : 0);
    }

    /// <summary>Large slabs, some of them cracked.</summary>
    public static uint Flagstones(int x, int y, Ramp ramp, int step)
    {
        const int Width = 32, Height = 24;
        x += Div(y, Height) * Width / 2;
        int across = Mod(x, Width), down = Mod(y, Height);
        float slab = Hash(Div(x, Width), Div(y, Height), 43);
        // A crack starts in column 0 to 15 and drifts right by at most 6 over its 13 rows, so it
        // stops short of the joint at column 31.
        bool crack = slab > 0.85f && down < 13 && across == (int)(slab * 190) % 16 + down / 2 + down / 3 % 2;
        return Worn(ramp, step, across == Width - 1 || down == Height - 1 ? 0.8f : crack ? 0.6f
            : down == 0 || slab > 0.35f ? 0 : 0.2f);
    }

    /// <summary>Bushes close together, each lit from the upper left.</summary>
    public static uint Thicket(int x, int y)
    {
        const int Spacing = 16;
        // Lower rows come first and the first hit wins, so a bush covers those behind it.
        // Neighbouring cells are searched too because bushes reach beyond their own.
        for (int row = Div(y, Spacing) + 1; row >= Div(y, Spacing) - 1; row--)
        {
            for (int column = Div(x, Spacing) - 1; column <= Div(x, Spacing) + 1; column++)
            {
                // Masking with 3 repeats the bushes every 4 cells, or 64 pixels; the masks for the
                // leaves give the same period, so both must change together.
                float dx = x - (column + Hash(column & 3, row & 3, 46)) * Spacing;
                float dy = y - (row + Hash(column & 3, row & 3, 47)) * Spacing;
                float leafy = Hash((x + y / 2 % 2 * 2) / 4 & 15, y / 2 & 31, 48) * 5;
                float off = MathF.Sqrt(dx * dx + dy * dy * 1.4f) + leafy / 2;
                if (off < 13)
                    return Leaf[(dx * 0.5f + dy + leafy) switch { < -5.5f => 3, < 3.5f => 2, < 11 => 1, _ => 0 }];
            }
        }
        return Leaf[0];
    }

    // A whole step of a ramp is too loud for what is walked on: floors go only a part of the way to the next darker colour.
    static uint Worn(Ramp ramp, int step, float share) =>
        share == 0 ? ramp[step] : Over(Faded(ramp[step - 1], share), ramp[step]);
}
