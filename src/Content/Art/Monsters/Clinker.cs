/*
 * Paints a small walking lump in layers: two feet, the body, its cracks, a flame on top, then eyes
 * and mouth. Paint fixes that order, since later shapes cover earlier ones. Shift carries the
 * pose's lunge, breath and hop to what stands above the feet, so a new body part must be moved by
 * it too.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A lump of half-burnt coal that has grown legs. It glows in its cracks, and more so when it is cross.</summary>
[PaintsUnit(62021)]
sealed class Clinker(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    Vector2 Shift => new(pose.Side ? Lunge : 0, pose.Dead ? 5
        : pose.Breath + LungeDown - (pose.Walks ? MathF.Round(MathF.Abs(MathF.Sin(pose.Phase)) * 5) : 0));

    protected override void Paint()
    {
        Foot(-1);
        Foot(1);
        var lump = Poly(-14, -10, -15, -21, -8, -30, 3, -32, 12, -27, 16, -17, 13, -8, 3, -5, -8, -6);
        c.Part(lump.Moved(Shift), Slate, 2, 0.28f, 0.66f, 0.9f);
        var cracks = Stroke(0.9f, -13, -18, -7, -21, -5, -28) | Stroke(0.9f, 12, -22, 7, -24, 4, -31)
            | Stroke(0.9f, -9, -8, -4, -11, 2, -7) | Stroke(0.8f, 14, -13, 9, -13, 7, -8);
        // The cracks are clipped to the lump before the move, as both are given in unshifted
        // coordinates; this cuts off ends that run past the outline.
        c.Fill((cracks & lump).Moved(Shift), pose.Dead ? Fire[1] : Flame[pose.Strikes ? 5 : 3]);
        if (!pose.Dead)
            Smoulder();
        if (pose.Back)
            return;

        var eye = pose.Dead ? Rect(3, -18, 4, 1) : Poly(2, -20, 8, -22, 8, -17, 4, -16);
        c.Fill((pose.Side ? eye.Moved(3, 0) : eye.Pair).Moved(Shift), pose.Dead ? Ink[3] : Flame[5]);
        c.Fill(Oval(pose.Side ? 7 : 0, -11, pose.Strikes ? 4.6f : 3, pose.Strikes ? 3.4f : 1).Moved(Shift),
            pose.Dead ? Line : Flame[4]);
    }

    void Foot(int side)
    {
        // Feet follow half of an upward shift and none of a downward one: a Shift.Y of -4 lifts
        // them by 2, while the 5 of a dead pose adds 0.
        var foot = Footfall(side, 4) + new Vector2(side * (pose.Dead ? 11 : pose.Side ? 5 : 8), -2 + Math.Min(0, Shift.Y / 2));
        c.Part(Oval(foot, 5, 3), Slate, 1);
    }

    /// <summary>A lick of flame where the hair would be.</summary>
    void Smoulder()
    {
        float lean = pose.Walks ? -MathF.Cos(pose.Phase) * 3 : pose.Breath * 2 - 1;
        c.Fill((Taper(3.4f, 0.6f, 0, -31, lean, -37, lean * 2, -42) | Taper(2.4f, 0.5f, -5, -29, -6 + lean, -35)).Moved(Shift), Flame[2]);
        c.Fill(Taper(1.8f, 0.4f, 0, -31, lean, -36).Moved(Shift), Flame[4]);
    }
}
