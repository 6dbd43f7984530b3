/*
 * Paints a walking stump between its two boughs: the left one goes behind the trunk, the right one
 * in front. Paint works out the sway x and the height y once and hands them to Bough, so the
 * boughs stay fixed to the trunk. A dead pose shortens the trunk, lets the boughs droop and leaves
 * out the mouth.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A stump that got up: it rocks along on its roots and strikes with a bough.</summary>
[PaintsUnit(313)]
sealed class Gnarl(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        float x = pose.Side ? Lunge : MathF.Round(MathF.Sin(pose.Phase) * 1.5f), y = LungeDown + (pose.Dead ? 5 : pose.Breath);
        float top = pose.Dead ? -24 : -36;
        Bough(-1, x, y);
        foreach (int side in new[] { -1, 1 })
        {
            // The roots take their place from Footfall and not from x and y, so they keep their
            // footing while the trunk rocks above them.
            var foot = Footfall(side, 4);
            c.Part(Taper(4.5f, 1.8f, side * 6, -10, side * 9 + foot.X, foot.Y - 4, side * 15 + foot.X, foot.Y - 2), Earth, 2);
        }
        var trunk = (Poly(-11, top, 11, top, 13, -9, -13, -9) | Oval(0, -9, 13, 4)).Moved(x, y);
        c.Part(trunk, Earth, 2, 0.24f, 0.64f, 0.88f);
        // Odd furrows start 16 lower than even ones. The clip to the trunk is needed for the short
        // dead trunk, where the lower row would stick out below.
        var furrows = Many(5, i => Rect(i * 5 - 10, top + 4 + i % 2 * 16, 1, 7));
        c.Fill(furrows.Moved(x, y) & trunk, Earth[1]);
        c.Part(Oval(x, y + top, 11, 4), Earth, 4, 0.1f, 0.9f);
        c.Fill(Ring(x, y + top, 6.5f, 2.4f, 1), Earth[3]);
        c.Part(Oval(x - 11, y - 14, 4, 1.8f) | Oval(x - 10, y - 18, 3, 1.5f), Cream, 3);
        if (!pose.Back)
        {
            float face = x + (pose.Side ? 4 : 0), brow = y + top + 10;
            c.Fill(Poly(1.5f, 2, 8, -2, 7, 4, 3, 5).Pair.Moved(face, brow), Line);
            c.Fill(Rect(4, 1, 2, 2).Pair.Moved(face, brow), pose.Dead ? Earth[1] : Gold[3]);
            float gape = pose.Strikes ? 16 : 13;
            if (!pose.Dead)
                c.Fill(Poly(-6, 10, -3, 8, 0, 10, 3, 8, 6, 10, 4, gape, -4, gape).Moved(face, brow), Line);
        }
        Bough(1, x, y);
    }

    void Bough(int side, float x, float y)
    {
        // The left bough is mirrored after turning, so the extra side in the walk makes both tilt
        // the same way on screen; in a strike they share one turn and swing as mirror images.
        float turn = pose.Dead ? 75 : pose.Strikes ? pose.Pick(-25, 85, 60) : MathF.Cos(pose.Phase) * side * 12;
        // The bough is drawn with its root at the origin, so it must be turned before it is moved
        // to the shoulder.
        Shape Swung(Shape shape) =>
            (side < 0 ? shape.Turned(turn).Mirrored : shape.Turned(turn)).Moved(x + side * 11, y - (pose.Dead ? 16 : 24));

        c.Part(Swung(Taper(2.8f, 1.4f, 0, 0, 8, -3, 10, -13) | Stroke(1, 8, -4, 14, -5)), Earth, 2);
        c.Part(Swung(Disc(10, -16, 4.6f) | Disc(14, -13, 3) | Disc(6, -14, 2.6f)), Autumn, side > 0 ? 3 : 4);
    }
}
