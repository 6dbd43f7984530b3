/*
 * Supplies the ram's fleece, head and tail to Mount, which decides when they are painted and
 * places the head through the function it hands over. Legs come from Mount in the Slate coat,
 * while the fleece is painted in Pelt.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A ram as round as a cloud, with golden horns.</summary>
sealed class Ram(Canvas canvas, Pose frame) : Mount(canvas, frame, Slate, 3, Water, 22)
{
    protected override float Girth => 8;

    protected override float LegWidth => 1.6f;

    protected override void Trunk(Shape trunk)
    {
        // Centre and half size are taken from the trunk's bounds, so one routine fits both the
        // long side view and the round end view.
        var (middle, half) = ((trunk.Min + trunk.Max) / 2, (trunk.Max - trunk.Min) / 2);
        // Eleven tufts 33 degrees apart close the ring; centred 2.4 inside the bounds with radius
        // 4, they bulge 1.6 beyond.
        var fleece = trunk | Many(11, i => Disc(middle + Polar(i * 33, 1) * (half - new Vector2(2.4f)), 4));
        c.Part(fleece, Pelt, 4, 0.3f, 0.74f);
        c.Fill(Many(6, i => Ring(0, 0, 2.4f, 2.4f, 1).Below(0).Moved(middle + Polar(i * 60 + 20, 0.62f) * half)), Pelt[2]);
    }

    protected override void HeadInProfile(Func<Shape, Shape> at)
    {
        c.Part(at(Disc(14, -1, 6.4f) | Disc(16, -8, 4.4f) | Disc(20, -9, 3)), Pelt, 4);
        c.Part(at(Limb(19, -4, 24, -0.5f, 4.4f, 2.8f)), Slate, 3);
        c.Fill(at(Rect(25, -2, 2, 1)), Fire[4]);
        c.Part(at(Taper(2.6f, 1, 17, -8, 12.5f, -8, 10, -3.5f, 12.5f, 0.5f, 16.5f, 0, 16.5f, -3)), Gold, 3);
        EyeAt(at(Rect(20, -5, 2, 2)), Gold[3]);
    }

    protected override void HeadEndOn(Func<Shape, Shape> at)
    {
        // Horns go first here, so that the head covers their roots.
        c.Part(at(Taper(2.6f, 1, 3, -2, 8, -3, 11, 1, 9.5f, 5.5f, 6.5f, 4).Pair), Gold, 3);
        c.Part(at(Limb(0, 3, 0, 8, 5.2f, 3.2f)), pose.Back ? Pelt : Slate, 3);
        c.Part(at(Disc(0, -2.6f, 3.6f) | Disc(3, -1.4f, 2.6f).Pair), Pelt, 4);
        if (pose.Back)
            return;
        c.Fill(at(Rect(-1, 8, 2, 1)), Fire[4]);
        EyesAt(at, 3, 3, Gold[3]);
    }

    protected override void Tail(float x, float y, float trail) => c.Part(Disc(x - 4 * trail + Flow, y + 2, 3.2f), Pelt, 4);
}
