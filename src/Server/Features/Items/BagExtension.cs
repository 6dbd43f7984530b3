/*
 * Sells bag levels for gold or rubies and applies them. Buy recognises the product, checks the
 * number of levels, charges through an Exchange and only then calls SetLevel, which updates the
 * bag and tells the client. SetLevel charges nothing and checks no limit, so its callers must pass
 * a level that the bag may have.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Sells more slots for the bag and the storage.</summary>
static class BagExtension
{
    /// <returns>Null for a product that is no extension.</returns>
    public static int? Buy(Player player, long productID, int levels)
    {
        // This comes before the checks on levels, so that a product of another sort yields null
        // and not a refusal.
        int bagID = BagExtensionRule.Bags.FirstOrDefault(id => BagExtensionRule.GetProductID(id) == productID);
        if (player.Character.Bag(bagID) is not { } bag || ResourceItem.Get(bagID) is not { } kind)
            return null;
        if (levels < 1)
            return BAD_REQUEST;
        if (levels > BagExtensionRule.GetLevelsLeft(kind, bag.level))
            return ALREADY_MAX_LEVEL;

        int coin = BagExtensionRule.GetCurrency(kind) == Currency.RUBY ? ItemIDs.RUBY : ItemIDs.GOLD;
        // The price depends on the present level, so it has to be computed before SetLevel raises
        // it.
        int status = new Exchange(player).Pay(coin, BagExtensionRule.GetPrice(kind, bag.level, levels)).Commit();
        if (status != SUCCESS)
            return status;
        SetLevel(player, bag, bag.level + levels);
        player.Report(new Bought(productID, levels));
        return SUCCESS;
    }

    public static void SetLevel(Player player, TPlayerGameBag bag, int level)
    {
        bag.level = level;
        bag.capacity = BagExtensionRule.GetCapacity(ResourceItem.Get(bag.bag_id)!, level);
        player.Send(new BagUpdated { bag_id = bag.bag_id, level = bag.level, capacity = bag.capacity });
    }
}
