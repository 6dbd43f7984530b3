/*
 * Shows the player's own listings and opens the popups that add or withdraw one. _myProducts holds
 * the listings and _myExchangeProperty the counts; the events raised by those popups correct the
 * counts here without asking the server for them. CheckListable is the shared rule, applied when a
 * bag item is picked and again when its registration is confirmed. The search uses the counts by
 * kind to leave out what only the player sells.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane;

// The player's own listings, and the bag that new ones are picked from.
public sealed partial class Popup_ItemExchange
{
    public readonly UIRect rtSellList = null!;

    readonly UITableView tableSale = null!;
    readonly Label textRegisterCount = null!, textRegisterTax = null!;
    List<TExchangeProduct> _myProducts = [];

    /// <summary>The status for what keeps an item off the exchange.</summary>
    public static int CheckListable(TItem item) =>
        !ItemRule.CanRegisterForExchange(item) ? ITEM_CANNOT_EXCHANGE
        : item.locked ? ITEM_LOCKED
        : Me?.IsEquipped(item.id) == true ? ITEM_EQUIPPED
        : SUCCESS;

    /// <summary>
    /// Counts listings, not pieces: two listings of 50 pieces each count as 2.
    /// </summary>
    public int GetMyProductCountByDataID(long dataId) => _myProducts.Count(listing => listing.item?.data_id == dataId);

    /// <summary>
    /// The same at one upgrade level, for the second search step, whose rows are split by level.
    /// </summary>
    public int GetMyProductCountByDataID(long dataId, int level) =>
        _myProducts.Count(listing => listing.item?.data_id == dataId && listing.item.level == level);

    /// <summary>
    /// The server's number of slots plus the extra ones of the premium service. Before the property
    /// has loaded, its part counts as 0.
    /// </summary>
    public int GetSellableCount() => (_myExchangeProperty?.sellable_count ?? 0)
        + (Me?.HasService(GameData.PREMIUM.EXCHANGE_SLOT_SERVICE_ID) == true ? ExchangeRule.Settings.MAX_SALE_ITEM_VIP_PLUS : 0);

    public void OnItemSelected(int index, bool isEnable)
    {
        if (_myExchangeProperty is not { } property || panelItems.GetItemBySlot(index) is not { } item || item.GetData() == null)
            return;
        // An item that can be sealed must be sealed before it is listed, and this is tested ahead
        // of the general rule.
        int status = ItemRule.CanSeal(item) && !item.@sealed ? ITEM_EXCHANGE_REGISTER_ERROR : CheckListable(item);
        // The limit is looked at only when the item itself may be listed, so a locked item reports
        // its lock even when all slots are taken.
        if (status == SUCCESS && property.selling_count >= GetSellableCount())
            status = EXCEEDED_EXCHANGE_SELLING_COUNT;
        if (status != SUCCESS)
        {
            Shell.ShowCenterLabel(status);
            return;
        }
        Shell.ShowPopup<Popup_ItemExchange_Registration>()
            .Initialize(this, item, panelItems.GetBagItemID(), GetSellableCount(), property.selling_count);
    }

    public void OnCancelRegist(TExchangeProduct product) =>
        Shell.ShowPopup<Popup_ItemExchange_Cancel>().Initialize(this, product, _myExchangeProperty?.cancel_count ?? 0);

    /// <summary>Loads how the player's own goods stand, if they are being shown.</summary>
    public void ReloadOwnTrade(AskOptions options = AskOptions.None)
    {
        // On other tabs nothing is requested.
        if (IsAboutOwnGoods(tab.CurrentIndex))
            RequestExchangeMyProperty(options);
    }

    // Nothing but a toast tells of a sale.
    [OnPacket]
    void FollowSale(Toast _) => ReloadOwnTrade(AskOptions.Background);

    /// <summary>
    /// Empties the view without touching _myExchangeProperty, which other parts of the window read.
    /// </summary>
    void ClearSale()
    {
        _myProducts = [];
        textRegisterCount.Text = "";
        tableSale.Show(_myProducts);
    }

    void RequestRegistration(AskOptions options = AskOptions.None) =>
        Ask(new ExchangeMySaleProducts { count = OwnListLength }, reply =>
        {
            // The reply replaces the list, which is why a cancellation finds its row by id and not
            // by reference.
            _myProducts = reply.sale_products;
            RefreshRegistration();
        }, options);

    void RefreshRegistration()
    {
        // The label needs the counts, so nothing is drawn before the property has loaded. Rows
        // already fetched stay in _myProducts.
        if (_myExchangeProperty is not { } property)
            return;
        var settings = ExchangeRule.Settings;
        textRegisterCount.Text = "Popup_ItemExchange_Registration_Label".L(property.selling_count, GetSellableCount());
        textRegisterTax.Text =
            "Popup_ItemExchange_Registration_CurrentFee".L(settings.BASE_FEE_PERCENT + settings.CASTLE_FEE_PERCENT);
        tableSale.Show(_myProducts);
    }

    [OnEvent(GameEventType.EXCHANGE_ITEM_REGISTERED)]
    void OnProductRegistered()
    {
        // The count is raised at once, but the event carries no product, so the new row has to
        // come from the server.
        _myExchangeProperty?.selling_count += 1;
        RequestRegistration();
        RefreshBag();
    }

    [OnEvent(GameEventType.EXCHANGE_ITEM_CANCELED)]
    void OnRegistCanceled(TExchangeProduct canceled)
    {
        // The event names the product, so the counts and the list are corrected here and no
        // request is needed.
        _myExchangeProperty?.cancel_count += 1;
        _myExchangeProperty?.selling_count -= 1;
        // By id, since the list may have been fetched again while the dialog was open.
        _myProducts.RemoveAll(listing => listing.exchange_id == canceled.exchange_id);
        RefreshRegistration();
        RefreshBag();
    }
}
