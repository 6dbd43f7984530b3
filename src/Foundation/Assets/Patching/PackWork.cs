namespace Orvane;

/// <summary>Checking and fetching packs off the main thread. It is counted, so that a stepped clock can wait for it.</summary>
static class PackWork
{
    static readonly List<Task> started = [];

    public static bool IsUnderWay
    {
        get
        {
            lock (started)
                return started.Exists(static task => !task.IsCompleted);
        }
    }

    public static Task<T> Count<T>(Task<T> task)
    {
        lock (started)
        {
            started.RemoveAll(static earlier => earlier.IsCompleted);
            started.Add(task);
        }
        return task;
    }
}
