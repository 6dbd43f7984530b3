/*
 * Draws the props of an arena and the pictures shown around its fights. The catalogued properties
 * pair names with drawing functions, so nothing is painted until such a function is called. Stand
 * fills its rows by calling Spectator with a number hashed from seat, row and seed, which keeps a
 * crowd the same from frame to frame. Within a drawing, later calls cover earlier ones.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What makes an arena of a ring of sand: stands full of people, the gates of both sides, lanterns; and the statues' plinth.</summary>
static class ArenaGrounds
{
    const int SeatRows = 3, SeatWidth = 15;

    /// <summary>
    /// Spectator picks from these three lists by remainder, so a list may grow or shrink, though
    /// that changes the clothes and looks of the existing crowds.
    /// </summary>
    static readonly Ramp[] Coats = [Fire, Sky, Leaf, Gold, Berry, Water, Cream];
    /// <summary>
    /// The names given to Find must exist in the palette, since the result is used without a test
    /// for null.
    /// </summary>
    static readonly Ramp[] Hair = [Earth, Slate, Gold, Find("red")!, Marble];
    static readonly Ramp[] Faces = [Skin, Find("tan")!, Find("dark")!];

    [InCatalog]
    static Prop[] Props =>
    [
        new("grandstand_a", frame => Stand(frame, 1), 4, 2) { Inset = 0 },
        new("grandstand_b", frame => Stand(frame, 2), 4, 2) { Inset = 0 },
        new("grandstand_c", frame => Stand(frame, 3), 4, 2) { Inset = 0 },
        new("arena_gate_red", () => Gate(Fire), 3) { Inset = 0 },
        new("arena_gate_blue", () => Gate(Sky), 3) { Inset = 0 },
        new("lantern_pole", LanternPole) { Glow = Gold[3] },
        new("war_drum", Drum),
        new("low_wall", LowWall, 2) { Inset = 4 },
    ];

    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/statue_plinth.png"] = Plinth,
        ["Image/win_rays.png"] = () => Canvas.Centred(128, 128, c => c.Fill(
            Many(12, i => Poly(0, 0, -6, -62, 6, -62).Turned(i * 30)) & Disc(0, 0, 62), Faded(Gold[3], 0.55f))),
        ["Image/lose_cloud.png"] = () => Canvas.Centred(64, 44, c =>
        {
            // Slanting streaks, which go before the cloud so that it lies over them where they
            // meet.
            c.Fill(Many(5, i => Stroke(0.8f, i * 9 - 17, 6, i * 9 - 20, 16)), Sky[3]);
            c.Part(Disc(-14, -2, 9) | Disc(0, -7, 12) | Disc(14, -3, 10) | Rect(-15, -2, 30, 9), Ink, 4, 0.2f, 0.7f);
        }),
        ["Image/duel_ring.png"] = () => Canvas.Centred(84, 48, c =>
        {
            c.Fill(Oval(0, 0, 40, 22), Faded(White, 0.16f));
            // Stretching y by 1.8 turns the oval nearly into a circle, so the dashes come out
            // even. The sine has ten waves around the ring and stays above -0.5 for two thirds of
            // each, which gives ten long dashes with short gaps.
            c.Fill((Ring(0, 0, 41, 23, 2.4f)).Where((x, y) => MathF.Sin(MathF.Atan2(y * 1.8f, x) * 10) > -0.5f), White);
        }),
        ["Image/duel_swords.png"] = () => Canvas.Centred(40, 44, c =>
        {
            foreach (int side in new[] { -1, 1 })
            {
                // Blade and hilt are drawn upright and turned by the same angle about the origin,
                // where the two swords cross.
                c.Part(Poly(-1.8f, -18, 0, -21, 1.8f, -18, 1.8f, 8, -1.8f, 8).Turned(side * 32), Steel, 4);
                c.Part((Rect(-5.5f, 8, 11, 2.4f) | Rect(-1.2f, 10, 2.4f, 6)).Turned(side * 32), Gold, 3);
            }
        }),
    };

    /// <summary>Rows of spectators behind a painted board. Now and then somebody jumps up.</summary>
    static Canvas Stand(int frame, int seed)
    {
        var c = Canvas.Standing(144, 112, 6);
        c.Shadow(5, -1, 64, 6);
        c.Slab(Rect(-64, -78, 128, 78), Earth, 1);
        // From the far row to the near one, with floors at -66, -46 and -26, so that nearer people
        // cover those behind.
        for (int row = 0; row < SeatRows; row++)
        {
            int floor = -66 + row * 20;
            c.Slab(Rect(-64, floor, 128, 20), Earth, 2);
            for (int seat = 0; seat < 8; seat++)
            {
                // The frame is left out of the hash: a seat keeps its person, or stays empty below
                // 0.1, through the whole animation.
                float mood = Noise.Hash(seat, row, seed);
                if (mood < 0.1f)
                    continue;
                // A mood above 0.45 jumps in one frame of the cycle. Mood 0.5 gives 20, and its
                // remainder by Prop.Frames names the frame.
                bool isUp = (int)(mood * 40) % Prop.Frames == frame && mood > 0.45f;
                // Odd rows shift 4 to the right, so heads do not line up in columns; jumping lifts
                // a person by 5.
                int x = seat * SeatWidth - 53 + row % 2 * 4, y = floor + 2 - (isUp ? 5 : 0);
                Spectator(c, x, y, (int)(mood * 1000) + seed, isUp);
            }
        }
        // Painted after the crowd, to hide the lower part of the front row.
        c.Slab(Rect(-66, -18, 132, 18), Earth, 3);
        // An even seed gives Sky and an odd one Fire; the flags on the posts use the same test and
        // must agree with it.
        c.Fill(Many(8, i => Poly(i * 16 - 62, -15, i * 16 - 52, -15, i * 16 - 57, -5)), seed % 2 == 0 ? Sky[2] : Fire[2]);
        c.Slab(Rect(-67, -21, 134, 4), Earth, 4);
        c.Slab(Rect(60, -88, 5, 88).Pair, Earth, 3);
        c.Part(Poly(62, -88, 62, -102, 76, -95).Pair, seed % 2 == 0 ? Sky : Fire, 3);
        return c;
    }

    /// <summary>
    /// Different divisors keep coat, face and hair from changing in step. Look 501 gives coat 4
    /// (Berry), face 2 and hair 2 (Gold). It must not be negative, or the remainders would fall
    /// outside the lists.
    /// </summary>
    static void Spectator(Canvas c, int x, int y, int look, bool isUp)
    {
        var coat = Coats[look % Coats.Length];
        var face = Faces[look / 7 % Faces.Length];
        // Raised arms come before the coat, which covers their shoulders.
        if (isUp)
            c.Part(Stroke(1.4f, x - 4, y - 1, x - 7, y - 10) | Stroke(1.4f, x + 4, y - 1, x + 7, y - 10), face, 3);
        c.Part(Rect(x - 5, y - 2, 10, 12), coat, 2);
        c.Part(Disc(x, y - 7, 4.6f), face, 3);
        // Half a disc for the crown and a band for the fringe, which ends above the eyes.
        c.Part(Disc(x, y - 8, 4.8f).Above(y - 8) | Rect(x - 5, y - 9, 10, 2), Hair[look / 3 % Hair.Length], 3);
        c.Dot(x - 2, y - 6, Line);
        c.Dot(x + 1, y - 6, Line);
    }

    /// <summary>An arch of stone, hung with a side's colours.</summary>
    static Canvas Gate(Ramp cloth)
    {
        var c = Canvas.Standing(120, 108, 6);
        c.Shadow(4, -1, 46, 6);
        var wall = Rect(-46, -74, 92, 74);
        c.Edge(wall, Line, Line);
        c.Paint(wall, (x, y) => Textures.Masonry(x, y, Stone, 3));
        // A larger dark arch under the cloth one leaves a rim around the opening.
        c.Part(Arch(0, 0, 40, 56), Ink, 0, 0, 0.9f);
        c.Paint(Arch(0, 0, 34, 50), (_, y) => cloth[y < -30 ? 0 : 1]);
        c.Slab(Rect(-50, -80, 100, 9), Stone, 4);
        // Five teeth of 12 with gaps of 10 run from -50 to 50, flush with the ledge below.
        c.Slab(Many(5, i => Rect(i * 22 - 50, -90, 12, 11)), Stone, 4);
        c.Part(Poly(26, -68, 42, -68, 42, -28, 34, -20, 26, -28).Pair, cloth, 2, 0.15f, 0.8f);
        c.Form(Star(34, -48, 4, 6, 2.4f).Pair, Gold, 3);
        c.Part(Star(0, -66, 4, 8, 3), Gold, 3);
        return c;
    }

    static Canvas LanternPole()
    {
        var c = Canvas.Standing(48, 96);
        c.Shadow(2, -1, 7, 3);
        c.Slab(Rect(-1.5f, -80, 3, 80), Earth, 2);
        c.Slab(Rect(-16, -78, 32, 2.4f), Earth, 3);
        foreach (int x in new[] { -13, 13 })
        {
            c.Part(Oval(x, -64, 7, 8), Fire, 3, 0.3f, 0.7f);
            c.Fill(Oval(x, -63, 3.6f, 5), Gold[4]);
            c.Part(Rect(x - 4, -74, 8, 2.6f) | Rect(x - 4, -57, 8, 2.6f), Gold, 2);
        }
        return c;
    }

    static Canvas Drum()
    {
        var c = Canvas.Standing(48, 48);
        c.Shadow(3, -1, 16, 4);
        // The class name is needed, because this class has a method called Drum too.
        c.Part(Shapes.Drum(0, 0, 15, 6, 18), Fire, 2, 0.26f, 0.7f);
        // Where one V ends the next begins, at i * 8 - 6, so the cords form one zigzag.
        c.Fill(Many(4, i => Stroke(0.7f, i * 8 - 14, -20, i * 8 - 10, -7, i * 8 - 6, -19)), Gold[3]);
        // The skin fits the barrel's top: height 18 plus the oval's half height 6 gives -24.
        c.Part(Oval(0, -24, 15, 6), Cream, 4);
        c.Part(Limb(-3, -27, 12, -36, 1.2f, 1.2f) | Disc(-4, -26, 2.4f), Earth, 4);
        return c;
    }

    static Canvas LowWall()
    {
        var c = Canvas.Standing(80, 48);
        c.Fill(Rect(-32, 0, 64, 4), Shade);
        c.Edge(Rect(-33, -18, 66, 18), Line, Line);
        c.Paint(Rect(-33, -18, 66, 18), (x, y) => Textures.Masonry(x, y, Stone, 3));
        // One pixel wider than the wall on both sides, and painted last to cover its upper edge.
        c.Slab(Rect(-34, -23, 68, 6), Stone, 4);
        return c;
    }

    static Canvas Plinth()
    {
        var c = new Canvas(44, 40, 22, 36);
        c.Shadow(3, -3, 17, 6);
        c.Part(Shapes.Drum(0, 0, 17, 7, 3), Stone, 3, 0.2f, 0.7f);
        // Its foot is centred on -11 and the top of the step below on -10, so it stands in the
        // middle of that step.
        c.Part(Shapes.Drum(0, -5, 14, 6, 5), Stone, 4, 0.2f, 0.7f);
        c.Part(Oval(0, -16, 14, 6), Marble, 4);
        c.Part(Rect(-6, -9, 12, 5), Gold, 3);
        return c;
    }
}
