namespace Orvane;

/// <summary>Keeps its object at a share of the parent's width and height, counted from the lower left.</summary>
[Unused]
public sealed class UIRelativePosition : Component
{
    public float relative_x = 0.5f, relative_y = 0.5f;

    public void Refresh()
    {
        if (Object.Parent is { HasRect: true } parent)
        {
            Object.Box.At = Spot.Center;
            Object.Box.Offset = parent.Rect.Size * new Vector2(relative_x - 0.5f, relative_y - 0.5f);
        }
    }

    protected override void OnLateFrame() => Refresh();
}
