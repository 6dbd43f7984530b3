/*
 * Buys from the shops as Ada and checks prices, limits, delivery and the refusals. Each refusal
 * pairs a status with a function that prepares the state and returns the last request, which the
 * theory then sends. The other tests follow a purchase further: into the receipts, the bag, the
 * mailbox and the timed offers, often after moving the server's clock. Helpers give money or make
 * a first purchase so that the ground under test is the one that answers.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class PurchaseTests : ItemHolderTest
{
    const int WelcomeGift = 101, SteppedEgg = 102, SmithsBundle = 201, Potions = 301, Apples = 601, SeasonBanner = 904201;
    const int Newcomers = 904231, FoundersChest = 904232, Merchant = 904251, Tickets = 904310, TenEggs = 904403, Ore = 904902;
    const int Potion = 30001, Draught = 30003, RoseDye = 904031, SurpriseColour = 904107;

    /// <summary>
    /// Three SteppedEggs cost 5 + 10 + 20 = 35 rubies and Ada starts with 20, so the order fails on
    /// its sum although the first step alone is within reach. Two WelcomeGifts in one order exceed
    /// the limit, whereas a second order after a successful one gets ALREADY_OVER_BUY_MAX_COUNT.
    /// ProductOf is called inside the functions, so the shop data is searched when a case runs and
    /// not when the class is initialised.
    /// </summary>
    static readonly Dictionary<string, (int, Func<PurchaseTests, IExtensible>)> refusals = new()
    {
        ["an unknown product"] = (NOT_FOUND_GAME_DATA, _ => Buy(77)),
        ["none"] = (BAD_REQUEST, _ => Buy(Potions, 0)),
        ["-1"] = (BAD_REQUEST, _ => Buy(Potions, -1)),
        ["more than are sold at once"] = (BAD_REQUEST, _ => Buy(Potions, int.MaxValue)),
        ["a banner"] = (NOT_BUYABLE, _ => Buy(SeasonBanner)),
        ["too little gold"] = (NOT_ENOUGH_GAME_MONEY, _ => Buy(Potions, 2)),
        ["too few rubies for the later steps"] = (NOT_ENOUGH_CASH_MONEY, _ => Buy(SteppedEgg, 3)),
        ["no friendship points"] = (NOT_ENOUGH_FRIENDSHIP_POINT, _ => Buy(Apples)),
        ["no voucher"] = (NOT_ENOUGH_ITEM, _ => Buy(ProductOf(SurpriseColour))),
        ["above one's level"] = (INVALID_BUY_LEVEL, test => test.After("//rubies 99", Buy(SmithsBundle))),
        ["a novice's, with a job"] = (NOT_ITEM_MATCH_JOB, test => test.After("//job warrior", Buy(Newcomers))),
        ["after the sale's end"] = (INVALID_BUY_TERM, test => test.AfterSale(Buy(FoundersChest))),
        ["more than the limit"] = (OVER_BUY_LIMIT_COUNT, _ => Buy(WelcomeGift, 2)),
        ["twice what is sold once"] = (ALREADY_OVER_BUY_MAX_COUNT, test => test.Again(Buy(WelcomeGift))),
        ["into a full bag"] = (BAG_FULL, test => test.WithFullBag(Buy(Tickets))),
        ["the colour that one has"] = (ALREADY_HAVING_ITEM, test => test.Again(Buy(ProductOf(RoseDye)))),
        ["a dye without hair"] = (NOT_BUYABLE, test => test.After(Buy(ProductOf(BALD_HAIR)), Buy(ProductOf(RoseDye)))),
        ["a timed offer past the shelf"] = (NOT_BUYABLE, _ => Buy(Ore)),
        ["a product as a timed offer"] = (INVALID_BUY_TERM,
            test => test.After(new GetTimeShopProductList(), new BuyTimeShopProduct { item_id = Potions, buy_count = 1 })),
        ["an item without a price"] = (NOT_BUYABLE, _ => new BuyCashItem { itemID = RUBY }),
        ["an unknown item"] = (NOT_FOUND_ITEM, _ => new BuyCashItem { itemID = 77777 }),
    };

    public static TheoryData<string> Refusals => [.. refusals.Keys];

    /// <summary>
    /// Copied to a list inside the callback, so that the assertions do not walk the server's own
    /// collection.
    /// </summary>
    List<TMail> Mails => Server.With("Ada", player => player.State<Mailbox>().Mails.ToList());

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void StepsGoOnFromWhatWasBoughtAndStartAgainTheNextDay()
    {
        Server.Command("Ada", "//rubies 80");
        Assert.Equal(SUCCESS, StatusOf(Buy(SteppedEgg)));
        var receipt = ada.Request<BuyShopProduct.Result>(Buy(SteppedEgg, 2)).receipt!;
        // Ada has 20 + 80 = 100 rubies. The single egg costs 5, and the order for two goes on at
        // 10 and 20, leaving 65; the receipt counts all three.
        Assert.Equal((3, 3, 100 - 5 - 10 - 20), (receipt.buy_count, receipt.buylimit_count, CountOf(RUBY)));
        Assert.Equal(3, ada.Request<ShopProductReceipts.Result>(new ShopProductReceipts()).receipts.Single().buy_count);

        Server.Command("Ada", "//clock day");
        Assert.Empty(ada.Request<ShopProductReceipts.Result>(new ShopProductReceipts()).receipts);
        Assert.Equal(SUCCESS, StatusOf(Buy(SteppedEgg)));
        // A new day empties the receipts and the price is back at 5: 65 - 5 = 60.
        Assert.Equal(60, CountOf(RUBY));
    }

    [Fact]
    public void GoodsGoByMailUnlessTaggedAndSilverComesAtOnce()
    {
        long potions = CountOf(Potion);
        Assert.Equal(SUCCESS, StatusOf(Buy(Newcomers)));
        // The potions in the bag stay as they were because the goods wait in three mails, while
        // the silver is credited at once.
        Assert.Equal((potions, 5, 3), (CountOf(Potion), CountOf(SILVER), Mails.Count));
        // Equivalent compares just the members named here, so the item's other fields may hold
        // anything.
        Assert.Equivalent(new { data_id = Draught, count = 30 }, Mails[0].items.Single());

        Server.Command("Ada", "//rubies 200");
        Assert.Equal(SUCCESS, StatusOf(Buy(Merchant)));
        Assert.True(Server.With("Ada", player => player.HasService(810001)));
        var drawn = ada.Request<BuyShopProduct.Result>(Buy(TenEggs)).result_items;
        Assert.Equal(10, drawn.Count);
        var owned = Server.With("Ada", player => player.Character.Record.pets!);
        // A pet drawn more than once raises a count instead of adding an entry, and some draws
        // become nominees; only both sums together make ten.
        Assert.Equal(10, owned.pets.Sum(pet => pet.count) + owned.nominees.Count);
        // Neither the Merchant nor the eggs sent a mail, so the three are still those of the first
        // purchase.
        Assert.Equal(3, Mails.Count);
    }

    [Fact]
    public void WhatWasBoughtWaitsInTheMailboxWithoutAnEnd()
    {
        Server.Command("Ada", "//rubies 80");
        Assert.Equal(SUCCESS, StatusOf(Buy(SteppedEgg)));
        Server.With("Ada", player =>
        {
            // As earlier builds saved it.
            Mailbox.Send(player.Character, MailType.BUY_BM_SHOP_ITEM, "Mail_Purchase", [new PackItem(Potion, count: 3)]);
            // The index from the end picks the mail just sent, so this must stay ahead of the next
            // Send.
            player.State<Mailbox>().Mails[^1].untilAt = (long)player.Server.Now + 60;
            Mailbox.Send(player.Character, MailType.EVENT_REWARD, "Mail_Festival", [new PackItem(Potion, count: 1)]);
        });
        // The mailbox is opened while the 60 seconds are still running, before the clock leaps
        // ahead.
        ada.Request<GetMailbox.Result>(new GetMailbox());

        Server.Command("Ada", "//clock 400d");
        var left = ada.Request<GetMailbox.Result>(new GetMailbox()).player_mails;
        // Zero stands for a mail without an end. Two are left, the egg's and the one sent by hand;
        // the festival's is gone.
        Assert.Equal([0, 0], left.Select(mail => mail.untilAt));
        Assert.All(left, mail => Assert.True(MailRule.IsPurchase(mail)));
    }

    [Fact]
    public void TimedOffersRunOutAndAreRestockedThreeTimesADayOrByTheClock()
    {
        Server.Command("Ada", "//gold 9000");
        Server.Command("Ada", "//rubies 90");
        var offer = Offers().items[0];
        var all = new BuyTimeShopProduct { item_id = offer.data_id, buy_count = offer.count };
        // Buying the full count at once uses the offer up, so the same request fails the second
        // time.
        Assert.Equal([SUCCESS, ALREADY_OVER_BUY_MAX_COUNT], new[] { StatusOf(all), StatusOf(all) });
        Assert.Equal(offer.count, Offers().items[0].buy_count);

        // Select is lazy: the four requests go out when ToList runs in the next statement, and
        // walking this sequence again would send four more.
        var restocks = Enumerable.Range(0, 4).Select(_ => StatusOf(new ResetTimeShopProductList()));
        Assert.Equal([SUCCESS, SUCCESS, SUCCESS, NOT_ENOUGH_GACHA_COUNT], restocks.ToList());
        var fresh = Offers();
        Assert.All(fresh.items, each => Assert.Equal(0, each.buy_count));

        Server.Command("Ada", "//clock 2h");
        // Two hours later the shelf has expired, so an offer from the old list is refused until a
        // new list is fetched.
        Assert.Equal(INVALID_BUY_TERM, StatusOf(new BuyTimeShopProduct { item_id = fresh.items[0].data_id, buy_count = 1 }));
        Assert.True(Offers().until_at > fresh.until_at);

        GetTimeShopProductList.Result Offers() => ada.Request<GetTimeShopProductList.Result>(new GetTimeShopProductList());
    }

    [Fact]
    public void AnItemIsSoldForThePriceInItsRecord()
    {
        var reply = ada.Request<BuyCashItem.Result>(new BuyCashItem { itemID = TELEPORT_TICKET });
        Assert.Equal((140, 1), (reply.player!.currency!.gold, CountOf(TELEPORT_TICKET)));
    }

    static BuyShopProduct Buy(long product, int count = 1) => new() { product_id = product, buy_count = count };

    /// <summary>
    /// Finds the id of the first product that contains the item and throws if there is none. The
    /// packaged data stays entered until the method returns, so the whole search happens within
    /// that scope.
    /// </summary>
    static long ProductOf(int itemID)
    {
        using var _ = WorldData.Packaged.Enter();
        return ResourceManager.Get().allShopItems.First(product => product.GetByIdOrDefault(itemID) != null).id;
    }

    IExtensible After(string command, IExtensible request)
    {
        Server.Command("Ada", command);
        return request;
    }

    /// <summary>
    /// The first request must succeed, or the test stops here instead of reporting a misleading
    /// refusal.
    /// </summary>
    IExtensible After(IExtensible first, IExtensible request)
    {
        Assert.Equal(SUCCESS, StatusOf(first));
        return request;
    }

    IExtensible Again(IExtensible request) => After(request, request);

    /// <summary>
    /// Leaps in steps of 300 days until the sale is over, so it works from whatever time the server
    /// starts at. The rubies keep money from being the ground for refusal.
    /// </summary>
    IExtensible AfterSale(IExtensible request)
    {
        while (Server.Now < DateTimeOffset.Parse("2028-01-01Z").ToUnixTimeSeconds())
            Server.Command("Ada", "//clock 300d");
        return After("//rubies 99", request);
    }

    /// <summary>
    /// Lowering the capacity to 1 fills the bag without giving any items, and the gold keeps the
    /// price from stopping the purchase.
    /// </summary>
    IExtensible WithFullBag(IExtensible request)
    {
        Server.With("Ada", player => player.Character.Bag(GAME_BAG)!.capacity = 1);
        return After("//gold 999", request);
    }
}
