namespace Orvane.Practice;

/// <summary>What a member earns for the clan, as rewards of any kind. Without a clan it is lost.</summary>
static class ClanEarnings
{
    [Grants(ResourceItemType.CLAN_EXP)]
    static void GrantExperience(Player player, TItem item) => player.Clan?.AddExperience(item.count);

    [Grants(ResourceItemType.CLAN_CAPITAL)]
    static void GrantCapital(Player player, TItem item) => player.Clan?.AddCapital(item.count);

    [Grants(ResourceItemType.CLAN_CONTRIBUTION)]
    static void GrantContribution(Player player, TItem item) => player.Clan?.AddContribution(player.Character, item.count);

    [RunsMissions]
    static void RunMissions(Player player, Missions missions)
    {
        if (player.Clan == null)
            return;
        missions.Add(ResourceManager.Get().allAchievements
            .Where(data => data.ContainsTag(ResourceTag.CLAN_MISSION)).Select(data => (long)data.id));
    }
}
