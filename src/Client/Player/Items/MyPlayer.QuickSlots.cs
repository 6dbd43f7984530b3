namespace Orvane;

// The two pages of quick slots, each of which holds an item, a pet or a skill. No change waits for a reply.
public sealed partial class MyPlayer
{
    const int SlotsPerPage = QuickSlot.PerPage;
    const int Pages = QuickSlot.Pages;

    /// <summary>Those whose last change the server has not confirmed.</summary>
    readonly HashSet<int> unconfirmedSlots = [];

    List<TQuickSlot> QuickSlots => gs_tplayer?.quick_slot?.quick?.slots ?? [];

    /// <summary>Positions 0 to 9 are on the page that is shown, 10 to 19 on the other.</summary>
    public int GetQuickSlotIndex(int i) =>
        ((Panel_Items_QuickSlots.Get()?.Page ?? 0) + i / SlotsPerPage) % Pages * SlotsPerPage + i % SlotsPerPage;

    public bool IsItemInQuickSlot(long itemID) => QuickSlots.FindBy(itemID, static slot => slot.item_id) != null;

    public bool IsSkillInQuickSlot(long skillID) => QuickSlots.FindBy(skillID, static slot => slot.skill_data_id) != null;

    public bool IsPetInQuickSlot(long petID) => QuickSlots.FindBy(petID, static slot => slot.pet_id) != null;

    /// <summary>The panel stores and sends it. An item has to be in the bag, and of a kind that may go there.</summary>
    public void SetQuickSlot(int index, TQuickSlot? slot)
    {
        slot ??= new();
        if (slot.item_id > 0
            && GetBagItem(ItemIDs.GAME_BAG, slot.item_id).GetData()?.ContainsTag(ResourceTag.CAN_NOT_SET_QUICKSLOT) != false)
            return;
        Panel_Items_QuickSlots.Get()?.SetQuickSlotItem(index, slot);
        Publish(GameEventType.MY_QUICKSLOTS_UPDATED);
    }

    /// <summary>Takes the first empty slot, on whichever page.</summary>
    public void AddQuickSlot(TQuickSlot slot)
    {
        if (QuickSlots.FindIndex(QuickSlot.IsEmpty) is >= 0 and var index)
            SetQuickSlot(index, slot);
    }

    /// <summary>Empties the slots whose item, pet or skill is gone.</summary>
    public void CheckAllQuickSlots() => EmptyQuickSlots((slot, _) =>
        (slot.item_id > 0 && GetBagCapacity(ItemIDs.GAME_BAG) > 0 && !HasBagItem(ItemIDs.GAME_BAG, slot.item_id))
        || (slot.pet_id > 0 && GetMyPet(slot.pet_id) == null)
        || (slot.skill_data_id > 0 && ResourceSkill.Get(slot.skill_data_id) == null));

    public void ClearQuickSlot(int page, bool clearAll)
    {
        EmptyQuickSlots((_, index) => clearAll || index / SlotsPerPage == page);
        Publish(GameEventType.MY_QUICKSLOTS_UPDATED);
    }

    /// <summary>Puts it in place, and tells the server.</summary>
    public void StoreQuickSlot(int index, TQuickSlot slot)
    {
        QuickSlots[index] = slot;
        unconfirmedSlots.Add(index);
        Send(new SetQuickSlot { index = index, quickSlot = slot });
    }

    /// <summary>Repeats what the server may have missed. All else is as it says: the player may have been on another device.</summary>
    void RestoreQuickSlots(List<TQuickSlot> wanted)
    {
        int count = Math.Min(QuickSlots.Count, wanted.Count);
        foreach (int index in unconfirmedSlots.Where(index => index < count).ToList())
            StoreQuickSlot(index, wanted[index]);
    }

    void EmptyQuickSlots(Func<TQuickSlot, int, bool> isDue)
    {
        var slots = QuickSlots;
        for (int index = 0; index < slots.Count; index++)
        {
            if (isDue(slots[index], index))
                StoreQuickSlot(index, new());
        }
    }

    [OnPacket]
    void HandlePacket_SetQuickSlot(SetQuickSlot update)
    {
        unconfirmedSlots.Remove(update.index);
        QuickSlots.SetSafe(update.index, update.quickSlot ?? new());
        Publish(GameEventType.MY_QUICKSLOTS_UPDATED);
    }
}
