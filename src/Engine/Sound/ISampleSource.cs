namespace Orvane.Engine;

/// <summary>Makes sound as it is needed, at <see cref="Mixer.Rate"/>. It is asked on the sound device's thread.</summary>
public interface ISampleSource
{
    /// <summary>Fills the frames, left in X and right in Y, and says how many; fewer than asked for ends the sound.</summary>
    int Read(Span<Vector2> frames);
}
