/*
 * Draws a smith's equipment, each piece on its own canvas and from back to front. Only Forge takes
 * a frame, which drives its coals, flames and bellows; the rest are still. Ingots places copies of
 * a ready drawing instead of building shapes.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What a smith works with.</summary>
static class Smithy
{
    /// <summary>A waist-high bed of coals under an iron hood, with a blade in it and the bellows at its side.</summary>
    public static Canvas Forge(int frame)
    {
        var c = Canvas.Standing(112, 120, 20);
        foreach (var (bricks, step) in new[] { (Rect(-38, -62, 62, 34), 0), (Rect(-42, -20, 70, 20), 1) })
        {
            c.Edge(bricks, Line, Line);
            c.Paint(bricks, (x, y) => Textures.Masonry(x, y, Skin, step, 12, 6));
        }
        c.Slab(Rect(-44, -38, 74, 19), Stone, 3);
        c.Paint(Rect(-38, -35, 62, 12), (x, y) =>
        {
            // Heat is picked per cell of 3 by 2 pixels, changes every second frame, and falls off
            // from x -7, the middle of the bed. With a hash of 0.5 the middle gets 4.1 and shows
            // Flame[3], while 31 pixels out it gets 1 and stays dark. The 1.4 cutoff also keeps
            // the index from going below 0.
            float heat = Noise.Hash(Noise.Div(x, 3), Noise.Div(y, 2), frame / 2) * 3 + 2.6f - MathF.Abs(x + 7) / 10;
            return heat < 1.4f ? Ink[1] : Flame[(int)heat - 1];
        });
        Hearths.Flames(c, -9, -28, 9, frame);
        c.Part(Limb(2, -27, 22, -15, 2, 1.4f), Steel, 3);
        // Repaints the first part of the blade, along the same line, as the glowing end in the
        // coals.
        c.Fill(Limb(2, -27, 10, -22, 2, 1.8f), Gold[4]);
        c.Part(Poly(-44, -58, -20, -80, -20, -92, 6, -92, 6, -80, 30, -58), Steel, 2, 0.2f, 0.7f);
        c.Slab(Rect(-45, -60, 76, 5), Steel, 2);
        c.Fill(Many(8, i => Disc(i * 9.6f - 41, -57.5f, 1)), Steel[4]);
        // Alternates between 7 and 9. The leather and the upper board both use it, so they rise
        // together.
        int gape = 7 + frame % 2 * 2;
        c.Slab(Rect(40, -14, 3, 14), Earth, 2);
        c.Part(Poly(30, -21, 47, -21 - gape, 44, -21, 47, -14), Skin, 2);
        c.Part(Stroke(1.3f, 30, -22, 51, -23 - gape) | Stroke(1.3f, 30, -19, 51, -13), Earth, 3);
        return c;
    }

    public static Canvas Trough()
    {
        var c = Canvas.Standing(72, 48);
        c.Fill(Rect(-22, -4, 52, 8), Shade);
        c.Slab(Rect(-25, -13, 50, 13), Earth, 2);
        c.Slab(Rect(-26, -29, 52, 17), Earth, 3);
        c.Part(Rect(-22, -25, 44, 10), Water, 2, 0, 2);
        c.Fill(Rect(-15, -21, 9, 1) | Rect(3, -18, 12, 1), Water[4]);
        c.Fill(Rect(15, -11, 3, 11).Pair, Steel[2]);
        return c;
    }

    public static Canvas Grindstone()
    {
        var c = Canvas.Standing(56, 52);
        c.Shadow(3, -1, 17, 4);
        c.Part(Disc(2, -25, 13), Stone, 2);
        // The same disc again, 3 left and 2 down, gives the stone its thickness. Frame and crank
        // both meet at its centre, -1, -23.
        c.Part(Disc(-1, -23, 13), Stone, 4);
        c.Fill(Ring(-1, -23, 9, 9, 1), Stone[3]);
        c.Part(Stroke(1.7f, -12, -1, -1, -23, 10, -1) | Rect(-9, -9, 16, 3), Earth, 3);
        c.Part(Stroke(1.2f, -1, -23, 14, -18, 19, -18), Steel, 2);
        return c;
    }

    public static Canvas CoalHeap()
    {
        var c = Canvas.Standing(48, 52);
        c.Shadow(2, -2, 19, 5);
        c.Part(Stroke(1.2f, 5, -14, 12, -34) | Rect(9, -37, 7, 3), Earth, 3);
        // Runs from the top row down so that nearer lumps overlap those behind. Row 0 has four
        // lumps from x -12, row 2 has two from -4; i % 2 lowers every other lump by a pixel.
        for (int row = 2; row >= 0; row--)
        {
            for (int i = 0; i < 4 - row; i++)
                c.Part(Star(i * 8 + row * 4 - 12, -5 - row * 6 + i % 2, 3, 5.6f, 4.4f), Slate, 2);
        }
        return c;
    }

    public static Canvas Ingots()
    {
        var c = Canvas.Standing(48, 44);
        c.Shadow(3, -2, 17, 4);
        foreach (var (x, y) in new[] { (-6, -8), (5, -5), (-1, -13) })
            c.Draw(Drawings.Paint("ingot", 0.75f), x, y);
        return c;
    }
}
