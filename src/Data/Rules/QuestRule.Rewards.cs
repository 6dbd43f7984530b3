/*
 * Keeps the rewards that suit the character's gender, job and level; a null gender, a job below 1
 * or a maxLevel below 1 sets no limit.
 */
namespace Orvane;

// Which of a quest's rewards a player gets.
public static partial class QuestRule
{
    public static List<QuestReward> GetFilteredRewards(IPlayerState? player, IEnumerable<QuestReward> rewards)
    {
        var who = player?.Record.@public ?? new();
        return
        [
            .. rewards.Where(reward => (reward.gender ?? who.gender) == who.gender && (reward.job < 1 || reward.job == who.job)
                && who.level >= reward.minLevel && (reward.maxLevel < 1 || who.level <= reward.maxLevel)),
        ];
    }
}
