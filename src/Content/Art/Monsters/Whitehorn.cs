/*
 * Paints one frame of the giant as overlapping parts, from the farthest to the nearest, in an
 * order that Paint changes with the view. Shift carries trunk, arms and head together, while the
 * feet come from Footfall and stay on the ground when the trunk sinks. Fur paints the shaggy
 * parts; hands, feet and face take another ramp.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A shaggy giant with a ram's horns. It sways as it walks, and brings both fists down at once.</summary>
[PaintsUnit(319)]
sealed class Whitehorn(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// Larger y is lower: a strike picks among -2, 7 and 4, a lift and two depths, while death is
    /// tested first and sinks the body by 14.
    /// </summary>
    Vector2 Shift => new(pose.Side ? Lunge : MathF.Round(MathF.Sin(pose.Phase) * 2),
        pose.Dead ? 14 : pose.Strikes ? pose.Pick(-2, 7, 4) : pose.Breath);

    protected override void Paint()
    {
        var head = Shift + new Vector2(pose.Side ? 15 : 0, pose.Dead ? -44 : -62);
        if (pose.Back)
            Head(head - Vector2.UnitY * 4);
        // In the side view arm 1 lies behind the trunk and arm -1 before it. From behind, the
        // trunk covers both; from the front, both cover the trunk.
        if (!pose.Front)
            Arm(1);
        if (pose.Back)
            Arm(-1);
        Leg(1);
        Leg(-1);
        Fur(Oval(0, -46, pose.Side ? 22 : 26, 22) | Oval(0, -30, 20, 14), Shift, 4);
        if (pose.Front)
            Fur(Oval(0, -34, 12, 11), Shift, 3);
        if (!pose.Back)
        {
            Arm(-1);
            if (pose.Front)
                Arm(1);
            Head(head);
        }
    }

    /// <summary>A shape with a ragged lower edge and a few locks in it.</summary>
    void Fur(Shape shape, Vector2 at, int step)
    {
        // A copy 4 lower is kept only as teeth, six columns apart: where Mod gives 0 it may hang 3
        // * 1.4 = 4.2, so the full 4, and where it gives 3 not at all.
        var shaggy = shape | shape.Moved(0, 4).Where((x, y) => shape.Contains(x, y - MathF.Abs(Noise.Mod((int)x, 6) - 3) * 1.4f));
        c.Part(shaggy.Moved(at), Pelt, step, 0.3f, 0.64f, 0.88f);
        // Each lock is 3 high and repeats every 11 rows, 5 rows higher with each step of 7
        // columns. The pattern is taken before the move, so it travels with the part.
        var locks = shape.Pattern((x, y) => Noise.Mod(y + Noise.Div(x, 7) * 5, 11) < 3 && Noise.Mod(x, 7) == 3);
        c.Fill(locks.Moved(at), Pelt[step - 1]);
    }

    void Leg(int side)
    {
        var foot = Footfall(side, 7) + new Vector2(side * (pose.Dead ? 22 : pose.Side ? 5 : 12), -4);
        c.Part(Oval(foot + new Vector2(pose.Side ? 3 : 0, 0), 9, 4.4f), Sky, 2);
        Fur(Limb(new(side * (pose.Side ? 3 : 10), Shift.Y - 24), foot - Vector2.UnitY * 10, 8, 7), Vector2.Zero, 3);
    }

    void Arm(int side)
    {
        float swing = pose.Walks ? MathF.Cos(pose.Phase) * side : 0;
        var shoulder = Shift + new Vector2(pose.Side ? side * 6 : side * 24, -54);
        // The reach counts from the shoulder. A strike in the side view ignores the side, so both
        // fists take the same path.
        var reach = (pose.Strikes, pose.Side) switch
        {
            (false, true) => new Vector2(6 + side * 5 + swing * 7, 33),
            (false, false) => new Vector2(side * 8, 33 + swing * 3),
            (true, true) => pose.PickPoint((-4, -28), (28, 36), (22, 34)),
            (true, false) =>
                pose.PickPoint((side * -2, -30), (side * -12, pose.Front ? 42 : 14), (side * -4, pose.Front ? 36 : 22)),
        };
        c.Part(Disc(shoulder + reach, 8), Sky, 2, 0.3f, 0.7f);
        c.Fill(Many(2, i => Rect(i * 4 - 2, 3, 1, 4)).Moved(Vector2.Round(shoulder + reach)), Sky[0]);
        Fur(Limb(Vector2.Zero, reach * 0.66f, 9, 8), shoulder, pose.Side && side > 0 ? 3 : 4);
    }

    void Head(Vector2 at)
    {
        var horn = Taper(4.4f, 1.2f, 8, -8, 16, -13, 22, -10, 24, -16, 21, -24);
        c.Part((pose.Side ? horn.Moved(-6, 0) : horn.Pair).Moved(at), Gold, 3, 0.3f, 0.7f);
        Fur(Oval(0, 0, 13, 12), at, 4);
        if (pose.Side)
            c.Part(horn.Mirrored.Moved(4, 1).Moved(at), Gold, 3, 0.3f, 0.7f);
        if (pose.Back)
            return;

        var face = at + new Vector2(pose.Side ? 5 : 0, 0);
        c.Part((Oval(0, -1, 8.5f, 5) | Oval(0, 4, 7, 5.5f)).Moved(face), Sky, 2, 0.3f, 0.75f);
        c.Fill(Stroke(0.8f, 1.5f, -2.5f, 7, -5).Pair.Moved(face), Sky[0]);
        Eyes(face.X, face.Y - 2, 4, pose.Strikes ? Fire[3] : Gold[3], showsBoth: true);
        c.Fill(Rect(-4, 4, 8, pose.Strikes ? 5 : 2).Moved(face), Line);
        c.Fill(Poly(3, 7, 4.5f, 1, 6, 7).Pair.Moved(face), White);
    }
}
