/*
 * Turns one hit reported by the server into a damage number, a sound, a camera shake and a flash.
 * HandleAttackedFromServer is the way in, and it restarts BlinkRed, which lights the body and
 * forces the health gauge on until a delayed routine releases it. The routines in _coBlink and
 * _coHide and the flag _showHPForced carry over from hit to hit, so a new hit must stop the old
 * routines first.
 */
using System.Collections;

namespace Orvane;

// How a hit on the unit looks and sounds. Its health and its death come with its record.
public partial class MovableUnit
{
    public const long BasicAttack = 1;

    const float FlashSeconds = 0.3f, FlashLight = 0.7f, HealthShownSeconds = 2;

    /// <summary>A whole gate in full light would dazzle.</summary>
    const float ObjectFlashLight = 0.12f;

    const float OthersVolume = 0.5f;

    bool _showHPForced;
    /// <summary>
    /// Counts the hit sounds between other units on the screen; OnLateFrame sets it back to zero.
    /// </summary>
    int _attackedSoundPlayedInSameFrame;
    Routine? _coBlink, _coHide;

    /// <summary>The health gauge shows for a while after a hit.</summary>
    public bool ShowHPForced => _showHPForced;

    TItem? Weapon => _tunit?.clothes?.equip_slot?.weapon;

    public virtual void HandleAttackedFromServer(long attackerID, long skillID, int damage, int damageType)
    {
        ShowDamage(damage, damageType, attackerID);
        var attacker = _scene?.GetUnitByID(attackerID);
        // A hit without damage does not make this unit a target of the local player.
        if (damage > 0 && attacker is MyPlayerUnit me)
        {
            _scene!.AddAttackedTarget(this);
            me.AddShotTarget(this);
        }

        bool concernsMe = isLocalPlayer || attacker is { isLocalPlayer: true };
        float volume = concernsMe ? 1 : OthersVolume;
        // Hits by or on the local player are heard even past the limit and use up none of it. The
        // others share the limit, so a large fight does not stack a sound for each hit in one
        // frame.
        if (concernsMe || _attackedSoundPlayedInSameFrame < Constants.MAX_ATTACKED_PLAY_SOUND_IN_SAME_FRAME)
        {
            Shell.PlaySE(attacker?.HitSound(skillID) ?? "punch", Object, volume);
            if (!concernsMe && !isOutOfScreen)
                _attackedSoundPlayedInSameFrame++;
        }

        if (damageType == Constants.DamageType.CRITICAL)
        {
            if (concernsMe && GameSettingsWithPlayer.Get().useCameraShake)
                _scene?.followCamera?.Shake(0.3f, 5, fadeOut: false, randomness: 0);
            if (concernsMe && skillID == BasicAttack)
                attacker?.PlayRaidItemsetEffect(ResourceTag.SETITEM_CRITICAL);
            string sound = (attacker?.Weapon).GetCriticalHitSound(attacker?._tunit?.type == UnitType.PLAYER);
            Shell.PlaySE(sound, Object, volume);
        }

        // An earlier flash still running would put the light out in the middle of the new one. A
        // unit that is leaving gets no new flash, as its body is already fading.
        _coBlink?.Stop();
        _coBlink = isLeaving ? null : this.StartCoroutineSafe(BlinkRed());
        if (concernsMe && attacker != null && Shell.GetShowBattleMessage())
            LogHit(attacker, $"skillId({skillID}) damage({damage}) damageType({damageType})");
    }

    public void ShowDamage(int damage, int damageType, long attackerID) => gs_s.ShowDamage(damage, damageType, attackerID);

    /// <summary>Lights the body up for a moment, and shows the health gauge for a while longer.</summary>
    public IEnumerator BlinkRed()
    {
        // Without this stop, the earlier hit would hide the gauge too soon. After hits at 0 and 1
        // seconds, the first would hide it at 0.3 + 2 = 2.3, while the second keeps it until 3.3.
        _coHide?.Stop();
        ForceHP(true);
        LightBody(_tunit?.type == UnitType.OBJECT ? ObjectFlashLight : FlashLight);
        yield return Wait.Seconds(FlashSeconds);
        LightBody(0);
        _coHide = After(HealthShownSeconds, () => ForceHP(false));
    }

    // Hiding ends the routines that would have put these back.
    protected override void OnDeactivate()
    {
        LightBody(0);
        ForceHP(false);
    }

    string? HitSound(long skillID)
    {
        var skill = ResourceSkill.Get(skillID);
        string? sound = skill?.GetHitSound(Zodiac.FromInteger(_tunit?.zodiacSign ?? 0));
        // A known skill without a sound gives an empty name, not null, so that the caller does not
        // fall back to "punch". An unknown skill, or one that names "weaponSound", goes on to the
        // attacker's weapon or body.
        if (skill != null && sound != "weaponSound")
            return sound ?? "";
        return _tunit?.type == UnitType.PLAYER ? Weapon.GetHitSound() : gs_resUnit?.attackSound;
    }

    void ForceHP(bool shown)
    {
        if (!shown && !_showHPForced)
            return;
        _showHPForced = shown;
        RefreshHP();
    }

    void LightBody(float light)
    {
        var color = new Color(light, light, light);
        gs_s.SetSpriteAnimatorFlash(color);
        ForEachPrefabRenderer(renderer => renderer.Material?.Flash = color);
    }

    void LogHit(MovableUnit attacker, string hit)
    {
        // The line names the other side of the fight and its gauges: the target when the local
        // player strikes, the attacker otherwise.
        var (side, other, color) = attacker.isLocalPlayer ? ("to", this, Color.Green) : ("from", attacker, Color.Red);
        if (other._tunit is { } record)
        {
            string gauges = $"hp({record.hp}/{record.maxHP}) mp({record.mp}/{record.maxMP})";
            _scene?.SaySystemMessage($"[ATTACK] {side}({other.Object.Name}) {gauges} {hit}", color);
        }
    }
}
