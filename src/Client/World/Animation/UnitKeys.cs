namespace Orvane;

/// <summary>The parameters by which the animators of bodies, pets and worn things are steered.</summary>
public static class UnitKeys
{
    /// <summary>The values of <see cref="Direction"/>. A figure that faces right is also mirrored.</summary>
    public const int FacingLeft = 0, FacingRight = 1, FacingDown = 2, FacingUp = 3;

    /// <summary>Numbers.</summary>
    public static readonly AnimatorKey Action = nameof(Action), AttackType = nameof(AttackType), Direction = nameof(Direction);

    /// <summary>Switches.</summary>
    public static readonly AnimatorKey Moving = nameof(Moving), Sit = nameof(Sit), Dead = nameof(Dead), Riding = nameof(Riding);

    /// <summary>On while a buff of that key is at work, which has the unit on its knees.</summary>
    public static readonly AnimatorKey Dazed = nameof(Dazed);

    /// <summary>On while a state plays that nothing should cut short.</summary>
    public static readonly AnimatorKey PreventAnyState = nameof(PreventAnyState), PreventAnyState2 = nameof(PreventAnyState2);

    /// <summary>A trigger.</summary>
    public static readonly AnimatorKey Attack = nameof(Attack);

    public static int DirectionOf(Vector2 facing) =>
        facing.Y < 0 ? FacingDown : facing.Y > 0 ? FacingUp : facing.X < 0 ? FacingLeft : FacingRight;

    /// <summary>The value of <see cref="AttackType"/>: 0 unarmed, 1 swinging, 2 thrusting.</summary>
    public static int AttackTypeOf(ResourceItem? weapon) => weapon == null ? 0 : weapon.ContainsTag(ResourceTag.SPEAR) ? 2 : 1;
}
