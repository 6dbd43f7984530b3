/*
 * Offers the slots for saving or renaming, and a way out without saving. A save first puts down
 * the tile waiting at the cursor, then sends the layout, and ends the furnishing only in the
 * callback. A rename sends just the name and redraws the cells.
 */
namespace Orvane;

/// <summary>Saves the layout into a slot, names a slot, or ends the furnishing without saving.</summary>
public sealed class Popup_HousingSave : HousingSlotsPopup
{
    List<THousingSlot> shown = [];

    public override void Initialize(List<THousingSlot> slots)
    {
        shown = slots;
        base.Initialize(slots);
        cells.ForEach(cell => cell.SetOnClickName(OnEditSlotName));
    }

    public void OnSaveSlot()
    {
        PlayClick();
        if (ChosenSlot == 0 || Scene_Game.Get() is not { gs_isEditing: true } scene)
            return;
        // Comes before ParseTFieldData so that the tile is part of the layout. If it may not lie
        // there, nothing is saved and the popup closes.
        if (Terrain2D.cursor?.PutDown() == false)
        {
            Hide();
            return;
        }
        Housing.SaveSlot(ChosenSlot, scene.terrain.ParseTFieldData(), () =>
        {
            // Cleared before the furnishing ends, or OnDeactivate would keep the layout just saved
            // as a draft.
            scene.terrain.HasEdits = false;
            Shell.HideAllPopups();
            scene.gs_isEditing = false;
        });
    }

    public void OnEditSlotName(int slotID) =>
        Shell.Click(() => Popup_Input.AskForName("Popup_Input_HousingSave", name => Rename(slotID, name)));

    public void OnExitWithoutSave() =>
        Shell.Click(() => Panel_HousingUI.ConfirmDiscard(() => CloseAfter(Panel_HousingUI.LeaveWithoutSaving)));

    void Rename(int slotID, string name) => Housing.SaveSlot(slotID, name, () =>
    {
        shown.Find(slot => slot.slot_id == slotID)?.name = name;
        if (IsOpen)
            Initialize(shown);
    });
}
