/*
 * Paints the stone props, each public painter building one picture from plain shapes on a fresh
 * canvas that it returns. The origin is the prop's foot and y grows downward, so anything above
 * the ground has a negative y. What is painted later covers what is there already, so the order of
 * the calls is the order of depth, from back to front. Portal and Fountain take a frame number and
 * are built to loop over Prop.Frames pictures. SunTemple and Pillar share Column, and a higher
 * step of a ramp is a lighter shade.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What is built of stone to last: temples, towers, gates, the barrow.</summary>
static class Monuments
{
    /// <summary>
    /// Centred on the origin, so a caller places it with Moved. The inner radius follows the outer:
    /// 10 gives 6.2.
    /// </summary>
    public static Shape Sun(float radius) => Star(0, 0, 8, radius, radius * 0.62f);

    public static Canvas SunTemple()
    {
        var sign = Sun(10);
        var c = Canvas.Standing(240, 232);
        c.Fill(Poly(-90, 0, 88, -96, 108, -76, 108, 5, -84, 5), Shade);
        var roof = Poly(-92, -86, -80, -128, 80, -128, 92, -86);
        c.Edge(roof, Line, Line);
        c.Paint(roof, (x, y) => Textures.Shingles(x, y, Gold, 2));
        c.Part(Drum(0, -108, 44, 9, 18), Marble, 4, 0.2f, 0.66f);
        // The upper half of a round oval, joined to a flat one of the same width so that the
        // dome's lower rim curves towards the viewer.
        var cupola = Oval(0, -140, 42, 42).Above(-140) | Oval(0, -140, 42, 8);
        c.Part(cupola, Gold, 3, 0.22f, 0.58f, 0.84f);
        // & binds tighter than |, so each ring is cut to the dome before the two are joined;
        // without the cut they would run on below it.
        c.Glaze(Ring(0, -134, 28, 48, 1) & cupola | Ring(0, -134, 11, 48, 1) & cupola, Shade);
        c.Part(Rect(-1.5f, -192, 3, 11), Gold, 2);
        c.Part(sign.Moved(0, -201), Gold, 3);

        var wall = Rect(-84, -82, 168, 74);
        c.Edge(wall, Line, Line);
        // Rows above -68 drop one step, as the shadow of the roof on the wall.
        c.Paint(wall, (x, y) => Textures.Masonry(x, y, Marble, y < -68 ? 2 : 3, 20, 10));
        c.Slab(Rect(-90, -14, 180, 7), Marble, 4);
        c.Slab(Rect(-94, -7, 188, 7), Marble, 4);
        foreach (int x in new[] { -76, -38, 38, 76 })
            Column(c, x, -13, 66, Marble, 4);
        // The hangings are centred midway between the columns at 38 and 76.
        foreach (int x in new[] { -57, 57 })
            c.Part(Poly(-6, -74, 6, -74, 6, -36, 0, -42, -6, -36).Moved(x, 0), Gold, 2, 0.15f, 0.8f);
        House.Doorway(c, -13, Marble, 4);
        c.Slab(Rect(-14, -13, 28, 13), Fire, 2);
        // Has to follow the columns: their capitals begin at -13 - 66 - 3 = -82, and this beam,
        // from -88 to -79, lies over their top rows.
        c.Slab(Rect(-90, -88, 180, 9), Marble, 4);
        c.Part(Poly(-66, -88, 0, -122, 66, -88), Marble, 4, 0.1f, 0.9f);
        c.Slab(Poly(-48, -91, 0, -116, 48, -91), Gold, 1);
        c.Part(sign.Moved(0, -102), Gold, 3);
        return c;
    }

    /// <summary>
    /// The canvas does not grow with height, and the capital rises 3 pixels above the shaft, so
    /// leave room for both. The limits on step are those of Column.
    /// </summary>
    public static Canvas Pillar(Ramp ramp, int step, int height)
    {
        var c = Canvas.Standing(48, 104);
        c.Shadow(4, -1, 17, 5);
        Column(c, 0, 0, height, ramp, step);
        return c;
    }

    public static Canvas Tower(Ramp roof)
    {
        var c = Canvas.Standing(96, 204);
        c.Shadow(8, -6, 38, 11);
        var shaft = Drum(0, 0, 30, 10, 84);
        c.Edge(shaft, Line, Line);
        // Each course is bent to the drum's curve: at x = 0 the texture is read 30 / 3 = 10 rows
        // higher, at x = 30 not at all, so courses hang lowest in the middle. Max keeps the root
        // from a negative number at the rim.
        c.Paint(shaft, (x, y) =>
            Textures.Masonry(x, y - (int)(MathF.Sqrt(MathF.Max(0, 900 - x * x)) / 3), Stone,
                x < -18 ? 4 : x > 14 ? 2 : 3, 14, 9));
        c.Part(Arch(0, -48, 8, 20), Ink, 0);
        var cone = Poly(0, -160, 37, -94, -37, -94) | Oval(0, -94, 37, 11);
        c.Edge(cone, Line, Line);
        // Both shade borders start at the tip, (0, -160), and spread downward. At y = -100 the
        // light side ends at x = -15 and the dark side begins beyond x = 12.
        c.Paint(cone, (x, y) => Textures.Shingles(x, y, roof, x * 4 < -160 - y ? 3 : x * 5 > y + 160 ? 1 : 2));
        c.Part(Rect(-1, -184, 2, 26), Earth, 2);
        c.Part(Poly(1, -184, 22, -178, 1, -172), Gold, 3);
        return c;
    }

    public static Canvas TownWall()
    {
        // The canvas reaches 16 pixels to each side but the wall 20, so the outlines of its ends
        // fall outside and copies set side by side join up.
        var c = Canvas.Standing(32, 88);
        c.Fill(Rect(-16, 0, 32, 5), Shade);
        c.Slab(Rect(-20, -66, 40, 18), Stone, 4);
        c.Edge(Rect(-20, -48, 40, 48), Line, Line);
        c.Paint(Rect(-20, -48, 40, 48), (x, y) => Textures.Masonry(x, y, Stone, 3));
        // The pair leaves 6 pixels between its blocks and 3 at each edge of the canvas, so the gap
        // across a join is 6 as well.
        c.Slab(Rect(3, -58, 10, 11).Pair, Stone, 3);
        c.Fill(Rect(3, -58, 10, 3).Pair, Stone[5]);
        return c;
    }

    /// <summary>The way into the barrow: three great stones round a dark stair, to stand before a cliff.</summary>
    public static Canvas BarrowGate()
    {
        var c = Canvas.Standing(144, 104);
        c.Shadow(4, -2, 60, 7);
        // Steps of 7 rows, each with two dark ones, that grow lighter towards the foot: y = -10
        // gives (-10 + 34) / 10 = 2, y = -4 gives 3. The black above -26 also keeps the index from
        // going below zero.
        c.Paint(Rect(-30, -62, 60, 62), (_, y) => y < -26 ? Ink[0] : Stone[Noise.Mod(y, 7) < 2 ? 0 : (y + 34) / 10]);
        // Painted after the stair, whose sides at 30 they cover from about 25 outward.
        c.Part(Poly(24, 0, 26, -62, 44, -62, 50, -30, 52, 0).Pair, Stone, 3, 0.2f, 0.66f, 0.9f);
        var lintel = Poly(-54, -58, -50, -78, -20, -85, 34, -83, 52, -76, 56, -58, 0, -55);
        c.Part(lintel, Stone, 3, 0.2f, 0.7f, 0.9f);
        c.Form(lintel.Where((x, y) => y < -80 + Noise.Soft(x, 0, 6, 7) * 11), Leaf, 3);
        c.Fill(Stroke(0.7f, 34, -48, 40, -42, 34, -36, 41, -29, 35, -22).Pair | Ring(0, -65, 5, 5, 1.4f), Water[4]);
        return c;
    }

    /// <summary>A ring of old stone; the light inside turns.</summary>
    public static Canvas Portal(int frame)
    {
        var c = Canvas.Standing(72, 96);
        c.Shadow(3, -2, 32, 7);
        Shape outer = Arch(0, -4, 56, 74), inner = Arch(0, -4, 38, 64);
        c.Part(outer - inner, Stone, 3, 0.28f, 0.66f);
        // The inner arch is 38 wide and its top is at -68, so its curve is centred at -68 + 19 =
        // -49. Joints cross the ring from radius 19 to 28, and the lights sit 15 degrees off them,
        // halfway between two.
        for (int i = 0; i < 7; i++)
        {
            c.Fill(Limb(Polar(180 + i * 30, 19), Polar(180 + i * 30, 28), 0.6f, 0.6f).Moved(0, -49), Stone[1]);
            // The bright light steps back by one each frame: 0 and 4, then 3, then 2 and 6, then 1
            // and 5, after which frame 0 fits again.
            c.Fill(Disc(Polar(165 + i * 30, 23.5f), 1.4f).Moved(0, -49), Water[(i + frame) % Prop.Frames == 0 ? 5 : 3]);
        }
        c.Fill(Rect(19, -34, 9, 1).Pair | Rect(19, -19, 9, 1).Pair, Stone[1]);
        c.Edge(inner, Line, Line);
        c.Paint(inner, (px, py) =>
        {
            // Scaled so that off is 0 in the middle of the opening and about 1 at its edge.
            float x = (px + 0.5f) / 19, y = (py + 36.5f) / 30, off = float.Hypot(x, y);
            // The phase makes one full turn in Prop.Frames frames, so the loop closes; doubling
            // the angle gives two arms.
            float swirl = MathF.Sin(MathF.Atan2(y, x) * 2 + off * 7 - frame * MathF.Tau / Prop.Frames) * 0.5f + 0.5f;
            // Brightest in the middle: off 0 with swirl 1 gives 5.1 before the dither. In the
            // lower corners off passes 1 and the sum can turn negative, which Max holds at 1.
            return Water[Math.Max(1, (int)((1 - off) * 3.4f + swirl * 1.7f + Noise.Dither(px, py) * 0.5f))];
        });
        c.Slab(Rect(-32, -6, 64, 6), Stone, 4);
        return c;
    }

    public static Canvas Fountain(int frame)
    {
        var c = Canvas.Standing(112, 104);
        c.Shadow(5, -14, 50, 19);
        c.Part(Drum(0, 2, 46, 22, 9), Stone, 3, 0.1f, 0.8f);
        // A drum's top is centred at its y less its half depth and its height, here 2 - 22 - 9 =
        // -29; move the two together.
        c.Part(Oval(0, -29, 46, 22), Marble, 4, 0.05f, 0.92f);
        c.Part(Oval(0, -29, 39, 17), Water, 2, 0, 0.95f);
        // The water less itself moved 4 down leaves a sickle at the back, the inside of the rim.
        c.Fill(Oval(0, -29, 39, 17) - Oval(0, -25, 39, 17), Stone[2]);
        // The ripple widens from 20 to 32 and breaks up as it goes: frame 0 leaves out one column
        // in nine, frame 3 four.
        c.Fill(Ring(0, -27, 20 + frame * 4, 7 + frame * 1.6f, 1).Pattern((x, _) => Noise.Mod(x, 9) > frame),
            Water[frame < 2 ? 4 : 3]);
        c.Part(Drum(0, -23, 9, 4, 3) | Rect(-4, -54, 8, 26), Marble, 3);
        c.Part(Oval(0, -56, 18, 9).Below(-56) | Oval(0, -56, 18, 6), Marble, 4);
        c.Part(Oval(0, -56.5f, 14, 3.6f), Water, 3);
        var jet = Stroke(1.1f, 0, -57, 0, -76, 5, -80, 11, -74, 14, -60).Pair | Stroke(1.1f, 18, -54, 22, -44, 23, -28).Pair;
        // The stripes move down 2 pixels a frame and repeat after 8, so four frames bring them
        // round.
        c.Paint(jet, (_, y) => Water[Noise.Mod(y - frame * 2, 8) < 3 ? 5 : 4]);
        return c;
    }

    /// <summary>
    /// The sign must be drawn around the origin and fit a cloth 40 wide. The table comes after the
    /// arch and hides its lower end; the candles come last, to stand on the table.
    /// </summary>
    public static Canvas Altar(Ramp cloth, Ramp metal, Shape sign)
    {
        var c = Canvas.Standing(112, 112);
        c.Shadow(4, -2, 48, 6);
        c.Part(Arch(0, -26, 52, 66), Marble, 3, 0.1f, 0.86f);
        c.Slab(Arch(0, -28, 40, 58), cloth, 1);
        c.Part(sign.Moved(0, -62), metal, 3);
        c.Slab(Rect(-40, -22, 80, 22), Marble, 3);
        c.Slab(Rect(-44, -36, 88, 15), Marble, 4);
        c.Slab(Poly(-14, -36, 14, -36, 14, -10, 0, -4, -14, -10), cloth, 2);
        c.Fill(Stroke(0.7f, -12, -12, 0, -7, 12, -12), metal[3]);
        foreach (int x in new[] { -35, -25, 25, 35 })
            Hearths.Candle(c, x, -28);
        return c;
    }

    public static Canvas Tomb()
    {
        var c = Canvas.Standing(80, 56);
        c.Shadow(4, -2, 34, 6);
        c.Slab(Rect(-27, -16, 54, 16), Stone, 2);
        c.Fill(Many(4, i => Arch(i * 12 - 18, -3, 7, 9)), Stone[1]);
        c.Slab(Poly(-30, -32, -14, -37, 30, -33, 30, -18, -14, -14, -30, -19), Stone, 3);
        c.Form(Stroke(1.4f, -22, -25.5f, 22, -25.5f) | Stroke(1.3f, -12, -31, -12, -20), Stone, 4);
        return c;
    }

    public static Canvas Crystals()
    {
        var c = Canvas.Standing(48, 52);
        c.Shadow(1, -2, 14, 4);
        // Turned before it is moved, so each crystal leans about its own foot. The float division
        // then shifts the foot the way it leans, -3.2 for -32.
        foreach (var (angle, length) in new[] { (-32, 22), (30, 25), (-3, 35), (62, 14) })
            c.Part(Poly(-3, 0, -5, 7 - length, 0, -length, 5, 7 - length, 3, 0).Turned(angle).Moved(angle / 10f, -1),
                Water, 3, 0.4f, 0.62f);
        return c;
    }

    public static Canvas Bones()
    {
        var c = Canvas.Standing(40, 32, 10);
        c.Part((Stroke(1, -6, 0, 6, 0) | Disc(6.5f, -1, 1.6f).Pair | Disc(6.5f, 1.2f, 1.6f).Pair).Turned(-25).Moved(7, 0),
            Marble, 3);
        c.Part(Disc(-7, -9, 5.4f) | Rect(-10, -6, 6, 5), Marble, 4);
        c.Grid(-11, -10, Ink, ".00..00", ".00..00", "...00", "", "..2.2");
        return c;
    }

    public static Canvas Urn()
    {
        var c = Canvas.Standing(40, 48);
        var belly = Oval(0, -15, 10, 10);
        c.Shadow(3, -1, 11, 3);
        c.Part(Ring(8, -23, 5, 5, 1.6f).Pair, Skin, 1);
        c.Part(belly | Poly(-7, -10, 7, -10, 4, 0, -4, 0) | Rect(-4, -29, 8, 6), Skin, 1, 0.26f, 0.62f);
        // A zigzag of period 6: y is -14 at x = 0 and -17 at x = 3.
        c.Fill(belly.Pattern((x, y) => y == Math.Abs(Noise.Mod(x, 6) - 3) - 17), Earth[4]);
        c.Part(Oval(0, -29, 6.4f, 2.6f), Skin, 2);
        c.Fill(Oval(0, -29, 4, 1.2f), Line);
        return c;
    }

    public static Canvas Hoard()
    {
        var c = Canvas.Standing(80, 60);
        var heap = Oval(0, -5, 30, 6) | Poly(-26, -7, -6, -26, 3, -27, 26, -7);
        c.Part(heap, Gold, 3, 0.2f, 0.66f);
        c.Fill(heap.Pattern((x, y) => Noise.Mod(y, 3) == 0 && Noise.Hash(Noise.Div(x + y, 3), y, 4) > 0.55f), Gold[1]);
        return c.Draw(Drawings.Paint("crown", 0.6f), -1, -30).Draw(Drawings.Paint("gem", 0.45f), 13, -8)
            .Draw(Drawings.Paint("coins", 0.6f), -24, -6);
    }

    public static Canvas Portcullis()
    {
        var c = Canvas.Standing(72, 72);
        // Bars start at -28.5 and the last ends at 25.5 + 3 = 28.5, so the grating is centred.
        c.Slab(Many(7, i => Rect(i * 9 - 28.5f, -54, 3, 54)), Steel, 2);
        c.Slab(Rect(-32, -46, 64, 3) | Rect(-32, -18, 64, 3), Steel, 3);
        return c;
    }

    /// <summary>
    /// Foot is the y of the lower edge. The base and the capital are laid over the ends of the
    /// shaft, so they come after it.
    /// </summary>
    static void Column(Canvas c, int x, int foot, int height, Ramp ramp, int step)
    {
        var shaft = Rect(x - 7, foot - height, 14, height);
        c.Edge(shaft, Line, Line);
        // The switch applies to the offset alone and its result is added to step. Step 4 gives 5
        // near the left edge, 4 on the plain face, 3 in the grooves and 2 at the right, so the
        // ramp must hold step - 2 to step + 1.
        c.Paint(shaft, (px, _) => ramp[step + (px - x) switch { -6 or -5 => 1, -3 or 1 or 3 or 4 => -1, > 4 => -2, _ => 0 }]);
        c.Slab(Rect(x - 10, foot - 7, 20, 7), ramp, step);
        c.Slab(Rect(x - 9, foot - height + 3, 18, 4), ramp, step - 1);
        c.Slab(Rect(x - 11, foot - height - 3, 22, 7), ramp, step);
    }
}
