/*
 * Draws the eight emblems of the arena's tiers. All are built on Shield, which lays a smaller
 * field over a rim; the lowest three add stripes, and the others a sword, a star or a gem. Wings
 * has to run before Shield, as the wings lie behind it, and the champion's crown comes after it to
 * overlap the rim.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The arena's tiers: a shield of ever better stuff, that first gets stripes, then wings, and at last a crown.</summary>
[IconDrawings]
static class ArenaTierEmblems
{
    static readonly Shape Outline = Poly(-0.1f, -10, 4, -11.5f, 10, -10, 10, 2, 6.5f, 9, -0.1f, 14).Pair;
    /// <summary>
    /// Lies 2.4 inside Outline at the sides, and that margin is what shows as the rim.
    /// </summary>
    static readonly Shape Field = Poly(-0.1f, -7.6f, 3.6f, -8.8f, 7.6f, -7.6f, 7.6f, 1.4f, 5, 6.8f, -0.1f, 10.8f).Pair;

    public static void TierSand(Canvas c) => Striped(c, Straw, Earth, 1);

    public static void TierClay(Canvas c) => Striped(c, Fire, Earth, 2);

    public static void TierCopper(Canvas c) => Striped(c, Skin, Fire, 3);

    public static void TierIron(Canvas c)
    {
        Shield(c, Steel, Slate);
        Sword(c, Silver);
    }

    public static void TierSilver(Canvas c)
    {
        Wings(c, Marble, 2);
        Shield(c, Silver, Sky);
        Sword(c, Marble);
    }

    public static void TierGold(Canvas c)
    {
        Wings(c, Cream, 3);
        Shield(c, Gold, Fire);
        c.Part(Star(0, 0.5f, 5, 6.4f, 2.8f), Gold, 4);
    }

    public static void TierCrystal(Canvas c)
    {
        Wings(c, Frost, 3);
        Shield(c, Water, Sky);
        c.Part(Poly(-4.5f, -4, 4.5f, -4, 6.4f, -0.5f, 0, 7, -6.4f, -0.5f), Water, 4, 0.3f, 0.7f);
        c.Fill(Poly(-4, -3, 0, -3, -2, -0.5f, -5, -0.5f), Water[5]);
    }

    public static void TierChampion(Canvas c)
    {
        Wings(c, Gold, 3);
        Shield(c, Gold, Berry);
        Sword(c, Cream);
        c.Part(Poly(-0.1f, -15.6f, 2.6f, -12, 7, -15, 6, -8.6f, -0.1f, -8.6f).Pair, Gold, 4);
        c.Fill(Disc(0, -11, 1.2f), Fire[3]);
    }

    static void Shield(Canvas c, Ramp rim, Ramp field)
    {
        c.Part(Outline, rim, 3, 0.24f, 0.66f);
        c.Form(Field, field, 2, 0.1f, 0.7f);
    }

    static void Striped(Canvas c, Ramp rim, Ramp field, int stripes)
    {
        Shield(c, rim, field);
        var chevron = Poly(-6, -3, 0, -6.6f, 6, -3, 6, 0, 0, -3.6f, -6, 0);
        // The offset keeps the stack centred on 1.8: one stripe gives 1.8, three give -2.6, 1.8
        // and 6.2. Clipping to Field stops the chevrons from running over the rim.
        c.Fill(Many(stripes, i => chevron.Moved(0, i * 4.4f + 4 - stripes * 2.2f)) & Field, rim[4]);
    }

    static void Sword(Canvas c, Ramp blade)
    {
        c.Part(Poly(-1.5f, -5, 0, -7.4f, 1.5f, -5, 1.5f, 3, -1.5f, 3), blade, 4);
        c.Part(Rect(-4, 3, 8, 1.8f) | Rect(-0.9f, 4, 1.8f, 4), Gold, 3);
    }

    static void Wings(Canvas c, Ramp ramp, int feathers)
    {
        // Counts down so that the upper feathers, which have the lower i, are painted over those
        // beneath them.
        for (int i = feathers - 1; i >= 0; i--)
            c.Part(Taper(2.2f, 0.8f, 7, -2 + i * 4, 11, -4 + i * 3.4f, 13.5f, -9 + i * 4.2f).Pair, ramp, 4);
    }
}
