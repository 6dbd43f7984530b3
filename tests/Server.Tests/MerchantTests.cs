/*
 * Tests of trading with merchants: buying, selling, buying back, repairing and exchanging tokens,
 * played by Ada from the village. Refusals come from a table of named cases, each with the
 * expected status and a function that prepares the server and returns the request. The remaining
 * tests follow items through a sale and back, through a repair, and to the merchant called by a
 * service. Requests go to the pedlar unless a case names another merchant, and At moves Ada before
 * the request is sent.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class MerchantTests() : ItemHolderTest(Village)
{
    const int Pedlar = 2031, Smith = 202, Innkeeper = 201, Inn = 1201, MerchantService = 810001;
    const int Potion = 30001, WoodenSword = 10000, Sword = 10001, Key = 40009, Tusk = 40001;

    /// <summary>
    /// Arguments are evaluated from the inside out, and the cases rely on it.
    /// Penniless(BuyBack(SoldSword())) sells the sword first and only then takes the gold away, the
    /// proceeds included. Likewise, the item for a case at the inn is given before Ada walks there.
    /// </summary>
    static readonly Dictionary<string, (int, Func<MerchantTests, IExtensible>)> refusals = new()
    {
        ["from a merchant elsewhere"] = (CANNOT_USE_HERE, _ => Buy(Sword, 1, Smith)),
        ["what is not on the shelf"] = (NOT_BUYABLE, _ => Buy(Sword, 1)),
        ["-1 potions"] = (BAD_REQUEST, _ => Buy(Potion, -1)),
        ["two swords at once"] = (BAD_REQUEST, _ => Buy(WoodenSword, 2)),
        ["more than the purse holds"] = (NOT_ENOUGH_GAME_MONEY, _ => Buy(Potion, 99)),
        ["selling another's item"] = (NOT_FOUND_ITEM, _ => Sell(1, 987654)),
        ["selling -1"] = (BAD_REQUEST, test => Sell(-1, test.IdOf(Potion))),
        ["selling more than is held"] = (NOT_ENOUGH_ITEM, test => Sell(11, test.IdOf(Potion))),
        ["selling one stack twice"] = (BAD_REQUEST, test => Sell(1, test.IdOf(Potion), test.IdOf(Potion))),
        ["a potion and the sword in hand"] = (ITEM_EQUIPPED, test => Sell(1, test.IdOf(Potion), test.IdOf(WoodenSword))),
        ["selling a locked sword"] = (ITEM_LOCKED, test => Sell(1, test.Give(Sword, item => item.locked = true))),
        ["selling a key"] = (CANNOT_SELL, test => Sell(1, test.Give(Key))),
        ["selling what expires"] = (CANNOT_SELL_HAS_UNTIL_AT,
            test => Sell(1, test.Give(Tusk, item => item.until_at = int.MaxValue))),
        ["a sword at the inn"] = (CANNOT_SELL_ITEM_TO_THIS_NPC,
            test => test.At(Inn, new SellNPCShopItem { bagItemID = test.Give(Sword), count = 1, npcDataID = Innkeeper })),
        ["buying back what was not sold"] = (NOT_FOUND_ITEM, _ => BuyBack(987654)),
        ["buying back without gold"] = (NOT_ENOUGH_GAME_MONEY, test => test.Penniless(BuyBack(test.SoldSword()))),
        ["buying back for rubies"] = (BAD_REQUEST, test => BuyBack(test.SoldSword(), method: 2)),
        ["repairing what is whole"] = (NOT_FOUND_ITEM, _ => new RepairItem()),
        ["repairing without gold"] = (NOT_ENOUGH_GAME_MONEY, test => test.Penniless(new RepairItem { itemID = test.Broken() })),
        ["repairing at the inn"] = (CANNOT_USE_HERE, test => test.At(Inn, new RepairItem { itemID = test.Broken() })),
        ["tokens that are not held"] = (NOT_ENOUGH_EVENT_TOKEN, _ => new ExchangeEventToken { count = 10 }),
        ["a size that is not offered"] = (BAD_REQUEST, _ => new ExchangeEventToken { count = -1 }),
        ["tokens far from the steward"] = (CANNOT_USE_HERE, test => test.At(Inn, new ExchangeEventToken { count = 1 })),
    };

    public static TheoryData<string> Refusals => [.. refusals.Keys];

    /// <summary>
    /// Asks the server anew on each use, so it shows what the pedlar holds at that moment.
    /// </summary>
    List<TRefundItem> Sold => ada.Request<GetLostItems.Result>(new GetLostItems { bagID = Pedlar }).items;

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        // The preparation is evaluated before AssertRefused begins, so its gifts, sales and walks
        // are not taken for effects of the refused request.
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void WhatIsBoughtBackIsAsItWasAndComesOnce()
    {
        // Read before the sale. Buying back costs just what the sale brought, so the purse must
        // end where it started.
        long gold = CountOf(GOLD);
        long entry = SoldSword();

        Assert.Equal(SUCCESS, StatusOf(BuyBack(entry)));
        // The entry was used up by the first purchase, so asking again finds nothing and costs
        // nothing.
        Assert.Equal(NOT_FOUND_ITEM, StatusOf(BuyBack(entry)));
        Assert.Equal(gold, CountOf(GOLD));
        // Level 3 was set when the sword was made, so this shows that the item itself came back
        // and not a new one.
        Assert.Equal(3, Items(GAME_BAG).Single(item => item.data_id == Sword).level);
    }

    [Fact]
    public void AMerchantKeepsWhatWasSoldForADay()
    {
        SoldSword();
        // 23 hours are within the day and the entry is still there; 2 more make 25 and it is gone.
        Server.Command("Ada", "//clock 23h");
        Assert.Single(Sold);
        Server.Command("Ada", "//clock 2h");
        Assert.Empty(Sold);
    }

    [Fact]
    public void RepairingWhatIsWornLeavesTheRest()
    {
        // Broken but not worn, so a repair of worn equipment must pass it by.
        long spare = Broken();
        Server.Command("Ada", "//wear 40");
        // Read after the wear and before the repair, so the difference is the repair bill alone.
        long gold = CountOf(GOLD);
        var listed = ada.Request<GetRepairItems.Result>(new GetRepairItems()).items;

        Assert.Equal(SUCCESS, StatusOf(new RepairItem { only_equipped = true }));
        // The bill must match the prices the server itself listed, without the spare sword's.
        Assert.Equal(listed.Where(entry => entry.item!.id != spare).Sum(entry => entry.repair_price), gold - CountOf(GOLD));
        Assert.Equal(spare, Assert.Single(ada.Request<GetRepairItems.Result>(new GetRepairItems()).items).item!.id);
    }

    [Fact]
    public void TheTravellingMerchantComesOnlyForTheServiceAndStaysWhereHeWasCalled()
    {
        // At moves Ada to the meadow before the message is sent. She does not hold the service
        // yet, so no merchant comes and the purchase is refused.
        ada.Send(At(Meadow, new OpenPremiumShop()));
        Assert.Equal(CANNOT_USE_HERE, StatusOf(Buy(Potion, 1)));

        Server.Command("Ada", $"//item {MerchantService}");
        ada.Send(new OpenPremiumShop());
        Assert.Equal(SUCCESS, StatusOf(Buy(Potion, 1)));
        // The same purchase fails on another map, because the merchant stays where he was called.
        Assert.Equal(CANNOT_USE_HERE, StatusOf(At(Barrow, Buy(Potion, 1))));
    }

    static BuyNPCShopItem Buy(int dataID, int count, int merchant = Pedlar) =>
        new() { itemID = dataID, count = count, npcDataID = merchant };

    static BuyLostItem BuyBack(long entryID, int method = 1) => new() { bagID = Pedlar, itemID = entryID, method = method };

    /// <summary>
    /// Each id gets the same count. An id may be given twice, which one of the refusals makes use
    /// of.
    /// </summary>
    static SellNPCShopItem Sell(int count, params long[] itemIDs)
    {
        var request = new SellNPCShopItem { npcDataID = Pedlar };
        request.bagItems.AddRange(itemIDs.Select(id => new TItem { id = id, count = count }));
        return request;
    }

    long Broken() => Give(Sword, item => item.durability = 0);

    /// <summary>
    /// Returns the id of the entry in the pedlar's buy-back list, which is what BuyBack expects. It
    /// takes the first entry, so it suits tests that have sold nothing before.
    /// </summary>
    long SoldSword()
    {
        Assert.Equal(SUCCESS, StatusOf(Sell(1, Give(Sword, item => item.level = 3))));
        return Sold[0].id;
    }

    /// <summary>
    /// Walks first and hands the request back unchanged, so the move is done by the time the caller
    /// sends it.
    /// </summary>
    IExtensible At(int mapID, IExtensible request)
    {
        Server.Command("Ada", $"//go {mapID}");
        return request;
    }
}
