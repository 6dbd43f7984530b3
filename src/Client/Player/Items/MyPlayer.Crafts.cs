/*
 * Keeps one craft slot per slot id: a load reply refills the whole list, a later packet merges its
 * slots into it, and each publishes MY_CRAFTS_UPDATED once at the end.
 */
namespace Orvane;

// The slots in which things are being made.
public sealed partial class MyPlayer
{
    readonly List<TCraftSlot> _craftSlots = [];

    public IReadOnlyList<TCraftSlot> gs_craftSlots => _craftSlots;

    public TCraftSlot? GetCraftSlot(int slotID) => _craftSlots.FindBy(slotID, static slot => slot.slot_id);

    public void RemoveCraftSlot(int slotID)
    {
        if (GetCraftSlot(slotID) is { } slot)
            _craftSlots.Remove(slot);
    }

    /// <summary>
    /// Publishes nothing itself, so that a packet with several slots raises one event.
    /// </summary>
    public void UpdateCraftSlot(TCraftSlot? slot)
    {
        if (slot != null)
            _craftSlots.ReplaceOrAdd(slot, static held => held.slot_id);
    }

    void TakeCraftSlots(ReqCraftLoad.Result reply)
    {
        _craftSlots.Refill(reply.craftSlots);
        Publish(GameEventType.MY_CRAFTS_UPDATED);
    }

    [OnPacket]
    void HandlePacket_CraftsUpdated(CraftsUpdated update)
    {
        foreach (var slot in update.crafts)
        {
            // Must be read before the update replaces the held slot. A slot not held yet, or
            // already ENDED, gives no toast, so a repeated packet stays silent.
            bool hasJustEnded =
                slot.state == CraftSlotState.ENDED && GetCraftSlot(slot.slot_id) is { state: not CraftSlotState.ENDED };
            UpdateCraftSlot(slot);
            if (hasJustEnded && ResourceManager.Get().GetCraftByID(slot.craft_id) is { } craft)
                Shell.ShowToast("Toast_Craft_Completed".L(craft.name));
        }
        Publish(GameEventType.MY_CRAFTS_UPDATED);
    }
}
