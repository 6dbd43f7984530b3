namespace Orvane;

/// <summary>What a player has to meet to enter a map: at most one value for each kind of condition.</summary>
public sealed class MapCheckCondition()
{
    public readonly Dictionary<MapConditionType, string?> conditions = [];

    public MapCheckCondition(SmartXmlNode node) : this()
    {
        foreach (var element in node.GetChildren("CheckCondition"))
            conditions.TryAdd(element.GetAttributeEnum("Type", MapConditionType.NONE), element.GetAttributeText("Value"));
    }
}
