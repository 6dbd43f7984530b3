/*
 * Draws furniture and goods for inns and shops, each on a new canvas, from back to front with
 * height as negative y. Callers choose the colours of some pieces and name the wares that
 * LongTable and Display lay out through Drawings. Cat and Cauldron turn a frame number into
 * movement. No method relies on another or on earlier calls.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What makes an inn or a shop lived in.</summary>
static class Taproom
{
    public static Canvas Casks()
    {
        var c = Canvas.Standing(80, 76);
        c.Shadow(3, -1, 33, 4);
        c.Slab(Rect(-30, -6, 60, 6), Earth, 1);
        foreach (var (x, y) in new[] { (-15, -18), (15, -18), (0, -43) })
        {
            c.Part(Disc(x, y - 6, 13), Earth, 2);
            // The hoop is 14 across the radius and the lid 11, so 3 pixels of steel stay visible.
            // The disc behind, 6 higher, gives the cask its depth.
            c.Part(Disc(x, y, 14), Steel, 2);
            c.Part(Disc(x, y, 11), Earth, 3, 0.2f, 0.8f);
            // Measured from the cask's own centre, so all three show the same staves.
            c.Fill(Disc(x, y, 11).Pattern((px, _) => Noise.Mod(px - x, 6) == 3), Earth[2]);
            c.Part(Rect(x - 1, y + 2, 3, 6) | Rect(x - 3, y + 1, 7, 2), Gold, 3);
        }
        return c;
    }

    /// <summary>With a bench on either side.</summary>
    public static Canvas LongTable(params string[] dishes)
    {
        var c = Canvas.Standing(144, 76);
        c.Fill(Rect(-54, -40, 116, 43), Shade);
        // Paints a plank on legs: legs first, then the top's outline 3 lower as its front edge,
        // then the top itself. Calls have to run from the far bench to the near one.
        void Board(int half, int top, int depth, int legs, int step)
        {
            c.Slab(Rect(half - 10, top + depth, 5, legs).Pair, Earth, 1);
            c.Slab(Rect(-half, top + 3, half * 2, depth), Earth, 2);
            c.Slab(Rect(-half, top, half * 2, depth), Earth, step);
        }

        Board(52, -56, 8, 8, 3);
        Board(60, -48, 24, 13, 4);
        c.Fill(Rect(-59, -40, 118, 9), Fire[2]);
        c.Fill(Rect(-59, -36, 118, 1).Pattern((x, _) => Noise.Mod(x, 4) < 2), Gold[3]);
        // Dishes spread from x -46 to 46 and alternate between two depths: three land at -46, 0
        // and 46. Pass none or at least two, because the integer division is by the count less
        // one.
        foreach (var (index, dish) in dishes.Index())
            c.Draw(Drawings.Paint(dish, 0.55f), index * 92 / (dishes.Length - 1) - 46, index % 2 * 6 - 43);
        Board(52, -15, 8, 7, 3);
        return c;
    }

    public static Canvas Armchair()
    {
        var c = Canvas.Standing(48, 56);
        c.Shadow(3, -2, 17, 4);
        c.Slab(Rect(9, -5, 4, 5).Pair, Earth, 2);
        c.Part(Arch(0, -12, 24, 27), Leaf, 2, 0.2f, 0.76f);
        c.Fill((Disc(5, -29, 1.1f) | Disc(5, -22, 1.1f)).Pair, Gold[3]);
        c.Slab(Rect(-11, -17, 22, 13), Leaf, 2);
        // Starts level with the slab beneath but is 5 shallower, which leaves that slab showing as
        // the front of the seat.
        c.Slab(Rect(-10, -17, 20, 8), Leaf, 3);
        c.Part(Stroke(3, 13, -19, 13, -7).Pair, Leaf, 2);
        return c;
    }

    public static Canvas Cat(int frame)
    {
        var c = Canvas.Standing(40, 32);
        // The back grows by a pixel every second frame, as if breathing. Above(0) cuts it off at
        // the ground, so only the top moves, from y -11 to -12 at frame 2.
        var back = Oval(2, -5, 10, 6 + frame / 2);
        c.Part(back.Above(0), Gold, 2);
        c.Fill(back.Above(-5).Pattern((x, _) => Noise.Mod(x, 4) == 0), Gold[1]);
        c.Part(Stroke(1.6f, 11, -3, 9, 1, 1, 2), Gold, 2);
        c.Part((Oval(0, 0, 5.5f, 4.4f) | Poly(1, -3, 5, -8, 5.5f, -1).Pair).Moved(-7, -4), Gold, 3);
        c.Grid(-11, -5, Earth, ".00..00", "", "...11");
        return c;
    }

    public static Canvas Woodpile()
    {
        var c = Canvas.Standing(48, 44);
        c.Shadow(2, -1, 17, 4);
        foreach (var (x, y) in new[] { (-10, -5), (0, -5), (10, -5), (-5, -14), (5, -14), (0, -23) })
        {
            // Each log's side runs up behind its cut end, which is painted over it; the rows go
            // from bottom to top.
            c.Part(Stroke(4.4f, x, y, x + 1, y - 6), Earth, 2);
            c.Part(Disc(x, y, 4.4f), Earth, 4);
            c.Fill(Disc(x, y, 1.6f), Earth[3]);
        }
        return c;
    }

    /// <summary>Open, and heaped with something.</summary>
    public static Canvas Sack(Ramp goods, int step)
    {
        var c = Canvas.Standing(40, 44);
        c.Shadow(3, -2, 13, 4);
        c.Part(Oval(0, -7, 12, 7) | Poly(-9, -20, 9, -20, 12, -7, -12, -7), Straw, 3);
        c.Part(Oval(0, -19, 11, 4.6f), Straw, 4);
        c.Part(Oval(0, -20, 8, 2.6f) | Oval(0, -20, 7, 6).Above(-20), goods, step);
        // Subtracting the inner square leaves an outline one pixel wide.
        c.Fill(Rect(2, -10, 5, 5) - Rect(3, -9, 3, 3), Straw[1]);
        return c;
    }

    public static Canvas Nightstand()
    {
        var c = Canvas.Standing(32, 52);
        c.Shadow(2, -1, 11, 3);
        c.Slab(Rect(-9, -14, 18, 14), Earth, 2);
        c.Slab(Rect(-10, -22, 20, 9), Earth, 4);
        c.Row(-1, -8, 3, Gold[3]);
        Hearths.Candle(c, 0, -17);
        return c;
    }

    public static Canvas Cauldron(int frame)
    {
        var c = Canvas.Standing(56, 68);
        c.Shadow(2, -2, 18, 5);
        c.Part(Stroke(1.6f, 10, -8, 13, -1).Pair | Oval(0, -17, 16, 12), Slate, 3, 0.2f, 0.62f);
        c.Part(Oval(0, -26, 15, 5.4f), Slate, 4);
        c.Part(Oval(0, -26, 12, 3.4f), Leaf, 4);
        Hearths.Flames(c, 0, 1, 5, frame);
        for (int i = 0; i < 3; i++)
        {
            // Three bubbles share one cycle, three frames apart. With age each rises by 5 and
            // shrinks by 0.4, so at age 2 it is at y -37 with radius 2.2; then it starts again at
            // the brew.
            int age = (frame + i * 3) % Prop.Frames;
            c.Fill(Ring(i * 7 - 7, -27 - age * 5, 3 - age * 0.4f, 3 - age * 0.4f, 1.2f), Leaf[5]);
        }
        return c;
    }

    /// <summary>Two steps of goods under a cloth.</summary>
    public static Canvas Display(Ramp cloth, params string[] goods)
    {
        var c = Canvas.Standing(80, 64);
        c.Fill(Rect(-27, -4, 62, 8), Shade);
        c.Slab(Rect(-30, -13, 60, 13), cloth, 1);
        c.Fill(Rect(-30, -3, 60, 2).Pattern((x, _) => Noise.Mod(x, 3) > 0), Gold[3]);
        c.Slab(Rect(-30, -36, 60, 24), cloth, 2);
        // Fills rows of three from the left, at x -18, 0 and 18, with the second row 15 lower; two
        // steps hold six wares.
        foreach (var (index, ware) in goods.Index())
            c.Draw(Drawings.Paint(ware, 0.58f), index % 3 * 18 - 18, index / 3 * 15 - 37);
        return c;
    }

    public static Canvas BraidedRug(Ramp ramp)
    {
        var c = Canvas.Standing(96, 64, 0);
        // The largest oval goes first and each smaller one leaves a band of it 5 wide at the
        // sides. Colours repeat in threes, ramp[1], ramp[2] and cream, so the seventh matches the
        // first.
        for (int ring = 0; ring < 7; ring++)
            c.Fill(Oval(0, -32, 46 - ring * 5, 29 - ring * 3.8f), ring % 3 == 2 ? Cream[2] : ramp[1 + ring % 3]);
        // Thin diagonal lines over the whole rug suggest the braid; they come last so that they
        // cross all the bands.
        c.Glaze(Oval(0, -32, 46, 29).Pattern((x, y) => Noise.Mod(x + y * 2, 5) == 0), Faded(Line, 0.14f));
        return c;
    }
}
