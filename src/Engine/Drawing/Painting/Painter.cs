namespace Orvane.Engine;

/// <summary>
/// What everything is drawn with. It takes rectangles in local units, y up, and collects quads in the order of painting;
/// a renderer then draws them in as few calls as it can. It touches no graphics card itself.
/// </summary>
public sealed partial class Painter
{
    Matrix3x2 view = Matrix3x2.Identity, transform = Matrix3x2.Identity, toPixels = Matrix3x2.Identity;
    Material? material;

    /// <summary>From local units to the camera's world; in an overlay, to the pixels of the screen.</summary>
    public Matrix3x2 Transform
    {
        get => transform;
        set
        {
            transform = value;
            toPixels = value * view;
        }
    }

    /// <summary>Multiplies the opacity of all that is painted.</summary>
    public float Opacity { get; set; } = 1;

    public Material? Material
    {
        get => material;
        set
        {
            material = value;
            var effect = value is { NeedsEffect: true } ? value : null;
            bool multiplies = value?.Blend == BlendMode.Multiply;
            if (effect != List.State.Effect || multiplies != List.State.Multiplies)
                List.State = List.State with { Effect = effect, Multiplies = multiplies };
        }
    }

    /// <summary>How many pixels of the target a local unit takes.</summary>
    public float PixelScale => MathF.Sqrt(Math.Max(
        toPixels.M11 * toPixels.M11 + toPixels.M12 * toPixels.M12,
        toPixels.M21 * toPixels.M21 + toPixels.M22 * toPixels.M22));

    internal DrawList List { get; } = new();

    internal Atlas Atlas { get; init; } = new();

    internal ref readonly Matrix3x2 ToPixels => ref toPixels;

    /// <summary>Neither turned nor sheared, so that edges can be put on whole pixels.</summary>
    bool IsUpright => toPixels.M12 == 0 && toPixels.M21 == 0 && toPixels.M11 != 0 && toPixels.M22 != 0;

    /// <summary>Paints a plain rectangle, with its edges on whole pixels and at least one pixel thick.</summary>
    public void Fill(Rect rect, Color color)
    {
        if (!rect.IsEmpty)
            AddQuad(WhitePage, Snap(rect), WhitePage.White, Pack(color));
    }

    /// <param name="uv">The part of the texture, from 0 to 1, from its lower left.</param>
    public void Draw(Texture texture, Rect rect, Rect uv, Color color) => AddQuad(texture, rect, uv, Pack(color));

    /// <summary>A hair of bias keeps what falls between two pixels from flickering with rounding errors.</summary>
    internal static Vector2 NearestPixel(Vector2 point) => Vector2.Round(point + new Vector2(0.001f));

    /// <summary>Starts a new picture.</summary>
    internal void Begin()
    {
        List.Clear();
        Atlas.BeginPicture();
        sprites.BeginPicture();
    }

    /// <summary>Goes on in a part of the target with a clean slate, whatever the last one to paint left behind.</summary>
    internal void BeginView(Rect viewport, in Matrix3x2 worldToPixels)
    {
        while (clips.Count > 0)
            PopClip();
        while (List.State.MaskDepth > 0 || List.State.MaskUse != MaskUse.Obey)
            PopMask();
        List.State = new DrawState { Clip = viewport };
        view = worldToPixels;
        Transform = Matrix3x2.Identity;
        Opacity = 1;
        Material = null;
    }

    /// <summary>
    /// Moves the view by a part of a pixel, until this point of the world lies on a whole one: what is painted around it then
    /// keeps its form while it moves, whatever the zoom.
    /// </summary>
    /// <returns>The view so far, for <see cref="RestoreView"/>.</returns>
    internal Matrix3x2 Steady(Vector2 point)
    {
        var before = view;
        var pixel = point * new Vector2(view.M11, view.M22);
        view.Translation += NearestPixel(pixel) - pixel;
        return before;
    }

    internal void RestoreView(in Matrix3x2 before) => view = before;

