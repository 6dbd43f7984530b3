using System.Collections;

namespace Orvane;

/// <summary>The top of a prompt that answers itself: its title, the seconds that are left, and a gauge that runs down.</summary>
public sealed class TimedTitle : Widget
{
    readonly Label txtTitle = null!, txtTimer = null!;
    readonly Gauge timeBar = null!;
    Routine? countdown;

    /// <summary>A template sets it before the label exists.</summary>
    public string Text
    {
        get;
        set
        {
            field = value;
            txtTitle?.Text = value;
        }
    } = "";

    /// <summary>Starts the time, or starts it again.</summary>
    /// <param name="format">The key of the text that takes the seconds.</param>
    /// <param name="lastShown">With 0, the answer comes a second after the gauge is empty.</param>
    public void Start(int seconds, string format, Action onEnded, int lastShown = 1, float secondsPerCount = 1)
    {
        Stop();
        Tween.To(1f, 0f, Math.Max(seconds, 0), left => timeBar.Value = left).Eased(Ease.Linear).On(timeBar);
        countdown = StartRoutine(CountDown());

        IEnumerator CountDown()
        {
            yield return Utility.CountDown(seconds, lastShown, left => txtTimer.Text = format.L(left), secondsPerCount);
            onEnded();
        }
    }

    public void Stop()
    {
        countdown?.Stop();
        Tween.StopAll(timeBar);
    }

    public void Reset()
    {
        Stop();
        txtTimer.Text = "";
        timeBar.Value = 1;
    }

    protected override void OnCreated() => txtTitle.Text = Text;

    protected override void OnDeactivate() => Tween.StopAll(timeBar);
}
