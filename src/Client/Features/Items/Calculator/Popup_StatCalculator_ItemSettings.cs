/*
 * Edits the level of a private copy of the given item and hands that copy to the callback on OK.
 * Initialize makes the copy, the level buttons go through SetLevel, which redraws the popup, and
 * closing without OK leaves the caller's item as it was.
 */
namespace Orvane;

/// <summary>Sets the upgrade level of a copy of an item that is tried on.</summary>
public sealed class Popup_StatCalculator_ItemSettings : UIPopup
{
    readonly Thumb thumb = null!;
    readonly Label txtLevel = null!, txtName = null!;

    TItem _clone = new();
    OnModified? _onModified;

    public delegate void OnModified(TItem edited);

    public void Initialize(TItem? titem, OnModified? callback)
    {
        // An empty slot has nothing to edit, so the popup hides itself and keeps no new callback.
        if (titem == null)
        {
            Hide();
            return;
        }
        _onModified = callback;
        // The level is changed in place later, which must not reach the item passed in.
        _clone = new()
        {
            data_id = titem.data_id,
            level = titem.level,
            option1 = titem.option1,
            option2 = titem.option2,
            option3 = titem.option3,
            option4 = titem.option4,
            special_option = titem.special_option,
        };
        Refresh();
    }

    public override void Refresh()
    {
        thumb.SetFlag(Thumb.FlagType.TOOL_TIP).RefreshItem(_clone).SetItemLevel(_clone.level, hasUpgradeDurability: true);
        txtName.Text = _clone.GetData()?.name ?? "";
        txtLevel.Text = $"{_clone.level}";
    }

    /// <summary>
    /// The level stays between 0 and UPGRADE_MAX_LEVEL; a step past either end only redraws the
    /// same level.
    /// </summary>
    public void OnLevelIncrease() => SetLevel(Math.Min(_clone.level + 1, GameData.ITEM.UPGRADE_MAX_LEVEL));

    public void OnLevelDecrease() => SetLevel(Math.Max(_clone.level - 1, 0));

    public override void OnOK()
    {
        base.OnOK();
        _onModified?.Invoke(_clone);
    }

    void SetLevel(int level)
    {
        _clone.level = level;
        Refresh();
    }
}
