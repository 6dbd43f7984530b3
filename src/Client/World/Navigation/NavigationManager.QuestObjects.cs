using static Orvane.QuestObjectiveType;

namespace Orvane;

// Which of the followed quest's objects, or of its items on the ground, the unit walks to next.
public sealed partial class NavigationManager
{
    /// <summary>The unit asks in every fixed step, and a search costs a path to each object.</summary>
    SceneObject? _targetQuestObject;

    bool _pauseFindQuestObject;

    /// <summary>What the unit stands at while the search is paused.</summary>
    SceneObject? findObj;

    public SceneObject? GetTargetQuestSceneObject()
    {
        if (_pauseFindQuestObject || GetTargetQuest() is not { state: QuestState.DOING } || MyUnit is not { } me)
            return null;
        if (_targetQuestObject is { ActiveInTree: true } && _targetQuestObject.Exists())
            return _targetQuestObject;

        _targetQuestObject = null;
        _targetQuestObject = FindClosestQuestObject(me.GetColliderCenter());
        CalculateAutoMovingDistance(_targetQuestObject);
        return _targetQuestObject;
    }

    /// <summary>On this map. Of objects it is the one with the shortest way, of items the nearest.</summary>
    public SceneObject? FindClosestQuestObject(Vector2 fromPos) => _targetQuestObjective switch
    {
        _ when _targetQuestObject.Exists() => null,
        { type: QUESTOBJECT_CLICKED or QUESTOBJECT_CAPTURE or QUESTOBJECT_AREA_POINT or QUESTOBJECT_AREA_USE_ITEM } =>
            FindByShortestWay(fromPos),
        { type: GET_FIELD_DROP_ITEM } goal => FindNearestDrop(goal.id, fromPos),
        _ => null,
    };

    /// <summary>Of the quest's open objects on another map, the one nearest to where the walk will enter it.</summary>
    public QuestObject? GetFirstClosestQuestObject(long questID, long mapID)
    {
        if (MyPlayer.Get()?.GetTQuestByDataID(questID) is not { state: QuestState.DOING } quest
            || FindPath(mapID) is not [.., { prev: { } from }] || ResourceManager.Get().GetLazyMapByID(mapID) is not { } map)
            return null;

        var arrival = PlaceNamed(PortalBack(map, from)) ?? Vector2.Zero;
        return UnmarkedObjectsOf(quest).Where(thing => PlaceNamed(thing.at) != null)
            .MinBy(thing => Vector2.DistanceSquared(arrival, PlaceNamed(thing.at)!.Value));

        Vector2? PlaceNamed(string? name) =>
            map.objList.Find(thing => thing.name == name) is { } found ? new(found.x, found.y) : null;
    }

    public bool IsTargetQuestObject(SceneObject thing) => thing == _targetQuestObject;

    public void PauseFindQuestObject(SceneObject obj)
    {
        _pauseFindQuestObject = true;
        findObj = obj;
    }

    public void ResumeFindQuestObject() => _pauseFindQuestObject = false;

    public bool IsPausedOn(SceneObject obj) => _pauseFindQuestObject && findObj == obj;

    /// <summary>The object is marked, or the item is gone: the next step searches again.</summary>
    public void ClearTargetQuestObject()
    {
        ForgetQuestObject();
        MyUnit?.touchedQuestObjectTrigger = null;
        // A walk to anywhere else may pass a place by chance, and goes on.
        if (GetTargetQuest() is { state: QuestState.DOING })
            MyUnit?.StopMoveTo();
    }

    static IEnumerable<QuestObject> UnmarkedObjectsOf(TQuest quest) =>
        QuestRule.GetData(quest)?.questObjects.Get()?.Where(thing => !quest.mark_object_ids.Contains(thing.id)) ?? [];

    static SceneObject? FindNearestDrop(long itemID, Vector2 from) => Scene_Game.Get()?.GetFieldDropItemByID(itemID)
        .Select(static drop => drop.Object)
        .Reverse()
        .MinBy(drop => Vector2.DistanceSquared(from, drop.Position2D));

    SceneObject? FindByShortestWay(Vector2 from)
    {
        Terrain2D.CheckTileOccupied? checker =
            Room.Get()?.NeedToCheckOccupiedUnit() == true ? MyPlayerUnit.CheckTileOccupied : null;
        return Scene_Game.Get()?.GetQuestObjectsByQuestID(_target.ID)?
            .OrderBy(thing => Vector2.DistanceSquared(from, thing.Position2D))
            .MinBy(thing => Terrain!.FindPath(from.WithZ(), thing.Position, checker)?.Count ?? int.MaxValue);
    }

    void ForgetQuestObject()
    {
        _targetQuestObject = null;
        _pauseFindQuestObject = false;
    }
}
