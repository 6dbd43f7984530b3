/*
 * Passes the work on to the embedded Panel_Edit_QuickSlots. A Set method wraps the thing to place
 * in a TQuickSlot with just one id filled, OnOpening activates the slots, and the update event
 * redraws them. The popup keeps no copy of the choice, so the panel holds the whole state of the
 * edit.
 */
namespace Orvane;

/// <summary>Puts one item, pet or skill into a quick slot. Nothing changes before the player saves.</summary>
public sealed class Popup_QuickSlot : UIPopup
{
    public readonly Panel_Edit_QuickSlots quickSlots = null!;
    public readonly Button btnSave = null!, btnClear = null!;

    public override PopupKind Kind => PopupKind.KeptByTutorial;

    public UIRect rtQuickslot => quickSlots.Rect;

    public void SetItem(long itemID) => quickSlots.SetTarget(new() { item_id = itemID }, setType: false);

    public void SetPet(long petID) => quickSlots.SetTarget(new() { pet_id = petID }, setType: false);

    public void SetSkill(int skillDataID) => quickSlots.SetTarget(new() { skill_data_id = skillDataID }, setType: false);

    [OnEvent(GameEventType.MY_QUICKSLOTS_UPDATED)]
    public override void Refresh() => quickSlots.Refresh();

    public void OnClickSave()
    {
        quickSlots.Save();
        OnOK();
    }

    public void OnClickClear()
    {
        PlayClick();
        // Unlike OnClickSave this does not call OnOK: the player goes on editing and still has to
        // save.
        quickSlots.ClearCurrentPage();
    }

    protected override void OnOpening() => quickSlots.SetSlotActive(true);
}
