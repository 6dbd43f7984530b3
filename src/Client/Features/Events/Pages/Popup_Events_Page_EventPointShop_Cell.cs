/*
 * Draws one product and hands a purchase back through the callback given to Refresh. Refresh also
 * keeps the product for OnClickHelp, so it has to run before the help is opened.
 */
namespace Orvane;

/// <summary>One product of an event's point shop.</summary>
public sealed class Popup_Events_Page_EventPointShop_Cell : Widget
{
    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtLimitCount = null!;
    readonly PriceTag btnBuy = null!;

    ShopItemData _data = null!;

    public void Refresh(ShopItemData data, Action<ShopItemData> buy)
    {
        _data = data;
        var product = data.resShopItem;
        var info = data.GetLimitInfo();
        // Prefers the pack that the product really adds for its main item; failing that, one is
        // made from the item's id alone, and with no main item it is null.
        var sold = product.totalAddItems.FirstOrDefault(pack => pack.id == product.mainItem?.id)
            ?? (product.mainItem is { } item ? new(item.id) : null);
        thumb.ShowEventReward(sold, isTaken: false)
            .SetGray(info.isSoldOut ? 1 : 0);
        txtName.Text = product.name;
        txtLimitCount.Text = info.isLimited ? data.GetLimitText(info) : "BuyUnlimit".L();
        btnBuy.Show(data);
        btnBuy.click = () => buy(data);
    }

    public void OnClickHelp() => Popup_BuyCashItemInfo.Show(_data);
}
