namespace Orvane.Engine;

public enum BarVisibility
{
    /// <summary>While there is something to scroll to.</summary>
    Auto,

    /// <summary>The same, but its room is kept meanwhile, so that what lies above the list stays in line with it.</summary>
    Always,

    Never,
}

// The scroll bars. A view makes its own when it first needs them, unless it was given some.
public partial class ScrollView
{
    const float BarThickness = 12, MinExcess = 1;

    public BarVisibility Bars { get; set; }

    public Scrollbar? VerticalBar { get; set => Connect(field = value, Y); }

    public Scrollbar? HorizontalBar { get; set => Connect(field = value, X); }

    /// <summary>The room at the right that the view's own bar takes from the content.</summary>
    protected float Gutter => Wants(Y) && !Horizontal && (VerticalBar?.Object.Parent ?? Object) == Object ? BarThickness : 0;

    void Connect(Scrollbar? bar, int axis) => bar?.Changed += part =>
    {
        StopMovement();
        MoveTo(Position.WithElement(axis, part * Range[axis]));
    };

    void RefreshBars()
    {
        if (Wants(Y))
            VerticalBar ??= MakeBar(Spot.Right, BarThickness, Length.Fill);
        if (Wants(X))
            HorizontalBar ??= MakeBar(Spot.Bottom, Length.Fill, BarThickness);
        Refresh(VerticalBar, Y);
        Refresh(HorizontalBar, X);
        ContentBox?.Gutter = Gutter;
    }

    Scrollbar MakeBar(Spot edge, Length width, Length height)
    {
        var bar = Template.Of("<Scrollbar />").Create<Scrollbar>(Object);
        var box = bar.Object.Box;
        box.At = edge;
        box.Width = width;
        box.Height = height;
        return bar;
    }

    bool Wants(int axis) =>
        Axes[axis] != 0 && Bars != BarVisibility.Never && (Bars == BarVisibility.Always || Excess(axis) > MinExcess);

    /// <summary>
    /// How much too long the content is without the bar. With the bar it is narrower, and so of another height: judged by
    /// that, a bar would keep itself needed, or come and go in every frame.
    /// </summary>
    float Excess(int axis) => axis == Y && ContentBox is { Gutter: > 0, FollowsWidth: true } box
        ? box.MeasureHeight(Rect.Width - box.Margin.Sum.X).Wanted + box.Margin.Sum.Y - Rect.Height
        : Range[axis];

    void Refresh(Scrollbar? bar, int axis)
    {
        if (!bar.Exists())
            return;
        bar.SetActive(Wants(axis) && Excess(axis) > MinExcess);
        bar.Value = Part(axis);
        bar.Portion = Rect.Size[axis] / Math.Max(Rect.Size[axis] + Range[axis], 1);
    }
}
