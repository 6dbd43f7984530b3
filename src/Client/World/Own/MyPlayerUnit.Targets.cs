namespace Orvane;

// Whom the player has chosen.
public sealed partial class MyPlayerUnit
{
    /// <summary>The dead ally whom automatic play is to revive, and the skill for it.</summary>
    MovableUnit? _resurrectTarget;

    PlayerSkillData? _autoResurrectSkill;

    public override void HandleClicked() => SetManualTargetUnit(SetSelectTargetUnit(this));

    // Not built yet: targets (all that follows).
    public MovableUnit? SetSelectTargetUnit(MovableUnit? unit) => null;

    public MovableUnit? GetSelectTarget() => null;

    public MovableUnit? GetAttackTarget() => null;

    /// <summary>The direction in which a hostile unit stands right in front, if one does.</summary>
    public Vector2? GetNearUnitDir(MovableUnit target) => null;

    public MovableUnit? GetManualTargetUnit() => null;

    public void SetManualTargetUnit(MovableUnit? unit) { }

    public void AddShotTarget(MovableUnit target) { }

    public void ClearMarkedUnits() { }

    /// <summary>A walk has ended.</summary>
    void ResetAutoTargetTimer() { }

    /// <summary>Forgets every kind of target, the selected one last.</summary>
    void ClearTargets() { }
}
