namespace Orvane.Practice;

/// <summary>What the veteran has that no merchant buys, and so is not part of the <see cref="Hoard"/>.</summary>
static class VeteranCurios
{
    [Veteran(Order = -1)]
    static void Give(Player player)
    {
        var record = player.Character.Record;
        var exchange = new Exchange(player);
        foreach (var kind in ResourceManager.Get().allItems.Where(kind => IsCurio(kind) && player.CountOf(kind.id) == 0))
        {
            if (record.pets!.pets.TrueForAll(pet => pet.pet_data_id != kind.id))
                exchange.Give(kind.id);
        }
        exchange.MailOverflow().Commit();
    }

    static bool IsCurio(ResourceItem kind) => ItemRule.IsPet(kind)
        || (kind.ContainsTag(ResourceTag.BAG_ITEM) && kind.sellPrice <= 0
            && (kind.ContainsTag(ResourceTag.TIME_LIMITED) || kind.ContainsTag(ResourceTag.SEAL)
                || kind.ContainsTag(ResourceTag.SPECIAL_SEAL)));
}
