using static Orvane.GameCalendar;

namespace Orvane;

// Dates and durations as texts.
public static partial class Utility
{
    public static string Format_TTHHMM(this DateTime dt) => NotationRule.TimeNotation(dt);

    public static string Format_HHMM(this DateTime dt) => SFormat("{0:HH:mm}", dt);

    public static string Format_YYMMDD(this DateTime dt) => SFormat("{0:yyyy-MM-dd}", dt);

    public static string Format_YYMMDD_2(this DateTime dt) => SFormat("{0:yyyy.MM.dd}", dt);

    public static string Format_YmdTime(this DateTime dt) =>
        "Date_Ymd_F".L(dt.Year, dt.Month, dt.Day);

    /// <summary>31 January 2024 as 20240131.</summary>
    public static int GetYmd(this DateTime dt) => dt.Year * 10000 + dt.Month * 100 + dt.Day;

    /// <summary>How long ago, in the largest unit.</summary>
    public static string RecentTime(double seconds) => WholeSeconds(seconds) switch
    {
        >= DAY_AS_SECOND and var whole => "Time_Recent_Days_F".L(whole / DAY_AS_SECOND),
        >= TimeSpan.SecondsPerHour and var whole => "Time_Recent_Hours_F".L(whole / TimeSpan.SecondsPerHour),
        >= TimeSpan.SecondsPerMinute and var whole => "Time_Recent_Minutes_F".L(whole / TimeSpan.SecondsPerMinute),
        _ => "Time_Recent_Moment".L(),
    };

    /// <summary>Minutes within the hour and seconds: "02:05".</summary>
    public static string BeautyTime(double seconds) =>
        $"{MinutesWithinHour(seconds):00}:{WholeSeconds(seconds) % TimeSpan.SecondsPerMinute:00}";

    /// <summary>Hours, minutes and seconds: "01:02:05". The hours do not wrap.</summary>
    public static string BeautyTime2(double seconds) =>
        $"{WholeSeconds(seconds) / TimeSpan.SecondsPerHour:00}:{BeautyTime(seconds)}";

    /// <summary>Minutes and seconds with up to two decimals: "01:05.46".</summary>
    public static string BeautyTime3(double seconds)
    {
        // Rounded first, or 59.999 would read "00:60".
        double rounded = Math.Round(Math.Max(0, seconds), 2, MidpointRounding.AwayFromZero);
        return $"{MinutesWithinHour(rounded):00}:{rounded % TimeSpan.SecondsPerMinute:00.##}";
    }

    static long WholeSeconds(double seconds) => (long)Math.Max(0, seconds);

    static long MinutesWithinHour(double seconds) => WholeSeconds(seconds) / TimeSpan.SecondsPerMinute % TimeSpan.MinutesPerHour;
}
