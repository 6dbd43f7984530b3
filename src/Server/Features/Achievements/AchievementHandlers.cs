/*
 * Answers the client's requests to list and claim achievements, and sends the list along with a
 * login. The claims, single or in bulk, pick their candidates from the game tables and meet in one
 * private method, which drops missions that may not be claimed now. ClaimAchievements then checks
 * the state, gives the rewards and supplies the status.
 */
using Kind = Orvane.Wire.GetAchievementRewardAll.AchievementType;

namespace Orvane.Practice;

/// <summary>Listing and claiming achievements.</summary>
static class AchievementHandlers
{
    // Last, so that what other features reset or complete at a login is in it.
    [OnLogin(Order = 1000)]
    static void ListAtLogin(Player player, LoginResult login) => login.achievements.AddRange(AllOf(player));

    [Handles]
    static GetAchievements.Result List(Player player, GetAchievements _)
    {
        var reply = new GetAchievements.Result();
        reply.achievements.AddRange(AllOf(player));
        return reply;
    }

    [Handles]
    static GetAchievementReward.Result Claim(Player player, GetAchievementReward request)
    {
        if (Achievements.Get(request.achievementID) is not { } data)
            return new() { status = StatusCode.NOT_FOUND_GAME_DATA };
        int status = Claim(player, [data]);
        return new() { status = status, dones = status == StatusCode.SUCCESS ? 1 : 0 };
    }

    [Handles]
    static GetAchievementRewardAll.Result ClaimAll(Player player, GetAchievementRewardAll request)
    {
        // Events must also be named in the request; the other kinds are taken whole. Unfinished
        // ones may be among them, since ClaimAchievements passes over what is not complete.
        var wanted = ResourceManager.Get().allAchievements.Where(data => request.type switch
        {
            Kind.EVENT => data.type == AchievementType.EVENT && request.achievement_ids.Contains(data.id),
            Kind.CLAN_MISSION => data.ContainsTag(ResourceTag.CLAN_MISSION),
            _ => AchievementRule.IsOfKind(data, request.type),
        });
        return new() { status = Claim(player, wanted) };
    }

    [TesterCommand("achieve", "Completes an achievement, so that its reward can be claimed.")]
    static string Complete(Player player, int id)
    {
        var data = Achievements.Get(id) ?? throw new CommandException($"There is no achievement {id}.");
        // Goes through the normal counting with the largest count, which is cut to the target. One
        // that is already complete or claimed stays unchanged.
        player.CompleteAchievements(id);
        return $"{data.NameIn(player.Language)} is complete.";
    }

    /// <summary>
    /// One Missions serves the whole claim, so its hooks run at most once. If the filter leaves
    /// nothing, the answer is NOT_ENOUGH_REWARD_CONDITION.
    /// </summary>
    static int Claim(Player player, IEnumerable<ResourceAchievement> wanted) =>
        player.ClaimAchievements(wanted.Where(new Missions(player).MayClaim).Select(data => (long)data.id));

    /// <summary>The client needs a record of the untouched ones too.</summary>
    static IEnumerable<TAchievement> AllOf(Player player)
    {
        var held = player.State<AchievementProgress>().Records.ToDictionary(record => record.id);
        // The blank records are made for the reply only and are not added to the player's state.
        return ResourceManager.Get().allAchievements.Select(data => held.GetValueOrDefault(data.id) ?? new() { id = data.id });
    }
}
