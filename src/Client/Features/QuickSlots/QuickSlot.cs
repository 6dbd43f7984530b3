/*
 * Holds the paging numbers and the rules for comparing and copying slots: a slot names its content
 * by an item, pet or skill id, and an id below 1 counts as unset.
 */
namespace Orvane;

/// <summary>What the row and the editor both know of quick slots.</summary>
public static class QuickSlot
{
    public const int PerPage = Constants.QUICK_SLOT_COUNT;
    public const int Pages = Constants.QUICK_SLOT_PAGE_COUNT;

    /// <summary>
    /// Integer division gives the page, so the last index of one page and the first of the next
    /// differ.
    /// </summary>
    public static bool AreOnOnePage(int index, int other) => index / PerPage == other / PerPage;

    public static bool IsEmpty(this TQuickSlot slot) => slot is { item_id: < 1, pet_id: < 1, skill_data_id: < 1 };

    /// <summary>
    /// Needs a positive id on a match, so two empty slots do not count as holding the same.
    /// </summary>
    public static bool HoldsSameAs(this TQuickSlot slot, TQuickSlot other) =>
        (slot.item_id > 0 && slot.item_id == other.item_id)
        || (slot.pet_id > 0 && slot.pet_id == other.pet_id)
        || (slot.skill_data_id > 0 && slot.skill_data_id == other.skill_data_id);

    public static TQuickSlot Copy(this TQuickSlot? slot) =>
        slot == null ? new() : new() { item_id = slot.item_id, pet_id = slot.pet_id, skill_data_id = slot.skill_data_id };
}
