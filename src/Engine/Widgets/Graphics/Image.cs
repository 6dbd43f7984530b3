namespace Orvane.Engine;

public enum ImageMode
{
    /// <summary>
    /// The largest whole multiple that fits, so that pixel art stays even. A smooth or too large picture is fitted.
    /// </summary>
    Pixels,

    /// <summary>As large as fits, in its own proportions.</summary>
    Fit,

    /// <summary>Covers the rectangle in its own proportions; what is too much is cut off.</summary>
    Cover,
    Stretch,
    Sliced,
    Tiled,
}

/// <summary>A sprite, or a symbol of the theme. With neither it is a plain area of its colour, if it has one.</summary>
public class Image : Graphic, IContent
{
    const float SymbolSide = 20, FadedOpacity = 0.45f;

    public Sprite? Sprite { get; set => Resize(ref field, value); }

    /// <summary>Shown while there is no sprite.</summary>
    public Symbol? Icon { get; set => Resize(ref field, value); }

    public ImageMode Mode { get; set; }

    /// <summary>The corners of a plain area, or of a picture that covers its rectangle.</summary>
    public float Radius { get; set; }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    public float FillAmount { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    public FillMethod Fill { get; set; } = FillMethod.Horizontal;

    /// <summary>Fills from the other end, or the other way round.</summary>
    public bool Reverse { get; set; }

    /// <summary>Degrees a second that the picture turns.</summary>
    public float Spin { get; set; }

    Vector2 NativeSize => Sprite?.Area.Size ?? new Vector2(Icon == null ? 0 : SymbolSide);

    public Extent MeasureWidth() => NativeSize.X;

    public Extent MeasureHeight(float width) => NativeSize.Y;

    protected internal override void Draw(Painter painter, in Ambience ambience)
    {
        var rect = Inner;
        var color = ColorIn(ambience);
        var filling = new Filling(Fill, FillAmount, Reverse);
        if (FillAmount <= 0 || rect.IsEmpty)
            return;
        if (Spin != 0)
            painter.Transform = Matrix3x2.CreateRotation(
                float.DegreesToRadians((float)(Time.Unscaled * Spin % 360)), rect.Center) * painter.Transform;

        if (Sprite.Exists())
            DrawSprite(painter, Sprite, rect, ambience.IsFaded ? color with { A = color.A * FadedOpacity } : color, filling);
        else if (Icon != null)
            painter.DrawFilled(
                Icon.Shape, Engine.Rect.Around(rect.Center, new Vector2(Math.Min(rect.Width, rect.Height))), color, filling);
        else if (Ink.IsSet && Get<Panel>()?.Skin == null)
            DrawArea(painter, rect, color, filling);
    }

    protected override Color PlainColor(in Ambience ambience) => Sprite == null && Icon != null ? ambience.Ink : Color.White;

    void DrawArea(Painter painter, Rect rect, Color color, Filling filling)
    {
        float radius = RadiusIn(rect);
        if (radius <= 0)
        {
            painter.DrawFilled((Sprite?)null, rect, color, filling);
        }
        else if (FillAmount >= 1)
        {
            painter.DrawRounded(rect, radius, color);
        }
        else
        {
            painter.BeginMask();
            painter.DrawFilled((Sprite?)null, rect, Color.White, filling);
            painter.EndMask();
            painter.DrawRounded(rect, radius, color);
            painter.PopMask();
        }
    }

    float RadiusIn(Rect rect) => Math.Min(Radius, Math.Min(rect.Width, rect.Height) / 2);

    void DrawSprite(Painter painter, Sprite sprite, Rect rect, Color color, Filling filling)
    {
        bool isRounded = Mode == ImageMode.Cover && Radius > 0;
        if (isRounded)
        {
            painter.BeginMask();
            painter.DrawRounded(rect, RadiusIn(rect), Color.White);
            painter.EndMask();
        }
        if (Mode == ImageMode.Cover)
            painter.PushClip(rect);
        if (FillAmount < 1)
            painter.DrawFilled(sprite, PlaceOf(sprite, rect), color, filling);
        else if (Mode == ImageMode.Sliced)
            painter.DrawSliced(sprite, rect, color);
        else if (Mode == ImageMode.Tiled)
            painter.DrawTiled(sprite, rect, color);
        else
            painter.Draw(sprite, PlaceOf(sprite, rect), color);
        if (Mode == ImageMode.Cover)
            painter.PopClip();
        if (isRounded)
            painter.PopMask();
    }

    Rect PlaceOf(Sprite sprite, Rect room)
    {
        const float Rounding = 0.01f;
        if (Mode is not (ImageMode.Pixels or ImageMode.Fit or ImageMode.Cover))
            return room;

        var ratios = room.Size / sprite.Area.Size;
        float zoom = Mode == ImageMode.Cover ? Math.Max(ratios.X, ratios.Y) : Math.Min(ratios.X, ratios.Y);

        // Whole multiples are counted at the canvas's scale, so that a picture does not jump while its panel grows in.
        float pixels = Object.GetInParents<Canvas>()?.PixelsPerPoint ?? 1;
        if (Mode == ImageMode.Pixels && !sprite.Texture.Smooth && zoom * pixels >= 1)
            zoom = MathF.Floor(zoom * pixels + Rounding) / pixels;
        return Engine.Rect.Around(room.Center, sprite.Area.Size * zoom);
    }
}
