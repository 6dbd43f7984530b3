/*
 * Supplies the tail, coat and eye colour for the body that Hound paints; Hound calls Tail with the
 * root and a lean whose sign picks the side.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A fox whose brush ends in a flame.</summary>
[PaintsUnit(312)]
sealed class EmberFox(Canvas canvas, Pose frame) : Hound(canvas, frame, Fire, Gold[3])
{
    protected override void Tail(float x, float y, float lean)
    {
        float tipX = x + lean * 11, tipY = y - (pose.Dead ? 0 : 9) + MathF.Sin(pose.Phase) * 2;
        c.Part(Limb(x, y, tipX, tipY, 2.4f, 5.4f), Fire, 3);
        if (pose.Dead)
            return;
        // Odd frames lift the outer flame by 1 while its core stays, which makes it flicker.
        c.Part(Drop(tipX + lean, tipY - 4 - pose.Frame % 2, 5), Flame, 3);
        c.Fill(Drop(tipX + lean, tipY - 3, 2.4f), Flame[5]);
    }
}
