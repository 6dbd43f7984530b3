/*
 * Paints a spider of any size from one set of measures, which the nested classes shrink through
 * Scale. Places on the body pass through At, which scales and then shifts them, while goals for
 * the feet stay unscaled until Leg turns them into places. Both views lay legs and body from far
 * to near, so the abdomen comes first from the front and near the end from behind.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A spider the size of a cart, in a shawl of her own making. She steps four legs at a time, and stabs with two.</summary>
[PaintsUnit(63011)]
class Silkmother(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>The size of everything, against the mother's.</summary>
    protected virtual float Scale => 1;

    /// <summary>
    /// Governs both the sign on the abdomen and the shawl. SilkNurse leaves it true and so wears
    /// them at her smaller size.
    /// </summary>
    protected virtual bool IsMother => true;

    Vector2 Shift => new(pose.Side ? Lunge : 0, pose.Dead ? 20 * Scale : pose.Breath * 2 + LungeDown * 0.5f);

    protected override void Paint()
    {
        if (pose.Side)
            Profile();
        else
            EndOn();
    }

    /// <summary>A length or a place, at this spider's size.</summary>
    float S(float length) => length * Scale;

    /// <summary>
    /// Scales first and shifts after: at a scale of 0.5, the place (22, -32) becomes (11, -16) plus
    /// Shift.
    /// </summary>
    Vector2 At(float x, float y) => new Vector2(x, y) * Scale + Shift;

    void Profile()
    {
        foreach (int i in new[] { 0, 1, 2, 3 })
            Leg(At(10 - i * 5, -32), new(46 - i * 27, 0), i, isFar: true);
        Abdomen(At(-24, -45), 27, 24);
        c.Part(Oval(At(9, -34), S(15), S(12)), Slate, 2, 0.3f, 0.7f);
        Shawl(At(5, -37), 13);
        // Runs backwards, so the foremost near leg is painted last, over the others.
        foreach (int i in new[] { 3, 2, 1, 0 })
            Leg(At(12 - i * 6, -30), new(52 - i * 30, 0), i, isFar: false);
        Face(At(22, -32));
    }

    void EndOn()
    {
        if (pose.Front)
            Abdomen(At(0, -60), 30, 26);
        foreach (int i in new[] { 3, 2, 1, 0 })
        {
            // Feet nearer the viewer stand lower. From the front, goals run from 1 for leg 0 up to
            // -14 for leg 3; from behind, from -14 down to -2.
            Leg(At(9, -34 - i * 2), new(28 + i * 11, pose.Front ? 1 - i * 5 : i * 4 - 14), i, isFar: i > 1);
            Leg(At(-9, -34 - i * 2), new(-28 - i * 11, pose.Front ? 1 - i * 5 : i * 4 - 14), i, isFar: i > 1);
        }
        c.Part(Oval(At(0, -34), S(17), S(13)), Slate, 2, 0.3f, 0.7f);
        if (pose.Back)
        {
            Abdomen(At(0, -42), 30, 27);
            return;
        }
        Shawl(At(0, -40), 15);
        Face(At(0, -29));
    }

    /// <summary>A leg rises from the body to its knee and comes down on a point.</summary>
    void Leg(Vector2 hip, Vector2 goal, int place, bool isFar)
    {
        // The comparison binds before the exclusive or, so far legs step against the usual odd and
        // even. In profile, neighbours alternate and the two legs of one place are opposed, which
        // puts four in each group.
        bool isUp = place % 2 == 0 ^ isFar;
        var step = Footfall(isUp ? 1 : -1, 8);
        // The foot takes 0.3 of the sideways shift and none of the vertical, so it stays planted
        // while the body bobs.
        var foot = new Vector2(goal.X + step.X, goal.Y + step.Y * 1.5f) * Scale + new Vector2(Shift.X * 0.3f, 0);
        // The hip comes in scaled and shifted, the goal in neither, so the hip is converted back
        // before the two are compared. A near hip of 12 and a goal of 52 give 1, an outward bend
        // to the right.
        float side = MathF.Sign(goal.X - (hip.X - Shift.X) / Scale);
        var knee = (hip + foot) / 2 + new Vector2(side * 4, -30 + place * 3) * Scale;
        if (pose.Dead)
        {
            // Death drops the step and curls the legs over the body: the feet end above the hips,
            // and from place 1 on they cross to the other side of them.
            knee = hip + new Vector2(side * (8 + place * 3), -24) * Scale;
            foot = hip + new Vector2(side * (1 - place * 2), -34 + place * 3) * Scale;
        }
        else if (pose.Strikes && place == 0)
        {
            // Two legs have place 0 in either view, so two stab at once. Their knee and foot hang
            // from the hip here, not from the goal on the ground.
            knee = hip + new Vector2(side * 14, pose.Pick(-36, -14, -20)) * Scale;
            foot = pose.Side ? hip + pose.PickPoint((30, -54), (44, 20), (38, 24)) * Scale
                : hip + new Vector2(side * pose.Pick(18, 6, 12), pose.Pick(-60, pose.Front ? 38 : 4, 30)) * Scale;
        }
        int tone = isFar ? 1 : 2;
        c.Part(Limb(hip, knee, S(4.6f), S(3.4f)), Berry, tone);
        c.Part(Limb(knee, foot, S(3.4f), S(1)), Berry, tone);
        c.Fill(Limb(Vector2.Lerp(knee, foot, 0.3f), Vector2.Lerp(knee, foot, 0.42f), S(3), S(2.6f)), Cream[isFar ? 2 : 3]);
        c.Part(Disc(knee, S(3.6f)), Berry, tone + 1);
    }

    /// <summary>
    /// Expects a centre that has been through At, but radii still in the mother's measure.
    /// </summary>
    void Abdomen(Vector2 at, float rx, float ry)
    {
        var body = Oval(at, S(rx), S(ry));
        c.Part(body, Berry, 2, 0.24f, 0.6f, 0.86f);
        if (!IsMother)
        {
            c.Fill(Diamond(at.X, at.Y - S(4), S(5), S(8)), Cream[3]);
            return;
        }

        // The sign on her back: a spindle between two whorls.
        var sign = Scaled(Diamond(0, -2, 4, 15) | Oval(0, -13, 9, 3) | Oval(0, 9, 11, 3.4f) | Disc(15, -3, 3.2f).Pair);
        // The dark layer includes the border, so a rim of it still shows once the pale sign is
        // laid on top.
        c.Fill((sign.Border | sign).Moved(at) & body, Berry[0]);
        c.Form(sign.Moved(at) & body, Cream, 3);
    }

    /// <summary>Threads that hang in scallops over her shoulders.</summary>
    void Shawl(Vector2 at, float half)
    {
        if (!IsMother)
            return;
        // From here on half is in final units, like at, and must not be scaled again.
        half = S(half);
        // The scallops stand 0.42 of half apart with radii of 0.24, so neighbours overlap and the
        // hem has no gaps.
        var cloth = Oval(at, half, S(9)).Above(at.Y + S(3))
            | Many(5, i => Disc(at.X + (i - 2) * half * 0.42f, at.Y + S(2), half * 0.24f));
        c.Part(cloth, Marble, 3, 0.3f, 0.75f);
        // The two remainders draw the two diagonals of a net with a mesh of 5.
        c.Fill(cloth.Pattern((x, y) => Noise.Mod(x + y, 5) == 0 || Noise.Mod(x - y, 5) == 0), Marble[2]);
    }

    void Face(Vector2 at)
    {
        float bite = pose.Strikes ? pose.Pick(-1, 4, 2) : 0;
        // The bite lengthens only the lower two points, and the head painted next covers the
        // roots.
        var fang = Taper(S(3.2f), S(0.9f), S(4), S(5), S(6), S(10 + bite), S(3), S(15 + bite));
        c.Part((pose.Side ? fang : fang.Pair).Moved(at), Fire, 2);
        c.Part(Oval(at, S(pose.Side ? 9 : 13), S(8.5f)), Slate, 2, 0.3f, 0.7f);
        uint glow = pose.Dead ? Slate[1] : pose.Strikes ? Fire[4] : Water[4];
        var eyes = Disc(3, -1, 2.6f) | Disc(8, -3, 1.8f) | Disc(5, -6, 1.4f) | Disc(1.5f, -5.5f, 1.1f);
        c.Fill(Scaled(pose.Side ? eyes : eyes.Pair).Moved(at), glow);
        if (!pose.Dead)
            c.Fill(Scaled(pose.Side ? Disc(2.4f, -1.8f, 0.9f) : Disc(2.4f, -1.8f, 0.9f).Pair).Moved(at), White);
    }

    /// <summary>
    /// Asks the original shape about the point divided by the scale: at 0.5, the point (2, 0) looks
    /// up (4, 0). The bounds grow by the same factor, so Scale must be above zero.
    /// </summary>
    Shape Scaled(Shape shape) =>
        new(shape.Min * Scale, shape.Max * Scale, (x, y) => shape.Contains(x / Scale, y / Scale));

    /// <summary>One of her many daughters.</summary>
    [PaintsUnit(63021)]
    sealed class Spindling(Canvas canvas, Pose frame) : Silkmother(canvas, frame)
    {
        protected override float Scale => 0.5f;

        protected override bool IsMother => false;
    }

    /// <summary>A grown daughter, who minds the rest.</summary>
    [PaintsUnit(63031)]
    sealed class SilkNurse(Canvas canvas, Pose frame) : Silkmother(canvas, frame)
    {
        protected override float Scale => 0.74f;
    }
}
