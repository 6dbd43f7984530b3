namespace Orvane.Content;

/// <summary>The echo of a hall: dulled delays side by side, then two stages that smear them.</summary>
static class Reverb
{
    /// <summary>Seconds until the echo has died away.</summary>
    public const float Tail = 1.6f;

    const float Feedback = 0.82f;
    const float Dullness = 0.3f;
    const float Smear = 0.5f;

    // In samples. They are primes, so that no two of them ring at the same pitch.
    static readonly int[] Delays = [613, 691, 757, 829, 887, 953];
    static readonly int[] Smears = [127, 283];

    /// <param name="offset">Lengthens every delay; a different one for each ear makes the hall wide.</param>
    public static void Add(float[] samples, float share, int offset)
    {
        float[] echo = new float[samples.Length];
        foreach (int delay in Delays)
            Ring(samples, echo, new float[delay + offset]);
        foreach (int delay in Smears)
            Blur(echo, new float[delay + offset]);
        for (int i = 0; i < samples.Length; i++)
            samples[i] += echo[i] * share / Delays.Length;
    }

    static void Ring(float[] dry, float[] echo, float[] line)
    {
        float dulled = 0;
        for (int i = 0, at = 0; i < dry.Length; i++, at = at + 1 == line.Length ? 0 : at + 1)
        {
            echo[i] += line[at];
            dulled = line[at] * (1 - Dullness) + dulled * Dullness;
            line[at] = dry[i] + dulled * Feedback;
        }
    }

    static void Blur(float[] echo, float[] line)
    {
        for (int i = 0, at = 0; i < echo.Length; i++, at = at + 1 == line.Length ? 0 : at + 1)
        {
            float stored = echo[i] + line[at] * Smear;
            echo[i] = line[at] - stored * Smear;
            line[at] = stored;
        }
    }
}
