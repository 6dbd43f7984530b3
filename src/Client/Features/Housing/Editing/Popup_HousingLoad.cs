namespace Orvane;

/// <summary>Furnishes the house from a saved layout.</summary>
public sealed class Popup_HousingLoad : HousingSlotsPopup
{
    // The server's new record of the field may come before its reply or after it; a reset shows it in the first case.
    public void OnLoadSlot()
    {
        PlayClick();
        if (ChosenSlot is > 0 and var slot)
            Panel_HousingUI.ConfirmDiscard(() => Housing.LoadSlot(slot, () => CloseAfter(Panel_HousingUI.LeaveWithoutSaving)));
    }
}
