using static Orvane.ResourceSkill;
using static Orvane.Scene_Game;

namespace Orvane;

// From a key to the server: finding the aim of a skill, filling its bar, and sending it.
public sealed partial class MyPlayerUnit
{
    /// <summary>How far above the feet a shot starts and ends.</summary>
    const float ShotHeight = 16;

    readonly Dictionary<long, List<SkillStatCastTimeCacheModel>> addSkillStatCastTimeCacheMap = [];

    /// <summary>The skills that automatic play, or another skill, was the last to use.</summary>
    readonly HashSet<long> unaskedSkills = [];

    Action<CastingSkillData>? completeCast;

    /// <summary>The skill of the action button. A shape that the player has taken brings its own.</summary>
    public long defaultSkillID { get; private set; } = BasicAttack;

    /// <summary>Where a skill that leaps will land.</summary>
    public Vector3? gs_jumpToTargetPos { get; set; }

    public void SetDefaultSkillID(long skillID) => defaultSkillID = skillID;

    /// <param name="verbose">Tell the player why not.</param>
    /// <returns>Whether it was sent, is being cast, or waits for the player to aim.</returns>
    public bool UseSkill(
        int skillID, MovableUnit? targetUnit = null, Vector2? shootPos = null, Vector2? shootDir = null, int param1 = 0,
        bool verbose = true)
    {
        if (MyPlayer.Get()?.GetSkillByDataID(skillID) is not { Data: { } data } skill)
            return false;

        bool asksDirection = data.skillType == SkillType.UTILITY
            && data.ContainsTag(ResourceTag.SHOW_POPUP_SELECT_GRID) && param1 == 0;
        if (!asksDirection)
            Dismount();
        if (!CheckSkillAvailable(skillID, withCoolCheck: true, verbose))
            return false;
        if (asksDirection)
        {
            ToggleDirectionSelector(skill, verbose);
            return true;
        }
        if (MissingAimOf(data, targetUnit, shootPos) is var aim and not SkillTargeting.NONE)
        {
            _scene!.SetSkillTargeting(aim, skillID);
            return true;
        }

        switch (data.aimType)
        {
            case AimType.POSITION when Vector2.Distance(gs_position, shootPos!.Value) > data.targetRange:
                Shell.HandleCommonStatus(StatusCode.SKILL_AIM_TOO_FAR);
                return false;
            case AimType.UNIT:
                if (SelectorOf(data) == SkillTargeting.NONE)
                    targetUnit = data.IsTargetable(ResourceTargetType.ENEMY) ? GetAttackTarget() : GetSelectTarget();
                if (!CheckSkillTargetAvailable(skillID, targetUnit, usingByAuto: false, verbose))
                    return false;
                break;
            case AimType.NONE:
                targetUnit = this;
                break;
        }
        return CastSkill(skill, targetUnit, shootPos, shootDir, param1, verbose);
    }

    public bool Attack(Vector2? shootDir = null, bool verbose = true)
    {
        Dismount();
        return CheckSkillAvailable(defaultSkillID, withCoolCheck: true, verbose: false)
            && CastSkill(MyPlayer.Get()!.GetSkillByDataID(defaultSkillID), null, null, shootDir, 0, verbose);
    }

    public void AttackNearUnit(MovableUnit? target)
    {
        if (!IsPadTouched && target.Exists() && GetNearUnitDir(target) is { } direction)
            Attack(direction, verbose: false);
    }

    /// <summary>Turns to the aim and starts the bar; a skill without one is sent at once.</summary>
    public bool CastSkill(
        PlayerSkillData? skill, MovableUnit? targetUnit, Vector2? shootPos, Vector2? shootDir, int param1, bool verbose)
    {
        if (skill?.Data is not { } data)
            return false;
        ResetSleep();
        if (IsSkillCasting())
            return false;

        var point = shootPos ?? (targetUnit == this ? null : targetUnit.OrNull()?.GetColliderCenter());
        if ((shootDir ?? point - CastOrigin) is { } aim)
            gs_direction = aim.ToDir4();

        var cast = new CastingSkillData
        {
            skill = skill,
            targetUnit = targetUnit,
            shootPos = shootPos,
            shootDir = shootDir,
            param1 = param1,
            verbose = verbose,
        };
        if (skill.ID == defaultSkillID || GetCalculatedCastTime(cast) is not (> 0 and var seconds))
        {
            SendSkill(cast);
            return true;
        }

        castingSkillData = cast with { startedAt = ServerNow, time = seconds, untilAt = ServerNow + seconds };
        if (data.ContainsTag(ResourceTag.STATIC_CAST))
            StopMoveTo();
        WorldClient.Get().SendPacket(new RequestCastSkill { skill_id = data.id, cast_time = seconds, enable = true });
        return true;
    }

    public float GetCalculatedCastTime(CastingSkillData cast)
    {
        if (cast.skill is not { Data: { } data } skill)
            return 0;
        float haste = (MyPlayer.Get()?.GetStat((int)Stat.SKILL_INCREASE) ?? 0) + getAddedSkillStatCastTimeValue(skill.ID);
        return SkillRule.GetCastTime(data, skill.Level, haste, gs_tunit?.buff ?? []);
    }

