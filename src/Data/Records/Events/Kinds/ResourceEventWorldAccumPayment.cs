namespace Orvane;

/// <summary>Rewards by what the whole world has paid.</summary>
public sealed class ResourceEventWorldAccumPayment(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> paymentRewards = Ladder(e, "PaymentReward", "Cash");
}
