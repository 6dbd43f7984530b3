namespace Orvane.Content.Art;

/// <summary>Hands pictures and sheets to the builder.</summary>
static class ArtOutput
{
    public static void Add(this StepContext step, string path, Canvas picture) => step.Add(path, Png.Encode(picture));

    /// <summary>Adds a picture and its descriptor.</summary>
    /// <param name="path">Without an extension.</param>
    public static void AddSheet(this StepContext step, string path, params Clip[] clips) =>
        step.AddSheet(path, new SpriteSheet(clips.SelectMany(clip => clip.Frames)), clips);

    public static void AddSheet(this StepContext step, string path, SpriteSheet sheet, Clip[] clips)
    {
        step.Add(path + ".png", sheet.Picture);
        step.Add(path + ".txt", sheet.Describe(Path.GetFileName(path) + ".png", clips).ToJson());
    }

    /// <summary>Works on the lines of a folder's lists side by side; a faulty one is reported and stops no other.</summary>
    public static void ForEachLine(this StepContext step, string folder, Action<SourceLine> work) =>
        Parallel.ForEach(step.Sources(folder, ".txt").SelectMany(SourceLine.Read), line => step.ForEach([line], work));

    /// <summary>An item's icon, and the smaller picture of it on the ground.</summary>
    public static void AddItem(this StepContext step, int id, Func<float, Canvas> paintAtZoom)
    {
        const float OnTheGround = 0.7f;
        step.Add($"Items/item_{id}.png", paintAtZoom(1));
        step.Add($"Items/item_{id}_D.png", paintAtZoom(OnTheGround));
    }
}
