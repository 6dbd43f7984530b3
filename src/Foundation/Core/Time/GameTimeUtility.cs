/*
 * Forwards calls to GameTime and keeps no time of its own. Conversions that need no instance go to
 * GameTime's static methods; building dates from an hms number, measuring spans and comparing with
 * now go through Clock.
 */
namespace Orvane;

/// <summary>The game clock without the detour over <see cref="GameTime.Get"/>, and the texts in which spans are shown.</summary>
public static partial class GameTimeUtility
{
    /// <summary>
    /// Asks GameTime.Get() again on every access, so no caller here holds on to an instance that
    /// has since been replaced.
    /// </summary>
    static GameTime Clock => GameTime.Get();

    public static DateTime FromSeconds(double timestamp) => GameTime.FromSeconds(timestamp);

    public static DateTime FromMilliseconds(long timestamp) => GameTime.FromMilliseconds(timestamp);

    public static double ToSeconds(this DateTime date) => GameTime.ToSeconds(date);

    public static long ToMilliSeconds(this DateTime date) => GameTime.ToMilliseconds(date);

    public static int ToHms(this DateTime date) => GameTime.ToHms(date);

    public static bool IsDaylightTime(this DateTime date) => GameTime.IsDaylightTime(date);

    public static DateTime ToDateTimeByUTC(int hms) => Clock.FromHmsAsUTC(hms);

    public static DateTime ToDateTimeByGZT(int hms) => Clock.FromHmsAsGZT(hms);

    /// <summary>
    /// GameTime puts the result first in its names: ConvertGZTFromUTC takes UTC and returns GZT.
    /// </summary>
    public static DateTime ConvertUTCToGZT(this DateTime date) => GameTime.ConvertGZTFromUTC(date);

    public static DateTime ConvertGZTToUTC(this DateTime date) => GameTime.ConvertUTCFromGZT(date);

    /// <summary>
    /// Not an extension, unlike the DateTime overload, so callers must name the class.
    /// </summary>
    public static int ConvertUTCToGZT(int hms) => GameTime.ConvertGZTFromUTC(hms);

    public static int ConvertGZTToUTC(int hms) => GameTime.ConvertUTCFromGZT(hms);

    /// <summary>
    /// A long converts to double silently, so the compiler accepts milliseconds here without
    /// complaint; noNegative is handed on unchanged.
    /// </summary>
    public static TimeSpan SpanToSeconds(double timestamp, bool noNegative = false) => Clock.SpanToSeconds(timestamp, noNegative);

    public static TimeSpan SpanToNowSeconds(double timestamp, bool noNegative = false) =>
        Clock.SpanToNowSeconds(timestamp, noNegative);

    public static TimeSpan SpanFromNowSeconds(double timestamp, bool noNegative = false) =>
        Clock.SpanFromNowSeconds(timestamp, noNegative);

    public static TimeSpan SpanToNowMilliseconds(long timestamp, bool noNegative = false) =>
        Clock.SpanToNowMilliseconds(timestamp, noNegative);

    public static TimeSpan SpanFromNowMilliseconds(long timestamp, bool noNegative = false) =>
        Clock.SpanFromNowMilliseconds(timestamp, noNegative);

    public static bool IsBeforeNow(long timestamp) => Clock.IsBeforeNow(timestamp);

    public static bool IsAfterNow(long timestamp) => Clock.IsAfterNow(timestamp);

    /// <summary>
    /// Takes a long just as IsBeforeNow does, so only the name guards against mixing up the two.
    /// </summary>
    public static bool IsBeforeNowMilli(long timestamp) => Clock.IsBeforeNowMilli(timestamp);

    public static bool IsAfterNowMilli(long timestamp) => Clock.IsAfterNowMilli(timestamp);
}
