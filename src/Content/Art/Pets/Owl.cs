/*
 * Paints the owl back to front in one pass, so the order of calls decides what covers what. The
 * bounce goes into y, which moves body, face, wing and cap together. The pose's side chooses the
 * outlines, and a back view skips the whole face.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A round owl in a scholar's cap. It hops, and helps with its wings.</summary>
sealed class Owl(Canvas canvas, Pose frame) : Companion(canvas, frame)
{
    protected override void Paint()
    {
        // Abs makes the wings beat twice in one turn of the phase, between 0 and 6; a standing owl
        // gets 0.
        float y = Bounce, x = pose.Side ? 3 : 0, flap = pose.Walks ? MathF.Abs(MathF.Sin(pose.Phase)) * 6 : 0;
        Feet(0, pose.Side ? 1.5f : 3.5f, Gold, 2);
        if (!pose.Front)
            c.Part((pose.Side ? Poly(-4, -10, -13, -4, -3, -3) : Poly(-3, -6, -5, -1, 5, -1, 3, -6)).Moved(0, y), Earth, 2);
        var body = (Oval(0, -11, 8.6f, 8) | Oval(x / 3, -17, 9.4f, 7)).Moved(0, y);
        c.Part(body, Earth, 3, 0.24f, 0.74f);
        if (!pose.Back)
        {
            c.Form(Oval(x * 1.4f, y - 8, 5.4f, 4.6f) & body, Cream, 4);
            // Clipped by the body, as the breast is; the middle fleck sits two lower than its
            // neighbours.
            c.Fill(Many(3, i => Rect(x * 1.4f + i * 3 - 4, y - 9 + i % 2 * 2, 2, 1)) & body, Earth[3]);
            foreach (float eye in pose.Side ? (float[])[5] : [-4.5f, 4.5f])
            {
                c.Fill(Disc(eye, y - 16.5f, 4.5f), Gold[2]);
                c.Fill(Disc(eye, y - 16.5f, 3.5f), White);
                c.Grid(eye - 1.5f, y - 18, new(Line, White), "100", "000", "000");
            }
            c.Part(Poly(-1.6f, -15, 1.6f, -15, 0, -11).Moved(pose.Side ? 10 : 0, y), Flame, 2);
        }
        var wing = pose.Side ? Limb(-1, -11, -7, -7 - flap, 3.8f, 1.6f)
            : Limb(8, -12, 10 + flap / 2, -6 - flap, 2.2f, 1.4f).Pair;
        c.Part(wing.Moved(0, y), Earth, 2);
        c.Part(Rect(-5, y - 25, 10, 3), Sky, 1);
        c.Part(Diamond(0, y - 26, 11.5f, 3.2f), Sky, 1, 0.5f, 0.9f);
        // Wag moves just the lower end and its bob, so the tassel swings from the cap.
        var tassel = Stroke(0.6f, 0.5f, -26.5f, -9.5f, -25.5f, Wag - 10.5f, -21) | Disc(Wag - 10.5f, -20, 1.4f);
        c.Fill(tassel.Moved(0, y), Fire[3]);
    }
}
