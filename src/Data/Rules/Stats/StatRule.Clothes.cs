namespace Orvane;

// Clothes to compare: what is worn, with one item swapped in.
public static partial class StatRule
{
    public static TItem? GetWeapon(TUnitClothes? clothes) => clothes?.equip_slot?.weapon;

    /// <summary>Puts equipment into the slot of its type; of a full pair it replaces the weaker.</summary>
    /// <param name="compare">Below 1 when the first item is not the stronger; null when that cannot be told.</param>
    public static void SetTUnitClothes(TUnitClothes clothes, TItem item, Func<TItem, TItem, int?> compare)
    {
        var on = clothes.equip_slot ??= new();
        switch (item.GetData()?.type)
        {
            case ResourceItemType.HAT: on.hat = item; break;
            case ResourceItemType.WEAPON: on.weapon = item; break;
            case ResourceItemType.SHIELD: on.shield = item; break;
            case ResourceItemType.SHIRT: on.shirt = item; break;
            case ResourceItemType.SHOES: on.shoes = item; break;
            case ResourceItemType.NECKLACE: on.necklace = item; break;
            case ResourceItemType.FACE_DECORATION: on.face_decoration = item; break;
            case ResourceItemType.CAPE: on.cape = item; break;
            case ResourceItemType.COUPLE_RING: on.couple_ring = item; break;
            case ResourceItemType.CLAN_SUB_ACC: on.clan_sub1 = item; break;
            case ResourceItemType.ZODIAC_SUB_ACC: on.zodiac_sub = item; break;
            case ResourceItemType.RING when TakesFirst(on.ring1, on.ring2): on.ring1 = item; break;
            case ResourceItemType.RING: on.ring2 = item; break;
            case ResourceItemType.SUB_ACC when TakesFirst(on.sub1, on.sub2): on.sub1 = item; break;
            case ResourceItemType.SUB_ACC: on.sub2 = item; break;
        }

        bool TakesFirst(TItem? first, TItem? second) => first == null || (second != null && compare(first, second) < 1);
    }

    /// <summary>New slots that share the items.</summary>
    public static TUnitClothes CloneTUnitClothes(TUnitClothes origin) => new()
    {
        pet = origin.pet,
        head = origin.head,
        hair = origin.hair,
        equip_slot = origin.equip_slot?.Copy() ?? new(),
        avatar_slot = origin.avatar_slot?.Copy() ?? new(),
    };

    /// <summary>Takes off everything but the costume's face decoration.</summary>
    public static void ClearTUnitClothes(TUnitClothes clothes)
    {
        clothes.pet = null;
        clothes.head = null;
        clothes.hair = null;
        clothes.equip_slot = new();
        clothes.avatar_slot = new() { face_decoration = clothes.avatar_slot?.face_decoration };
    }
}
