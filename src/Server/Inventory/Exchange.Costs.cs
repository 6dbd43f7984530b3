using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

// What an exchange takes. Counts may come straight from a request: one that is negative or too high is refused.
sealed partial class Exchange
{
    /// <summary>Takes money, or items of a kind from any stacks that are not protected. A count of 0 is free.</summary>
    /// <param name="refusal">The status for having too few, where the usual one of that currency or item is not wanted.</param>
    public Exchange Pay(long dataID, long count, int? refusal = null) => Add(costs, () =>
    {
        if (count <= 0)
            return count == 0 ? SUCCESS : BAD_REQUEST;
        if (ResourceItem.Get(dataID) is not { } kind)
            return NOT_FOUND_GAME_DATA;
        if (player.CountOf(dataID) < count)
            return refusal ?? Purse.ShortageOf(kind);

        if (Purse.Holds(kind))
            Purse.Add(Character, kind, -count);
        else
            TakeFromStacks(kind, count);
        consequences.Add(() => player.Report(new Spent(kind.id, count)));
        return SUCCESS;
    });

    public Exchange Pay(IEnumerable<PackItem> price, int? refusal = null) =>
        price.Aggregate(this, (exchange, part) => exchange.Pay(part.id, part.count, refusal));

    /// <summary>Takes from one particular stack.</summary>
    /// <param name="despite">The protections that do not hold here: a locked potion may still be drunk.</param>
    public Exchange Take(long itemID, int count, int bagID = ItemIDs.GAME_BAG, Protection despite = Protection.None) =>
        Add(costs, () =>
        {
            int status = TakeFromStack(itemID, count, bagID, despite);
            if (status == SUCCESS)
            {
                var part = taken[^1];
                consequences.Add(() => player.Report(new Spent(part.data_id, count)));
            }
            return status;
        });

    /// <summary>Carries part or all of a stack to another bag, such as the storage. It is neither a cost nor a gain.</summary>
    public Exchange Move(long itemID, int count, int fromBagID, int toBagID) => Add(costs, () =>
    {
        if (fromBagID == toBagID || Character.Bag(toBagID) is not { } bag)
            return BAD_REQUEST;
        if (TakeFromStack(itemID, count, fromBagID, despite: ~Protection.Worn) is var status and not SUCCESS)
            return status;

        bool isWhole = Character.ItemOf(itemID, fromBagID) == null;
        return Stacking.Put(Server, taken[^1], bag, stored: [], keepsID: isWhole) == 0 ? SUCCESS
            : toBagID == ItemIDs.STORAGE ? STORAGE_FULL
            : BAG_FULL;
    });

    int TakeFromStack(long itemID, int count, int bagID, Protection despite)
    {
        if (count < 1)
            return BAD_REQUEST;
        if (Character.ItemOf(itemID, bagID) is not { } stack)
            return NOT_FOUND_ITEM;
        if (count > stack.count)
            return NOT_ENOUGH_ITEM;

        int status = player.CheckProtection(stack, despite);
        if (status == SUCCESS)
            Reduce(stack, count, Character.Bag(bagID)!);
        return status;
    }

    /// <summary>What will expire goes first, then what cannot be traded.</summary>
    void TakeFromStacks(ResourceItem kind, long count)
    {
        var stacks = player.SpendableStacks(kind)
            .OrderBy(stack => stack.until_at > 0 ? stack.until_at : long.MaxValue)
            .ThenBy(stack => stack.tradable)
            .ThenBy(stack => stack.count);
        foreach (var stack in stacks.ToList().TakeWhile(_ => count > 0))
        {
            int part = (int)Math.Min(count, stack.count);
            Reduce(stack, part, Character.BagFor(kind));
            count -= part;
        }
    }

    void Reduce(TItem stack, int count, TPlayerGameBag bag)
    {
        taken.Add(ItemMaker.Copy(stack, count));
        stack.count -= count;
        if (stack.count == 0)
            bag.items.Remove(stack);
    }
}
