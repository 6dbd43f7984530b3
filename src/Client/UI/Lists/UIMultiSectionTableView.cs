namespace Orvane;

/// <summary>Sections with one kind of cell each, in the order in which the cells are written.</summary>
public sealed class UIMultiSectionTableView : SectionedView
{
    /// <summary>The least height of a row, for each section.</summary>
    public int[] sectionHeights = [];

    RowCountDelegate? countRows;
    ItemDelegate? fill;
    OnClickDelegate? onClick;
    OnLayoutDelegate? onLayout;
    Func<int, int, object?>? keyOf;

    public delegate int RowCountDelegate(int section);

    public delegate void ItemDelegate(int section, int row, SceneObject obj);

    public delegate void OnClickDelegate(int section, int row);

    /// <returns>The height of the row.</returns>
    public delegate int OnLayoutDelegate(int section, int row);

    public int Sections => cellTemplates.Count;

    /// <param name="keyOf">Tells what a row shows, so that the keyboard's ring stays with it when others come or go.</param>
    public void Initialize(
        RowCountDelegate countRows, ItemDelegate? fill, OnClickDelegate? onClick = null, OnLayoutDelegate? onLayout = null,
        Func<int, int, object?>? keyOf = null)
    {
        this.countRows = countRows;
        this.fill = fill;
        this.onClick = onClick;
        this.onLayout = onLayout;
        this.keyOf = keyOf;
        ReloadData();
    }

    public void ScrollToPositionY(float y) => ScrollTo(y);

    public void RefreshOrientation() => ReloadData();

    protected override IEnumerable<Entry> ReadEntries() =>
        from section in Enumerable.Range(0, fill == null ? 0 : Sections)
        from row in Enumerable.Range(0, countRows!(section))
        let height = Math.Max(onLayout?.Invoke(section, row) ?? 0, sectionHeights.ElementAtOrDefault(section))
        select new Entry(section, row, Kind: section, height, HasGap: true);

    protected override void FillRow(int section, int row, SceneObject cell) => fill!(section, row, cell);

    protected override void ClickRow(int section, int row) => onClick?.Invoke(section, row);

    protected override object? KeyOf(int section, int row) => keyOf?.Invoke(section, row);

    protected override float OffsetToShow(int index) => GetRowOffset(index);
}
