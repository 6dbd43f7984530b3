namespace Orvane.Engine;

/// <summary>
/// Paints over the cameras, in the window's pixels. Cameras leave the drawables below it alone: they are its to paint.
/// </summary>
public abstract class Overlay : View
{
    const int AboveCameras = 100;

    protected Overlay() => Order = AboveCameras;

    internal sealed override void PaintView(Painter painter, Vector2 size)
    {
        painter.BeginView(new Rect(Vector2.Zero, size), Matrix3x2.Identity);
        Paint(painter);
    }

    protected abstract void Paint(Painter painter);

    protected override void OnActivate()
    {
        base.OnActivate();
        Object.IsOverlay = true;
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        Object.IsOverlay = false;
    }
}
