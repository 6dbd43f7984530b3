/*
 * Cycles through the banners of one entry. Refresh with an entry loads the list and hands over to
 * Refresh with an index, which fixes the current banner and draws it as something to buy,
 * something to open, or an empty picture. The arrows reach that same method through Turn, so
 * _index stays within the list, and the click handlers act on Current.
 */
namespace Orvane;

/// <summary>A wide cell that shows one of its banners at a time. A banner sells its product, or leads somewhere.</summary>
public sealed class Popup_CashShop_Cell_BuyBanner : Popup_CashShop_Cell
{
    readonly BannerFace face = null!;
    readonly Label txtTag = null!;
    readonly SceneObject arrows = null!;
    readonly PriceTag btnBuy = null!;
    IReadOnlyList<BannerInfo> _banners = [];
    int _index;

    BannerInfo? Current => _banners.ElementAtOrDefault(_index);

    public override void Refresh(ShopItemData? shopItemData)
    {
        // Compared before the base call overwrites Entry; redrawing the same entry keeps the
        // banner the player had turned to.
        bool isSame = shopItemData == Entry;
        base.Refresh(shopItemData);
        _banners = BannersIf(ResourceShopProduct.UIType.BUY_BANNER_21);
        arrows.SetActive(_banners.Count > 1);
        Refresh(isSame ? _index : 0);
    }

    public void Refresh(int index)
    {
        _index = Math.Clamp(index, 0, Math.Max(_banners.Count - 1, 0));
        var product = Current?.ResShopItem;
        bool sells = product != null && Current!.eventType == BannerInfo.EventType.BUY;
        // A WEB banner leads somewhere even without a product; other kinds that do not sell need
        // one.
        bool leads = Current?.eventType == BannerInfo.EventType.WEB || (product != null && !sells);
        face.Show(PictureOf(sells || leads ? Current!.sprite : null), product ?? Entry?.resShopItem, leads);
        btnBuy.Show(sells ? Current : null);

        string? tag = !sells ? null
            : product!.ContainsTag(ResourceTag.NEW) ? "Shop_Sticker_New"
            : product.ContainsTag(ResourceTag.DISCOUNT) ? "Shop_Sticker_Discount"
            : product.ContainsTag(ResourceTag.FAVORITE) ? "Shop_Sticker_Favorite"
            : null;
        txtTag.SetActive(tag != null);
        txtTag.Text = tag?.L() ?? "";
    }

    public void OnClickLeft() => Turn(-1);

    public void OnClickRight() => Turn(1);

    public void OnClickBanner()
    {
        if (Current is { } banner)
            _popup_shop?.Open(banner);
    }

    public void OnClickBuy()
    {
        if (Current is { } banner)
            Buy(banner);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        btnBuy.Object.SetParent(face.foot);
    }

    void Turn(int step)
    {
        Shell.PlayClick();
        // Adding the count avoids a negative remainder: from index 0 of 3, a step left gives 2 % 3
        // = 2. With no banners the divisor is 1 and the result 0.
        Refresh((_index + step + _banners.Count) % Math.Max(_banners.Count, 1));
    }
}
