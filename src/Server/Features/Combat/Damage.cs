/*
 * Turns the stats of attacker and victim into a Blow, without applying it. OfPlainAttack and
 * OfSkill each build a raw figure from PowerOf, and both end in Resolve, which settles avoidance,
 * misses and criticals and then takes off the victim's defences. The caller applies the result, as
 * Cast.Hit does by draining or hurting the victim. Random draws come from the attacker's server,
 * so a repeated call may give another blow.
 */
using static Orvane.Constants;

namespace Orvane.Practice;

/// <summary>What one hit does.</summary>
/// <param name="Type">A <see cref="DamageType"/>.</param>
readonly record struct Blow(int Damage, int Type = DamageType.NORMAL)
{
    /// <summary>
    /// Landing does not imply damage: a blow of 0 with type NORMAL has landed, and Cast.Hit goes on
    /// to its afflictions.
    /// </summary>
    public bool HasLanded => Type is not (DamageType.MISS or DamageType.AVOID);
}

/// <summary>Works a blow out from the stats of both sides.</summary>
static class Damage
{
    /// <summary>
    /// Turns percentage points into a fraction: 25 becomes 0.25.
    /// </summary>
    const double Percent = 0.01;
    /// <summary>
    /// Fractions, since they are compared with NextDouble, which lies from 0 up to but not
    /// including 1.
    /// </summary>
    const double BaseCriticalChance = 0.05, BlindMissChance = 0.5;

    /// <summary>Players would otherwise fell each other in two or three blows.</summary>
    const double BetweenPlayers = 0.3;

    static FormulaData Factors => FormulaData.INSTANCE;

    /// <summary>
    /// A power of 200 gives a raw figure between 180 and 220.
    /// </summary>
    public static Blow OfPlainAttack(Unit attacker, Unit victim) =>
        Resolve(attacker, victim, PowerOf(attacker) * Roll(attacker, 0.9, 1.1), ResourceSkill.ElementType.PHYSICAL);

    public static Blow OfSkill(Cast cast, Unit victim)
    {
        var attacker = cast.Caster;
        var skill = cast.Skill;
        int level = cast.Level;
        double percent = Roll(attacker, skill.minAttackPercent.Get(level), skill.maxAttackPercent.Get(level));
        // The extra skill adds percentage points: 150 and 30 make 180% of power, not 195%.
        if (cast.ExtraLevel is > 0 and var extra)
            percent += Roll(attacker, skill.extraAddMinAttackPercent.Get(extra), skill.extraAddMaxAttackPercent.Get(extra));

        // Only power is scaled by the rolled percentage. The flat roll, the shares of maximum HP
        // and MP and the equipment's effects are added after it: power 200 at 150% with a flat 40
        // gives 340.
        double raw = PowerOf(attacker) * percent * Percent
            + Roll(attacker, skill.minAttack.Get(level), skill.maxAttack.Get(level))
            + attacker.MaxHP * skill.hpFactor.Get(level) + attacker.MaxMP * skill.mpFactor.Get(level)
            + EffectsOn(skill, attacker).Sum(effect => Roll(attacker, effect.minDamage, effect.maxDamage));
        float distance = Vector2.Distance(attacker.Position, victim.Position);
        // If no factor matches the distance, the raw figure stays as it is.
        if (skill.ContainsTag(ResourceTag.DISTANCE_FACTOR))
            raw *= skill.distanceFactors.GetValue(level, factor => distance <= factor.distance)?.value ?? 1;
        return Resolve(attacker, victim, raw, skill.element);
    }

    /// <summary>The damage of a plain attack before the victim's defence.</summary>
    public static double PowerOf(Unit unit)
    {
        // The weapon percentage raises only the added power: 100 + 40 * 1.25 = 150 for a bonus of
        // 25.
        double power = unit.StatOf(Stat.WEAPON_DAMAGE)
            + unit.StatOf(Stat.ADD_WEAPON_POWER) * (1 + unit.StatOf(Stat.ADD_WEAPON_ATTACK_PERCENT) * Percent);
        if (unit is Player player)
        {
            // Attributes count only for players, weighted by job.
            var job = Factors.GetFactor(player.Character.Public.job);
            power += unit.StatOf(Stat.STR) * job.STR + unit.StatOf(Stat.DEX) * job.DEX + unit.StatOf(Stat.INT) * job.INT;
        }
        // These bonuses add up before they multiply, so 10 and 5 points of the last two give 15%,
        // not 15.5%.
        return power * (1 + unit.StatOf(Stat.ATTACK_PERCENT) * Factors.POW_STAT_ATTACK
            + (unit.StatOf(Stat.ADD_ATTACK_PERCENT) + unit.StatOf(Stat.ADD_DAMAGE_PERCENT)) * Percent);
    }

    /// <summary>
    /// A maximum below the minimum counts as equal to it, so the roll then gives the minimum.
    /// </summary>
    public static double Roll(Unit unit, double min, double max) =>
        double.Lerp(min, Math.Max(min, max), unit.Server.Luck.NextDouble());

