using System.Reflection;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>
/// The small drawings that icons are made of, 32 units square round their middle. Writing a public method in a class marked
/// <see cref="IconDrawingsAttribute"/> is enough: sources call it by its name.
/// </summary>
static class Drawings
{
    public const int Size = 32;

    public static readonly Dictionary<string, Action<Canvas>> All = Catalog.ClassesMarked<IconDrawingsAttribute>()
        .SelectMany(marked => marked.Class.GetMethods(BindingFlags.Public | BindingFlags.Static))
        .ToDictionary(method => SourceLine.NameOf(method.Name), method => method.CreateDelegate<Action<Canvas>>());

    public static Canvas Paint(string name, float zoom = 1) => Paint(All[name], zoom);

    public static Canvas Paint(Action<Canvas> drawing, float zoom = 1)
    {
        int half = (int)MathF.Ceiling(Size * zoom / 2);
        var canvas = new Canvas(half * 2, half * 2, half, half) { Zoom = zoom };
        drawing(canvas);
        return canvas;
    }

    /// <summary>Skills stand on a coloured plate, so nobody takes them for things to carry.</summary>
    public static Canvas OnPlate(Canvas picture, Ramp ramp)
    {
        var plate = Rect(-15, -14, 30, 28) | Rect(-14, -15, 28, 30);
        var c = Canvas.Centred(Size, Size);
        c.Edge(plate, Line, Line);
        c.Paint(plate, (x, y) => Over(picture[x, y], ramp[x == -15 || y == -15 ? 2 : x == 14 || y == 14 || x + y > 14 ? 0 : 1]));
        return c;
    }

    /// <summary>States, jobs and signs stand in a round badge with a bright rim.</summary>
    public static Canvas InBadge(Canvas picture, Ramp ramp)
    {
        var c = Canvas.Centred(Size, Size);
        c.Part(Disc(0, 0, 15), ramp, 3, 0.2f, 0.7f);
        c.Form(Disc(0, 0, 13.2f), ramp, 1, 0, 0.8f);
        return c.Draw(picture);
    }
}
