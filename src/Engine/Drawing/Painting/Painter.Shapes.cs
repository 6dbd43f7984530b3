namespace Orvane.Engine;

// Curves, rasterised at the size that they have on the target and put on whole pixels.
public sealed partial class Painter
{
    /// <summary>Rounded forms are rasterised no larger, and stretched beyond it.</summary>
    const float LargestRadius = 256;

    /// <summary>Paints a rectangle with round corners; a radius of half its height or more makes a pill or a disc.</summary>
    /// <param name="stroke">Above 0, only a ring of this width inside the edge.</param>
    /// <param name="blur">Above 0, the edge fades over this distance to either side, as a shadow's does.</param>
    public void DrawRounded(Rect rect, float radius, Color color, float stroke = 0, float blur = 0, Corners corners = Corners.All)
    {
        float scale = PixelScale;
        if (rect.IsEmpty || !(scale > 0) || color.A * Opacity <= 0)
            return;

        rect = Snap(rect);
        float half = Math.Min(rect.Width, rect.Height) / 2;
        radius = Math.Clamp(radius, 0, half);
        stroke = Math.Min(stroke, half);
        scale = Math.Min(scale, LargestRadius / Math.Max(Math.Max(radius, stroke), blur * 4));
        var form = new RoundedForm(
            MathF.Floor(radius * scale + 0.01f),
            stroke > 0 ? Math.Max(1, MathF.Round(stroke * scale)) : 0,
            MathF.Ceiling(Math.Max(0, blur) * scale),
            corners);
        if (!Atlas.TryGet(form.Key, out var slot))
            slot = form.Rasterise(Atlas);

        // Only the line between the two middle pixels is stretched, where smoothing cannot draw in anything of the rim.
        rect = rect.Grow(new Vector2(form.Overhang / scale));
        var border = Vector2.Min(slot.Bounds.Size / scale, rect.Size) / 2;
        var uvBorder = border * scale / slot.Page.Size;
        AddNine(slot.Page, rect, (border, border), slot.UV, (uvBorder, uvBorder), Pack(color));
    }

    public void Draw(Shape shape, Rect rect, Color color) =>
        DrawFilled(shape, rect, color, new Filling(FillMethod.Horizontal, 1));

    public void DrawFilled(Shape shape, Rect rect, Color color, Filling filling)
    {
        if (rect.IsEmpty || !(PixelScale > 0))
            return;

        // The size is rounded apart from the place, so that a shape which moves stays the same picture.
        var pixels = Vector2.Max(Vector2.Round(IsUpright ? rect.Transform(toPixels).Size : rect.Size * PixelScale), Vector2.One);
        if (IsUpright)
            rect = FromPixels(new Rect(NearestPixel(rect.Transform(toPixels).Center - pixels / 2), pixels));

        pixels = Vector2.Min(pixels, new Vector2(Atlas.LargestSide));
        var key = new AtlasKey(shape, pixels.X, Variant: (int)pixels.Y);
        if (!Atlas.TryGet(key, out var slot))
            slot = shape.Rasterise(Atlas, key, (int)pixels.X, (int)pixels.Y);
        AddFilled(slot.Page, rect, slot.UV, Pack(color), filling);
    }
}
