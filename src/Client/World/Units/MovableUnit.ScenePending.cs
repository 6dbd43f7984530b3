namespace Orvane;

/// <summary>Gives way to the unit's own methods of these names.</summary>
static class MovableUnitScenePending
{
    // Not built yet: the body's animation.
    public static void SetAnimationTrigger(this MovableUnit unit, string key) { }

    public static void SetEnableMonsterWeapon(this MovableUnit unit, int index, bool value) { }

    public static void ClearMonsterWeapon(this MovableUnit unit) { }
}
