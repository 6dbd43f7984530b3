/*
 * Hits from the server arrive in HandleAttackedFromServer, which notes the attacker as a proposed
 * target, may send the mount away and, if CanSetCounterAttack agrees, selects the attacker as
 * _counterTarget and starts _counterTimer. IsCounterAttackDue runs that timer down by the elapsed
 * time it is given and answers true once it has reached zero. Both ask CanCounterAttack, so a
 * counterattack allowed at the hit is dropped if the player starts to run or touches the pad
 * before it is due.
 */
using static Orvane.Constants;

namespace Orvane;

// Being hit: remembering by whom, falling off the mount, and striking back even without automatic play.
public sealed partial class MyPlayerUnit
{
    /// <summary>Seconds until it strikes back.</summary>
    float _counterTimer;

    /// <summary>Hits taken in the saddle since the unit last ran.</summary>
    int _attackedCountInStanding;

    public override void HandleAttackedFromServer(long attackerID, long skillID, int damage, int damageType)
    {
        base.HandleAttackedFromServer(attackerID, skillID, damage, damageType);
        if (gs_tunit is not { dead: false } || _scene?.GetUnitByID(attackerID) is not { } sender)
            return;

        // While the unit fights its last attacker, a hit from someone else does not replace that
        // one.
        bool fightsLastAttacker = GetAttackTarget() is { } target && target == _attackedMeTarget;
        if (!fightsLastAttacker && CanAttackTo(sender))
            _attackedMeTarget = sender;

        if (IsRiding)
        {
            bool isPlayer = sender.gs_tunit?.type == UnitType.PLAYER;
            // A player's hit unseats at once and is not counted; other hits only add up to the
            // limit.
            if (isPlayer || ++_attackedCountInStanding >= GameData.PLAYER.PETRIDE_COUNTERATTACK_COUNT)
                MyPlayer.Get()?.pet.DespawnCurrentPet2();
            if (isPlayer)
                return;
        }

        if (_counterTarget != null || !CanSetCounterAttack(sender, skillID, damageType))
            return;
        _counterTimer = GameData.PLAYER.AUTO_COUNT_TIME.GetSafe(GameSettingsWithPlayer.Get().autoCounterAttackV2);
        // Selecting empties all proposed slots, this one included, so the slot has to be filled
        // from the result afterwards.
        _counterTarget = SetSelectTargetUnit(sender);
    }

    public bool CanCounterAttack()
    {
        var navigation = NavigationManager.Get();
        // The setting is both switch and index into AUTO_COUNT_TIME: 0 turns counterattacks off.
        return GameSettingsWithPlayer.Get().autoCounterAttackV2 > 0 && _manualTarget == null
            && !HasState(UnitState.RUNNING) && !IsPadTouched
            && !(navigation.IsNavigating() && navigation.GetTargetQuest() != null)
            && MyPlayer.Get()?.gs_mount == null
            && Room.Get()?.ResMap?.ContainsTag(ResourceTag.PARTY_RAID) != true
            && !HasBuffByTag(ResourceTag.NO_SKILL);
    }

    public bool CanSetCounterAttack(MovableUnit? sender, long skillID, int damageType) =>
        CanCounterAttack() && _counterTarget is not { gs_tunit.dead: false }
        && sender is { gs_tunit.type: not UnitType.PLAYER }
        && !HasState(UnitState.ATTACKING) && !HasState(UnitState.CASTING) && !IsSkillCasting()
        && damageType is not (DamageType.DEBUFF or DamageType.REFLECTED) && !AttackedByNoDispelBuff(skillID);

    /// <summary>Whether the skill leaves its victim unable to use any.</summary>
    public bool AttackedByNoDispelBuff(long skillID) => ResourceSkill.Get(skillID) is { } skill
        && ResourceBuff.Get(skill.debuffID.Get(0))?.ContainsTag(ResourceTag.NO_SKILL) == true;

    bool IsCounterAttackDue(float elapsed)
    {
        if (_counterTarget is not { } target)
            return false;
        if (!CanCounterAttack() || target != GetAttackTarget())
        {
            _counterTarget = null;
            return false;
        }

        // Tested before the subtraction: with 0.05 left and steps of 0.03, two calls answer false
        // and the third true.
        bool isDue = _counterTimer <= 0;
        _counterTimer = Math.Max(0, _counterTimer - elapsed);
        return isDue;
    }
}
