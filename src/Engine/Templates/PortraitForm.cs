/*
 * Pairs each portrait setting with an action that brings its landscape value back. Learn runs from
 * TemplateBuild once the plain values are applied, since WayBack may read a member's current value
 * as the landscape one. Turn then applies one side of every pair.
 */
namespace Orvane.Engine;

/// <summary>The attributes that an element has in two forms. The stage switches them whenever the window turns.</summary>
sealed class PortraitForm : Component
{
    readonly List<(TemplateSetting Portrait, Action Landscape)> pairs = [];
    bool isPortrait;

    public void Learn(List<TemplateSetting> settings)
    {
        isPortrait = !Object.Stage.IsLandscape;
        foreach (var portrait in settings.Where(setting => setting.IsPortrait))
        {
            if (WayBack(portrait, settings.FindLast(setting => !setting.IsPortrait && setting.Name == portrait.Name)) is { } back)
                pairs.Add((portrait, back));
            else
                portrait.Source.Report($"\"portrait.{portrait.Name}\" needs a \"{portrait.Name}\" beside it.");
        }

        // Waits until the loop has ended: a portrait value applied earlier could be read by
        // WayBack as the landscape value.
        if (isPortrait)
            pairs.ForEach(pair => pair.Portrait.Apply(Object));
    }

    Action? WayBack(TemplateSetting portrait, TemplateSetting? landscape)
    {
        if (landscape != null)
            return () => landscape.Apply(Object);
        if (portrait.Member is not { } member)
            return portrait.Name == "active" ? () => Object.SetActive(true) : null;
        if (Object.Find(portrait.Owner!) is not { } owner)
            return null;
        object? value = member.Get(owner);
        return () => member.Set(owner, value);
    }

    public void Turn()
    {
        // Unequal flags mean nothing has changed: with isPortrait false and IsLandscape true, the
        // landscape values already stand.
        if (isPortrait != Object.Stage.IsLandscape)
            return;
        isPortrait = !isPortrait;
        foreach (var (portrait, landscape) in pairs)
        {
            if (isPortrait)
                portrait.Apply(Object);
            else
                landscape();
        }
    }
}
