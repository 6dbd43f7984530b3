/*
 * Draws temple furniture, floor pieces and one temple exterior, each on a new canvas that is
 * painted from back to front and returned. The x coordinate is 0 at the middle and y becomes more
 * negative with height. Later calls cover earlier ones, so the order of the statements decides
 * what stands in front. The methods don't depend on each other and keep no state; movement comes
 * only from the frame argument. Flames, lilies and the doorway are borrowed from Hearths, Plants
 * and House.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>
/// What only the temples have: the sun's is a bright hall of benches, the moon's a dark round for watching the sky.
/// </summary>
static class Shrines
{
    /// <summary>Seen from behind, as it faces the altar.</summary>
    public static Canvas Pew()
    {
        var c = Canvas.Standing(104, 48);
        c.Fill(Rect(-38, -6, 84, 9), Shade);
        c.Slab(Rect(-40, -25, 80, 13), Fire, 2);
        // Seven slats start at x -34.5 and step by 11 to 31.5; being 3 wide, the last ends at
        // 34.5, so the row is centred.
        c.Slab(Many(7, i => Rect(i * 11 - 34.5f, -19, 3, 12)) | Rect(-40, -10, 80, 3), Earth, 3);
        c.Slab(Rect(-40, -20, 80, 4), Earth, 4);
        c.Part((Rect(38, -26, 5, 26) | Disc(40.5f, -27, 3.4f)).Pair, Earth, 3);
        return c;
    }

    public static Canvas Candelabra(Ramp metal, int frame)
    {
        var c = Canvas.Standing(48, 68);
        c.Shadow(2, -1, 9, 3);
        c.Part(Oval(0, -2, 7, 2.6f) | Rect(-1, -36, 2, 34) | Disc(0, -14, 2.4f) | Ring(0, -32, 11, 10, 2).Below(-32), metal, 3);
        // The middle candle spans y -45 to -36, where the stem begins, and the outer two end at
        // -32, on the ring's arms. Adding index to the frame keeps the three flames from showing
        // the same frame at once.
        foreach (var (index, x) in new[] { -10, 0, 10 }.Index())
        {
            int top = x == 0 ? -45 : -41;
            c.Slab(Rect(x - 2, top, 4, 9), Cream, 4);
            Hearths.Flames(c, x, top - 1, 2.8f, frame + index);
        }
        return c;
    }

    public static Canvas Sunflowers()
    {
        var c = Canvas.Standing(48, 68);
        c.Shadow(2, -1, 10, 3);
        foreach (var (x, y) in new[] { (1, -47), (-9, -35), (9, -31) })
        {
            c.Part(Stroke(0.9f, 0, -14, x, y) | Oval(x * 0.7f, -21, 4, 2), Leaf, 3);
            c.Part(Star(x, y, 9, 8, 5), Gold, 3);
            c.Form(Disc(x, y, 3.2f), Earth, 1);
        }
        // The pot follows the flowers because the stems start at y -14, inside it, and their ends
        // must be covered.
        c.Part(Oval(0, -8, 8, 8) | Rect(-6, -17, 12, 4), Sky, 3);
        return c;
    }

    public static Canvas Lectern()
    {
        var c = Canvas.Standing(40, 52);
        c.Shadow(2, -1, 10, 3);
        c.Slab(Rect(-3, -22, 6, 20) | Rect(-8, -4, 16, 4), Earth, 2);
        c.Slab(Rect(-13, -33, 26, 14), Earth, 3);
        c.Slab(Poly(0.5f, -33, 4, -35, 11, -35, 11, -23, 4, -23, 0.5f, -21).Pair, Cream, 4);
        c.Fill(Many(3, i => Rect(3, i * 3 - 32, 6, 1)).Pair, Earth[3]);
        c.Fill(Rect(-1, -33, 2, 16), Fire[2]);
        return c;
    }

    public static Canvas SunMosaic()
    {
        var c = Canvas.Standing(128, 128, 0);
        // Layers are described around 0, 0 and raised by 64, half the canvas height, so the
        // largest disc spans y -127 to -1.
        Shape Laid(Shape shape) => shape.Moved(0, -64);
        c.Fill(Laid(Disc(0, 0, 63)), Gold[2]);
        c.Fill(Laid(Disc(0, 0, 60)), Fire[1]);
        c.Fill(Laid(Disc(0, 0, 54)), Cream[4]);
        // Eight points are 45 degrees apart, so 22.5 puts these midway between the points of the
        // longer star laid on top.
        c.Fill(Laid(Star(0, 0, 8, 46, 22).Turned(22.5f)), Fire[4]);
        c.Fill(Laid(Star(0, 0, 8, 54, 22)), Gold[3]);
        c.Fill(Laid(Disc(0, 0, 22)), Gold[2]);
        c.Fill(Laid(Disc(0, 0, 19)), Gold[4]);
        // Tile joints: horizontal ones four rows apart, upright ones four columns apart and
        // shifted by two from one band to the next. Painted limits them to what is already drawn,
        // so this must come after the fills.
        c.Glaze(c.Painted.Pattern((x, y) => Noise.Mod(y, 4) == 0 || Noise.Mod(x + Noise.Div(y, 4) * 2, 4) == 0),
            Faded(Line, 0.08f));
        return c;
    }

    /// <summary>What a window throws on the floor below it.</summary>
    public static Canvas Daylight()
    {
        var c = Canvas.Standing(96, 64, 0);
        // The patch's centre line runs from x 0 at y -58 to x 16 at y -8, a slope of 0.32. Leaving
        // out pixels within 1 of that line, and within 1 of y -34, forms the slanted shadow of the
        // window's bars.
        c.Fill(Poly(-10, -58, 10, -58, 28, -8, 4, -8).Where((x, y) =>
            MathF.Abs(x - (y + 58) * 0.32f) > 1 && MathF.Abs(y + 34) > 1),
            Faded(Gold[4], 0.42f));
        return c;
    }

    public static Canvas MoonPool(int frame)
    {
        var c = Canvas.Standing(144, 96);
        c.Part(Drum(0, 0, 62, 36, 6), Marble, 2, 0.1f, 0.8f);
        c.Part(Oval(0, -42, 62, 36), Marble, 3, 0.05f, 0.92f);
        var water = Oval(0, -42, 55, 30);
        c.Part(water, Sky, 1, 0, 2);
        // Taking away the same oval moved down by 5 leaves a dark band along the far edge only,
        // under the rim.
        c.Fill(water - water.Moved(0, 5), Sky[0]);
        // The hash ignores the frame, so the stars keep their places; adding the frame to x puts
        // each one out at its own moment.
        c.Fill(water.Pattern((x, y) => Noise.Hash(x, y, 9) > 0.992f && Noise.Mod(x + frame, Prop.Frames) > 0), Sky[4]);
        // The ripple widens and breaks up together: at frame 0 it is 24 by 14 with eight of nine
        // columns drawn, at frame 1 it is 30 by 17 with seven.
        c.Fill(Ring(0, -40, 24 + frame * 6, 14 + frame * 3, 1).Pattern((x, _) => Noise.Mod(x, 9) > frame), Sky[2]);
        var moon = Crescent(0, -40, 15);
        // Each row looks up the crescent up to one pixel aside, which makes the reflection waver;
        // the sine returns to its start after Prop.Frames frames.
        c.Fill(water.Where((x, y) => moon.Contains(x + MathF.Sin(y * 0.8f + frame * MathF.Tau / Prop.Frames), y)), Water[5]);
        return c.Draw(Plants.Lily(), -36, -26).Draw(Plants.Lily(), 34, -34);
    }

    public static Canvas Telescope()
    {
        var c = Canvas.Standing(72, 76);
        c.Shadow(3, -2, 17, 4);
        c.Part(Stroke(1.3f, 0, -28, 13, -1).Pair | Stroke(1.3f, 0, -28, 1, -5), Earth, 3);
        // The tube is laid out level, its sections overlapping by 1 so no gap shows, then turned
        // and raised to the stand. The lens below needs the same turn and move to stay on its end.
        foreach (var (from, to, radius, ramp) in new[] { (-24, -12, 2f, Gold), (-13, 14, 4.4f, Marble), (13, 25, 6f, Gold) })
            c.Part(Rect(from, -radius, to - from, radius * 2).Turned(-32).Moved(0, -37), ramp, 3);
        c.Part(Oval(25, 0, 2.4f, 5.4f).Turned(-32).Moved(0, -37), Water, 4);
        c.Part(Disc(0, -31, 3), Gold, 2);
        return c;
    }

    public static Canvas Cushion()
    {
        var c = Canvas.Standing(32, 32, 0);
        c.Shadow(2, -10, 13, 6);
        c.Part(Poly(-0.1f, -22, 11, -23, 10, -15, 12, -7, -0.1f, -8).Pair, Berry, 3, 0.2f, 0.7f);
        c.Fill((Disc(11, -23, 1.6f) | Disc(12, -7, 1.6f)).Pair | Disc(0, -15, 1.4f), Gold[3]);
        return c;
    }

    /// <summary>The moon's house: a round tower of dark stone between two low wings.</summary>
    public static Canvas MoonTemple()
    {
        var c = Canvas.Standing(240, 232);
        // Outlines a shape and then fills it pixel by pixel from the given surface function.
        void Lay(Shape shape, Func<int, int, uint> surface)
        {
            c.Edge(shape, Line, Line);
            c.Paint(shape, surface);
        }

        c.Fill(Poly(-90, 0, 92, -84, 108, -66, 108, 5, -84, 5), Shade);
        Lay(Rect(-90, -58, 180, 56), (x, y) => Textures.Masonry(x, y, Stone, y < -48 ? 2 : 3));
        Lay(Poly(-96, -54, -80, -104, 80, -104, 96, -54), (x, y) => Textures.Shingles(x, y, Berry, 2));
        // 2116 is 46 squared, the tower's radius, so the courses sag by 7 pixels at the centre and
        // by none at the sides, as on a round wall. Max keeps the root valid beyond the radius.
        Lay(Drum(0, 0, 46, 8, 116), (x, y) =>
            Textures.Masonry(x, y - (int)(MathF.Sqrt(MathF.Max(0, 2116 - x * x)) / 6), Stone,
                x < -30 ? 4 : x > 26 ? 2 : 3, 14, 9));
        c.Part(Drum(0, -110, 50, 9, 4), Marble, 4);
        // The shade limits close in towards the tip at y -200. At y -124 the light side ends near
        // x -25 and the dark one starts past 19; at y -180 they are near -7 and 5.
        Lay(Poly(0, -200, 53, -124, -53, -124) | Oval(0, -124, 53, 9), (x, y) =>
            Textures.Shingles(x, y, Sky, x * 3 < -200 - y ? 3 : x * 4 > y + 200 ? 1 : 2));
        c.Part(Many(5, i => Star(i * 17 - 34, Math.Abs(i - 2) * 15 - 162, 4, 5.5f, 1.7f)), Gold, 4);
        c.Part(Disc(0, -204, 8), Frost, 4);
        foreach (var (x, y, radius) in new[] { (0, -86, 16), (-68, -30, 10), (68, -30, 10) })
        {
            c.Part(Disc(x, y, radius + 3), Marble, 4);
            c.Part(Disc(x, y, radius), Sky, 1, 0, 2);
            c.Fill(x == 0 ? Crescent(x, y, 11) : Star(x, y, 4, 8, 2.4f), Water[5]);
        }
        House.Doorway(c, -6, Marble, 4);
        c.Slab(Rect(-32, -6, 64, 6), Marble, 3);
        return c;
    }
}
