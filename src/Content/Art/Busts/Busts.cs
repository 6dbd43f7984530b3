/*
 * Turns the pieces of a figure into bust pictures in two ways: PaintPerson composes a finished
 * picture for each mood, while PaintSheets gives the separate sheets of one piece. Both send
 * everything but the head through PaintSheet, which picks the painter by the piece's layer, and
 * both stack frames with Column. Faces go to BustFace instead, because they change with the mood.
 */
using System.Drawing;

namespace Orvane.Content.Art;

/// <summary>Paints busts from the words that describe the small figures: each piece of a figure has its sheet here too.</summary>
static class Busts
{
    /// <summary>What an icon shows of a person.</summary>
    public static readonly Rectangle Head = new(10, 14, 40, 40);

    /// <summary>
    /// Replaces the Earth ramp with Shades; it stands in for a piece's own dyes where a sheet is to
    /// be dyed later.
    /// </summary>
    static readonly Dyes InShades = new((Palette.Earth, Palette.Shades));

    /// <summary>The whole picture of a person of the world, in each mood.</summary>
    public static IEnumerable<(Mood Mood, Canvas Picture)> PaintPerson(SourceLine line)
    {
        // Traits are the words after the mark: with six words and the mark at index 3, words 4 and
        // 5 are read. Without a mark the index is -1 and there are none.
        int colon = Array.IndexOf(line.Words, Piece.EndMark);
        var traits = colon < 0 ? [] : Enumerable.Range(colon + 1, line.Words.Length - colon - 1).Select(line.Choose<Trait>);
        var figure = Figure.Read(line);
        // Single throws unless the figure has exactly one piece on the head layer. As this is an
        // iterator, that happens when the result is walked, not at the call.
        var face = figure.Pieces.Single(piece => piece.Layer == Layer.Head);
        var sitter = new Sitter(figure.Build, KindOf<Face>(face), [.. traits]);
        var beard = figure.Pieces.FirstOrDefault(piece => piece.Name == Piece.Beard);
        // A beard can share the hair's layer, so it is left out here. The brows below take the
        // beard's dyes first, then the hair's, then none.
        var hair = figure.Pieces.FirstOrDefault(piece => piece.Layer == Layer.Hair && piece != beard);
        var painter = new BustFace(sitter, face.Dyes, (beard ?? hair)?.Dyes ?? new())
        {
            HasBeard = beard != null || sitter.Has(Trait.Moustache),
        };
        // What no mood changes is painted once, ahead of the loop. The empty Face is only a filler
        // until each mood puts its own in.
        var dressed = new BustSheets
        {
            Face = [],
            Hair = hair == null ? null : PaintSheet(hair, sitter).Pixels,
            Hat = Worn(Layer.Hat),
            Clothes = Worn(Layer.Clothes),
            Cape = Worn(Layer.CapeBack),
            Spectacles = Worn(Layer.Face),
            Weapon = Worn(Layer.Weapon),
            Shield = Worn(Layer.Shield),
            Head = sitter.Head,
            Tilt = sitter.Tilt,
        };
        foreach (var mood in Enum.GetValues<Mood>())
        {
            var picture = new Canvas(BustSheets.Width, BustSheets.Height);
            var sheets = dressed with { Face = Column(painter.Frames(mood)).Pixels };
            BustComposer.Compose(sheets, Palette.Line).CopyTo(picture.Pixels, 0);
            // Drawing onto a second canvas moves the whole composed person down, by 8 rows for a
            // child and 0 for others.
            yield return (mood, new Canvas(picture.Width, picture.Height).Draw(picture, 0, sitter.Lowered));
        }

        uint[]? Worn(Layer layer) =>
            figure.Pieces.FirstOrDefault(piece => piece.Layer == layer) is { } piece ? PaintSheet(piece, sitter).Pixels : null;
    }

    /// <summary>
    /// What players are put together from while the game runs: the frames of a piece under each other, by the end of its file's
    /// name. Brows are painted in greys, and hair once more, for dyes.
    /// </summary>
    public static IEnumerable<(string Suffix, Canvas Sheet)> PaintSheets(Piece piece, Build build)
    {
        // Only a head's name is parsed as a face; for other pieces the name would fail to parse,
        // so they get the default. No traits are known here.
        var sitter = new Sitter(build, piece.Layer == Layer.Head ? KindOf<Face>(piece) : default);
        if (piece.Layer == Layer.Head)
        {
            var face = new BustFace(sitter, piece.Dyes, InShades);
            // The suffix is the mood's number, so renumbering the enum renames the sheets.
            return Enum.GetValues<Mood>().Select(mood => ($"_{(int)mood}", Column(face.Frames(mood))));
        }
        var sheet = ("", PaintSheet(piece, sitter));
        return piece.Layer == Layer.Hair ? [sheet, ("_dye", PaintSheet(piece with { Dyes = InShades }, sitter))] : [sheet];
    }

    /// <summary>
    /// A name like straw_hat becomes strawhat and matches StrawHat, whatever the case. A name that
    /// the enum lacks throws.
    /// </summary>
    static T KindOf<T>(Piece piece) where T : struct, Enum => Enum.Parse<T>(piece.Name.Replace("_", ""), ignoreCase: true);

    /// <summary>
    /// The arm for bald heads and missing hats must stay first: it gives one blank frame before the
    /// layer sends the name to a parser. The last arm takes every remaining layer as a weapon.
    /// </summary>
    static Canvas PaintSheet(Piece piece, Sitter sitter) => Column(piece.Layer switch
    {
        _ when piece.Name is Piece.Bald or Piece.NoHat => [new(BustSheets.Width, BustSheets.Height)],
        Layer.Hair => BustHair.Frames(KindOf<HairStyle>(piece), piece.Dyes),
        Layer.Hat => new BustHats(piece.Dyes).Frames(KindOf<Hat>(piece)),
        Layer.Clothes => [new BustClothes(sitter, piece.Dyes).Paint(KindOf<Garment>(piece))],
        Layer.CapeBack => BustGear.Cape(piece.Dyes),
        Layer.Face => [BustGear.Spectacles(piece.Dyes)],
        Layer.Shield => [BustGear.Shield(piece.Dyes, isPainted: piece.Name == "shield")],
        _ => [BustGear.Carried(KindOf<Weapon>(piece), piece.Dyes)],
    });

    static Canvas Column(IEnumerable<Canvas> frames)
    {
        // The frames are gathered first because the sheet's height depends on their count; frame i
        // starts at row i times the height.
        Canvas[] all = [.. frames];
        var column = new Canvas(BustSheets.Width, BustSheets.Height * all.Length);
        for (int i = 0; i < all.Length; i++)
            column.Paste(all[i], 0, i * BustSheets.Height);
        return column;
    }
}
