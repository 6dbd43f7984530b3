namespace Orvane;

/// <summary>Offers to put on a better item that has just arrived.</summary>
public sealed partial class Popup_AutoEquipItem : UIPopup
{
    // Not built yet: the screen.
    public static void Show(TItem item) { }
}
