namespace ScorePlayer.MML;

/// <summary>A note value.</summary>
/// <param name="Length">The divisor of a measure: 4 is a quarter note.</param>
public readonly record struct MMLLength(int Length, bool Dotted)
{
    public double Measures => (Dotted ? 1.5 : 1) / Length;

    public TimeSpan ToTimeSpan(double secondsPerMeasure) => Playback.Seconds(Measures * secondsPerMeasure);
}
