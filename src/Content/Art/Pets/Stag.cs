/*
 * Gives Mount the stag's markings, head, antlers and tail. Mount calls these while it paints a
 * view, and its placing function carries the nod, so head parts must pass through it to stay
 * together. Antler is shared by both head views, which wrap that function in their own shift or
 * turn.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A dappled stag whose antlers are in flower.</summary>
sealed class Stag(Canvas canvas, Pose frame) : Mount(canvas, frame, Gold, 2, Leaf, 25)
{
    protected override float Girth => 6.6f;

    protected override float LegWidth => 1.5f;

    protected override void Trunk(Shape trunk)
    {
        base.Trunk(trunk);
        c.Fill(trunk.Hem(2), Cream[3]);
        // A band from 2 to 7 below the top of the trunk, which keeps the dapples off its upper
        // edge.
        var back = trunk.Above(trunk.Min.Y + 7).Below(trunk.Min.Y + 2);
        // Even rows get one dot in five, moved one pixel right from one such row to the next: x 0
        // at y -20, x 1 at y -18.
        c.Fill(back.Pattern((x, y) => (x + y * 2 + 90) % 5 == 0 && y % 2 == 0), Cream[4]);
    }

    protected override void HeadInProfile(Func<Shape, Shape> at)
    {
        c.Part(at(Limb(11, 4, 16, -8, 4.8f, 3.2f) | Disc(17.5f, -10.5f, 4.4f) | Limb(18, -10, 24.5f, -8, 3.6f, 2)), Coat, Step);
        c.Form(at(Limb(18.5f, -5, 15, 5, 1.4f, 2.4f) | Limb(20, -6.8f, 24, -6.6f, 1, 0.8f)), Cream, 4);
        c.Fill(at(Rect(25, -10, 2, 2)), Line);
        Antler(shape => at(shape.Moved(12, -11)));
        // The near ear follows the antler, so it overlaps the antler's root.
        c.Part(at(Limb(14.5f, -12.5f, 10, -14.5f, 1.8f, 1)), Coat, Step);
        EyeAt(at(Rect(18, -12, 2, 2)), Leaf[2]);
    }

    protected override void HeadEndOn(Func<Shape, Shape> at)
    {
        Antler(shape => at(shape.Turned(22).Pair));
        c.Part(at(Limb(4, -1, 9, 0, 1.9f, 1).Pair), Coat, Step);
        if (pose.Front)
            c.Form(at(Oval(0, 11, 3.6f, 4)), Cream, 4);
        c.Part(at(Oval(0, 1, 5.2f, 4.8f) | Limb(0, 3, 0, 7, 3.6f, 2.4f)), Coat, Step);
        if (pose.Back)
            return;
        c.Form(at(Oval(0, 7.4f, 2.6f, 2)), Cream, 4);
        c.Fill(at(Rect(-1, 6, 2, 2)), Line);
        EyesAt(at, 3, 0, Leaf[2]);
    }

    /// <summary>
    /// Flow lifts and lowers the tip of a trailing tail, but swings a hanging one sideways.
    /// </summary>
    protected override void Tail(float x, float y, float trail) =>
        c.Part(Limb(x, y, x - 4 * trail + Flow * (1 - trail), y - 3 + Flow * trail, 2.4f, 1.4f), Cream, 4);

    void Antler(Func<Shape, Shape> place)
    {
        c.Part(place(Taper(1.2f, 0.7f, 4, -3, 5, -9, 4, -14, 6, -19) | Stroke(0.8f, 5, -7, 10, -10, 11, -14)), Cream, 3);
        foreach (var (x, y) in ((float, float)[])[(6, -19), (11.5f, -14.5f), (3, -12)])
        {
            c.Part(place(Disc(x, y, 2.4f)), Blossom, 3, 0, 0.8f);
            c.Fill(place(Disc(x, y, 0.9f)), White);
        }
    }
}
