namespace Orvane;

/// <summary>A stage that draws, with a canvas for the screens' benchmarks.</summary>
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

    /// <summary>The time and the garbage of frames with the pointer over a view, once they run smoothly.</summary>
    public Figure[] Scroll(string what, ScrollView view, Action move)
    {
        const int Frames = FrameTimes.Measured;
        Stage.Input.Post(InputEvent.Move(view.Rect.World.Center));
        var (median, garbage) = FrameTimes.Measure(Frames * 3, Frames, () =>
        {
            move();
            Stage.Step();
        });
        return [new($"median frame {what}", median, "ms", 1), new($"garbage of {Frames} such frames", garbage, "bytes", 0)];
    }

    public void Dispose()
    {
        Stage.Dispose();
        renderer.Dispose();
    }
}
