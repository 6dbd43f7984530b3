namespace Orvane;

/// <summary>Rewards by the number of items bought.</summary>
public sealed class ResourceEventByBuyItem(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> buyRewards = Ladder(e, "Buy", "BuyCount");
}
