/*
 * Gives the event rules what they need to know of the local player: a test for completed
 * achievements, or the events and hot times of the login result. The overloads of the same name
 * then do the deciding. Without a player the lists are empty and no achievement counts as
 * completed.
 */
namespace Orvane;

/// <summary>The event rules, asked about the local player.</summary>
public static class LocalEventRule
{
    extension(EventRule)
    {
        public static bool CheckShowBadgeEvent(TEvent e) => EventRule.CheckShowBadgeEvent(e, IsCompleted);

        // Without a player the answer is false at once, and the rule is not asked.
        public static bool CheckNewSeasonPassComplete(TEvent e) =>
            MyPlayer.Get() != null && EventRule.CheckNewSeasonPassComplete(e, IsCompleted);

        public static bool CheckNewSeasonPassMissionComplete(TEvent e) =>
            EventRule.CheckNewSeasonPassMissionComplete(e, IsCompleted);

        public static int GetEventItemUpgradeSuccessAddPercent(ResourceItemType itemType, int level, int grade, int power) =>
            EventRule.GetEventItemUpgradeSuccessAddPercent(Login?.events ?? [], itemType, level, grade, power);

        public static float GetEventItemUpgradeDiscountCostRatio(ResourceItemType itemType, int level, int grade, int power) =>
            EventRule.GetEventItemUpgradeDiscountCostRatio(Login?.events ?? [], itemType, level, grade, power);

        public static int GetHotTimeItemUpgradeAddPercent() => EventRule.GetHotTimeItemUpgradeAddPercent(Login?.hottimes ?? []);

        public static float GetHotTimeItemUpgradeDiscountCostRatio() =>
            EventRule.GetHotTimeItemUpgradeDiscountCostRatio(Login?.hottimes ?? []);
    }

    /// <summary>
    /// Null while there is no player or no login result, which is why its users fall back to an
    /// empty list.
    /// </summary>
    static LoginResult? Login => MyPlayer.Get()?.gs_loginResult;

    /// <summary>
    /// An achievement the player does not have yields null, which is not equal to COMPLETED, so the
    /// answer is false.
    /// </summary>
    static bool IsCompleted(long id) => MyPlayer.Get()?.GetAchievement(id)?.state == AchievementState.COMPLETED;
}
