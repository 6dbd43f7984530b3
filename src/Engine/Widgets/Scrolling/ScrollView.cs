namespace Orvane.Engine;

public enum ScrollAxis { Vertical, Horizontal, Both }

/// <summary>
/// A window on a larger content, which drags, the wheel and bars move. In a template the content is its one child.
/// It is as large as the content where there is room, and gives way where there is none.
/// </summary>
public partial class ScrollView : Widget, IContent
{
    const int X = 0, Y = 1;
    const float MinLength = 48, RingLeeway = 6, FadeLength = 24;

    Clipper? clipper;
    Vector2 toldAt, toldRange;

    /// <summary>A click beside what it holds goes through to what lies behind, and it may shrink to nothing.</summary>
    public bool Hollow { get; set; }

    /// <summary>
    /// Told the <see cref="NormalizedPosition"/> once a frame while the content moves or grows, whoever did it.
    /// </summary>
    public Action<Vector2>? Changed { get; set; }

    /// <summary>Whether a row without a bar fades at an end that hides more.</summary>
    public bool Fades { get; set; } = true;

    public UIRect? Content
    {
        get;
        set
        {
            field = value;
            Adopt();
        }
    }

    public ScrollAxis Axis
    {
        get => Horizontal && Vertical ? ScrollAxis.Both : Horizontal ? ScrollAxis.Horizontal : ScrollAxis.Vertical;
        set
        {
            Horizontal = value != ScrollAxis.Vertical;
            Vertical = value != ScrollAxis.Horizontal;
            Adopt();
        }
    }

    /// <summary>
    /// Whether the player can move the content sideways just now; <see cref="Axis"/> also lays it out for that.
    /// </summary>
    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>How far the view is from the content's upper left corner, to the right and down.</summary>
    public Vector2 Position
    {
        get => Content == null ? default : new Vector2(Rect.Local.X - ContentArea.X, ContentArea.Top - Rect.Local.Top);
        set
        {
            goal = null;
            MoveTo(value);
        }
    }

    /// <summary>The largest <see cref="Position"/> that stays within the content.</summary>
    public Vector2 Range => Content == null ? default : Vector2.Max(ContentArea.Size - Rect.Size, Vector2.Zero);

    /// <summary>
    /// From (0, 0) with the lower left corner in view to (1, 1) with the upper right. Content that fits is at its top and left.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get => new(Part(X), 1 - Part(Y));
        set
        {
            Object.LayOutNow();
            Position = new Vector2(value.X, 1 - value.Y) * Range;
        }
    }

    /// <summary>The content in the view's units, with the margins that it asks for.</summary>
    Rect ContentArea => (Content!.Object.OwnBox?.Margin * -1 ?? default).Inside(
        new Rect(Content.Object.LocalPosition.XY + Content.Local.Min * Content.Object.LocalScale,
            Content.Size * Content.Object.LocalScale));

    /// <summary>How much of a row is pale at an end that hides more.</summary>
    protected float FadedEnd => Fades && Horizontal && !Vertical && Bars == BarVisibility.Never ? FadeLength : 0;

    /// <summary>Rings and lips of what lies at the edge keep their shape, except at an end that hides more.</summary>
    Edges Leeway
    {
        get
        {
            if (Horizontal && Vertical)
                return default;
            var hidden = new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);
            var most = new Vector2(RingLeeway);
            var before = Vector2.Clamp(most - Position * hidden, Vector2.Zero, most);
            var after = Vector2.Clamp(most - (Range - Position) * hidden, Vector2.Zero, most);
            return new(before.Y, after.X, after.Y, before.X);
        }
    }

    Box? ContentBox => Content?.Object.OwnBox is { SizesParent: true } box ? box : null;

    public void ScrollToTop() => JumpTo(new Vector2(0, 1));

    public void ScrollToBottom() => JumpTo(Vector2.Zero);

    /// <summary>Glides just far enough for something in the content to be wholly in view.</summary>
    public virtual void Reveal(UIRect target)
    {
        Object.LayOutNow();
        var view = Rect.Local;
        var world = target.World;
        var wanted = Engine.Rect.FromCorners(Object.ToLocal(world.Min), Object.ToLocal(world.Max))
            .Grow(new Vector2(Math.Max(RingLeeway, FadedEnd)));
        var way = new Vector2(
            Math.Min(Math.Max(wanted.Right - view.Right, 0), wanted.X - view.X),
            Math.Min(Math.Max(view.Y - wanted.Y, 0), view.Top - wanted.Top));
        GlideTo(Position + way);
    }

    public virtual Extent MeasureWidth() =>
        ContentBox is { } box ? GiveWay(box.MeasureWidth() + box.Margin.Sum.X, Horizontal) : 0;

    public virtual Extent MeasureHeight(float width)
    {
        if (ContentBox is not { } box)
            return 0;
        var height = box.MeasureHeight(Horizontal ? box.MeasureWidth().Wanted : width - box.Margin.Sum.X);
        return GiveWay(height.Wanted + box.Margin.Sum.Y, Vertical);
    }

    protected override void OnCreated()
    {
        clipper = Object.GetOrAdd<Clipper>();
        Content ??= Object.Children.ToArray().FirstOrDefault(child => child.OwnBox is { At: Spot.Flow })?.Rect;
        Adopt();
    }

    protected override void OnActivate() => Stage.Local<LayoutQueue>().Settled += AfterLayout;

    protected override void OnDeactivate()
    {
        if (Stage.IsRunning)
            Stage.Local<LayoutQueue>().Settled -= AfterLayout;
        IsDragging = false;
        StopMovement();
    }

    /// <summary>In every frame in which it is shown, once its size is known and before its listeners are told.</summary>
    protected virtual void OnLaidOut() { }

    protected Extent GiveWay(Extent content, bool scrolls) =>
        scrolls ? content with { Least = Hollow ? 0 : Math.Min(content.Wanted, MinLength) } : content;

    float Part(int axis) => Range[axis] > 0 ? Position[axis] / Range[axis] : 0;

    void JumpTo(Vector2 normalized)
    {
        StopMovement();
        NormalizedPosition = normalized;
    }

    void MoveTo(Vector2 position)
    {
        var way = position - Position;
        if (way != default)
            Content?.AnchoredPosition += new Vector2(-way.X, way.Y);
    }

    /// <summary>Hangs content that the layout cares for at the upper left, as long as it needs on the axes that scroll.</summary>
    void Adopt()
    {
        if (Content?.Object.OwnBox is not { IsPlaced: true } box)
            return;
        box.At = Spot.TopLeft;
        box.SizesParent = true;
        if (box.Width.Kind is LengthKind.Auto or LengthKind.Fill)
            box.Width = Horizontal ? Length.Auto : Length.Fill;
        if (box.Height.Kind is LengthKind.Auto or LengthKind.Fill)
            box.Height = Vertical ? Length.Auto : Length.Fill;
        Remeasure();
    }

    void AfterLayout()
    {
        if (Content?.Object.Exists() != true)
            return;
        OnLaidOut();
        RefreshBars();
        clipper!.Margin = Leeway;
        clipper.Fade = Vector2.Clamp(new Vector2(Position.X, Range.X - Position.X), Vector2.Zero, new Vector2(FadedEnd));
        if (Position == toldAt && Range == toldRange)
            return;
        toldAt = Position;
        toldRange = Range;
        Changed?.Invoke(NormalizedPosition);
    }
}
