/*
 * Checks how spans of time are put into words. The forms of GameTimeUtility are looked up by
 * number through reflection, so a renamed form fails only when the test runs; Utility.RecentTime
 * is called directly.
 */
namespace Orvane.Tests;

public class TimeTextTests : ScreenTest
{
    /// <summary>
    /// Forms differ in rounding: form 9 rounds minutes up, so 1.23:59:30 becomes "2d 0h", and drops
    /// the hours at three days. Months count 30 days, so 61 days are "2mo 1d". The space after "2h
    /// ago" belongs to the result.
    /// </summary>
    [Theory]
    [InlineData(1, "0.05:30:10", "05:30")]
    [InlineData(2, "2.03:04:05", "2d 3h")]
    [InlineData(3, "0.00:00:00", "00:00")]
    [InlineData(3, "0.01:02:05", "01:02:05")]
    [InlineData(3, "1.02:03:00", "1d 2h 3m")]
    [InlineData(4, "0.00:00:30", "1m")]
    [InlineData(5, "0.00:00:00.5", "")]
    [InlineData(6, "0.05:30:00", "05:30 left")]
    [InlineData(7, "0.05:30:00", "5h 30m left")]
    [InlineData(8, "365.00:00:00", "12mo ago")]
    [InlineData(8, "400.00:00:00", "1y ago")]
    [InlineData(8, "0.02:00:00", "2h ago ")]
    [InlineData(9, "1.23:59:30", "2d 0h")]
    [InlineData(9, "3.05:00:00", "3d")]
    [InlineData(9, "0.00:00:59", "1m")]
    [InlineData(10, "1.00:05:00", "1d 5m 0s")]
    [InlineData(11, "0.00:00:00", "0s")]
    [InlineData(12, "0.00:05:09", "0h 5m")]
    [InlineData(13, "2.00:05:09", "2d 5m")]
    [InlineData(14, "0.00:00:00", "1m left")]
    [InlineData(14, "61.00:00:00", "2mo 1d left")]
    [InlineData(14, "0.00:29:01", "30m left")]
    [InlineData(15, "0.01:00:09", "1h")]
    [InlineData(15, "0.00:02:09", "2m 9s")]
    [InlineData(16, "0.05:10:00", "5h")]
    public void EachFormShowsItsUnits(int form, string span, string text) =>
        Assert.Equal(text, typeof(GameTimeUtility).GetMethod($"ToString{form}")!.Invoke(null, [TimeSpan.Parse(span)]));

    /// <summary>
    /// Units are cut, not rounded: 86399 seconds are still 23 hours.
    /// </summary>
    [Fact]
    public void RecentTimesChangeUnitAtTheFullMinuteHourAndDay() =>
        Assert.Equal(
            ["Just now", "1m ago", "59m ago", "23h ago", "1d ago"],
            new[] { 59.9, 60, 3599, 86399, 86400 }.Select(Utility.RecentTime));
}
