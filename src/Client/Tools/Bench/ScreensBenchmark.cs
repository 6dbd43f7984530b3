/*
 * Measures the interface toolkit by building the same bag window over and over, first with plain
 * cells and then with item icons, and by scrolling it in between. Each building round clears the
 * canvas, creates the window from its template, fills the grid and steps the stage once. The
 * window of the last round stays and is the one that scrolls.
 */
namespace Orvane;

/// <summary>
/// The toolkit's own cost: opening a window of sixty cells, and frames in which its list runs under the pointer.
/// </summary>
public sealed class ScreensBenchmark : IBenchmark
{
    const int Cells = 60, Openings = 200;

    const string Window = """
        <Column look="dialog" height="400">
          <Row look="head"><Label look="title" text="Bag" width="fill" /><Button look="icon" icon="close" /></Row>
          <Panel look="hem" />
          <ScrollView height="fill"><Grid name="cells" cell="56" gap="8" /></ScrollView>
          <Row look="foot"><Label name="count" /><Button look="main" text="Sort" /></Row>
        </Column>
        """;

    const string Cell = """
        <Button look="cell">
          <Panel skin="grade" color="rare-frame" />
          <Image icon="sword" margin="10" />
          <Image look="mark" icon="lock" at="top-left" />
          <Label look="over" text="24" at="bottom-right" />
        </Button>
        """;

    public string Name => "screens";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        // There is no warm-up, as the median of 200 rounds is hardly moved by a few slow first
        // ones.
        double opening = FrameTimes.Measure(warmUp: 0, Openings, () =>
        {
            // Without this the windows would pile up and each round would draw one more.
            rig.Root.DestroyChildren();
            Open(rig.Root);
            rig.Stage.Step();
        }).Median;

        // Both belong to the window of the last round, so they are looked up after the loop.
        var list = rig.Root.GetInChildren<ScrollView>()!;
        var count = rig.Root.Find("count")!.Get<Label>()!;
        // The order matters: OpenIcons destroys the window whose list and label the scrolling
        // uses, so it comes last.
        return
        [
            new Figure($"building, laying out and drawing a window of {Cells} cells", opening, "ms", 4),
            .. rig.Scroll("while it scrolls and a text changes", list, () =>
            {
                // The absolute sine lies between 0 and 1, so the list swings from end to end
                // without leaving its range.
                list.Position = list.Range * MathF.Abs(MathF.Sin((float)Time.Now));
                // Slices of one constant, from "12345" down to "5", give a new text each frame
                // without allocating a string.
                count.SetText("12345".AsSpan((int)(Time.FrameCount % 5)));
            }),
            new Figure($"building, filling and drawing a window of {Cells} item icons", OpenIcons(rig), "ms", 4),
        ];
    }

    static double OpenIcons(ScreenRig rig)
    {
        GameContent.Load();
        // The items are made once, outside the measured work. With fewer than 60 kinds in the
        // tables, the window has fewer icons.
        TItem[] items =
            [.. ResourceManager.Get().allItems.Take(Cells).Select(kind => new TItem { data_id = kind.id, count = 24 })];
        return FrameTimes.Measure(warmUp: 0, Openings, () =>
        {
            rig.Root.DestroyChildren();
            var cells = Template.Of(Window).Create(rig.Root).Find("cells");
            foreach (var item in items)
                Template.Of<Thumb>().Create<Thumb>(cells).SetFlag(Thumb.FlagType.TOOL_TIP).RefreshItem(item).SetOnClick(_ => { });
            rig.Stage.Step();
        }).Median;
    }

    static void Open(SceneObject canvas)
    {
        var cells = Template.Of(Window).Create(canvas).Find("cells");
        for (int i = 0; i < Cells; i++)
            Template.Of(Cell).Create(cells);
    }
}
