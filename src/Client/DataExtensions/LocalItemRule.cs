/*
 * Asks the item rules on behalf of the local player. Most members read MyPlayer.State at each call
 * and put it before the caller's arguments, which selects the overload that takes a player;
 * FilterCategory passes a test for spawned pets instead.
 */
namespace Orvane;

/// <summary>The item rules, asked about the local player.</summary>
public static class LocalItemRule
{
    extension(ItemRule)
    {
        public static bool CanRepaiUpDurabilityMaterial(TItem item, ResourceItem data) =>
            ItemRule.CanRepaiUpDurabilityMaterial(MyPlayer.State, item, data);

        public static bool IsDecomposable(TItem? item) => ItemRule.IsDecomposable(MyPlayer.State, item);

        public static bool IsSellable(TItem? item) => ItemRule.IsSellable(MyPlayer.State, item);

        public static int CanPay(ResourceItem data) => ItemRule.CanPay(MyPlayer.State, data);

        public static List<TItem> SelectItemFilter(
            IEnumerable<TItem?> items, uint categoryOption, uint gradeOption, ItemRule.ITEMFILTER eFilter, bool bTradable) =>
            ItemRule.SelectItemFilter(MyPlayer.State, items, categoryOption, gradeOption, eFilter, bTradable);

        // The test looks the pet up by id when the rule calls it. With no player or no such pet
        // the comparison is null == true, so the pet counts as not spawned.
        public static List<TItem> FilterCategory(IEnumerable<TItem> items, int category) =>
            ItemRule.FilterCategory(items, category, pet => MyPlayer.Get()?.GetMyPet(pet.id)?.TPet.is_spawned == true);
    }
}
