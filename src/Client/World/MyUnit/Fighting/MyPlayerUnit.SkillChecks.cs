/*
 * Two public checks decide on a skill: CheckSkillAvailable looks at the caster, the place and the
 * cost, CheckSkillTargetAvailable at one target. Both turn the status codes of their helpers into
 * a yes or no through Passes, which also shows the message if asked to. The tests are chained so
 * that the first failure ends them, and at most one message appears. The target check is not a
 * pure question: for a skill that jumps to its target it writes gs_jumpToTargetPos.
 */
using static Orvane.ResourceSkill;
using static Orvane.Wire.StatusCode;

namespace Orvane;

// Whether a skill may be used now, and whether on that unit.
public sealed partial class MyPlayerUnit
{
    const float PerCent = 0.01f;

    /// <summary>In a siege the gates too.</summary>
    static LayerMask JumpObstacles => Room.Get()?.CanNotJumpMode == true
        ? Scene_Game.layerTerrain | Scene_Game.layerTerrainTrigger : Scene_Game.layerTerrain;

    /// <param name="withCoolCheck">Without it, a skill that only has to cool down passes.</param>
    /// <param name="verbose">Tell the player why not. A cool-down speaks for itself.</param>
    public bool CheckSkillAvailable(long skillID, bool withCoolCheck, bool verbose)
    {
        // A running cutscene, or a missing scene, room, player or unit record, refuses without a
        // message even if verbose.
        if (_scene == null || Room.Get() is not { troom.runningCutScene: false } room || MyPlayer.Get() is not { } player
            || gs_tunit is not { } me)
            return false;
        if (player.GetSkillByDataID(skillID) is not { } skill)
            return Passes(SKILL_NOT_FOUND, verbose);
        if (skill.Data is not { } data || (withCoolCheck && IsCooling(skill, data)))
            return false;

        // Without a learned record only the default skill passes, and its cost is then worked out
        // for level 0. A record of level 0 counts as not learned.
        var learned = player.GetTSkillByDataID(skillID);
        return Passes(CheckCaster(data, room.ResMap, me), verbose)
            && Passes((learned == null ? skillID == defaultSkillID : learned.level > 0) ? SUCCESS : SKILL_NOT_FOUND, verbose)
            && Passes(CheckPlace(data, room), verbose)
            && Passes(CheckPurpose(data, player), verbose)
            && Passes(CheckCost(data, learned?.level ?? 0, me), verbose);
    }

    /// <summary>For a skill that leaps, also settles where it lands.</summary>
    /// <param name="usingByAuto">Also refuses a target that does not need the heal, buff or debuff.</param>
    public bool CheckSkillTargetAvailable(long skillID, MovableUnit? targetUnit, bool usingByAuto, bool verbose)
    {
        if (_scene == null || MyPlayer.Get() is not { } player)
            return false;
        if (ResourceSkill.Get(skillID) is not { } skill)
            return Passes(SKILL_NOT_FOUND, verbose);
        // UnitRule.IsTargetable has to come first, since the helpers after it read the target and
        // its record without a null check.
        if (!UnitRule.IsTargetable(targetUnit, isSkillTarget: true) || !IsMeantFor(skill, targetUnit!)
            || (usingByAuto && IsWastedOn(skill, player.GetTSkillByDataID(skillID), targetUnit!)))
            return Passes(SKILL_TARGET_NOT_VALID, verbose);
        // Both sides are squared, which spares a root. The comparison is strict: with a range of
        // 100, a target at exactly 100 is too far.
        if (!IsWithin(targetUnit!, skill.targetRange * skill.targetRange))
            return Passes(SKILL_TARGET_TOO_FAR, verbose);
        // The landing is looked for last, so a target refused earlier leaves gs_jumpToTargetPos as
        // it was.
        return Passes(FindLanding(skill, targetUnit!) && Covers(skill, targetUnit!) ? SUCCESS : SKILL_TARGET_NOT_VALID, verbose);
    }

    static bool Passes(int status, bool verbose)
    {
        if (status != SUCCESS && verbose)
            Shell.ShowCenterLabel(status);
        return status == SUCCESS;
    }

