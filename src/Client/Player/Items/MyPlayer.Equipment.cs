namespace Orvane;

// What the character wears. Worn items lie in their bag all the same.
public sealed partial class MyPlayer
{
    const int AvatarSlots = 6;

    readonly List<TItem> tempEquippedItems = [];

    /// <summary>The chosen bonus of each costume slot; -1 for none.</summary>
    public long[] gs_avatarOptionIDs { get; set; } = new long[AvatarSlots];

    public bool IsEquipped(long itemID)
    {
        if (itemID == 0 || gs_tplayer?.clothes?.equip_slot is not { } on)
            return false;
        ReadOnlySpan<TItem?> worn =
        [
            on.hat, on.weapon, on.shield, on.shirt, on.shoes, on.necklace, on.face_decoration, on.cape, on.ring1, on.ring2,
            on.couple_ring, on.sub1, on.sub2, on.clan_sub1, on.zodiac_sub,
        ];
        foreach (var item in worn)
        {
            if (item?.id == itemID)
                return true;
        }
        return false;
    }

    /// <summary>The bag's own entries of what is worn, in the bag's order. The list is reused; do not keep it.</summary>
    public List<TItem> GetEquippedItems()
    {
        tempEquippedItems.Clear();
        foreach (var item in GetBagItems(ItemIDs.GAME_BAG))
        {
            if (item.GetData() != null && IsEquipped(item.id))
                tempEquippedItems.Add(item);
        }
        return tempEquippedItems;
    }

    public TItem? GetEquipedAvatarItem(int slot) => gs_tplayer?.clothes?.avatar_slot is not { } on ? null : slot switch
    {
        0 => on.hat,
        1 => on.weapon,
        2 => on.shield,
        3 => on.shirt,
        4 => on.face_decoration,
        5 => on.cape,
        _ => null,
    };

    // Not built yet: the rules for wearing and comparing items, so no item is offered to be put on.
    public bool CanEquipItemGenderJobLevel(TItem item) => false;

    public TItem? GetEquippedItemLowest(ResourceItemType type) => null;

    public int? CompareEquipItems(TItem? titem_1, TItem? titem_2) => null;

    void TakeAvatarOptions(GetAvatarOptionIDs.Result reply)
    {
        var ids = Accepted(reply) ? reply.option_ids : [];
        gs_avatarOptionIDs = [.. Enumerable.Range(0, AvatarSlots).Select(slot => (long)ids.GetSafe(slot, -1))];
    }
}
