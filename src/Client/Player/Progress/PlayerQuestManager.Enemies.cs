using System.Collections;

namespace Orvane;

// The monsters that the running quests want.
public sealed partial class PlayerQuestManager
{
    const float ReminderSeconds = 10;

    /// <summary>The data ids of the monsters that count for a running quest.</summary>
    public readonly HashSet<long> questEnemies = [];

    /// <summary>Those of them that count for the quest that is being followed.</summary>
    public readonly HashSet<long> selectQuestEnemies = [];

    long _coCheckQuestEnemyId = CoroutineManager.None;

    public void RefreshQuestEnemies()
    {
        if (Scene_Game.Get() is not { } scene)
            return;
        HashSet<long> before = [.. questEnemies];
        questEnemies.Clear();
        selectQuestEnemies.Clear();
        foreach (var held in Owner.GetQuestDic().Values)
        {
            if (held.state != QuestState.DOING || held.IsTutorialQuest())
                continue;
            var wanted = QuestRule.GetCanDoObjectives(Owner, QuestRule.GetData(held))?.SelectMany(EnemiesOf).ToList() ?? [];
            questEnemies.UnionWith(wanted);
            if (held.data_id == Navigation.GetTargetQuest()?.data_id)
                selectQuestEnemies.UnionWith(wanted);
        }
        if (!questEnemies.SetEquals(before))
            scene.unitList.ForEach(static unit => unit.RefreshAllNames());
    }

    /// <summary>Stops the reminder, and restarts it if verbose.</summary>
    public void RefreshCheckQuestEnemies(bool verbose)
    {
        _coCheckQuestEnemyId = CoroutineManager.Stop(_coCheckQuestEnemyId);
        if (verbose && MyPlayerUnit.Get() != null)
            CoroutineManager.Start(CoCheckQuestEnemies(), out _coCheckQuestEnemyId);
    }

    /// <summary>Tells the player again and again that the followed quest's map has none of its monsters left.</summary>
    public IEnumerator CoCheckQuestEnemies()
    {
        RefreshQuestEnemies();
        while (MyPlayerUnit.Get() is { } me && Room.Get()?.ResMap is { } map
            && map.id == QuestRule.GetData(Navigation.GetTargetQuest())?.mapID && !map.ContainsTag(ResourceTag.TOWN)
            && !me.HasAttackTargetForSelectQuestInMyMap())
        {
            Shell.ShowRefusal("NotFound_TargetForSelectQuest".L());
            yield return Wait.Seconds(ReminderSeconds);
        }
    }

    static IEnumerable<long> EnemiesOf(QuestObjective goal) => goal.type switch
    {
        QuestObjectiveType.HUNTING => [goal.id],
        QuestObjectiveType.COLLECT_ITEM =>
            ResourceManager.Get().GetUnitsByHasDromItem(goal.id).Select(static unit => (long)unit.id),
        _ => [],
    };
}
