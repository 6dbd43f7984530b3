/*
 * Shows one large picture of a draw and a price button for each of the entry's banners that has a
 * known product. Refresh takes the picture and the direction of the buttons from these banners,
 * and each button buys its own.
 */
namespace Orvane;

/// <summary>A large picture of a draw, with a price button for each way to draw.</summary>
public sealed class Popup_CashShop_Cell_GachaBanner : Popup_CashShop_Cell
{
    readonly BannerFace face = null!;
    readonly ObjectPoolManager buttonPooler = null!;

    public override void Refresh(ShopItemData? shopItemData)
    {
        base.Refresh(shopItemData);
        var banners = BannersIf(ResourceShopProduct.UIType.GACHA_BANNER_32)
            .Where(static each => each.ResShopItem != null).ToList();
        var first = banners.FirstOrDefault();
        // The first picture found wins, and a banner's own goes before its product's. The filter
        // above makes ResShopItem! hold.
        var picture = banners.Select(static each => each.sprite ?? each.ResShopItem!.sprite)
            .FirstOrDefault(static sprite => sprite != null);
        face.Show(PictureOf(picture), Entry?.resShopItem, reacts: false);
        buttonPooler.Object.Box.Flow = first is { lanscapeButton: true } && SuperLayoutElement.landscape ? Flow.Row : Flow.Column;

        buttonPooler.Show(banners, (banner, cell) =>
        {
            var price = cell.Get<PriceTag>()!;
            price.Show(banner, banner.ResShopItem!.name);
            price.button.SetButtonSprite(banner.GetButtonSptite());
            price.click = () => Buy(banner);
        });
    }
}
