/*
 * Names the numbers by which game code knows fields, sides, maps, units, character commands and
 * hits. FieldFlags and CollisionTag are bits to be combined and tested with &, and the other
 * classes hold single values to be compared. Two small methods answer questions about these
 * numbers: which castle belongs to a home town, and which commands wait for a partner.
 */
namespace Orvane;

public static partial class Constants
{
    /// <summary>The bits of a field's flags.</summary>
    public static class FieldFlags
    {
        /// <summary>
        /// Both bits can be set at once, which gives 3, so test with &amp; and not with ==.
        /// </summary>
        public const int MOVE_LOCK = 1;
        public const int INSTANT = 2;
    }

    /// <summary>Where a player died.</summary>
    public static class DeadType
    {
        public const int NONE = 0;
        public const int COMMON_DEAD = 1;
        public const int ARENA_DEAD = 2;
        public const int DAILY_DUNGEON_DEAD = 3;
        public const int CASTLE_BATTLE_DEAD = 4;
    }

    /// <summary>The side that a unit fights on.</summary>
    public static class TeamTag
    {
        /// <summary>
        /// Below zero, so a team cannot index an array without an offset.
        /// </summary>
        public const int NEUTRAL = -1;
        public const int INDIVIDUAL = 0;
        public const int PLAYER = 1;
        public const int ENEMY = 2;
        public const int RED = 3;
        public const int BLUE = 4;
    }

    /// <summary>The sides that a unit collides with, one bit each.</summary>
    public static class CollisionTag
    {
        /// <summary>
        /// Each side's bit is 1 shifted left by its TeamTag: RED is 3, and 1 &lt;&lt; 3 is 8.
        /// NEUTRAL, being -1, has no bit, so the shift must not be used for it.
        /// </summary>
        public const int NONE = 0;
        public const int INDIVIDUAL = 1;
        public const int PLAYER = 2;
        public const int ENEMY = 4;
        public const int RED = 8;
        public const int BLUE = 16;
        /// <summary>
        /// All 32 bits are set, so it matches any side's bit, even one added later.
        /// </summary>
        public const int TO_ALL = -1;
    }

    /// <summary>Tiles with a meaning of their own.</summary>
    public static class TileIDs
    {
        public const int LOCKED_TILE = 1;
    }

    /// <summary>Maps with a meaning of their own.</summary>
    public static class MapIDs
    {
        public const int HOUSING_FIELD = 101;
        public const int COLORFUL_PUMPKIN_EXCHANGE_ARDENVALE = 103;
        public const int COLORFUL_PUMPKIN_EXCHANGE_BRACKMOOR = 105;
        public const int MAP_STONEHOLDCASTLE = 1001;
        public const int MAP_BRACKMOORCASTLE = 1002;
        public const int MAP_STONEHOLDCASTLE_GATE = 1004;
        public const int MAP_BRACKMOORCASTLE_GATE = 1005;
        public const int TEMPLE_ZODIAC = 1006;
        public const int TEMPLE_ZODIAC_PVP = 1007;
        public const int MOUNTAIN_THIEF = 1008;
        public const int HEAVEN = 1009;
        public const int ARCTIC = 1010;

        /// <summary>
        /// Takes a Nation value, not a map or unit number. Any other value gives -1, which is none
        /// of the maps above, so callers must check before looking the map up.
        /// </summary>
        public static int GetCastleIDByHomeTown(int hometown) => hometown switch
        {
            Nation.ARDENVALE => MAP_STONEHOLDCASTLE,
            Nation.BRACKMOOR => MAP_BRACKMOORCASTLE,
            _ => -1,
        };
    }

    /// <summary>Unit records with a meaning of their own.</summary>
    public static class UnitIDs
    {
        public const int NOVICE = 1;
        public const int MAGICIAN = 2;
        public const int SHAMAN = 3;
        public const int WARRIOR = 4;
        public const int THIEF = 5;
        public const int GM = 102;
        /// <summary>
        /// A unit record's number. Nation has a constant of the same name, which is the one to use
        /// for a home town.
        /// </summary>
        public const int ARDENVALE = 151;
        public const int BRACKMOOR = 152;
        public const int COLORFUL_PUMPKIN_EXCHANGE_NPC = 223;
        public const int NPC_TEMPLE_ZODIAC_PVP = 366;
    }

    /// <summary>What talking to a non-player character opens.</summary>
    public static class NPCCommand
    {
        public const int NONE = 0;
        public const int CHAT = 1;
        public const int SHOP = 2;
        public const int LOST_ITEMS = 3;
        public const int REPAIR_SHOP = 4;
        public const int SELL_SHOP = 5;
        public const int INPUT = 6;
        public const int OPEN_CRAFT = 7;
        public const int STORAGE = 8;
        public const int ENTER_PREMIUM_DUNGEON = 9;
        public const int OPEN_CASH_SHOP = 10;
        public const int OPEN_UPGRADE_ZODIAC = 11;
        public const int OPEN_ARENA = 12;
        public const int SELECT_WAIT_PARTNER = 13;
        public const int SELECT_WAIT_PARTNER_WITH_SAY = 14;
        public const int OPEN_COLORFUL_PUMPKIN_EXCHANGE = 15;
        public const int WAIT_PARTNER_REPLY = 16;
        /// <summary>
        /// One more than the highest command, 16, and not a command itself. A new command takes 17
        /// and moves this to 18.
        /// </summary>
        public const int COUNT = 17;

        /// <summary>
        /// The three values are 13, 14 and 16. The exchange, 15, lies between them, so a range
        /// check would be wrong.
        /// </summary>
        public static bool isWaitPartnerType(int type) =>
            type is SELECT_WAIT_PARTNER or SELECT_WAIT_PARTNER_WITH_SAY or WAIT_PARTNER_REPLY;
    }

    /// <summary>How a hit turned out.</summary>
    public static class DamageType
    {
        /// <summary>
        /// One outcome per hit, not bits: 3 means CRITICAL, not MISS and AVOID together.
        /// </summary>
        public const int NORMAL = 0;
        public const int MISS = 1;
        public const int AVOID = 2;
        public const int CRITICAL = 3;
        public const int DEBUFF = 4;
        public const int REFLECTED = 5;
    }
}
