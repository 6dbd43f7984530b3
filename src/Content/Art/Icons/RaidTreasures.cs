/*
 * Draws three treasures on the caller's canvas, from the back to the front, with shapes kept in a
 * variable where an outline or a pattern must follow the same edge.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The one thing that each lord of a raid would not have parted with.</summary>
[IconDrawings]
static class RaidTreasures
{
    public static void Pearl(Canvas c)
    {
        // The lobes stand at x -10, -5, 0, 5 and 10 and at y -1, 1, 3, 1 and -1, so the middle one
        // sits lowest.
        c.Part(Many(5, i => Oval((i - 2) * 5, 3 - Math.Abs(i - 2) * 2, 4.6f, 12)) | Oval(0, 9, 11, 5), Skin, 3, 0.3f, 0.7f);
        // Four grooves start midway between the lobes, at x -7.5, -2.5, 2.5 and 7.5, and draw
        // together to -3.6 and 3.6 at the foot.
        c.Fill(Many(4, i => Limb((i - 1.5f) * 5, -7, (i - 1.5f) * 2.4f, 10, 0.5f, 0.5f)), Skin[1]);
        c.Part(Disc(0, 3, 7), Marble, 4, 0.4f, 0.72f);
        c.Fill(Oval(-2.4f, 0.4f, 2.2f, 1.6f), White);
        c.Fill(Stroke(0.6f, 1, 8, 4, 6.6f, 5, 4), Water[4]);
    }

    public static void Emberstone(Canvas c)
    {
        c.Fill(Ring(0, -9, 11, 6, 1.2f).Above(-6), Gold[2]);
        c.Part(Poly(-9, -7, -3, -11, 5, -10, 10, -3, 8, 8, 1, 14, -7, 10, -11, 1), Slate, 3, 0.3f, 0.66f);
        var heart = Poly(-5, -4, 2, -6, 6, 0, 4, 7, -1, 9, -6, 3);
        c.Fill(heart.Border, Fire[1]);
        c.Form(heart, Flame, 3, 0.4f, 0.7f);
        c.Fill(Poly(-2, -2, 2, -3, 2, 3, -1, 4), Flame[5]);
        c.Part(Rect(-3, -15, 6, 5), Gold, 3);
    }

    public static void Thimble(Canvas c)
    {
        var cap = Poly(-9, 10, -6, -6, 6, -6, 9, 10) | Oval(0, -6, 6, 5);
        c.Part(cap, Silver, 3, 0.3f, 0.66f);
        // Dots lie on even rows above y 5, and the inner Mod shifts alternate ones by two: at y 0
        // they fall on x 0 and 4, at y 2 on x 2 and 6.
        c.Fill(cap.Pattern((x, y) => y < 5 && Noise.Mod(x + Noise.Mod(y, 4) / 2 * 2, 4) == 0 && Noise.Mod(y, 2) == 0), Silver[1]);
        c.Part(Oval(0, 10, 11, 3.6f) - Oval(0, 9, 8, 1.6f), Gold, 3);
        c.Fill(Stroke(0.7f, 9, -13, 13, -5, 11, 3, 14, 11), Berry[4]);
    }
}
