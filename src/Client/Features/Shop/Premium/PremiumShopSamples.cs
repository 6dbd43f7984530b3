/*
 * Sets up the cash shop with made-up data, one sample for each tab to be shown.
 * CashShopSample.Prepare logs in a sample player and registers the answers to two shop requests,
 * and its Fill turns the two tab names into the key that the shop opens on. FittingSample goes on
 * from there and tries on some of the tab's goods. The last two samples show the tab strips and
 * the product grid without a shop.
 */
namespace Orvane;

/// <summary>The shop on one of its tabs, for a player who has bought a little.</summary>
abstract class CashShopSample(string main, string sub) : Sample<Popup_CashShop>
{
    const int WelcomeGift = 101, SpeckledEgg = 102, Offers = 6;

    public override void Prepare()
    {
        SamplePlayer.LogIn();
        ItemManager.Get().InitShopItems();
        // A third of the day's 86,400 seconds is 28,800, so both limits lie eight hours ahead.
        long tomorrow = (long)GameTime.Get().NowSeconds + TimeSpan.SecondsPerDay / 3;
        Answer((ShopProductReceipts _) => new ShopProductReceipts.Result
        {
            receipts =
            {
                new() { product_id = WelcomeGift, buy_count = 1, buylimit_count = 1, limited_at = tomorrow },
                new() { product_id = SpeckledEgg, buy_count = 3, buylimit_count = 3, limited_at = tomorrow },
            },
        });
        Answer((GetTimeShopProductList _) =>
        {
            // Counted in milliseconds, unlike limited_at above: 2,500,000 of them leave 41 minutes
            // and 40 seconds.
            var list = new GetTimeShopProductList.Result { until_at = GameTime.Get().NowMilliseconds + 2_500_000 };
            // The remainder varies the buy counts: six goods get 0, 1, 2, 0, 1, 2.
            list.items.AddRange(ShopRule.GetTimedGoods().Take(Offers)
                .Select(static (product, i) => new TShopItem { data_id = product.id, item_id = product.id, buy_count = i % 3 }));
            return list;
        });
    }

    protected override void Fill(Popup_CashShop screen) => screen.SetShow(ShopItemCategory.GetKey(main, sub), 0);
}

sealed class Popup_CashShopSample() : CashShopSample("Shop_Featured", "Shop_Featured_Hot");

sealed class Popup_CashShopEventSample() : CashShopSample("Shop_Featured", "Shop_Featured_Event");

sealed class Popup_CashShopPackagesSample() : CashShopSample("Shop_Packages", "Shop_Packages_Limited");

sealed class Popup_CashShopPetsSample() : CashShopSample("Shop_Pets", "Shop_Pets_Summon");

sealed class Popup_CashShopFriendshipSample() : CashShopSample("Shop_Friendship", "Shop_Friendship_Goods");

sealed class Popup_CashShopTimedSample() : CashShopSample("Shop_Production", "Shop_Production_Goods");

sealed class Popup_CashShopOutfitsSample() : FittingSample("Shop_Avatar", "Shop_Avatar_Clothes", tried: 3);

sealed class Popup_CashShopDyesSample() : FittingSample("Shop_Beauty", "Shop_Beauty_HairColor", tried: 1);

/// <summary>A tab with the figure, which wears its first few products.</summary>
abstract class FittingSample(string main, string sub, int tried) : CashShopSample(main, sub)
{
    protected override void Fill(Popup_CashShop screen)
    {
        base.Fill(screen);
        screen.WaitForFrame(() =>
        {
            // The key is read inside the callback, after base.Fill has opened the shop. Filtering
            // comes before Take, so goods that the basket does not take are not counted in tried.
            var entries = Popup_CashShop.GetCategoryData(screen.CurrentKey)!.dataList;
            foreach (var entry in entries.Where(FittingBasket.Takes).Take(tried))
                screen.TogglePreviewItem(entry);
        });
    }
}

sealed class Popup_CashShop_TabSample : Sample<Popup_CashShop_Tab>
{
    protected override void Fill(Popup_CashShop_Tab screen)
    {
        screen.Object.Box.Height = 460;
        screen.InitTab(null);
    }
}

sealed class ProductGridSample : Sample<ProductGrid>
{
    /// <summary>
    /// With no entries, and no shop that could still be asking for some, the grid shows its notice
    /// for being empty.
    /// </summary>
    protected override void Fill(ProductGrid screen) => screen.Show(null, key: 0, []);
}
