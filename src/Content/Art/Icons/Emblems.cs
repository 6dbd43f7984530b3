/*
 * Builds small pictures from signed coordinates around a centre, with y growing downwards. Later
 * calls paint over earlier ones, so backgrounds and hidden joints come first. The two coats of
 * arms start from Escutcheon and lay their charge on it. The flags and their frames share three
 * outlines, so a frame fits its flag as long as both use the same one.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The beasts of the zodiac, the arms of the nations and the cloth of the clans.</summary>
[IconDrawings]
static class Emblems
{
    /// <summary>
    /// The outline starts at -0.1, just past the centre line, so that the mirrored halves overlap
    /// and leave no seam. The outer edge ends at y 8 and the middle at 14, which gives the point.
    /// </summary>
    static readonly Shape Pennant = Poly(-0.1f, -13, 11, -13, 11, 8, -0.1f, 14).Pair;

    public static void Bird(Canvas c)
    {
        c.Part(Taper(2, 1, 0, 5, 0, 14) | Taper(1.8f, 0.8f, 1, 5, 4, 10, 8, 12).Pair, Gold, 3);
        c.Part(Poly(1, -1, 6, -6, 14, -12, 14, -5, 12, -4, 12, 0, 9, 0, 8, 4, 2, 5).Pair, Fire, 3, 0.3f, 0.66f);
        c.Part(Oval(0, 1, 3.4f, 6) | Disc(0, -7, 3.4f) | Poly(-2, -9, -4, -14, 2, -10), Fire, 3);
        c.Fill(Poly(2.5f, -9, 7.5f, -7, 2.5f, -5.5f), Gold[4]);
        c.Dot(0, -8, Line);
    }

    public static void Tiger(Canvas c)
    {
        // The ears come before the face, which covers their lower edge.
        c.Part(Disc(8.5f, -9, 4).Pair, Marble, 4);
        c.Fill(Disc(8.5f, -9, 2).Pair, Ink[1]);
        c.Part(Poly(-0.1f, -11, 8, -9, 11, -2, 14, 4, 9, 9, 3, 13, -0.1f, 13).Pair, Marble, 5, 0.1f, 0.76f);
        var stripes = Rect(-1, -11, 2, 8) | Rect(-4, -9, 8, 1.4f) | Rect(-3, -6, 6, 1.2f)
            | Poly(12, -1, 7, 2, 13, 2) | Poly(12, 5, 6, 5, 10, 8);
        c.Fill(stripes.Pair | Stroke(0.7f, 0, 6, 0, 8, 3, 9.5f).Pair | Poly(2, 0, 8, -4, 7, 1).Pair, Ink[1]);
        c.Fill(Disc(5.3f, -0.8f, 1.2f).Pair, Gold[3]);
        c.Fill(Poly(-3, 4, 3, 4, 0, 7), Fire[3]);
    }

    public static void Dragon(Canvas c)
    {
        c.Part(Taper(2, 0.7f, -2, -6, -6, -11, -12, -13) | Poly(-7, -4, -14, -3, -10, 1, -14, 4, -10, 6, -13, 11, -5, 9),
            Cream, 4);
        c.Part(Limb(-4, 10, -3, -2, 4.5f, 5.5f) | Poly(-3, -8, 4, -7, 7, -5, 13, -6, 14, -1, 3, 1, 11, 5, 9, 8, -1, 5),
            Sky, 3, 0.26f, 0.66f);
        c.Fill(Poly(7, -0.5f, 9, -1, 8, 2.5f) | Poly(11, -1, 13, -1, 12, 2) | Poly(-1, -5, 4, -4, 0, -2), White);
        c.Fill(Rect(1, -4.5f, 1.3f, 2) | Disc(11.5f, -4, 0.8f), Line);
    }

    public static void Turtle(Canvas c)
    {
        c.Part(Stroke(2.4f, -8, 4, -9, 9) | Stroke(2.4f, 3, 4, 4, 9) | Limb(6, 3, 11, -2, 2.4f, 3.6f), Leaf, 4);
        // The dome is kept as a shape because it also masks the plate lines, whose ends would
        // otherwise run past its edge.
        var shell = Oval(-3, 4, 11, 13).Above(4);
        c.Part(shell, Slate, 2, 0.26f, 0.7f);
        c.Fill((Stroke(0.7f, -13, -2, -7, -1, -5, -5, -1, -5, 1, -1, 7, -2) | Stroke(0.7f, -7, 4, -7, -1, 1, -1, 1, 4)) & shell,
            Slate[4]);
        // The rim spans x -14 to 8, the full width of the dome (-3 ± 11), and covers its flat cut
        // at y 4.
        c.Part(Rect(-14, 3, 22, 2.4f), Slate, 3);
        c.Fill(Disc(12, -3, 0.9f), Line);
    }

    public static void OakArms(Canvas c)
    {
        Escutcheon(c, Sky);
        c.Fill(Rect(-1.5f, 0, 3, 8) | Rect(-4, 7, 8, 1.6f), Gold[2]);
        c.Form(Disc(0, -6, 4.4f) | Disc(4, -2, 4).Pair, Gold, 3);
    }

    public static void TowerArms(Canvas c)
    {
        Escutcheon(c, Fire);
        // Minus binds tighter than |, so the notches cut the battlement and not the tower below.
        // They start at y -10, above the top edge at -9, so they are open upwards and 2 deep.
        c.Form(Rect(-4, -5, 8, 13) | Rect(-6, -9, 12, 5) - Rect(1.2f, -10, 2, 3).Pair, Cream, 4);
        c.Fill(Arch(0, 8, 4, 6), Fire[0]);
    }

    public static void Crown(Canvas c)
    {
        c.Part(Poly(-0.1f, -10, 5, -1, 12, -7, 10, 9, -0.1f, 9).Pair | Disc(0, -10, 2.2f) | Disc(12, -7, 2).Pair, Gold, 3);
        c.Fill(Disc(0, 4, 2) | Disc(6, 4, 1.4f).Pair, Fire[2]);
    }

    // Flags are white, to be tinted in a clan's colour.
    public static void PointedFlag(Canvas c) => c.Form(Pennant, Marble, 5, 0, 0.8f);

    public static void RoundFlag(Canvas c) => c.Form(Rounded, Marble, 5, 0, 0.8f);

    public static void ForkedFlag(Canvas c) => c.Form(Forked, Marble, 5, 0, 0.8f);

    public static void PointedFrame(Canvas c) => Frame(c, Pennant);

    public static void RoundFrame(Canvas c) => Frame(c, Rounded);

    public static void ForkedFrame(Canvas c) => Frame(c, Forked);

    /// <summary>
    /// The disc's radius of 11 matches half the width of the rectangle, so the sides run smoothly
    /// into the round end at y 14.
    /// </summary>
    static Shape Rounded => Rect(-11, -13, 22, 16) | Disc(0, 3, 11);

    /// <summary>
    /// Pennant's lower ends swapped: the outer edge reaches 14 and the middle stops at 8.
    /// </summary>
    static Shape Forked => Poly(-0.1f, -13, 11, -13, 11, 14, -0.1f, 8).Pair;

    static void Frame(Canvas c, Shape flag)
    {
        c.Fill(flag.Border, Gold[1]);
        c.Part(Stroke(1.2f, -13, -13.5f, 13, -13.5f), Gold, 3);
    }

    /// <summary>
    /// Must run before the charge is drawn. The field repeats the gold outline about 2 units
    /// further in, which leaves the gold rim.
    /// </summary>
    static void Escutcheon(Canvas c, Ramp field)
    {
        c.Part(Poly(-0.1f, -14, 12, -14, 12, 3, 8, 10, -0.1f, 15).Pair, Gold, 3, 0.2f, 0.7f);
        c.Form(Poly(-0.1f, -12, 10, -12, 10, 2.5f, 6.5f, 8.5f, -0.1f, 12.5f).Pair, field, 2, 0, 0.75f);
    }
}
