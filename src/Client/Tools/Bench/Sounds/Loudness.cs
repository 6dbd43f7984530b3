namespace Orvane;

/// <summary>How loud a sound is to the ear, in LUFS, and how high it rises, in decibels (ITU-R BS.1770).</summary>
static class Loudness
{
    const int BlocksPerSecond = 10, BlockFrames = Mixer.Rate / BlocksPerSecond;
    const float Silence = -70;

    /// <summary>At how many places from one sample to the next a peak is looked for, and how far around.</summary>
    const int Between = 4, Reach = 6;

    static readonly float[] Weights = MakeWeights();

    /// <summary>Of the whole, without the pauses.</summary>
    public static float Of(ReadOnlySpan<Vector2> sound)
    {
        float[] blocks = PowerOfBlocks(sound);
        List<float> windows = [];
        for (int i = 0; i + 4 <= blocks.Length; i++)
            windows.Add(blocks.AsSpan(i, 4).ToArray().Average());
        windows.RemoveAll(power => ToLufs(power) < Silence);
        float gate = ToLufs(windows.DefaultIfEmpty().Average()) - 10;
        return ToLufs(windows.Where(power => ToLufs(power) >= gate).DefaultIfEmpty().Average());
    }

    /// <summary>Of its loudest tenth of a second.</summary>
    public static float OfLoudestMoment(ReadOnlySpan<Vector2> sound) => ToLufs(PowerOfBlocks(sound).DefaultIfEmpty().Max());

    /// <summary>Of the curve through the samples, which can rise above them.</summary>
    public static float Peak(ReadOnlySpan<Vector2> sound)
    {
        float peak = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            float near = Highest(sound[i]);
            peak = Math.Max(peak, near);
            if (near < peak / 2 || i < Reach || i + Reach >= sound.Length)
                continue;
            for (int place = 0; place < Between; place++)
            {
                var sum = Vector2.Zero;
                for (int k = 0; k < 2 * Reach; k++)
                    sum += sound[i - Reach + 1 + k] * Weights[place * 2 * Reach + k];
                peak = Math.Max(peak, Highest(sum));
            }
        }
        return ToDecibels(peak);
    }

    public static float ToDecibels(float level) => 20 * MathF.Log10(Math.Max(level, 1e-6f));

    public static float Highest(Vector2 frame) => Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y));

    static float ToLufs(float power) => -0.691f + 10 * MathF.Log10(Math.Max(power, 1e-12f));

    /// <summary>As the ear weighs it: treble counts more, and the lowest bass hardly at all.</summary>
    static float[] PowerOfBlocks(ReadOnlySpan<Vector2> sound)
    {
        var treble = Filter.Shelf(1682, 4, 0.7072f);
        var bass = Filter.HighPass(38.1f, 0.5003f);
        float[] powers = new float[sound.Length / BlockFrames];
        for (int i = 0; i < powers.Length * BlockFrames; i++)
            powers[i / BlockFrames] += bass.Next(treble.Next(sound[i])).LengthSquared() / BlockFrames;
        return powers;
    }

    static float[] MakeWeights()
    {
        float[] weights = new float[Between * 2 * Reach];
        for (int i = 0; i < weights.Length; i++)
        {
            float away = i % (2 * Reach) - Reach + 1 - (float)(i / (2 * Reach)) / Between;
            float wave = away == 0 ? 1 : MathF.Sin(MathF.PI * away) / (MathF.PI * away);
            weights[i] = wave * (0.5f + 0.5f * MathF.Cos(MathF.PI * away / Reach));
        }
        return weights;
    }
}
