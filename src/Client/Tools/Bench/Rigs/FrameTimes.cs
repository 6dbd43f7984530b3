using System.Diagnostics;

namespace Orvane;

/// <summary>The benchmarks' stopwatch: what a steady frame costs, or any other work that is done again and again.</summary>
static class FrameTimes
{
    public const int WarmUp = 1200, Measured = 600;

    /// <inheritdoc cref="Measure(int, int, Action)"/>
    public static (double Median, long Garbage) Measure(Stage stage) => Measure(WarmUp, Measured, () => stage.Step());

    /// <returns>The median in milliseconds, and the bytes that all measured rounds allocated.</returns>
    public static (double Median, long Garbage) Measure(int warmUp, int rounds, Action work)
    {
        for (int round = 0; round < warmUp; round++)
            work();

        double[] times = new double[rounds];
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int round = 0; round < rounds; round++)
            times[round] = Milliseconds(work);
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        return (Median(times), garbage);
    }

    public static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static double Median(double[] times) => times.Order().ElementAt(times.Length / 2);
}
