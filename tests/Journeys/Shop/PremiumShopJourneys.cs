/*
 * Drives a client as Ann through the premium shop against a server whose delays and silences the
 * tests control. A test usually begins with EnterShop, which sets the purse and opens the shop,
 * then goes through PressPriceOf to open the purchase window and Confirm to get past its question.
 * What was charged is read from the server through Rubies, while Cells and Tried read what the
 * shop window shows. Confirm returns before any reply has come, so a test must wait for the
 * outcome before it checks balances or goes on.
 */
using Orvane.Formats;

namespace Orvane.Tests;

public sealed class PremiumShopJourneys() : FieldJourney(isSaved: true)
{
    const int Barber = 2041;

    static Popup_CashShop Shop => Shell.GetPopup<Popup_CashShop>()!;

    /// <summary>
    /// Counts what the server holds, not what the client shows, so a double charge is noticed even
    /// if the window looks right.
    /// </summary>
    long Rubies => Server.With("Ann", player => player.CountOf(ItemIDs.RUBY));

    /// <summary>
    /// The price climbs with each egg bought: 5 for the first, then 10 and 20. That gives 100 - 5 =
    /// 95 before the restart and 95 - (10 + 20) = 65 after it.
    /// </summary>
    [Fact]
    public void APriceThatRisesIsChargedAsShownOnceForADoubleClickAndRememberedAfterARestart()
    {
        EnterShop(rubies: 100);
        // The reply is held back so that the second click and the Enter key arrive while the first
        // purchase is still unanswered.
        Server.Switches.Delay = 0.3;
        PressPriceOf("Speckled Egg", "5");
        Click("Buy");
        WaitFor("Buy it?");
        // The position is taken once, so both clicks hit the same point whatever the first one
        // does to the button.
        var yes = WaitFor("Buy").At;
        Click(yes);
        Click(yes);
        Press(Key.Enter);
        WaitUntil(() => Shell.GetPopup<Popup_BuyProduct>() == null);
        // Gives a second charge time to reach the server before the balance is read.
        Pass(2);
        Assert.Equal(95, Rubies);

        Restart();
        OpenShop();
        // A price of 10 instead of 5 shows that the egg bought before the restart is still
        // counted.
        PressPriceOf("Speckled Egg", "10");
        Click(Part<Popup_BuyProduct>("btPlus"));
        SavePicture("two steps");
        Assert.Contains("30", Texts);
        Confirm();
        WaitFor("Sold out");
        Assert.Equal(65, Rubies);

        Command("//clock day");
        WaitUntilGone("Sold out", seconds: 70);
        Click("[close]");
        Press(Key.X);
        Click("Mail");
        // Three eggs were bought but in two purchases, and the mail counts purchases.
        Click("Purchases (2)");
        WaitFor("Thank you for your purchase");
    }

    [Fact]
    public void OutfitsAreTriedOnAndStayOnWhenTheWindowTurns()
    {
        EnterShop(rubies: 50);
        Click("Outfits");
        TryOn("Stargazer's Hat");
        TryOn("Stargazer's Robe");
        TryOn("Harvest Hat");
        // The second hat takes the place of the first, while the robe stays. The order is that of
        // the cells, not of the clicks.
        Assert.Equal(["Stargazer's Robe", "Harvest Hat"], Tried);
        SavePicture("fitting");

        TurnWindow();
        Pass(1);
        Assert.Equal(2, Tried.Count);
        TurnWindow();
        Pass(1);
        // Trying on must stay with the client: the server's character has no hat in its outfit
        // slot, or no such slot at all.
        Assert.Null(Server.UnitOf("Ann").clothes!.avatar_slot?.hat);

        PressPriceOf("Harvest Hat", "12");
        Confirm();
        WaitFor("This is yours now");
        Click("OK");
        Assert.NotNull(Me.GetBagItemByDataID(ItemIDs.AVATAR_BAG, 51001, withSealed: true));
        Click("Supplies");
        Click("Outfits");
        // Leaving the page and coming back takes off whatever was tried on.
        Assert.Empty(Tried);
    }

