using System.Numerics;

namespace Orvane.Content.Art;

/// <summary>
/// A silhouette. Coordinates count from a picture's origin, y downward; whole numbers lie between pixels.
/// Shapes are joined with <c>|</c>, crossed with <c>&amp;</c> and cut with <c>-</c>.
/// </summary>
sealed class Shape(Vector2 min, Vector2 max, Func<float, float, bool> inside)
{
    public Vector2 Min => min;

    public Vector2 Max => max;

    /// <summary>This shape and its mirror image across x = 0.</summary>
    public Shape Pair => this | Mirrored;

    public Shape Mirrored => new(new(-max.X, min.Y), new(-min.X, max.Y), (x, y) => inside(-x, y));

    /// <summary>The ring of pixels just outside.</summary>
    public Shape Border => (Moved(-1, 0) | Moved(1, 0) | Moved(0, -1) | Moved(0, 1)) - this;

    public static Shape operator |(Shape a, Shape b) =>
        new(Vector2.Min(a.Min, b.Min), Vector2.Max(a.Max, b.Max), (x, y) => a.Contains(x, y) || b.Contains(x, y));

    public static Shape operator &(Shape a, Shape b) =>
        new(Vector2.Max(a.Min, b.Min), Vector2.Min(a.Max, b.Max), (x, y) => a.Contains(x, y) && b.Contains(x, y));

    public static Shape operator -(Shape a, Shape b) => a.Where((x, y) => !b.Contains(x, y));

    public bool Contains(float x, float y) => x >= min.X && y >= min.Y && x <= max.X && y <= max.Y && inside(x, y);

    public Shape Where(Func<float, float, bool> keep) => new(min, max, (x, y) => inside(x, y) && keep(x, y));

    /// <summary>Keeps the pixels of a pattern, which is asked by whole numbers.</summary>
    public Shape Pattern(Func<int, int, bool> keep) => Where((x, y) => keep((int)MathF.Floor(x), (int)MathF.Floor(y)));

    public Shape Above(float limit) => new(min, max with { Y = MathF.Min(max.Y, limit) }, inside);

    public Shape Below(float limit) => new(min with { Y = MathF.Max(min.Y, limit) }, max, inside);

    /// <summary>The lowest rows of pixels: a hem, an eave.</summary>
    public Shape Hem(float rows = 1) => this - Moved(0, -rows);

    public Shape Moved(float dx, float dy) => Moved(new Vector2(dx, dy));

    public Shape Moved(Vector2 by) => new(min + by, max + by, (x, y) => inside(x - by.X, y - by.Y));

    /// <summary>Turned clockwise about the origin.</summary>
    public Shape Turned(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        var reach = new Vector2(Vector2.Max(Vector2.Abs(min), Vector2.Abs(max)).Length());
        return new(-reach, reach, (x, y) => Contains(x * cos + y * sin, y * cos - x * sin));
    }
}
