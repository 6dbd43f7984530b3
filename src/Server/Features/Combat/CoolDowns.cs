namespace Orvane.Practice;

/// <summary>A learned skill's queue of recoveries: each use adds one, and they run one after the other.</summary>
static class CoolDowns
{
    /// <summary>A use may come a little early. That gains nothing: the next recovery starts when the last one ends.</summary>
    public static bool IsReady(TSkill learned, ResourceSkill skill, double now)
    {
        learned.cooltimes.RemoveAll(recovery => recovery.coolUntilAt <= Milliseconds(now));
        int pending = learned.cooltimes.Count(recovery => recovery.coolUntilAt > Milliseconds(now + Spells.Tolerance));
        return pending < Math.Max(1, skill.maxSerialFireCount.Get(learned.level));
    }

    public static void Start(TSkill learned, float seconds, double now)
    {
        if (seconds <= 0)
            return;

        long start = learned.cooltimes is [.., var last] ? last.coolUntilAt : Milliseconds(now);
        learned.cooltimes.RemoveAll(recovery => recovery.coolUntilAt <= Milliseconds(now + Spells.Tolerance));
        learned.cooltimes.Add(new TCoolTime { coolTime = seconds, coolUntilAt = start + Milliseconds(seconds) });
    }

    public static long Milliseconds(double seconds) => (long)(seconds * TimeSpan.MillisecondsPerSecond);
}
