namespace Orvane;

/// <summary>The event rules, asked about the local player.</summary>
public static class LocalEventRule
{
    extension(EventRule)
    {
        public static bool CheckShowBadgeEvent(TEvent e) => EventRule.CheckShowBadgeEvent(e, IsCompleted);

        public static bool CheckNewSeasonPassComplete(TEvent e) =>
            MyPlayer.Get() != null && EventRule.CheckNewSeasonPassComplete(e, IsCompleted);

        public static bool CheckNewSeasonPassMissionComplete(TEvent e) =>
            EventRule.CheckNewSeasonPassMissionComplete(e, IsCompleted);
    }

    static bool IsCompleted(long id) => MyPlayer.Get()?.GetAchievement(id)?.state == AchievementState.COMPLETED;
}
