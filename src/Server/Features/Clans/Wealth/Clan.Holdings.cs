namespace Orvane.Practice;

// What the clan's level and its capital bring the members.
sealed partial class Clan
{
    /// <summary>On what members earn by fighting.</summary>
    public double ExperienceFactor => 1 + (ResourceManager.Get().GetClanBenefit(Level)?.additionalExpRatio ?? 0) / 100;

    /// <summary>The clan's entry for a product of the clan shop, which is made if there is none.</summary>
    public TItem Hold(ResourceShopProduct product, int level = 1)
    {
        if (ClanRule.GetHeld(Record, product) is { } held)
            return held;
        var entry = new TItem { id = Server.NextID(), data_id = (int)product.id, count = 1, level = level };
        (Record.@private ??= new()).items.Add(entry);
        return entry;
    }
}
