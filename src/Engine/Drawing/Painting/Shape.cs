using SkiaSharp;

namespace Orvane.Engine;

/// <summary>
/// A drawing made of curves, crisp at any size. Make it once and keep it: its pictures are remembered by its identity.
/// </summary>
/// <param name="size">The box that <paramref name="paint"/> paints in, with y down.</param>
/// <param name="paint">What is painted white takes the colour that the shape is drawn with.</param>
public sealed class Shape(Vector2 size, Action<SKCanvas> paint)
{
    /// <summary>A shape from SVG path data in a square box: lines with round ends, over a filled face.</summary>
    /// <exception cref="FormatException"/>
    public static Shape FromPaths(float side, string? lines, float stroke, string? face = null)
    {
        var linePath = Parse(lines);
        var facePath = Parse(face);
        return new Shape(new Vector2(side), canvas =>
        {
            using var pen = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeWidth = stroke };
            if (facePath != null)
                canvas.DrawPath(facePath, pen);
            pen.IsStroke = true;
            pen.StrokeCap = SKStrokeCap.Round;
            pen.StrokeJoin = SKStrokeJoin.Round;
            if (linePath != null)
                canvas.DrawPath(linePath, pen);
        });

        static SKPath? Parse(string? data) =>
            data == null ? null : SKPath.ParseSvgPathData(data) ?? throw new FormatException($"\"{data}\" is no path.");
    }

    internal AtlasSlot Rasterise(Atlas atlas, AtlasKey key, int width, int height) =>
        atlas.Add(key, new SKRectI(0, 0, width, height), canvas =>
        {
            canvas.Scale(width / size.X, height / size.Y);
            paint(canvas);
        });
}
