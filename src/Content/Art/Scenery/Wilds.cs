/*
 * Paints plants, stones and other props for the hunting grounds, each on a canvas of its own, and
 * lists them in Props. The wintry ones are made from finished pictures: Snowed and SnowyFir scan
 * every column from the top down and replace the pixels just under open sky or a dark line with
 * snow. Since they recognise those places by colour, the outline and leaf shades of the bare
 * picture decide where snow can lie. Changing DeadTree or StandingStone therefore changes the
 * snowy version too.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Prop;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The props of the hunting grounds: the autumn wood, the fen, the snow and the duelling ring.</summary>
static class Wilds
{
    [InCatalog]
    static Prop[] Props =>
    [
        new("autumn_bush", () => Plants.Bush(berries: false).Dyed(Leaf, Autumn)),
        new("log", Log, 2),
        new("pumpkins", Pumpkins),
        Flat("fallen_leaves", FallenLeaves),
        new("willow", Willow),
        new("dead_tree", DeadTree),
        new("great_toadstool", GreatToadstool),
        new("snowy_fir", SnowyFir),
        new("snowy_dead_tree", () => Snowed(DeadTree(), 2)),
        new("snowy_rock", () => Snowed(Plants.Rock(11).Dyed(Leaf, Snow), 4)),
        new("snowy_boulder", () => Snowed(Plants.Rock(24).Dyed(Leaf, Snow), 8), 2),
        new("standing_stone", StandingStone),
        new("snowy_standing_stone", () => Snowed(StandingStone(), 5)),
        new("straw_man", StrawMan),
    ];

    /// <summary>Snow lies on whatever has the sky, or the line under a bough, above it.</summary>
    static Canvas Snowed(Canvas bare, int depth)
    {
        // Recolouring each colour to itself supplies the canvas to write on, while all the tests
        // below read from bare.
        var snowed = bare.Recoloured(colour => colour);
        for (int x = bare.Left; x < bare.Right; x++)
        {
            int left = 0;
            // The scan stops above row -4, so the foot of the picture keeps its own colours.
            for (int y = bare.Top; y < -4; y++)
            {
                // Each clear, outline or darkest leaf pixel refills the count, and the solid
                // pixels below use it up. With depth 4 and a hash of 0.5 the count is 4 + 1 = 5,
                // so five pixels turn to snow. The fifth takes the darker shade 2, as does
                // everything beyond a quarter of the way to the right edge. Dividing by 3 and 9
                // lets neighbours share a depth, and the added 90 and 200 keep the division from
                // rounding towards zero on both sides of the origin, which would make a
                // double-width step there.
                if (!IsOpaque(bare[x, y]) || bare[x, y] == Line || bare[x, y] == Leaf[0])
                    left = depth + (int)(Noise.Hash((x + 90) / 3, (y + 200) / 9, 61) * depth * 0.7f);
                else if (left > 0)
                    snowed[x, y] = Snow[--left == 0 || x > bare.Right / 4 ? 2 : 4];
            }
        }
        return snowed;
    }

    /// <summary>A dark fir: each bough carries a pillow of snow.</summary>
    static Canvas SnowyFir()
    {
        var fir = Plants.Fir().Dyed(Leaf, Find("fen")!);
        var snowed = fir.Recoloured(colour => colour);
        for (int x = fir.Left; x < fir.Right; x++)
        {
            int left = 0, depth = 0;
            for (int y = fir.Top; y < -14; y++)
            {
                // The same scan as in Snowed, but depth is remembered so that each pillow can be
                // shaded. A depth of 8 gives, on the left, four pixels of shade 5, two of shade 4
                // and two of shade 2; right of x 6 the first six are shade 3. The count may sink
                // below zero, where it paints nothing until the next gap refills it.
                if (!IsOpaque(fir[x, y]) || fir[x, y] == Line || fir[x, y] == Ink[0])
                    left = depth = 8 + (int)(Noise.Hash((x + 90) / 3, (y + 200) / 9, 61) * 6);
                else if (left-- > 0)
                    snowed[x, y] = Snow[left < 2 ? 2 : x > 6 ? 3 : left < depth / 2 ? 4 : 5];
            }
        }
        return snowed;
    }

    static Canvas Log()
    {
        var c = Canvas.Standing(72, 40);
        c.Shadow(3, -1, 31, 5);
        // Kept as a shape because it is used twice: once joined to the branch stump, and once to
        // clip the green oval so that it can't spill off the log.
        var trunk = Limb(-22, -9, 22, -8, 8.5f, 8);
        c.Part(trunk | Limb(-6, -14, -10, -23, 3, 2), Earth, 2, 0.3f, 0.66f);
        // Index 0 gives a streak at x -24, y -11 and index 1 one at x -14, y -6, so the streaks
        // alternate between two rows.
        c.Fill(Many(4, i => Rect(i * 10 - 24, i % 2 * 5 - 11, 9, 1)), Earth[1]);
        c.Form(trunk & Oval(5, -17, 11, 4), Leaf, 3);
        c.Part(Oval(25, -8, 5, 8), Earth, 4, 0.1f, 0.9f);
        c.Fill(Ring(25, -8, 2.8f, 4.6f, 1), Earth[3]);
        return c;
    }

    static Canvas Pumpkins()
    {
        var c = Canvas.Standing(44, 36);
        c.Shadow(2, -1, 17, 4);
        foreach (var (x, y, r) in new[] { (-4f, -9f, 8f), (10f, -4f, 5f) })
        {
            // The stalk goes first so that the body, painted next, covers its lower end. The
            // larger pumpkin is listed first for the same reason: the small one overlaps it.
            c.Part(Stroke(1.1f, x, y - r + 1, x + 2, y - r - 3), Leaf, 2);
            c.Part(Oval(x, y, r * 1.25f, r), Gold, 2, 0.3f, 0.7f);
            c.Fill(Ring(x, y, r * 0.6f, r - 0.5f, 1), Gold[1]);
        }
        return c;
    }

    static Canvas FallenLeaves()
    {
        var c = Canvas.Standing(40, 36, 6);
        for (int i = 0; i < 6; i++)
            c.Grid(i * 6 - 18, Noise.Hash(i, 0, 62) * -24 - 2, i % 3 == 0 ? Fire : Gold, ".33", "332", "12");
        return c;
    }

    static Canvas Willow()
    {
        var c = Canvas.Standing(96, 116);
        c.Shadow(4, -1, 32, 8);
        c.Part(Taper(7, 4, 0, -4, -3, -24, 2, -56) | Poly(-13, 0, -5, -12, 5, -12, 13, 0), Earth, 2, 0.3f, 0.6f, 0.85f);
        foreach (var (x, top, half, step) in new[] { (0, -98, 22, 3), (-22, -84, 16, 3), (23, -82, 16, 2), (0, -76, 17, 3) })
        {
            // The rectangle ends 60 below top, and the ragged cut falls at most 59 below it for a
            // hash up to 1, so the strands end raggedly and not in a straight edge. Clumps centred
            // on x 0 are cut 12 pixels shorter.
            var fall = (Oval(x, top + 16, half, 16) | Rect(x - half, top + 16, half * 2, 44))
                .Pattern((across, down) => down < top + (x == 0 ? 30 : 42) + Noise.Hash((across + 90) / 3, top, 63) * 17);
            c.Edge(fall, Line, Leaf[0]);
            // Light fades to the right and downwards, and the hash adds slanting strands. The
            // result moves step by -1 to 2, so with steps of 2 and 3 the leaf index stays between
            // 1 and 5.
            c.Paint(fall, (across, down) =>
            {
                float strand = Noise.Hash((across + 90) / 2, (down + 200 + across / 2 * 3) / 8, 64);
                float light = strand * 0.6f - (across - x) * 0.3f / half - (down - top) / 45f;
                return Leaf[step + (light > 0.15f ? 2 : light > -0.2f ? 1 : light > -0.6f ? 0 : -1)];
            });
        }
        return c;
    }

    static Canvas DeadTree()
    {
        var c = Canvas.Standing(72, 96);
        c.Shadow(3, -1, 16, 5);
        c.Part(Taper(6, 1.2f, 0, -4, -2, -28, 3, -52, -1, -78) | Poly(-11, 0, -4, -10, 4, -10, 11, 0)
            | Taper(3.4f, 1, -1, -30, -15, -42, -18, -58, -26, -65) | Taper(3, 1, 2, -42, 16, -50, 21, -70)
            | Taper(1.8f, 1, 16, -50, 28, -52) | Taper(1.8f, 1, -15, -42, -26, -41) | Taper(1.6f, 1, 1, -62, -8, -69),
            Stone, 2, 0.3f, 0.66f);
        c.Fill(Oval(-1, -21, 2, 3.6f), Line);
        return c;
    }

    static Canvas GreatToadstool()
    {
        var c = Canvas.Standing(60, 64);
        c.Shadow(3, -1, 18, 5);
        c.Part(Taper(6, 4, 0, -5, -1, -16, 1, -30), Cream, 3);
        // A half oval cut off at -30 makes the dome, and a flat oval across the cut rounds its
        // lower edge. The joined shape is kept because Hem needs it again for the dark rim.
        var cap = Oval(0, -31, 23, 17).Above(-30) | Oval(0, -30, 23, 4);
        c.Part(cap, Water, 3, 0.26f, 0.64f, 0.9f);
        c.Fill(cap.Hem(2), Water[1]);
        c.Fill(Oval(-10, -38, 3.6f, 2.6f) | Oval(3, -42, 3, 2) | Oval(12, -35, 3, 2.4f) | Oval(-1, -33, 2, 1.5f), Water[5]);
        return c;
    }

    static Canvas StandingStone()
    {
        var c = Canvas.Standing(48, 76);
        c.Shadow(4, -1, 16, 5);
        c.Part(Poly(-12, 1, -11, -36, -6, -56, 5, -58, 11, -40, 13, 1), Stone, 3, 0.24f, 0.64f, 0.88f);
        c.Fill(Ring(0, -36, 5, 5, 1.4f) | Stroke(0.8f, 0, -31, 0, -14) | Stroke(0.8f, -4, -24, 0, -20, 4, -24), Water[4]);
        return c;
    }

    static Canvas StrawMan()
    {
        var c = Canvas.Standing(48, 64);
        c.Shadow(2, -1, 10, 3);
        c.Part(Rect(-2, -30, 4, 30) | Rect(-17, -31, 34, 3), Earth, 2);
        c.Part(Oval(0, -23, 9, 11), Straw, 3);
        c.Fill(Ring(0, -23, 5.4f, 5.4f, 1.6f) | Disc(0, -23, 1.6f), Fire[2]);
        c.Part(Disc(0, -40, 6), Cream, 3);
        c.Fill(Rect(2, -41, 1, 2).Pair, Line);
        return c;
    }
}
