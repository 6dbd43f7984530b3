namespace Orvane.Engine;

/// <summary>A sound in the world is at its full volume up to the first distance, and silent from the second on.</summary>
public readonly record struct SoundRange(float Near, float Far)
{
    public static SoundRange Usual => new(320, 960);

    /// <summary>The gains, left and right, of a sound that lies so far from the listener.</summary>
    internal Vector2 GainsAt(Vector2 offset) =>
        Mixer.Pan(offset.X / Far) * Math.Clamp((Far - offset.Length()) / (Far - Near), 0, 1);
}
