namespace Orvane.Practice;

/// <summary>
/// Marks a method <c>(Player, Missions)</c> that names the missions which run for the player now. Achievements of the types
/// <c>EVENT</c> and <c>PACKAGE</c>, and clan missions, count and can be claimed only while some feature names them.
/// </summary>
sealed class RunsMissionsAttribute() : HookAttribute(typeof(Player), typeof(Missions));

/// <summary>The missions that run for a player at one moment. The features are asked when the first is looked up.</summary>
sealed class Missions(Player player)
{
    readonly HashSet<long> counted = [], claimable = [];
    bool hasAsked;

    /// <param name="isClaimable">False if the feature hands out the rewards through a request of its own.</param>
    public void Add(IEnumerable<long> ids, bool isClaimable = true)
    {
        foreach (long id in ids)
        {
            counted.Add(id);
            if (isClaimable)
                claimable.Add(id);
        }
    }

    public bool Counts(ResourceAchievement data) => IsIn(counted, data);

    public bool MayClaim(ResourceAchievement data) => IsIn(claimable, data);

    bool IsIn(HashSet<long> running, ResourceAchievement data)
    {
        if (data.type is not (AchievementType.EVENT or AchievementType.PACKAGE) && !data.ContainsTag(ResourceTag.CLAN_MISSION))
            return true;
        if (!hasAsked)
        {
            hasAsked = true;
            player.Server.RunHooks<RunsMissionsAttribute>(player, this);
        }
        return running.Contains(data.id);
    }
}
