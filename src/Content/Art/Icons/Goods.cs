/*
 * Draws goods as stacks of simple shapes, painted from back to front around a centre at zero.
 * Handles, bones and ribbons mostly go first, so that the body hides their ends, and seals, locks
 * and glints go last. Flask and Vial pass their glass and liquid to Bottle, which adds the neck,
 * the surface, the glint and the stopper. Pieces that belong together but are tilted get the same
 * turn, or they would drift apart.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Money, food, papers and what else is bought and carried.</summary>
[IconDrawings]
static class Goods
{
    public static void Coin(Canvas c)
    {
        c.Part(Disc(0, 0, 12), Gold, 3, 0.2f, 0.74f, 0.92f);
        c.Fill(Ring(0, 0, 9.4f, 9.4f, 1.2f), Gold[2]);
        c.Form(Star(0, 0, 4, 7, 2.6f), Gold, 1);
    }

    public static void Coins(Canvas c)
    {
        // The pile grows from the bottom, so each drum covers the top of the one before. The
        // heights run 11, 7, 3, -1, -5, and x switches between -4 and -3 to make the pile uneven.
        for (int i = 0; i < 5; i++)
            c.Part(Drum(i % 2 - 4, 11 - i * 4, 9, 4, 2), Gold, 3, 0.2f, 0.66f);
        c.Part(Disc(6, 6, 7.5f), Gold, 3);
        c.Fill(Star(6, 6, 4, 5, 1.8f), Gold[1]);
    }

    public static void Gem(Canvas c)
    {
        c.Part(Poly(-12, -3, -6, -10, 6, -10, 12, -3, 0, 12), Fire, 2, 0.1f, 0.9f);
        // The facets reuse the corners of the outline, so they meet exactly. The lower left and
        // upper right facets are not filled and keep the base shade.
        c.Fill(Poly(-12, -3, -6, -10, -4, -3) | Poly(-4, -3, 4, -3, 0, 12), Fire[3]);
        c.Fill(Poly(-6, -10, 6, -10, 4, -3, -4, -3), Fire[4]);
        c.Fill(Poly(4, -3, 12, -3, 0, 12), Fire[1]);
        c.Fill(Rect(-4, -9, 5, 1.4f), White);
    }

    public static void Medal(Canvas c)
    {
        // The ribbon crosses the centre line, so its mirrored halves overlap in the middle, and
        // the disc then covers their lower ends.
        c.Part(Poly(3, -14, 10, -14, 3, 1, -3, -2).Pair, Fire, 2);
        c.Part(Disc(0, 5, 9), Gold, 3);
        c.Form(Star(0, 5.5f, 5, 6.5f, 3), Gold, 1);
    }

    public static void Seal(Canvas c)
    {
        c.Part(Disc(0, -9, 5) | Poly(-2, -6, 2, -6, 4, 4, -4, 4), Earth, 3);
        c.Part(Oval(0, 10, 13, 4), Fire, 2);
        c.Part(Drum(0, 11, 8, 2.5f, 3), Gold, 3);
    }

    public static void Ticket(Canvas c)
    {
        // The notches are cut at x 13 and -13 while the ticket is still level, because Pair
        // mirrors about the upright centre line. The star and the perforation get the same -18
        // turn to stay in place.
        c.Part((Rect(-13, -8, 26, 16) - Disc(13, 0, 3).Pair).Turned(-18), Gold, 3, 0.1f, 0.88f);
        c.Fill((Star(-3, 0.5f, 5, 6, 2.6f) | Many(4, i => Rect(5, i * 4 - 7, 1.3f, 2))).Turned(-18), Gold[1]);
    }

    /// <summary>
    /// The liquid is the glass drawn 1.5 smaller, which leaves a wall around it, and Below(-1) sets
    /// the level.
    /// </summary>
    public static void Flask(Canvas c) => Bottle(c, Oval(0, 4, 10.5f, 10), Oval(0, 4, 9, 8.5f).Below(-1));

    public static void Vial(Canvas c) => Bottle(c, Stroke(5.5f, 0, 0, 0, 8), Stroke(4.2f, 0, 0, 0, 8).Below(-1));

    public static void Mug(Canvas c)
    {
        // The handle comes first, so the mug hides its inner side.
        c.Part(Ring(8, 3, 6.5f, 7, 2.6f), Earth, 2);
        c.Part(Drum(-2, 13, 9, 3, 15), Earth, 3, 0.24f, 0.66f);
        c.Fill(Rect(-11, 0, 18, 2) | Rect(-11, 7, 18, 2), Ink[3]);
        c.Part(Disc(-8, -7, 4) | Disc(-2, -9, 5) | Disc(4, -7, 4) | Stroke(2, -7, -6, -7, -1), Cream, 5, 0.1f, 0.75f);
    }

    public static void Bread(Canvas c)
    {
        c.Part(Limb(-6, 5, 6, -4, 7.6f, 7), Gold, 2, 0.3f, 0.62f, 0.86f);
        // The three cuts land at (-6, 4.2), (0, 0) and (6, -4.2), which follows the slope of the
        // loaf.
        c.Fill(Many(3, i => Stroke(1.1f, -3, -4, 2, 2).Moved(i * 6 - 6, 4.2f - i * 4.2f)), Gold[4]);
    }

    public static void Apple(Canvas c)
    {
        c.Part(Oval(4, 3, 7, 9).Pair, Fire, 2, 0.26f, 0.64f, 0.88f);
        c.Fill(Oval(-5, -1, 1.8f, 2.4f), Fire[4]);
        c.Part(Stroke(1, 0, -5, 2, -11), Earth, 2);
        c.Part(Poly(2, -8, 7, -13, 12, -11, 8, -7), Leaf, 4);
    }

    public static void Fish(Canvas c)
    {
        c.Part(Poly(-6, 0, -14, -7, -12, 0, -14, 7) | Poly(-3, -5, 1, -11, 6, -6), Water, 2);
        c.Part(Oval(3, 0, 11.5f, 7), Water, 3, 0.26f, 0.6f, 0.84f);
        c.Fill(Disc(9.5f, -2, 1.4f), Line);
        c.Fill(Stroke(0.6f, 6, -5, 4, 0, 6, 5), Water[1]);
    }

    public static void Roast(Canvas c)
    {
        c.Part(Stroke(1.8f, -2, 2, -10, 10) | Disc(-12, 9, 2.4f) | Disc(-9, 12, 2.4f), Cream, 4);
        c.Part(Limb(-2, 2, 5, -5, 4, 8.5f), Gold, 1, 0.3f, 0.7f);
        c.Fill(Oval(2, -8, 2.6f, 1.5f), Gold[3]);
    }

    public static void Scroll(Canvas c)
    {
        c.Slab(Rect(-8, -10, 17, 20), Cream, 4);
        // The last line is 5 long instead of 11. It ends at x 0 and so stays clear of the seal,
        // which begins at x 1.
        c.Fill(Many(4, i => Rect(-5, i * 3 - 6, i == 3 ? 5 : 11, 1)), Earth[3]);
        c.Part(Stroke(2.4f, -9, -11, 10, -11) | Stroke(2.4f, -9, 11, 10, 11), Cream, 3);
        c.Part(Disc(5, 5, 4), Fire, 2);
    }

    public static void Letter(Canvas c)
    {
        c.Slab(Rect(-13, -9, 26, 19), Cream, 4);
        c.Fill(Stroke(0.7f, 0, 2, 12, -8).Pair | Stroke(0.6f, 4, 0, 12, 9).Pair, Earth[3]);
        // Covers the point at (0, 2) where the two edges of the flap meet.
        c.Part(Disc(0, 2, 3.4f), Fire, 2);
    }

    public static void Book(Canvas c)
    {
        c.Part(Poly(-10, -9, 7, -13, 11, 9, -6, 13), Berry, 1, 0.1f, 0.9f);
        c.Fill(Poly(-7, 10, 10, 6, 10.6f, 9, -6, 12.4f), Cream[4]);
        c.Form(Poly(-7, -10, 7, -13, 10, 6, -4, 9), Berry, 2, 0.2f, 0.8f);
        c.Part(Disc(2, -2, 3.6f), Gold, 3);
    }

    public static void Key(Canvas c) =>
        c.Part(Stroke(1.5f, -2, 2, 9, -11, 13, -7) | Stroke(1.4f, 5, -6, 9, -2) | Ring(-6, 6, 7, 7, 3.4f), Gold, 3, 0.3f, 0.66f);

    public static void Purse(Canvas c)
    {
        c.Part(Oval(0, 5, 11, 9) | Poly(-5, -5, 5, -5, 9, 2, -9, 2), Earth, 3, 0.26f, 0.62f, 0.86f);
        c.Part(Poly(-7, -12, -3, -10, 0, -13, 3, -10, 7, -12, 4, -5, -4, -5), Earth, 3);
        c.Part(Rect(-5, -6, 10, 2), Fire, 2);
        c.Part(Disc(0, 5, 4), Gold, 3);
    }

    public static void Bag(Canvas c)
    {
        c.Part(Ring(0, -9, 6, 5, 2), Earth, 2);
        c.Part(Stroke(6, -6, -2, 6, -2, 7, 7, -7, 7, -6, -2), Earth, 3, 0.2f, 0.7f);
        c.Part(Stroke(5, -7, -4, 7, -4), Earth, 2);
        c.Part(Rect(4, -2, 3, 6).Pair, Gold, 3);
    }

    public static void Chest(Canvas c)
    {
        c.Slab(Rect(-13, -1, 26, 13), Earth, 2);
        c.Part(Rect(-13, -7, 26, 6) | Stroke(4, -9, -7, 9, -7), Earth, 3, 0.2f, 0.85f);
        // The bands run from y -11 to 12, over the lid and down to the foot of the box, so they
        // have to follow both.
        c.Form(Rect(7, -11, 3, 23).Pair, Gold, 2);
        c.Part(Rect(-3, -3, 6, 7), Gold, 3);
        c.Fill(Rect(-1, -1, 2, 3), Line);
    }

    public static void Gift(Canvas c)
    {
        c.Slab(Rect(-10, -2, 20, 15), Fire, 2);
        c.Slab(Rect(-12, -6, 24, 5), Fire, 3);
        // Reaches from the top of the lid at -6 to the foot of the box at 13, so it must come
        // after both slabs.
        c.Form(Rect(-2, -6, 4, 19), Gold, 3);
        c.Part(Ring(5, -10, 5, 3.6f, 2.2f).Pair, Gold, 3);
    }

    public static void Horn(Canvas c)
    {
        c.Slab(Poly(-7, 3, 5, -3, 5, 12, -1, 9, -7, 14), Fire, 2);
        c.Fill(Star(-1, 5.5f, 4, 3.6f, 1.3f), Gold[4]);
        // Tube and bell share this turn and move, so the bell stays on the end of the tube. The
        // cloth does not use it and hangs straight down.
        Shape Raised(Shape part) => part.Turned(-28).Moved(-1, -2);
        c.Part(Raised(Poly(-15, -2.4f, -12, -1.3f, 4, -1.8f, 9, -3.4f, 13, -7, 13, 7, 9, 3.4f, 4, 1.8f, -12, 1.3f, -15, 2.4f)),
            Gold, 3);
        c.Part(Raised(Oval(13, 0, 2.2f, 7)), Gold, 1);
    }

    public static void Hourglass(Canvas c)
    {
        c.Part(Poly(-7, -11, 7, -11, 7, -6, 2, 0, 7, 6, 7, 11, -7, 11, -7, 6, -2, 0, -7, -6), Water, 5);
        c.Fill(Poly(-5, -5, 5, -5, 0, 1) | Poly(0, 4, 7, 11, -7, 11), Gold[2]);
        // The end plates come last and cover the flat ends of the glass and the foot of the sand.
        c.Slab(Rect(-10, -14, 20, 3) | Rect(-10, 11, 20, 3), Earth, 3);
    }

    /// <summary>A painter's palette.</summary>
    public static void Dye(Canvas c)
    {
        c.Part(Oval(0, 0, 15, 13) - Disc(9, 10, 5), Cream, 4);
        // The dab of gold takes step 3 of its ramp, the others step 2.
        foreach (var (x, y, ramp) in new[] { (-7, 5, Leaf), (-7, -4, Fire), (1, -7, Gold), (8, -2, Sky) })
            c.Fill(Disc(x, y, 4), ramp[ramp == Gold ? 3 : 2]);
    }

    /// <summary>
    /// The order matters: glass and neck, liquid inside them, then surface, glint and stopper. The
    /// glass must reach up to the neck, which ends at y 0.
    /// </summary>
    static void Bottle(Canvas c, Shape glass, Shape liquid)
    {
        c.Part(Rect(-3, -10, 6, 10) | glass, Water, 4, 0.2f, 0.8f);
        c.Form(liquid, Fire, 2, 0.2f, 0.62f);
        // The lighter surface is whatever liquid lies above 0.2. Both callers cut theirs at -1,
        // which gives a band 1.2 high; a level below 0.2 would leave no band.
        c.Fill(liquid.Above(0.2f), Fire[4]);
        // The glint sits halfway to the left edge of the liquid, so it fits wide and narrow
        // bottles: x -4.5 for the flask and -2.1 for the vial.
        c.Fill(Oval(liquid.Min.X * 0.5f, 3.5f, 1.1f, 2.2f), White);
        c.Part(Rect(-3.5f, -14, 7, 4), Earth, 3);
    }
}
