using System.Collections.Concurrent;

namespace Orvane;

/// <summary>Brings a patcher's results to the main thread, in their order.</summary>
public sealed class VKPatcherThreadExecutor : Component
{
    readonly ConcurrentQueue<Action> ThreadExecutorQueue = new();

    /// <summary>From any thread. What is queued during a pass runs in the next frame's.</summary>
    public void Enqueue(Action action) => ThreadExecutorQueue.Enqueue(action);

    protected override void OnLateFrame()
    {
        for (int left = ThreadExecutorQueue.Count; left > 0 && ThreadExecutorQueue.TryDequeue(out var action); left--)
            Guarded.Run(action, "A result of the patcher could not be handled");
    }
}
