namespace Orvane.Practice;

/// <summary>A learned skill's queue of recoveries: each use adds one, and they run one after the other.</summary>
static class CoolDowns
{
    /// <summary>A use may come a little early. That gains nothing: the next recovery starts when the last one ends.</summary>
    public static bool IsReady(TSkill learned, ResourceSkill skill, double now)
    {
        learned.cooltimes.RemoveAll(recovery => recovery.coolUntilAt <= Calendar.ToMilliseconds(now));
        int pending = learned.cooltimes.Count(recovery => recovery.coolUntilAt > Calendar.ToMilliseconds(now + Spells.Tolerance));
        return pending < Math.Max(1, skill.maxSerialFireCount.Get(learned.level));
    }

    public static void Start(TSkill learned, float seconds, double now)
    {
        if (seconds <= 0)
            return;

        long start = learned.cooltimes is [.., var last] ? last.coolUntilAt : Calendar.ToMilliseconds(now);
        learned.cooltimes.RemoveAll(recovery => recovery.coolUntilAt <= Calendar.ToMilliseconds(now + Spells.Tolerance));
        learned.cooltimes.Add(new TCoolTime { coolTime = seconds, coolUntilAt = start + Calendar.ToMilliseconds(seconds) });
    }
}
