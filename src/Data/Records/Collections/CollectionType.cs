namespace Orvane;

/// <summary>The tabs and sub tabs of the collection book. A member's number is its tab index.</summary>
public static class CollectionType
{
    public enum Category
    {
        None,
        Exploration,
        Equipment,
        Pet,
        Amber,
    }

    /// <summary>An area, equipment slot or kind of pet; the hundreds are the number of its category.</summary>
    public enum DetailCategory
    {
        None = 0,
        Stonehold = 100,
        Brackmoor = 101,
        Zodiac = 102,
        Highlands = 103,
        Barrow = 104,
        Arctic = 105,
        Weapon = 200,
        Hat = 201,
        Shield = 202,
        Shirt = 203,
        Cape = 204,
        Shoes = 205,
        Necklace = 206,
        Ring = 207,
        Sub_Acc = 208,
        Clan_Sub_Acc = 209,
        Zodiac_Sub_Acc = 210,
        Armor = 211,
        Accessory = 212,
        Equipment = 299,
        Guardian = 300,
        Transformer = 301,
        Riding = 302,
        Pet = 399,
        Amber = 400,
    }

    public static int ToIndex(this Category category) => (int)category;

    public static int ToIndex(this DetailCategory category) => (int)category;

    public static Category CategoryFromIndex(int index) => (Category)index;

    public static DetailCategory DetailCategoryFromIndex(int index) => (DetailCategory)index;

    public static bool IsEqual(this Category category, int index) => category.ToIndex() == index;

    public static bool IsEqual(this DetailCategory category, int index) => category.ToIndex() == index;
}
