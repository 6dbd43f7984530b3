namespace Orvane.Engine;

/// <summary>Adds the playing sounds up to one stereo stream. The sound device reads it from its own thread.</summary>
public sealed class Mixer : ISampleSource
{
    /// <summary>Frames a second.</summary>
    public const int Rate = 44100;

    /// <summary>Volumes and fades move once in so many frames.</summary>
    const int Stretch = 256;

    /// <summary>What is left above it is for the peaks that lie between two frames.</summary>
    const float Ceiling = 0.85f;

    readonly Vector2[] scratch = new Vector2[Stretch];
    readonly Limiter limiter = new(Ceiling);

    internal Lock Gate { get; } = new();

    /// <summary>Only the main thread changes this list, and only under the lock.</summary>
    internal List<AudioObject> Sounds { get; } = [];

    public int Read(Span<Vector2> frames)
    {
        frames.Clear();
        lock (Gate)
        {
            for (int start = 0; start < frames.Length; start += Stretch)
            {
                foreach (var sound in Sounds)
                    sound.Mix(frames.Slice(start, Math.Min(Stretch, frames.Length - start)), scratch);
            }
        }

        limiter.Apply(frames);
        return frames.Length;
    }

    /// <summary>The gains, left and right, for a place from -1 to 1. The middle is as loud as no panning.</summary>
    internal static Vector2 Pan(float place) => Vector2.Clamp(new Vector2(1 - place, 1 + place), Vector2.Zero, Vector2.One);
}
