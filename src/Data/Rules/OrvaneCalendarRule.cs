namespace Orvane;

/// <summary>The world's own calendar, from a count of game seconds: 365 days in twelve equal months, no leap years.</summary>
public static class OrvaneCalendarRule
{
    public const double GAME_DAYS_IN_MONTH = 30.4166667;

    const long Minute = 60;
    const long Hour = 60 * Minute;
    const long Day = 24 * Hour;
    const long Year = 365 * Day;
    const int Sunrise = 6;
    const int Sunset = 18;

    public static int getGameYear(long seconds) => (int)(seconds / Year) + 1;

    public static int getGameMonth(long seconds) => (int)(DaysIntoYear(seconds) / GAME_DAYS_IN_MONTH) + 1;

    public static int getGameDay(long seconds) => (int)(DaysIntoYear(seconds) % GAME_DAYS_IN_MONTH) + 1;

    public static int getGameDayOfYear(long seconds) => DaysIntoYear(seconds) + 1;

    /// <summary>The time of day as the decimal number HHMMSS.</summary>
    public static int getGameHms(long seconds) =>
        (int)(seconds % Day / Hour * 10000 + seconds % Hour / Minute * 100 + seconds % Minute);

    public static bool isDayTime(long seconds) => (seconds % Day / Hour) is >= Sunrise and < Sunset;

    public static bool isNightTime(long seconds) => !isDayTime(seconds);

    static int DaysIntoYear(long seconds) => (int)(seconds % Year / Day);
}
