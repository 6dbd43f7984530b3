namespace Orvane;

/// <summary>Rules over the player's quests and their records.</summary>
public static partial class QuestRule
{
    public static ResourceQuest? GetData(TQuest? q) => q == null ? null : ResourceManager.Get().GetQuestByID(q.data_id);

    /// <summary>The counter of the objective in that slot.</summary>
    public static long GetParam(TQuest? q, int index) => index switch
    {
        0 => q?.param1,
        1 => q?.param2,
        2 => q?.param3,
        _ => null,
    } ?? 0;

    /// <summary>Once the reward is taken, no objective counts as complete any more.</summary>
    public static bool IsCompleted(TQuest? q, QuestObjective? objective)
    {
        if (q?.state >= QuestState.COMPLETED)
            return q.state == QuestState.COMPLETED;
        if (q == null || objective == null)
            return false;
        long progress = GetParam(q, objective.index);
        return objective.type switch
        {
            QuestObjectiveType.ALIVE_TIME => progress < 1,
            QuestObjectiveType.QUESTOBJECT_AREA_POINT_SEQUENCE => progress == objective.param2,
            _ => progress >= objective.param2,
        };
    }

    /// <summary>Whether the step from the old record to the new one has completed an objective.</summary>
    public static bool IsObjectiveCompleted(TQuest? oldTQuest, TQuest? tQuest) =>
        oldTQuest?.data_id == tQuest?.data_id && GetData(tQuest)?.objectives.Get() is { } objectives
        && objectives.Exists(goal =>
            GetParam(oldTQuest, goal.index) != GetParam(tQuest, goal.index) && IsCompleted(tQuest, goal));

    public static bool IsAutoHuntingObjectiveType(QuestObjectiveType type) =>
        type is QuestObjectiveType.COLLECT_ITEM or QuestObjectiveType.HUNTING;

    public static bool CheckObjectiveID(ResourceQuest? quest, QuestObjectiveType type, long id) =>
        quest?.objectives.Get()?.Exists(goal => goal.type == type && goal.id == id) == true;

    /// <summary>Stands in for the record of a quest that the player does not hold in that state.</summary>
    public static TQuest GetFakeTQuest(ResourceQuest quest, int state = QuestState.NOT_STARTED) =>
        new() { data_id = (int)quest.id, state = state };
}
