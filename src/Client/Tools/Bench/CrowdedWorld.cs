/*
 * Runs the real client against a practice server in one process, and adds up in Spent what the
 * client's steps cost. The constructor starts the game, and LogIn has to come before the methods
 * that enter a map or steer. Frames pass only through Frame, which Run calls once and PlayUntil
 * calls until a condition holds. Spent grows until the caller clears it, so it can hold one frame
 * or a whole loading.
 */
using System.Diagnostics;
using Orvane.Practice;

namespace Orvane;

/// <summary>The whole game on a stage, logged in to a practice server that has the large map, with a runner to steer.</summary>
sealed class CrowdedWorld : IDisposable
{
    public const string Runner = "Runner";

    /// <summary>
    /// Counted in frames, not in time, so a slow machine does not run into it sooner.
    /// </summary>
    const int WaitLimit = 6000;
    const float Lap = 12 * Land.Tile;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-bench");
    readonly Stage stage;
    Crowd? crowd;
    Key held = Key.Right;
    float home;

    /// <summary>Takes over the stage, whose clock must be one that moves with its steps.</summary>
    public CrowdedWorld(Stage stage)
    {
        this.stage = stage;
        // The server shares the stage's clock and is driven by hand, so it gets on only as Frame
        // lets it.
        Server = new PracticeServer(new() { Clock = stage.Clock, IsDrivenByHand = true, Data = new WorldData(LargeMap.Read) });
        Server.Switches.AreMonstersPeaceful = true;
        // The folder and the server's addresses are set before the game starts, so that it runs on
        // them from its first frame.
        AssetBundleManager.persistentDataPath = folder.FullName;
        Config.Init();
        PracticeWorld.PointAt(Server.Addresses);
        Game.Start();
    }

    public static Scene_Game Scene => Scene_Game.Get()!;

    public PracticeServer Server { get; }

    /// <summary>What the client's frames have cost since this was last cleared. The server's share is left out.</summary>
    public (double Milliseconds, long Garbage) Spent { get; set; }

    public void LogIn()
    {
        PlayUntil(() => Scene_Login.Get() != null && AssetBundleManager.Get().loadedAll);
        GameContent.Load(LargeMap.OpenPack);
        Scene_Login.Get()!.OnStart();
        PlayUntil(() => Shell.GetPopup<Popup_Servers>() != null);

        int slot = Server.AddCharacter(Shell.GetSNSID(), Runner);
        Shell.ConnectNow(Server.WorldAddress);
        PlayUntil(() => Shell.GetPopup<Popup_Accounts>() != null);
        LoginState.OnLogin(slot, 0);
        Shell.scene!.Login();
        PlayUntil(() => MyPlayerUnit.Get() != null && !Shell.isLoading);
    }

    /// <summary>Puts so many more players on the large map, each dressed differently.</summary>
    public void Gather(int count) =>
        crowd = new Crowd(Server, count, LargeMap.ID, record => record.clothes = Outfit.Mixed((int)record.id).Clothes());

    public void EnterLargeMap()
    {
        Server.Teleport(Runner, LargeMap.ID);
        // The map's ID is checked as well, because the terrain that is being left is loaded too.
        PlayUntil(() => Scene.terrain is { Loaded: true, resMap.id: LargeMap.ID });
    }

    public void EnterFullHouse()
    {
        Server.Command(Runner, "//mansion");
        PlayUntil(() => Scene.terrain is { Loaded: true, itemTiles: not null });
    }

    public void WaitForOthers(int count) =>
        PlayUntil(() => Scene.unitList.Count(unit => unit.gs_tunit!.type == UnitType.PLAYER) > count);

    public void StartRunning()
    {
        home = MyPlayerUnit.Get()!.gs_position.X;
        stage.Input.Post(InputEvent.KeyDown(held));
    }

    /// <summary>One frame of running up and down the road.</summary>
    public void Run()
    {
        float x = MyPlayerUnit.Get()!.gs_position.X;
        // Between the two ends the held key stays, so the runner turns only after passing home or
        // the point twelve tiles to its right.
        var wanted = x > home + Lap ? Key.Left : x < home ? Key.Right : held;
        if (wanted != held)
        {
            // The old key is released first, so that the two directions are not held together.
            stage.Input.Post(InputEvent.KeyUp(held));
            stage.Input.Post(InputEvent.KeyDown(wanted));
            held = wanted;
        }
        Frame();
    }

    public void Dispose()
    {
        // The folder goes last, once the game and its assets, which were pointed at it, are
        // closed.
        crowd?.Dispose();
        Server.Dispose();
        stage.Dispose();
        Assets.Close();
        folder.Delete(recursive: true);
    }

    void PlayUntil(Func<bool> isDone)
    {
        for (int frame = 0; !isDone(); frame++)
        {
            if (frame > WaitLimit)
                throw new TimeoutException("The game did not get on.");
            Frame();
        }
    }

    void Frame()
    {
        long start = Stopwatch.GetTimestamp();
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        stage.Step();
        Spent = (Spent.Milliseconds + Stopwatch.GetElapsedTime(start).TotalMilliseconds,
            Spent.Garbage + GC.GetAllocatedBytesForCurrentThread() - allocated);
        // The server's turn and the wait for the client's background work come after the cost is
        // taken, so neither counts. Waiting here also lets the next frame begin with no such work
        // under way.
        Lockstep.Settle(Server);
        SpinWait.SpinUntil(static () => Loom.Current!.numThreads == 0);
    }
}
