/*
 * Runs the game from the command line: it checks the account name, opens the window and the log,
 * then hands over to Play, which configures the client, builds the stage and runs the window's
 * loop. The data folder chosen in Run is shared by the log, preferences, practice world and local
 * accounts. Run returns 0 after a normal end, 2 for a bad argument and 1 for a logged exception.
 */
namespace Orvane;

/// <summary>The game itself, in its window.</summary>
sealed class PlayCommand : ICommand
{
    public static readonly Vector2 FirstSize = new(1280, 720);

    public string Name => "";

    public string Usage =>
        "[--lobby URL] [--data FOLDER] [--account NAME] [--dev]: plays, on the practice server unless a lobby is given";

    public int Run(CommandLine line)
    {
        string account = line.Value("account") ?? "player";
        if (!LocalAccountService.IsAccountName(account))
        {
            Console.Error.WriteLine("--account needs a name of up to 32 letters, digits, - and _.");
            return 2;
        }

        // Declared outside the try, window and log outlive everything Play opens, so the log can
        // still take an error.
        using var window = new DesktopWindow("Orvane", FirstSize) { Icon = BuiltIn.Load<Texture>("app_icon") };
        string folder = line.Value("data") ?? AssetBundleManager.persistentDataPath;
        AssetBundleManager.persistentDataPath = folder;
        using var log = new LogFile(Path.Combine(folder, "orvane.log"));
        try
        {
            return Play(line, window, folder, account);
        }
        catch (Exception error) when (IsLogged(error))
        {
            return 1;
        }
    }

    /// <summary>Asked before anything is disposed of, so that the log begins with the cause and not with what follows from it.</summary>
    static bool IsLogged(Exception error)
    {
        // An exception filter runs before the stack unwinds, so this precedes the disposals in
        // Play; returning true then lets the catch run.
        Log.Error("The game ends", error);
        return true;
    }

    static int Play(CommandLine line, DesktopWindow window, string folder, string account)
    {
        Config.IsDevelopment = line.Has("dev");
        Config.Init();
        // The lobby is settled before PracticeWorld.Open, which starts no server once
        // Config.webURL is filled.
        if (line.Has("lobby") && !Config.TryUseLobby(line.Value("lobby")))
        {
            Console.Error.WriteLine("--lobby needs an http or https address.");
            return 2;
        }

        var preferences = new Preferences(Path.Combine(folder, "preferences.json"));
        // Open may return null, which using accepts. Disposal runs in reverse: stage, then
        // speakers, then world.
        using var world = PracticeWorld.Open(folder, preferences.GetText(Localizer.LanguagePreference, Config.defaultLanguage));
        using var speakers = SdlSoundDevice.Open();
        using var stage = new Stage(window, TimeProvider.System)
        {
            Renderer = window.Renderer,
            SoundDevice = speakers,
            Random = new Random(),
            Preferences = preferences,
        };
        // Game.Start works on the current stage, so the stage is built before this point.
        Kivo.Use(LocalAccountService.Open(folder, account));
        Game.Start();
        ScreenWarmUp.Begin();
        window.Run(stage);
        return 0;
    }
}
