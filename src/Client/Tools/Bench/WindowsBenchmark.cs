namespace Orvane;

/// <summary>
/// Opens every window that has a sample, each on a stage of its own. Only the code and the templates are warm, so a window that
/// the game scene builds ahead is quicker in play than here.
/// </summary>
public sealed class WindowsBenchmark : IBenchmark
{
    const int Later = 5, SettlingFrames = 20;
    const double SlowestFirst = 33, SlowestLater = 8;

    public string Name => "windows";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        SamplePlayer.LogIn();
        SampleScene.Enter();
        rig.WarmUp();
        rig.Stage.Dispose();

        var windows = TypeScanner.CreateAll<ISample>()
            .Where(static sample => sample.Screen.IsAssignableTo(typeof(UIPopup)))
            .Where(static sample => !sample.Screen.IsAssignableTo(typeof(Popup_Toast)))
            .DistinctBy(static sample => sample.Screen)
            .Select(sample => Open(sample, rig.Stage.Renderer!))
            .ToList();
        return
        [
            .. Sum("first", windows.ConvertAll(static one => (one.Name, one.First)), 16, SlowestFirst),
            .. Sum("later", windows.ConvertAll(static one => (one.Name, one.Later)), 4, SlowestLater),
        ];
    }

    /// <summary>The median, the slowest window, and any other beyond the limit.</summary>
    static IEnumerable<Figure> Sum(string which, List<(string Name, double Time)> times, double median, double slowest) =>
    [
        new($"median {which} opening of {times.Count} windows",
            FrameTimes.Median([.. times.Select(static one => one.Time)]), "ms", median),
        .. times.OrderByDescending(static one => one.Time).TakeWhile((one, rank) => rank == 0 || one.Time > slowest)
            .Select(one => new Figure($"{which} opening of {one.Name}", one.Time, "ms", slowest)),
    ];

    static (string Name, double First, double Later) Open(ISample sample, IRenderer renderer)
    {
        using var stage = new Stage { Renderer = renderer };
        GameContent.Load();
        Canvas.Create().Object.Add(new EmptyScene());
        stage.Step(SettlingFrames);
        FakeServer.Get();
        sample.Prepare();
        double[] times = [.. Enumerable.Range(0, Later + 1).Select(_ => OpenOnce())];
        return (sample.Screen.Name, times[0], FrameTimes.Median(times[1..]));

        double OpenOnce()
        {
            Shell.HideAllPopups(forced: true);
            stage.Step(SettlingFrames);
            return FrameTimes.Milliseconds(() =>
            {
                sample.Fill(Shell.ShowPopup(sample.Screen.Name)!.Object);
                stage.Step();
            });
        }
    }
}
