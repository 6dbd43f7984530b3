namespace Orvane;

/// <summary>A merchant's shop.</summary>
public partial class Popup_NPCShop : Popup_NPCBase
{
    // Not built yet: the screen.
    public static void Show(TNPCCommand command) => NotYet.Say();

    public void ShowSellItem(TItem titem) { }

    public void ShowBuyItem(TItem titem, int index) { }
}
