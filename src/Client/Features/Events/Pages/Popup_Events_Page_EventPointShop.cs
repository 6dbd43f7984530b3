/*
 * Sells an event's goods through the ordinary shop. RefreshPage merges the current offers into
 * _shopItemDataMap, then shows the player's points and the goods by their order in the category.
 * The cells get Buy as a callback; once a purchase returns, it refreshes the popup, so that points
 * and limits are read again.
 */
namespace Orvane;

/// <summary>Goods for the points of an event. They are ordinary products of the shop, in a category of their own.</summary>
[EventPage(Popup_Events.EventType.POINT_SHOP)]
public sealed class Popup_Events_Page_EventPointShop : Popup_Events_Page
{
    const int NoPoints = -1;

    readonly Image imgCurrentPointIcon = null!;
    readonly Label txtCurrentPoints = null!;
    readonly UIScrollList gridItemList = null!;

    /// <summary>By product. One that has left the shop stays until the window closes.</summary>
    readonly SortedDictionary<long, ShopItemData> _shopItemDataMap = [];

    /// <summary>
    /// The first of the event's itemIDs is its currency. Without data or ids this is NoPoints,
    /// which keeps the history from opening.
    /// </summary>
    int PointID => (int)(DataAs<ResourceEventPointShop>()?.itemIDs is [var first, ..] ? first : NoPoints);

    public override bool RefreshPage()
    {
        if (DataAs<ResourceEventPointShop>() == null)
            return false;
        RefreshData(GameData.SHOP?.SHORTCUT_SHOP_EVENT_MAIN_KEY ?? 0, ItemManager.Get().TShopItems);
        txtCurrentPoints.Text = (MyPlayer.Get()?.GetEventCurrencyCount(PointID) ?? 0).ToMoneyNum();
        imgCurrentPointIcon.Sprite = GlobalData.Get().ValidateSprite(ItemIDs.GetSprite(PointID));

        // Goods of equal order stay sorted by product id, because the map is sorted by it and
        // OrderBy is stable.
        ShopItemData[] goods = [.. _shopItemDataMap.Values.OrderBy(static entry => entry.categoryInfo?.order)];
        gridItemList.SetCallback((index, cell) => cell.Get<Popup_Events_Page_EventPointShop_Cell>()!.Refresh(goods[index], Buy));
        // The callback indexes this refresh's array, so the count has to come from the same array.
        gridItemList.RefreshByDataCount(goods.Length);
        return true;
    }

    public void RefreshData(int key, IReadOnlyDictionary<long, TShopItem>? tShopItemsDict)
    {
        foreach (var offer in tShopItemsDict?.Values ?? [])
        {
            // Offers without a known product or without this category are passed over. A product
            // already in the map gets its newest offer.
            if (ResourceShopProduct.Get(offer.data_id) is { } product && product.categories.TryGetValue(key, out var category))
                _shopItemDataMap[product.id] = new(product, category, offer);
        }
    }

    public void OnClickHelp()
    {
        Shell.PlayClick();
        if (DataAs<ResourceEventPointShop>() is { } data)
            Shell.ShowPopup<Popup_EventPointHelp>().Initialize(data.helpTable);
    }

    public void OnGetEventPointHistory()
    {
        Shell.PlayClick();
        if (PointID >= 0)
            Shell.ShowPopup<Popup_EventPointHistory>().Initialize(PointID);
    }

    void Buy(ShopItemData entry)
    {
        Shell.PlayClick();
        ItemManager.BuyItem(entry, (_, _, _) => parentPopup.RefreshPage(), isCashItem: true);
    }
}
