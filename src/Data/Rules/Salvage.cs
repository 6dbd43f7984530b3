namespace Orvane;

/// <summary>What taking some items apart yields and costs. The server's reply lists nothing, so both sides work it out.</summary>
/// <param name="Materials">Counts by item id, in the order in which they first appear.</param>
public sealed record Salvage(OrderedDictionary<long, long> Materials, long Price)
{
    /// <summary>The materials as items to show.</summary>
    public List<TItem> Items =>
        [.. Materials.Select(part => new TItem { data_id = (int)part.Key, count = int.CreateSaturating(part.Value) })];

    /// <param name="entries">Each with the count that is taken apart.</param>
    /// <returns>Null if the tables do not say what one of them breaks into.</returns>
    public static Salvage? Of(IEnumerable<TItem> entries)
    {
        OrderedDictionary<long, long> materials = [];
        long price = 0;
        foreach (var entry in entries)
        {
            if (entry.GetData() is not { } kind
                || ResourceDecompose.Get(kind.decomposeID)?.GetData(entry) is not { Data: { } scrap } pack)
                return null;
            foreach (var part in scrap.AddItems)
                materials[part.id] = materials.GetValueOrDefault(part.id) + (long)part.count * pack.count * entry.count;
            price += (long)pack.price * entry.count;
        }
        return new(materials, price);
    }
}
