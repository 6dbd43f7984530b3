namespace Orvane;

/// <summary>The animator of one part of a figure, and which of a unit's parameters it has.</summary>
public sealed class CachedAnimator(Animator a)
{
    public readonly Animator animator = a;

    public readonly bool hasKeyMoving = a.HasParameter(UnitKeys.Moving);
    public readonly bool hasKeySit = a.HasParameter(UnitKeys.Sit);
    public readonly bool hasKeyDead = a.HasParameter(UnitKeys.Dead);
    public readonly bool hasKeyRiding = a.HasParameter(UnitKeys.Riding);
    public readonly bool hasKeyDirection = a.HasParameter(UnitKeys.Direction);
    public readonly bool hasKeyAttack = a.HasParameter(UnitKeys.Attack);

    /// <summary>Set by whoever finds that the animator is gone.</summary>
    public bool invalid;
}
