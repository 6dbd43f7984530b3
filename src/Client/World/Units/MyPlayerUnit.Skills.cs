namespace Orvane;

// The use of skills and items.
public sealed partial class MyPlayerUnit
{
    readonly Dictionary<long, CoolTimeData> skillCoolTimes = [];

    public CoolTimeData GetSkillCoolTime(long skillID) => skillCoolTimes.ComputeIfAbsent(skillID, static _ => new());

    // Not built yet: using either.
    public bool ContainsWaitStartCoolingSkills(long skillID) => false;

    public void UseItem(TItem item, bool showAlert, bool forced, bool isWithCenterMessage) { }
}
