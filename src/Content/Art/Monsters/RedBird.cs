/*
 * Paints the firebird in profile or end on, laying plumes, legs, wings, body and head from far to
 * near. One beat drives both wings and tail, taken from the stride when walking and from the
 * breath at rest. The shared helpers build a wing, plume, leg or crest, and the two views decide
 * where each goes and in what order.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The guardian of high summer: a firebird that walks like a heron and trails its flames.</summary>
[PaintsUnit(100711)]
sealed class RedBird(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// Taking a half from the breath centres the beat on zero: a breath of 0.5 leaves the wings
    /// level.
    /// </summary>
    float Beat => pose.Walks ? MathF.Sin(pose.Phase) : pose.Breath - 0.5f;

    protected override void Paint()
    {
        if (pose.Side)
            Profile();
        else
            EndOn();
    }

    void Profile()
    {
        // The middle plume comes last and lies over its neighbours. The beat counts 3 at the bend
        // and 5 at the end, so the tips swing furthest.
        foreach (int i in new[] { 2, 0, 1 })
            Plume(-16, -44, -34 - i * 7, -30 + i * 13 + Beat * 3, -44 - i * 3, -14 + i * 9 + Beat * 5);
        Leg(6, 1, 2);
        // Wings are built reaching to the right, the way the profile faces, so they are mirrored
        // to sweep back. This far one goes in before the body, the near one after it.
        Wing(shape => shape.Mirrored.Moved(10, -3), 2);
        c.Part(Oval(0, -46, 21, 15) | Taper(11, 5, 10, -52, 20, -68, 18, -82), Fire, 3, 0.26f, 0.64f, 0.88f);
        c.Form(Oval(9, -40, 9, 8), Flame, 3);
        Leg(-4, -1, 3);
        Wing(shape => shape.Mirrored.Moved(4, 0), 3);
        Crest(17, -90);
        c.Part(Disc(19, -88, 8.5f), Fire, 3, 0.3f, 0.7f);
        c.Part(Poly(25, -91, 38, -85, 25, -82), Gold, 3);
        c.Fill(Disc(22, -90, 2.2f), White);
        c.Fill(Disc(22.6f, -90, 1.4f), Line);
    }

    void EndOn()
    {
        foreach (int i in new[] { 2, 1, 0 })
            Plume(i * 4, -30, i * 13, -16 + Beat * 2, i * 17, -4 - i * 3);
        // Leaves out 0, since the loop before has drawn the middle plume. The beat has the
        // opposite sign here, so one side of the tail rises as the other sinks.
        foreach (int i in new[] { 2, 1 })
            Plume(-i * 4, -30, -i * 13, -16 - Beat * 2, -i * 17, -4 - i * 3);
        // From the front the wings lie behind the body; from behind they are painted over it
        // further down.
        if (pose.Front)
            Wing(shape => shape.Pair, 3);
        Leg(-7, 1, 3);
        Leg(7, -1, 3);
        c.Part(Oval(0, -46, 16, 19) | Limb(0, -60, 0, -80, 10, 6), Fire, 3, 0.26f, 0.64f, 0.88f);
        if (pose.Back)
        {
            Wing(shape => shape.Pair, 3);
            Crest(0, -88);
            c.Part(Disc(0, -86, 9), Fire, 3);
            return;
        }
        c.Form(Oval(0, -42, 9, 12), Flame, 3);
        Crest(0, -88);
        c.Part(Disc(0, -86, 9), Fire, 3, 0.3f, 0.7f);
        c.Part(Poly(-3.5f, -85, 3.5f, -85, 0, -75), Gold, 3);
        c.Fill(Disc(5, -88, 2).Pair, White);
        c.Fill(Disc(5, -87.6f, 1.3f).Pair, Line);
    }

    void Leg(float x, int side, int step)
    {
        var foot = Footfall(side, 8);
        // The knee takes 0.4 of the foot's swing and half its lift, so the leg bends between a
        // still hip and a moving foot.
        c.Part(Stroke(1.8f, x, -34, x + 3 + foot.X * 0.4f, -18 + foot.Y * 0.5f, x + foot.X, foot.Y - 3), Gold, step);
        c.Part(Stroke(1.2f, x + foot.X - 4, foot.Y - 1.5f, x + foot.X + 7, foot.Y - 1.5f), Gold, step);
    }

    void Wing(Func<Shape, Shape> place, int step)
    {
        float lift = Beat * 5;
        // The tips fan out downwards, from -86 for the first feather to -18 for the fifth. At a
        // beat of 1 the lift is 5 at the bend and 8 at the tip.
        var feathers = Many(5, i => Taper(6, 2, 12, -56, 26 + i * 4, -74 + i * 9 - lift, 38 + i * 2, -86 + i * 17 - lift * 1.6f));
        c.Part(place(feathers), Flame, step);
        c.Part(place(Taper(8, 3, 8, -54, 20, -68 - lift, 34, -80 - lift)), Fire, step);
    }

    void Plume(float x, float y, float midX, float midY, float endX, float endY)
    {
        c.Part(Taper(4.5f, 1.6f, x, y, midX, midY, endX, endY), Fire, 2);
        c.Part(Drop(endX, endY, 5), Flame, 3);
        c.Fill(Disc(endX, endY, 2), Gold[4]);
    }

    /// <summary>
    /// The distance from the middle index sets the height, so the drops stand at -6, -9 and -6
    /// before the move.
    /// </summary>
    void Crest(float x, float y) =>
        c.Part(Many(3, i => Drop(i * 4 - 9, Math.Abs(i - 1) * 3 - 9, 3.4f)).Moved(x + 4, y + 3), Flame, 3);
}
