namespace Orvane;

/// <summary>
/// Rewards by the number of purchases in the whole world. Alone of all ladders, this one keeps the file's order.
/// </summary>
public sealed class ResourceEventWorldPurchaseCount(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly IReadOnlyDictionary<int, List<ConditionalRewards>> purchaseCountReward =
        e.GetMap("Purchase", step => step.GetAttributeInt("Count"), ReadRewards);
}
