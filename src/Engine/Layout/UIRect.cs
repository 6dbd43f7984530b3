namespace Orvane.Engine;

/// <summary>
/// The rectangle of a UI object. Its anchors mark a part of the parent's rectangle, as fractions; it is
/// <see cref="SizeDelta"/> larger than that part, and its pivot, the object's origin, lies <see cref="AnchoredPosition"/> off it.
/// </summary>
public sealed class UIRect
{
    static readonly Vector2 Middle = new(0.5f);

    Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, anchoredPosition, sizeDelta, size;

    internal UIRect(SceneObject owner)
    {
        Object = owner;
        FollowPosition();
    }

    public SceneObject Object { get; }

    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            Change(ref pivot, value);
            ResolveChildren();
        }
    }

    public Vector2 AnchoredPosition { get => anchoredPosition; set => Change(ref anchoredPosition, value); }

    public Vector2 SizeDelta { get => sizeDelta; set => Change(ref sizeDelta, value); }

    /// <summary>The size as it comes out; setting it keeps the anchors.</summary>
    public Vector2 Size { get => size; set => SizeDelta = value - Anchored.Size; }

    public float Width { get => size.X; set => Size = size with { X = value }; }

    public float Height { get => size.Y; set => Size = size with { Y = value }; }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin { get => anchoredPosition - sizeDelta * pivot; set => SetOffsets(value, OffsetMax); }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax { get => OffsetMin + sizeDelta; set => SetOffsets(OffsetMin, value); }

    /// <summary>In the object's own coordinates.</summary>
    public Rect Local => new(-pivot * size, size);

    public Rect World => Local.Transform(Object.LocalToWorld);

    /// <summary>The part of the parent's rectangle between the anchors, in the parent's coordinates.</summary>
    Rect Anchored
    {
        get
        {
            var outer = Object.Parent is { HasRect: true } parent ? parent.Rect.Local : default;
            return new Rect(outer.Min + outer.Size * anchorMin, outer.Size * (anchorMax - anchorMin));
        }
    }

    public bool Contains(Vector2 worldPoint) =>
        Object.LocalToWorld.GetDeterminant() != 0 && Local.Contains(Object.ToLocal(worldPoint));

    /// <summary>Sets all that places the rectangle in one go, so that its size changes at most once.</summary>
    public void Set(Vector2 anchorMin, Vector2 anchorMax, Vector2 anchoredPosition, Vector2 sizeDelta)
    {
        this.anchorMin = anchorMin;
        this.anchorMax = anchorMax;
        this.anchoredPosition = anchoredPosition;
        this.sizeDelta = sizeDelta;
        Resolve();
    }

    public void SetOffsets(Vector2 min, Vector2 max) => Set(anchorMin, anchorMax, min + (max - min) * pivot, max - min);

    /// <summary>Covers the parent, whatever its size.</summary>
    public void Stretch() => Set(Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);

    internal void FollowPosition() => anchoredPosition = Object.LocalPosition.XY - Anchored.Min - Anchored.Size * pivot;

    internal void Resolve()
    {
        var anchored = Anchored;
        Object.Place(new Vector3(anchored.Min + anchored.Size * pivot + anchoredPosition, Object.LocalPosition.Z));
        if (size == anchored.Size + sizeDelta)
            return;
        size = anchored.Size + sizeDelta;
        ResolveChildren();
        Object.Tell(Hook.OnSizeChanged);
    }

    void Change(ref Vector2 part, Vector2 value)
    {
        part = value;
        Resolve();
    }

    void ResolveChildren()
    {
        for (int i = 0; i < Object.Children.Length; i++)
        {
            if (Object.Children[i] is not { HasRect: true } child)
                continue;
            child.Rect.Resolve();
            child.OwnBox?.ParentResized();
        }
    }
}
