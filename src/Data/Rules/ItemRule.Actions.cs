namespace Orvane;

// What can be done with an item.
public static partial class ItemRule
{
    public enum ITEMFILTER { ALL, NO_DECOMPOSE, NO_SELL }

    // Not built yet: promoting, and the filters of the bag's screens.
    public static bool CanPromoteItem(TItem item) => false;

    public static List<TItem> SelectItemFilter(
        IEnumerable<TItem> items, uint categoryOption, uint gradeOption, ITEMFILTER eFilter, bool bTradable) => [];
}
