/*
 * Answers the client's requests to buy a catalogue product, to list what was bought, and to buy an
 * item at its own price. Buy runs through a Purchase, ListReceipts reads the ledger that fits each
 * product, and BuyItem settles directly with an Exchange. A refusal comes back as the status of
 * the reply.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Sells the products of the catalogue, and items for the price in their own record.</summary>
static class PurchaseHandlers
{
    [Handles]
    static BuyShopProduct.Result Buy(Player player, BuyShopProduct request)
    {
        // Any status from here is the final answer; only null lets the ordinary purchase go on.
        if (BagExtension.Buy(player, request.product_id, request.buy_count) is { } extended)
            return new() { status = extended };
        if (ResourceShopProduct.Get(request.product_id) is not { } product)
            return new() { status = NOT_FOUND_GAME_DATA };

        var purchase = new Purchase(player, product, request.buy_count);
        // A timed offer is refused without running Commit. The receipt is filled in either way,
        // the results only on success.
        var reply = new BuyShopProduct.Result { status = ShopRule.IsTimedOffer(product) ? NOT_BUYABLE : purchase.Commit() };
        reply.receipt = purchase.Receipt;
        if (reply.status == SUCCESS)
            reply.result_items.AddRange(purchase.Results);
        return reply;
    }

    [Handles]
    static ShopProductReceipts.Result ListReceipts(Player player, ShopProductReceipts _)
    {
        var reply = new ShopProductReceipts.Result();
        // ReceiptOf gives a receipt with count 0 for a product not bought in its current period,
        // so the filter drops those.
        reply.receipts.AddRange(ResourceManager.Get().allShopItems
            .Select(product => PurchaseLedger.Of(player, product).ReceiptOf(player.Server, product))
            .Where(receipt => receipt.buy_count > 0));
        return reply;
    }

    [Handles]
    static BuyCashItem.Result BuyItem(Player player, BuyCashItem request)
    {
        var item = ResourceItem.Get(request.itemID);
        var reply = new BuyCashItem.Result { itemID = request.itemID };
        reply.status = ShopRule.CheckBuyable(player, item, hasRoom: true);
        if (item == null || reply.status != SUCCESS)
            return reply;

        var (currency, price) = item.GetPriceType();
        var exchange = new Exchange(player).Pay(currency == Currency.RUBY ? ItemIDs.RUBY : ItemIDs.GOLD, price).Give(item.id);
        // A price of 0 or less never reaches Commit, so an item without a price is not given away.
        reply.status = price > 0 ? exchange.Commit() : NOT_BUYABLE;
        if (reply.status != SUCCESS)
            return reply;
        reply.player = RecordParts.Currency.Of(player.Character.Record);
        reply.getItemID.AddRange(exchange.Received.Select(received => (long)received.data_id));
        return reply;
    }
}
