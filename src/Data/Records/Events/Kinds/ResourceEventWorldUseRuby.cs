namespace Orvane;

/// <summary>Rewards by the rubies that the whole world has spent.</summary>
public sealed class ResourceEventWorldUseRuby(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> useRubyRewards = Ladder(e, "UseRubyReward", "Count");
}
