/*
 * Turns progress events and a repeated measurement into new counter values, which
 * AdvanceAchievements then stores, completing what reaches its target. Both go through Advance,
 * where a null event means a measurement. The renewals bypass it and reset achievements by tag.
 */
namespace Orvane.Practice;

/// <summary>Moves achievements by their goals, and starts the daily and weekly ones again. Bots earn none.</summary>
static class AchievementCounting
{
    [OnProgress]
    static void Count(Player player, ProgressEvent progress) => Advance(player, progress);

    [Every(1)]
    static void Measure(Player player) => Advance(player, null);

    [OnNew(Period.Day)]
    static void RenewDailies(Player player) => Renew(player, ResourceTag.DAILY);

    [OnNew(Period.Week)]
    static void RenewWeeklies(Player player) => Renew(player, ResourceTag.WEEKLY);

    static void Advance(Player player, ProgressEvent? progress)
    {
        if (player.Session.IsBot)
            return;
        var missions = new Missions(player);
        List<(ResourceAchievement, long)> counters = [];
        // An event that no goal counts yields an empty sequence here, not an error.
        foreach (var (data, goal) in player.Server.Transient<GoalIndex>().ByEvent[progress?.GetType()])
        {
            // No record means untouched, so it passes and starts from zero.
            var record = player.State<AchievementProgress>().Find(data.id);
            if (record is { state: not AchievementState.DOING })
                continue;
            long before = record?.param1 ?? 0;
            // An event adds to the stored count, a measure replaces it: from 7, an event worth 2
            // gives 9, but a measure of 5 stays 5 and is dropped as no gain.
            long now = goal.WorthFor(player, data, progress) + (progress == null ? 0 : before);
            // Missions comes second because its first lookup may run the hooks of other features.
            if (now > before && missions.Counts(data))
                counters.Add((data, now));
        }
        player.AdvanceAchievements(counters);
    }

    static void Renew(Player player, ResourceTag period) => player.ResetAchievements(
        ResourceManager.Get().allAchievements.Where(data => data.ContainsTag(period)).Select(data => (long)data.id));

    /// <summary>The achievements by the kind of event that they count; the measured ones stand under null.</summary>
    sealed class GoalIndex
    {
        public ILookup<Type?, (ResourceAchievement Data, Goal Goal)> ByEvent { get; } = ResourceManager.Get().allAchievements
            .Select(data => (Data: data, Goal: Goal.Of(data)!))
            .Where(entry => entry.Goal != null)
            .ToLookup(entry => entry.Goal.Counted);
    }
}
