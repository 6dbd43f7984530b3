using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>Surfaces that go on without end: the colour of each at a pixel.</summary>
public static class Textures
{
    /// <summary>Blocks in staggered courses, each lit along its top; a few are darker.</summary>
    public static uint Masonry(int x, int y, Ramp ramp, int step, int width = 16, int height = 8)
    {
        int course = Div(y, height), down = Mod(y, height);
        x += course * (width / 2) + (int)(Hash(course, 0, 76) * 3);
        float worn = Hash(Div(x, width), course, 77);
        if (down == height - 1 || Mod(x, width) == width - 1)
            return ramp[step - 1];
        if (down == 0 && worn > 0.3f)
            return ramp[step + 1];
        return worn < 0.14f && (down > height / 2 || Dither(x, y) < 0.25f) ? ramp[step - 1] : ramp[step];
    }

    public static uint Shingles(int x, int y, Ramp ramp, int step)
    {
        int course = Div(y, 8), down = Mod(y, 8), across = Mod(x + course * 4, 8);
        bool middle = across is > 1 and < 6, gleams = Hash(Div(x + course * 4, 8), course, 80) > 0.6f;
        if (down == 7)
            return ramp[middle ? step - 1 : step - 2];
        return ramp[across == 7 && down > 1 ? step - 1 : gleams && down == 5 && middle ? step + 1 : step];
    }

    public static uint Thatch(int x, int y, Ramp ramp, int step)
    {
        int ragged = y + (int)(Hash(Div(x, 2), 0, 81) * 4), down = Mod(ragged, 14);
        float stalk = Hash(x, Div(ragged, 14), 82);
        return ramp[down == 0 ? step - 2 : down < 3 || stalk < 0.16f && down < 9 ? step - 1 : stalk > 0.7f && down > 7 ? step + 1 : step];
    }

    /// <summary>Boards that run across.</summary>
    public static uint Boards(int x, int y, int step)
    {
        const int Length = 72;
        int board = Div(y, 8), along = x + (int)(Hash(board, 0, 40) * Length);
        bool joint = Mod(y, 8) == 7 || Mod(along, Length) == 0;
        return Earth[joint && Hash(Div(along, 6), y, 42) > 0.12f || Hash(Div(along, 6), y, 41) > 0.975f ? step - 1 : step];
    }

    /// <summary>Rounded stones in rows. Few are drawn whole: a hint is enough, and the square stays quiet.</summary>
    public static uint Cobbles(int x, int y, Ramp ramp, int step)
    {
        const int Width = 12;
        int row = Div(y, 8), along = x + (int)(Hash(row, 0, 20) * Width);
        int left = Mod(along, Width), right = Width - 1 - left, top = Mod(y, 8), bottom = 7 - top;
        float whole = Hash(Div(along, Width), row, 21) * 0.7f + Soft(x - left, y - top, 56, 22) * 0.5f;
        bool joint = right == 0 || bottom == 0 || (left == 0 || right == 1) && (top == 0 || bottom == 1);
        if (joint)
            return ramp[whole > 0.72f || right + bottom < whole * 12 - 2 ? step - 1 : step];
        return ramp[top == 0 && left < 5 && whole > 0.78f ? step + 1 : step];
    }

    /// <summary>Square slabs, some of them cracked.</summary>
    public static uint Flagstones(int x, int y, Ramp ramp, int step)
    {
        const int Size = 32;
        x += Div(y, Size / 2 + 8) * Size / 2;
        int across = Mod(x, Size), down = Mod(y, Size / 2 + 8);
        float worn = Hash(Div(x, Size), Div(y, Size / 2 + 8), 43);
        if (across == Size - 1 || down == 0)
            return ramp[Hash(x / 3, y / 3, 44) > 0.15f ? step - 1 : step];
        bool crack = worn > 0.8f && down < 13 && across == (int)(worn * 90) % 16 + down / 2 + down / 3 % 2;
        return ramp[crack || Hash(x / 2, y, 45) > 0.992f ? step - 1 : step];
    }
}