    /// <summary>
    /// A pause holds back every skill but the normal attack, which still has to have a use left in
    /// its count.
    /// </summary>
    bool IsCooling(PlayerSkillData skill, ResourceSkill data) => ContainsWaitStartCoolingSkills(skill.ID)
        || (!data.ContainsTag(ResourceTag.NORMAL_ATTACK) && IsPaused)
        || skill.Count(refresh: true) < 1;

    int CheckCaster(ResourceSkill skill, ResourceMap? map, TUnit me)
    {
        const ResourceTag Banned = ResourceTag.NO_ACTIVATE_SKILL_BUFF;
        // A ban needs all three: the tag on the skill, the tag on the map, and the skill's id in
        // the map's list.
        if (skill.ContainsTag(Banned) && map != null && map.ContainsTag(Banned) && map.noActivateSkills.Contains(skill.id))
            return CANNOT_USE_HERE;

        // The dead may use only a skill that resurrects its own caster, and the living any but
        // that. Equal flags pass: dead with such a skill, or alive with another.
        bool revivesCaster = skill.skillType == SkillType.RESURRECT && skill.IsTargetable(ResourceTargetType.SELF);
        if (me.dead != revivesCaster)
            return me.dead ? UNIT_DEAD : SKILL_TARGET_NOT_VALID;
        return HasBuffByTag(ResourceTag.NO_SKILL)
            || (skill.ContainsTag(ResourceTag.TRANSPARENT) && HasBuffByTag(ResourceTag.NO_TRANSPARENT))
            ? SKILL_UNIT_NOT_ENABLED
            : SUCCESS;
    }

    int CheckPlace(ResourceSkill skill, Room room)
    {
        // Utility skills work only on a map with a castle id above 0 that is not a quest field,
        // and not in arena mode.
        if (skill.skillType == SkillType.UTILITY)
        {
            if (room.IsArenaMode)
                return SKILL_NOT_ALLOWED_HERE;
            if (room.ResMap is not { castleID: > 0 } map || map.ContainsTag(ResourceTag.QUEST_FIELD))
                return CANNOT_USE_HERE;
        }
        // The map has to carry every listed tag; an empty list passes.
        for (int i = 0; i < skill.checkFieldTags.Count; i++)
        {
            if (_scene?.terrain.resMap?.ContainsTag(skill.checkFieldTags[i]) != true)
                return SKILL_NOT_ALLOWED_HERE;
        }
        return SUCCESS;
    }

    /// <summary>
    /// A party skill needs at least two players in the party, so being alone in one is refused like
    /// having none.
    /// </summary>
    static int CheckPurpose(ResourceSkill skill, MyPlayer player) =>
        skill.IsTargetable(ResourceTargetType.PARTY, paramTypeOnly: true) && player.gs_tparty is not { players.Count: > 1 }
            ? SKILL_TARGET_NOT_FOUND
            : skill.skillType == SkillType.HEAL && skill.GetHealType() == HealType.NONE ? SKILL_NOT_FOUND : SUCCESS;

    static int CheckCost(ResourceSkill skill, int level, TUnit me)
    {
        // A negative cost is taken as missing game data, not as a free skill.
        int hp = SkillRule.GetConsumeHP(skill, level, me.maxHP, me.hp);
        int mp = SkillRule.GetConsumeMP(skill, level, me.maxMP, me.mp);
        if (hp < 0 || mp < 0)
            return NOT_FOUND_GAME_DATA;
        // Health has to exceed the cost, so that paying cannot kill: for a cost of 30 and a
        // minimum of 10, 30 is refused and 31 passes. A skill that costs no health skips the
        // minimum.
        if (hp > 0 && me.hp <= Math.Max(hp, GameData.SKILL.MIN_CONSUME_HP))
            return SKILL_NOT_ENOUGH_HP;
        // Mana may be spent to the last point, so here exactly 30 is enough for a cost of 30.
        return mp > 0 && me.mp < Math.Max(mp, GameData.SKILL.MIN_CONSUME_MP) ? SKILL_NOT_ENOUGH_MP : SUCCESS;
    }

