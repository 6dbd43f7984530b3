/*
 * Shows shop cells, the price tag and the banner face one at a time, filled with sample products.
 * ShopCellSample logs the sample player in, looks the entry up by its ID, sizes the cell and
 * refreshes it, so a subclass mostly names just a cell type and a product.
 */
namespace Orvane;

/// <summary>One cell alone, about as high as the grid makes it.</summary>
abstract class ShopCellSample<TCell>(long productID) : Sample<TCell> where TCell : Popup_CashShop_Cell
{
    const int SlotHeight = 220;

    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(TCell screen)
    {
        var entry = SampleProducts.Entry(productID);
        // A product of 2 rows gets a height of 2 × 220 = 440.
        screen.Object.Box.Height = entry.resShopItem.GetPosSizeAndCount().rows * SlotHeight;
        screen.Refresh(entry);
    }
}

sealed class Popup_CashShop_Cell_BuyItemSample() : ShopCellSample<Popup_CashShop_Cell_BuyItem>(904232);

sealed class Popup_CashShop_Cell_BuyBannerSample() : ShopCellSample<Popup_CashShop_Cell_BuyBanner>(904204)
{
    protected override void Fill(Popup_CashShop_Cell_BuyBanner screen)
    {
        base.Fill(screen);
        // Comes after base.Fill, so that the cell has its entry when the click arrives.
        screen.OnClickLeft();
    }
}

sealed class Popup_CashShop_Cell_TallBannerSample() : ShopCellSample<Popup_CashShop_Cell_TallBanner>(904202);

sealed class Popup_CashShop_Cell_ScrollBannerSample() : ShopCellSample<Popup_CashShop_Cell_ScrollBanner>(904201);

sealed class Popup_CashShop_Cell_GachaBannerSample() : ShopCellSample<Popup_CashShop_Cell_GachaBanner>(904401);

sealed class Popup_CashShop_Cell_FriendBannerSample() : ShopCellSample<Popup_CashShop_Cell_FriendBanner>(904602);

sealed class PriceTagSample : Sample<PriceTag>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(PriceTag screen) => screen.Show(SampleProducts.Entry(SampleProducts.SmithsBundle));
}

sealed class BannerFaceSample : Sample<BannerFace>
{
    protected override void Fill(BannerFace screen)
    {
        screen.Object.Box.Height = 300;
        // Takes the second banner, so this product must exist and have at least two.
        var banner = ResourceShopProduct.Get(904201)!.banners[1];
        screen.Show(banner.sprite?.Get(), banner.ResShopItem, reacts: true);
    }
}
