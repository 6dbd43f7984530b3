using System.Collections;

namespace Orvane;

/// <summary>
/// Runs deferred work under ids, across scene changes, on the main thread. It knows nothing of who asked: an owner keeps the
/// id, tests it with <c>id &gt; 0</c> and ends the work with <c>id = CoroutineManager.Stop(id)</c> when it goes.
/// </summary>
public sealed partial class CoroutineManager : IDisposable
{
    /// <summary>The id of no work at all.</summary>
    public const long None = -1;

    readonly Dictionary<long, (Routine? Handle, IEnumerator Steps)> registry = [];
    readonly Dictionary<float, Wait> timeInterval = [];
    readonly List<Action?> onDestroyCallbacks = [];

    internal long LastId { get; set; }

    public static bool Initialize() => Stage.IsRunning && Get() != null;

    public static CoroutineManager Get() => Stage.Local<CoroutineManager>();

    /// <summary>The handle of work that still runs.</summary>
    public static Routine? Get(long id) => Get().registry.GetValueOrDefault(id).Handle;

    /// <summary>Adds something to do when the program ends.</summary>
    public static void AddDestroyCallback(Action? action) => Get().onDestroyCallbacks.Add(action);

    public static long StartGetID(IEnumerator routine)
    {
        Start(routine, out long id);
        return id;
    }

    public static Routine Start(IEnumerator routine) => Start(routine, out _);

    /// <summary>Runs the first step inside the call. A step that throws is logged and ends only its own routine.</summary>
    public static Routine Start(IEnumerator routine, out long id)
    {
        var scheduler = Get();
        id = scheduler.GetNewID();
        scheduler.registry.Add(id, (null, routine));
        var handle = Stage.Current.Routines.Start(scheduler.Registered(id, routine));
        if (!handle.IsDone)
            scheduler.registry[id] = (handle, routine);
        return handle;
    }

    /// <returns>Always <see cref="None"/>, to be stored where the id was.</returns>
    public static long Stop(long id)
    {
        if (id > 0 && Get().registry.Remove(id, out var work))
            work.Handle?.Stop();
        return None;
    }

    /// <returns>The id under which the routine ran; <see cref="None"/>, and nothing is stopped, when it is not ours.</returns>
    public static long Stop(Routine? handle)
    {
        foreach (var (id, work) in Get().registry)
        {
            if (handle == null || work.Handle != handle)
                continue;
            Stop(id);
            return id;
        }
        return None;
    }

    public static void Stop(List<long>? ids) => ids?.ForEach(static id => Stop(id));

    public static void Stop(IEnumerator routine) => Stop(Get().registry.FirstOrDefault(work => work.Value.Steps == routine).Key);

    public static void StopAll() => Stop([.. Get().registry.Keys]);

    /// <summary>The one wait object of that duration, so that waiting makes no garbage.</summary>
    public static Wait WaitForSeconds(float seconds) => Get().timeInterval.ComputeIfAbsent(seconds, Wait.Seconds);

    void IDisposable.Dispose()
    {
        StopAll();
        // These stop the threads of the connections, so one that fails must not keep the others from running.
        foreach (var callback in onDestroyCallbacks.ToArray())
            Guarded.Run(callback, "A callback at the end of the run failed");
        onDestroyCallbacks.Clear();
    }

    long GetNewID()
    {
        do
            LastId = LastId >= long.MaxValue - 1 ? 1 : LastId + 1;
        while (registry.ContainsKey(LastId));
        return LastId;
    }

    IEnumerator Registered(long id, IEnumerator routine)
    {
        try
        {
            yield return routine;
        }
        finally
        {
            registry.Remove(id);
        }
    }
}
