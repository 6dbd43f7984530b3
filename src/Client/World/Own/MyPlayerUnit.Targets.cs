namespace Orvane;

// Whom the player has chosen.
public sealed partial class MyPlayerUnit
{
    public override void HandleClicked() => SetManualTargetUnit(SetSelectTargetUnit(this));

    // Not built yet: targets (all that follows).
    public MovableUnit? SetSelectTargetUnit(MovableUnit? unit) => null;

    public MovableUnit? GetManualTargetUnit() => null;

    public void SetManualTargetUnit(MovableUnit? unit) { }

    public void AddShotTarget(MovableUnit target) { }

    public void ClearMarkedUnits() { }

    /// <summary>Forgets every kind of target, the selected one last.</summary>
    void ClearTargets() { }
}
