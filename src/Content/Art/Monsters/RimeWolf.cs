/*
 * Adds a row of icicles and a brush of a tail to the hound it inherits from. The icicles go in
 * before the base class paints, so the hound's body covers their roots.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A long-legged wolf with icicles for hackles.</summary>
[PaintsUnit(317)]
sealed class RimeWolf(Canvas canvas, Pose frame) : Hound(canvas, frame, Sky, Gold[3])
{
    protected override float Tall => 4;

    protected override void Paint()
    {
        for (int i = 0; i < 4; i++)
        {
            // From the side the icicles trail back 4.5 apart with one lean. End on they stand from
            // -10.5 to 10.5, each leaning outwards by half its x.
            float x = pose.Side ? Lunge * 0.6f + 3 - i * 4.5f : i * 7 - 10.5f, lean = pose.Side ? -3 : x * 0.5f;
            float root = Bob - (pose.Dead ? 0 : Tall) - (pose.Side ? 19 - i * 0.6f : 15);
            c.Part(Poly(-2.6f, 2, lean, i % 2 * 2 - 10, 2.6f, 2).Moved(x, root), Frost, 4);
        }
        base.Paint();
    }

    protected override void Tail(float x, float y, float lean)
    {
        float tipX = x + lean * 13, tipY = y + (pose.Dead ? 4 : 5) + MathF.Sin(pose.Phase) * 2;
        var brush = Limb(x, y, tipX - lean * 3, tipY - 2, 2, 3.8f) | Limb(tipX - lean * 3, tipY - 2, tipX, tipY + 1, 3.8f, 1);
        c.Part(brush, Sky, 3);
        // The pale disc is masked by the brush, so it colours the tip without widening it.
        c.Form(brush & Disc(tipX, tipY + 1, 4), Cream, 4);
    }
}
