namespace Orvane;

/// <summary>
/// The clock that follows the game server: its last reported time plus what has passed here since. Until the first report it
/// shows the device's time. Every reading within one frame is the same.
/// </summary>
public sealed class GameTime : GameCalendar
{
    const double CacheSeconds = 0.1;

    double serverTime;
    double receivedAt;
    double cachedAt = double.NegativeInfinity;

    GameTime(Stage stage)
    {
        CopyFrameTimes();
        SetServerTime(Time.Unscaled, stage.Clock.GetUtcNow().ToUnixTimeSeconds());
        stage.Each(FramePhase.Input, CopyFrameTimes);
    }

    /// <summary>Seconds since the start, as of this frame. Other threads may read it.</summary>
    public float UnscaledTime { get; private set; }

    public float UnscaledDeltaTime { get; private set; }

    /// <summary>Server now, in Unix seconds.</summary>
    public double NowSeconds => serverTime + (Time.Unscaled - receivedAt);

    public long NowMilliseconds => (long)(NowSeconds * TimeSpan.MillisecondsPerSecond);

    public DateTime NowUTC => FromSecondsAsUTC(NowSeconds);

    public DateTime NowGZT => FromSecondsAsGZT(NowSeconds);

    public DateTime NowLocal => FromSeconds(NowSeconds);

    /// <summary>For those who ask in every frame for many objects: the zone is converted ten times a second at most.</summary>
    public DateTime Cached_NowLocal
    {
        get
        {
            if (Time.Real > cachedAt + CacheSeconds)
            {
                field = NowLocal;
                cachedAt = Time.Real;
            }
            return field;
        }
    }

    /// <summary>Server now at the moment of the call instead of at the start of the frame.</summary>
    public double NowSeconds_NotSafe => serverTime + (Time.Real - receivedAt);

    public DateTime NowLocal_NotSafe => FromSeconds(NowSeconds_NotSafe);

    public static GameTime Get() => Stage.Local(static () => new GameTime(Stage.Current));

    public static DateTime FromSeconds(double timestamp) => ToLocal(FromSecondsAsUTC(timestamp));

    public static DateTime FromMilliseconds(long timestamp) => ToLocal(FromMillisecondsAsUTC(timestamp));

    /// <summary>Nothing is smoothed: an earlier time makes the clock step back.</summary>
    /// <param name="receivedAt">The reading of <see cref="Time.Unscaled"/> at which the server's time held.</param>
    public void SetServerTime(double receivedAt, double serverTime)
    {
        this.receivedAt = receivedAt;
        this.serverTime = serverTime;
    }

    public DateTime FromHmsAsUTC(int hms) => At(NowUTC, hms);

    public DateTime FromHmsAsGZT(int hms) => At(NowGZT, hms);

    public DateTime FromHmsAsLocal(int hms) => At(NowLocal, hms);

    public TimeSpan SpanToSeconds(double timestamp, bool noNegative = false) => Span(timestamp, noNegative);

    /// <summary>The time since a past moment.</summary>
    public TimeSpan SpanToNowSeconds(double timestamp, bool noNegative = false) => Span(NowSeconds - timestamp, noNegative);

    /// <summary>The time until a future moment.</summary>
    public TimeSpan SpanFromNowSeconds(double timestamp, bool noNegative = false) => Span(timestamp - NowSeconds, noNegative);

    public TimeSpan SpanToNowMilliseconds(long timestamp, bool noNegative = false) =>
        MillisecondSpan(NowMilliseconds - timestamp, noNegative);

    public TimeSpan SpanFromNowMilliseconds(long timestamp, bool noNegative = false) =>
        MillisecondSpan(timestamp - NowMilliseconds, noNegative);

    /// <summary>Now itself counts as before.</summary>
    public bool IsBeforeNow(double timestamp) => timestamp <= NowSeconds;

    public bool IsAfterNow(double timestamp) => NowSeconds < timestamp;

    public bool IsBeforeNowMilli(long timestamp) => timestamp <= NowMilliseconds;

    public bool IsAfterNowMilli(long timestamp) => NowMilliseconds < timestamp;

    static DateTime ToLocal(DateTime utc)
    {
        var zone = Stage.IsRunning ? Stage.Current.Clock.LocalTimeZone : TimeZoneInfo.Local;
        return DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc, zone), DateTimeKind.Local);
    }

    void CopyFrameTimes()
    {
        UnscaledTime = (float)Time.Unscaled;
        UnscaledDeltaTime = Time.UnscaledDelta;
    }
}
