/*
 * Draws natural finds by stacking shapes from back to front on a canvas centred on zero. Stems,
 * roots and undersides go first, so that caps, leaves and ends hide the joints. Several drawings
 * cut an oval with Above and join a second shape at the cut to get a dome or an egg. Where a part
 * is tilted, it is shaped upright and turned afterwards.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What is gathered in the wild or left behind by monsters.</summary>
[IconDrawings]
static class Finds
{
    public static void Tusk(Canvas c)
    {
        c.Part(Taper(5, 0.8f, -8, 8, 1, 7, 8, 1, 11, -6, 9, -13), Cream, 4, 0.3f, 0.66f);
        // Sits over the thick end of the taper at (-8, 8) and hides where it starts.
        c.Part(Oval(-9, 8, 3, 5.4f), Earth, 2);
    }

    public static void Fang(Canvas c)
    {
        c.Part(Taper(6, 0.7f, -3, -8, 0, -1, 0, 6, -4, 13), Cream, 5, 0.2f, 0.6f, 0.85f);
        c.Part(Oval(-3, -10, 7, 3.4f), Fire, 2);
        c.Part(Drop(8, 9, 3.4f), Leaf, 4);
    }

    public static void Wing(Canvas c)
    {
        c.Part(Poly(-13, 6, 6, 1, 10, 7, 7, 9, 6, 13, 2, 12, -2, 14, -7, 11), Berry, 3, 0.2f, 0.7f);
        c.Part(Poly(-14, 6, -8, -4, 2, -11, 14, -14, 12, -9, 14, -6, 11, -3, 12, 1, 6, 4), Sky, 3, 0.2f, 0.7f);
        c.Fill(Stroke(0.5f, -12, 5, -3, -4, 9, -11) | Stroke(0.5f, -12, 5, 8, 1), Sky[1]);
        c.Fill(Stroke(0.5f, -9, 8, 0, 11), Berry[1]);
        c.Fill(Disc(5, -4, 3.6f) | Disc(4, 8, 1.8f), Gold[4]);
        c.Fill(Disc(5, -4, 1.7f), Sky[0]);
    }

    public static void Mushroom(Canvas c)
    {
        c.Part(Limb(0, 0, 0, 9, 3.5f, 4.5f), Cream, 4);
        // The upper half of a tall oval gives the cap, and the flat oval of the same width rounds
        // off its straight cut.
        c.Part(Oval(0, 0, 13, 12).Above(0) | Oval(0, 0, 13, 3), Berry, 2, 0.26f, 0.66f);
        c.Fill(Disc(-6, -4, 2.4f) | Disc(1, -8, 2) | Disc(7, -3, 2.2f), Water[4]);
    }

    public static void Herb(Canvas c)
    {
        c.Part(Stroke(1.1f, -10, 13, -4, 5), Leaf, 2);
        // The longest leaf comes last, so it lies over the two shorter ones.
        foreach (var (angle, length) in new[] { (-12, 17), (84, 17), (36, 23) })
        {
            // The leaf is centred on zero. Raising it by half its length puts its foot at the
            // origin, so the turn swings it about the foot, and the last move sets the foot on the
            // stem at (-5, 6). Another order would scatter the leaves.
            Shape Placed(Shape part) => part.Moved(0, length / -2f).Turned(angle).Moved(-5, 6);
            // Two overlapping discs make the leaf. Its half width is radius - off, a fifth of the
            // length, and its tips come out almost exactly length apart. For 17 the radius is
            // 12.24 and off is 8.84, so the leaf is 6.8 wide and about 17 long.
            float radius = length * 0.72f, off = radius - length * 0.2f;
            c.Part(Placed(Disc(off, 0, radius) & Disc(-off, 0, radius)), Leaf, 3, 0.4f, 0.75f);
            c.Fill(Placed(Rect(-0.5f, length * -0.3f, 1.1f, length * 0.8f)), Leaf[5]);
        }
    }

    public static void Ore(Canvas c)
    {
        c.Part(Poly(-14, 8, -11, -3, -5, -5, -1, -12, 8, -9, 13, 0, 12, 9, 3, 12, -8, 12), Stone, 2, 0.26f, 0.66f);
        c.Fill(Poly(-5, -5, -1, -12, 8, -9, 3, -2), Stone[3]);
        c.Fill(Stroke(1, -11, 4, -5, 2, -1, 8) | Stroke(0.9f, 4, -7, 7, -2, 11, -1), Fire[3]);
        c.Part(Poly(1, 1, 6, -1, 9, 4, 4, 7) | Poly(-7, -3, -3, -7, 0, -3, -3, 0), Steel, 5, 0.1f, 0.55f);
    }

    public static void Ingot(Canvas c)
    {
        c.Part(Poly(-14, 5, -11, -2, 6, -9, 12, -6, 14, 1, -5, 10), Steel, 3, 0, 2);
        // The two fills share the edge from (-5, 2) to (12, -6) and the outline's corners, so the
        // faces meet without a gap. The left end keeps the shade of the part below.
        c.Fill(Poly(-11, -2, 6, -9, 12, -6, -5, 2), Steel[4]);
        c.Fill(Poly(-5, 2, 12, -6, 14, 1, -5, 10), Steel[2]);
        c.Fill(Stroke(0.7f, -10, -1.5f, -5, 1.5f, 11, -6), Steel[5]);
    }

    public static void Logs(Canvas c)
    {
        // The lower log comes first, so the upper one rests on it.
        foreach (var (x, y) in new[] { (1, 6), (-1, -4) })
        {
            c.Part(Stroke(5, x - 6, y + 2, x + 7, y - 3), Earth, 2, 0.3f, 0.64f);
            c.Part(Oval(x - 7, y + 2.4f, 4, 4.8f), Earth, 4);
            c.Fill(Oval(x - 7, y + 2.4f, 1.8f, 2.2f), Earth[3]);
        }
    }

    public static void Hide(Canvas c)
    {
        c.Part(Poly(-0.1f, -14, 3, -13, 5, -9, 13, -11, 12, -5, 8, -2, 8, 4, 13, 8, 12, 13, 4, 9, 1, 14, -0.1f, 14).Pair,
            Earth, 3);
        c.Fill(Oval(0, 0, 4, 9).Pattern((x, y) => Noise.Mod(y + x % 2, 4) < 3), Earth[2]);
    }

    public static void Acorn(Canvas c)
    {
        c.Part(Oval(0, 3, 9, 9.5f) | Poly(-4, 10, 4, 10, 0, 15), Gold, 2, 0.26f, 0.66f, 0.9f);
        c.Part(Stroke(1.3f, 0, -9, 1, -13, 3, -14), Earth, 2);
        var cup = Oval(0, -2, 11.5f, 9).Above(-2) | Oval(0, -2, 11.5f, 2.4f);
        c.Part(cup, Earth, 2, 0.28f, 0.7f);
        // Adding 60, a multiple of 4, keeps the sum positive without shifting the pattern. At x
        // -3, y -6 it gives 51 % 4 = 3, a gap; without it -9 % 4 is -1, which would pass the test
        // and fill the left side solid.
        c.Fill(cup.Pattern((x, y) => y % 3 == 0 && (x + y + 60) % 4 < 2), Earth[1]);
    }

    public static void Egg(Canvas c)
    {
        // Both shapes are 10 wide to each side at y 3, so the tall top and the round bottom join
        // flush.
        c.Part(Oval(0, 3, 10, 15).Above(3) | Disc(0, 3, 10), Cream, 4, 0.26f, 0.66f, 0.88f);
        c.Fill(Disc(-3, -3, 2.4f) | Disc(4, 3, 3) | Disc(-4, 7, 2), Water[3]);
    }

    public static void Feather(Canvas c)
    {
        c.Part(Oval(0, -3, 5.5f, 14).Turned(42), Cream, 5, 0.1f, 0.55f);
        // Cut before it is turned, so the coloured tip ends square to the feather's own axis. The
        // oval and the angle must match the line above.
        c.Form(Oval(0, -3, 5.5f, 14).Above(-8).Turned(42), Fire, 3);
        c.Fill(Stroke(0.8f, -12, 13, 7, -8), Earth[2]);
    }
}
