namespace Orvane;

/// <summary>A running clock. While it is seen, it writes its time whenever the whole second has changed.</summary>
public sealed class ClockLabel : Label
{
    Func<TimeSpan?>? read;
    Func<TimeSpan, string>? write;
    Action? onEnd;
    bool isCountdown;
    double shownSeconds;

    /// <summary>Shows how long it is until a moment of the server's clock, and then nothing.</summary>
    /// <param name="untilAt">In Unix seconds.</param>
    /// <param name="onEnd">Runs once, in a later frame, unless the label has been given another time before.</param>
    public void CountDown(double untilAt, Func<TimeSpan, string> write, Action? onEnd = null)
    {
        Follow(() => GameTime.Get().SpanFromNowSeconds(untilAt), write);
        isCountdown = true;
        this.onEnd = onEnd;
    }

    /// <summary>Shows how long it has been since a moment of the server's clock.</summary>
    /// <param name="startedAt">In Unix seconds.</param>
    public void CountUp(double startedAt, Func<TimeSpan, string> write) =>
        Follow(() => GameTime.Get().SpanToNowSeconds(startedAt), write);

    /// <summary>Shows a time that somebody else keeps. Without any, the last text stays.</summary>
    /// <param name="write">Gets no negative time.</param>
    public void Follow(Func<TimeSpan?> read, Func<TimeSpan, string> write)
    {
        Forget();
        this.read = read;
        this.write = write;
        if (read() is { } time)
            Write(time);
    }

    public void Stop()
    {
        Forget();
        Text = "";
    }

    protected override void OnFrame()
    {
        if (read?.Invoke() is not { } time || Math.Floor(time.TotalSeconds) == shownSeconds)
            return;
        if (!isCountdown || time > TimeSpan.Zero)
        {
            Write(time);
            return;
        }
        var ended = onEnd;
        Stop();
        ended?.Invoke();
    }

    void Forget()
    {
        read = null;
        onEnd = null;
        isCountdown = false;
        shownSeconds = double.NaN;
    }

    void Write(TimeSpan time)
    {
        shownSeconds = Math.Floor(time.TotalSeconds);
        Text = write!(time > TimeSpan.Zero ? time : TimeSpan.Zero);
    }
}
