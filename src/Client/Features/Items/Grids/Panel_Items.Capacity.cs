/*
 * Sells further levels for the bag that this panel holds. ShowExtendCapacity stops at a bag that
 * is not in BagExtensionRule.Bags, works out how many levels remain, and gives the popup that
 * number together with SendBuyBagItem as its callback. SendBuyBagItem turns the chosen count into
 * a shop request, whose handler raises UPGRADE_BAG.
 */
namespace Orvane;

// Buying more slots for the bag or the storage.
public partial class Panel_Items
{
    public virtual void OnClickPlus() => ShowExtendCapacity(isFull: false);

    /// <param name="isFull">The offer comes because something has found no room in the storage.</param>
    public void ShowExtendCapacity(bool isFull)
    {
        Shell.PlayClick();
        if (!IsExtendable(_bagItemID) || ResourceManager.Get().GetItemByID(_bagItemID) is not { } bag)
            return;
        // Without a local player the bag's level is taken as 0.
        int levelsLeft = BagExtensionRule.GetLevelsLeft(bag, MyPlayer.Get()?.GetBagLevel(_bagItemID) ?? 0);
        if (levelsLeft < 1)
        {
            Shell.HandleCommonStatus(StatusCode.ALREADY_MAX_LEVEL);
            return;
        }

        var dialog = Shell.ShowPopup<Popup_ExtendCapacity>();
        dialog.txtDesc.Text = (isFull ? "Alert_Storage_Full".L() + "\n" : "") + "Popup_ExtendCapacity_BagDesc".L();
        dialog.txtEtcDesc.Text = "Popup_ExtendCapacity_BagEtcDesc".L();
        dialog.Initialize(_bagItemID, SendBuyBagItem, levelsLeft);
    }

    public void SendBuyBagItem(int bagItemID, int count)
    {
        // Tested again because the bag comes from the caller here, not from _bagItemID.
        if (count < 1 || !IsExtendable(bagItemID))
            return;
        var request = new BuyShopProduct { product_id = BagExtensionRule.GetProductID(bagItemID), buy_count = count };
        Ask(request, static _ => Shell.DispatchEvent(GameEventType.UPGRADE_BAG),
            AskOptions.NoOverlay | AskOptions.ShowSuccess | AskOptions.OneAtATime);
    }

    static bool IsExtendable(int bagID) => BagExtensionRule.Bags.Contains(bagID);
}
