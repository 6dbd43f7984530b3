namespace Orvane;

/// <summary>Shows the items that the player was given.</summary>
public sealed partial class Popup_Alert_GetItem : UIPopup
{
    // Not built yet: the screen; one that is open takes further alerts.
    public static void Show(Alert alert, ORDER order) { }
}
