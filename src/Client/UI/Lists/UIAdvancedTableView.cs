namespace Orvane;

/// <summary>
/// Sections in which every row picks its kind of cell, as a chat does. The rows of the first section have no gaps.
/// </summary>
public sealed class UIAdvancedTableView : SectionedView
{
    const float BottomLeeway = 10;

    /// <summary>The least height of a row, for each kind of cell.</summary>
    public int[] templateHeights = [];

    UIAdvancedTableViewDelegate? source;

    public UIRect ContentView => Content!;

    public bool dragging => IsDragging;

    public void Initialize(UIAdvancedTableViewDelegate dataSource)
    {
        source = dataSource;
        ReloadData();
    }

    /// <summary>Follows a change of size now instead of before the next picture.</summary>
    public void UpdateScroll()
    {
        Object.LayOutNow();
        OnLaidOut();
    }

    /// <summary>No more than about one row is left below the view.</summary>
    public bool IsScrollPositionBottom() => Range.Y - Offset <= templateHeights.ElementAtOrDefault(0) + BottomLeeway;

    protected override IEnumerable<Entry> ReadEntries() =>
        from section in Enumerable.Range(0, source?.NumberOfSections() ?? 0)
        from row in Enumerable.Range(0, source!.NumberOfRowsInSection(section))
        let kind = source!.TemplateIndexForRow(section, row)
        let height = Math.Max(source!.GetHeightForRow(section, row), templateHeights.ElementAtOrDefault(kind))
        select new Entry(section, row, kind, height, HasGap: section > 0);

    protected override void FillRow(int section, int row, SceneObject cell) => source!.RefreshCellForRow(section, row, cell);

    protected override void ClickRow(int section, int row) => source!.RowClicked(section, row);

    protected override float OffsetToShow(int index) => GetRowOffset(index) + (GetRowHeight(index) - ViewLength) / 2;
}
