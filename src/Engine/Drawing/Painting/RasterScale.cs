namespace Orvane.Engine;

/// <summary>
/// Chooses the scale at which something is rasterised. At rest it is the very scale on screen, which is crisp. While the scale
/// moves from frame to frame it is one of a few steps, or a growing panel would fill the atlas with all its sizes.
/// </summary>
struct RasterScale
{
    const float StepsInDoubling = 3;

    /// <summary>
    /// Scales are told apart no finer than this, so that the rounding errors of a transformation make no new ones.
    /// </summary>
    const float Grain = 1f / 256;

    float last;
    bool wasMoving;

    public static float Exact(float scale) => Math.Max(Grain, MathF.Round(scale / Grain) * Grain);

    public float Follow(float scale)
    {
        float exact = Exact(scale);
        bool isMoving = exact != last && last != 0;
        bool isAnimated = isMoving && wasMoving;
        last = exact;
        wasMoving = isMoving;
        return isAnimated ? float.Exp2(MathF.Ceiling(MathF.Log2(exact) * StepsInDoubling) / StepsInDoubling) : exact;
    }
}
