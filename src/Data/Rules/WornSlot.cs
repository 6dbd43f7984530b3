using static Orvane.Formats.ResourceItemType;

namespace Orvane;

/// <summary>A place in a character's clothes that holds one piece of equipment or one costume.</summary>
public sealed class WornSlot
{
    /// <summary>The fifteen slots of equipment, in the order by which screens and settings number them.</summary>
    public static readonly WornSlot[] Equipment =
    [
        ForEquipment(HAT, on => on.hat, (on, item) => on.hat = item),
        ForEquipment(WEAPON, on => on.weapon, (on, item) => on.weapon = item),
        ForEquipment(SHIELD, on => on.shield, (on, item) => on.shield = item),
        ForEquipment(SHIRT, on => on.shirt, (on, item) => on.shirt = item),
        ForEquipment(SHOES, on => on.shoes, (on, item) => on.shoes = item),
        ForEquipment(NECKLACE, on => on.necklace, (on, item) => on.necklace = item),
        ForEquipment(FACE_DECORATION, on => on.face_decoration, (on, item) => on.face_decoration = item),
        ForEquipment(CAPE, on => on.cape, (on, item) => on.cape = item),
        ForEquipment(RING, on => on.ring1, (on, item) => on.ring1 = item),
        ForEquipment(RING, on => on.ring2, (on, item) => on.ring2 = item),
        ForEquipment(COUPLE_RING, on => on.couple_ring, (on, item) => on.couple_ring = item),
        ForEquipment(SUB_ACC, on => on.sub1, (on, item) => on.sub1 = item),
        ForEquipment(SUB_ACC, on => on.sub2, (on, item) => on.sub2 = item),
        ForEquipment(CLAN_SUB_ACC, on => on.clan_sub1, (on, item) => on.clan_sub1 = item),
        ForEquipment(ZODIAC_SUB_ACC, on => on.zodiac_sub, (on, item) => on.zodiac_sub = item),
    ];

    /// <summary>The six slots of costumes, in the order of their bonuses.</summary>
    public static readonly WornSlot[] Costumes =
    [
        ForCostume(AVATAR_HAT, HAT, on => on.hat, (on, item) => on.hat = item),
        ForCostume(AVATAR_WEAPON, WEAPON, on => on.weapon, (on, item) => on.weapon = item),
        ForCostume(AVATAR_SHIELD, SHIELD, on => on.shield, (on, item) => on.shield = item),
        ForCostume(AVATAR_SHIRT, SHIRT, on => on.shirt, (on, item) => on.shirt = item),
        ForCostume(AVATAR_FACE_DECORATION, FACE_DECORATION, on => on.face_decoration, (on, item) => on.face_decoration = item),
        ForCostume(AVATAR_CAPE, CAPE, on => on.cape, (on, item) => on.cape = item),
    ];

    public static readonly WornSlot[] All = [.. Equipment, .. Costumes];

    static readonly Dictionary<ResourceItemType, WornSlot[]> ByType =
        All.GroupBy(slot => slot.Type).ToDictionary(slots => slots.Key, slots => slots.ToArray());

    readonly Func<TUnitClothes, TItem?> get;
    readonly Action<TUnitClothes, TItem?> set;

    WornSlot(ResourceItemType type, Func<TUnitClothes, TItem?> get, Action<TUnitClothes, TItem?> set)
    {
        Type = type;
        this.get = get;
        this.set = set;
    }

    /// <summary>The type of item that goes here.</summary>
    public ResourceItemType Type { get; }

    /// <summary>For a costume's slot, the slot of the equipment that it is worn over.</summary>
    public WornSlot? Covers { get; private init; }

    /// <summary>Two for rings and charms, and none for what is not worn.</summary>
    public static WornSlot[] Of(ResourceItemType type) => ByType.GetValueOrDefault(type, []);

    /// <summary>The one among the slots that holds the item of that id.</summary>
    public static WornSlot? Holding(WornSlot[] slots, TUnitClothes? clothes, long itemID)
    {
        foreach (var slot in slots)
        {
            if (itemID != 0 && slot.Get(clothes)?.id == itemID)
                return slot;
        }
        return null;
    }

    public TItem? Get(TUnitClothes? clothes) => clothes == null ? null : get(clothes);

    public void Set(TUnitClothes clothes, TItem? item) => set(clothes, item);

    static WornSlot ForEquipment(ResourceItemType type, Func<TEquipSlots, TItem?> get, Action<TEquipSlots, TItem?> set) =>
        new(
            type,
            clothes => clothes.equip_slot is { } on ? get(on) : null,
            (clothes, item) => set(clothes.equip_slot ??= new(), item));

    static WornSlot ForCostume(
        ResourceItemType type, ResourceItemType covered, Func<TAvatarSlots, TItem?> get, Action<TAvatarSlots, TItem?> set) =>
        new(
            type,
            clothes => clothes.avatar_slot is { } on ? get(on) : null,
            (clothes, item) => set(clothes.avatar_slot ??= new(), item))
        {
            Covers = Array.Find(Equipment, slot => slot.Type == covered),
        };
}
