namespace Orvane.Tests;

/// <summary>
/// The whole client and a practice server in one process, on one clock that moves with the frames. Set the server up, call
/// <see cref="Start"/>, and then only act and read as a player would. Every reply arrives in the frame after its request.
/// An error in the log fails the journey, unless it is named to <c>ExpectError</c>; so do a handler that throws, a message
/// without a handler and a text key without a text.
/// </summary>
public abstract partial class Journey : PlayedTest
{
    static readonly TimeSpan WaitLimit = TimeSpan.FromMinutes(1);

    readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("orvane-journey");

    /// <param name="isSaved">Account, preferences and world are kept in the data folder, as the real program does.</param>
    protected Journey(
        bool hasMonsters = true, bool isSaved = false, bool hasBots = false, bool hasEvents = false, bool hasTutorials = false)
    {
        Server = new PracticeServer(new ServerOptions
        {
            Clock = Stage.Clock,
            IsDrivenByHand = true,
            HasMonsters = hasMonsters,
            HasBots = hasBots,
            HasEvents = hasEvents,
            HasTutorials = hasTutorials,
            SaveFile = isSaved ? PracticeWorld.SaveFileIn(dataFolder.FullName) : null,
            LogFault = PracticeWorld.LogFault,
        });
        LocalizerUtility.KeyMissed += LogMissingText;
    }

    protected PracticeServer Server { get; private set; }

    /// <summary>Goes with the journey. What the client downloads lies here.</summary>
    protected DirectoryInfo DataFolder => dataFolder;

    public override void Dispose()
    {
        try
        {
            // Before the log is read: leaving and saving can go wrong too.
            Stage.Dispose();
            Server.Dispose();
        }
        finally
        {
            LocalizerUtility.KeyMissed -= LogMissingText;
            Assets.Close();
            dataFolder.Delete(recursive: true);
            base.Dispose();
        }
    }

    /// <summary>Starts the game on the journey's data folder, which is empty the first time.</summary>
    protected void Start()
    {
        AssetBundleManager.persistentDataPath = dataFolder.FullName;
        if (Server.Options.SaveFile != null)
            Stage.Preferences = new Preferences(Path.Combine(dataFolder.FullName, "preferences"));
        Config.Init();
        PracticeWorld.PointAt(Server.Addresses);
        if (Server.Options.SaveFile != null)
            Kivo.Use(LocalAccountService.Open(dataFolder.FullName, "player"));
        Game.Start();
        Frame();
    }

    /// <summary>Ends client and server in the program's order. The next ones have nothing of them but the data folder.</summary>
    protected virtual void EndProgram()
    {
        ReplaceStage();
        Server.Dispose();
        Assets.Close();
        Server = new PracticeServer(Server.Options);
    }

    // The game's time stands still while other threads work, so a loaded machine plays the same journey as an idle one.
    protected override void Frame()
    {
        base.Frame();
        Lockstep.Settle(Server);
        ResourceManager.Get().IndexBuild.Wait();
        Assert.True(SpinWait.SpinUntil(static () => Loom.Current!.numThreads == 0, WaitLimit), "A worker does not finish.");
    }

    static void LogMissingText(string key) => Log.Once(LogLevel.Error, $"There is no text \"{key}\".");
}
