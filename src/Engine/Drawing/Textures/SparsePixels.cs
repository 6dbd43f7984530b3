namespace Orvane.Engine;

/// <summary>
/// The pixels of a picture that is mostly clear, such as a sheet of one hat in every pose, without the clear stretches.
/// </summary>
sealed class SparsePixels
{
    const int Stretch = 16;

    /// <summary>Smaller pictures are not worth it.</summary>
    const int FewestPixels = 128 * 128;

    /// <summary>
    /// For each stretch of the picture, which one of <see cref="kept"/> it is. The first there is the clear one.
    /// </summary>
    readonly int[] places;

    readonly uint[] kept;

    SparsePixels(ReadOnlySpan<uint> pixels, int[] places, int count)
    {
        (this.places, kept) = (places, new uint[count * Stretch]);
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i] != 0)
                StretchOf(pixels, i).CopyTo(kept.AsSpan(places[i] * Stretch));
        }
    }

    /// <summary>Null unless it saves at least half of the memory.</summary>
    public static SparsePixels? Of(ReadOnlySpan<uint> pixels)
    {
        if (pixels.Length < FewestPixels)
            return null;

        var (places, count) = (new int[(pixels.Length + Stretch - 1) / Stretch], 1);
        for (int i = 0; i < places.Length; i++)
            places[i] = StretchOf(pixels, i).ContainsAnyExcept(0u) ? count++ : 0;
        return count * Stretch + places.Length <= pixels.Length / 2 ? new SparsePixels(pixels, places, count) : null;
    }

    public void CopyTo(Span<uint> into, int start)
    {
        while (!into.IsEmpty)
        {
            var (stretch, skipped) = Math.DivRem(start, Stretch);
            int length = Math.Min(Stretch - skipped, into.Length);
            kept.AsSpan(places[stretch] * Stretch + skipped, length).CopyTo(into);
            into = into[length..];
            start += length;
        }
    }

    static ReadOnlySpan<uint> StretchOf(ReadOnlySpan<uint> pixels, int index) =>
        pixels[(index * Stretch)..Math.Min((index + 1) * Stretch, pixels.Length)];
}
