/*
 * Merges two items from the costume bag into one. Compose checks the pair, lets DrawCostume pick
 * the new costume at random, and puts both losses, the gold and the gain into a single Exchange.
 * The status of its Commit is the reply's status, and the new item is sent only on success.
 */
namespace Orvane.Practice;

/// <summary>Two costumes of one grade become one of the next, which can be traded only if a ticket was added.</summary>
static class CostumeHandlers
{
    [Handles]
    static ComposeAvatarItem.Result Compose(Player player, ComposeAvatarItem request)
    {
        // One id sent twice is refused, or a single costume would count as both.
        if (request.item_ids is not [var firstID, var secondID] || firstID == secondID)
            return new() { status = StatusCode.BAD_REQUEST };
        if (player.Character.ItemOf(firstID, ItemIDs.AVATAR_BAG) is not { } first
            || player.Character.ItemOf(secondID, ItemIDs.AVATAR_BAG) is not { } second)
            return new() { status = StatusCode.NOT_FOUND_ITEM };
        int grade = ItemRule.GetGrade(first);
        if (grade != ItemRule.GetGrade(second) || ItemRule.IsTimeLimitedItem(first) || ItemRule.IsTimeLimitedItem(second))
            return new() { status = StatusCode.BAD_REQUEST };

        var made = ItemMaker.Make(player.Server, DrawCostume(player.Server.Luck, grade).id);
        // This can only take tradability away: a kind made untradable stays so even with a ticket.
        made.tradable &= request.use_ticket;
        var exchange = new Exchange(player).Take(firstID, 1, ItemIDs.AVATAR_BAG).Take(secondID, 1, ItemIDs.AVATAR_BAG)
            .Pay(ItemIDs.GOLD, GameData.ITEM.AVATAR_COMPOSE_COST).Give(made);
        if (request.use_ticket)
            exchange.Pay(GameData.ITEM.AVATAR_EXCHANGEABLE_TICKET_ID, 1);
        int status = exchange.Commit();
        return new() { status = status, item = StatusCode.IsSuccess(status) ? exchange.Received[0] : null };
    }

    /// <summary>The highest grade gives another of its own.</summary>
    static ResourceItem DrawCostume(Random luck, int grade)
    {
        var byGrade = Hoard.Costumes.Where(kind => !kind.ContainsTag(ResourceTag.TIME_LIMITED)).ToLookup(kind => kind.minGrade);
        // Two of grade 3 draw from grade 4 if a costume without a time limit has it, otherwise
        // from grade 3 again.
        var kinds = byGrade[byGrade.Contains(grade + 1) ? grade + 1 : grade].ToList();
        return kinds[luck.Next(kinds.Count)];
    }
}
