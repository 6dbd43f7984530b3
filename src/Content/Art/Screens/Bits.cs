/*
 * Paints the small effect pictures and the animated mood balloons. All maps each image path to a
 * delegate that paints its picture when called, usually through Make, which supplies a canvas with
 * its origin in the middle. Paper gives the chat balloon, its tail and the moods the same white,
 * outlined look, and Haze makes both the glow and the fog.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Small pictures that the client scatters, stretches or tints: particles, the shadow, the chat balloon.</summary>
static class Bits
{
    public static readonly Dictionary<string, Func<Canvas>> All = new()
    {
        ["Image/particle_rain.png"] = () => Make(8, 24, c =>
            c.Paint(Stroke(0.6f, 3, -11, -3, 11), (_, y) => Faded(y > 6 ? White : Sky[4], 0.6f + y / 28f))),
        ["Image/particle_splash.png"] = () => Make(12, 8, c => c.Fill(Ring(0, 1, 6, 3, 1) | Rect(2, -4, 1, 2).Pair, Water[5])),
        ["Image/particle_snow.png"] = () => Make(6, 6, c => c.Grid(-3, -3, Frost, "..5", ".555", "55552", ".552", "..2")),
        ["Image/particle_flake.png"] = () => Make(12, 12, c => c.Grid(-5, -5, Frost,
            "....5", ".5.555.5", "..5.5.5", ".5.555.5", "555545555", ".5.555.5", "..5.5.5", ".5.555.5", "....5")),
        ["Image/overcast.png"] = () => Make(8, 8, c => c.Fill(c.All, Faded(Sky[0], 0.3f))),
        ["Image/particle_spark.png"] = () => Make(10, 10, c => c.Fill(Star(0, 0, 4, 6, 1.6f), White)),
        ["Image/particle_glow.png"] = () => Make(64, 64, c => Haze(c, 1, 0)),
        ["Image/particle_fog.png"] = () => Make(192, 96, c => Haze(c, 0.55f, 0.7f)),
        ["Image/signpost_arrow.png"] = () => Make(40, 40, c =>
        {
            var arrow = Rect(-16, -6, 16, 12) | Poly(-2, -16, 17, 0, -2, 16);
            c.Edge(arrow, Line, Line);
            c.Fill(arrow, White);
        }),
        ["Image/capture_ring.png"] = () => Make(100, 100, c =>
        {
            c.Fill(Oval(0, 0, 48, 48), Faded(White, 0.22f));
            c.Fill(Oval(0, 0, 48, 48) - Oval(0, 0, 45, 45), White);
            // The sine is positive for half of each of its twelve waves, so the thin ring breaks
            // into twelve dashes of 15 degrees with equal gaps.
            c.Fill((Oval(0, 0, 41, 41) - Oval(0, 0, 39, 39)).Where((x, y) => MathF.Sin(MathF.Atan2(y, x) * 12) > 0), White);
        }),
        ["Units/shadow.png"] = () => Make(20, 8, c => c.Shadow(0, 0, 9.5f, 3.5f)),
        ["Units/ChatBalloon/ChatBalloon_Background.png"] = () =>
            Make(24, 24, c => Paper(c, Rect(-11, -9, 22, 18) | Rect(-9, -11, 18, 22) | Rect(-10, -10, 20, 20))),
        ["Units/ChatBalloon/ChatBalloon_Tail.png"] = () => Make(12, 8, c => Paper(c, Poly(-7, -6, 7, -6, 0, 3))),
    };

    /// <summary>A mood in a balloon, which pops up and then rests.</summary>
    public static Clip Emoticon(string name, Action<Canvas> drawing)
    {
        // Size has to reach both parts of a frame: the balloon grows through Zoom and the drawing
        // through its own scale, which is 0.72 at rest and 0.432 in the first frame.
        Canvas Frame(float size)
        {
            var c = new Canvas(40, 44, 20, 22) { Zoom = size };
            Paper(c, Oval(0, -3, 15, 14) | Poly(-5, 8, 5, 8, 0, 17));
            return c.Draw(Drawings.Paint(drawing, 0.72f * size), 0, -3);
        }

        // These two canvases are painted once and repeated in the clip, so only three pictures are
        // drawn for its ten frames.
        Canvas rest = Frame(1), swollen = Frame(1.12f);
        return new(name, 90, Frame(0.6f), swollen, rest, rest, rest, rest, swollen, rest, rest, rest);
    }

    public static Canvas Make(int width, int height, Action<Canvas> paint)
    {
        var canvas = Canvas.Centred(width, height);
        paint(canvas);
        return canvas;
    }

    static void Paper(Canvas c, Shape shape)
    {
        c.Edge(shape, Line, Line);
        c.Fill(shape, White);
    }

    static void Haze(Canvas c, float opacity, float wisps) => c.Paint(c.All, (x, y) =>
    {
        // This is 1 at the centre, 0 on the ellipse that touches the sides and negative in the
        // corners, which is why it is held at zero below. The half pixel measures from pixel
        // centres and keeps both halves alike.
        float near = 1 - float.Hypot((x + 0.5f) / c.Right, (y + 0.5f) / c.Bottom);
        float thick = Noise.Ease(MathF.Max(0, near)) * (1 - wisps * Noise.Soft(x / 3f, y, 12, 1));
        // Rounding down to sixteenths gives visible bands instead of a smooth fade: a thickness of
        // 0.53 becomes 0.5 before opacity is applied.
        return Faded(White, MathF.Floor(thick * 16) / 16 * opacity);
    });
}
