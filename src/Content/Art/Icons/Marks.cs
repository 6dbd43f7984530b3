/*
 * Draws plain signs, faces and weather. The faces go through Mood, which paints a disc and then
 * the features in the line colour. The weather with a cloud goes through Cloud, which paints the
 * cloud and then what falls from it. Anything in a further colour, such as a tear or a tongue, has
 * to be added after the helper returns, or the disc would cover it.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Signs that say one thing: markers, weather and moods.</summary>
[IconDrawings]
static class Marks
{
    /// <summary>
    /// Stroke and dot are joined into one shape, so they are shaded as a single part.
    /// </summary>
    public static void Exclaim(Canvas c) => c.Part(Limb(0, -10, 0, 2, 4, 2.2f) | Disc(0, 11, 3.2f), Gold, 3);

    public static void Ask(Canvas c) =>
        c.Part(Stroke(2.6f, -6, -7, -3, -11, 3, -11, 6, -7, 5, -3, 0, 0, 0, 3) | Disc(0, 11, 3), Gold, 3);

    public static void Check(Canvas c) => c.Part(Stroke(3.2f, -10, 1, -3, 8, 10, -8), Leaf, 4);

    public static void Spot(Canvas c) => c.Part(Disc(0, 0, 10), Gold, 3);

    public static void Pointer(Canvas c) => c.Part(Poly(0, -13, 11, 12, 0, 6, -11, 12), Gold, 3);

    public static void Gate(Canvas c)
    {
        c.Part(Arch(0, 13, 24, 26), Stone, 4);
        // Both arches stand on y 13, so the opening reaches the ground; 13 of the 24 width leaves
        // 5.5 of stone on either side.
        c.Part(Arch(0, 13, 13, 20), Water, 3);
    }

    public static void Talk(Canvas c)
    {
        c.Part(Oval(0, -2, 14, 10) | Poly(-7, 4, 1, 6, -8, 13), Cream, 5, 0.1f, 0.8f);
        // The dots fall at x -6, 0 and 6, evenly about the middle of the bubble.
        c.Fill(Many(3, i => Disc(i * 6 - 6, -2, 2)), Earth[1]);
    }

    public static void Male(Canvas c) =>
        c.Part(Ring(-4, 4, 9, 9, 3.6f) | Stroke(1.8f, 2, -2, 10, -10) | Stroke(1.8f, 3, -11, 11, -11, 11, -3), Sky, 3);

    public static void Female(Canvas c) => c.Part(Ring(0, -5, 9, 9, 3.6f) | Rect(-2, 3, 4, 11) | Rect(-6, 7, 12, 3.6f), Berry, 3);

    public static void Love(Canvas c) => c.Part(Heart(0, 0, 12), Fire, 2, 0.3f, 0.7f);

    public static void GoldStar(Canvas c) => c.Part(Star(0, 1, 5, 14.5f, 7), Gold, 3, 0.3f, 0.66f);

    public static void Note(Canvas c) =>
        c.Part(Oval(-7, 8, 4.6f, 3.6f) | Oval(7, 5, 4.6f, 3.6f) | Stroke(1.4f, -4, 8, -4, -8, 10, -11, 10, 5)
            | Stroke(2, -3, -7, 9, -10), Water, 3);

    public static void Sweat(Canvas c) => c.Part(Drop(0, 4, 8.5f), Water, 3, 0.3f, 0.7f);

    public static void Sleep(Canvas c) =>
        c.Part(Stroke(1.6f, -12, 0, -2, 0, -12, 11, -2, 11) | Stroke(1.4f, 4, -11, 12, -11, 4, -3, 12, -3), Sky, 3);

    public static void Idea(Canvas c)
    {
        c.Part(Star(-2, 2, 4, 13, 4), Gold, 3);
        c.Part(Star(9, -9, 4, 6, 2), Gold, 4);
    }

    /// <summary>
    /// Below(3) keeps the lower half of the oval, an open mouth with a straight upper edge.
    /// </summary>
    public static void Smile(Canvas c) => Mood(c, Gold, Oval(4.5f, -3, 1.6f, 2.6f).Pair | Oval(0, 3, 7, 6).Below(3));

    public static void Frown(Canvas c)
    {
        // Above(8) keeps the top of the ring, an arc that bends downwards at its ends.
        Mood(c, Gold, Oval(4.5f, -3, 1.6f, 2.4f).Pair | Ring(0, 9, 6, 5, 1.8f).Above(8));
        c.Fill(Drop(8, 4, 2.6f), Water[3]);
    }

    public static void Anger(Canvas c) =>
        Mood(c, Fire, Stroke(1.2f, 2, -2, 8, -6).Pair | Disc(5, 0, 1.6f).Pair | Rect(-4, 5, 8, 2.4f));

    public static void Shock(Canvas c) => Mood(c, Gold, Disc(5, -4, 2.2f).Pair | Oval(0, 5, 3, 4));

    public static void Wink(Canvas c) =>
        Mood(c, Gold, Oval(-4.5f, -3, 1.6f, 2.6f) | Stroke(1, 2.5f, -3, 7.5f, -3) | Oval(0, 3, 6, 5).Below(3));

    public static void Kiss(Canvas c)
    {
        Mood(c, Gold, Stroke(1, 2.5f, -3, 5, -5, 7.5f, -3).Pair | Disc(-1, 5, 2));
        // Reaches past the edge of the face, so it is painted on top as a part of its own.
        c.Part(Heart(9, 7, 5), Fire, 2);
    }

    public static void Blush(Canvas c)
    {
        Mood(c, Gold, Oval(4.5f, -3, 1.6f, 2).Pair | Rect(-2, 6, 4, 2));
        c.Fill(Oval(7, 3, 3.4f, 2.2f).Pair, Fire[3]);
    }

    public static void Tease(Canvas c)
    {
        Mood(c, Gold, Stroke(1, 7, -6, 3, -4, 7, -2).Pair | Rect(-6, 3, 12, 2));
        // The mouth spans y 3 to 5, and the tongue is cut at 5 so that it hangs from its lower
        // edge.
        c.Fill(Oval(0, 5, 3.6f, 6).Below(5), Fire[2]);
    }

    public static void Shrug(Canvas c)
    {
        // The mouth is left out of the mirroring, or its slant would turn into a cross.
        Mood(c, Gold, Disc(4.5f, -3, 1.7f).Pair | Stroke(1, -4, 6, 4, 4));
        c.Part(Oval(11, 9, 4, 2.4f).Pair, Gold, 4);
    }

    public static void Bored(Canvas c) => Mood(c, Gold, Rect(2, -4, 6, 2).Pair | Disc(6, -2, 1.6f).Pair | Rect(-5, 5, 10, 2));

    public static void Sulk(Canvas c) => Mood(c, Gold, Stroke(1, 2.5f, -2, 7.5f, -4).Pair | Stroke(1, -4, 7, 0, 4, 4, 7));

    public static void Greeting(Canvas c) =>
        Mood(c, Gold, Stroke(1, 2.5f, 1, 5, 3, 7.5f, 1).Pair | Stroke(1, -3, 7, 0, 9, 3, 7));

    public static void Sun(Canvas c)
    {
        c.Part(Star(0, 0, 8, 15, 8), Gold, 2);
        // The disc is just smaller than the star's inner radius of 8, so it covers the middle and
        // leaves the rays whole.
        c.Part(Disc(0, 0, 7.5f), Gold, 3);
    }

    public static void Moon(Canvas c) => c.Part(Crescent(0, 0, 12), Gold, 4);

    /// <summary>
    /// The streaks start at x -6, 1 and 8 and end 2 further left, so the rain falls at a slant.
    /// </summary>
    public static void Rain(Canvas c) => Cloud(c, Many(3, i => Stroke(1.1f, i * 7 - 6, 6, i * 7 - 8, 13)), Water, 3);

    /// <summary>
    /// The flakes stand at x -9, 0 and 9, with the middle one 2 lower.
    /// </summary>
    public static void Snow(Canvas c) => Cloud(c, Many(3, i => Star(i * 9 - 9, 9 + i % 2 * 2, 4, 4.4f, 1.8f)), Marble, 5);

    /// <summary>
    /// Four stones from x -9 to 9, at y 8 and 12 in turn, so that they do not form a row.
    /// </summary>
    public static void Hail(Canvas c) => Cloud(c, Many(4, i => Disc(i * 6 - 9, 8 + i % 2 * 4, 2.1f)), Water, 4);

    /// <summary>
    /// The bolt starts at y 1, within the lower edge of the cloud, and so seems to come out of it.
    /// </summary>
    public static void Storm(Canvas c) => Cloud(c, Poly(-1, 1, -6, 9, -1, 9, -3, 15, 6, 6, 2, 6, 5, 1), Gold, 3);

    public static void Fog(Canvas c) => Cloud(c, Stroke(1.2f, -12, 7, 7, 7) | Stroke(1.2f, -6, 12, 12, 12), Marble, 3);

    /// <summary>
    /// Features are joined into one shape by the caller because they share one colour. The ramp
    /// colours the face alone, which is how Anger gets a red one.
    /// </summary>
    static void Mood(Canvas c, Ramp ramp, Shape features)
    {
        c.Part(Disc(0, 0, 13), ramp, 3, 0.2f, 0.78f);
        c.Fill(features, Line);
    }

    /// <summary>
    /// What falls is painted second and lies over the cloud where they meet. Ramp and step apply to
    /// it alone; the cloud keeps its own colour in all weathers.
    /// </summary>
    static void Cloud(Canvas c, Shape falling, Ramp ramp, int step)
    {
        c.Part(Disc(-1, -6, 7.5f) | Disc(7, -4, 5) | Stroke(4.5f, -9, -1.5f, 9, -1.5f), Marble, 4);
        c.Part(falling, ramp, step);
    }
}
