/*
 * Reads its five fields from one XML node as the object is built: two dictionaries keyed by an ID
 * attribute through ReadMap, and three plain number lists.
 */
namespace Orvane;

/// <summary>Where one item can be had: maps, raids, merchants and recipes.</summary>
public sealed class ResourceItemCache(SmartXmlNode node) : ResourceBase(node)
{
    public readonly IReadOnlyDictionary<int, int> spawnedMap = ReadMap(node, "SpawnedMap", "MapID");
    public readonly IReadOnlyList<int> raidMap = node.GetEach<int>("RaidMap");
    public readonly IReadOnlyList<int> dailyMap = node.GetEach<int>("DailyMap");
    public readonly IReadOnlyDictionary<int, int> shopNPC = ReadMap(node, "ShopNPC", "UnitID");
    public readonly IReadOnlyList<int> craft = node.GetEach<int>("Craft");

    /// <summary>
    /// The key comes from an attribute, the value from the element's own content. If a key repeats,
    /// the last element wins.
    /// </summary>
    static Dictionary<int, int> ReadMap(SmartXmlNode node, string child, string key)
    {
        var map = new Dictionary<int, int>();
        foreach (var element in node.GetChildren(child))
            map[element.GetAttributeInt(key)] = element.As<int>();
        return map;
    }
}
