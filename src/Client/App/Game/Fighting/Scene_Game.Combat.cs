/*
 * Turns the server's packets about skills, hits and casts into calls on the units concerned, which
 * are looked up by id. A skill result first updates the stored cool times if the player's own unit
 * cast it, then either plays through PlaySkill or is reported as refused. Hits also set foughtAt,
 * from which IsFighting tells whether the player is in a fight. A boss that is hit or selected as
 * target is announced by an event.
 */
namespace Orvane;

// The server's word on casts, skills and hits, handed to the units that show them.
public sealed partial class Scene_Game
{
    /// <summary>Seconds after a blow, given or taken, for which the player counts as fighting.</summary>
    const float FightLingers = 5;

    public readonly Panel_TextObjects panelTextObjects = null!;

    /// <summary>
    /// One list serves each skill in turn: PlaySkill clears and refills it, so its contents hold
    /// only until the next skill is played.
    /// </summary>
    readonly List<MovableUnit> skillTargets = [];
    /// <summary>
    /// Negative infinity plus the lingering time is still negative infinity, so no fight counts
    /// before the first blow.
    /// </summary>
    double foughtAt = double.NegativeInfinity;

    /// <summary>Automatic play only walks from one fight to the next, and a fall is the end of one.</summary>
    bool IsFighting => IsAutoOn || Time.Now < foughtAt + FightLingers || MyUnit is { gs_tunit.dead: true };

    static void PreloadSkillResources(long mapID) => SkillBaseManager.Get().PreLoadResourceAllJobSkill(mapID);

    static void UnloadSkillResources() => SkillBaseManager.Get().UnloadLoadResourceAllJobSkill();

    static void StoreCoolTimes(UseSkill.Result result)
    {
        if (MyPlayer.Get()?.GetTSkillByDataID(result.skill_id) is not { } learned)
            return;
        learned.cooltimes.Clear();
        // The earliest to run out comes first.
        learned.cooltimes.AddRange(result.tcooltimes.OrderBy(static coolTime => coolTime.coolUntilAt));
        Shell.DispatchEvent(GameEventType.TSKILL_COUNT_UPDATED);
    }

    static void FollowIfBoss(MovableUnit? unit)
    {
        if (unit?.gs_resUnit?.ContainsTag(ResourceTag.BOSS) == true)
            Shell.DispatchEvent(GameEventType.GAME_SCENE_TARGET_UNIT_ID_REFRESHED, unit.gs_id);
    }

    [OnEvent(GameEventType.MY_UNIT_TARGET_SELECTED)]
    static void Handle_MY_UNIT_TARGET_SELECTED(MovableUnit? unit) => FollowIfBoss(unit);

    [OnPacket]
    void ShowSkill(UseSkill.Result result)
    {
        var user = GetUnitByID(result.unit_id);
        var me = user as MyPlayerUnit;
        var coolTime = me == null ? null : result.tcooltimes.FirstOrDefault();
        if (me != null)
            StoreCoolTimes(result);

        if (StatusCode.IsSuccess(result.status))
        {
            if (user != null)
                PlaySkill(user, result, coolTime);
        }
        else
        {
            // A cooling skill is refused without a message, and so is one the player's unit has
            // not asked for. When the user is not the player's unit, the comparison is null !=
            // false, which is true, so the status is handled.
            if (result.status != StatusCode.SKILL_IS_COOLING && me?.HasAskedFor(result.skill_id) != false)
                Shell.HandleCommonStatus(result.status);
            me?.StartSkillCooling(result.skill_id, coolTime);
        }

        // Applies after success and refusal alike.
        me?.SetGlobalCooltime(result.global_cooltime_until_at);
    }

    [OnPacket]
    void ShowHit(UnitAttacked hit)
    {
        // A quest's unit that is not visible shows no hits; without a questID the comparison with
        // null is false and the hit goes through.
        if (GetUnitByID(hit.targetID) is not { } target || (target.gs_tunit?.questID > 0 && !target.gs_visible))
            return;
        if (target.isLocalPlayer || hit.senderID == MyUnit?.gs_id)
            foughtAt = Time.Now;
        target.HandleAttackedFromServer(hit.senderID, hit.skillDataID, hit.damage, hit.damageType);
        FollowIfBoss(target);
    }

    [OnPacket]
    void ShowCast(CastSkill cast)
    {
        if (GetUnitByID(cast.unit_id) is not { } unit)
            return;

        // The player's own unit has kept the time since the key was pressed.
        double now = GameTime.Get().NowSeconds;
        if (!unit.isLocalPlayer)
        {
            // A cast of 2 seconds received at 100 runs until 102; the default value wipes the cast
            // when it ends.
            unit.castingSkillData =
                cast.enable ? new() { startedAt = now, time = cast.cast_time, untilAt = now + cast.cast_time } : default;
        }

        const UnitChatBalloon.BalloonType Casting = UnitChatBalloon.BalloonType.CASTING;
        if (!cast.enable)
            unit.ClearBalloonText(Casting);
        else if (ResourceSkill.Get(cast.skill_id) is { castingSay.Length: > 0 } skill)
            unit.SetBalloonText("", skill.castingSay, skill.sayColor, enableLongText: false, cast.cast_time, Casting);
    }

    void PlaySkill(MovableUnit user, UseSkill.Result result, TCoolTime? coolTime)
    {
        skillTargets.Clear();
        foreach (long id in result.targets)
        {
            if (GetUnitByID(id) is { } target)
                skillTargets.Add(target);
        }

        user.HandleUseSkill(
            result.fire_id, result.skill_id, skillTargets, new(result.pos_x, result.pos_y), new(result.dir_x, result.dir_y),
            result.random_tiles, coolTime, alterCoolTime: 0);
        // Only a known skill with an empty say text gets the icon.
        if (result.use_skill_effect && ResourceSkill.Get(result.skill_id) is { say: "" })
            user.ShowSkillBalloonIcon();
    }
}
