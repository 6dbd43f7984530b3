namespace Orvane;

/// <summary>What keeps the player from buying a product, or from buying it without end.</summary>
public readonly record struct ShopLimitInfo(
    bool isTimeLimit, bool isLevelLimit, bool isLimited, bool isResetType, int havingCount, int limitCount,
    TShopProductReceipt? shopReceipt, TClanShopLimitProduct? clanShopLimit)
{
    public bool isSoldOut => isLimited && havingCount >= limitCount;

    public ShopItemData.State state => isLevelLimit ? ShopItemData.State.LEVEL_LIMIT
        : !isSoldOut ? ShopItemData.State.CAN_BUY
        : isResetType ? ShopItemData.State.WAIT_REFILL
        : ShopItemData.State.SOLD_OUT;
}
