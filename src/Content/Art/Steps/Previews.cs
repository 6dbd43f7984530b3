/*
 * Writes one PNG per subject into a target folder, straight to disk and outside the build's steps
 * and packs. Each subject is painted by the same painters that the steps use, then laid out by
 * Contact on one sheet; maps instead get their own picture with marks from Ways. The contexts
 * serve only to find and read sources.
 */
namespace Orvane.Content.Art;

/// <summary>
/// What only the painter needs to see, and the game never shows: where a map is solid, and every frame of a kind side by side.
/// For anything as a player sees it there is <c>./play look</c>.
/// </summary>
static class Previews
{
    const int Tile = MapFile.TileSize, SheetWidth = 1400;
    const uint SolidTint = 0x70ff0000, PlaceTint = 0x900040ff;

    public static void Write(ContentFolders folders, string target)
    {
        Directory.CreateDirectory(target);
        void Save(string name, Canvas picture) => File.WriteAllBytes(Path.Combine(target, name + ".png"), Png.Encode(picture));

        var context = new StepContext(folders);
        // People of the world have names that begin with a digit; the players' bodies are passed
        // over, as FiguresStep makes no busts for them either.
        Save("busts", Contact(context.Sources(FiguresStep.People, ".txt").SelectMany(SourceLine.Read)
            .Where(line => char.IsDigit(line[0][0])).SelectMany(Busts.PaintPerson).Select(bust => bust.Picture.Enlarged(2))));
        foreach (var map in MapsStep.ReadAll(new StepContext(folders)))
            Save($"ways-{map.Id}", Ways(map));
        Save("props", Contact(Prop.All.Values.Select(prop => prop.Picture).OrderBy(picture => picture.Height)));
        Save("monsters", Contact(Monster.Kinds.Keys.SelectMany(id =>
            Frames(UnitClips.OfMonster(pose => Monster.Paint(id, pose))))));
        Save("pets", Contact(PetLook.All.Values.SelectMany(look =>
            Frames(UnitClips.OfPet(look.Paint, look.Hovers, look.Fights)))));
        Save("effects", Contact(Effects.All.Keys.SelectMany(name => Frames(Effects.Paint(name)))));
        Save("drawings", Contact(Drawings.All.Keys.Select(name => Drawings.Paint(name).Enlarged(2))));
    }

    /// <summary>
    /// The clips of one creature are trimmed together, as they are for its sheet in the game.
    /// </summary>
    static IEnumerable<Canvas> Frames(params Clip[] clips) => SpriteSheet.Trim(clips).SelectMany(clip => clip.Frames);

    static Canvas Ways(MapSource map)
    {
        var picture = new PaintedMap(map).Picture();
        foreach (var tile in MapSource.TilesOf(new(0, 0, map.Width, map.Height)).Where(tile => !map.IsWalkable(tile)))
            picture.Glaze(Shapes.Rect(tile.X * Tile, tile.Y * Tile, Tile, Tile), SolidTint);
        // Each place is drawn 4 pixels in from its edges, hence 8 less in width and height, so
        // that places side by side stay apart.
        foreach (var area in map.Places.Select(place => place.Tiles))
            picture.Glaze(Shapes.Rect(area.X * Tile + 4, area.Y * Tile + 4, area.Width * Tile - 8, area.Height * Tile - 8),
                PlaceTint);
        return picture;
    }

    static Canvas Contact(IEnumerable<Canvas> pictures)
    {
        var sheet = new SpriteSheet(pictures, SheetWidth).Picture;
        // The sheet is drawn over a filled ground of its own size, so that transparent parts show
        // one even colour.
        var ground = new Canvas(sheet.Width, sheet.Height);
        Array.Fill(ground.Pixels, Palette.Leaf[4]);
        return ground.Draw(sheet);
    }
}
