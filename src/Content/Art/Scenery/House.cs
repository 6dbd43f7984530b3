/*
 * Paints a house front from a few settings: width, roof ramp, stone or timber, storeys, trade,
 * dormer and chimney. Paint is the entry and runs the private steps from back to front, each
 * painting on the canvas it is given. Half and Top, derived from the settings, are the measures
 * that the steps share, with the ground at y 0 and the middle at x 0. Doorway stands apart from
 * the record's settings and can be used on any canvas.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A house under a hipped roof, seen from the street. Places along the front count in pixels from its middle.</summary>
sealed record House(int Tiles, Ramp Roof)
{
    const int Storey = 60, UpperStorey = 40, RoofHeight = 76, Eave = 7;

    /// <summary>
    /// Covers the whole wall with masonry, which also leaves out the beams and the flower boxes.
    /// </summary>
    public bool OfStone { get; init; }

    public bool TwoStoreys { get; init; }

    /// <summary>A house that can be entered has a wide, open door in the middle and shows its trade beside it.</summary>
    public string? Trade { get; init; }

    /// <summary>
    /// The dormer's middle in pixels; null means none, while 0 is a valid place in the middle.
    /// Chimney works the same way.
    /// </summary>
    public int? Gable { get; init; }

    public int? Chimney { get; init; }

    /// <summary>Candles burn behind its windows.</summary>
    public bool IsLit { get; init; }

    /// <summary>
    /// Half the wall's width, 2 pixels short of the tiles' edge: six tiles give 94.
    /// </summary>
    int Half => Tiles * 16 - 2;

    /// <summary>
    /// The upper edge of the wall: -60 with one storey, -100 with two.
    /// </summary>
    int Top => -Storey - (TwoStoreys ? UpperStorey : 0);

    /// <summary>
    /// The eaves' shade has to fall on walls and windows but not on the roof, so it comes between
    /// them. Chimney and dormer stand on the roof and come last.
    /// </summary>
    public Canvas Paint()
    {
        var c = Canvas.Standing(Tiles * 32 + 48, 224);
        c.Fill(Poly(-Half, 0, Half, Top - 10, Half + 14, Top + 8, Half + 14, 5, 6 - Half, 5), Shade);
        Walls(c);
        Openings(c);
        c.Glaze(Rect(-Half, Top, Half * 2, 7), Shade);
        HippedRoof(c);
        if (Chimney is { } chimney)
            Stack(c, chimney);
        if (Gable is { } gable)
            Dormer(c, gable);
        return c;
    }

    /// <summary>An open doorway with warm light inside: the sign that one may walk in.</summary>
    public static void Doorway(Canvas c, float foot, Ramp frame, int step)
    {
        c.Part(Arch(0, foot, 50, 55), frame, step, 0.1f, 0.9f);
        // Seven short joints fan over the upper half of the arch, from 180 to 360 degrees, between
        // the opening's radius near 19 and the frame's of 25.
        c.Fill(Many(7, i => Limb(Polar(180 + i * 30, 20), Polar(180 + i * 30, 25), 0.6f, 0.6f)).Moved(0, foot - 30),
            frame[step - 1]);
        var opening = Arch(0, foot, 38, 49);
        c.Edge(opening, Line, Line);
        // The first arm that matches wins, so the light fades upwards from the threshold. Ten
        // pixels up gives Gold[0] without dither; a dither of 0.5 lifts -10 to -7.5 and gives
        // Gold[1].
        c.Paint(opening, (x, y) => (y - foot + Noise.Dither(x, y) * 5) switch
        {
            > -3 => Gold[2],
            > -9 => Gold[1],
            > -17 => Gold[0],
            _ => Line,
        });
        c.Slab(Poly(19, foot - 38, 14, foot - 42, 14, foot - 5, 19, foot).Pair, Earth, 2);
    }

    /// <summary>
    /// Here x is the window's middle and y its upper edge; the shutters reach 13 pixels to either
    /// side.
    /// </summary>
    void Window(Canvas c, float x, float y, Ramp shutters, bool flowers)
    {
        c.Slab(Rect(x - 7, y, 14, 16), Earth, 3);
        c.Fill(Rect(x - 5, y + 2, 10, 12), IsLit ? Gold[3] : Water[1]);
        c.Fill(Stroke(1, x - 4, y + 8, x + 1, y + 3), IsLit ? Gold[4] : Water[3]);
        c.Fill(Rect(x - 1, y + 2, 2, 12) | Rect(x - 5, y + 8, 10, 1), Earth[2]);
        // Pair mirrors about x 0, so the shutters are paired first and moved afterwards. The other
        // way round, the second one would land across the house.
        c.Slab(Rect(8, y, 5, 16).Pair.Moved(x, 0), shutters, 2);
        if (!flowers)
            return;
        c.Slab(Rect(x - 8, y + 16, 16, 4), Earth, 2);
        // Three rows of 16 characters match the box's width and sit directly on its upper edge.
        c.Grid(x - 8, y + 13, new(Leaf[2], Leaf[3], Fire[3], Gold[4]), ".22.33..22.33.22",
            "1221331122133122", "0101010010100101");
    }

    void Walls(Canvas c)
    {
        var wall = Rect(-Half, Top, Half * 2, -Top);
        c.Edge(wall, Line, Line);
        // A timbered house still gets a stone footing in its lowest 10 pixels. Hashing cells of 3
        // by 2 pixels makes the rare specks in the plaster small patches rather than single dots.
        c.Paint(wall, (x, y) => OfStone || y >= -10 ? Textures.Masonry(x, y, Stone, 3, OfStone ? 16 : 11, OfStone ? 10 : 5)
            : Noise.Hash(Noise.Div(x, 3), Noise.Div(y, 2), 70) > 0.985f ? Earth[5] : Ink[6]);
        if (OfStone)
            return;

        // Cutting each beam to the wall lets the braces and posts be given roughly without
        // sticking out.
        void Beam(Shape beam) => c.Form(beam & wall, Earth, 2, 0.3f, 0.7f);
        Beam(Stroke(1.6f, Half - 4, -40, Half - 18, -56).Pair);
        Beam(Rect(-Half, -Storey, Half * 2, 5));
        Beam(Rect(Half - 5, Top, 5, -Top - 10).Pair);
        // Studs stand between the upper windows, which are 48 apart: eight tiles give two pairs,
        // from 22 and from 70.
        if (TwoStoreys)
            Beam(Many(Tiles / 4, i => Rect(22 + i * 48, Top, 4, UpperStorey)).Pair);
    }

    void Openings(Canvas c)
    {
        var shutters = Roof == Fire ? Leaf : Roof == Sky ? Sky : Fire;
        // Windows start further out beside a trade's wide doorway. The limit of Half - 16 leaves
        // room for the shutters: with six tiles and no trade, only 36 is below 78.
        for (int x = Trade == null ? 36 : 48; x < Half - 16; x += 48)
        {
            Window(c, -x, -42, shutters, flowers: !OfStone);
            // With a trade, the first window on the right is left out because the sign hangs
            // there.
            if (Trade == null || x > 48)
                Window(c, x, -42, shutters, flowers: !OfStone);
        }
        // Integer division cuts towards zero, so the row starts on a multiple of 48 inside the
        // wall: a Half of 94 gives -48, 0 and 48.
        for (int x = -Half / 48 * 48; TwoStoreys && x < Half - 16; x += 48)
            Window(c, x, Top + 14, shutters, flowers: false);

        if (Trade != null)
        {
            Doorway(c, 0, Stone, 4);
            c.Fill(Rect(30, -54, 38, 2) | Rect(37, -52, 1, 4) | Rect(60, -52, 1, 4), Ink[1]);
            c.Slab(Rect(34, -48, 30, 29), Earth, 4);
            c.Draw(Drawings.Paint(Trade, 0.8f), 49, -33);
            return;
        }
        c.Part(Arch(0, 0, 28, 50), Stone, 3, 0.2f, 0.8f);
        c.Part(Arch(0, -2, 20, 44), Earth, 2, 0.16f, 0.86f);
        c.Fill(Arch(0, -2, 20, 44).Pattern((x, _) => Noise.Mod(x, 5) == 4), Earth[1]);
        c.Fill(Rect(-10, -33, 20, 1) | Rect(-10, -12, 20, 1), Ink[2]);
        c.Grid(5, -23, Gold, "33", "11");
    }

    void HippedRoof(Canvas c)
    {
        // The hip is limited to 0.45 of Half so that narrow houses keep a ridge: four tiles give
        // 27.9, six reach the limit of 30.
        float edge = Half + Eave, ridge = Top - RoofHeight, hip = MathF.Min(30, Half * 0.45f), eave = Top + 2;
        var front = Poly(-edge, eave, hip - edge, ridge, edge - hip, ridge, edge, eave);
        var end = Poly(edge, eave, edge - hip, ridge, edge, ridge + 22);
        uint Cover(int x, int y, int step) => Roof == Straw ? Textures.Thatch(x, y, Roof, step + 1)
            : Textures.Shingles(x, y, Roof, step);

        c.Edge(front | end.Pair, Line, Line);
        c.Paint(front, (x, y) => Cover(x, y - Top, 2));
        // Swapping x and y turns the courses sideways on the end slopes, and -x mirrors the left
        // one. Steps 3, 2 and 1 darken from left to right, in keeping with the shadow cast to the
        // right.
        c.Paint(end.Mirrored, (x, y) => Cover(y, -x, 3));
        c.Paint(end, (x, y) => Cover(y, x, 1));
        var capping = Stroke(2, 1 - edge, eave - 2, hip - edge, ridge + 1, edge - hip, ridge + 1, edge - 1, eave - 2);
        // Follows the slopes because it covers the seams where they meet.
        c.Part(capping, Roof, 3, 0.35f, 0.7f);
        c.Slab(Rect(-edge, eave - 2, edge * 2, 3), Earth, 2);
    }

    void Stack(Canvas c, int x)
    {
        // Ten pixels above the ridge; the shaft is 34 high, so its foot stands on the slope 24
        // below the ridge.
        int top = Top - RoofHeight - 10;
        c.Glaze(Poly(x + 8, top + 16, x + 15, top + 20, x + 15, top + 39, x - 3, top + 39, x - 8, top + 34), Shade);
        c.Edge(Rect(x - 8, top, 16, 34), Line, Line);
        c.Paint(Rect(x - 8, top, 16, 34), (px, py) => Textures.Masonry(px, py, Stone, px > x + 3 ? 2 : 3, 8, 5));
        c.Slab(Rect(x - 10, top - 4, 20, 7), Stone, 4);
        c.Fill(Rect(x - 6, top - 2, 12, 2), Ink[0]);
    }

    void Dormer(Canvas c, int x)
    {
        // Shapes are given around the dormer's middle and moved here. Window takes places on the
        // house itself, so it is called without this.
        Shape At(Shape shape) => shape.Moved(x, Top + 3);
        c.Glaze(At(Poly(0, -58, 12, -56, 46, -4, 36, -4)), Shade);
        c.Fill(At(Poly(0, -46, 32, 0, -32, 0)), Ink[6]);
        c.Form(At(Rect(-2, -44, 4, 18) | Rect(-16, -27, 32, 3) | Rect(-32, -3, 64, 4)), Earth, 2);
        Window(c, x, Top - 18, Leaf, flowers: false);
        var slope = Poly(0, -60, 0, -43, 30, 1, 40, -3);
        c.Edge(At(slope.Pair), Line, Line);
        // The left slope uses step 3 and the right 2, each dropping by 2 on every eighth slanting
        // line. Adding 0.5 makes the halves symmetrical, and 400 keeps the number positive, since
        // the cast cuts towards zero and would widen the line there.
        c.Paint(At(slope.Pair), (px, py) =>
            Roof[(px < x ? 3 : 2) - (Noise.Mod((int)(Math.Abs(px + 0.5f - x) * 0.55f + (py + 400) * 0.83f), 8) == 7 ? 2 : 0)]);
    }
}
