namespace Orvane;

/// <summary>What the shop's grid shows for one entry: a product or a banner. Cells are used again for other entries.</summary>
public abstract class Popup_CashShop_Cell : EventBehaviour
{
    protected Popup_CashShop? _popup_shop;

    public ShopItemData? Entry { get; private set; }

    public void Init(Popup_CashShop? shop) => _popup_shop = shop;

    public virtual void Refresh(ShopItemData? shopItemData) => Entry = shopItemData;

    protected static Sprite? PictureOf(LazyLoad<Sprite>? sprite) => GlobalData.Get().ValidateSprite(sprite?.Get());

    /// <summary>None for a product of another form than the cell's own.</summary>
    protected IReadOnlyList<BannerInfo> BannersIf(ResourceShopProduct.UIType form) =>
        Entry?.resShopItem is { } product && product.uiType == form ? product.banners : [];

    protected void Buy(BannerInfo banner) => _popup_shop?.Buy(Popup_CashShop.GetShopItemData(banner.shopItemID));
}
