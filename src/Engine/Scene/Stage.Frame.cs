namespace Orvane.Engine;

// What happens in a frame, and in which order.
public sealed partial class Stage
{
    public const int MaxFramesPerSecond = 60;

    /// <summary>After a longer stall the game goes on where it was instead of leaping.</summary>
    const float LongestFrame = 1f / 3;

    /// <summary>
    /// A frame this close to one step gets exactly one, or a steady 60 Hz would now and then take none and then two.
    /// </summary>
    const float StepSlack = Time.FixedDelta / 4;

    readonly HookList[] listeners = [new(Hook.OnFixedStep), new(Hook.OnFrame), new(Hook.OnLateFrame)];
    readonly List<Action>[] services = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    readonly Queue<Component> starting = new();
    readonly PriorityQueue<SceneObject, double> doomed = new();
    float unstepped;
    Vector2 seenSize;
    bool hadFocus, wasMinimized;

    /// <summary>The window has another size than in the last frame.</summary>
    public event Action? Resized;

    /// <summary>How many frames a second whoever drives them should aim at.</summary>
    public int TargetFrameRate { get; set => field = Math.Clamp(value, 1, MaxFramesPerSecond); } = MaxFramesPerSecond;

    /// <summary>Seconds of game time in one second of the clock.</summary>
    public float TimeScale { get; set; } = 1;

    internal float Delta { get; private set; }

    internal float UnscaledDelta { get; private set; }

    internal double Now { get; private set; }

    internal double Unscaled { get; private set; }

    internal double Real => Clock.GetElapsedTime(startedAt).TotalSeconds;

    internal long FrameCount { get; private set; }

    /// <summary>Runs the service in every frame from now on.</summary>
    public void Each(FramePhase phase, Action service) => services[(int)phase].Add(service);

    public void Frame()
    {
        ReadClock();
        ReadWindow();
        Run(FramePhase.Input);
        RunFixedSteps();
        Run(Hook.OnFrame);
        Routines.RunFrame();
        Run(FramePhase.Scheduler);
        Run(FramePhase.Animation);
        Run(Hook.OnLateFrame);
        Run(FramePhase.Late);
        StartComponents();
        Run(FramePhase.Layout);
        if (!Window.IsMinimized)
            Renderer?.Draw(this);
        Routines.RunEndOfFrame();
        Run(FramePhase.End);
        while (doomed.TryPeek(out _, out double due) && due <= Now)
            doomed.Dequeue().DestroyNow();
        Scenes.LoadRequested();
    }

    /// <summary>Runs frames at once, a sixtieth of a second apart on the stage's manual clock.</summary>
    public void Step(int frames = 1)
    {
        var clock = Clock as ManualClock
            ?? throw new InvalidOperationException("Only a stage with a manual clock can be stepped.");
        for (int i = 0; i < frames; i++)
        {
            clock.Advance(1.0 / MaxFramesPerSecond);
            Frame();
        }
    }

    /// <summary>Steps through so many seconds.</summary>
    public void Play(double seconds) => Step((int)Math.Ceiling(seconds * MaxFramesPerSecond - 1e-3));

    internal HookList Listeners(Hook hook) => listeners[(int)hook];

    internal void StartSoon(Component component) => starting.Enqueue(component);

    internal void DestroyLater(SceneObject target, float seconds) => doomed.Enqueue(target, Now + seconds);

    /// <summary>Runs each of the listeners. What one throws is logged and stops nothing else.</summary>
    internal static void Guard(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Log.Once(LogLevel.Error, $"A service of the frame failed: {error}");
            }
        }
    }

    void ReadClock()
    {
        double real = Real;
        UnscaledDelta = (float)(real - Unscaled);
        Unscaled = real;
        Delta = Math.Min(UnscaledDelta, LongestFrame) * TimeScale;
        Now += Delta;
        FrameCount++;
    }

    void ReadWindow()
    {
        Window.Poll(Input);
        if (hadFocus != Window.HasFocus)
        {
            hadFocus = Window.HasFocus;
            if (!hadFocus)
                Input.ReleaseAll();
            Broadcast(Hook.OnFocusChanged);
        }

        if (wasMinimized != Window.IsMinimized)
        {
            wasMinimized = Window.IsMinimized;
            Broadcast(Hook.OnPauseChanged);
        }

        if (seenSize != Window.Size)
        {
            seenSize = Window.Size;
            FindAll<PortraitForm>().ForEach(static form => form.Turn());
            Guard(Resized);
        }

        Input.BeginFrame();
    }

    void RunFixedSteps()
    {
        float frameDelta = Delta;
        Delta = Time.FixedDelta;
        for (unstepped += frameDelta; unstepped >= Time.FixedDelta - StepSlack; unstepped -= Time.FixedDelta)
        {
            Run(Hook.OnFixedStep);
            Run(FramePhase.FixedStep);
        }

        // Forgetting a hundredth of the rest keeps a display that runs a hair off 60 Hz from ever adding up to a double step.
        unstepped *= 0.99f;
        Delta = frameDelta;
    }

    void Run(Hook hook)
    {
        StartComponents();
        Listeners(hook).Run();
    }

    void Run(FramePhase phase)
    {
        var due = services[(int)phase];
        for (int i = 0; i < due.Count; i++)
            Guard(due[i]);
    }

    void StartComponents()
    {
        while (starting.TryDequeue(out var component))
            component.Start();
    }
}
