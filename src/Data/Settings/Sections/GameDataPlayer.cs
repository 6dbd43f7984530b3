/*
 * Gathers the settings behind the local player's screens and actions, and does the lookups that
 * need more than a field. Field initialisers read the values, squaring a range or turning a text
 * into a switch on the way, while the preset maps keep their values as text until IsSettingOn
 * parses them. Emoji lookups compare against the player's language at the time of the call.
 * GetSortedPartyDungenMap is the one method that goes beyond the settings: it resolves map ids to
 * map records and sorts and filters those. GetInstance can return null, which callers have to
 * handle.
 */
namespace Orvane;

/// <summary>The settings of the local player's own play: combat, auto-play, chat, display presets and repairs.</summary>
public sealed class GameDataPlayer(GameData loader)
{
    // Combat, auto-play and movement
    public readonly int PETRIDE_COUNTERATTACK_COUNT = loader.GetScalar("PetRide_CounterAttack_Count", 3);
    public readonly int WARNING_EFFECT_HP = loader.GetScalar("WarningEffectHP", 15);
    public readonly int AUTOUSE_SKILL_PERCENT_USE_HP = loader.GetScalar("AutoUseSkillPercentUseHP", 0);
    public readonly int AUTOUSE_SKILL_PERCENT_USE_MP = loader.GetScalar("AutoUseSkillPercentUseMP", 0);
    public readonly int AUTOSKILL_DEBUFF_TIMECHECK_PERCENT = loader.GetScalar("AutoSkillDeBuffTimeCheckPercent", 25);
    public readonly int AUTOSKILL_BUFF_TIMECHECK_PERCENT = loader.GetScalar("AutoSkillBuffTimeCheckPercent", 25);
    public readonly int COMBAT_TIME = loader.GetScalar("Attack_State_Duration_Second", 5);
    public readonly float FOLLOW_SPEED_RATIO = loader.GetScalar("Follow_Speed_Ratio", 1.2f);
    public readonly float RESET_AUTO_TARGET_SECOND = loader.GetScalar("ResetAutoTargetSecond", -1f);
    /// <summary>
    /// Stored squared, so that it can be compared with a squared distance without taking a root:
    /// the fallback range of 100 becomes 10000. The setting itself holds the plain range.
    /// </summary>
    public readonly float SQR_SEARCH_TARGET_RANGE = Square(loader.GetScalar("SearchTargetRange", 100f));
    public readonly float SKILL_GLOBAL_COOLTIME_MIN = loader.GetScalar("SkillGlobalCoolTimeMin", 0.05f);
    /// <summary>
    /// Only the number 1 turns this on; the switches read through Switch leave that decision to
    /// ToBool.
    /// </summary>
    public readonly bool AUTO_USE_ALL_SLOTS = loader.GetScalar("AutoUseAllSlots", 0) == 1;
    public readonly int STOP_AUTO_MOVE_TO_MENUAL_SECONDS = loader.GetScalar("StopAutoMoveToMenualSeconds", 3);
    public readonly float[] SCREEN_SAVER_WAIT_TIME = loader.GetFloatArray("ScreenSaverWaitTime");
    public readonly float[] AUTO_PLAY_RANGE = loader.GetFloatArray("AutoPlayRange");
    public readonly float[] AUTO_COUNT_TIME = loader.GetFloatArray("AutoCountTime");
    /// <summary>
    /// The position is the priority grade that GetAutoSkillPriorityValue takes, counted from 0.
    /// </summary>
    public readonly IReadOnlyList<int> AUTO_SKILL_PRIORITIES = loader.GetIntArray("SkillPriority");
    /// <summary>
    /// Categories count from 1 and positions from 0, so category 1 is the first entry.
    /// </summary>
    public readonly IReadOnlyList<int> SKILL_CATEGORY_OPEN_LEVELS = loader.GetIntArray("SkillCategoryOpenLevel");

