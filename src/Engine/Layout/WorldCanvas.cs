namespace Orvane.Engine;

/// <summary>
/// Widgets in the world, such as a name plate: cameras draw them, sorted like a sprite. A point is a unit; nothing can be
/// pressed.
/// </summary>
public sealed class WorldCanvas : Drawable
{
    /// <summary>
    /// How far beyond its rectangle its children may draw, so that they do not vanish early at the edge of the view.
    /// </summary>
    public float Reach { get; set; } = 200;

    public override Rect Bounds => Rect.Local.Grow(new Vector2(Reach));

    public override void Paint(Painter painter)
    {
        var view = painter.Steady(Object.Position2D);
        CanvasPainter.Paint(painter, Object, Ambience.Plain, Alpha);
        painter.RestoreView(view);
    }
}
