/*
 * Fills the middle of the tooltip for goods such as consumables, avatar items and carving
 * materials. RefreshMidPanelConsumable swaps this section in for the other two, then runs all its
 * steps for each item. The steps read the shared _titem and _resItem and decide for themselves
 * whether their row applies, so a new row needs its own condition here.
 */
namespace Orvane;

// The section of all that is neither equipment nor a pet.
public sealed partial class Panel_BagItemToolTip
{
    readonly ScrollView panelMiddleConsumable = null!;
    readonly Label txtConsumableDesc = null!, txtConsumablePrice = null!;
    readonly StatList poolCostumeRow = null!;
    readonly StatRow panelCostumeSealable = null!, panelConsumableCount = null!, panelConsumableCoolTime = null!;
    readonly GaugeRow panelMarriageCarvingDurability = null!;
    readonly Image iconGoldConsumablePrice = null!;

    void RefreshMidPanelConsumable()
    {
        ShowSection(panelMiddleConsumable);
        txtConsumableDesc.ShowUnlessEmpty(_resItem.desc);
        RefreshCostume();
        RefreshConsumableCount();
        RefreshConsumableCoolTime();
        ShowPrice(iconGoldConsumablePrice, txtConsumablePrice);
        RefreshMarriageCarving();
        panelMiddleConsumable.ScrollToTop();
    }

    void RefreshCostume()
    {
        poolCostumeRow.Clear();
        // Only avatar items have stats here; the others pass an empty list.
        var stats = ItemRule.IsAvatarItem(_resItem) ? ItemRule.GetOptions(_resItem, _titem.level, _resItem.minGrade) : [];
        poolCostumeRow.AddSection("Popup_BagItemToolTip_Avatar_Stat".L(), stats, NamingJob);
        RefreshEquipSealable(panelCostumeSealable);
    }

    /// <summary>
    /// A single piece of a kind with maxCount 100 still shows its count, while a kind with maxCount
    /// 1 does not.
    /// </summary>
    void RefreshConsumableCount() => panelConsumableCount
        .Show("Tooltip_Count".L(), NotationRule.ItemCountNotation(_titem.data_id, _titem.count))
        .SetActive(_titem.count > 0 && _resItem.maxCount > 1);

    void RefreshConsumableCoolTime()
    {
        // From groupCoolTimeID 1 upwards the group's time replaces the item's own. A group that is
        // not found gives 0, which hides the row below.
        float seconds = _resItem.groupCoolTimeID < 1
            ? _resItem.coolTime.Get(_titem.level, _resItem.minGrade)
            : ResourceManager.Get().GetGroupCoolTime(_resItem.groupCoolTimeID)?.second ?? 0;
        panelConsumableCoolTime.Show("Tooltip_CoolTime".L(), "TimeSecond_F".L(seconds.ToMoneyNum()))
            .SetActive(ItemRule.IsConsumable(_resItem) && seconds > 0);
    }

    void RefreshMarriageCarving()
    {
        int max = _resItem.maxCharging;
        // An item that is not owned counts as full. With max 10, an owned item with 4 charges
        // fills 0.4 of the gauge, and a preview fills it all.
        int current = IsOwned ? _titem.charging : max;
        panelMarriageCarvingDurability.Show(
            "Tooltip_Charge".L(), current.ToMoneyNum(), $"{max}", max > 0 ? (float)current / max : 0, warnsWhenLow: false);
        panelMarriageCarvingDurability.SetActive(_resItem.type == ResourceItemType.MARRIAGE_CARVING_MATERIAL);
    }
}