    // Chat; the three maps lead from a chat text to the action that a unit plays for it
    public readonly IReadOnlyDictionary<string, string?> EMOTICONS_MAP = loader.GetDict("Emoticons");
    /// <summary>
    /// The keys are also text keys: UnlocalizeEmoji translates them with L() to recognise an emoji
    /// typed in the player's language.
    /// </summary>
    public readonly IReadOnlyDictionary<string, string?> EMOJIS_MAP = loader.GetDict("Emojis");
    public readonly IReadOnlyDictionary<string, string?> SAY_SPECIAL_MAP = loader.GetDict("Say_Special");
    public readonly float CHAT_ITEM_NEWS_DELAY_TIME = loader.GetScalar("Chat_Item_News_Delay_Time", 10f);
    public readonly float CHAT_ALARM_MOVESPEED = loader.GetScalar("Chat_Alarm_MoveSpeed", 5f);
    public readonly float CHAT_BUBBLE_SAY = loader.GetScalar("Chat_Bubble_Say", 4.5f);
    public readonly float CHAT_BUBBLE_SKILL = loader.GetScalar("Chat_Bubble_Skill", 1f);
    public readonly int PUBLIC_CHAT_ROOM_MAKE_PRICE = loader.GetScalar("PublicChatRoomMakePrice", 10);
    public readonly int PUBLIC_CHAT_ROOM_MAKE_MAX_COUNT = loader.GetScalar("PublicChatRoomMakeMaxCount", 2);
    public readonly int NORMAL_CHAT_ROOM_MAKE_MAX_COUNT = loader.GetScalar("NormalChatRoomMakeMaxCount", 2);
    public readonly int CHAT_ROOM_PUBLIC_JOIN_COUNT = loader.GetScalar("ChatRoomPublicJoinCount", 30);
    public readonly int CHAT_ROOM_NORMAL_JOIN_COUNT = loader.GetScalar("ChatRoomNormalJoinCount", 30);
    public readonly int DIRECT_CHATROOM_MAKE_MAXCOUNT = loader.GetScalar("DirectChatRoomMakeMaxCount", 50);
    public readonly int CHAT_MESSAGE_MAXCOUNT = loader.GetScalar("ChatMessageMaxCount", 100);
    /// <summary>
    /// These four alarm values are fixed in code, so the settings cannot change them.
    /// </summary>
    public readonly int CHAT_ROOM_NEW_ALARM_PUBLIC_ON = 1;
    public readonly int CHAT_ROOM_NEW_ALARM_NORMAL_ON = 1;
    public readonly int CHAT_ROOM_NEW_ALARM_CLAN_ON = 1;
    public readonly int CHAT_ROOM_NEW_ALARM_WHISPER_ON = 1;

    // Display presets and camera
    public readonly IReadOnlyDictionary<string, string?> PERFORMANCE_LOW_SETTING_MAP =
        loader.GetDict("Default_Setting_Performance_0");
    /// <summary>
    /// The number at the end of the setting's name is the performance level that IsSettingOn maps
    /// to this preset. A further level needs a field here and a case there, or it is treated as
    /// high.
    /// </summary>
    public readonly IReadOnlyDictionary<string, string?> PERFORMANCE_MIDDLE_SETTING_MAP =
        loader.GetDict("Default_Setting_Performance_1");
    public readonly IReadOnlyDictionary<string, string?> PERFORMANCE_HIGH_SETTING_MAP =
        loader.GetDict("Default_Setting_Performance_2");
    public readonly float GAMESETTING_ZOOM_MIN = loader.GetScalar("GameSetting_Zoom_Min", 0f);
    public readonly float GAMESETTING_ZOOM_MAX = loader.GetScalar("GameSetting_Zoom_Max", 1f);

