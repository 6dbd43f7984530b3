namespace Orvane;

/// <summary>Copies slots and searches them, by the table in <see cref="WornSlot"/>.</summary>
public static class WornSlotExtensions
{
    /// <summary>New slots that share the items.</summary>
    public static TEquipSlots Copy(this TEquipSlots on) => Copy(WornSlot.Equipment, new() { equip_slot = on }).equip_slot!;

    /// <inheritdoc cref="Copy(TEquipSlots)"/>
    public static TAvatarSlots Copy(this TAvatarSlots on) => Copy(WornSlot.Costumes, new() { avatar_slot = on }).avatar_slot!;

    /// <summary>Whether the item is worn, as equipment or as costume.</summary>
    public static bool Wears(this IPlayerState player, TItem item) =>
        WornSlot.Holding(WornSlot.All, player.Record.clothes, item.id) != null;

    static TUnitClothes Copy(WornSlot[] slots, TUnitClothes origin)
    {
        var copy = new TUnitClothes();
        foreach (var slot in slots)
            slot.Set(copy, slot.Get(origin));
        return copy;
    }
}
