/*
 * Handles the buying and buying-back side of the shop. A click on a row leads to a question or a
 * count window, its confirmation sends the request, and after a buy-back the list is fetched again
 * so that the row goes away.
 */
namespace Orvane;

// The merchant's wares, and what the player sold earlier.
public sealed partial class Popup_NPCShop
{
    List<TRefundItem> _refundItems = [];

    public void ShowBuyItem(TItem? titem, int bagIdx)
    {
        PlayClick();
        // A negative price marks a ware that cannot be bought, while 0 passes.
        if (titem?.GetData() is { gameMoneyPrice: >= 0 } ware)
            AskHowMany(Popup_ItemCount.Type.BUY_ITEM, ware, ware.maxCount, count => ItemBuyRegistration(titem, count, bagIdx));
    }

    /// <param name="bagIdx">Where it was dropped. The server picks the slot all the same.</param>
    public void ItemBuyRegistration(TItem titem, int count, int bagIdx)
    {
        // The count window may hand back 0, which must not become an order.
        if (count < 1)
            return;
        var order = new BuyNPCShopItem { itemID = titem.data_id, count = count, bagSlotID = -1, npcDataID = _command.npcDataID };
        Ask(order, reply =>
        {
            if (reply.status == StatusCode.SUCCESS)
                Shell.PlaySE("sfx_ui_store_buy");
        }, AskOptions.ShowSuccess);
    }

    public void RequestRefundItems() => Ask(new GetLostItems { bagID = _command.npcDataID }, reply =>
    {
        // Entries without an item are dropped here, because the rows read the item without
        // checking it.
        _refundItems = reply.items.FindAll(static entry => entry.titem != null);
        Refresh();
    });

    public void ShowRefundItem(TRefundItem? entry)
    {
        if (entry?.titem is not { } item)
            return;
        // Names the entry's own id, not that of the item inside it.
        var request = new BuyLostItem { bagID = _command.npcDataID, itemID = entry.id, method = Popup_NPC_LostItem.InGold };
        Shell.ShowQuestionOnTop("Alert_BuyRefundItem".L(item.GetName()), BuyBack)
            .SetDeed("UI_Rebuy")
            .SetTitle("UI_Rebuy".L())
            .SetPrice(Currency.GOLD, MerchantRule.GetSellPrice(item));

        void BuyBack() => Ask(request, _ =>
        {
            Shell.PlaySE("sfx_ui_store_sell");
            RequestRefundItems();
        }, AskOptions.ShowSuccess, onFailed: static () => Shell.PlaySE("ui_button_denied"));
    }

    /// <summary>Items that do not stack are traded one at a time, so there is only a question to confirm.</summary>
    static void AskHowMany(Popup_ItemCount.Type mode, ResourceItem kind, int most, Callback<int> then)
    {
        var (deal, deed, price) = mode == Popup_ItemCount.Type.BUY_ITEM
            ? ("Buy", "Popup_ItemCount_Title_BuyItem", kind.gameMoneyPrice)
            : ("Sell", "Popup_Alert_Item_Sell_Add", kind.sellPrice);
        // The kind's stack limit decides, not the amount at hand: a limit of 1 leads to the plain
        // question, which trades exactly 1, and another limit opens the count window, bounded by
        // most.
        if (kind.maxCount != 1)
            Shell.ShowPopup<Popup_ItemCount>().Initialize(mode, kind, price, then, most).SetDeed(deed);
        else
            Shell.ShowQuestionOnTop($"Popup_Alert_Item_{deal}".L(kind.name), () => then(1))
                .SetDeed(deed)
                .SetTitle($"Popup_ItemCount_Title_{deal}Item".L())
                .SetPrice(Currency.GOLD, price);
    }
}
