/*
 * Paints speech balloons for the catalogue and builds the clip of a mood in a balloon, both with
 * the outline and white body from Paper.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The balloons over those who speak or show a mood.</summary>
static class Balloons
{
    /// <summary>
    /// The tail's shape starts at -6, above the canvas top of -4, so it gets no line there and can
    /// join the balloon openly.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Units/ChatBalloon/ChatBalloon_Background.png"] = () =>
            Canvas.Centred(24, 24, c => Paper(c, Rect(-11, -9, 22, 18) | Rect(-9, -11, 18, 22) | Rect(-10, -10, 20, 20))),
        ["Units/ChatBalloon/ChatBalloon_Tail.png"] = () => Canvas.Centred(12, 8, c => Paper(c, Poly(-7, -6, 7, -6, 0, 3))),
    };

    /// <summary>A mood in a balloon, which pops up and then rests.</summary>
    public static Clip Emoticon(string name, Action<Canvas> drawing)
    {
        Canvas Frame(float size)
        {
            var c = new Canvas(40, 44, 20, 22) { Zoom = size };
            Paper(c, Oval(0, -3, 15, 14) | Poly(-5, 8, 5, 8, 0, 17));
            // The drawing is scaled by the same size as the balloon's Zoom, so both swell
            // together.
            return c.Draw(Drawings.Paint(drawing, 0.72f * size), 0, -3);
        }

        Canvas rest = Frame(1), swollen = Frame(1.12f);
        // The same canvases stand in several frames, so a change to one would show in all of
        // those.
        return new(name, 90, Frame(0.6f), swollen, rest, rest, rest, rest, swollen, rest, rest, rest);
    }

    static void Paper(Canvas c, Shape shape)
    {
        c.Edge(shape, Line, Line);
        c.Fill(shape, White);
    }
}
