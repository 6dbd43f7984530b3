/*
 * Paints plants and small things of the open ground, each on a new canvas with its origin at the
 * foot and y growing downward. Trees paint a shadow, then Trunk, then Crown, which has to come
 * last because it hides the trunk's upper end. Fir builds its own boughs in tiers instead. Crown
 * and Fir take their ragged edges or mottled light from Leafy, which gives the same value for the
 * same place and seed, so a picture comes out alike each time. Light falls from the upper left.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Trees, bushes and what else grows or lies about in the open.</summary>
static class Plants
{
    public static Canvas Oak()
    {
        var c = Canvas.Standing(100, 132);
        c.Shadow(4, -1, 33, 8);
        Trunk(c, Earth, 8, 40);
        Crown(c, 1, 0, (3, -98, 18), (-20, -88, 17), (24, -82, 17), (-31, -62, 15), (32, -58, 14), (-2, -76, 20), (14, -64, 15),
            (-17, -48, 16), (17, -46, 17), (-1, -42, 13));
        return c;
    }

    public static Canvas Birch()
    {
        var c = Canvas.Standing(64, 128);
        c.Shadow(3, -1, 20, 6);
        // Trunk paints with step 2 and shades with step 1, so the greys that show most are Ink[5]
        // and Ink[4].
        Trunk(c, new(Line, Ink[4], Ink[5], Ink[6], Ink[7]), 4, 46);
        // i * 3 % 5 runs 0, 3, 1, 4, 2, so the marks jump from side to side as they climb.
        for (int i = 0; i < 5; i++)
            c.Row(-3 + i * 3 % 5, -8 - i * 6, 3, Ink[2]);
        Crown(c, 2, 1, (0, -94, 13), (-11, -80, 13), (12, -78, 13), (0, -70, 15), (-15, -60, 12), (15, -58, 12), (0, -52, 13));
        return c;
    }

    public static Canvas Fir()
    {
        var c = Canvas.Standing(64, 128);
        c.Shadow(3, -1, 22, 6);
        Trunk(c, Earth, 4, 20);
        // From the lowest tier up, so that each hem hangs over the tier below: tier 1 ends at
        // -26.5, while tier 0 begins at -42.
        for (int tier = 0; tier < 5; tier++)
        {
            float top = -42 - tier * 17, half = 29 - tier * 4.8f, tall = 34 - tier * 1.5f;
            var boughs = Rect(-half, top, half * 2, tall).Where((x, y) =>
            {
                // The hem rises by 0.16 towards the sides and has teeth 3 pixels wide. Adding 60
                // keeps the number positive, so the teeth stay even across x = 0.
                float down = (y - top) / tall, hem = 1 - 0.16f * x * x / (half * half) - 0.1f * ((int)(x + 60) / 3 % 2);
                // The power swells the sides a little: halfway down, a tier is 0.55 of its full
                // half width rather than 0.5.
                return MathF.Abs(x) < half * MathF.Pow(down, 0.85f) && down < hem;
            });
            c.Edge(boughs, Line, Leaf[0]);
            c.Paint(boughs, (x, y) =>
            {
                // Left and top are lighter. At 0.7 of the way down, with Leafy at 0.5, x = half /
                // 2 gives 0.275 and step 2, while x = -half / 2 gives 0.725 and step 3.
                float light = 0.85f - x / half * 0.45f - (y - top) / tall * 0.5f + (Leafy(x, y, 50) - 0.5f) * 0.35f;
                return Leaf[light > 0.95f ? 4 : light > 0.6f ? 3 : light > 0.22f ? 2 : 1];
            });
        }
        return c;
    }

    public static Canvas Bush(bool berries)
    {
        var c = Canvas.Standing(40, 40);
        c.Shadow(2, -1, 16, 4);
        Crown(c, 3, 0, (-7, -9, 8), (7, -9, 8), (0, -15, 9), (0, -7, 7));
        foreach (var (x, y) in berries ? new[] { (-8, -11), (-1, -18), (4, -10), (9, -13), (-3, -6) } : [])
            c.Grid(x, y, Fire, "43", "22");
        return c;
    }

    public static Canvas PottedPlant()
    {
        var c = Canvas.Standing(32, 56);
        c.Shadow(2, -1, 9, 3);
        c.Part(Poly(-7, -12, 7, -12, 5, 0, -5, 0), Skin, 2);
        c.Slab(Rect(-8, -14, 16, 3), Skin, 2);
        Crown(c, 4, 0, (0, -32, 7), (-5, -24, 7), (5, -23, 7));
        return c;
    }

    /// <summary>
    /// The outline scales with r, up to 1.3 r high, but the canvas stays 64 by 48, so r is limited
    /// by it.
    /// </summary>
    public static Canvas Rock(float r)
    {
        var c = Canvas.Standing(64, 48);
        c.Shadow(3, -1, r + 2, r * 0.35f);
        var rock = Poly(-r, 0, -r * 0.95f, -r * 0.6f, -r * 0.4f, -r * 1.25f, r * 0.35f, -r * 1.3f, r * 0.9f, -r * 0.7f, r, 0,
            r * 0.4f, 2, -r * 0.6f, 2);
        c.Part(rock, Stone, 3, 0.2f, 0.62f, 0.85f);
        c.Fill(Poly(-r * 0.8f, -r * 0.62f, -r * 0.35f, -r * 1.15f, r * 0.3f, -r * 1.2f, r * 0.05f, -r * 0.7f), Stone[4]);
        c.Fill(Stroke(0.6f, r * 0.05f, -r * 0.7f, r * 0.3f, -r * 0.3f, r * 0.2f, 0), Stone[2]);
        // Cut to the rock, or the moss would spill over its outline.
        c.Fill(Oval(-r * 0.4f, 1, r * 0.5f, 2) & rock, Leaf[2]);
        return c;
    }

    public static Canvas Stump()
    {
        var c = Canvas.Standing(40, 32);
        c.Shadow(2, -1, 14, 4);
        c.Part(Drum(0, 1, 9, 4, 9) | Poly(-13, 0, -8, -7, 8, -7, 13, 0), Earth, 2);
        c.Part(Oval(0, -12, 8.5f, 4), Earth, 4, 0.1f, 0.9f);
        c.Fill(Ring(0, -12, 5, 2.4f, 1), Earth[3]);
        return c;
    }

    public static Canvas Reeds()
    {
        var c = Canvas.Standing(32, 44);
        for (int i = 0; i < 6; i++)
        {
            // The remainder is taken before the sum, so heights run 15, 22, 16, 23, 17, 24. Odd
            // reeds are the tall ones, and they alone get a head below.
            float root = i * 3 - 8, tip = root * 1.5f, tall = 15 + i * 7 % 13;
            c.Fill(Limb(root, i % 2 * 2, tip, -tall, 1.1f, 0.6f), Leaf[1 + i % 2]);
            if (i % 2 == 1)
                c.Part(Stroke(1.3f, tip, -tall, tip, -tall - 4), Earth, 2);
        }
        return c;
    }

    public static Canvas Lily()
    {
        var c = Canvas.Standing(32, 32, 16);
        // The notch is taken from the large leaf only, since - binds tighter than |.
        c.Form(Oval(-4, -5, 7, 4) - Poly(-4, -5, 4, -4, 0, 0) | Oval(7, 2, 5, 3), Leaf, 3);
        c.Form(Star(-5, -8, 5, 4, 2), Berry, 4);
        c.Dot(-5, -8, Gold[3]);
        return c;
    }

    public static Canvas Flowers(Ramp petals, int kind)
    {
        var c = Canvas.Standing(40, 36, 6);
        // Kind shifts only the second and third flower, so that neighbouring kinds do not look
        // stamped: kind 1 moves them 3 down and 2 right.
        foreach (var (x, y) in new[] { (-11, -20), (2, -24 + kind * 3), (-4 + kind * 2, -11), (9, -14) })
        {
            // A bloom is four rows high, so its leaves start at y + 4.
            c.Grid(x, y + 4, Leaf, "..2", "3.2.3", ".222");
            Bloom(c, x, y, petals);
        }
        return c;
    }

    /// <summary>
    /// Makes a ramp of three for the digits: 0 and 1 are petal shades, 2 is the heart. On gold
    /// petals the heart is Gold[1], because Gold[3] is already a petal shade there.
    /// </summary>
    public static void Bloom(Canvas c, float x, float y, Ramp petals) =>
        c.Grid(x, y, new(petals[4], petals[3], Gold[petals == Gold ? 1 : 3]), ".000", "00200", "10001", ".1.1");

    public static Canvas Cabbage()
    {
        var c = Canvas.Standing(32, 32, 12);
        c.Part(Oval(0, -4, 10, 5), Leaf, 2);
        c.Part(Disc(0, -7, 5.5f), Leaf, 4, 0.35f, 0.7f);
        c.Fill(Stroke(0.6f, -3, -10, 0, -7, 1, -3), Leaf[2]);
        return c;
    }

    public static Canvas Wheat()
    {
        var c = Canvas.Standing(40, 40);
        for (int i = 0; i < 14; i++)
        {
            // Two rows of seven by whole division: the first has its foot at -10, the second
            // stands in front at 2 and is set 2 pixels to the right.
            float x = i % 7 * 4.5f - 14 + i / 7 * 2, foot = i / 7 * 12 - 10, tall = 11 + Noise.Hash(i, 0, 4) * 5;
            c.Fill(Stroke(0.6f, x, foot, x + 1, foot - tall), Gold[1]);
            c.Form(Oval(x + 1.5f, foot - tall, 1.8f, 4), Gold, 3);
        }
        return c;
    }

    public static Canvas Toadstools()
    {
        var c = Canvas.Standing(32, 24);
        foreach (var (x, y, r) in new[] { (-5f, -3f, 4.5f), (5f, 0f, 3.2f) })
        {
            c.Part(Rect(x - 1, y - r, 2.4f, r), Cream, 4);
            // Cut one pixel below the middle of the disc, which makes a cap; it goes over the top
            // of the stem.
            c.Part(Disc(x, y - r, r).Above(y - r + 1), Fire, 2);
            c.Dot(x - 1, y - r - 2, White);
        }
        return c;
    }

    static void Trunk(Canvas c, Ramp bark, float r, float tall)
    {
        var roots = Poly(-r * 1.7f, 0, -r * 0.8f, -r * 1.6f, r * 0.8f, -r * 1.6f, r * 1.7f, 0, r * 0.5f, -1, 0, 1, -r * 0.5f, -1);
        // The limb ends in a round of radius r at -3, which for r = 8 would reach 5 below the
        // ground; Above cuts it. The roots join after the cut and keep their own edge.
        var trunk = Limb(0, -tall, 0, -3, r * 0.75f, r).Above(0) | roots;
        c.Part(trunk, bark, 2, 0.3f, 0.6f, 0.85f);
        // The crown's shadow on the bark, lowest in the middle: with tall 40 it ends at -24 for x
        // = 0 and at -27 for x = 5.
        c.Fill(trunk.Where((x, y) => y < -tall * 0.7f + 4 - x * x * 0.12f), bark[1]);
    }

    /// <summary>
    /// One value for a clump 3 wide and 2 high, alternate rows of clumps being shifted by 2. The
    /// added 200 and 300 keep coordinates positive, since the casts and divisions round towards
    /// zero and would make a double clump at 0.
    /// </summary>
    static float Leafy(float x, float y, int seed) =>
        Noise.Hash((int)(x + 200 + (int)(y + 300) / 2 % 2 * 2) / 3, (int)(y + 300) / 2, seed);

    /// <summary>A crown is a heap of balls, later ones in front: each catches the light, and so does the whole.</summary>
    static void Crown(Canvas c, int seed, int lighter, params (float X, float Y, float R)[] balls)
    {
        // The disc of R + 1 only bounds the test: a Leafy of 1 adds 0.88 to the radius, which
        // still fits. Raise the 2.2 and the edge may be cut off smooth.
        var crown = Many(balls.Length, i => Disc(balls[i].X, balls[i].Y, balls[i].R + 1).Where((x, y) =>
            float.Hypot(x - balls[i].X, y - balls[i].Y) < balls[i].R + (Leafy(x, y, seed) - 0.6f) * 2.2f));
        var middle = (crown.Min + crown.Max) / 2;
        var half = (crown.Max - crown.Min) / 2;
        c.Edge(crown, Line, Leaf[0]);
        c.Paint(crown, (x, y) =>
        {
            float nearest = float.MinValue, own = 0;
            foreach (var (index, ball) in balls.Index())
            {
                // Off is the squared distance from the ball's middle, 1 at its rim.
                float dx = (x + 0.5f - ball.X) / ball.R, dy = (y + 0.5f - ball.Y) / ball.R, off = dx * dx + dy * dy;
                // The ball that stands out furthest at this pixel wins, and each later one starts
                // 1.5 nearer. Max serves pixels past the rim, where the root would have no value.
                float height = MathF.Sqrt(MathF.Max(0, 1 - off)) * ball.R + index * 1.5f;
                // The limit is above 1 because ragged leaves stick out past the ball; a pixel that
                // no ball claims keeps own at 0.
                if (off < 1.25f && height > nearest)
                {
                    nearest = height;
                    own = -dx * 0.31f - dy * 0.47f - (off > 0.8f ? 0.15f : 0);
                }
            }
            // The light of the whole crown is added to that of the ball. At the crown's middle
            // with Leafy 0.5, a ball's upper left (-0.5, -0.5) gives 0.39 and step 3, its lower
            // right -0.39 and step 1.
            float light = own - (x - middle.X) / half.X * 0.18f - (y - middle.Y) / half.Y * 0.23f
                + (Leafy(x, y, seed) - 0.5f) * 0.3f;
            // Lighter is added after the choice, so 1 gives steps 2 to 5 and the ramp must reach
            // that far.
            return Leaf[(light > 0.52f ? 4 : light > 0.12f ? 3 : light > -0.36f ? 2 : 1) + lighter];
        });
    }
}
