/*
 * Draws the pictures for the menu on the caller's canvas, from back to front. Two of them show a
 * pair of like things: Companions calls Half twice and TwoTowers calls Tower twice, with the
 * farther one first so that the nearer one overlaps it. The helpers take a place and a ramp and
 * keep nothing between calls.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What the menu opens: where to go, with whom, and how things are set.</summary>
[IconDrawings]
static class Ways
{
    public static void Gear(Canvas c)
    {
        var hole = Disc(0, 0, 4.2f);
        // Four bars through the middle make eight teeth. The diagonal pair is a little shorter,
        // 13.6 against 14.
        var teeth = Rect(-3, -14, 6, 28) | Rect(-14, -3, 28, 6) | (Rect(-3, -13.6f, 6, 27.2f) | Rect(-13.6f, -3, 27.2f, 6)).Turned(45);
        // The hole is taken out after everything is joined, since the bars would otherwise run
        // across it.
        c.Part((teeth | Disc(0, 0, 10.6f)) - hole, Steel, 3, 0.22f, 0.66f);
        c.Fill(Ring(0, 0, 7.6f, 7.6f, 1.1f), Steel[1]);
    }

    public static void Companions(Canvas c)
    {
        Half(c, 6, -2, Leaf, Gold);
        Half(c, -5, 1, Sky, Earth);
    }

    /// <summary>Open, and full to the brim.</summary>
    public static void Coffer(Canvas c)
    {
        c.Part(Poly(-12, -12, 12, -12, 14, -3, -14, -3), Earth, 1, 0.1f, 0.9f);
        c.Fill(Poly(-10, -10, 10, -10, 11, -3, -11, -3), Earth[0]);
        c.Part(Oval(0, 0, 11, 6.5f), Gold, 3, 0.3f, 0.7f);
        c.Fill(Disc(-4, -2, 1.6f) | Disc(3, -3, 1.6f), Gold[4]);
        c.Part(Diamond(6, -3, 3, 4), Fire, 3);
        // The front of the chest starts at y 1 and hides the lower part of the gold, which reaches
        // down to 6.5, so the heap seems to lie inside.
        c.Slab(Rect(-13, 1, 26, 12), Earth, 3);
        c.Form(Rect(7, 1, 3, 12).Pair, Gold, 2);
        c.Part(Rect(-3, 2, 6, 6), Gold, 3);
        c.Fill(Rect(-1, 4, 2, 3), Line);
    }

    /// <summary>A bench with a saw that has just cut a board.</summary>
    public static void WorkTable(Canvas c)
    {
        c.Slab(Rect(8, 5, 4, 9).Pair, Earth, 2);
        c.Slab(Rect(-9, 10, 18, 2), Earth, 2);
        c.Part(Poly(-14, -3, 3, -13, 6, -6, -13, 1), Steel, 4, 0.1f, 0.8f);
        // The teeth step by 3 across and 1.1 up, which is the slope of the blade's lower edge from
        // (-13, 1) to (6, -6).
        c.Fill(Many(6, i => Rect(i * 3 - 12, 0 - i * 1.1f, 1, 1)), Line);
        c.Part(Poly(2, -14, 9, -15, 14, -11, 13, -5, 5, -4) - Oval(9, -10, 2.6f, 2.2f), Fire, 2, 0.2f, 0.8f);
        c.Slab(Rect(-14, 2, 28, 5), Earth, 4);
    }

    public static void Signpost(Canvas c)
    {
        c.Part(Oval(0, 13, 7, 2), Leaf, 3);
        c.Slab(Rect(-2, -15, 4, 28), Earth, 2);
        c.Part(Poly(-8, -12, 9, -12, 13.5f, -8.5f, 9, -5, -8, -5), Earth, 4, 0.1f, 0.84f);
        // This board is the upper one mirrored and set 11 lower, with its point at -13.5 instead
        // of 13.5.
        c.Part(Poly(8, -1, -9, -1, -13.5f, 2.5f, -9, 6, 8, 6), Earth, 4, 0.1f, 0.84f);
        c.Fill(Rect(-5, -9, 11, 1) | Rect(-6, 2, 11, 1), Earth[2]);
    }

    public static void TwoTowers(Canvas c)
    {
        Tower(c, 6, -4, 6, Fire);
        Tower(c, -6, 0, 6, Sky);
    }

    public static void BootAndRoad(Canvas c)
    {
        // The oval is centred on y 14 and only the half above that is kept, as a hill with a flat
        // foot.
        c.Part(Oval(0, 14, 14, 19).Above(14), Leaf, 4, 0.1f, 0.76f);
        c.Fill(Poly(-2, 14, 11, 14, 11, 10, 8, 6, 8, 3, 5, -1, 2, -4.6f, 0, -4.8f, 2, -1, 3, 3, 2, 7, 3, 10), Earth[5]);
        c.Fill(Poly(8, 14, 9, 10, 6, 6, 6, 3, 4, -1, 2, -4.6f, 5, -1, 8, 3, 8, 6, 11, 10, 11, 14), Earth[4]);
        c.Part(Stroke(3.2f, -8, -7, -8, 5) | Stroke(2.8f, -8, 6.4f, 0, 7), Earth, 2, 0.3f, 0.7f);
        c.Part(Rect(-13, -12, 9, 4), Earth, 4);
        c.Slab(Rect(-12, 10, 15, 2), Earth, 1);
    }

    public static void FlagOnMap(Canvas c)
    {
        // The outer panels drop by 3 from the inner edge to the outer, and meet the flat middle
        // one at -5 and 5, so the map looks folded.
        foreach (int side in new[] { -1, 1 })
            c.Part(Poly(side * 5, 0, side * 14, 3, side * 14, 14, side * 5, 11), Straw, 4, 0, 0.9f);
        c.Part(Poly(-5, 0, 5, 0, 5, 11, -5, 11), Straw, 3, 0, 2);
        c.Fill(Poly(7, 3, 13, 5, 13, 9, 9, 8), Leaf[3]);
        c.Fill(Rect(-12, 10, 2, 2) | Rect(-9, 8, 2, 2) | Rect(-5, 8, 2, 2), Fire[2]);
        c.Slab(Rect(-1, -14, 2, 22), Earth, 2);
        c.Part(Poly(1, -14, 13, -10, 1, -5), Fire, 2, 0.36f, 0.72f);
    }

    /// <summary>
    /// Paints a head and shoulders around x. The shoulders stay at y 11 whatever the top is, so
    /// only the head moves up or down. The face is smaller than the hair and 3 lower, which leaves
    /// hair over the brow.
    /// </summary>
    static void Half(Canvas c, int x, int top, Ramp cloth, Ramp hair)
    {
        c.Part(Stroke(4, x - 4, 11, x + 4, 11) | Rect(x - 8, 11, 16, 3), cloth, 3, 0.3f, 0.7f);
        c.Part(Oval(x, top, 6.6f, 6.6f), hair, 2, 0.4f, 0.8f);
        c.Form(Oval(x, top + 3, 5, 4.4f), Skin, 3, 0, 0.8f);
        c.Fill(Rect(x - 3, top + 2, 1, 2) | Rect(x + 2, top + 2, 1, 2), Line);
    }

    /// <summary>
    /// The foot stays at y 14, so a smaller top gives a taller tower. With a half of 6 the body is
    /// 10 wide and the roof 13, which overhangs by 1.5 on both sides and rises 11 above the top.
    /// </summary>
    static void Tower(Canvas c, float x, float top, float half, Ramp roof)
    {
        c.Part(Rect(x - half + 1, top, half * 2 - 2, 14 - top), Stone, 4, 0.24f, 0.62f);
        c.Fill(Rect(x - 1, top + 4, 2, 4), Stone[0]);
        c.Part(Poly(x, top - 11, x + half + 0.5f, top, x - half - 0.5f, top), roof, 2, 0.36f, 0.7f);
    }
}
