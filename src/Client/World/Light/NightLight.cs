namespace Orvane;

/// <summary>
/// The lights of a piece of scenery. The sheet "NAME.txt" has them if there is a template "NAME_night.xml" with this at its root
/// and a <see cref="Halo"/> for each pool of light.
/// </summary>
public sealed class NightLight : Component
{
    /// <summary>The sheet of the lit windows, which fade in over the picture as it gets dark.</summary>
    public string? panes;

    SpriteRenderer? lit;

    public static Template? TemplateFor(string sheetName)
    {
        string file = Path.GetFileNameWithoutExtension(sheetName) + "_night.xml";
        return Assets.Contains(file) ? Assets.Load<Template>(file) : null;
    }

    protected override void OnFirstActivate()
    {
        if (panes != null && Object.Parent?.Get<SpriteRenderer>() is { } picture)
            lit =
                Object.Add(
                    new SpriteRenderer { Sprite = ResourceSprite.Load(panes).sprite, SortingOrder = picture.SortingOrder });
        Enabled = lit != null;
        OnFrame();
    }

    protected override void OnFrame() => lit?.Alpha = DayNightCycle.Get()?.Darkness ?? 0;
}
