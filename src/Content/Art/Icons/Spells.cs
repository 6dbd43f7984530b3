/*
 * Draws skills and states on the caller's canvas, with light shapes and few outlines. Shapes are
 * joined, cut out of one another, mirrored, turned and moved before they are painted, and the
 * order of those steps matters as much as the order of painting. Stab is the one picture that
 * leaves part of its drawing to another class.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Pictures of skills and states, made for a dark plate.</summary>
[IconDrawings]
static class Spells
{
    public static void Cleave(Canvas c)
    {
        // A disc less a shifted disc leaves a crescent. The shift is about 5.7, so it is 15 + 5.7
        // - 14.5, or about 6.2, wide at the upper right and vanishes at the lower left.
        c.Fill(Disc(-3, 3, 15) - Disc(-7, 7, 14.5f), Fire[4]);
        // This crescent is narrower at both edges, so about one unit of the fiery one shows on
        // either side of the white.
        c.Fill(Disc(-3, 3, 14) - Disc(-6, 6, 14.2f), White);
        c.Fill(Disc(-6, 6, 9) - Disc(-8, 8, 9), Fire[3]);
    }

    public static void Bash(Canvas c)
    {
        c.Fill(Star(6, -3, 8, 11, 5.5f), Gold[3]);
        c.Fill(Star(6, -3, 8, 7, 3.5f), White);
        // Only the right half is given, and Pair mirrors it across x 0. Starting at -0.1 makes the
        // halves overlap, so no seam opens. Pair has to come before the turn and the move, or the
        // halves would no longer meet.
        var shield = Poly(-0.1f, -11, 8, -9, 8, 1, 5, 7, -0.1f, 11).Pair.Turned(16).Moved(-4, 2);
        c.Part(shield, Steel, 4, 0.2f, 0.66f);
        // The cross gets the same turn and move as the shield, and is then cut to its outline.
        // Change one set of numbers and the other must follow.
        c.Fill((Rect(-1.5f, -12, 3, 24) | Rect(-9, -4, 18, 3)).Turned(16).Moved(-4, 2) & shield, Sky[2]);
    }

    public static void Whirl(Canvas c)
    {
        for (int i = 0; i < 3; i++)
            c.Fill((Disc(0, -5, 8) - Disc(-3, -3, 7)).Turned(i * 120), i == 0 ? White : Ink[6]);
    }

    public static void Stab(Canvas c)
    {
        c.Fill(Star(8, -8, 4, 9, 2.4f) | Stroke(0.7f, -12, 2, -3, -7) | Stroke(0.7f, -2, 12, 7, 3), Fire[4]);
        // The dagger goes over the star and the streaks, so it is painted after them.
        Arms.Dagger(c);
    }

    public static void Blaze(Canvas c)
    {
        c.Part(Poly(-9, 3, -6, -6, -3, -2, 0, -13, 5, -5, 7, -8, 10, 3, 6, 11, -5, 11), Fire, 3, 0.1f, 0.9f);
        c.Fill(Poly(-5, 5, -1, -4, 3, 1, 5, -1, 6, 5, 3, 10, -3, 10), Gold[3]);
        c.Fill(Oval(0.5f, 7, 2.2f, 3), Gold[4]);
    }

    public static void Snowflake(Canvas c)
    {
        c.Fill(Many(6, i => Stroke(0.8f, -3.5f, -10, 0, -6.5f, 3.5f, -10).Turned(i * 60)), Water[4]);
        // Three strokes through the middle make six arms; the six tips above are turned by the
        // same 60 degrees to sit on them.
        c.Fill(Many(3, i => Stroke(1.2f, 0, -12, 0, 12).Turned(i * 60)), Water[5]);
    }

    public static void Bolt(Canvas c) => c.Part(Poly(2, -13, -8, 2, -1, 2, -4, 13, 8, -3, 1, -3, 6, -13), Gold, 3, 0.3f, 0.7f);

    public static void Mend(Canvas c)
    {
        c.Part(Rect(-3.5f, -10, 7, 20) | Rect(-10, -3.5f, 20, 7), Cream, 5, 0.1f, 0.74f);
        c.Fill(Star(9, -9, 4, 4, 1.2f) | Star(-9, 9, 4, 4, 1.2f), Leaf[5]);
    }

    public static void Ward(Canvas c)
    {
        c.Part(Poly(-9, -9, 0, -12, 9, -9, 8, 3, 0, 12, -8, 3), Gold, 4, 0.2f, 0.66f);
        c.Fill(Poly(-5, -6, 0, -8, 5, -6, 4, 2, 0, 7, -4, 2), Gold[2]);
    }

    public static void Haste(Canvas c)
    {
        // The chevrons are moved by -13, -6 and 1 and take steps 3, 4 and 5, so together they span
        // -13 to 13 and change shade towards the right.
        for (int i = 0; i < 3; i++)
            c.Part(Poly(0, -9, 5, -9, 12, 0, 5, 9, 0, 9, 7, 0).Moved(i * 7 - 13, 0), Water, 3 + i, 0.1f, 0.9f);
    }

    public static void Venom(Canvas c)
    {
        c.Part(Drop(0, 4, 8.5f), Leaf, 4, 0.3f, 0.66f);
        c.Fill(Oval(3, 3, 1.9f, 2.2f).Pair | Rect(-2, 8, 4, 1.4f), Leaf[0]);
    }

    public static void Volley(Canvas c)
    {
        // Shaft, head and fletching are drawn around zero and moved by the same offset, which
        // keeps an arrow whole. The middle arrow hangs three units lower than the others.
        foreach (var (x, y) in new[] { (-8, -2), (0, 1), (8, -2) })
        {
            c.Fill(Stroke(0.9f, 2, -10, -1, 7).Moved(x, y), Earth[5]);
            c.Part(Poly(-4, 5, 3, 6, -2, 13).Moved(x, y), Steel, 4);
            c.Fill(Poly(0, -11, 5, -10, 3, -4, -1, -5).Moved(x, y), Fire[3]);
        }
    }

    public static void Roots(Canvas c)
    {
        // Pair binds to single tapers, so the side roots are mirrored while the middle one, which
        // winds to both sides, is not.
        var roots = Taper(3, 0.6f, 1, -3, 7, 1, 9, 7, 13, 10).Pair | Taper(2.6f, 0.6f, 0, -2, -1, 4, 2, 8, 0, 14)
            | Taper(1.4f, 0.5f, 6, 0, 11, -1, 13, 2).Pair | Taper(1.4f, 0.5f, 6, 2, 5, 8, 6, 12).Pair;
        c.Part(roots | Poly(-5, -10, 5, -10, 6, -1, -6, -1), Earth, 3, 0.3f, 0.66f);
        c.Part(Oval(0, -10, 5.4f, 2.8f), Earth, 5);
        c.Fill(Oval(0, -10, 2.4f, 1.1f), Earth[3]);
        c.Part(Oval(9, -9, 3.6f, 1.8f), Leaf, 4);
    }

    public static void Bandage(Canvas c)
    {
        foreach (int angle in new[] { -45, 45 })
            c.Part(Stroke(4.4f, -10, 0, 10, 0).Turned(angle), Cream, 4, 0.2f, 0.76f);
        c.Fill(Rect(-1.5f, -4, 3, 8) | Rect(-4, -1.5f, 8, 3), Fire[2]);
    }

    public static void Sprint(Canvas c)
    {
        c.Fill(Many(3, i => Rect(-13 + i % 2 * 2, i * 5 - 4, 7, 1.4f)), Water[5]);
        // Both calls below lean their shapes through this, so the trim stays on the boot. The hem
        // and the cuff are cut from the upright boot first; cut from the leaning one, they would
        // run level instead of along it.
        Shape Leaning(Shape part) => part.Turned(18).Moved(1, 0);
        var boot = Poly(-4, -11, 4, -11, 4, 1, 11, 5, 11, 9, -4, 9);
        c.Part(Leaning(boot), Earth, 4, 0.24f, 0.66f);
        c.Fill(Leaning(boot.Hem(2) | boot.Above(-8)), Earth[2]);
    }

    public static void Radiance(Canvas c)
    {
        c.Fill(Many(8, i => Limb(Polar(i * 45, 8), Polar(i * 45, 12), 1.3f, 0.8f)), Gold[4]);
        c.Part(Disc(0, 0, 5.6f), Cream, 5, 0.1f, 0.75f);
    }

    public static void Gaze(Canvas c)
    {
        // Two tall ovals, 14 apart, overlap in an almond 13 high and about 25 wide.
        c.Part(Oval(0, 7, 14.5f, 13.5f) & Oval(0, -7, 14.5f, 13.5f), Cream, 5, 0.1f, 0.76f);
        c.Part(Disc(0, 0, 4.6f), Berry, 3);
        c.Fill(Oval(0, 0, 1.6f, 3), Line);
    }

    public static void Revive(Canvas c)
    {
        c.Part(Poly(2, 2, 6, -4, 14, -7, 13, 0, 10, 1, 10, 4, 6, 5, 4, 9).Pair, Cream, 5);
        c.Part(Heart(0, 4, 7), Fire, 3);
        c.Fill(Ring(0, -9, 6, 3, 1.4f), Gold[4]);
    }

    public static void Dizzy(Canvas c)
    {
        c.Fill(Ring(0, 0, 13, 7, 1.4f), Gold[4]);
        c.Part(Star(-6, 5, 5, 8, 3.8f) | Star(7, -5, 5, 7, 3.2f), Gold, 3);
    }

    public static void Snail(Canvas c)
    {
        c.Part(Taper(1.5f, 3, -13, 9, 8, 8, 10, 0) | Stroke(0.9f, 8, -7, 10, -1, 13, -7), Cream, 4);
        c.Part(Disc(-3, -1, 9), Gold, 2);
        // Dropping the quarter where x is at least -3 and y at least 1 opens the ring, so that it
        // reads as a coil around the dot.
        c.Fill(Ring(-3, 0, 5.5f, 5.5f, 1.4f).Where((x, y) => x < -3 || y < 1) | Disc(-2, 1, 1.5f), Gold[0]);
    }
}
