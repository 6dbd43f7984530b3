using System.Runtime.CompilerServices;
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

    CompactPixels(uint[] colors, UInt128[] stretches, ushort[] places)
    {
        this.colors = colors;
        this.stretches = stretches;
        this.places = places;
    }

    /// <summary>Null for a picture that is small, or has too many colours or too few repeats.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static CompactPixels? Of(ReadOnlySpan<uint> pixels)
    {
        if (pixels.Length < FewestPixels)
            return null;

        // The first colour and the first stretch are the clear ones, so what is clear needs no work.
        var colors = new Numbering<uint>(0);
        var stretches = new Numbering<UInt128>(0);
        ushort[] places = new ushort[(pixels.Length + Stretch - 1) / Stretch];
        Span<byte> named = stackalloc byte[Stretch];
        for (int i = 0; i < places.Length; i++)
        {
            var stretch = pixels[(i * Stretch)..Math.Min((i + 1) * Stretch, pixels.Length)];
            if (!stretch.ContainsAnyExcept(0u))
                continue;

            for (int x = 0; x < stretch.Length; x++)
                named[x] = x > 0 && stretch[x] == stretch[x - 1] ? named[x - 1] : (byte)colors.NumberOf(stretch[x]);
            places[i] = (ushort)stretches.NumberOf(MemoryMarshal.Read<UInt128>(named));
            if (colors.Count > byte.MaxValue + 1 || stretches.Count > ushort.MaxValue + 1)
                return null;
        }
        return new CompactPixels(colors.ToArray(), stretches.ToArray(), places);
    }

    public void CopyTo(Span<uint> into, int start)
    {
        var named = MemoryMarshal.AsBytes(stretches.AsSpan());
        for (int i = 0; i < into.Length; i++)
            into[i] = colors[named[places[(start + i) / Stretch] * Stretch + (start + i) % Stretch]];
    }
}
