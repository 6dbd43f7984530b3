using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A carved and winged post with a green light over it. It looks the same from all sides.</summary>
[PaintsUnit(331)]
sealed class Totem(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        c.Part(Oval(0, -2, 9, 3.4f), Stone, 3);
        c.Part(Poly(5, -22, 16, -29, 14, -20, 5, -15).Pair, Cream, 4);
        c.Part(Rect(-6, -31, 12, 28), Earth, 3, 0.24f, 0.7f);
        c.Fill(Rect(-6, -14, 12, 2) | Rect(-6, -9, 12, 2), Fire[3]);
        c.Fill(Rect(-3, -20, 6, 2), Line);
        c.Fill(Rect(2, -26, 3, 2).Pair, Leaf[5]);
        c.Part(Drop(0, -36 - pose.Breath - pose.Frame % 2, pose.Strikes ? 4.6f : 3), Leaf, 4);
    }
}