    [Fact]
    public void TheBarberDyesAtOnceButNotWhoHasNoHair()
    {
        EnterWorld(mapID: Village, position: WorldData.Packaged.LandOf(Village)!.SpotAt("East"));
        Command("//rubies 30");
        Pass(4);
        SavePicture("barber");
        // The barber stands in the world and has no label to click, so the centre of its bounds is
        // converted to a screen position.
        Click(Scene.WorldCamera.WorldToScreen(Scene.GetNPCByDataID(Barber)!.gs_bounds.Center));
        WaitFor("costs nothing");
        Click("Go on");
        Click("Hair colour");
        Click("Change");
        Confirm();
        WaitFor("This is yours now");
        SavePicture("dyed");
        Click("OK");
        Assert.Equal(47, Rubies);
        Assert.NotEqual(0, Ann.gs_tunit!.clothes!.hair_color_item_id);

        Shop.ShowShopItem(ItemIDs.BALD_HAIR);
        PressPriceOf("Shaved", "50");
        Confirm();
        WaitFor("This is yours now");
        Click("OK");
        Click("Hair colour");
        TryOn("Rose Dye");
        WaitFor("Dye what");
        Pass(0.4);
        SavePicture("bald");
        // With a bald head the dye is answered by a message and must not be marked as tried on.
        Assert.Empty(Tried);
        WaitUntilGone("Dye what", seconds: 2);
    }

    [Fact]
    public void BannersLeadOnAndDraw()
    {
        EnterShop(rubies: 200);
        Click(Part<Popup_CashShop>("btnBanner"));
        WaitFor("Founder's Chest");

        Click("Pets");
        Click("Hatch ten");
        Confirm();
        WaitFor("Hatch all");
        var owned = Server.With("Ann", player => player.Character.Record.pets!);
        // A hatched pet is either added to the count of its kind or waits among the nominees, so
        // only both together make ten.
        Assert.Equal(10, owned.pets.Sum(pet => pet.count) + owned.nominees.Count);
        // The condition acts as well as asks: each round presses Escape and looks again, because
        // the number of screens to dismiss is not fixed here.
        WaitUntil(() =>
        {
            Press(Key.Escape);
            Pass(0.3);
            return Shell.GetPopup<Popup_BuyProduct>() == null;
        }, seconds: 60);

        Click("Featured");
        Click("Event");
        Click("Draw");
        Confirm();
        WaitFor("Here is what you drew");
        // Hatching ten and the one draw together take 100 of the 200 rubies.
        Assert.Equal(100, Rubies);
    }

    [Fact]
    public void TheMerchantsServiceIsOfferedWhereItIsMissedAndSaysHowLongItLasts()
    {
        EnterWorld();
        Scene.ShowPremiumShopNPC();
        Click("To the shop");
        PressPriceOf("Travelling Merchant", "20");
        Confirm();
        WaitFor("is yours from now on");
        Assert.True(Scene.CanUsePremiumShopNPC(verbose: false));

        Command("//rubies 20");
        Click("OK");
        PressPriceOf("Travelling Merchant", "20");
        Confirm();
        // After the second purchase the service must end 60 days from now, written in the client's
        // own notation.
        WaitFor($"until {NotationRule.DateTimeNotation(GameTime.Get().NowLocal.AddDays(60))}");
    }

    [Fact]
    public void ATimedOfferIsBoughtWithoutAQuestionAndCounted()
    {
        EnterShop(rubies: 50);
        Command("//gold 999");
        Click("Workshop");
        WaitFor("0/");
        WaitFor("59m");
        // Cells is read anew at each use, so the check after the purchase sees the current entry
        // and not one kept from before.
        Click(Cells[0].Object.GetInChildren<CostButton>()!.Rect.World.Center);
        // Confirm can't serve here, as it waits for a question that timed offers don't ask.
        Click("Buy");
        WaitUntil(() => Cells[0].Entry!.tshopItem.buy_count == 1);
        WaitFor("1/");
        Click("Restock now");
        WaitUntilGone("1/");
    }

