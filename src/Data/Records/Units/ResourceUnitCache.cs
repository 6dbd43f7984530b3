namespace Orvane;

/// <summary>The raids and daily dungeons in which a unit is found.</summary>
public sealed class ResourceUnitCache(SmartXmlNode node) : ResourceBase(node)
{
    public readonly IReadOnlyList<int> _raidMap = node.GetEach<int>("RaidMap");
    public readonly IReadOnlyList<int> _dailyMap = node.GetEach<int>("DailyMap");
}
