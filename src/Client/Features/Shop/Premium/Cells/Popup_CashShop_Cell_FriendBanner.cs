/*
 * Shows the friendship draw: its picture, its price button and thumbnails of the items it can
 * give. Refresh fills these only for a product of type FRIEND_BANNER_32, and stores the odds
 * address that the help button opens later.
 */
namespace Orvane;

/// <summary>The draw for friendship points, with what can be drawn.</summary>
public sealed class Popup_CashShop_Cell_FriendBanner : Popup_CashShop_Cell
{
    readonly BannerFace face = null!;
    readonly ObjectPoolManager thumbs = null!;
    readonly Button btnHelp = null!;
    readonly PriceTag btnGacha = null!;
    string _address = "";

    public override void Refresh(ShopItemData? shopItemData)
    {
        base.Refresh(shopItemData);
        var product = Entry?.resShopItem is { uiType: ResourceShopProduct.UIType.FRIEND_BANNER_32 } own ? own : null;
        face.Show(PictureOf(product?.sprite), product, reacts: false);
        _address = product?.GetOddsAddress() ?? "";
        // Without an address there is no page for OnClickHelp to open, so the button is hidden.
        btnHelp.SetActive(_address != "");
        btnGacha.SetActive(product != null);
        if (product != null)
            btnGacha.Show(Entry!, "Gacha_Friendship".L());

        // A banner without a product or main item gives null here, and OfType drops it below.
        var prizes = (product?.banners ?? []).Select(static banner => banner.ResShopItem?.mainItem);
        thumbs.Show(prizes.OfType<ResourceItem>(), (item, cell) =>
            cell.Get<Thumb>()!.RefreshItem(item).SetOnClick(_ => Panel_ToolTip.Preview(item.id)));
    }

    public void OnClickHelp()
    {
        Shell.PlayClick();
        PlatformManager.Get().ShowWeb("Webview_Title_Probability".L(), _address);
    }

    public void OnClickGacha() => _popup_shop?.Buy(Entry);
}
