/*
 * Shows the player's craft slots as a row of cells built once, when the popup is created. Opening
 * it or buying a slot asks the parent craft window to update, and ShowSlots then hands each cell
 * the slot at its own index. While being filled, the cells share _firstLockedSlot: the first
 * locked one claims it through SetLocked, and later locked ones see the claim and hide.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The work table: the player's crafting slots, and one locked slot that can be rented.</summary>
public sealed class Popup_CraftTable : UIPopup
{
    public readonly SceneObject craftList = null!;

    readonly ObjectPoolManager transformSlotParent = null!;

    readonly List<Popup_CraftTable_Cell> _cells = [];
    Popup_Craft? _parent;
    TCraftSlot? _firstLockedSlot;

    public void Initialize(Popup_Craft parent)
    {
        _parent = parent;
        RequestUpdate();
        Shell.DispatchEvent(SHOW_CRAFT_TABLE);
    }

    [OnEvent(BUY_CRAFT_SLOT)]
    public void RequestUpdate() => _parent?.RequestUpdate(() =>
    {
        if (IsOpen)
            ShowSlots();
    });

    /// <summary>The slots show once the server has named them.</summary>
    public override void Refresh()
    {
        if (craftList.ActiveSelf)
            ShowSlots();
    }

    [OnEvent(MY_CRAFTS_UPDATED)]
    public void ShowSlots()
    {
        craftList.SetActive(true);
        // The claim has to be dropped before the cells are filled, or a slot from the last round
        // would keep it and hide the new locked ones.
        _firstLockedSlot = null;
        foreach (var (index, cell) in _cells.Index())
            cell.SetTSlot(MyPlayer.Get()?.gs_craftSlots.GetSafe(index));
    }

    public Popup_CraftTable_Cell? GetFirstCell() => _cells.FirstOrDefault();

    public TCraftSlot? GetLocked() => _firstLockedSlot;

    public void SetLocked(TCraftSlot? slot) => _firstLockedSlot = slot;

    protected override void OnCreated()
    {
        base.OnCreated();
        var rules = CraftRule.Settings;
        while (_cells.Count < rules.CRAFT_SLOT_DEFAULT + rules.CRAFT_SLOT_BUY + rules.CRAFT_SLOT_PREMIUM)
            _cells.Add(transformSlotParent.CloneCell().Get<Popup_CraftTable_Cell>()!.Initialize(this));
    }
}
