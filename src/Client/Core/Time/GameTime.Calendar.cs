namespace Orvane;

// Times of day as HHMMSS numbers, and the first moments of days, weeks and months. All work in the zone of their argument.
public sealed partial class GameTime
{
    const int FirstDaylightHour = 6;
    const int FirstNightHour = 18;
    const int EndOfDay = 240000;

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

    public DateTime FromHmsAsUTC(int hms) => At(NowUTC, hms);

    public DateTime FromHmsAsGZT(int hms) => At(NowGZT, hms);

    public DateTime FromHmsAsLocal(int hms) => At(NowLocal, hms);

    // Tables end a period at midnight with 240000; other impossible times are clamped.
    static DateTime At(DateTime day, int hms)
    {
        hms = Math.Clamp(hms, 0, EndOfDay);
        return day.Date + new TimeSpan(hms / 10000, Math.Min(hms / 100 % 100, 59), Math.Min(hms % 100, 59));
    }
}
