namespace Orvane;

/// <summary>Buys another player's listing, whole.</summary>
public sealed class Popup_ItemExchange_Buy : UIPopup
{
    readonly ExchangeGoods goods = null!;
    readonly MarketPriceBox market = null!;
    readonly AmountLine txtPricePerUnit = null!, txtTotalPrice = null!;
    readonly SapphireBalance balance = null!;
    TExchangeProduct? _product;

    /// <summary>Whether the player can pay for it; if not, they are told.</summary>
    public static bool CheckSapphires(TExchangeProduct product)
    {
        bool canPay = MyPlayer.Get()?.GetCurrency(Currency.SAPPHIRE) >= product.price;
        if (!canPay)
            Shell.ShowCenterLabel(StatusCode.NOT_ENOUGH_BLUEGEM);
        return canPay;
    }

    /// <param name="isBargainSale">The dialog closes when the bargain sale ends.</param>
    public void Initialize(TExchangeProduct product, bool isBargainSale)
    {
        _product = product;
        goods.Show(product, withGrade: false);
        txtPricePerUnit.Text = ExchangeTexts.Decimals(ExchangeRule.GetUnitPrice(product));
        txtTotalPrice.Show(product.price);
        balance.Show(product.price);
        market.Initialize(product.item);
        if (isBargainSale)
            StartRoutine(BargainPeriod.CountDown(OnCancel));
    }

    public override void OnOK()
    {
        PlayClick();
        if (_product is not { item: { } item } product || !CheckSapphires(product))
            return;
        var request = new ExchangePurchase
        {
            player_id = product.player_id,
            exchange_id = product.exchange_id,
            item_id = item.id,
            amt = item.count,
            product_type = product.type,
        };
        Ask(request, reply =>
        {
            // Somebody may have been faster, and the lists are to lose the offer then too.
            if (!Shell.HandleCommonStatus(reply.status) && reply.status != StatusCode.ALREADY_EXCHANGE_EXPIRED)
                return;
            Shell.DispatchEvent(GameEventType.EXCHANGE_ITEM_BUYED, item.data_id, item.level);
            Hide();
        }, AskOptions.AnyStatus);
    }
}
