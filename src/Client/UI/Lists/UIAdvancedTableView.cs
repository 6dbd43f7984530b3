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

    protected override IEnumerable<Entry> ReadEntries()
    {
        for (int section = 0; section < source?.NumberOfSections(); section++)
        {
            for (int row = 0; row < source.NumberOfRowsInSection(section); row++)
            {
                int kind = source.TemplateIndexForRow(section, row);
                int height = source.GetHeightForRow(section, row);
                if (!measuresCells || height <= 0)
                    height = Math.Max(height, templateHeights.ElementAtOrDefault(kind));
                yield return new Entry(section, row, kind, height, HasGap: section > 0);
            }
        }
    }

    protected override void FillRow(int section, int row, SceneObject cell) => source!.RefreshCellForRow(section, row, cell);

    protected override void RowMeasured(int section, int row, int height) => source!.RowMeasured(section, row, height);

    protected override void ClickRow(int section, int row) => source!.RowClicked(section, row);

    protected override float OffsetToShow(int index) => GetRowOffset(index) + (GetRowHeight(index) - ViewLength) / 2;
}
