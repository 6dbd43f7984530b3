/*
 * Sorts items into kinds through tests on their type and, for a few kinds, on the tags or main
 * category of their record. The overloads that take a type hold the rules, and the record
 * overloads pass item.type on to them, so a rule is changed in one place. GetEquipType folds the
 * tests into weapon, armor, accessory or none; GetItemCategory builds on that answer, while
 * GetItemDetailCategory switches on the type itself. Both return a single bit, which the list
 * filters compare with a mask of wanted bits. Nothing here keeps state, so calls may come in any
 * order.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

/// <summary>What kind of thing an item is, and so where it is worn, kept and listed.</summary>
public static partial class ItemRule
{
    /// <summary>
    /// A range test, so it depends on the numeric order of the enum: a member placed between HAT
    /// and ZODIAC_SUB_ACC becomes equipment here without any edit, and one placed outside does not.
    /// </summary>
    public static bool IsEquipment(ResourceItemType type) => type is >= HAT and <= ZODIAC_SUB_ACC;
    public static bool IsWeapon(ResourceItemType type) => type is WEAPON;
    public static bool IsArmor(ResourceItemType type) => type is HAT or SHIELD or SHIRT or SHOES or CAPE;
    /// <summary>
    /// Built from the two group tests, so a type added to IsALLRing or IsALLSubAcc becomes an
    /// accessory too, and GetEquipType then reports it as one.
    /// </summary>
    public static bool IsAccessory(ResourceItemType type) => type is NECKLACE || IsALLRing(type) || IsALLSubAcc(type);
    public static bool IsALLRing(ResourceItemType type) => type is RING or COUPLE_RING;
    /// <summary>
    /// Wider than IsSubAcc, which accepts SUB_ACC alone. FACE_DECORATION, for example, passes here
    /// and in IsAccessory but fails IsSubAcc.
    /// </summary>
    public static bool IsALLSubAcc(ResourceItemType type) => type is FACE_DECORATION or SUB_ACC or CLAN_SUB_ACC or ZODIAC_SUB_ACC;
    public static bool IsHat(ResourceItemType type) => type is HAT;
    public static bool IsShield(ResourceItemType type) => type is SHIELD;
    public static bool IsShirt(ResourceItemType type) => type is SHIRT;
    public static bool IsShoes(ResourceItemType type) => type is SHOES;
    public static bool IsCape(ResourceItemType type) => type is CAPE;
    public static bool IsNecklace(ResourceItemType type) => type is NECKLACE;
    public static bool IsFaceDecoration(ResourceItemType type) => type is FACE_DECORATION;
    public static bool IsRing(ResourceItemType type) => type is RING;
    public static bool IsCoupleRing(ResourceItemType type) => type is COUPLE_RING;
    public static bool IsSubAcc(ResourceItemType type) => type is SUB_ACC;
    public static bool IsClanSubAcc(ResourceItemType type) => type is CLAN_SUB_ACC;
    public static bool IsZodiacSubAcc(ResourceItemType type) => type is ZODIAC_SUB_ACC;
    /// <summary>
    /// Also a range over the enum's order. The three avatar tests below name their members instead,
    /// so a new member between AVATAR_HAT and AVATAR_CAPE would count as an avatar item but belong
    /// to none of those groups until it is added to one.
    /// </summary>
    public static bool IsAvatarItem(ResourceItemType type) => type is >= AVATAR_HAT and <= AVATAR_CAPE;
    public static bool IsArmorAvatar(ResourceItemType type) => type is AVATAR_HAT or AVATAR_SHIELD or AVATAR_SHIRT or AVATAR_CAPE;
    public static bool IsAccessoryAvatar(ResourceItemType type) => type is AVATAR_FACE_DECORATION;
    public static bool IsWeaponAvatar(ResourceItemType type) => type is AVATAR_WEAPON;
    public static bool IsEquippable(ResourceItemType type) => IsEquipment(type) || IsAvatarItem(type);
    public static bool IsPet(ResourceItemType type) => type is PET;
    public static bool IsShowTextToolTipType(ResourceItemType type) => type is COIN or RUBY or EXP or EXP_RATIO;

    /// <summary>
    /// This overload and those like it read item.type directly and so need a record. Callers that
    /// start from an owned item check GetData() first, as FilterCategory does.
    /// </summary>
    public static bool IsEquipment(ResourceItem item) => IsEquipment(item.type);
    public static bool IsWeapon(ResourceItem item) => IsWeapon(item.type);
    public static bool IsArmor(ResourceItem item) => IsArmor(item.type);
    public static bool IsAccessory(ResourceItem item) => IsAccessory(item.type);
    public static bool IsALLRing(ResourceItem item) => IsALLRing(item.type);
    public static bool IsALLSubAcc(ResourceItem item) => IsALLSubAcc(item.type);
    public static bool IsHat(ResourceItem item) => IsHat(item.type);
    public static bool IsShield(ResourceItem item) => IsShield(item.type);
    public static bool IsShirt(ResourceItem item) => IsShirt(item.type);
    public static bool IsShoes(ResourceItem item) => IsShoes(item.type);
    public static bool IsCape(ResourceItem item) => IsCape(item.type);
    public static bool IsNecklace(ResourceItem item) => IsNecklace(item.type);
    public static bool IsFaceDecoration(ResourceItem item) => IsFaceDecoration(item.type);
    public static bool IsRing(ResourceItem item) => IsRing(item.type);
    public static bool IsCoupleRing(ResourceItem item) => IsCoupleRing(item.type);
    public static bool IsSubAcc(ResourceItem item) => IsSubAcc(item.type);
    public static bool IsClanSubAcc(ResourceItem item) => IsClanSubAcc(item.type);
    public static bool IsZodiacSubAcc(ResourceItem item) => IsZodiacSubAcc(item.type);
    public static bool IsAvatarItem(ResourceItem item) => IsAvatarItem(item.type);
    /// <summary>
    /// Unlike its neighbours it accepts null: item?.type is then null, which does not match PET, so
    /// the answer is false.
    /// </summary>
    public static bool IsPet(ResourceItem? item) => item?.type is PET;
    public static bool IsPotion(ResourceItem item) => item.type is HP_POTION or MP_POTION;
    public static bool IsEatable(ResourceItem item) => IsPotion(item) || item.type is FOOD;
    public static bool IsGacha(ResourceItem item) => item.type is GACHA_PET or GACHA or GACHA_BAG_ITEM;
    public static bool IsNotConsumedUsable(ResourceItem item) => item.type is MARRIAGE_BEEPER or MARRIAGE_CARVING_MATERIAL;
    public static bool IsMaterial(ResourceItem item) => item.main == ItemCategory.Main.MATERIAL;
    /// <summary>
    /// The tag on the record decides, not the type, so being a potion or food is not enough to
    /// count as consumable.
    /// </summary>
    public static bool IsConsumable(ResourceItem item) => item.ContainsTag(ResourceTag.CONSUMABLE);
    /// <summary>
    /// Defined by exclusion: a new type lands here by itself unless it falls in the equipment range
    /// or its record carries the CONSUMABLE tag.
    /// </summary>
    public static bool IsBagOthers(ResourceItem item) => !IsEquipment(item) && !IsConsumable(item);
    /// <summary>
    /// The leftovers of the fine division, where the CONSUMABLE tag plays no part.
    /// GetItemDetailCategory does not call this but reaches ETC through its own default arm, so a
    /// change to one division has to be weighed against the other.
    /// </summary>
    public static bool IsDetailETC(ResourceItem item) => !IsEquipment(item) && !IsMaterial(item) && !IsPotion(item);

    public static bool IsTimeLimitedItem(TItem? item) =>
        item?.until_at > 0 || item.GetData()?.ContainsTag(ResourceTag.TIME_LIMITED) == true;

    /// <param name="now">In Unix seconds.</param>
    public static bool IsExpired(TItem item, double now) => item.until_at > 0 && item.until_at < now;

    /// <summary>
    /// A missing record counts as grade 0, which is itself a valid grade with its own filter bit.
    /// </summary>
    public static int GetGrade(ResourceItem? item) => item?.minGrade ?? 0;

    /// <summary>
    /// The grade comes from the item's record, so two owned items with the same record share it.
    /// </summary>
    public static int GetGrade(TItem? item) => GetGrade(item.GetData());

    /// <summary>
    /// Two bags only: whatever is not an avatar item, pets included, belongs to the game bag.
    /// </summary>
    public static int GetBagID(ResourceItem item) => IsAvatarItem(item) ? ItemIDs.AVATAR_BAG : ItemIDs.GAME_BAG;

    /// <summary>
    /// A missing record is treated as type UNKNOWN, which none of the three tests names, so the
    /// result is NONE.
    /// </summary>
    public static ItemEquipType GetEquipType(ResourceItem? item) => GetEquipType(item?.type ?? UNKNOWN);

    /// <summary>
    /// Avatar pieces give NONE, because the tests name only the real gear: AVATAR_HAT is not HAT.
    /// GetItemCategory therefore files them by their tag, as consumable or as other bag items.
    /// </summary>
    public static ItemEquipType GetEquipType(ResourceItemType type) =>
        IsWeapon(type) ? ItemEquipType.WEAPON
        : IsArmor(type) ? ItemEquipType.ARMOR
        : IsAccessory(type) ? ItemEquipType.ACCESSORY
        : ItemEquipType.NONE;

    /// <summary>The one bit under which the coarse list filters show the item.</summary>
    public static uint GetItemCategory(ResourceItem item) => GetEquipType(item) switch
    {
        ItemEquipType.WEAPON => Constants.ItemCategory.WEAPON,
        ItemEquipType.ARMOR => Constants.ItemCategory.ARMOR,
        ItemEquipType.ACCESSORY => Constants.ItemCategory.ACCESSORY,
        _ => IsConsumable(item) ? Constants.ItemCategory.CONSUMABLE : Constants.ItemCategory.BAG_OTHER,
    };

    /// <summary>The one bit under which the fine list filters show the item.</summary>
    public static uint GetItemDetailCategory(ResourceItem item) => item.type switch
    {
        WEAPON => Constants.ItemDetailCategory.WEAPON,
        HAT => Constants.ItemDetailCategory.HAT,
        SHIELD => Constants.ItemDetailCategory.SHIELD,
        SHIRT => Constants.ItemDetailCategory.SHIRT,
        CAPE => Constants.ItemDetailCategory.CAPE,
        SHOES => Constants.ItemDetailCategory.SHOES,
        NECKLACE => Constants.ItemDetailCategory.NECKLACE,
        _ when IsALLRing(item) => Constants.ItemDetailCategory.RING,
        _ when IsALLSubAcc(item) => Constants.ItemDetailCategory.SUB_ACC,
        _ when IsMaterial(item) => Constants.ItemDetailCategory.MATERIAL,
        _ when IsPotion(item) => Constants.ItemDetailCategory.POTION,
        _ => Constants.ItemDetailCategory.ETC,
    };
}
