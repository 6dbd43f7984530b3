namespace Orvane;

/// <summary>Fades the label beside it as it leaves the scroll view that it lies in.</summary>
public sealed class TextGradientAlpha : Component
{
    ScrollView? scrollRect;

    protected override void OnLateFrame()
    {
        scrollRect ??= Object.GetInParents<ScrollView>();
        if (scrollRect == null || Get<Label>() is not { } target)
            return;
        var own = Rect.World;
        var view = scrollRect.Rect.World;
        var inside = Math.Min(own.Top, view.Top) - Math.Max(own.Y, view.Y);
        var most = Math.Min(own.Height, view.Height);
        target.Alpha = most > 0 ? Math.Clamp(inside / most, 0, 1) : 1;
    }
}
