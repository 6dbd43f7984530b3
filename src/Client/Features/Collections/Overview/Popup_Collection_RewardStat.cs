/*
 * Sets each stat's total on a page against the part already gained. SetTabInfo only stores the
 * indexes, so it has to come before the Refresh that is to use them.
 */
using static Orvane.CollectionType;

namespace Orvane;

/// <summary>All bonuses that a page of the book has to give, beside those that the player has gained.</summary>
public sealed class Popup_Collection_RewardStat : UIPopup
{
    readonly UITableView rows = null!;
    int iTabIndex, iSubtabIndex;

    public Popup_Collection_RewardStat SetTabInfo(int iTabIndex, int iSubtabIndex)
    {
        this.iTabIndex = iTabIndex;
        this.iSubtabIndex = iSubtabIndex;
        return this;
    }

    public override void Refresh()
    {
        var category = CategoryFromIndex(iTabIndex);
        if (category == Category.None)
        {
            Hide();
            return;
        }
        // Equipment and pets are summed as a whole, whatever the subtab.
        var detail = category is Category.Equipment or Category.Pet ? DetailCategory.None : DetailCategoryFromIndex(iSubtabIndex);
        // Collections without a record stay out of the total too.
        var held = LocalCollections.Of(category, detail).FindAll(static data => LocalCollections.RecordOf(data.id) != null);
        var gained = CollectionRule.SumRewards(held.Where(LocalCollections.IsGained)).Entries().ToDictionary();
        // A stat with nothing gained is missing from the dictionary and reads as 0.
        rows.Show(CollectionRule.SumRewards(held).InDisplayOrder(), (total, row) =>
            row.Get<Popup_Collection_RewardStat_Cell>()!.Initialize(total.Stat, total.Sum, gained.GetValueOrDefault(total.Stat)));
    }
}
