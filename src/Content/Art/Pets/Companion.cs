using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What the small pets share: a head as large as the rest, shining eyes, and a bounce in their step.</summary>
abstract class Companion(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected float Bounce => pose.Breath - MathF.Round(MathF.Abs(MathF.Sin(pose.Phase)) * 2);

    /// <summary>From -1 to 1, for tails and ears.</summary>
    protected float Wag => pose.Walks ? MathF.Cos(pose.Phase) : pose.Breath - 0.5f;

    /// <summary>Eyes and cheeks around x: none from behind, and one of each from the side.</summary>
    protected void Face(float x, float y, float apart, uint iris)
    {
        if (pose.Back)
            return;
        foreach (int side in pose.Front ? (int[])[-1, 1] : [1])
        {
            c.Grid(x + side * apart - 1, y, new(Line, White, iris), "10", "00", "22");
            c.Row(x + side * (apart + (pose.Front ? 1 : -2)) - 1, y + 3, 2, Fire[4]);
        }
    }

    /// <summary>Two short legs, so far from the middle.</summary>
    protected void Feet(float x, float apart, Ramp ramp, int step, int lead = 1)
    {
        foreach (int side in (int[])[-1, 1])
        {
            var foot = Footfall(side * lead, 3);
            c.Part(Limb(x + side * apart, Bounce - 5, x + side * apart + foot.X, foot.Y - 1.5f, 1.5f, 1.7f), ramp, step);
        }
    }
}
