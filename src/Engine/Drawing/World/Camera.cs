namespace Orvane.Engine;

/// <summary>Looks straight at the world around its object, and paints it on the screen or into a texture.</summary>
public sealed class Camera : View
{
    /// <summary>Half the height of what it sees, in world units.</summary>
    public float OrthographicSize { get; set; } = 360;

    public LayerMask CullingMask { get; set; } = LayerMask.All;

    /// <summary>It sees what is no further than this from its own depth, before or behind.</summary>
    public float DepthRange { get; set; } = 1000;

    /// <summary>Painted first. Clear lets what lower views painted show through.</summary>
    public Color Background { get; set; } = Color.Clear;

    /// <summary>The part of the screen or target that it fills, from 0 to 1.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Drawn into in every frame, in place of the screen.</summary>
    public RenderTexture? Target { get; set; }

    public Rect PixelRect => PixelRectOf(TargetSize);

    /// <summary>Width over height.</summary>
    public float Aspect => PixelRect.Width / PixelRect.Height;

    /// <summary>What it sees, in world units.</summary>
    public Rect ViewRect => ViewVolumeOf(TargetSize).Area;

    internal Vector2 TargetSize => Target?.Size ?? Object.Stage.Window.Size;

    public Vector2 ScreenToWorld(Vector2 pixel) => Object.Position2D + (pixel - PixelRect.Center) / ScaleOf(PixelRect);

    public Vector2 WorldToScreen(Vector2 point) => PixelRect.Center + (point - Object.Position2D) * ScaleOf(PixelRect);

    /// <summary>Draws into <see cref="Target"/> now, switched on or not.</summary>
    public void Render() =>
        Object.Stage.Renderer?.Draw(this, Target ?? throw new InvalidOperationException($"{this} has no target to draw into."));

    /// <summary>A picture of what it sees now, switched on or not. On a stage without a renderer the picture is clear.</summary>
    public Texture Capture(int width, int height)
    {
        if (Object.Stage.Renderer is not { } renderer)
            return new Texture(width, height);

        var film = new RenderTexture(width, height);
        renderer.Draw(this, film);
        var picture = renderer.Read(film);
        film.Destroy();
        return picture;
    }

    internal ViewVolume ViewVolumeOf(Vector2 targetSize)
    {
        var pixels = PixelRectOf(targetSize);
        var area = Engine.Rect.Around(Object.Position2D, pixels.Size / ScaleOf(pixels));
        return new ViewVolume(area, Object.Position.Z, DepthRange, CullingMask);
    }

    internal override void PaintView(Painter painter, Vector2 size)
    {
        var pixels = PixelRectOf(size);
        painter.BeginView(pixels, Matrix3x2.Identity);
        painter.Fill(pixels, Background);

        // The world moves by whole pixels, or pixel art would shimmer under a slow camera. Its place is rounded as a figure's is,
        // so that one that it follows stands still. The nudge keeps edges off pixel centres.
        float scale = ScaleOf(pixels);
        var middle = new Vector2(MathF.Ceiling(pixels.Center.X), MathF.Ceiling(pixels.Center.Y));
        var origin = middle - Painter.NearestPixel(Object.Position2D * scale) + new Vector2(1f / 64);
        painter.BeginView(pixels, new Matrix3x2(scale, 0, 0, scale, origin.X, origin.Y));
        RenderScene.Paint(painter, ViewVolumeOf(size));
    }

    float ScaleOf(Rect pixels) => pixels.Height / (2 * OrthographicSize);

    Rect PixelRectOf(Vector2 size) =>
        new(Vector2.Round(Viewport.Min * size), Vector2.Max(Vector2.Round(Viewport.Size * size), Vector2.One));
}
