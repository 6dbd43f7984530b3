namespace Orvane;

/// <summary>The exchange's bargain sale.</summary>
public sealed partial class Popup_ItemExchange_BargainSale : UIPopup
{
    // Not built yet: the screen.
    public static void Show() => NotYet.Say();
}