    /// <summary>What a player's equipment adds to a skill of their job.</summary>
    static IEnumerable<ResourceSkillEffect> EffectsOn(ResourceSkill skill, Unit unit) => unit is not Player player ? [] :
        WornSlot.Equipment.Select(slot => slot.Get(player.Character.Record.clothes).GetData())
            .SelectMany(kind => kind?.addSkillStatResourceIDMap.GetValueOrDefault(player.Character.Public.job) ?? [])
            .Select(ResourceManager.Get().GetSkillEffect).OfType<ResourceSkillEffect>()
            .Where(effect => effect.skillIDs.Contains(skill.id));

    /// <summary>
    /// The order matters: avoidance, blindness and an empty raw figure return early, before the
    /// minimum damage of 1 can apply.
    /// </summary>
    static Blow Resolve(Unit attacker, Unit victim, double raw, ResourceSkill.ElementType element)
    {
        var luck = attacker.Server.Luck;
        if (victim is Monster { IsEvading: true })
            return new(0, DamageType.AVOID);
        if (attacker.HasDebuff(ResourceBuff.DebuffType.BLIND) && luck.NextDouble() < BlindMissChance)
            return new(0, DamageType.MISS);
        // A skill without raw damage still lands, but gets neither STRIKE_DIRECT nor the minimum
        // of 1.
        if (raw <= 0)
            return new(0);

        // The buff makes the blow critical without a draw. Otherwise the chances add up: 0.05 +
        // 0.20 - 0.10 of resistance leaves 0.15, and a sum of 0 or less rules a critical out.
        bool isCritical = attacker.HasBuff(ResourceTag.CRITICAL_AND_REMOVE) || luck.NextDouble() < BaseCriticalChance
            + Effect(attacker, Stat.DEADLY_PERCENT) + attacker.StatOf(Stat.MDEADLY_PERCENT) * Percent
            - Effect(victim, Stat.CRITICAL_RESIST);
        if (isCritical)
        {
            raw *= Factors.BASE_CRITICAL_RATIO
                + (Effect(attacker, Stat.DEADLY) + attacker.StatOf(Stat.MDEADLY_DAMAGE_PERCENT) * Percent) * Percent;
        }

        // The reductions multiply: raw 1000 with armour 0.4 and absorption 0.25 leaves 450.
        // STRIKE_DIRECT comes on top, untouched by criticals or defences.
        double damage = raw * BonusAgainst(attacker, victim) * (1 - Armour(attacker, victim)) * (1 - Absorbed(victim, element))
            + attacker.StatOf(Stat.STRIKE_DIRECT);
        return new(Math.Max(1, int.CreateSaturating(Math.Round(damage))), isCritical ? DamageType.CRITICAL : DamageType.NORMAL);
    }

    /// <summary>
    /// The first match wins, so a boss gets only the boss bonus. An attacker without a Master hurts
    /// players in full; for others, defences of 0.1 and 0.1 leave 0.3 * 0.8 = 0.24.
    /// </summary>
    static double BonusAgainst(Unit attacker, Unit victim) =>
        victim.IsBoss ? 1 + attacker.StatOf(Stat.BOSS_POWER) * Factors.POW_STAT_BOSS
        : victim is not Player ? 1 + attacker.StatOf(Stat.ADD_DAMAGE_PERCENT_NOT_BOSS) * Factors.POW_STAT_MON
        : attacker.Master == null ? 1
        : BetweenPlayers
            * (1 - Effect(victim, Stat.PLAYER_DAMAGE_DEFENSE) - victim.StatOf(Stat.PLAYER_DAMAGE_DEFENSE_PERCENT) * Percent);

    /// <summary>
    /// The share of damage that defence takes away. Penetration scales defence before the flat part
    /// is subtracted: 600 at 0.5 less 50 leaves 250. Defence of 0 or below reduces nothing, and
    /// does not add damage either.
    /// </summary>
    static double Armour(Unit attacker, Unit victim)
    {
        double defence = victim.StatOf(Stat.DEFENSE) * (1 + victim.StatOf(Stat.ADD_DEFENSE_PERCENT) * Percent)
            * (1 - Effect(attacker, Stat.DEFENSE_PENETRATION))
            - attacker.StatOf(Stat.DEFENSE_IGNORE) * Factors.FIX_DEF_IGNORE_FACTOR;
        return defence > 0 ? Formula.Get_DEFENSE_REDUCE_RATIO(defence, victim.Level) : 0;
    }

    /// <summary>
    /// The shares add up and stop at 1, so damage cannot turn into healing. Every element but
    /// PHYSICAL uses the magic stat.
    /// </summary>
    static double Absorbed(Unit victim, ResourceSkill.ElementType element) => Math.Min(1,
        Effect(victim, Stat.ABSORBE_DAMAGE)
        + (victim.StatOf(Stat.ABSORBE_DAMAGE_PERCENT) + victim.StatOf(Stat.CONDITION_ABSORBE_DAMAGE_PERCENT)) * Percent
        + Effect(victim, element == ResourceSkill.ElementType.PHYSICAL ? Stat.ABSORBE_ATTACK_DAMAGE : Stat.ABSORBE_MAGIC_DAMAGE));

    /// <summary>
    /// Converts a stat by its owner's level; one of 0 or below counts as no effect.
    /// </summary>
    static double Effect(Unit unit, Stat stat) =>
        unit.StatOf(stat) > 0 ? Formula.CalcEtcStatValue(stat, unit.StatOf(stat), unit.Level) : 0;
}
