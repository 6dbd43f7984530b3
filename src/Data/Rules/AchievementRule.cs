using static Orvane.AchievementState;
using Kind = Orvane.Wire.GetAchievementRewardAll.AchievementType;

namespace Orvane;

/// <summary>Which achievements belong together, in which order they are listed, and what they give.</summary>
public static class AchievementRule
{
    /// <summary>One row for each chain and for each achievement outside of one; rewards that wait come first.</summary>
    /// <param name="resAchieveGroup">The steps of each chain, by its number.</param>
    /// <param name="progressOf">The player's record of an id, if there is one.</param>
    public static IReadOnlyList<ResourceAchievement> ArrangeAchieveData(
        IReadOnlyDictionary<int, List<ResourceAchievement>> resAchieveGroup, Func<long, TAchievement?> progressOf)
    {
        List<ResourceAchievement> rows = [];
        foreach (var (group, steps) in resAchieveGroup)
        {
            if (group < 1)
                rows.AddRange(steps.Where(static step => step != null));
            else if (steps.Count > 0)
                rows.Add(GetCurrentStep(steps, progressOf));
        }
        return
        [
            .. rows.OrderBy(row => GetSortType(progressOf(row.id)?.state ?? DOING))
                .ThenBy(static row => row.order).ThenBy(static row => row.id),
        ];
    }

    public static ResourceAchievement GetCurrentStep(List<ResourceAchievement> steps, Func<long, TAchievement?> progressOf) =>
        steps.Find(step => progressOf(step.id)?.state is DOING or COMPLETED)
        ?? (progressOf(steps[^1].id)?.state >= GOT_REWARD ? steps[^1] : steps[0]);

    /// <summary>Keeps the order of the achievements within each chain.</summary>
    public static Dictionary<int, List<ResourceAchievement>> GroupByChain(IEnumerable<ResourceAchievement> achievements) =>
        achievements.GroupBy(static one => one.group).ToDictionary(static chain => chain.Key, static chain => chain.ToList());

    public static int GetSortType(int state) => state.CompareTo(COMPLETED) switch
    {
        0 => -1,
        > 0 => 1,
        _ => 0,
    };

    /// <summary>Whether it is the business of the achievements window; events and clans list their own.</summary>
    public static bool IsListed(ResourceAchievement? data) =>
        data is { visible: true, type: not AchievementType.EVENT } && !data.ContainsTag(ResourceTag.CLAN_MISSION);

    /// <summary>Whether it rewards the finishing of so many daily tasks.</summary>
    public static bool IsDailyReward(int id) => GameData.PLAYER?.ACHIEVEMENT_DAILY_REWARD_IDS.Contains(id) == true;

    /// <summary>Whether claiming all of that kind takes it.</summary>
    public static bool IsOfKind(ResourceAchievement? data, Kind kind)
    {
        if (kind == Kind.DAILY && data != null && IsDailyReward(data.id))
            return true;
        return IsListed(data) && (kind, data!.type) switch
        {
            (Kind.DAILY, not AchievementType.TITLE) => data.ContainsTag(ResourceTag.DAILY),
            (Kind.WEEKLY, AchievementType.ONCE) => data.ContainsTag(ResourceTag.WEEKLY),
            (Kind.TITLE_NORMAL, AchievementType.TITLE) => data.ContainsTag(ResourceTag.SUB_NORMAL),
            (Kind.TITLE_CHALLENGE, AchievementType.TITLE) => data.ContainsTag(ResourceTag.SUB_CHALLENGE),
            (Kind.TITLE_LIFE, AchievementType.TITLE) => data.ContainsTag(ResourceTag.SUB_LIFE),
            _ => false,
        };
    }

    /// <summary>Those that fit the player's gender, home, job and level.</summary>
    public static List<PackItem> GetRewards(IPlayerState player, ResourceAchievement data) =>
        player.Record.@public is { } character
            ? data.GetConditionalRewardItems(character.gender, character.hometownID, character.job, character.level)
            : [];
}
