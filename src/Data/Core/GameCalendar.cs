namespace Orvane;

/// <summary>
/// Timestamps, times of day as HHMMSS numbers, and the first moments of days, weeks and months, in the zone of their argument.
/// None of it reads a clock; the client's clock derives from it.
/// </summary>
public abstract class GameCalendar
{
    public const int DAY_AS_SECOND = 86400;
    public const int WEEK_AS_SECOND = 604800;

    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    /// <summary>The game time zone, GZT, is UTC+9 all year. Its date-times carry the UTC kind.</summary>
    public static readonly TimeSpan GAME_TIME_OFFSET = TimeSpan.FromHours(9);

    const int FirstDaylightHour = 6;
    const int FirstNightHour = 18;
    const int EndOfDay = 240000;

    public static DateTime FromSecondsAsUTC(double timestamp) => UNIX_EPOCH + Span(timestamp, noNegative: false);

    public static DateTime FromSecondsAsGZT(double timestamp) => ConvertGZTFromUTC(FromSecondsAsUTC(timestamp));

    public static DateTime FromMillisecondsAsUTC(long timestamp) => UNIX_EPOCH + TimeSpan.FromMilliseconds(timestamp);

    public static DateTime FromMillisecondsAsGZT(long timestamp) => ConvertGZTFromUTC(FromMillisecondsAsUTC(timestamp));

    public static double ToSeconds(DateTime utcDate) => (utcDate - UNIX_EPOCH).TotalSeconds;

    public static long ToMilliseconds(DateTime utcDate) => (utcDate - UNIX_EPOCH).Ticks / TimeSpan.TicksPerMillisecond;

    public static int ToHms(DateTime date) => date.Hour * 10000 + date.Minute * 100 + date.Second;

    public static DateTime ConvertGZTFromUTC(DateTime date) => date + GAME_TIME_OFFSET;

    public static DateTime ConvertUTCFromGZT(DateTime date) => date - GAME_TIME_OFFSET;

    public static int ConvertGZTFromUTC(int hms) => ToHms(ConvertGZTFromUTC(At(UNIX_EPOCH, hms)));

    public static int ConvertUTCFromGZT(int hms) => ToHms(ConvertUTCFromGZT(At(UNIX_EPOCH, hms)));

    /// <summary>Daytime in the game's day and night; it has nothing to do with daylight saving.</summary>
    public static bool IsDaylightTime(DateTime date) => date.Hour is >= FirstDaylightHour and < FirstNightHour;

    public static DateTime GetFirstTimeOfDay(DateTime date) => date.Date;

    public static DateTime GetFirstTimeOfNextDays(DateTime date, int day) => date.Date.AddDays(day);

    public static DateTime GetFirstTimeOfNextDay(DateTime date) => GetFirstTimeOfNextDays(date, 1);

    /// <summary>Weeks begin on Sunday.</summary>
    public static DateTime GetFirstTimeOfWeek(DateTime date) => GetFirstTimeOfNextDays(date, -(int)date.DayOfWeek);

    public static DateTime GetFirstTimeOfNextWeek(DateTime date) => GetFirstTimeOfWeek(date).AddSeconds(WEEK_AS_SECOND);

    public static DateTime GetFirstTimeOfMonth(DateTime date) => GetFirstTimeOfNextDays(date, 1 - date.Day);

    public static DateTime GetFirstTimeOfNextMonth(DateTime date) => GetFirstTimeOfMonth(date).AddMonths(1);

    protected static TimeSpan Span(double seconds, bool noNegative) =>
        MillisecondSpan((long)Math.Round(seconds * TimeSpan.MillisecondsPerSecond, MidpointRounding.AwayFromZero), noNegative);

    protected static TimeSpan MillisecondSpan(long milliseconds, bool noNegative) =>
        TimeSpan.FromMilliseconds(noNegative ? Math.Max(0, milliseconds) : milliseconds);

    // Tables end a period at midnight with 240000; other impossible times are clamped.
    public static DateTime At(DateTime day, int hms)
    {
        hms = Math.Clamp(hms, 0, EndOfDay);
        return day.Date + new TimeSpan(hms / 10000, Math.Min(hms / 100 % 100, 59), Math.Min(hms % 100, 59));
    }
}
