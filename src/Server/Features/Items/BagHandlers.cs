/*
 * Locks items and removes them from the bags by destroying, dropping or deleting them once
 * expired. Destroy and Drop first ask Check whether the kind allows it, which also refuses the
 * storage, and then commit an Exchange that takes the item. DeleteOutdated skips Check and asks
 * only for expiry, so it works on kinds that can't be destroyed.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Locking items, and the ways of getting rid of one.</summary>
static class BagHandlers
{
    [Handles]
    static LockItem.Result Lock(Player player, LockItem request)
    {
        if (player.Character.ItemOf(request.itemID, request.bag_id) is not { } item)
            return new() { status = NOT_FOUND_ITEM };
        // The flag is set to what the request says and not flipped, so a repeated request changes
        // nothing.
        item.locked = request.locked;
        player.SendItem(item);
        return new();
    }

    [Handles]
    static DestroyBagItem.Result Destroy(Player player, DestroyBagItem request)
    {
        int status = Check(player, request.titem_id, request.bag_id, kind => kind.canDestroy);
        // Expiry is passed as the one protection to overlook, so an item that has run out can
        // still be destroyed.
        if (status == SUCCESS)
            status = new Exchange(player).Take(request.titem_id, request.count, request.bag_id, Protection.Expired).Commit();
        return status == SUCCESS
            ? new() { titem_id = request.titem_id, count = request.count, bag_id = request.bag_id }
            : new() { status = status };
    }

    [Handles]
    static DropBagItem.Result Drop(Player player, DropBagItem request)
    {
        // Only prepared here; nothing is taken unless the checks below succeed and Commit is
        // called.
        var exchange = new Exchange(player).Take(request.titem_id, request.count, request.bag_id);
        int status = player.IsDead ? UNIT_DEAD : Check(player, request.titem_id, request.bag_id, kind => kind.canDrop);
        if (status == SUCCESS)
            status = exchange.Commit();
        // Taken is read only after a successful Commit, and its first entry is what lands on the
        // field where the player stands.
        if (status == SUCCESS)
            player.Field.Drops.Add(exchange.Taken[0], player.Position);
        return new() { status = status };
    }

    /// <summary>Nothing protects an item whose time has run out.</summary>
    [Handles]
    static DeleteOutdatedBagItem.Result DeleteOutdated(Player player, DeleteOutdatedBagItem request) => new()
    {
        status = player.Character.ItemOf(request.item_id, request.bag_id) is not { } item ? NOT_FOUND_ITEM
            : !ItemRule.IsExpired(item, player.Server.Now) ? REMAIN_ITEM_UNTIL_AT
            : new Exchange(player).Take(item.id, item.count, request.bag_id, despite: ~Protection.None).Commit(),
    };

    /// <summary>The item has to be carried, and of a kind that allows it.</summary>
    static int Check(Player player, long itemID, int bagID, Predicate<ResourceItem> allows) =>
        bagID == ItemIDs.STORAGE || player.Character.ItemOf(itemID, bagID).GetData() is not { } kind ? NOT_FOUND_ITEM
        : allows(kind) ? SUCCESS
        : BAD_REQUEST;
}
