/*
 * Keeps the HUD's quick slots up to date by comparing values instead of following events.
 * OnLateFrame has ContentOf turn each slot into a CellContent and calls Draw where it differs from
 * the entry in drawn; the cool-down is handled apart from that. Refresh in the other half of the
 * class empties drawn, which forces all cells to be drawn again. ContentOf does more than read: it
 * also empties a slot whose item is no longer in the bag.
 */
namespace Orvane;

// Every frame works out what each cell has to show. Only a cell for which that has changed is drawn again.
public sealed partial class Panel_Items_QuickSlots
{
    /// <summary>A cool-down as short as this would only flicker.</summary>
    const float LongestUnshownCoolDown = 0.2f;

    const float EmptyAlpha = 0.6f;

    /// <summary>
    /// Null means not drawn yet and differs from the default content of an empty slot, so after a
    /// Refresh empty slots are drawn once too.
    /// </summary>
    readonly CellContent?[] drawn = new CellContent?[QuickSlot.PerPage];

    protected override void OnLateFrame()
    {
        if (MyPlayer.Get() is not { } player || MyPlayerUnit.Get() is not { } unit || Slots == null)
            return;

        for (int position = 0; position < cells.Count; position++)
        {
            var cell = cells[position];
            cell.index = Page * QuickSlot.PerPage + position;
            var content = ContentOf(cell.index, player, unit);
            // The record compares Count and IsDisabled along with Thing, so a stack that goes from
            // 5 to 4 is redrawn although it is the same item.
            if (content != drawn[position])
                Draw(cell, content);
            drawn[position] = content;

            // The remaining time changes all the while. As part of the content it would cause a
            // full redraw every frame, so it only updates the thumb.
            if (CoolDownOf(content, player, unit) is { IsCooling: true, TotalSec: > LongestUnshownCoolDown } cool)
                cell.thumb.UpdateCoolWaiting(cool.TotalSec, cool.CurrentSec);
            else
                cell.thumb.HideCoolWaiting();
        }
    }

    static CellContent ContentOf(int index, MyPlayer player, MyPlayerUnit unit)
    {
        if (GetByIndex(index) is not { } slot)
            return default;
        bool isAimingAnother = IsAimingOtherThan(slot);

        if (slot.item_id != 0)
        {
            if (player.GetBagItem(ItemIDs.GAME_BAG, slot.item_id) is { } item)
                return new(item, item.count, isAimingAnother);

            // The item is gone, so its slot is given up, but only once the bag is loaded; until
            // then the cell just looks empty.
            if (HasBag(player))
                player.SetQuickSlot(index, null);
        }
        else if (player.GetSkillByDataID(slot.skill_data_id) is { Data: not null } skill)
        {
            // The slot is also greyed while the skill is being cast or its list of targets is
            // open.
            return new(skill, skill.Count(refresh: true), isAimingAnother || !IsReady(slot.skill_data_id, unit));
        }
        else if (slot.pet_id > 0 && player.GetMyPet(slot.pet_id) is { } pet)
        {
            // The 1 or 0 is there so that calling or dismissing the pet changes the content and
            // redraws the cell.
            return new(pet, pet.IsSpawned ? 1 : 0, isAimingAnother);
        }
        return default;
    }

    /// <summary>
    /// The cool-down is left out of the check because the cell shows it by its own clock.
    /// </summary>
    static bool IsReady(int skillID, MyPlayerUnit unit) =>
        !unit.IsSkillCasting(skillID) && unit.CheckSkillAvailable(skillID, withCoolCheck: false, verbose: false)
        && !Popup_AllySelector.GetOpened(skillID) && !Popup_EnemySelector.GetOpened(skillID);

    /// <summary>
    /// For a skill, the cool-down that ends later wins: own until 5000 and global until 6000 shows
    /// the global one, and a tie shows its own. A skill that has no cool-down data of its own shows
    /// none, even while the global one runs.
    /// </summary>
    static CoolTimeData? CoolDownOf(CellContent content, MyPlayer player, MyPlayerUnit unit) => content.Thing switch
    {
        TItem item when item.GetData() is { } data => player.GetItemCoolTime(data),
        PlayerSkillData skill when skill.CoolTime(refresh: false) is { } own =>
            unit.GetGlobalCooltime().CoolUntilAt_Long > own.CoolUntilAt_Long ? unit.GetGlobalCooltime() : own,
        MyPet pet => pet.CoolTime,
        _ => null,
    };

    static void Draw(Panel_Items_Cell_2 cell, CellContent content)
    {
        var options = new ItemCellOptions { Disable = content.IsDisabled, Flag = Thumb.FlagType.QUICK_SLOT };
        // The cell can draw skills and items only, so a pet is turned into an item record first.
        // An empty slot passes null and is drawn paler.
        if (content.Thing is PlayerSkillData skill)
            cell.RefreshSkill(skill, options);
        else
            cell.Refresh(content.Thing is MyPet pet ? ToNetwork.GetFakeTItem(pet) : content.Thing as TItem, options);
        cell.thumb.SetAlpha(content.Thing == null ? EmptyAlpha : 1);
    }

    /// <param name="Thing">An item, a skill, a pet or nothing.</param>
    /// <param name="Count">Of the stack, of the skill's charges, or 1 for a pet that is out.</param>
    readonly record struct CellContent(object? Thing, int Count, bool IsDisabled);
}
