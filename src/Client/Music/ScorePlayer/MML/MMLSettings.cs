namespace ScorePlayer.MML;

/// <summary>The limits of a song in the music macro language.</summary>
public class MMLSettings : ValidationSettings
{
    public const int DefaultVolume = 8, FullVolume = 15;

    const double FullCorvastVolume = 127;

    public int MinVolume { get; set; } = 1;

    public int MaxVolume { get; set; } = FullVolume;

    /// <summary>The volume that a written number stands for in a dialect.</summary>
    internal int VolumeOf(int written, MMLMode mode)
    {
        if (mode == MMLMode.Corvast)
            written = (int)Math.Round(Math.Clamp(written / FullCorvastVolume, 0, 1) * FullVolume, MidpointRounding.ToEven);
        return Math.Clamp(written, MinVolume, MaxVolume);
    }
}
