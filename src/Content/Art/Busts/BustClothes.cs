/*
 * Paints the collar and shoulders of a portrait into one layer, in a grid whose middle is column
 * 30. Paint picks the method for the garment, runs it and hands out the layer's canvas. The
 * garment methods share that layer and the trunk outline, and work from the bottom up: cloth
 * first, then seams and neckline, then what lies on top. Neckline cuts through what is there
 * already, so its place in the order decides which parts keep their full shape.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;
using static Orvane.Content.Art.SoftShapes;

namespace Orvane.Content.Art;

/// <summary>What shows of the clothes: collar and shoulders. Each garment has one mark that the small figure has too.</summary>
sealed class BustClothes(Sitter sitter, Dyes dyes)
{
    /// <summary>
    /// Each call of Paint draws into this same layer, so a second garment would lie over the first.
    /// </summary>
    readonly BustLayer layer = new(dyes);
    /// <summary>
    /// Set in a field initializer, which cannot call instance methods; that is why Trunk is static
    /// and takes the sitter as an argument.
    /// </summary>
    readonly Shape trunk = Trunk(sitter);

    bool IsSlight => sitter.IsSlight;

    public Canvas Paint(Garment garment)
    {
        Action paint = garment switch
        {
            Garment.Tunic => Tunic,
            Garment.Mail => Mail,
            Garment.Leathers => Leathers,
            Garment.Hunter => Hunter,
            Garment.Robe => Robe,
            Garment.Wrap => Wrap,
            Garment.Coat => Coat,
            Garment.Dress => Dress,
            Garment.Smock => Smock,
            _ => Linen,
        };
        paint();
        return layer.Canvas;
    }

    /// <summary>
    /// The points run from the left of the neck down, across and up the right side. Growing by 1
    /// lifts the top from 48 to 47 and moves the shoulders out by 1 on both sides; a negative value
    /// shrinks the shape, as Mail does.
    /// </summary>
    static Shape Trunk(Sitter sitter, float grow = 0)
    {
        float s = sitter.Shoulder + grow, n = sitter.IsSlight ? 5.5f : 7.5f, y = 48 - grow;
        return Blob(
            30 - n, y, 30 - s * 0.62f, y + 2.4f, 30 - s + 1.6f, y + 6, 30 - s, y + 12, 30 - s - 0.5f, y + 22, 30 - s, y + 34,
            30 + s, y + 34, 30 + s + 0.5f, y + 22, 30 + s, y + 12, 30 + s - 1.6f, y + 6, 30 + s * 0.62f, y + 2.4f, 30 + n, y);
    }

    /// <summary>The bare skin that a neckline leaves free: round (small deep) or a point (large deep).</summary>
    void Neckline(float half, float deep, Ramp? trim = null, bool isPointed = true)
    {
        // The trim goes down before the cut, which then leaves only its rim. With half 5 and deep
        // 5, the pointed band spans 22.5 to 37.5 and ends at 56, while the cut spans 25 to 35 and
        // ends at 53.
        if (trim != null)
        {
            var band = isPointed ? Poly(30 - half - 2.5f, 46, 30 + half + 2.5f, 46, 30, 51 + deep)
                : Oval(30, 47, half + 2, deep + 3.5f).Below(46);
            // Clipped to a trunk grown by 1, so that the trim may stand a little above the cloth.
            layer.Paint(new BustPart(band & Trunk(sitter, 1), trim, trim == Cream ? 4 : 3, 0.3f, 0.6f));
        }
        layer.Cut(isPointed ? Poly(30 - half, 44, 30 + half, 44, 30 + half, 46, 30, 48 + deep, 30 - half, 46)
            : Oval(30, 47, half, deep + 1.5f));
    }

    /// <summary>The line between sleeve and chest.</summary>
    void Sleeves(Ramp ramp, int step = 1)
    {
        // The cast drops the fraction to keep the seams on whole columns: a Shoulder of 20 gives
        // 13, so they start at 17 and 43.
        int s = (int)(sitter.Shoulder * 0.68f);
        layer.Fill((Lock(0.6f, 0.6f, 0.6f, 30 - s, 56, 32 - s, 59, 32 - s, 66)
            | Lock(0.6f, 0.6f, 0.6f, 30 + s, 56, 28 + s, 59, 28 + s, 66)) & trunk, ramp, step);
    }

    void Linen()
    {
        layer.Paint(new BustPart(trunk, Cream, 4, 0.22f, 0.7f));
        Sleeves(Cream, 2);
        Neckline(5, 5, Cream);
    }

    void Tunic()
    {
        layer.Paint(new BustPart(trunk, Water, 2, 0.22f, 0.7f));
        Sleeves(Water);
        Neckline(IsSlight ? 5 : 6, 7, Cream);
        layer.Grid(28, 59, Cream, "4..4", ".44.", "4..4");
    }

    void Mail()
    {
        // The shirt is 2 narrower than the trunk, which lets the shoulder plates below stand out
        // past it.
        var shirt = Trunk(sitter, -2);
        layer.Paint(new BustPart(shirt, Steel, 2, 0.22f, 0.7f));
        // Only even rows get rings, four columns apart and shifted by two from one such row to the
        // next: 28 and 32 in row 48, 30 and 34 in row 50.
        layer.Fill(shirt.Pattern((x, y) => y % 2 == 0 && (x + y) % 4 == 0), Steel, 1);
        layer.Paint(new BustPart(Oval(30, 47.5f, IsSlight ? 8 : 10, 4.5f).Below(45), Steel, 3, 0.3f, 0.6f),
            new(Poly(22, 53, 38, 53, 39, 80, 21, 80), Fire, 2, 0.12f, 0.75f));
        layer.Grid(28, 55, Gold, "..3", ".33", ".342", "3443", "3442", ".32");
        foreach (int side in new[] { -1, 1 })
        {
            // The centre follows the shoulder, so a plate of radius 7.5 reaches 1.5 beyond
            // Shoulder for broad and narrow sitters alike.
            float x = 30 + side * (sitter.Shoulder - 6);
            layer.Paint(new BustPart(Oval(x, 58.5f, 7.5f, 7), Steel, 3, 0.3f, 0.62f),
                new(Oval(x, 55, 7, 5), Steel, 3, 0.36f, 0.7f));
        }
    }

    void Leathers()
    {
        layer.Paint(new BustPart(trunk, Slate, 2, 0.22f, 0.7f));
        Sleeves(Slate);
        // The strap is clipped to the trunk because its lock runs on past the body; the two scarf
        // folds follow it and so cover its upper end.
        layer.Paint(new BustPart(Lock(2, 2, 2, 14, 50, 30, 60, 44, 72) & trunk, Earth, 3, 0.3f, 0.6f),
            new(Blob(19, 49, 30, 53, 41, 49, 43, 53, 36, 58, 30, 59, 23, 58, 17, 53), Fire, 2),
            new(Blob(20, 46, 30, 50, 40, 46, 42, 50, 30, 55, 18, 50), Fire, 2));
    }

    void Hunter()
    {
        layer.Paint(new BustPart(trunk, Leaf, 2, 0.22f, 0.7f),
            new(Poly(20, 46, 40, 46, 43, 80, 17, 80) & trunk, Earth, 3, 0.2f, 0.7f),
            new(Lock(1.6f, 1.6f, 1.6f, 16, 48, 30, 60, 40, 70) & trunk, Earth, 1, 0.2f, 0.8f, 0),
            new(Blob(22, 47, 30, 51, 38, 47, 41, 50, 36, 55, 30, 56, 24, 55, 19, 50), Fire, 2));
    }

    void Robe()
    {
        layer.Paint(new BustPart(trunk, Sky, 2, 0.2f, 0.66f));
        Sleeves(Sky);
        Neckline(IsSlight ? 5 : 6, 9, Gold);
        layer.Fill(Rect(30, 59, 1, 8), Gold, 1);
    }

    void Wrap()
    {
        layer.Paint(new BustPart(trunk, Cream, 4, 0.24f, 0.7f));
        Sleeves(Cream, 2);
        layer.Paint(new BustPart(Oval(30, 46, 15, 11.5f).Below(45) & Trunk(sitter, 1), Leaf, 2, 0.25f, 0.7f));
        // The cut comes after the green collar, to open it at the throat, and before the beads,
        // which must stay whole.
        Neckline(5.5f, 3, isPointed: false);
        // One oval less a smaller one leaves a ring 1.5 wide, and Below keeps just its hanging
        // part.
        var beads = (Oval(30, 46, 11.5f, 9.5f) - Oval(30, 46, 10, 8)).Below(47);
        layer.Fill(beads, Gold, 3);
        // Whole-number division pairs the columns: 27 and 28 give 14 and turn red, 29 and 30 give
        // 15 and stay gold.
        layer.Fill(beads.Pattern((x, _) => (x + 1) / 2 % 2 == 0), Fire, 3);
        layer.Paint(new BustPart(Poly(30, 53.5f, 32.5f, 57, 30, 61, 27.5f, 57), Water, 3, 0.4f, 0.6f));
    }

    void Coat()
    {
        layer.Paint(new BustPart(trunk, Berry, 2, 0.22f, 0.7f));
        Sleeves(Berry);
        // The shirt front is painted before Neckline so that the cut opens it too; the lapels come
        // after and keep their edges.
        layer.Paint(new BustPart(Poly(23, 46, 37, 46, 33, 80, 27, 80), Cream, 4, 0.2f, 0.6f));
        Neckline(4.5f, 3);
        layer.Paint(new BustPart(Poly(23, 46, 18, 51, 21, 55, 20, 57, 28, 68, 27, 56), Berry, 3, 0.3f, 0.8f),
            new(Poly(37, 46, 42, 51, 39, 55, 40, 57, 32, 68, 33, 56), Berry, 2, 0.3f, 0.8f));
        layer.Grid(22, 60, Gold, "43............43", "32............32");
    }

    void Dress()
    {
        layer.Paint(new BustPart(trunk, Cream, 4, 0.24f, 0.7f));
        Sleeves(Cream, 2);
        Neckline(7, 5.5f, Cream, isPointed: false);
        layer.Paint(new BustPart(Poly(16, 46, 20, 46, 22, 56, 38, 56, 40, 46, 44, 46, 44, 80, 16, 80) & trunk, Fire, 2, 0.16f,
            0.7f));
        layer.Grid(28, 59, Cream, "4...4", ".4.4", "..4", ".4.4", "4...4");
    }

    void Smock()
    {
        layer.Paint(new BustPart(trunk, Marble, 3, 0.24f, 0.7f));
        Sleeves(Marble);
        Neckline(5.5f, 5, Marble);
        // The straps and the bib share this width so that they meet. For a Shoulder of 20 it is
        // 10: the bib fills columns 20 to 39 and the buttons sit at 21 and 38, one column in from
        // either edge.
        int w = (int)(sitter.Shoulder * 0.5f);
        layer.Paint(
            new BustPart((Lock(1.4f, 1.4f, 1.4f, 27 - w, 46, 31 - w, 60) | Lock(1.4f, 1.4f, 1.4f, 33 + w, 46, 29 + w, 60))
                & trunk, Earth, 2, 0.2f, 0.8f, 0),
            new(Rect(30 - w, 57, 2 * w, 24), Earth, 2, 0.1f, 0.8f, 0));
        layer.Fill(Rect(31 - w, 58, 1, 1) | Rect(28 + w, 58, 1, 1), Gold, 3);
    }
}
