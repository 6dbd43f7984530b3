namespace Orvane;

// The sixteen forms of a span. They show its components (days, hours within the day, ...), never totals.
public static partial class GameTimeUtility
{
    const int DaysPerMonth = 30;
    const int DaysPerYear = 365;
    const int MaxDaysWithHours = 2;

    /// <summary>"05:30" (hours and minutes), or the days alone.</summary>
    public static string ToString1(this TimeSpan span) => span.Ticks == 0 ? "" : span.Days < 1 ? HourFace(span) : Days(span.Days);

    /// <summary>Hours and minutes, or days and hours.</summary>
    public static string ToString2(this TimeSpan span) =>
        span.Days < 1 ? Join(Hours(span.Hours), Minutes(span.Minutes)) : Join(Days(span.Days), Hours(span.Hours));

    /// <summary>A countdown: "01:05", "01:02:05", or days, hours and minutes.</summary>
    public static string ToString3(this TimeSpan span) => span switch
    {
        { Days: >= 1 } => "ToTimeFormat3_Days_F".L(span.Days, span.Hours, span.Minutes),
        { Hours: < 1 } => $"{span.Minutes:d2}:{span.Seconds:d2}",
        _ => $"{span.Hours:d2}:{span.Minutes:d2}:{span.Seconds:d2}",
    };

    /// <summary>A number and its short unit, at least one minute.</summary>
    public static string ToString4(this TimeSpan span) => span switch
    {
        { Ticks: 0 } => "",
        { Days: >= 1 } => span.Days + "Time_Day".L(),
        { Hours: < 1 } => Math.Max(span.Minutes, 1) + "Time_Minute".L(),
        _ => span.Hours + "Time_Hour".L(),
    };

    /// <summary>What remains, in the largest unit; empty under a second.</summary>
    public static string ToString5(this TimeSpan span) => span switch
    {
        { Days: >= 1 } => "Remain_Days".L(span.Days),
        { Hours: >= 1 } => "Remain_Hours".L(span.Hours),
        { Minutes: >= 1 } => "Remain_Minutes".L(span.Minutes),
        { Seconds: >= 1 } => "Remain_Seconds".L(span.Seconds),
        _ => "",
    };

    /// <summary>"05:30 left", or days and hours left.</summary>
    public static string ToString6(this TimeSpan span) => span switch
    {
        { Ticks: 0 } => "",
        { Days: < 1 } => "String_TimeLeft".L(HourFace(span)),
        _ => "String_DayLeft".L(span.Days, span.Hours),
    };

    /// <summary>The two largest units, left.</summary>
    public static string ToString7(this TimeSpan span) => span.Ticks == 0 ? "" : "String_TimeLeft".L(span.ToString2());

    /// <summary>How long ago, from moments to years.</summary>
    public static string ToString8(this TimeSpan span) => span switch
    {
        { Days: > DaysPerYear } => span.Days / DaysPerYear + "YearsAgo".L(),
        { Days: > DaysPerMonth } => span.Days / DaysPerMonth + "MonthsAgo".L(),
        { Days: >= 1 } => span.Days + "DaysAgo".L(),
        { Hours: >= 1 } => span.Hours + "HoursAgo".L() + " ",
        { Minutes: >= 1 } => span.Minutes + "MinutesAgo".L() + " ",
        _ => "MomentsAgo".L(),
    };

    /// <summary>Up to two units, with a begun minute counted whole.</summary>
    public static string ToString9(this TimeSpan span)
    {
        var (days, hours, minutes) = RoundUpToMinutes(span, span.Days);
        return days >= 1
            ? Join("Time_Day_Text".L(days), days <= MaxDaysWithHours ? Hours(hours) : null)
            : Join(Some(hours, Hours), Minutes(minutes));
    }

    /// <summary>Every unit that is not zero, and always the seconds.</summary>
    public static string ToString10(this TimeSpan span) => Join(
        Some(span.Days, Days), Some(span.Hours, Hours), Some(span.Minutes, Minutes),
        span.Seconds >= 0 ? Seconds(span.Seconds) : null);

    /// <summary>The largest unit alone.</summary>
    public static string ToString11(this TimeSpan span) =>
        Some(span.Days, Days) ?? Some(span.Hours, Hours) ?? Some(span.Minutes, Minutes) ?? Seconds(span.Seconds);

    /// <summary>Days if there are any, and always hours and minutes.</summary>
    public static string ToString12(this TimeSpan span) => Join(Some(span.Days, Days), Hours(span.Hours), Minutes(span.Minutes));

    /// <summary>Every unit that is not zero, and the seconds on the last day.</summary>
    public static string ToString13(this TimeSpan span) => Join(
        Some(span.Days, Days), Some(span.Hours, Hours), Some(span.Minutes, Minutes),
        span.Days < 1 ? Seconds(span.Seconds) : null);

    /// <summary>Months, days, hours and minutes left; never less than a minute.</summary>
    public static string ToString14(this TimeSpan span)
    {
        var (days, hours, minutes) = RoundUpToMinutes(span, span.Days % DaysPerMonth);
        if ((days, hours, minutes) == (0, 0, 0) && Math.Abs(span.Days) < DaysPerMonth)
            minutes = 1;
        string? months = span.Days >= DaysPerMonth ? "UI_Time_Month_F".L(span.Days / DaysPerMonth) : null;
        return Join(months, Some(days, Days), Some(hours, Hours), Some(minutes, Minutes), "Left".L());
    }

    /// <summary>The days alone, or hours and minutes, or minutes and seconds; units that are zero are left out.</summary>
    public static string ToString15(this TimeSpan span) => Some(span.Days, Days) ??
        Join(Some(span.Hours, Hours), Some(span.Minutes, Minutes), span.Hours == 0 ? Some(span.Seconds, Seconds) : null);

    /// <summary>Days and hours, each only when it is not zero.</summary>
    public static string ToString16(this TimeSpan span) => Join(Some(span.Days, Days), Some(span.Hours, Hours));

    static string Days(int count) => "Time_Days_Text".L(count);

    static string Hours(int count) => "Time_Hours_Text".L(count);

    static string Minutes(int count) => "Time_Minutes_Text".L(count);

    static string Seconds(int count) => "Time_Seconds_Text".L(count);

    static string? Some(int count, Func<int, string> unit) => count > 0 ? unit(count) : null;

    static string HourFace(TimeSpan span) => $"{span.Hours:D2}:{span.Minutes:D2}";

    static string Join(params string?[] parts) => string.Join(' ', parts.OfType<string>());

    static (int Days, int Hours, int Minutes) RoundUpToMinutes(TimeSpan span, int days)
    {
        int hours = span.Hours;
        int minutes = span.Minutes + (span.Seconds != 0 ? 1 : 0);
        if (minutes == TimeSpan.MinutesPerHour)
        {
            hours++;
            minutes = 0;
        }
        return hours == TimeSpan.HoursPerDay ? (days + 1, 0, minutes) : (days, hours, minutes);
    }
}
