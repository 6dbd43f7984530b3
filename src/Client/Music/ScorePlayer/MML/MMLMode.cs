namespace ScorePlayer.MML;

/// <summary>The dialects of the music macro language.</summary>
public enum MMLMode
{
    /// <summary>Volumes go up to 15, and a tempo holds for all tracks.</summary>
    Brindle,

    /// <summary>Volumes go up to 127, and each track has its own tempo.</summary>
    Corvast,
}
