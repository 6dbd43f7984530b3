/*
 * Decides whether a skill may be used, mostly as status codes in which the first failing check
 * names the reason. CheckCaster looks at the player and the map, CheckTimeAndCost at recoveries,
 * HP and MP, and CheckAim at what the client asked for. IsReady joins the first two for callers
 * that have no target yet, while IsCharged judges the cast bar separately. Costs are compared
 * here, not taken.
 */
using static Orvane.ResourceSkill;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

// Whether a skill may be used: by this player, now, at that.
sealed partial class Spells
{
    /// <summary>Whether nothing but a target and the cast bar stands in the way of using it.</summary>
    public bool IsReady(long skillID) => ResourceSkill.Get(skillID) is { } skill && Learned(skillID) is { } learned
        && CheckCaster(skill, learned.level) == SUCCESS && CheckTimeAndCost(skill, learned) == SUCCESS;

    /// <summary>
    /// Plain attacks and skills not learned take no time, so IsCharged asks no bar of them.
    /// </summary>
    public float CastTimeOf(ResourceSkill skill) => skill.id != PlainAttackID && player.FindSkill(skill.id) is { } learned
        ? SkillRule.GetCastTime(
            skill, learned.level, player.StatOf(Stat.SKILL_INCREASE), player.Buffs.Select(buff => buff.Describe()))
        : 0;

    /// <summary>A full bar cannot be kept in hand for later.</summary>
    bool IsCharged(ResourceSkill skill)
    {
        // Seconds, counted from when the bar passes as full, not from when it was begun.
        const double LongestHold = 3;
        double missing = CastTimeOf(skill) - Tolerance;
        // If 1.8 seconds are missing, a bar begun at 10 serves from 11.8 to 14.8. A bar begun for
        // another skill does not count.
        return missing <= 0 || (charging is var (skillID, startedAt) && skillID == skill.id
            && Server.Now - startedAt - missing is >= 0 and <= LongestHold);
    }

    /// <summary>
    /// The order decides which reason the client sees: life and death first, then the player's
    /// state, then the map.
    /// </summary>
    int CheckCaster(ResourceSkill skill, int level)
    {
        var map = player.Field.Land.Record;
        // A skill that resurrects its own caster needs a dead one; every other skill needs a
        // living one.
        bool revivesCaster = skill.skillType == SkillType.RESURRECT && skill.IsTargetable(ResourceTargetType.SELF);
        if (player.IsDead != revivesCaster)
            return player.IsDead ? UNIT_DEAD : SKILL_TARGET_NOT_VALID;
        if (!player.HasLoaded || level < 1 || player.HasBuff(ResourceTag.NO_SKILL)
            || (skill.ContainsTag(ResourceTag.TRANSPARENT) && player.HasBuff(ResourceTag.NO_TRANSPARENT)))
            return SKILL_UNIT_NOT_ENABLED;
        // The map must carry all the tags that the skill names; a skill that names none passes.
        if (map.noActivateSkills.Contains(skill.id) || !skill.checkFieldTags.All(map.ContainsTag)
            || (skill.skillType == SkillType.RESURRECT && !player.Field.Mode.AllowsResurrection)
            || (skill.skillType == SkillType.UTILITY && player.Field.IsInstance))
            return SKILL_NOT_ALLOWED_HERE;
        return SUCCESS;
    }

    /// <summary>
    /// Not a pure check: CoolDowns.IsReady also drops recoveries that have ended from the learned
    /// skill.
    /// </summary>
    int CheckTimeAndCost(ResourceSkill skill, TSkill learned)
    {
        double now = Server.Now;
        // Plain attacks ignore the cool-down shared between skills, but still wait for their own.
        if (!CoolDowns.IsReady(learned, skill, now)
            || (!skill.ContainsTag(ResourceTag.NORMAL_ATTACK) && now + Tolerance < globalReadyAt))
            return SKILL_IS_COOLING;

        var (hp, mp) = CostOf(skill, learned.level);
        // HP may not be spent to the last point: a cost of 100 needs 101, whereas MP may reach 0.
        // A skill that costs no HP skips the test, so a dead caster with 0 HP can still pass.
        return hp > 0 && player.HP <= hp ? SKILL_NOT_ENOUGH_HP : player.MP < mp ? SKILL_NOT_ENOUGH_MP : SUCCESS;
    }

    int CheckAim(ResourceSkill skill, Unit? target, UseSkill request)
    {
        var point = new Vector2(request.pos_x, request.pos_y);
        // One sum tests all four numbers, since a NaN or an infinity in any of them leaves it not
        // finite.
        if (!float.IsFinite(point.X + point.Y + request.dir_x + request.dir_y))
            return SKILL_AIM_NOT_VALID;
        // Utility skills are judged by their destination alone, so aim type and range do not
        // matter.
        if (skill.skillType == SkillType.UTILITY)
            return TravelSkills.DestinationOf(player, skill, request.param1) == null ? SKILL_UTILITY_WRONG_PARAM : SUCCESS;

        // The arms are tried in order: a missing target is settled before later arms read it, and
        // aim types not named here pass.
        return skill.aimType switch
        {
            AimType.POSITION when !IsInRange(point) => SKILL_AIM_TOO_FAR,
            AimType.POSITION when skill.ContainsTag(ResourceTag.JUMP_TO_SKILL_POSITION)
                && !player.Field.Land.CanWalk(player.Position, point) => SKILL_AIM_NOT_VALID,

            // A plain attack is swung at whatever is there.
            AimType.UNIT when target == null => skill.ContainsTag(ResourceTag.NORMAL_ATTACK) ? SUCCESS : SKILL_TARGET_NOT_FOUND,
            AimType.UNIT when !IsValidTarget(skill, target) => SKILL_TARGET_NOT_VALID,
            AimType.UNIT when !IsInRange(target.Position) => SKILL_TARGET_TOO_FAR,
            _ => SUCCESS,
        };

        // Adds the same allowance as a reported hit gets, because the client sees positions late.
        bool IsInRange(Vector2 place) => Vector2.Distance(player.Position, place) < skill.targetRange + Cast.Slack;
    }

    /// <summary>
    /// Only resurrection takes the dead, and it takes nobody else. Hiding protects from enemies but
    /// does not keep friends from helping.
    /// </summary>
    bool IsValidTarget(ResourceSkill skill, Unit target) =>
        target.IsCombatant && target.IsDead == (skill.skillType == SkillType.RESURRECT)
        && skill.IsTargetable(player.RelationTo(target))
        && (player.IsFriendOf(target) || (player.CanStrike(target) && !target.IsHidden));

    (int HP, int MP) CostOf(ResourceSkill skill, int level) => (
        SkillRule.GetConsumeHP(skill, level, player.MaxHP, player.HP),
        SkillRule.GetConsumeMP(skill, level, player.MaxMP, player.MP));
}
