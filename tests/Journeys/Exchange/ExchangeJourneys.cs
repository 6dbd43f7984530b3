/*
 * Trades on the exchange through the client's windows: offers sold, withdrawn and bought, and the
 * bargain seller's sale. Every test begins with EnterAsTrader, which hands out the means, and goes
 * on through OpenExchange, BeginOffer or AddressBargainSeller. Amounts are read from the labels
 * with AmountOf before a trade and compared with the balances afterwards, so what is shown and
 * what is paid must agree.
 */
using Orvane.Formats;

namespace Orvane.Tests;

public sealed class ExchangeJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    const int Pelt = 40102, BargainSeller = 2051;

    static long Sapphires => Me.GetCurrency(Currency.SAPPHIRE);

    static List<TItem> Bag => Me.gs_tplayer!.gameBag!.items;

    /// <summary>
    /// Y grows upwards, so the topmost row has the greatest. It is read anew at each use, since the
    /// list changes between clicks.
    /// </summary>
    Seen FirstRow => ScreenReader.Read(Stage).Where(seen => seen.Object.Name == "ItemName").MaxBy(seen => seen.At.Y)!;

    [Fact]
    public void AnOfferIsSoldAndSettledForJustTheFeesShown()
    {
        EnterAsTrader();
        long gold = Gold, sapphires = Sapphires;
        BeginOffer();
        // Two steps down make the price low enough for the added fee, which is read below.
        for (int step = 0; step < 2; step++)
            Click("−100");
        WaitFor("a fee is added");
        // The offer shows its later fees as deductions: -30 becomes 30 here, because the
        // settlement shows them without the sign.
        long listingFee = AmountOf("Listing fee, paid now"), addedFee = -AmountOf("Added fee (3%)");
        long saleFee = -AmountOf("Sale fee"), net = AmountOf("You receive");
        Click("Put on sale");
        Click("Sell cheap");
        WaitFor("Your offers: 1/10");
        // The listing fee is taken at once, and the whole stack has left the bag.
        Assert.Equal((gold - listingFee, false), (Gold, Bag.Exists(item => item.data_id == Pelt)));

        Restart();
        WaitFor("Ember Pelt was sold", 40);
        OpenExchange();
        Click("Proceeds");
        WaitFor("Sold");
        Click("Collect");
        WaitFor("Your offer was bought");
        // The settlement must repeat the figures that were promised when the offer was made.
        Assert.Equal((saleFee, addedFee, net), (AmountOf("Sale fee"), AmountOf("Added fee"), AmountOf("You receive")));
        Click("Collect");

        WaitFor($"You collected {net} sapphires");
        Assert.Equal(sapphires + net, Sapphires);
        Click("History");
        WaitFor("Sales so far: 1");
    }

    [Fact]
    public void AWithdrawnOfferShowsTheFeePaidAndComesBack()
    {
        EnterAsTrader();
        long gold = Gold;
        BeginOffer();
        Click("44");
        // Two backspaces from the end clear the 44, so that 25 can be typed. Of 44 pelts 19 then
        // stay in the bag.
        Press(Key.End, Key.Backspace, Key.Backspace);
        Type("25");
        Press(Key.Enter);
        Click("Put on sale");
        WaitFor("Pending");
        Assert.Equal(19, Bag.Single(item => item.data_id == Pelt).count);

        Click("Withdraw");
        // The first click only asks, and shows the fee already lost; the second withdraws.
        Assert.Equal(gold - Gold, AmountOf("Listing fee"));
        Click("Withdraw");
        Click("OK");
        WaitFor("Your offers: 0/10");
        Click("Proceeds");
        // Withdrawn goods wait among the proceeds until they are taken. The 25 then join the 19 to
        // make 44 again.
        Click("Take back");

        WaitFor("It is back in your bag");
        Assert.Equal(44, Bag.Single(item => item.data_id == Pelt).count);
    }

    [Fact]
    public void AnItemIsFoundByNameAndBoughtOnceForThePriceShown()
    {
        EnterAsTrader();
        OpenExchange();
        Click("Name of an item");
        Type("large heal");
        Click("Large Healing Potion");
        Pass(0.3);
        ClickRow();
        WaitFor("Back");
        ClickRow();
        WaitFor("Resales");
        // The icon, unlike the rest of the row, asks for the product's details. Escape closes
        // them, and the row is clicked again to buy.
        Click(FirstRow.Object.GetInParents<ExchangeGoods>()!.icon.Rect.World.Center);
        WaitUntil(() => Received.OfType<ExchangeProductDetail>().Any());
        Pass(0.4);
        Press(Key.Escape);
        ClickRow();
        Click("Four weeks");
        WaitFor("The price is steady");
        Press(Key.Escape);
        // The balance promised by the dialog, compared with the real one after the purchase.
        long left = AmountOf("You keep");

        // The last clicks fall on the offer that lies under the dialog.
        var buy = WaitFor("Buy now").At;
        // The delay keeps the purchase under way while the further clicks fall on the same spot.
        // Just one purchase may go out.
        Server.Switches.Delay = 0.05;
        Click(buy);
        for (int more = 0; more < 3; more++)
        {
            Click(buy);
            Pass(0.15);
        }
        Pass(1);

        Assert.Equal(left, Sapphires);
        Assert.Equal(Received.OfType<ExchangePurchase>().Single().amt, Bag.Single(item => item.data_id == 30002).count);
    }

    [Fact]
    public void TheBargainSellerShowsHerGoodsUntilTheSaleEnds()
    {
        EnterAsTrader();
        // Midnight ends the sale, so it falls within the 60 seconds waited for below.
        Command("//clock 23:59");
        AddressBargainSeller();
        Click("Bargain sale");
        WaitFor("Closes in");
        WaitFor("each");
        ClickRow();
        Click("Buy now");
        // The goods are requested once on opening and again after the purchase.
        WaitUntil(() => Received.OfType<ExchangeBargainSaleProducts>().Count() == 2);
        Pass(0.3);
        ClickRow();
        WaitFor("Buy now");

        // The end of the sale must also close a purchase that is still open.
        WaitUntilGone("Buy now", 60);
        WaitUntilGone("Closes in", 2);
    }

    [Fact]
    public void TheBargainSellersExplanationEndsTheTalk()
    {
        EnterAsTrader();
        AddressBargainSeller();
        Click("What is the bargain sale?");
        WaitFor("Whatever is offered");

        Click("Go on");

        WaitUntilGone("Whatever is offered");
        Assert.False(Shell.IsBlockControl);
    }

    void AddressBargainSeller()
    {
        Server.Teleport("Ann", Town, Seller().gs_position - new Vector2(0, 64));
        Pass(11);
        Click(Scene.WorldCamera.WorldToScreen(Seller().gs_bounds.Center));
        WaitFor("When a seller is in a hurry");
        Click("Go on");
        WaitFor("Just looking");

        static MovableUnit Seller() => Scene.unitList.Single(unit => unit.gs_resUnit?.id == BargainSeller);
    }

    void EnterAsTrader()
    {
        EnterWorld();
        // BeginOffer clicks the text 44, so the number of pelts here and there must change
        // together.
        foreach (string command in new[] { "//level 10", "//gold 1000", $"//item {ItemIDs.SAPPHIRE} 5000", $"//item {Pelt} 44" })
            Command(command);
        Pass(5);
    }

    void OpenExchange()
    {
        Press(Key.X);
        Click("Exchange");
        WaitFor("Rimeblade");
        Pass(0.3);
    }

    void BeginOffer()
    {
        OpenExchange();
        Click("Sell");
        WaitFor("Your offers: 0/10");
        Click("Other");
        Click("44");
        WaitFor("Sell an item");
        Pass(0.3);
    }

    void ClickRow()
    {
        Click(FirstRow.At);
        Pass(0.3);
    }

    /// <summary>
    /// The amount stands beside its title under the same parent. "= 1,250" is read as 1250, and a
    /// minus sign is kept.
    /// </summary>
    long AmountOf(string title) =>
        long.Parse(WaitFor(title).Object.Parent!.Get<Label>("txtAmount")!.Text.Replace("= ", "").Replace(",", ""));
}
