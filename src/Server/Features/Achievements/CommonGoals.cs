/*
 * Says how much an event adds to an achievement, or how high a player's standing is now. Goal
 * finds these methods by their attribute, keys them by method name and fills their parameters by
 * type, so renaming one breaks the achievements that name it. Those that take an event return an
 * amount to add, with 0 for no match; those that take only the player return a full value that
 * replaces the old one if higher.
 */
namespace Orvane.Practice;

/// <summary>The goals that belong to no one feature. An achievement's "UnitID", "ItemID" and "MapID" narrow them down.</summary>
static class CommonGoals
{
    /// <summary>
    /// Unit and map must both match. Goal.Of also falls back to this one for achievements tagged
    /// KILL_UNIT that name no goal.
    /// </summary>
    [Goal]
    public static long Killed(ResourceAchievement data, Killed killed) =>
        killed.Victim is Monster monster && Names(data.unitIDs, monster.Kind.id) ? On(data, monster.Field) : 0;

    /// <summary>
    /// Adds the event's seconds, so the target is in seconds too.
    /// </summary>
    [Goal]
    public static long TimeOnline(TimeOnline time) => time.Seconds;

    [Goal]
    static long KilledBoss(ResourceAchievement data, Killed killed) =>
        killed.Victim is Monster monster && monster.Kind.ContainsTag(ResourceTag.BOSS) ? On(data, monster.Field) : 0;

    [Goal]
    static long KilledPlayer(ResourceAchievement data, Killed killed) =>
        killed.Victim is Player rival ? On(data, rival.Field) : 0;

    [Goal]
    static long Entered(ResourceAchievement data, Entered entered) => On(data, entered.Field);

    [Goal]
    static long Played(ResourceAchievement data, Played played) => On(data, played.Field);

    [Goal]
    static long TalkedTo(ResourceAchievement data, TalkedTo talked) => Names(data.unitIDs, talked.Person.Kind.id) ? 1 : 0;

    [Goal]
    static long Gained(ResourceAchievement data, Gained gained) => Of(data, gained.ItemID, gained.Count);

    [Goal]
    static long Spent(ResourceAchievement data, Spent spent) => Of(data, spent.ItemID, spent.Count);

    [Goal]
    static long Used(ResourceAchievement data, Used used) => Of(data, used.ItemID, used.Count);

    [Goal]
    static long Sold(ResourceAchievement data, Sold sold) => Of(data, sold.ItemID, sold.Count);

    /// <summary>
    /// The achievement's item ids are compared with the product's id here, not with the item
    /// bought.
    /// </summary>
    [Goal]
    static long Bought(ResourceAchievement data, Bought bought) => Of(data, bought.ProductID, bought.Count);

    [Goal]
    static long Crafted(ResourceAchievement data, Crafted crafted) => Of(data, crafted.ItemID, crafted.Count);

    [Goal]
    static long Decomposed(ResourceAchievement data, Decomposed broken) => Of(data, broken.ItemID, broken.Count);

    /// <summary>
    /// Lets one completion move another achievement: AdvanceAchievements reports each one it
    /// completes, and that report is counted here.
    /// </summary>
    [Goal]
    static long DailyTasks(AchievementCompleted completed) =>
        AchievementRule.IsListed(completed.Achievement) && completed.Achievement.ContainsTag(ResourceTag.DAILY) ? 1 : 0;

    [Goal]
    static long Level(Player player) => player.Character.Public.level;

    [Goal]
    static long AttackPower(Player player) => player.Character.Public.totalAttackPower;

    /// <summary>
    /// The cast to a nullable makes Max return null instead of throwing when the bags hold no
    /// equipment, which then counts as 0.
    /// </summary>
    [Goal]
    static long UpgradeLevel(Player player) =>
        player.Character.Bags.SelectMany(bag => bag.items)
            .Where(item => item.GetData() is { } kind && ItemRule.IsEquipment(kind))
            .Max(item => (long?)item.level) ?? 0;

    /// <summary>
    /// An empty set means no restriction: with {5} only 5 passes, with {} every id does.
    /// </summary>
    static bool Names(HashSet<long> ids, long id) => ids.Count == 0 || ids.Contains(id);

    static long On(ResourceAchievement data, Field field) => Names(data.mapIDs, field.Land.ID) ? 1 : 0;

    /// <summary>
    /// Counts pieces, not events: gaining 3 of a matching item adds 3.
    /// </summary>
    static long Of(ResourceAchievement data, long itemID, long count) => Names(data.itemIDs, itemID) ? count : 0;
}
