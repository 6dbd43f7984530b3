namespace Orvane;

/// <summary>Says that the character has slept. However it is closed, the opener is then notified, once.</summary>
public sealed class Popup_SleepResult : UIPopup
{
    Action? _onComplete;

    public void Initialize(Action? onComplete) => _onComplete = onComplete;

    // Not only on its buttons: the opener fades the map back in, also when the shell closes all screens.
    public override void Hide()
    {
        var complete = _onComplete;
        _onComplete = null;
        base.Hide();
        Guarded.Run(complete, "What follows a sleep failed");
    }
}
