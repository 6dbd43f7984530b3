/*
 * Counts the time stood in an area and shows it as a gauge that fades in and out with a message.
 * Start runs the Fill coroutine, which calls back once the gauge is full, and End halts it with
 * the text for success or cancelling. Both leave the counted time alone, so a later Start goes on
 * from there; Reset alone empties it.
 */
using System.Collections;

namespace Orvane;

/// <summary>The area and the gauge of a point that is taken by standing in it. Stepping out keeps the time.</summary>
public sealed class CaptureGauge : Component
{
    const float StepSeconds = 0.1f, FadeInSeconds = 0.6f, FadeOutSeconds = 2;

    public readonly BoxCollider area = null!;

    readonly CanvasGroup progress = null!;
    readonly UIGauge gaugeProgress = null!;
    readonly Label txtProgress = null!;

    Routine? _coProgress;
    float _currentTime;

    /// <summary>From <see cref="Start"/> until <see cref="End"/>.</summary>
    public bool IsRunning { get; private set; }

    public void Reset()
    {
        Stop();
        Tween.StopAll(progress);
        _currentTime = 0;
        gaugeProgress.fillAmount = 0;
        progress.Opacity = 0;
    }

    /// <param name="totalSeconds">From empty to full.</param>
    public void Start(float totalSeconds, Action onFull)
    {
        Stop();
        IsRunning = true;
        Tell("QuestObjectCapture_Doing", opacity: 1, FadeInSeconds);
        _coProgress = StartRoutine(Fill(totalSeconds, onFull));
    }

    public void End(bool isComplete)
    {
        Stop();
        Tell(isComplete ? "QuestObjectCapture_Complete" : "QuestObjectCapture_Cancel", opacity: 0, FadeOutSeconds);
    }

    protected override void OnCreated() => Reset();

    IEnumerator Fill(float totalSeconds, Action onFull)
    {
        // The time must be above zero, or the share would not climb to 1. With 5 seconds each step
        // adds 0.02, and the callback comes one step after the gauge is full.
        while (gaugeProgress.fillAmount < 1)
        {
            _currentTime += StepSeconds;
            gaugeProgress.fillAmount = _currentTime / totalSeconds;
            yield return Wait.Seconds(StepSeconds);
        }
        onFull();
    }

    void Stop()
    {
        IsRunning = false;
        _coProgress?.Stop();
    }

    void Tell(string key, float opacity, float seconds)
    {
        txtProgress.Text = key.L();
        // Stepping out during the fade-in would otherwise leave two fades pulling at the same
        // opacity.
        Tween.StopAll(progress);
        progress.FadeTo(opacity, seconds).Eased(Ease.OutSine);
    }
}
