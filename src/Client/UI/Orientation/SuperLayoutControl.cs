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
        active = true;
        anchorMin = rect.AnchorMin;
        anchorMax = rect.AnchorMax;
        pivot = rect.Pivot;
        sizeDelta = rect.SizeDelta;
        anchoredPosition = rect.AnchoredPosition;
        rotation = rect.Object.Rotation;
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
