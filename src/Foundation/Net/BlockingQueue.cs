using System.Collections;

namespace Orvane;

/// <summary>Hands items from any threads to one that waits for them, half a second at a time.</summary>
public sealed class BlockingQueue<T> : IEnumerable<T?>
{
    const int WaitMilliseconds = 500;

    readonly Queue<T> queue = new();

    public void Enqueue(T data)
    {
        // Asking a struct would box it.
        if (!typeof(T).IsValueType)
            ArgumentNullException.ThrowIfNull(data);
        lock (queue)
        {
            queue.Enqueue(data);
            Monitor.Pulse(queue);
        }
    }

    /// <summary>The oldest item, or the default when none came within half a second.</summary>
    public T? Dequeue()
    {
        lock (queue)
        {
            while (queue.Count == 0)
            {
                if (!Monitor.Wait(queue, WaitMilliseconds))
                    return default;
            }
            return queue.Dequeue();
        }
    }

    public void Clear()
    {
        lock (queue)
            queue.Clear();
    }

    /// <summary>Never ends: each step is one <see cref="Dequeue"/>.</summary>
    public IEnumerator<T?> GetEnumerator()
    {
        while (true)
            yield return Dequeue();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
