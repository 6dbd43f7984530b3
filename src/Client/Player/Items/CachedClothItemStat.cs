namespace Orvane;

/// <summary>The stats that the player would have with an item put on, kept until the item or the stats change.</summary>
public sealed class CachedClothItemStat
{
    readonly Dictionary<long, ClothItemStat> ItemStats = [];

    /// <returns>Empty without a player.</returns>
    public List<float> GetClothItemStat(TItem item)
    {
        if (MyPlayer.Get() is not { gs_tplayer: { } record } player)
            return [];
        if (ItemStats.GetValueOrDefault(item.id) is { } known && known.item == item
            && known.realStatVersion == player.realStatVersion)
            return known.stats;

        var clothes = StatRule.CloneTUnitClothes(record.clothes ?? new());
        EquipRule.PutOn(clothes, item, player.CompareEquipItems);
        ItemStats[item.id] = new(player.realStatVersion, item, StatRule.calculate(clothes));
        return ItemStats[item.id].stats;
    }

    public void Clear() => ItemStats.Clear();

    sealed record ClothItemStat(int realStatVersion, TItem item, List<float> stats);
}
