namespace Orvane.Engine;

/// <summary>How a layer goes with the widget's span.</summary>
enum Following
{
    Nothing,

    /// <summary>Shown as far as the span reaches, as the fill of a gauge.</summary>
    Span,

    /// <summary>Shown as far as the span reached a moment ago.</summary>
    Trail,

    /// <summary>Sits at the span's end, as the knob of a slider.</summary>
    End,

    /// <summary>
    /// Is as long as the span, as the thumb of a scroll bar. It runs down where the widget is higher than wide.
    /// </summary>
    Thumb,
}

/// <summary>One flat shape of a skin: a fill with round corners, a ring, a shadow, a row of stitches or a symbol.</summary>
record struct SkinLayer()
{
    /// <summary>Without one the layer takes the panel's own.</summary>
    public Ink Ink;

    public float Opacity = 1, Radius, Stroke, Blur, Stitch;
    public Edges Inset;
    public Spot At;
    public Corners Corners = Corners.All;
    public Following Follows;
    public Symbol? Symbol;

    /// <summary>0 on an axis means all of it.</summary>
    public Vector2 Size;

    public Vector2 Offset;

    public readonly SkinLayer With(string name, string text, Theme theme) => name switch
    {
        "color" => this with { Ink = theme.InkOf(text) },
        "opacity" => this with { Opacity = TemplateValues.Number(text) },
        "radius" => this with { Radius = text == "round" ? float.MaxValue : TemplateValues.Number(text) },
        "stroke" => this with { Stroke = TemplateValues.Number(text) },
        "blur" => this with { Blur = TemplateValues.Number(text) },
        "stitch" => this with { Stitch = TemplateValues.Number(text) },
        "inset" => this with { Inset = Edges.Parse(text) },
        "at" => this with { At = Word<Spot>(text) },
        "corners" => this with { Corners = Word<Corners>(text) },
        "follows" => this with { Follows = Word<Following>(text) },
        "symbol" => this with { Symbol = Theme.Pick(theme.Symbols, text) },
        "size" => this with { Size = new Vector2(TemplateValues.Numbers(text, 2)) },
        "offset" => this with { Offset = new Vector2(TemplateValues.Numbers(text, 2)) },
        _ => throw new FormatException($"A layer has no \"{name}\"."),
    };

    /// <summary>Draws the layer on its way from how it was in another state.</summary>
    public readonly void Draw(
        Painter painter, Rect panel, in SkinLayer before, float progress, Tone tone, Color own, ISkinned? widget)
    {
        var color = Blend(before.ColorIn(tone, own), ColorIn(tone, own), progress);
        if (color.A <= 0 || painter.PixelScale <= 0)
            return;

        // Only the place glides: every other size of a round shape would have to be painted again.
        var rect = RectIn(panel, painter.PixelScale, widget);
        if (progress < 1 && Size != default)
            rect = rect.Move((before.RectIn(panel, painter.PixelScale, widget).Center - rect.Center) * (1 - progress));
        float shown = Follows == Following.Span ? widget?.Span.To ?? 1 : Follows == Following.Trail ? widget?.Trail ?? 0 : 1;
        if (shown >= 1)
        {
            DrawShape(painter, rect, color);
        }
        else if (Symbol == null && Radius + Stroke + Blur + Stitch == 0)
        {
            // A plain bar needs no clip, which would cost a draw call for every gauge in a crowd.
            var whole = Inset.Inside(panel);
            DrawShape(painter, rect with { Width = Math.Min(rect.Right, whole.X + whole.Width * shown) - rect.X }, color);
        }
        else if (shown > 0)
        {
            var whole = Inset.Inside(panel);
            painter.PushClip(whole with { Width = whole.Width * shown });
            DrawShape(painter, rect, color);
            painter.PopClip();
        }
    }

    static T Word<T>(string text) where T : struct => Enum.Parse<T>(text.Replace("-", ""), ignoreCase: true);

    /// <summary>Something invisible has no hue to pass through.</summary>
    static Color Blend(Color start, Color end, float progress) =>
        Color.Lerp(start.A > 0 ? start : end with { A = 0 }, end.A > 0 ? end : start with { A = 0 }, progress);

    readonly Color ColorIn(Tone tone, Color own)
    {
        var color = Ink.In(tone, own);
        return color with { A = color.A * Opacity };
    }

    readonly Rect RectIn(Rect panel, float pixels, ISkinned? widget)
    {
        // Insets of whole pixels keep a thin rim equally thick on all sides.
        var whole = Vector4.Round(new Vector4(Inset.Top, Inset.Right, Inset.Bottom, Inset.Left) * pixels) / pixels;
        var room = new Edges(whole.X, whole.Y, whole.Z, whole.W).Inside(panel);
        var size = new Vector2(Size.X > 0 ? Size.X : room.Width, Size.Y > 0 ? Size.Y : room.Height);
        var rect = new Rect(room.Min + (room.Size - size) * At.Point + Offset, size);
        var (from, to) = widget?.Span ?? (0, 1);
        return Follows switch
        {
            Following.End => rect with { X = room.X + room.Width * to - size.X / 2 },
            Following.Thumb when panel.Height > panel.Width =>
                rect with { Y = room.Top - room.Height * to, Height = room.Height * (to - from) },
            Following.Thumb => rect with { X = room.X + room.Width * from, Width = room.Width * (to - from) },
            _ => rect,
        };
    }

    readonly void DrawShape(Painter painter, Rect rect, Color color)
    {
        float radius = Math.Min(Radius, Math.Min(rect.Width, rect.Height) / 2);
        if (rect.IsEmpty)
            return;
        if (Symbol != null)
            painter.Draw(Symbol.Shape, rect, color);
        else if (Stitch > 0)
            DrawStitches(painter, rect, radius, color);
        else if (radius + Stroke + Blur > 0)
            painter.DrawRounded(rect, radius, color, Stroke, Blur, Corners);
        else
            painter.Fill(rect, color);
    }

    /// <summary>The gaps give a little, so that the hem begins and ends with a whole stitch.</summary>
    readonly void DrawStitches(Painter painter, Rect rect, float radius, Color color)
    {
        const float PitchPerLength = 1.6f;
        int gaps = Math.Max((int)MathF.Round((rect.Width - Stitch) / (Stitch * PitchPerLength)), 1);
        for (int i = 0; i <= gaps; i++)
            painter.DrawRounded(rect with { X = rect.X + (rect.Width - Stitch) * i / gaps, Width = Stitch }, radius, color);
    }
}
