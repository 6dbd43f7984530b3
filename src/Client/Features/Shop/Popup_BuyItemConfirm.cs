namespace Orvane;

/// <summary>Asks whether to buy one item.</summary>
public sealed partial class Popup_BuyItemConfirm : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long itemID, int level) { }
}
