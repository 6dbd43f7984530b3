namespace Orvane;

// The use of skills and items.
public sealed partial class MyPlayerUnit
{
    readonly Dictionary<long, CoolTimeData> skillCoolTimes = [];

    Action<CastingSkillData>? sendSkill;
    double nextSwingAt;

    /// <summary>Where a skill that leaps will land.</summary>
    public Vector3? gs_jumpToTargetPos { get; set; }

    public CoolTimeData GetSkillCoolTime(long skillID) => skillCoolTimes.ComputeIfAbsent(skillID, static _ => new());

    /// <summary>Sends a skill off. The plain attack is played at once; any other when the server has answered.</summary>
    // Not built yet: the checks, the cool-downs and the walk into range that go with it.
    public void SendSkill(CastingSkillData cast)
    {
        const float AimHeight = 16;
        if (cast.skill is not { } skill)
            return;

        WorldClient.Get().SendPacket(cast.GetPacket(gs_position, AimHeight, gs_direction));
        if (skill.ID == BasicAttack)
            HandleUseSkill(0, skill.ID, null, cast.GetTargetPos(gs_position, AimHeight), gs_direction, null, null, 0);
    }

    // Not built yet: the default skill with its real cool-down, for which this stands in.
    public void SwingWeapon()
    {
        if (Time.Now < nextSwingAt || gs_tunit is not { dead: false }
            || MyPlayer.Get()?.GetSkillByDataID(BasicAttack) is not { Data: { } data } attack)
        {
            return;
        }

        nextSwingAt = Time.Now + data.coolTime.Get(attack.Level);
        SendSkill(new CastingSkillData { skill = attack });
    }

    // Not built yet: the use of skills and items (all that follows).
    public void StartSkillCooling(long skillID, TCoolTime? tcoolTime) { }

    public void SetGlobalCooltime(long untilAt) { }

    public bool ContainsWaitStartCoolingSkills(long skillID) => false;

    public void ClearSkillCool() { }

    public void ClearWaitStartCoolingSkills() { }

    /// <summary>The default skill, the priorities of automatic skills, and the added cast times.</summary>
    void PrepareSkills() { }

    /// <summary>
    /// In every frame: the hits taken while standing, worn items that expire, then automatic items, targets and skills.
    /// </summary>
    void UpdateFighting() { }
}
