namespace Orvane;

/// <summary>The events that are running.</summary>
public sealed partial class Popup_Events : UIPopup
{
    // Not built yet: the screen.
    public static void Show(ORDER order, long? eventID = null) { }
}
