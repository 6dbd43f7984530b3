using static Orvane.QuestObjectiveType;

namespace Orvane;

// What a quest asks for, and how far the player has come with it.
public static partial class QuestRule
{
    public static void SetParam(TQuest? tq, int index, long data)
    {
        if (index == 0)
            tq?.param1 = data;
        else if (index == 1)
            tq?.param2 = data;
        else if (index == 2)
            tq?.param3 = data;
    }

    /// <summary>From 0 to 1.</summary>
    public static float GetProgress(TQuest? q, QuestObjective objective) =>
        objective.param2 < 1 ? 0 : (float)CappedCount(q, objective) / objective.param2;

    /// <summary>Whether every counter has reached its goal, and the reward is still to be taken.</summary>
    public static bool CheckQuestComplete(IPlayerState? player, ResourceQuest? resQuest) =>
        Unrewarded(player, resQuest) is { } held
        && ObjectivesOf(resQuest).TrueForAll(goal => goal.index is < 0 or > 2 || GetParam(held, goal.index) >= goal.param2);

    public static QuestObjective? GetCanDoObjective(IPlayerState? player, ResourceQuest? resQuest) =>
        GetCanDoObjectives(player, resQuest)?.FirstOrDefault();

    /// <summary>The open objectives; null unless the player holds the quest and has not been rewarded.</summary>
    public static List<QuestObjective>? GetCanDoObjectives(IPlayerState? player, ResourceQuest? resQuest) =>
        Unrewarded(player, resQuest) is { } held ? ObjectivesOf(resQuest).FindAll(goal => !IsCompleted(held, goal)) : null;

    public static List<QuestObjective> ObjectivesOf(ResourceQuest? quest) => quest?.objectives.Get() ?? [];

    public static bool ContainObjective(ResourceQuest? quest, QuestObjectiveType type) =>
        ObjectivesOf(quest).Exists(goal => goal.type == type);

    /// <returns>-1 without such an objective.</returns>
    public static long GetObjectiveID(ResourceQuest? quest, QuestObjectiveType type) =>
        ObjectivesOf(quest).Find(goal => goal.type == type)?.id ?? -1;

    /// <summary>The map on which an objective is done; below 1 for none.</summary>
    public static long GetObjectiveMapID(ResourceQuest quest, QuestObjective objective) =>
        objective.param4 > 0 ? objective.param4 : quest.mapID;

    public static bool HasPVEObjectiveQuest(ResourceQuest? quest) =>
        ObjectivesOf(quest).Exists(static goal => goal.type is PLAY_MODE or START_MODE or START_MAP_ID or PLAY_MAP_ID);

    /// <summary>Whether the walk goes on to such an objective by itself when the one before is done.</summary>
    public static bool IsConnectActType(QuestObjectiveType type) => type is COLLECT_ITEM or HUNTING or QUESTOBJECT_CLICKED
        or QUESTOBJECT_CAPTURE or QUESTOBJECT_AREA_POINT or QUESTOBJECT_AREA_USE_ITEM or GET_FIELD_DROP_ITEM;

    public static bool CanAutoMoveQuest(ResourceQuest? quest) =>
        quest?.ContainsTag(ResourceTag.CAN_NOT_AUTO_QUEST) == false && !HasPVEObjectiveQuest(quest);

    static long CappedCount(TQuest? q, QuestObjective objective) => Math.Min(GetParam(q, objective.index), objective.param2);

    static TQuest? Unrewarded(IPlayerState? player, ResourceQuest? quest) =>
        quest != null && player?.GetTQuestByDataID(quest.id) is { state: <= QuestState.COMPLETED } held ? held : null;
}
