/*
 * Assigns items to numbered exchange shelves and sorts the shelves into broader groups. GetCateory
 * goes by the item's type, and for the general ITEM type by its tags. The three Is methods compare
 * the resulting number with the ends of a range, so the numbering matters: a new shelf has to get
 * a number inside the range of its group.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The shelves of the players' exchange.</summary>
[Unused]
public static class ExchangeCategory
{
    /// <summary>
    /// Lies below the shelf numbers, so a null item or one without a shelf fails all three group
    /// checks.
    /// </summary>
    public const int ALL = -1;
    public const int WEAPON = 1;
    public const int HAT = 2;
    public const int SHIELD = 3;
    public const int SHIRT = 4;
    public const int SHOES = 5;
    public const int NECKLACE = 7;
    public const int RING = 8;
    public const int SUB_ACC = 9;
    public const int FOOD = 12;
    public const int POTION = 13;
    public const int PET_ITEM = 14;
    public const int UPGRADE_ITEM = 15;
    public const int ENCHANT_ITEM = 16;
    public const int RECIPE = 17;
    public const int MATERIAL = 18;
    public const int MAX = MATERIAL;

    /// <summary>The item's shelf, or <see cref="ALL"/> when it has none.</summary>
    public static int GetCateory(ResourceItem? resItem) => resItem?.type switch
    {
        ResourceItemType.WEAPON => WEAPON,
        ResourceItemType.HAT => HAT,
        ResourceItemType.SHIELD => SHIELD,
        ResourceItemType.SHIRT => SHIRT,
        ResourceItemType.SHOES => SHOES,
        ResourceItemType.NECKLACE => NECKLACE,
        ResourceItemType.RING => RING,
        ResourceItemType.SUB_ACC => SUB_ACC,
        ResourceItemType.FOOD => FOOD,
        ResourceItemType.PET_ITEM => PET_ITEM,
        ResourceItemType.ITEM when resItem.ContainsTag(ResourceTag.UPGRADE_ITEM) => UPGRADE_ITEM,
        ResourceItemType.ITEM when resItem.ContainsTag(ResourceTag.ENCHANT_ITEM) => ENCHANT_ITEM,
        ResourceItemType.ITEM when resItem.ContainsTag(ResourceTag.RECIPE) => RECIPE,
        ResourceItemType.ITEM when resItem.ContainsTag(ResourceTag.MATERIAL) => MATERIAL,
        _ => ALL,
    };

    /// <summary>
    /// Accepts 2 to 11, which takes in HAT to SUB_ACC and leaves WEAPON out.
    /// </summary>
    public static bool IsArmorOrAccesory(ResourceItem? resItem) => GetCateory(resItem) is >= HAT and < FOOD;

    public static bool IsSupply(ResourceItem? resItem) => GetCateory(resItem) is > SUB_ACC and <= PET_ITEM;

    /// <summary>
    /// Accepts 15 and above, the shelves chosen by tag. The first matching tag wins there: an item
    /// tagged as both upgrade item and material lands on 15.
    /// </summary>
    public static bool IsEtc(ResourceItem? resItem) => GetCateory(resItem) > PET_ITEM;
}
