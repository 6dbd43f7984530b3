/*
 * Draws skill and state pictures as a few bold shapes. Glows and streaks are flat fills, while
 * solid things are shaded parts laid over or under them. Fire and light are built in layers that
 * get smaller and brighter towards the middle. Rays, blades and thorns are shaped once, pointing
 * up, and then turned about the origin.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Pictures of the jobs' later skills and of the states that they leave, made for a dark plate.</summary>
[IconDrawings]
static class JobSkills
{
    public static void Fissure(Canvas c)
    {
        c.Part(Poly(-13, 12, -6, -3, 6, -3, 13, 12), Earth, 4);
        c.Fill(Taper(3, 0.8f, 0, 12, -3, 7, 2, 3, 0, -3), Fire[3]);
        // Follows the same path as the crack beneath but thinner and one point shorter, so the
        // crack keeps a red edge and tip.
        c.Fill(Taper(1.2f, 0.4f, 0, 12, -3, 7, 2, 3), Gold[4]);
        c.Part(Diamond(-7, -8, 3, 3) | Diamond(1, -10, 2.5f, 3) | Diamond(8, -7, 3, 2.5f), Stone, 4);
    }

    public static void Leap(Canvas c)
    {
        // Cut off at y 12, which gives the burst a flat foot as if it lay on the ground.
        c.Fill(Star(5, 9, 8, 9, 4).Above(12), Gold[3]);
        c.Part(Taper(1, 2.4f, -12, 8, -10, -4, -4, -10, 2, -8, 5, -2) | Poly(-1, -2, 11, -2, 5, 7), Cream, 5);
    }

    public static void WarHorn(Canvas c)
    {
        c.Part(Taper(1.2f, 5.5f, -12, 4, -7, 8, -1, 6, 3, -2), Cream, 4);
        c.Part(Oval(0, 0, 6.5f, 2.4f).Turned(30).Moved(4, -4), Gold, 3);
        c.Fill(Stroke(0.8f, 3, -10, 3, -13) | Stroke(0.8f, 8, -9, 11, -12) | Stroke(0.8f, 11, -5, 13, -6), White);
    }

    public static void DoubleCleave(Canvas c)
    {
        // The second disc lies down and to the left of the first and is slightly larger, so a
        // crescent about 4.5 thick is left at the upper right.
        var cut = Disc(-3, 3, 14) - Disc(-6.5f, 6.5f, 14.5f);
        // The shift carries the crescent's tips to about (2, 18) and (-18, -2), so the square cuts
        // them off at 13.
        c.Fill(cut.Moved(-4, 4) & Rect(-13, -13, 26, 26), Fire[4]);
        c.Fill(cut.Moved(1, -1), White);
        c.Part(Drop(-7, 8, 3.4f), Fire, 3);
    }

    public static void ThrownKnife(Canvas c)
    {
        // The middle streak has no width, because the knife itself lies at that height. The others
        // are 11 long, at y -8 and 6.
        c.Fill(Many(3, i => Rect(-13 + i % 2 * 3, i * 7 - 8, i == 1 ? 0 : 11, 1.4f)), Water[5]);
        c.Part(Poly(-3, -3.5f, 5, -3.5f, 14, 0, 5, 3.5f, -3, 3.5f), Steel, 4);
        c.Part(Rect(-12, -1.5f, 9, 3) | Rect(-4, -5, 2, 10), Gold, 2);
    }

    public static void Vault(Canvas c)
    {
        c.Part(Disc(0, 3, 4) | Arch(0, 13, 12, 6), Fire, 3);
        c.Part(Ring(0, 2, 12, 14, 3).Above(3) | Poly(6, 2, 14, 2, 10, 9), Cream, 5);
    }

    public static void Tumble(Canvas c)
    {
        c.Fill(Many(3, i => Rect(-13, i * 5 + 1, 5 + i * 2, 1.4f)), Water[5]);
        // Minus comes before |, so the wedge opens the ring but does not cut the arrowhead that is
        // added at the gap.
        c.Part(Ring(2, 0, 10, 10, 3.4f) - Poly(2, 0, 14, 2, 6, 13) | Poly(5, -1, 14, -1, 10, 7), Cream, 5);
    }

    public static void Cowl(Canvas c)
    {
        c.Part(Poly(0, -13, 7, -7, 9, 3, 12, 12, -12, 12, -9, 3, -7, -7), Stone, 3);
        c.Fill(Oval(0, 0, 5.5f, 6.5f), Ink[0]);
        c.Fill(Rect(1.5f, -1, 2.6f, 1.6f).Pair, Gold[4]);
    }

    public static void BladeFan(Canvas c)
    {
        for (int i = -2; i <= 2; i++)
            c.Part(Diamond(0, -12, 2.6f, 9).Turned(i * 22).Moved(0, 9), Steel, 4);
        c.Part(Disc(0, 9, 3.4f), Gold, 3);
    }

    public static void Fireball(Canvas c)
    {
        c.Part(Disc(5, -4, 7.5f) | Poly(0, -9, -11, 0, -5, 0, -12, 12, 0, 5, -1, 11, 10, 2), Fire, 3, 0.1f, 0.9f);
        c.Fill(Disc(5, -4, 5) | Poly(2, -7, -5, 5, 8, 0), Gold[3]);
        c.Fill(Disc(6, -5, 2.6f), White);
    }

    public static void Meteor(Canvas c)
    {
        c.Fill(Poly(-9, -1, 2, -12, 2, -7, 13, -13, 7, -2, 12, -2, 1, 9), Fire[3]);
        c.Fill(Poly(-6, 0, 8, -8, 0, 6), Gold[4]);
        c.Part(Disc(-5, 5, 7), Stone, 3);
        c.Fill(Disc(-7, 4, 1.8f) | Disc(-3, 8, 1.3f), Ink[2]);
    }

    public static void Spiral(Canvas c) =>
        c.Fill(Many(40, i => Limb(Polar(i * 20, 1 + i * 0.28f), Polar(i * 20 + 20, 1.28f + i * 0.28f), 1.2f, 1.2f)), Berry[4]);

    public static void Wisp(Canvas c)
    {
        c.Part(Drop(0, 4, 8), Frost, 3, 0.3f, 0.7f);
        c.Fill(Star(0, 4, 4, 6, 2) | Star(-9, -7, 4, 3.4f, 1) | Star(9, -5, 4, 3.4f, 1), White);
    }

    public static void Thorns(Canvas c)
    {
        // The thorns' feet at 8 lie inside the ring's radius of 9, so they stay joined to it;
        // eight turns of 45 degrees close the circle.
        c.Part(Ring(0, 0, 9, 9, 3.4f) | Many(8, i => Poly(-2.4f, -8, 1, -14, 2.4f, -8).Turned(i * 45)), Leaf, 4);
        c.Part(Disc(0, 0, 2.6f), Berry, 3);
    }

    public static void Totem(Canvas c)
    {
        c.Part(Poly(4, -4, 13, -9, 11, -1, 4, 2).Pair, Cream, 4);
        c.Part(Rect(-5, -12, 10, 25), Earth, 4);
        c.Fill(Rect(1, -8, 3, 2).Pair | Rect(-3, -3, 6, 2), Earth[0]);
        c.Fill(Rect(-5, 4, 10, 3), Fire[3]);
    }

    public static void Sunbeam(Canvas c)
    {
        c.Fill(Poly(-3, -13, 3, -13, 8, 9, -8, 9) | Oval(0, 9, 12, 3.4f), Gold[3]);
        c.Fill(Poly(-1, -13, 1, -13, 3.4f, 9, -3.4f, 9) | Star(9, -6, 4, 4, 1.2f).Pair, White);
    }

    public static void ShutEye(Canvas c)
    {
        // The eye is painted first and struck through afterwards, so a change to Gaze shows here
        // too.
        Spells.Gaze(c);
        c.Part(Stroke(1.8f, -10, 10, 10, -10), Slate, 2);
    }

    public static void BrokenBlade(Canvas c)
    {
        // Only the stub is moved. That puts its foot at y 5, on the guard, and its middle at x -3,
        // the middle of the guard.
        c.Part(Poly(-3, 3, -3, -3, 0, -1, 3, -5, 3, 3).Moved(-3, 2) | Poly(0, -5, 3, -8, 8, -13, 11, -12, 6, -4), Steel, 4);
        c.Part(Rect(-9, 5, 12, 2.4f) | Rect(-4.4f, 7, 3, 6), Gold, 3);
    }
}
