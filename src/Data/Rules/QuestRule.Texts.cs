/*
 * Builds the localized texts for a quest: its title, its description by state, and one line per
 * objective. GetObjectiveProgressText is the main path: it takes a name from GetObjectiveText and
 * a capped counter, then fills the text keyed by the objective's type. Where a text or record is
 * missing, the methods fall back to something more general, such as the name in the table, the
 * general description or an empty string.
 */
using static Orvane.QuestObjectiveType;

namespace Orvane;

// What is written about a quest.
public static partial class QuestRule
{
    public static string GetName(long id) => ResourceManager.Get().GetQuestByID(id)?.name ?? $"{id}";

    public static string GetQuestTitle(ResourceQuest quest) => $"Quest_Name_{quest.id}".LRaw() ?? quest.name ?? "";

    /// <summary>The description for that state, or else the general one.</summary>
    public static string? GetDesc(ResourceQuest quest, int state) => state switch
    {
        QuestState.DOING => $"Quest_Desc_Doing_{quest.id}".LRaw(),
        >= QuestState.COMPLETED => $"Quest_Desc_Completed_{quest.id}".LRaw(),
        QuestState.FAILED => "Quest_Desc_Failed".L(),
        _ => null,
    } is { Length: > 0 } text ? text : $"Quest_Desc_{quest.id}".LRaw();

    /// <summary>The name of what the objective is about; empty where it is about nothing with a name.</summary>
    public static string GetObjectiveText(
        IPlayerState? player, QuestObjective? objective, long questMapID) => objective?.type switch
        {
            COLLECT_ITEM or BUY_ITEM or SELL_ITEM or UPGRADE_ITEM or CRAFT_ITEM or DECOMPOSE_ITEM or USE_ITEM or USE_ITEM_LOCKER
                or GET_FIELD_DROP_ITEM => ItemRule.GetName(objective.id),
            MOVE_TO_MAP => DestinationText(objective.id),
            HUNTING or TALK_NPC => ResourceUnit.GetName(objective.id),
            UPGRADE_SKILL => ResourceSkill.GetName(objective.id, player?.Sign ?? Zodiac.Type.NONE),
            EQUIP_ITEM or GIVE_ITEM_TO_NPC when objective.id >= 1 => ItemRule.GetName(objective.id),
            EQUIP_ITEM => string.Join(", ", objective.paramList1.Select(static id => ItemRule.GetName(id))),
            GIVE_ITEM_TO_NPC when objective.tag != ResourceTag.UNKNOWN => $"QuestTag_{objective.tag}".L(),
            QUESTOBJECT_CLICKED or QUESTOBJECT_CAPTURE or QUESTOBJECT_AREA_POINT or QUESTOBJECT_AREA_POINT_SEQUENCE
                or QUESTOBJECT_AREA_USE_ITEM => ResourceMap.GetName(objective.param4 >= 1 ? objective.param4 : questMapID),
            ZODIAC_LEVEL_UP => Zodiac.ToString(Zodiac.FromInteger((int)objective.id)).L(),
            _ => null,
        } ?? "";

    /// <summary>One line on how far the objective has come, or the description where there is nothing to count.</summary>
    public static string? GetObjectiveProgressText(
        IPlayerState? player, ResourceQuest resQuest, TQuest? q, QuestObjective objective)
    {
        // Fetched before the switch because some arms below are chosen only when the name is not
        // empty.
        string name = GetObjectiveText(player, objective, resQuest.mapID);
        // The count is capped at the goal, so a counter of 12 with a goal of 10 is written as 10
        // of 10.
        long count = CappedCount(q, objective), goal = objective.param2;
        // The null check has to stay the first arm: CappedCount reads a missing record as 0, so a
        // later arm would write a count for a quest without one. An arm whose name guard fails
        // drops to the last one and gives null. The order within each array is the order in which
        // the text receives its values.
        object?[]? arguments = objective.type switch
        {
            _ when q == null => null,
            EQUIP_ITEM or CRAFT_ITEM or USE_ITEM or MOVE_TO_MAP or TALK_NPC => [name],
            COLLECT_ITEM or HUNTING or SELL_ITEM or UPGRADE_ITEM or ZODIAC_LEVEL_UP or GIVE_ITEM_TO_NPC => [name, count, goal],
            QUESTOBJECT_CLICKED or QUESTOBJECT_CAPTURE or QUESTOBJECT_AREA_POINT or QUESTOBJECT_AREA_POINT_SEQUENCE
                or GET_FIELD_DROP_ITEM when name != "" => [name, count, goal],
            LEVEL_UP or JOB_LEVEL_UP or ZODIAC_TOTAL_LEVEL_UP or PURE_HP or PURE_MP => [count, goal],
            QUESTOBJECT_AREA_USE_ITEM when name != "" && ResourceManager.Get().GetItemByID(objective.id) is { } item =>
                [name, item.name, count, goal],
            ALIVE_TIME => [goal],
            _ => null,
        };
        // The fallback is the text for DOING, whatever state q is in. The key holds the enum
        // member's name, so renaming an objective type also changes the text that is looked up.
        return arguments == null ? GetDesc(resQuest, QuestState.DOING) : $"Quest_Objective_{objective.type}".L(arguments);
    }

    /// <summary>The second number of the first start condition of that kind, such as the level; empty without one.</summary>
    public static string GetSubCondtionParam2ByType(ResourceQuest quest, string type) =>
        ConditionsOf(quest).SelectMany(static group => group.subconditionList)
            .FirstOrDefault(part => part.type == type) is { } found ? $"{found.param2}" : "";

    /// <summary>
    /// An unknown map gives null, which GetObjectiveText turns into an empty string. A map that
    /// cannot be walked to automatically has a red notice appended to its name.
    /// </summary>
    static string? DestinationText(long mapID) => ResourceMap.Get(mapID) is not { } map ? null
        : map.ContainsTag(ResourceTag.CANT_AUTO_MOVE_HERE)
            ? $"{map.name}<color=#FF0000FF>{"QuestRule_Can_Not_Auto_Move".L()}</color>"
        : map.name;
}
