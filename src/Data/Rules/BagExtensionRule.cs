namespace Orvane;

/// <summary>What more slots cost. A bag is an item with levels; each has a capacity, and the price of the next.</summary>
public static class BagExtensionRule
{
    /// <summary>The bags that slots can be bought for.</summary>
    public static readonly IReadOnlyList<int> Bags = [ItemIDs.GAME_BAG, ItemIDs.STORAGE];

    public static int GetProductID(int bagID) =>
        (int)(bagID == ItemIDs.STORAGE ? GameData.SHOP!.SHOP_ITEM_EXTEND_STORAGE : GameData.SHOP!.SHOP_ITEM_EXTEND_BAG);

    public static int GetLevelsLeft(ResourceItem bag, int level) => Math.Max(0, (bag.oldUpgrade?.maxLevel ?? 0) - level);

    public static int GetCapacity(ResourceItem bag, int level) => (int)bag.param1.Get(level, 0);

    /// <summary>Null for a bag without prices by level, which costs its plain price in gold for each.</summary>
    public static Currency? GetCurrency(ResourceItem bag) =>
        bag.upgradeCashPrice.Has() ? Currency.RUBY : bag.upgradePrice.Has() ? Currency.GOLD : null;

    /// <summary>For so many levels, from the present one upward.</summary>
    public static long GetPrice(ResourceItem bag, int level, int count)
    {
        if (GetCurrency(bag) is not { } currency)
            return bag.gameMoneyPrice * count;
        var prices = currency == Currency.RUBY ? bag.upgradeCashPrice : bag.upgradePrice;
        return Enumerable.Range(level, count).Sum(step => prices.Get(step, 0));
    }
}
