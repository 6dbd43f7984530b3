/*
 * SetTargetMark moves the mark from the old target to the new one, and lets a party member keep a
 * second mark on the party's living target. Mark collects in excepts what has to stay, and
 * ClearMarkedUnits takes away the rest. SendGroupTarget is the leader's side, SetGroupTarget and
 * ClearGroupTarget receive the party's target.
 */
namespace Orvane;

// The marks under the selected target and under the party's, which is the one that its leader has selected.
public sealed partial class MyPlayerUnit
{
    readonly List<MovableUnit> _markedUnits = new(2);

    /// <summary>The marks that survive a change of target.</summary>
    readonly List<MovableUnit> excepts = new(2);

    MovableUnit? _markedTarget;

    static bool LeadsParty => MyPlayer.Get()?.IsPartyMaster() == true;

    public void SetTargetMark(MovableUnit? target)
    {
        excepts.Clear();
        if (_markedTarget.OrNull() is { } old)
        {
            // For a leader the old mark always goes, as its new target becomes the party's.
            bool stays = !LeadsParty && IsPartysTarget(old) && old.gs_tunit is { dead: false };
            Mark(old, isShown: stays, isGroupTarget: stays);
        }
        // Comes after the old target, so that if both are the same unit it ends up marked.
        if (target.Exists())
            Mark(target, isShown: true, isGroupTarget: LeadsParty || IsPartysTarget(target));
        ClearMarkedUnits(excepts);
        _markedTarget = target;
    }

    public void AddMarkedUnit(MovableUnit unit)
    {
        if (!_markedUnits.Contains(unit))
            _markedUnits.Add(unit);
    }

    public void ClearMarkedUnits(List<MovableUnit>? exceptUnits = null)
    {
        // Runs backwards because RemoveAt shifts the later entries.
        for (int i = _markedUnits.Count - 1; i >= 0; i--)
        {
            if (exceptUnits?.Contains(_markedUnits[i]) == true)
                continue;
            _markedUnits[i].OrNull()?.SetTileMarkActive(false);
            _markedUnits.RemoveAt(i);
        }
    }

    /// <summary>The leader makes its own target the party's.</summary>
    public void SendGroupTarget()
    {
        if (!LeadsParty)
            return;
        // GetAttackTarget may select a unit and thereby empty all slots, so the group slot is
        // filled only after it.
        var target = GetAttackTarget();
        target?.SetTileMarkColor(isGroupTarget: true);
        _groupAttackTarget = target;
        long id = target?.gs_id ?? 0;
        MyPlayer.Get()!.gs_tparty!.attack_unit_id = id;
        SendTarget(id);
    }

    /// <summary>A member who follows takes the leader's target, unless it has a fight of its own.</summary>
    public void SetGroupTarget(long unitID)
    {
        if (LeadsParty)
            return;
        var group = _scene?.GetUnitByID(unitID);
        _groupAttackTarget = group;
        // Without following, the leader's target is only remembered.
        if (Scene_Game.GetFollow() != FollowMode.ENABLED || (group == _selectTargetUnit && CanAttackTo(group)))
            return;

        if (!CanAttackTo(_manualTarget) && !CanAttackTo(_shotTarget) && !CanAttackTo(_counterTarget)
            && !CanAttackTo(_attackedMeTarget))
        {
            // A target that cannot be selected leaves the old one, so the mark goes to the result.
            SetTargetMark(SetSelectTargetUnit(group));
            return;
        }
        var own = GetAttackTarget();
        if (own != group)
            SetTargetMark(own);
    }

    public void ClearGroupTarget()
    {
        // Emptied first, or GetAttackTarget could select the party's target again.
        _groupAttackTarget = null;
        SetTargetMark(GetAttackTarget());
    }

    static bool IsPartysTarget(MovableUnit unit) => MyPlayer.Get()?.gs_tparty?.attack_unit_id == unit.gs_id;

    void Mark(MovableUnit unit, bool isShown, bool isGroupTarget)
    {
        unit.SetTileMarkActive(isShown);
        unit.SetTileMarkColor(isGroupTarget);
        unit.RefreshAllNames();
        if (!isShown)
            return;
        excepts.Add(unit);
        AddMarkedUnit(unit);
    }
}
