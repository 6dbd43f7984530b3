using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// Pixel art in a small share of its memory, and still readable at any place. A pixel is a byte that names its colour, and
/// stretches of pixels that are alike, such as all the clear ones around a hat in every pose, are kept once.
/// </summary>
sealed class CompactPixels
{
    /// <summary>As many as the bytes of a <see cref="UInt128"/>.</summary>
    const int Stretch = 16;

    /// <summary>Smaller pictures are not worth it.</summary>
    const int FewestPixels = 128 * 128;

    readonly uint[] colors;
    readonly UInt128[] stretches;

    /// <summary>For each stretch of the picture, which one of <see cref="stretches"/> it is.</summary>
    readonly ushort[] places;

    CompactPixels(uint[] colors, UInt128[] stretches, ushort[] places) =>
        (this.colors, this.stretches, this.places) = (colors, stretches, places);

    /// <summary>Null for a picture that is small, or has too many colours or too few repeats.</summary>
    public static CompactPixels? Of(ReadOnlySpan<uint> pixels)
    {
        if (pixels.Length < FewestPixels)
            return null;

        // The first colour and the first stretch are the clear ones, so what is clear needs no work.
        OrderedDictionary<uint, bool> colors = new() { [0] = true };
        OrderedDictionary<UInt128, bool> stretches = new() { [0] = true };
        var places = new ushort[(pixels.Length + Stretch - 1) / Stretch];
        Span<byte> named = stackalloc byte[Stretch];
        for (int i = 0; i < places.Length; i++)
        {
            var stretch = pixels[(i * Stretch)..Math.Min((i + 1) * Stretch, pixels.Length)];
            if (!stretch.ContainsAnyExcept(0u))
                continue;

            for (int x = 0; x < stretch.Length; x++)
                named[x] = x > 0 && stretch[x] == stretch[x - 1] ? named[x - 1] : (byte)NumberOf(stretch[x], colors);
            places[i] = (ushort)NumberOf(MemoryMarshal.Read<UInt128>(named), stretches);
            if (colors.Count > byte.MaxValue + 1 || stretches.Count > ushort.MaxValue + 1)
                return null;
        }
        return new CompactPixels([.. colors.Keys], [.. stretches.Keys], places);
    }

    public void CopyTo(Span<uint> into, int start)
    {
        var named = MemoryMarshal.AsBytes(stretches.AsSpan());
        for (int i = 0; i < into.Length; i++)
            into[i] = colors[named[places[(start + i) / Stretch] * Stretch + (start + i) % Stretch]];
    }

    static int NumberOf<T>(T value, OrderedDictionary<T, bool> known) where T : notnull
    {
        known.TryAdd(value, true, out int number);
        return number;
    }
}