    /// <summary>
    /// The colour as a vertex carries it. Premultiplied, light that is added is simply a colour that covers nothing.
    /// </summary>
    internal uint Pack(Color color)
    {
        var straight = material == null ? color.ToVector() : color.ToVector() * material.Tint.ToVector();
        straight = Vector4.ClampNative(straight, Vector4.Zero, Vector4.One);
        float alpha = straight.W * Math.Clamp(Opacity, 0, 1);
        var bytes = straight * (alpha * byte.MaxValue) + new Vector4(0.5f);
        uint cover = material?.Blend == BlendMode.Additive ? 0 : (uint)(alpha * byte.MaxValue + 0.5f);
        return (uint)(int)bytes.X | (uint)(int)bytes.Y << 8 | (uint)(int)bytes.Z << 16 | cover << 24;
    }

    internal void AddQuad(Texture texture, in Rect rect, in Rect uv, uint color) => AddQuad(texture, rect, uv, color, toPixels);

    internal void AddQuad(Texture texture, in Rect rect, in Rect uv, uint color, in Matrix3x2 matrix)
    {
        if (color == 0)
            return;
        if (fade == default || List.State.MaskUse != MaskUse.Obey)
            AddQuad(texture, rect, uv, color, color, matrix);
        else
            AddFading(texture, rect, uv, color, matrix);
    }

    void AddQuad(Texture texture, in Rect rect, in Rect uv, uint leftColor, uint rightColor, in Matrix3x2 matrix)
    {
        // Each corner is worked out by itself: rectangles that share an edge must share it to the last bit, or cracks show.
        Vector2 across = new(matrix.M11, matrix.M12), up = new(matrix.M21, matrix.M22), origin = matrix.Translation;
        Vector2 left = across * rect.X + origin, right = across * rect.Right + origin, low = up * rect.Y, high = up * rect.Top;
        var quad = List.AddQuad(texture);
        quad[0] = new Vertex(left + low, new Vector2(uv.X, uv.Y), leftColor);
        quad[1] = new Vertex(right + low, new Vector2(uv.Right, uv.Y), rightColor);
        quad[2] = new Vertex(right + high, new Vector2(uv.Right, uv.Top), rightColor);
        quad[3] = new Vertex(left + high, new Vector2(uv.X, uv.Top), leftColor);
    }

    internal void AddQuad(Texture? texture, in Quad corners, uint color)
    {
        var uv = texture == null ? WhitePage.White : corners.UV;
        var quad = List.AddQuad(texture ?? WhitePage);
        quad[0] = new Vertex(Vector2.Transform(corners.LowerLeft, toPixels), uv.Min, color);
        quad[1] = new Vertex(Vector2.Transform(corners.LowerRight, toPixels), new Vector2(uv.Right, uv.Y), color);
        quad[2] = new Vertex(Vector2.Transform(corners.UpperRight, toPixels), uv.Max, color);
        quad[3] = new Vertex(Vector2.Transform(corners.UpperLeft, toPixels), new Vector2(uv.X, uv.Top), color);
    }

    AtlasPage WhitePage => List.OpenTexture as AtlasPage ?? Atlas.Pages[0];

    /// <summary>The nearest rectangle on whole pixels, in local units.</summary>
    Rect Snap(Rect rect) => IsUpright ? FromPixels(WholePixels(rect, minSide: 1)) : rect;

    Rect WholePixels(Rect rect, float minSide)
    {
        var pixels = rect.Transform(toPixels);
        var min = NearestPixel(pixels.Min);
        var max = NearestPixel(pixels.Max);
        return new Rect(min, Vector2.Max(max - min, new Vector2(minSide)));
    }

    Rect FromPixels(Rect pixels)
    {
        var scale = new Vector2(toPixels.M11, toPixels.M22);
        return Rect.FromCorners((pixels.Min - toPixels.Translation) / scale, (pixels.Max - toPixels.Translation) / scale);
    }
}
