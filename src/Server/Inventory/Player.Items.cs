namespace Orvane.Practice;

// Questions about what a player holds, and the pushes for an item that was changed in place.
sealed partial class Player
{
    /// <summary>How much of a currency or a kind of item an exchange could take.</summary>
    public long CountOf(long dataID) => ResourceItem.Get(dataID) is not { } kind ? 0
        : Purse.Holds(kind) ? Purse.AmountOf(Character, kind)
        : SpendableStacks(kind).Sum(stack => (long)stack.count);

    public IEnumerable<TItem> SpendableStacks(ResourceItem kind) =>
        Character.BagFor(kind).items.Where(stack => stack.data_id == kind.id && CheckProtection(stack) == StatusCode.SUCCESS);

    /// <summary>The status for the first thing that keeps the item from being spent.</summary>
    public int CheckProtection(TItem item, Protection despite = Protection.None) =>
        !despite.HasFlag(Protection.Worn) && Character.Wears(item) ? StatusCode.ITEM_EQUIPPED
        : !despite.HasFlag(Protection.Locked) && item.locked ? StatusCode.ITEM_LOCKED
        : !despite.HasFlag(Protection.Sealed) && item.@sealed ? StatusCode.ITEM_SEALED
        : !despite.HasFlag(Protection.Expired) && ItemRule.IsExpired(item, Server.Now) ? StatusCode.PASSED_ITEM_UNTIL_AT
        : StatusCode.SUCCESS;

    /// <summary>Call it after changing a held item's level, seal, durability or the like.</summary>
    public void SendItem(TItem item)
    {
        Send(new UpdateBagItem { bag_id = Character.Bags.First(bag => bag.items.Contains(item)).bag_id, item = item });
        if (Character.Wears(item))
            RefreshEquipment();
    }

    /// <summary>Call it after changing what is worn: the stats follow, and everybody sees the new look.</summary>
    public void RefreshEquipment()
    {
        Character.LinkWornItems();
        RefreshStats(RecordParts.Clothes);
    }
}
