using static Orvane.Formats.ResourceItemType;

namespace Orvane;

/// <summary>The products that are being tried on, one for each type of item, and the clothes that they make.</summary>
public sealed class FittingBasket
{
    readonly Dictionary<ResourceItemType, ShopItemData> tried = [];

    public bool IsEmpty => tried.Count == 0;

    /// <summary>The colour of equipment is taken too, though no figure shows it.</summary>
    public static bool Takes(ShopItemData entry) => entry.resShopItem.mainItem?.type
        is AVATAR_WEAPON or AVATAR_SHIELD or AVATAR_SHIRT or AVATAR_FACE_DECORATION or AVATAR_HAT or AVATAR_CAPE
        or HAIR or HEAD or COLOR_HAIR or COLOR_EQUIP;

    public bool Holds(ShopItemData? entry) => entry != null && tried.Values.Any(held => held.id == entry.id);

    /// <returns>The entry that was replaced.</returns>
    public ShopItemData? Put(ShopItemData entry)
    {
        var slot = entry.resShopItem.mainItem!.type;
        var replaced = Remove(slot);
        tried[slot] = entry;
        return replaced;
    }

    public ShopItemData? Remove(ResourceItemType slot) => tried.Remove(slot, out var entry) ? entry : null;

    public void Clear() => tried.Clear();

    /// <summary>An item that exists only to be shown.</summary>
    public TItem? ItemOf(ResourceItemType slot) => tried.GetValueOrDefault(slot)?.resShopItem.mainItem is { } item
        ? new() { data_id = item.id, color = item.hexColor.ToUInt() }
        : null;

    /// <summary>New clothes: the player's own look without its costumes, and over it what is tried.</summary>
    public TUnitClothes Dress(TUnitClothes? own, bool withEquipment)
    {
        var worn = withEquipment ? own?.equip_slot : null;
        var clothes = new TUnitClothes
        {
            head = ItemOf(HEAD) ?? Copy(own?.head),
            hair = ItemOf(HAIR) ?? Copy(own?.hair),
            hair_color_item_id = own?.hair_color_item_id ?? 0,
            equip_slot = new()
            {
                hat = Copy(worn?.hat),
                weapon = Copy(worn?.weapon),
                shield = Copy(worn?.shield),
                shirt = Copy(worn?.shirt),
                shoes = Copy(worn?.shoes),
                face_decoration = Copy(worn?.face_decoration),
                cape = Copy(worn?.cape),
            },
            avatar_slot = new()
            {
                hat = ItemOf(AVATAR_HAT),
                weapon = ItemOf(AVATAR_WEAPON),
                shield = ItemOf(AVATAR_SHIELD),
                shirt = ItemOf(AVATAR_SHIRT),
                face_decoration = ItemOf(AVATAR_FACE_DECORATION),
                cape = ItemOf(AVATAR_CAPE),
            },
        };
        if (ItemOf(COLOR_HAIR) is { } dye && clothes.hair is { } hair)
        {
            hair.color = dye.color;
            clothes.hair_color_item_id = dye.data_id;
        }
        return clothes;
    }

    static TItem? Copy(TItem? item) => item.GetData() == null ? null : new() { data_id = item!.data_id, color = item.color };
}
