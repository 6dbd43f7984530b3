/*
 * Draws one product as a card and keeps its two countdowns, end of sale and refill, up to date.
 * Refresh fills the card from the entry and stores the limit state and the refill time; OnFrame
 * works from these stored values about once a second and calls Refresh again when a refill has
 * come due. Clicks go on to the shop window in _popup_shop, which buys the product or toggles it
 * on the figure. Events from the fitting run RefreshTried, so the mark on the card follows what is
 * being tried on.
 */
using static Orvane.ShopItemBuyLimit.ResetType;

namespace Orvane;

/// <summary>One product in one slot: picture, name, limits with their countdowns, and price.</summary>
public sealed class Popup_CashShop_Cell_BuyItem : Popup_CashShop_Cell
{
    /// <summary>All that stands below the picture, which has the rest of the card.</summary>
    public readonly Box words = null!;

    readonly Image imgProduct = null!;
    readonly Label txtSticker = null!, txtName = null!, txtMileage = null!, txtLimitCount = null!, textLimitLevel = null!;
    readonly Label txtLimitTime = null!, txtWaitTime = null!;
    readonly SceneObject objTried = null!;
    readonly Button btnHelp = null!, btnPreview_0 = null!, btnPreview_1 = null!;
    readonly PriceTag btnBuy = null!;
    ShopItemData.State _state;

    /// <summary>In Unix seconds; null where nobody knows.</summary>
    double? _nextRefillUntilAtsec;

    float _refreshTime;

    public override void Refresh(ShopItemData? shopItemData)
    {
        base.Refresh(shopItemData);
        var product = shopItemData?.resShopItem;
        var info = shopItemData?.GetLimitInfo() ?? default;
        bool isWearable = product?.uiType == ResourceShopProduct.UIType.PREVIEW_ITEM_11;
        long silver = product == null ? 0 : ShopRule.GetSilverBonus(product);
        imgProduct.Sprite = PictureOf(product?.sprite);
        imgProduct.Grey = info.isSoldOut || info.isLevelLimit;
        btnPreview_0.SetActive(isWearable);
        btnHelp.SetActive(product != null && !isWearable);
        txtName.ShowUnlessEmpty(product?.name);
        txtSticker.ShowUnlessEmpty(product == null ? null : StickerOf(product)?.L());
        txtMileage.ShowUnlessEmpty(silver > 0 ? "Get_Silver".L(silver.ToMoneyNum()) : null);
        textLimitLevel.ShowUnlessEmpty(info.isLevelLimit ? "Limit_MinLevel_F".L(product!.buyLevel) : null);
        txtLimitCount.ShowUnlessEmpty(info.isLimited ? shopItemData!.GetLimitText(info) : null);
        btnBuy.SetActive(shopItemData != null);
        if (shopItemData != null)
            btnBuy.Show(shopItemData);

        _state = info.state;
        // The receipt's own limited_at goes first. Without it the time is worked out from the
        // product's reset type, and it stays null for a type that NextRefill does not handle.
        _nextRefillUntilAtsec = info.shopReceipt?.limited_at ?? NextRefill(product?.buyLimit);
        _refreshTime = 0;
        RefreshLimitTime();
        RefreshSoldOutResetTime();
        RefreshTried();
    }

    public void RefreshLimitTime()
    {
        // Without an entry the whole subtraction is null, which empties the label. Zero or less
        // reads as the end of the sale.
        var left = Entry?.resShopItem.endAt - GameTime.Get().NowUTC;
        txtLimitTime.ShowUnlessEmpty(left == null ? null
            : left <= TimeSpan.Zero ? "Popup_CashShop_End_Sale".L()
            : ShopItemData.Countdown(left.Value));
    }

    public void RefreshSoldOutResetTime() => txtWaitTime.ShowUnlessEmpty(
        _state == ShopItemData.State.WAIT_REFILL && _nextRefillUntilAtsec is { } refill
            ? "String_TimeLeft".L(GameTime.Get().SpanFromNowSeconds(refill, noNegative: true).ToString9())
            : null);

    public void OnClickLookAt()
    {
        Shell.PlayClick();
        if (Entry is { resShopItem.uiType: ResourceShopProduct.UIType.PREVIEW_ITEM_11 })
            _popup_shop?.TogglePreviewItem(Entry);
        else
            Shell.ShowCenterLabel("Do_Not_Preview".L());
    }

    public void OnClickHelp() => Popup_BuyCashItemInfo.Show(Entry);

    public void OnClickBuy() => _popup_shop?.Buy(Entry);

    protected override void OnFrame()
    {
        _refreshTime += Time.UnscaledDelta;
        if (_refreshTime < 1)
            return;
        // The rest above one second is dropped, so a frame of 3.5 seconds gives one update and not
        // three.
        _refreshTime = 0;
        // An unknown refill time counts as 0, which lies in the past, so such a card is refreshed
        // on each tick while it waits. Refresh stands before the two labels because it replaces
        // the state that they read.
        if (_state == ShopItemData.State.WAIT_REFILL && GameTime.Get().IsBeforeNow(_nextRefillUntilAtsec ?? 0))
            Refresh(Entry);
        RefreshSoldOutResetTime();
        RefreshLimitTime();
    }

    /// <summary>
    /// The first match wins: a product that is both new and discounted gets the "new" sticker. The
    /// result is a text key, which Refresh translates.
    /// </summary>
    static string? StickerOf(ResourceShopProduct product) => product.ContainsTag(ResourceTag.NEW) ? "Shop_Sticker_New"
        : product.ContainsTag(ResourceTag.LIMITED) ? "Shop_Sticker_Limited"
        : product.ContainsTag(ResourceTag.FAVORITE) ? "Shop_Sticker_Favorite"
        : product.payment.GetOriginalCount() > 0 ? "Shop_Sticker_Discount"
        : null;

    /// <summary>
    /// Without a limit the reset type is null as well, so the last arm answers null.
    /// </summary>
    static double? NextRefill(ShopItemBuyLimit? limit)
    {
        var now = GameTime.Get().NowUTC;
        return limit?.resetType switch
        {
            DAILY => GameCalendar.ToSeconds(GameCalendar.GetFirstTimeOfNextDay(now)),
            WEEKLY => GameCalendar.ToSeconds(GameCalendar.GetFirstTimeOfNextWeek(now)),
            MONTHLY => GameCalendar.ToSeconds(GameCalendar.GetFirstTimeOfNextMonth(now)),
            DAY => GameCalendar.ToSeconds(GameCalendar.GetFirstTimeOfNextDays(now, limit.resetDay)),
            _ => null,
        };
    }

    /// <summary>
    /// Putting a product on raises REMOVED_SHOP_PREVIEW_DATA too, so this one handler both sets and
    /// clears the mark.
    /// </summary>
    [OnEvent(GameEventType.REMOVED_SHOP_PREVIEW_DATA, GameEventType.REMOVED_SHOP_PREVIEW_ALL_DATA)]
    void RefreshTried() => btnPreview_1.Chosen = objTried.SetActiveReturn(_popup_shop?.HavePreviewItem(Entry) ?? false);
}
