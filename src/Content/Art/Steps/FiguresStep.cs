namespace Orvane.Content.Art;

/// <summary>Paints the layers that players are dressed in, the people of the world and the monsters.</summary>
sealed class FiguresStep : IContentStep
{
    public const string People = "art/people";

    const string Wardrobe = "art/wardrobe";

    public string Name => "figures";

    public IEnumerable<string> Inputs => [Wardrobe, People];

    public void Build(StepContext step) => Parallel.Invoke(
        () => step.ForEachLine(Wardrobe, line => AddPiece(step, line)),
        () => step.ForEachLine(People, line => AddPerson(step, line)),
        () => Parallel.ForEach(Monster.Kinds.Keys, id => AddMonster(step, id)));

    static SpriteSheet InRows(Clip[] clips) => new(clips.SelectMany(clip => clip.Frames), UnitClips.Columns * Figure.Cell);

    static void AddPiece(StepContext step, SourceLine line)
    {
        if (Piece.ReadAll(line, 1) is not [var piece])
            throw line.Error("a line names one piece");

        bool isItem = int.TryParse(line[0], out int id);
        (Build Build, string Suffix)[] builds = piece.FollowsBuild ? [(Art.Build.Male, "_m"), (Art.Build.Female, "_f")]
            : [(Art.Build.Male, "")];
        foreach (var sheet in piece.Sheets)
        {
            foreach (var (build, suffix) in builds)
            {
                var clips = UnitClips.OfLayer(pose => Figure.PaintLayer(sheet, piece.Dyes, build, pose));
                step.Add($"Units/{(isItem ? "equip_" : "")}{line[0]}{suffix}{sheet.Suffix}.png", InRows(clips).Picture);
            }
        }
        foreach (var (build, suffix) in builds)
        {
            foreach (var (ending, sheet) in Busts.PaintSheets(piece, build))
                step.Add($"Units/bust_{line[0]}{suffix}{ending}.png", sheet);
        }
        if (isItem && piece.Layer == Layer.Head)
            step.AddItem(id, zoom => piece.Dyes.Apply(Likenesses.Of(line.Choose<Face>(1), zoom)));
        else if (isItem && piece.Layer == Layer.Hair)
            step.AddItem(id, zoom => Likenesses.OfHair(piece, zoom));
    }

    static void AddPerson(StepContext step, SourceLine line)
    {
        var figure = Figure.Read(line);
        if (int.TryParse(line[0], out int id))
        {
            step.AddSheet($"Units/npc_{id}", SpriteSheet.Trim(UnitClips.OfPerson(figure.Paint)));
            step.Add($"Units/unit_{id}.png", figure.Bust());
            foreach (var (mood, bust) in Busts.PaintPerson(line))
                step.Add($"Units/Quest/{id}_{(int)mood}.png", bust);
            return;
        }

        // A player's body. The descriptor of its poses serves every layer sheet too; the plain sheet shows it without a template.
        var poses = UnitClips.OfLayer(figure.Paint);
        step.AddSheet($"Units/{line[0]}_poses", InRows(poses), poses);
        step.AddSheet($"Units/{line[0]}", SpriteSheet.Trim(UnitClips.OfPerson(figure.Paint)));
    }

    static void AddMonster(StepContext step, int id)
    {
        step.AddSheet($"Units/mob_{id}", SpriteSheet.Trim(UnitClips.OfMonster(pose => Monster.Paint(id, pose))));
        var picture = Monster.Paint(id, default);
        var profile = Monster.Paint(id, new(Act.Stand, 0, Facing.Left));

        // A long animal is known by its side.
        if (profile.Extent.Width > picture.Extent.Width)
            picture = profile;
        step.Add($"Units/unit_{id}.png", picture.Framed(Math.Max(picture.Extent.Width, picture.Extent.Height) + 2));
    }
}
