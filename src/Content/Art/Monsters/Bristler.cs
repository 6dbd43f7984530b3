/*
 * Paints one frame of a boar, in profile or end on; a dead one uses the same two pictures, let
 * down by Bob and with its legs folded. Legs and thorns come before the trunk where it has to hide
 * their roots. A lunge moves the parts by different amounts, the head furthest, while the legs
 * stay where they stand.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A boar in a coat of thorns: heavy, it trots on crossed pairs of legs.</summary>
[PaintsUnit(301)]
sealed class Bristler(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// Down is positive: 1 at the ends of a stride, and 7 when dead, which lays the belly on the
    /// ground.
    /// </summary>
    float Bob => (pose.Walks && MathF.Abs(MathF.Cos(pose.Phase)) > 0.9f ? 1 : 0) + pose.Breath + (pose.Dead ? 7 : 0);

    protected override void Paint()
    {
        if (pose.Side)
            Profile();
        else
            EndOn();
    }

    void Profile()
    {
        // Of a Lunge of 10 the head gets 7 and the trunk 2.45, so the neck stretches. The thorns
        // take the same shift as the trunk, or they would slide over its back.
        float lunge = Lunge * 0.7f;
        Shape Trunk(Shape shape) => shape.Moved(lunge * 0.35f - 4, Bob);
        Shape Head(Shape shape) => shape.Moved(lunge - 4, Bob);

        // The legs at 6 and -15 share one lag and those at 2 and -12 the other, half a turn later,
        // which makes the crossed pairs of a trot.
        Leg(6, -1, 0, 1);
        Leg(-12, -1, MathF.PI, 1);
        c.Part(Trunk(Stroke(1.1f, -16, -16, -20, -18, -19, -22 + MathF.Cos(pose.Phase))), Earth, 2);
        Thorns(lunge * 0.35f - 4, -2.4f, (-9, -23), (-3, -26), (3, -27), (8, -25), (12, -21));
        c.Part(Trunk(Oval(-3, -14, 14, 8.5f) | Oval(4, -15.5f, 10, 9.5f)), Earth, 2, 0.24f, 0.62f, 0.86f);
        c.Fill(Trunk(Many(4, i => Stroke(0.6f, i * 4 - 9, -17 + i % 2 * 2, i * 4 - 11, -14 + i % 2 * 2))), Earth[1]);
        Leg(2, 0, MathF.PI, 2);
        Leg(-15, 0, 0, 2);
        c.Part(Head(Limb(13, -13, 20, -9.5f, 6.3f, 3.4f)), Earth, 3, 0.26f, 0.66f);
        c.Part(Head(Oval(23, -9.5f, 1.9f, 3.2f)), Skin, 2);
        c.Part(Head(Poly(8, -17, 9, -24, 14, -18)), Earth, 2);
        c.Part(Head(Limb(18, -7, 20.5f, -13, 1.5f, 0.7f)), Cream, 4);
        Eye(10 + lunge, -15 + Bob, Fire[2]);
    }

    void EndOn()
    {
        Shape Head(Shape shape) => shape.Moved(0, Bob + LungeDown);

        Leg(-7, 0, 0, 1);
        Leg(7, 0, MathF.PI, 1);
        Thorns(0, 0, (-11, -20), (-7, -25), (-2, -28), (2, -28), (7, -25), (11, -20));
        c.Part(Oval(0, -15 + Bob, 12.5f, 10.5f), Earth, 2, 0.24f, 0.62f, 0.86f);
        if (pose.Back)
        {
            // These two go over the body, as its back is turned to us.
            Thorns(0, 0, (0, -24), (0, -19));
            c.Fill(Stroke(0.6f, 0.5f, -9 + Bob, 0.5f, -5 + Bob), Earth[1]);
            c.Part(Stroke(1.1f, 0, -11, 2, -9, MathF.Sin(pose.Phase) * 3, -6).Moved(0, Bob), Skin, 2);
            return;
        }
        c.Part(Head(Poly(4, -17, 10, -23, 9, -15).Pair), Earth, 2);
        c.Part(Head(Oval(0, -11.5f, 8.6f, 7.6f)), Earth, 3, 0.26f, 0.7f);
        c.Part(Head(Oval(0, -7.5f, 4.6f, 3.4f)), Skin, 2, 0.3f, 0.75f);
        c.Fill(Head(Rect(1, -8.6f, 1, 2).Pair), Line);
        c.Part(Head(Limb(5.4f, -5, 7.8f, -11, 1.5f, 0.7f).Pair), Cream, 4);
        Eye(-6, -15 + Bob + LungeDown, Fire[2]);
        Eye(4, -15 + Bob + LungeDown, Fire[2]);
    }

    void Leg(float x, float y, float lag, int step)
    {
        // The foot leaves the ground while the sine is negative, just when the cosine climbs from
        // -1 to 1, so it swings forwards in the air, up to 3 high, and slides back on the ground.
        var (rise, stride) = pose.Walks ? MathF.SinCos(pose.Phase + lag) : (0, 0);
        var leg = pose.Dead ? Limb(x, -5, x + 5, -1.5f, 2.2f, 1.6f)
            : Limb(x, y - 9, x + (pose.Side ? stride * 4 : 0), y - 2 - 3 * MathF.Max(0, -rise), 2.8f, 2.1f);
        c.Part(leg, Earth, step);
    }

    void Thorns(float shift, float lean, params (float X, float Y)[] roots)
    {
        // A tip leans out by 0.28 of the distance of its root from the middle, so the row fans
        // open; neighbours take turns between two shades to stay apart.
        foreach (var (index, (x, y)) in roots.Index())
            c.Part(Poly(-3.4f, 5, x * 0.28f + lean, -4, 3.4f, 5).Moved(x + shift, y + Bob), Fire, 2 + index % 2, 0.3f, 0.7f);
    }
}
