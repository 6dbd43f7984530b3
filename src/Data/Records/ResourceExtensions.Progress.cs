/*
 * Connects a player's achievements, collections and quests with the table records that describe
 * them, and works out progress and rewards from the two. GetData finds the table record by id,
 * while the quest methods go through QuestRule. Both conditional reward methods draw on
 * FittingRewards, so they agree on who receives what. An id without a table record gives null, and
 * a name then falls back to empty text.
 */
namespace Orvane;

// Quests, achievements and collections.
public static partial class ResourceExtensions
{
    public static ResourceAchievement? GetData(this TAchievement? achievement) =>
        achievement == null ? null : ResourceManager.Get().GetAchievementByID(achievement.id);

    public static ResourceCollection? GetData(this TCollection? collection) =>
        collection == null ? null : ResourceCollection.Get(collection.id);

    public static ResourceCollectionReward? GetData(this TCollectionReward? reward) =>
        reward == null ? null : ResourceManager.Get().GetCollectionRewardByID(reward.id);

    public static string GetName(this TAchievement? achievement) => achievement.GetData()?.name ?? "";

    /// <summary>A quest without objectives is never complete.</summary>
    public static bool IsCompleted(this TQuest? quest) =>
        QuestRule.GetData(quest)?.objectives.Get() is { Count: > 0 } objectives
        && objectives.TrueForAll(objective => QuestRule.IsCompleted(quest, objective));

    /// <summary>
    /// The state has to lie beyond COMPLETED, so a quest that is only completed gives false. A null
    /// quest does too, because comparing null with a state is false.
    /// </summary>
    public static bool _isGotReward(this TQuest? quest) =>
        quest?.state > QuestState.COMPLETED && QuestRule.GetData(quest) != null;

    public static bool IsTutorialQuest(this TQuest? quest) => QuestRule.GetData(quest).IsTutorialQuest();

    public static bool IsTutorialQuest(this ResourceQuest? quest) => quest?.ContainsTag(ResourceTag.TUTORIAL_QUEST) == true;

    /// <summary>
    /// A state of COMPLETED or beyond settles it without the table. Below that, all four counters
    /// must reach their goals: with goals of 10, 0, 0, 0 and counters of 10, 0, 0, 0 it counts as
    /// completed even while the state lags behind.
    /// </summary>
    public static bool IsCompleted(this TAchievement achievement) =>
        achievement.state >= AchievementState.COMPLETED
        || (achievement.GetData() is { } goal
            && achievement.param1 >= goal.completeParam1
            && achievement.param2 >= goal.completeParam2
            && achievement.param3 >= goal.completeParam3
            && achievement.param4 >= goal.completeParam4);

    /// <summary>
    /// The state may still lie below COMPLETED, in which case IsCompleted decides by the counters.
    /// </summary>
    public static bool IsCompletedAndNotGetReward(this TAchievement achievement) =>
        achievement.state <= AchievementState.COMPLETED && achievement.IsCompleted();

    /// <summary>How much of what the collection asks of this item the player holds, from 0 to 1.</summary>
    public static float GetItemCompleteRatio(this ResourceCollection collection, IPlayerState? player, long itemDataID)
    {
        var objective = collection.objectives.Find(objective => objective.itemID == itemDataID);
        if (objective == null || ResourceManager.Get().GetItemByID(itemDataID) is not { } item)
            return 0;
        int held = player?.CountItems(ItemRule.GetBagID(item), itemDataID) ?? 0;
        // Testing the held count first caps the result at 1 and keeps a required count of 0 from
        // becoming a divisor. Holding 3 of 4 gives 0.75; without the cast, integer division would
        // give 0.
        return held >= objective.count ? 1 : (float)held / objective.count;
    }

    public static List<PackItem> GetConditionalRewardItems(
        this ResourceAchievement achievement, bool? gender, int nation, int job, int playerLevel) =>
        [.. FittingRewards(achievement, gender, nation, job, playerLevel).SelectMany(reward => reward.rewardItems)];

    /// <summary>The first item of the first reward that fits.</summary>
    public static PackItem? GetConditionalRewardItem(
        this ResourceAchievement achievement, bool? gender, int nation, int job, int playerLevel) =>
        FittingRewards(achievement, gender, nation, job, playerLevel).FirstOrDefault()?.rewardItems.FirstOrDefault();

    /// <summary>
    /// Fits needs a definite gender and is given false for an unknown one, so the comparison before
    /// it is what keeps gendered rewards from a null gender. The sequence is lazy: a caller that
    /// wants only the first reward stops testing there.
    /// </summary>
    static IEnumerable<AchievementConditionalReward> FittingRewards(
        ResourceAchievement achievement, bool? gender, int nation, int job, int level) =>
        (achievement.conditionalRewards.Get() ?? [])
        .Where(reward => (reward.gender ?? gender) == gender && reward.Fits(new(gender ?? false, nation, job, level)));
}
