namespace Orvane;

/// <summary>
/// Keeps its object at a share of the parent's size that code may change. A template just says <c>width="50%"</c>.
/// </summary>
[Unused]
public sealed class UIRelativeSize : Component
{
    public float relative_w = 1, relative_h = 1;

    public void Refresh()
    {
        if (Object.Parent is { HasRect: true } parent)
        {
            Object.Box.Width = parent.Rect.Width * relative_w;
            Object.Box.Height = parent.Rect.Height * relative_h;
        }
    }

    protected override void OnLateFrame() => Refresh();
}