    bool IsMeantFor(ResourceSkill skill, MovableUnit target)
    {
        // Resurrection takes only the dead, every other skill only the living.
        bool revives = skill.skillType == SkillType.RESURRECT;
        return target.gs_tunit!.dead == revives && skill.IsTargetable(GetTargetType(target))
            && !(revives && target.HasBuffByTag(ResourceTag.TUTORIAL_BUFF_RESPAWN));
    }

    /// <summary>
    /// Only automatic use asks this; by hand the player may heal a healthy unit. Kinds of skill
    /// without a case below are never a waste.
    /// </summary>
    static bool IsWastedOn(ResourceSkill skill, TSkill? learned, MovableUnit target)
    {
        var settings = GameSettingsWithPlayer.Get();
        var record = target.gs_tunit!;
        switch (skill.skillType)
        {
            case SkillType.HEAL when skill.GetHealType() == HealType.HP:
                // With the setting at 70 and a maximum of 1000, a heal is wasted from 701 upwards.
                return !IsAtMost(record.hp, record.maxHP, settings.hpAutoSkill);
            case SkillType.HEAL when skill.GetHealType() == HealType.MP:
                return !IsAtMost(record.mp, record.maxMP, settings.mpAutoSkill);
            case SkillType.ATTACK when learned != null && AutoSkillData.IsPureDebuff(skill, learned.level):
                var debuff = target.GetBuff(skill.debuffID.Get(learned.level));
                // A debuff of a higher level counts as lasting whatever its time; one of the same
                // level only while enough time is left; a lower one is worth replacing.
                return Outlasts(debuff, learned.level, GameData.PLAYER.AUTOSKILL_DEBUFF_TIMECHECK_PERCENT);
            case SkillType.BUFF when learned != null:
                var buffIDs = skill.buffID.GetValues(learned.level);
                for (int i = 0; i < buffIDs.Count; i++)
                {
                    // One buff that still holds is enough to call the skill wasted, even if others
                    // of its list are missing.
                    var worn = target.GetBuff(ResourceBuff.Get(buffIDs[i]), checkGroup: true);
                    if (Outlasts(worn, learned.level, GameData.PLAYER.AUTOSKILL_BUFF_TIMECHECK_PERCENT))
                        return true;
                }
                return false;
            default:
                return false;
        }

        static bool Outlasts(TBuff? worn, int level, int percent) =>
            worn != null && (worn.level > level || (worn.level == level && AutoSkillData.HasTimeLeft(worn, percent)));
    }

    bool FindLanding(ResourceSkill skill, MovableUnit target)
    {
        if (!skill.ContainsTag(ResourceTag.JUMP_TO_TARGET))
            return true;
        // Without a free landing this becomes null, which both clears the earlier landing and
        // refuses the target.
        gs_jumpToTargetPos = skill.GetJumpToTargetPosition(this, target, JumpObstacles)?.WithZ();
        return gs_jumpToTargetPos != null;
    }

    /// <summary>Whether a skill reaches a point, and the way there is free if the unit itself leaps to it.</summary>
    bool CanAimAt(ResourceSkill skill, Vector2 point)
    {
        var way = point - gs_position;
        if (way.Length() > skill.targetRange)
            return false;
        // The whole body is swept along the way, not just a line, so a gap narrower than the unit
        // blocks the leap.
        var body = GetColliderBoundsByTransform();
        return !skill.ContainsTag(ResourceTag.JUMP_TO_SKILL_POSITION)
            || Physics.BoxCast(body.Center, body.Size / 2, way, way.Length(), JumpObstacles) == null;
    }

    /// <summary>A skill that is not aimed reaches only those who stand in its area as the unit now faces.</summary>
    bool Covers(ResourceSkill skill, MovableUnit target)
    {
        if (skill.aimType != AimType.NONE || skill.tileType == ResourceSkill.TileType.NONE)
            return true;
        // Touching one of the areas is enough. They depend on gs_direction, so turning the unit
        // can change the answer.
        foreach (var area in SkillRule.GetColliderBounds(skill, CastOrigin.X, CastOrigin.Y, gs_direction.X, gs_direction.Y))
        {
            if (GameUtility.CheckInBound(area, target.gs_bounds))
                return true;
        }
        return false;
    }
}
