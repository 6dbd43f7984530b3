/*
 * Checks the game's clock and calendar against a fixed moment. The stage gets a ManualClock, so
 * time moves only when a test steps or plays it. GameTime shows that moment in UTC, in the game's
 * zone nine hours ahead and in the device's zone, until SetServerTime replaces the base.
 */
using System.Globalization;

namespace Orvane.Tests;

public sealed class GameTimeTests : IDisposable
{
    /// <summary>
    /// Differs from both UTC and the game's zone, so a mix-up of zones changes the result.
    /// </summary>
    static readonly TimeZoneInfo FiveBehind = TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-5), null, null);

    // A Saturday, the last day of its month; in the game's zone it is Sunday already.
    readonly Stage stage = new(clock: new ManualClock(DateTimeOffset.Parse("2026-01-31T15:30:00.7Z"), FiveBehind));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheClockShowsTheDeviceUntilTheServerSpeaks()
    {
        var clock = GameTime.Get();
        Assert.Equal(At("2026-01-31 15:30"), clock.NowUTC);
        // Comparing DateTime values ignores their Kind, so it is checked separately.
        Assert.Equal((At("2026-02-01 00:30"), DateTimeKind.Utc), (clock.NowGZT, clock.NowGZT.Kind));
        Assert.Equal((At("2026-01-31 10:30"), DateTimeKind.Local), (clock.NowLocal, clock.NowLocal.Kind));

        clock.SetServerTime(Time.Unscaled, 1000.25);
        stage.Play(2.5);

        // 1000.25 seconds from the server plus 2.5 played make 1002.75.
        Assert.Equal(1_002_750, clock.NowMilliseconds);
        Assert.True(clock.IsBeforeNow(clock.NowSeconds) && !clock.IsAfterNow(clock.NowSeconds));
        Assert.Equal(-2750, clock.SpanFromNowSeconds(1000).TotalMilliseconds);
        Assert.Equal(TimeSpan.Zero, clock.SpanFromNowMilliseconds(1000, noNegative: true));
        // -62.5 milliseconds become -63, rounded away from zero.
        Assert.Equal(-63, clock.SpanToSeconds(-0.0625).TotalMilliseconds);
    }

    [Fact]
    public void TheCachedLocalTimeLagsByATenthOfASecond()
    {
        var first = GameTime.Get().Cached_NowLocal;
        // Five frames are about 83 milliseconds, seven about 117.
        stage.Step(5);
        Assert.Equal(first, GameTime.Get().Cached_NowLocal);
        stage.Step(2);
        Assert.True(GameTime.Get().Cached_NowLocal > first);
    }

    [Fact]
    public void TheCalendarHoldsAcrossMidnightAndMonthEnds()
    {
        var utc = GameTime.Get().NowUTC;
        var game = GameTime.Get().NowGZT;

        Assert.Equal(At("2026-01-25"), GameTime.GetFirstTimeOfWeek(utc));
        Assert.Equal(At("2026-02-08"), GameTime.GetFirstTimeOfNextWeek(game));
        Assert.Equal(At("2026-02-01"), GameTime.GetFirstTimeOfNextMonth(utc));
        // The number reads as hours, minutes and seconds on today's date in that zone. 240000 is
        // the next midnight, and in 127799 minutes and seconds are capped at 59.
        Assert.Equal(At("2026-02-01 09:05:07"), GameTimeUtility.ToDateTimeByGZT(90507));
        Assert.Equal(At("2026-02-01"), GameTimeUtility.ToDateTimeByUTC(240000));
        Assert.Equal(At("2026-01-31 12:59:59"), GameTimeUtility.ToDateTimeByUTC(127799));
        // 20:00 plus nine hours wraps to 5:00, and back.
        Assert.Equal((50000, 200000), (GameTime.ConvertGZTFromUTC(200000), GameTime.ConvertUTCFromGZT(50000)));
        Assert.Equal(
            [false, true, true, false], new[] { "5:59:59", "6:00", "17:59:59", "18:00" }.Select(t => At(t).IsDaylightTime()));
    }

    static DateTime At(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
}
