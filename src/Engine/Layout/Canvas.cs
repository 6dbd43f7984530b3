namespace Orvane.Engine;

/// <summary>
/// The root of what is drawn over the world. It covers the window, and the world places of all on it are window pixels.
/// One inside another only lifts its object to another <see cref="View.Order"/>.
/// </summary>
public sealed class Canvas : Overlay
{
    /// <summary>The points that always fit. Landscape is matched by height, unless the window is narrower than 4:3.</summary>
    static readonly Vector2 Landscape = new(960, 720);

    /// <summary>A point is two units of the 720 × 1280 form, so that the same sizes serve in both forms.</summary>
    static readonly Vector2 Portrait = new(360, 640);

    public float PixelsPerPoint => ScaleFor(Object.Stage.Window.Size);

    /// <summary>Makes a canvas on an object of its own.</summary>
    public static Canvas Create(string name = "Canvas") => new SceneObject(name).Add<Canvas>();

    public static float ScaleFor(Vector2 window)
    {
        if (window.X > window.Y)
            return Math.Min(window.X / Landscape.X, window.Y / Landscape.Y);

        // An upright window that is wider than a phone is on a desk. The squarer it is, the nearer it comes to the size that
        // things have in landscape, but never under a pixel to the point for that.
        float narrowest = Portrait.X / Portrait.Y, squareness = Math.Max(0, (window.X / window.Y - narrowest) / (1 - narrowest));
        float eased = window.Y / float.Lerp(Portrait.Y, Landscape.X, squareness);
        return Math.Min(Math.Min(window.X / Portrait.X, window.Y / Portrait.Y), Math.Max(1, eased));
    }

    protected override void Paint(Painter painter) => CanvasPainter.Paint(painter, Object, Ambience.At(Object.Parent));

    protected override void OnCreated()
    {
        Object.Stage.Resized += Cover;
        Stage.Local<Pointers>();
        Cover();
    }

    protected override void OnDestroyed() => Object.Stage.Resized -= Cover;

    void Cover()
    {
        if (Object.Parent?.GetInParents<Canvas>() != null)
            return;
        var window = Object.Stage.Window.Size;
        Object.LocalScale = new Vector2(PixelsPerPoint);
        Rect.Size = window / PixelsPerPoint;
        Object.Position2D = window / 2;
    }
}
