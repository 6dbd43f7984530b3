namespace Orvane;

/// <summary>
/// Pages side by side, each as wide as the view, above a row of dots. In a template its children are the pages.
/// </summary>
public sealed class UIPageView : ScrollView
{
    /// <summary>Told at the start and whenever the view settles on a page, also on the same one.</summary>
    public OnSelected? onSelected;

    /// <summary>The height below the pages in which the dots lie.</summary>
    public float dotsRoom = 24;

    /// <summary>A ground for the dots, where they lie over the world.</summary>
    public Skin? dotsSkin;

    readonly SceneObject strip = null!;
    readonly PageDots dots = null!;

    int current;
    float pageWidth;

    public delegate void OnSelected(int selected);

    /// <summary>The pages that are not hidden.</summary>
    public List<SceneObject> activePages => [.. strip.Children.ToArray().Where(page => page.ActiveSelf)];

    public int selected
    {
        get => current;
        set
        {
            if (value != current)
                SnapTo(value);
        }
    }

    public void AddGraphic(SceneObject page)
    {
        page.SetParent(strip);
        Refresh();
    }

    /// <summary>Takes note of pages that were shown or hidden.</summary>
    public void Refresh()
    {
        FitPages();
        UpdateScrollSnap();
    }

    public void GoPrev() => Step(-1);

    public void GoNext() => Step(1);

    public void RefreshCircles()
    {
        dots.SetActive(activePages.Count > 1);
        dots.Show(activePages.Count, current);
    }

    public void UpdateScrollSnap() => SnapTo(current);

    /// <summary>The keyboard has gone to something on a page.</summary>
    public override void Reveal(UIRect target)
    {
        if (activePages.FindIndex(target.Object.IsWithin) is >= 0 and var page)
            selected = page;
    }

    public override Extent MeasureWidth() => 0;

    /// <summary>A press does not hold a page up half way; only a drag does.</summary>
    public override void OnPotentialDrag(PointerEvent pointer) { }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        if (IsDragging)
            StopMovement();
    }

    /// <summary>The nearest page wins, and a fling goes one further.</summary>
    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        int nearest = Math.Clamp((int)MathF.Round(Position.X / Math.Max(pageWidth, 1)), 0, Math.Max(activePages.Count - 1, 0));
        SnapTo(nearest - (Math.Abs(Velocity.X) > Snapping.FlingSpeed ? Math.Sign(Velocity.X) : 0));
    }

    public override bool OnWheel(PointerEvent pointer) => !IsDragging && Get<Dial>()!.Turn(pointer.Scroll);

    public override void OnPageKey(Key key) => Step(Dial.StepsOf(key, page: 1, activePages.Count));

    protected override void OnCreated()
    {
        const float DotSize = 8;
        base.OnCreated();
        strip.Box.Padding = new Edges(0, 0, dotsRoom, 0);
        float gap = (dotsRoom - DotSize) / 2;
        if (dotsSkin == null)
        {
            dots.Object.Box.Margin = new Edges(0, 0, gap, 0);
            return;
        }
        dots.Object.GetOrAdd<Panel>().Skin = dotsSkin;
        dots.Object.Box.Width = Length.Fit;
        dots.Object.Box.Padding = new Edges(gap, 2 * gap, gap, 2 * gap);
    }

    protected override void OnFirstActivate() => Refresh();

    protected override void OnActivate()
    {
        base.OnActivate();
        Position = new Vector2(current * pageWidth, 0);
    }

    protected override void OnLaidOut()
    {
        if (Rect.Width != pageWidth)
            FitPages();
    }

    void FitPages()
    {
        Object.LayOutNow();
        foreach (var page in strip.Children)
            page.Box.Width = Rect.Width - page.Box.Margin.Sum.X;
        Object.LayOutNow();
        if (Rect.Width == pageWidth)
            return;
        pageWidth = Rect.Width;
        Position = new Vector2(current * pageWidth, 0);
    }

    bool Step(int pages)
    {
        int before = current;
        selected = Math.Clamp(current + pages, 0, Math.Max(activePages.Count - 1, 0));
        return current != before;
    }

    void SnapTo(int page)
    {
        int count = activePages.Count;
        current = Math.Clamp(page, 0, Math.Max(count - 1, 0));
        RefreshCircles();
        if (count == 0)
            return;
        GlideTo(new Vector2(current * pageWidth, 0), Snapping.Rate);
        onSelected?.Invoke(current);
    }
}
