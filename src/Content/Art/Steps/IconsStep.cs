/*
 * Turns each line of the icon list into an item's icon, if its first word is a number, or else
 * into a picture of that name, and the emoticon list into one balloon sheet. Paint reads a line
 * from left to right: name, drawing, dyes, then an optional mode with its argument.
 */
namespace Orvane.Content.Art;

/// <summary>Paints the icons and emoticons that <c>content/art</c> lists.</summary>
sealed class IconsStep : IContentStep
{
    const string Icons = "art/icons", Emoticons = "art/emoticons.txt";
    const float InBadge = 0.8f, InCorner = 0.62f, CornerOffset = 6;

    public string Name => "icons";

    public IEnumerable<string> Inputs => [Icons, Emoticons];

    public void Build(StepContext step)
    {
        step.ForEachLine(Icons, line =>
        {
            if (int.TryParse(line[0], out int item))
                step.AddItem(item, zoom => Paint(line, zoom));
            else
                step.Add(line[0] + ".png", Paint(line, 1));
        });
        var moods = SourceLine.Read(step.Source(Emoticons));
        step.AddSheet("Units/balloon", [.. moods.Select(line =>
            Balloons.Emoticon(line[0], line.Choose(1, Drawings.All, "drawing")))]);
    }

    static Canvas Paint(SourceLine line, float zoom)
    {
        var drawing = line.Choose(1, Drawings.All, "drawing");
        int next = 2, corner = (int)(CornerOffset * zoom);
        // Dyes.Read moves next past the dyes, so that next points at the mode word and next + 1 at
        // its argument.
        var dyes = Dyes.Read(line, ref next);
        Canvas Drawn(float size) => dyes.Apply(Drawings.Paint(drawing, size));
        Ramp Ground() => Palette.Find(line[next + 1]) ?? throw line.Error($"the palette has no ramp \"{line[next + 1]}\"");

        // A line that ends after its dyes gives null and so the plain drawing. Only that case and
        // "with" follow the zoom. For "size" the cast keeps fractions: half of Drawings.Size gives
        // 0.5, not 0.
        return line.Words.ElementAtOrDefault(next) switch
        {
            null => Drawn(zoom),
            "plate" => Drawings.OnPlate(Drawn(1), Ground()),
            "badge" => Drawings.InBadge(Drawn(InBadge), Ground()),
            "size" => Drawn(line.Integer(next + 1) / (float)Drawings.Size),
            "with" => Drawn(zoom)
                .Draw(Drawings.Paint(line.Choose(next + 1, Drawings.All, "drawing"), zoom * InCorner), corner, corner),
            var word => throw line.Error($"\"{word}\" is none of plate, badge, size and with"),
        };
    }
}
