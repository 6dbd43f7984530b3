namespace Orvane.Practice;

/// <summary>What is on sale on the exchange, which all accounts share. A listed item is here and in no bag.</summary>
sealed class Market() : WorldState("exchange")
{
    const int SecondsUntilOpening = 5, SecondsOnSale = 2 * 60 * 60;

    public List<Listing> Listings { get; } = [];

    /// <summary>The market as it stands now: what has run out has gone back to its sellers.</summary>
    public static Market Of(PracticeServer server)
    {
        var market = server.State<Market>();
        foreach (var listing in market.Listings.FindAll(listing => listing.Product.closing_at <= server.Now))
            market.Close(server, listing, ExchangeOutcome.EXPIRED);
        return market;
    }

    /// <summary>What can be bought now.</summary>
    public static IEnumerable<Listing> OnSale(PracticeServer server) =>
        Of(server).Listings.Where(listing => listing.Product.opening_at <= server.Now && listing.Item.GetData() != null);

    public List<Listing> ListingsOf(Character seller) => Listings.FindAll(listing => listing.Product.player_id == seller.ID);

    public Listing? Find(long exchangeID) => Listings.Find(listing => listing.Product.exchange_id == exchangeID);

    /// <summary>Lists an item that the seller has parted with. Its fees are fixed now, as the seller was shown them.</summary>
    public Listing Add(Character seller, TItem item, int price)
    {
        var server = seller.Server;
        long opening = (long)server.Now + SecondsUntilOpening;
        float marketPrice = MarketPrices.Today(server, item.data_id, item.level).price;
        double weight = ExchangeRule.GetPriceWeight(price, item.count, marketPrice);
        item.id = server.NextID();
        var listing = new Listing
        {
            Product = new()
            {
                exchange_id = server.NextID(),
                player_id = seller.ID,
                price = price,
                amt = item.count,
                item = item,
                opening_at = opening,
                closing_at = Math.Min(opening + SecondsOnSale, item.until_at > 0 ? item.until_at : long.MaxValue),
            },
            SaleFee = ExchangeRule.ComputeSaleFee(price),
            CastleFee = ExchangeRule.ComputeCastleFee(price),
            AddedFee = ExchangeRule.ComputeSapphireAddedFeeForSale(price, weight),
            IsBargain = ExchangeRule.IsBargain(weight),
        };
        Listings.Add(listing);
        return listing;
    }

    /// <summary>Takes a listing off the market. Its proceeds or its item then wait for the seller.</summary>
    public void Close(PracticeServer server, Listing listing, int outcome)
    {
        Listings.Remove(listing);
        // A bot's goods come from nowhere, and so its takings go nowhere.
        if (server.Characters.Find(listing.Product.player_id) is { Player: not { Bot: not null } } seller)
            seller.State<TradeBook>().AddEnded(server, listing, outcome);
    }

    [OnCharacterDeleted]
    static void Clear(Character character) =>
        character.Server.State<Market>().Listings.RemoveAll(listing => listing.Product.player_id == character.ID);
}
