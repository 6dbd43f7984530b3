namespace Orvane;

// Fields, maps, tiles and units.
public static partial class Constants
{
    /// <summary>The bits of a field's flags.</summary>
    public static class FieldFlags
    {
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
    public abstract class TeamTag : TeamCode;

    /// <summary>The sides that a unit collides with, one bit each.</summary>
    public abstract class CollisionTag : CollisionBits;

    /// <summary>Tiles with a meaning of their own.</summary>
    public static class TileIDs
    {
        public const int LOCKED_TILE = 1;
    }

    /// <summary>Maps with a meaning of their own.</summary>
    public static class MapIDs
    {
        public const int HOUSING_FIELD = 101;
        public const int EVENT_TOKEN_EXCHANGE_ARDENVALE = 103;
        public const int EVENT_TOKEN_EXCHANGE_BRACKMOOR = 105;
        public const int MAP_STONEHOLDCASTLE = 1001;
        public const int MAP_BRACKMOORCASTLE = 1002;
        public const int MAP_STONEHOLDCASTLE_GATE = 1004;
        public const int MAP_BRACKMOORCASTLE_GATE = 1005;
        public const int TEMPLE_ZODIAC = 1006;
        public const int TEMPLE_ZODIAC_PVP = 1007;
        public const int HIGHLANDS = 1008;
        public const int HEAVEN = 1009;
        public const int ARCTIC = 1010;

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
        public const int ARDENVALE = 151;
        public const int BRACKMOOR = 152;
        public const int EVENT_TOKEN_EXCHANGE_NPC = 223;
        public const int NPC_TEMPLE_ZODIAC_PVP = 366;
    }

    /// <summary>What talking to a non-player character opens.</summary>
    public abstract class NPCCommand : NPCCommandType;

    /// <summary>How a hit turned out.</summary>
    public static class DamageType
    {
        public const int NORMAL = 0;
        public const int MISS = 1;
        public const int AVOID = 2;
        public const int CRITICAL = 3;
        public const int DEBUFF = 4;
        public const int REFLECTED = 5;
    }
}
