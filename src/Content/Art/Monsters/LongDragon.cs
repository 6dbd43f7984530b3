/*
 * Paints a dragon as a chain of overlapping limbs from the tail to the head, with fins, claws and
 * a tuft hung on its joints. Joint is the one source of position, so the parts follow the same
 * wave. The head comes last, except from behind, where the body has to cover it. YellowDragon
 * changes just the two colour ramps, which the painting code reads through virtual properties.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The guardian of the spring rain: a long dragon that swims through the air.</summary>
[PaintsUnit(100713)]
class LongDragon(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    const int Joints = 15;

    protected virtual Ramp Scales => Sky;

    protected virtual Ramp Mane => Frost;

    protected override void Paint()
    {
        if (pose.Back)
            Head(Joint(0));
        Tuft(Joint(Joints));
        // Going from tail to head lets each piece cover the end of the one behind it. The loop
        // stops at 1 because a piece joins joint i to joint i - 1.
        for (int i = Joints; i > 0; i--)
        {
            // The tail starts at 3 and thickens by 1.1 a joint, reaching the limit of 11 from
            // joint 7 on towards the head.
            float radius = MathF.Min(11, 3 + (Joints - i) * 1.1f);
            var piece = Limb(Joint(i), Joint(i - 1), radius, radius + 0.6f);
            c.Edge(piece, Line, Scales[0]);
            c.Form(piece, Scales, 3, 0.3f, 0.66f);
            c.Form((Disc(Joint(i) + new Vector2(pose.Side ? 2 : 0, radius * 0.55f), radius * 0.6f)) & piece, Cream, 4);
            if (i % 2 == 0)
                c.Part(Poly(-3, -radius + 1, 0, -radius - 7, 4, -radius + 1).Moved(Joint(i)), Mane, 4);
            // Claws are painted inside the loop so that the pieces nearer the head can still cover
            // them.
            if (i is 4 or 10)
                Claw(Joint(i) + new Vector2(2, radius - 2));
        }
        if (!pose.Back)
            Head(Joint(0));
    }

    /// <summary>From the head, 0, to the tip of the tail.</summary>
    Vector2 Joint(int index)
    {
        // The wave is scaled by index / 3 up to 1, so joint 0 stays still and carries a steady
        // head: at (26, -68) from the side and (0, -70) otherwise.
        float wave = MathF.Sin(index * 0.62f - pose.Phase - pose.Breath * 0.7f);
        return pose.Side
            ? new(26 - index * 5, -58 + wave * 13 * MathF.Min(1, index / 3f) + (index == 0 ? -10 : 0))
            : new(wave * 20 * MathF.Min(1, index / 3f), -70 + index * 4);
    }

    void Claw(Vector2 at)
    {
        c.Part(Limb(at, at + new Vector2(5, 10), 3.6f, 2.6f), Scales, 2);
        c.Part(Many(3, i => Taper(1.6f, 0.5f, i * 3 - 3, 0, i * 4 - 4, 6)).Moved(at + new Vector2(6, 11)), Cream, 4);
    }

    void Tuft(Vector2 at) => c.Part(
        Many(4, i => Taper(3, 0.8f, 0, 0, pose.Side ? -10 : i * 5 - 8, pose.Side ? i * 7 - 12 : 12)).Moved(at), Mane, 3);

    void Head(Vector2 at)
    {
        Shape On(Shape shape) => shape.Moved(at);
        // Six locks of length 20 ring the head at steps of 60; from the side they run from 120 to
        // 240, a fan behind it.
        c.Part(On(Many(6, i => Taper(5, 1, 0, 0, Polar(pose.Side ? 120 + i * 24 : i * 60, 20).X, Polar(pose.Side ? 120 + i * 24 : i * 60, 20).Y))),
            Mane, 3);
        // The horn is drawn for the right side; in profile it is mirrored to sweep back, away from
        // the snout.
        var horn = Taper(2.8f, 0.9f, 4, -9, 9, -20, 8, -27) | Stroke(1.2f, 9, -19, 15, -23);
        c.Part(On(pose.Side ? horn.Mirrored.Moved(4, 0) : horn.Pair), Cream, 4);
        c.Part(On(pose.Side ? Disc(0, -1, 12) | Limb(4, 2, 19, 5, 8, 5.4f) : Oval(0, -1, 13, 12) | Oval(0, 9, 9, 7)), Scales, 3, 0.3f, 0.7f);
        if (pose.Back)
            return;
        c.Form(On(pose.Side ? Limb(5, 8, 18, 9, 3.4f, 2) : Oval(0, 12, 7, 3.4f)), Cream, 4);
        c.Fill(On(pose.Side ? Stroke(0.8f, 4, 7, 22, 6.6f) : Stroke(0.8f, -7, 10, 0, 11.5f, 7, 10)), Scales[0]);
        var whisker = Stroke(0.9f, 8, 6, 17, 8, 22, 15 + pose.Breath);
        c.Fill(On(pose.Side ? whisker.Moved(10, -1) : whisker.Pair), Gold[3]);
        var eye = Oval(6, -4, 3.4f, 3);
        c.Fill(On(pose.Side ? eye : eye.Pair), Gold[4]);
        c.Fill(On(pose.Side ? Oval(7, -4, 1.2f, 2.8f) : Oval(6, -4, 1.2f, 2.8f).Pair), Line);
    }

    /// <summary>The guardian between the seasons.</summary>
    [PaintsUnit(100715)]
    sealed class YellowDragon(Canvas canvas, Pose frame) : LongDragon(canvas, frame)
    {
        protected override Ramp Scales => Gold;

        protected override Ramp Mane => Flame;
    }
}
