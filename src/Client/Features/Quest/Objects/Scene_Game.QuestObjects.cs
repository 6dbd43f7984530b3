using static Orvane.GameEventType;
using static Orvane.MapConditionType;

namespace Orvane;

// What quests put on the field: objects to mark, scenery, and the points at which quests start. All go by the quest's id.
public sealed partial class Scene_Game
{
    /// <summary>The states in which a quest's scenery stands, if not in all.</summary>
    const int OnlyWhileDoing = 1, OnlyWhileCompleted = 2;

    readonly Dictionary<long, List<QuestObjectTrigger>> _questObjects = [];
    readonly Dictionary<long, List<SceneObject>> _mapObjects = [];
    readonly Dictionary<long, SceneObject> _questStartPoints = [];

    IEnumerable<QuestObjectTrigger> QuestTriggers => _questObjects.Values.SelectMany(static triggers => triggers);

    /// <summary>Null while the next map loads, since objects that are added now would be carried over to it.</summary>
    ResourceMap? MapForQuests => terrain.Loaded ? terrain.resMap : null;

    public void UpdateMapObjectByQuest(TQuest quest)
    {
        if (terrain.resMap is not { } map || QuestRule.GetData(quest) is not { } data)
            return;

        RemoveMapObjectByQuest(quest);
        foreach (var thing in data.mapObjects.Get() ?? [])
        {
            if (thing.mapID != map.id || (thing.param1 == OnlyWhileDoing && quest.state != QuestState.DOING)
                || (thing.param1 == OnlyWhileCompleted && quest.state != QuestState.COMPLETED))
                continue;

            var place = terrain.GetPosition(thing.at) ?? Vector2.Zero;
            var record = ToNetwork.GetTMapObject(-1, thing.file ?? "", (int)place.X, (int)place.Y, 0, 0);
            if (terrain.AddMapObject(record, thing.action) is { } placed)
                _mapObjects.ComputeIfAbsent(data.id, static _ => []).Add(placed);
        }
    }

    public void RemoveMapObjectByQuest(TQuest quest)
    {
        if (_mapObjects.Remove(quest.data_id, out var placed))
            placed.ForEach(terrain.RemoveMapObject);
    }

    /// <summary>A completed quest keeps the objects that it has until its reward is taken.</summary>
    public void RefreshQuestObjects(TQuest quest)
    {
        if (MapForQuests is not { } map || quest.state == QuestState.COMPLETED || QuestRule.GetData(quest) is not { } data)
            return;

        RemoveQuestObjects(quest);
        if (quest.state != QuestState.DOING)
            return;
        foreach (var thing in data.questObjects.Get()?.FindAll(thing => thing.mapID == map.id) ?? [])
        {
            var placed = terrain.AddQuestObject(quest.data_id, thing, quest.mark_object_ids.Contains(thing.id));
            _questObjects.ComputeIfAbsent(data.id, static _ => []).Add(placed.Get<QuestObjectTrigger>()!);
        }
    }

    public void RefreshQuestObjectsByUpdateQuest(TQuest quest)
    {
        UpdateMapObjectByQuest(quest);
        RefreshQuestObjects(quest);
    }

    public void RemoveQuestObjects(TQuest quest)
    {
        if (_questObjects.Remove(quest.data_id, out var triggers))
            triggers.ForEach(static trigger => trigger.Object.Destroy());
    }

    public void RemoveAllQuestObjects()
    {
        QuestTriggers.ToList().ForEach(static trigger => trigger.Object.Destroy());
        _questObjects.Clear();
    }

    public void RefreshAllQuestObjects()
    {
        foreach (var quest in MyPlayer.Get()?.GetQuestDic().Values ?? [])
        {
            if (quest.state is >= QuestState.DOING and <= QuestState.COMPLETED)
                RefreshQuestObjectsByUpdateQuest(quest);
        }
        RefreshAllQuestStartPoints();
    }

    /// <summary>Those that are not yet marked; null when the quest has none on this field.</summary>
    public IEnumerable<SceneObject>? GetQuestObjectsByQuestID(long questID) =>
        _questObjects.GetValueOrDefault(questID)?.Where(static trigger => !trigger.Mark).Select(static trigger => trigger.Object);

    public void RefreshQuestStartPoint(ResourceQuest quest)
    {
        if (MyPlayer.Get() is { } player && quest.startPointObject is { } point && point.mapID == MapForQuests?.id
            && !_questStartPoints.ContainsKey(quest.id) && player.quest.CheckQuestStartCondition(quest))
            _questStartPoints[quest.id] = terrain.AddQuestStartPoint(quest.id, point);
    }

    public void RefreshAllQuestStartPoints()
    {
        foreach (var quest in ResourceManager.Get().cachedQuest_HasStartPoint)
            RefreshQuestStartPoint(quest);
    }

    public void RemoveQuestStartPoint(long questID)
    {
        if (_questStartPoints.Remove(questID, out var marker))
            marker.Destroy();
    }

    public void RemoveAllQuestStartPoint() => _questStartPoints.Keys.ToList().ForEach(RemoveQuestStartPoint);

    /// <summary>Offers a touch on the map to the quest objects, and tells whether one took it.</summary>
    bool CheckQuestObjectTouch(Vector2 point) => QuestTriggers.Any(trigger => trigger.HandleClickedByScreenPosition(point));

    [OnEvent(MY_QUEST_STARTED, MY_QUEST_COMPLETED, MY_QUEST_CANCELED, MY_QUEST_GOT_REWARD)]
    void FollowQuest(GameEvent e)
    {
        if (e.args[0] is not TQuest quest)
            return;

        if (e.type == MY_QUEST_GOT_REWARD)
        {
            RemoveMapObjectByQuest(quest);
            RemoveQuestObjects(quest);
        }
        else
        {
            RefreshQuestObjectsByUpdateQuest(quest);
        }

        // One whose objectives are met from the start is never announced as started.
        if (quest.state > QuestState.NOT_STARTED)
            RemoveQuestStartPoint(quest.data_id);
        // The end of one quest may be the condition of another.
        RefreshAllQuestStartPoints();
        RefreshConditionMapObjectsByTypes([NOT_STARTED_QUEST, DOING_QUEST, COMPLETE_QUEST]);
    }

    /// <summary>A unit that already stands at what it is now led to enters it again.</summary>
    [OnEvent(QUEST_NAVIGATION_UPDATED)]
    void RearmQuestTargets()
    {
        foreach (var drop in DropItems)
            drop.Reset();
        foreach (var trigger in QuestTriggers)
            trigger.ResetStopRangeCollider();
    }

    [OnEvent(POPUP_REMOVED)]
    void OfferQuestItemsAgain(UIPopup closed)
    {
        if (Shell.IsHUDPopup(closed))
            return;
        foreach (var trigger in QuestTriggers)
            trigger.ResetUseItemCollider();
    }

    [OnEvent(MY_UNIT_DEAD, MY_UNIT_RESPAWN)]
    void RearmQuestObjects()
    {
        foreach (var trigger in QuestTriggers)
            trigger.ResetCollider();
    }

    [OnEvent(SETTINGS_CHANGED)]
    void ScaleQuestGuides()
    {
        foreach (var trigger in QuestTriggers)
            trigger.Refresh();
    }
}
