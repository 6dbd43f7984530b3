/*
 * Sorts rooms by the number of their mode and answers what holds in each kind. The rules are
 * static functions of a bare number in Mode, so they can be asked without a room; the properties
 * of Room pass its own mode to them. Some rules are built from others, so a mode added to IsRaid,
 * IsArena or IsBattleMode also changes the rules that call these. As a room's mode is set once,
 * its answers hold for as long as the room does.
 */
namespace Orvane;

// The kinds of room, and what holds in each.
public sealed partial class Room
{
    public bool IsInstantMode => Mode.IsInstantMode(mode);

    public bool IsTimerMode => Mode.IsTimerMode(mode);

    public bool IsArenaMode => Mode.IsArena(mode);

    public bool IsArenaRankMode => Mode.IsArenaRank(mode);

    public bool IsArenaFriendlyMode => Mode.IsArenaFriendly(mode);

    public bool IsTeamMode => Mode.IsTeamMode(mode);

    public bool IsCheckGroupByHometown => Mode.IsCheckGroupByHometown(mode);

    public bool IsCheckAutoStuck => Mode.IsCheckAutoStuck(mode);

    public bool gs_isHousingField => Mode.IsHousingMode(mode);

    public bool CanNotJumpMode => Mode.CanNotJumpMode(mode);

    public bool IsBattleMode => Mode.IsBattleMode(mode);

    public bool CanOpenSideMenu() => !IsBattleMode;

    /// <summary>The kinds of room.</summary>
    public static class Mode
    {
        /// <summary>
        /// The numbers are compared with the mode in the room's record, so they must agree with
        /// what the server sends. Their order counts too, since CanDoQuestMode tests for less than
        /// CASTLE_BATTLE.
        /// </summary>
        public const int FIELD = 0;
        public const int DUNGEON = 1;
        public const int PLAZA = 5;
        public const int CASTLE_BATTLE = 10;
        public const int PARTY_RAID = 13;
        public const int DAILY_DUNGEON = 14;
        public const int CLAN_RAID = 16;
        public const int ARENA_FRIENDSHIP_1VS1 = 17;
        public const int ARENA_FRIENDSHIP_3VS3 = 18;
        public const int ARENA_RANK_1VS1 = 19;
        public const int ARENA_RANK_3VS3 = 20;
        public const int ABYSS_TOWER = 21;
        public const int CLAN_BATTLE = 22;
        public const int CLAN_BATTLE_TOURNAMENT = 23;
        public const int QUEST_FIELD = 24;
        public const int ZODIAC_BATTLE = 25;
        public const int HOUSE = 2000;
        public const int CLAN_HOUSE = 2001;
        public const int TRADITIONAL_WEDDING = 10000;

        /// <summary>
        /// True for 13, 14, 16, 21 and 24: the raids, the daily dungeon and the tower come from the
        /// narrower rule, the quest field is added here.
        /// </summary>
        public static bool IsInstantMode(int mode) => IsInstantModeNotQuestField(mode) || mode is QUEST_FIELD;

        public static bool IsInstantModeNotQuestField(int mode) => IsRaid(mode) || mode is DAILY_DUNGEON or ABYSS_TOWER;

        public static bool IsTimerMode(int mode) => mode is CLAN_RAID or QUEST_FIELD;

        public static bool IsArena(int mode) => IsArenaRank(mode) || IsArenaFriendly(mode);

        public static bool IsArenaRank(int mode) => mode is ARENA_RANK_1VS1 or ARENA_RANK_3VS3;

        public static bool IsArenaFriendly(int mode) => mode is ARENA_FRIENDSHIP_1VS1 or ARENA_FRIENDSHIP_3VS3;

        public static bool IsArena1VS1(int mode) => mode is ARENA_FRIENDSHIP_1VS1 or ARENA_RANK_1VS1;

        public static bool IsArena3VS3(int mode) => mode is ARENA_FRIENDSHIP_3VS3 or ARENA_RANK_3VS3;

        public static bool IsTeamMode(int mode) => IsArena(mode);

        public static bool IsCheckGroupByHometown(int mode) => mode is ZODIAC_BATTLE;

        public static bool IsCheckAutoStuck(int mode) => mode is CASTLE_BATTLE;

        /// <summary>
        /// CLAN_HOUSE does not count, so gs_isHousingField is false for 2001.
        /// </summary>
        public static bool IsHousingMode(int mode) => mode is HOUSE;

        public static bool IsBattleMode(int mode) => mode is CASTLE_BATTLE or ZODIAC_BATTLE;

        public static bool IsRaid(int mode) => mode is PARTY_RAID or CLAN_RAID;

        public static bool IsClanBattleMode(int mode) => mode is CLAN_BATTLE or CLAN_BATTLE_TOURNAMENT;

        public static bool IsCleanUIMode(int mode) => IsBattleMode(mode);

        public static bool IsPartyQuickMatchingMode(int mode) => mode is DUNGEON or PLAZA;

        public static bool IsNormalFieldMode(int mode) => mode is FIELD or PLAZA;

        public static bool CanNotJumpMode(int mode) => mode is CASTLE_BATTLE;

        /// <summary>
        /// The list is negated, so a mode that it does not name is allowed: 10 gives true, 25 gives
        /// false.
        /// </summary>
        public static bool CanUsePartyFollow(int mode) => !(IsRaid(mode) || mode is QUEST_FIELD or ZODIAC_BATTLE);

        public static bool CanShowItemAcquisition(int mode) => !(IsInstantMode(mode) || IsArena(mode));

        public static bool CanAbandonMode(int mode) => mode is DAILY_DUNGEON or ABYSS_TOWER;

        /// <summary>
        /// A range and not a list: 0, 1 and 5 pass as less than 10, 10 itself fails, and 24 passes
        /// by name. A new mode numbered below 10 would pass without being added.
        /// </summary>
        public static bool CanDoQuestMode(int mode) => mode is < CASTLE_BATTLE or QUEST_FIELD;

        /// <summary>
        /// A mode that is neither named here nor covered by the three rules can be followed into,
        /// so a new closed mode must be added.
        /// </summary>
        public static bool CanNotFollowPlayerIntoTheMap(int mode) =>
            IsBattleMode(mode) || IsArena(mode) || IsClanBattleMode(mode)
            || mode is PARTY_RAID or DAILY_DUNGEON or ABYSS_TOWER or QUEST_FIELD or HOUSE or CLAN_HOUSE or TRADITIONAL_WEDDING;
    }
}
