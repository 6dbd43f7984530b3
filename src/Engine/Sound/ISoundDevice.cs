namespace Orvane.Engine;

/// <summary>What makes the mixed sound heard. Whoever made it disposes it.</summary>
public interface ISoundDevice
{
    /// <summary>From now on, reads the source as fast as it plays.</summary>
    void Play(ISampleSource source);
}
