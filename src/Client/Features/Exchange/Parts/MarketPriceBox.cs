namespace Orvane;

/// <summary>What an item fetches today, the way to its chart, and the rates of the sale fee.</summary>
public sealed class MarketPriceBox : Component
{
    readonly AmountLine txtPriceMin = null!, txtPriceAvg = null!, txtPriceMax = null!;
    readonly Label txtTaxBase = null!, txtTaxCastle = null!, txtTaxTotal = null!;
    TItem? item;
    Action? onKnown;
    DateTime shownOn;

    /// <summary>Null until it is known.</summary>
    public MarketPriceData? Price { get; private set; }

    /// <summary>The server has told the price, or that it has none.</summary>
    public bool IsAnswered { get; private set; }

    /// <summary>The day has turned since the price was told. Which day's price it is, is the server's affair.</summary>
    public bool IsOutdated => Price != null && shownOn != GameTime.Get().NowUTC.Date;

    /// <param name="onKnown">Runs at once if the shell remembers today's price.</param>
    public void Initialize(TItem? item, Action? onKnown = null)
    {
        this.item = item;
        this.onKnown = onKnown;
        var settings = ExchangeRule.Settings;
        txtTaxBase.Text = "Popup_ItemExchange_Tax_Base_F".L(settings.BASE_FEE_PERCENT);
        txtTaxCastle.Text = "Popup_ItemExchange_Tax_Castle_F".L(settings.CASTLE_FEE_PERCENT);
        txtTaxTotal.Text = "Popup_ItemExchange_Tax_Total_F".L(settings.BASE_FEE_PERCENT + settings.CASTLE_FEE_PERCENT);
        if (item != null && Shell.TryGetCachedMarketPriceValue(item.data_id, item.level, out var known))
            RefreshMarketPrice(known);
        else
            RequestExchangeChart();
    }

    public void RequestExchangeChart()
    {
        if (item is not { data_id: var dataID, level: var level })
            return;
        this.Ask(new ExchangeMarketPrice { item_data_id = dataID, item_level = level }, reply =>
        {
            IsAnswered = true;
            if (!StatusCode.IsSuccess(reply.status))
            {
                Shell.HandleCommonStatus(reply.status);
                return;
            }
            var price = new MarketPriceData
            {
                high_price = reply.high_price,
                low_price = reply.low_price,
                price = reply.price,
                epoch_days = reply.epoch_days,
            };
            Shell.AddCachedMarketPrice(dataID, level, price);
            RefreshMarketPrice(price);
        }, AskOptions.AnyStatus);
    }

    public void OnClickShowMarketConDetail()
    {
        if (item == null)
            return;
        this.Ask(new ExchangeChart4Weeks { item_data_id = item.data_id, item_level = item.level },
            reply => Shell.ShowPopup<Popup_ItemExchange_MarketConditions>().Initialize(reply.weeks));
    }

    void RefreshMarketPrice(MarketPriceData price)
    {
        Price = price;
        shownOn = GameTime.Get().NowUTC.Date;
        IsAnswered = true;
        txtPriceMin.Text = ExchangeTexts.Decimals(price.low_price);
        txtPriceAvg.Text = ExchangeTexts.Decimals(price.price);
        txtPriceMax.Text = ExchangeTexts.Decimals(price.high_price);
        onKnown?.Invoke();
    }
}
