namespace Orvane;

/// <summary>Fades a label letter by letter towards the upper and lower edge of the scroll view that it lies in.</summary>
[Unused]
public sealed class TextGradientAlpha : Component
{
    /// <summary>Unless they are named, the label beside this and the nearest view around it.</summary>
    public Label? target;

    public ScrollView? scrollRect;

    /// <summary>From how far inside the view a letter begins to fade, in points.</summary>
    public float fadeLength = 24;

    protected override void OnActivate()
    {
        target ??= Get<Label>();
        target?.Block.OpacityByHeight = OpacityAt;
    }

    protected override void OnDeactivate() => target?.Block.OpacityByHeight = null;

    float OpacityAt(float height)
    {
        scrollRect ??= Object.GetInParents<ScrollView>();
        if (!scrollRect.Exists())
            return 1;
        var letter = target!.Object.ToWorld(new Vector2(0, target.Rect.Local.Y + height));
        float y = scrollRect.Object.ToLocal(letter).Y;
        var view = scrollRect.Rect.Local;
        return Math.Clamp(Math.Min(view.Top - y, y - view.Y) / fadeLength, 0, 1);
    }
}
