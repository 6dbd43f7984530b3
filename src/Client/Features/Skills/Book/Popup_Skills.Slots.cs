/*
 * Runs the mode in which the player gives the selected skill a quick slot. OnClickSetSlot turns it
 * on and off through SetSlotActive, and OnSlotChange ends it once a slot has been filled.
 */
namespace Orvane;

// Putting the selected skill into a quick slot. Every change is saved at once.
public sealed partial class Popup_Skills
{
    public readonly Button btSetSlot = null!;

    readonly SceneObject slotButtons = null!;
    readonly Panel_Edit_QuickSlots quickSlots = null!;

    bool _quickSlotActive;

    /// <summary>The player is to choose the slot for a skill.</summary>
    public bool IsChoosingSlot => _quickSlotActive;

    public UIRect rtSlots => quickSlots.Rect;

    public void SetSlotActive(bool isOn)
    {
        _quickSlotActive = isOn;
        quickSlots.SetTarget(isOn ? ToNetwork.GetTQuickSlot(gs_skillDataID, 0) : null, setType: false);
        quickSlots.SetSlotActive(isOn);
        btSetSlot.Text = (isOn ? "Cancel" : "Popup_Skills_SetSlot").L();
        Shell.DispatchEvent(GameEventType.SET_SKILL_QUICKSLOT);
    }

    public void OnClickSetSlot()
    {
        Shell.HideAllPopupByType<Popup_Skills_Preview>();
        // ToggleDetailInfo does nothing while a slot is being chosen, so the description has to be
        // collapsed before the mode is switched on.
        if (gs_isExpand)
            ToggleDetailInfo();
        SetSlotActive(!_quickSlotActive);
        if (_quickSlotActive)
            Shell.DispatchEvent(GameEventType.SKILLS_POPUP_REGISTER);
    }

    public void OnSlotChange(int index, TQuickSlot tslot)
    {
        quickSlots.Save();
        // An emptied slot is saved too, but the mode stays on, as the skill has still to be
        // placed.
        if (tslot.IsEmpty())
            return;
        OnClickSetSlot();
        Shell.DispatchEvent(GameEventType.SKILLS_POPUP_REGISTERED);
    }

    public void OnClickQuickSlot()
    {
        PlayClick();
        Shell.ShowPopup<Popup_QuickSlot>().SetSkill(gs_skillDataID);
    }

    [OnEvent(GameEventType.MY_QUICKSLOTS_UPDATED)]
    void RefreshSlots() => quickSlots.Refresh();
}
