/*
 * Paints the marks that float around a gesturing figure on a canvas of their own, wider and taller
 * than the figure's. Paint picks one shape, ramp and step by act and frame, and the helpers build
 * the shapes. The frames line up with the positions of the key poses in Gesture.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What gestures put into the air: hearts, tears, notes. One set serves everybody; over the head stands the name.</summary>
static class GestureMarks
{
    public static Canvas Paint(Pose pose)
    {
        var c = new Canvas(80, 88, 40, 70);
        // Painted first so that it lies beneath the other marks. The radius grows from 13 through
        // 18 to 23.
        if (pose.Act == Act.Spell)
            c.Fill(Circle(13 + pose.Frame * 5), Water.Lightest);
        // The first matching arm wins: Dance shows its note on the right for 0 and 4, on the left
        // for the rest, and none for 1, which reaches the empty default. Tears fill each other's
        // gaps, at times 0, 1, 2 and then 0.5, 1.5, 2.5; time 2 lies at 19, -21. Spell's last
        // diamonds span 180 to 360 degrees, the arc above the figure.
        var (mark, ramp, step) = (pose.Act, pose.Frame) switch
        {
            (Act.Smile, > 0 and var i) => (Rays(i).Pair, Gold, 3),
            (Act.Wink, > 0 and var i) => (Spark(9 + i * 4, -33 - i * 3, 2.5f + i * 2), Gold, 3),
            (Act.Kiss, 2) => (Heart(-20, -33, 3), Fire, 2),
            (Act.Kiss, 3) => (Heart(-22, -40, 4.5f), Fire, 2),
            (Act.Blush, 2) => (Many(2, i => Stroke(0.6f, 0, 0, 1.5f, -2, -1, -5, 0.5f, -7).Moved(i * 5 + 15, i * 2 - 34)).Pair, Ink, 7),
            (Act.Surprise, > 0) => (Poly(22.8f, -45, 27.2f, -45, 26, -37, 24, -37) | Disc(25, -34, 1.4f), Fire, 2),
            (Act.Bored, _) => (Many(3, i => Disc(i * 6 - 25.5f, -39.5f, 1.9f)), Ink, 6),
            (Act.Sulk, > 0 and var i) => (Puff(14 + i * 2, -30, 1 + i), Ink, 6),
            (Act.Cry, var i) => (Many(3, n => Tear(n + i * 0.5f)).Pair, Water, 4),
            (Act.Angry, 1) => (Puff(16, -40, 3).Pair, Ink, 6),
            (Act.Sleep, var i) => (Many(i + 1, n => Zed.Moved(n == 1 ? 25.5f : 17.5f, -25.5f - n * 8)), Ink, 7),
            (Act.Dance, 0 or 4) => (Note.Moved(20, -38), Berry, 3),
            (Act.Dance, not 1) => (Note.Moved(-20, -38), Berry, 3),
            (Act.Victory, 2) => ((Star(24, -38, 5, 6.5f, 3) | Spark(27, -22, 6)).Pair, Gold, 3),
            (Act.Spell, 0) => (Disc(0, -21, 3.4f), Water, 4),
            (Act.Spell, 1) => (Disc(0, -45, 4), Water, 4),
            (Act.Spell, _) => (Many(6, i => Diamond(0, -27, 2.2f, 3.6f).Moved(Polar(180 + i * 36, 23) * new Vector2(1, 0.76f))), Water, 4),
            _ => (Nothing, Ink, 0),
        };
        c.Part(mark, ramp, step);
        return c;
    }

    static Shape Zed => Stroke(0.7f, -3, -3, 3, -3, -3, 3, 3, 3);

    static Shape Note => Oval(-1.5f, 3, 2.2f, 1.6f) | Stroke(0.6f, 0.3f, 3, 0.3f, -4, 3.5f, -2.5f);

    /// <summary>
    /// Just the outer ends move with the reach, so the rays grow away from the face.
    /// </summary>
    static Shape Rays(float reach) => Stroke(0.6f, 12, -38, 15 + reach, -41) | Stroke(0.6f, 13, -33, 17 + reach, -33);

    static Shape Spark(float x, float y, float size) => Star(x, y, 4, size, size * 0.35f);

    /// <summary>
    /// A disc on a flat oval twice as wide, which gives the cloud its broad foot.
    /// </summary>
    static Shape Puff(float x, float y, float size) => Disc(x, y, size) | Oval(x, y + size * 0.5f, size * 2, size * 0.7f);

    /// <summary>Tears fly off in an arc.</summary>
    static Shape Tear(float time) => Drop(11 + time * 4, time * time * 3 - 33, 2.2f);

    /// <summary>A ring on the ground, open where the feet hide it.</summary>
    static Shape Circle(float reach) =>
        Ring(0, 0, reach, reach * 0.3f, 1.8f).Where((x, y) => y > 0 || MathF.Abs(x) > 8);
}
