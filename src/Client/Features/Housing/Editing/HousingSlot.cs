/*
 * Shows one saved layout in a cell, or an empty-slot text when there is none, and carries the
 * toggle by which a popup reads the choice.
 */
namespace Orvane;

/// <summary>One of the saved layouts: its name and when it was saved.</summary>
public sealed class HousingSlot : Widget
{
    readonly Toggle toggle = null!;
    readonly Button btSlotName = null!;
    readonly Label txtSlotName = null!, txtUpdatedAt = null!;
    THousingSlot? _tslot;

    public bool IsChosen { get => toggle.On; set => toggle.On = value; }

    public void Refresh(THousingSlot? slot)
    {
        _tslot = slot;
        txtSlotName.Text = slot?.name ?? "Housing_EmptySlot".L();
        txtSlotName.Ink = slot == null ? "quiet" : "text";
        txtUpdatedAt.Text = slot == null ? "" : NotationRule.DateTimeNotation(GameTimeUtility.FromSeconds(slot.updated_at));
        txtUpdatedAt.SetActive(slot != null);
    }

    /// <summary>
    /// Call after Refresh: it reads the slot stored there, and without one hides the button instead
    /// of setting a handler.
    /// </summary>
    public void SetOnClickName(Action<int> action)
    {
        btSlotName.SetActive(_tslot != null);
        if (_tslot is { } slot)
            btSlotName.Click = () => action(slot.slot_id);
    }
}
