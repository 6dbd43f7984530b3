using SkiaSharp;

namespace Orvane.Engine;

/// <summary>The least picture from which a rounded rectangle of any size is stretched. All measures are pixels.</summary>
readonly record struct RoundedForm(float Radius, float Stroke, float Blur, Corners Corners)
{
    /// <summary>The pixels between the corners.</summary>
    const int Middle = 2;

    /// <summary>A blur is as good as gone at this multiple of its width from the edge.</summary>
    const float BlurReach = 1.25f;

    public AtlasKey Key => new(null, Radius, Stroke, Blur, (int)Corners);

    /// <summary>How far the picture reaches beyond the rectangle.</summary>
    public int Overhang => (int)MathF.Ceiling(Blur * BlurReach);

    int Border => (int)MathF.Ceiling(Math.Max(Radius, Stroke)) + Overhang * 2;

    public AtlasSlot Rasterise(Atlas atlas)
    {
        int side = Border * 2 + Middle;
        return atlas.Add(Key, new SKRectI(0, 0, side, side), Paint);
    }

    void Paint(SKCanvas canvas)
    {
        float far = Border * 2 + Middle - Overhang;
        using var outer = new SKRoundRect();
        outer.SetRectRadii(
            new SKRect(Overhang, Overhang, far, far),
            [.. new[] { Corners.UpperLeft, Corners.UpperRight, Corners.LowerRight, Corners.LowerLeft }.Select(RadiusAt)]);
        using var softness = Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur / 2) : null;
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, MaskFilter = softness };
        if (Stroke <= 0)
        {
            canvas.DrawRoundRect(outer, paint);
            return;
        }

        using var inner = new SKRoundRect(outer);
        inner.Deflate(Stroke, Stroke);
        canvas.DrawRoundRectDifference(outer, inner, paint);
    }

    SKPoint RadiusAt(Corners corner) => (Corners & corner) != 0 ? new SKPoint(Radius, Radius) : SKPoint.Empty;
}
