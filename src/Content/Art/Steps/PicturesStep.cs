namespace Orvane.Content.Art;

/// <summary>Paints what has no source but its painter: effects, particles, logos and the login's backdrop.</summary>
sealed class PicturesStep : IContentStep
{
    public static readonly Dictionary<string, Func<Canvas>> Pictures = Catalog.Named<Func<Canvas>>();

    public string Name => "pictures";

    public IEnumerable<string> Inputs => [];

    public void Build(StepContext step) => Parallel.Invoke(
        () => Parallel.ForEach(Pictures, picture => step.Add(picture.Key, picture.Value())),
        () => Parallel.ForEach(Effects.All.Keys, name => AddEffect(step, name)),
        // What Windows shows for the program.
        () => step.Add("Image/app_icon.ico", Ico.Encode(Logos.Icon(), Logos.Icon().Enlarged(8))));

    /// <summary>The sheet, and the template by which the tables name it.</summary>
    static void AddEffect(StepContext step, string name)
    {
        step.AddSheet($"FXs/{name}", SpriteSheet.Trim(Effects.Paint(name)));
        step.Add($"FXs/Prefabs/{name}.prefab", Effects.All[name].Describe($"FXs/{name}.txt"));
    }
}
