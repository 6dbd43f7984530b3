/*
 * Paints the giant from one routine whose order changes with the facing, so cloak, arms and axe
 * fall before or behind the body. Shift carries torso, arms and head together, while the feet stay
 * on the ground and the cloak follows only in part. Arm places the hand first and, for side -1,
 * has the axe painted there before the arm itself.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A giant in black iron with a horned helm, who belongs to no nation and serves the larger axe.</summary>
[PaintsUnit(100733)]
sealed class Warlord(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// End on, the sway is rounded to whole units: a sine of 0.5 gives 0.8 and so 1. In profile the
    /// lunge takes its place.
    /// </summary>
    Vector2 Shift => new(pose.Side ? Lunge : MathF.Round(MathF.Sin(pose.Phase) * 1.6f),
        pose.Dead ? 18 : pose.Breath + (pose.Strikes ? pose.Pick(-2, 5, 3) : 0));

    protected override void Paint()
    {
        // The cloak hangs behind him, so it goes in first from the front and side, but over the
        // breastplate from behind.
        if (pose.Front || pose.Side)
            Cloak();
        // The arm of side 1 is the far one in profile and goes in before the body. From the front
        // it waits until the end.
        if (!pose.Front)
            Arm(1);
        Leg(1);
        Leg(-1);
        c.Part(Poly(-15, -62, 15, -62, 18, -44, 12, -28, -12, -28, -18, -44).Moved(Shift), Slate, 2, 0.26f, 0.66f, 0.9f);
        if (!pose.Back)
        {
            c.Fill((Rect(-12, -34, 24, 4) | Disc(0, -32, 3.4f)).Moved(Shift), Gold[2]);
            c.Fill((Diamond(0, -50, 6, 7)).Moved(Shift), Fire[2]);
            c.Fill((Diamond(0, -50, 3, 3.6f)).Moved(Shift), Fire[4]);
        }
        else
        {
            Cloak();
        }
        if (pose.Back)
            Arm(-1);
        Head(Shift + new Vector2(pose.Side ? 5 : 0, -74));
        if (!pose.Back)
            Arm(-1);
        if (pose.Front)
            Arm(1);
    }

    /// <summary>
    /// Taking only 0.4 of the vertical shift makes the cloak lag behind the body.
    /// </summary>
    void Cloak() => c.Part(
        Poly(-14, -62, 14, -62, 20 + pose.Breath, -8, 8, -12, 0, -6, -9, -12, -21, -8).Moved(Shift.X - (pose.Side ? 9 : 0), Shift.Y * 0.4f),
        Fire, 1, 0.2f, 0.7f);

    void Leg(int side)
    {
        var foot = Footfall(side, 8) + new Vector2(side * (pose.Side ? 4 : 9), -4);
        // The hip sinks and rises with Shift but the foot does not, so the leg shortens as he
        // crouches or falls.
        c.Part(Limb(new(side * (pose.Side ? 2 : 7), Shift.Y - 28), foot, 7, 6), Slate, 2);
        c.Part(Oval(foot + new Vector2(pose.Side ? 3 : 0, 0), 8, 4.6f), Steel, 2);
    }

    void Arm(int side)
    {
        var shoulder = Shift + new Vector2(side * (pose.Side ? 5 : 17), -58);
        // Footfall swings the foot of the same side with the opposite sign, so arm and leg move
        // against each other.
        float swing = pose.Walks ? MathF.Cos(pose.Phase) * side * 4 : 0;
        // A blow starts 26 above the shoulder and ends below it. End on, the hand also crosses
        // inwards: for side -1 it goes from -2 to 6.
        var hand = shoulder + (!pose.Strikes ? new Vector2(pose.Side ? 8 + swing : side * 6, 26)
            : pose.Side ? pose.PickPoint((-6, -26), (26, 20), (20, 26))
            : pose.PickPoint((side * 2, -26), (side * -6, pose.Front ? 30 : 8), (side * -2, pose.Front ? 28 : 14)));
        // The axe goes in before the arm, so the fist closes over the shaft.
        if (side < 0)
            Axe(hand);
        c.Part(Limb(shoulder, hand, 6, 5), Slate, 2);
        c.Part(Disc(hand, 5.4f), Steel, 3);
        c.Part(Oval(shoulder.X, shoulder.Y - 1, 10, 8) | Poly(-4, -6, 0, -17, 4, -6).Moved(shoulder), Steel, 2, 0.3f, 0.7f);
    }

    void Axe(Vector2 hand)
    {
        float turn = pose.Strikes ? pose.Pick(-30, 95, 80) : 12;
        // End on, the blow swings the axe from -10 almost upside down to 170, where the profile
        // stops at 95.
        if (!pose.Side && pose.Strikes)
            turn = pose.Pick(-10, 170, 160);
        c.Part(Rect(-2, -34, 4, 52).Turned(turn).Moved(hand), Earth, 2);
        c.Part((Poly(-2, -36, -18, -43, -22, -28, -16, -13, -2, -20) | Poly(2, -32, 9, -28, 2, -24)).Turned(turn).Moved(hand), Steel, 3,
            0.3f, 0.64f);
    }

    void Head(Vector2 at)
    {
        // The horns come first, so the helm covers their roots.
        c.Part(Taper(4, 1.2f, 8, -4, 19, -8, 22, -20).Pair.Moved(at), Cream, 4);
        c.Part((Oval(0, 0, 11, 12) | Rect(-9, 0, 18, 11)).Moved(at), Steel, 2, 0.28f, 0.66f);
        if (pose.Back)
            return;
        float face = pose.Side ? 4 : 0;
        // In profile the slit runs from -3 to 6, pushed towards the front; end on it runs from -7
        // to 7.
        c.Fill(Rect(face - 7, -2, pose.Side ? 9 : 14, 4).Moved(at), Line);
        if (!pose.Dead)
            c.Fill((pose.Side ? Rect(face - 1, -1, 3, 2) : Rect(2, -1, 3, 2).Pair).Moved(at), Fire[4]);
        c.Fill(Many(3, i => Rect(i * 4 - 5 + face, 5, 1.4f, 5)).Moved(at), Line);
    }
}
