using System.Collections;

namespace Orvane;

// The kinds of waiting. Each has a Co... form that only builds the routine, to be run inside another.
public sealed partial class CoroutineManager
{
    /// <summary>Anything shorter waits for one frame.</summary>
    const float ShortestTimedWait = 0.1f;

    const float LongestGracePeriod = 1;
    const float PlayedThrough = 0.99f;

    /// <summary>A delay of zero or less calls back inside the call.</summary>
    public static long WaitForSeconds(Action? callback, float delay) => StartGetID(CoWaitForSeconds(callback, delay));

    public static long WaitForEndOfFrame(Action? callback) => StartGetID(CoWaitForEndOfFrame(callback));

    public static long WaitForFrame(Action? callback) => StartGetID(CoWaitForFrame(callback));

    public static long WaitForFrames(Action? callback, int frames) => StartGetID(CoWaitForFrames(callback, frames));

    /// <summary>Calls back at once, and then at every interval until it is stopped.</summary>
    public static long LoopWaitForSeconds(Action? callback, float seconds) =>
        callback == null ? None : StartGetID(CoLoopWaitForSeconds(callback, seconds));

    /// <summary>Calls back once the condition holds. There is no time-out.</summary>
    /// <param name="waiting">The pause between two tests.</param>
    /// <param name="duration">How long the condition is not asked at first; at most one second of it counts.</param>
    public static long DoIf(Func<bool>? check, Action? callback, float waiting = 0, float duration = 0) =>
        StartGetID(CoDoIf(check, callback, waiting, duration));

    /// <summary>Calls <paramref name="onLoop"/> now and after every pause while the condition holds, then the end once.</summary>
    /// <inheritdoc cref="DoIf" path="/param"/>
    public static long LoopIf(Func<bool>? checkLoop, Action? onLoop, Action? onEnd, float waiting = 0, float duration = 0) =>
        StartGetID(CoLoopIf(checkLoop, onLoop, onEnd, waiting, duration));

    /// <summary>Calls back when the animator has no clip left to play; one that loops never ends.</summary>
    public static long WaitForAnimation(Action? callback, Animator animation) =>
        StartGetID(CoWaitForAnimation(callback, animation));

    public static long WaitForState(Action? callback, Animator animator, string state) =>
        StartGetID(CoWaitForState(callback, animator, state));

    /// <summary>Plays a state from its start and calls back when it is all but through.</summary>
    public static long WaitForPlay(Action? callback, Animator animator, string name) =>
        StartGetID(CoWaitForPlay(callback, animator, name));

    public static IEnumerator CoWaitForSeconds(Action? callback, float delay)
    {
        if (delay > 0)
            yield return Pause(delay);
        callback?.Invoke();
    }

    public static IEnumerator CoWaitForEndOfFrame(Action? callback)
    {
        yield return Wait.EndOfFrame;
        callback?.Invoke();
    }

    public static IEnumerator CoWaitForFrame(Action? callback) => CoWaitForFrames(callback, 1);

    public static IEnumerator CoWaitForFrames(Action? callback, int frames)
    {
        for (int i = 0; i < frames; i++)
            yield return Wait.Frame;
        callback?.Invoke();
    }

    public static IEnumerator CoLoopWaitForSeconds(Action? callback, float seconds)
    {
        var pause = WaitForSeconds(seconds);
        while (true)
        {
            callback?.Invoke();
            yield return pause;
        }
    }

    public static IEnumerator CoDoIf(Func<bool>? check, Action? callback, float waiting = 0, float duration = 0) =>
        check == null ? CoWaitForFrames(callback, 0) : CoLoopIf(() => !check(), null, callback, waiting, duration);

    public static IEnumerator CoLoopIf(
        Func<bool>? checkLoop, Action? onLoop, Action? onEnd, float waiting = 0, float duration = 0)
    {
        if (checkLoop == null)
            yield break;
        var pause = Pause(waiting);
        double untilAt = Time.Real + Math.Min(LongestGracePeriod, duration);
        while (Time.Real < untilAt || checkLoop())
        {
            onLoop?.Invoke();
            yield return pause;
        }
        onEnd?.Invoke();
    }

    public static IEnumerator CoWaitForAnimation(Action? callback, Animator animation) =>
        Watch(callback, animation, () => animation.State?.Clip is not { Loops: true } && animation.NormalizedTime >= 1);

    public static IEnumerator CoWaitForState(Action? callback, Animator animator, string state) =>
        Watch(callback, animator, () => animator.State?.Name == state);

    public static IEnumerator CoWaitForPlay(Action? callback, Animator animator, string name)
    {
        animator.Play(name);
        yield return Wait.Frame;
        yield return Watch(callback, animator, () => animator.NormalizedTime >= PlayedThrough);
    }

    // The wait ends with its animator, and then calls nothing.
    static IEnumerator Watch(Action? callback, Animator animator, Func<bool> isReached)
    {
        do
            yield return Wait.Frame;
        while (animator.Exists() && !isReached());
        if (animator.Exists())
            callback?.Invoke();
    }

    static Wait Pause(float seconds) => seconds < ShortestTimedWait ? Wait.Frame : WaitForSeconds(seconds);
}
