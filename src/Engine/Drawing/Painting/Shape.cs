using SkiaSharp;

namespace Orvane.Engine;

/// <summary>
/// A drawing made of curves, crisp at any size. Make it once and keep it: its pictures are remembered by its identity.
/// </summary>
/// <param name="size">The box that <paramref name="paint"/> paints in, with y down.</param>
/// <param name="paint">What is painted white takes the colour that the shape is drawn with.</param>
public sealed class Shape(Vector2 size, Action<SKCanvas> paint)
{
    public Vector2 Size => size;

    /// <summary>
    /// A shape from SVG path data in a square box: filled, or with a <paramref name="stroke"/> a line with round ends.
    /// </summary>
    public static Shape FromPath(string data, float boxSize, float stroke = 0)
    {
        var path = SKPath.ParseSvgPathData(data) ?? throw new FormatException($"\"{data}\" is no path.");
        return new Shape(new Vector2(boxSize), canvas =>
        {
            using var pen = new SKPaint
            {
                Color = SKColors.White,
                IsAntialias = true,
                IsStroke = stroke > 0,
                StrokeWidth = stroke,
                StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawPath(path, pen);
        });
    }

    internal AtlasSlot Rasterise(Atlas atlas, AtlasKey key, int width, int height) =>
        atlas.Add(key, new SKRectI(0, 0, width, height), canvas =>
        {
            canvas.Scale(width / size.X, height / size.Y);
            paint(canvas);
        });
}