    // Limits, prices and lists of single screens
    public readonly IReadOnlyList<int> ACHIEVEMENT_DAILY_REWARD_IDS = loader.GetIntArray("Achievement_DailyRewardIDs");
    public readonly bool COLLECTION_ARCTIC = Switch(loader, "Collection_Arctic");
    public readonly bool COLLECTION_HIGHLANDS = Switch(loader, "Collection_Highlands");
    public readonly bool COLLECTION_BARROW = Switch(loader, "Collection_Barrow");
    /// <summary>
    /// The order here matters only between maps of equal proper level, because
    /// GetSortedPartyDungenMap sorts by that level first. An id without a map record is skipped
    /// there.
    /// </summary>
    public readonly IReadOnlyList<long> PARTY_DUNGEON_MAP_IDS = loader.GetLongArray("PartyDungeonMaps");
    public readonly int MAX_FRIENDSHIP_POINT_SENDING_COUNT = loader.GetScalar("MaxFriendshipPointSendingCount", 50);
    public readonly int BAG_FULL_NOTICE_INTERVAL = loader.GetScalar("BagFullNoticeIntervalSecond", -1);
    public readonly int CHECK_MAP_PROPER_LEVEL_DIFF = loader.GetScalar("CheckMapProperLevelDiff", 10);
    public readonly int BASE_AVATAR_OPTION_ID_HAT = loader.GetScalar("BaseAvatarOptionIDHat", 1001);
    public readonly int BASE_AVATAR_OPTION_ID_WEAPON = loader.GetScalar("BaseAvatarOptionIDWeapon", 1002);
    public readonly int BASE_AVATAR_OPTION_ID_SHIELD = loader.GetScalar("BaseAvatarOptionIDShield", 1003);
    public readonly int BASE_AVATAR_OPTION_ID_SHIRT = loader.GetScalar("BaseAvatarOptionIDShirt", 1004);
    public readonly int BASE_AVATAR_OPTION_ID_FACE_DECORATION = loader.GetScalar("BaseAvatarOptionIDFaceDecoration", 1005);
    public readonly int BASE_AVATAR_OPTION_ID_CAPE = loader.GetScalar("BaseAvatarOptionIDCape", 1006);
    public readonly int AUTO_EQUIP_POPUP_SECONDS = loader.GetScalar("AutoEquipPopupSeconds", 10);
    public readonly int MAX_EVENT_SEQUENCE_ACHIEVEMENT_CELL_COUNT = loader.GetScalar("MaxEventSequenceAchievementCellCount", 10);
    public readonly IReadOnlyList<int> PREMIUM_SHOP_NPC_FORBIDDEN_MAP_IDS = loader.GetIntArray("PremiumShopNPCForbiddenMapIDs");
    /// <summary>
    /// Keyed by the mode's number, with each value read as a switch.
    /// </summary>
    public readonly IReadOnlyDictionary<int, bool> COLLIDE_ENEMY_BY_MODE =
        loader.UniqueMap("CollideEnemyByMode", value => value.ToBool());
    public readonly IReadOnlyDictionary<int, bool> COLLIDE_FRIENDLY_BY_MODE =
        loader.UniqueMap("CollideFriendlyByMode", value => value.ToBool());
    public readonly bool USE_DEAD_RESPAWN_BUTTON = Switch(loader, "UseDeadRespawnButton");
    public readonly int RESPAWN_NOW_PRICE = loader.GetScalar("RespawnNow_Price", 20);

    // Coefficients of the durability repair formula
    public readonly float REPAIR_UP_DURABILITY_POWER_CORRECTION = loader.GetScalar("RepairUpDurabilityItemPowerCorrection", 0f);
    public readonly float REPAIR_UP_DURABILITY_LEVEL_CORRECTION = loader.GetScalar("RepairUpDurabilityItemLevelCorrection", 0f);
    /// <summary>
    /// The ratios fall back to 0 and not to a neutral 1, so a product with an unset ratio is 0.
    /// </summary>
    public readonly float REPAIR_UP_DURABILITY_LEVEL_RATIO = loader.GetScalar("RepairUpDurabilityTargetLevelRatio", 0f);
    public readonly float REPAIR_UP_DURABILITY_LEVEL_CRITERIA = loader.GetScalar("RepairUpDurabilityMaterialLevelCriteria", 0f);
    public readonly float REPAIR_UP_DURABILITY_LEVEL_WEIGHT = loader.GetScalar("RepairUpDurabilityMaterialLevelWeight", 0f);
    public readonly float REPAIR_UP_DURABILITY_POWER_RATIO = loader.GetScalar("RepairUpDurabilityMaterialPowerRatio", 0f);
    public readonly float REPAIR_UP_DURABILITY_GRADE_RATIO = loader.GetScalar("RepairUpDurabilityMaterialGradeRatio", 0f);
    public readonly float REPAIR_UP_DURABILITY_GRADE_CRITERIA = loader.GetScalar("RepairUpDurabilityMaterialGradeCriteria", 0f);
    public readonly float REPAIR_UP_DURABILITY_SUBTRACTION = loader.GetScalar("RepairUpDurabilityMaterialSubtraction", 0f);
    public readonly float REPAIR_UP_DURABILITY_TARGET_COST_RATIO = loader.GetScalar("RepairUpDurabilityTargetCostRatio", 0f);
    public readonly float REPAIR_UP_DURABILITY_MAT_COST_RATIO = loader.GetScalar("RepairUpDurabilityMaterialCostRatio", 0f);

    public static GameDataPlayer? GetInstance() => GameData.TryBuild(table => new GameDataPlayer(table));

    public IReadOnlyDictionary<string, string?> GetEmoticons() => EMOTICONS_MAP;

    public IReadOnlyDictionary<string, string?> GetEmojis() => EMOJIS_MAP;

    public IReadOnlyDictionary<string, string?> GetSaySpecial() => SAY_SPECIAL_MAP;

    /// <summary>
    /// An emoticon has to match its key exactly, while an emoji may also match in translation. The
    /// emoji test walks the keys and translates each one that differs from the text, so it costs
    /// more than the dictionary lookup.
    /// </summary>
    public bool IsEmojiOrEmoticon(string s) => UnlocalizeEmoji(s) != null || EMOTICONS_MAP.ContainsKey(s);

