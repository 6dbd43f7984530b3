/*
 * Paints two dusk scenes that share the Dusk ramp: Paint makes the 640 by 360 login view and Stage
 * a smaller knoll for a figure. Paint works from the sky forward, with all its helpers writing to
 * one canvas. The order matters most for Lake, which reads the pixels already painted above Shore
 * to make its reflection, so whatever should be mirrored must be drawn before it. Foreground comes
 * last and sets darkened props and figures on the near bank, outside the reflection.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The valley at dusk, behind the login. The sky stays empty for the logo, the middle calm for the panels.</summary>
static class Backdrop
{
    /// <summary>
    /// Shore is the first row of water. Ridge stops just above it and Lake mirrors around it, so
    /// moving it shifts both together.
    /// </summary>
    const int Width = 640, Height = 360, Shore = 236;

    static readonly Ramp Dusk = new(Sky[0], Berry[0], Berry[1], Berry[2], Berry[3], Fire[4], Gold[4]);

    public static Canvas Paint()
    {
        var c = new Canvas(Width, Height);
        Heavens(c);
        Ridge(c, 200, 62, 90, 1, Berry[2], Berry[3]);
        Ridge(c, 222, 44, 70, 2, Berry[1], Berry[2]);
        Castle(c, 462, 196);
        // The far bank rises in a hump around x 466, under the castle: there the land starts at
        // row 236 - 8 - 36 = 192, less up to 5 for roughness.
        c.Fill(c.All.Below(170).Where((x, y) =>
            y > Shore - 8 - 36 * MathF.Exp(-(x - 466) * (x - 466) / 7000) - Noise.Hash((int)x / 3, 0) * 5), Sky[0]);
        Lake(c);
        Foreground(c);
        return c;
    }

    /// <summary>A knoll under the same sky, for a figure to stand on. Its middle is all that a narrow frame shows.</summary>
    public static Canvas Stage()
    {
        const int Wide = 288, High = 144, Middle = Wide / 2, Horizon = 92;
        var c = new Canvas(Wide, High);
        c.Paint(c.All, (x, y) =>
        {
            // Glow grows downwards and near the middle of the horizon, where it reaches 92 / 27 +
            // 2.6 - 0.2, about 5.8. Dither moves it by up to a quarter step either way, which
            // blends the bands. In the top corners the sum may fall just below zero, but the cast
            // truncates towards zero and still gives index 0.
            float glow = y / 27f + 2.6f * MathF.Exp(-float.Hypot(x - Middle, (y - Horizon) * 1.3f) / 75) - 0.2f;
            return glow < 2 && Noise.Hash(x, y, 3) > 0.993f ? Sky[4] : Dusk[(int)(glow + (Noise.Dither(x, y) - 0.5f) * 0.5f)];
        });
        // The hills are capped at 6 pixels in the middle and at 30 from 72 pixels out, which keeps
        // the sky open behind the figure.
        c.Fill(c.All.Where((x, y) => y > Horizon - 4 - Noise.Soft(x, 0, 16, 7) * MathF.Min(30, 6 + MathF.Abs(x - Middle) / 3)),
            Berry[2]);
        c.Fill(c.All.Where((x, y) => y > Horizon - Noise.Soft(x, 0, 11, 2) * 7), Berry[1]);

        static float Knoll(float x) => Horizon + 2 + (x - Middle) * (x - Middle) / 900;
        c.Paint(c.All.Where((x, y) => y > Knoll(x) - Noise.Hash((int)x, 0, 6) * 2), (x, y) =>
        {
            float far = float.Hypot((x - Middle) / 2.6f, y - Horizon - 16) + Noise.Dither(x, y) * 6;
            return Leaf[y < Knoll(x) + 1 || far < 15 ? 3 : far < 30 || Noise.Hash(x, y / 2) > 0.98f ? 2 : 1];
        });
        return c;
    }

    static void Heavens(Canvas c)
    {
        c.Paint(c.All, (x, y) =>
        {
            float glow = y / 33f + 2.2f * MathF.Exp(-float.Hypot(x - 300, (y - 170) * 2) / 170) - 0.5f;
            bool star = glow < 1.9f && Noise.Hash(x, y, 9) > 0.9975f;
            return star ? Sky[4] : Dusk[(int)(glow + (Noise.Dither(x, y) - 0.5f) * 0.45f)];
        });
        c.Fill(Crescent(548, 52, 13), Ink[6]);
        c.Fill(Disc(300, 166, 22), White);
        foreach (var (x, y, length) in new[] { (86, 92, 70), (200, 128, 46), (390, 126, 50), (580, 100, 44) })
        {
            var cloud = Oval(x, y, length, 4) | Oval(x - 12, y - 5, length * 0.5f, 6) | Oval(x + 26, y + 5, length * 0.7f, 2.5f);
            c.Fill(cloud, Berry[y < 110 ? 3 : 2]);
            c.Fill(cloud.Hem(2), Fire[4]);
        }
    }

    /// <summary>Mountains that open towards the sun; the slopes that face it are lit.</summary>
    static void Ridge(Canvas c, float foot, float height, float size, int seed, uint colour, uint lit)
    {
        // The factor is 0.3 at x 300 and reaches 1 from 161 pixels away, so the range dips where
        // the sun stands.
        float Crest(float x) => foot - height * MathF.Min(1, 0.3f + MathF.Abs(x - 300) / 230)
            * (1.2f - MathF.Abs(Noise.Soft(x, 0, size * 0.6f, seed) * 2 - 1) * 0.8f) - Noise.Soft(x, 0, 7, seed) * 4;

        for (int x = 0; x < Width; x++)
        {
            int top = (int)Crest(x);
            // A pixel is lit when it lies above the crest five pixels nearer the sun, which
            // happens where the ground falls away towards it.
            for (int y = top; y < Shore; y++)
                c[x, y] = y < Crest(x + (x < 300 ? 5 : -5)) + 1.5f + Noise.Hash(x / 2, y / 2) * 2 ? lit : colour;
        }
    }

    static void Castle(Canvas c, int x, int y)
    {
        c.Fill(Rect(x - 36, y - 14, 72, 24) | Many(12, i => Rect(x - 36 + i * 6, y - 17, 4, 4)), Sky[0]);
        foreach (var (dx, tall, half) in new[] { (-36, 26, 5), (-14, 40, 6), (4, 56, 8), (22, 34, 5), (38, 24, 5) })
        {
            var tower = Rect(-half, 0, half * 2, tall + 10) | Poly(-half - 2, 0, 0, -half * 2.8f, half + 2, 0);
            // The light copy sits one pixel to the left and the dark one covers all but that edge,
            // leaving a rim on the side of the sun.
            c.Fill(tower.Moved(x + dx - 1, y - tall), Berry[3]);
            c.Fill(tower.Moved(x + dx, y - tall), Sky[0]);
            c.Fill(Rect(x + dx - 1, y - tall + 6, 2, 4), Gold[3]);
        }
    }

    static void Lake(Canvas c) => c.Paint(c.All.Below(Shore), (x, y) =>
    {
        float ripple = Noise.Soft(x / 9f, y, 1.4f, 4);
        // The threshold rises with distance from x 300, but more slowly further down, so the
        // golden glitter spreads towards the viewer.
        if (ripple > 0.5f + MathF.Abs(x - 300) / (40f + (y - Shore) * 1.4f))
            return Gold[4];
        // Each row down the lake looks one and a half rows further up: row 256 reads row 205. The
        // lowest row, 359, still reads row 51, and the clamp holds the rippled column inside the
        // canvas.
        return Over(Faded(Sky[1], 0.45f), c[Math.Clamp(x + (int)(ripple * 8) - 4, 0, Width - 1),
            Shore - 1 - (y - Shore) * 3 / 2]);
    });

    static void Foreground(Canvas c)
    {
        static float Bank(float x) => 326 - MathF.Pow(MathF.Abs(x - 340) / 320, 1.6f) * 62 + Noise.Soft(x, 0, 30, 5) * 6;
        // Lays translucent night blue over each colour of the picture, so a lower dark value
        // leaves it brighter, as for the tent and the figures near the fire.
        void Stand(Canvas picture, int x, int y, float dark = 0.5f) =>
            c.Draw(picture.Recoloured(colour => Over(Faded(Sky[0], dark), colour)), x, y);

        c.Paint(c.All.Below(250).Where((x, y) => y > Bank(x) - Noise.Hash((int)x, 0, 6) * 3), (x, y) =>
            Leaf[y < Bank(x) + 2 ? 3 : y + Noise.Dither(x, y) * 8 < Bank(x) + 20 ? 2 : Noise.Hash(x, y / 3) > 0.985f ? 2 : 1]);
        c.Glaze(c.All.Below(250).Where((x, y) => y > Bank(x) - 3), Shade);
        foreach (var (name, x, y) in new[] { ("fir", 74, 292), ("oak", 22, 312), ("fir", 618, 296),
            ("birch", 578, 304), ("bush", 548, 322) })
            Stand(Prop.All[name].Picture, x, y);
        Stand(Prop.All["tent"].Picture, 104, 330, 0.35f);
        // Three growing ovals overlap, so the centre is tinted three times and the outer band
        // once. They follow the tent, which catches the glow, and precede the campfire, which
        // keeps its own colours.
        for (int ring = 1; ring <= 3; ring++)
            c.Glaze(Oval(172, 338, ring * 17, ring * 6), Faded(Gold[2], 0.1f));
        c.Draw(Prop.All["campfire"].Picture, 172, 342);

        foreach (var (look, x, y) in new[] { ("female calm long earth>red robe pointed_hat staff", 214, 326),
            ("male calm tousle mail cape sword shield", 240, 333) })
            Stand(Figure.Parse(look).Paint(new(Act.Stand, 0, Facing.Up)), x, y, 0.2f);
    }
}
