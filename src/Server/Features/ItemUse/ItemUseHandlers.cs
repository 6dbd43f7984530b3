/*
 * Answers requests that use up an item, and reports the cool-downs that item groups share. The
 * handlers that consume something pass Use the item's ID, a count and a predicate for the kinds
 * they accept; Use finds the stack, tests its kind and then toggles an adornment or commits a
 * Consumption. Handlers whose reply lists gains hand over that list to be filled in place. The two
 * cool-down handlers read the player's ItemCooling state, so UseOfGroup must do so after its call
 * to Use.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane.Practice;

/// <summary>The requests that use an item up. Each takes only items of its own kind.</summary>
static class ItemUseHandlers
{
    /// <summary>
    /// Set and gacha bags are turned away because no gains list is passed here; OpenSet and Draw
    /// return what comes out of those.
    /// </summary>
    [Handles]
    static UseGameItem.Result UseOther(Player player, UseGameItem request) =>
        new() { status = Use(player, request.itemID, 1, kind => kind.type is not (SET_BAG_ITEM or GACHA_BAG_ITEM)) };

    [Handles]
    static UsePotionItem.Result Drink(Player player, UsePotionItem request) =>
        new() { status = Use(player, request.item_id, request.use_count, ItemRule.IsPotion) };

    [Handles]
    static UsePermanentStatItem.Result Strengthen(Player player, UsePermanentStatItem request) =>
        new() { status = Use(player, request.item_id, request.use_count, kind => kind.type is PERMANENT_STAT_ITEM) };

    [Handles]
    static UsePortalItem.Result OpenPortal(Player player, UsePortalItem request) =>
        new() { status = Use(player, request.item_id, request.use_count, kind => kind.ContainsTag(ResourceTag.PORTAL)) };

    /// <summary>The request names the kind, not the stack.</summary>
    [Handles]
    static UseTeleportScrollItem.Result Teleport(Player player, UseTeleportScrollItem request)
    {
        // True ranks above false, so a stack that may be used wins over a protected one, and a
        // lock does not count against it. If none may be used, MaxBy still yields a stack, so the
        // refusal comes from Use. Without any stack it yields null, and ID 0 is looked up instead.
        var scroll = player.Character.Bag(ItemIDs.GAME_BAG)!.items.Where(stack => stack.data_id == request.data_id)
            .MaxBy(stack => player.CheckProtection(stack, despite: Protection.Locked) == StatusCode.SUCCESS);
        return new() { status = Use(player, scroll?.id ?? 0, 1, kind => kind.type is TELEPORT_SCROLL) };
    }

    [Handles]
    static UseSetItem.Result OpenSet(Player player, UseSetItem request)
    {
        var reply = new UseSetItem.Result();
        reply.status = Use(player, request.item_id, request.use_count, kind => kind.type is SET_BAG_ITEM, reply.result_items);
        return reply;
    }

    [Handles]
    static UseGachaItem.Result Draw(Player player, UseGachaItem request)
    {
        var reply = new UseGachaItem.Result();
        reply.status = Use(player, request.item_id, request.use_count, kind => kind.type is GACHA_BAG_ITEM, reply.result_items);
        return reply;
    }

    [Handles]
    static UseBundleItem.Result OpenMany(Player player, UseBundleItem request)
    {
        var reply = new UseBundleItem.Result();
        reply.status = Use(player, request.item_id, request.count, kind => kind.ContainsTag(ResourceTag.USE_BUNDLE), reply.items);
        // Reported as all or nothing: a request for 5 answers 5 or 0.
        reply.used_count = reply.status == StatusCode.SUCCESS ? request.count : 0;
        return reply;
    }

    /// <summary>A refusal carries the cool-down too: the client has started one of its own, which this corrects.</summary>
    [Handles]
    static GroupCoolTimeItemUse.Result UseOfGroup(Player player, GroupCoolTimeItemUse request)
    {
        var reply = new GroupCoolTimeItemUse.Result();
        // The stack must be of the kind that the request names, because the cool-down below is
        // looked up by that kind and not by the stack.
        reply.status = Use(
            player, request.item_tid, 1, kind => kind.id == request.item_data_id && kind.groupCoolTimeID > 0, reply.result_items);
        if (ResourceItem.Get(request.item_data_id) is { groupCoolTimeID: > 0 and var groupID })
            reply.cool_time = player.State<ItemCooling>().Describe(groupID);
        return reply;
    }

    [Handles]
    static GroupCoolTimeLoad.Result ListCoolDowns(Player player, GroupCoolTimeLoad _)
    {
        var cooling = player.State<ItemCooling>();
        var reply = new GroupCoolTimeLoad.Result();
        // Ended groups can still be in the dictionary, so they are filtered out here. The test
        // uses the exact end without the leniency of IsCooling.
        reply.cool_times.AddRange(
            cooling.GroupEnds.Where(group => group.Value > player.Server.Now).Select(group => cooling.Describe(group.Key)));
        return reply;
    }

    static int Use(Player player, long itemID, int count, Predicate<ResourceItem> isMeant, List<TItem>? gains = null)
    {
        if (player.Character.ItemOf(itemID) is not { } item || item.GetData() is not { } kind)
            return StatusCode.NOT_FOUND_ITEM;
        if (!isMeant(kind))
            return StatusCode.BAD_REQUEST;
        // This returns before a Consumption is made, so for adornments the count is ignored and
        // the gains list stays as it was.
        if (Adornments.Includes(kind))
            return Adornments.Toggle(player, kind);

        var use = new Consumption(player, item, kind, count);
        int status = use.Commit();
        gains?.AddRange(use.Gains);
        return status;
    }
}
