using System.Diagnostics;

namespace Orvane;

/// <summary>What the steady frames of a stage cost.</summary>
static class FrameTimes
{
    public const int WarmUp = 1200, Measured = 600;

    /// <returns>The median in milliseconds, and the bytes that all measured frames allocated.</returns>
    public static (double Median, long Garbage) Measure(Stage stage)
    {
        stage.Step(WarmUp);
        double[] times = new double[Measured];
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < times.Length; frame++)
        {
            long start = Stopwatch.GetTimestamp();
            stage.Step();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        return (times.Order().ElementAt(times.Length / 2), garbage);
    }
}
