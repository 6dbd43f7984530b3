/*
 * Scrolls four recycling lists of ten thousand entries and reports the median time and the garbage
 * of a frame for each. Every case goes through the generic Measure, which builds a fresh rig, puts
 * one list of the given type in a dialog, loads it and leaves the timing to ScreenRig.Scroll. Fill
 * is the one callback that writes a cell's text, whichever list asks.
 */
namespace Orvane;

/// <summary>Each kind of list with ten thousand entries, flung so fast that every frame fills new cells.</summary>
public sealed class ListsBenchmark : IBenchmark
{
    const int Entries = 10_000, PointsPerFrame = 70;

    const string Row = """
        <Button look="row">
          <Image look="cell" icon="sword" size="44" padding="10" />
          <Column width="fill"><Label look="label" /><Label look="note" text="Found in the old mill" /></Column>
          <Label look="number" text="320" />
        </Button>
        """;

    const string Cell =
        """<Button look="cell"><Image icon="sword" margin="10" /><Label look="over" at="bottom-right" /></Button>""";

    /// <summary>
    /// Made beforehand so that Fill allocates no strings, which would otherwise count in the
    /// garbage figure.
    /// </summary>
    static readonly string[] Names = [.. Enumerable.Range(0, Entries).Select(index => $"{index}")];

    public string Name => "lists";

    public IEnumerable<Figure> Measure() =>
    [
        .. Measure<UITableView>("rows", "rowHeight='60'", Row, table => table.Initialize(Entries, Fill)),
        .. Measure<UITableView>("measured rows", "", Row, table => table.Initialize(Entries, Fill)),
        .. Measure<UIScrollList>("cells in a grid", "", Cell, grid => grid.Show(Enumerable.Range(0, Entries), Fill)),
        .. Measure<UIMultiSectionTableView>("rows in sections", "sectionHeights='56, 64'", Row + Row,
            sections => sections.Initialize(_ => Entries / 2, (_, row, cell) => Fill(row, cell))),
    ];

    static void Fill(int index, SceneObject cell) => cell.GetInChildren<Label>()!.Text = Names[index];

    static Figure[] Measure<T>(string what, string settings, string cells, Action<T> load) where T : RecyclingView
    {
        using var rig = new ScreenRig();
        // The type's name doubles as its tag in the markup, so the list created is the one
        // GetInChildren looks for.
        string kind = typeof(T).Name;
        var list = Template.Of($"<Column look='dialog'><{kind} gap='4' {settings}>{cells}</{kind}></Column>")
            .Create(rig.Root).GetInChildren<T>()!;
        load(list);
        // The remainder sends the list back to the top when it reaches its end: with a range of
        // 1,000, 980 + 70 becomes 50.
        return rig.Scroll($"while {Entries:#,0} {what} scroll", list,
            () => list.Position = new Vector2(0, (list.Position.Y + PointsPerFrame) % list.Range.Y));
    }
}
