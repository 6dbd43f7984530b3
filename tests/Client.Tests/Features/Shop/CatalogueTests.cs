/*
 * Tests the shop from its layout and catalogue to the purchase itself. The constructor loads the
 * packaged content, prepares the server and the player and only then lets the manager build its
 * shop items, on which nearly all tests rely. Some check rules directly on the manager's data,
 * such as receipts and limits. Others open a window or start a purchase and follow the requests
 * and the callbacks.
 */
using Orvane.Formats;
using static Orvane.ShopItemData.State;

namespace Orvane.Tests;

public sealed class CatalogueTests : ScreenTest
{
    const int WelcomeGift = 101, SteppedEgg = 102, Potions = 301, Newcomers = 904231, VeteransChest = 904234, ClanRaidTicket = 904;

    public CatalogueTests()
    {
        GameContent.Load(ContentFolders.OpenPackaged);
        FakeServer.Get();
        SamplePlayer.LogIn();
        Manager.InitShopItems();
    }

    static ItemManager Manager => ItemManager.Get();

    static long Now => (long)GameTime.Get().NowSeconds;

    /// <summary>
    /// In landscape the plan is two rows high and grows to the right, in portrait it is three
    /// columns wide and grows down, and the length counts along that direction. After a 3x2 block
    /// in landscape, small ones go to 3,0, then 3,1, then 4,0, which makes five columns. With three
    /// columns in view, those are filled row by row before the fourth is begun.
    /// </summary>
    [Theory]
    [InlineData(true, "3x2 1x1 1x1 1x1", "0,0 3,0 3,1 4,0", 5)]
    [InlineData(false, "3x2 1x1 1x1 1x1", "0,0 0,2 1,2 2,2", 3)]
    [InlineData(true, "1x2 2x1 1x1", "0,0 1,0 1,1", 3)]
    [InlineData(false, "1x2 2x1 1x1", "0,0 1,0 1,1", 2)]
    [InlineData(true, "2x1 2x1 2x1", "0,0 0,1 2,0", 4)]
    [InlineData(false, "2x1 2x1 1x1", "0,0 0,1 2,0", 2)]
    [InlineData(true, "1x1 1x1 1x1 1x1 1x1 1x1 1x1", "0,0 1,0 2,0 0,1 1,1 2,1 3,0", 4, 3)]
    [InlineData(true, "1x1 1x2 1x1 1x1 1x1 1x1", "0,0 1,0 2,0 0,1 2,1 3,0", 4, 3)]
    public void EveryBlockGetsTheFirstPlaceWhereItFitsWhole(
        bool isLandscape, string blocks, string places, int length, int columnsInView = 0)
    {
        var plan = new SlotPlan(isLandscape, columnsInView);
        // Width and height are one digit each. Nothing is placed until the texts are joined below,
        // so the length must be read after that.
        var placed = blocks.Split(' ').Select(block => plan.Place(block[0] - '0', block[2] - '0'));
        Assert.Equal(places, string.Join(' ', placed.Select(slot => $"{slot.X},{slot.Y}")));
        Assert.Equal(length, plan.Length);
    }

    [Fact]
    public void EveryTabHasGoodsAndEveryBannerLeadsToThemOrToTheWeb()
    {
        // Categories beyond the number of main tabs are not shown, so they may be empty.
        var shown = Manager.ShopCategories.Values.Where(category => category.MainType < GameData.SHOP!.GetShopMainTabListCount());
        Assert.DoesNotContain(shown, category => category.PosCount == 0);
        Assert.DoesNotContain(
            Manager.ShopItems.Values.SelectMany(entry => entry.resShopItem.banners),
            banner => banner.shopItemID > 0 && banner.eventType != BannerInfo.EventType.WEB
                && !Manager.ShopItems.Values.Any(entry => entry.Sells(banner.shopItemID)));
        Assert.False(Manager.TShopItems.ContainsKey(Newcomers));
    }

    [Fact]
    public void ARandomBoxIsListedAsItselfAndNotAsAllThatItMayHold()
    {
        var boxes =
            from product in ResourceManager.Get().allShopItems
            from pack in product.addItems
            where $"{pack.Data?.type}".StartsWith("GACHA", StringComparison.Ordinal)
            select (product, pack.Data);
        Assert.All(boxes, sold => Assert.Contains(sold.Data, ShopRule.GetListedItems(sold.product).Select(listed => listed.Item)));
    }

