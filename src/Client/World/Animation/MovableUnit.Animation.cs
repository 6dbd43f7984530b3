namespace Orvane;

// Steering the animators of the unit's parts, and the sheet player of a body that has none.
public partial class MovableUnit
{
    /// <summary>The skin's animator first, then those of the things that it wears.</summary>
    readonly List<CachedAnimator> _partsAnimator = [];

    /// <summary>The keys of the record that are in force.</summary>
    readonly List<string> _animationKeys = [];

    CachedAnimator? _unitSkinAnimator;
    bool _useSpriteAnimator;

    public AnimatedSprite SpriteAnimator => gs_s.GetSpriteAnimator();

    /// <summary>A player who is held up walks on the spot.</summary>
    bool LooksMoving => gs_tunit is { dead: false } record && (record.moveEnabled || _cutSceneMove)
        && (_velocity != Vector2.Zero || (record.type == UnitType.PLAYER && HasState(UnitState.STUCK)));

    public void UpdateAnimatorParams(CachedAnimator a)
    {
        a.invalid |= !a.animator.Exists();
        if (a.invalid)
            return;
        if (a.hasKeyMoving)
            a.animator.Set(UnitKeys.Moving, LooksMoving);
        if (a.hasKeySit)
            a.animator.Set(UnitKeys.Sit, HasState(UnitState.SIT));
        if (a.hasKeyDirection)
            a.animator.Set(UnitKeys.Direction, UnitKeys.DirectionOf(gs_direction));

        // Nobody lies down in armour, gets up without it, or sits on a mount that is not there yet.
        if (!_checkUpdateClothes)
            return;
        if (a.hasKeyDead)
            a.animator.Set(UnitKeys.Dead, gs_tunit is { dead: true });
        if (a.hasKeyRiding)
            a.animator.Set(UnitKeys.Riding, IsRiding);
    }

    /// <summary>A switch is on while the record lists its key; a trigger fires once, and is struck from the record.</summary>
    public void UpdateAnimationKeys()
    {
        if (gs_tunit?.activatedAnimationKeys is not { } active || active.Count + _animationKeys.Count == 0)
            return;
        List<string> fired = [];
        foreach (string key in _animationKeys.Except(active))
            SetAnimationKey(key, false, fired);
        foreach (string key in active.Except(_animationKeys))
            SetAnimationKey(key, true, fired);
        active.RemoveAll(fired.Contains);
        _animationKeys.Clear();
        _animationKeys.AddRange(active);
    }

    /// <param name="usedTrigger">Takes the key if it was switched on and turns out to be a trigger.</param>
    public void SetAnimationKey(string key, bool value, List<string>? usedTrigger = null)
    {
        SetParameter(key, AnimatorParameterKind.Bool, value);
        if (SetParameter(key, AnimatorParameterKind.Trigger, true) && value)
            usedTrigger?.Add(key);
    }

    public void SetAnimationTrigger(string key) => SetParameter(key, AnimatorParameterKind.Trigger, true);

    public void SetWeaponType()
    {
        var weapon = gs_tunit is { } record
            ? GameUtility.GetClothItem(UnitSkinSlot.Weapon, record.clothes, record.dead, showAvatar: true, record.hideHat)
            : null;
        foreach (var part in _partsAnimator)
            part.animator.Set(UnitKeys.AttackType, UnitKeys.AttackTypeOf(weapon.GetData()));
    }

    public AnimatedSprite GetSpriteAnimator() => SpriteAnimator;

    public bool PlaySpriteAnimator(string name, int loop) => gs_s.PlaySpriteAnimator(name, loop);

    public void StopSpriteAnimator() => gs_s.StopSpriteAnimator();

    public void SetSpriteAnimatorResSprite(ResourceSprite sheet) => gs_s.SetSpriteAnimatorResSprite(sheet);

    /// <returns>Whether a part has a parameter of that name and kind.</returns>
    bool SetParameter(AnimatorKey key, AnimatorParameterKind kind, bool value)
    {
        SetIdleStateBreak();
        bool isKnown = false;
        foreach (var part in _partsAnimator)
        {
            if (part.animator.KindOf(key) != kind)
                continue;
            part.animator.Set(key, value);
            isKnown = true;
        }
        return isKnown;
    }
}
