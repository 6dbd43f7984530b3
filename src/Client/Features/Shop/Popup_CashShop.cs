namespace Orvane;

/// <summary>The premium shop.</summary>
public sealed partial class Popup_CashShop : UIPopup
{
    // Not built yet: the screen, opened on one product.
    public static void Show(long productID) { }
}
