/*
 * Covers the table of rows: which rows get cells, how cells are reused, and how wheel, drag, keys,
 * buttons and code move it. Table opens the usual one, 300 pixels with rows of 50, whose cells
 * show their number and whose clicks go to Calls; tests that need other measures open their own.
 * Expected positions follow from row height times index, less the scroll position. Several checks
 * come straight after a call with no frame between, so the table has to be up to date when the
 * call returns.
 */
namespace Orvane.Tests;

public sealed class TableViewTests : WidgetTest
{
    const string Row = "<Button look='row'><Label /></Button>";

    /// <summary>
    /// At 120 the view reaches to 420, so rows 120 / 50 = 2 to 420 / 50 = 8 are touched, and
    /// relaxCount adds one on either side. Row 3 starts at 150 - 120 = 30. A horizontal table takes
    /// the same calls along its own axis.
    /// </summary>
    [Theory]
    [InlineData("", 2, 8)]
    [InlineData("relaxCount='1'", 1, 9)]
    [InlineData("axis='horizontal'", 2, 8)]
    [InlineData("vertical='false'", 2, 8)]
    public void OnlyTheRowsInViewHaveCells(string settings, int first, int last)
    {
        var table = Table(100, settings);
        table.SetScrollVertical(120);

        Assert.Equal(Numbers(first, last), Bound(table));
        Assert.Equal(table.Horizontal ? new Vector2(30, 0) : new Vector2(0, 30), CornerOf(table, 3));
    }

    [Fact]
    public void ScrollingFillsOnlyTheNewRowsWithTheCellsThatLeft()
    {
        var table = Table(100);
        var before = table.GetCells();
        table.Initialize(100, (index, _) => Calls.Add(index));
        Calls.Clear();

        table.SetScrollVertical(150);
        // The three cells that left at the top are moved behind the others, not made anew. A row
        // that just touches the edge counts, so rows 0 to 6 become 3 to 9 and only 7, 8 and 9 are
        // filled; going back to 50 fills 1 and 2.
        Assert.Equal([.. before[3..], .. before[..3]], table.GetCells());
        table.ScrollVertical(-100);
        Assert.Equal([7, 8, 9, 1, 2], Calls);
    }

    [Fact]
    public void ItIsUsedWithWheelDragAndClick()
    {
        var table = Table(100);
        Wheel(table.Rect.World.Center, -10);
        Pass(1);
        Click("#16.");
        Pull(table, new Vector2(0, 200));
        Click("#22.");

        Assert.Equal([16, 22], Calls);
        Assert.False(Sees("#16."));
    }

    [Fact]
    public void TheKeysReachEveryRowAndTabLeavesTheList()
    {
        var table = Open<UITableView>(
            $"<UITableView size='300' rowHeight='60' gap='12'>{Row}</UITableView><Button name='after' />");
        table.Initialize(10_000, Number, index =>
        {
            Calls.Add(index);
            // Reloading from within the click must not lose the focused row: Up after Enter has to
            // lead from 30 to 29.
            table.ReloadData();
        });

        Press([Key.Tab, .. Enumerable.Repeat(Key.Down, 30), Key.Enter, Key.Up, Key.Enter]);
        Press(Key.End, Key.Enter, Key.Home, Key.PageDown, Key.Enter, Key.Tab);

        Assert.Equal([30, 29, 9_999, 8], Calls);
        Assert.Equal("after", Focus.Current.Holder!.Object.Name);
    }

    /// <summary>The next page may not have come.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void TheEndIsToldAgainToWhoeverScrollsOnThere(int count)
    {
        var table = Table(0);
        table.Show(Enumerable.Range(0, count), Number, onEnd: () => Calls.Add("end"));
        Wheel(table.Rect.World.Center, -50);
        Pass(1);
        // Distinct, because arriving at the end may be told more than once. Resting there
        // afterwards must tell nothing.
        Assert.Equal("end", Assert.Single(Calls.Distinct()));
        Calls.Clear();
        Pass(1);
        Assert.Empty(Calls);

        Wheel(table.Rect.World.Center, -1);
        Pull(table, new Vector2(0, 50));
        Press(Key.Tab, Key.End);
        // Wheel, drag and End key each push on at the end, also when there are no entries at all.
        Assert.InRange(Calls.Count, 2, 3);
    }

    [Fact]
    public void AListThatShrinksShowsItsRowsAtOnceAndAnEmptyOneSaysSo()
    {
        var table = Open<UITableView>(
            $"<UITableView size='300' rowHeight='50'>{Row}<Label name='whenEmpty' text='None' /></UITableView>");
        table.Show(Enumerable.Range(0, 1000), Number);
        table.ScrollsToBottom();
        Assert.True(table.IsBottom());

        table.Show([5, 6], Number);
        Assert.Equal(Numbers(5, 6), Texts);
        // The type is spelled out because an empty collection gives the compiler nothing to infer
        // it from.
        table.Show<int>([], Number);
        Assert.Equal(["None"], Texts);
    }

