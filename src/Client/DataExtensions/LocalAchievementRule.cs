namespace Orvane;

/// <summary>The achievement rules, asked about the local player.</summary>
public static class LocalAchievementRule
{
    extension(AchievementRule)
    {
        public static IReadOnlyList<ResourceAchievement> ArrangeAchieveData(
            IReadOnlyDictionary<int, List<ResourceAchievement>> resAchieveGroup) =>
            AchievementRule.ArrangeAchieveData(resAchieveGroup, static id => MyPlayer.Get()?.GetAchievement(id));

        /// <summary>What takes the player to where the achievement can be advanced; null without a shortcut.</summary>
        public static Action? GetAchievementShortcutAction(ResourceAchievement resAch) => AchievementShortcuts.Of(resAch);
    }
}
