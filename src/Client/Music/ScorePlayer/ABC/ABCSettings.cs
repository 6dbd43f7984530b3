namespace ScorePlayer.ABC;

/// <summary>The limits of a song in ABC notation.</summary>
[Unused]
public class ABCSettings : ValidationSettings
{
    /// <summary>In whole notes. The fractions in fields are clamped to this and <see cref="LongestNote"/>.</summary>
    public double ShortestNote { get; set; } = 1.0 / 64;

    public double LongestNote { get; set; } = 4;

    public int MaxChordNotes { get; set; } = 6;
}