    /// <summary>The key of the emoji that <paramref name="s"/> names, by its key or in the player's language.</summary>
    public string? UnlocalizeEmoji(string s) => EMOJIS_MAP.Keys.FirstOrDefault(key => key == s || key.L() == s);

    /// <summary>Whether a display switch is on in the preset of a performance level: 0 low, 1 middle, any other high.</summary>
    public bool IsSettingOn(string key, int performance)
    {
        // Any number other than 0 and 1, negative ones included, selects the high preset.
        var preset = performance switch
        {
            0 => PERFORMANCE_LOW_SETTING_MAP,
            1 => PERFORMANCE_MIDDLE_SETTING_MAP,
            _ => PERFORMANCE_HIGH_SETTING_MAP,
        };
        // A switch that the preset does not list gives null, is parsed as 0 and so counts as off.
        // Only 1 is on; a value of 2 is off.
        return ValueGrammar.ParseOr(preset.GetValueOrDefault(key), 0) == 1;
    }

    /// <summary>
    /// An index outside the list gives 0, so callers should read 0 as "no reward".
    /// </summary>
    public int GetAchievementDailyRewardIdByIndex(int index) => ACHIEVEMENT_DAILY_REWARD_IDS.GetSafe(index, 0);

    /// <summary>
    /// An empty list is reported as null, so callers test for null and not for a count of 0.
    /// </summary>
    public IReadOnlyList<int>? GetAchievementDailyRewardIdAll() =>
        ACHIEVEMENT_DAILY_REWARD_IDS.Count > 0 ? ACHIEVEMENT_DAILY_REWARD_IDS : null;

    /// <summary>
    /// The upper bound for a loop over GetAutoSkillPriorityValue, whose grades run from 0 to this
    /// count minus 1; beyond that it returns 0.
    /// </summary>
    public int GetAutoSkillPriorityCount() => AUTO_SKILL_PRIORITIES.Count;

    public int GetAutoSkillPriorityValue(int priorityGrade) => AUTO_SKILL_PRIORITIES.GetSafe(priorityGrade, 0);

    /// <summary>The player level that opens a skill category (counted from 1), or -1.</summary>
    public int GetSkillCategoryOpenLevel(int skillCategory) => SKILL_CATEGORY_OPEN_LEVELS.GetSafe(skillCategory - 1, -1);

    /// <summary>The party dungeons by proper level; of those that belong to a nation's castle, only this nation's.</summary>
    public void GetSortedPartyDungenMap(int nation, out List<ResourceMap> normalDungeons, out List<ResourceMap> pvpDungeons)
    {
        // Resolved once before the filter, which compares it with the castle of each normal
        // dungeon.
        long ownCastle = Constants.Nation.ToCastleMap(nation);
        // OfType drops the ids for which no map was found, which also lets the sort read
        // properLevel without a null check. OrderBy is stable, so maps of equal level keep the
        // order of the settings. Nothing runs until ToLookup walks the sequence.
        var maps = PARTY_DUNGEON_MAP_IDS.Select(ResourceMap.Get).OfType<ResourceMap>().OrderBy(map => map.properLevel);
        // The lookup walks the sorted maps once and keeps their order within each group, so
        // neither list is sorted again. A missing group is an empty sequence, so a settings table
        // without PVP maps simply gives an empty list.
        var byPvp = maps.ToLookup(map => map.ContainsTag(ResourceTag.PVP));
        // PVP dungeons are not filtered by castle: both nations see the same list.
        pvpDungeons = [.. byPvp[true]];
        // For an Ardenvale player this keeps maps of Ardenvale's castle and maps tied to neither
        // nation's castle, and drops those of Brackmoor's.
        normalDungeons = [.. byPvp[false].Where(map => map.castleID == ownCastle || !IsNationCastle(map.castleID))];
    }

    /// <summary>
    /// Names each nation whose castle restricts access. A further nation has to be added here, or
    /// its dungeons would pass the filter for everybody.
    /// </summary>
    static bool IsNationCastle(long castleID) =>
        castleID == Constants.Nation.ToCastleMap(Constants.Nation.ARDENVALE)
        || castleID == Constants.Nation.ToCastleMap(Constants.Nation.BRACKMOOR);

    /// <summary>
    /// An absent setting is off: the pattern checks the text for null before ToBool sees it. The
    /// method is static and takes the table as an argument because field initialisers cannot call
    /// instance methods.
    /// </summary>
    static bool Switch(GameData table, string key) => table.Text(key) is { Text: not null } value && value.ToBool();

    /// <summary>
    /// Squaring loses the sign, so a negative range would act like a positive one.
    /// </summary>
    static float Square(float value) => value * value;
}
