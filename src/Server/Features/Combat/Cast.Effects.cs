/*
 * Applies the healing, buffs, debuffs, revival and displacement of a cast. Support is the way in:
 * it calls out the skill's words, and an attack then only buffs its caster. Any other skill picks
 * its units with IsAffected and, for each, afflicts an enemy or mends anyone else before adding
 * the buffs.
 */
using System.Buffers.Binary;
using static Orvane.ResourceSkill;

namespace Orvane.Practice;

// What a skill does besides damage.
sealed partial class Cast
{
    const float ResurrectedShare = 0.5f;

    /// <summary>Carries out all that no client reports: healing, buffs, revival, pulling. An attack buffs its caster.</summary>
    public void Support()
    {
        Cry();
        if (Skill.skillType == SkillType.ATTACK)
        {
            Strengthen(Caster);
            return;
        }

        // A summoning skill does not end here; it goes on to affect units like the rest.
        if (Skill.skillType is SkillType.TOTEM or SkillType.SPAWN)
            Summon.Call(this);
        // ToList settles who is affected before anything happens to them, because revival and
        // shoving change the very state and positions that the choice depends on. An applyCount of
        // 0 still allows one unit.
        foreach (var unit in NearestFirst().Where(IsAffected).Take(Math.Max(1, Skill.applyCount)).ToList())
        {
            // Only players are revived, and before the healing and buffs that follow.
            if (Skill.skillType == SkillType.RESURRECT)
                (unit as Player)?.Revive(ResurrectedShare);
            if (Caster.CanStrike(unit))
                Afflict(unit);
            else
                Mend(unit);
            Strengthen(unit);
        }
    }

    /// <summary>What the caster calls out stands over its head, and in nobody's chat.</summary>
    void Cry()
    {
        if (Skill.say == "")
            return;
        // The colour has its bytes reversed and the last one dropped: 0x11223344 becomes
        // 0x44332211 and then 0x443322.
        field.Broadcast(new Say
        {
            type = ExtraLevel > 0 ? Say.NonChatType.SKILL_USE_EFFECTS : Say.NonChatType.SKILL,
            unit_id = Caster.UnitID,
            text = Skill.say,
            color = (int)(BinaryPrimitives.ReverseEndianness(Skill.sayColor.Packed) >> 8),
            chat_message_type = ChatMessageType.NON_CHAT_MESSAGE,
        });
    }

    /// <summary>
    /// The dead are affected only by resurrection, and the living only by everything else. An
    /// unaimed skill without a target includes its caster without a check of reach, but the
    /// EXCLUDE_ME tag overrides that.
    /// </summary>
    bool IsAffected(Unit unit) =>
        unit.IsCombatant && unit.IsDead == (Skill.skillType == SkillType.RESURRECT)
        && Skill.IsTargetable(Caster.RelationTo(unit)) && (Caster.IsFriendOf(unit) || Caster.CanStrike(unit))
        && ((unit == Caster && Target == null && Skill.aimType == AimType.NONE) || Reaches(unit, slack: 0))
        && !(unit == Caster && Skill.ContainsTag(ResourceTag.EXCLUDE_ME));

    /// <summary>
    /// Adds a flat amount, a percentage of the receiver's maximum and a share of the caster's
    /// power. Rolls of 50, 10 and 0.5, with 1,000 maximum HP and a power of 200, heal 50 + 100 +
    /// 100 = 250. Amounts below 1 show no effect.
    /// </summary>
    void Mend(Unit unit)
    {
        double Roll(ConditionValue<float> min, ConditionValue<float> max) => Damage.Roll(Caster, min.Get(Level), max.Get(Level));

        double power = Damage.PowerOf(Caster);
        double hp = Damage.Roll(Caster, Skill.minHealHP.Get(Level), Skill.maxHealHP.Get(Level))
            + unit.MaxHP * Roll(Skill.minHealHPPercent, Skill.maxHealHPPercent) / 100
            + power * Roll(Skill.minHealProportionHP, Skill.maxHealProportionHP);
        double mp = Damage.Roll(Caster, Skill.minHealMP.Get(Level), Skill.maxHealMP.Get(Level))
            + unit.MaxMP * Roll(Skill.minHealMPPercent, Skill.maxHealMPPercent) / 100
            + power * Roll(Skill.minHealProportionMP, Skill.maxHealProportionMP);
        unit.Heal((long)hp, (int)mp);
        if (hp >= 1)
            field.Play(UnitEffect.HealedHP, unit, (long)hp);
        if (mp >= 1)
            field.Play(UnitEffect.HealedMP, unit, (long)mp);
    }

    void Strengthen(Unit unit)
    {
        foreach (int buffID in Skill.buffID.GetValues(Level))
            unit.AddBuff(buffID, Level, Caster);
    }

    /// <summary>
    /// The victim is moved in one way at most: knockback comes before the pull by tag, and that
    /// before the pull by skill type. A summoned caster draws the monster's anger to its master.
    /// </summary>
    void Afflict(Unit victim)
    {
        victim.AddBuff(Skill.debuffID.Get(Level), Level, Caster);
        (victim as Monster)?.Provoke(Caster.Master ?? Caster, isTaunt: Skill.ContainsTag(ResourceTag.AGGRO_ENEMY_TO_ME));
        if (Skill.knockBack.Get(Level) is > 0 and var tilesBack)
            victim.Shove(Facing.Along(victim.Position - Caster.Position), tilesBack * Land.Tile);
        else if (Skill.ContainsTag(ResourceTag.PULLBACK_TO_ME))
            Pull(victim, Caster.Position, gap: Land.Tile);
        else if (Skill.skillType == SkillType.PULL_POSITION)
            Pull(victim, Skill.aimType == AimType.POSITION ? Point : Caster.Position, gap: Land.Tile / 2);
    }

    /// <summary>
    /// Stops short of the goal by the gap: from 5 away with a gap of 1, the shove is 4. A victim
    /// already within the gap stays put, which also keeps a zero vector from being normalized.
    /// </summary>
    static void Pull(Unit victim, Vector2 towards, float gap)
    {
        var way = towards - victim.Position;
        if (way.Length() > gap)
            victim.Shove(Vector2.Normalize(way), way.Length() - gap);
    }
}
