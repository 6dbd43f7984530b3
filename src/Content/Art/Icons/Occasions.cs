/*
 * Draws pictures as stacks of shapes on a canvas that the caller hands in. Coordinates run from
 * about -15 to 15 around the middle, with y growing downwards. Later calls paint over earlier
 * ones, so the lines go from back to front and can't be reordered freely. A ramp with a step
 * number picks the colour, and no state passes from one picture to the next.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What the events, the meals and the far places are known by.</summary>
[IconDrawings]
static class Occasions
{
    public static void Lantern(Canvas c)
    {
        // The handle reaches down to -7, and the cap painted last covers its foot.
        c.Part(Ring(0, -11, 4.6f, 4, 1.6f), Steel, 3);
        c.Part(Rect(-8, -5, 16, 16), Gold, 3, 0.1f, 0.86f);
        c.Fill(Oval(0, 4, 5.4f, 6.6f), Gold[4]);
        c.Fill(Drop(0, 6, 3), Fire[3]);
        c.Fill(Drop(0, 7, 1.7f), Gold[3]);
        c.Fill(Rect(6, -5, 2, 16).Pair, Steel[1]);
        c.Part(Poly(-4, -10, 4, -10, 11, -4, -11, -4), Steel, 2, 0.36f, 0.7f);
        c.Slab(Rect(-10, 10, 20, 4), Steel, 2);
    }

    public static void Well(Canvas c)
    {
        // The posts go first, so that the wall hides their feet and the roof their heads.
        c.Slab(Rect(7, -8, 3, 13).Pair, Earth, 3);
        c.Part(Drum(0, 14, 12.6f, 3.4f, 7), Stone, 4, 0.2f, 0.66f);
        c.Fill(Oval(0, 3.6f, 9.8f, 2.2f), Water[1]);
        c.Fill(Rect(-9, 8, 5, 1) | Rect(-3, 9, 6, 1) | Rect(5, 8, 4, 1) | Rect(-6, 11, 5, 1) | Rect(1, 12, 5, 1), Stone[2]);
        c.Fill(Rect(-1, -6, 2, 4), Earth[1]);
        c.Part(Rect(-3, -2, 6, 5), Earth, 4);
        c.Fill(Rect(-3, 0, 6, 1), Ink[3]);
        c.Part(Poly(0, -15, 13.5f, -8, 13.5f, -5, -13.5f, -5, -13.5f, -8), Fire, 2, 0.36f, 0.74f);
    }

    /// <summary>A tower of logs with snow on its roof and a light in the window.</summary>
    public static void Watchtower(Canvas c)
    {
        c.Part(Stroke(0.8f, 4, 1, -5, 11) | Stroke(0.8f, -4, 1, 5, 11), Earth, 2);
        c.Part(Limb(4, 0, 7, 13, 1.4f, 1.6f).Pair, Earth, 3);
        c.Part(Rect(-5, -9, 10, 7), Earth, 2);
        c.Fill(Rect(-3, -7, 6, 4), Gold[4]);
        c.Fill(Rect(-1, -7, 2, 4), Gold[2]);
        c.Slab(Rect(-8, -3, 16, 4), Earth, 3);
        c.Part(Poly(0, -15, 9.5f, -7.4f, -9.5f, -7.4f) | Rect(-8, -8.4f, 16, 1.4f), Pelt, 5, 0.1f, 0.56f, 0.86f);
        c.Part(Oval(-5, 13, 9, 3) | Oval(6, 13.4f, 8, 2.6f), Pelt, 5, 0.1f, 0.66f);
    }

    public static void Rimeflake(Canvas c)
    {
        // Builds one arm pointing up, with a V near its tip, and turns copies of it by 0, 60 and
        // so on to 300 degrees. Both calls below share it, so the thin white line, with a smaller
        // pen and reach, stays inside the broad one.
        Shape Arms(float pen, float reach) => Many(6, i =>
            (Stroke(pen, 0, 0, 0, -reach) | Stroke(pen, -3.6f, -reach + 1.4f, 0, -reach + 5, 3.6f, -reach + 1.4f)).Turned(i * 60));
        c.Part(Arms(1.5f, 12.4f) | Disc(0, 0, 4.4f), Frost, 3, 0.3f, 0.66f);
        c.Fill(Arms(0.5f, 12), White);
    }

    public static void Loaf(Canvas c)
    {
        c.Part(Oval(-2, 2, 12, 9) | Rect(-13, 3, 22, 8), Gold, 2, 0.3f, 0.66f, 0.9f);
        c.Fill(Many(2, i => Stroke(1.1f, 1, -5, -2, 1).Moved(i * 6 - 8, 0)), Gold[4]);
        c.Part(Oval(7, 3, 6.6f, 8.4f) | Rect(2, 4, 10, 7.6f), Gold, 1);
        // The crumb is the cut end made about 1.6 smaller all round, which leaves a rim of crust.
        c.Form(Oval(7, 3.2f, 5, 6.8f) | Rect(3.4f, 5, 7.2f, 5), Cream, 4, 0.2f, 0.9f);
        c.Fill(Rect(5, 1, 1, 1) | Rect(9, 3, 1, 1) | Rect(6, 6, 1, 1) | Rect(8, 8, 1, 1), Earth[4]);
    }

    /// <summary>A roast, a cup and a candle on a white cloth.</summary>
    public static void LaidTable(Canvas c)
    {
        c.Slab(Rect(8, 7, 3, 6).Pair, Earth, 2);
        // Five discs of radius 2.6 at -10.4, -5.2, 0, 5.2 and 10.4 just touch, so the scalloped
        // hem ends at -13 and 13 like the cloth.
        c.Slab(Rect(-13, 1, 26, 6) | Many(5, i => Disc(i * 5.2f - 10.4f, 7, 2.6f)), Cream, 4);
        c.Fill(Rect(-13, 4, 26, 1), Fire[2]);
        c.Part(Oval(0, 0, 7, 2), Silver, 3);
        c.Part(Oval(0, -4, 5.6f, 4.4f), Gold, 1, 0.36f, 0.7f);
        c.Part(Rect(-12, -8, 5, 4) | Rect(-11, -4, 3, 1) | Rect(-10, -3, 1, 2) | Rect(-12, -1, 5, 1), Gold, 3, 0.3f, 0.7f);
        c.Part(Rect(9, -5, 2, 6), Cream, 5);
        c.Part(Drop(10, -8, 1.6f), Gold, 4);
    }

    public static void Fist(Canvas c)
    {
        c.Part(Rect(-6, 5, 12, 9), Fire, 2, 0.2f, 0.7f);
        c.Slab(Rect(-7, 4, 14, 3), Gold, 3);
        c.Part(Oval(0, 0, 9.4f, 6) | Rect(-9, -7, 18, 7), Skin, 2, 0.2f, 0.8f);
        // Counts down so that the fingers go from right to left, at 7.5, 2.5, -2.5 and -7.5; where
        // two meet, the left one lies on top.
        for (int i = 3; i >= 0; i--)
            c.Part(Limb(i * 5 - 7.5f, -9, i * 5 - 7.5f, -3, 2.5f, 2.5f), Skin, 3, 0.34f, 0.76f);
        // The thumb comes last because it lies over the lower ends of the fingers.
        c.Part(Limb(-9, 1, 2, 1, 2.8f, 2.4f), Skin, 3, 0.4f, 0.8f);
    }
}
