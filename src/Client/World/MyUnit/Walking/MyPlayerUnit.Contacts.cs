/*
 * Sorts the colliders that the unit enters, stays in or leaves into named map objects, nameless
 * trigger areas, dropped items and people, and passes each to its handler. NamedObjectOf tells the
 * first two apart, as they share a layer. Staying matters only for named objects, where the
 * handler depends on whether the walk has a map object as its goal.
 */
using static Orvane.GameEventType;

namespace Orvane;

// What it means when the unit steps into an area or comes up to somebody.
public sealed partial class MyPlayerUnit
{
    MovableUnit? _touchedUnit;

    public QuestObjectTrigger? touchedQuestObjectTrigger { get; set; }

    /// <summary>The person whom the unit stands beside.</summary>
    public MovableUnit? GetTouchedUnit() => _touchedUnit.OrNull();

    /// <summary>
    /// Null ends the contact; the action button is bound again either way, but the event is raised
    /// only for a new person.
    /// </summary>
    public void SetTouchedUnit(MovableUnit? target)
    {
        _touchedUnit = target;
        BindActionButton();
        if (target != null)
            Shell.DispatchEvent(MY_UNIT_TOUCHED_UNIT);
    }

    protected override void OnAreaEntered(Collider c)
    {
        if (_scene is not { terrain.isfixedObjPosition: true })
            return;

        // This test must precede the layer test below, which a named object would pass too.
        if (NamedObjectOf(c) is { } thing)
            EnterMapObject(thing);
        else if (c.Object.Layer == Scene_Game.layerTerrainTrigger)
            EnterNamelessArea(c);
        else if (c.Object.Layer == Scene_Game.layerDropItem)
            EnterDropItem(c);
        else if (c.Object.GetInParents<MovableUnit>() is { IsPersonInSight: true, gs_resUnit.canClick: true } person)
            SetTouchedUnit(person);
    }

    protected override void OnAreaStaying(Collider c)
    {
        if (NamedObjectOf(c) is not { } thing)
            return;
        if (_finalMapObject != null)
            StayInMapObject(thing);
        else
            PushAgainstGate(thing);
    }

    protected override void OnAreaLeft(Collider c)
    {
        // Unlike entering, leaving does not ask for isfixedObjPosition, so a contact can end even
        // while new ones are ignored.
        if (NamedObjectOf(c) is { } thing)
            LeaveMapObject(thing);
        else if (c.Object.Layer == Scene_Game.layerTerrainTrigger)
            LeaveNamelessArea(c);
        else if (c.Object.Layer == Scene_Game.layerDropItem)
            LeaveDropItem(c);
        else if (_touchedUnit?.Object == c.Object)
            SetTouchedUnit(null);
    }

    static MapObjectTrigger? NamedObjectOf(Collider c) =>
        c.Object.Layer == Scene_Game.layerTerrainTrigger && c.Get<MapObjectTrigger>() is { objectName.Length: > 0 } thing
            ? thing : null;

    static void LeaveNamelessArea(Collider c)
    {
        c.Object.GetInParents<QuestObjectTrigger>()?.HandlePlayerExit(c);
        c.Object.GetInParents<MapObjectCaptureTrigger>()?.HandlePlayerExit(c);
        c.Object.GetInParents<QuestStartPointTrigger>()?.HandlePlayerExit();
    }

    void EnterNamelessArea(Collider c)
    {
        // A dead unit enters no quest object or capture area, yet still reaches a quest's start
        // point below; LeaveNamelessArea reports the exit to all three, dead or alive.
        if (gs_tunit is { dead: false })
        {
            if (c.Object.GetInParents<QuestObjectTrigger>() is { Mark: false } questObject)
                questObject.HandlePlayerEnter(c);
            c.Object.GetInParents<MapObjectCaptureTrigger>()?.HandlePlayerEnter(c);
        }
        c.Object.GetInParents<QuestStartPointTrigger>()?.HandlePlayerEnter();
    }
}
