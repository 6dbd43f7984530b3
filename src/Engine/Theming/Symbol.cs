using System.Xml.Linq;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>One of the theme's small marks: lines and faces on a square of 24, drawn sharp at any size in any ink.</summary>
public sealed class Symbol
{
    const float Side = 24, UsualStroke = 2.3f;

    internal Symbol(string name, XElement entry)
    {
        Name = name;
        var (lines, face) = (Path(entry, "line"), Path(entry, "face"));
        float stroke = (float?)entry.Attribute("stroke") ?? UsualStroke;
        Shape = new Shape(new Vector2(Side), canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeWidth = stroke };
            if (face is not null)
                canvas.DrawPath(face, paint);
            (paint.IsStroke, paint.StrokeCap, paint.StrokeJoin) = (true, SKStrokeCap.Round, SKStrokeJoin.Round);
            if (lines is not null)
                canvas.DrawPath(lines, paint);
        });
    }

    public string Name { get; }

    public Shape Shape { get; }

    public static Symbol Parse(string name) => Theme.Pick(Theme.Current.Symbols, name);

    static SKPath? Path(XElement entry, string name) => entry.Attribute(name) is { } data
        ? SKPath.ParseSvgPathData(data.Value) ?? throw new FormatException($"\"{data.Value}\" is no path.")
        : null;
}
