using System.Drawing;

namespace Orvane.Content.Art;

/// <summary>Pictures for the painter's own eye: whole maps with their people, and contact sheets of everything else.</summary>
public static class Previews
{
    const int Tile = MapFile.TileSize, SheetWidth = 680, Zoom = 2;
    const uint SolidTint = 0x70ff0000, PlaceTint = 0x900040ff;

    /// <summary>What each job starts out in, as ids of the wardrobe.</summary>
    static readonly string[] Jobs =
    [
        "male 601 501 21000 10000", "male 603 502 21001 20011 10001 22001 23000", "female 602 505 21002 20012 10002",
        "female 601 504 21003 20013 10003", "female 604 508 21004 20014 10004", "male 605 503 21005 20015 10022 23001",
        "female 606 506 21006 20010 10021", "male 602 509 21000 10023 22000",
    ];

    public static void Write(ContentFolders folders, string target)
    {
        var step = new StepContext(folders);
        Directory.CreateDirectory(target);
        void Save(string name, Canvas picture) => File.WriteAllBytes(Path.Combine(target, name + ".png"), Png.Encode(picture));

        var people = SourceLine.Read(step.Source(FiguresStep.People)).ToDictionary(line => line[0], Figure.Read);
        foreach (var map in MapsStep.ReadAll(step))
        {
            var picture = new PaintedMap(map).Picture(Dwellers(map, people));
            Save($"map-{map.Id}", picture);
            Save($"map-{map.Id}-ways", MarkWays(picture, map));
        }

        var jobs = Dress(step);
        Save("jobs", Contact(from figure in jobs from facing in Enum.GetValues<Facing>() select figure.Paint(new(Act.Stand, 0, facing)), 3));
        foreach (var (index, figure) in jobs.Index())
            Save($"job-{index}", Contact(UnitClips.OfLayer(figure.Paint).SelectMany(clip => clip.Frames), Zoom, UnitClips.Columns * Figure.Cell));
        Save("people", Contact(people.Values.SelectMany(figure => new[] { figure.Paint(default), figure.Paint(new(Act.Stand, 0, Facing.Left)) }), 3));
        Save("monsters", Contact(Monster.Kinds.Keys.SelectMany(id => Frames(UnitClips.OfMonster(pose => Monster.Paint(id, pose)))), 1, 1400));
        Save("props", Contact(Prop.All.Values.Select(prop => prop.Picture).OrderBy(picture => picture.Height), 1, 1400));
        Save("effects", Contact(Effects.All.Keys.SelectMany(name => Frames(Effects.Paint(name))), 1, 1400));
        Save("drawings", Contact(Drawings.All.Keys.Select(name => Drawings.Paint(name)), 3));
    }

    static IEnumerable<Canvas> Frames(params Clip[] clips) => SpriteSheet.Trim(clips).SelectMany(clip => clip.Frames);

    static List<Figure> Dress(StepContext step)
    {
        var wardrobe = SourceLine.Read(step.Source(FiguresStep.Wardrobe)).ToDictionary(line => line[0], line => string.Join(' ', line.Words[1..]));
        return [.. Jobs.Select(job => Figure.Parse(string.Join(' ', job.Split(' ').Select(word => wardrobe.GetValueOrDefault(word, word)))))];
    }

    static IEnumerable<(Canvas, Point)> Dwellers(MapSource map, Dictionary<string, Figure> people)
    {
        foreach (var place in map.Places)
        {
            var middle = new Point((place.Tiles.Left + place.Tiles.Right) * Tile / 2, (place.Tiles.Top + place.Tiles.Bottom) * Tile / 2);
            if (place.NumberAfter(Place.PersonPrefix) is { } person)
                yield return (people[person.ToString()].Paint(default), middle);
            if (place.NumberAfter(Place.SpawnPrefix) is { } monster)
                yield return (Monster.Paint(monster, new(Act.Stand, 0, Facing.Left)), middle);
        }
    }

    static Canvas MarkWays(Canvas picture, MapSource map)
    {
        foreach (var tile in MapSource.TilesOf(new(0, 0, map.Width, map.Height)).Where(tile => !map.IsWalkable(tile)))
            picture.Glaze(Shapes.Rect(tile.X * Tile, tile.Y * Tile, Tile, Tile), SolidTint);
        foreach (var area in map.Places.Select(place => place.Tiles))
            picture.Glaze(Shapes.Rect(area.X * Tile + 4, area.Y * Tile + 4, area.Width * Tile - 8, area.Height * Tile - 8), PlaceTint);
        return picture;
    }

    static Canvas Contact(IEnumerable<Canvas> pictures, int zoom, int width = SheetWidth)
    {
        var sheet = new SpriteSheet(pictures, width).Picture;
        var ground = new Canvas(sheet.Width, sheet.Height);
        Array.Fill(ground.Pixels, Palette.Leaf[4]);
        return ground.Draw(sheet).Enlarged(zoom);
    }
}
