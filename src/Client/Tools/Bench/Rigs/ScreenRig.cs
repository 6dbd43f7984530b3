using System.Diagnostics;

namespace Orvane;

/// <summary>A stage that draws, and the stopwatch of the screens' benchmarks.</summary>
sealed class ScreenRig : IDisposable
{
    readonly OffscreenRenderer renderer = new();

    public ScreenRig()
    {
        Stage = new Stage { Renderer = renderer };
        Root = Canvas.Create().Object;
    }

    public Stage Stage { get; }

    public SceneObject Root { get; }

    public static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static double Median(int runs, Func<double> measure) =>
        Enumerable.Range(0, runs).Select(_ => measure()).Order().ElementAt(runs / 2);

    /// <summary>The time and the garbage of frames with the pointer over a view, once they run smoothly.</summary>
    public Figure[] Scroll(string what, ScrollView view, Action move)
    {
        const int Frames = 600;
        Stage.Input.Post(InputEvent.Move(view.Rect.World.Center));
        Action frame = () =>
        {
            move();
            Stage.Step();
        };
        Median(Frames * 3, () => Milliseconds(frame));
        double median = Median(Frames, () => Milliseconds(frame));
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
            frame();
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        return [new($"median frame {what}", median, "ms", 1), new($"garbage of {Frames} such frames", garbage, "bytes", 0)];
    }

    public void Dispose()
    {
        Stage.Dispose();
        renderer.Dispose();
    }
}
