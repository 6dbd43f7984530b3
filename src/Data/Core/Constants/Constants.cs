/*
 * Gathers limits, sizes and IDs, with two small helpers for maps and season texts at the end. Some
 * values are taken from MapFile, NewCharacter and MapIDs, and have to be changed there so that
 * both sides stay equal. Constants are copied into the code that uses them when it is compiled, so
 * another assembly sees a new value only after it is built again.
 */
namespace Orvane;

/// <summary>The fixed numbers and names of the game: limits, sizes and the ids of special things.</summary>
public static partial class Constants
{
    /// <summary>
    /// As a constant, this lets the compiler leave out the body of a plain "if" on it, and warn
    /// that it cannot be reached.
    /// </summary>
    public const bool DEVELOPMENT_MODE = false;

    public const int VOICE_SERVER_PORT = 8403;
    public const float CONNECTION_PING_TIMEOUT = 30f;

    public const float UNIT_MOVE_INTERVAL = 0.2f;
    public const float BLOCK_COLLIDER_FACTOR = 0.01875f;
    public const int UNIT_SIZE = 24;
    public const int TILE_SIZE = MapFile.TileSize;
    /// <summary>
    /// Whole-number division: an odd tile size would be rounded down, 25 to 12.
    /// </summary>
    public const int TILE_HALF_SIZE = TILE_SIZE / 2;

    public const string MAP_HEADER_SYMBOL = MapFile.Symbol;
    public const int MAP_HEADER_VERSION = 1;
    public const uint MAP_HEADER_KEY = MapFile.LengthMask;

    public const int MAX_NAME_LENGTH = NewCharacter.LongestName;
    public const int MIN_PARTY_LEVEL = 1;
    public const int MAX_PARTY_PLAYER_COUNT = 4;
    public const int MAX_PARTY_NAME_LENGTH = 14;
    public const int MIN_CLAN_NAME_LENGTH = 2;
    public const int MAX_CLAN_NAME_LENGTH = 8;
    public const int MAX_CLAN_DESC_LENGTH = 30;
    public const int MAX_CLAN_NOTICE_LENGTH = 40;
    public const int MAX_PLAYER_INFO_INTRO_LENGTH = 40;

    public const float DEFAULT_USER_NAME_FONT_SIZE = 12f;
    public const float DEFAULT_ENEMY_NAME_FONT_SIZE = 12f;
    public const float DEFAULT_NPC_NAME_FONT_SIZE = 12f;
    public const float DEFAULT_QUEST_NPC_NAME_FONT_SIZE = 12f;
    public const float DEFAULT_CLAN_NAME_FONT_SIZE = 11f;
    public const float DEFAULT_TITLE_NAME_FONT_SIZE = 11f;
    public const float DEFAULT_PET_NAME_FONT_SIZE = 11f;

    public const int OPTIMIZE_COUNT_ACHIVEMENT_PER = 50;
    public const int OPTIMIZE_COUNT_OUT_UNIT_UI = 25;
    public const int MAX_SENDING_FRIENDSHIP_POINT_COUNT = 100;
    public const int MAX_CRAFT_SLOT_COUNT = 9;
    public const int MAX_BUY_COUNT = 99;
    public const int MAX_LEVEL = 99;
    public const int LEVEL_FAME_AVAILABLE = 20;

    public const long PREMIUM_SHOP_NPC_ID = 100013;
    public const long ARDENVALE_ARENA_NPC_ID = 334;
    public const long BRACKMOOR_ARENA_NPC_ID = 336;
    /// <summary>
    /// Widened from int to long, the type in which IsSafetyArea takes map IDs too. The number
    /// itself is kept in MapIDs.
    /// </summary>
    public const long CASTLE_ZODIAC = MapIDs.TEMPLE_ZODIAC;
    public const long CASTLE_ZODIAC_P = MapIDs.TEMPLE_ZODIAC_PVP;

    public const int CHAT_MESSAGE_MAX_COUNT = 1000;
    public const int CHAT_MENU_WHISPER_MAX_COUNT = 5;
    public const int MAX_RANK = 99999;
    public const int PET_COMPOSE_CONSUME_COUNT_MAX = 6;
    public const int PET_GACHA_RESULT_MAX = 12;
    public const int MAX_LENGTH_MARRIAGE_MESSAGE = 20;
    public const long FIELD_PVP_TARGET_NONE = -1;

    public const float OUT_OF_SCREEN_PADDING = 200f;
    public const int OFFLINE_BATTLE_COUNTDOWN_SECOND = 5;
    public const int TOOLTIP_DEPTH_TUTORIAL = 320;
    public const int TOOLTIP_DEPTH_COMMON = 550;
    public const int MAX_ATTACKED_PLAY_SOUND_IN_SAME_FRAME = 5;

    public const int GRADE_COUNT = 6;
    public const int MAX_ITEM_UPGRADE_LEVEL = 20;
    public const int MAX_ITEM_UPGRADE_DURABILITY = 6;
    public const int MAX_ENCHANT_OPTION_COUNT = 4;
    public const int QUICK_SLOT_PAGE_COUNT = 2;
    public const int QUICK_SLOT_COUNT = 10;

    /// <summary>What the servers expect as the system and the store of this client, whatever it runs on.</summary>
    public const string DEVICE_OS = "android";
    public const string MARKET = "google";

    /// <summary>
    /// Comparing with true turns the null of a map that is not found into false, so an unknown map
    /// does not count as a safety area.
    /// </summary>
    public static bool IsSafetyArea(long mapID) => ResourceMap.Get(mapID)?.ContainsTag(ResourceTag.SAFETY_AREA) == true;

    /// <summary>
    /// Expects a month from 1 to 12 and makes quarters of it by whole-number division: 3 gives (3 -
    /// 1) / 3 + 1 = 1, 4 gives 2 and 12 gives 4. The key, such as "TimeSeason_2", then goes through
    /// L() for its text.
    /// </summary>
    public static string GetTimeSeasonText(int month) => $"TimeSeason_{(month - 1) / 3 + 1}".L();
}
