/*
 * Paints wardrobe pieces, people and monsters, each kind on its own parallel branch, into pictures
 * and sheet descriptors. A pose painter goes to UnitClips, which calls it for the frames of the
 * named actions; the resulting clips are laid out in untrimmed rows or trimmed. Layers that dress
 * a player stay untrimmed, because one descriptor, made with the player's body, serves them all
 * and their cells must coincide. The branches share only the StepContext, which accepts files from
 * several threads and reports a path that is added twice.
 */
namespace Orvane.Content.Art;

/// <summary>Paints the layers that players are dressed in, the people of the world and the monsters.</summary>
sealed class FiguresStep : IContentStep
{
    public const string People = "art/people";

    const string Wardrobe = "art/wardrobe", Gestures = "_gestures";

    public string Name => "figures";

    public IEnumerable<string> Inputs => [Wardrobe, People];

    public void Build(StepContext step) => Parallel.Invoke(
        () => step.ForEachLine(Wardrobe, line => AddPiece(step, line)),
        () => step.ForEachLine(People, line => AddPerson(step, line)),
        () => Parallel.ForEach(Monster.Kinds.Keys, id => AddMonster(step, id)),
        () => step.AddSheet("Units/gesture_marks", SpriteSheet.Trim(UnitClips.OfGestures(GestureMarks.Paint))));

    /// <summary>
    /// The width holds the frames of all acts in one direction, so each direction fills one row:
    /// with 20 frames to a direction, the 21st opens the second row.
    /// </summary>
    static SpriteSheet InRows(Clip[] clips) => new(clips.SelectMany(clip => clip.Frames), UnitClips.Columns * Figure.Cell);

    /// <summary>The sheet of somebody's gestures; all have the same layout. A leap must not take a high hat out of its cell.</summary>
    static SpriteSheet Uncut(SourceLine line, Clip[] gestures)
    {
        var frames = gestures.SelectMany(clip => clip.Frames).ToArray();
        // All gesture sheets share one layout of whole cells, so a drawing that runs over its cell
        // is reported against its source line.
        return Array.Exists(frames, frame => frame.IsCutOff) ? throw line.Error("a gesture does not fit into its cell")
            : new SpriteSheet(frames);
    }

    static void AddPiece(StepContext step, SourceLine line)
    {
        if (Piece.ReadAll(line, 1) is not [var piece])
            throw line.Error("a line names one piece");

        // A numeric first word marks an item. Item 1201 with a piece that follows the build gives
        // names that begin with Units/equip_1201_m and Units/equip_1201_f; a line named by a word
        // goes without "equip_".
        bool isItem = int.TryParse(line[0], out int id);
        (Build Build, string Suffix)[] builds = piece.FollowsBuild ? [(Art.Build.Male, "_m"), (Art.Build.Female, "_f")]
            : [(Art.Build.Male, "")];
        foreach (var sheet in piece.Sheets)
        {
            foreach (var (build, suffix) in builds)
            {
                string name = $"Units/{(isItem ? "equip_" : "")}{line[0]}{suffix}{sheet.Suffix}";
                Canvas Paint(Pose pose) => Figure.PaintLayer(sheet, piece.Dyes, build, pose);
                step.Add($"{name}.png", InRows(UnitClips.OfLayer(Paint)).Picture);
                // Whoever makes a gesture has put shield and weapon away.
                if (sheet.Layer < Layer.Shield)
                    step.Add($"{name}{Gestures}.png", Uncut(line, UnitClips.OfGestures(Paint)).Picture);
            }
        }
        foreach (var (build, suffix) in builds)
        {
            foreach (var (ending, sheet) in Busts.PaintSheets(piece, build))
                step.Add($"Units/bust_{line[0]}{suffix}{ending}.png", sheet);
        }
        // Only head and hair items get an icon here. For a head, the second word of the line must
        // name a Face.
        if (isItem && piece.Layer == Layer.Head)
            step.AddItem(id, zoom => piece.Dyes.Apply(Likenesses.Of(line.Choose<Face>(1), zoom)));
        else if (isItem && piece.Layer == Layer.Hair)
            step.AddItem(id, zoom => Likenesses.OfHair(piece, zoom));
    }

    static void AddPerson(StepContext step, SourceLine line)
    {
        var figure = Figure.Read(line);
        // A number means somebody who wears no layers: a trimmed sheet, a bust for each mood, and
        // the head of the calm bust as the unit picture.
        if (int.TryParse(line[0], out int id))
        {
            step.AddSheet($"Units/npc_{id}", SpriteSheet.Trim(UnitClips.OfPerson(figure.Paint)));
            foreach (var (mood, bust) in Busts.PaintPerson(line))
            {
                step.Add($"Units/Quest/{id}_{(int)mood}.png", bust);
                if (mood == Mood.Calm)
                    step.Add($"Units/unit_{id}.png", bust.Cropped(Busts.Head));
            }
            return;
        }

        // A player's body. The descriptor of its poses serves every layer sheet too; the plain sheet shows it without a template.
        var poses = UnitClips.OfLayer(figure.Paint);
        step.AddSheet($"Units/{line[0]}_poses", InRows(poses), poses);
        step.AddSheet($"Units/{line[0]}", SpriteSheet.Trim(UnitClips.OfPerson(figure.Paint)));
        var gestures = UnitClips.OfGestures(figure.Paint);
        step.AddSheet($"Units/{line[0]}{Gestures}", Uncut(line, gestures), gestures);
    }

    static void AddMonster(StepContext step, int id)
    {
        step.AddSheet($"Units/mob_{id}", SpriteSheet.Trim(UnitClips.OfMonster(pose => Monster.Paint(id, pose))));
        var picture = Monster.Paint(id, default);
        var profile = Monster.Paint(id, new(Act.Stand, 0, Facing.Left));

        // A long animal is known by its side.
        if (profile.Extent.Width > picture.Extent.Width)
            picture = profile;
        // The longer side sets the frame: an animal 60 wide and 40 high asks for 60.
        step.Add($"Units/unit_{id}.png", picture.Framed(Math.Max(picture.Extent.Width, picture.Extent.Height)));
    }
}
