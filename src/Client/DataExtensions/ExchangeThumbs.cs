/*
 * Draws the thumb of an item in the exchange and sets what a tap does. The overload with an action
 * does the drawing; the other two call it with a tap that opens the tooltip, directly for an item
 * or through ShowDetail for a listing. ShowDetail looks in Shell's cache first and sends a request
 * only on a miss.
 */
namespace Orvane;

/// <summary>The icons of the exchange's screens, which open the item's tooltip when tapped.</summary>
public static class ExchangeThumbs
{
    extension(ExchangeRule)
    {
        public static void RefreshItemExchangeThumb(Thumb? thumb, TItem? item, Action? action)
        {
            // Without a thumb or item data nothing is touched, so a thumb in use keeps its former
            // content and tap.
            if (thumb == null || item?.GetData() is not { } data)
                return;
            thumb.InitClear().SetFlag(Thumb.FlagType.ALL).RefreshItem(data);
            // Equipment shows its level, an avatar item neither level nor count. For the rest, a
            // maxCount of 1 passes -1 in place of the count, while a maxCount of 99 with 5 held
            // passes 5.
            if (ItemRule.IsEquipment(data))
                thumb.SetItemLevel(item.level, item.up_durability > 0);
            else if (!ItemRule.IsAvatarItem(data))
                thumb.SetItemCount(data.maxCount < 2 ? -1 : item.count);
            thumb.SetOnClick(_ =>
            {
                Shell.PlayClick();
                action?.Invoke();
            }, pressnullcolor: true);
        }

        public static void RefreshItemExchangeThumb(Thumb? thumb, TItem? item) =>
            ExchangeRule.RefreshItemExchangeThumb(thumb, item, () => ShowToolTip(item));

        /// <summary>The listing's full item is fetched at the first tap.</summary>
        public static void RefreshItemExchangeThumb(Thumb? thumb, TExchangeProduct? product) =>
            ExchangeRule.RefreshItemExchangeThumb(thumb, product?.item, () => ShowDetail(thumb!, product!));
    }

    /// <summary>
    /// Runs only from a tap, which is set only once thumb and item were found, so neither argument
    /// is null here.
    /// </summary>
    static void ShowDetail(Thumb thumb, TExchangeProduct product)
    {
        if (Shell.TryGetCachedExchangeProductDetail(product.player_id, product.exchange_id, out var known))
        {
            ShowToolTip(known.item);
            return;
        }
        thumb.Ask(new ExchangeProductDetail { player_id = product.player_id, exchange_id = product.exchange_id }, reply =>
        {
            // A reply without a product shows and caches nothing, so the next tap asks again.
            if (reply.product is not { } detail)
                return;
            Shell.AddCachedExchangeProductDetail(product.player_id, product.exchange_id, detail);
            ShowToolTip(detail.item);
        });
    }

    static void ShowToolTip(TItem? item) =>
        Panel_ToolTip.Get()?.Show(item, mine: false, exchange: true, toolTipType: ToolTipButton.TYPE.ITEM);
}
