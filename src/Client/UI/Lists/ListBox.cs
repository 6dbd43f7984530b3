/*
 * Each Draw first turns the frame's presses into a row index, then looks up the entry there, then
 * paints, so selectedEntry is as old as the last Draw.
 */
namespace Orvane;

/// <summary>A bare list without objects, for a tool's <see cref="Overlay"/> to draw in every frame.</summary>
[Unused]
public sealed class ListBox
{
    readonly TextBlock caption = new() { Anchor = TextAnchor.MiddleLeft, Size = TextStyle.Body.Size };
    /// <summary>
    /// A place, not an entry: it starts on the first row without any press, and when an earlier row
    /// is removed the selection passes to the following entry.
    /// </summary>
    int _selected;

    public List<Entry> entryList { get; private set; } = [];

    public Entry? selectedEntry { get; private set; }

    public void AddEntry(string Name) => entryList.Add(new Entry { name = Name });

    public void RemoveEntry(Entry EntryToRemove) => entryList.Remove(EntryToRemove);

    /// <summary>The list is shared, not copied.</summary>
    public void LoadList(List<Entry> ListToLoad) => entryList = ListToLoad;

    /// <summary>
    /// After LoadList this empties the caller's list as well.
    /// </summary>
    public void Clear() => entryList.Clear();

    /// <param name="Area">In the window's pixels; the rows run down from its top.</param>
    public void Draw(Painter painter, Rect Area, float ItemHeight, Color BackgroundColor, Color SelectedItemColor)
    {
        SelectPressedRow(Area, ItemHeight);
        selectedEntry = entryList.GetSafe(_selected);
        painter.PushClip(Area);
        painter.Fill(Area, BackgroundColor);
        for (int i = 0; i < entryList.Count; i++)
        {
            // Y grows upwards: with a top of 300 and a height of 20, row 0 spans 280 to 300.
            var row = new Rect(Area.X, Area.Top - (i + 1) * ItemHeight, Area.Width, ItemHeight);
            if (i == _selected)
                painter.Fill(row, SelectedItemColor);
            caption.Text = entryList[i].name;
            caption.Draw(painter, row, Color.White);
        }
        painter.PopClip();
    }

    void SelectPressedRow(Rect area, float itemHeight)
    {
        foreach (var happened in Input.Current.Events)
        {
            // The inverse of the rows drawn: top 300, height 20 and a press at 255 give 2.25, cut
            // to row 2.
            int row = (int)((area.Top - happened.Position.Y) / itemHeight);
            // A press below the last entry keeps the selection.
            if (happened.Kind != InputKind.PointerDown || !area.Contains(happened.Position) || row >= entryList.Count)
                continue;
            _selected = row;
            Log.Info($"Row {row} is selected.");
        }
    }

    public sealed class Entry
    {
        public string name = "";
    }
}
