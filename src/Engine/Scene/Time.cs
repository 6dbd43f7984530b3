namespace Orvane.Engine;

/// <summary>The clocks of the current stage, in seconds.</summary>
public static class Time
{
    public const float FixedDelta = 1f / 60;

    /// <summary>Game time that this frame covers; inside a fixed step, the step.</summary>
    public static float Delta => Stage.Current.Delta;

    public static float UnscaledDelta => Stage.Current.UnscaledDelta;

    /// <summary>Game time at the start of this frame.</summary>
    public static double Now => Stage.Current.Now;

    /// <summary>The clock's time at the start of this frame, since the stage was made.</summary>
    public static double Unscaled => Stage.Current.Unscaled;

    /// <summary>The clock's time at this moment, since the stage was made.</summary>
    public static double Real => Stage.Current.Real;

    public static long FrameCount => Stage.Current.FrameCount;
}
