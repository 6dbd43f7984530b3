/*
 * Paints one frame of the tiger from its pose. Paint picks the side view or the end-on view, and
 * each lays its parts from the farthest to the nearest, because later parts cover earlier ones.
 * Stripes has to follow the Fur of its own part before a nearer part goes on top. Bob moves the
 * trunk while the feet come from Footfall, so the legs stretch between the two.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The guardian of the autumn frost: a great white cat that never hurries.</summary>
[PaintsUnit(100712)]
sealed class WhiteTiger(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// The phase adds a dip of 0, 1 or 2 whole pixels, as 1.6 rounds to 2, and Abs brings it twice
    /// in a full turn. Larger y is lower, so the trunk sinks.
    /// </summary>
    float Bob => pose.Breath + MathF.Round(MathF.Abs(MathF.Sin(pose.Phase)) * 1.6f);

    protected override void Paint()
    {
        if (pose.Side)
            Profile();
        else
            EndOn();
    }

    void Profile()
    {
        float sway = pose.Walks ? MathF.Cos(pose.Phase) * 4 : pose.Breath * 2;
        Tail(Taper(5, 3.4f, -27, -44 + Bob, -42, -46, -50 + sway, -62, -42 + sway, -74));
        Leg(16, 1, 4, 18);
        Leg(-20, -1, 4, 18);
        var body = (Limb(-18, -42, 14, -44, 15, 17) | Oval(-20, -38, 14, 15)).Moved(0, Bob);
        Fur(body, 5);
        Stripes(body, Many(6, i => Poly(0, -62, 5, -62, 2 - i % 2 * 3, -36, 0, -34).Moved(i * 9 - 30, Bob)));
        Leg(8, -1, 5, 18);
        Leg(-27, 1, 5, 18);
        Head(26, -60 + Bob, 7);
    }

    void EndOn()
    {
        // From behind, the head is farthest away and goes first, to be covered by haunches and
        // chest, and the tail comes last; from the front it is the other way round.
        if (pose.Back)
            Head(0, -58 + Bob, 0);
        else
            Tail(Taper(4.6f, 3.2f, 10, -40, 30, -44, 36, -60, 30, -74 - pose.Breath));
        var haunches = Oval(16, -26 + Bob, 12, 17).Pair;
        Fur(haunches, 4);
        Stripes(haunches, Many(4, i => Rect(14, i * 8 - 40 + Bob, 20, 2)).Pair);
        Leg(-11, 1, 5, 16);
        Leg(11, -1, 5, 16);
        var chest = Oval(0, -33 + Bob, 20, 18);
        Fur(chest, 5);
        Stripes(chest, Many(3, i => Poly(12, 0, 24, -3, 24, 1).Moved(0, i * 8 - 42 + Bob)).Pair);
        if (pose.Back)
            Tail(Taper(4.6f, 3.2f, 0, -38 + Bob, 6, -20, 1 + pose.Breath, -8));
        else
            Head(0, -53 + Bob, 0);
    }

    void Fur(Shape shape, int step) => c.Part(shape, Pelt, step, 0.3f, 0.7f, 0.9f);

    /// <summary>
    /// The stripes are cut to the part, so callers may pass bars that overshoot it, as Tail does
    /// with bars 120 wide.
    /// </summary>
    void Stripes(Shape on, Shape stripes) => c.Fill(stripes & on, Ink[1]);

    void Leg(float x, int side, int step, float reach)
    {
        var foot = Footfall(side, reach / 2);
        Fur(Limb(x, -30 + Bob, x + foot.X, foot.Y - 6, 8.5f, 6) | Oval(x + foot.X + (pose.Side ? 3 : 0), foot.Y - 4, 8, 4.6f), step);
        c.Fill(Rect(x + foot.X - 6, foot.Y - 17, 12, 2) | Rect(x + foot.X - 6, foot.Y - 24, 9, 2), Ink[1]);
    }

    void Tail(Shape tail)
    {
        Fur(tail, 5);
        Stripes(tail, Many(5, i => Rect(-60, -78 + i * 8, 120, 2.6f)));
    }

    void Head(float x, float y, float turn)
    {
        Shape At(Shape shape) => shape.Moved(x, y);
        c.Part(At(Disc(13, -14, 6.5f).Pair), Pelt, 5);
        c.Fill(At(Disc(13, -14, 3.4f).Pair), pose.Back ? Ink[1] : Fire[4]);
        Fur(At(Oval(0, 0, 19, 17) | Poly(15, 2, 25, 8, 14, 12).Pair), 5);
        c.Fill(At(Rect(-1.5f, -17, 3, 9) | Poly(4, -16, 8, -14, 5, -8).Pair | Poly(13, -3, 20, -5, 19, -1).Pair
            | Poly(12, 4, 19, 4, 18, 7).Pair), Ink[1]);
        if (pose.Back)
            return;
        c.Form(At(Oval(turn, 8, 10, 7)), Pelt, 5, 0.1f, 0.9f);
        c.Fill(At(Poly(turn - 4, 2, turn + 4, 2, turn, 7)), Fire[3]);
        c.Fill(At(Stroke(0.8f, turn, 6, turn, 9) | Stroke(0.8f, turn - 6, 10, turn, 9, turn + 6, 10)), Line);
        // The eyes shift half as far as the muzzle, 3.5 for a turn of 7. Moved comes after Pair,
        // so that both go the same way.
        c.Fill(At(Oval(7.5f, -3, 3.6f, 2.8f).Pair.Moved(turn * 0.5f, 0)), Water[4]);
        c.Fill(At(Oval(7.5f, -3, 1.4f, 2.6f).Pair.Moved(turn * 0.5f, 0)), Line);
    }
}
