namespace Orvane;

// The server's latest word on every unit of the field, also on those that are not made yet.
public sealed partial class Scene_Game
{
    readonly Dictionary<long, TUnit> _tUnitDict = [];
    readonly Dictionary<long, UnitMove2> _lastUnitMove2ByUnitId = [];
    TUnit? _joinedTUnit;

    public TUnit? GetTUnit(long id) => _tUnitDict.GetValueOrDefault(id);

    public void RemoveTUnit(long id) => _tUnitDict.Remove(id);

    /// <summary>The player's own record stays.</summary>
    public void RemoveAllTUnit()
    {
        _tUnitDict.Clear();
        if (_joinedTUnit != null)
            _tUnitDict[_joinedTUnit.id] = _joinedTUnit;
    }

    /// <param name="fixPostion">The record's place holds. Otherwise the player's own unit stays where the client has it.</param>
    /// <param name="IsHandleEvent">The unit shows the record too.</param>
    /// <param name="UseDelay">It does so when its turn in the queue comes, and is made then if need be.</param>
    public void UpdateTUnit(TUnit? tunit, bool fixPostion, bool IsHandleEvent, bool UseDelay)
    {
        if (tunit == null)
            return;
        var unit = GetUnitByID(tunit.id);
        if (GetTUnit(tunit.id) is { } stored)
        {
            if (_joinedTUnit is { } own && own.id == tunit.id)
            {
                if (!fixPostion)
                {
                    tunit.posX = own.posX;
                    tunit.posY = own.posY;
                    tunit.dirX = own.dirX;
                    tunit.dirY = own.dirY;
                }
                stored = own;
                _joinedTUnit = tunit;
            }
            ToNetwork.GetMergedTUnit(stored, tunit);
            if (unit != null)
            {
                unit.gs_old_tunit = unit.gs_tunit;
                unit.gs_tunit = tunit;
            }
        }
        _tUnitDict[tunit.id] = tunit;

        if (IsHandleEvent && UseDelay)
            UpdateMovableUnit(tunit, fixPostion);
        else if (IsHandleEvent)
            unit?.HandleTUnit(tunit, fixPostion);
    }

    /// <summary>Holds the newest move of a unit that is known but not made yet.</summary>
    public void CacheToWaitingPackets(long unitId, UnitMove2 move)
    {
        if (_tUnitDict.ContainsKey(unitId))
            _lastUnitMove2ByUnitId[unitId] = move;
    }

    public bool IsEmptyWaitingPackets(long unitId) => !_lastUnitMove2ByUnitId.ContainsKey(unitId);

    /// <summary>Puts a unit that has been made meanwhile where its held move says.</summary>
    public void HandleWaitingPackets(long unitId)
    {
        if (GetUnitByID(unitId) is not { } unit || !_lastUnitMove2ByUnitId.Remove(unitId, out var move))
            return;
        move.fixPosition = true;
        unit.HandleUnitMove(move);
    }

    /// <param name="unitId">0 for all but the player's own.</param>
    public void ClearWaitingPacket(long unitId)
    {
        if (unitId != 0)
        {
            _lastUnitMove2ByUnitId.Remove(unitId);
            return;
        }
        foreach (long id in _lastUnitMove2ByUnitId.Keys.Where(id => id != _joinedTUnit?.id))
            _lastUnitMove2ByUnitId.Remove(id);
    }
}
