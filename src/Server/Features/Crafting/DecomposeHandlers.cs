/*
 * Answers a decompose request in one pass: the list is checked, each entry is looked up and booked
 * as taken, the salvage is worked out from copies, and a single exchange settles items, gold and
 * materials together.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Takes items apart, for exactly what the client's preview showed.</summary>
static class DecomposeHandlers
{
    [Handles]
    static DecomposeGameItem.Result Decompose(Player player, DecomposeGameItem request)
    {
        // Ids are compared without their bag, so one item_id listed under both bags is refused
        // too.
        if (request.items is [] || request.items.DistinctBy(entry => entry.item_id).Count() < request.items.Count
            || request.items.Exists(entry => entry.count < 1 || entry.bag_id is not (ItemIDs.GAME_BAG or ItemIDs.AVATAR_BAG)))
            return new() { status = BAD_REQUEST };

        var exchange = new Exchange(player);
        List<TItem> parts = [];
        foreach (var entry in request.items)
        {
            if (player.Character.ItemOf(entry.item_id, entry.bag_id) is not { } item)
                return new() { status = NOT_FOUND_ITEM };
            // A missing record yields null, which also differs from false, so an item without data
            // is refused like a tagged one.
            if (item.GetData()?.ContainsTag(ResourceTag.NO_DECOMPOSE) != false)
                return new() { status = ITEM_NOT_DECOMPOSABLE };
            parts.Add(ItemMaker.Copy(item, entry.count));
            exchange.Take(item.id, entry.count, entry.bag_id);
        }
        if (Salvage.Of(parts) is not { } salvage)
            return new() { status = ITEM_NOT_DECOMPOSABLE };

        exchange.Pay(ItemIDs.GOLD, salvage.Price);
        foreach (var (materialID, count) in salvage.Materials)
            exchange.Give(materialID, count);
        int status = exchange.Commit();
        if (status == SUCCESS)
            parts.ForEach(part => player.Report(new Decomposed(part.data_id, part.count)));
        return new() { status = status };
    }
}
