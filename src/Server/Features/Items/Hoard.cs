namespace Orvane.Practice;

/// <summary>What gathers in the bags of a character who has played for long, for the veteran and for pictures.</summary>
public static class Hoard
{
    /// <summary>The main bag is filled up to so many items, at a level that leaves it room for more.</summary>
    public const int Size = 200, BagLevel = 8;

    const int LargestStack = 60, HighestLevel = 5;

    public static IEnumerable<ResourceItem> Costumes => ResourceManager.Get().allItems.Where(ItemRule.IsAvatarItem);

    /// <summary>A stack of each kind of goods that the bag lacks, then equipment at one level after another.</summary>
    public static List<(ResourceItem Kind, int Count, int Level)> Complete(IReadOnlyList<TItem> held)
    {
        var kinds = ResourceManager.Get().allItems
            .Where(kind => kind is { canDestroy: true, sellPrice: > 0, IsPromoted: false }
                && kind.ContainsTag(ResourceTag.BAG_ITEM))
            .OrderBy(kind => kind.id).ToList();
        var goods = kinds.Where(kind => !ItemRule.IsEquippable(kind.type) && held.All(item => item.data_id != kind.id))
            .Select(kind => (kind, Math.Min(kind.maxCount, 1 + (int)(kind.id * 7 % LargestStack)), 0));
        var equipment = Enumerable.Range(0, Size)
            .SelectMany(round => kinds.Where(ItemRule.IsEquipment).Select(kind => (kind, 1, round % HighestLevel)));
        return [.. goods.Concat(equipment).Take(Size - held.Count)];
    }
}
