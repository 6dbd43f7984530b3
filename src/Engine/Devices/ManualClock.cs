namespace Orvane.Engine;

/// <summary>A clock that moves only when it is told to, so that a thousand frames take no time and come out the same.</summary>
public sealed class ManualClock(DateTimeOffset start, TimeZoneInfo? zone = null) : TimeProvider
{
    long ticks, asleep;

    public ManualClock() : this(new DateTimeOffset(2026, 6, 1, 12, 0, 0, TimeSpan.Zero)) { }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => zone ?? TimeZoneInfo.Utc;

    public override long GetTimestamp() => Interlocked.Read(ref ticks);

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddTicks(GetTimestamp() + Interlocked.Read(ref asleep));

    public void Advance(double seconds) => Interlocked.Add(ref ticks, TicksOf(seconds));

    /// <summary>Moves only the date, as the sleep of the computer does, and whoever sets its clock; they may set it back too.</summary>
    public void Sleep(double seconds) => Interlocked.Add(ref asleep, TicksOf(seconds));

    static long TicksOf(double seconds) => (long)Math.Round(seconds * TimeSpan.TicksPerSecond);
}
