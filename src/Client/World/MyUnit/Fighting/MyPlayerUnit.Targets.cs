namespace Orvane;

// Whom the player has chosen. Six slots propose a target, each for a reason of its own; selecting one empties them all.
public sealed partial class MyPlayerUnit
{
    const long NoUnitID = -1;

    /// <summary>Whom the player's skills were aimed at or have hurt.</summary>
    readonly List<MovableUnit> _allShotTargets = [];

    readonly OutgoingRecords<SetSelectTarget> targetReports = new(UsualReports);

    MovableUnit? _selectTargetUnit;
    MovableUnit? _manualTarget, _shotTarget, _counterTarget, _attackedMeTarget, _groupAttackTarget, _autoAttackTarget;
    int _selectedSelecterSkillID = -1;

    public override void HandleClicked() => SetManualTargetUnit(this);

    /// <summary>The selected target if it can be attacked; else selects the first proposed one that can.</summary>
    public MovableUnit? GetAttackTarget()
    {
        if (CanAttackTo(_selectTargetUnit))
            return _selectTargetUnit;

        var group = Scene_Game.GetFollow() == FollowMode.ENABLED ? _groupAttackTarget : null;
        ReadOnlySpan<MovableUnit?> slots =
            [_manualTarget, _shotTarget, _counterTarget, _attackedMeTarget, group, _autoAttackTarget];
        foreach (var proposed in slots)
        {
            if (CanAttackTo(proposed))
                return SetSelectTargetUnit(proposed);
        }
        return null;
    }

    public MovableUnit? GetSelectTarget() =>
        UnitRule.IsTargetable(_selectTargetUnit, isSkillTarget: false) ? _selectTargetUnit : null;

    /// <summary>The selected target, even while it cannot be targeted.</summary>
    public MovableUnit? GetPureSelectTarget() => _selectTargetUnit;

    public MovableUnit? GetShotTarget() => _shotTarget;

    public bool IsManualTarget(MovableUnit? unit) => unit.Exists() && _manualTarget?.gs_id == unit.gs_id;

    /// <returns>The selected target: the old one, if the new one cannot be targeted.</returns>
    public MovableUnit? SetSelectTargetUnit(MovableUnit? target)
    {
        if (MyPlayer.Get() is not { } player)
            return _selectTargetUnit;
        if (target != null && !UnitRule.IsTargetable(target, isSkillTarget: false))
        {
            RemoveState(UnitState.ATTACKING);
            return _selectTargetUnit;
        }
        if (target == _selectTargetUnit)
            return target;

        if (!CanAttackTo(target))
            RemoveState(UnitState.ATTACKING);
        long id = target?.gs_id ?? NoUnitID;
        SendTarget(id);
        player.GetPartyPlayer(player.gs_id)?.party?.target_unit_id = id;
        if (player.IsPartyMaster())
            player.gs_tparty!.attack_unit_id = id;

        ClearProposedTargets();
        _selectTargetUnit = target;
        SetTargetMark(target);
        Shell.DispatchEvent(GameEventType.MY_UNIT_TARGET_SELECTED, target);
        return target;
    }

    public void SetManualTargetUnit(MovableUnit? target) => _manualTarget = SetSelectTargetUnit(target);

    public void SetShotTargetUnit(MovableUnit? target) => _shotTarget = SetSelectTargetUnit(target);

    public void SetAutoTargetUnit(MovableUnit? target) => _autoAttackTarget = SetSelectTargetUnit(target);

    public void ClearSelectTarget() => SetSelectTargetUnit(null);

    public void ClearTargets()
    {
        ClearProposedTargets();
        ClearSelectTarget();
    }

    /// <summary>Lets go of a unit that leaves. Units are pooled, so a reference that was kept would soon mean another.</summary>
    public void Forget(MovableUnit gone)
    {
        if (_selectTargetUnit == gone)
            ClearSelectTarget();
        Drop(ref _manualTarget);
        Drop(ref _shotTarget);
        Drop(ref _counterTarget);
        Drop(ref _attackedMeTarget);
        Drop(ref _groupAttackTarget);
        Drop(ref _autoAttackTarget);
        Drop(ref _resurrectTarget);
        Drop(ref _markedTarget);
        Drop(ref castingSkillData.targetUnit);
        _allShotTargets.Remove(gone);
        if (_markedUnits.Remove(gone))
            gone.SetTileMarkActive(false);

        void Drop(ref MovableUnit? slot) => slot = slot == gone ? null : slot;
    }

    public void AddShotTarget(MovableUnit? target)
    {
        if (target.Exists() && !_allShotTargets.Contains(target))
            _allShotTargets.Add(target);
    }

    /// <summary>Whether the player has been hitting others than this unit, and has not chosen it by hand.</summary>
    public bool CheckNeedToSetShotTarget(MovableUnit? target) =>
        target != null && target != _manualTarget && _allShotTargets.Count > 0 && !_allShotTargets.Contains(target);

    /// <summary>Selects the nearest enemy among those that were hit, and forgets them all.</summary>
    public MovableUnit? SetShotTargetUnitFromAllShotTargets()
    {
        MovableUnit? nearest = null;
        foreach (var unit in _allShotTargets)
        {
            if (CanAttackTo(unit) && (nearest == null || CompareUnitsByDistanceFromMe(unit, nearest) < 0))
                nearest = unit;
        }
        _allShotTargets.Clear();
        if (nearest != null)
            SetShotTargetUnit(nearest);
        return nearest;
    }

    /// <summary>Of all open target selectors, only this skill's numbers the units on the map.</summary>
    public void SetSelectedSelecterSkillID(int skillID) => _selectedSelecterSkillID = skillID;

    public bool IsSelectedSelecterSkillID(int skillID) => skillID == _selectedSelecterSkillID;

    void SendTarget(long unitID)
    {
        var report = targetReports.Take(WorldClient.Get());
        report.unit_id = unitID;
        WorldClient.Get().SendPacket(report);
    }

    void ClearProposedTargets()
    {
        _manualTarget = null;
        _shotTarget = null;
        _counterTarget = null;
        _attackedMeTarget = null;
        _groupAttackTarget = null;
        _autoAttackTarget = null;
    }
}
