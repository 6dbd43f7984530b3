/*
 * Trades items for gold with a merchant whom Counters finds near the player. Buy, Sell and BuyBack
 * collect both sides of a deal in an Exchange, and reports and shelves change only after its
 * Commit has succeeded. Sell puts what was taken on that merchant's BuyBacks shelf, so ListSold
 * and BuyBack find it only with the same merchant.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Buying from a merchant, selling to one, and buying back what was sold.</summary>
static class MerchantHandlers
{
    const int PaidInGold = 1;

    [Handles]
    static BuyNPCShopItem.Result Buy(Player player, BuyNPCShopItem request)
    {
        if (Counters.Find(player, request.npcDataID) is not { } merchant)
            return new() { status = CANNOT_USE_HERE };
        // A price of 0 passes and the item is free; a negative one marks it as not for sale.
        if (!merchant.shopAllItems.Contains(request.itemID)
            || ResourceItem.Get(request.itemID) is not { gameMoneyPrice: >= 0 } ware)
            return new() { status = NOT_BUYABLE };
        // A maxCount of 0 still allows one piece, while a maxCount of 20 allows 1 to 20.
        if (request.count < 1 || request.count > Math.Max(1, ware.maxCount))
            return new() { status = BAD_REQUEST };

        // Widened before the multiplication, since 30,000 pieces at 100,000 come to 3,000,000,000,
        // more than an int holds.
        long price = (long)ware.gameMoneyPrice * request.count;
        int status = new Exchange(player).Pay(ItemIDs.GOLD, price).Give(ware.id, request.count).Commit();
        if (status == SUCCESS)
            player.Report(new Bought(ware.id, request.count));
        return new() { status = status };
    }

    /// <summary>A request that names no merchant goes to whoever is there.</summary>
    [Handles]
    static SellNPCShopItem.Result Sell(Player player, SellNPCShopItem request)
    {
        var merchant = request.npcDataID == 0 ? Counters.Near(player).FirstOrDefault() : Counters.Find(player, request.npcDataID);
        if (merchant == null)
            return new() { status = CANNOT_USE_HERE };
        // The single id and count matter only when the list is empty. From here on both forms take
        // the same path.
        var entries = request.bagItems is [] ? [new() { id = request.bagItemID, count = request.count }] : request.bagItems;
        // Each item may be named once: the ids 5, 5, 7 leave two distinct ones out of three and
        // are refused.
        if (entries.Exists(entry => entry.count < 1) || entries.DistinctBy(entry => entry.id).Count() < entries.Count)
            return new() { status = BAD_REQUEST };

        var exchange = new Exchange(player);
        foreach (var entry in entries)
        {
            if (player.Character.ItemOf(entry.id) is not { } item)
                return new() { status = NOT_FOUND_ITEM };
            // Returning from inside the loop leaves the exchange uncommitted, so one item that
            // cannot be sold stops the whole sale.
            if (MerchantRule.CheckSale(player, item, merchant) is var objection and not SUCCESS)
                return new() { status = objection };
            // The price is taken from a copy with the sold count, so selling 3 out of a stack of
            // 10 pays for 3.
            exchange.Take(item.id, entry.count).Give(ItemIDs.GOLD, MerchantRule.GetSellPrice(ItemMaker.Copy(item, entry.count)));
        }
        if (exchange.Commit() is var refusal and not SUCCESS)
            return new() { status = refusal };

        foreach (var sold in exchange.Taken)
        {
            BuyBacks.Add(player, merchant, sold);
            player.Report(new Sold(sold.data_id, sold.count));
        }
        return new();
    }

    [Handles]
    static GetLostItems.Result ListSold(Player player, GetLostItems request)
    {
        if (Counters.Find(player, request.bagID) is not { } merchant)
            return new() { status = CANNOT_USE_HERE };
        var reply = new GetLostItems.Result();
        reply.items.AddRange(BuyBacks.At(player, merchant));
        return reply;
    }

    [Handles]
    static BuyLostItem.Result BuyBack(Player player, BuyLostItem request)
    {
        if (Counters.Find(player, request.bagID) is not { } merchant)
            return new() { status = CANNOT_USE_HERE };
        if (request.method != PaidInGold)
            return new() { status = BAD_REQUEST };
        var shelf = BuyBacks.At(player, merchant);
        // The id is the one that BuyBacks.Add gave to the entry, not that of the item. At has just
        // dropped expired entries, so those are no longer found.
        if (shelf.Find(entry => entry.id == request.itemID) is not { titem: { } item } kept)
            return new() { status = NOT_FOUND_ITEM };

        // The price comes from the same rule as at the sale, applied to the kept item. The entry
        // leaves the shelf only on success, so after a failed exchange it can be tried again.
        int status = new Exchange(player).Pay(ItemIDs.GOLD, MerchantRule.GetSellPrice(item)).Give(item).Commit();
        if (status == SUCCESS)
            shelf.Remove(kept);
        return new() { status = status };
    }
}
