/*
 * Treats the wheel as rows of equal height, where row n rests at offset n * rowHeight. The end of
 * a drag only marks the wheel as coasting; OnLaidOut waits until it has slowed down and then calls
 * SnapTo with the row on the band. Clicks and page keys reach SnapTo without coasting. SnapTo
 * alone tells valueChanged, while setting selected moves the wheel silently.
 */
namespace Orvane;

/// <summary>A wheel of rows that turns under a band in the middle, and always comes to rest with one row on it.</summary>
[Unused]
public sealed class UIPickerView : RecyclingView, IPointerClickHandler
{
    const float FarthestAlpha = 0.25f;

    public int rowHeight;

    readonly SceneObject band = null!;

    ValueChanged? valueChanged;
    int chosen;
    bool isCoasting;

    public delegate void ItemDelegate(int index, SceneObject obj);

    /// <summary>Told whenever the player has turned the wheel, as it begins to settle.</summary>
    public delegate void ValueChanged(int selected);

    /// <summary>
    /// The row that the wheel is settling on, or while it runs free, the one on the band. Setting it tells nobody.
    /// </summary>
    public int selected
    {
        get => IsDragging || isCoasting ? RowAt(Offset) : chosen;
        set
        {
            chosen = Within(value);
            // Otherwise OnLaidOut would still snap and tell valueChanged.
            isCoasting = false;
            ScrollTo((float)chosen * rowHeight);
        }
    }

    /// <summary>
    /// Room before the first row, so that it can reach the middle. In a view of 200 with rows of 40
    /// this is 80, and row 0 lies from 80 to 120.
    /// </summary>
    protected override float Lead => Math.Max(ViewLength - rowHeight, 0) / 2;

    protected override float Trail => Lead;

    public void Initialize(int count, ItemDelegate? fill, ValueChanged? valueChanged = null)
    {
        this.valueChanged = valueChanged;
        SetEntries(count, fill == null ? null : fill.Invoke, (row, _) => SnapTo(row));
        // Clamps the former choice to the new count: row 11 becomes row 4 when only five are left.
        selected = chosen;
    }

    public override void ScrollsToTop(bool isScrollUpdated = true) => selected = 0;

    public override void ScrollsToBottom() => selected = Count - 1;

    /// <summary>
    /// Y grows upwards, so a click below the middle adds to the offset and picks a later row.
    /// </summary>
    public void OnPointerClick(PointerEvent pointer) => SnapTo(RowAt(Offset + Rect.Local.Center.Y - pointer.In(Object).Y));

    /// <summary>A press may have stopped the wheel between two rows.</summary>
    public override void OnPotentialDrag(PointerEvent pointer)
    {
        base.OnPotentialDrag(pointer);
        // More than a point off its row, the wheel counts as coasting, so OnLaidOut settles it
        // after the press even if no drag follows.
        isCoasting = Math.Abs(Offset - (float)chosen * rowHeight) > 1;
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        isCoasting = true;
    }

    public override bool OnWheel(PointerEvent pointer) => !IsDragging && Get<Dial>()!.Turn(pointer.Scroll);

    public override void OnPageKey(Key key) => Step(Dial.StepsOf(key, (int)ViewLength / Math.Max(rowHeight, 1), Count));

    protected override void OnCreated()
    {
        base.OnCreated();
        band.Box.Height = rowHeight;
        band.MoveToFirst();
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        if (Initialized)
            selected = chosen;
    }

    protected override void OnLaidOut()
    {
        if (isCoasting && !IsDragging && !Get<Dial>()!.IsPressed && Math.Abs(Velocity.Y) < Snapping.FlingSpeed)
            SnapTo(RowAt(Offset));
        base.OnLaidOut();
        for (int row = Bound.Start; row < Bound.End; row++)
        {
            // Runs from 0 on the band to 1 at Lead or further. With a Lead of 80 and rows of 40, a
            // neighbour of the resting row gets 0.5 and thus an opacity of 0.625.
            float distance = Math.Min(Math.Abs((float)row * rowHeight - Offset) / Math.Max(Lead, 1), 1);
            GetObject(row)!.GetOrAdd<CanvasGroup>().Opacity = float.Lerp(1, FarthestAlpha, distance);
        }
    }

    protected override float LengthAt(float breadth) => (float)Count * rowHeight;

    /// <summary>
    /// The end is exclusive: 50 to 130 with rows of 40 gives 1 to 4, so rows 1, 2 and 3. A height
    /// below 1 gives an empty range instead of a division by zero.
    /// </summary>
    protected override (int Start, int End) EntriesBetween(float from, float to) =>
        rowHeight < 1 ? default : ((int)(from / rowHeight), (int)(to / rowHeight) + 1);

    protected override Rect PlaceOf(int index) => new(0, (float)index * rowHeight, Breadth, rowHeight);

    int Within(int row) => Math.Clamp(row, 0, Math.Max(Count - 1, 0));

    int RowAt(float offset) => Within((int)MathF.Round(offset / Math.Max(rowHeight, 1)));

    bool Step(int rows)
    {
        int row = Within(selected + rows);
        if (row == selected)
            return false;
        SnapTo(row);
        return true;
    }

    void SnapTo(int row)
    {
        chosen = row;
        isCoasting = false;
        // An empty wheel neither glides nor tells anybody.
        if (Count == 0)
            return;
        GlideTo(new Vector2(0, (float)row * rowHeight), Snapping.Rate);
        valueChanged?.Invoke(row);
    }
}
