/*
 * Adds up the bonuses that hot times and upgrade festivals give to upgrading or promoting an item.
 * The hot time methods all sum through SumOfEnabled, and the festival methods through
 * FestivalsFor, which first picks the festivals that fit the item. Entries that overlap add up,
 * and no sum is capped here.
 */
namespace Orvane;

// What hot times and upgrade festivals add to a chance, or take off a price.
public static partial class EventRule
{
    /// <summary>Whole percents, rounded down; what binary fractions lack of one is not lost.</summary>
    public static int GetHotTimeItemUpgradeAddPercent(IEnumerable<THotTime> hotTimes) =>
        (int)Math.Round(SumOfEnabled(hotTimes, hot => hot.item_upgrade_success_ratio) * 100.0, 3);

    public static float GetHotTimeItemUpgradeDiscountCostRatio(IEnumerable<THotTime> hotTimes) =>
        SumOfEnabled(hotTimes, hot => hot.item_upgrade_cost_ratio);

    public static float GetHotTimeItemPromoteAddRatio(IEnumerable<THotTime> hotTimes) =>
        SumOfEnabled(hotTimes, hot => hot.item_promote_success_ratio);

    /// <summary>
    /// Unlike the hot time sums, a negative addPercent is not raised to 0, so it lowers the total.
    /// </summary>
    public static int GetEventItemUpgradeSuccessAddPercent(
        IEnumerable<TEvent> events, ResourceItemType itemType, int level, int grade, int power) =>
        FestivalsFor(events, itemType, level, grade, power).Sum(festival => festival.addPercent);

    public static float GetEventItemUpgradeDiscountCostRatio(
        IEnumerable<TEvent> events, ResourceItemType itemType, int level, int grade, int power) =>
        FestivalsFor(events, itemType, level, grade, power).Sum(festival => festival.discountRatio);

    /// <summary>
    /// A negative ratio counts as 0 and cannot cancel another: 0.1 and -0.3 give 0.1. With nothing
    /// enabled the sum is 0.
    /// </summary>
    static float SumOfEnabled(IEnumerable<THotTime> hotTimes, Func<THotTime, float> ratioOf) =>
        hotTimes.Where(hot => hot.isEnabled).Sum(hot => Math.Max(0, ratioOf(hot)));

    /// <summary>
    /// OfType drops events whose param_1 leads to no festival. An empty list of types admits every
    /// item type, and both ends of each range belong to it.
    /// </summary>
    static IEnumerable<ResourceEventAdvanceItem> FestivalsFor(
        IEnumerable<TEvent> events, ResourceItemType itemType, int level, int grade, int power) => events
        .Where(entry => entry.type == (int)PlayEventType.ITEM_UPGRADE_FESTIVAL)
        .Select(entry => ResourceEvent.Get<ResourceEventAdvanceItem>(entry.param_1))
        .OfType<ResourceEventAdvanceItem>()
        .Where(festival => (festival.types.Count == 0 || festival.types.Contains(itemType))
            && level >= festival.minLevel && level <= festival.maxLevel
            && grade >= festival.minGrade && grade <= festival.maxGrade
            && power >= festival.minPower && power <= festival.maxPower);
}
