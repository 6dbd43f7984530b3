/*
 * Paints the small marks of the map for the catalogue, the simple ones in place and the others
 * through the methods below. Fill replaces pixels instead of blending them, even with a
 * see-through colour, so faint grounds have to go down before the solid rings and signs on them.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What marks a unit or a place on the map: shadows, rings, arrows, and the trim of names.</summary>
static class FieldMarks
{
    /// <summary>
    /// Each read builds a new dictionary, but a picture is painted only when its function is
    /// called.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/signpost_arrow.png"] = () => Canvas.Centred(40, 40, c =>
        {
            var arrow = Rect(-16, -6, 16, 12) | Poly(-2, -16, 17, 0, -2, 16);
            c.Edge(arrow, Line, Line);
            c.Fill(arrow, White);
        }),
        ["Image/capture_ring.png"] = () => Canvas.Centred(100, 100, c =>
        {
            c.Fill(Oval(0, 0, 48, 48), Faded(White, 0.22f));
            c.Fill(Oval(0, 0, 48, 48) - Oval(0, 0, 45, 45), White);
            // The sine is positive for half of each of its 12 waves, which leaves 12 dashes of 15
            // degrees with gaps as wide: 7.5 degrees is painted, 22.5 is not.
            c.Fill((Oval(0, 0, 41, 41) - Oval(0, 0, 39, 39)).Where((x, y) => MathF.Sin(MathF.Atan2(y, x) * 12) > 0), White);
        }),
        ["Image/quest_spot.png"] = () => Canvas.Centred(52, 30, c =>
        {
            c.Fill(Oval(0, 0, 24, 13), Faded(White, 0.3f));
            c.Fill(Ring(0, 0, 25, 14, 2), White);
        }),
        ["Image/raid_gate.png"] = () => Canvas.Centred(132, 80, Curtain),
        ["Units/shadow.png"] = () => Canvas.Centred(20, 8, c => c.Shadow(0, 0, 9.5f, 3.5f)),
        ["Units/mark_target.png"] = () =>
            Canvas.Centred(40, 20, c => c.Fill(Ring(0, 0, 19, 9, 2.5f) - Rect(-3, -10, 6, 20), White)),
        ["Units/mark_aura.png"] = () => Canvas.Centred(44, 22, Aura),
        ["Units/mark_dead.png"] = () => Canvas.Centred(14, 14, Skull),
        ["Units/nametag_ribbon.png"] = () => Canvas.Centred(96, 18, Ribbon),
        ["Units/nametag_bow.png"] = () => Canvas.Centred(22, 34, Bow),
        ["Image/team_red.png"] = () => Canvas.Centred(14, 14, c => c.Part(Diamond(0, 0, 6, 6), Fire, 3)),
        ["Image/team_blue.png"] = () => Canvas.Centred(14, 14, c => c.Part(Disc(0, 0, 5), Sky, 3)),
        ["Image/side_sun.png"] = () => Canvas.Centred(14, 14, c => c.Part(Diamond(0, 0, 6, 6) | Rect(-4, -4, 8, 8), Gold, 3)),
        ["Image/side_moon.png"] = () => Canvas.Centred(14, 14, c => c.Part(Disc(0, 0, 6) - Disc(3, -2, 4), Silver, 3)),
    };

    /// <summary>Threads of light from the ground up, with a sign that hangs in them.</summary>
    static void Curtain(Canvas c)
    {
        for (int x = -62; x <= 62; x++)
        {
            // The upper edge is an arch, about -36 in the middle and -23 at the sides, made ragged
            // by up to 10. The whole division x / 3 gives neighbouring columns the same height.
            // What rises above the canvas is dropped by its indexer.
            float top = -22 - 14 * MathF.Cos(x / 62f * 1.5f) - Noise.Hash(x / 3, 0, 83) * 10;
            // The cast cuts a negative top towards zero, so y starts at or below the edge and rise
            // is never negative.
            for (int y = (int)top; y < 38; y++)
            {
                // Two columns share a thread. Light grows from nothing at the edge to its full
                // strength at rise 0.625, where 1.6 times rise reaches 1.
                float rise = (y - top) / (38 - top), thread = Noise.Hash(Noise.Div(x, 2), 1, 83);
                c[x, y] = Faded(Water[thread > 0.7f ? 5 : 4], (thread > 0.45f ? 0.62f : 0.3f) * MathF.Min(1, rise * 1.6f));
            }
        }
        c.Fill(Ring(0, -2, 17, 17, 2) | Ring(0, -2, 11, 11, 1) | Stroke(1, -10, -2, 10, -2) | Stroke(1, 0, -12, 0, 8), White);
        c.Fill(Ring(44, 6, 9, 9, 1.6f).Pair | Disc(44, 6, 2).Pair, White);
        c.Fill(Rect(-64, 36, 128, 2), Faded(White, 0.8f));
    }

    static void Aura(Canvas c)
    {
        c.Fill(Oval(0, 0, 19, 9), Faded(White, 0.3f));
        c.Fill(Ring(0, 0, 21, 10, 1.5f), White);
    }

    static void Skull(Canvas c)
    {
        c.Part(Oval(0, -1.5f, 5.5f, 4.5f) | Rect(-3, 2, 6, 4), Ink, 6);
        c.Fill(Rect(-3, -2, 2, 3) | Rect(1, -2, 2, 3) | Rect(-1, 4, 2, 2), Line);
    }

    static void Ribbon(Canvas c)
    {
        // Each half starts one unit past the middle, so the pair overlaps. The slab then covers
        // all but the notched ends beyond 40, which stay a step darker.
        c.Part(Poly(-1, -6, 47, -6, 43, 0, 47, 6, -1, 6).Pair, Berry, 1);
        c.Slab(Rect(-40, -8, 80, 16), Berry, 2);
    }

    /// <summary>Sits on the ribbon's upper edge.</summary>
    static void Bow(Canvas c)
    {
        // With origins on one point, the wings span -15 to -7 and so straddle the slab's edge at
        // -8. The knot goes last to cover where they meet.
        c.Part(Poly(0, -11, 8, -15, 8, -7).Pair, Berry, 4);
        c.Part(Disc(0, -11, 2), Gold, 3);
    }
}
