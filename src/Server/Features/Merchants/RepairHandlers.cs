/*
 * Lists damaged equipment with its prices and restores it for gold. List and Repair both draw on
 * Damaged and PriceOf, so the sum charged matches the prices listed as long as the items stay the
 * same. Repair takes the whole sum before it restores anything, so a refused payment leaves every
 * piece as it was.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Repairs worn equipment. Making a ruined piece whole costs what it sells for.</summary>
static class RepairHandlers
{
    const int LowestFullPrice = 10;

    [Handles]
    static GetRepairItems.Result List(Player player, GetRepairItems _)
    {
        var reply = new GetRepairItems.Result();
        reply.items.AddRange(Damaged(player).Select(item => new TRepairData { item = item, repair_price = PriceOf(item) }));
        return reply;
    }

    /// <summary>The item 0 stands for all.</summary>
    [Handles]
    static RepairItem.Result Repair(Player player, RepairItem request)
    {
        if (!Counters.Near(player).Any(Counters.Repairs))
            return new() { status = CANNOT_USE_HERE };
        // The two filters combine: item 0 with only_equipped set means all that the character is
        // wearing, but nothing that just lies in the bag.
        var items = Damaged(player).Where(item => request.itemID == 0 || item.id == request.itemID)
            .Where(item => !request.only_equipped || player.Character.Wears(item)).ToList();
        if (items is [])
            return new() { status = NOT_FOUND_ITEM };
        long total = items.Sum(item => (long)PriceOf(item));
        if (new Exchange(player).Pay(ItemIDs.GOLD, total).Commit() is var refusal and not SUCCESS)
            return new() { status = refusal };

        foreach (var item in items)
        {
            item.durability = item.durability_max;
            player.SendItem(item);
        }
        return new();
    }

    [TesterCommand("wear", "Wears your equipment down to so many percent.")]
    static string WearDown(Player player, int percent)
    {
        foreach (var item in player.Character.Worn.Where(item => item.durability_max > 0).ToList())
        {
            // The fraction is dropped, so 33 percent of 150 gives 49. Percentages outside 0 to 100
            // are pulled to the nearer end.
            item.durability = (int)((long)item.durability_max * Math.Clamp(percent, 0, 100) / 100);
            player.SendItem(item);
        }
        return "Done.";
    }

    /// <summary>What is worn comes first. Wear that the client does not show yet does not count.</summary>
    static IEnumerable<TItem> Damaged(Player player) => player.Character.Bag(ItemIDs.GAME_BAG)!.items
        .Where(item => LostPoints(item) > 0 && item.GetData()?.ContainsTag(ResourceTag.NO_REPAIR_DURABILITY) == false)
        .OrderByDescending(player.Character.Wears);

    /// <summary>
    /// Both values are converted before subtracting, so wear too small to change the shown number
    /// gives 0.
    /// </summary>
    static int LostPoints(TItem item) => Durability.ShownPoints(item.durability_max) - Durability.ShownPoints(item.durability);

    static int PriceOf(TItem item)
    {
        double fullPrice = Math.Max(LowestFullPrice, item.GetData()?.sellPrice ?? 0);
        // A piece that sells for 200 and has lost 25 of 100 shown points costs 50. One that sells
        // for 3 is reckoned at 10, and 5 lost points of 100 make 0.5, rounded up to 1, so no
        // damaged piece is repaired for nothing.
        return (int)Math.Ceiling(fullPrice * LostPoints(item) / Durability.ShownPoints(item.durability_max));
    }
}
