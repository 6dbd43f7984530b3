/*
 * Draws a castle from pieces with their foot near y = 0 and heights counted upwards as negative y.
 * Wall tiles, their end and the gatehouse share Merlons for parapets, and the sizes at the top of
 * the class keep neighbouring tiles joined. Curved masonry is faked by bending the courses, in
 * RoundWall for the bastion and again in KeepTower for towers away from the middle. Buildings are
 * painted from back to front, so shades, walls, parapets and flags depend on the order of calls.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Prop;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A castle's keep, its walls, towers and gatehouses.</summary>
static class Castle
{
    /// <summary>
    /// The gate opening is 112 wide, straight up to 42 and then arched by another 34, so 76 high at
    /// its middle. A wall tile stands 46 + 32 = 78 high, face and walk together.
    /// </summary>
    const int Tile = 32, WallHeight = 46, GateHalf = 56, GateRise = 42, GateTop = 34;

    [InCatalog]
    static Prop[] Props =>
    [
        new("rampart", () => Rampart(isAlong: false)) { Inset = 0 },
        new("rampart_along", () => Rampart(isAlong: true)) { Inset = 0 },
        new("rampart_end", RampartEnd) { Inset = 0 },
        new("bastion", () => Bastion(Sky), 3, 2) { Inset = 0 },
        new("gatehouse", Gatehouse, 8) { Inset = 0, Blocks = false },
        new("keep", Keep, 12, 4) { Inset = 0 },
        new("drawbridge", Drawbridge, 4, 3) { IsFlat = true, Blocks = false, Carries = true, Inset = 0 },
        new("crown_dais", Dais, 4, 3) { IsFlat = true, Blocks = false, Inset = 0 },
    ];

    /// <summary>The opening of a gatehouse, which its doors fill.</summary>
    public static Shape Gateway => Around(0);

    /// <summary>
    /// The margin widens the sides and raises the arch but leaves the foot on the ground. Around(8)
    /// - Gateway is therefore a band that is open at the bottom.
    /// </summary>
    static Shape Around(int margin) => Oval(0, -GateRise, GateHalf + margin, GateTop + margin).Above(-GateRise)
        | Rect(-GateHalf - margin, -GateRise, (GateHalf + margin) * 2, GateRise);

    /// <summary>A tile of wall with its walk on top. Along the screen's height one hides the face of the next.</summary>
    static Canvas Rampart(bool isAlong)
    {
        var c = Canvas.Standing(44, 104);
        c.Fill(isAlong ? Rect(16, -28, 6, 32) : Rect(-16, 0, 32, 6), Shade);
        var face = Rect(-16, -WallHeight, 32, WallHeight);
        var walk = Rect(-16, -WallHeight - Tile, 32, Tile);
        c.Paint(walk, (x, y) => Textures.Flagstones(x + 16, y, Stone, 4));
        // The lowest rows are a step darker, which sets the wall on the ground.
        c.Paint(face, (x, y) => Textures.Masonry(x, y, Stone, y > -7 ? 2 : 3, 16, 9));
        if (isAlong)
        {
            c.Fill(Rect(-16, -WallHeight - Tile, 1, WallHeight + Tile).Pair, Line);
            // The teeth sit 16 apart, half of the 32 that a tile measures, so their spacing
            // carries on over the next tile up the screen.
            foreach (int y in new[] { -WallHeight - Tile + 12, -WallHeight - Tile + 28 })
                c.Slab(Rect(9, y - 16, 7, 14).Pair, Stone, 4);
            return c;
        }

        c.Fill(Rect(-16, -WallHeight - Tile, 32, 1), Line);
        Merlons(c, -16, 16, -WallHeight - Tile + 3, 8);
        // The near parapet's shadow lies on the walk, so it must be painted before the parapet
        // that casts it.
        c.Glaze(Rect(-16, -WallHeight - 10, 32, 5), Shade);
        Merlons(c, -16, 16, -WallHeight + 2, 12);
        return c;
    }

    /// <summary>The parapet across the far end of a wall that runs up the screen.</summary>
    static Canvas RampartEnd()
    {
        var c = Canvas.Standing(44, 104);
        c.Fill(Rect(-16, -WallHeight - Tile - 3, 32, 1), Line);
        // Same foot and height as the far parapet in Rampart, so the two line up.
        Merlons(c, -16, 16, -WallHeight - Tile + 3, 8);
        return c;
    }

    /// <summary>A parapet: a low wall with a tooth every half tile, standing on y.</summary>
    static void Merlons(Canvas c, int left, int right, int foot, int height)
    {
        // The solid part is half the height, rounded down: 7 for a parapet of 15.
        int low = height / 2;
        // Light on the top row, dark on the bottom one.
        c.Paint(Rect(left, foot - low, right - left, low), (x, y) => Stone[y == foot - low ? 5 : y == foot - 1 ? 2 : 4]);
        // A tooth that would pass the right end is left out. From -16 to 16 they start at -13 and
        // 3, and the gap of 6 between them is also the gap across the joint to the next tile.
        for (int x = left + 3; x + 10 <= right; x += 16)
            c.Slab(Rect(x, foot - height, 10, height - 1), Stone, 4);
    }

    /// <summary>
    /// The foot is the bottom of the pole, which rises 34 above it; the cloth flies to the right.
    /// </summary>
    static void Flag(Canvas c, float x, float foot, Ramp cloth)
    {
        c.Slab(Rect(x - 1, foot - 34, 2, 34), Earth, 2);
        c.Part(Poly(1, -34, 24, -31, 17, -25, 24, -18, 1, -17).Moved(x, foot), cloth, 2, 0.2f, 0.75f);
        c.Form(Star(x + 9, foot - 25.5f, 4, 5, 2), Gold, 3);
    }

    /// <summary>
    /// Counts x from the tower's middle, so the shape must be centred on 0.
    /// </summary>
    static void RoundWall(Canvas c, Shape shape, float radius, float depth, int step) => c.Paint(shape, (x, y) =>
    {
        // Lowers the courses most at the middle and not at all at the edges. With radius 40 and
        // depth 13, x 0 gives 13 and x 24 gives 10. Max keeps pixels beyond the radius from asking
        // for the root of a negative number.
        int bend = (int)(MathF.Sqrt(MathF.Max(0, radius * radius - x * x)) * depth / radius);
        // Lit from the left: one step lighter on that flank, one darker on the right.
        return Textures.Masonry(x, y - bend, Stone, x < -radius * 0.55f ? step + 1 : x > radius * 0.45f ? step - 1 : step, 15, 9);
    });

    /// <summary>The round tower at a corner.</summary>
    static Canvas Bastion(Ramp cloth)
    {
        var c = Canvas.Standing(136, 216);
        c.Shadow(10, -10, 54, 15);
        var shaft = Drum(0, 0, 40, 13, 92);
        c.Edge(shaft, Line, Line);
        RoundWall(c, shaft, 40, 13, 3);
        // Shade at the top of the shaft, laid before the crown that overhangs it by 6.
        c.Glaze(Drum(0, -78, 40, 13, 6), Shade);
        foreach (int x in new[] { -14, 14 })
            c.Part(Rect(x - 2, -56, 4, 17), Ink, 0);

        var crown = Drum(0, -86, 46, 15, 16);
        c.Edge(crown, Line, Line);
        RoundWall(c, crown, 46, 15, 3);
        // The crown's top oval: foot 86, height 16 and half height 15 add up to 117. Tooth uses
        // the same centre.
        c.Part(Oval(0, -117, 46, 15), Stone, 4, 0.1f, 0.9f);
        c.Part(Oval(0, -116, 38, 11), Stone, 2, 0.1f, 0.6f);
        // Angles above 180 lie on the far rim. These teeth come before the flag and the near ones
        // after it, so the pole stands among them.
        foreach (int angle in new[] { 200, 235, 270, 305, 340 })
            Tooth(c, angle);
        Flag(c, 0, -114, cloth);
        // From the sides towards 90 degrees, the nearest point, so that nearer teeth cover farther
        // ones.
        foreach (int angle in new[] { 170, 10, 145, 35, 115, 65, 90 })
            Tooth(c, angle);
        return c;

        static void Tooth(Canvas c, int degrees)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            float x = cos * 42, y = -117 + sin * 13;
            // Teeth at the sides are seen edge on and narrow to about 3 a side; at 90 degrees the
            // half width is 6.5.
            float half = 3 + 3.5f * MathF.Abs(sin);
            c.Slab(Rect(x - half, y - 10, half * 2, 12), Stone, 4);
        }
    }

    /// <summary>Two square towers and the arch between them, through which one sees who stands behind.</summary>
    static Canvas Gatehouse()
    {
        var c = Canvas.Standing(288, 208);
        // The opening is cut out of the shape, so its pixels stay unpainted.
        var bridge = Rect(-66, -104, 132, 104) - Gateway;
        c.Edge(bridge, Line, Line);
        c.Paint(bridge, (x, y) => Textures.Masonry(x, y, Stone, 3, 16, 9));
        c.Paint(Around(8) - Gateway, (x, y) =>
        {
            // Counts stones along the arch. On the uprights one takes 9 rows; above them the angle
            // is used, with x squeezed by 0.62, close to 34 / 56, to even out the oval. Half a
            // turn times 6.4 makes about 20 stones.
            float turn = y > -GateRise ? y / 9f : MathF.Atan2(y + GateRise, x * 0.62f) * 6.4f;
            // The first 13 hundredths of a stone are its dark joint; the rest is lighter on the
            // left half.
            return Stone[turn - MathF.Floor(turn) < 0.13f ? 2 : x < 0 ? 5 : 4];
        });
        // Cut at the ground, so no line is drawn across the way through.
        c.Fill(Gateway.Border.Above(0), Line);
        // The bars reach above the arch, and the cut with Gateway trims their tops to its curve.
        c.Slab(Many(9, i => Poly(i * 12 - 50, -88, i * 12 - 46, -88, i * 12 - 46, -66, i * 12 - 48, -61, i * 12 - 50, -66))
            & Gateway, Steel, 2);
        Merlons(c, -66, 66, -98, 14);
        c.Part(Poly(-13, -98, 13, -98, 13, -84, 0, -74, -13, -84), Sky, 2, 0.2f, 0.75f);
        c.Form(Star(0, -89, 4, 7, 2.6f), Gold, 3);

        // The towers start at 62 from the middle and the bridge ends at 66, so painting them
        // afterwards hides its ends.
        foreach (int x in new[] { -92, 92 })
        {
            c.Fill(Rect(x + 30, -24, 12, 28), Shade);
            var shaft = Rect(x - 30, -128, 60, 128);
            c.Edge(shaft, Line, Line);
            c.Paint(shaft, (px, py) => Textures.Masonry(px, py, Stone, py > -8 || px > x + 20 ? 2 : px < x - 22 ? 4 : 3, 16, 9));
            c.Part(Arch(x, -92, 13, 22), Ink, 0);
            c.Slab(Rect(x - 20, -73, 40, 3), Earth, 2);
            c.Part(Poly(x - 14, -71, x + 14, -71, x + 14, -28, x, -36, x - 14, -28), Sky, 2, 0.15f, 0.8f);
            c.Form(Star(x, -54, 4, 9, 3.4f), Gold, 3);
            c.Glaze(Rect(x - 30, -124, 60, 5), Shade);
            c.Slab(Rect(x - 34, -136, 68, 13), Stone, 3);
            c.Paint(Rect(x - 33, -158, 66, 22), (px, py) => Textures.Flagstones(px, py, Stone, 3));
            // Far parapet first, at the back of the roof, then the near one over the roof's front
            // edge.
            Merlons(c, x - 34, x + 34, -154, 12);
            Merlons(c, x - 34, x + 34, -133, 15);
        }
        return c;
    }

    /// <summary>The great hall between its towers, with the clan lords' window over the door.</summary>
    static Canvas Keep()
    {
        var c = Canvas.Standing(416, 352);
        c.Fill(Poly(-170, 4, 170, -130, 196, -110, 196, 4), Shade);

        // The hall
        var wall = Rect(-112, -128, 224, 128);
        c.Edge(wall, Line, Line);
        c.Paint(wall, (x, y) => Textures.Masonry(x, y, Stone, y > -10 ? 2 : 4, 20, 10));
        var roof = Poly(-122, -124, -88, -208, 88, -208, 122, -124);
        c.Edge(roof, Line, Line);
        c.Paint(roof, (x, y) => Textures.Shingles(x, y, Sky, x < -70 ? 3 : x > 74 ? 1 : 2));
        c.Part(Stroke(2.2f, -88, -208, 88, -208), Sky, 3);
        c.Slab(Rect(-122, -128, 244, 6), Stone, 4);
        c.Glaze(Rect(-112, -122, 224, 7), Shade);
        foreach (int x in new[] { -80, 80 })
        {
            // The frame is 8 wider than the pane and reaches below it, which leaves a stone border
            // around the glass.
            c.Part(Arch(x, -38, 26, 62), Stone, 4, 0.2f, 0.8f);
            // Passing x as the middle gives both windows the same pattern of panes.
            Glass(c, Arch(x, -41, 18, 54), x);
            c.Slab(Rect(x - 15, -40, 30, 5), Stone, 5);
        }

        // Its front with the great door
        c.Glaze(Rect(46, -122, 9, 118), Shade);
        var front = Rect(-46, -150, 92, 150);
        c.Edge(front, Line, Line);
        c.Paint(front, (x, y) => Textures.Masonry(x, y, Marble, y > -10 ? 2 : 3, 18, 10));
        var gable = Poly(-56, -146, 0, -222, 56, -146);
        c.Part(gable, Sky, 3, 0.1f, 0.85f);
        // A smaller triangle inside the gable, which leaves a sloping band of roof on both sides.
        c.Edge(Poly(-44, -146, 0, -206, 44, -146), Line, Sky[0]);
        c.Paint(Poly(-44, -146, 0, -206, 44, -146), (x, y) => Textures.Masonry(x, y, Marble, 3, 18, 10));
        c.Part(Disc(0, -142, 24), Marble, 4, 0.2f, 0.8f);
        Glass(c, Disc(0, -142, 19), 0);
        // Eight spokes run from the centre to the rim of the glass, and the star painted next
        // hides the point where they meet.
        c.Fill(Many(8, i => Limb(0, -142, Polar(i * 45, 19).X, -142 + Polar(i * 45, 19).Y, 0.7f, 0.7f)), Marble[1]);
        c.Part(Star(0, -142, 4, 9, 3.6f), Gold, 3);
        House.Doorway(c, -16, Marble, 4);
        c.Slab(Rect(-42, -16, 84, 6), Marble, 4);
        c.Slab(Rect(-48, -10, 96, 10), Marble, 4);
        // Laid after both steps, so the carpet runs down over them from the door.
        c.Slab(Rect(-13, -15, 26, 15), Fire, 2);
        foreach (int x in new[] { -37, 37 })
        {
            c.Slab(Rect(x - 8, -104, 16, 3), Earth, 2);
            c.Part(Poly(x - 6, -102, x + 6, -102, x + 6, -52, x, -58, x - 6, -52), Fire, 2, 0.15f, 0.8f);
        }

        // Last of all, because the towers overlap the ends of the hall by 4 and must cover its
        // corners and eaves.
        foreach (int x in new[] { -142, 142 })
            KeepTower(c, x);
        return c;
    }

    static void KeepTower(Canvas c, int x)
    {
        var shaft = Drum(x, 0, 34, 10, 168);
        c.Glaze(Rect(x + 34, -150, 8, 146), Shade);
        c.Edge(shaft, Line, Line);
        c.Paint(shaft, (px, py) =>
        {
            // The bend of RoundWall again, for radius 34 and depth 10, but measured from this
            // tower's own middle, since x is not 0 here.
            int across = px - x, bend = (int)(MathF.Sqrt(MathF.Max(0, 34 * 34 - across * across)) * 10 / 34);
            return Textures.Masonry(across, py - bend, Stone, across < -18 ? 5 : across > 16 ? 3 : 4, 15, 10);
        });
        foreach (int y in new[] { -24, -118 })
            c.Part(Arch(x, y, 11, 25), Ink, 0);
        c.Slab(Rect(x - 15, -92, 30, 3), Earth, 2);
        c.Part(Poly(x - 11, -90, x + 11, -90, x + 11, -60, x, -67, x - 11, -60), Sky, 2, 0.15f, 0.8f);
        c.Form(Star(x, -78, 4, 7, 2.6f), Gold, 3);
        c.Part(Drum(x, -160, 39, 12, 10), Stone, 4, 0.2f, 0.7f);
        // The oval rounds the foot of the triangle, so the roof seems to go around the tower.
        var cone = Poly(x, -286, x + 43, -186, x - 43, -186) | Oval(x, -186, 43, 13);
        c.Edge(cone, Line, Line);
        c.Paint(cone, (px, py) =>
        {
            // Where a pixel lies across the cone, from about -1 at the left edge to 1 at the
            // right. The cone widens by 0.43 a row, so the bands of light narrow towards the tip.
            // Max avoids dividing by almost nothing up there.
            float along = (px - x) / MathF.Max(1, (py + 288) * 0.43f);
            return Textures.Shingles(px - x, py, Sky, along < -0.4f ? 3 : along > 0.35f ? 1 : 2);
        });
        Flag(c, x, -282, Fire);
    }

    static void Glass(Canvas c, Shape pane, int middle)
    {
        c.Edge(pane, Line, Line);
        // Panes are 5 by 7, coloured by column plus row, so a colour runs along diagonals. Sums
        // from 0 to 5 give gold, sky, water, gold, water, sky, and then repeat.
        c.Paint(pane, (x, y) => (Noise.Div(x - middle + 2, 5) + Noise.Div(y, 7)) % 3 == 0 ? Gold[3]
            : (Noise.Div(x - middle + 2, 5) + Noise.Div(y, 7)) % 2 == 0 ? Water[3] : Sky[3]);
        // The leads use the same 5, 7 and offset as the colours, which keeps them on the edges of
        // the panes.
        c.Fill(pane.Pattern((x, y) => Noise.Mod(x - middle + 2, 5) == 0 || Noise.Mod(y, 7) == 0), Ink[1]);
    }

    /// <summary>Planks from the gate over the moat, with the chains that drew them up.</summary>
    static Canvas Drawbridge()
    {
        var c = Canvas.Standing(144, 112, 12);
        c.Fill(Rect(-56, 0, 120, 6), Shade);
        c.Slab(Rect(-60, -96, 120, 98), Earth, 1);
        // Stops three rows short of the slab, whose front edge stays visible as the thickness of
        // the planks.
        c.Paint(Rect(-60, -96, 120, 95), (x, y) => Textures.Boards(x, y, 3));
        foreach (int x in new[] { -62, 56 })
        {
            c.Slab(Rect(x, -96, 6, 97), Earth, 4);
            // Six links, 16 apart, from -92 to -12 along the beam.
            c.Fill(Many(6, i => Rect(x + 1, i * 16 - 92, 4, 3)), Ink[2]);
        }
        return c;
    }

    /// <summary>The round floor under the stone that a siege is fought for.</summary>
    static Canvas Dais()
    {
        var c = Canvas.Standing(144, 112, 12);
        c.Part(Oval(0, -44, 62, 44), Stone, 4, 0, 0.97f);
        // The same oval 4 higher, so the stone below shows as the edge of the step.
        c.Part(Oval(0, -48, 62, 44), Marble, 4, 0, 0.98f);
        c.Fill(Ring(0, -48, 54, 38, 2), Gold[2]);
        c.Fill(Rays(), Sky[2]);
        c.Fill(Ring(0, -48, 24, 17, 2), Gold[2]);
        return c;

        // Polar is asked twice, with a longer radius for x than for y, to flatten the rays as the
        // rings are flattened. Their feet at 26 and tips at 50 keep them between the rings at 24
        // and 54; -48 is the centre of the marble.
        static Shape Rays() => Many(8, i => Poly(
            Polar(i * 45 - 9, 26).X, Polar(i * 45 - 9, 18).Y - 48, Polar(i * 45, 50).X, Polar(i * 45, 35).Y - 48,
            Polar(i * 45 + 9, 26).X, Polar(i * 45 + 9, 18).Y - 48));
    }
}
