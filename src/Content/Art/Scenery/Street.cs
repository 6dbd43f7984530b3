/*
 * Draws street and yard objects, each on a new canvas, painted from back to front with height as
 * negative y. Most are fixed pictures. Fence, Bridge and Stall change with their arguments, and
 * Banner sways with the frame. Curved or slanted surfaces are outlined with Edge and then painted
 * by a function that bends a texture or picks a shade for each pixel. Nothing is kept between
 * calls, though SiegeCamp recolours the result of Tent.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Things that stand about in streets and yards.</summary>
static class Street
{
    /// <summary>A post, with rails to the next one on its right and the next one up.</summary>
    public static Canvas Fence(bool right, bool up)
    {
        var c = Canvas.Standing(72, 64);
        c.Shadow(2, 0, 5, 2);
        // Rails come before the post, which covers their near ends. With both flags false only the
        // post is left.
        if (up)
            c.Slab(Rect(-1, -40, 3, 30), Earth, 3);
        if (right)
            c.Slab(Rect(0, -14, 28, 3) | Rect(0, -7, 28, 3), Earth, 3);
        c.Slab(Rect(-3, -18, 6, 18), Earth, 3);
        c.Row(-2, -18, 4, Earth[5]);
        return c;
    }

    /// <summary>Planks over a river that runs down the screen; two rows of tiles can be walked on.</summary>
    public static Canvas Bridge(int tiles)
    {
        // Each tile is 32 wide, so three tiles make a deck from x -48 to 48 on a canvas 112 wide.
        int half = tiles * 16;
        var c = Canvas.Standing(half * 2 + 16, 112, 24);
        c.Fill(Rect(16 - half, 6, half * 2 - 32, 12), Shade);
        c.Slab(Rect(-half, -62, half * 2, 72), Earth, 1);
        // x and y are swapped to turn the board texture by a quarter. The paint stops 5 rows above
        // the slab's lower edge, which stays visible as the deck's thickness.
        c.Paint(Rect(-half, -62, half * 2, 67), (x, y) => Textures.Boards(y, x, 3));
        foreach (int y in new[] { -72, -3 })
        {
            c.Slab(Rect(-half, y, half * 2, 4), Earth, 4);
            // One post per tile, spread from end to end: three tiles put them at x -46, -3 and 40.
            // Needs at least two tiles, as the spacing divides by tiles - 1.
            c.Slab(Many(tiles, i => Rect(2 - half + i * (half * 2 - 10f) / (tiles - 1), y - 4, 6, 17)), Earth, 3);
        }
        return c;
    }

    public static Canvas Lamp()
    {
        var c = Canvas.Standing(32, 72);
        c.Shadow(2, -1, 7, 3);
        c.Part(Poly(-5, 0, -3, -5, 3, -5, 5, 0), Ink, 3);
        c.Part(Rect(-1.5f, -40, 3, 36), Ink, 3, 0.3f, 0.8f);
        c.Part(Poly(-5, -52, 5, -52, 3.6f, -41, -3.6f, -41), Gold, 3, 0.3f, 0.8f);
        c.Fill(Oval(0, -46, 1.8f, 3), White);
        // Cap and collar follow the glass to cover its upper and lower edges.
        c.Part(Poly(0, -57.5f, 7, -51.5f, -7, -51.5f), Ink, 3, 0.3f, 0.7f);
        c.Part(Rect(-4.5f, -41, 9, 2), Ink, 3);
        return c;
    }

    public static Canvas Signpost()
    {
        var c = Canvas.Standing(32, 56);
        c.Shadow(2, -1, 6, 2.4f);
        c.Slab(Rect(-2, -39, 4, 39), Earth, 2);
        c.Slab(Poly(-10, -36, 10, -36, 14, -32, 10, -28, -10, -28), Earth, 4);
        c.Slab(Poly(9, -24, -9, -24, -13, -20, -9, -16, 9, -16), Earth, 4);
        // Each y is 2 below the top edge of its board, so the lettering has to move with the
        // boards.
        foreach (int y in new[] { -34, -22 })
            c.Grid(-7, y, Earth, "111111..11111", "", ".111111111");
        return c;
    }

    /// <summary>A board with a map of the world on it.</summary>
    public static Canvas MapBoard()
    {
        var c = Canvas.Standing(72, 76);
        c.Shadow(3, -1, 28, 4);
        c.Slab(Rect(20, -52, 5, 52).Pair, Earth, 2);
        c.Slab(Rect(-26, -50, 52, 34), Earth, 3);
        c.Slab(Rect(-21, -46, 42, 26), Water, 3);
        c.Form(Oval(-8, -34, 10, 8) | Oval(5, -30, 12, 6) | Oval(11, -39, 6, 4), Leaf, 4);
        // Pattern applies to the stroke alone: dropping odd columns makes the route dotted, while
        // the discs at its ends stay whole.
        c.Fill(Stroke(0.6f, -11, -36, -2, -31, 9, -31).Pattern((x, _) => x % 2 == 0) | Disc(-11, -36, 2)
            | Disc(10, -31, 2), Fire[2]);
        c.Slab(Poly(-26, -59, 26, -59, 31, -50, -31, -50), Fire, 2);
        return c;
    }

    public static Canvas Banner(Ramp cloth, int frame)
    {
        var c = Canvas.Standing(40, 88);
        // One full sway takes Prop.Frames frames. The cloth's upper corners are fixed, its lower
        // edge moves by the whole amount and the star, about halfway down, by half: at the peak
        // 1.6 and 0.8.
        float wind = MathF.Sin(frame * MathF.Tau / Prop.Frames) * 1.6f;
        c.Shadow(2, -1, 7, 3);
        c.Slab(Rect(-1.5f, -70, 3, 70) | Rect(-12, -66, 24, 2), Earth, 2);
        c.Part(Disc(0, -73, 2.6f), Gold, 3);
        c.Part(Poly(-10, -64, 10, -64, 10 + wind, -26, wind, -33, wind - 10, -26), cloth, 2, 0.15f, 0.8f);
        c.Form(Star(wind / 2, -50, 4, 8, 3), Gold, 3);
        return c;
    }

    public static Canvas Well()
    {
        var c = Canvas.Standing(72, 92);
        c.Shadow(4, -5, 28, 9);
        c.Slab(Rect(16, -52, 5, 40).Pair, Earth, 2);
        var drum = Drum(0, 0, 22, 9, 13);
        c.Edge(drum, Line, Line);
        // 484 is 22 squared, the drum's radius, so the stone courses hang 8 pixels lower at the
        // centre than at the sides. Max keeps the root valid outside the drum.
        c.Paint(drum, (x, y) => Textures.Masonry(x, y - (int)(MathF.Sqrt(MathF.Max(0, 484 - x * x)) * 0.4f), Stone,
            x > 10 ? 2 : 3, 9, 6));
        c.Part(Oval(0, -23, 22, 8.5f), Stone, 4, 0.2f, 0.8f);
        c.Part(Oval(0, -22.5f, 16, 5.5f), Water, 1, 0, 0.6f);
        c.Row(-9, -21, 6, Water[3]);
        c.Slab(Rect(-19, -48, 38, 4), Earth, 3);
        // The rope ends at y -32, one pixel below the top of the bucket, which is painted over it.
        c.Column(0, -44, 12, Earth[5]);
        c.Part(Poly(-4, -33, 5, -33, 4, -25, -3, -25), Earth, 3);
        var roof = Poly(-20, -74, 20, -74, 29, -52, -29, -52);
        c.Edge(roof, Line, Line);
        c.Paint(roof, (x, y) => y < -71 ? Fire[4] : Textures.Shingles(x, y + 4, Fire, 2));
        return c;
    }

    public static Canvas Stall(Ramp stripes, params string[] goods)
    {
        var c = Canvas.Standing(104, 92);
        c.Shadow(4, -2, 44, 8);
        c.Slab(Rect(36, -54, 4, 54).Pair, Earth, 2);
        c.Paint(Rect(-36, -50, 72, 28), (_, y) => y < -40 ? Line : Earth[1]);
        c.Slab(Rect(-39, -27, 78, 11), Earth, 4);
        c.Slab(Rect(-38, -16, 76, 15), Earth, 3);
        c.Fill(Many(7, i => Rect(i * 10 - 30, -15, 1, 13)), Earth[2]);
        // Wares stand 18 apart from x -27, so four reach 27 and fill the counter; a fifth would
        // land at 45, beyond its edge at 39.
        foreach (var (index, ware) in goods.Index())
            c.Draw(Drawings.Paint(ware, 0.6f), index * 18 - 27, -27);

        // Eight scallops, each 11 wide, fill the lower edge of 88 and so match the eight stripes.
        var awning = Poly(-38, -74, 38, -74, 44, -50, -44, -50) | Many(8, i => Oval(i * 11 - 38.5f, -50, 5.5f, 4.5f));
        c.Edge(awning, Line, Line);
        c.Paint(awning, (x, y) =>
        {
            // Dividing x by the awning's half-width at this height, 38 at the top and 44 at the
            // bottom, makes the stripes fan out with the cloth. At y -62 the half-width is 41, so
            // x 20 falls in stripe 6, an even one in the stall's colour. The clamp keeps the
            // stripes straight down the scallops.
            int stripe = (int)(((x + 0.5f) / (38 + 6 * Math.Clamp((y + 74) / 24f, 0, 1)) + 1) * 4);
            // Scallops are one step darker and the top two rows one lighter, so stripes is read at
            // 1 to 3 and Cream at 3 to 5.
            int light = y >= -50 ? -1 : y < -72 ? 1 : 0;
            return stripe % 2 == 0 ? stripes[2 + light] : Cream[4 + light];
        });
        return c;
    }

    public static Canvas Barrel()
    {
        var c = Canvas.Standing(32, 40);
        c.Shadow(2, -1, 12, 4);
        var staves = Drum(0, 0, 9, 3, 20) | Oval(0, -13, 10.5f, 12);
        c.Part(staves, Earth, 3, 0.24f, 0.64f, 0.86f);
        // The hoops are wider than the barrel, so they are cut to the staves' outline.
        c.Fill((Oval(0, -20, 12, 4).Hem(2) | Oval(0, -9, 12, 4).Hem(2)) & staves, Ink[2]);
        c.Part(Oval(0, -23, 8, 3), Earth, 4, 0, 0.9f);
        return c;
    }

    public static Canvas Crate()
    {
        var c = Canvas.Standing(32, 40);
        c.Shadow(2, -1, 14, 4);
        c.Slab(Rect(-11, -27, 22, 8), Earth, 4);
        c.Slab(Rect(-11, -19, 22, 19), Earth, 3);
        // Darkens the panel except along a corner-to-corner stroke, which is left in the board's
        // colour as a brace.
        c.Fill(Rect(-8, -16, 16, 13) - Stroke(1.6f, -8, -3, 8, -16), Earth[2]);
        return c;
    }

    public static Canvas Bench()
    {
        var c = Canvas.Standing(68, 44);
        c.Shadow(2, -1, 28, 4);
        c.Slab(Rect(19, -31, 4, 31).Pair, Earth, 2);
        c.Slab(Rect(-25, -28, 50, 7), Earth, 3);
        c.Slab(Poly(-24, -17, 24, -17, 27, -7, -27, -7), Earth, 4);
        c.Slab(Rect(24, -20, 3, 11).Pair, Earth, 2);
        return c;
    }

    public static Canvas FlowerBed()
    {
        var c = Canvas.Standing(72, 44);
        c.Shadow(3, -1, 30, 4);
        c.Slab(Rect(-27, -18, 54, 18), Earth, 3);
        c.Part(Many(7, i => Disc(i * 7 - 21, -15 - i % 2 * 3, 6)), Leaf, 2, 0.35f, 0.75f);
        // As 5 and 9 share no factor, i * 5 % 9 yields each offset from 0 to 8 once: 0, 5, 1, 6
        // and so on. The heights look scattered but don't repeat.
        for (int i = 0; i < 9; i++)
            Plants.Bloom(c, i * 5.4f - 24, -24 + i * 5 % 9, (i % 3) switch { 0 => Fire, 1 => Gold, _ => Blossom });
        return c;
    }

    public static Canvas Cart()
    {
        var c = Canvas.Standing(96, 60);
        c.Shadow(0, -2, 32, 5);
        c.Part(Stroke(1.4f, 18, -20, 40, -3), Earth, 2);
        // The load goes on before the cart's side, which then covers whatever reaches below its
        // top edge.
        c.Draw(Drawings.Paint("logs", 0.9f), -14, -33).Draw(Drawings.Paint("purse", 0.8f), 9, -33);
        c.Slab(Poly(-30, -30, 24, -30, 21, -12, -27, -12), Earth, 3);
        c.Fill(Rect(-28, -24, 50, 1) | Rect(-27, -18, 48, 1), Earth[2]);
        // The wheel is built around 0, 0 so that its bars turn about the hub, then moved into
        // place. The hub below uses the same -4, -11.
        c.Part((Ring(0, 0, 12, 12, 2.6f) | Many(3, i => Stroke(0.9f, -10, 0, 10, 0).Turned(i * 60))).Moved(-4, -11), Earth, 2);
        c.Part(Disc(-4, -11, 2.6f), Steel, 3);
        return c;
    }

    public static Canvas Haystack()
    {
        var c = Canvas.Standing(72, 68);
        c.Shadow(4, -3, 30, 7);
        var stack = Oval(0, -8, 26, 40).Above(-6) | Oval(0, -6, 26, 7);
        c.Edge(stack, Line, Line);
        // x * x / 70 grows from 0 at the centre to 9 at the edge, so the straw curves up at the
        // sides. The shaded side starts past x 12 at y -30 and past x 4 at y -6.
        c.Paint(stack, (x, y) => Textures.Thatch(x, y + x * x / 70, Gold, x + y / 3 > 2 ? 2 : 3));
        c.Slab(Rect(-1, -56, 3, 10), Earth, 2);
        return c;
    }

    public static Canvas Tent()
    {
        var c = Canvas.Standing(112, 84);
        c.Shadow(6, -4, 48, 9);
        // The far side comes first; the front shares its edge from -16, -54 to 14, 0 and is
        // painted a step lighter.
        c.Part(Poly(-16, -54, 26, -64, 47, -14, 14, 0), Cream, 3, 0.1f, 0.7f);
        c.Part(Poly(-46, 0, -16, -54, 14, 0), Cream, 4, 0.1f, 0.9f);
        c.Slab(Poly(-29, 0, -16, -40, -3, 0), Earth, 0);
        c.Fill(Stroke(1.4f, 12, -5, 44, -18), Leaf[2]);
        c.Slab(Rect(-17, -61, 3, 9) | Rect(25, -70, 3, 8), Earth, 2);
        return c;
    }

    public static Canvas Anvil()
    {
        var c = Canvas.Standing(48, 48);
        c.Shadow(2, -1, 15, 4);
        c.Part(Drum(0, 1, 11, 4, 7), Earth, 2);
        c.Part(Poly(-20, -27, 13, -28, 13, -21, 5, -19, 5, -14, 9, -10, -9, -10, -5, -14, -5, -19, -12, -21),
            Steel, 2, 0.2f, 0.66f);
        c.Fill(Poly(-19, -27, 13, -28, 13, -24, -12, -24), Steel[4]);
        return c;
    }
}
