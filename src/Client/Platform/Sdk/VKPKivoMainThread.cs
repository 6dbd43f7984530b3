using System.Collections.Concurrent;

namespace Orvane;

/// <summary>Brings the platform's answers to the main thread: all run at the start of a frame, in their order.</summary>
sealed class VKPKivoMainThread
{
    readonly ConcurrentQueue<Action> executionQueue = new();

    public VKPKivoMainThread(Stage stage) => stage.Each(FramePhase.Input, RunPass);

    /// <summary>What an answer queues in its turn runs in the same pass.</summary>
    public void Execute(Action action) => executionQueue.Enqueue(action);

    void RunPass()
    {
        while (executionQueue.TryDequeue(out var action))
            Guarded.Run(action, "An answer of the platform failed");
    }
}
