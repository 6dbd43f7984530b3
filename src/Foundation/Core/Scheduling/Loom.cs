namespace Orvane;

/// <summary>Carries work between threads: any thread may queue an action for the main thread, or hand one to a worker.</summary>
public sealed class Loom
{
    public const int maxThreads = 8;

    readonly Lock gate = new();
    readonly List<(double Time, Action Action)> delayed = [];
    readonly Queue<Action> waitingForWorker = new();
    List<Action> actions = [];
    List<Action> currentActions = [];
    double frameTime = Time.Now;

    Loom(Stage stage) => stage.Each(FramePhase.Scheduler, RunPass);

    /// <summary>Null when no stage runs. The start of the game asks for it, so that it is made on the main thread.</summary>
    public static Loom? Current => Stage.IsRunning ? Stage.Local(static () => new Loom(Stage.Current)) : null;

    /// <summary>How many actions run on workers now.</summary>
    public int numThreads { get; private set; }

    /// <summary>Runs the action in the next frame's pass, or in the first pass after so many seconds.</summary>
    public static void QueueOnMainThread(Action action, float time = 0) => Current?.Queue(action, time);

    /// <summary>Runs the action on a worker, as soon as fewer than <see cref="maxThreads"/> do. It never blocks.</summary>
    public static void RunAsync(Action action)
    {
        if (Current is { } loom)
            loom.Offer(action);
        else
            ThreadPool.QueueUserWorkItem(_ => Guarded.Run(action, "An action on a worker failed"));
    }

    /// <summary>For threads that may outlive their stage: what they queue here never reaches a later one.</summary>
    public void Queue(Action action, float time = 0)
    {
        lock (gate)
        {
            if (time == 0)
                actions.Add(action);
            else
                delayed.Add((frameTime + time, action));
        }
    }

    void RunPass()
    {
        lock (gate)
        {
            frameTime = Time.Now;
            (currentActions, actions) = (actions, currentActions);
            TakeDueActions();
        }
        foreach (var action in currentActions)
            Guarded.Run(action, "An action queued for the main thread failed");
        currentActions.Clear();
    }

    void TakeDueActions()
    {
        int kept = 0;
        for (int i = 0; i < delayed.Count; i++)
        {
            if (delayed[i].Time <= frameTime)
                currentActions.Add(delayed[i].Action);
            else
                delayed[kept++] = delayed[i];
        }
        delayed.RemoveRange(kept, delayed.Count - kept);
    }

    void Offer(Action action)
    {
        lock (gate)
        {
            waitingForWorker.Enqueue(action);
            if (numThreads == maxThreads)
                return;
            numThreads++;
        }
        ThreadPool.QueueUserWorkItem(_ => Work());
    }

    void Work()
    {
        while (DequeueOrExit() is { } action)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                Queue(() => Log.Error("An action on a worker failed", error));
            }
        }
    }

    Action? DequeueOrExit()
    {
        lock (gate)
        {
            if (!waitingForWorker.TryDequeue(out var action))
                numThreads--;
            return action;
        }
    }
}