    [Fact]
    public void TheNextTimedOffersAreAskedForUntilTheyCome()
    {
        EnterShop(rubies: 50);
        // The server leaves this request unanswered until Refusals is cleared.
        Server.Switches.Ignore<GetTimeShopProductList>();
        Click("Workshop");
        WaitFor("Alert_ServerSilent".L().Split('\n')[0], seconds: 20);
        WaitUntilGone("[loading]");
        Pass(8);
        // Once the alert has been shown, the loading sign must stay away although the offers are
        // still missing.
        Assert.False(Sees("[loading]"));

        Server.Switches.Refusals.Clear();
        // Nothing is clicked after the server answers again, so the client has to repeat the
        // request by itself.
        WaitFor("59m", seconds: 30);
        WaitFor("0/");
    }

    [Fact]
    public void AfterSilenceTheSameProductCanBeBoughtAgain()
    {
        EnterShop(rubies: 20);
        Server.Switches.Ignore<BuyShopProduct>();
        PressPriceOf("Welcome Gift", "10");
        Confirm();
        WaitFor("Alert_ServerSilent".L().Split('\n')[0], seconds: 20);
        Server.Switches.Refusals.Clear();
        Pass(4);
        // The purchase window is still open after the silence, so Confirm can run again without
        // pressing the price.
        Confirm();
        WaitFor("Sold out");
    }

    /// <summary>
    /// The server has taken 5 of 100 rubies, but the client has heard nothing. It must learn of the
    /// 95 left and offer the next egg at 10, whether the connection drops or the reply is merely
    /// late, and end at 85.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APurchaseWhoseReplyNeverComesIsPaidOnceAndTheNextShowsItsOwnPrice(bool isConnectionLost)
    {
        BuyAnEggWithoutAnAnswer();

        if (isConnectionLost)
        {
            Server.DropConnections();
            WaitFor("See whether your last step has counted", 30);
            Popup_CashShop.Show();
            PressPriceOf("Speckled Egg", "10");
        }
        else
        {
            // Longer than the 16 seconds for which the reply was held back.
            Pass(20);
            Click(Part<Popup_BuyProduct>("bt_OK"));
        }
        Pass(1);

        Assert.Equal("10", Shell.GetPopup<Popup_BuyProduct>()!.Object.Get<Label>("txt_Price")!.Text);
        // This is the client's own balance, which must have caught up with the server's.
        Assert.Equal(95, Me.GetCurrency(Currency.RUBY));
        Confirm();
        WaitUntil(() => Rubies == 85);
    }

    [Fact]
    public void InPortraitGoodsStandLevelAndAThirdCurrencyMovesNothing()
    {
        EnterShop(rubies: 50);
        TurnWindow();
        Pass(0.5);
        Click("Packages");
        WaitFor("Founder's Chest");
        Pass(0.3);
        SavePicture("packages");
        // Rounding to whole pixels and keeping distinct values leaves one value when the first
        // three captions share a top edge.
        Assert.Single(Cells.Take(3).Select(static cell => MathF.Round(cell.words.Rect.World.Top)).Distinct());

        float page = Shop.Object.GetInChildren<ProductGrid>()!.Rect.World.Top;
        Click("Pets");
        WaitFor("Hatch one");
        Pass(0.3);
        Assert.Equal(page, Shop.Object.GetInChildren<ProductGrid>()!.Rect.World.Top);
    }

