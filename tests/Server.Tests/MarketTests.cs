/*
 * Tests of the player market: listing, buying, cancelling, settling, prices, fees and the bots
 * that trade there. Three players, Ada, Bea and Cleo, start with equal purses and 90 ore, and act
 * through their own clients by name. A listing takes the goods from the seller at once and becomes
 * buyable some seconds later, which is why tests call Pass(6) before a purchase; the proceeds or
 * the returned goods then wait as settlements until they are claimed. Restart brings up a new
 * server on the same save file, so trades must survive it. Prices are for the whole lot, not for
 * one piece.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class MarketTests : ServerTest
{
    const int Ore = 40006, Pelt = 40102, Sword = 10001, Gold = 100_000, Sapphires = 20_000;

    static readonly string[] Names = ["Ada", "Bea", "Cleo"];

    /// <summary>
    /// One folder for each test instance. The save file inside it links the servers that Restart
    /// brings up one after another.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-market");
    readonly Dictionary<string, ScriptedClient> clients = [];

    public MarketTests()
    {
        // Comes before the players enter, since it replaces the server. There are no clients yet,
        // so nobody is reconnected.
        Restart();
        foreach (string name in Names)
        {
            clients[name] = Enter(name);
            Server.Command(name, "//level 10");
            Server.With(name, player => new Exchange(player).Give(GOLD, Gold).Give(SAPPHIRE, Sapphires).Give(Ore, 90).Commit());
        }
    }

    /// <summary>
    /// Copied into a new list, so a snapshot taken before a request can be compared with one taken
    /// after it.
    /// </summary>
    List<Listing> Listings => Server.With("Ada", _ => Market.Of(Server).Listings.ToList());

    public override void Dispose()
    {
        // The base goes first, because the server's save file lies in the folder that is deleted
        // next.
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing()
    {
        // Listing 10 of Ada's 90 ore leaves her 80, which makes 81 the smallest count that is too
        // many.
        var adas = List("Ada", 10, 60);
        var beas = List("Bea", 10, 60);
        // Costs one sapphire more than Ada owns, so lack of sapphires is the one thing in the way.
        var dear = List("Bea", 10, Sapphires + 1);
        // Cancelling leaves Bea a settlement, whose id Ada then tries to claim.
        Assert.Equal(SUCCESS, StatusOf("Bea", new ExchangeCancel { exchange_id = List("Bea", 1, 10).exchange_id }));
        long beasSettlement = Ask("Bea", new ExchangeSettlements { count = 30 }).settlements.Single().settlement_id;
        Pass(6);
        // Listed after the wait and so not yet open for sale, unlike the three listings above.
        var pending = List("Bea", 1, 10);
        // Each of these items breaks one rule of its own: the sword is not sealed, one pelt is not
        // tradable and the other is locked. That way each status can be traced to one cause.
        long unsealed = Give("Ada", Sword).id, bound = Give("Ada", Pelt, item => item.tradable = false).id;
        long locked = Give("Ada", Pelt, item => item.locked = true).id;
        (IExtensible Request, int Status)[] cases =
        [
            (Sale("Ada", count: 0), BAD_REQUEST), (Sale("Ada", count: -1), BAD_REQUEST),
            (Sale("Ada", count: 81), NOT_ENOUGH_ITEM),
            (Sale("Ada", price: 9), BAD_REQUEST), (Sale("Ada", price: int.MaxValue), BAD_REQUEST),
            (Sale("Bea"), NOT_FOUND_ITEM),
            (Edit(Sale("Ada"), sale => sale.bag_id = STORAGE), BAD_REQUEST),
            (Edit(Sale("Ada"), sale => sale.item_data_id = Pelt), NOT_FOUND_ITEM),
            (SaleOf(unsealed, Sword), ITEM_EXCHANGE_REGISTER_ERROR), (SaleOf(bound, Pelt), ITEM_CANNOT_EXCHANGE),
            (SaleOf(locked, Pelt), ITEM_LOCKED),
            (Purchase(adas), NOT_BUYABLE), (Purchase(pending), NOT_BUYABLE), (Purchase(dear), NOT_ENOUGH_BLUEGEM),
            (Edit(Purchase(beas), purchase => purchase.amt = 1), BAD_REQUEST),
            (new ExchangeCancel { exchange_id = beas.exchange_id }, ALREADY_EXCHANGE_EXPIRED),
            (new ExchangeSettle { settlement_ids = { beasSettlement } }, NOT_FOUND_ITEM), (new ExchangeSettle(), NOT_FOUND_ITEM),
        ];
        // Taken after the requests above are built, because the preparations themselves change
        // wealth and listings.
        var before = (Wealth("Ada"), Listings.Count);

        // The right-hand Select is lazy: the requests are sent one at a time, in the order of the
        // table, as the comparison walks through it.
        Assert.Equal(cases.Select(entry => entry.Status), cases.Select(entry => StatusOf("Ada", entry.Request)));

        Assert.Equal(before, (Wealth("Ada"), Listings.Count));

        // Has to follow the comparison above, as it empties Ada's purse. With no gold left, even a
        // valid sale fails on its fee.
        Server.With("Ada", player => new Exchange(player).Pay(GOLD, before.Item1.Gold).Commit());
        Assert.Equal(NOT_ENOUGH_GAME_MONEY, StatusOf("Ada", Sale("Ada")));
    }

    [Fact]
    public void PlacesWithdrawalsAndLevelAreLimited()
    {
        // Ten listings fill the places a player has. Item 905001 then makes room for the eleventh.
        var listed = Enumerable.Range(0, 10).Select(_ => List("Ada", 1, 10)).ToList();
        Assert.Equal(EXCEEDED_EXCHANGE_SELLING_COUNT, StatusOf("Ada", Sale("Ada")));
        Server.Command("Ada", "//item 905001");
        List("Ada", 1, 10);

        // Three withdrawals are allowed and the fourth is refused, although its listing is still
        // there.
        Assert.Equal(
            [SUCCESS, SUCCESS, SUCCESS, NOT_ENOUGH_EXCHANGE_CANCEL_COUNT],
            listed.Take(4).Select(listing => StatusOf("Ada", new ExchangeCancel { exchange_id = listing.exchange_id })));

        // Makes the last of the ten listings buyable. It was not among the four withdrawals tried,
        // so Bea's purchase can fail only on her level.
        Pass(6);
        Server.Command("Bea", "//level 2");
        Assert.Equal((LOW_LEVEL, LOW_LEVEL), (StatusOf("Bea", Sale("Bea")), StatusOf("Bea", Purchase(listed[^1]))));
        Server.Command("Ada", "//clock day");
        Pass(1);
        // The new day has set the count of withdrawals back from 3 to 0.
        Assert.Equal(0, Ask("Ada", new ExchangeMyProperty()).prop!.cancel_count);
    }

    [Fact]
    public void OfTwoWhoBuyAtOnceOneGetsTheItemAndOneARefusal()
    {
        var listing = List("Ada", 10, 60);
        Pass(6);

        // Both requests are on their way before the server gets to settle, so they compete for the
        // same listing. The test does not depend on who wins.
        clients["Bea"].Send(Purchase(listing), id: 1);
        clients["Cleo"].Send(Purchase(listing), id: 1);
        Server.Settle();

        // Evaluated lazily, and each pass would call Take again, so enumerate it once only.
        var outcomes = Names[1..].Select(name => (clients[name].Take<ExchangePurchase.Result>().status, Held: Wealth(name)));
        // Sorting by status puts the refusal first, whoever got it. The loser keeps 20,000
        // sapphires and 90 ore; the winner pays 60 and holds 90 + 10 = 100 ore.
        Assert.Equal(
            [(ALREADY_EXCHANGE_EXPIRED, Sapphires, 90), (SUCCESS, Sapphires - 60, 100)],
            outcomes.Select(end => (end.status, end.Held.Sapphires, end.Held.Ore)).OrderBy(end => end.status));
        // The seller is paid once, not once for each buyer.
        Assert.Single(Ask("Ada", new ExchangeSettlements { count = 30 }).settlements);
    }

    [Fact]
    public void AFullBagKeepsThePurchaseAndTheUnsoldItemWaiting()
    {
        // Sealed because an unsealed sword may not be listed. The seal and level 3 also let the
        // end of the test recognise the very item that was sent away.
        var sword = Give("Ada", Sword, item => (item.@sealed, item.level) = (true, 3));
        StatusOf("Ada", SaleOf(sword.id, Sword));
        Pass(6);
        // Sets each capacity to the number of items held, which leaves no free slot.
        foreach (string name in Names)
            Server.With(name, player => player.Character.Bag(GAME_BAG)!.capacity = player.Character.Bag(GAME_BAG)!.items.Count);
        Assert.Equal(BAG_FULL, StatusOf("Bea", Purchase(Listings.Single().Product)));

        // Lets the listing run out. The refused purchase must have left it in place, or there
        // would be no expired settlement to find.
        Server.Command("Ada", "//clock 3h");
        var expired = Ask("Ada", new ExchangeSettlements { count = 30 }).settlements.Single();
        // The same id stands here twice on purpose: it must be settled once and yield one sword.
        var settle = new ExchangeSettle { settlement_ids = { expired.settlement_id, expired.settlement_id } };
        Assert.Equal((ExchangeOutcome.EXPIRED, BAG_FULL), (expired.type, StatusOf("Ada", settle)));

        // Room for five, so a second sword from the doubled id would fit and be caught by the
        // check below.
        Server.With("Ada", player => player.Character.Bag(GAME_BAG)!.capacity += 5);
        Assert.Equal([expired.settlement_id], Ask("Ada", settle).result_settlement_ids);
        Assert.Single(Server.With("Ada", player => player.Character.Bag(GAME_BAG)!.items),
            item => item is { level: 3, @sealed: true });
    }

    [Fact]
    public void PagesShowEveryListingOnceWhileOthersTrade()
    {
        // Ten listings for each of the three sellers, at prices from 20 to 23. Many prices are
        // equal, so paging cannot rely on price alone to keep its place.
        var listed = Enumerable.Range(0, 30).Select(index => List(Names[index % 3], 1, 20 + index % 4)).ToList();
        Pass(6);
        List<TExchangeProduct> seen = [];

        // The offset grows by 7 and the loop goes on while pages come back full: 7, 14, 21, 28,
        // then 2 more make 30. The next offset, 35, no longer equals the count and ends the loop.
        for (int offset = 0; offset == seen.Count; offset += 7)
        {
            seen.AddRange(Ask("Ada", new ExchangeProductsByPrice { item_data_id = Ore, paging = offset, count = 7 }).products);
            // The first listing is Ada's and she cannot buy her own. Buying one from the current
            // page shrinks the market, which would shift later pages if offsets were counted in
            // the live list.
            var others = seen.Skip(offset).First(listing => listing.player_id != listed[0].player_id);
            Assert.Equal(SUCCESS, StatusOf("Ada", Purchase(others)));
        }

        // The ids seen are sorted, those listed stand in the order of creation. A listing shown
        // twice or left out would break the equality.
        Assert.Equal(listed.Select(listing => listing.exchange_id), seen.Select(listing => listing.exchange_id).Order());
        Assert.Equal(seen.Select(listing => listing.price).Order(), seen.Select(listing => listing.price));
    }

    [Fact]
    public void TodaysSalesShowInTheChartButMoveOnlyTomorrowsPrice()
    {
        float Price() => Ask("Ada", new ExchangeMarketPrice { item_data_id = Ore }).price;
        double[] Chart() => [.. Ask("Ada", new ExchangeChart4Weeks { item_data_id = Ore }).weeks.Select(week => week.avg_price)];
        var (price, chart) = (Price(), Chart());
        // 9,000 for 90 ore is 100 apiece, far enough above the market to move the average visibly.
        var listing = List("Ada", 90, 9_000);
        Pass(6);

        StatusOf("Bea", Purchase(listing));

        // Sales of the running day leave the price alone, while the last of the four weeks in the
        // chart already rises.
        Assert.Equal(price, Price());
        Assert.Equal([false, false, false, true], Chart().Zip(chart, (now, before) => now > before));
        Server.Command("Ada", "//clock 1d");
        Assert.True(Price() > 2 * price);
    }

    [Fact]
    public void TheServicesHalveTheListingFeeAndMailARebate()
    {
        Server.Command("Ada", "//item 905002");
        Server.Command("Ada", "//item 905003");
        // Read after the two service items are given, so the difference below is the cost of
        // listing alone.
        long gold = Wealth("Ada").Gold;

        var listing = List("Ada", 90, 2_000);
        Pass(6);
        StatusOf("Bea", Purchase(listing));

        // Buyers pay in sapphires and sale proceeds wait as a settlement, so the 10 missing gold
        // are the listing fee.
        Assert.Equal(10, gold - Wealth("Ada").Gold);
        var mail = Server.With("Ada", player => player.State<Mailbox>().Mails.Single());
        // The rebate is one stack of 30 in a single mail, sent without Ada claiming her
        // settlement.
        Assert.Equal(30, Server.With("Ada", _ => Mailbox.Unpack(mail, Server.Now).Single().count));
    }

    [Fact]
    public void AfterAThousandRandomTradesOnlyTheFeesAreGone()
    {
        // The fixed seed repeats the same choices on each run.
        var random = new Random(5);
        var start = Names.Select(Wealth).ToList();
        // Fees by listing id, noted when the listing appears. The gold part is due for each
        // listing, the sapphire part only if it is sold, so the two are summed differently at the
        // end.
        Dictionary<long, (long Gold, long Sapphires)> quoted = [];
        HashSet<long> sold = [];
        int restarts = 0, losses = 0;

        while (sold.Count < 1000)
        {
            string name = Names[random.Next(Names.Length)];
            // The request is chosen from this snapshot, and the same snapshot shows afterwards
            // what the request changed.
            var before = Listings;
            var request = RandomRequest(name, before, random);
            // Now and then it is sent twice, or the line breaks before the reply is read.
            for (int times = random.Next(10) == 0 ? 2 : 1; times > 0; times--)
                clients[name].Send(request, id: 1);
            if (random.Next(40) == 0)
            {
                // The client is closed with its request already sent, so the server may carry it
                // out without anyone reading the reply. Goods and money must balance all the same.
                clients[name].Dispose();
                Server.Settle();
                Reconnect(name);
                losses++;
            }
            Pass(2, step: 2);
            // Replies are of no interest here; what happened is read from the listings. Clearing
            // also keeps the inbox from growing over thousands of rounds.
            clients[name].Inbox.Clear();

            var after = Listings;
            foreach (var listing in after.Except(before))
                quoted[listing.Product.exchange_id] = Quote(listing.Product);
            // A purchase may be refused, so it counts only if the market has shrunk. The set keeps
            // a request sent twice from counting as two sales.
            if (request is ExchangePurchase purchase && after.Count < before.Count)
                sold.Add(purchase.exchange_id);
            // About one round in 150 goes on to move the clock and restart the server from its
            // save file.
            if (random.Next(150) > 0)
                continue;
            Server.Command(name, random.Next(2) == 0 ? "//clock day" : "//clock 3h");
            Restart();
            restarts++;
        }
        // Lets the remaining listings expire, so that their goods can be claimed and counted
        // again.
        Server.Command("Ada", "//clock 3h");
        foreach (string name in Names)
        {
            // Each request claims at most 30 settlements. Once none are left the request is empty
            // and is refused, which ends the loop.
            while (StatusOf(name, SettleAll(name)) == SUCCESS)
                Pass(0.1);
        }

        var end = Names.Select(Wealth).ToList();
        // Guards the test itself: without enough restarts and broken lines the sums below would
        // prove little.
        Assert.True(restarts > 5 && losses > 20);
        // Ore carries no fee, so its total has to be exactly what it was.
        Assert.Equal(start.Sum(held => held.Ore), end.Sum(held => held.Ore));
        Assert.Equal(start.Sum(held => held.Gold) - quoted.Values.Sum(fees => fees.Gold), end.Sum(held => held.Gold));
        // Sapphires move from buyer to seller except for the fee, which is why the sum runs over
        // sold listings and not over the quoted ones.
        Assert.Equal(start.Sum(held => held.Sapphires) - sold.Sum(id => quoted[id].Sapphires), end.Sum(held => held.Sapphires));
    }

    [Fact]
    public void BotsStockTheMarketAndBuyOnlyWhatIsFairlyPriced()
    {
        Restart(hasBots: true);
        // Counted before Ada trades, as the level to which the bots are expected to return.
        int stock = Listings.Count;
        var kinds = Ask("Ada", new ExchangeProductsByCategory { category = (int)ItemCategory.Main.WEAPON, count = 100 }).products;
        Assert.True(kinds.Count > 12 && Listings.Count(listing => listing.Item.data_id == 30002) > 20);
        Assert.Contains(Listings, listing => listing.IsBargain);
        Assert.Contains(Listings, listing => listing.Item is { level: > 0, @sealed: true });

        // 20 sapphires for one ore, against 6 for one in the cheaper lot below. The bots should
        // take the second and leave the first.
        var dear = List("Ada", 10, 200);
        List("Ada", 10, 60);
        Assert.Equal(SUCCESS, StatusOf("Ada", Purchase(Listings[0].Product)));
        Pass(65, step: 1);
        // After 65 seconds with Bea and Cleo connected, neither lot has been bought.
        Assert.Equal(2, Ask("Ada", new ExchangeMySaleProducts { count = 30 }).sale_products.Count);

        // Nobody else is left who might want it.
        Array.ForEach(Names[1..], name => clients[name].Dispose());
        Pass(30, step: 1);
        Assert.Equal(dear.exchange_id, Ask("Ada", new ExchangeMySaleProducts { count = 30 }).sale_products.Single().exchange_id);
        Assert.Equal(60, Ask("Ada", new ExchangeSettlements { count = 30 }).settlements.Single().payment);
        // Ada bought one listing of the stock and it has been replaced; her dear lot, still
        // unsold, is the one on top.
        Assert.Equal(stock + 1, Listings.Count);
    }

    /// <summary>
    /// Changes the object in place and returns the same one, so an altered request can be written
    /// inside an expression.
    /// </summary>
    static T Edit<T>(T request, Action<T> edit)
    {
        edit(request);
        return request;
    }

    /// <summary>
    /// The price covers the whole count, so 10 pieces at 60 cost 6 each.
    /// </summary>
    static ExchangeSell SaleOf(long itemID, int dataID, int count = 1, int price = 50) =>
        new() { item_id = itemID, item_data_id = dataID, amt = count, price = price, bag_id = GAME_BAG };

    /// <summary>
    /// A lot is bought whole: the count is copied from the listing, and any other count is refused.
    /// </summary>
    static ExchangePurchase Purchase(TExchangeProduct listing) => new()
    {
        player_id = listing.player_id,
        exchange_id = listing.exchange_id,
        item_id = listing.item!.id,
        amt = listing.item.count,
    };

    /// <summary>
    /// Of 20 equal chances, 10 buy, 1 cancels, 1 claims settlements and 8 sell. With no listings
    /// the buying and cancelling cases do not match and fall through to a sale. Some picks are
    /// bound to be refused, such as buying one's own lot, which the trading test allows for.
    /// </summary>
    IExtensible RandomRequest(string name, List<Listing> listings, Random random) =>
        (random.Next(20), listings.Count > 0 ? listings[random.Next(listings.Count)].Product : null) switch
        {
            ( < 10, { } listing) => Purchase(listing),
            (10, { } listing) => new ExchangeCancel { exchange_id = listing.exchange_id },
            (11, _) => SettleAll(name),
            _ => Sale(name, random.Next(1, 8), random.Next(10, 90)),
        };

    /// <summary>The fees as the registration dialog works them out.</summary>
    (long Gold, long Sapphires) Quote(TExchangeProduct listing)
    {
        // Asking after the listing was made is early enough, because the market price does not
        // move with the sales of the same day.
        float market = Ask("Ada", new ExchangeMarketPrice { item_data_id = Ore }).price;
        double weight = ExchangeRule.GetPriceWeight(listing.price, listing.item!.count, market);
        return Server.With("Ada", _ => (
            ExchangeRule.ComputeGoldFeeForSale(listing.price),
            ExchangeRule.ComputeSaleFee(listing.price) + ExchangeRule.ComputeSapphireAddedFeeForSale(listing.price, weight)));
    }

    ExchangeSettle SettleAll(string name) => Edit(new ExchangeSettle(), settle => settle.settlement_ids.AddRange(
        Ask(name, new ExchangeSettlements { count = 30 }).settlements.Select(entry => entry.settlement_id)));

    /// <summary>
    /// A player without ore gets item id 0, so the request is still built and left to the server to
    /// refuse.
    /// </summary>
    ExchangeSell Sale(string name, int count = 1, int price = 50) => SaleOf(
        Server.With(name, player => player.Character.Bag(GAME_BAG)!.items.Find(item => item.data_id == Ore)?.id ?? 0),
        Ore, count, price);

    TExchangeProduct List(string name, int count, int price)
    {
        Assert.Equal(SUCCESS, StatusOf(name, Sale(name, count, price)));
        // New listings are appended, so the last one is the listing just made.
        return Listings[^1].Product;
    }

    /// <summary>
    /// Puts the item straight into the bag with an id of its own, without asking whether there is
    /// room. The edit runs before the item is added.
    /// </summary>
    TItem Give(string name, int dataID, Action<TItem>? edit = null) => Server.With(name, player =>
    {
        var item = Edit(ItemMaker.Make(Server, dataID), made => made.id = Server.NextID());
        edit?.Invoke(item);
        player.Character.Bag(GAME_BAG)!.items.Add(item);
        return item;
    });

    (long Gold, long Sapphires, long Ore) Wealth(string name) =>
        Server.With(name, player => (player.CountOf(GOLD), player.CountOf(SAPPHIRE), player.CountOf(Ore)));

    int StatusOf(string name, IExtensible request) => StatusOf(clients[name], request);

    /// <summary>
    /// Sends the request and waits through StatusOf, then picks the latest reply of the matching
    /// type, since older ones may still be in the inbox.
    /// </summary>
    TReply Ask<TReply>(string name, IRequest<TReply> request) where TReply : class, IExtensible
    {
        StatusOf(name, request);
        return clients[name].Inbox.OfType<TReply>().Last();
    }

    /// <summary>
    /// Replaces the client in the table, so its inbox starts anew. Fetch clients by name after a
    /// restart and do not hold on to them.
    /// </summary>
    void Reconnect(string name)
    {
        clients[name] = Connect(name);
        clients[name].LogIn();
    }

    void Restart(bool hasBots = false)
    {
        // The path is the same each time, so the new server takes up the world that the previous
        // one saved.
        Replace(Options with { SaveFile = Path.Combine(folder.FullName, "world.json"), HasMonsters = false, HasBots = hasBots });
        // The names are copied first because Reconnect writes to the dictionary they come from.
        clients.Keys.ToList().ForEach(Reconnect);
    }
}