    /// <summary>Whether the player wants to know why the server refuses that skill.</summary>
    public bool HasAskedFor(long skillID) => !unaskedSkills.Contains(skillID);

    public void SendSkill(CastingSkillData cast)
    {
        if (cast.skill is not { Data: { } data } skill)
            return;
        CancelCasting();
        if (cast.verbose)
            unaskedSkills.Remove(skill.ID);
        else
            unaskedSkills.Add(skill.ID);
        WorldClient.Get().SendPacket(cast.GetPacket(gs_position, ShotHeight, gs_direction));
        AwaitCoolDown(skill.ID);

        // The one skill that is played before the server has agreed.
        if (skill.ID == BasicAttack)
        {
            HandleUseSkill(
                0, skill.ID, null, cast.GetTargetPos(gs_position, ShotHeight), cast.GetTargetDir(gs_direction), null,
                skill.AddLastAndGetFirstTCoolTime(), 0);
            PredictGlobalCooltime(data.globalCoolTime.Get(skill.Level));
        }
        else
        {
            awaitedPause = (skill.ID, Time.Unscaled + data.globalCoolTime.Get(skill.Level));
        }
        AddShotTarget(cast.targetUnit);

        var navigation = NavigationManager.Get();
        if (navigation.GetNavigationTarget() is not (NavigationManager.TargetType.NONE, _))
            navigation.ResumeNavigationTarget();
    }

    public override void CancelCasting()
    {
        base.CancelCasting();
        if (castingSkillData.skill?.Data is { castingSay.Length: > 0 } data && ServerNow < castingSkillData.untilAt)
            WorldClient.Get().SendPacket(new RequestCastSkill { skill_id = data.id, enable = false });
        castingSkillData = default;
    }

    /// <summary>Also once the bar is full, until the skill has been sent.</summary>
    public override bool IsSkillCasting() => castingSkillData.skill?.Data != null;

    public void RefreshAddSkillStatCastTime() => addSkillStatCastTimeCacheMap.Clear();

    public List<SkillStatCastTimeCacheModel>? GetAddedSkillStats(long skillID) =>
        addSkillStatCastTimeCacheMap.GetValueOrDefault(skillID);

    public float getAddedSkillStatCastTimeValue(long skillID) =>
        GetAddedSkillStats(skillID)?.Sum(static stat => stat.GetAddSkillStat()) ?? 0;

    Vector2 CastOrigin => gs_position + new Vector2(0, (gs_resUnit?.height ?? 0) / 2f);

    bool IsPadTouched => _scene?.dpadController.touched == true;

    /// <summary>What automatic play began is dropped if its target has fallen or gone meanwhile.</summary>
    void CompleteCast(CastingSkillData cast)
    {
        if (cast.verbose || IsStillOfUse(cast))
            SendSkill(cast);
        else
            CancelCasting();
    }

    bool IsStillOfUse(CastingSkillData cast) => cast.skill?.Data is { } data
        && CheckSkillAvailable(data.id, withCoolCheck: false, verbose: false)
        && (cast.shootPos is { } point ? CanAimAt(data, point)
            : CheckSkillTargetAvailable(data.id, cast.targetUnit, usingByAuto: false, verbose: false));

    /// <summary>The window in which the player picks this skill's target, if the settings ask for one.</summary>
    static SkillTargeting SelectorOf(ResourceSkill skill)
    {
        var settings = GameSettingsWithPlayer.Get();
        if (!skill.ContainsTag(ResourceTag.SELECTOR_USE))
            return SkillTargeting.NONE;
        if (skill.IsTargetable(ResourceTargetType.ENEMY))
            return settings.useEnemySelector ? SkillTargeting.ENEMY : SkillTargeting.NONE;
        return settings.useAllySelector ? SkillTargeting.ALLY : SkillTargeting.NONE;
    }

    static SkillTargeting MissingAimOf(ResourceSkill skill, MovableUnit? target, Vector2? point) => skill.aimType switch
    {
        AimType.POSITION when point == null => SkillTargeting.AREA,
        AimType.UNIT when !target.Exists() => SelectorOf(skill),
        _ => SkillTargeting.NONE,
    };

    static void Dismount()
    {
        if (MyPlayer.Get() is { gs_mount: { IsSpawned: true } mount } player)
            player.pet.ToggleSpawnPet(mount.ResPet.id, null);
    }

    void ToggleDirectionSelector(PlayerSkillData skill, bool verbose)
    {
        if (Shell.GetPopup<Popup_DirectionSelector>() is { } open)
        {
            open.OnCancel();
            return;
        }
        Popup_DirectionSelector.Show(skill.ID, index =>
        {
            if (index >= 0 && this.Exists())
                CastSkill(skill, null, null, null, index, verbose);
        });
    }

    /// <summary>A chance of a shorter cast.</summary>
    /// <param name="value">In thousandths of the cast's time.</param>
    /// <param name="invokeRate">Per cent.</param>
    public sealed record SkillStatCastTimeCacheModel(float value, int invokeRate)
    {
        public float GetAddSkillStat() => invokeRate >= Stage.Current.Random.Next(1, 100) ? value : 0;
    }
}
