namespace Orvane;

// The use of skills and items.
public sealed partial class MyPlayerUnit
{
    readonly Dictionary<long, CoolTimeData> skillCoolTimes = [];

    Action<CastingSkillData>? sendSkill;

    /// <summary>Where a skill that leaps will land.</summary>
    public Vector3? gs_jumpToTargetPos { get; set; }

    public CoolTimeData GetSkillCoolTime(long skillID) => skillCoolTimes.ComputeIfAbsent(skillID, static _ => new());

    // Not built yet: the use of skills and items (all that follows).
    public bool ContainsWaitStartCoolingSkills(long skillID) => false;

    public void ClearSkillCool() { }

    public void ClearWaitStartCoolingSkills() { }

    /// <summary>The default skill, the priorities of automatic skills, and the added cast times.</summary>
    void PrepareSkills() { }

    /// <summary>
    /// In every frame: the hits taken while standing, worn items that expire, then automatic items, targets and skills.
    /// </summary>
    void UpdateFighting() { }

    void SendSkill(CastingSkillData cast) { }
}
