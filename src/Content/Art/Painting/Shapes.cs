using System.Numerics;

namespace Orvane.Content.Art;

/// <summary>The plain shapes that every picture is put together from.</summary>
static class Shapes
{
    public static readonly Shape Nothing = new(new(float.MaxValue), new(float.MinValue), (_, _) => false);

    public static Shape Rect(float x, float y, float width, float height) =>
        new(new(x, y), new(x + width, y + height), (px, py) => px > x && py > y && px < x + width && py < y + height);

    public static Shape Oval(float x, float y, float rx, float ry) =>
        new(new(x - rx, y - ry), new(x + rx, y + ry),
            (px, py) => (px - x) * (px - x) / (rx * rx) + (py - y) * (py - y) / (ry * ry) <= 1);

    public static Shape Oval(Vector2 centre, float rx, float ry) => Oval(centre.X, centre.Y, rx, ry);

    public static Shape Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static Shape Disc(Vector2 centre, float radius) => Oval(centre, radius, radius);

    public static Shape Ring(float x, float y, float rx, float ry, float thickness) =>
        Oval(x, y, rx, ry) - Oval(x, y, rx - thickness, ry - thickness);

    /// <summary>A doorway or window with a round top, standing on (x, foot).</summary>
    public static Shape Arch(float x, float foot, float width, float height) =>
        Disc(x, foot - height + width / 2, width / 2).Above(foot)
        | Rect(x - width / 2, foot - height + width / 2, width, height - width / 2);

    /// <summary>A barrel or basin seen from a little above, standing on (x, foot).</summary>
    public static Shape Drum(float x, float foot, float rx, float ry, float height) =>
        Oval(x, foot - ry, rx, ry) | Oval(x, foot - ry - height, rx, ry) | Rect(x - rx, foot - ry - height, rx * 2, height);

    public static Shape Diamond(float x, float y, float rx, float ry) => Poly(x - rx, y, x, y - ry, x + rx, y, x, y + ry);

    /// <summary>A line that may grow thinner or thicker: limbs, branches, blades.</summary>
    public static Shape Limb(Vector2 from, Vector2 to, float fromRadius, float toRadius)
    {
        var reach = new Vector2(MathF.Max(fromRadius, toRadius));
        var way = to - from;
        float length = way.LengthSquared();
        return new(Vector2.Min(from, to) - reach, Vector2.Max(from, to) + reach, (x, y) =>
        {
            var offset = new Vector2(x, y) - from;
            float along = length == 0 ? 0 : Math.Clamp(Vector2.Dot(offset, way) / length, 0, 1);
            float radius = fromRadius + (toRadius - fromRadius) * along;
            return (offset - way * along).LengthSquared() <= radius * radius;
        });
    }

    public static Shape Limb(float x0, float y0, float x1, float y1, float fromRadius, float toRadius) =>
        Limb(new(x0, y0), new(x1, y1), fromRadius, toRadius);

    /// <summary>A line through the points x, y, x, y ..., its radius changing evenly from one end to the other.</summary>
    public static Shape Taper(float fromRadius, float toRadius, params float[] points)
    {
        int legs = points.Length / 2 - 1;
        float Radius(int point) => fromRadius + (toRadius - fromRadius) * point / legs;
        return Many(legs, i =>
            Limb(points[i * 2], points[i * 2 + 1], points[i * 2 + 2], points[i * 2 + 3], Radius(i), Radius(i + 1)));
    }

    public static Shape Stroke(float radius, params float[] points) => Taper(radius, radius, points);

    /// <summary>A polygon given as x, y, x, y ...</summary>
    public static Shape Poly(params float[] p)
    {
        Vector2 min = Nothing.Min, max = Nothing.Max;
        for (int i = 0; i < p.Length; i += 2)
        {
            min = Vector2.Min(min, new(p[i], p[i + 1]));
            max = Vector2.Max(max, new(p[i], p[i + 1]));
        }

        return new(min, max, (x, y) =>
        {
            bool inside = false;
            for (int i = 0, j = p.Length - 2; i < p.Length; j = i, i += 2)
                inside ^= p[i + 1] > y != p[j + 1] > y && x < (p[j] - p[i]) * (y - p[i + 1]) / (p[j + 1] - p[i + 1]) + p[i];
            return inside;
        });
    }

    /// <summary>A star with one point straight up.</summary>
    public static Shape Star(float x, float y, int points, float outer, float inner) =>
        Poly([.. Enumerable.Range(0, points * 2)
            .Select(i => Polar(i * 180f / points - 90, i % 2 == 0 ? outer : inner))
            .SelectMany(corner => new[] { x + corner.X, y + corner.Y })]);

    public static Shape Heart(float x, float y, float radius) =>
        (Disc(radius * 0.48f, radius * -0.35f, radius * 0.55f) | Poly(-0.1f, radius * -0.3f, radius * 0.95f, 0, -0.1f, radius))
        .Pair.Moved(x, y);

    /// <summary>A moon that opens to the upper right.</summary>
    public static Shape Crescent(float x, float y, float radius) =>
        Disc(x, y, radius) - Disc(x + radius * 0.5f, y - radius * 0.25f, radius * 0.8f);

    /// <summary>A falling drop: round below, pointed above.</summary>
    public static Shape Drop(float x, float y, float radius) =>
        Disc(x, y, radius) | Poly(x, y - radius * 2, x + radius * 0.85f, y - radius * 0.5f,
            x - radius * 0.85f, y - radius * 0.5f);

    public static Shape Many(int count, Func<int, Shape> one) =>
        Enumerable.Range(0, count).Aggregate(Nothing, (all, i) => all | one(i));

    /// <summary>The point at an angle: 0 degrees is right, 90 is down.</summary>
    public static Vector2 Polar(float degrees, float radius)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cos, sin) * radius;
    }
}
