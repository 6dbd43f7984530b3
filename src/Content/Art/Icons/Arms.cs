/*
 * Draws weapons, shields and an anvil, each as a stack of shapes painted from back to front, so
 * reordering the calls changes what covers what. Coordinates run from the middle with y growing
 * downwards, so the lower left has a negative x and a positive y. Drawings finds the methods by
 * reflection, and each public one has to be static, take just a Canvas and return nothing.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Weapons and armour. What is long lies from the lower left to the upper right.</summary>
[IconDrawings]
static class Arms
{
    public static void Sword(Canvas c)
    {
        c.Part(Poly(-5, 2, 9, -13, 13, -13, 13, -9, -2, 5), Steel, 4, 0.44f, 0.58f);
        c.Part(Stroke(1.6f, -5, 5, -10, 10), Earth, 2);
        // The guard slopes down to the right, square to the grip and the blade.
        c.Part(Stroke(1.6f, -8.5f, -0.5f, 0.5f, 8.5f), Gold, 2);
        c.Part(Disc(-11, 11, 2.4f), Gold, 3);
    }

    public static void Dagger(Canvas c)
    {
        c.Part(Poly(-3, -1, 4, -8, 12, -12, 8, -3, 1, 3), Steel, 4, 0.44f, 0.6f);
        c.Part(Stroke(2, -3, 3, -9, 9), Berry, 2);
        c.Part(Stroke(1.5f, -6, -2, 2, 6), Gold, 2);
    }

    public static void Axe(Canvas c)
    {
        c.Part(Stroke(1.7f, -11, 12, 7, -11), Earth, 3);
        c.Part(Poly(-1, -9, 3, -12, 7, -7, 14, -7, 13, 1, 8, 6, 4, 6, 3, -2), Steel, 3, 0.3f, 0.8f);
        c.Fill(Stroke(1, 13, -6, 12, 0.5f, 7.5f, 5, 5, 5), Steel[5]);
    }

    public static void Spear(Canvas c)
    {
        c.Part(Stroke(1.3f, -13, 13, 5, -5), Earth, 3);
        c.Part(Poly(3, -3, 3, -9, 14, -14, 9, -3), Steel, 4, 0.44f, 0.6f);
        c.Part(Limb(2, -2, 4, 5, 1.8f, 1), Fire, 2);
    }

    public static void Bow(Canvas c)
    {
        // The bow is laid out upright and symmetrical about y 0. Each part then gets the same turn
        // and shift, so they stay joined.
        Shape Slanted(Shape shape) => shape.Turned(45).Moved(-2, -2);
        c.Part(Slanted(Rect(5, -15, 0.9f, 30)), Cream, 5);
        c.Part(Slanted(Taper(2, 1.1f, -6, 0, -5, 6, -1, 11, 5, 15, 6, 17)
            | Taper(2, 1.1f, -6, 0, -5, -6, -1, -11, 5, -15, 6, -17)), Earth, 3);
        c.Part(Slanted(Stroke(2.2f, -6, -2, -6, 2)), Fire, 2);
    }

    public static void Staff(Canvas c)
    {
        c.Part(Limb(-11, 12, 5, -5, 1.6f, 1.8f), Earth, 3);
        // Taking out the smaller disc, offset to the upper right, leaves a crescent that opens to
        // that side and holds the orb.
        c.Part(Disc(7, -7, 7) - Disc(9, -9, 5), Gold, 2);
        c.Part(Disc(8, -8, 4), Water, 3, 0.36f, 0.7f);
        c.Dot(6, -10, White);
    }

    public static void Rod(Canvas c)
    {
        c.Part(Taper(1.2f, 2, -12, 14, -7, 7, -3, 3, -1, -3, 0, -9, 5, -13, 11, -11, 13, -5, 10, 0), Earth, 3);
        c.Part(Stroke(1.8f, -7, 7, -4, 4) | Taper(0.9f, 1.5f, -3, 5, 1, 11), Fire, 2);
        c.Part(Disc(6, -5.5f, 3.4f), Leaf, 4, 0.4f, 0.7f);
        c.Part(Star(-8, -8, 4, 4.4f, 1.3f) | Star(9, 8, 4, 3.6f, 1.2f), Leaf, 5);
    }

    public static void Shield(Canvas c)
    {
        // Kept in a variable because the cross is cut to it. Uncut, its bars of 28 units would
        // reach over the steel rim.
        var field = Poly(-0.1f, -10, 8, -8.5f, 8, 0, 5, 7, -0.1f, 11).Pair;
        c.Part(Poly(-0.1f, -13, 11, -11, 11, 1, 7, 9, -0.1f, 14).Pair, Steel, 4, 0.2f, 0.7f);
        c.Form(field, Fire, 2, 0.3f, 0.66f);
        c.Form((Rect(-2, -14, 4, 28) | Rect(-14, -4, 28, 4)) & field, Gold, 3);
    }

    public static void RoundShield(Canvas c)
    {
        c.Part(Disc(0, 0, 13), Steel, 4);
        c.Part(Disc(0, 0, 10.4f), Fire, 2);
        c.Form(Star(0, 0, 4, 10.5f, 3.4f), Gold, 3);
        c.Part(Disc(0, 0, 2.8f), Steel, 4);
    }

    public static void Buckler(Canvas c)
    {
        c.Part(Disc(0, 0, 13), Steel, 3);
        c.Part(Disc(0, 0, 10), Earth, 3);
        // Plank lines stand 5 units apart. In C# -3 % 5 is -3, so a plain remainder would find
        // none left of the middle.
        c.Fill(Disc(0, 0, 10).Pattern((x, _) => Noise.Mod(x, 5) == 2), Earth[2]);
        c.Part(Disc(0, 0, 3.6f), Steel, 4);
    }

    public static void Anvil(Canvas c)
    {
        c.Part(Poly(-14, -7, 13, -8, 13, -1, 5, 1, 5, 6, 10, 11, -8, 11, -3, 6, -3, 1, -9, -1), Steel, 2, 0.2f, 0.7f);
        c.Fill(Poly(-13, -7, 13, -8, 13, -5, -9, -5), Steel[4]);
    }
}
