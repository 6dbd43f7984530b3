namespace Orvane.Engine;

public enum FillMethod { Horizontal, Vertical, Radial }

/// <summary>Which part of a picture shows, as in a gauge: from the left, from below, or with the clock.</summary>
/// <param name="Amount">From 0 to 1.</param>
/// <param name="Reverse">From the right, from above, or against the clock.</param>
/// <param name="StartAngle">Where a radial filling starts: degrees with the clock from the top.</param>
public readonly record struct Filling(FillMethod Method, float Amount, bool Reverse = false, float StartAngle = 0);
