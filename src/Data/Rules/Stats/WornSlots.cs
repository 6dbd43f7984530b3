namespace Orvane;

/// <summary>The slots of equipment and costume as lists, in the order of their numbers.</summary>
public static class WornSlots
{
    extension(TEquipSlots on)
    {
        public TItem?[] Items =>
        [
            on.hat, on.weapon, on.shield, on.shirt, on.shoes, on.necklace, on.face_decoration, on.cape, on.ring1, on.ring2,
            on.couple_ring, on.sub1, on.sub2, on.clan_sub1, on.zodiac_sub,
        ];

        /// <summary>New slots that share the items.</summary>
        public TEquipSlots Copy() => new()
        {
            hat = on.hat, weapon = on.weapon, shield = on.shield, shirt = on.shirt, shoes = on.shoes, necklace = on.necklace,
            face_decoration = on.face_decoration, cape = on.cape, ring1 = on.ring1, ring2 = on.ring2,
            couple_ring = on.couple_ring, sub1 = on.sub1, sub2 = on.sub2, clan_sub1 = on.clan_sub1, zodiac_sub = on.zodiac_sub,
        };
    }

    extension(TAvatarSlots on)
    {
        public TItem?[] Items => [on.hat, on.weapon, on.shield, on.shirt, on.face_decoration, on.cape];

        /// <summary>New slots that share the items.</summary>
        public TAvatarSlots Copy() => new()
        {
            hat = on.hat, weapon = on.weapon, shield = on.shield, shirt = on.shirt, face_decoration = on.face_decoration,
            cape = on.cape,
        };
    }

    /// <summary>Whether the item is worn, as equipment or as costume.</summary>
    public static bool Wears(this IPlayerState player, TItem item) => item.id != 0 && player.Record.clothes is { } clothes
        && (Holds(clothes.equip_slot?.Items, item.id) || Holds(clothes.avatar_slot?.Items, item.id));

    static bool Holds(TItem?[]? slots, long itemID) => slots != null && Array.Exists(slots, worn => worn?.id == itemID);
}
