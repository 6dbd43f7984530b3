/*
 * Draws household goods, tools and papers on the caller's canvas, painting from back to front.
 * Symmetrical things are given as a right half and mirrored by Pair, and loops space out repeated
 * parts such as drawers and grains. Weave and glitter come from tests on the pixel's position, so
 * they look the same at every painting.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Household things, tools and the papers of trade.</summary>
[IconDrawings]
static class Wares
{
    public static void Wardrobe(Canvas c)
    {
        c.Slab(Rect(-11, -11, 22, 24) | Rect(7, 12, 4, 3).Pair, Earth, 2);
        // The dark inside fills only the right half, because the left door, painted below, stays
        // shut while the right one has swung out past the side.
        c.Fill(Rect(0, -9, 9, 20), Line);
        c.Form(Poly(0, -7, 5, -8, 9, -4, 7, -2, 9, 9, 0, 9), Sky, 3);
        c.Slab(Rect(-10, -9, 10, 20) | Poly(10, -9, 15, -7, 15, 14, 10, 11), Earth, 3);
        c.Fill(Rect(-8, -7, 5, 7) | Rect(-8, 3, 5, 6), Earth[2]);
        c.Fill(Rect(-3, 0, 2, 2), Gold[4]);
        c.Slab(Rect(-12, -13, 24, 3) | Oval(0, -12, 6, 3).Above(-12), Earth, 3);
    }

    public static void Cabinet(Canvas c)
    {
        c.Slab(Rect(-12, -10, 24, 22) | Rect(8, 11, 4, 3).Pair, Earth, 2);
        // Gives drawers at y -8, -1 and 6. They are 5 high and 7 apart, which leaves a gap of 2.
        for (int y = -8; y < 10; y += 7)
        {
            c.Slab(Rect(-10, y, 20, 5), Earth, 3);
            c.Fill(Rect(4, y + 2, 3, 2).Pair, Gold[4]);
        }
        c.Slab(Rect(-14, -13, 28, 4), Earth, 4);
    }

    public static void Basket(Canvas c)
    {
        c.Part(Ring(0, 0, 11, 14, 2.2f).Above(1), Straw, 3);
        c.Part(Limb(-3, 0, -7, -7, 4, 3.4f), Gold, 2);
        c.Part(Disc(5, -2, 4.6f), Fire, 2);
        var wicker = Poly(-13, 1, 13, 1, 10, 13, -10, 13);
        c.Part(wicker, Straw, 3, 0.1f, 0.8f);
        // On every third row a dash of four pixels is followed by a gap of two. Adding y shifts
        // the next such row by three: at y 0 a dash covers x 0 to 3, at y 3 it covers 3 to 6.
        c.Fill(wicker.Pattern((x, y) => Noise.Mod(y, 3) == 0 && Noise.Mod(x + y, 6) < 4), Straw[1]);
        c.Part(Poly(-8, 1, 4, 1, -2, 8), Cream, 5);
    }

    /// <summary>A wooden disc with an ear of wheat on it.</summary>
    public static void HarvestToken(Canvas c)
    {
        c.Part(Disc(0, 0, 13), Earth, 3, 0.2f, 0.74f, 0.92f);
        c.Fill(Poly(-0.6f, -4, 0.6f, -4, 0.6f, 10, -0.6f, 10), Gold[2]);
        // Places three pairs of grains, at y -3, 1 and 5, up the stem.
        for (int y = -3; y <= 5; y += 4)
            c.Fill(Poly(1, y + 2, 2, y - 1, 6, y - 3, 5, y + 1).Pair, Gold[3]);
        c.Fill(Oval(0, -7, 1.8f, 3.2f), Gold[4]);
    }

    public static void Dust(Canvas c)
    {
        var heap = Poly(0, -5, 4, -2, 9, 6, 14, 10, -14, 10, -9, 6, -4, -2) | Oval(0, 10, 14, 3);
        c.Part(heap, Gold, 3, 0.3f, 0.66f);
        // Bright and dark grains use different last numbers, 5 and 6, so they don't fall on the
        // same pixels by rule. The higher limit for the dark ones makes them rarer.
        c.Fill(heap.Pattern((x, y) => Noise.Hash(x, y, 5) > 0.86f), Gold[4]);
        c.Fill(heap.Pattern((x, y) => Noise.Hash(x, y, 6) > 0.92f), Gold[1]);
        c.Part(Star(-8, -7, 4, 5.5f, 1.6f) | Star(8, -10, 4, 4.5f, 1.4f), Gold, 4);
    }

    /// <summary>A strip with a sign brushed on it, to be stuck on what it seals.</summary>
    public static void SealingPaper(Canvas c)
    {
        c.Part(Poly(-11, -14, 5, -14, 11, -8, 11, 10, -11, 10), Cream, 4, 0.1f, 0.86f);
        // The fold fills the corner that the sheet leaves out, between (5, -14) and (11, -8); the
        // two must keep these points in common.
        c.Part(Poly(5, -14, 11, -8, 5, -8), Cream, 2);
        c.Fill(Rect(-8, -11, 10, 1) | Rect(-8, -8, 10, 1), Earth[3]);
        c.Part(Poly(0, 3, 4, 2, 9, 13, 6, 12, 4, 15).Pair, Fire, 1);
        c.Part(Star(0, 1, 10, 7.5f, 6.2f), Fire, 2);
        c.Fill(Star(0, 1, 5, 4.4f, 2), Fire[4]);
    }

    public static void WingedScroll(Canvas c)
    {
        c.Part(Poly(4, 0, 8, -6, 15, -10, 15, -2, 12, 0, 13, 3, 10, 4, 10, 7, 4, 8).Pair, Frost, 4);
        c.Slab(Rect(-5, -4, 10, 16), Cream, 4);
        c.Part(Stroke(1.8f, -6, -5, 6, -5) | Stroke(1.8f, -6, 12, 6, 12), Cream, 3);
        c.Fill(Poly(0, -2, 4.5f, 4, 1.5f, 4, 1.5f, 9, -1.5f, 9, -1.5f, 4, -4.5f, 4), Fire[2]);
        c.Part(Ring(0, -12, 6.5f, 3, 1.5f), Gold, 3);
    }

    public static void Padlock(Canvas c)
    {
        // The shackle is a whole ring, and the body painted over it hides the lower part.
        c.Part(Ring(0, -5, 8, 9, 3.4f), Steel, 3);
        c.Part(Rect(-11, -2, 22, 16), Gold, 3);
        c.Fill(Disc(0, 4, 3) | Rect(-1.5f, 4, 3, 7), Ink[0]);
    }

    public static void Sparkle(Canvas c) => c.Part(Star(0, 0, 4, 15, 5.5f), Leaf, 4);

    public static void TwoSparkles(Canvas c) => c.Part(Star(-6, 4, 4, 12, 4.5f) | Star(7, -7, 4, 10, 4), Sky, 3);

    /// <summary>
    /// The stars shrink as their number grows, from a reach of 15 for one to between 8.5 and 10 for
    /// three, so that all fit the picture.
    /// </summary>
    public static void ThreeSparkles(Canvas c) =>
        c.Part(Star(-7, 6, 4, 10, 4) | Star(8, 5, 4, 8.5f, 3.4f) | Star(2, -8, 4, 9, 3.6f), Berry, 3);

    public static void Ribbon(Canvas c)
    {
        c.Part(Poly(0, -2, 4, -2, 12, 11, 7, 10, 5, 14).Pair, Berry, 1);
        // The loop's triangle and rounded end are joined before they are mirrored; the knot,
        // painted last, covers the point where both loops meet.
        c.Part((Poly(0, -4, 10, -12, 10, 3) | Oval(10, -4.5f, 4, 7.5f)).Pair, Berry, 3, 0.2f, 0.6f);
        c.Fill(Poly(3, -4, 9, -7, 9, -2).Pair, Berry[1]);
        c.Part(Oval(0, -4, 3.2f, 3.8f), Berry, 3);
    }

    public static void Spectacles(Canvas c)
    {
        c.Part(Limb(12, -1, 13, -9, 0.9f, 0.9f).Pair | Rect(-3, -1, 6, 2), Gold, 2);
        c.Part(Oval(8, 2, 6.4f, 6.4f).Pair, Gold, 3);
        // The glass is 2.6 smaller than the gold oval beneath it, and what still shows of that is
        // the frame.
        c.Part(Oval(8, 2, 3.8f, 3.8f).Pair, Sky, 4);
    }

    public static void Scissors(Canvas c)
    {
        c.Part(Limb(2, 3, -7, -13, 2.4f, 0.8f), Steel, 4);
        c.Part(Limb(-2, 3, 7, -13, 2.4f, 0.8f), Steel, 4);
        c.Part(Ring(6, 8, 5.4f, 5.8f, 2.4f).Pair, Fire, 2);
    }

    public static void Hammer(Canvas c)
    {
        c.Part(Stroke(1.8f, -10, 11, 3, -3), Earth, 3);
        // The head is turned while it is still centred on zero and only then moved to the end of
        // the handle; the other way round, the turn would swing it off.
        c.Part(Rect(-10, -5, 20, 10).Turned(45).Moved(4, -4), Steel, 3, 0.3f, 0.66f);
    }

    public static void Tongs(Canvas c)
    {
        // The arm crosses x 0 at y -4, so its mirror image crosses there too, and the rivet goes
        // on that point.
        c.Part(Stroke(1.1f, -5, 13, 0, -4, 4, -9, 1, -13).Pair, Steel, 3);
        c.Fill(Disc(0, -4, 1.4f), Steel[5]);
    }

    public static void Horseshoe(Canvas c)
    {
        // Cutting a wedge from the middle to the top edge opens the ring upwards.
        c.Part(Ring(0, 0, 11, 12, 5) - Poly(0, 0, -8, -14, 8, -14), Steel, 3);
        // Nails stand at -10, 40, 90, 140 and 190 degrees, which leaves a stretch of 160 degrees
        // free for the opening.
        c.Fill(Many(5, i => Disc(Polar(i * 50 - 10, 9), 0.9f)), Steel[0]);
    }
}
