namespace Orvane;

/// <summary>The fees of the players' exchange. The dialogs show what the server charges, because both ask here.</summary>
public static class ExchangeRule
{
    /// <summary>The <c>low_price</c> of a search result counts this many parts to a sapphire.</summary>
    public const int PartsPerSapphire = 10_000;

    const double BargainWeight = 0.8;

    public static GameDataExchange Settings => GameData.EXCHANGE ?? throw new InvalidOperationException("There is no exchange.");

    public static int ComputeGoldFeeForSale(int price) => Settings.GetSaleGoldFee(Math.Max(price, Settings.MIN_PRICE_FOR_SALE));

    /// <summary>The amount less the discount of the premium service.</summary>
    public static int ComputeGoldFeeForSaleByPremium(int price) =>
        price - (int)Math.Round(Settings.REGISTER_FEE_VIP_PERCENT * 0.01 * price, MidpointRounding.AwayFromZero);

    /// <summary>The gold that is paid at once for a listing.</summary>
    public static int ComputeRegisterFee(int price, bool isDiscounted) =>
        isDiscounted ? ComputeGoldFeeForSaleByPremium(ComputeGoldFeeForSale(price)) : ComputeGoldFeeForSale(price);

    /// <param name="priceWeight">See <see cref="GetPriceWeight"/>.</param>
    public static int ComputeSapphireAddedFeeForSale(int price, double priceWeight) => Share(
        Math.Max(price, Settings.MIN_PRICE_FOR_SALE), Settings.GetSaleAddedSapphireFeePercent(priceWeight),
        MidpointRounding.AwayFromZero);

    /// <summary>The base fee and the castle's tax, rounded as one sum.</summary>
    public static int ComputeSaleFee(int price) =>
        Share(price, Settings.CASTLE_FEE_PERCENT + Settings.BASE_FEE_PERCENT, MidpointRounding.ToEven);

    /// <summary>The castle's part of <see cref="ComputeSaleFee"/>.</summary>
    public static int ComputeCastleFee(int price) => Share(price, Settings.CASTLE_FEE_PERCENT, MidpointRounding.ToEven);

    /// <summary>The asked price of a piece divided by its market price; 1 where there is none.</summary>
    public static double GetPriceWeight(int price, int count, float marketPrice) =>
        marketPrice > 0 ? GetUnitPrice(price, count) / marketPrice : 1;

    public static bool IsBargain(double priceWeight) => priceWeight <= BargainWeight;

    public static double GetUnitPrice(int price, int count) => (double)price / Math.Max(count, 1);

    public static double GetUnitPrice(TExchangeProduct product) => GetUnitPrice(product.price, product.item?.count ?? 1);

    public static long GetTotalFee(TExchangeSettlement sale) => (long)sale.base_fee + sale.castle_fee + sale.added_fee;

    public static long GetNetProceeds(TExchangeSettlement sale) => sale.payment - GetTotalFee(sale);

    /// <summary>Whether an item is of a category and can be used by a job. 0 stands for all.</summary>
    public static bool Matches(ResourceItem item, int category, int subCategory, int job) =>
        (category == 0 || category == (int)item.main) && (subCategory == 0 || subCategory == (int)item.sub)
        && (job == 0 || item.job == 0 || item.job == job);

    /// <summary>All that can be on the exchange, the highest grade first.</summary>
    public static List<ResourceItem> ListTradableItems() =>
    [
        .. ResourceManager.Get().GetItemsByTag(ResourceTag.BAG_ITEM).Where(item => item.visible && item.canTrade)
            .OrderByDescending(ItemRule.GetGrade).ThenBy(item => item.id),
    ];

    // Single precision is part of the rule: 5% of 50 is 2.
    static int Share(int price, int percent, MidpointRounding rounding) => (int)MathF.Round(percent * 0.01f * price, rounding);
}
