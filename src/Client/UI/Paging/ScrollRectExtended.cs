namespace Orvane;

/// <summary>Brings a plain scroll view of several pages to rest on one.</summary>
[Unused]
public static class ScrollRectExtended
{
    const float SnapSeconds = 0.5f;

    /// <returns>Null without a view or without pages.</returns>
    public static Tween? Snap(this ScrollView? scrollRect, int totalPage, int targetPage)
    {
        if (!scrollRect.Exists() || totalPage <= 0)
            return null;
        Tween.StopAll(scrollRect);
        scrollRect.StopMovement();
        int axis = scrollRect.Horizontal ? 0 : 1;
        float target = totalPage == 1 ? 0 : Math.Clamp((float)targetPage / (totalPage - 1), 0, 1);
        return Tween.To(scrollRect.NormalizedPosition[axis], target, SnapSeconds,
            part => scrollRect.NormalizedPosition = scrollRect.NormalizedPosition.WithElement(axis, part)).On(scrollRect);
    }

    /// <summary>To the page that is nearest to a normalized position.</summary>
    public static Tween? Snap(this ScrollView? scrollRect, int totalPage, float currentNormalizedPos) =>
        scrollRect.Snap(totalPage, (int)MathF.Round(currentNormalizedPos * (totalPage - 1)));
}