    [Fact]
    public void ADrawStatesTheOddsOfItsBox()
    {
        EnterShop(rubies: 20);
        Click("Event");
        Click("Draw");
        WaitFor("You have");
        Shell.GetPopup<Popup_BuyProduct>()!.OnClickHelp();

        WaitFor("Odds of each draw");
        Pass(0.3);
        SavePicture("odds");
        // Other texts are filtered out and the order kept, so these are the first four odds as
        // listed. Nothing is bought, since the draw is never confirmed.
        Assert.Equal(["8.33%", "8.33%", "8.33%", "25%"], Texts.Where(text => text is "8.33%" or "25%").Take(4));
    }

    [Fact]
    public void WhatAnEarlierSessionLeftUnansweredIsNotAskedOfTheNext()
    {
        BuyAnEggWithoutAnAnswer();
        Server.DropConnections();
        WaitFor("Reconnecting");
        Click("Back to the title");
        WaitFor("Start");
        Pass(1);
        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();

        // A reconnection is when the question about an unanswered step appears, so a second loss
        // gives the new session its chance to ask wrongly.
        Server.DropConnections();
        WaitFor("Reconnecting");
        WaitUntilGone("Reconnecting", 20);
        for (int second = 0; second < 5; second++, Pass(1))
            Assert.False(Sees("See whether your last step has counted"));
    }

    /// <summary>
    /// Inactive cells are left out, so an index such as Cells[0] means the first cell in use.
    /// </summary>
    static List<Popup_CashShop_Cell_BuyItem> Cells =>
        Shop.Object.GetAllInChildren<Popup_CashShop_Cell_BuyItem>().FindAll(cell => cell.Object.ActiveSelf);

    static List<string> Tried =>
        [.. Cells.Where(cell => cell.Object.Find("objTried")!.ActiveSelf).Select(cell => cell.Entry!.resShopItem.name)];

    /// <summary>
    /// Finds buttons by object name, for those without a unique label. The screen must be open and
    /// have such a button, otherwise this throws.
    /// </summary>
    static Vector2 Part<TScreen>(string name) where TScreen : UIPopup =>
        Shell.GetPopup<TScreen>()!.Object.GetAllInChildren<Button>().First(button => button.Object.Name == name)
            .Rect.World.Center;

    void EnterShop(int rubies)
    {
        EnterWorld();
        // The command gets the difference, not the target: with 20 in the purse and 100 wanted it
        // is "//rubies 80".
        Command($"//rubies {rubies - Rubies}");
        OpenShop();
    }

    void BuyAnEggWithoutAnAnswer()
    {
        EnterShop(rubies: 100);
        PressPriceOf("Speckled Egg", "5");
        Server.Switches.Delay = 16;
        Confirm();
        // The server has charged by now, but its reply is still held back. Lifting the delay
        // afterwards keeps later requests quick.
        WaitUntil(() => Rubies == 95);
        Server.Switches.Delay = 0;
    }

    void OpenShop()
    {
        Press(Key.X);
        Click("Shop");
        WaitFor("Welcome Gift");
        Pass(0.5);
    }

    SceneObject CellOf(string name)
    {
        WaitFor(name);
        Pass(0.3);
        // Fails if two active cells bear the name, so a test can't silently use the wrong product.
        return Cells.Single(cell => cell.Entry!.resShopItem.name == name).Object;
    }

    void TryOn(string name) => Click(CellOf(name).Get<Image>("imgProduct")!.Rect.World.Center);

    void PressPriceOf(string name, string price)
    {
        var shown = CellOf(name).Get<Label>("txtCost")!;
        // Checking the label before clicking makes a wrong price fail here and not later as a
        // wrong balance.
        Assert.Equal(price, shown.Text);
        Click(shown.Rect.World.Center);
        WaitFor("You have");
    }

    void Confirm()
    {
        // Waiting for the window here lets Confirm follow any button that opens it, such as
        // "Draw", and not just PressPriceOf.
        WaitFor("You have");
        Click(Part<Popup_BuyProduct>("bt_OK"));
        WaitFor("Buy it?");
        Click("Buy");
    }
}
