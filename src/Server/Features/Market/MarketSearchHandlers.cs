/*
 * Answers players' searches on the exchange with rows made from the listings in Market, and their
 * price questions from MarketPrices. The searches start from Market.OnSale, while the detail of
 * one listing uses Market.Of; both first close what has run out. Kinds groups listings by item for
 * the two handlers that show kinds. The category, price and bargain searches come in pages cut by
 * the player's Bookmarks, which remember the keys already sent.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Looking around on the exchange.</summary>
static class MarketSearchHandlers
{
    /// <summary>
    /// Caps what a client may ask for: a count of 500 still gets 100 rows.
    /// </summary>
    const int LongestPage = 100;

    [Handles]
    static ExchangeProductsByCategory.Result ByCategory(Player player, ExchangeProductsByCategory request)
    {
        // Still a lazy query at this point; Turn enumerates it, and may do so twice.
        var kinds = Kinds(player, kind => ExchangeRule.Matches(kind, request.category, request.category_sub, request.job));
        var reply = new ExchangeProductsByCategory.Result();
        reply.products.AddRange(player.Transient<Bookmarks>().Turn(
            (request.category, request.category_sub, request.job), kinds, kind => kind.data_id, request.paging, request.count));
        return reply;
    }

    [Handles]
    static ExchangeCategoryProducts.Result ByKinds(Player player, ExchangeCategoryProducts request)
    {
        // As a set, an id sent twice still gives one row. A kind with nothing on sale gives none.
        HashSet<int> wanted = [.. request.item_data_ids];
        var reply = new ExchangeCategoryProducts.Result();
        reply.products.AddRange(Kinds(player, kind => wanted.Contains(kind.id)));
        return reply;
    }

    [Handles]
    static ExchangeProductsByLevel.Result ByLevel(Player player, ExchangeProductsByLevel request)
    {
        var reply = new ExchangeProductsByLevel.Result();
        // One row per upgrade level on sale, lowest level first. The count is of listings, not of
        // pieces.
        reply.products.AddRange(Market.OnSale(player.Server)
            .Where(listing => listing.Item.data_id == request.item_data_id)
            .GroupBy(listing => listing.Item.level).OrderBy(level => level.Key)
            .Select(level => new TExchangeLevelProduct
            {
                data_id = request.item_data_id,
                level = level.Key,
                low_price = LowestPrice(level),
                count = level.Count(),
            }));
        return reply;
    }

    [Handles]
    static ExchangeProductsByPrice.Result ByPrice(Player player, ExchangeProductsByPrice request)
    {
        // Sorted by the price of one piece, so a lot of 10 for 50 comes before a single piece for
        // 6.
        var listings = Market.OnSale(player.Server)
            .Where(listing => listing.Item.data_id == request.item_data_id && listing.Item.level == request.level)
            .OrderBy(listing => listing.UnitPrice).Select(listing => listing.Product);
        var reply = new ExchangeProductsByPrice.Result();
        reply.products.AddRange(player.Transient<Bookmarks>().Turn(
            (request.item_data_id, request.level), listings, listing => listing.exchange_id, request.paging, request.count));
        return reply;
    }

    [Handles]
    static ExchangeBargainSaleProducts.Result Bargains(Player player, ExchangeBargainSaleProducts request)
    {
        // Outside the bargain hours the reply is a status with no products, even if bargains are
        // listed.
        if (!ExchangeRule.Settings.IsBargainSaleOptionTime(GameCalendar.ToHms(player.Server.Calendar.Now)))
            return new() { status = ALREADY_EXCHANGE_EXPIRED };
        var bargains = Market.OnSale(player.Server).Where(listing => listing.IsBargain)
            .Where(listing => ExchangeRule.Matches(listing.Item.GetData()!, request.category_main, 0, request.job))
            .Select(listing => listing.Product);
        var reply = new ExchangeBargainSaleProducts.Result();
        reply.products.AddRange(player.Transient<Bookmarks>().Turn(
            (request.category_main, request.job), bargains, listing => listing.exchange_id, request.paging, request.count));
        return reply;
    }

    /// <summary>
    /// Looks among listings that have not opened yet too. The request must name the seller as well
    /// as the listing; a wrong seller gets the same answer as a listing that is gone.
    /// </summary>
    [Handles]
    static ExchangeProductDetail.Result Detail(Player player, ExchangeProductDetail request) =>
        Market.Of(player.Server).Find(request.exchange_id)?.Product is { } product && product.player_id == request.player_id
            ? new() { product = product }
            : new() { status = ALREADY_EXCHANGE_EXPIRED };

    [Handles]
    static ExchangeMarketPrice.Result Price(Player player, ExchangeMarketPrice request) =>
        MarketPrices.Today(player.Server, request.item_data_id, request.item_level);

    [Handles]
    static ExchangeChart4Weeks.Result Chart(Player player, ExchangeChart4Weeks request)
    {
        var reply = new ExchangeChart4Weeks.Result();
        reply.weeks.AddRange(MarketPrices.Chart(player.Server, request.item_data_id, request.item_level));
        return reply;
    }

    /// <summary>
    /// Best grade first, then by id, so that kinds of equal grade keep their order from one page to
    /// the next. OnSale has dropped listings without item data, which makes the grouping key
    /// non-null.
    /// </summary>
    static IEnumerable<TExchangeCategoryProduct> Kinds(Player player, Func<ResourceItem, bool> isWanted) => Market
        .OnSale(player.Server).GroupBy(listing => listing.Item.GetData()!).Where(kind => isWanted(kind.Key))
        .OrderByDescending(kind => ItemRule.GetGrade(kind.Key)).ThenBy(kind => kind.Key.id)
        .Select(kind => new TExchangeCategoryProduct
        {
            data_id = kind.Key.id,
            low_price = LowestPrice(kind),
            count = kind.Count(),
        });

    /// <summary>
    /// Sent in parts of a sapphire, as a whole number, so that fractions in a unit price are not
    /// simply cut off. Min needs at least one listing, which a group has.
    /// </summary>
    static long LowestPrice(IEnumerable<Listing> listings) =>
        (long)Math.Round(listings.Min(listing => listing.UnitPrice) * ExchangeRule.PartsPerSapphire);

    /// <summary>
    /// What a player has been sent of the latest search for each kind of row. Others trade between two pages, so a plain offset
    /// would skip some rows and repeat others.
    /// </summary>
    sealed class Bookmarks
    {
        /// <summary>
        /// Keyed by row type, so a new search replaces the earlier one that gave the same type of
        /// row. Price and bargain searches share one entry.
        /// </summary>
        readonly Dictionary<Type, (object Search, List<long> Sent)> latest = [];

        /// <summary>
        /// Gives the next page by leaving out rows already sent. Say A and B were sent of A, B, C,
        /// D, and A is then sold: offset 2 leaves out A and B and gives C and D, where a plain
        /// offset into B, C, D would give D alone.
        /// </summary>
        public List<T> Turn<T>(object search, IEnumerable<T> rows, Func<T, long> keyOf, long offset, int count)
        {
            int skipped = (int)Math.Clamp(offset, 0, int.MaxValue);
            var mark = latest.GetValueOrDefault(typeof(T));
            // Going back to an earlier page cuts the memory to that offset. For another search, or
            // an offset beyond what was sent, the first rows as they stand now count as sent. With
            // no mark yet, Equals(null) is false and Sent is not touched.
            var sent = search.Equals(mark.Search) && mark.Sent.Count >= skipped
                ? mark.Sent[..skipped]
                : [.. rows.Take(skipped).Select(keyOf)];
            List<T> page = [.. rows.ExceptBy(sent, keyOf).Take(Math.Min(count, LongestPage))];
            latest[typeof(T)] = (search, [.. sent, .. page.Select(keyOf)]);
            return page;
        }
    }
}
