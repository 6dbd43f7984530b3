/*
 * Paints a drifting flame as one joined outline with two paler layers inside, then a face and two
 * sparks. A dead pose leaves just a puddle and returns early, so the rest can assume a living one.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A cold flame with a face and two sparks for company. It drifts.</summary>
[PaintsUnit(315)]
sealed class Fenlight(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        if (pose.Dead)
        {
            c.Part(Oval(0, -3, 10, 3.4f) | Drop(-2, -6, 3), Water, 3);
            return;
        }

        float x = pose.Side ? Lunge * 1.4f : 0, y = LungeDown - 19 - pose.Breath * 2 + MathF.Round(MathF.Sin(pose.Phase) * 2);
        // The tips flip between -2 and 2 on alternate frames; from the side they lie between -6
        // and -2, so they trail behind. The inner layers subtract from size and grow with it in a
        // strike.
        float flicker = pose.Frame % 2 * 4 - 2 - (pose.Side ? 4 : 0), size = pose.Strikes ? pose.Pick(9, 12, 11) : 10;
        var flame = Disc(0, 0, size) | Taper(7, 0.8f, 0, -5, flicker / 2, -14, flicker, -22)
            | Taper(3.4f, 0.6f, -6, -4, -9, -10, flicker / 2 - 9, -15) | Taper(3, 0.6f, 6, -4, 9, -8, flicker / 2 + 9, -13)
            | Taper(4, 0.8f, 0, 6, -2, 12, flicker, 15);
        c.Part(flame.Moved(x, y), Water, 3, 0.3f, 0.72f);
        c.Fill((Disc(0, 0.5f, size - 2.6f) | Taper(4, 0.6f, 0, -4, flicker / 2, -14)).Moved(x, y), Water[4]);
        c.Fill(Disc(x, y + 1.5f, size - 4.6f), Water[5]);
        if (!pose.Back)
        {
            float face = x + (pose.Side ? 3 : 0);
            c.Fill(Oval(3.5f, -1, 1.5f, 2.6f).Pair.Moved(face, y), Water[0]);
            c.Fill(Oval(face, y + 5, 1.6f, pose.Strikes ? 2.6f : 1), Water[0]);
        }
        // Multiplying by side sends the sparks opposite ways: with a cosine of 1 and no breath the
        // left one is at y and the right one at y + 6.
        foreach (int side in new[] { -1, 1 })
            c.Part(Drop(x + side * 16, y + 3 + side * (MathF.Cos(pose.Phase) * 3 - pose.Breath * 2), 2.4f), Water, 4);
    }
}
