namespace Orvane.Engine;

/// <summary>
/// Between pixels in memory (straight opacity, top row first) and on the graphics card (premultiplied, bottom row first).
/// </summary>
static class GpuPixels
{
    const uint Opaque = byte.MaxValue;

    public static void ToGpuFormat(ReadOnlySpan<uint> pixels, int width, Span<uint> into)
    {
        for (int start = 0; start < pixels.Length; start += width)
        {
            var from = pixels.Slice(start, width);
            var to = into.Slice(pixels.Length - width - start, width);
            for (int x = 0; x < from.Length; x++)
            {
                uint alpha = from[x] >> 24;
                to[x] = alpha == Opaque ? from[x] : alpha == 0 ? 0 : Scale(from[x], alpha, Opaque) | alpha << 24;
            }
        }
    }

    public static void FromGpuFormat(Span<uint> pixels, int width)
    {
        pixels.Reverse();
        for (int start = 0; start < pixels.Length; start += width)
            pixels.Slice(start, width).Reverse();

        foreach (ref uint pixel in pixels)
        {
            // Added light is brighter than its opacity; straight pixels can only say that by being more opaque.
            uint alpha = Math.Max(Math.Max(pixel >> 24, (byte)(pixel >> 16)), Math.Max((byte)(pixel >> 8), (byte)pixel));
            if (pixel >> 24 != Opaque && alpha != 0)
                pixel = Scale(pixel, Opaque, alpha) | alpha << 24;
        }
    }

    static uint Scale(uint pixel, uint times, uint over) =>
        ((pixel & 0xFF) * times + over / 2) / over
        | ((pixel >> 8 & 0xFF) * times + over / 2) / over << 8
        | ((pixel >> 16 & 0xFF) * times + over / 2) / over << 16;
}
