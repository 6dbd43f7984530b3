namespace Orvane;

/// <summary>A product as one category of a shop offers it to this player.</summary>
/// <param name="offer">The server's; left out, one is made from the product.</param>
public sealed class ShopItemData(ResourceShopProduct product, ShopItemCategory? category = null, TShopItem? offer = null)
{
    const int LargeBannerLead = 9_999_999, TallBannerLead = 999_999, WideBannerLead = 99_999;

    public readonly long id = product.id;
    public readonly ResourceShopProduct resShopItem = product;
    public readonly ShopItemCategory? categoryInfo = category ?? product.categories.Values.FirstOrDefault();
    public TShopItem tshopItem = offer ?? ItemManager.GetFakeTShop(product)!;

    public enum State { CAN_BUY, WAIT_REFILL, SOLD_OUT, LEVEL_LIMIT }

    /// <summary>It stands on a tab whose goods the server picks for a while.</summary>
    public bool IsTimedOffer => ShopRule.IsTimed(categoryInfo);

    public static int Compare(ShopItemData? x, ShopItemData? y) =>
        (x?.GetOrderValue() ?? int.MaxValue).CompareTo(y?.GetOrderValue() ?? int.MaxValue);

    /// <summary>How long it is still sold; nobody counts the minutes of days.</summary>
    public static string Countdown(TimeSpan left) =>
        "Shop_Countdown_F".L(left.TotalDays > 1 ? left.ToString16() : left.ToString13());

    /// <summary>It is that product, or gives that item.</summary>
    public bool Sells(long dataID) => id == dataID || resShopItem.GetByIdOrDefault(dataID) != null;

    /// <summary>Large banners first, then tall ones, wide ones and single cells.</summary>
    public int GetOrderValue() => (categoryInfo?.order ?? 0) - resShopItem.GetPosSizeAndCount() switch
    {
        { cells: > 5 } => LargeBannerLead,
        { rows: > 1 } => TallBannerLead,
        { columns: > 1 } => WideBannerLead,
        _ => 0,
    };

    public ShopLimitInfo GetLimitInfo()
    {
        var limit = resShopItem.buyLimit;
        var info = new ShopLimitInfo
        {
            isTimeLimit = resShopItem.endAt != null,
            isLevelLimit = (MyPlayer.Get()?.GetPlayerLevel() ?? 0) < resShopItem.buyLevel,
        };
        if (IsTimedOffer)
            return info with { isLimited = true, havingCount = tshopItem.buy_count, limitCount = resShopItem.maxBuyCount };

        var manager = ItemManager.Get();
        var clanRecord = manager.TClanShopReceipts.GetValueOrDefault(id);
        manager.TryGetShopReceipt(id, out var receipt);
        return info with
        {
            isLimited = limit.IsLimited,
            isResetType = limit.resetType != ShopItemBuyLimit.ResetType.NONE,
            havingCount = receipt?.buy_count ?? clanRecord?.buy_count ?? 0,
            limitCount = receipt?.buylimit_count ?? clanRecord?.buylimit_count ?? limit.MaxInPeriod,
            shopReceipt = receipt,
            clanShopLimit = clanRecord,
        };
    }

    /// <summary>"Today 1/3".</summary>
    public string GetLimitText(ShopLimitInfo info) => ItemRule.GetItemBuyLimitStr(
        resShopItem.buyLimit.type, resShopItem.buyLimit.resetType, ThemeInks.HexOnLinen(info.havingCount < info.limitCount ? "text" : "quiet"),
        info.havingCount, info.limitCount);
}
