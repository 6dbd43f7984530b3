namespace Orvane;

/// <summary>The game itself, in its window.</summary>
sealed class PlayCommand : ICommand
{
    static readonly Vector2 FirstSize = new(1280, 720);

    public string Name => "";

    public string Usage => "[--data FOLDER] [--dev]  plays; --data is where settings and saves are kept, --dev reads content/ as it lies";

    public int Run(CommandLine line)
    {
        using var window = new DesktopWindow("Orvane", FirstSize);
        var folder = AssetBundleManager.persistentDataPath = line.Value("data") ?? AssetBundleManager.persistentDataPath;
        using var log = new LogFile(Path.Combine(folder, "orvane.log"));
        Config.IsDevelopment = line.Has("dev");
        Config.Init();
        using var world = PracticeWorld.Open(folder);

        using var speakers = Speakers.Open();
        using var stage = new Stage(window, TimeProvider.System)
        {
            Renderer = window.Renderer,
            SoundDevice = speakers,
            Random = new Random(),
            Preferences = new Preferences(Path.Combine(folder, "preferences.json")),
        };
        Game.Start();
        window.Run(stage);
        return 0;
    }
}
