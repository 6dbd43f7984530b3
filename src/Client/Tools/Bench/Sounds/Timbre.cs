namespace Orvane;

/// <summary>How a short sound goes through high and low, by which the ear tells it from others.</summary>
sealed class Timbre
{
    const int Bands = 18, Slices = 100, SliceFrames = Mixer.Rate / 100;
    const float Lowest = 80, BandsPerOctave = 2.5f;

    readonly float[] shape = new float[Bands * Slices];

    public Timbre(ReadOnlySpan<Vector2> sound)
    {
        for (int band = 0; band < Bands; band++)
        {
            var filter = Filter.Band(Lowest * MathF.Pow(2, band / BandsPerOctave), BandsPerOctave);
            for (int i = 0; i < Math.Min(sound.Length, Slices * SliceFrames); i++)
                shape[band * Slices + i / SliceFrames] += filter.Next(sound[i]).LengthSquared();
        }

        // Roots, because twice the power is not twice as loud.
        for (int i = 0; i < shape.Length; i++)
            shape[i] = MathF.Pow(shape[i], 0.4f);
        float mean = shape.Average();
        for (int i = 0; i < shape.Length; i++)
            shape[i] -= mean;
        float length = MathF.Sqrt(shape.Sum(value => value * value));
        for (int i = 0; i < shape.Length; i++)
            shape[i] /= length;
    }

    /// <returns>1 for the same sound, 0 for two that have nothing in common.</returns>
    public float LikenessTo(Timbre other)
    {
        float sum = 0;
        for (int i = 0; i < shape.Length; i++)
            sum += shape[i] * other.shape[i];
        return sum;
    }
}
