/*
 * Drives the exchange's windows through an in-process screen and checks what is shown, what was
 * sent, or both. The constructor puts a sample market behind FakeServer, and a test then replaces
 * single answers through FakeServer.Answer before the step that should meet them. Actions come
 * from clicks on visible texts or from direct calls to the handlers, and Pass lets time run so
 * that replies are drawn. Most of the checks on absence therefore follow a Pass, Frames or
 * WaitFor. The two Open helpers at the end bring up the main window and the registration dialog.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>The exchange's screens, against a server that says what the test likes.</summary>
public sealed class ExchangeWindowTests : ScreenTest
{
    /// <summary>
    /// The data_id that the screens name "Ember Pelt"; the sample market has it on sale at 20.5
    /// each.
    /// </summary>
    const int Pelt = 40102;

    /// <summary>
    /// xUnit builds a new instance for each test case, so this runs before each one, and the
    /// answers given inside a test come later and take precedence.
    /// </summary>
    public ExchangeWindowTests() => SampleMarket.Open();

    [Fact]
    public void AFullPageThatIsAllFilteredOutStillLeadsToTheNext()
    {
        // At paging 0 the reply holds twelve products with ids -1 to -12, which the window cannot
        // show. Only a request with paging 12 gets the sabre, so the next page has to be counted
        // from the rows received, not from the rows shown.
        FakeServer.Answer((ExchangeProductsByCategory request) =>
        {
            var reply = new ExchangeProductsByCategory.Result();
            reply.products.AddRange(Enumerable.Range(1, request.paging == 0 ? 12 : 0)
                .Select(id => new TExchangeCategoryProduct { data_id = -id }));
            if (request.paging == 12)
                reply.products.Add(new() { data_id = 10041, low_price = 12_345, count = 1 });
            return reply;
        });

        Open();

        // A low_price of 12,345 is shown as 1.2345, so prices per piece travel in ten-thousandths.
        WaitFor("1.2345");
        WaitFor("Amber Sabre");
        Assert.Single(Texts, "Rimeblade");
        Assert.Equal([0, 12], FakeServer.Received<ExchangeProductsByCategory>().Select(request => request.paging));
    }

    [Fact]
    public void NewsOfASaleReloadTheProceedsAndLeaveTheRefreshButtonFree()
    {
        var window = Open();
        Click(window.tab.buttons[Popup_ItemExchange.TAB_SETTLEMENT].Rect.World.Center);
        Pass(6);
        // Counted after six seconds, so that the loading done by opening the tab is part of the
        // baseline.
        int before = Requests();

        Receive(new Toast());
        Pass(0.5);
        Assert.Equal(before + 1, Requests());
        window.OnClickRefreshSettlement();
        Pass(0.5);
        window.OnClickRefreshSettlement();
        Pass(0.5);
        // The toast costs one request and the two presses together only one more: the reload by
        // news does not hold the button back, while the second press, half a second after the
        // first, sends nothing.
        Assert.Equal(before + 2, Requests());

        static int Requests() => FakeServer.Received<ExchangeSettlements>().Count();
    }

    [Fact]
    public void ScrollingShowsEveryListingOnceThoughThePagesOverlap()
    {
        // The prices run from 500 to 546 without repeats, so each "... each" text stands for
        // exactly one listing.
        var listings = Enumerable.Range(0, 47).Select(index => SampleMarket.Listing(Pelt, 1, 500 + index)).ToList();
        // Three listings are special: one belongs to the player, one has no item, and one shares
        // its exchange_id with its neighbour but has another player_id. The expected 45 of 47
        // means that exactly two are left out.
        listings[3].player_id = SamplePlayer.ID;
        listings[4].item = null;
        (listings[5].player_id, listings[5].exchange_id) = (78, listings[6].exchange_id);
        FakeServer.Answer((ExchangeProductsByPrice request) =>
        {
            var reply = new ExchangeProductsByPrice.Result();
            // Later pages start one listing early: paging 20 begins at index 19, which the first
            // page of twenty already held. The window has to recognise the repeated listing.
            reply.products.AddRange(listings.Skip(Math.Max(request.paging - 1, 0)).Take(request.count));
            return reply;
        });
        Open().OnSearchProductStep3(Pelt, 0);
        var table = WaitFor("500 each").Object.GetInParents<UITableView>()!;
        HashSet<string> seen = [];

        // Scrolls in small steps and gathers the texts at each stop, so that rows which are only
        // on screen for a while are counted too.
        for (int turn = 0; turn < 40; turn++)
        {
            seen.UnionWith(Texts.Where(text => text.EndsWith(" each")));
            Wheel(table.Rect.World.Center, -2);
            Pass(0.2);
        }

        // The set alone would hide a listing drawn twice, since equal texts merge in it; the
        // table's own count would rise to 46.
        Assert.Equal((45, 45), (seen.Count, table.Count));
        Assert.Equal([0, 20, 40], FakeServer.Received<ExchangeProductsByPrice>().Select(request => request.paging));
    }

    [Fact]
    public void TheReplyToASupersededSearchIsDropped()
    {
        var window = Open();
        window.OnSearchProductStep2(10041);
        window.OnSearchProductStep3(Pelt, 0);
        WaitFor("20.5 each");

        // The late answer to step 2 arrives when step 3 already shows its offers. The five frames
        // give the window the chance to react before the list is checked.
        FakeServer.Reply(new ExchangeProductsByLevel.Result { products = { new() { data_id = 10041, count = 1 } } });
        Frames(5);

        Assert.True(Sees("20.5 each"));
    }

    [Fact]
    public void AnOfferThatHasEndedClosesItsDialogAndLeavesTheList()
    {
        // The status is a refusal that the dialog must treat as final: it closes, instead of
        // staying open for another try.
        FakeServer.Answer((ExchangePurchase _) => new ExchangePurchase.Result { status = StatusCode.ALREADY_EXCHANGE_EXPIRED });
        Open().OnSearchProductStep3(Pelt, 0);
        Click("20.5 each");
        Pass(0.3);

        Click("Buy now");

        WaitFor("That offer has ended");
        WaitUntilGone("Buy now");
        // One request came from opening the list and the second from the refusal, which makes the
        // window load the offers again.
        Assert.Equal(2, FakeServer.Received<ExchangeProductsByPrice>().Count);
    }

    [Fact]
    public void FavouritesAreLimitedStoredAndListedAlsoWithoutOffers()
    {
        // No category has an offer, so the pelt found further down can only be listed because it
        // is a favourite.
        FakeServer.Answer((ExchangeCategoryProducts _) => new ExchangeCategoryProducts.Result());
        // The empty entry and "abc" are skipped, which leaves nine favourites: the pelt and 2 to
        // 9. Adding 10 fills the list of ten, and 11 is refused.
        Preferences.Current.Set("ItemExchangeFavorite", $"{Pelt},,abc,2,3,4,5,6,7,8,9,");
        var window = Open();

        Assert.Equal([true, false], new[] { 10, 11 }.Select(window.OnSetFavorite));
        WaitFor("You can keep ten favourites");
        window.OnUnSetFavorite(2);
        window.OnClickRequestFavoriteList();
        WaitFor("Ember Pelt");
        window.Hide();

        // Removing 2 leaves nine, with 10 at the end in the order of adding. The unreadable
        // entries are gone from the stored text, and the comma after the last id is part of the
        // format.
        Assert.Equal($"{Pelt},3,4,5,6,7,8,9,10,", Preferences.Current.GetText("ItemExchangeFavorite"));
    }

    [Fact]
    public void ItOpensAgainOnTheSearchOfItsLastCategory()
    {
        var window = Open();
        // Calls the second category's list directly, as a choice of its entry at index 1 would.
        window.tabCategory.GetUsedCell(1)!.Get<Panel_CategorySelectList>()!.OnSelectChanged(1);
        Pass(0.5);
        Click("History");
        WaitFor("Sales so far: 14");
        window.Hide();

        Assert.Same(window, Open());

        var searches = FakeServer.Received<ExchangeProductsByCategory>()
            .Select(request => (request.category, request.category_sub, request.paging)).ToList();
        // Three searches are expected: the default at the opening, the chosen category, and that
        // same one again at paging 0 on reopening. The next assertion makes sure that the choice
        // changed the search at all; otherwise this one would prove little.
        Assert.Equal([searches[0], searches[1], searches[1]], searches);
        Assert.NotEqual(searches[0], searches[1]);
        Assert.Equal((true, false), (Sees("Amber Sabre"), Sees("Sales so far")));
    }

    [Fact]
    public void NothingOfTheLastOpeningShowsWhenTheServerRefuses()
    {
        // Each tab is visited once first, so that there is old content which could show through
        // later.
        var window = Open();
        Click("Sell");
        WaitFor("Your offers: 3/10");
        Click("Proceeds");
        WaitFor("Sold");
        Click("History");
        WaitFor("Sales so far: 14");
        FakeServer.Answer((ExchangeMyProperty _) => new ExchangeMyProperty.Result { status = StatusCode.BAD_REQUEST });
        window.Hide();

        Open();

        // The position in the array is the tab's index, so the order has to follow the tabs:
        // search, offers, proceeds, history.
        foreach (var (tab, stale) in new[] { "Amber Sabre", "Your offers: 3", "Sold", "Sales so far" }.Index())
        {
            window.tab.SetCurrentIndex(tab);
            Pass(0.5);
            Assert.False(Sees(stale), stale);
        }
    }

    [Fact]
    public void ARefusalAtTheOpeningLeavesTheWindowUsable()
    {
        FakeServer.Answer((ExchangeMyProperty _) => new ExchangeMyProperty.Result { status = StatusCode.BAD_REQUEST });
        var window = Open();
        Assert.False(Sees("Amber Sabre"));

        // Choosing a category has to start a search of its own, because the opening was cut short
        // before it listed anything.
        window.tabCategory.GetUsedCell(1)!.Get<Panel_CategorySelectList>()!.OnSelectChanged(1);
        WaitFor("Amber Sabre");

        // The refused answer carried no prop, so the 14 can only come from asking again when the
        // history is opened.
        FakeServer.Answer((ExchangeMyProperty _) => new ExchangeMyProperty.Result { prop = new() { sale_count = 14 } });
        Click("History");
        WaitFor("Sales so far: 14");
    }

    [Fact]
    public void AnOwnOfferThatWasSoldMeanwhileIsCountedAsASaleAndNoLongerAsAnOffer()
    {
        const int Kind = 10041;
        // Two of the offers of this kind belong to the player. The figure 1,180 must stay away as
        // long as they do and appear once the server lists none.
        FakeServer.Answer((ExchangeMySaleProducts _) => new ExchangeMySaleProducts.Result
        {
            sale_products = { SampleMarket.Listing(Kind), SampleMarket.Listing(Kind) },
        });
        Open();
        Assert.False(Sees("1,180"));
        Click("Sell");
        Pass(0.5);

        FakeServer.Answer((ExchangeMySaleProducts _) => new ExchangeMySaleProducts.Result());
        Click("Buy");
        WaitFor("1,180");

        // Raised after the window has already loaded the property, so the history must not rely on
        // what it got at the opening.
        FakeServer.Answer((ExchangeMyProperty _) => new ExchangeMyProperty.Result { prop = new() { sale_count = 15 } });
        Click("History");
        WaitFor("Sales so far: 15");
    }

    [Fact]
    public void ABeginnerStaysOnTheSearch()
    {
        // One level below the limit of 3, set before the window opens.
        MyPlayer.Get()!.gs_tplayer!.@public!.level = 2;
        var window = Open();

        Click("Sell");

        WaitFor("from level 3");
        Assert.Equal(Popup_ItemExchange.TAB_BUY, window.tab.CurrentIndex);
    }

    [Fact]
    public void TheHistoryIsOrderedByTimeThenByPrice()
    {
        Open();
        Click("History");
        WaitFor("Sales so far: 14");
        Assert.Equal(["Sold", "Bought", "Expired", "Withdrawn"], Notes());

        // The first click chooses the price column and the second turns its direction round; only
        // the final order is checked.
        Click("Price");
        Click("Price");

        Assert.Equal(["Withdrawn", "Expired", "Bought", "Sold"], Notes());

        // Y grows upwards, so descending Y reads the rows from top to bottom as a person would.
        static IEnumerable<string> Notes() => ScreenReader.Read(Stage.Current).Where(seen => seen.Object.Name == "txtNote")
            .OrderByDescending(seen => seen.At.Y).Select(seen => seen.Text);
    }

    [Theory]
    [InlineData("5", "= 9", "That is very cheap")]
    [InlineData("348", "= 328", "That is very cheap")]
    [InlineData("9999999999", "= 1,868,310,7", "no higher price")]
    public void ATypedPriceIsCheckedBeforeAnythingIsSent(string typed, string proceeds, string complaint)
    {
        var dialog = OpenRegistration();

        dialog.OnEndInputPrice(typed);
        // Waiting for the proceeds makes sure the typed price has been taken over before the sale
        // is tried.
        WaitFor(proceeds);
        Click("Put on sale");

        WaitFor(complaint);
        Assert.Empty(FakeServer.Received<ExchangeSell>());
    }

    [Fact]
    public void AnOfferNeedsItsFeeInGold()
    {
        OpenRegistration();
        // The purse is emptied after the dialog has opened, so the check has to read the gold at
        // the moment of the click.
        MyPlayer.Get()!.gs_tplayer!.currency!.gold = 0;

        Click("Put on sale");

        WaitFor("not have enough gold");
        Assert.Empty(FakeServer.Received<ExchangeSell>());
    }

    [Fact]
    public void AnOfferIsNotSentAtYesterdaysMarketPrice()
    {
        OpenRegistration();
        // Moves the server's clock on by a day while the dialog keeps the price it fetched before.
        // The first click then only fetches and announces the new price, and the second one sends.
        GameTime.Get().SetServerTime(Time.Unscaled, GameTime.Get().NowSeconds + TimeSpan.SecondsPerDay);

        Click("Put on sale");
        WaitFor("a new market price");
        Assert.Empty(FakeServer.Received<ExchangeSell>());

        Click("Put on sale");
        Assert.Single(FakeServer.Received<ExchangeSell>());
    }

    [Fact]
    public void AnOfferIsSentWhateverDayThePriceIsOf()
    {
        // Day 0 does not match the current day. The first click must send all the same, so the
        // server's epoch_days must not be what makes a price count as old.
        FakeServer.Answer((ExchangeMarketPrice _) => new ExchangeMarketPrice.Result { price = 21.75f, epoch_days = 0 });
        OpenRegistration();

        Click("Put on sale");
        Assert.Single(FakeServer.Received<ExchangeSell>());
    }

    [Fact]
    public void AnOfferIsNotSentBeforeItsAddedFeeIsKnown()
    {
        var dialog = OpenRegistration(isPriceAwaited: false);

        // Called directly after Initialize, without letting time pass, so the reply with the
        // market price cannot have been handled yet.
        dialog.OnOK();

        WaitFor("market price was not known");
        Assert.Empty(FakeServer.Received<ExchangeSell>());
    }

    [Theory]
    [InlineData(new[] { 100d, 100, 100, 100 }, true, "350 350 350 350")]
    [InlineData(new[] { 100d, 110, 120, 130 }, true, "100 183 267 350")]
    [InlineData(new[] { 100d, 150, 100, 100 }, false, "100 350 100 100")]
    [InlineData(new[] { 85d, 100, 115, double.NaN }, false, "100 225 350 0")]
    [InlineData(new[] { double.NaN, 7, double.NaN, double.NaN }, false, "0 350 0 0")]
    public void TheChartJudgesFourWeeks(double[] weeks, bool isStable, string sticks)
    {
        var trend = new PriceTrend(weeks);
        Assert.Equal(
            (isStable, sticks),
            (trend.IsStable, string.Join(' ', weeks.Select((_, week) => Math.Round(trend.StickHeight(week))))));
    }

    [Fact]
    public void TheFilterTakesATypedRangeAndSearchesAgain()
    {
        Open();
        Click("Filter");
        Click("Thief");
        Click("+0 – +20");
        WaitFor("Upgrade levels");
        // Removes the 0 of the lower bound. The 25 typed in its place is cut to the highest level,
        // 20, so both ends of the range become 20.
        Press(Key.End, Key.Backspace);
        Type("25");
        Click("OK");
        WaitFor("+20 – +20");
        Click("Search");

        Assert.Equal(new ItemExchangeSearchInfo(Job.THIEF, 0, 5, 20, 20), Shell.GetItemExchangeSearchInfo());
        // The last request is the one to look at, because opening the window has already searched
        // without the filter.
        Assert.Equal(Job.THIEF, FakeServer.Received<ExchangeProductsByCategory>()[^1].job);
    }

    [Theory]
    [InlineData(500, 3, 1500)]
    [InlineData(-1, 3, 2997)]
    [InlineData(-1, 12, int.MaxValue)]
    public void ThePricePadKeepsItsLimit(int limit, int nines, int expected)
    {
        int answer = 0;
        var pad = Shell.ShowPopup<Popup_ItemExchange_ItemRegistrationInputPrice>();
        pad.Initialize(-1, limit, 0, count: 3, total => answer = total);

        for (int digit = 0; digit < nines; digit++)
            pad.OnInputNumber(9);
        Click("Max");
        Click("OK");

        Assert.Equal(expected, answer);
    }

    [Fact]
    public void ACountdownEndsOnceAndOnlyTheLatestOfALabel()
    {
        var window = Open();
        var label = WaitFor("Offers").Object.Get<Label>()!;
        List<string> ended = [];

        // Both countdowns use one label, so the second replaces the first. The four seconds
        // outlast both ends, which would reveal a late call of the first or a repeated one of the
        // second.
        window.PlayUntilAt(label, GameTime.Get().NowMilliseconds + 500, () => ended.Add("first"));
        window.PlayUntilAt(label, GameTime.Get().NowMilliseconds + 1500, () => ended.Add("second"));
        Pass(4);

        Assert.Equal(["second"], ended);
    }

    /// <summary>
    /// Show works on a window that was hidden before as well, and the same instance then comes
    /// back. The half second leaves time for the first replies.
    /// </summary>
    Popup_ItemExchange Open()
    {
        Popup_ItemExchange.Show();
        Pass(0.5);
        return Shell.GetPopup<Popup_ItemExchange>()!;
    }

    /// <summary>
    /// The text "435" appears once the market price has arrived. Pass false to act while that price
    /// is still unknown.
    /// </summary>
    Popup_ItemExchange_Registration OpenRegistration(bool isPriceAwaited = true)
    {
        var item = SampleMarket.Listing().item!;
        item.tradable = true;
        var dialog = Shell.ShowPopup<Popup_ItemExchange_Registration>();
        dialog.Initialize(null, item, ItemIDs.GAME_BAG, sellableCount: 10, sellingCount: 0);
        if (isPriceAwaited)
            WaitFor("435");
        return dialog;
    }
}
