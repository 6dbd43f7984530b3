/*
 * Each test stages one counter window against a fake server: it logs in the sample player,
 * registers answers, opens the popup, clicks through it and then inspects which requests the
 * server received. The constructor logs in before each test, because the windows read the player's
 * bag. Answers are registered before the popup opens, so that its first question already finds
 * one. Passing time between steps lets replies and animations reach the screen.
 */
namespace Orvane.Tests;

/// <summary>The small windows that offer one service each.</summary>
public sealed class ServiceCounterTests : ScreenTest
{
    const int Tusk = 40001, Sword = 10001, LostBag = 7;

    public ServiceCounterTests() => SamplePlayer.LogIn();

    [Fact]
    public void OnlyWhatIsWantedIsSoldAndNoMoreThanIsHeld()
    {
        var tusks = MyPlayer.Get()!.GetBagItems(ItemIDs.GAME_BAG).First(item => item.data_id == Tusk);
        FakeServer.Answer((SellNPCShopItem _) => new SellNPCShopItem.Result());
        var counter = Shell.ShowPopup<Popup_NPC_SellShop>();
        counter.Initialize("Tilda", [Tusk]);
        // Distinct folds repeated stacks of the same item, so the test holds however many stacks
        // of tusks the bag has.
        Pass(0.3);
        Assert.Equal(["Bristler Tusk"], Names().Distinct());

        Click("Bristler Tusk");
        // Asks for far more than the stack holds. The price shown and the count sent must both
        // come down to tusks.count.
        counter.AddCount(100_000);
        WaitFor($"You get {((long)tusks.count * tusks.GetData()!.sellPrice).ToMoneyNum()} gold");
        counter.OnSell();

        WaitUntilGone("You get");
        var sale = FakeServer.Received<SellNPCShopItem>().Single();
        Assert.Equal((tusks.id, tusks.count), (sale.bagItemID, sale.count));
    }

    [Fact]
    public void OnePieceIsRepairedAfterAQuestionAndAllWithoutOne()
    {
        var sword = SamplePlayer.NewItem(Sword, 1);
        // Both answers below share this list: a repair removes entries from it, and the next
        // GetRepairItems reply lists only what is left.
        List<TRepairData> damaged =
            [new() { item = sword, repair_price = 30 }, new() { item = SamplePlayer.NewItem(10021, 1), repair_price = 12 }];
        FakeServer.Answer((GetRepairItems _) =>
        {
            var reply = new GetRepairItems.Result();
            reply.items.AddRange(damaged);
            return reply;
        });
        FakeServer.Answer((RepairItem request) =>
        {
            // An itemID of 0 stands for everything, so it empties the list, while another id
            // removes just that piece.
            damaged.RemoveAll(entry => request.itemID == 0 || entry.item!.id == request.itemID);
            return new RepairItem.Result();
        });
        Shell.ShowPopup<Popup_NPC_RepairShop>();
        Pass(0.3);
        // The price for all is the sum of the two entries, 30 + 12 = 42.
        WaitFor("42");

        Click("Iron Sword");
        Click("Repair");
        WaitUntilGone("Iron Sword");
        Pass(0.6);
        Click("Repair all");

        WaitFor("Nothing needs repair");
        // The sword goes out under its own id and the rest under 0, in that order.
        Assert.Equal([sword.id, 0], FakeServer.Received<RepairItem>().Select(request => request.itemID));
    }

    [Theory]
    [InlineData(StatusCode.SUCCESS, 2)]
    [InlineData(StatusCode.NOT_ENOUGH_GAME_MONEY, 1)]
    public void TheLostItemsAreFetchedAgainOnlyAfterAPurchase(int status, int fetches)
    {
        FakeServer.Answer((GetLostItems _) =>
            new GetLostItems.Result { items = { new() { id = 55, titem = SamplePlayer.NewItem(Sword, 1) } } });
        FakeServer.Answer((BuyLostItem _) => new BuyLostItem.Result { status = status });
        Shell.ShowPopup<Popup_NPC_LostItem>().Initialize(LostBag);
        Pass(0.6);

        Click("Iron Sword");
        Click("Buy back");
        Pass(0.3);

        var order = FakeServer.Received<BuyLostItem>().Single();
        Assert.True(order is { bagID: LostBag, itemID: 55, method: Popup_NPC_LostItem.InGold });
        // Opening the window fetches once. A successful purchase adds the second fetch, and a
        // refused one leaves the count at 1 and shows the message about gold.
        Assert.Equal(fetches, FakeServer.Received<GetLostItems>().Count);
        Assert.Equal(status != StatusCode.SUCCESS, Sees("not have enough gold"));
    }

    IEnumerable<string> Names() => ScreenReader.Read(Stage).Where(seen => seen.Object.Name == "Name").Select(seen => seen.Text);
}
