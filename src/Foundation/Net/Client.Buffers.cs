using System.Collections.Concurrent;

namespace Orvane;

// Scratch streams for whoever assembles bytes, on any thread.
public abstract partial class Client
{
    const int LargestPooledBuffer = 128 << 10;

    static readonly ConcurrentBag<MemoryStream> _smallPools = [];

    public static MemoryStream PopBuffer() => _smallPools.TryTake(out var idle) ? idle : new();

    /// <summary>A large one is let go instead of being kept.</summary>
    public static void ReturnBuffer(MemoryStream ms)
    {
        if (ms.Length >= LargestPooledBuffer)
            return;
        ms.SetLength(0);
        _smallPools.Add(ms);
    }
}
