namespace Orvane;

/// <summary>The way to the local player's unit for those who need not care whether there is one.</summary>
public static partial class MyPlayerUnitManager
{
    public static bool NotPresent() => UnitRule.NotPresent(MyPlayerUnit.Get());

    public static bool CanAttackTo(MovableUnit? unit) => MyPlayerUnit.Get()?.CanAttackTo(unit) == true;

    public static bool IsFriendlyWith(MovableUnit? unit, bool includeNPC) =>
        MyPlayerUnit.Get()?.IsFriendlyWith(unit, includeNPC) == true;

    public static Vector2 GetBlockColliderCenter() => MyPlayerUnit.Get()?.GetBlockColliderCenter() ?? Vector2.Zero;

    public static void StopMoveTo() => MyPlayerUnit.Get()?.StopMoveTo();

    // Not built yet: targets and cooling skills (all that follows).
    public static MovableUnit? GetSelectTarget() => null;

    public static MovableUnit? GetAttackTarget() => null;

    public static MovableUnit? GetPureSelectTarget() => null;

    public static void ClearSelectTarget() { }

    public static void SetManualTarget(MovableUnit unit) => NotYet.Say(NotYet.Feature.Targets);

    public static void SetLastTouchedUnitID(long id) { }

    public static void ClearLastTouchedUnitID() { }

    public static void StartSkillCooling(long skillID, TCoolTime tcoolTime) { }

    public static void StartSkillCooling(long skillID, float seconds) { }
}
