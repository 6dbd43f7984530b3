/*
 * Checks daily event hours, the summing of hot time bonuses and the reading of collected items
 * from JSON. None of these needs loaded tables; inputs are built in place.
 */
namespace Orvane.Tests;

public sealed class EventRuleTests
{
    /// <summary>
    /// Hours are written as hhmm. For 2200 to 200 the run around 01:00 began the day before. Odd
    /// values such as 1875 and 2400 must not throw. The end itself is outside the run.
    /// </summary>
    [Theory]
    [InlineData(1830, 2000, 19, true)]
    [InlineData(1830, 2000, 21, false)]
    [InlineData(2200, 200, 23, true)]
    [InlineData(2200, 200, 1, true)]
    [InlineData(2200, 200, 12, false)]
    [InlineData(1875, 2400, 23, true)]
    public void DailyHoursMayCrossMidnight(int begin, int end, int hour, bool isOn)
    {
        var now = new DateTime(2030, 5, 5, hour, 0, 0);

        var run = new DailyHours(begin, end).Around(now, default, default);

        Assert.Equal(isOn, run.Start <= now && now < run.End);
    }

    /// <summary>
    /// As a float 0.53 lies just under 53 percent, and plain truncation would give 52. A real
    /// fraction is still dropped: 15.5 becomes 15.
    /// </summary>
    [Theory]
    [InlineData(0.53f, 0, 53)]
    [InlineData(0.01f, 0.04f, 5)]
    [InlineData(0.155f, 0, 15)]
    public void HotTimesAddWholePercents(float first, float second, int percent) =>
        Assert.Equal(percent, EventRule.GetHotTimeItemUpgradeAddPercent(
            [new() { isEnabled = true, item_upgrade_success_ratio = first }, new() { isEnabled = true, item_upgrade_success_ratio = second }]));

    /// <summary>
    /// Text that is not a JSON object gives null. Unusable entries are skipped one by one, and a
    /// repeated item is not summed: 3, not 4.
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("{", null)]
    [InlineData("[1]", null)]
    [InlineData("""{"collectItems":[7,{"item":"x"},{"item":5,"count":1},{"item":5,"count":3},{"item":5,"count":1e99}]}""", 3)]
    public void CollectedItemsAreReadFromWhateverIsSent(string data, int? count) =>
        Assert.Equal(count, EventRule.ReadCollectedItems(data)?[5]);
}
