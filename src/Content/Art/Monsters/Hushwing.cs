/*
 * Paints an owl in the air, built around the origin and put in place by At. One beat value drives
 * both the wings and the height of the body. From the side, one wing is painted before the body
 * and the other after it; otherwise a mirrored pair goes behind.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A horned owl that never lands while it lives.</summary>
[PaintsUnit(318)]
sealed class Hushwing(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        float beat = pose.Walks ? MathF.Sin(pose.Phase) : pose.Strikes ? pose.Pick(-1, -0.8f, 0.8f) : pose.Breath * 1.2f - 0.6f;
        // A beat of 1 turns the wings down by 25 and lifts the body by 2, so it rises on the
        // downstroke. A dead one drops to -9.
        float x = pose.Side ? Lunge * 1.4f : 0, y = pose.Dead ? -9 : LungeDown * 2 - 21 - MathF.Round(beat * 2);
        float face = pose.Side ? 4 : 0;
        Shape At(Shape shape) => shape.Moved(x, y);

        var wing = Limb(0, 0, 17, -3, 4, 2.2f) | Many(4, i => Limb(3 + i * 4, -1, 4 + i * 5.6f, 9 - i * 1.8f, 2.6f, 1.4f));
        // The wing is turned about its root at the origin and only then moved to the shoulder.
        Shape Spread(Shape shape) => shape.Turned(pose.Dead ? 12 : beat * 35 - 10).Moved(6, -2);
        c.Part(At(pose.Side ? Spread(wing).Mirrored.Moved(9, -4) : Spread(wing).Pair), Earth, pose.Side ? 2 : 3);
        c.Part(At(Poly(-4, 7, 4, 7, 5, 15, -5, 15).Turned(face * 10)), Earth, 2);
        if (!pose.Back && !pose.Dead)
            c.Part(At(Limb(3.5f, 9, 4, 13, 1.2f, 1.8f).Pair.Moved(pose.Strikes ? face * 2 : face / 2, 0)), Gold, 3);
        c.Part(At(Oval(0, 1, 9, 10)), Earth, 3, 0.24f, 0.64f);
        if (!pose.Back)
            c.Form(At(Oval(face * 0.7f, 4, 5.6f, 6)), Cream, 4);
        c.Fill(At(Many(5, i => Rect(i * 2 - 5 + face * 0.7f, 3 + i % 2 * 3, 2, 1))), Earth[2]);
        if (pose.Side)
            c.Part(At(Spread(wing).Mirrored.Moved(4, 1)), Earth, 3);
        // In side view parts slide forward by different amounts, 2 for the head and 4 for the
        // face, which makes the head look turned.
        c.Part(At((Oval(0, -9, 10, 7.5f) | Poly(3, -15, 11, -21, 9, -11).Pair).Moved(face / 2, 0)), Earth, 3, 0.24f, 0.64f);
        if (pose.Back)
            return;
        c.Form(At(Disc(4, -8.5f, 4.6f).Pair.Moved(face, 0)), Cream, 5);
        if (!pose.Dead)
            c.Fill(At(Disc(4, -9, 2.8f).Pair.Moved(face, 0)), Gold[3]);
        Eyes(x + face, y - 10, 4, Line, showsBoth: true);
        c.Part(At(Poly(-1.5f, -7, 1.5f, -7, 0, -3).Moved(face, 0)), Gold, 2);
    }
}
