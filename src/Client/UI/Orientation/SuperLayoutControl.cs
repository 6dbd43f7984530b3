namespace Orvane;

/// <summary>One placement of a rectangle, kept to be applied again. A new one is empty and is ignored.</summary>
public sealed class SuperLayoutControl()
{
    public bool active;
    public Vector2 anchorMin, anchorMax, pivot, sizeDelta, anchoredPosition;

    /// <summary>In the world, in degrees.</summary>
    public float rotation;

    /// <summary>Captures where the rectangle is now.</summary>
    public SuperLayoutControl(UIRect rect) : this()
    {
        (active, anchorMin, anchorMax, pivot) = (true, rect.AnchorMin, rect.AnchorMax, rect.Pivot);
        (sizeDelta, anchoredPosition, rotation) = (rect.SizeDelta, rect.AnchoredPosition, rect.Object.Rotation);
    }

    public void ApplyTo(UIRect rect)
    {
        if (!active)
            return;
        rect.Pivot = pivot;
        rect.Set(anchorMin, anchorMax, anchoredPosition, sizeDelta);
        rect.Object.Rotation = rotation;
    }
}
