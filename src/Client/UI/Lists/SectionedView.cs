namespace Orvane;

/// <summary>A list of sections, whose rows may differ in kind and height. A flat index counts through all of them.</summary>
public abstract class SectionedView : RecyclingView
{
    /// <summary>Cells take the height of their row, also if they have one of their own.</summary>
    public bool expandSize = true;

    /// <summary>A row is as high as its cell needs; the height that the source gives is only the first guess.</summary>
    public bool measuresCells;

    /// <summary>The length of each row, with the gap before it.</summary>
    readonly RowOffsets ruler = new();

    /// <summary>What the source said at the last reload: its data may have changed since.</summary>
    readonly List<Entry> entries = [];

    public int totalRows => Count;

    public float totalRowsHeight => Initialized ? Lead + ruler.Total : 0;

    public int GetSectionByIndex(int index) => Has(index) ? entries[index].Section : -1;

    public int GetRowInSection(int index) => Has(index) ? entries[index].Row : -1;

    public int GetRowTemplateIndex(int index) => Has(index) ? entries[index].Kind : -1;

    public Template? GetRowTemplate(int index) => cellTemplates.GetSafe(GetRowTemplateIndex(index));

    /// <summary>The cells of that row's kind that wait to be used again.</summary>
    public List<SceneObject>? GetRowTemplatePool(int index) => GetRowTemplate(index) is { } kind ? SpareCellsOf(kind) : null;

    public int GetRowHeight(int index) => Has(index) ? entries[index].Height : 0;

    public int GetRowHeight(int section, int row) => GetRowHeight(IndexOf(section, row));

    /// <summary>From the content's top to the row's.</summary>
    public float GetRowOffset(int index) => Has(index) ? Lead + PlaceOf(index).Y : 0;

    public void ScrollsTo(int targetSection, int targetRow)
    {
        if (IndexOf(targetSection, targetRow) is >= 0 and var index)
            ScrollTo(OffsetToShow(index));
    }

    /// <summary>Asks again how many rows there are, and of what kind and height.</summary>
    public override void ReloadData()
    {
        entries.Clear();
        entries.AddRange(ReadEntries());
        ruler.Resize(entries.Count);
        foreach (var (index, entry) in entries.Index())
            ruler[index] = entry.Height + (entry.HasGap && index > 0 ? Gap : 0);
        SetEntries(entries.Count,
            (i, cell) => FillRow(entries[i].Section, entries[i].Row, cell),
            (i, _) => ClickRow(entries[i].Section, entries[i].Row),
            i => KeyOf(entries[i].Section, entries[i].Row));
        base.ReloadData();
    }

    protected abstract IEnumerable<Entry> ReadEntries();

    protected abstract void FillRow(int section, int row, SceneObject cell);

    protected abstract void ClickRow(int section, int row);

    /// <summary>Tells what a row shows; null for one that stays in its place.</summary>
    protected virtual object? KeyOf(int section, int row) => null;

    /// <summary>Where <see cref="ScrollsTo"/> goes for a row.</summary>
    protected abstract float OffsetToShow(int index);

    protected override float LengthAt(float breadth) => ruler.Total;

    protected override (int Start, int End) EntriesBetween(float from, float to) => (ruler.RowAt(from), ruler.RowAt(to) + 1);

    protected override Rect PlaceOf(int index) =>
        new(0, ruler.StartOf(index + 1) - entries[index].Height, Breadth, entries[index].Height);

    protected override Template? TemplateOf(int index) => GetRowTemplate(index);

    protected override void Prepare(SceneObject cell)
    {
        if (expandSize && !measuresCells)
            cell.Box.Height = Length.Fill;
    }

    protected virtual void RowMeasured(int section, int row, int height) { }

    protected override bool MeasureCells()
    {
        if (!measuresCells || Breadth <= 0)
            return false;

        // The last row in view stays put, since such lists are read from their end.
        int anchor = Math.Min(Bound.End, Count);
        float before = ruler.StartOf(anchor);
        bool hasChanged = false;
        for (int index = Bound.Start; index < anchor; index++)
        {
            var entry = entries[index];
            int height = Math.Max((int)MathF.Ceiling(GetObject(index)!.Box.MeasureHeight(Breadth).Wanted), 1);
            if (height == entry.Height)
                continue;
            ruler[index] += height - entry.Height;
            entries[index] = entry with { Height = height };
            RowMeasured(entry.Section, entry.Row, height);
            hasChanged = true;
        }

        if (hasChanged && Offset > 0)
            Shift(new Vector2(0, Math.Max(ruler.StartOf(anchor) - before, -Offset)));
        return hasChanged;
    }

    bool Has(int index) => index >= 0 && index < entries.Count;

    int IndexOf(int section, int row) => entries.FindIndex(entry => entry.Section == section && entry.Row == row);

    /// <param name="Kind">Which of the templates it is made of.</param>
    protected readonly record struct Entry(int Section, int Row, int Kind, int Height, bool HasGap);
}
