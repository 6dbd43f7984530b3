/*
 * Gives a Mount the shape of a boar: its measures, its head from the side and end on, and its
 * tail. Head shapes go through the at function that is passed in, while the tail is placed by its
 * own x and y. Thorns and ears are painted before the skull, which covers their roots.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A bristler that has been talked into a saddle. It has kept the thorns before and behind it.</summary>
sealed class Boar(Canvas canvas, Pose frame) : Mount(canvas, frame, Earth, 2, Sky, 23)
{
    protected override float Girth => 9;

    protected override float LegWidth => 2.4f;

    protected override uint Hoof => Earth[0];

    protected override void HeadInProfile(Func<Shape, Shape> at)
    {
        c.Part(at(Thorn(9, -1, -1) | Thorn(13, 1, 0)), Fire, 3);
        c.Part(at(Limb(16, 8, 24, 12, 7.4f, 4)), Earth, 3, 0.26f, 0.66f);
        c.Part(at(Oval(27.5f, 12, 2, 3.6f)), Skin, 2);
        c.Part(at(Poly(11, 4, 13, -4, 18, 2)), Earth, 2);
        c.Part(at(Taper(1.7f, 0.6f, 21, 15, 24, 11, 24, 6)), Cream, 4);
        EyeAt(at(Rect(18, 6, 2, 2)), Fire[2]);
    }

    protected override void HeadEndOn(Func<Shape, Shape> at)
    {
        c.Part(at(Thorn(-3.5f, 2, -1) | Thorn(3.5f, 2, 1) | Thorn(0, 0, 0)), Fire, 3);
        c.Part(at(Poly(4, 5, 11, -1, 9.5f, 8).Pair), Earth, 2);
        c.Part(at(Oval(0, 10.5f, 8.6f, 7.6f)), Earth, 3, 0.26f, 0.7f);
        if (pose.Back)
            return;
        c.Part(at(Oval(0, 14.5f, 4.6f, 3.4f)), Skin, 2, 0.3f, 0.75f);
        c.Fill(at(Rect(1, 13.4f, 1, 2).Pair), Line);
        c.Part(at(Limb(5.4f, 17, 8.4f, 10, 1.6f, 0.7f).Pair), Cream, 4);
        EyesAt(at, 4, 7, Fire[2]);
    }

    protected override void Tail(float x, float y, float trail)
    {
        if (trail > 0)
            c.Part(Thorn(x, y - 2, -4) | Thorn(x + 4, y - 4, -3), Fire, 3);
        // With trail at 0 the tail hangs, its tip at y + 9; at 1 it streams back and the tip rises
        // to y + 2.
        c.Part(Stroke(1.1f, 0, 4, 2 - 5 * trail, 6, Flow * 2 - 6 * trail, 9 - 7 * trail).Moved(x - 2 * trail, y), Skin, 2);
    }

    /// <summary>
    /// The foot is 6.4 wide and 4 below y, the tip 5 above it; lean shifts only the tip. Thorn(9,
    /// -1, -1) has its tip at (8, -6).
    /// </summary>
    static Shape Thorn(float x, float y, float lean) => Poly(-3.2f, 4, lean, -5, 3.2f, 4).Moved(x, y);
}
