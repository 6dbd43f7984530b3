/*
 * Paints a duckling from the feet up to the hat, with Bounce lifting all but the soles.
 * GoldenDuckling keeps this painting and replaces only the colours and the hat, which Paint
 * reaches through virtual members.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A duckling under a lily pad.</summary>
class Duckling(Canvas canvas, Pose frame) : Companion(canvas, frame)
{
    protected virtual Ramp Down => Cream;

    /// <summary>
    /// The wing is painted one step lower to stand out from the trunk, so an override must leave a
    /// step below it.
    /// </summary>
    protected virtual int Tint => 4;

    protected override void Paint()
    {
        // Only the head and what sits on it waddle, by whole units, and only when walking towards
        // or away from the viewer.
        float y = Bounce, x = pose.Side ? 3 : 0, waddle = pose.Side || !pose.Walks ? 0 : MathF.Round(Wag);
        // Feet reads Bounce itself, so y is not passed; adding it would count the bounce twice.
        Feet(pose.Side ? -1 : 0, pose.Side ? 1.5f : 3, Flame, 2);
        var trunk = pose.Side ? Oval(-1, -8, 7.5f, 5) | Poly(-5, -11, -12, -14 + Wag, -8, -5) : Oval(0, -8, 7, 5.5f);
        c.Part(trunk.Moved(0, y), Down, Tint);
        var wing = pose.Side ? Limb(0, -8, -5, -8.5f - Wag, 2.6f, 1.2f) : Limb(6, -10, 9, -7 - Wag * 1.5f, 1.8f, 1.3f).Pair;
        c.Part(wing.Moved(0, y), Down, Tint - 1);
        c.Part(Oval(x + waddle, y - 16, 6.6f, 5.8f), Down, Tint, 0.3f, 0.8f);
        if (pose.Back)
            c.Part(Poly(-3, -6, Wag * 2, -12, 3, -6).Moved(0, y), Down, Tint);
        else
            c.Part(Oval(pose.Side ? 10 : waddle, y - 13, 3.2f, 1.4f), Flame, 2, 0.5f, 0.9f);
        Face(x + waddle, y - 18, pose.Side ? 3 : 4, Sky[1]);
        Hat(x + waddle, y - 22);
    }

    protected virtual void Hat(float x, float y)
    {
        c.Part((Oval(0, 0, 9, 2.6f) - Poly(2, 0, 7, 4, 3, 4)).Moved(x, y), Leaf, 3);
        c.Part(Poly(-4, -1, -6, -5, -3, -4, -2, -7, 0, -4, 2, -5, 1, -1).Moved(x, y), Berry, 4);
        c.Dot(x - 2, y - 3, Gold[3]);
    }
}

/// <summary>The duckling's royal cousin.</summary>
sealed class GoldenDuckling(Canvas canvas, Pose frame) : Duckling(canvas, frame)
{
    protected override Ramp Down => Gold;

    protected override int Tint => 3;

    protected override void Hat(float x, float y)
    {
        c.Part(Poly(-4, 1, -5, -6, -2, -3, 0, -7, 2, -3, 5, -6, 4, 1).Moved(x, y), Fire, 2);
        c.Fill(Rect(x - 4, y - 1, 8, 1.4f), White);
        // The star changes sides with each frame and steps down by 0, 3 or 6. Two sides and three
        // heights give each of the six walking frames its own place.
        c.Fill(Star(pose.Frame % 2 == 0 ? -10 : 11, y + pose.Frame % 3 * 3, 4, 3.2f, 1), Gold[4]);
    }
}
