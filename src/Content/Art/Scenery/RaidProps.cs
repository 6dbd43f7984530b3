/*
 * Lists the props of the lairs and paints them. Each entry of Props binds a name to a painter
 * below, and Prop runs that painter only when its clip is first read. A painter that takes a frame
 * is run once for each of Prop.Frames, the others once. Standing things have their origin at the
 * foot, with y growing downward, and are painted from back to front; mosaic, web and drape are
 * Flat and end on the origin's row.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Prop;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What only the lairs have: the turtle's mere, the dragon's forge and the weaver's hollow.</summary>
static class RaidProps
{
    /// <summary>
    /// FireFall is the one painter here with a frame parameter, and that picks the constructor for
    /// moving props. The cocoons share a painter and differ in zoom, so they need lambdas.
    /// </summary>
    [InCatalog]
    static Prop[] Props =>
    [
        new("broken_pillar", BrokenPillar),
        new("turtle_idol", TurtleIdol) { Glow = Water[4] },
        Flat("turtle_mosaic", TurtleMosaic, 6, 4),
        new("fire_fall", FireFall, 2) { Blocks = false, Inset = 26, Glow = Fire[4] },
        new("great_anvil", GreatAnvil, 2) { Glow = Fire[3] },
        new("ribs", Ribs, 3),
        new("shrine_of_blades", Blades, 2),
        new("cocoon", () => Cocoon(1)),
        new("small_cocoon", () => Cocoon(0.7f)),
        new("egg_sacs", EggSacs) { Glow = Berry[4] },
        new("glowcaps", Glowcaps) { Glow = Water[4] },
        new("loom", Loom, 4, 2) { Inset = 2 },
        Flat("great_web", GreatWeb, 10, 7),
        Flat("web_drape", WebDrape, 2),
    ];

    static Canvas BrokenPillar()
    {
        var c = Canvas.Standing(52, 64);
        c.Shadow(4, -1, 17, 5);
        // The break slopes from -38 at the left edge to -30 at the right, and Noise.Hash lowers it
        // by a different amount for each 3 columns. Adding 30 keeps the division on positive
        // numbers.
        var shaft = Rect(-8, -38, 16, 34).Where((x, y) => y > -34 + x * 0.5f + Noise.Hash((int)(x + 30) / 3, 0, 73) * 5);
        c.Part(shaft, Marble, 3, 0.3f, 0.6f);
        // The grooves start above the shaft and are cut to it, so they end at the break.
        c.Fill(shaft & Many(3, i => Rect(i * 5 - 5.5f, -40, 1, 40)), Marble[2]);
        c.Slab(Rect(-11, -7, 22, 7), Marble, 3);
        c.Part(Poly(12, 0, 13, -7, 21, -8, 22, -1), Marble, 3);
        c.Fill(Stroke(1.2f, -8, -6, -5, -16, -8, -24, -3, -31), Leaf[2]);
        foreach (var (x, y) in new[] { (-9, -14), (-7, -22), (-4, -30), (-5, -9) })
            c.Grid(x, y, Leaf, ".4.", "433", ".2.");
        return c;
    }

    static Canvas TurtleIdol()
    {
        var c = Canvas.Standing(52, 56);
        c.Shadow(3, -1, 18, 5);
        c.Slab(Rect(-15, -10, 30, 10), Stone, 2);
        c.Part(Limb(11, -12, 16, -18, 3, 4), Stone, 3);
        // Cut at -11, just over the plinth's top at -10, and painted after the neck so that the
        // shell hides where it begins.
        c.Part(Oval(-1, -12, 14, 14).Above(-11), Stone, 3, 0.26f, 0.64f);
        c.Fill(Ring(-1, -19, 5, 4.5f, 1.2f) | Rect(-1.5f, -15, 1, 4) | Rect(17, -20, 2, 2), Water[4]);
        c.Form(Oval(-6, -25, 7, 3) & Oval(-1, -12, 14, 14), Leaf, 3);
        return c;
    }

    /// <summary>The beast as those who built here knew it, laid in the paving.</summary>
    static Canvas TurtleMosaic()
    {
        var c = Canvas.Standing(160, 128, 0);
        // Lets the mosaic be drawn around (0, 0): 64 is half the canvas height, and the canvas has
        // no rows below the foot.
        Shape Laid(Shape shape) => shape.Moved(0, -64);
        c.Fill(Laid(Oval(0, 0, 78, 62)), Water[1]);
        c.Fill(Laid(Oval(0, 0, 74, 58)), Cream[4]);
        // 24 discs at 15 degrees close the circle. The unit vector is stretched by 67 and 51 to
        // follow the oval border, while the discs stay round.
        c.Fill(Laid(Many(24, i => Disc(Polar(i * 15, 1).X * 67, Polar(i * 15, 1).Y * 51, 3.4f))), Water[3]);
        c.Fill(Laid(Oval(28, -25, 13, 8).Pair | Oval(27, 26, 11, 8).Pair | Oval(0, -42, 10, 9) | Taper(5, 1, 0, 34, 3, 47)), Leaf[2]);
        c.Fill(Laid(Oval(0, 0, 38, 36)), Leaf[1]);
        c.Fill(Laid(Oval(0, 0, 34, 32)), Gold[2]);
        c.Fill(Laid(Many(6, i => Disc(Polar(i * 60, 22), 8.5f)) | Disc(0, 0, 10)), Gold[3]);
        c.Fill(Laid(Disc(0, 0, 6)), Fire[3]);
        c.Fill(Laid(Disc(4, -44, 1.4f).Pair), Ink[7]);
        // Joints on each fourth row and column, the columns moved by 2 from one course to the
        // next. Painted keeps them to what is there already, so this follows all the fills.
        c.Glaze(c.Painted.Pattern((x, y) => Noise.Mod(y, 4) == 0 || Noise.Mod(x + Noise.Div(y, 4) * 2, 4) == 0), Faded(Line, 0.1f));
        c.Glaze(c.Painted.Where((x, y) => Noise.Soft(x, y, 26, 74) > 0.74f), Faded(Leaf[2], 0.4f));
        return c;
    }

    /// <summary>Molten rock that runs from the wall into the basin below it.</summary>
    static Canvas FireFall(int frame)
    {
        var c = Canvas.Standing(64, 104);
        c.Part(Oval(0, -78, 21, 12) | Rect(-21, -78, 42, 10), Slate, 3);
        c.Fill(Oval(0, -75, 15, 7), Fire[0]);
        var stream = Rect(-12, -74, 24, 72) | Oval(0, -3, 16, 6);
        c.Paint(stream, (x, y) =>
        {
            // One value for a strip 3 wide and a stretch 24 long. The mask brings the stretch
            // number into 0 to 7, negative ones too.
            float run = Noise.Hash((x + 40) / 3, Noise.Div(y - frame * 6, 24) & 7, 75);
            // The place within the stretch, 6 pixels further down with each frame; run shifts it,
            // so that neighbouring strips do not line up.
            int along = Noise.Mod(y - frame * 6 + (int)(run * 24), 24);
            // With run 0.5, places 0 to 7 are brightest, 8 to 14 take step 4 and the rest step 3.
            // Beyond 9 from the middle the edge stays dark.
            return Flame[Math.Abs(x) > 9 ? 2 : along < 5 + run * 5 ? 5 : along < 15 ? 4 : 3];
        });
        c.Fill(Ring(0, -2, 12 + frame * 3, 4 + frame, 1.4f), Flame[5]);
        return c;
    }

    static Canvas GreatAnvil()
    {
        var c = Canvas.Standing(84, 72);
        c.Shadow(4, -2, 34, 7);
        c.Slab(Rect(-27, -14, 54, 14), Stone, 2);
        c.Part(Poly(-14, -14, -9, -28, 9, -28, 14, -14), Slate, 3);
        // Sits on the waist, which ends at -28; the glowing bar and the hammer are laid on its top
        // afterwards.
        c.Part(Poly(-36, -44, -16, -46, 24, -46, 28, -44, 26, -32, 12, -28, -12, -28, -20, -36), Slate, 4, 0.2f, 0.66f);
        c.Part(Limb(-2, -48, 20, -49, 2.6f, 2), Flame, 3);
        c.Part(Rect(-30, -54, 16, 9), Steel, 2);
        c.Part(Limb(-22, -54, -10, -68, 1.8f, 1.8f), Earth, 2);
        return c;
    }

    /// <summary>Whoever came before.</summary>
    static Canvas Ribs()
    {
        var c = Canvas.Standing(116, 76);
        c.Shadow(4, -2, 44, 6);
        c.Part(Limb(-42, -5, 34, -6, 4, 3), Marble, 3);
        for (int i = 0; i < 5; i++)
        {
            float x = i * 13 - 32, high = i switch { 0 => 34, 1 => 46, 2 => 50, 3 => 42, _ => 30 };
            // Each rib starts on the spine at -5 and bends back before its tip comes forward 13,
            // above the root of the next. The middle one rises from (-6, -5) to (7, -54).
            c.Part(Taper(3, 1.2f, x, -5, x - 5, -high * 0.6f, x + 2, -high, x + 13, -high - 4), Marble, 4, 0.3f, 0.66f);
        }
        c.Part(Oval(44, -13, 13, 11) | Poly(48, -16, 57, -10, 55, -2, 44, -3), Marble, 4, 0.28f, 0.68f);
        c.Fill(Oval(46, -14, 3.6f, 3.2f) | Rect(52, -6, 1, 4) | Rect(49, -5, 1, 4), Line);
        c.Part(Taper(2.4f, 0.8f, 38, -20, 32, -29, 33, -38), Marble, 3);
        return c;
    }

    static Canvas Blades()
    {
        var c = Canvas.Standing(80, 72);
        c.Part(Oval(0, -4, 30, 9) | Poly(-24, -6, -8, -15, 10, -14, 25, -5), Slate, 2, 0.24f, 0.66f);
        // Blade, guard and grip are built upright over the origin, point down, then take the same
        // turn and move. That keeps them in one line and makes the sword lean about the point in
        // the rock.
        foreach (var (x, foot, lean, length) in new[] { (-19, -8, -18, 27), (-8, -12, -4, 36), (4, -11, 9, 32), (16, -8, 21, 26) })
        {
            c.Part(Rect(-1.8f, -length, 3.6f, length).Turned(lean).Moved(x, foot), Steel, 4, 0.4f, 0.6f);
            c.Part(Rect(-5, -length - 1, 10, 2.4f).Turned(lean).Moved(x, foot), Gold, 2);
            c.Part((Rect(-1.2f, -length - 8, 2.4f, 7) | Disc(0, -length - 9, 1.8f)).Turned(lean).Moved(x, foot), Earth, 2);
        }
        return c;
    }

    static Canvas Cocoon(float zoom)
    {
        // The foot is given outright, at 26 across and 64 down, which leaves 8 rows below it.
        var c = new Canvas(52, 72, 26, 64) { Zoom = zoom };
        c.Shadow(3, -1, 14, 4);
        var wrap = Oval(0, -17, 12, 18) | Oval(1, -36, 8, 9) | Taper(4, 1, 1, -43, 2, -56);
        c.Part(wrap, Marble, 3, 0.28f, 0.64f, 0.88f);
        // Two sets of wrappings that cross: one rises to the right and repeats every 6 rows, the
        // other falls and repeats every 11.
        c.Fill(wrap.Pattern((x, y) => Noise.Mod(y + x / 2, 6) == 0 || Noise.Mod(y - x / 3, 11) == 0), Marble[2]);
        c.Fill(Stroke(0.5f, -11, -8, -21, 2) | Stroke(0.5f, 10, -6, 20, 1), Marble[4]);
        return c;
    }

    static Canvas EggSacs()
    {
        var c = Canvas.Standing(52, 48);
        c.Shadow(2, -1, 18, 4);
        // The last sac is the lowest and covers parts of the others.
        foreach (var (x, y, r) in new[] { (-9, -12, 9f), (9, -11, 8f), (0, -20, 8.5f), (1, -6, 7f) })
        {
            c.Part(Disc(x, y, r), Berry, 4, 0.36f, 0.7f);
            c.Fill(Disc(x + 1, y + 1, r * 0.35f), Berry[2]);
        }
        c.Fill(Stroke(0.5f, -18, -6, 0, -13, 18, -5) | Stroke(0.5f, -14, -20, 2, -10, 13, 1), Marble[5]);
        return c;
    }

    static Canvas Glowcaps()
    {
        var c = Canvas.Standing(48, 44);
        c.Shadow(1, -1, 15, 4);
        // Everything is measured in r, so the caps keep their proportions. For r = 5 the stem ends
        // 7.5 above y and the cap is cut at 6, which hides the stem's end.
        foreach (var (x, y, r) in new[] { (-9, -4, 6f), (8, -5, 5f), (0, 0, 7.5f) })
        {
            c.Part(Taper(2, 1.6f, x, y, x, y - r * 1.5f), Cream, 4);
            var cap = Oval(x, y - r * 1.4f, r, r).Above(y - r * 1.2f);
            c.Part(cap, Water, 4, 0.4f, 0.8f);
            c.Fill(Rect(x - r * 0.4f, y - r * 2, 2, 2) | Rect(x + r * 0.2f, y - r * 1.7f, 1, 1), Water[5]);
        }
        return c;
    }

    /// <summary>Built for eight legs. What is on it is not finished.</summary>
    static Canvas Loom()
    {
        var c = Canvas.Standing(144, 124);
        c.Shadow(4, -4, 60, 9);
        c.Slab((Rect(48, -98, 9, 98) | Rect(42, -8, 21, 8)).Pair, Earth, 2);
        c.Part((Disc(52.5f, -102, 7)).Pair, Earth, 3);
        // Painted before the cloth, so the bare threads show above its edge; they run from -42 to
        // 42.6.
        c.Fill(Many(20, i => Rect(i * 4.4f - 42, -84, 1, 74)), Marble[4]);
        // The upper edge steps every 5 columns, from -42 up to the rectangle's top at -48.
        var cloth = Rect(-43, -48, 88, 36).Where((x, y) => y > -42 - Noise.Hash((int)(x + 60) / 5, 0, 76) * 8);
        c.Part(cloth, Berry, 2, 0.1f, 0.86f);
        c.Fill(cloth.Pattern((x, y) => Noise.Mod(y, 4) == 0), Berry[1]);
        // The brackets matter: without them only the last shapes would be cut to the cloth.
        c.Form((Diamond(0, -26, 7, 11) | Diamond(24, -26, 5, 8).Pair) & cloth, Gold, 3);
        // After threads and cloth, since the beams cover their ends.
        c.Part(Limb(-56, -88, 56, -88, 5, 5) | Limb(-56, -12, 56, -12, 5, 5), Earth, 3, 0.3f, 0.7f);
        c.Part(Poly(12, -56, 34, -60, 36, -55, 16, -51), Gold, 3);
        c.Fill(Stroke(0.5f, 52, -102, 61, -70, 50, -40).Pair, Marble[5]);
        return c;
    }

    static Canvas GreatWeb()
    {
        const int Spokes = 14;
        var c = Canvas.Standing(288, 224, 0);
        uint thread = Faded(Marble[5], 0.62f), faint = Faded(Marble[5], 0.34f);
        // Spoke angles start at 7 degrees. The web is stretched 1.28 across and centred 112 up,
        // half the canvas height. Spoke 14 falls on spoke 0 again, which lets the rings below ask
        // for spoke + 1 without wrapping.
        System.Numerics.Vector2 At(int spoke, float reach)
        {
            var way = Polar(spoke * 360f / Spokes + 7, reach);
            return new(way.X * 1.28f, way.Y - 112);
        }

        for (int ring = 1; ring <= 7; ring++)
        {
            for (int spoke = 0; spoke < Spokes; spoke++)
            {
                System.Numerics.Vector2 from = At(spoke, ring * 14), to = At(spoke + 1, ring * 14);
                // The middle of each thread is drawn 9 percent towards the hub: 100 away becomes
                // 91.
                var sag = (from + to) / 2 + (new System.Numerics.Vector2(0, -112) - (from + to) / 2) * 0.09f;
                c.Fill(Stroke(0.55f, from.X, from.Y, sag.X, sag.Y, to.X, to.Y), ring % 2 == 0 ? thread : faint);
            }
        }
        // Spokes reach 104, a little past the last ring at 7 * 14 = 98, and lie over the rings.
        for (int spoke = 0; spoke < Spokes; spoke++)
            c.Fill(Limb(new(0, -112), At(spoke, 104), 0.7f, 0.7f), thread);
        return c;
    }

    /// <summary>Silk in scallops, from the top of a wall.</summary>
    static Canvas WebDrape()
    {
        var c = Canvas.Standing(64, 64, 0);
        uint thread = Faded(Marble[5], 0.7f);
        // The ends are at the canvas edges, 32 to each side, so drapes hung next to each other
        // meet. The deepest scallop comes down to -62 + 34 = -28.
        foreach (float drop in new[] { 14f, 24f, 34f })
            c.Fill(Stroke(0.5f, -32, -63, -17, -62 + drop * 0.8f, 0, -62 + drop, 17, -62 + drop * 0.8f, 32, -63), thread);
        // Five threads fan out from the top; the middle one ends at -28, where the deepest scallop
        // hangs, the outer ones at -44.
        c.Fill(Many(5, i => Limb(i * 4 - 8, -63, (i - 2) * 12, -28 - Math.Abs(i - 2) * 8, 0.5f, 0.5f)), thread);
        return c;
    }
}
