namespace Orvane;

/// <summary>What a screen works out about a map once, for the level that the player has at that moment.</summary>
public sealed class MapCacheInfo(ResourceMap map, int level)
{
    const long Gold = 1;

    /// <summary>Some monster there drops more than gold at this level.</summary>
    public readonly bool canGetItems = MapLoot.MonstersOf(map).SelectMany(monster => monster.dropItems)
        .Any(drop => drop.itemID != Gold && drop.minLevel <= level && (drop.maxLevel < 1 || drop.maxLevel >= level));

    internal static MapCacheInfo From(Dictionary<long, MapCacheInfo> cache, ResourceMap map) =>
        cache.GetValueOrDefault(map.id) ?? (cache[map.id] = new(map, MyPlayer.Get()?.GetPlayerLevel() ?? 0));
}
