/*
 * Covers both ways of selling. Items reach the basket by a tap in the bag, from the selector or
 * from other code, and are then sent in one request, while the direct way sends a single stack at
 * once. Both check an item by the same merchant rule, either silently to filter or with a message
 * to the player.
 */
namespace Orvane;

// Items are gathered in a basket and sold together, or sold one by one from the main bag.
public sealed partial class Popup_NPCShop
{
    readonly Panel_Items_Basket panelSellBag = null!;
    readonly Label txtTotalSellPrice = null!;
    readonly Button btSell = null!;

    /// <summary>Sells without the basket.</summary>
    public void ShowSellItem(TItem titem)
    {
        // The shop's own flag is tested first, so a merchant who does not buy stays silent instead
        // of giving a reason.
        if (!_command.shopSellable || !Accepts(titem))
            return;
        Panel_ToolTip.Get()?.HideAll();
        Shell.ShowPopup<Popup_ItemCount>().Initialize(Popup_ItemCount.Type.SELL_ITEM, titem, titem.GetData()!.sellPrice, Sell);

        void Sell(TItem item, int count)
        {
            if (count > 0)
                Ask(new SellNPCShopItem { bagItemID = item.id, count = count, npcDataID = _command.npcDataID },
                    options: AskOptions.NoOverlay | AskOptions.ShowSuccess | AskOptions.EveryReply);
        }
    }

    public void ItemSellRegistration(TItem titem, int count) => panelSellBag.Add(titem, count);

    public void OnSell()
    {
        PlayClick();
        var request = new SellNPCShopItem { npcDataID = _command.npcDataID };
        // Copies just the id, kind and count of each item into fresh objects for the request.
        request.bagItems.AddRange(
            panelSellBag.items.Select(static entry => new TItem { id = entry.id, data_id = entry.data_id, count = entry.count }));
        if (request.bagItems is [])
            return;
        Ask(request, reply =>
        {
            if (StatusCode.L(reply.status) != "")
                Shell.HandleCommonStatusAsPopup(reply.status);
            Shell.PlaySE("sfx_ui_store_sell");
            panelSellBag.Clear();
        }, AskOptions.Alert);
    }

    public void OnEasySelector()
    {
        PlayClick();
        Shell.ShowPopup<Popup_SellItemSelector>().Initialize(AddItemListToSell);
    }

    public void AddItemListToSell(Popup_SellItemSelector selector, List<TItem> items)
    {
        // The selector stays open when the basket reports that it did not take them. Unwanted
        // items are filtered out without a message.
        if (panelSellBag.AddAll(items.Where(IsWanted)))
            selector.Hide();
    }

    void RefreshSale()
    {
        panelSellBag.Refresh();
        btSell.Interactable = panelSellBag.items.Count > 0;
        txtTotalSellPrice.Text = panelSellBag.items.Sum(MerchantRule.GetSellPrice).ToMoneyNum();
    }

    /// <summary>
    /// Redraws the whole window and not just the basket, because the marks in the bag follow its
    /// contents.
    /// </summary>
    void OnBasketChanged() => Refresh();

    void PickForSale(TItem item)
    {
        // A tapped cell marks itself, and only what lies in the basket should stay marked.
        panelBag.RefreshItems();
        // Accepts comes last because it speaks to the player: a full basket or an item already in
        // it ends the tap before any reason is shown.
        if (!panelSellBag.IsFull && !panelSellBag.Holds(item.id) && Accepts(item))
            AskHowMany(Popup_ItemCount.Type.SELL_ITEM, item.GetData()!, item.count, count => ItemSellRegistration(item, count));
    }

    /// <summary>
    /// The silent twin of Accepts, for filtering and greying out many items at once.
    /// </summary>
    bool IsWanted(TItem item) => MerchantRule.CheckSale(MyPlayer.State, item, resUnit) == StatusCode.SUCCESS;

    /// <summary>Tells the player why not.</summary>
    bool Accepts(TItem item) => Shell.HandleCommonStatus(MerchantRule.CheckSale(MyPlayer.State, item, resUnit));
}
