namespace Orvane;

/// <summary>
/// Sizes a frame around a child that code resizes, keeping the margins that the child had. A frame around laid-out content needs
/// none of this: a box with padding fits by itself.
/// </summary>
[Unused]
public sealed partial class ContentSizeFitterExtended : Component
{
    /// <summary>An axis without a target is left alone.</summary>
    public ContentData horizontalData, verticalData;

    /// <summary>Takes the targets' present sizes and margins as those to keep.</summary>
    public void SetTarget()
    {
        horizontalData.SetOffset(Rect);
        verticalData.SetOffset(Rect);
    }

    public void Refresh()
    {
        SetLayoutHorizontal();
        SetLayoutVertical();
    }

    public void SetLayoutHorizontal()
    {
        if (horizontalData.HasChanged)
            Rect.Width = Math.Max(Around(horizontalData).X, Get<Box>()?.MinWidth ?? 0);
    }

    public void SetLayoutVertical()
    {
        if (verticalData.HasChanged)
            Rect.Height = Math.Max(Around(verticalData).Y, Get<Box>()?.MinHeight ?? 0);
    }

    protected override void OnLateFrame() => Refresh();

    // The margins were measured in the window's pixels.
    Vector2 Around(ContentData data) => data.target!.Size + (data.offsetMin + data.offsetMax) / Object.Scale;
}
