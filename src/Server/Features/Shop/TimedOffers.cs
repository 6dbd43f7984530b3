/*
 * Keeps a shelf of drawn products for each character and sells from it. List restocks a shelf
 * whose time has run out, Reset restocks it early while the day's allowance lasts, and Buy sells
 * only while the shelf's time runs. Each offer counts its own purchases in buy_count, so a restock
 * also starts those counts afresh.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>A few goods, drawn for each character every hour. Drawing sooner is free: the shop names no price for it.</summary>
static class TimedOffers
{
    const int OffersAtATime = 6, RestocksADay = 3;
    const long SecondsOnSale = TimeSpan.SecondsPerHour;

    [Handles]
    static GetTimeShopProductList.Result List(Player player, GetTimeShopProductList _)
    {
        var shelf = player.State<Shelf>();
        if (shelf.UntilAt <= player.Server.Now)
            Restock(player, shelf);
        // The shelf keeps seconds and the client gets milliseconds: 7200 becomes 7200000.
        var reply = new GetTimeShopProductList.Result { until_at = shelf.UntilAt * TimeSpan.MillisecondsPerSecond };
        // Clones, because Buy later changes the shelf's own offers.
        reply.items.AddRange(shelf.Offers.Select(WireCodec.Clone));
        return reply;
    }

    [Handles]
    static ResetTimeShopProductList.Result Reset(Player player, ResetTimeShopProductList _)
    {
        var shelf = player.State<Shelf>();
        if (shelf.RestocksToday >= RestocksADay)
            return new() { status = NOT_ENOUGH_GACHA_COUNT };
        shelf.RestocksToday++;
        Restock(player, shelf);
        return new();
    }

    [Handles]
    static BuyTimeShopProduct.Result Buy(Player player, BuyTimeShopProduct request)
    {
        var shelf = player.State<Shelf>();
        // Offers stay on a shelf after its time until the next restock, so the time has to be
        // checked here too.
        if (shelf.UntilAt <= player.Server.Now || shelf.Offers.Find(each => each.data_id == request.item_id) is not { } offer
            || ResourceShopProduct.Get(offer.data_id) is not { } product)
            return new() { status = INVALID_BUY_TERM };

        // The offer does the counting, so the purchase gets a ledger that is thrown away.
        var purchase = new Purchase(player, product, request.buy_count)
        {
            Ledger = new(),
            MailType = MailType.BUY_TIME_SHOP_ITEM,
        };
        // What is left of this offer: with a maxBuyCount of 5 and 3 already bought, more than 2
        // are refused.
        purchase.RefuseAbove(product.maxBuyCount - offer.buy_count);
        purchase.Then(() => offer.buy_count += request.buy_count);
        return new() { status = purchase.Commit() };
    }

    [OnNew(Period.Day)]
    static void AllowRestocks(Player player) => player.State<Shelf>().RestocksToday = 0;

    static void Restock(Player player, Shelf shelf)
    {
        var server = player.Server;
        shelf.UntilAt = (long)server.Now + SecondsOnSale;
        shelf.Offers.Clear();
        // Sorting by random numbers shuffles the goods, so no product is drawn twice. Those not on
        // sale to this player go first; if only four remain, the shelf holds four.
        shelf.Offers.AddRange(ShopRule.GetTimedGoods()
            .Where(product => ShopRule.CheckOnSale(player, product) == SUCCESS)
            .OrderBy(_ => server.Luck.Next())
            .Take(OffersAtATime)
            .Select(product => new TShopItem { data_id = product.id, item_id = product.id, count = product.maxBuyCount }));
    }

    sealed class Shelf() : CharacterState("timedOffers")
    {
        public List<TShopItem> Offers { get; } = [];

        /// <summary>
        /// In seconds of the server's clock. It is 0 on a new shelf, which therefore counts as run
        /// out and is filled by the first List.
        /// </summary>
        public long UntilAt { get; set; }

        /// <summary>
        /// Counts only the restocks asked for through Reset, not the hourly ones.
        /// </summary>
        public int RestocksToday { get; set; }
    }
}
