/*
 * Builds the canvases of indoor furniture from simple shapes, with x 0 in the middle, the floor
 * near y 0 and height running into negative y. Each method makes its own canvas, paints from back
 * to front and returns it, so swapping two steps changes what hides what. Wares, dishes and armour
 * are drawings that Drawings.Paint supplies by name and that are laid on at a reduced zoom.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What stands in any room, or lies on its floor.</summary>
static class Furniture
{
    public static Canvas Counter(int tiles, params string[] goods)
    {
        int half = tiles * 16;
        var c = Canvas.Standing(half * 2 + 16, 60);
        c.Fill(Rect(3 - half, 0, half * 2, 4), Shade);
        c.Slab(Rect(2 - half, -17, half * 2 - 4, 17), Earth, 2);
        // One panel per tile, six pixels in from each side of it: with two tiles they span -26 to
        // -6 and 6 to 26.
        c.Fill(Many(tiles, i => Rect(6 - half + i * 32, -12, 20, 8)), Earth[1]);
        c.Slab(Rect(-half, -30, half * 2, 14), Earth, 4);
        // Even places fill up from the left and odd ones from the right, so the goods close in on
        // the middle. With three tiles the first four stand at -34, 34, -16 and 16.
        foreach (var (index, ware) in goods.Index())
            c.Draw(Drawings.Paint(ware, 0.55f), index % 2 == 0 ? 14 - half + index * 9 : half - 5 - index * 9, -29);
        return c;
    }

    public static Canvas Table(params string[] dishes)
    {
        var c = Canvas.Standing(72, 60);
        c.Shadow(3, -3, 27, 7);
        c.Slab(Rect(16, -16, 5, 16).Pair, Earth, 1);
        c.Part(Drum(0, -8, 28, 13, 3), Earth, 2);
        c.Part(Oval(0, -24, 28, 13), Earth, 4, 0.06f, 0.92f);
        // The first dish lands at (-10, -28) and the second at (10, -26). A third would be centred
        // at x 30, past the table top's radius of 28, so pass two at most.
        foreach (var (index, dish) in dishes.Index())
            c.Draw(Drawings.Paint(dish, 0.55f), index * 20 - 10, -28 + index * 2);
        return c;
    }

    public static Canvas Stool()
    {
        var c = Canvas.Standing(32, 32);
        c.Shadow(2, -1, 10, 3);
        c.Slab(Stroke(1.3f, 4, -9, 6, -1).Pair, Earth, 2);
        c.Part(Drum(0, -6, 9, 4.5f, 2), Fire, 2, 0.3f, 0.7f);
        return c;
    }

    public static Canvas Bed(Ramp blanket)
    {
        var c = Canvas.Standing(56, 92);
        c.Fill(Rect(-16, -56, 40, 60), Shade);
        c.Slab(Rect(-19, -72, 38, 20) | Oval(0, -72, 15, 5), Earth, 2);
        c.Slab(Rect(-18, -60, 36, 52), Cream, 4);
        c.Part(Stroke(5, -8, -55, 8, -55), Cream, 5, 0.1f, 0.7f);
        c.Slab(Rect(-19, -44, 38, 36), blanket, 2);
        c.Fill(Rect(-18, -38, 36, 28).Pattern((x, y) => Noise.Mod(x + y, 10) == 0 || Noise.Mod(x - y, 10) == 0), blanket[3]);
        c.Slab(Rect(-19, -45, 38, 6), Cream, 4);
        c.Slab(Rect(-19, -11, 38, 9) | Rect(16, -15, 4, 15).Pair, Earth, 2);
        return c;
    }

    /// <summary>Two boards of goods; without goods it holds books.</summary>
    public static Canvas Shelf(params string[] goods)
    {
        var c = Canvas.Standing(72, 84);
        c.Fill(Rect(-27, 0, 61, 4), Shade);
        c.Slab(Rect(-30, -66, 60, 66), Earth, 2);
        c.Slab(Rect(-31, -70, 62, 7), Earth, 3);
        c.Slab(Rect(1, -15, 25, 12).Pair, Earth, 3);
        c.Fill(Rect(12, -10, 3, 2).Pair, Gold[3]);
        Ramp[] bindings = [Fire, Sky, Leaf, Gold, Berry];
        for (int board = 0; board < 2; board++)
        {
            // The boards' feet lie at -42 and -20; each recess is 19 high, which leaves 3 pixels
            // of wood between them.
            int foot = -42 + board * 22;
            c.Fill(Rect(-26, foot - 19, 52, 19), Line);
            c.Row(-26, foot, 52, Earth[4]);
            // Six places are filled by wrapping round the list: four goods give 0, 1, 2 above and
            // 3, 0, 1 below. The length test in the loop's condition also keeps the remainder from
            // dividing by zero.
            for (int i = 0; i < 3 && goods.Length > 0; i++)
                c.Draw(Drawings.Paint(goods[(board * 3 + i) % goods.Length], 0.58f), i * 17 - 17, foot - 8);
            // Books lose 0, 3, 2 or 1 pixels of height in turn, and the same amount is added to
            // their top, so they all still stand on the foot line. Stepping by 3 through five
            // bindings uses each once before repeating, and adding the board shifts the sequence
            // below.
            for (int i = 0; i < 10 && goods.Length == 0; i++)
                c.Form(Rect(i * 5 - 25, foot - 16 + i * 7 % 4, 4, 16 - i * 7 % 4),
                    bindings[(i * 3 + board) % bindings.Length], 2);
        }
        return c;
    }

    public static Canvas WeaponRack()
    {
        var c = Canvas.Standing(72, 68);
        c.Shadow(2, -1, 30, 4);
        c.Slab(Rect(25, -46, 4, 46).Pair | Rect(-27, -38, 54, 4) | Rect(-27, -9, 54, 5), Earth, 2);
        // Three blades hang point down at -16, 0 and 16. The guard is painted last because it
        // covers the joint between blade and grip.
        for (int x = -16; x <= 16; x += 16)
        {
            c.Part(Poly(-2.4f, -36, 2.4f, -36, 2.4f, -12, 0, -7, -2.4f, -12).Moved(x, 0), Steel, 4, 0.45f, 0.7f);
            c.Slab(Rect(x - 1, -47, 2, 9), Earth, 2);
            c.Part(Rect(x - 5, -39, 10, 3) | Disc(x, -48, 2), Gold, 2);
        }
        return c;
    }

    public static Canvas ArmourStand()
    {
        var c = Canvas.Standing(40, 72);
        c.Shadow(2, -1, 12, 4);
        c.Slab(Rect(-2, -40, 4, 38) | Rect(-9, -4, 18, 4), Earth, 2);
        return c.Draw(Drawings.Paint("mail", 0.95f), 0, -24).Draw(Drawings.Paint("helmet", 0.7f), 0, -44);
    }

    /// <summary>An icon's drawing that stands on the floor.</summary>
    public static Canvas Stood(string drawing, float zoom = 1) =>
        Canvas.Standing(72, 72).Draw(Drawings.Paint(drawing, zoom), 0, (int)(-12 * zoom));

    public static Canvas Rug(int width, int height, Ramp ramp)
    {
        var c = Canvas.Standing(width * 32, height * 32, 0);
        // Keeps a margin of 3 pixels on each side: a rug of 2 by 3 tiles spans -29 to 29 across
        // and -93 to -3 down.
        int half = width * 16 - 3, top = 3 - height * 32, length = height * 32 - 6;
        Shape Inset(int by) => Rect(by - half, top + by, (half - by) * 2, length - by * 2);
        c.Fill(Inset(0), ramp[0]);
        c.Fill(Inset(1), ramp[1]);
        c.Fill(Inset(4) - Inset(6), Gold[2]);
        // Distances from the middle of a 16-pixel cell end in a half, so their sum is whole and
        // only 4 passes the test. That draws a thin diamond outline in each cell.
        c.Fill(Inset(10).Pattern((x, y) => Math.Abs(Noise.Mod(x, 16) - 7.5f) + Math.Abs(Noise.Mod(y, 16) - 7.5f) is > 3 and < 5),
            ramp[2]);
        return c;
    }

    /// <summary>Light falling in at a door in the lower wall: the way out.</summary>
    public static Canvas Threshold()
    {
        var c = Canvas.Standing(64, 64, 0);
        // The light grows towards the floor in steps of 0.14, and the dither frays the borders
        // between steps. Before dither, y -28 gives (28 / 14) = 2 steps, a strength of 0.28.
        c.Paint(c.All, (x, y) => Faded(Gold[4], MathF.Floor((y + 56) / 14f + Noise.Dither(x, y) * 0.8f) * 0.14f));
        // Pixels whose top byte, the alpha, came out as zero may still carry colour, so they are
        // set to Clear.
        return c.Recoloured(colour => colour >> 24 == 0 ? Clear : colour);
    }
}
