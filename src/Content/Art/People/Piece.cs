namespace Orvane.Content.Art;

/// <summary>The layers of a figure, back to front as seen from the front.</summary>
enum Layer { CapeBack, HairBack, Head, Face, Clothes, CapeFront, Hair, Hat, Shield, Weapon }

/// <summary>One sheet of something worn.</summary>
/// <param name="Suffix">Ends the sheet's file name.</param>
/// <param name="UnderHat">Whether the sheet is for a head with a hat or without one; null for both.</param>
sealed record PieceSheet(Layer Layer, string Suffix, Action<Canvas, Body> Paint, bool? UnderHat = null);

/// <summary>Something that a figure wears or is made of, in its colours: a face, a head of hair, a hat, a sword.</summary>
/// <param name="Name">As sources spell it.</param>
sealed record Piece(string Name, PieceSheet[] Sheets, Dyes Dyes)
{
    public const string Bald = "bald", Beard = "beard", NoHat = "no_hat";

    /// <summary>What comes after it on a line is for the bust alone.</summary>
    public const string EndMark = ":";

    static readonly Dictionary<string, PieceSheet[]> Kinds = new(
    [
        .. All<Face>(face => [new(Layer.Head, "", (c, body) => Faces.Paint(c, body, face))]),
        .. All<Garment>(garment => [new(Layer.Clothes, "", (c, body) => new Clothes(c, body, garment).Paint())]),
        .. All<Hat>(hat => [new(Layer.Hat, "", (c, body) => new Hats(c, body).Paint(hat))]),
        .. All<Weapon>(weapon => [new(Layer.Weapon, "", (c, body) => new Weapons(c, body, weapon).Paint())]),
        .. All<HairStyle>(style => HairSheets(
            (c, body, underHat) => Hair.Front(c, body, style, underHat),
            (c, body, underHat) => Hair.Back(c, body, style, underHat))),
        new(Bald, HairSheets((_, _, _) => { }, (_, _, _) => { })),
        new(NoHat, [new(Layer.Hat, "", (_, _) => { })]),
        new(Beard, [new(Layer.Hair, "", Hair.Beard)]),
        new("spectacles", [new(Layer.Face, "", Faces.Spectacles)]),
        new("buckler", [new(Layer.Shield, "", (c, body) => Gear.Shield(c, body, painted: false))]),
        new("shield", [new(Layer.Shield, "", (c, body) => Gear.Shield(c, body, painted: true))]),
        new("cape", [new(Layer.CapeBack, "", Gear.CapeBehind), new(Layer.CapeFront, "_2", Gear.CapeInFront)]),
    ]);

    public Layer Layer => Sheets[0].Layer;

    /// <summary>A crown lies on the hair, which other hats press down. Items say so with the tag NOT_CHANGE_HAIR_EQUIP.</summary>
    public bool LeavesHair => Name is "circlet" or "leaf_crown";

    /// <summary>Skin and clothes follow the build; all else fits both.</summary>
    public bool FollowsBuild => Layer is Layer.Head or Layer.Clothes;

    /// <summary>Reads the pieces that a line names from one of its words on, each followed by its colour swaps.</summary>
    public static List<Piece> ReadAll(SourceLine line, int from)
    {
        List<Piece> pieces = [];
        while (from < line.Words.Length && line[from] != EndMark)
        {
            string name = line[from];
            var sheets = line.Choose(from++, Kinds, "piece");
            pieces.Add(new(name, sheets, Dyes.Read(line, ref from)));
        }
        return pieces;
    }

    static IEnumerable<KeyValuePair<string, PieceSheet[]>> All<T>(Func<T, PieceSheet[]> sheets) where T : struct, Enum =>
        Enum.GetValues<T>().Select(kind => KeyValuePair.Create(SourceLine.NameOf(kind.ToString()), sheets(kind)));

    static PieceSheet[] HairSheets(Action<Canvas, Body, bool> front, Action<Canvas, Body, bool> back) =>
    [
        new(Layer.Hair, "", (c, body) => front(c, body, false), UnderHat: false),
        new(Layer.Hair, "_2", (c, body) => front(c, body, true), UnderHat: true),
        new(Layer.HairBack, "_3", (c, body) => back(c, body, false), UnderHat: false),
        new(Layer.HairBack, "_4", (c, body) => back(c, body, true), UnderHat: true),
    ];
}
