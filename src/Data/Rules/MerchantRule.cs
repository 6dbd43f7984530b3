using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>What a merchant takes, and for how much.</summary>
public static class MerchantRule
{
    /// <summary>A success, or the first reason why the merchant does not buy the item.</summary>
    /// <param name="merchant">Null for one who buys everything.</param>
    public static int CheckSale(IPlayerState? player, TItem item, ResourceUnit? merchant) =>
        item.GetData() is not { } kind || kind.ContainsTag(ResourceTag.NO_SALE) ? CANNOT_SELL
        : item.locked ? ITEM_LOCKED
        : item.@sealed ? CANNOT_USE_ITEM_BY_SEALED
        : player?.Wears(item) == true ? ITEM_EQUIPPED
        : kind.sellPrice < 1 ? CANNOT_SELL
        : merchant?.sellShopAllItems is { Count: > 0 } wanted && !wanted.Contains(kind.id) ? CANNOT_SELL_ITEM_TO_THIS_NPC
        : ItemRule.IsTimeLimitedItem(item) ? CANNOT_SELL_HAS_UNTIL_AT
        : SUCCESS;

    /// <summary>What the whole stack sells for, which is also what buying it back costs.</summary>
    public static long GetSellPrice(TItem item) => (long)(item.GetData()?.sellPrice ?? 0) * item.count;
}
