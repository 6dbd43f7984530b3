namespace Orvane;

/// <summary>The weekly battle of one zodiac sign.</summary>
public sealed class ResourceZodiacBattle(SmartXmlNode node) : ResourceBase(node)
{
    public readonly int zodiacID = node.GetChildInt("ZodiacID");
    public readonly DayOfWeek day = node.GetChildEnum("Day", DayOfWeek.Sunday);
    public readonly long statueUnitID = node.GetChildLong("StatueUnitID");
    public readonly long moveUnitID = node.GetChildLong("MoveUnitID");
    public readonly IReadOnlyList<Reward> rewardList = node.GetChildren("ZodiacBattleReward", e => new Reward(e));

    /// <summary>One item for taking part and one for winning; an id below 1 is no item.</summary>
    public sealed class Reward(TXMLElement element)
    {
        public readonly long rewardItemID = element.GetAttributeLong("RewardItemID");
        public readonly int rewardCount = element.GetAttributeInt("RewardCount");
        public readonly long winRewardItemID = element.GetAttributeLong("WinRewardItemID");
        public readonly int winRewardCount = element.GetAttributeInt("WinRewardCount");
    }
}
