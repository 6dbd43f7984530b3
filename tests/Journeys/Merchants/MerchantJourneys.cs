/*
 * Trades with shopkeepers, a called merchant and the steward who takes tokens, and checks gold and
 * goods against the prices on screen. The player starts with 200 gold, from which the expected
 * sums follow. Several journeys click twice or very quickly and count the requests the server
 * received, since a repeated click must not buy twice. ClickTab and OpenSmithsShop carry the steps
 * that the shop journeys share.
 */
namespace Orvane.Tests;

public sealed class MerchantJourneys : CounterJourney
{
    const int Pedlar = 2031, Steward = 2032, Innkeeper = 201;
    const int Potion = 30001, Tusk = 40001, Sword = 10001, MerchantService = 810001;

    [Fact]
    public void SheBuysSellsRepairsAndBuysBackAtThePricesShown()
    {
        EnterWorld(mapID: Smithy);
        Command($"//item {Tusk} 5");
        Command("//wear 40");
        OpenSmithsShop();

        ClickBeside("Iron Sword", "Buy");
        WaitFor("Buy Iron Sword?");
        Assert.True(Sees("120"));
        Confirm("Buy Iron Sword?", "Buy");
        WaitUntil(() => Held(Sword) == 1);
        // 200 gold less the 120 for the sword.
        Assert.Equal(80, Gold);

        ClickTab("Sell");
        // The wooden sword is being worn, so it must be refused and stay out of the sale.
        TapInBag("Arms", 10000);
        WaitFor(StatusCode.L(StatusCode.ITEM_EQUIPPED));
        WaitUntilGone(StatusCode.L(StatusCode.ITEM_EQUIPPED));
        TapInBag("Arms", Sword);
        Confirm("Add Iron Sword", "Add");
        TapInBag("Other", Tusk);
        Confirm("Bristler Tusk: how many?", "All");
        Click("Add");
        WaitFor("70");
        SavePicture("selling");
        ClickBeside("Pick many", "Sell");
        WaitFor("Pick what to sell");
        // The 70 offered for the sword and five tusks raises 80 to 150, and both leave the bag
        // together.
        Assert.Equal((150, 0, 0), (Gold, Held(Sword), Held(Tusk)));

        ClickTab("Repair");
        WaitFor("Durability 40/100");
        Assert.True(Sees("12"));
        Click("Repair all");
        WaitFor("Nothing needs repair");
        Assert.Equal(138, Gold);

        // What was sold must still be on offer after the program has started anew.
        Restart();
        OpenSmithsShop();
        ClickTab("Buy back");
        ClickBeside("Bristler Tusk X 5", "Buy back");
        WaitFor("Buy Bristler Tusk back?");
        Assert.True(Sees("40"));
        Confirm("Buy Bristler Tusk back?", "Buy back");
        WaitUntilGone("Bristler Tusk X 5");
        // The repair left 138, and the tusks return as one lot of five for 40, which makes 98.
        Assert.Equal((98, 5), (Gold, Held(Tusk)));
    }

    [Fact]
    public void TheNextShopKeepsNothingOfTheLast()
    {
        EnterWorld(mapID: Smithy);
        Command($"//item {Tusk} 5");
        OpenSmithsShop();
        ClickTab("Sell");
        TapInBag("Other", Tusk);
        Confirm("Bristler Tusk: how many?", "Add");
        WaitUntilGone("Pick what to sell");
        // The shop is closed with the tusks still on offer and unsold, so a leftover would show up
        // at the next one.
        Click("[close]");

        Command($"//go {Inn}");
        Address(Innkeeper);
        // The innkeeper may begin with the choice of wares or with talk that has to be led on
        // first.
        Click(Sees("Show me your wares") ? "Show me your wares" : "Go on");
        WaitFor("Barley Bread");
        Assert.False(Sees("Repair") || Sees("Wooden Sword"));
        ClickTab("Sell");
        WaitFor("Pick what to sell");
    }

