namespace Orvane.Engine;

/// <summary>A distance on each side. Written as "all", "vertical horizontal" or "top right bottom left".</summary>
public readonly record struct Edges(float Top, float Right, float Bottom, float Left)
{
    public Vector2 Sum => new(Left + Right, Top + Bottom);

    public Vector2 Min => new(Left, Bottom);

    public Vector2 Max => new(Right, Top);

    public static implicit operator Edges(float all) => new(all, all, all, all);

    public static Edges operator +(Edges one, Edges other) =>
        new(one.Top + other.Top, one.Right + other.Right, one.Bottom + other.Bottom, one.Left + other.Left);

    public static Edges operator *(Edges edges, float factor) =>
        new(edges.Top * factor, edges.Right * factor, edges.Bottom * factor, edges.Left * factor);

    public static Edges Parse(string text) => TemplateValues.Numbers(text, 1, 2, 4) switch
    {
        [var vertical, var horizontal] => new Edges(vertical, horizontal, vertical, horizontal),
        [var top, var right, var bottom, var left] => new Edges(top, right, bottom, left),
        var all => all[0],
    };

    /// <summary>What is left of the rectangle inside these edges.</summary>
    public Rect Inside(Rect outer) => new(outer.Min + Min, Vector2.Max(outer.Size - Sum, Vector2.Zero));
}
