namespace Orvane;

// When the player's skills can be used again. Between sending a skill and its reply nobody knows, so it waits.
public sealed partial class MyPlayerUnit
{
    readonly Dictionary<long, CoolTimeData> _coolingSkills = [];

    /// <summary>The skills that were sent, each with the time at which its reply counts as lost.</summary>
    readonly Dictionary<long, double> _waitStartCoolingSkills = [];

    readonly CoolTimeData _globalCooltime = new();

    /// <summary>The last skill that was sent without a prediction, and when the pause after it would be over.</summary>
    (long SkillID, double EndsAt) awaitedPause;

    /// <summary>On a slow line the pause has begun before the reply says so, and the server would drop a second skill.</summary>
    bool IsPaused => _globalCooltime.IsCooling
        || (Time.Unscaled < awaitedPause.EndsAt && ContainsWaitStartCoolingSkills(awaitedPause.SkillID));

    /// <summary>Always the same object for a skill, so it can be kept.</summary>
    public CoolTimeData GetSkillCoolTime(long skillID) => _coolingSkills.ComputeIfAbsent(skillID, static _ => new());

    public void StartSkillCooling(long skillID, TCoolTime? tcoolTime)
    {
        RemoveWaitStartCoolingSkills(skillID);
        GetSkillCoolTime(skillID).Reset(tcoolTime);
    }

    public void StartSkillCooling(long skillID, float seconds)
    {
        RemoveWaitStartCoolingSkills(skillID);
        GetSkillCoolTime(skillID).Reset(seconds);
    }

    public void RemoveSkillCoolTime(long skillID) => _coolingSkills.Remove(skillID);

    /// <summary>A round of the arena or the tower begins with every skill ready.</summary>
    public void ClearSkillCool()
    {
        WorldClient.Get().SendPacket(new ResetAllSkillCoolTime());
        MyPlayer.Get()?.gs_tplayer?.skills?.skills.ForEach(static skill => skill.cooltimes.Clear());
        foreach (var coolTime in _coolingSkills.Values)
            coolTime.Clear();
    }

    public bool ContainsWaitStartCoolingSkills(long skillID) =>
        _waitStartCoolingSkills.TryGetValue(skillID, out double lostAt) && Time.Unscaled < lostAt;

    public void RemoveWaitStartCoolingSkills(long skillID) => _waitStartCoolingSkills.Remove(skillID);

    public void ClearWaitStartCoolingSkills() => _waitStartCoolingSkills.Clear();

    /// <summary>The pause after any skill, which holds up all but the plain attack.</summary>
    public CoolTimeData GetGlobalCooltime() => _globalCooltime;

    /// <param name="untilAt">Server milliseconds.</param>
    public void SetGlobalCooltime(long untilAt) => _globalCooltime.Reset(untilAt);

    void AwaitCoolDown(long skillID) => _waitStartCoolingSkills[skillID] = Time.Unscaled + Client.ReplySeconds;

    /// <summary>Never shortens the pause of another skill: the server would refuse what follows too soon.</summary>
    void PredictGlobalCooltime(float seconds)
    {
        seconds = Math.Max(seconds, GameData.PLAYER.SKILL_GLOBAL_COOLTIME_MIN);
        if (seconds > _globalCooltime.CurrentSec)
            _globalCooltime.Reset(seconds);
    }
}
