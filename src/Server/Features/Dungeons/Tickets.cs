namespace Orvane.Practice;

/// <summary>What an entry costs. Each day tops the free tickets up to their record's "ResetCount".</summary>
static class Tickets
{
    const int VeteransTickets = 5;

    static IEnumerable<ResourceItem> FreeKinds =>
        ResourceManager.Get().allItems.Where(kind => kind is { type: ResourceItemType.TICKET, resetCount: > 0 });

    /// <summary>The free tickets go first; the two kinds are never mixed.</summary>
    public static int Pay(Player player, long ticketID, long freeTicketID, int count)
    {
        bool isFree = freeTicketID > 0 && player.CountOf(freeTicketID) >= count;
        return new Exchange(player).Pay(isFree ? freeTicketID : ticketID, count, StatusCode.NOT_ENOUGH_TICKET).Commit();
    }

    /// <summary>The login's record carries them, so nothing is pushed.</summary>
    [OnLogin]
    static void RefillAtFirstLogin(Player player)
    {
        if (!player.State<Allowance>().HasBegun)
            Refill(player);
    }

    [OnNew(Period.Day)]
    static void RefillDaily(Player player) => Refill(player).ForEach(player.SendItem);

    [Veteran]
    static void Stock(Player player) => new Exchange(player)
        .Give(ItemIDs.DAILYDUNGEON_TICKET, VeteransTickets).Give(ItemIDs.ABYSSTOWER_TICKET, VeteransTickets)
        .Give(ItemIDs.RAID_TICKET, VeteransTickets).Give(ItemIDs.CLANRAID_TICKET, VeteransTickets)
        .Give(ItemIDs.PREMIUN_DUNGEON_TICKET).Commit();

    /// <summary>An allowance is no gain: no quest counts it and no notice tells of it.</summary>
    static List<TItem> Refill(Player player)
    {
        List<TItem> changed = [];
        var cabinet = player.Character.Bag(ItemIDs.CABINET_BAG)!.items;
        foreach (var kind in FreeKinds.Where(kind => player.CountOf(kind.id) < kind.resetCount))
        {
            int missing = kind.resetCount - (int)player.CountOf(kind.id);
            if (cabinet.Find(held => held.data_id == kind.id && held.until_at <= 0) is not { } stack)
            {
                stack = ItemMaker.Make(player.Server, kind.id, 0);
                stack.id = player.Server.NextID();
                cabinet.Add(stack);
            }
            stack.count += missing;
            changed.Add(stack);
        }
        player.State<Allowance>().HasBegun = true;
        return changed;
    }

    sealed class Allowance() : CharacterState("tickets")
    {
        public bool HasBegun { get; set; }
    }
}
