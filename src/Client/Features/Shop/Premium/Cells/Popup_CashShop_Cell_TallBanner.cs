namespace Orvane;

/// <summary>A tall cell with one banner, which is pressed by its picture or by a price button.</summary>
public sealed class Popup_CashShop_Cell_TallBanner : Popup_CashShop_Cell
{
    readonly BannerFace face = null!;
    readonly PriceTag btnCommonBotton = null!;
    BannerInfo? _banner;

    public override void Refresh(ShopItemData? shopItemData)
    {
        base.Refresh(shopItemData);
        _banner = BannersIf(ResourceShopProduct.UIType.TALL_BANNER_12).FirstOrDefault();
        face.Show(PictureOf(_banner?.sprite), _banner?.ResShopItem, reacts: _banner is { useButton: false } or { ResShopItem: null });

        // A narrow slot has room for the price alone.
        string? caption = SuperLayoutElement.landscape ? "UI_Gacha".L() : null;
        btnCommonBotton.Show(_banner is { useButton: true } ? _banner : null, caption);
    }

    public void OnClickBanner()
    {
        if (_banner is { eventType: BannerInfo.EventType.BUY or BannerInfo.EventType.GACHA })
            Buy(_banner);
        else if (_banner != null)
            _popup_shop?.Open(_banner);
    }
}
