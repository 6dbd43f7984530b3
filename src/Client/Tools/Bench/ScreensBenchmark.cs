using System.Diagnostics;

namespace Orvane;

/// <summary>The toolkit's own cost: opening a window of sixty cells, and frames in which its list runs under the pointer.</summary>
public sealed class ScreensBenchmark : IBenchmark
{
    const int Cells = 60, Openings = 200, Frames = 600;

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
        using var renderer = new OffscreenRenderer();
        using var stage = new Stage { Renderer = renderer };
        var canvas = Canvas.Create().Object;
        double opening = Median(Openings, () =>
        {
            canvas.DestroyChildren();
            Open(canvas);
            stage.Step();
        });

        var (list, count) = (canvas.GetInChildren<ScrollView>()!, canvas.Find("count")!.Get<Label>()!);
        stage.Input.Post(InputEvent.Move(list.Rect.World.Center));
        Action frame = () =>
        {
            list.Position = list.Range * MathF.Abs(MathF.Sin((float)Time.Now));
            count.SetText("12345".AsSpan((int)(Time.FrameCount % 5)));
            stage.Step();
        };
        Median(Frames, frame);
        double scrolling = Median(Frames, frame);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
            frame();
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        return
        [
            new Figure($"building, laying out and drawing a window of {Cells} cells anew", opening, "ms", 4),
            new Figure("median frame while it scrolls and a text changes", scrolling, "ms", 1),
            new Figure($"garbage of {Frames} such frames", garbage, "bytes", 0),
        ];
    }

    static void Open(SceneObject canvas)
    {
        var cells = Template.Of(Window).Create(canvas).Find("cells");
        for (int i = 0; i < Cells; i++)
            Template.Of(Cell).Create(cells);
    }

    static double Median(int runs, Action work) => Enumerable.Range(0, runs).Select(_ =>
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }).Order().ElementAt(runs / 2);
}
