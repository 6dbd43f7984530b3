/*
 * Runs the players' exchange, from listing an item to collecting the proceeds. Sell moves an item
 * from the bag into a Listing; Buy or Cancel closes that listing in the Market with an outcome.
 * What a closed listing leaves for its seller is collected through Settle, from the settlements in
 * the seller's TradeBook. Requests that read the book go through BookOf, which calls Market.Of
 * first so that listings that have run out are included. Goods and money move through an Exchange,
 * and the market or book changes only after its Commit succeeds.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Listing, buying, withdrawing and collecting on the exchange.</summary>
static class ListingHandlers
{
    /// <summary>
    /// The number of listings that a player may have without the slot service, which adds more in
    /// Sell.
    /// </summary>
    const int Places = 10;

    static GameDataExchange Settings => ExchangeRule.Settings;

    [Handles]
    static ExchangeSell.Result Sell(Player player, ExchangeSell request)
    {
        var market = Market.Of(player.Server);
        var item = player.Character.ItemOf(request.item_id, request.bag_id);
        int morePlaces = player.HasService(GameData.PREMIUM.EXCHANGE_SLOT_SERVICE_ID) ? Settings.MAX_SALE_ITEM_VIP_PLUS : 0;
        bool isDiscounted = player.HasService(GameData.PREMIUM.EXCHANGE_GOLD_FEE_DISCOUNT_SERVICE_ID);
        // Prepared but not yet carried out. A seal is overlooked because Sell demands one of items
        // that can be sealed.
        var handover = new Exchange(player).Take(request.item_id, request.amt, request.bag_id, despite: Protection.Sealed)
            .Pay(ItemIDs.GOLD, ExchangeRule.ComputeRegisterFee(request.price, isDiscounted));
        // The first condition that applies decides the status. Commit stands last, so the item and
        // the fee are taken only when all the checks have passed.
        int status = player.Character.Public.level < Settings.SALES_LIMIT_LEVEL ? LOW_LEVEL
            : request.bag_id is not (ItemIDs.GAME_BAG or ItemIDs.AVATAR_BAG) ? BAD_REQUEST
            : request.price < Settings.MIN_PRICE_FOR_SALE || request.price > Settings.MAX_PRICE_FOR_SALE ? BAD_REQUEST
            : item == null || item.data_id != request.item_data_id ? NOT_FOUND_ITEM
            : ItemRule.CanSeal(item) && !item.@sealed ? ITEM_EXCHANGE_REGISTER_ERROR
            : !ItemRule.CanRegisterForExchange(item) ? ITEM_CANNOT_EXCHANGE
            : market.ListingsOf(player.Character).Count >= Places + morePlaces ? EXCEEDED_EXCHANGE_SELLING_COUNT
            : handover.Commit();
        if (status != SUCCESS)
            return new() { status = status };

        // The listing gets the item that the Exchange took, with the requested amount, and not the
        // stack that was looked up in the bag.
        var listing = market.Add(player.Character, handover.Taken[0], request.price);
        // Fixed at the time of listing, so the rebate does not depend on whether the seller still
        // has the service when the item sells.
        listing.HasRebate = player.HasService(GameData.PREMIUM.EXCHANGE_SAPPHIRE_FEE_DISCOUNT_SERVICE_ID);
        return new();
    }

    [Handles]
    static ExchangePurchase.Result Buy(Player player, ExchangePurchase request)
    {
        var server = player.Server;
        var market = Market.Of(server);
        if (market.Find(request.exchange_id) is not { Product: var product } listing)
            return new() { status = ALREADY_EXCHANGE_EXPIRED };
        // The request repeats the seller, item and amount that the buyer saw, and each must match
        // the listing. The price is taken from the listing. A player's own listing and one that
        // has not opened yet are both refused as not buyable.
        int status = player.Character.Public.level < Settings.PURCHASE_LIMIT_LEVEL ? LOW_LEVEL
            : request.player_id != product.player_id ? BAD_REQUEST
            : request.item_id != listing.Item.id || request.amt != listing.Item.count ? BAD_REQUEST
            : product.player_id == player.Character.ID || product.opening_at > server.Now ? NOT_BUYABLE
            : new Exchange(player).Pay(ItemIDs.SAPPHIRE, product.price).Give(listing.Item).Commit();
        if (status != SUCCESS)
            return new() { status = status };

        // Closed only after the buyer has paid and received the item; a failed payment leaves the
        // listing open to others.
        market.Close(server, listing, ExchangeOutcome.SOLD);
        MarketPrices.Record(server, listing);
        player.State<TradeBook>().AddPurchase(server, product);
        if (server.Characters.Find(product.player_id) is { } seller)
            TellOfSale(seller, listing);
        return new() { transaction_id = product.exchange_id };
    }

    [Handles]
    static ExchangeCancel.Result Cancel(Player player, ExchangeCancel request)
    {
        var market = Market.Of(player.Server);
        // Somebody else's listing gets the same answer as one that no longer exists.
        if (market.Find(request.exchange_id) is not { } listing || listing.Product.player_id != player.Character.ID)
            return new() { status = ALREADY_EXCHANGE_EXPIRED };
        // The limit is the number allowed: if it were 3, a count of 2 would pass and a count of 3
        // would be refused.
        if (player.State<TradeBook>().Totals.cancel_count >= Settings.CANCEL_MAX)
            return new() { status = NOT_ENOUGH_EXCHANGE_CANCEL_COUNT };
        // The item is not handed back here. Settle gives out the item of an entry whose outcome is
        // anything but sold.
        market.Close(player.Server, listing, ExchangeOutcome.CANCELED);
        return new() { transaction_id = request.exchange_id };
    }

    /// <summary>Hands out what it can, and fails only if that is nothing.</summary>
    [Handles]
    static ExchangeSettle.Result Settle(Player player, ExchangeSettle request)
    {
        var waiting = BookOf(player).Settlements;
        var reply = new ExchangeSettle.Result { status = NOT_FOUND_ITEM };
        // Each entry comes up once even if its ID is repeated, and unknown IDs are passed over.
        // ToList is needed because the loop removes entries from the list being searched.
        foreach (var entry in waiting.IntersectBy(request.settlement_ids, entry => entry.settlement_id).ToList())
        {
            // One Exchange for each entry lets the others through when one fails; the failed one
            // stays in the list for a later request.
            var handover = new Exchange(player);
            reply.status = (entry.type == ExchangeOutcome.SOLD
                ? handover.Give(ItemIDs.SAPPHIRE, ExchangeRule.GetNetProceeds(entry))
                : handover.Give(entry.item!)).Commit();
            if (reply.status != SUCCESS)
                continue;
            waiting.Remove(entry);
            reply.result_settlement_ids.Add(entry.settlement_id);
        }
        // A later failure may have overwritten the status. If entry 7 was handed out and entry 8
        // was not, the reply names 7 and reports success.
        if (reply.result_settlement_ids.Count > 0)
            reply.status = SUCCESS;
        return reply;
    }

    [Handles]
    static ExchangeMyProperty.Result Totals(Player player, ExchangeMyProperty _)
    {
        // Cloned so that the two counts set below go into the reply and not into the stored
        // totals.
        var totals = WireCodec.Clone(BookOf(player).Totals);
        totals.selling_count = Market.Of(player.Server).ListingsOf(player.Character).Count;
        totals.sellable_count = Places;
        return new() { prop = totals };
    }

    [Handles]
    static ExchangeMySaleProducts.Result OwnListings(Player player, ExchangeMySaleProducts request)
    {
        var reply = new ExchangeMySaleProducts.Result();
        // Paging is the number of entries to skip. One too large for an int becomes the largest
        // int instead of wrapping round to a negative number, which would skip nothing.
        reply.sale_products.AddRange(Market.Of(player.Server).ListingsOf(player.Character)
            .Skip(int.CreateSaturating(request.paging)).Take(request.count).Select(listing => listing.Product));
        return reply;
    }

    [Handles]
    static ExchangeSettlements.Result Settlements(Player player, ExchangeSettlements request)
    {
        var reply = new ExchangeSettlements.Result();
        reply.settlements.AddRange(BookOf(player).Settlements.Skip(int.CreateSaturating(request.paging)).Take(request.count));
        return reply;
    }

    [Handles]
    static ExchangeMyHistory.Result History(Player player, ExchangeMyHistory request)
    {
        var reply = new ExchangeMyHistory.Result();
        // Unlike in the two lists above, paging is an entry's ID here: 0 starts from the
        // beginning, and 40 yields entries with IDs of 39 and below. They come in the order in
        // which History keeps them.
        reply.histories.AddRange(
            BookOf(player).History.Where(entry => request.paging == 0 || entry.id < request.paging).Take(request.count));
        return reply;
    }

    [Veteran]
    static void GiveServices(Player player) => new Exchange(player).Give(GameData.PREMIUM.EXCHANGE_SLOT_SERVICE_ID)
        .Give(GameData.PREMIUM.EXCHANGE_GOLD_FEE_DISCOUNT_SERVICE_ID)
        .Give(GameData.PREMIUM.EXCHANGE_SAPPHIRE_FEE_DISCOUNT_SERVICE_ID).Commit();

    /// <summary>With the listings in it that have run out by now.</summary>
    static TradeBook BookOf(Player player)
    {
        // Called for its effect and not its result: without it, listings that have just run out
        // would be missing from the book.
        Market.Of(player.Server);
        return player.State<TradeBook>();
    }

    // The rebate comes by mail, so that the settlement holds just the fees that the seller was shown.
    static void TellOfSale(Character seller, Listing listing)
    {
        // Only the toast needs the seller to be online; the rebate below is mailed either way.
        if (seller.Player is { } online)
        {
            string name = listing.Item.GetData()!.NameIn(online.Language);
            online.ShowToast("Exchange_Sold_Toast", name);
        }
        // The product is computed as a long so that a large fee cannot overflow, and the division
        // rounds down. At 25 percent, a fee of 50 gives back 12, and a fee of 3 gives 0, for which
        // no mail is sent.
        int rebate = listing.HasRebate ? (int)((long)listing.SaleFee * Settings.TRADE_FEE_VIP_PERCENT / 100) : 0;
        if (rebate == 0)
            return;
        var sapphires = ItemMaker.Make(seller.Server, ItemIDs.SAPPHIRE, rebate);
        Mailbox.Send(seller, MailType.EXCHANGE_SETTLEMENT, "Exchange_Rebate_Mail", [sapphires]);
    }
}
