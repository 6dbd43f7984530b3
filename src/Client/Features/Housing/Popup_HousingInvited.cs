namespace Orvane;

/// <summary>An invitation to somebody's house.</summary>
public sealed partial class Popup_HousingInvited : UIPopup
{
    // Not built yet: the screen; one that is open is used again.
    public static void Show(long inviterID, string text, int seconds) { }
}
