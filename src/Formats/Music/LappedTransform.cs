using System.Runtime.InteropServices;

namespace Orvane.Formats;

/// <summary>
/// Turns stretches of sound into their frequencies and back. Each stretch overlaps both its neighbours by half, and what one of
/// them gets wrong there the other takes away again: nothing is left of the borders.
/// </summary>
static class LappedTransform
{
    /// <summary>The frequencies of a stretch, and the samples that it adds to the last one.</summary>
    public const int Size = 256;

    const int Half = Size / 2;

    /// <summary>Each row is one frequency. Rows and columns can be exchanged, so the same table leads there and back.</summary>
    static readonly float[] Waves = MakeWaves();

    /// <summary>How a stretch comes up while the last one goes. The squares of both always make one.</summary>
    static readonly float[] Window = [.. Enumerable.Range(0, Size).Select(i => MathF.Sin(MathF.PI / 2 * Rise(i + 0.5f)))];

    /// <param name="samples">Twice as many as there are frequencies.</param>
    public static void ToFrequencies(ReadOnlySpan<float> samples, Span<float> frequencies)
    {
        Span<float> folded = stackalloc float[Size];
        for (int i = 0; i < Half; i++)
        {
            folded[i] = -Falling(samples, Half - 1 - i) - Falling(samples, Half + i);
            folded[Half + i] = Rising(samples, i) - Rising(samples, Size - 1 - i);
        }
        Transform(folded, frequencies);

        static float Rising(ReadOnlySpan<float> samples, int i) => samples[i] * Window[i];
        static float Falling(ReadOnlySpan<float> samples, int i) => samples[Size + i] * Window[Size - 1 - i];
    }

    /// <param name="overlap">What the last stretch has left for this one; then, what this one leaves for the next.</param>
    public static void ToSamples(ReadOnlySpan<float> frequencies, Span<float> samples, Span<float> overlap)
    {
        Span<float> folded = stackalloc float[Size];
        Transform(frequencies, folded);
        for (int i = 0; i < Half; i++)
        {
            int mirrored = Size - 1 - i;
            samples[i] = overlap[i] + folded[Half + i] * Window[i];
            samples[mirrored] = overlap[mirrored] - folded[Half + i] * Window[mirrored];
        }
        for (int i = 0; i < Half; i++)
        {
            overlap[Half - 1 - i] = -folded[i] * Window[Half + i];
            overlap[Half + i] = -folded[i] * Window[Half - 1 - i];
        }
    }

    static void Transform(ReadOnlySpan<float> from, Span<float> to)
    {
        to.Clear();
        var sums = MemoryMarshal.Cast<float, Vector4>(to);
        for (int i = 0; i < Size; i++)
        {
            if (from[i] == 0)
                continue;
            var wave = MemoryMarshal.Cast<float, Vector4>(Waves.AsSpan(i * Size, Size));
            for (int k = 0; k < sums.Length; k++)
                sums[k] += wave[k] * from[i];
        }
    }

    static float[] MakeWaves()
    {
        float[] waves = new float[Size * Size];
        for (int i = 0; i < waves.Length; i++)
        {
            int turn = (2 * (i / Size) + 1) * (2 * (i % Size) + 1) % (8 * Size);
            waves[i] = MathF.Sqrt(2f / Size) * MathF.Cos(MathF.Tau * turn / (8 * Size));
        }
        return waves;
    }

    static float Rise(float place) => (1 - MathF.Cos(MathF.PI * place / Size)) / 2;
}