    [Fact]
    public void FewRowsAreCentredOrTheListIsOnlyAsHighAsThey()
    {
        // Three rows take 150 of 300, which leaves 75 above them. Without a set height the table
        // below shrinks to those 150 instead.
        Assert.Equal(75, CornerOf(Table(3, "isCenter='true'"), 0).Y);

        var fitting = Open<UITableView>($"<UITableView width='300' rowHeight='50'>{Row}</UITableView>");
        fitting.Initialize(3, Number);
        Assert.Equal(150, fitting.Rect.Height);
        Assert.Equal(Numbers(0, 2), Bound(fitting));
    }

    [Fact]
    public void MeasuredRowsFollowEachOtherAndStayPutWhileEarlierOnesAreMeasured()
    {
        var table = Open<UITableView>("<UITableView size='300' gap='2'><Label /></UITableView>");
        table.Initialize(1000, (index, cell) => cell.Box.Height = 20 + index % 3 * 30);
        // Heights go round 20, 50 and 80, and the gap is 2: 0 + 22, 22 + 52, 74 + 82.
        Assert.Equal([0, 22, 74, 156], Enumerable.Range(0, 4).Select(row => CornerOf(table, row).Y));

        table.ScrollsToBottom();
        Assert.Equal(280, CornerOf(table, 999).Y);
        float before = CornerOf(table, 995).Y;
        table.ScrollVertical(-200);
        // Rows above are measured only as they come into view. Their true heights must not push
        // the visible rows about, so row 995 moves by exactly the 200 scrolled.
        Assert.Equal(before + 200, CornerOf(table, 995).Y);
    }

    [Fact]
    public void ARowThatFailsIsLoggedAndTheOthersAreFilled()
    {
        var table = Table(0);
        // The exception is thrown before Number runs, so cell 1 stays empty while rows 2 and 3 are
        // still filled.
        table.Initialize(4, (index, cell) => Number(index == 1 ? throw new FormatException("torn") : index, cell));

        Assert.Equal(["#0.", "", "#2.", "#3."], Bound(table));
        Assert.Contains("torn", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// Ten rows of 80 in a view of 300 scroll to 500 at most. A step goes to the next row's edge in
    /// its direction, not by a full 80: from 330 on to 400 or back to 320. From 490 the next edge,
    /// 560, is held at 500. A button is hidden at the end it points to.
    /// </summary>
    [Theory]
    [InlineData(330, "On", 400)]
    [InlineData(330, "Back", 320)]
    [InlineData(320, "Back", 240)]
    [InlineData(490, "On", 500)]
    [InlineData(20, "Back", 0)]
    public void TheButtonsStepOneRowAndGoWhereTheyLeadNowhere(float from, string button, float to)
    {
        var table = Open<UITableView>($"""
            <UITableView size='300' rowHeight='80' relaxCount='1' btPrev='back' btNext='on'>{Row}</UITableView>
            <Button name='back' text='Back' /><Button name='on' text='On' />
            """);
        table.Initialize(10, Number);
        table.SetScrollVertical(from);
        Frames(1);

        Click(button);
        Assert.True(table.IsTweening);
        Pass(0.5);
        Assert.Equal((to, false, to > 0, to < 500), (table.Position.Y, table.IsTweening, Sees("Back"), Sees("On")));
    }

    [Fact]
    public void QuickStepsAddUp()
    {
        var table = Open<UITableView>($"<UITableView size='300' rowHeight='80'>{Row}</UITableView>");
        table.Initialize(10, Number);
        foreach (var step in new[] { table.ScrollToNextElement, table.ScrollToNextElement, table.ScrollToNextElement, table.ScrollToPrevElement })
        {
            step(0.3f);
            // Far less than the 0.3 a step takes, so each step starts while the last is under way.
            // It must count from that one's goal: three on and one back make 2 * 80 = 160.
            Pass(0.05);
        }
        Pass(0.5);

        Assert.Equal(160, table.Position.Y);
    }

    [Fact]
    public void AStepEndsWhenTheListIsMovedElsewhere()
    {
        var table = Open<UITableView>($"<UITableView size='300' rowHeight='80'>{Row}</UITableView>");
        table.Initialize(10, Number);
        table.ScrollToNextElement();
        Pass(0.1);
        // Interrupts the step; if it went on, the table would end at 80.
        table.ScrollsToTop();
        Pass(0.5);

        Assert.Equal(0, table.Position.Y);
    }

    UITableView Table(int count, string settings = "")
    {
        var table = Open<UITableView>($"<UITableView size='300' rowHeight='50' {settings}>{Row}</UITableView>");
        table.Initialize(count, Number, index => Calls.Add(index));
        return table;
    }
}
