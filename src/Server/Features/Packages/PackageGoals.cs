/*
 * Feeds progress into package missions from two sources. Goals about a present value, such as
 * level, are measured every second through StandingOf, while goals about events add one through
 * Count when a map is entered or cleared, a day begins or an achievement completes. Both go
 * through the private Advance, which hands the new total to Packages.Advance and publishes a
 * package only if one of its missions was completed.
 */
using static Orvane.ResourcePackage.State;

namespace Orvane.Practice;

/// <summary>Moves the missions of packages, each by its kind of goal.</summary>
static class PackageGoals
{
    /// <summary>The day on which a package is opened is the first that counts.</summary>
    public static void Begin(Player player, TPackage package)
    {
        // Attendance starts at 1, so a goal of 7 days needs six more. The results are ignored
        // because Packages.Open publishes the package afterwards.
        foreach (var (mission, data) in Open(package))
            Packages.Advance(player, package, mission, data, data.goalType == "ATTENDANCE" ? 1 : StandingOf(player, data));
    }

    [Every(1)]
    static void Measure(Player player) => Advance(player, (mission, data) => StandingOf(player, data));

    [OnNew(Period.Day)]
    static void CountDay(Player player) => Count(player, static data => data.goalType == "ATTENDANCE");

    [OnProgress]
    static void Count(Player player, Entered entered) =>
        Count(player, data => data.goalType == "ENTER_MAP" && data.mapID == entered.Field.Land.ID);

    [OnProgress]
    static void Count(Player player, Cleared cleared) =>
        Count(player, data => data.goalType == "CLEAR_MAP" && data.mapID == cleared.Field.Land.ID);

    [OnProgress]
    static void Count(Player player, AchievementCompleted done) =>
        Count(player, data => data.goalType == "ACHIEVEMENT_COMPLETE" && data.achievementIDs.Contains(done.Achievement.id));

    // The package gives the reward, not the achievement.
    [RunsMissions]
    static void NameMissions(Player player, Missions missions)
    {
        foreach (var package in player.State<OwnedPackages>().Packages)
            missions.Add(Open(package).SelectMany(mission => mission.Data.achievementIDs), isClaimable: false);
    }

    /// <summary>
    /// A mission that the event does not concern gets 0, which is not above its current value, so
    /// Packages.Advance leaves it alone.
    /// </summary>
    static void Count(Player player, Predicate<ResourcePackage.Mission> counts) =>
        Advance(player, (mission, data) => counts(data) ? mission.current + 1 : 0);

    static void Advance(Player player, Func<TPackageMission, ResourcePackage.Mission, long> reached)
    {
        foreach (var package in player.State<OwnedPackages>().Packages)
        {
            bool hasChanged = false;
            // The operator does not short-circuit, so the missions after a completed one still
            // advance.
            foreach (var (mission, data) in Open(package))
                hasChanged |= Packages.Advance(player, package, mission, data, reached(mission, data));
            if (hasChanged)
                Packages.Publish(player, package);
        }
    }

    /// <summary>How things stand, for the goals that do not count; else 0.</summary>
    static long StandingOf(Player player, ResourcePackage.Mission data) => data.goalType switch
    {
        "ACHIEVE_LEVEL" => player.Level,
        "ACHIEVE_ATTACK_POWER" => player.Character.Public.totalAttackPower,
        _ => 0,
    };

    /// <summary>The missions under way, unless the table no longer has them.</summary>
    static List<(TPackageMission Mission, ResourcePackage.Mission Data)> Open(TPackage package)
    {
        // A package gone from the table gives an empty list, not an error.
        var table = ResourcePackage.Get(package.packageID)?.missionMap;
        return
        [
            .. package.missions!.missions.Where(mission => mission.state == DOING && table?.ContainsKey(mission.id) == true)
                .Select(mission => (mission, table![mission.id])),
        ];
    }
}
