/*
 * Builds the maps in two stages. All sources are read and checked first, because the checks of one
 * map look at the others too; any error ends the step before something is painted. Then the props
 * go into one shared sheet, the maps are painted in parallel, and one table lists the ways, people
 * and places of every map.
 */
using System.Xml.Linq;

namespace Orvane.Content.Art;

/// <summary>
/// Turns <c>content/maps</c> into map files, tile sheets, minimaps, the sheet of props and the table of ways between maps.
/// </summary>
sealed class MapsStep : IContentStep
{
    const string Folder = "maps", PropSheet = "props.png";

    public string Name => "maps";

    public IEnumerable<string> Inputs => [Folder];

    public static List<MapSource> ReadAll(StepContext step)
    {
        List<MapSource> maps = [];
        // A file that raises a DataException is left out of the list and its message kept, so one
        // run reports the errors of all files.
        step.ForEach(step.Sources(Folder, ".txt"), file => maps.Add(new(file.Name, file.ReadText())));
        return maps;
    }

    public void Build(StepContext step)
    {
        var maps = ReadAll(step);
        // With a map missing from the list, checks that look across maps could blame sound ones.
        if (step.Errors.Count > 0)
            return;
        foreach (string problem in maps.SelectMany(map => MapChecks.Problems(map, maps)))
            step.Error(problem);
        if (step.Errors.Count > 0)
            return;

        AddProps(step);
        Parallel.ForEach(maps, source =>
        {
            var map = new PaintedMap(source);
            var (file, sheet) = map.Cut();
            step.Add($"Maps/{source.Id}.bytes", file.ToBytes());
            step.Add($"Maps/{source.Id}.png", sheet);
            var picture = map.Picture();
            step.Add($"Maps/{source.Id}_m.png", PaintedMap.Minimap(picture));
            step.Add($"Maps/{source.Id}_b.png", map.Banner(picture));
        });
        step.Add("Commons/MapNavigations.xml", new XElement("MapNavigations", maps.Select(Ways)).ToString());
    }

    // All props share one picture, so that a whole town is drawn from one texture.
    static void AddProps(StepContext step)
    {
        var standing = Prop.All.Values.Where(prop => !prop.IsFlat).ToList();
        // AsOrdered keeps the frames in the order of the props although they are gathered in
        // parallel. The sort by height below is stable, so frames of equal height keep that order
        // as well.
        var frames = standing.AsParallel().AsOrdered().SelectMany(prop => prop.Clip.Frames).ToList();
        var sheet = new SpriteSheet(frames.OrderByDescending(frame => frame.Height));
        step.Add("Units/" + PropSheet, sheet.Picture);
        foreach (var prop in standing)
            step.Add("Units/" + prop.FileName, sheet.Describe(PropSheet, [prop.Clip]).ToJson());
        Parallel.ForEach(standing, prop => AddNightLook(step, prop));
    }

    static void AddNightLook(StepContext step, Prop prop)
    {
        if (NightLook.Of(prop) is not { } night)
            return;
        string name = "Units/" + Path.GetFileNameWithoutExtension(prop.FileName);
        step.Add(name + "_night.xml", night.Markup(name + "_lit.txt"));
        // The lit sheet keeps the name and delay of the prop's clip but has the panes as its
        // single frame.
        if (night.Panes is { } panes)
            step.AddSheet(name + "_lit", SpriteSheet.Trim(prop.Clip with { Frames = [panes] }));
    }

    /// <summary>
    /// Several warp places of one name give a single "To", while "Object" lists every place, warps
    /// and people included. Positions are in pixels, tile 3 becoming 3 * TileSize; mWidth and
    /// mHeight stay in tiles.
    /// </summary>
    static XElement Ways(MapSource map) => new("Map", new XAttribute("ID", map.Id),
        from place in map.Places.DistinctBy(place => place.Name)
        let target = place.NumberAfter(PlaceNames.WarpPrefix)
        where target != null
        select new XElement("To", new XAttribute("MapID", target), place.Name),
        from place in map.Places
        let person = place.NumberAfter(PlaceNames.PersonPrefix)
        where person != null
        select new XElement("NPC", new XAttribute("ID", person)),
        from place in map.Places
        select new XElement("Object", new XAttribute("Name", place.Name),
            new XAttribute("PosX", place.Tiles.X * MapFile.TileSize), new XAttribute("PosY", place.Tiles.Y * MapFile.TileSize)),
        new XElement("mWidth", map.Width),
        new XElement("mHeight", map.Height));
}
