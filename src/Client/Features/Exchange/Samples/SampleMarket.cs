/*
 * Logs in a sample player and gives the fake server fixed answers to the exchange's requests, so
 * that the screens run their own request and reply code. Open has to come before a screen asks for
 * anything. The answers ignore the content of a request, so another search brings the same rows.
 * The small builders below make the data for these answers, and some of them also serve the
 * samples of single dialogs directly.
 */
namespace Orvane;

/// <summary>A small market that answers for the server in the exchange's samples.</summary>
static class SampleMarket
{
    /// <summary>
    /// Hour counts seconds, the unit of the clock and of the time fields filled below.
    /// </summary>
    const long Seller = 77, Hour = TimeSpan.SecondsPerHour;
    const int Sabre = 10031, Pelt = 40102, Ring = 25102;

    /// <summary>
    /// Read from the clock at each use, so the times in a reply still fit after a sample has moved
    /// the clock.
    /// </summary>
    static long Now => (long)GameTime.Get().NowSeconds;

    public static void Open()
    {
        // Enough for the default listing at 410, which would leave 2,040.
        SamplePlayer.LogIn(static login => login.player!.currency!.sapphire = 2_450);
        var server = FakeServer.Get();
        server.Answer((ExchangeMyProperty _) => new ExchangeMyProperty.Result
        {
            prop = new() { selling_count = 3, sellable_count = 10, sale_count = 14, sale_payment = 6_120 },
        });
        // Three listings, to agree with the selling_count of 3 above.
        server.Answer((ExchangeMySaleProducts _) => new ExchangeMySaleProducts.Result
        {
            sale_products = { Listing(Pelt, 30, 660), Listing(Ring, 1, 1_450, level: 2), Listing(30002, 12, 125) },
        });
        server.Answer((ExchangeProductsByCategory _) => new ExchangeProductsByCategory.Result
        {
            products = { Kind(10041, 1_180, 2), Kind(10011, 214, 5), Kind(Sabre, 485, 23), Kind(10021, 76, 1) },
        });
        // Prices are for the whole stack. The rows are written in rising order of the price per
        // piece, 20.5, 21.33, 22.53 and 23.75, because nothing here sorts them.
        server.Answer((ExchangeProductsByPrice _) => new ExchangeProductsByPrice.Result
        {
            products = { Listing(Pelt, 20, 410), Listing(Pelt, 3, 64), Listing(Pelt, 99, 2_230), Listing(Pelt, 8, 190) },
        });
        server.Answer((ExchangeBargainSaleProducts _) => new ExchangeBargainSaleProducts.Result
        {
            products = { Listing(Sabre, 1, 520, level: 1), Listing(Pelt, 20, 310), Listing(Ring, 1, 540) },
        });
        server.Answer((ExchangeSettlements _) =>
        {
            var reply = new ExchangeSettlements.Result();
            reply.settlements.AddRange(Sales());
            reply.settlements.AddRange([Ended(ExchangeOutcome.EXPIRED, 21005), Ended(ExchangeOutcome.CANCELED, 10021)]);
            return reply;
        });
        server.Answer((ExchangeMyHistory _) => new ExchangeMyHistory.Result
        {
            histories =
            {
                Past(ExchangeOutcome.SOLD, Listing(Sabre, 1, 1_200, level: 3), 1),
                Past(ExchangeOutcome.BOUGHT, Listing(Pelt, 20, 410), 5),
                Past(ExchangeOutcome.EXPIRED, Listing(21005, 1, 160), 30),
                Past(ExchangeOutcome.CANCELED, Listing(10021, 1, 95), 52),
            },
        });
        // The day is a division of whole numbers: 200,000 seconds would give day 2.
        server.Answer((ExchangeMarketPrice _) => new ExchangeMarketPrice.Result
        {
            low_price = 19.5f,
            price = 21.75f,
            high_price = 24,
            epoch_days = (int)(Now / TimeSpan.SecondsPerDay),
        });
    }

    /// <summary>
    /// opening_at is left at 0, so the listing is already on sale and has two hours to go. The
    /// item's ID doubles as the listing's.
    /// </summary>
    public static TExchangeProduct Listing(int dataID = Pelt, int count = 20, int price = 410, int level = 0)
    {
        var item = SamplePlayer.NewItem(dataID, count);
        item.level = level;
        return new() { exchange_id = item.id, player_id = Seller, price = price, item = item, closing_at = Now + 2 * Hour };
    }

    /// <summary>
    /// On 1,200 the fees are 2 and 3 percent, 24 and 36. The second sale has a base fee only, 2
    /// percent of 440 being 8.8, rounded to 9.
    /// </summary>
    public static List<TExchangeSettlement> Sales() =>
    [
        new() { type = ExchangeOutcome.SOLD, item = Listing(Sabre, 1).item, payment = 1_200, base_fee = 24, added_fee = 36 },
        new() { type = ExchangeOutcome.SOLD, item = Listing().item, payment = 440, base_fee = 9 },
    ];

    /// <summary>The window that a dialog belongs to. It is not shown.</summary>
    public static Popup_ItemExchange Window()
    {
        // Initialize is not called, so the window has no market data of its own; it only gives the
        // dialog a parent object.
        var window = Shell.ShowPopup<Popup_ItemExchange>(order: UIPopup.ORDER.UI_BOTTOM);
        window.SetActive(false);
        return window;
    }

    /// <summary>
    /// Takes the price in sapphires and multiplies it, because the search row divides by the same
    /// constant: 1,180 is read as 1,180 again.
    /// </summary>
    static TExchangeCategoryProduct Kind(int dataID, long price, int count) =>
        new() { data_id = dataID, low_price = price * ExchangeRule.PartsPerSapphire, count = count };

    static TExchangeSettlement Ended(int outcome, int dataID) => new() { type = outcome, item = SamplePlayer.NewItem(dataID) };

    /// <summary>
    /// An hoursAgo of 5 sets the trade 18,000 seconds back. The payment is the listing's full
    /// price, with no fee taken off.
    /// </summary>
    static TExchangeHistory Past(int outcome, TExchangeProduct listing, int hoursAgo) => new()
    {
        id = listing.exchange_id,
        type = outcome,
        item = listing.item,
        payment = listing.price,
        created_at = Now - hoursAgo * Hour,
    };
}
