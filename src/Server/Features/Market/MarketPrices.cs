namespace Orvane.Practice;

/// <summary>
/// What things have fetched in the last four weeks: the sales made on the exchange, and the traders' dealings among themselves.
/// Those follow from the item and the day, so a new world has a past too, and none of it needs saving.
/// </summary>
static class MarketPrices
{
    const int DaysOfWeek = 7, Weeks = 4, MaxSalesKept = 1000;
    const int WorthOfUnpriced = 60;
    const double GainPerLevel = 0.4;

    /// <summary>It goes by the days before this one, and so holds all day: clients keep it that long.</summary>
    public static ExchangeMarketPrice.Result Today(PracticeServer server, int dataID, int level)
    {
        int today = DayOf(server);
        var sales = SalesOf(server, dataID, level, today - DaysOfWeek, DaysOfWeek) is { Count: > 0 } recent
            ? recent
            : SalesOf(server, dataID, level, today - Weeks * DaysOfWeek, Weeks * DaysOfWeek);
        return sales.Count == 0 ? new() { epoch_days = today } : new()
        {
            epoch_days = today,
            price = (float)Average(sales),
            low_price = (float)Math.Round(sales.Min(UnitPrice), 2),
            high_price = (float)Math.Round(sales.Max(UnitPrice), 2),
        };
    }

    /// <summary>The oldest first; the last ends today.</summary>
    public static IEnumerable<TExchangeChart> Chart(PracticeServer server, int dataID, int level) => Enumerable.Range(0, Weeks)
        .Select(week => SalesOf(server, dataID, level, DayOf(server) + 1 - (Weeks - week) * DaysOfWeek, DaysOfWeek))
        .Select(sales => sales.Count == 0 ? new TExchangeChart { data_id = dataID, avg_price = double.NaN } : new()
        {
            data_id = dataID,
            avg_price = Average(sales),
            low_price = (long)sales.Min(UnitPrice),
            high_price = (long)Math.Ceiling(sales.Max(UnitPrice)),
        });

    /// <summary>The market price of a piece, or what it is worth if none was sold lately.</summary>
    public static double Estimate(PracticeServer server, ResourceItem kind, int level) =>
        Today(server, kind.id, level).price is > 0 and var price ? price : WorthOf(kind, level);

    public static void Record(PracticeServer server, Listing sold)
    {
        var sales = server.State<SaleLog>().Sales;
        sales.RemoveAll(sale => sale.Day < DayOf(server) - Weeks * DaysOfWeek);
        // Dropping an older sale instead would move a price that clients already hold.
        if (sales.Count < MaxSalesKept)
            sales.Add(new Sale(sold.Item.data_id, sold.Item.level, DayOf(server), sold.Item.count, sold.Product.price));
    }

    static int DayOf(PracticeServer server) => (int)(server.Now / TimeSpan.SecondsPerDay);

    static double UnitPrice(Sale sale) => sale.Price / sale.Count;

    static double Average(List<Sale> sales) => Math.Round(sales.Sum(sale => sale.Price) / sales.Sum(sale => sale.Count), 2);

    static double WorthOf(ResourceItem kind, int level) =>
        (kind.sellPrice > 0 ? kind.sellPrice : WorthOfUnpriced * (1 + ItemRule.GetGrade(kind))) * (1 + GainPerLevel * level);

    static List<Sale> SalesOf(PracticeServer server, int dataID, int level, int firstDay, int days) =>
    [
        .. server.State<SaleLog>().Sales
            .Where(sale => sale.DataID == dataID && sale.Level == level && sale.Day >= firstDay && sale.Day < firstDay + days),
        .. Enumerable.Range(firstDay, days).Select(day => TradersDeal(dataID, level, day)).OfType<Sale>(),
    ];

    /// <summary>Common things change hands every day at a steady price, rare ones now and then at a wild one.</summary>
    static Sale? TradersDeal(int dataID, int level, int day)
    {
        if (ResourceItem.Get(dataID) is not { canTrade: true } kind || level is < 0 or > Constants.MAX_ITEM_UPGRADE_LEVEL)
            return null;
        var dice = new Random(unchecked((dataID * 31 + level) * 7919 ^ day * day));
        bool isRare = ItemRule.GetGrade(kind) >= ItemGrade.UNIQUE || level > 3;
        if (isRare && dice.NextDouble() > 0.2)
            return null;
        int count = Math.Clamp(kind.maxCount, 1, 50);
        double swing = (isRare ? 0.4 : 0.15) * (2 * dice.NextDouble() - 1);
        return new Sale(dataID, level, day, count, count * WorthOf(kind, level) * (1 + swing));
    }

    /// <param name="Day">Since 1970, in UTC.</param>
    sealed record Sale(int DataID, int Level, int Day, int Count, double Price);

    sealed class SaleLog() : WorldState("exchangeSales")
    {
        public List<Sale> Sales { get; } = [];
    }
}
