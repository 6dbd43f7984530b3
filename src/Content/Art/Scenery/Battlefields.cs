/*
 * Draws the floor mosaic, banner and stakes of a battlefield, and borrows the red tower from
 * Monuments. The mosaic is a stack of flat shapes, from the widest disc inwards, with tile joints
 * glazed over the finished picture. Only the banner depends on the frame.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Prop;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What stands where nations and clans fight.</summary>
static class Battlefields
{
    [InCatalog]
    static Prop[] Props =>
    [
        Flat("star_mosaic", StarMosaic, 6, 6),
        new("red_tower", () => Monuments.Tower(Fire), 2, 2) { Inset = 0 },
        new("war_banner", WarBanner),
        new("palisade", Palisade, 2),
    ];

    /// <summary>Where the star fell: its light, laid in stone.</summary>
    static Canvas StarMosaic()
    {
        var c = Canvas.Standing(192, 192, 0);
        // Lets the pattern be designed around (0, 0) and then lifts it by half the canvas height
        // of 192.
        Shape Laid(Shape shape) => shape.Moved(0, -96);
        c.Fill(Laid(Disc(0, 0, 94)), Stone[2]);
        c.Fill(Laid(Disc(0, 0, 91)), Gold[2]);
        c.Fill(Laid(Disc(0, 0, 86)), Sky[1]);
        c.Fill(Laid(Many(12, i => Disc(Polar(i * 30 + 15, 77), 2.4f))), Gold[3]);
        c.Fill(Laid(Ring(0, 0, 68, 68, 2)), Sky[3]);
        // Half of the 45 degrees between its rays, so they fall between the points of the two
        // stars that follow.
        c.Fill(Laid(Star(0, 0, 8, 64, 26).Turned(22.5f)), Sky[2]);
        c.Fill(Laid(Star(0, 0, 4, 84, 20)), Frost[4]);
        // The same star again, cut along a diagonal; 96 undoes the lift, so the cut runs through
        // the centre and tints the lower right half.
        c.Fill(Laid(Star(0, 0, 4, 84, 20)).Where((x, y) => x + y + 96 > 0), Frost[3]);
        c.Fill(Laid(Star(0, 0, 4, 42, 13).Turned(45)), Gold[3]);
        c.Fill(Laid(Disc(0, 0, 13)), Gold[2]);
        c.Fill(Laid(Disc(0, 0, 10)), White);
        // Joints lie on every fifth row and sixth column, and a course is shifted by 3, half a
        // tile, against the last.
        c.Glaze(c.Painted.Pattern((x, y) => Noise.Mod(y, 5) == 0 || Noise.Mod(x + Noise.Div(y, 5) * 3, 6) == 0), Faded(Line, 0.1f));
        return c;
    }

    static Canvas WarBanner(int frame)
    {
        var c = Canvas.Standing(48, 96);
        // One full sine over the frames, so the last leads smoothly into the first.
        float wind = MathF.Sin(frame * MathF.Tau / Frames) * 1.6f;
        c.Shadow(2, -1, 7, 3);
        c.Slab(Rect(-1.5f, -78, 3, 78) | Rect(-14, -72, 28, 3), Earth, 1);
        c.Part(Poly(5, -78, 14, -88, 10, -76).Pair, Cream, 4);
        // Wind moves just the lower points; the upper edge stays on its bar.
        c.Part(Poly(-12, -70, 12, -70, 13 + wind, -24, 5 + wind, -34, wind, -22, wind - 5, -34, wind - 13, -24), Ink, 1, 0.15f, 0.8f);
        c.Form((Disc(0, -54, 6) | Rect(-3.5f, -51, 7, 7)).Moved(wind / 2, 0), Fire, 3);
        c.Fill((Disc(2.5f, -54, 1.5f).Pair | Rect(-0.5f, -47, 1, 3)).Moved(wind / 2, 0), Ink[0]);
        return c;
    }

    static Canvas Palisade()
    {
        var c = Canvas.Standing(72, 44);
        c.Shadow(3, -1, 30, 5);
        c.Slab(Rect(-28, -14, 56, 4), Earth, 1);
        for (int i = 0; i < 5; i++)
        {
            c.Part(Taper(2.6f, 0.6f, i * 12 - 27, -1, i * 12 - 20, -31), Earth, 3);
            // Bindings go over the stakes, at the height of the rail behind them.
            c.Fill(Rect(i * 12 - 25.5f, -16, 5, 6), Cream[2]);
        }
        return c;
    }
}
