/*
 * Draws siege equipment and battlefield litter and lists it for the catalog. Props pairs each name
 * with the method that draws it, and the methods are handed over without being called there. Each
 * method starts a new canvas and paints from back to front, with height as negative y. Wheel is
 * the exception: it paints on its caller's canvas, so Catapult and Mantlet call it last to put the
 * wheels in front.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What besiegers and defenders bring to a siege.</summary>
static class SiegeCamp
{
    /// <summary>
    /// The getter builds a new array on each read. The tent is wrapped in a lambda because it is
    /// Street's drawing with its Cream recoloured to Fire; Street.Tent must go on using Cream for
    /// its cloth or the dye won't reach it.
    /// </summary>
    [InCatalog]
    static Prop[] Props =>
    [
        new("war_tent", () => Street.Tent().Dyed(Cream, Fire), 3, 2),
        new("catapult", Catapult, 3, 2),
        new("ballista", Ballista, 2),
        new("stone_heap", StoneHeap, 2),
        new("stakes", Stakes),
        new("mantlet", Mantlet, 2),
        Prop.Flat("spent_arrows", SpentArrows),
        Prop.Flat("scorched_earth", ScorchedEarth, 2),
    ];

    /// <summary>
    /// Three bars through the centre, 60 degrees apart, make six spokes. Rim and spokes lie 3
    /// inside the edge, so radius must be greater than 3: 11 gives a rim of 8, and 7 gives 4. The
    /// hub goes on last to cover the crossing.
    /// </summary>
    static void Wheel(Canvas c, float x, float y, float radius)
    {
        c.Part(Disc(x, y, radius), Earth, 3, 0.2f, 0.7f);
        c.Fill(Ring(x, y, radius - 3, radius - 3, 1.2f) | Many(3, i =>
            Limb(x - Polar(i * 60 + 20, radius - 3).X, y - Polar(i * 60 + 20, radius - 3).Y,
                x + Polar(i * 60 + 20, radius - 3).X, y + Polar(i * 60 + 20, radius - 3).Y, 0.7f, 0.7f)), Earth[1]);
        c.Part(Disc(x, y, 2.6f), Steel, 3);
    }

    static Canvas Catapult()
    {
        var c = Canvas.Standing(128, 128);
        c.Shadow(5, -4, 46, 10);
        c.Slab(Rect(-42, -26, 80, 7), Earth, 2);
        c.Part(Limb(-34, -24, 2, -60, 3, 3) | Limb(30, -24, 6, -60, 3, 3), Earth, 2);
        // The arm ends at 24, -88, with the cup and its stone placed just beyond, so the three
        // have to be moved together. The near beam and wheels come later and hide the arm's foot.
        c.Part(Limb(-40, -20, 24, -88, 4, 2.6f), Earth, 4, 0.25f, 0.7f);
        c.Part(Oval(28, -92, 12, 7), Earth, 2, 0.2f, 0.6f);
        c.Part(Disc(28, -98, 8), Stone, 3);
        c.Part(Oval(-6, -54, 6, 5), Cream, 3);
        c.Slab(Rect(-2, -64, 12, 7), Earth, 3);
        c.Slab(Rect(-44, -18, 88, 9), Earth, 3);
        c.Fill(Many(5, i => Rect(i * 18 - 38, -16, 2, 2)), Steel[4]);
        c.Fill(Stroke(0.8f, -36, -20, -18, -34, 16, -20), Cream[3]);
        foreach (int x in new[] { -32, 30 })
            Wheel(c, x, -10, 11);
        return c;
    }

    static Canvas Ballista()
    {
        var c = Canvas.Standing(80, 72);
        c.Shadow(3, -2, 26, 5);
        c.Part(Limb(-16, 0, 0, -22, 2.6f, 2.6f) | Limb(16, 0, 0, -22, 2.6f, 2.6f), Earth, 2);
        c.Part(Taper(1.4f, 3.4f, -29, -22, -22, -33, 0, -38).Pair, Earth, 4, 0.25f, 0.7f);
        // The string dips to y -16 at the centre, where the bolt's tail also ends, so the bow
        // looks drawn. The stock is painted between the two and hides the string's middle.
        c.Fill(Stroke(0.6f, -28, -22, 0, -16, 28, -22), Cream[4]);
        c.Slab(Rect(-4, -46, 8, 34), Earth, 3);
        c.Part(Rect(-1, -54, 2.4f, 38), Cream, 3);
        c.Part(Poly(-4, -50, 0.2f, -61, 4.4f, -50), Steel, 3);
        return c;
    }

    static Canvas StoneHeap()
    {
        var c = Canvas.Standing(72, 52);
        c.Shadow(3, -1, 27, 5);
        // Listed from the bottom row up, so that higher stones lap over lower ones. Neighbours are
        // 17 apart and 18 across, which closes the gaps.
        foreach (var (x, y) in new[] { (-17, -8), (0, -8), (17, -8), (-9, -20), (8, -20), (0, -32) })
            c.Part(Disc(x, y, 9), Stone, 3, 0.3f, 0.66f);
        return c;
    }

    /// <summary>Sharpened logs, tied into a fence that leans outward.</summary>
    static Canvas Stakes()
    {
        var c = Canvas.Standing(48, 56);
        c.Shadow(2, 0, 17, 4);
        foreach (int x in new[] { -12, -4, 4, 12 })
        {
            // The height depends on x alone, so the uneven tops are the same on each drawing: x 12
            // gives -30, and x 4 gives -32.
            int top = -30 - Noise.Mod(x * 5, 6);
            c.Part(Poly(x - 4, 0, x - 4, top, x, top - 9, x + 4, top, x + 4, 0), Earth, 3, 0.26f, 0.66f);
            c.Fill(Poly(x - 3, top, x, top - 8, x + 1, top), Earth[5]);
        }
        c.Slab(Rect(-17, -20, 34, 4), Cream, 3);
        return c;
    }

    /// <summary>A shield on wheels, to walk behind.</summary>
    static Canvas Mantlet()
    {
        var c = Canvas.Standing(72, 64);
        c.Shadow(3, -1, 27, 5);
        c.Part(Poly(-25, -6, -23, -46, 23, -46, 25, -6), Earth, 3, 0.1f, 0.86f);
        c.Fill(Many(7, i => Rect(i * 7 - 22, -45, 1, 38)), Earth[1]);
        c.Slab(Rect(-25, -40, 50, 4) | Rect(-26, -15, 52, 4), Steel, 2);
        c.Fill(Rect(-5, -33, 10, 4), Line);
        // Each pair is the point where an arrow enters the wood; shaft and feathers run up and
        // left from it, so -16, -29 has its feathers at -24, -36.
        foreach (var (x, y) in new[] { (-16, -29), (11, -24), (17, -34) })
        {
            c.Fill(Stroke(0.7f, x, y, x - 7, y - 6), Cream[4]);
            c.Fill(Disc(x - 8, y - 7, 1.6f), Fire[3]);
        }
        foreach (int x in new[] { -19, 19 })
            Wheel(c, x, -6, 7);
        return c;
    }

    static Canvas SpentArrows()
    {
        var c = Canvas.Standing(40, 40, 8);
        foreach (var (x, y, lean) in new[] { (-9, -6, 4), (3, 0, -3), (10, -11, 5) })
        {
            c.Fill(Stroke(0.7f, x, y, x + lean, y - 14), Earth[4]);
            c.Fill(Stroke(1.3f, x + lean, y - 15, x + lean, y - 12), Fire[3]);
            // Drawn after the shaft, so the earth covers its foot.
            c.Fill(Oval(x, y + 1, 3, 1.2f), Earth[2]);
        }
        return c;
    }

    static Canvas ScorchedEarth()
    {
        var c = Canvas.Standing(80, 44, 8);
        // Noise frays only the two ends. Beyond 22 from the centre a pixel needs enough noise to
        // stay; at 29 it takes more than 0.5.
        var patch = Oval(0, -13, 29, 12).Where((x, y) => MathF.Abs(x) < 22 + Noise.Soft(x, y, 6, 91) * 14);
        c.Fill(patch, Faded(Earth[1], 0.8f));
        c.Fill(Oval(-2, -13, 17, 7), Faded(Ink[0], 0.8f));
        c.Fill(Many(4, i => Rect(i * 9 - 15, i % 2 * 7 - 17, 2, 1)), Fire[3]);
        return c;
    }
}
