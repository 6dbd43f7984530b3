using System.Collections;
using static Orvane.GameEventType;

namespace Orvane;

// Units come and go. Dressing a player takes time, so those who come wait in a queue and are made one in each frame.
public sealed partial class Scene_Game
{
    const string DoorSound = "door";

    readonly List<JoinUnitInfo> _joinUnits = [];
    Routine? creation;

    static Template UnitTemplate => Template.Of<UnitStarter>();

    /// <summary>Queues a unit to be made, or to take its record if it is there by then.</summary>
    public void UpdateMovableUnit(TUnit unit, bool fixposition)
    {
        _joinUnits.Add(new JoinUnitInfo(unit, fixposition));
        StartCreation();
    }

    public MovableUnit JoinUnit(TUnit tunit, bool fixPosition)
    {
        if (GetUnitByID(tunit.id) is { } unit)
        {
            unit.HandleTUnit(tunit, fixPosition);
        }
        else
        {
            unit = CreateUnit(tunit);
            if (MyUnit == null)
                Shell.PlaySE(DoorSound);
        }
        Shell.DispatchEvent(UNIT_JOINED, unit);
        return unit;
    }

    public MovableUnit CreateUnit(TUnit tunit)
    {
        var unit = unitObjectPooling.GetUnitObject();
        Place(unit, tunit);
        unit.RefreshVisible();
        Register(unit, tunit.id);
        // Now, or a later move that reaches the unit before its first frame would be undone by the older one.
        HandleWaitingPackets(tunit.id);
        return unit;
    }

    public MyPlayerUnit CreateMyUnit(TUnit tunit)
    {
        var unit = UnitTemplate.Create().Add<MyPlayerUnit>();
        MyPlayerUnit.Set(unit);
        Place(unit, tunit);
        Register(unit, tunit.id);
        followCamera.target = unit.Object;
        Shell.DispatchEvent(MY_UNIT_INIT);
        return unit;
    }

    // A unit whose record is faulty must not keep the player, or the other units, from the field.
    static void Place(MovableUnit unit, TUnit record) =>
        Guarded.Run(() => unit.HandleTUnit(record, fixPosition: true), $"Unit {record.id} failed to take its record");

    void Register(MovableUnit unit, long id)
    {
        _unitDict[id] = unit;
        if (!unitList.Contains(unit))
            unitList.Add(unit);
    }

    void StartCreation()
    {
        if (creation is null or { IsDone: true })
            creation = StartRoutine(CreateQueuedUnits());
    }

    IEnumerator CreateQueuedUnits()
    {
        while (_joinUnits.Count > 0)
        {
            if (terrain.Loaded && MyUnit != null)
            {
                var next = _joinUnits[0];
                _joinUnits.RemoveAt(0);
                JoinQueued(next);
            }
            yield return Wait.Frame;
        }
        if (terrain.Loaded)
            CreateJoinedDropItems();
        Refresh();
    }

    // The stored record has all that the server said while the unit waited.
    void JoinQueued(JoinUnitInfo entry)
    {
        var unit = JoinUnit(GetTUnit(entry.tUnit.id) ?? entry.tUnit, entry.fixPosition);
        if (entry.fixPosition && unit is MyPlayerUnit me)
            me.RestartAutoMove();
    }

    [OnPacket]
    void AddJoinedUnit(UnitJoined joined)
    {
        if (joined.unit is not { } record)
            return;
        if (MyUnit is { } me && me.gs_id == record.id)
        {
            // It stays on the map even if it was told to leave, and then only has to be found again.
            Register(me, record.id);
            _tUnitDict.TryAdd(record.id, _joinedTUnit ?? record);
            return;
        }
        UpdateTUnit(record, fixPostion: true, IsHandleEvent: true, UseDelay: true);
    }

    [OnPacket]
    void Dismiss(UnitLeft left)
    {
        _joinUnits.RemoveAll(entry => entry.tUnit.id == left.unitID);
        _lastUnitMove2ByUnitId.Remove(left.unitID);
        if (GetUnitByID(left.unitID) is not { } unit)
            return;

        var record = unit.gs_tunit;
        RemoveAttackedTarget(unit);
        unit.DestroyUnit(fadeOut: record?.dead == true && unit != MyUnit);
        _unitDict.Remove(left.unitID);
        unitList.Remove(unit);
        Shell.DispatchEvent(TUNIT_LEFT, record);
        if (MyUnit == null || MyUnit == unit)
            Shell.PlaySE(DoorSound);
        RemoveTUnit(left.unitID);
    }

    [OnEvent(UNIT_JOINED)]
    static void PointAtBoss(MovableUnit unit)
    {
        if (unit is { gs_resUnit: { } data, gs_tunit: { } record }
            && Room.Get()?.IsInstantMode == true && data.ContainsTag(ResourceTag.BOSS))
            Shell.DispatchEvent(GAME_SCENE_TARGET_UNIT_ID_REFRESHED, record.id);
    }

    readonly record struct JoinUnitInfo(TUnit tUnit, bool fixPosition);
}
