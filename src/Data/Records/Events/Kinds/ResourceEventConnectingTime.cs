namespace Orvane;

/// <summary>Rewards by the time spent in the game, in milliseconds.</summary>
public sealed class ResourceEventConnectingTime(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> timeRewards =
        new(e.GetMap("Time", Milliseconds, ReadRewards));

    static int Milliseconds(TXMLElement step) => int.CreateSaturating(
        step.GetAttributeInt("Minute") * TimeSpan.MillisecondsPerMinute
        + step.GetAttributeInt("Second") * TimeSpan.MillisecondsPerSecond);
}
