/*
 * Goes through all item kinds and gives the veteran each pet not yet owned, through an Exchange,
 * and one of each time-limited kind not yet held, straight into its bag.
 */
namespace Orvane.Practice;

/// <summary>The veteran's pets and time-limited things, which the <see cref="Hoard"/> leaves out.</summary>
static class VeteranCurios
{
    /// <summary>
    /// Runs after VeteranBags.Extend has made room and before VeteranBags.Fill, which sends the
    /// main and costume bags to the client.
    /// </summary>
    [Veteran(Order = -1)]
    static void Give(Player player)
    {
        var record = player.Character.Record;
        foreach (var kind in ResourceManager.Get().allItems)
        {
            if (ItemRule.IsPet(kind) && record.pets!.pets.TrueForAll(pet => pet.pet_data_id != kind.id))
                new Exchange(player).Give(kind.id).Commit();
            else if (kind.ContainsTag(ResourceTag.TIME_LIMITED) && !ItemRule.IsPet(kind) && player.CountOf(kind.id) == 0)
                VeteranBags.Add(player, player.Character.BagFor(kind), kind, count: 1, level: 0);
        }
    }
}
