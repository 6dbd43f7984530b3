namespace Orvane;

/// <summary>Writes, once a second while it is seen, how long it is until a moment of the server's clock.</summary>
public sealed class CountdownLabel : Label
{
    Func<TimeSpan, string>? write;
    Action? onEnd;
    double until;
    float sinceWritten;

    /// <summary>Takes the place of an earlier countdown, whose end then never comes.</summary>
    /// <param name="untilAt">In Unix seconds.</param>
    /// <param name="onEnd">Runs once, in a later frame.</param>
    public void Run(double untilAt, Func<TimeSpan, string> write, Action? onEnd = null)
    {
        until = untilAt;
        this.write = write;
        this.onEnd = onEnd;
        Write();
    }

    public void Stop()
    {
        write = null;
        onEnd = null;
        Text = "";
    }

    protected override void OnFrame()
    {
        if (write == null)
            return;
        sinceWritten += Time.UnscaledDelta;
        if (sinceWritten < 1)
            return;
        if (GameTime.Get().NowSeconds < until)
        {
            Write();
            return;
        }
        var ended = onEnd;
        Stop();
        ended?.Invoke();
    }

    void Write()
    {
        sinceWritten = 0;
        Text = write!(GameTime.Get().SpanFromNowSeconds(until, noNegative: true));
    }
}
