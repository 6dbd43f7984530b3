namespace Orvane.Engine;

/// <summary>
/// A change over time. It runs by itself from the frame in which it was made, and is shaped by chaining:
/// <c>Tween.To(0f, 1f, 0.3f, alpha => group.Opacity = alpha).On(group).Delay(1).OnComplete(Hide)</c>.
/// </summary>
public abstract partial class Tween
{
    public const int Endless = -1;

    float delay;
    int loops = 1, shownLoop;
    bool backAndForth, hasBegun, isAtEnd;
    Action? started, completed;

    private protected Tween() => Stage.Local<TweenRunner>().Add(this);

    /// <summary>It reached its end or was stopped.</summary>
    public bool IsDone { get; private set; }

    public bool IsPaused { get; set; }

    internal IDestroyable? Target { get; private set; }

    internal object? Id { get; private set; }

    internal bool IsLate { get; private set; }

    /// <summary>A sequence plays it, not the runner.</summary>
    internal bool IsAdopted { get; set; }

    internal double Elapsed { get; set; }

    internal double Length => loops == Endless ? double.PositiveInfinity : delay + (double)Duration * loops;

    private protected Ease Curve { get; set; } = Ease.OutQuad;

    /// <summary>Seconds of one pass.</summary>
    private protected abstract float Duration { get; }

    public Tween Eased(Ease ease) => Chain(Curve = ease);

    public Tween Delay(float seconds) => Chain(delay = seconds);

    /// <summary>Plays so many passes, each from the start or every other one backwards.</summary>
    public Tween Loop(int passes = Endless, bool backAndForth = false)
    {
        loops = passes;
        this.backAndForth = backAndForth;
        return this;
    }

    /// <summary>Ends without a word when the target is destroyed, and can be stopped through it.</summary>
    public Tween On(IDestroyable target) => Chain(Target = target);

    /// <summary>Can be found, paused and stopped by this name or object.</summary>
    public Tween Named(object id) => Chain(Id = id);

    /// <summary>Runs after <c>OnLateFrame</c> instead of before it.</summary>
    public Tween Late() => Chain(IsLate = true);

    public Tween OnStart(Action action) => Chain(started += action);

    public Tween OnComplete(Action action) => Chain(completed += action);

    /// <summary>
    /// Ends where it is, or with <paramref name="complete"/> jumps to its end and reports that. An endless one has no end to jump
    /// to.
    /// </summary>
    public void Stop(bool complete = false)
    {
        if (complete && !IsDone && loops != Endless)
            Seek(Length);
        IsDone = true;
    }

    /// <summary>Plays again from the values that it first started with, also after it has ended.</summary>
    public void Restart()
    {
        Rewind();
        Elapsed = 0;
        IsDone = false;
        IsPaused = false;
        Stage.Local<TweenRunner>().Add(this);
    }

    /// <summary>
    /// Shows the state at so many seconds after its making, and reports the start and the end when it passes them.
    /// </summary>
    internal void Seek(double time)
    {
        // Frame times do not add up exactly, and a tween of one second should not take 61 frames.
        bool reachesEnd = time + 1e-4 >= Length;
        if (IsDone || (time < delay && !hasBegun && !reachesEnd) || (reachesEnd && isAtEnd))
            return;
        if (Target is { IsDestroyed: true })
        {
            IsDone = true;
            return;
        }

        if (!hasBegun)
        {
            hasBegun = true;
            started?.Invoke();
        }

        double passes = reachesEnd ? loops : Duration > 0 ? Math.Max(time - delay, 0) / Duration : 0;
        int loop = reachesEnd ? loops - 1 : (int)passes;
        if (loop != shownLoop && !backAndForth)
            BeginPass();
        shownLoop = loop;

        float share = (float)(passes - loop);
        Show(backAndForth && loop % 2 == 1 ? 1 - share : share);
        isAtEnd = reachesEnd;
        if (!reachesEnd || IsDone)
            return;
        IsDone = !IsAdopted;
        completed?.Invoke();
    }

    internal virtual void Rewind()
    {
        if (hasBegun && Target is not { IsDestroyed: true })
            Show(0);
        hasBegun = false;
        isAtEnd = false;
        shownLoop = 0;
    }

    /// <summary>Shows the state at a share of one pass's time.</summary>
    private protected abstract void Show(float share);

    private protected virtual void BeginPass() { }

    Tween Chain<T>(T _) => this;
}
