namespace Orvane;

/// <summary>What a night's rest has brought.</summary>
public sealed partial class Popup_SleepResult : UIPopup
{
    // Not built yet: the screen, so it is over at once.
    /// <param name="onClosed">Runs however it is closed: the world stays dark until then.</param>
    public static void Show(Action onClosed) => onClosed();
}
