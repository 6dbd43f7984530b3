namespace Orvane.Engine;

/// <summary>
/// The layout of a UI object: how large it is, where it goes in its parent, and how it places its own children.
/// Rows, columns and grids own the rectangles of their children. Anything else is only put in place, and code may move it after.
/// </summary>
public partial class Box : Component
{
    const int Horizontal = 0, Vertical = 1;

    bool isStale = true, isQueued;

    public Length Width { get; set => Replace(ref field, value); }

    public Length Height { get; set => Replace(ref field, value); }

    public float MinWidth { get; set => Replace(ref field, value); }

    public float MinHeight { get; set => Replace(ref field, value); }

    public Length MaxWidth { get; set => Replace(ref field, value); }

    public Length MaxHeight { get; set => Replace(ref field, value); }

    /// <summary>Width divided by height, for a box whose height is not given; 0 for none.</summary>
    public float Ratio { get; set => Replace(ref field, value); }

    /// <summary>Room kept free around the box; a negative margin reaches out.</summary>
    public Edges Margin { get; set => Replace(ref field, value); }

    /// <summary>Takes the box out of the flow and pins it to a place of its parent, whose padding then does not count.</summary>
    public Spot At { get; set => Replace(ref field, value); }

    /// <summary>In a flow, a box comes after all those with a smaller number. Otherwise they follow each other as children do.</summary>
    public int Order { get; set => Replace(ref field, value); }

    /// <summary>Moves a box that is pinned or stacked; y points up.</summary>
    public Vector2 Offset { get; set => Replace(ref field, value); }

    /// <summary>Overrides the parent's <see cref="Cross"/> for this box.</summary>
    public Align Self { get; set => Replace(ref field, value); }

    public Flow Flow { get; set => Rearrange(ref field, value); }

    public Edges Padding { get; set => Rearrange(ref field, value); }

    public float Gap { get; set => Rearrange(ref field, value); }

    /// <summary>Along the flow.</summary>
    public Align Align { get; set => Rearrange(ref field, value); }

    /// <summary>Across the flow.</summary>
    public Align Cross { get; set => Rearrange(ref field, value); }

    /// <summary>Of a grid; 0 for as many cells as fit.</summary>
    public int Columns { get; set => Rearrange(ref field, value); }

    /// <summary>Of a grid. Without a width the columns share the room; without a height a line is as high as it needs.</summary>
    public Vector2 Cell { get; set => Rearrange(ref field, value); }

    /// <summary>False for a box that code made and told nothing about its place: its rectangle is left as it is.</summary>
    internal bool IsPlaced { get; set; }

    /// <summary>The parent measures this box although it is pinned, as a scroll view does its content.</summary>
    internal bool SizesParent { get; set; }

    Box? Outer => Object.Parent?.OwnBox;

    /// <summary>The parent's flow owns the rectangle.</summary>
    bool IsDriven => At == Spot.Flow && Outer is { Flow: not Flow.Stack };

    /// <summary>Says that the content needs another size. The layout follows before the next picture.</summary>
    public void Invalidate()
    {
        widthExtent = null;
        measuredAt = float.NaN;
        Schedule();
        bool keepsItsSize = Width.Kind == LengthKind.Points && Height.Kind == LengthKind.Points;
        if (Object is { ActiveSelf: true } && !keepsItsSize && (At == Spot.Flow || SizesParent))
            Outer?.Invalidate();
    }

    internal void ParentResized()
    {
        if (IsPlaced && !IsDriven)
            Schedule();
    }

    /// <summary>
    /// Called by the queue. What is hidden waits until it is shown; a stale parent goes first, as it may resize this box.
    /// </summary>
    internal void TakeTurn()
    {
        isQueued = false;
        if (!IsDestroyed && Object.ActiveInTree)
            LayOutFromTop();
    }

    internal void LayOut()
    {
        if (!isStale)
            return;
        if (IsPlaced && !IsDriven)
            FitFreely();
        isStale = false;
        Arrange();
    }

    protected override void OnCreated()
    {
        Object.OwnBox = this;
        _ = Rect;
        Reposition();
    }

    protected override void OnActivate()
    {
        if (isStale)
            Schedule();
    }

    protected override void OnDestroyed() => Object.OwnBox = null;

    protected override void OnChildrenChanged() => Invalidate();

    protected override void OnParentChanged() => Reposition();

    protected override void OnSizeChanged()
    {
        // A size that code gave to a child of a flow would be lost at the next layout, so it becomes the box's own.
        if (drivenSize is { } given && IsDriven && Rect.AnchorMin == Rect.AnchorMax)
        {
            var size = Rect.Size;
            if (size.X != given.X)
                Width = size.X;
            if (size.Y != given.Y)
                Height = size.Y;
        }

        Schedule();
    }

    void LayOutFromTop()
    {
        if (!isStale)
            return;
        Outer?.LayOutFromTop();
        LayOut();
    }

    void Schedule()
    {
        isStale = true;
        if (isQueued || !IsActive)
            return;
        isQueued = true;
        Stage.Local<LayoutQueue>().Add(this);
    }

    void Reposition()
    {
        if (Object?.OwnBox != this)
            return;
        if (IsPlaced && !IsDriven)
            Pin();
        else if (IsDriven && drivenSize == null)
            Rect.Size = new Vector2(Width.In(float.NaN) ?? Rect.Width, Height.In(float.NaN) ?? Rect.Height);
        Invalidate();
        Outer?.Invalidate();
    }

    void Replace<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        IsPlaced = true;
        Reposition();
    }

    void Rearrange<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        if (Object?.OwnBox != this)
            return;
        Invalidate();
        foreach (var child in Object.Children)
            child.OwnBox?.Reposition();
    }
}
