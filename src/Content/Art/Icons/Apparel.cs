/*
 * Draws garments and jewellery, one icon to a public method. Drawings collects the public static
 * methods of marked classes by reflection and binds each as an action on a Canvas, so a public
 * helper with another signature would break that table; Cloth and Belt are private for that reason
 * to hold. Later calls paint over earlier ones, so a garment comes first and its trimmings after
 * it.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Clothes, hats and jewellery.</summary>
[IconDrawings]
static class Apparel
{
    /// <summary>
    /// Half an outline, mirrored by Pair. It starts at -0.1 rather than 0 so that the halves
    /// overlap and leave no gap down the middle.
    /// </summary>
    static readonly Shape Shirt = Poly(-0.1f, -8, 3, -9, 5, -12, 14, -6, 11, 0, 8, -2, 8, 12, -0.1f, 12).Pair;
    static readonly Shape Gown = Poly(-0.1f, -11, 4, -14, 8, -12, 14, -1, 10, 1, 6, -5, 6, 0, 10, 14, -0.1f, 14).Pair;

    public static void Tunic(Canvas c)
    {
        Cloth(c, Shirt, Water, 2);
        c.Fill(Stroke(1, 0, -5, 4, -10).Pair, Cream[4]);
        Belt(c, 8, 4, Earth);
    }

    public static void Mail(Canvas c)
    {
        Cloth(c, Shirt, Steel, 3);
        // Links sit on even rows at every other x, shifted by one from row to row: even x at y 0,
        // odd x at y 2. Comparing the remainder with 0 works for negative coordinates as well.
        c.Fill(Rect(-7, -6, 14, 17).Pattern((x, y) => y % 2 == 0 && (x + y / 2) % 2 == 0), Steel[2]);
        c.Part(Oval(9, -7, 4.6f, 3.6f).Pair, Steel, 4);
        Belt(c, 8, 5, Earth);
    }

    public static void Leathers(Canvas c)
    {
        Cloth(c, Shirt, Slate, 3);
        c.Fill(Stroke(1.3f, -6, -7, 6, 5), Earth[3]);
        c.Part(Oval(0, -9, 6, 3) | Limb(2, -8, 4, -1, 2, 1), Fire, 2);
        Belt(c, 8, 5, Earth);
    }

    public static void Robe(Canvas c)
    {
        Cloth(c, Gown, Sky, 2);
        c.Fill(Stroke(0.9f, 0, -6, 4, -12).Pair | Gown.Hem(2).Below(-3), Gold[3]);
        Belt(c, 6, -1, Gold);
    }

    public static void Wrap(Canvas c)
    {
        Cloth(c, Gown, Cream, 4);
        c.Form(Gown.Below(2), Leaf, 2);
        c.Fill(Ring(0, -12, 5, 7, 1.6f).Below(-12), Water[2]);
        Belt(c, 6, -1, Fire);
    }

    public static void Coat(Canvas c)
    {
        Cloth(c, Gown, Berry, 2);
        c.Fill(Poly(-3, -12, 3, -12, 0, 2), Cream[4]);
        c.Fill(Many(3, i => Disc(3.5f, i * 4 - 4, 1.1f)).Pair | Gown.Hem().Below(4), Gold[3]);
        c.Fill(Rect(-1, 2, 1, 12), Berry[0]);
    }

    public static void Dress(Canvas c)
    {
        // Sleeves and blouse come first, so that the dress covers their lower edge and the apron
        // then covers the dress.
        Cloth(c, Oval(8, -9, 4.6f, 4).Pair | Rect(-6, -12, 12, 8), Cream, 4);
        Cloth(c, Poly(-0.1f, -7, 6, -8, 5, -1, 13, 13, -0.1f, 14).Pair, Fire, 2);
        c.Form(Poly(-4, 0, 4, 0, 6, 10, -6, 10), Cream, 4);
    }

    public static void Cape(Canvas c)
    {
        Cloth(c, Poly(-0.1f, -12, 6, -11, 9, -5, 14, 12, 6, 14, -0.1f, 12).Pair, Fire, 2);
        c.Fill(Poly(0, -7, 6, 13, -6, 13) | Oval(0, -11, 4, 2), Fire[0]);
        c.Part(Disc(0, -6, 2.4f), Gold, 3);
    }

    public static void Boots(Canvas c)
    {
        // The boot at the back comes first; the second, lower and further left, overlaps it.
        foreach (var (x, y) in new[] { (3, -2), (-6, 2) })
        {
            c.Part(Poly(-4, -11, 4, -11, 4, 2, 10, 6, 10, 10, -4, 10).Moved(x, y), Earth, 3, 0.24f, 0.66f);
            c.Form(Rect(x - 4, y - 11, 8, 3), Earth, 4);
            c.Fill(Rect(x - 4, y + 8, 14, 2), Earth[1]);
        }
    }

    public static void FingerRing(Canvas c)
    {
        c.Part(Ring(0, 4, 9.5f, 9, 3.8f), Gold, 2, 0.3f, 0.66f);
        c.Part(Poly(-5, -9, -2, -12, 3, -12, 6, -9, 0.5f, -3), Fire, 2, 0.36f, 0.64f);
        c.Row(-2, -11, 3, Fire[4]);
    }

    public static void Amulet(Canvas c)
    {
        c.Part(Stroke(0.9f, 0, 2, 9, -6, 8, -12, 0, -14).Pair, Gold, 2);
        c.Part(Diamond(0, 7, 6, 7.5f), Water, 3, 0.36f, 0.62f);
        c.Part(Oval(0, 1, 2.4f, 2), Gold, 3);
    }

    static void Cloth(Canvas c, Shape shape, Ramp ramp, int step) => c.Part(shape, ramp, step, 0.22f, 0.66f, 0.92f);

    /// <summary>
    /// The buckle takes a higher step than the belt's 2, so it still stands out on Robe, where both
    /// are Gold.
    /// </summary>
    static void Belt(Canvas c, float half, float y, Ramp ramp)
    {
        c.Form(Rect(-half, y, half * 2, 3), ramp, 2);
        c.Fill(Rect(-2, y, 4, 3), Gold[3]);
    }
}
