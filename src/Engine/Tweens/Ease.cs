namespace Orvane.Engine;

/// <summary>How a tween spreads its way over its time: "in" starts gently, "out" ends gently.</summary>
public enum Ease
{
    Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InSine, OutSine, InOutSine, OutCirc, InOutCirc, InBack, OutBack,
    InQuint, OutQuint, OutExpo,
}

public static class Easing
{
    const float Overshoot = 1.70158f;

    /// <summary>The share of the way that is done at a share of the time.</summary>
    public static float At(this Ease ease, float t) => t <= 0 ? 0 : t >= 1 ? 1 : ease switch
    {
        Ease.InQuad => t * t,
        Ease.OutQuad => Out(Ease.InQuad, t),
        Ease.InOutQuad => ThereAndBack(Ease.OutQuad, t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => Out(Ease.InCubic, t),
        Ease.InSine => Out(Ease.OutSine, t),
        Ease.OutSine => float.SinPi(t / 2),
        Ease.InOutSine => ThereAndBack(Ease.OutSine, t),
        Ease.OutCirc => MathF.Sqrt(t * (2 - t)),
        Ease.InOutCirc => ThereAndBack(Ease.OutCirc, t),
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.OutBack => Out(Ease.InBack, t),
        Ease.InQuint => MathF.Pow(t, 5),
        Ease.OutQuint => Out(Ease.InQuint, t),
        Ease.OutExpo => 1 - MathF.Pow(2, -10 * t),
        _ => t,
    };

    static float Out(Ease mirrored, float t) => 1 - mirrored.At(1 - t);

    static float ThereAndBack(Ease ending, float t) => 0.5f + MathF.CopySign(ending.At(Math.Abs(2 * t - 1)), t - 0.5f) / 2;
}
