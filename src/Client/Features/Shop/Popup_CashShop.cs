namespace Orvane;

/// <summary>The premium shop.</summary>
public sealed partial class Popup_CashShop : UIPopup
{
    // Not built yet: the screen, opened on one product.
    public static void Show(long productID) { }

    // Not built yet: the screen, opened on the category of that key if there is one.
    public static void ShowCategory(int? key) => NotYet.Say();

    // Not built yet: the screen, opened on the timed offers.
    public static void ShowMaterial(long itemID) => NotYet.Say();

    public void RefreshBase() { }
}
