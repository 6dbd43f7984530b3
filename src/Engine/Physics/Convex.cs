namespace Orvane.Engine;

/// <summary>
/// The one form that all queries work on: a parallelogram, given by its centre and two half sides, or a circle.
/// A line is a parallelogram with one side of no length, a point one with both. Forms that only touch do not meet.
/// </summary>
readonly record struct Convex(Vector2 Center, Vector2 HalfX, Vector2 HalfY, float Radius = 0)
{
    const float Tiny = 1e-6f;

    public Rect Bounds => Rect.Around(Center, (Vector2.Abs(HalfX) + Vector2.Abs(HalfY) + new Vector2(Radius)) * 2);

    public static Convex Box(Vector2 center, Vector2 size, float degrees = 0)
    {
        var (sin, cos) = float.SinCosPi(degrees / 180);
        return new Convex(center, new Vector2(cos, sin) * size.X / 2, new Vector2(-sin, cos) * size.Y / 2);
    }

    public static Convex Circle(Vector2 center, float radius) => new(center, default, default, radius);

    public static Convex Line(Vector2 from, Vector2 to) => new((from + to) / 2, (to - from) / 2, default);

    public bool Overlaps(in Convex other) =>
        Radius > 0 ? Vector2.Distance(other.Nearest(Center), Center) < Radius
        : other.Radius > 0 ? other.Overlaps(this)
        : Sweep(default, other, out _, out _);

    /// <summary>The point of this form that is nearest to another point; that point itself if it lies inside.</summary>
    public Vector2 Nearest(Vector2 point)
    {
        var offset = point - Center;
        if (Radius > 0)
            return offset.Length() <= Radius ? point : Center + offset.Normalized * Radius;
        var (along, across) = Frame();
        return Center + along * Clamped(offset, along) + across * Clamped(offset, across);
    }

    /// <summary>
    /// Moves this form, which is no circle, along the way, and finds the share of it at which it first meets the other.
    /// </summary>
    /// <param name="normal">Points out of the other form; zero if the two overlap from the start.</param>
    public bool Sweep(Vector2 way, in Convex other, out float share, out Vector2 normal)
    {
        if (other.Radius > 0)
            return SweepCircle(way, other, out share, out normal);

        share = 0;
        normal = default;
        float leaves = 1;
        var (ownX, ownY) = Frame();
        var (otherX, otherY) = other.Frame();
        foreach (var axis in (ReadOnlySpan<Vector2>)[Across(otherY), Across(otherX), Across(ownY), Across(ownX)])
        {
            float gap = Vector2.Dot(other.Center - Center, axis), speed = Vector2.Dot(way, axis);
            float reach = Reach(axis) + other.Reach(axis);
            if (Math.Abs(speed) < Tiny)
            {
                if (Math.Abs(gap) >= reach)
                    return false;
                continue;
            }

            float enters = gap / speed - reach / Math.Abs(speed);
            if (enters >= share)
            {
                share = enters;
                normal = speed > 0 ? -axis : axis;
            }
            leaves = Math.Min(leaves, gap / speed + reach / Math.Abs(speed));
        }

        // A ray crosses a line in no time at all, and meets it all the same.
        return share <= leaves && share < 1 && leaves > 0;
    }

    static Vector2 Across(Vector2 direction) => new(-direction.Y, direction.X);

    static bool RayMeetsCircle(Vector2 from, Vector2 way, in Convex circle, out float share)
    {
        var offset = from - circle.Center;
        float a = way.LengthSquared(), b = Vector2.Dot(offset, way);
        float room = b * b - a * (offset.LengthSquared() - circle.Radius * circle.Radius);
        share = (-b - MathF.Sqrt(room)) / a;
        return room > 0 && share is >= 0 and < 1;
    }

    /// <summary>A box meets a circle with a corner, or with a side at the circle's point that faces that side.</summary>
    bool SweepCircle(Vector2 way, in Convex circle, out float share, out Vector2 normal)
    {
        share = 0;
        normal = default;
        if (circle.Overlaps(this))
            return true;

        share = float.MaxValue;
        foreach (var corner in (ReadOnlySpan<Vector2>)[HalfX + HalfY, HalfX - HalfY, HalfY - HalfX, -HalfX - HalfY])
        {
            if (RayMeetsCircle(Center + corner, way, circle, out float met) && met < share)
            {
                share = met;
                normal = (Center + corner + way * met - circle.Center).Normalized;
            }
        }

        var (along, across) = Frame();
        foreach (var axis in (ReadOnlySpan<Vector2>)[along, across])
        {
            if (Sweep(way, new Convex(circle.Center, axis * circle.Radius, default), out float met, out var side) && met < share)
            {
                share = met;
                normal = side;
            }
        }

        return share < 1;
    }

    /// <summary>The directions of the two sides; a side of no length stands upright on the other.</summary>
    (Vector2 Along, Vector2 Across) Frame()
    {
        Vector2 along = HalfX.Normalized, across = HalfY.Normalized;
        if (along == default)
            along = across == default ? Vector2.UnitX : Across(across);
        return (along, across == default ? Across(along) : across);
    }

    float Reach(Vector2 axis) => Math.Abs(Vector2.Dot(HalfX, axis)) + Math.Abs(Vector2.Dot(HalfY, axis));

    float Clamped(Vector2 offset, Vector2 axis) => Math.Clamp(Vector2.Dot(offset, axis), -Reach(axis), Reach(axis));
}
