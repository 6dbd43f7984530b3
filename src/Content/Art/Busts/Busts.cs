namespace Orvane.Content.Art;

/// <summary>Paints busts from the words that describe the small figures: each piece of a figure has its sheet here too.</summary>
static class Busts
{
    static readonly Dyes Undyed = new();

    /// <summary>The whole picture of a person of the world, for each mood.</summary>
    public static Canvas[] PaintPerson(SourceLine line)
    {
        int colon = Array.IndexOf(line.Words, Piece.EndMark);
        var traits = colon < 0 ? [] : Enumerable.Range(colon + 1, line.Words.Length - colon - 1).Select(line.Choose<Trait>);
        var figure = Figure.Read(line);
        var pieces = figure.Pieces.ToLookup(piece => piece.Layer);
        var face = pieces[Layer.Head].Single();
        var sitter = new Sitter(figure.Build, line.Choose<Face>(2), [.. traits]);
        var hair = figure.Pieces.FirstOrDefault(piece => piece.Layer == Layer.Hair && piece.Name != Piece.Beard);
        var beard = figure.Pieces.FirstOrDefault(piece => piece.Name == Piece.Beard);

        uint[]? Sheet(Layer layer) => pieces[layer].FirstOrDefault() is { } piece ? Column(Paint(piece, sitter)).Pixels : null;

        var sheets = new BustSheets
        {
            Face = Column(new BustFace(sitter, face.Dyes,
                (beard ?? hair)?.Dyes ?? Undyed)
            { HasBeard = beard != null || sitter.Has(Trait.Moustache) }.Frames()).Pixels,
            Hair = hair == null ? null : Column(Paint(hair, sitter)).Pixels,
            Hat = Sheet(Layer.Hat),
            Clothes = Sheet(Layer.Clothes),
            Cape = Sheet(Layer.CapeBack),
            Spectacles = Sheet(Layer.Face),
            Weapon = Sheet(Layer.Weapon),
            Shield = Sheet(Layer.Shield),
            Head = sitter.Head,
            Tilt = sitter.Tilt,
        };
        return
        [
            .. Enumerable.Range(0, BustSheets.Moods).Select(mood =>
            {
                var picture = new Canvas(BustSheets.Width, BustSheets.Height);
                BustComposer.Compose(sheets, mood, Palette.Line).CopyTo(picture.Pixels, 0);
                return new Canvas(BustSheets.Width, BustSheets.Height).Draw(picture, 0, sitter.Lowered);
            }),
        ];
    }

    /// <summary>The frames of one piece under each other, as players are put together from them.</summary>
    public static Canvas PaintSheet(Piece piece, Build build) =>
        Column(Paint(piece, new(build, piece.Layer == Layer.Head ? Enum.Parse<Face>(piece.Name, ignoreCase: true) : default)));

    static IEnumerable<Canvas> Paint(Piece piece, Sitter sitter)
    {
        T Kind<T>() where T : struct, Enum => Enum.Parse<T>(piece.Name.Replace("_", ""), ignoreCase: true);

        return piece.Layer switch
        {
            Layer.Head => new BustFace(sitter, piece.Dyes, Undyed).Frames(),
            _ when piece.Name is Piece.Bald or Piece.NoHat => [],
            Layer.Hair => BustHair.Frames(Kind<HairStyle>(), piece.Dyes),
            Layer.Hat => new BustHats(piece.Dyes).Frames(Kind<Hat>()),
            Layer.Clothes => [new BustClothes(sitter, piece.Dyes).Paint(Kind<Garment>())],
            Layer.CapeBack => BustGear.Cape(piece.Dyes),
            Layer.Face => [BustGear.Spectacles(piece.Dyes)],
            Layer.Shield => [BustGear.Shield(piece.Dyes, isPainted: piece.Name == "shield")],
            _ => [BustGear.Carried(Kind<Weapon>(), piece.Dyes)],
        };
    }

    static Canvas Column(IEnumerable<Canvas> frames)
    {
        Canvas[] all = [.. frames];
        var column = new Canvas(BustSheets.Width, BustSheets.Height * all.Length);
        for (int i = 0; i < all.Length; i++)
            column.Paste(all[i], 0, i * BustSheets.Height);
        return column;
    }
}
