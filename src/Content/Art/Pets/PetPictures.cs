/*
 * Draws the landscapes and small objects that go with pets. The landscapes are built by chaining
 * calls on a Poster, where the numbers handed to Pet are keys of PetLook.All. The objects are
 * painted straight onto a canvas that the caller provides, around the origin and from back to
 * front.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Poster;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The things that pets eat and are called with, and the places that they come from.</summary>
[IconDrawings]
static class PetPictures
{
    const int Width = 270, Height = 116, Horizon = 44;

    /// <summary>
    /// Leaf moved one step down, with its first step doubled to fill the gap: Moss[2] is Leaf[1].
    /// </summary>
    static readonly Ramp Moss = new(Leaf[0], Leaf[0], Leaf[1], Leaf[2], Leaf[3]);

    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/pets_hedgerows.png"] = () => new Poster(Width, Height, Horizon, Day, Meadow, Leaf[2])
            .Cloud(-60, 96, 20).Cloud(50, 88, 16).Prop("oak", -112, 40).Prop("birch", 112, 42)
            .Pet(911011, -44, 30, Facing.Right).Pet(911012, 50, 32, Facing.Left).Pet(911001, 4, 26).Pet(60001, 8, 62).Picture,
        ["Image/pets_woods.png"] = () => new Poster(Width, Height, Horizon, Evening, Moss, Berry[1])
            .Prop("fir", -84, 46).Prop("fir", -118, 36).Prop("oak", 110, 40).Rays(0, 54, 60)
            .Pet(911013, -4, 28, Facing.Right).Pet(911002, -52, 26, Facing.Right).Pet(911003, 52, 28).Picture,
        ["Image/pets_peaks.png"] = () => new Poster(Width, Height, Horizon, Night, Drifts, Sky[1])
            .Moon(-66, 90, 11).Prop("snowy_fir", -112, 38).Prop("snowy_fir", 114, 40).Rays(0, 56, 64)
            .Pet(911014, -2, 28, Facing.Right).Pet(911004, 56, 40, Facing.Left).Pet(911024, -62, 26, Facing.Right).Picture,
    };

    public static void Whistle(Canvas c)
    {
        c.Part(Ring(-8, 8, 5, 5, 1.6f), Fire, 2);
        // Built lying flat and then turned; the holes below need the same -40 degrees to stay on
        // the pipe.
        c.Part((Rect(-13, -3.6f, 22, 7.2f) | Poly(9, -3.6f, 15, -3.6f, 15, -1, 9, 3.6f)).Turned(-40), Straw, 3, 0.3f, 0.7f);
        c.Fill((Many(3, i => Disc(i * 4.6f - 8.4f, 0, 1.3f)) | Rect(5, -2, 2, 4)).Turned(-40), Straw[0]);
    }

    public static void Biscuit(Canvas c)
    {
        // Pair mirrors the two right-hand knobs to the left end, so it must come before the turn.
        var bone = (Rect(-9, -3.6f, 18, 7.2f) | (Disc(9, -3.4f, 4.4f) | Disc(9, 3.4f, 4.4f)).Pair).Turned(-35);
        c.Part(bone, Straw, 3);
        c.Fill(Many(3, i => Disc(i * 5 - 5, 0, 1)).Turned(-35), Straw[1]);
    }

    public static void FoodBowl(Canvas c)
    {
        c.Part(Oval(0, -1, 11, 8), Earth, 3);
        // Heights repeat in threes, at -3, -4.8 and -6.6, which makes the heap uneven. The bowl is
        // painted afterwards and covers the foot of the heap.
        c.Fill(Many(6, i => Disc(i * 3.2f - 8, -3 - i % 3 * 1.8f, 1.2f)), Fire[2]);
        c.Part(Poly(-12, 0, 12, 0, 14.5f, 11, -14.5f, 11), Sky, 2);
        c.Fill(Heart(0, 5.5f, 3.6f), White);
    }

    public static void Carrot(Canvas c)
    {
        // Three leaves at -83, -45 and -7 degrees fan out around the line of the root, which
        // covers their base.
        c.Part(Many(3, i => Limb(new(5, -5), new Vector2(5, -5) + Polar(i * 38 - 83, 8), 1.2f, 2.2f)), Leaf, 3);
        c.Part(Limb(2.5f, -2.5f, -12, 12, 5.4f, 1.2f), Flame, 2);
        // The marks step down the root's diagonal: (1, -2), (-3, 2), (-7, 6).
        c.Fill(Many(3, i => Stroke(0.6f, -1, -1, 1.4f, 1.4f).Moved(1 - i * 4, i * 4 - 2)), White);
    }

    public static void HoneyHeart(Canvas c)
    {
        c.Part(Heart(0, 0, 13), Gold, 2);
        c.Form(Heart(0, -0.5f, 9), Gold, 3);
        c.Fill(Oval(-5, -4, 2, 1.4f), White);
    }
}
