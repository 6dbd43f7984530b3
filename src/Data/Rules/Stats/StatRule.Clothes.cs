namespace Orvane;

// Clothes to compare: what is worn, with one item swapped in.
public static partial class StatRule
{
    public static TItem? GetWeapon(TUnitClothes? clothes) => clothes?.equip_slot?.weapon;

    /// <summary>Puts equipment into the slot of its type; of a full pair it replaces the weaker.</summary>
    public static void SetTUnitClothes(TUnitClothes clothes, TItem item, EquipRule.Comparer compare)
    {
        if (item.GetData() is { } kind && ItemRule.IsEquipment(kind))
            EquipRule.SlotFor(clothes, kind.type, compare)?.Set(clothes, item);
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
