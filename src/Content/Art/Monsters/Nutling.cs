/*
 * Paints the acorn from one routine for all facings: legs, nut, face, then the cup as its helmet.
 * The spear goes in first when seen from behind and last otherwise, so it lies on the correct side
 * of the body. In death the legs are left out, the cup slips back and the spear falls flat.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>An acorn that takes its cup for a helmet and a twig for a spear. It marches.</summary>
[PaintsUnit(311)]
sealed class Nutling(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        // The absolute sine gives two hops in one turn of the phase, one for each foot.
        float x = pose.Side ? Lunge : 0, y = LungeDown + pose.Breath + (pose.Dead ? 5 : -MathF.Abs(MathF.Sin(pose.Phase)) * 2);
        if (pose.Back)
            Spear(x, y);
        foreach (int side in pose.Dead ? [] : new[] { -1, 1 })
        {
            var foot = Footfall(side, 4);
            c.Part(Limb(x + side * 3, y - 7, x + side * 4 + foot.X, foot.Y - 2, 1.4f, 2), Earth, 1);
        }
        c.Part((Oval(0, -15, 10, 10) | Poly(-5, -8, 5, -8, 0, -2)).Moved(x, y), Gold, 2, 0.26f, 0.66f, 0.9f);
        Eyes(x, y - 16, 4, Line);

        float slip = pose.Dead ? -9 : 0;
        var cup = (Oval(0, -20, 12.5f, 10).Above(-20) | Oval(0, -20, 12.5f, 2.4f)).Moved(x + slip, y);
        c.Part(Stroke(1.3f, 0, -29, 0, -33, -3, -35).Moved(x + slip, y), Earth, 2);
        c.Part(cup, Earth, 2, 0.28f, 0.7f);
        // The cup is moved back to the origin for its pattern and then out again, so the weave
        // does not crawl as the body moves. The 60 keeps the sum positive, because the remainder
        // of a negative number is negative in C#.
        c.Fill(cup.Moved(-x, -y).Pattern((across, down) => down % 3 == 0 && (across + down + 60) % 4 < 2).Moved(x, y), Earth[1]);
        c.Part(Limb(1, -32, 7, -36, 1, 2.4f).Moved(x + slip, y), Leaf, 3);
        if (!pose.Back)
            Spear(x, y);
    }

    void Spear(float x, float y)
    {
        float lean = pose.Dead ? 88 : !pose.Strikes ? 6 : pose.Side ? pose.Pick(30, 88, 70) : pose.Pick(-10, -60, -35);
        // Turning comes before moving, so the spear pivots on the hand, which lies at its origin.
        Shape Held(Shape shape) => shape.Turned(lean).Moved(x + (pose.Back ? -13 : 13), y - (pose.Dead ? 7 : 11));

        c.Part(Held(Stroke(1, 0, 9, 0, -16)), Earth, 3);
        c.Part(Held(Diamond(0, -19, 3, 6)), Stone, 4);
        c.Part(Held(Disc(0, 0, 2.2f)), Gold, 2);
    }
}
