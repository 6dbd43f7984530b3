using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Keeps the process from holding memory of the system's that it no longer uses.</summary>
public static unsafe class ProcessMemory
{
    /// <summary>The C library's number for the size from which a block has pages of its own.</summary>
    const int MmapThreshold = -3;

    static readonly TimeSpan BetweenTrims = TimeSpan.FromSeconds(3);

    /// <summary>
    /// Has what is freed natively go back to the system every few seconds, until the result is disposed. Left to itself, the C
    /// library of Linux keeps it all: decoded pictures, and what compiling methods and shaders took. Told to give it back at once,
    /// it would have a driver that draws in software touch megabytes of new memory in each frame, which halves their rate.
    /// Only large pictures go back at once, so that they leave no gaps.
    /// </summary>
    public static IDisposable KeepNativeHeapSmall()
    {
        const int LargePicture = 1 << 20;
        if (CFunction("mallopt") is not 0 and var set)
            ((delegate* unmanaged<int, int, int>)set)(MmapThreshold, LargePicture);
        return new Timer(static _ => TrimNativeHeap(), null, BetweenTrims, BetweenTrims);
    }

    /// <summary>
    /// Hands back all memory that is not in use, which stops the program for about two frames. The collector would do so only
    /// when more is asked of it, and steady frames ask for nothing: what a load left behind would stay for good.
    /// </summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        TrimNativeHeap();
    }

    static void TrimNativeHeap()
    {
        if (CFunction("malloc_trim") is not 0 and var trim)
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    /// <returns>0 where the C library has none of that name.</returns>
    static nint CFunction(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out nint at) ? at : 0;
}
