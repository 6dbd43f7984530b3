using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What is gathered in the wild or left behind by monsters.</summary>
static class Finds
{
    public static void Tusk(Canvas c)
    {
        c.Part(Taper(5, 0.8f, -8, 8, 1, 7, 8, 1, 11, -6, 9, -13), Cream, 4, 0.3f, 0.66f);
        c.Part(Oval(-9, 8, 3, 5.4f), Earth, 2);
    }

    public static void Fang(Canvas c)
    {
        c.Part(Taper(6, 0.7f, -3, -8, 0, -1, 0, 6, -4, 13), Cream, 5, 0.2f, 0.6f, 0.85f);
        c.Part(Oval(-3, -10, 7, 3.4f), Fire, 2);
        c.Part(Drop(8, 9, 3.4f), Leaf, 4);
    }

    public static void Wing(Canvas c)
    {
        c.Part(Poly(-12, 4, 6, 1, 9, 8, 3, 14, -5, 11), Berry, 2);
        c.Part(Poly(-13, 4, -5, -9, 6, -14, 13, -10, 12, -1, 3, 4), Sky, 3);
        c.Fill(Stroke(0.6f, 0, -9, -11, 3, 3, 0), Sky[2]);
        c.Fill(Ring(5, -6, 4, 4, 2.2f), Gold[4]);
    }

    public static void Mushroom(Canvas c)
    {
        c.Part(Limb(0, 0, 0, 9, 3.5f, 4.5f), Cream, 4);
        c.Part(Oval(0, 0, 13, 12).Above(0) | Oval(0, 0, 13, 3), Berry, 2, 0.26f, 0.66f);
        c.Fill(Disc(-6, -4, 2.4f) | Disc(1, -8, 2) | Disc(7, -3, 2.2f), Water[4]);
    }

    public static void Herb(Canvas c)
    {
        c.Part(Limb(-6, 13, 2, -6, 1.1f, 0.9f), Leaf, 2);
        foreach (var (x, y, side) in new[] { (-4, 7, 1), (-2, 1, -1), (0, -1, 1), (-4, 9, -1) })
            c.Part(Poly(0, 0, side * 4, -5, side * 11, -6, side * 7, 1).Moved(x, y), Leaf, 4, 0.4f, 0.6f);
        c.Part(Many(5, i => Disc(Polar(i * 72 - 90, 3.2f), 2.2f)).Moved(3, -9), Gold, 3);
        c.Fill(Disc(3, -9, 1.7f), Fire[2]);
    }

    public static void Ore(Canvas c)
    {
        c.Part(Poly(-13, 8, -11, -2, -4, -10, 5, -9, 12, -2, 13, 8, 6, 12, -7, 12), Stone, 3, 0.26f, 0.6f, 0.84f);
        c.Part(Diamond(-4, -3, 4, 4) | Diamond(6, 1, 3.4f, 3.4f) | Diamond(-2, 7, 3, 3), Gold, 3);
    }

    public static void Ingot(Canvas c)
    {
        c.Part(Poly(-14, 5, -11, -2, 6, -9, 12, -6, 14, 1, -5, 10), Steel, 3, 0, 2);
        c.Fill(Poly(-11, -2, 6, -9, 12, -6, -5, 2), Steel[4]);
        c.Fill(Poly(-5, 2, 12, -6, 14, 1, -5, 10), Steel[2]);
        c.Fill(Stroke(0.7f, -10, -1.5f, -5, 1.5f, 11, -6), Steel[5]);
    }

    public static void Logs(Canvas c)
    {
        foreach (var (x, y) in new[] { (1, 6), (-1, -4) })
        {
            c.Part(Stroke(5, x - 6, y + 2, x + 7, y - 3), Earth, 2, 0.3f, 0.64f);
            c.Part(Oval(x - 7, y + 2.4f, 4, 4.8f), Earth, 4);
            c.Fill(Oval(x - 7, y + 2.4f, 1.8f, 2.2f), Earth[3]);
        }
    }

    public static void Hide(Canvas c)
    {
        c.Part(Poly(-0.1f, -14, 3, -13, 5, -9, 13, -11, 12, -5, 8, -2, 8, 4, 13, 8, 12, 13, 4, 9, 1, 14, -0.1f, 14).Pair, Earth, 3);
        c.Fill(Oval(0, 0, 4, 9).Pattern((x, y) => Noise.Mod(y + x % 2, 4) < 3), Earth[2]);
    }

    public static void Egg(Canvas c)
    {
        c.Part(Oval(0, 3, 10, 15).Above(3) | Disc(0, 3, 10), Cream, 4, 0.26f, 0.66f, 0.88f);
        c.Fill(Disc(-3, -3, 2.4f) | Disc(4, 3, 3) | Disc(-4, 7, 2), Water[3]);
    }

    public static void Feather(Canvas c)
    {
        c.Part(Oval(0, -3, 5.5f, 14).Turned(42), Cream, 5, 0.1f, 0.55f);
        c.Form(Oval(0, -3, 5.5f, 14).Above(-8).Turned(42), Fire, 3);
        c.Fill(Stroke(0.8f, -12, 13, 7, -8), Earth[2]);
    }
}
