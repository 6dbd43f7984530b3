/*
 * Puts each kind of list through 500 random deeds and checks its cells after every one. Load
 * starts a new edition with a new count and hands the list Fill, which writes edition and index
 * into each cell, and Remove, which loads one entry fewer. CheckCells reads those texts back, so a
 * cell left over from an earlier load, a missing index or an uncovered strip shows up. Count and
 * edition must therefore change only in Load.
 */
namespace Orvane.Tests;

/// <summary>Whatever is done to a list, in whatever order, it shows its present entries without a gap.</summary>
public sealed class ListAbuseTests : WidgetTest
{
    const string Row = "<Button look='row'><Label /></Button>";
    const int Steps = 500;

    /// <summary>The gaps and the padding, in pixels.</summary>
    const float Margin = 12;

    static readonly int[] Counts = [0, 1, 3, 7, 40, 10_000];
    static readonly Key[] Keys = [Key.Tab, Key.Down, Key.Up, Key.Right, Key.End, Key.Home, Key.PageDown, Key.Enter];

    /// <summary>
    /// The fixed seed repeats the same deeds on every run, so a failure can be reproduced.
    /// </summary>
    readonly Random chance = new(1);
    RecyclingView list = null!;
    int count, edition;

    [Theory]
    [InlineData($"<UITableView rowHeight='50' gap='4' padding='8' size='300'>{Row}</UITableView>")]
    [InlineData($"<UITableView rowHeight='50' isCenter='true' relaxCount='1' size='300'>{Row}</UITableView>")]
    [InlineData($"<UITableView gap='4' width='300' maxHeight='300'>{Row}</UITableView>")]
    [InlineData($"<UITableView axis='horizontal' rowHeight='90' size='300 60'>{Row}</UITableView>")]
    [InlineData($"<UIScrollList cell='56' gap='4' size='300'>{Row}</UIScrollList>")]
    [InlineData($"<UIMultiSectionTableView sectionHeights='28, 44' gap='2' size='300'><Label />{Row}</UIMultiSectionTableView>")]
    [InlineData("<UIPickerView><Label /></UIPickerView>")]
    public void AListStaysWhole(string markup)
    {
        list = Open<RecyclingView>(markup);
        Action[] deeds =
        [
            () => Load(Any(Counts)), LoadWhileHidden, list.ReloadData, list.ScrollsToBottom, () => list.ScrollsToTop(),
            () => Drag(Somewhere(), Somewhere()), () => Wheel(Somewhere(), chance.Next(-9, 9)), () => Click(Somewhere()),
            () => Press(Any(Keys), Any(Keys)), TurnWindow, ComeToRest,
        ];
        Load(100);
        for (int step = 0; step < Steps; step++)
        {
            Any(deeds)();
            Frame();
            CheckCells();
        }
    }

    T Any<T>(T[] choices) => choices[chance.Next(choices.Length)];

    Vector2 Somewhere() => list.Rect.World.Min + list.Rect.World.Size * new Vector2(chance.NextSingle(), chance.NextSingle());

    void Load(int entries)
    {
        count = entries;
        // Raised before the list is told to fill, because Fill may run inside the calls below. The
        // casts let only the matching kind of list act. For sections, 7 entries split into 2 and
        // 5, and row 0 of the second section is entry 2.
        edition = edition + 1;
        (list as ItemList)?.Show(Enumerable.Range(0, count), Fill, Remove);
        (list as UIPickerView)?.Initialize(count, Fill);
        (list as UIMultiSectionTableView)?.Initialize(
            section => section == 0 ? count / 3 : count - count / 3,
            (section, row, cell) => Fill(section * (count / 3) + row, cell),
            (section, row) => Remove(section * (count / 3) + row));
    }

    void LoadWhileHidden()
    {
        list.SetActive(false);
        Load(chance.Next(60));
        // Runs no frame or one, so the list is shown again both before and after time has passed.
        Frames(chance.Next(2));
        list.SetActive(true);
    }

    void Fill(int index, SceneObject cell)
    {
        cell.GetInChildren<Label>()!.Text = $"{edition}#{index}";
        // Rows without a fixed height get 30 to 119 pixels. The edition is part of the sum, so a
        // height remembered from an earlier load is wrong: entry 1 has 78 in edition 1 and 89 in
        // edition 2.
        if (list is UITableView { rowHeight: 0 })
            cell.Box.Height = 30 + (index * 37 + edition * 11) % 90;
    }

    void Remove(int index)
    {
        // A cell still bound to an entry that is gone would hand over an index past the end.
        Assert.InRange(index, 0, count - 1);
        Load(count - 1);
    }

    void ComeToRest()
    {
        Pass(3);
        // A picker must stop exactly on a row, other lists anywhere within their range.
        var rest = list is UIPickerView picker
            ? new Vector2(0, picker.selected * picker.rowHeight)
            : Vector2.Clamp(list.Position, Vector2.Zero, list.Range);
        Assert.InRange(Vector2.Distance(list.Position, rest), 0, 1);
    }

    void CheckCells()
    {
        var cells = list.GetCells();
        Assert.Equal(count == 0, cells.Count == 0);
        if (count == 0)
            return;

        int first = int.Parse(Bound(list).First().Split('#')[1]);
        Assert.Equal(Enumerable.Range(first, cells.Count).Select(index => $"{edition}#{index}"), Bound(list));
        var start = cells[0].Parent!.Rect.World;
        var end = cells[^1].Parent!.Rect.World;
        var view = list.Rect.World;
        // Either the first entry is shown, or no more than gap and padding is bare before the
        // first cell; the next line asks the same of the far end.
        Assert.True(first == 0 || (list.Horizontal ? start.X - view.X : view.Top - start.Top) <= Margin);
        Assert.True(first + cells.Count == count || (list.Horizontal ? view.Right - end.Right : end.Y - view.Y) <= Margin);
    }
}
