namespace Orvane.Engine;

/// <summary>
/// Lets its object fade in and rise into place whenever it is shown. Only the picture moves; the rectangles stand at once.
/// </summary>
public sealed class Entrance : Widget
{
    const float Seconds = 0.18f;

    double shownAt;

    /// <summary>How many points below its place it starts; 0 for no entrance.</summary>
    public float Rise { get; set; }

    /// <summary>Quick at first, then settling.</summary>
    internal float Progress => Rise == 0 ? 1 : 1 - MathF.Pow(1 - Math.Min((float)(Time.Unscaled - shownAt) / Seconds, 1), 3);

    protected override void OnActivate() => shownAt = Time.Unscaled;
}
