namespace Orvane;

/// <summary>A merchant's shop.</summary>
public partial class Popup_NPCShop : UIPopup
{
    // Not built yet: the screen.
    public void ShowSellItem(TItem titem) { }

    public void ShowBuyItem(TItem titem, int index) { }
}
