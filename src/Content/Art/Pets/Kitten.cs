/*
 * Paints a kitten in an order that depends on the view, since later shapes cover earlier ones.
 * From behind, the head comes first and the tail last; otherwise the tail lies under the body and
 * the head over it.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A soot-grey kitten with a bell, whose tail is a candle.</summary>
sealed class Kitten(Canvas canvas, Pose frame) : Companion(canvas, frame)
{
    protected override void Paint()
    {
        float y = Bounce, x = pose.Side ? 5 : 0;
        // The ears are paired before the move, because the mirroring is about x = 0 and the head
        // sits at 5 in profile.
        var head = (Oval(0, -16, 8, 6.4f) | Poly(1.5f, -21, 7, -27, 8, -17).Pair).Moved(x, y);
        if (pose.Back)
            c.Part(head, Slate, 3);
        else
            Tail(pose.Side ? -7 : 4, y, pose.Side ? -1 : 1.4f);
        // The hind legs show only in profile; a lead of -1 makes them step opposite to the front
        // pair.
        if (pose.Side)
            Feet(-5, 1.4f, Slate, 3, lead: -1);
        Feet(pose.Side ? 3 : 0, pose.Side ? 1.4f : 3, Cream, 4);
        c.Part(Oval(pose.Side ? -1 : 0, y - 8, pose.Side ? 7.5f : 5.6f, 4.4f), Slate, 3);
        if (pose.Back)
        {
            Tail(0, y + 1, 0.6f);
            return;
        }

        float muzzle = pose.Side ? x + 4 : 0;
        c.Part(Oval(x, y - 10, 5, 1.8f), Fire, 2);
        c.Part(head, Slate, 3, 0.3f, 0.8f);
        c.Fill(Poly(4, -21, 6.4f, -24.4f, 6.8f, -20).Pair.Moved(x, y), Fire[4]);
        // Cut to the head, whose edge the muzzle would otherwise cross in profile.
        c.Fill(Oval(muzzle, y - 12.6f, 3.2f, 2.2f) & head, Cream[4]);
        c.Row(muzzle - 1, y - 14, 2, Fire[3]);
        foreach (float eye in pose.Side ? (float[])[x - 1, x + 5] : [-5, 2])
            c.Grid(eye, y - 18, new(Line, White, Gold[3]), "210", "200", "222");
        c.Part(Disc(pose.Side ? x + 1 : 0, y - 7.6f, 1.6f), Gold, 3);
    }

    void Tail(float x, float y, float lean)
    {
        // Wag moves only the tip, and the flame is placed from it, so the two sway together above
        // a still root.
        float tip = x + lean * 5 + Wag;
        c.Part(Stroke(1.5f, x, y - 8, x + lean * 5, y - 11, tip, y - 16), Slate, 3);
        c.Part(Drop(tip, y - 19, 3), Flame, 2);
        c.Fill(Drop(tip, y - 18.4f, 1.7f), Flame[4]);
    }
}
