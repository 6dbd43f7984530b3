/*
 * Paints windows, pictures, trophies and other wall decorations, each as a function handed to
 * OnWall, which creates the canvas, runs the function at once and returns the result. Heights are
 * negative because y 0 is the foot of the wall. Shapes are often built as one half or around the
 * origin, then mirrored with Pair or shifted with Moved. Candles come from Hearths, which in turn
 * hangs the boar's head over its fireplace.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What hangs on the face of a wall. The origin is where the wall meets the floor.</summary>
static class Hangings
{
    public static Canvas Window() => OnWall(c =>
    {
        c.Slab(Rect(-12, -52, 24, 26), Earth, 3);
        // The first test draws the glazing bars, the second slanting glints. Here x + y is always
        // negative, so C#'s own % would never exceed zero and would turn the whole pane into
        // glint.
        c.Paint(Rect(-10, -50, 20, 22), (x, y) => x is -1 or 0 || y == -40 ? Earth[2]
            : Noise.Mod(x + y, 14) < 3 ? Water[5] : Sky[4]);
        c.Part(Poly(8, -54, 17, -54, 17, -24, 12, -24, 14, -36).Pair, Fire, 2);
        c.Slab(Rect(-19, -56, 38, 2), Earth, 2);
    });

    public static Canvas StainedGlass(Ramp glass) => OnWall(c =>
    {
        c.Slab(Arch(0, -16, 24, 44), Marble, 2);
        c.Paint(Arch(0, -19, 18, 38), (x, y) =>
        {
            // The two diagonals cut the glass into diamonds with dark leading between them.
            if (Noise.Mod(x + y, 8) == 0 || Noise.Mod(x - y, 8) == 0)
                return Ink[2];
            // Dividing by the same 8 gives one pair of numbers for a whole diamond, so each pane
            // has a single colour. A hash of 0.5 picks glass[4], 0.8 picks Water[4] and 0.3 picks
            // glass[3].
            float pane = Noise.Hash(Noise.Div(x + y, 8), Noise.Div(x - y, 8), 8);
            return pane > 0.75f ? Water[4] : glass[pane > 0.4f ? 4 : 3];
        });
    });

    public static Canvas Landscape() => OnWall(c =>
    {
        // The hills reach beyond the picture, so they are cut to this area to keep them off the
        // frame. The sun lies wholly inside and needs no cut.
        var view = Rect(-17, -51, 34, 20);
        c.Slab(Rect(-20, -54, 40, 26), Gold, 2);
        c.Fill(view, Sky[4]);
        c.Fill(Disc(9, -46, 3), Gold[4]);
        c.Form(Poly(-20, -31, -7, -48, 8, -31) & view, Sky, 2);
        c.Fill(Oval(10, -29, 18, 8) & view, Leaf[3]);
        c.Fill(Oval(-12, -28, 16, 6) & view, Leaf[2]);
    });

    public static Canvas BoarHead() => OnWall(c =>
    {
        // Starting at -0.1 carries the half just past the middle, so it overlaps its mirror image
        // instead of merely meeting it. The tapestry's cloth does the same.
        c.Slab(Poly(-0.1f, -58, 14, -55, 14, -36, -0.1f, -24).Pair, Earth, 4);
        c.Part(Poly(4, -50, 12, -57, 11, -45).Pair | Oval(0, -42, 10, 10), Earth, 2);
        c.Part(Taper(1.6f, 0.6f, 5, -34, 9, -36, 10, -42).Pair, Cream, 5);
        c.Part(Oval(0, -36, 4.6f, 3.6f), Skin, 3);
        c.Fill((Rect(1, -37, 2, 2) | Rect(3, -44, 4, 1)).Pair, Line);
    });

    public static Canvas Herbs() => OnWall(c =>
    {
        c.Slab(Rect(-26, -54, 52, 2), Earth, 2);
        foreach (var (index, ramp) in new[] { Leaf, Berry, Gold, Leaf }.Index())
        {
            // Bunches hang at x -19.5, -6.5, 6.5 and 19.5, alternately at -48 and -45. The string
            // is painted first so that the bunch covers its lower end.
            var top = new System.Numerics.Vector2(index * 13 - 19.5f, index % 2 * 3 - 48);
            c.Fill(Rect(top.X - 0.5f, -52, 1, 8), Earth[1]);
            c.Part(Poly(-1, 0, 1, 0, 5, 11, 3, 10, 2, 15, 0, 12, -3, 15, -3, 10, -5, 11).Moved(top), ramp, 3);
            c.Fill(Rect(-2, 1, 4, 2).Moved(top), Fire[2]);
        }
    });

    /// <summary>Drawings side by side on a rail.</summary>
    public static Canvas Rail(params string[] things) => OnWall(c =>
    {
        c.Slab(Rect(-31, -50, 62, 5), Earth, 4);
        // Things hang at -21, 0 and 21. The rail ends at 31, so there is room for three; a fourth
        // would be centred at 42.
        foreach (var (index, thing) in things.Index())
            c.Draw(Drawings.Paint(thing, 0.72f), index * 21 - 21, -37);
    });

    public static Canvas Sconce() => OnWall(c =>
    {
        // The two translucent discs form the glow and go first, so that they do not tint the
        // holder and candle.
        c.Fill(Disc(0, -44, 15), Faded(Gold[4], 0.25f));
        c.Fill(Disc(0, -44, 10), Faded(White, 0.4f));
        c.Part(Rect(-5, -34, 10, 2) | Poly(-2, -32, 2, -32, 0, -26), Steel, 2);
        Hearths.Candle(c, 0, -35);
    });

    public static Canvas Tapestry(Ramp cloth, Ramp metal, Shape sign) => OnWall(c =>
    {
        var drop = Poly(-0.1f, -58, 11, -58, 11, -18, -0.1f, -10).Pair;
        c.Slab(drop, cloth, 2);
        c.Fill(drop.Hem(2), metal[3]);
        // The sign is shifted into the middle of the cloth, so the caller has to draw it around
        // the origin.
        c.Form(sign.Moved(0, -39), metal, 3);
        c.Slab(Rect(-14, -60, 28, 3), metal, 2);
    });

    public static Canvas MoonPhases() => OnWall(c =>
    {
        for (int i = -2; i <= 2; i++)
        {
            var moon = Disc(i * 19, Math.Abs(i) * 4 - 44, 7);
            c.Part(moon, Sky, 0, 0, 2);
            // Cutting a shifted copy out of the disc leaves the lit part, as wide as the shift:
            // 8.4 pixels beside the full moon and 3.8 at the ends. The sign of i turns the
            // crescents outwards, and the dark disc below shows the rest.
            c.Form(i == 0 ? moon : moon - moon.Moved(-Math.Sign(i) * (13 - Math.Abs(i) * 4.6f), 0), Frost, 4);
        }
    });

    /// <summary>In the upper left corner of its tile's wall.</summary>
    public static Canvas Cobweb() => OnWall(c =>
    {
        // Spokes leave the origin at 8, 33, 58 and 83 degrees. The rounds join neighbouring spokes
        // at radii 12, 23 and 34, so both must keep the same angles; only then is the web moved to
        // its corner.
        var spokes = Many(4, i => Limb(default, Polar(8 + i * 25, 40), 0.55f, 0.55f));
        var rounds = Many(3, ring =>
            Many(3, i => Limb(Polar(8 + i * 25, 12 + ring * 11), Polar(33 + i * 25, 12 + ring * 11), 0.55f, 0.55f)));
        c.Fill((spokes | rounds).Moved(-16, -64), Faded(Ink[6], 0.5f));
    });

    static Canvas OnWall(Action<Canvas> paint)
    {
        var canvas = Canvas.Standing(96, 64, 0);
        paint(canvas);
        return canvas;
    }
}
