namespace Orvane;

// Directions, rectangles and curves in the plane of the map. Angles are in degrees, against the clock.
public static partial class Utility
{
    /// <summary>The nearest of the four directions. A tie goes to the vertical, and no direction at all is down.</summary>
    public static Vector2 ToDir4(this Vector2 d) =>
        Math.Abs(d.X) > Math.Abs(d.Y) ? new Vector2(d.X < 0 ? -1 : 1, 0) : new Vector2(0, d.Y > 0 ? 1 : -1);

    public static Vector2 ToDir4(this Vector3 d) => d.XY.ToDir4();

    public static Vector2Int ToDir4(this Vector2Int d)
    {
        var direction = new Vector2(d.X, d.Y).ToDir4();
        return new Vector2Int((int)direction.X, (int)direction.Y);
    }

    /// <summary>The direction from the second point to the first.</summary>
    public static float AngleTo(this Vector2 Vect1, Vector2 Vect2) =>
        float.RadiansToDegrees(MathF.Atan2(Vect1.Y - Vect2.Y, Vect1.X - Vect2.X));

    /// <summary>True for zero alone: there is no tolerance.</summary>
    public static bool AlmostZero(this float v) => v == 0;

    public static Vector2 Rotate(this Vector2 v, float degrees) =>
        Vector2.Transform(v, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

    public static Vector3 RotateVector2D(Vector3 pt, Vector3 origin, float angle) =>
        new(origin.XY + (pt - origin).XY.Rotate(angle), pt.Z);

    /// <summary>The footprint of a box that is given by its centre and its half sizes.</summary>
    public static Rect ToRect(Vector3 center, Vector3 extents) => Rect.Around(center.XY, extents.XY * 2);

    /// <summary>The rectangle in the world, with the pivot taken for its centre.</summary>
    public static Rect ToWorldSpaceRect(this UIRect transform) =>
        Rect.Around(transform.Object.Position2D, transform.Size * transform.Object.Scale);

    /// <summary>A box of the world in the object's own space. Its size is turned with the object, but not scaled.</summary>
    public static Rect InverseTransformBounds(this SceneObject _transform, Rect _localBounds) => Rect.Around(
        _transform.ToLocal(_localBounds.Center),
        _localBounds.Transform(Matrix3x2.CreateRotation(float.DegreesToRadians(-_transform.Rotation))).Size);

    public static Vector2 ToVector2(this IReadOnlyList<float> lst) => new(lst[0], lst[1]);

    /// <summary>Reads "(1.5, -2, 0)", with or without the brackets.</summary>
    public static Vector3 StringToVector3(string sVector)
    {
        string[] parts = (sVector is ['(', .. var inner, ')'] ? inner : sVector).Split(',');
        return new Vector3(
            ValueGrammar.Parse<float>(parts[0]), ValueGrammar.Parse<float>(parts[1]), ValueGrammar.Parse<float>(parts[2]));
    }

    /// <summary>The Catmull-Rom curve from <paramref name="y1"/> to <paramref name="y2"/>.</summary>
    public static Vector3 Vector3CubicInterpolate(Vector3 y0, Vector3 y1, Vector3 y2, Vector3 y3, float mu) =>
        HermiteInterpolate(y0, y1, y2, y3, mu, tension: 0, bias: 0);

    public static Vector2 Vector2CubicInterpolate(Vector2 y0, Vector2 y1, Vector2 y2, Vector2 y3, float mu) =>
        Vector3CubicInterpolate(y0.WithZ(), y1.WithZ(), y2.WithZ(), y3.WithZ(), mu).XY;

    public static float ScalarCubicInterpolate(float y0, float y1, float y2, float y3, float mu) =>
        Vector3CubicInterpolate(new(y0), new(y1), new(y2), new(y3), mu).X;

    public static Vector3 HermiteInterpolate(Vector3 y0, Vector3 y1, Vector3 y2, Vector3 y3, float mu, float tension, float bias)
    {
        float before = (1 + bias) * (1 - tension) / 2;
        float after = (1 - bias) * (1 - tension) / 2;
        var startTangent = (y1 - y0) * before + (y2 - y1) * after;
        var endTangent = (y2 - y1) * before + (y3 - y2) * after;
        float square = mu * mu;
        float cube = mu * mu * mu;
        return (2 * cube - 3 * square + 1) * y1 + (cube - 2 * square + mu) * startTangent
            + (cube - square) * endTangent + (3 * square - 2 * cube) * y2;
    }

    public static Vector3 Bezier(Vector3 p1, Vector3 p2, Vector3 p3, float mu) =>
        Vector3.Lerp(Vector3.Lerp(p1, p2, mu), Vector3.Lerp(p2, p3, mu), mu);
}
