/*
 * Paints one frame of a toad. Paint first works out the height of the leap and the length of the
 * tongue, then lays the parts from back to front, with Up lifting the body by that height. Seen
 * from behind it stops after the warts, as the rest belongs to the face and the front.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A fat, warty toad: it leaps, puffs its throat, and strikes with its tongue.</summary>
[PaintsUnit(314)]
sealed class BogToad(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    static readonly (float X, float Y)[] Warts = [(-10, -15), (-5, -19), (-12, -10), (-6, -13), (9, -16), (12, -11)];

    protected override void Paint()
    {
        // Up is negative: a leap climbs to -9 in its third moment and lands at 0, while a dead
        // toad sinks by 3.
        float y = pose.Dead ? 3 : pose.Walks ? -pose.Pick(0, 5, 9, 8, 3, 0) : 0, tongue = pose.Strikes ? pose.Pick(0, 20, 9) : 0;
        Shape Up(Shape shape) => shape.Moved(0, y);

        if (!pose.Side)
            c.Part(Up(Oval(14, -6, 5, 6).Pair | Oval(17, -1.5f, 5, 1.8f).Pair), Berry, 2);
        var sockets = pose.Side ? Disc(8, -21, 4.6f) : Disc(7.5f, -21, 4.6f).Pair;
        var body = Up(Oval(0, -11.5f, 15, 10) | sockets | (pose.Side ? Oval(9, -14, 9, 6.5f) : Nothing));
        c.Part(body, Berry, 3, 0.24f, 0.62f, 0.88f);
        // The back shows six warts, the profile the four behind the middle, and the front just the
        // two low ones at the sides.
        foreach (var (wartX, wartY) in Warts.Where(wart => pose.Back || (pose.Side ? wart.X < 0 : wart.Y > -12)))
            c.Form(Up(Disc(wartX, wartY, 1.7f)), Gold, 3);
        if (pose.Back)
            return;

        c.Form(Up(Oval(pose.Side ? 9 : 0, -6.5f, (pose.Side ? 7 : 9) + pose.Breath, 4.6f + pose.Breath)), Cream, 3);
        c.Fill(Up(pose.Side ? Stroke(0.6f, 17, -13, 8, -12, 4, -14) : Stroke(0.6f, 0, -13, 7, -13, 11, -15).Pair), Berry[0]);
        c.Part(Up(pose.Side ? Limb(6, -6, 9, -1.5f, 2.2f, 2) : Limb(9, -6, 7, -1.5f, 2.2f, 2.2f).Pair), Berry, 3);
        // Higher than 4 pixels the hind leg trails out behind, to -20; lower down it is folded
        // under the body.
        if (pose.Side)
            c.Part(Up(Oval(-8, -6.5f, 7, 5.5f) | Limb(-10, -2, y < -4 ? -20 : -1, y < -4 ? 3 : -1.5f, 2, 1.6f)), Berry, 2);
        foreach (float eyeX in pose.Side ? [9f] : new[] { -7.5f, 7.5f })
        {
            c.Form(Up(Disc(eyeX, -21, 2.9f)), pose.Dead ? Berry : Gold, 3);
            c.Row(eyeX - 2, y - 21, 4, Line);
        }
        if (tongue > 0)
            c.Part(pose.Side ? Limb(16, -13, 16 + tongue, -12, 1, 2.4f) : Limb(0, -12, 0, tongue - 12, 1.2f, 2.6f), Fire, 3);
    }
}