    /// <summary>
    /// The receipt limits only while its time runs: 3 of 3 waits for the refill with 60 seconds
    /// left and can be bought again with 0. A product without a refill is sold out instead. The
    /// level limit wins over a receipt that is used up.
    /// </summary>
    [Theory]
    [InlineData(Potions, 5, int.MaxValue, 60, CAN_BUY)]
    [InlineData(WelcomeGift, 1, 1, 60, SOLD_OUT)]
    [InlineData(SteppedEgg, 2, 3, 60, CAN_BUY)]
    [InlineData(SteppedEgg, 3, 3, 60, WAIT_REFILL)]
    [InlineData(SteppedEgg, 3, 3, 0, CAN_BUY)]
    [InlineData(VeteransChest, 1, 1, 60, LEVEL_LIMIT)]
    public void AReceiptCountsUntilItsPeriodEnds(int product, int bought, int limit, int secondsLeft, ShopItemData.State state)
    {
        Manager.TShopReceipts[product] =
            new() { product_id = product, buy_count = bought, buylimit_count = limit, limited_at = Now + secondsLeft };
        Assert.Equal(state, Manager.ShopItems[product].GetLimitInfo().state);
    }

    [Fact]
    public void ATicketIsOnSaleAlsoWhileTheDaysFreeOneIsLeft()
    {
        MyPlayer.Get()!.gs_tplayer!.cabinetBag!.items.Add(new() { id = 1, data_id = ItemIDs.FREE_CLANRAID_TICKET, count = 1 });

        var ticket = ResourceManager.Get().GetClanItemByID(ClanRaidTicket)!;
        Shell.ShowPopup<Popup_BuyProduct>().Initialize(new(ticket), null, isCashShop: false);

        Assert.True(WaitFor("Buy").Object.GetInParents<Button>()!.Interactable);
    }

    [Fact]
    public void TwoPurchasesUnderWayEachGetTheirOwnAnswer()
    {
        // The second order for the potions comes while the first is under way, so it is neither
        // sent nor answered. That leaves two requests and two answers. A refused purchase brings
        // no product, hence the empty end of "102 -16 ".
        List<string> answers = [];
        foreach (int product in new[] { Potions, Potions, SteppedEgg })
            Manager.BuyShopItem(
                ResourceShopProduct.Get(product), 1, (status, got, _) => answers.Add($"{product} {status} {got?.id}"));

        Assert.Equal(2, FakeServer.Received<BuyShopProduct>().Count);
        Reply(new BuyShopProduct.Result());
        Reply(new BuyShopProduct.Result { status = StatusCode.NOT_ENOUGH_CASH_MONEY });
        Assert.Equal(["301 0 301", "102 -16 "], answers);
    }

    [Fact]
    public void AListOfOffersThatHasEndedIsNotAskedForInALoopAndARefusalClosesTheShop()
    {
        // The end of these offers is long past, which would call for a new list at once, again and
        // again. Two requests in six seconds show that it waits in between.
        FakeServer.Answer((GetTimeShopProductList _) => new GetTimeShopProductList.Result { until_at = 1 });
        Popup_CashShop.ShowMaterial(0);
        Pass(6);
        Assert.Equal(2, FakeServer.Received<GetTimeShopProductList>().Count);
        Assert.True(Sees("Nothing is on this shelf"));

        FakeServer.Answer((GetTimeShopProductList _) => new GetTimeShopProductList.Result { status = StatusCode.NOT_BUYABLE });
        WaitFor("That is not for sale", seconds: 6);
        Assert.Null(Shell.GetPopup<Popup_CashShop>());
    }

    [Fact]
    public void AnItemIsBoughtAfterAQuestionWhoseCancelTellsNobody()
    {
        List<int> results = [];
        void Offer() => Manager.BuyItem(ResourceItem.Get(ItemIDs.TELEPORT_TICKET), (result, _) => results.Add(result));

        // Cancelling sends no request and calls nobody back, so the single result and the single
        // request both belong to the second offer, which is accepted with Enter.
        Offer();
        Click("Cancel");
        Offer();
        Press(Key.Enter);
        Reply(new BuyCashItem.Result { itemID = ItemIDs.TELEPORT_TICKET });
        Assert.Equal([1], results);
        Assert.Single(FakeServer.Received<BuyCashItem>());
    }
}
