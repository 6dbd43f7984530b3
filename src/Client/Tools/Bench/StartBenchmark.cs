using System.Diagnostics;

namespace Orvane;

/// <summary>
/// A cold start as the player has it, without the logos: from the birth of this process until the start button is drawn, with the
/// practice server started, the patch step run and the tables indexed.
/// </summary>
public sealed class StartBenchmark : IBenchmark
{
    static readonly TimeSpan WaitLimit = TimeSpan.FromSeconds(30);
    static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1.0 / Stage.MaxFramesPerSecond);

    public string Name => "start";

    public IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("orvane-bench");
        try
        {
            return [new("cold start to a usable login screen, logos aside", SecondsUntilUsable(folder.FullName), "s", 1.5)];
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static double SecondsUntilUsable(string dataFolder)
    {
        using var process = Process.GetCurrentProcess();
        var before = DateTime.Now - process.StartTime;
        var watch = Stopwatch.StartNew();

        using var renderer = new OffscreenRenderer();
        AssetBundleManager.persistentDataPath = dataFolder;
        Config.Init();
        using var world = PracticeWorld.Open(dataFolder, Config.defaultLanguage);
        using var stage = new Stage(new HeadlessWindow(), TimeProvider.System) { Renderer = renderer };
        Game.Start();
        stage.Scenes.Load(Scene_Base.LoginScene);

        while (watch.Elapsed < WaitLimit)
        {
            var frameEnd = watch.Elapsed + FrameTime;
            stage.Frame();
            if (Scene_Login.Get() is { IsWaitingForStart: true } && ResourceManager.Get().ReloadedAll)
                break;
            Thread.Sleep(Math.Max(0, (int)(frameEnd - watch.Elapsed).TotalMilliseconds));
        }
        return (before + watch.Elapsed).TotalSeconds;
    }
}
