namespace Orvane;

// Prices, and the ways in which items are filtered, sorted and stored.
public static partial class Constants
{
    /// <summary>The currency of a price.</summary>
    public static class PriceType
    {
        public const int COIN = 0;
        public const int RUBY = 1;
        public const int CLAN_POINT = 3;
        public const int FRIENDSHIP_POINT = 4;
    }

    /// <summary>The choices of an item filter.</summary>
    public static class FilterCategoryType
    {
        public const int WEAPON = 0;
        public const int ARMOR_ACCESSORY = 1;
        public const int CONSUMABLE = 2;
        public const int BAG_OTHER = 3;
        public const int PET = 4;
        public const int EXTERIOR = 5;
        public const int PET_NOT_SPAWNED = 20;
        public const int PET_SPAWNED = 21;
        public const int ARMOR = 22;
        public const int ACCESSORY = 23;
    }

    /// <summary>The broad kinds of items, one bit each.</summary>
    public static class ItemCategory
    {
        public const uint UNKNOWN = 0;
        public const uint WEAPON = 1;
        public const uint ARMOR = 2;
        public const uint ACCESSORY = 4;
        public const uint CONSUMABLE = 8;
        public const uint BAG_OTHER = 16;
        public const uint PET = 32;
        public const uint EXTERIOR = 256;
    }

    /// <summary>The finer kinds of items, one bit each.</summary>
    public static class ItemDetailCategory
    {
        public const uint UNKNOWN = 0;
        public const uint WEAPON = 1;
        public const uint HAT = 2;
        public const uint SHIELD = 4;
        public const uint SHIRT = 8;
        public const uint CAPE = 16;
        public const uint SHOES = 32;
        public const uint NECKLACE = 64;
        public const uint RING = 128;
        public const uint SUB_ACC = 256;
        public const uint MATERIAL = 512;
        public const uint POTION = 1024;
        public const uint ETC = 2048;
    }

    /// <summary>The bags that are kept away from the character.</summary>
    public static class StorageBagIDs
    {
        public const int STORAGE = 0;
        public const int CRAFT_MATERIALS = 1;
        public const int LOST_ITEMS = 2;
        public const int CLAN_STORAGE = 3;
    }

    /// <summary>The orders of lists. The clan list has its own three, which reuse the first numbers.</summary>
    public static class SortType
    {
        public const int SEQUENCE = 0;
        public const int GRADE = 1;
        public const int NAME = 2;
        public const int TYPE = 3;
        public const int HAS = 4;
        public const int PETSTEP = 5;
        public const int CLASS = 6;
        public const int ONLINE = 7;
        public const int LEVEL = 8;
        public const int POWER = 9;
        public const int CLAN_CREATE_AT = 0;
        public const int CLAN_INSTANTLY_JOINABLE = 1;
        public const int CLAN_LEVEL = 2;
        public const int GRADE_ASC = 11;
        public const int GRADE_DESC = 12;
    }
}
