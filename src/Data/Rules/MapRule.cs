/*
 * Tests one map condition at a time against a player and words the refusal when it is not met.
 * CanEntryMap and GetWarpFailedCondition take the same condition type and raw text value, so a new
 * type needs an arm in both: without one, the first refuses entry and the second returns an empty
 * message. Numbers in the value go through Number, and quest states through StateOfQuest.
 */
using System.Globalization;

namespace Orvane;

/// <summary>Whether a player may enter a map or use one of its objects, and if not, why.</summary>
public static partial class MapRule
{
    /// <summary>Floor n of the abyss tower is the map of this id plus n.</summary>
    const int AbyssTowerBase = 8000;

    /// <param name="days">Bit 1 stands for Sunday, bit 7 for Saturday.</param>
    public static bool IncludesDay(int days, DayOfWeek day) => (days & (1 << ((int)day + 1))) != 0;

    /// <summary>
    /// Floor 12 is map 8012. The floor is not checked against the tower's height.
    /// </summary>
    public static long GetAbyssTowerMapIdByFloor(int floor) => AbyssTowerBase + floor;

    /// <returns>-1 for any other map.</returns>
    public static int GetAbyssTowerFloorByMap(ResourceMap? resMap) =>
        resMap?.ContainsTag(ResourceTag.ABYSS_TOWER) == true ? resMap.id - AbyssTowerBase : -1;

    /// <summary>A value that should be a number and is none is never met.</summary>
    public static bool CanEntryMap(IPlayerState? player, MapConditionType type, string? value)
    {
        // Without a public record no condition can be met, not even a quest that must not be
        // started.
        if (player is not { Record.@public: { } record })
            return false;

        // Number and StateOfQuest return null for a malformed value, and a comparison with null is
        // false in either direction, so even the "less than" test for NOT_STARTED_QUEST refuses.
        // ZODIAC_LEVEL expects a sign and a level split by a comma, and a value without the comma
        // falls to the default arm.
        return type switch
        {
            MapConditionType.LEVEL => record.level >= Number(value),
            MapConditionType.JOB_LEVEL => record.jobLevel >= Number(value),
            MapConditionType.ZODIAC_TOTAL_LEVEL => record.total_zodiac_level >= Number(value),
            MapConditionType.JOB => record.job == Job.FromString(value),
            MapConditionType.NATION => record.hometownID == Constants.Nation.FromString(value),
            MapConditionType.NOT_STARTED_QUEST => StateOfQuest(player, value) < QuestState.DOING,
            MapConditionType.DOING_QUEST => StateOfQuest(player, value) == QuestState.DOING,
            MapConditionType.COMPLETE_QUEST => StateOfQuest(player, value) >= QuestState.COMPLETED,
            MapConditionType.HAVE_BAG_ITEM =>
                Number(value) is { } id && player.GetBagItems(ItemIDs.GAME_BAG).Any(item => item.data_id == id),
            MapConditionType.PURE_HP => (player.Record.stats?.pure_hp ?? 0) >= Number(value),
            MapConditionType.PURE_MP => (player.Record.stats?.pure_mp ?? 0) >= Number(value),
            MapConditionType.ZODIAC => record.zodiacSignID == (int)Zodiac.FromString(value),
            MapConditionType.ZODIAC_LEVEL when value?.Split(',') is [var sign, var level, ..] =>
                player.GetZodiacLevel(Zodiac.FromString(sign)) >= Number(level),
            _ => false,
        };
    }

    public static string GetWarpFailedCondition(MapConditionType type, string? value)
    {
        // The key carries the enum member's name, so renaming a condition type breaks its text.
        // Where an id or number cannot be read, 0 is looked up instead, so a message still
        // appears.
        string key = $"CenterLabel_FailedWarp_{type}", text = value ?? "";
        return type switch
        {
            MapConditionType.JOB_LEVEL or MapConditionType.PURE_HP or MapConditionType.PURE_MP or MapConditionType.LEVEL =>
                key.L(text),
            MapConditionType.ZODIAC_LEVEL when text.Split(',') is [var sign, var level, ..] =>
                sign.TextEquals("TOTAL") ? $"{key}_{sign}".L(level) : key.L(sign.L(), level),
            MapConditionType.NOT_STARTED_QUEST or MapConditionType.DOING_QUEST or MapConditionType.COMPLETE_QUEST =>
                key.L(ResourceManager.Get().GetQuestByID(Number(text) ?? 0)?.name ?? text),
            MapConditionType.JOB => key.L(GameData.JOB.GetJobName(Job.FromString(text))),
            MapConditionType.NATION => key.L($"Hometown_{Constants.Nation.FromString(text)}".L()),
            MapConditionType.ZODIAC_TOTAL_LEVEL => "CenterLabel_FailedWarp_ZODIAC_LEVEL_TOTAL".L(text),
            MapConditionType.ZODIAC => key.L(text.L()),
            MapConditionType.HAVE_BAG_ITEM => key.L(ItemRule.GetName(Number(text) ?? 0)),
            _ => "",
        };
    }

    /// <summary>
    /// A quest the player has no entry for counts as NOT_STARTED, while null is kept for an id that
    /// is not a number.
    /// </summary>
    static int? StateOfQuest(IPlayerState player, string? questID) =>
        Number(questID) is { } id ? player.GetTQuestByDataID(id)?.state ?? QuestState.NOT_STARTED : null;

    static long? Number(string? text)
    {
        // Accepts whole numbers with an optional sign and surrounding spaces; "3.5" and "1,000"
        // fail.
        if (long.TryParse(text, CultureInfo.InvariantCulture, out long number))
            return number;
        Log.Once(LogLevel.Warning, "A map's condition holds no number where it needs one.");
        return null;
    }
}
