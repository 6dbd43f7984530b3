namespace Orvane;

/// <summary>
/// A long grid of equal cells, as many side by side as fit. It takes <c>cell</c> and <c>columns</c> as any grid does, and
/// otherwise the size of its cell.
/// </summary>
public sealed class UIScrollList : ItemList
{
    const float MinPitch = 0.1f, Slack = 0.01f;

    /// <summary>The room that is left beside the cells is shared between both sides.</summary>
    public bool alignCenter;

    Action<int, SceneObject>? fill, click;
    Vector2 ownSize;
    int startIndex = -1;
    bool isMeasuredInLandscape;

    public delegate void RefreshItem(int index, SceneObject obj);

    public delegate void ClickItem(int index, SceneObject obj);

    public void SetCallback(RefreshItem? onRefresh, ClickItem? onClick = null)
    {
        fill = onRefresh == null ? null : onRefresh.Invoke;
        click = onClick == null ? null : onClick.Invoke;
    }

    /// <summary>Has the cells filled again before the next picture.</summary>
    public void Refresh() => ReloadSoon();

    /// <param name="startIndex">The entry whose line goes to the top, or -1 to stay.</param>
    public void Refresh(int dataCount, int startIndex)
    {
        RefreshByDataCount(dataCount);
        RefreshByStartIndex(startIndex);
    }

    public void RefreshByDataCount(int dataCount) =>
        SetEntries(dataCount, (index, cell) => fill?.Invoke(index, cell), (index, cell) => click?.Invoke(index, cell));

    public void RefreshByStartIndex(int startIndex)
    {
        this.startIndex = startIndex;
        Refresh();
    }

    /// <summary>Lays the grid out now.</summary>
    /// <returns>False while it has not been given entries.</returns>
    public bool ReInitialize()
    {
        if (Initialized)
            ReloadData();
        return Initialized;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (cellTemplate == null)
            return;
        Measure(SampleCell(cellTemplate));
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        Object.Stage.Resized += MeasureOtherForm;
        MeasureOtherForm();
        Refresh();
    }

    protected override void OnDeactivate()
    {
        Object.Stage.Resized -= MeasureOtherForm;
        base.OnDeactivate();
    }

    protected override void OnLaidOut()
    {
        if (startIndex >= 0 && Count > 0)
            ScrollTo(PlaceOf(Math.Min(startIndex, Count - 1)).Y - FadedEnd);
        startIndex = -1;
        base.OnLaidOut();
    }

    protected override float LengthAt(float breadth) => LinesIn(breadth) is { Across: > 0 } lines
        ? Math.Max((Count + lines.Across - 1) / lines.Across * lines.Pitch.Y - Gap, 0)
        : 0;

    protected override (int Start, int End) EntriesBetween(float from, float to) => LinesIn(Breadth) is { Across: > 0 } lines
        ? ((int)(from / lines.Pitch.Y) * lines.Across, ((int)(to / lines.Pitch.Y) + 1) * lines.Across)
        : default;

    protected override Rect PlaceOf(int index)
    {
        var (across, pitch) = LinesIn(Breadth);
        float indent = alignCenter ? Math.Max(Breadth + Gap - across * pitch.X, 0) / 2 : 0;
        var (line, place) = Math.DivRem(index, Math.Max(across, 1));
        return new Rect(new Vector2(indent + place * pitch.X, line * pitch.Y), pitch - new Vector2(Gap));
    }

    void Measure(Box box)
    {
        isMeasuredInLandscape = Object.Stage.IsLandscape;
        ownSize = new Vector2(box.MeasureWidth().Wanted, box.MeasureHeight(box.MeasureWidth().Wanted).Wanted) + box.Margin.Sum;
    }

    /// <summary>A cell may have another size in a turned window. Those in use are filled, which can make them larger.</summary>
    void MeasureOtherForm()
    {
        if (cellTemplate == null || isMeasuredInLandscape == Object.Stage.IsLandscape)
            return;
        var cell = cellTemplate.Create(Content!.Object);
        Measure(cell.Box);
        cell.DestroyNow();
    }

    /// <summary>How many cells a line has, and how far they are apart across (X) and along the axis (Y).</summary>
    (int Across, Vector2 Pitch) LinesIn(float breadth)
    {
        var cell = Object.Box.Cell;
        int columns = Object.Box.Columns;
        float Given(int axis) => (cell[axis] > 0 ? cell[axis] : ownSize[axis]) + Gap;

        var pitch = new Vector2(columns > 0 && cell[1 - Along] <= 0 ? (breadth + Gap) / columns : Given(1 - Along), Given(Along));
        return Math.Min(pitch.X, pitch.Y) < MinPitch
            ? default
            : (columns > 0 ? columns : Math.Max((int)((breadth + Gap + Slack) / pitch.X), 1), pitch);
    }
}
