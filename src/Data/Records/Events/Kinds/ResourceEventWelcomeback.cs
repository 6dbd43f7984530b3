namespace Orvane;

/// <summary>Rewards by day for a player who has come back.</summary>
public sealed class ResourceEventWelcomeback(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> welcomeBackRewards = Ladder(e, "WelcomeBack", "Day");
}
