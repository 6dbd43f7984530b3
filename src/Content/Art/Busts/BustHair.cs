/*
 * Builds hair, beard and moustache from overlapping shapes, nearly all in the Earth ramp, which
 * the dyes can recolour. Frames gives two canvases for a style: what hangs behind the head, and
 * what lies over the brow and sides with its shine. Beard and Moustache are separate layers, since
 * BustFace draws the mouth between them. Within a style the parts are painted in list order, so
 * the last ones lie on top, and Shine comes after them because it shifts colours that are already
 * there.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;
using static Orvane.Content.Art.SoftShapes;

namespace Orvane.Content.Art;

/// <summary>Hair: big locks laid over each other, from the crown outward.</summary>
static class BustHair
{
    /// <summary>
    /// The outline goes over the crown and comes back along the hairline, leaving the face free
    /// below row 19 in the middle. Several styles start from it, so a change here shows in all of
    /// them.
    /// </summary>
    static readonly Shape Cap = Blob(
        30, 10.5f, 41, 13.5f, 46.5f, 22, 46, 32, 43, 33, 42, 24, 36, 19, 24, 19, 18, 24, 17, 33, 14, 32, 13.5f, 22, 19, 13.5f);

    /// <summary>
    /// The caller has to put the head between the two canvases, the first behind it and the second
    /// before it. Only the front one gets a shine.
    /// </summary>
    public static IEnumerable<Canvas> Frames(HairStyle style, Dyes dyes)
    {
        BustLayer behind = new(dyes), inFront = new(dyes);
        behind.Paint(Behind(style));
        inFront.Paint(InFront(style));
        Shine(inFront, style);
        return [behind.Canvas, inFront.Canvas];
    }

    /// <summary>Without its moustache, which lies over the mouth.</summary>
    public static BustLayer Beard(Sitter sitter, Dyes dyes, Shape skull)
    {
        var layer = new BustLayer(dyes);
        // An empty layer, not null: BustFace can lay it like any other and still adds the
        // moustache itself.
        if (sitter.Has(Trait.Moustache))
            return layer;
        // How far down the beard reaches and half its width. Trimmed is tested first and so wins
        // over LongBeard.
        var (low, wide) = sitter.Has(Trait.Trimmed) ? (49f, 12.8f) : sitter.Has(Trait.LongBeard) ? (64f, 13.5f) : (53.5f, 13.8f);
        // The lower corners follow from both numbers: with 53.5 and 13.8 the tip is at 53.5, and
        // the corners are at row 49.5, about 9.9 to either side of the middle.
        var beard = Blob(30 - wide, 31, 17.5f, 31, 19, 36, 24, 39.5f, 31, 39, 37, 39.5f, 41.5f, 36, 42, 30, 30 + wide, 30,
            30 + wide + 0.4f, 41, 30 + wide * 0.72f, low - 4, 30.5f, low, 30 - wide * 0.72f, low - 4, 30 - wide - 0.4f, 41);
        layer.Paint(new BustPart(beard, Earth, Shaded: 0.66f));
        // Takes the border away where it crosses the face above row 42, so that the beard grows
        // out of the cheek without a hard line. It must follow the painting, or there is nothing
        // to cut.
        layer.Cut(beard.Border & skull.Above(42));
        // Strands end 3 above the tip, at 50.5 or 61. A trimmed beard, with 49, is too short for
        // them.
        if (low > 50)
            layer.Fill((Lock(0.5f, 0.5f, 0.5f, 24, 46, 26, 51, 28, low - 3) | Lock(0.5f, 0.5f, 0.5f, 38, 45, 36, 51, 33, low - 3))
                & beard, Earth, 2);
        return layer;
    }

    public static BustLayer Moustache(Dyes dyes)
    {
        var layer = new BustLayer(dyes);
        var moustache = Lock(1.6f, 2.1f, 0.5f, 30.5f, 40, 26, 40.8f, 21.5f, 44)
            | Lock(1.6f, 2.1f, 0.5f, 31.5f, 40, 36, 40.8f, 40.5f, 44);
        // The shape moved down a row, less the shape itself, leaves a thin shadow under it.
        // Columns 28 to 34 are left out to keep the shadow off the middle of the mouth, which is
        // drawn by then.
        layer.Fill((moustache.Moved(0, 1) - moustache).Where((x, _) => x is < 28 or > 34), Earth, 2);
        layer.Paint(new BustPart(moustache, Earth, 3, 0.45f, 0.75f, -1));
        return layer;
    }

    /// <summary>
    /// Gives locks the same ramp and shading unless a style says otherwise, so a new dye for Earth
    /// reaches them all.
    /// </summary>
    static BustPart Hair(Shape shape, int step = 3, float lit = 0.27f, float shaded = 0.66f, int line = 1) =>
        new(shape, Earth, step, lit, shaded, line);

    /// <summary>
    /// The large shapes use low steps, 1 or 2, so that they look deeper than the front hair at 3. A
    /// style without an arm has nothing behind the head and leaves that canvas empty.
    /// </summary>
    static BustPart[] Behind(HairStyle style) => style switch
    {
        HairStyle.Long => [Hair(Blob(30, 12, 44, 16, 48.5f, 30, 49, 48, 47, 62, 30, 66, 13, 62, 11, 48, 11.5f, 30, 16, 16), 1)],
        HairStyle.Bob => [Hair(Blob(30, 12, 45, 18, 47.5f, 34, 45, 46, 38, 48, 22, 48, 15, 46, 12.5f, 34, 15, 18), 1)],
        HairStyle.Tail =>
        [
            Hair(Lock(3.5f, 6.5f, 1, 38, 11, 47, 11, 51, 24, 49, 42, 54, 57), 2),
            Hair(Lock(2, 3, 0.5f, 41, 8, 48, 11, 50, 24, 47, 40, 49, 49), 3, 0.3f, 0.7f, -1),
        ],
        HairStyle.Curls => Puffs(2, (15, 36, 6), (45, 36, 6), (13, 27, 6), (47, 27, 6)),
        HairStyle.Bun => [Hair(Oval(29, 7.3f, 9.2f, 6.7f))],
        _ => [],
    };

    /// <summary>
    /// Bun has no arm here: its knot comes from Behind, and its front, with the blue band, from the
    /// last arm, which also serves any style not named.
    /// </summary>
    static BustPart[] InFront(HairStyle style) => style switch
    {
        HairStyle.Tousle =>
        [
            Hair(Cap),
            Hair(Lock(4, 3.5f, 0.5f, 20, 20, 15, 24, 12, 30)), Hair(Lock(4, 3.5f, 0.5f, 40, 20, 45, 25, 48, 30)),
            Hair(Lock(5, 4, 0.5f, 22, 17, 16, 16, 11, 18)), Hair(Lock(5, 4, 0.5f, 40, 16, 45, 15, 50, 17)),
            Hair(Lock(5, 4, 0.5f, 26, 15, 22, 11, 17, 8)), Hair(Lock(5, 4, 0.5f, 36, 14, 39, 10, 44, 7)),
            Hair(Lock(5, 4, 0.5f, 31, 14, 32, 10, 30, 5)),
            Hair(Lock(4, 3.5f, 0.5f, 38, 16, 41, 21, 42, 27)), Hair(Lock(5, 4, 0.5f, 24, 15, 19, 20, 18, 28)),
            Hair(Lock(5, 4, 0.5f, 34, 14, 35, 20, 37, 26)), Hair(Lock(6, 4.5f, 0.5f, 29, 14, 27, 20, 25, 27)),
        ],
        HairStyle.Crop =>
        [
            Hair(Cap), Hair(Blob(38, 13, 43, 16, 45, 27, 42.5f, 27, 40, 20)),
            Hair(Blob(39, 12, 28, 10, 18, 15, 14.5f, 25, 18, 27, 23, 24, 31, 23, 38, 19)),
        ],
        HairStyle.Curls =>
        [
            Hair(Blob(30, 5, 41, 8, 48, 17, 48, 29, 43.5f, 30, 42, 24, 36, 20, 24, 20, 18, 24, 16.5f, 30, 12, 29, 12, 17, 19, 8),
                2),
            .. Puffs(3, (14.5f, 27.5f, 4.5f), (46, 27, 5), (20, 21.5f, 4), (40.5f, 21, 4.4f), (33.5f, 20, 4.6f),
                (26.5f, 20.5f, 4.2f), (13.5f, 20, 5), (47, 19, 4.6f), (18, 14, 5.4f), (42.5f, 13, 5.2f), (36.5f, 14, 4.4f),
                (29, 14, 5), (23, 8.5f, 5), (37, 7.5f, 4.8f), (30, 6.5f, 5)),
        ],
        HairStyle.Long =>
        [
            Hair(Blob(30, 11.5f, 38, 12, 44, 16, 47, 25, 48, 38, 48.5f, 52, 46, 60, 43, 52, 43.5f, 38, 42.5f, 28, 38, 20, 33,
                15)),
            Hair(Blob(33, 12.5f, 29, 11, 21, 12.5f, 15, 17, 13, 25, 12, 38, 11.5f, 52, 14, 60, 17.5f, 52, 16.5f, 38, 17, 28, 23,
                21, 31, 16)),
        ],
        HairStyle.Tail =>
        [
            new(Oval(39.5f, 11, 2.5f, 3.5f), Gold, 2), Hair(Cap), Hair(Blob(36, 13, 44, 17, 46, 30, 43.5f, 36, 42, 27, 39, 21)),
            Hair(Blob(38, 11.5f, 27, 10.5f, 17, 15.5f, 13, 26, 14.5f, 37, 17, 30, 20.5f, 24.5f, 26, 22.5f, 33, 20.5f, 38, 17)),
        ],
        HairStyle.Braids =>
        [
            .. Plait(false), .. Plait(true),
            Hair(Blob(30, 11.5f, 38, 12, 44, 16, 47, 25, 46.5f, 36, 43, 35, 42.5f, 28, 38, 20, 33, 15)),
            Hair(Blob(33, 12.5f, 29, 11, 21, 12.5f, 15, 17, 13, 25, 13.5f, 36, 17, 35, 17, 28, 23, 21, 31, 16)),
        ],
        HairStyle.Bob =>
        [
            Hair(Cap), Hair(Blob(42, 18, 46.5f, 24, 47.5f, 36, 45, 46, 40, 46, 42.5f, 38, 42, 28)),
            Hair(Blob(18, 18, 13.5f, 24, 12.5f, 36, 15, 46, 20, 46, 17.5f, 38, 18, 28)),
            Hair(Blob(33, 11, 42, 14, 45.5f, 22, 44, 28, 41, 24, 36, 24)),
            Hair(Blob(36, 11.5f, 30, 10.5f, 27, 16, 28, 24.5f, 33, 22.5f, 38, 25.5f, 38, 18)),
            Hair(Blob(34, 11, 24, 10.5f, 17, 15.5f, 14.5f, 23, 16.5f, 28, 20, 24.5f, 24, 26, 29, 22.5f, 31, 16)),
        ],
        _ =>
        [
            Hair(Cap), Hair(Blob(35, 12.5f, 43, 14, 47.5f, 21, 48, 31, 45.5f, 37.5f, 43, 35, 42.5f, 27, 39, 20)),
            Hair(Lock(1.4f, 1.6f, 0.5f, 16, 28, 15.4f, 34, 18, 39)),
            Hair(Blob(38, 12, 27, 10.5f, 17, 14, 12, 23, 12.5f, 32, 15.5f, 36, 17, 28.5f, 20.5f, 24, 26, 22.5f, 33, 20.5f, 38,
                17)),
            new(Blob(20.5f, 9.5f, 29, 12.5f, 37.5f, 9.5f, 38, 12.5f, 29, 15.5f, 20, 12.5f), Water, 2, 0.3f, 0.7f, 0),
        ],
    };

    /// <summary>Lies on the shoulder, with a ribbon near its end.</summary>
    static IEnumerable<BustPart> Plait(bool isRight)
    {
        // The plait is described once, for the left side; the right one is the same parts with
        // their shapes flipped.
        BustPart Placed(BustPart part) => isRight ? part with { Shape = part.Shape.Flipped() } : part;

        // The loose end and the ribbon come first, so that the lowest strand of the plait lies
        // over the ribbon.
        yield return Placed(Hair(Oval(13.5f, 59.5f, 2.4f, 4)));
        yield return Placed(new(Oval(13.5f, 56.5f, 2.8f, 1.6f), Fire, 2));
        for (int i = 0; i < 5; i++)
        {
            // Built from the bottom up, at rows 53, 49, 45, 41 and 37, so that each strand
            // overlaps the one below it.
            int y = 53 - i * 4;
            // Even strands slant down to the right and odd ones down to the left, which gives the
            // woven look: the first runs from 10.5, 50.5 to 15.5, 54, the next from 17, 46.5 to
            // 12, 50.
            yield return Placed(Hair(i % 2 == 0 ? Lock(1.6f, 2.4f, 2.2f, 10.5f, y - 2.5f, 15.5f, y + 1)
                : Lock(1.6f, 2.4f, 2.2f, 17, y - 2.5f, 12, y + 1), 3, 0.3f, 0.7f));
        }
    }

    /// <summary>
    /// Each ball is a part of its own and so has its own light and shade; one joined shape would
    /// lose the curls. Later balls cover earlier ones, and the front curls are listed from the ears
    /// up to the crown.
    /// </summary>
    static BustPart[] Puffs(int step, params (float X, float Y, float Radius)[] balls) =>
        [.. balls.Select(ball => Hair(Disc(ball.X, ball.Y, ball.Radius), step))];

    /// <summary>Combed hair shows two strands and a band of light across the crown, each one step along the ramp.</summary>
    static void Shine(BustLayer layer, HairStyle style)
    {
        // Loose hair is already broken up by its many parts.
        if (style is HairStyle.Curls or HairStyle.Tousle)
            return;
        // The strands must follow the way the hair is combed: across the brow for these three,
        // down both sides from a parting for the others. Bob gets no strands, only the band of
        // light.
        if (style is HairStyle.Crop or HairStyle.Tail or HairStyle.Bun)
            layer.Shift(Lock(0.5f, 0.5f, 0.5f, 36, 15, 28, 17, 21, 22, 18, 26)
                | Lock(0.5f, 0.5f, 0.5f, 33, 12.5f, 24, 14, 18, 19), Earth, -1);
        else if (style != HairStyle.Bob)
            layer.Shift(Lock(0.5f, 0.5f, 0.5f, 26, 13, 20, 18, 17, 25) | Lock(0.5f, 0.5f, 0.5f, 37, 14, 42, 19, 44, 27), Earth,
                -1);
        // The lower oval bites into the upper one and leaves a crescent, 2 rows high at the top.
        // The pattern keeps columns 18 to 32 and breaks them at every seventh: row 16 has gaps at
        // 24 and 31, row 17 at 22 and 29, so the gaps slant.
        layer.Shift((Oval(31, 32, 14.5f, 17) - Oval(31, 33.5f, 15, 16.5f)).Pattern((x, y) =>
            x is > 17 and < 33 && (x + 2 * y) % 7 > 0), Earth, 1);
    }
}
