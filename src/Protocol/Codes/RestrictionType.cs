/*
 * An enum numbered from 0 to 22 without a gap. A cast from int is not checked, so 23 would become
 * a value without a name instead of failing.
 */
namespace Orvane.Wire;

/// <summary>The features that a server can close.</summary>
public enum RestrictionType
{
    NONE = 0,
    ITEM_DROP = 1,
    EXCHANGE = 2,
    ITEM_UPGRADE = 3,
    ITEM_ENCHANT = 4,
    DUNGEON = 5,
    QUEST = 6,
    NPC_SCRIPT = 7,
    SHOP = 8,
    CLANS = 9,
    HOUSING = 10,
    WEDDING = 11,
    ZODIAC_BATTLE = 12,
    CASTLE_BATTLE = 13,
    LEVEL_UP_JOB = 14,
    UNKNOWN_MATERIAL_ENCHANT = 15,
    AVATAR_COMPOSE = 16,
    MAIL_BOX = 17,
    ITEM_CRAFT = 18,
    PETS = 19,
    ARENAS = 20,
    ACHIEVEMENTS = 21,
    SHOP_PRODUCTION = 22,
}
