namespace Orvane;

/// <summary>
/// The list of nearly every screen: rows of one kind, downwards or, with <c>axis="horizontal"</c>, to the right.
/// </summary>
public sealed partial class UITableView : ItemList
{
    /// <summary>Stands in for the length of rows that were never in view.</summary>
    const float FirstGuess = 48;

    const float BottomPart = 0.1f;

    /// <summary>
    /// From one row's start to the next one's, the gap included. Without it, each row is as long as its cell needs.
    /// </summary>
    public int rowHeight;

    /// <summary>Rows are measured, and <see cref="rowHeight"/> is only the first guess.</summary>
    public bool flexibleHeight;

    /// <summary>Cells fill their row even if they have a length of their own.</summary>
    public bool resizeCell;

    /// <summary>Rows that do not fill the view stand in its middle.</summary>
    public bool isCenter;

    /// <summary>So many rows beyond each edge have a cell too.</summary>
    public int relaxCount;

    public bool useRectMask = true;

    readonly RowOffsets ruler = new();
    OnRefreshEndDelegate? onRefreshEnd;
    int firstMeasured;

    public delegate void ItemDelegate(int index, SceneObject obj);

    public delegate void OnClickDelegate(int index);

    public delegate void OnRefreshEndDelegate();

    protected override float Lead =>
        base.Lead + (isCenter ? Math.Max(ViewLength - base.Lead - Trail - LengthAt(Breadth), 0) / 2 : 0);

    bool IsMeasured => flexibleHeight || rowHeight <= 0;

    RowOffsets Ruler
    {
        get
        {
            ruler.Resize(Count, rowHeight > 0 ? rowHeight : FirstGuess);
            return ruler;
        }
    }

    public void Initialize(
        int count, ItemDelegate? fill, OnClickDelegate? onClick = null, OnRefreshEndDelegate? onRefreshEnd = null)
    {
        this.onRefreshEnd = onRefreshEnd;
        SetEntries(count, fill == null ? null : fill.Invoke, onClick == null ? null : (index, _) => onClick(index));
        ReloadData();
    }

    /// <summary>The view is in the last tenth of its way.</summary>
    public bool IsBottom() => Range.Y <= 0 || NormalizedPosition.Y < BottomPart;

    public void ScrollVertical(float delta) => ScrollTo(Offset + delta);

    public void SetScrollVertical(float y) => ScrollTo(y);

    public void ScrollHorizontal(float delta) => ScrollVertical(delta);

    public void SetScrollHorizontal(float x) => ScrollTo(x);

    /// <summary>Brings the row's start to the view's. Twice, since the rows around it are measured only on arrival.</summary>
    public void ScrollToRow(int row)
    {
        ScrollTo(StartOf(row));
        ScrollTo(StartOf(row));
    }

    public void StopScrollMove() => StopMovement();

    public void AddOnValueChanged(Action<Vector2> listener) => Changed += listener;

    protected override void OnCreated()
    {
        base.OnCreated();
        Get<Clipper>()!.Enabled = useRectMask;
        ConnectButtons();
    }

    protected override void Prepare(SceneObject cell)
    {
        if (!resizeCell || IsMeasured)
            return;
        if (Horizontal)
            cell.Box.Width = Length.Fill;
        else
            cell.Box.Height = Length.Fill;
    }

    protected override void OnCellsChanged() => onRefreshEnd?.Invoke();

    protected override float LengthAt(float breadth) => Math.Max(StartOf(Count) - Gap, 0);

    protected override (int Start, int End) EntriesBetween(float from, float to) =>
        (RowAt(from) - relaxCount, RowAt(to) + 1 + relaxCount);

    protected override Rect PlaceOf(int index) => new(0, StartOf(index), Breadth, (IsMeasured ? Ruler[index] : rowHeight) - Gap);

    protected override bool MeasureCells()
    {
        if (!IsMeasured)
            return false;

        // What the player looks at stays put while the rows before it turn out longer or shorter than was guessed.
        int anchor = Offset > Lead ? Math.Max(RowAt(Offset - Lead), firstMeasured < Bound.End ? firstMeasured : 0) : 0;
        firstMeasured = Bound.Start;
        float before = StartOf(anchor);
        bool hasChanged = false;
        for (int row = Bound.Start; row < Math.Min(Bound.End, Count); row++)
        {
            var box = GetObject(row)!.Box;
            var extent = Horizontal ? box.MeasureWidth() : box.MeasureHeight(Breadth - box.Margin.Sum.X);
            float length = Math.Max(extent.Wanted + box.Margin.Sum[Along] + Gap, 1);
            if (length != Ruler[row])
            {
                Ruler[row] = length;
                hasChanged = true;
            }
        }

        if (hasChanged)
            Shift(Vector2.Zero.WithElement(Along, StartOf(anchor) - before));
        return hasChanged;
    }

    float StartOf(int row) => IsMeasured ? Ruler.StartOf(Math.Min(row, Count)) : (float)row * rowHeight;

    int RowAt(float place) => IsMeasured ? Ruler.RowAt(place) : (int)(Math.Max(place, 0) / rowHeight);
}
