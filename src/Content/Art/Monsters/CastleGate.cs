/*
 * Paints the closed doors of a gateway, or, once they are dead, the splintered rests at both sides
 * with loose planks between them.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The doors that fill a gatehouse, until they are a heap of planks.</summary>
[PaintsUnit(21011)]
sealed class CastleGate(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        if (pose.Dead)
            Wreck();
        else
            Doors();
    }

    void Doors()
    {
        var doors = Castle.Gateway;
        c.Edge(doors, Line, Line);
        // Planks are 11 wide: column 10 is the dark gap, column 0 the lit edge, and the rest takes
        // one of two browns by chance for each 17 rows.
        c.Paint(doors, (x, y) => Noise.Mod(x, 11) == 10 ? Earth[0]
            : Earth[Noise.Mod(x, 11) == 0 ? 3 : Noise.Hash(Noise.Div(x, 11), Noise.Div(y, 17), 92) > 0.7f ? 1 : 2]);
        c.Slab((Rect(-58, -60, 116, 6) | Rect(-58, -36, 116, 6) | Rect(-58, -12, 116, 6)) & doors, Steel, 2);
        // Three rows of nine studs, at -58, -34 and -10, each 2 below the top of its iron band.
        c.Fill(Many(27, i => Rect(i % 9 * 12 - 50, i / 9 * 24 - 58, 2, 2)), Steel[5]);
        c.Fill(Rect(-1, -76, 2, 76), Line);
        c.Part(Ring(9, -25, 5, 5.5f, 1.8f).Pair, Gold, 3);
        c.Slab(Rect(-34, -47, 68, 7), Earth, 4);
        c.Slab(Rect(22, -50, 6, 13).Pair, Steel, 3);
    }

    void Wreck()
    {
        c.Part(Poly(-56, 0, -56, -52, -49, -46, -47, -33, -42, -21, -44, 0), Earth, 2);
        c.Part(Poly(56, 0, 56, -40, 50, -43, 46, -26, 47, 0), Earth, 2);
        c.Slab(Rect(-56, -36, 9, 6) | Rect(48, -36, 8, 6), Steel, 2);
        // Middle, turn and half the length of a plank. It is turned before it is moved, so that it
        // turns about its own middle.
        var planks = new[] { (-27, -2, 12, 17), (24, -3, -9, 19), (-4, 1, 3, 15), (-34, 3, -20, 10), (36, 3, 24, 9) };
        foreach (var (x, y, turn, half) in planks)
        {
            var plank = Poly(-half, -3, half - 4, -3, half, 0, half - 6, 3, -half, 3);
            c.Part(plank.Turned(turn).Moved(x, y), Earth, 3, 0.2f, 0.7f);
        }
        c.Part(Rect(-13, -7, 22, 4).Turned(-6), Steel, 2);
    }
}
