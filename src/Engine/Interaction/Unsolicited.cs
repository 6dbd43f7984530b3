namespace Orvane.Engine;

/// <summary>
/// On a window that opened by itself while the player was at something else. Whoever types goes on, no key answers it, and until
/// it can have been noticed no press counts in it.
/// </summary>
public sealed class Unsolicited : Widget
{
    internal const double SecondsToNotice = 0.4;

    /// <summary>A press that comes later than this keeps no other from counting.</summary>
    const double LongestUnrest = 1;

    double? shownAt;

    /// <summary>Stays when another window closes over it: the hand that did so has left the buttons beneath.</summary>
    double? openedAt;

    double busyAt;

    /// <summary>
    /// Seconds without a press after which one counts. For a window over buttons between which the hand goes to and fro: a press
    /// tells by its place alone only that somebody taps on at one of them.
    /// </summary>
    public float Rest { get; set; }

    /// <summary>A press or a key was meant for what had been there before.</summary>
    public bool IsTooNew =>
        shownAt is not { } time || Time.Unscaled - time < SecondsToNotice || Time.Unscaled - busyAt < Rest;

    /// <summary>Runs before each press in the window, which counts only if that leaves it as it was.</summary>
    public Action? BeforePress { get; set; }

    /// <summary>It has just come to light, or says something else. A line that is typed in it goes on.</summary>
    public void StartAgain()
    {
        shownAt = null;
        var focus = Focus.Current;
        if (focus.Holder is not InputField && focus.Holder?.Object.IsWithin(Object) == true)
            focus.Give(null);
    }

    internal static bool IsOn(SceneObject part) => part.GetInParents<Unsolicited>() is { IsActive: true };

    internal static bool IsTooNewAt(SceneObject? target) => target?.GetInParents<Unsolicited>() is { IsActive: true, IsTooNew: true };

    /// <summary>Whoever hands a press on asks before it, since that may bring the window to light.</summary>
    public static bool TakesPressAt(SceneObject? target)
    {
        if (target?.GetInParents<Unsolicited>() is not { IsActive: true } window)
            return true;
        window.BeforePress?.Invoke();
        return !window.IsTooNew;
    }

    /// <summary>Somebody types outside the window that the part is in.</summary>
    internal static bool InterruptsTyping(SceneObject? part) =>
        part?.GetInParents<Unsolicited>() is { IsActive: true } window
        && Focus.Current.Holder is InputField line && !line.Object.IsWithin(window.Object);

    static bool IsPressed()
    {
        foreach (var touch in Input.Current.Touches)
        {
            if (touch.Phase == TouchPhase.Began)
                return true;
        }
        return false;
    }

    protected override void OnActivate()
    {
        openedAt = null;
        StartAgain();
    }

    // Under a veil that will pass it cannot be seen yet.
    protected override void OnFrame()
    {
        if (shownAt == null && Focus.Modal is not { Passing: true })
        {
            shownAt = Time.Unscaled;
            openedAt ??= busyAt = Time.Unscaled;
        }
        if (Time.Unscaled - openedAt < LongestUnrest && IsPressed())
            busyAt = Time.Unscaled;
    }
}