    [Fact]
    public void UprightADoubleClickOnBuyAsksForOnePieceAndTheNextBuysItAndTurnsNoPage()
    {
        EnterWorld(mapID: Village);
        Command("//gold 5000");
        Address(Pedlar);
        TurnWindow();
        ClickBeside("Homeward Scroll", "Buy");
        // The second click lands where the pointer already is, on whatever the newly opened dialog
        // has there. The price must stay at 30 for one piece; 2,970 would mean 99 pieces.
        Click(Input.Current.MousePosition);
        Pass(0.5);
        Assert.True(Sees("You pay") && Sees("30 gold") && !Sees("2,970 gold"));

        Click("Buy");
        Click(Input.Current.MousePosition);
        Pass(0.5);
        // 200 and 5000 less 30: the second click has bought nothing more, and the first page of
        // wares is still shown.
        Assert.Equal(5170, Gold);
        Assert.True(Sees("Small Healing Potion"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5)]
    public void ADoubleClickBuysOnce(double delay)
    {
        EnterWorld(mapID: Village);
        Address(Pedlar);
        Server.Switches.Delay = delay;
        ClickBeside("Small Healing Potion", "Buy");
        WaitFor("Small Healing Potion: how many?");
        Pass(0.3);

        // The place is kept because the button may be gone after the first click, and the second
        // must still land there.
        var ok = WaitFor("Buy").At;
        Click(ok);
        Click(ok);
        Pass(2);
        Assert.Single(Received.OfType<BuyNPCShopItem>());
        // One potion at 10 gold, added to the ten already in the bag.
        Assert.Equal((190, 11), (Gold, Held(Potion)));
    }

    [Theory]
    [InlineData(0.15)]
    [InlineData(0.3)]
    public void QuickHandsOnMouseAndEnterBuyTheSameWareAgainAndAgain(double pause)
    {
        EnterWorld(mapID: Village);
        Address(Pedlar);
        ClickBeside("Small Healing Potion", "Buy");
        // The pointer still rests on the ware's Buy button, so each round can click there again
        // without searching for it.
        var buy = Input.Current.MousePosition;
        for (int bought = 1; bought <= 5; bought++)
        {
            Pass(pause);
            Press(Key.Enter);
            Pass(pause);
            // Enter must confirm exactly one purchase per round, so none may be lost or doubled at
            // either pace.
            Assert.Equal(bought, Received.OfType<BuyNPCShopItem>().Count());
            Click(buy);
        }
    }

    [Fact]
    public void TheCalledMerchantTradesInTheFieldAlsoInATurnedWindow()
    {
        EnterWorld(mapID: Meadow);
        Command($"//item {MerchantService}");
        Click("[crown]");
        Click("Merchant");
        WaitFor("Wick");
        TurnWindow();
        ClickBeside("Small Mana Potion", "Buy");
        Confirm("Small Mana Potion: how many?", "Buy");
        WaitUntil(() => Gold == 188);
    }

    [Fact]
    public void TokensBecomeBasketsAndTooFewAreNotSent()
    {
        EnterWorld(mapID: Village);
        Command($"//item {ItemIDs.EVENT_TOKEN} 12");
        Address(Steward);
        ClickBeside("Harvest Basket ×10", "Trade");
        WaitFor("Your prize is in your bag.");
        // A trade takes ten tokens and gives ten baskets, so two of the twelve remain.
        Assert.Equal((2, 10), (Held(ItemIDs.EVENT_TOKEN), Held(ItemIDs.EVENT_PRIZE)));

        ClickBeside("Harvest Basket ×10", "Trade");
        WaitFor("You do not have enough Harvest Tokens.");
        // The second trade is turned down before anything is sent, so the server has seen just the
        // first.
        Assert.Single(Received.OfType<ExchangeEventToken>());
    }

    /// <summary>
    /// Words such as Sell also stand on other buttons, so the tab is found by its neighbour in the
    /// row of tabs.
    /// </summary>
    void ClickTab(string name) => ClickBeside("Buy back", name);

    void OpenSmithsShop()
    {
        Address(Smith);
        Click("Show me your wares");
        WaitFor("Wooden Sword");
    }
}
