/*
 * Draws hats with no head beneath them, from back to front. A brim or plume that lies behind goes
 * first, then the crown, then bands and ornaments. Crowns and openings that are needed twice are
 * kept in a local shape, so that their trim follows the same outline.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Hats by themselves, in the colours in which <see cref="Hats"/> puts them on a head.</summary>
[IconDrawings]
static class Headwear
{
    public static void StrawHat(Canvas c)
    {
        var brim = Oval(0, 4, 15, 7);
        c.Part(brim, Gold, 3, 0.2f, 0.76f);
        // The pattern leaves out one column in three, which breaks the ring up into a weave.
        c.Fill(Ring(0, 4, 12.4f, 5.2f, 1).Pattern((x, _) => Noise.Mod(x, 3) > 0), Gold[2]);
        var crown = Oval(0, 1, 8, 11).Above(1) | Oval(0, 1, 8, 3.4f);
        c.Part(crown, Gold, 3, 0.3f, 0.68f);
        c.Form(crown.Hem(3), Fire, 2);
    }

    public static void Helmet(Canvas c)
    {
        // Painted before the helmet, which hides the foot of the plume.
        c.Part(Taper(2.6f, 1.4f, -1, -11, 6, -12, 11, -8), Fire, 2);
        c.Part(Arch(0, 13, 21, 23), Steel, 3, 0.26f, 0.64f, 0.88f);
        c.Fill(Rect(-7, 1, 14, 3) | Rect(-2, 1, 4, 12), Ink[0]);
        c.Form(Rect(-1, -10, 2, 9) | Rect(-10, -3, 20, 2), Gold, 2);
    }

    public static void Hood(Canvas c)
    {
        c.Part(Poly(-0.1f, 3, 8, 3, 14, 11, 7, 12, -0.1f, 15).Pair, Slate, 3, 0.2f, 0.66f);
        c.Part(Poly(3, -15, 5, -10, 9, -5, 10, 2, 5, 7, -5, 7, -10, 2, -9, -6, -4, -12), Slate, 3, 0.3f, 0.7f);
        var opening = Poly(-0.1f, -8, 5, -4, 6, 2, -0.1f, 7).Pair;
        // The rim is drawn from the same shape as the dark fill, so the two must change together.
        c.Edge(opening, Fire[2], Fire[2]);
        c.Fill(opening, Ink[0]);
        c.Fill(Rect(1, -1, 3, 1.4f).Pair, Ink[6]);
        c.Part(Disc(0, 9.5f, 2), Gold, 3);
    }

    public static void PointedHat(Canvas c)
    {
        c.Part(Oval(0, 9, 15, 5), Berry, 2, 0.2f, 0.7f);
        var cone = Poly(-8, 7, -4, -6, 1, -14, 11, -12, 5, -9, 5, -3, 8, 7) | Oval(0, 7, 8, 3);
        c.Part(cone, Berry, 2, 0.3f, 0.66f);
        // Below(3) holds the band to the foot of the cone, since the bent tip has an underside of
        // its own higher up.
        c.Form(cone.Hem(3).Below(3), Gold, 3);
        c.Fill(Star(0, -2, 4, 3.6f, 1.2f), Gold[4]);
    }

    /// <summary>A wreath with small antlers, and beads on a thread.</summary>
    public static void LeafCrown(Canvas c)
    {
        // The inner oval sits 1 lower than the outer, so the band is 2 thick at the top and runs
        // out to nothing at the bottom. That leaves the far side of the wreath, and the leaves
        // form the near side.
        c.Part(Oval(0, 5, 12, 4.4f) - Oval(0, 6, 10, 3.4f), Leaf, 1);
        c.Part((Taper(1.9f, 0.9f, 5, 4, 8, -4, 6, -13) | Taper(1.3f, 0.8f, 8, -4, 12, -7, 13, -11)).Pair, Earth, 4, 0.4f, 0.7f);
        // Leaves go from the outside in, so the inner ones overlap the outer.
        foreach (var (x, y, angle) in new[] { (11f, 5f, 40), (7.4f, 8f, 62), (3.2f, 9.4f, 76) })
        {
            // Mirrored by hand instead of with Pair, so each leaf is a part of its own, shaded and
            // overlapped separately. Both the angle and x change sign.
            foreach (int side in new[] { 1, -1 })
            {
                var leaf = Poly(0, -5.4f, 2.6f, -1, 1.6f, 3, 0, 4.4f, -1.6f, 3, -2.6f, -1).Turned(side * angle).Moved(side * x, y);
                c.Part(leaf, Leaf, 3, 0.5f, 0.8f);
            }
        }
        c.Fill(Rect(9, 9, 1, 4).Pair, Line);
        c.Part(Rect(8, 12, 3, 3).Pair, Fire, 3);
        c.Part(Rect(3, 11, 2, 2).Pair, Gold, 3);
        c.Part(Disc(0, 10, 2.6f), Water, 3);
    }

    public static void FeatherCap(Canvas c)
    {
        c.Part(Poly(-13, 8, -3, -3, 3, -6, 8, -3, 12, 8), Leaf, 3, 0.3f, 0.7f);
        c.Part(Oval(0, -9, 3.2f, 9.5f).Turned(32).Moved(3, 2), Fire, 3, 0.4f, 0.7f);
        c.Fill(Stroke(0.6f, 3, 2, 10, -9), Fire[1]);
        // The brim comes after the crown and the feather and covers their lower ends.
        c.Part(Poly(-15, 9, -2, 6, 13, 1, 13, 9, 3, 11), Leaf, 2, 0.3f, 0.8f);
        c.Part(Disc(3, 5, 1.8f), Gold, 3);
    }

    public static void NoHat(Canvas c)
    {
        c.Part(Oval(0, 4, 11, 3.6f) | Arch(0, 4, 12, 11), Silver, 3);
        // The bar's ends lie about 12.7 from the centre, far enough to run into the ring.
        c.Part(Ring(0, 0, 14.5f, 14.5f, 2.4f) | Stroke(1.2f, -9, 9, 9, -9), Fire, 2);
    }
}
