/*
 * Remembers, at construction, which stacks each bag holds with their counts, and the amounts of
 * money and event points, so it must be created before the first change. An exchange then calls
 * Restore to go back, or SendChanges to push only what differs. Of a stack only its count is
 * remembered, so an altered level or seal is neither undone nor noticed.
 */
namespace Orvane.Practice;

/// <summary>A snapshot of a character's bags and purse: to go back to, or to tell the client what has changed since.</summary>
sealed class Holdings(Character character)
{
    readonly Dictionary<TPlayerGameBag, (TItem Stack, int Count)[]> bags =
        character.Bags.ToDictionary(bag => bag, bag => bag.items.Select(stack => (stack, stack.count)).ToArray());

    readonly long[] money = Purse.Amounts(character);
    readonly Dictionary<long, long> points = new(character.State<EventPoints>().Amounts);

    /// <summary>The stacks stay the same objects, because worn slots and callers hold them.</summary>
    public void Restore()
    {
        foreach (var (bag, stacks) in bags)
        {
            bag.items.Clear();
            foreach (var (stack, count) in stacks)
            {
                stack.count = count;
                bag.items.Add(stack);
            }
        }
        Purse.SetAmounts(character, money);
        // A fresh dictionary, so later changes to the live points cannot reach the snapshot.
        character.State<EventPoints>().Amounts = new(points);
    }

    public void SendChanges(Player player, PointCause cause)
    {
        foreach (var (bag, stacks) in bags)
        {
            // Reads the snapshot and not the bag, so a stack that has left the bag is still sent
            // if its count changed.
            var changed = stacks.Where(old => old.Stack.count != old.Count).Select(old => old.Stack);
            foreach (var stack in changed.Concat(bag.items.Except(stacks.Select(old => old.Stack))))
                player.Send(new UpdateBagItem { bag_id = bag.bag_id, item = stack });
        }
        if (!money.SequenceEqual(Purse.Amounts(character)))
            player.SendRecord(RecordParts.Currency);

        var update = new EventCurrencyUpdated();
        update.currencies.AddRange(character.State<EventPoints>().Describe()
            .Where(now => now.amount != points.GetValueOrDefault(now.currency_id)));
        // A point absent from the snapshot counts as 0, so a first gain of 30 is noted as 30.
        foreach (var now in update.currencies)
            PointHistory.Note(player, now.currency_id, now.amount - points.GetValueOrDefault(now.currency_id), cause);
        if (update.currencies.Count > 0)
            player.Send(update);
    }
}
