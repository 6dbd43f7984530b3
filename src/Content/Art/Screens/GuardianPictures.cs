/*
 * Paints the four guardians in two states, with a night sky to go with them. Bird, Tiger, Dragon
 * and Turtle draw the awake forms onto a canvas they are given, laying parts from back to front so
 * that later ones hide the joints of earlier ones. Stars draws the sleeping forms from lists of
 * points given in Pictures. The figures use coordinates around a central origin, while NightSky
 * counts from the top left corner.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The four guardians of the sky: as figures of stars while they sleep, and in the flesh once they are awake.</summary>
static class GuardianPictures
{
    /// <summary>
    /// Changes only the size of the canvases. The figures have fixed coordinates within about 36 of
    /// the centre, so a smaller value would crop them and not shrink them.
    /// </summary>
    public const int Size = 72;

    /// <summary>
    /// Each star list is a run of x and y pairs. The first list of a figure is its main line and
    /// the rest are limbs that branch off it; tracing a closed outline means repeating a point, as
    /// the second figure ends on its first point, -16, -24.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/guardian_sky.png"] = NightSky,
        ["Image/guardian_1.png"] = () => Canvas.Centred(Size, Size, Bird),
        ["Image/guardian_2.png"] = () => Canvas.Centred(Size, Size, Tiger),
        ["Image/guardian_3.png"] = () => Canvas.Centred(Size, Size, Dragon),
        ["Image/guardian_4.png"] = () => Canvas.Centred(Size, Size, Turtle),
        ["Image/guardian_stars_1.png"] = () => Stars(
            [0, -20, 0, -4, -10, -8, -20, -16, -27, -27, -24, -8, -10, 2, 0, 8, 10, 2, 24, -8, 27, -27, 20, -16, 10, -8, 0, -4],
            [0, 8, -6, 28], [0, 8, 7, 27]),
        ["Image/guardian_stars_2.png"] = () => Stars(
            [-16, -24, -9, -14, 9, -14, 16, -24, 20, -4, 8, 10, -8, 10, -20, -4, -16, -24],
            [-8, 10, -14, 28], [8, 10, 14, 28]),
        ["Image/guardian_stars_3.png"] = () => Stars(
            [24, -14, 10, -20, -2, -24, -16, -16, -12, -2, 8, 4, 16, 14, 6, 26, -12, 24, -26, 28],
            [10, -20, 14, -31], [-2, -24, -12, -32]),
        ["Image/guardian_stars_4.png"] = () => Stars(
            [27, -10, 18, -2, 12, -14, -4, -20, -20, -10, -25, 8, 14, 10, 18, -2],
            [-20, 9, -22, 24], [10, 10, 13, 24], [-25, 8, -31, -2]),
    };

    /// <summary>Darker above, with a scatter of small stars.</summary>
    static Canvas NightSky()
    {
        var sky = new Canvas(Size, Size);
        sky.Paint(sky.All, (x, y) =>
        {
            // The second hash uses another seed, so a star's colour doesn't depend on the value
            // that made it a star.
            if (Noise.Hash(x, y, 5) > 0.988f)
                return Noise.Hash(x, y, 6) > 0.5f ? Sky[3] : Ink[6];
            // The threshold is -0.4 in the top row and about 0.88 in the last, and it passes zero
            // near row 22. For dither values from zero up, the sky above that is all dark, and the
            // lighter blue thickens below.
            return Noise.Dither(x, y) < y / (float)Size * 1.3f - 0.4f ? Sky[1] : Sky[0];
        });
        return sky;
    }

    static Canvas Stars(params float[][] lines) => Canvas.Centred(Size, Size, c =>
    {
        // All lines are drawn before any star, so no line crosses a star, even where a limb starts
        // at a point of the main line.
        foreach (float[] line in lines)
            c.Fill(Stroke(0.5f, line).Moved(0.5f, 0.5f), Sky[2]);
        foreach (float[] line in lines)
        {
            // Steps through the pairs, so every list needs an even length or the last read runs
            // past its end. As i counts numbers and not stars, every third star is large and every
            // second one white: the first is large and white, the second small and gold, the
            // fourth large and gold.
            for (int i = 0; i < line.Length; i += 2)
                c.Fill(Star(line[i] + 0.5f, line[i + 1] + 0.5f, 4, i % 6 == 0 ? 4 : 2.6f, 1.2f), i % 4 == 0 ? White : Gold[4]);
        }
    });

    public static void Bird(Canvas c)
    {
        // The outer tail plumes come first and the middle one last, so the middle one lies on top.
        foreach (var (x, ramp) in new[] { (16, Fire), (8, Gold), (0, Fire) })
        {
            c.Part(Taper(2.4f, 1.6f, 0, 8, x * 0.3f, 16, x * 0.9f, 22, x, 28).Pair, ramp, 3);
            c.Part(Drop(x, 31 - x * 0.1f, 3).Pair, Gold, 3);
        }
        // The longest row goes first and each shorter row covers its roots; the body, drawn
        // afterwards, hides where the wings join.
        Feathers(6, 31, 3.4f, Fire, 2);
        Feathers(5, 23, 3.6f, Fire, 3);
        Feathers(4, 15, 3.6f, Gold, 3);
        c.Part(Taper(6.4f, 4, 0, 5, 0, -8, 1, -14), Fire, 3);
        c.Form(Taper(4, 2, 0, 6, 0, -6), Gold, 3);
        c.Part(Taper(1.2f, 0.5f, -1, -20, -5, -25, -9, -25) | Taper(1.2f, 0.5f, 0, -21, -2, -28, -6, -31)
            | Taper(1.2f, 0.5f, 1, -21, 3, -28, 1, -33), Gold, 3);
        c.Part(Disc(1, -17, 5.6f), Fire, 3);
        c.Part(Poly(5, -20, 12, -16, 5, -14), Gold, 3);
        c.Fill(Rect(3, -19, 2, 2), Line);
        c.Dot(3, -19, White);

        // A row of the wings, its outermost and longest feather on top.
        void Feathers(int count, float length, float width, Ramp ramp, int step)
        {
            for (int i = count - 1; i >= 0; i--)
            {
                // Angles are in degrees. In the row of six with length 31, feather 0 points to -62
                // at full length, and feather 5 to 23 at half length, 15.5.
                var tip = Polar(i * 17 - 62, length * (1 - i * 0.1f));
                c.Part(Taper(2, width, 6, -2, 6 + tip.X * 0.5f, -2 + tip.Y * 0.5f, 4 + tip.X, tip.Y - 2).Pair, ramp, step);
            }
        }
    }

    public static void Tiger(Canvas c)
    {
        c.Part(Taper(3, 2.4f, 16, 20, 27, 16, 29, 4, 24, -4), Marble, 4);
        c.Fill(Rect(20, 5, 12, 2.4f) | Rect(20, 11, 12, 2.4f) | Disc(24, -4, 2.6f), Ink[1]);
        c.Part(Oval(0, 14, 21, 14), Marble, 4);
        c.Fill((Poly(21, 6, 11, 9, 21, 10) | Poly(22, 13, 12, 16, 21, 18)).Pair, Ink[1]);
        c.Part(Taper(6, 5, 9, 12, 11, 28).Pair, Marble, 5);
        c.Part(Oval(11.5f, 30, 7, 4.4f).Pair, Marble, 5);
        var marks = Rect(9, 29, 1, 4) | Rect(13, 29, 1, 4) | Poly(17, 15, 9, 17, 17, 18) | Poly(17, 21, 10, 22, 17, 24);
        c.Fill(marks.Pair, Ink[1]);
        c.Part(Disc(15, -24, 6).Pair, Marble, 4);
        c.Fill(Disc(15, -24, 3).Pair, Fire[4]);
        // The outline starts at x -0.1 and not at 0, so the two halves of the face overlap a
        // little and leave no seam down the middle. It is painted after the ears to cover their
        // inner edges.
        c.Part(Poly(-0.1f, -27, 13, -25, 20, -12, 24, -4, 17, 3, 8, 10, -0.1f, 10).Pair, Marble, 5, 0.1f, 0.8f);
        var stripes = Rect(-1.5f, -27, 3, 11) | Rect(-6, -24, 12, 2) | Rect(-4.5f, -20, 9, 2)
            | (Poly(22, -9, 12, -5, 22, -5) | Poly(23, -2, 13, -1, 19, 2) | Poly(17, -18, 11, -13, 18, -15)).Pair;
        c.Fill(stripes, Ink[1]);
        // The dark shape is slightly larger than the eye painted over it next, which leaves a rim
        // around the eye.
        c.Fill(Poly(4, -10, 13, -14, 12, -8, 6, -7).Pair, Ink[1]);
        c.Fill(Poly(6, -9.5f, 11.5f, -12, 11, -9, 7, -8).Pair, Water[4]);
        c.Fill(Rect(8, -12, 1.6f, 4).Pair, Line);
        c.Fill(Oval(5, 3, 5, 3.6f).Pair, White);
        c.Fill(Poly(-4, -2, 4, -2, 0, 2.4f), Fire[3]);
        c.Fill(Stroke(0.6f, 0, 2, 0, 5, 4, 7).Pair, Ink[1]);
        c.Fill(Rect(2.4f, 6.4f, 1.4f, 3).Pair, White);
    }

    public static void Dragon(Canvas c)
    {
        // One tapering curve from the thin tail at the lower left to the thick neck. It is kept as
        // a shape because the belly is cut from it.
        var body = Taper(2, 8, -25, 27, -12, 28, 4, 28, 15, 20, 8, 8, -8, 4, -17, -6, -12, -18, 2, -20);
        // The mane runs along the back.
        c.Part(Poly(15, 29, 25, 27, 22, 20, 29, 15, 21, 10, 22, 2, 10, 3, 5, -5, -2, -2, 8, 8, 15, 18)
            | Poly(-21, 2, -29, 0, -24, -6, -31, -12, -23, -15, -24, -24, -15, -21, -9, -30, -4, -24, -10, -12, -16, -4)
            | Poly(-22, 25, -34, 18, -31, 26, -35, 31, -28, 30, -24, 34, -20, 29), Cream, 4);
        c.Part(body, Sky, 3, 0.3f, 0.7f);
        // Intersecting with the body keeps the pale belly inside the dragon's outline wherever the
        // two curves drift apart.
        var belly = body & Taper(2, 4, -10, 31, 3, 32, 9, 21, 4, 12, -12, 9, -11, -4, -7, -12, 2, -14);
        c.Fill(belly, Cream[4]);
        // Marks every seventh pixel of a row, moved two pixels along with each row, which gives
        // slanting scales. C# remainders can be negative left of the origin, but a test for zero
        // works there too.
        c.Fill(belly.Pattern((x, y) => (x + y * 2) % 7 == 0), Cream[2]);
        c.Part(Taper(3, 2, 12, 12, 20, 7, 25, 11), Sky, 3);
        c.Fill(Poly(23, 10, 30, 8, 26, 13) | Poly(23, 12, 30, 14, 24, 16) | Poly(21, 12, 24, 19, 20, 15), White);
        // The horns are drawn before the head, so that it covers their roots.
        c.Part(Taper(2.4f, 1, 2, -24, -2, -30, -9, -34) | Taper(2, 1, 8, -25, 7, -31, 2, -35), Gold, 3);
        c.Part(Poly(0, -28, 12, -28, 18, -24, 28, -24, 31, -19, 28, -14, 14, -13, 24, -8, 20, -4, 8, -5, -2, -10), Sky, 3);
        c.Fill(Poly(17, -13, 20, -14, 18.5f, -9) | Poly(23, -14, 26, -15, 24.5f, -10), White);
        c.Part(Taper(0.8f, 0.5f, 28, -20, 33, -14, 31, -7), Cream, 5);
        c.Fill(Rect(12, -24, 4, 3), Gold[4]);
        c.Fill(Rect(14, -24, 1, 3), Line);
        c.Fill(Stroke(0.6f, 11, -26, 17, -24), Sky[0]);
        c.Dot(28, -21, Line);
    }

    /// <summary>
    /// Drawn from back to front: the snake, the far legs in a darker green, the near legs, the neck
    /// and head, and then the shell, which hides where they all join.
    /// </summary>
    public static void Turtle(Canvas c)
    {
        // The snake that has always lain on its back.
        c.Part(Taper(1, 2.6f, -33, 20, -30, 10, -31, 0, -27, -10, -29, -20, -24, -27) | Oval(-21, -28, 5, 3.4f), Berry, 3);
        c.Fill(Rect(-20, -30, 1, 2), Gold[4]);
        c.Fill(Stroke(0.5f, -16, -27, -12, -28), Fire[3]);
        c.Part(Limb(-9, 16, -8, 27, 5, 5) | Limb(6, 16, 7, 27, 5, 5), Leaf, 2);
        c.Part(Limb(-20, 14, -22, 27, 6, 6) | Limb(14, 14, 18, 27, 6, 6), Leaf, 3);
        c.Fill(Many(3, i => Rect(-27 + i * 4, 30, 2, 3) | Rect(14 + i * 4, 30, 2, 3)), Cream[4]);
        c.Part(Limb(15, 6, 24, -6, 6, 5) | Oval(27, -10, 8, 6.4f), Leaf, 4);
        // An oval centred on y 14 and cut off there, which leaves a dome with its top at -24. The
        // plates below depend on the same centre.
        var shell = Oval(-4, 14, 27, 38).Above(14);
        c.Part(shell, Slate, 2, 0.26f, 0.7f);
        for (int row = 0; row < 4; row++)
        {
            for (int i = -2; i < 3; i++)
            {
                // Plates stand 13 apart, and odd rows move half of that, 6.5, to sit between their
                // neighbours: row 1 with i 0 is centred on 2.5, -6. Clipping to an oval two pixels
                // smaller than the shell leaves a plain rim around them.
                var plate = Hexagon(i * 13 + row % 2 * 6.5f - 4, 5 - row * 11, 6.2f) & Oval(-4, 14, 25, 36).Above(13);
                c.Form(plate, Water, 2 - row % 2, 0.3f, 0.72f);
            }
        }
        c.Part(Taper(3, 3, -30, 15, 22, 15), Slate, 3);
        c.Fill(Rect(28, -13, 2, 3), Line);
        c.Dot(28, -13, White);
        c.Fill(Stroke(0.6f, 25, -15, 32, -14), Leaf[1]);
        c.Fill(Stroke(0.5f, 29, -7, 34, -8), Line);
    }

    /// <summary>
    /// Corners lie at 30, 90, 150 degrees and so on, which puts a point at the top and bottom and
    /// upright sides left and right. With radius 6.2 it is 12.4 high but only about 10.7 wide, so
    /// the turtle's plates, 13 apart, keep a gap. SelectMany flattens the corners into the run of x
    /// and y values that Poly takes.
    /// </summary>
    public static Shape Hexagon(float x, float y, float radius) =>
        Poly([.. Enumerable.Range(0, 6).Select(i => Polar(i * 60 + 30, radius)).SelectMany(at => new[] { x + at.X, y + at.Y })]);
}
