/*
 * Picks and orders owned items for list screens, using the kind tests and category bits of this
 * class. SelectItemFilter works with bit masks of grades and categories, FilterCategory with a
 * single category number, and both return new lists that keep the source order. ItemSort is a
 * comparison for a sort to call, and it changes nothing.
 */
using static Orvane.Constants;

namespace Orvane;

// Filtering and sorting lists of items.
public static partial class ItemRule
{
    /// <summary>
    /// Grades 0 to 5 map to bits 1 to 32. A grade outside that range gets no bit, so
    /// SelectItemFilter drops the item whatever the mask is.
    /// </summary>
    const int HighestFilteredGrade = 5;

    public enum ITEMFILTER { ALL, NO_DECOMPOSE, NO_SELL }

    /// <summary>The one bit under which the grade filters show the item.</summary>
    public static uint GetItemGrade(TItem? item) =>
        GetGrade(item) is >= 0 and <= HighestFilteredGrade and var grade ? 1u << grade : 0;

    /// <param name="bTradable">Whether items that can be traded pass too.</param>
    public static List<TItem> SelectItemFilter(
        IPlayerState? player, IEnumerable<TItem?> items, uint categoryOption, uint gradeOption,
        ITEMFILTER eFilter, bool bTradable)
    {
        // OfType drops the null entries, so Passes only sees real items.
        return [.. items.OfType<TItem>().Where(Passes)];

        // The filter mode decides how categoryOption is read: as coarse bits for NO_DECOMPOSE, as
        // fine bits for NO_SELL, and not at all for ALL. A caller must build the mask from the
        // matching set of constants.
        bool Passes(TItem item) => item.GetData() is { } data && (GetItemGrade(item) & gradeOption) != 0
            && (bTradable || !item.tradable) && eFilter switch
            {
                ITEMFILTER.NO_DECOMPOSE => (GetItemCategory(data) & categoryOption) != 0 && IsDecomposable(player, item),
                ITEMFILTER.NO_SELL => (GetItemDetailCategory(data) & categoryOption) != 0 && IsSellable(player, item),
                _ => true,
            };
    }

    /// <param name="isSpawned">Whether a pet is out.</param>
    public static List<TItem> FilterCategory(IEnumerable<TItem> items, int category, Func<TItem, bool> isSpawned) =>
    [
        .. items.Where(item => item.GetData() is { } data && category switch
        {
            FilterCategoryType.WEAPON => IsWeapon(data),
            FilterCategoryType.ARMOR_ACCESSORY => IsArmor(data) || IsAccessory(data),
            FilterCategoryType.ARMOR => IsArmor(data),
            FilterCategoryType.ACCESSORY => IsAccessory(data),
            FilterCategoryType.CONSUMABLE => IsConsumable(data),
            FilterCategoryType.BAG_OTHER => IsBagOthers(data),
            FilterCategoryType.PET => IsPet(data),
            FilterCategoryType.EXTERIOR => IsAvatarItem(data),
            FilterCategoryType.PET_SPAWNED => IsPet(data) && isSpawned(item),
            FilterCategoryType.PET_NOT_SPAWNED => IsPet(data) && !isSpawned(item),
            _ => false,
        }),
    ];

    /// <summary>Compares by a <see cref="SortType"/>. An item without a record comes first.</summary>
    public static int ItemSort(TItem a, TItem b, int sort, bool isPet)
    {
        if (sort == SortType.SEQUENCE)
            return a.id.CompareTo(b.id);

        // Both keys are sorted upward, and ties fall to the record id.
        int order = KeyOf(a).CompareTo(KeyOf(b));
        if (order == 0)
            order = a.data_id.CompareTo(b.data_id);
        // With the same key and record the operands are swapped, so the larger stack comes first:
        // 5 before 3.
        return order != 0 ? order : b.count.CompareTo(a.count);

        // NAME compares just the first character, and an empty name gives 0.
        int KeyOf(TItem item) => item.GetData() is not { } data ? int.MinValue : sort switch
        {
            SortType.GRADE or SortType.GRADE_DESC => GetGrade(data),
            SortType.GRADE_ASC => -GetGrade(data),
            SortType.NAME => data.name.FirstOrDefault(),
            SortType.TYPE => isPet ? (int)data.petType : (int)data.type,
            _ => 0,
        };
    }
}
