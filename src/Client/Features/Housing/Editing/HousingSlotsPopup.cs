namespace Orvane;

/// <summary>A choice among the saved layouts, of which the one saved last is chosen at first.</summary>
public abstract class HousingSlotsPopup : HousingPopup
{
    protected readonly List<HousingSlot> cells = [];

    /// <summary>From 1; 0 for none.</summary>
    protected int ChosenSlot => cells.FindIndex(static cell => cell.IsChosen) + 1;

    public virtual void Initialize(List<THousingSlot> slots)
    {
        foreach (var (index, cell) in cells.Index())
            cell.Refresh(slots.Find(slot => slot.slot_id == index + 1));
        if (ChosenSlot == 0)
            cells.GetSafe((slots.MaxBy(static slot => slot.updated_at)?.slot_id ?? 1) - 1)?.IsChosen = true;
    }
}
