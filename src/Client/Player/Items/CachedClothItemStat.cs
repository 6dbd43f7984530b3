namespace Orvane;

/// <summary>The stats that the player would have with an item put on, kept until the item or the stats change.</summary>
public sealed class CachedClothItemStat
{
    readonly Dictionary<long, ClothItemStat> ItemStats = [];

    /// <summary>All but the clothes, gathered once for a whole bag.</summary>
    StatSources? shared;
    int sharedVersion;

    /// <returns>Empty without a player.</returns>
    public List<float> GetClothItemStat(TItem item)
    {
        if (MyPlayer.Get() is not { gs_tplayer: { } record } player)
            return [];
        if (ItemStats.GetValueOrDefault(item.id) is { } known && known.item == item
            && known.realStatVersion == player.realStatVersion)
            return known.stats;

        if (shared is not { } sources || sources.Record != record || sharedVersion != player.realStatVersion)
        {
            shared = sources = player.GetStatSources();
            sharedVersion = player.realStatVersion;
        }

        var clothes = StatRule.CloneTUnitClothes(record.clothes ?? new());
        EquipRule.PutOn(clothes, item, (first, second) => EquipRule.Compare(first, second, sources));
        ItemStats[item.id] = new(player.realStatVersion, item, StatRule.calculate(clothes, sources));
        return ItemStats[item.id].stats;
    }

    public void Clear()
    {
        ItemStats.Clear();
        shared = null;
    }

    sealed record ClothItemStat(int realStatVersion, TItem item, List<float> stats);
}
