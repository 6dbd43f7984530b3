/*
 * Paints the crab from one routine for all facings, with the pose choosing offsets and order. Legs
 * come first, then reeds, eyes, shell and face, each over what went before. The claws go in early
 * when seen from behind, so the shell covers them, and last otherwise.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A crab with reeds on its shell and one great claw. It goes sideways, so its side shows its face too.</summary>
[PaintsUnit(316)]
sealed class Mudclaw(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        float x = pose.Side ? Lunge : 0, y = LungeDown + (pose.Dead ? 5 : pose.Breath);
        for (int leg = 0; leg < 3; leg++)
        {
            // Phases 2.1 apart, about a third of a turn, make the three legs lift one after
            // another. The cut at zero keeps a foot down for the other half of its cycle.
            float lift = pose.Walks ? MathF.Max(0, MathF.Sin(pose.Phase + leg * 2.1f)) * 3 : 0;
            // Only the hip and knee follow y, so the feet keep their ground when the body breathes
            // or sinks.
            var limb = Taper(1.7f, 1, 9, y - 9, 19 - leg * 3, y - 10 + leg * 2, 22 - leg * 4.5f, -2 - lift);
            c.Part(limb.Pair.Moved(x, 0), Fire, 2);
        }
        if (pose.Back)
            Claws(x, y);
        c.Part(Many(3, i => Limb(i * 3 - 11, -19, i * 4 - 14, i % 2 * -4 - 28, 1, 0.7f)).Moved(x, y), Leaf, 4);
        if (!pose.Dead)
        {
            float glance = pose.Side ? 3 : 0;
            c.Part(Stroke(1, 3, -18, 4, -25).Pair.Moved(x + glance, y), Fire, 3);
            c.Part(Disc(4, -26, 2.6f).Pair.Moved(x + glance, y), pose.Back ? Fire : Cream, 4);
            if (!pose.Back)
                c.Fill(Rect(3, -27, 2, 2).Pair.Moved(x + glance, y), Line);
        }
        var shell = (Oval(0, -13, 14, 8) | Poly(10, -18, 18, -16, 12, -10).Pair).Moved(x, y);
        c.Part(shell, Fire, 3, 0.24f, 0.62f, 0.88f);
        // The shell has already been moved, so the shapes that mask it must have x and y in their
        // own coordinates.
        c.Form(shell & (Oval(x - 7, y - 20, 7, 4) | Oval(x - 3, y - 17, 2, 2)), Leaf, 2);
        if (pose.Back)
            return;
        c.Form(shell & Oval(x, y - 5, 9, 4.5f), Cream, 3);
        c.Fill(Stroke(0.6f, -3, -11, 0, -12, 3, -11).Moved(x, y), Fire[0]);
        Claws(x, y);
    }

    void Claws(float x, float y)
    {
        float turn = pose.Dead ? 100 : pose.Strikes ? pose.Pick(-15, 75, 50) : 10 + pose.Breath * 6;
        // Subtraction binds tighter than the bar, so the wedge is cut out of the pincer alone and
        // leaves the arm whole.
        Shape Claw(float size) => Limb(0, 0, 3, -size, 2, 2.4f)
            | Oval(3, -size * 1.7f, size * 0.85f, size) - Poly(3, -size * 1.5f, 0, -size * 3, 7, -size * 3);

        c.Part(Claw(8).Turned(turn).Moved(x + 13, y - 10), Fire, 3, 0.28f, 0.68f);
        // The small claw follows at half the turn plus 20: a turn of 75 gives 57.5. It is mirrored
        // before it is moved, so it flips about its own joint.
        c.Part(Claw(5).Turned(turn / 2 + 20).Mirrored.Moved(x - 13, y - 10), Fire, 3);
    }
}
