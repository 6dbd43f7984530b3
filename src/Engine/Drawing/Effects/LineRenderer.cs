namespace Orvane.Engine;

/// <summary>A band along some points, whose width and colour may change from the first to the last.</summary>
public class LineRenderer : Drawable
{
    /// <summary>At a sharp turn the band is let grow no wider than this multiple; its true corner could lie anywhere.</summary>
    const float WidestCorner = 2;

    /// <summary>In the object's own units.</summary>
    public List<Vector2> Points { get; } = [];

    /// <summary>Stretched along the whole line, from its left to its right; without one the band is of plain colour.</summary>
    public Sprite? Sprite { get; set; }

    public float Width { get; set; } = 1;

    public float? EndWidth { get; set; }

    public Color? EndColor { get; set; }

    public override Rect Bounds
    {
        get
        {
            if (Points.Count < 2)
                return default;

            var box = new Rect(Points[0], Vector2.Zero);
            foreach (var point in Points)
                box = box.Union(new Rect(point, Vector2.Zero));
            return box.Grow(new Vector2(Math.Max(Width, EndWidth ?? 0) * WidestCorner / 2));
        }
    }

    public override void Paint(Painter painter)
    {
        var uv = Sprite?.UV ?? default;
        float step = 1f / (Points.Count - 1);
        for (int i = 1; i < Points.Count; i++)
        {
            var (from, to, fromSide, toSide) = (Points[i - 1], Points[i], SideAt(i - 1), SideAt(i));
            var part = uv with { X = uv.X + uv.Width * step * (i - 1), Width = uv.Width * step };
            var quad = new Quad(from - fromSide, to - toSide, to + toSide, from + fromSide, part);
            painter.Draw(Sprite?.Texture, quad, ColorAt(step * (i - 1)), ColorAt(step * i));
        }
    }

    Color ColorAt(float share) => Color.Lerp(Color, EndColor ?? Color, share);

    /// <summary>From a point to the band's left edge.</summary>
    Vector2 SideAt(int i)
    {
        var coming = (Points[i] - Points[Math.Max(i - 1, 0)]).Normalized;
        var going = (Points[Math.Min(i + 1, Points.Count - 1)] - Points[i]).Normalized;
        var along = (coming + going).Normalized;
        float straightness = Math.Max(Math.Max(Vector2.Dot(along, coming), Vector2.Dot(along, going)), 1 / WidestCorner);
        float width = float.Lerp(Width, EndWidth ?? Width, i / (Points.Count - 1f));
        return new Vector2(-along.Y, along.X) * width / 2 / straightness;
    }
}
