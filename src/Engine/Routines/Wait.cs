namespace Orvane.Engine;

/// <summary>
/// What a routine yields to pause. It may also yield another routine, an iterator to run inside it, or a task.
/// A wait holds no state, so one kept in a field serves any number of routines without garbage.
/// </summary>
public sealed class Wait
{
    /// <summary>The next frame; yielding null means the same.</summary>
    public static readonly Wait Frame = new();

    /// <summary>The end of the frame, when it is laid out and drawn.</summary>
    public static readonly Wait EndOfFrame = new();

    Wait() { }

    internal float Duration { get; private init; }

    internal bool IsReal { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    public static Wait Seconds(float seconds) => new() { Duration = seconds };

    /// <summary>Seconds of the clock, whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new() { Duration = seconds, IsReal = true };

    /// <summary>The first frame in which the condition holds; no pause at all if it holds now.</summary>
    public static Wait Until(Func<bool> condition) => new() { Condition = condition };
}
