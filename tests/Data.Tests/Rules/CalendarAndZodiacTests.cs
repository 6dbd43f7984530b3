/*
 * Checks the conversion of game seconds into dates and hours, and the reading of zodiac signs from
 * text, numbers and masks. The rules are static and need no loaded tables, so the cases can run in
 * any order.
 */
using static Orvane.OrvaneCalendarRule;

namespace Orvane.Tests;

public sealed class CalendarAndZodiacTests
{
    /// <summary>
    /// Day 0 is the first of month 1 in year 1. Month 1 has 31 days and month 2 has 30, so day 61
    /// opens month 3, and a year is 365 days long.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 1, 1)]
    [InlineData(30, 1, 1, 31, 31)]
    [InlineData(31, 1, 2, 1, 32)]
    [InlineData(60, 1, 2, 30, 61)]
    [InlineData(61, 1, 3, 1, 62)]
    [InlineData(364, 1, 12, 30, 365)]
    [InlineData(365, 2, 1, 1, 1)]
    public void DaysFallIntoMonthsAndYears(int days, int year, int month, int day, int dayOfYear)
    {
        long at = days * 86400L + 5;

        Assert.Equal((year, month, day, dayOfYear), (getGameYear(at), getGameMonth(at), getGameDay(at), getGameDayOfYear(at)));
    }

    /// <summary>
    /// The clock is packed as hours x 10000 + minutes x 100 + seconds, so 05:59:59 reads 55959. Six
    /// in the morning already counts as day and 18:00 already as night.
    /// </summary>
    [Theory]
    [InlineData("3.05:59:59", 55959, false)]
    [InlineData("3.06:00:00", 60000, true)]
    [InlineData("400.17:59:59", 175959, true)]
    [InlineData("400.18:00:00", 180000, false)]
    public void DayLastsFromSixToSix(string time, int hms, bool day)
    {
        long at = (long)TimeSpan.Parse(time).TotalSeconds;

        Assert.Equal((hms, day, !day), (getGameHms(at), isDayTime(at), isNightTime(at)));
    }

    /// <summary>
    /// Spaces and letter case don't matter, but a digit is not taken as a sign. Each mask here is a
    /// single bit, and NONE has no bit.
    /// </summary>
    [Theory]
    [InlineData(" blue_dragon ", Zodiac.Type.BLUE_DRAGON, 4)]
    [InlineData("YELLOW_DRAGON", Zodiac.Type.YELLOW_DRAGON, 16)]
    [InlineData("1", Zodiac.Type.NONE, 0)]
    [InlineData(null, Zodiac.Type.NONE, 0)]
    public void SignsAreReadByNameOnly(string? text, Zodiac.Type sign, int mask) =>
        Assert.Equal((sign, mask), (Zodiac.FromString(text), Zodiac.ToMask(sign)));

    [Fact]
    public void UnknownSignsCountAsNone()
    {
        // C# allows a cast to an undefined enum value, so the rules themselves must map it to
        // NONE.
        var unknown = (Zodiac.Type)9;

        Assert.Equal((Zodiac.Type.NONE, "NONE", 0), (Zodiac.FromInteger(9), Zodiac.ToString(unknown), Zodiac.ToMask(unknown)));
    }
}
