namespace Orvane;

/// <summary>
/// Easing that does not depend on the frame rate. With a negative coefficient, what remains of the way after t seconds is
/// e to the power of the coefficient times t.
/// </summary>
public static partial class EaseFunc
{
    const float SameRotation = 0.999999f;

    public static float Out(float current, float target, float coeff) => target - (target - current) * Factor(coeff);

    public static float OutAngle(float current, float target, float coeff) =>
        target - DeltaAngle(current, target) * Factor(coeff);

    /// <summary>Runs the other way from all other forms: the factor is what it covers, not what it leaves.</summary>
    public static Vector3 Out(Vector3 current, Vector3 target, float coeff) =>
        Vector3.Lerp(current, target, ClampedFactor(coeff));

    public static Quaternion Out(Quaternion current, Quaternion target, float coeff) =>
        Quaternion.Dot(current, target) > SameRotation ? target : Quaternion.Lerp(target, current, ClampedFactor(coeff));

    public static void Out2(ref float current, float target, float coeff) => current = Out(current, target, coeff);

    public static void OutAngle2(ref float current, float target, float coeff) => current = OutAngle(current, target, coeff);

    public static void Out2(ref Vector3 current, Vector3 target, float coeff) =>
        current = Vector3.Lerp(target, current, ClampedFactor(coeff));

    public static void Out2(ref Quaternion current, Quaternion target, float coeff) => current = Out(current, target, coeff);

    /// <param name="targetRotation">In degrees; the object turns the shorter way.</param>
    public static void OutLocalTransform(this SceneObject current, Vector3 targetPosition, float targetRotation, float coeff)
    {
        float factor = ClampedFactor(coeff);
        current.LocalPosition = Vector3.Lerp(targetPosition, current.LocalPosition, factor);
        current.LocalRotation = targetRotation - DeltaAngle(current.LocalRotation, targetRotation) * factor;
    }

    /// <summary>The shortest turn from one angle to another: above -180, up to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        float turn = MathF.IEEERemainder(to - from, 360);
        return turn > -180 ? turn : 180;
    }

    static float Factor(float coeff) => MathF.Exp(Time.Delta * coeff);

    static float ClampedFactor(float coeff) => Math.Min(Factor(coeff), 1);
}
