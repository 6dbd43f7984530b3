/*
 * Gives names to the item ids that code refers to directly, and answers a few questions about any
 * id. The constants stand alone, except that the three bag ids are taken from NewCharacter, so
 * both places agree. Names come from NotationRule, sprites from the record that ResourceManager
 * holds, and the currency test from a fixed list written here.
 */
namespace Orvane;

/// <summary>The items that the code knows by id.</summary>
public static class ItemIDs
{
    public const int GOLD = 1;
    public const int RUBY = 2;
    public const int EXP = 3;
    public const int FRIENDSHIP_POINT = 4;
    public const int CLAN_SEAL = 6;
    public const int ENERGY_POINT = 9;
    public const int CLAN_CAPITAL = 7;
    public const int CLAN_COIN = 8;
    public const int CLAN_GOLDEN_MEDAL = 12;
    public const int CLAN_CONTRIBUTION = 13;
    public const int CLAN_EXP = 14;
    public const int SAPPHIRE = 15;
    public const int CLAN_BATTLE_TICKET = 16;
    public const int FAME_TICKET = 27;
    public const int EXP_TOKEN = 28;
    public const int ARENA_POINT = 29;
    public const int EXP_RATIO = 30;
    public const int SILVER = 31;

    public const int CRAFT_CATALYIST_INCREASE_PERCENT = 210001;
    public const int CRAFT_CATALYIST_DECREASE_TIME = 210002;
    public const int CRAFT_CATALYIST_DECREASE_GOLD = 210003;
    public const int ITEM_SEAL_PAPER_NORMAL = 400301;
    public const int ITEM_SEAL_PAPER_LEGENDARY = 400302;
    public const int ITEM_SEAL_PAPER_AVATAR = 400303;
    public const int ENCHANT_SCROLL_NORMAL = 400601;
    public const int ENCHANT_SCROLL_PREMIUM = 400602;
    public const int ENCHANT_SCROLL_SPECIAL = 400603;
    /// <summary>
    /// The one constant here typed long; assigning it to an int needs a cast.
    /// </summary>
    public const long ENCHANT_SCROLL_FIX = 400604;
    public const int PET_SUMMON_FOR_TUTORIAL = 404101;

    public const int STORAGE = 710001;
    public const int GAME_BAG = NewCharacter.GameBag;
    public const int AVATAR_BAG = NewCharacter.AvatarBag;
    public const int CABINET_BAG = NewCharacter.CabinetBag;

    public const int MEGAPHONE_ITEM = 800001;
    public const int RESPAWN_SCROLL = 800002;
    public const int TELEPORT_TICKET = 800004;
    public const int REMOTE_STORAGE_TICKET = 800005;
    public const int CRAFT_SLOT = 800006;

    public const int FREE_RAID_TICKET = 17;
    public const int RAID_TICKET = 10;
    public const int CLANRAID_TICKET = 11;
    public const int FREE_CLANRAID_TICKET = 19;
    public const int FREE_ABYSSTOWER_TICKET = 18;
    public const int ABYSSTOWER_TICKET = 800008;
    public const int FREE_DAILYDUNGEON_TICKET = 25;
    public const int DAILYDUNGEON_TICKET = 800016;
    public const int PREMIUN_DUNGEON_TICKET = 809950;

    public const int BEAUTY_HAIR_COLOR_TICKET = 800017;
    public const int BEAUTY_PREMIUM_CHANGE_TICKET = 800018;
    public const int EMPTY_HAT = 20000;
    public const int BALD_HAIR = 507;
    public const int EVENT_TOKEN = 490011;
    public const int EVENT_PRIZE = 50000401;

    /// <summary>
    /// The count goes into the notation too, so the result can differ between amounts of the same
    /// item.
    /// </summary>
    public static string GetName(long id, long count) => NotationRule.ItemNotation(id, count);

    /// <summary>
    /// Null when no record has this id, so callers must be ready to show nothing.
    /// </summary>
    public static Sprite? GetSprite(long id) => ResourceManager.Get().GetItemByID(id)?.sprite.Get();

    /// <summary>
    /// Membership goes by this list, not by a range of ids: 1 (GOLD) and 15 (SAPPHIRE) pass, while
    /// 6 (CLAN_SEAL) and 31 (SILVER) give false. A new id counts as a currency only once it is
    /// added here.
    /// </summary>
    public static bool IsCurrency(long id) =>
        id is GOLD or RUBY or EXP or FRIENDSHIP_POINT or CLAN_COIN or ENERGY_POINT or CLAN_CONTRIBUTION or CLAN_EXP or SAPPHIRE;
}
