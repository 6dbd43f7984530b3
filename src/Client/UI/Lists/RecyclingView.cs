namespace Orvane;

/// <summary>
/// What all lists share: only the entries in view own a cell, and a cell that leaves is used for the next that comes.
/// A kind of list says where its entries lie. The <c>padding</c> and <c>gap</c> of its box hold for the entries.
/// </summary>
public abstract partial class RecyclingView : ScrollView, IRepeater
{
    /// <summary>Measuring brings other rows into view and a bar narrows them; what is still unsettled waits a frame.</summary>
    const int MaxPasses = 6;

    protected readonly List<Template> cellTemplates = [];

    /// <summary>Shown in the place of the entries when there are none.</summary>
    readonly SceneObject? whenEmpty = null;

    Action<int, SceneObject>? fill, click;
    Func<int, object?>? keyOf;
    bool isStale, isUpdating;

    public int Count { get; private set; }

    public bool Initialized { get; private set; }

    /// <summary>The first kind of cell, for a list that is given it by name or by code.</summary>
    public Template? cellTemplate
    {
        get => cellTemplates.GetSafe(0);
        set => cellTemplates.InsertRange(0, value == null ? [] : [value]);
    }

    /// <summary>
    /// The entry whose button shows as the chosen one; -1 for none. While it is null, that is left to the cells.
    /// </summary>
    public int? Chosen
    {
        get;
        set
        {
            field = value;
            slots.ForEach(MarkChosen);
        }
    }

    /// <summary>How far the list is scrolled along its axis.</summary>
    protected float Offset => Position[Along];

    /// <summary>The axis that scrolls, as an index into a vector.</summary>
    protected int Along => Horizontal ? 0 : 1;

    protected float ViewLength => Rect.Size[Along];

    /// <summary>The room for entries across the axis.</summary>
    protected float Breadth => Math.Max(Rect.Size[1 - Along] - Padding.Sum[1 - Along] - Gutter, 0);

    protected float Gap => Object.Box.Gap;

    /// <summary>From the content's start to the first entry.</summary>
    protected virtual float Lead => Horizontal ? Padding.Left : Padding.Top;

    /// <summary>From the last entry to the content's end.</summary>
    protected virtual float Trail => Horizontal ? Padding.Right : Padding.Bottom;

    Edges Padding => Object.Box.Padding;

    /// <summary>Fills the cells again at once. The list stays where it is, as far as its entries still reach.</summary>
    public virtual void ReloadData()
    {
        var followRing = HoldRing();
        isStale = true;
        Remeasure();
        Object.LayOutNow();
        Update();
        followRing?.Invoke();
    }

    public virtual void ScrollsToTop(bool isScrollUpdated = true) => ScrollTo(0);

    public virtual void ScrollsToBottom()
    {
        for (int pass = 0; pass < MaxPasses && (pass == 0 || Offset != Range[Along]); pass++)
            ScrollTo(float.MaxValue);
    }

    void IRepeater.Repeat(Template cell) => cellTemplates.Add(cell);

    public override Extent MeasureWidth() => Horizontal ? GiveWay(LengthAt(Breadth), scrolls: true) : 0;

    public override Extent MeasureHeight(float width) => Horizontal ? 0 : GiveWay(LengthAt(width - Gutter), scrolls: true);

    /// <summary>How long all entries are together, where they have so much room across.</summary>
    protected abstract float LengthAt(float breadth);

    /// <summary>The entries that lie between two distances from the first one's start. They may reach beyond the ends.</summary>
    protected abstract (int Start, int End) EntriesBetween(float from, float to);

    /// <summary>Where an entry lies: X counts across the axis, and Y along it from the first entry.</summary>
    protected abstract Rect PlaceOf(int index);

    protected virtual Template? TemplateOf(int index) => cellTemplate;

    /// <summary>Lets a list whose entries are as long as their cells learn how long those are.</summary>
    /// <returns>Whether any length has changed.</returns>
    protected virtual bool MeasureCells() => false;

    /// <summary>Cells were filled, or have left the view.</summary>
    protected virtual void OnCellsChanged() { }

    /// <param name="key">Tells what an entry shows, for those whose place may change under the keyboard's ring.</param>
    protected void SetEntries(
        int count, Action<int, SceneObject>? onFill, Action<int, SceneObject>? onClick, Func<int, object?>? key = null)
    {
        Count = Math.Max(count, 0);
        fill = onFill;
        click = onClick;
        keyOf = key;
        Initialized = true;
        whenEmpty?.SetActive(Count == 0);
        ReloadSoon();
    }

    /// <summary>Has the cells filled again before the next picture, once however often it is asked for.</summary>
    protected void ReloadSoon()
    {
        isStale = true;
        Remeasure();
    }

    /// <summary>Jumps to an <see cref="Offset"/>, or as near as the entries go.</summary>
    protected void ScrollTo(float offset)
    {
        Object.LayOutNow();
        SizeContent();
        StopMovement();
        MoveWithinRange(offset);
        Update();
    }

    protected override void OnCreated()
    {
        Axis = Horizontal || !Vertical ? ScrollAxis.Horizontal : ScrollAxis.Vertical;
        Content = NewFrame("Content", Object);
        Content.Object.MoveToFirst();

        // A list that still waits for its entries is not known to be empty.
        whenEmpty?.SetActive(false);
        base.OnCreated();
    }

    protected override void OnLaidOut() => Update();

    /// <summary>A rectangle that hangs by its upper left corner. Having no box, it keeps a cell's layout to that cell.</summary>
    static UIRect NewFrame(string name, SceneObject parent)
    {
        var frame = new SceneObject(name, parent).Rect;
        frame.Pivot = Vector2.UnitY;
        frame.Set(Vector2.UnitY, Vector2.UnitY, default, default);
        return frame;
    }

    Vector2 Oriented(Vector2 acrossAndAlong) => Horizontal ? new Vector2(acrossAndAlong.Y, acrossAndAlong.X) : acrossAndAlong;

    void MoveWithinRange(float offset) => Position = Oriented(new Vector2(0, Math.Clamp(offset, 0, Range[Along])));

    void Update()
    {
        // A cell that is being filled may ask for a reload; that is done in the next pass.
        if (isUpdating)
            return;
        isUpdating = true;
        bool hasChanged = false, wasStale = isStale;
        try
        {
            for (int pass = 0; pass < MaxPasses; pass++)
            {
                SizeContent();
                if (wasStale && !IsDragging && Offset > Range[Along])
                    MoveWithinRange(Offset);
                hasChanged |= BindWindow();
                if (!MeasureCells() && !isStale)
                    break;
            }

            foreach (var slot in slots)
                Place(slot);
            if (hasChanged)
                OnCellsChanged();
        }
        finally
        {
            isUpdating = false;
        }
    }

    void SizeContent()
    {
        // Twice, since the first length may call for a bar, which takes room.
        for (int pass = 0; pass < 2; pass++)
        {
            var size = Oriented(new Vector2(Rect.Size[1 - Along], Lead + LengthAt(Breadth) + Trail));
            if (size == Content!.Size)
                return;
            Content.Size = size;
            Remeasure();
        }
    }

    void Place(Slot slot)
    {
        var place = PlaceOf(slot.Index);
        var corner = Oriented(place.Min + new Vector2(Horizontal ? Padding.Top : Padding.Left, Lead)) * new Vector2(1, -1);
        var size = Oriented(place.Size);
        if (corner != slot.Frame.AnchoredPosition || size != slot.Frame.SizeDelta)
            slot.Frame.Set(Vector2.UnitY, Vector2.UnitY, corner, size);
    }
}
