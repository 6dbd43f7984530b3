namespace Orvane;

/// <summary>The floors of the tower.</summary>
public sealed class Popup_AbyssTower : UIPopup
{
    // Not built yet: the screen.
    public static void Show() => NotYet.Say();
}
