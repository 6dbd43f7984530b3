/*
 * Draws pictures of a siege on the caller's canvas by painting shapes from back to front, so that
 * nearer things hide the ends of those behind them.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Pictures for sieges.</summary>
[IconDrawings]
static class SiegeIcons
{
    /// <summary>A gate between two towers, with a ram's blow on it.</summary>
    public static void SiegeGate(Canvas c)
    {
        c.Part(Rect(-7, -6, 14, 18), Stone, 3);
        c.Part(Arch(0, 12, 10, 14), Earth, 2);
        c.Fill(Rect(-5, 3, 10, 1.4f) | Rect(-5, 8, 10, 1.4f), Steel[4]);
        // The towers span -14 to -6 and 6 to 14, so they cover one unit of the wall at either end.
        // The battlement is built around zero and then moved, and at 10 wide it juts out one unit
        // beyond the tower on both sides.
        foreach (int side in new[] { -1, 1 })
        {
            c.Part(Rect(side * 10 - 4, -8, 8, 20), Stone, 4);
            var battlement = Rect(-5, -13, 3, 5) | Rect(-1, -13, 2, 5) | Rect(2, -13, 3, 5) | Rect(-5, -10, 10, 3);
            c.Part(battlement.Moved(side * 10, 0), Stone, 4);
        }
        c.Part(Star(0, -3, 8, 7, 3.4f), Fire, 3);
        c.Fill(Star(0, -3, 8, 4, 2), Gold[4]);
    }

    public static void HurledStone(Canvas c)
    {
        c.Fill(Taper(1, 5, -13, 10, -6, 2, 2, -4), Faded(Cream[4], 0.55f));
        // The speed lines climb to the right, starting at x -13, -8 and -3 with y 9, 3 and -3.
        c.Fill(Many(3, i => Rect(i * 5 - 13, 9 - i * 6, 7, 1.4f)), Cream[5]);
        c.Part(Poly(-3, -4, 1, -12, 9, -12, 13, -5, 11, 3, 3, 5), Stone, 4, 0.26f, 0.6f, 0.86f);
        c.Fill(Stroke(0.6f, 4, -8, 7, -4, 5, 0), Stone[2]);
    }

    /// <summary>A satchel with bandages and a red heart.</summary>
    public static void FieldKit(Canvas c)
    {
        c.Part(Ring(0, -5, 8, 7, 2).Above(-4), Earth, 2);
        // The rolls reach below the bag's top edge at -4, so they must be painted before it to
        // look tucked in.
        c.Part(Oval(-6, -5, 4, 4) | Oval(3, -6, 4, 4), Cream, 5);
        c.Part(Poly(-12, -4, 12, -4, 11, 12, -11, 12), Earth, 4, 0.2f, 0.75f);
        c.Part(Poly(-12, -4, 12, -4, 9, 3, -9, 3), Earth, 3, 0.2f, 0.8f);
        c.Part(Heart(0, 4, 6), Fire, 3);
    }
}
