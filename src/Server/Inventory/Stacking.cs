namespace Orvane.Practice;

/// <summary>How items go into a bag, whoever owns it.</summary>
static class Stacking
{
    /// <summary>Tops up the stacks that are alike, then fills free slots.</summary>
    /// <param name="stored">Receives the stacks that now hold some of it.</param>
    /// <param name="keepsID">Whether the item keeps its id, if it goes whole into one free slot.</param>
    /// <returns>How many found no room.</returns>
    public static int Put(PracticeServer server, TItem item, TPlayerGameBag bag, List<TItem> stored, bool keepsID = false)
    {
        int limit = Math.Max(1, ResourceItem.Get(item.data_id)?.maxCount ?? 1);
        int left = item.count;
        foreach (var stack in bag.items.Where(stack => left > 0 && stack.count < limit && AreAlike(stack, item)))
        {
            int part = Math.Min(left, limit - stack.count);
            stack.count += part;
            left -= part;
            stored.Add(stack);
        }
        while (left > 0 && bag.items.Count < bag.capacity)
        {
            var stack = ItemMaker.Copy(item, Math.Min(left, limit));
            stack.id = keepsID && stack.count == item.count ? item.id : server.NextID();
            left -= stack.count;
            bag.items.Add(stack);
            stored.Add(stack);
        }
        return left;
    }

    static bool AreAlike(TItem one, TItem other) =>
        one.data_id == other.data_id && one.level == other.level && one.until_at == other.until_at
        && one.tradable == other.tradable && one.@sealed == other.@sealed && one.charging == other.charging;
}
