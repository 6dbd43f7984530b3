namespace Orvane;

/// <summary>One cool-down, in the server's time. It is reset and never replaced, so all who hold it see the same.</summary>
public sealed class CoolTimeData
{
    const double Milliseconds = 1000;

    /// <summary>The full length; 0 when there is none.</summary>
    public float TotalSec { get; private set; }

    /// <summary>The end, in seconds.</summary>
    public double CoolUntilAt { get; private set; }

    /// <summary>The end, in milliseconds.</summary>
    public long CoolUntilAt_Long { get; private set; }

    /// <summary>What is left; negative once it is over.</summary>
    public float CurrentSec => (float)(CoolUntilAt - Now);

    /// <summary>From 1 at the start to 0 at the end.</summary>
    public float CurrentRatio => TotalSec > 0 ? Math.Clamp(CurrentSec / TotalSec, 0, 1) : 0;

    public bool IsCooling => TotalSec > 0 && CoolUntilAt_Long >= GameTime.Get().NowMilliseconds;

    static double Now => GameTime.Get().NowSeconds;

    public static CoolTimeData GetInstance() => new();

    public static CoolTimeData GetInstance(float coolTime) => GetInstance().Reset(coolTime);

    public static CoolTimeData GetInstance(long coolUntilAtLong) => GetInstance().Reset(coolUntilAtLong);

    public static CoolTimeData GetInstance(TCoolTime? tcoolTime) => GetInstance().Reset(tcoolTime);

    public static CoolTimeData GetInstance(TGroupCoolTime? tGroupCoolTime) => GetInstance().Reset(tGroupCoolTime);

    public CoolTimeData Clear() => Set(0, 0, 0);

    /// <summary>Starts now, and lasts so long.</summary>
    public CoolTimeData Reset(float seconds)
    {
        double end = Now + seconds;
        return seconds > 0 ? Set(seconds, end, (long)(end * Milliseconds)) : Clear();
    }

    /// <summary>Lasts until that moment.</summary>
    public CoolTimeData Reset(long milliseconds) => milliseconds < 1 ? Clear() : EndAt(milliseconds);

    [Obsolete("Give a length as a float, in seconds, or an end as a long, in milliseconds.", error: true)]
    public CoolTimeData Reset(int lengthOrEnd) => throw new NotSupportedException();

    public CoolTimeData Reset(TCoolTime? coolTime) => coolTime == null ? Clear() : EndAt(coolTime.coolUntilAt, coolTime.coolTime);

    public CoolTimeData Reset(TGroupCoolTime? coolTime) =>
        coolTime == null ? Clear() : EndAt(coolTime.until_at * (long)Milliseconds);

    CoolTimeData EndAt(long milliseconds, float? length = null)
    {
        double end = milliseconds / Milliseconds;
        return Set(length ?? (float)Math.Max(0, end - Now), end, milliseconds);
    }

    CoolTimeData Set(float length, double end, long endMilliseconds)
    {
        TotalSec = length;
        CoolUntilAt = end;
        CoolUntilAt_Long = endMilliseconds;
        return this;
    }
}
