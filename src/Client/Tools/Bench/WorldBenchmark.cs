using System.Diagnostics;
using Orvane.Practice;

namespace Orvane;

/// <summary>
/// The whole game, logged in to a practice server: entering the large map among a crowd, and running through that crowd by key.
/// Only the client's frames are timed. The memory is that of the process, with the server and all the crowd's connections.
/// </summary>
public sealed class WorldBenchmark : IBenchmark
{
    const int Entered = 100, Walking = 150;
    const int WarmUp = 1200, Measured = 1200, Patience = 6000;
    const float Lap = 12 * Land.Tile, Megabyte = 1 << 20;
    const string Runner = "Runner";

    Stage stage = null!;
    PracticeServer server = null!;
    (double Milliseconds, long Garbage) spent;
    Key held = Key.Right;

    public string Name => "world";

    static MyGameManager Shell => MyGameManager.Get();

    static Scene_Game Scene => Scene_Game.Get()!;

    static int Players => Scene.unitList.Count(unit => unit.gs_tunit!.type == UnitType.PLAYER);

    public IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("orvane-bench");
        try
        {
            AssetBundleManager.persistentDataPath = folder.FullName;
            using var renderer = new OffscreenRenderer();
            var data = new WorldData(LargeMap.Read);
            using (stage = new Stage { Renderer = renderer })
            using (server = new PracticeServer(new() { Clock = stage.Clock, IsDrivenByHand = true, Data = data }))
                return Play(renderer);
        }
        finally
        {
            Assets.Close();
            folder.Delete(recursive: true);
        }
    }

    Figure[] Play(OffscreenRenderer renderer)
    {
        LogIn();
        using var first = Gather(Entered);
        spent = default;
        server.Teleport(Runner, LargeMap.ID);
        PlayUntil(() => Scene.terrain is { Loaded: true, resMap.id: LargeMap.ID });
        double entering = spent.Milliseconds;
        spent = default;
        PlayUntil(() => Players > Entered);
        double queue = spent.Milliseconds / Entered;

        using var second = Gather(Walking - Entered);
        PlayUntil(() => Players > Walking);
        float home = MyPlayerUnit.Get()!.gs_position.X;
        stage.Input.Post(InputEvent.KeyDown(held));
        for (int frame = 0; frame < WarmUp; frame++)
            Run(home);

        var (times, garbage, memory, seen) = (new double[Measured], 0L, 0L, 0);
        for (int frame = 0; frame < Measured; frame++)
        {
            spent = default;
            Run(home);
            (times[frame], garbage) = (spent.Milliseconds, garbage + spent.Garbage);
            (memory, seen) = (Math.Max(memory, Environment.WorkingSet), seen + Scene.unitList.Count(unit => !unit.isOutOfScreen));
        }

        Array.Sort(times);
        return
        [
            new Figure($"all frames of entering 200 × 200 tiles with {Entered} players, until it shows", entering, "ms", 500),
            new Figure("mean frame while those players are then made, one in each",
                queue, "ms", 1000.0 / Stage.MostFramesPerSecond),
            new Figure(
                $"median frame with {Scene.unitList.Count} units, {seen / Measured} in view, in {renderer.DrawCalls} calls",
                times[Measured / 2], "ms", 4),
            new Figure("the slowest of the best 99 in 100 such frames", times[Measured * 99 / 100], "ms", 4),
            new Figure($"garbage of {Measured} such frames", garbage, "bytes", 0),
            new Figure("most memory meanwhile", memory / Megabyte, "MB", 300),
            new Figure("moves that the server refused", server.RefusedMoves, "moves", 0),
        ];
    }

    void LogIn()
    {
        Config.Init();
        PracticeWorld.PointAt(server.Addresses);
        Game.Start();
        PlayUntil(() => Scene_Login.Get() != null && AssetBundleManager.Get().loadedAll);
        GameContent.Load(LargeMap.OpenPack);
        Scene_Login.Get()!.OnStart();
        PlayUntil(() => Shell.GetPopup<Popup_Servers>() != null);

        int slot = server.AddCharacter(Shell.GetSNSID(), Runner);
        Shell.ConnectNow(server.WorldAddress);
        PlayUntil(() => Shell.GetPopup<Popup_Accounts>() != null);
        LoginState.OnLogin(slot, 0);
        Shell.scene!.Login();
        PlayUntil(() => MyPlayerUnit.Get() != null && !Shell.isLoading);
    }

    Crowd Gather(int count) => new(server, count, LargeMap.ID, record => record.clothes = Outfit.Mixed((int)record.id).Clothes());

    /// <summary>One frame of running up and down the road.</summary>
    void Run(float home)
    {
        float x = MyPlayerUnit.Get()!.gs_position.X;
        var wanted = x > home + Lap ? Key.Left : x < home ? Key.Right : held;
        if (wanted != held)
        {
            stage.Input.Post(InputEvent.KeyUp(held));
            stage.Input.Post(InputEvent.KeyDown(held = wanted));
        }
        Frame();
    }

    void PlayUntil(Func<bool> isDone)
    {
        for (int frame = 0; !isDone(); frame++)
        {
            if (frame > Patience)
                throw new TimeoutException("The game did not get on.");
            Frame();
        }
    }

    void Frame()
    {
        var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        stage.Step();
        spent.Garbage += GC.GetAllocatedBytesForCurrentThread() - allocated;
        spent.Milliseconds += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Lockstep.Settle(server);
        SpinWait.SpinUntil(static () => Loom.Current!.numThreads == 0);
    }
}
