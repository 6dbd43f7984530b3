namespace Orvane.Content.Art;

/// <summary>Chance that comes out the same every time, and the arithmetic of patterns.</summary>
static class Noise
{
    static readonly int[] Bayer = [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];

    /// <summary>From 0 to below 1.</summary>
    public static float Hash(int x, int y, int seed = 0)
    {
        uint hash = (uint)(x * 374761393 + y * 668265263 + seed * 1274126177);
        hash = (hash ^ hash >> 13) * 1274126177;
        hash = (hash ^ hash >> 16) * 2246822519;
        return ((hash ^ hash >> 15) & 0xffffff) / (float)0x1000000;
    }

    /// <summary>Soft hills from 0 to 1, about <paramref name="size"/> pixels across.</summary>
    public static float Soft(float x, float y, float size, int seed = 0)
    {
        x = x / size;
        y = y / size;
        int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
        float across = Ease(x - left);
        float Row(int row) => float.Lerp(Hash(left, row, seed), Hash(left + 1, row, seed), across);
        return float.Lerp(Row(top), Row(top + 1), Ease(y - top));
    }

    public static float Ease(float t) => t * t * (3 - 2 * t);

    /// <summary>The 4 x 4 pattern of ordered dithering, from 0 to 1.</summary>
    public static float Dither(int x, int y) => Bayer[(y & 3) * 4 + (x & 3)] / 16f;

    /// <summary>The place inside a repeat, also left of and above the origin.</summary>
    public static int Mod(int value, int period) => (value % period + period) % period;

    /// <summary>The number of the repeat, also left of and above the origin.</summary>
    public static int Div(int value, int period) => (value - Mod(value, period)) / period;
}
