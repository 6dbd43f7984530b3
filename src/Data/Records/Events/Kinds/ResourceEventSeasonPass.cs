namespace Orvane;

/// <summary>
/// A season pass: levels gained by missions, with rewards of which some are only for those who hold its ticket.
/// </summary>
public sealed class ResourceEventSeasonPass(SmartXmlNode e) : ResourceEvent(e)
{
    const string Step = "SeasonPassReward";

    public readonly SortedDictionary<int, List<ConditionalRewards>> seasonPassRewards = Ladder(e, Step, "Level");
    public readonly Dictionary<int, int> seasonPassNeedExp = e.GetMap(Step, LevelOf, step => step.GetAttributeInt("NeedNextExp"));

    /// <summary>The levels whose rewards go only to ticket holders.</summary>
    public readonly HashSet<int> seasonPassAddRewardLevels =
        [.. e.GetChildren(Step).Where(step => step.GetAttributeBoolean("OnlyPurchaser")).Select(LevelOf)];

    public readonly long seasonPassTicket = e.GetChildLong("SeasonPassTicket");

    /// <summary>The extra share that ticket holders gain, as a fraction.</summary>
    public readonly float seasonPassRatio = e.GetChildFloat("SeasonPassRatio");

    public readonly Dictionary<int, long[]> seasonPassAchievementIdsByLevel =
        e.GetMap("SeasonPassAchieve", LevelOf, missions => missions.GetEach<long>("AchieveID"));

    public readonly long seasonPassShopItemID = e.GetChildLong("SeasonPassShopItemID");

    static int LevelOf(TXMLElement step) => step.GetAttributeInt("Level");
}
