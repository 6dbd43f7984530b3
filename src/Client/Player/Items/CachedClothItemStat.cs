namespace Orvane;

/// <summary>The computed stats of clothing items, by item.</summary>
public sealed class CachedClothItemStat
{
    // Not built yet: the stat rules.
    public List<float> GetClothItemStat(TItem item) => [];

    public void Clear() { }
}
