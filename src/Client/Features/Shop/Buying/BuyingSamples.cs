/*
 * Feeds the purchase popups with fixed products and items so that each can be viewed without a
 * real purchase. Samples that show a product take it from SampleProducts, and two of them log a
 * player in first. The others pass item IDs, prices or durations directly.
 */
namespace Orvane;

static class SampleProducts
{
    public const int SmithsBundle = 201;

    /// <summary>
    /// The ID must be in the product table, as the result of the lookup is not checked here.
    /// </summary>
    public static ShopItemData Entry(long productID) => new(ResourceShopProduct.Get(productID)!);
}

sealed class Popup_BuyProductSample : Sample<Popup_BuyProduct>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_BuyProduct screen) =>
        screen.Initialize(SampleProducts.Entry(SampleProducts.SmithsBundle), null, isCashShop: true);
}

sealed class Popup_BuyCashItemInfoSample : Sample<Popup_BuyCashItemInfo>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_BuyCashItemInfo screen) =>
        screen.Initialize(SampleProducts.Entry(SampleProducts.SmithsBundle));
}

sealed class ProductContentsSample : Sample<ProductContents>
{
    protected override void Fill(ProductContents screen) => screen.Show(ResourceShopProduct.Get(SampleProducts.SmithsBundle)!);
}

sealed class Popup_BuyItemConfirmSample : Sample<Popup_BuyItemConfirm>
{
    protected override void Fill(Popup_BuyItemConfirm screen) =>
        screen.Initialize(ItemIDs.TELEPORT_TICKET, null, showTermsOfUse: true);
}

sealed class Popup_BuyItemSample : Sample<Popup_BuyItem>
{
    protected override void Fill(Popup_BuyItem screen)
    {
        // The item for sale is set first; the two added after it appear as extras in the panel.
        screen.Initialize(ItemIDs.TELEPORT_TICKET, 1, Currency.GOLD, 60);
        screen.AddItem(ToNetwork.GetFakeTItem(30001, 0, 3));
        screen.AddItem(ToNetwork.GetFakeTItem(30011, 0, 3));
    }
}

sealed class Popup_Alert_ShopResultSample : Sample<Popup_Alert_ShopResult>
{
    /// <summary>
    /// The text names the first pack alone, while the list shows both, with 30 and 7 days.
    /// </summary>
    protected override void Fill(Popup_Alert_ShopResult screen) => screen.Initialize(
        [new PackItem(810001, days: 30), new PackItem(810002, days: 7)],
        "Shop_Alert_Result_NoneMailBox_F".L(ItemRule.GetName(810001)), isBM: true);
}
