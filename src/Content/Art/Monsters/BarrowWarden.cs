/*
 * Paints one frame of a stone giant out of rough blocks, or a heap of them once it is dead. Paint
 * orders the limbs by the direction it faces, since later parts cover earlier ones. Trunk, head
 * and shoulders hang on Shift, while the feet are placed without it and stay on the ground as the
 * body sways. Arm, Leg, Trunk, Head and Rubble send their stones through Boulder, which shades
 * them and lays on the moss.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A giant of mossy stone with a cold light inside: it stamps, and rolls from foot to foot.</summary>
[PaintsUnit(305)]
sealed class BarrowWarden(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// It is the cosine of the phase whose sine lifts the feet, so near 1 or -1 both feet are close
    /// to the ground, and there Shift lets the trunk sink by 2.
    /// </summary>
    float Stride => pose.Walks ? MathF.Cos(pose.Phase) : 0;

    /// <summary>Where the trunk is, against its place at rest.</summary>
    Vector2 Shift => new(pose.Side ? Lunge : MathF.Round(MathF.Sin(pose.Phase) * 2),
        pose.Breath + (MathF.Abs(Stride) > 0.9f ? 2 : 0) + (pose.Strikes ? pose.Pick(-2, 7, 4) : 0));

    protected override void Paint()
    {
        if (pose.Dead)
        {
            Rubble();
            return;
        }
        // From the side the far arm goes behind the body and the near one over it; from behind
        // both go first, and from the front both go last.
        if (!pose.Front)
            Arm(1, pose.Side ? 2 : 3);
        if (pose.Back)
            Arm(-1, 3);
        Leg(1, pose.Side ? 2 : 3);
        Leg(-1, 3);
        Trunk();
        Head(Shift + new Vector2(pose.Side ? 13 : 0, pose.Back ? -70 : -66));
        if (!pose.Back)
            Arm(-1, 3);
        if (pose.Front)
            Arm(1, 3);
    }

    static Shape Block(Vector2 at, float rx, float ry) =>
        Poly(-rx, -ry * 0.5f, -rx * 0.5f, -ry, rx * 0.6f, -ry, rx, -ry * 0.4f, rx, ry * 0.6f, rx * 0.5f,
            ry, -rx * 0.6f, ry, -rx, ry * 0.5f)
            .Moved(at);

    /// <summary>
    /// Moss grows where the shape has no stone a little higher up, at least 3 pixels and by chance
    /// up to 4 more, so it clings to upper edges. Taking off Shift.X makes its fringe sway with the
    /// trunk.
    /// </summary>
    void Boulder(Shape shape, int step, bool mossy = false)
    {
        c.Part(shape, Stone, step, 0.2f, 0.62f, 0.88f);
        if (mossy)
            c.Form(shape.Where((x, y) => !shape.Contains(x, y - 3 - Noise.Hash((int)(x - Shift.X + 90) / 2, 0, 5) * 4)), Leaf, 3);
    }

    void Leg(int side, int step)
    {
        // In profile the leg of side 1 is in the air while the phase runs from 0 to pi, and its
        // foot goes from -3 to 11; the other, on the ground, slides from 3 to -11.
        float lift = pose.Walks ? 5 * MathF.Max(0, side * MathF.Sin(pose.Phase)) : 0;
        var foot = new Vector2(pose.Side ? side * (4 - Stride * 7) : side * 11, -6 - lift);
        Boulder(Limb(new(side * (pose.Side ? 2 : 9), -26), foot, 6, 6), step - 1);
        Boulder(Block(foot + new Vector2(pose.Side ? 2 : 0, 0), 9, 6), step);
    }

    void Arm(int side, int step)
    {
        var shoulder = Shift + new Vector2(pose.Side ? side * 8 : side * 22, -54);
        // The reach is measured from the shoulder. End on, side mirrors it, so that both fists
        // rise and come down together.
        var reach = (pose.Strikes, pose.Side) switch
        {
            (false, true) => new Vector2(5 + side * (4 + Stride * 7), 32),
            (false, false) => new Vector2(side * 6, 32 + side * Stride * 3),
            (true, true) => pose.PickPoint((-4, -26), (26, 36), (20, 34)),
            (true, false) =>
                pose.PickPoint((side * -4, -27), (side * -10, pose.Front ? 42 : 14), (side * -4, pose.Front ? 36 : 22)),
        };
        Boulder(Limb(shoulder, shoulder + reach, 5, 6), step - 1);
        Boulder(Block(shoulder + reach, 9, 10), step);
        // Rounding keeps the grooves, one pixel wide, on whole pixels.
        c.Fill(Many(2, i => Rect(i * 5 - 3, 3, 1, 6)).Moved(Vector2.Round(shoulder + reach)), Stone[1]);
        Boulder(Block(shoulder, 10, 9), step, mossy: true);
    }

    void Trunk()
    {
        float width = pose.Side ? 18 : 21;
        Boulder(Block(Shift + new Vector2(0, -28), 15, 8), 2);
        Boulder(Poly(-width, -58, 6 - width, -65, width - 6, -65, width, -57, width - 5, -34, 5 - width, -34).Moved(Shift),
            3, true);
        c.Fill((Stroke(0.6f, -12, -36, -9, -42, -11, -47) | Stroke(0.6f, 9, -35, 10, -41, 14, -44)).Moved(Shift), Stone[1]);
        if (!pose.Front)
            return;
        c.Part(Diamond(0, -46, 6, 8).Moved(Shift), Water, 3, 0.36f, 0.7f);
        c.Fill(Diamond(0, -46, 2.4f, 3.4f).Moved(Shift), Water[5]);
    }

    void Head(Vector2 at)
    {
        Boulder(Block(at, 9, 9), 4, mossy: pose.Back);
        if (pose.Back)
            return;
        c.Fill(Rect(pose.Side ? 0 : -7, -2, pose.Side ? 9 : 14, 5).Moved(at), Stone[0]);
        // Death comes before a strike: the eyes narrow to a grey slit, and otherwise turn from
        // water to fire only while it strikes.
        var eye = Rect(pose.Side ? 4 : 2, -1, 4, pose.Dead ? 1 : 3);
        c.Fill((pose.Side ? eye : eye.Pair).Moved(at), pose.Dead ? Stone[2] : pose.Strikes ? Fire[4] : Water[4]);
        c.Row(at.X + (pose.Side ? 3 : -3), at.Y + 6, 6, Stone[1]);
    }

    void Rubble()
    {
        Boulder(Block(new(-4, -16), 19, 13), 3, mossy: true);
        Boulder(Block(new(-24, -7), 9, 7), 3);
        Boulder(Block(new(-6, -3), 7, 5), 2);
        Boulder(Block(new(30, -3), 5, 4), 3);
        Head(new(15, -8));
    }
}
