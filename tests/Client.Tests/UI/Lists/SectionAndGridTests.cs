/*
 * Checks where rows and cells end up in lists with sections, lists with two kinds of row, grids
 * and a plain scrolling column. Advanced and Grid open a list of known measures, so that expected
 * offsets can be worked out by hand. Source answers the list's questions about rows and kinds,
 * cells show their number, and clicked entries go to Calls.
 */
namespace Orvane.Tests;

public sealed class SectionAndGridTests : WidgetTest
{
    const string TwoKinds = "<Button look='row'><Label /></Button><Button look='chip'><Label /></Button>";

    [Fact]
    public void RowsKeepTheirLeastHeightAndEachListItsRuleOfGaps()
    {
        var advanced = Advanced(new Source { Rows = 2 }, "gap='4' padding='10 0 6 0'");
        var multi = Open<UIMultiSectionTableView>(
            $"<UIMultiSectionTableView size='300' gap='4' padding='10 0' sectionHeights='50, 20'>"
                + $"{TwoKinds}</UIMultiSectionTableView>");
        multi.Initialize(_ => 2, (section, row, cell) => Number(section * 10 + row, cell),
            (section, row) => Calls.Add((section, row)),
            (section, _) => section == 0 ? 30 : 50);

        // All rows are 50 high: the 30 asked for in the first section of multi is raised to its
        // least height of 50. The advanced list puts no gap after its first row, 10 + 50 = 60, and
        // then steps by 54; the other steps by 54 throughout. Row totals include the padding in
        // front, and the content adds the 6 behind: 218 + 6 = 224.
        Assert.Equal([10, 60, 114, 168], Enumerable.Range(0, 4).Select(row => CornerOf(advanced, row).Y));
        Assert.Equal([10, 64, 118, 172], Enumerable.Range(0, 4).Select(row => CornerOf(multi, row).Y));
        Assert.Equal((218, 224, 222), (advanced.totalRowsHeight, advanced.ContentView.Height, multi.totalRowsHeight));
        Assert.Equal((1, 1, -1), (multi.GetSectionByIndex(3), multi.GetRowInSection(3), multi.GetSectionByIndex(4)));

        Click("#10.");
        Press(Key.Down, Key.Enter);
        Assert.Equal([(1, 0), (1, 1)], Calls);
    }

    [Fact]
    public void ACellServesOnlyRowsOfItsKindAlsoAfterTheDataChanged()
    {
        var source = new Source { Rows = 50 };
        var view = Advanced(source);
        // Swaps the kind of every row, so a cell reused by its place alone would have the wrong
        // template.
        source.Turn = 1;
        view.ReloadData();
        Wheel(view.Rect.World.Center, -7);
        Pass(1);

        Assert.True(Sees("#12."));
        Assert.All(Enumerable.Range(11, 5), row => Assert.Same(view.GetRowTemplate(row), view.GetObject(row)!.AsTemplate()));
    }

    /// <summary>
    /// Two sections of 50 rows make 5000 pixels, so a view of 300 scrolls to 4700 at most. Row 20
    /// starts at 1000 and is centred at 1000 - (300 - 50) / 2 = 875. Targets beyond either end are
    /// held there, and 4675 already counts as the bottom. A section that does not exist leaves the
    /// list at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, false)]
    [InlineData(0, 20, 875, false)]
    [InlineData(1, 45, 4625, false)]
    [InlineData(1, 46, 4675, true)]
    [InlineData(1, 49, 4700, true)]
    [InlineData(2, 0, 0, false)]
    public void ARowIsBroughtToTheMiddle(int section, int row, float y, bool isBottom)
    {
        var view = Advanced(new Source { Rows = 50 });
        view.ScrollsTo(section, row);

        Assert.Equal((y, isBottom), (view.Position.Y, view.IsScrollPositionBottom()));
    }

    /// <summary>
    /// Inside the padding 480 are free: four cells of 100 with gaps take 415, five would take 520.
    /// Entry 5 is thus second in the second line, at 10 + 105 and 10 + 85. Fifty entries need 13
    /// lines: 13 * 85 - 5 + 20 = 1120. Centring shifts the cells by (500 - 415) / 2. Five columns
    /// without a width get (480 - 4 * 5) / 5 = 92 each.
    /// </summary>
    [Theory]
    [InlineData("", 5, 115, 95, 1120)]
    [InlineData("alignCenter='true'", 0, 42.5, 10, 1120)]
    [InlineData("axis='horizontal'", 5, 115, 95, 1380)]
    [InlineData("columns='5' cell='0 40'", 6, 107, 55, 465)]
    public void AGridHasAsManyCellsSideBySideAsFit(string settings, int index, float x, float y, float length)
    {
        var grid = Grid($"bars='never' {settings}", settings.Contains("cell") ? "" : "size='100 80'");

        Assert.Equal(new Vector2(x, y), CornerOf(grid, index));
        Assert.Equal(length, grid.Content!.Size[grid.Horizontal ? 0 : 1]);
    }

    [Fact]
    public void AGridStartsAtAnEntryAndIsUsedWithPointerAndKeys()
    {
        var grid = Grid("", "size='100 80'");
        grid.Refresh(1000, 502);
        Frames(1);
        // Entry 502 lies in the line of 500 to 503, which is placed at the top, below the padding.
        Assert.Equal(10, CornerOf(grid, 500).Y);

        Click("#505.");
        Press(Key.Down, Key.Right, Key.Enter, Key.End, Key.Enter);
        // Down adds a line of four and Right one more: 505 + 4 + 1 = 510.
        Assert.Equal([505, 510, 999], Calls);
    }

    [Fact]
    public void AGridOfCellsWithoutSizeShowsNone()
    {
        var grid = Open<UIScrollList>("<UIScrollList size='300'><Box /></UIScrollList>");
        grid.Refresh(50, 7);
        Frames(2);

        Assert.Empty(grid.GetCells());
    }

    [Fact]
    public void AColumnWithoutButtonsIsTurnedByThePageKeys()
    {
        Open<UIFlowView>("""
            <UIFlowView width='300' preferredHeight='150'>
              <Label text='First' height='100' /><Box height='200' /><Label text='Last' height='100' />
            </UIFlowView>
            """);
        Assert.Equal(["First"], Texts);
        Press(Key.PageDown, Key.PageDown);
        Assert.Equal(["Last"], Texts);
    }

    UIScrollList Grid(string settings, string cell)
    {
        var grid = Open<UIScrollList>(
            $"<UIScrollList size='500 400' padding='10' gap='5' {settings}><Button {cell}><Label /></Button></UIScrollList>");
        grid.SetCallback(Number, (index, _) => Calls.Add(index));
        grid.Refresh(50, -1);
        Frames(1);
        return grid;
    }

    UIAdvancedTableView Advanced(Source source, string settings = "")
    {
        var view = Open<UIAdvancedTableView>(
            $"<UIAdvancedTableView size='300' templateHeights='50, 50' {settings}>{TwoKinds}</UIAdvancedTableView>");
        view.Initialize(source);
        return view;
    }

    sealed class Source : UIAdvancedTableViewDelegate
    {
        /// <summary>
        /// Turn shifts which rows have which kind without changing their number.
        /// </summary>
        public int Rows, Turn;

        public int NumberOfSections() => 2;

        public int NumberOfRowsInSection(int section) => Rows;

        public int TemplateIndexForRow(int section, int row) => (row + Turn) % 2;

        public void RefreshCellForRow(int section, int row, SceneObject obj) => Number(1000 * section + row, obj);
    }
}
