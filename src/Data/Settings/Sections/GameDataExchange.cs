/*
 * Loads the exchange settings into fields and computes from them the fees of a sale, the state of
 * the bargain sale and the notices that announce it. Fees come either from a formula or from
 * sections, which are ranges that carry a value. The bargain-sale questions all go through
 * OpenPeriodAt and OpenPeriodAfter, which walk the periods in the order of the settings. The
 * object keeps no memory between calls, so the caller has to hand back the last notice given.
 * Where nothing matches, fees are 0 and times and notices are -1.
 */
namespace Orvane;

/// <summary>The categories, fees and bargain-sale periods of the item exchange between players.</summary>
public sealed class GameDataExchange(GameData loader)
{
    const string MainCategories = "ItemExchangeMainCategory";
    /// <summary>
    /// Used both to turn a percentage into a factor and to turn hundredths of a percent back into
    /// percent.
    /// </summary>
    const double Percent = 0.01;
    const double HundredthsOfPercent = 10000;
    const int FarthestPercent = 9999;

    public readonly IReadOnlyList<string> ITEM_EXCHANGE_MAIN_CATEGORY_LIST = loader.GetStringArray(MainCategories);
    /// <summary>
    /// Keyed by the trimmed main category; GetItemExchangeSubCategory answers an unknown category
    /// with an empty list.
    /// </summary>
    public readonly IReadOnlyDictionary<string, IReadOnlyList<string>> ITEM_EXCHANGE_CATEGORY_DICT = ReadCategories(loader);
    public readonly IReadOnlyList<RangeIntItem> SALE_SAPPHIRE_ADDED_FEE_SECTIONS =
        loader.GetRangeIntArray("Exchange_Sale_Sapphire_Added_Fee_Section");

    /// <summary>
    /// GetListedGoldFee takes the first of these sections that contains the price. They are
    /// independent of BASE_GOLD_FEE and PLUS_GOLD_FEE_PERCENT, from which GetSaleGoldFee computes,
    /// so a change of fees has to be made in both places.
    /// </summary>
    public readonly IReadOnlyList<RangeIntItem> SALE_GOLD_FEE_SECTIONS =
        loader.GetRangeIntArray("Exchange_Sale_Gold_Fee_Section");

    /// <summary>Times of day as hours × 10000 + minutes × 100 + seconds; a period is open when its value is above 0.</summary>
    public readonly List<RangeIntItem> BARGAIN_SALE_OPEN_TIME_SECTIONS =
        loader.GetRangeIntArray("Exchange_Bargain_Sale_Open_Time_Section");

    public readonly int[] BARGAIN_SALE_OPEN_NOTICE_SECOND = loader.GetIntArray("Exchange_Bargain_Sale_Open_Notice_Second");
    public readonly int BASE_FEE_PERCENT = loader.GetScalar("Exchange_Sale_Base_Fee_Percent", 2);
    public readonly int CASTLE_FEE_PERCENT = loader.GetScalar("Exchange_Sale_Castle_Fee_Percent", 0);
    public readonly int BASE_GOLD_FEE = loader.GetScalar("Exchange_RegisterBaseGoldFee", 5000);
    /// <summary>
    /// With the fallbacks, a price of 1000 adds 150 to the base of 5000, so GetSaleGoldFee returns
    /// 5150.
    /// </summary>
    public readonly int PLUS_GOLD_FEE_PERCENT = loader.GetScalar("Exchange_RegisterPlusGoldFeePercent", 15);
    public readonly int SALES_LIMIT_LEVEL = loader.GetScalar("Exchange_Sales_Limit_Level", 40);
    public readonly int PURCHASE_LIMIT_LEVEL = loader.GetScalar("Exchange_Purchase_Limit_Level", 20);
    public readonly int MIN_PRICE_FOR_SALE = loader.GetScalar("Exchange_Minimum_Price_For_Sale", 10);
    public readonly int MAX_PRICE_FOR_SALE = loader.GetScalar("Exchange_Maximum_Price_For_Sale", 999999999);
    public readonly int[] EXCHANGE_EVENT_TOKEN = loader.GetIntArray("ExchangeEventToken");
    public readonly int EVENT_TOKEN_TRADER_ID =
        loader.GetScalar("ExchangeEventToken_TraderID", Constants.UnitIDs.EVENT_TOKEN_EXCHANGE_NPC);

    /// <summary>Where people of each nation find the trader.</summary>
    public readonly IReadOnlyDictionary<int, int> EVENT_TOKEN_MAP_ID_BY_NATION = new Dictionary<int, int>
    {
        [Constants.Nation.ARDENVALE] =
            loader.GetScalar("ExchangeEventToken_MapID_Ardenvale", Constants.MapIDs.EVENT_TOKEN_EXCHANGE_ARDENVALE),
        [Constants.Nation.BRACKMOOR] =
            loader.GetScalar("ExchangeEventToken_MapID_Brackmoor", Constants.MapIDs.EVENT_TOKEN_EXCHANGE_BRACKMOOR),
    };

    public readonly int CANCEL_MAX = loader.GetScalar("Exchange_CancelMax", 3);
    public readonly int MAX_SALE_ITEM_VIP_PLUS = loader.GetScalar("Exchange_MaxSaleItemVipPlus", 0);
    public readonly int REGISTER_FEE_VIP_PERCENT = loader.GetScalar("Exchange_RegisterFeeVipPercent", 0);
    public readonly int TRADE_FEE_VIP_PERCENT = loader.GetScalar("Exchange_TradeFeeVipPercent", 0);

    public static GameDataExchange? GetInstance() => GameData.TryBuild(table => new GameDataExchange(table));

    public IReadOnlyList<string> GetItemExchangeMainCategory() => ITEM_EXCHANGE_MAIN_CATEGORY_LIST;

    public IReadOnlyList<string> GetItemExchangeSubCategory(string mainCategory) =>
        ITEM_EXCHANGE_CATEGORY_DICT.GetValueOrDefault(mainCategory) ?? [];

    /// <summary>The gold that registering a sale costs.</summary>
    public int GetSaleGoldFee(int price) =>
        BASE_GOLD_FEE + (int)Math.Round(PLUS_GOLD_FEE_PERCENT * Percent * price, MidpointRounding.AwayFromZero);

    /// <summary>The registration fee that a listing shows for its price.</summary>
    public int GetListedGoldFee(int price) => SALE_GOLD_FEE_SECTIONS.FirstOrDefault(range => range.Contains(price))?.value ?? 0;

    /// <summary>The extra fee for asking far from the market price; the weight is asking price ÷ market price.</summary>
    public int GetSaleAddedSapphireFeePercent(double priceWeight)
    {
        // The pattern matches a list with at least one section and also picks out the last one,
        // which the cap below needs.
        if (SALE_SAPPHIRE_ADDED_FEE_SECTIONS is not [.., RangeIntItem last])
            return 0;
        // Rounding to hundredths of a percent removes binary noise before the decimals are cut:
        // 1.15 - 1 is slightly below 0.15 and would end as 14, but becomes 1500 and then 15.
        // Math.Abs makes a weight of 0.85 count like 1.15.
        double distance = Math.Round(Math.Abs(priceWeight - 1) * HundredthsOfPercent, MidpointRounding.AwayFromZero) * Percent;
        // From 9999 percent on, the start of the last section stands in for the distance, so a
        // huge or infinite weight is not cast to int.
        int key = distance >= FarthestPercent ? last.start : (int)distance;
        // Where sections overlap, the later one wins here, unlike in GetListedGoldFee.
        return SALE_SAPPHIRE_ADDED_FEE_SECTIONS.LastOrDefault(range => range.Contains(key))?.value ?? 0;
    }

    public bool IsBargainSaleOptionTime(int hms) => OpenPeriodAt(hms) != null;

    /// <summary>
    /// The end is a time of day in the same notation, not a duration; convert it before
    /// subtracting, since 130000 - 125959 is 4041 although only one second lies between.
    /// </summary>
    public int GetBargainSaleOptionEndTime(int hms) => OpenPeriodAt(hms)?.end ?? -1;

    /// <summary>The next opening after <paramref name="hms"/>, else tomorrow's first, else -1.</summary>
    public int GetNextBargainSaleOptionStartTime(int hms) => (OpenPeriodAfter(hms) ?? OpenPeriodAfter(int.MinValue))?.start ?? -1;

    public int GetExchangeEventTokenCount() => EXCHANGE_EVENT_TOKEN.Length;

    public int GetExchangeEventToken(int index) => EXCHANGE_EVENT_TOKEN.GetSafe(index, -1);

    /// <summary>The notice that has fallen due since the one at <paramref name="lastSecond"/> was given, or -1.</summary>
    public int GetExchangeBargainSaleNoticeSecond(int remainSecond, int lastSecond)
    {
        // With notices 300, 60 and 10, 58 seconds left and 300 given last, the result is 60; asked
        // again with 60 as the last, it is -1 until 10 seconds remain. For the first notice,
        // lastSecond has to exceed the largest entry.
        foreach (int second in BARGAIN_SALE_OPEN_NOTICE_SECOND)
        {
            if (remainSecond <= second && second < lastSecond)
                return second;
        }
        return -1;
    }

    public bool HasExchangeBargainSaleNoticeSecond() => BARGAIN_SALE_OPEN_NOTICE_SECOND.Length > 0;

    // The game scene asks these two every second, hence loops that leave no garbage.
    RangeIntItem? OpenPeriodAt(int hms)
    {
        // The field is typed as List so that foreach uses its struct enumerator; through an
        // interface the enumerator would be boxed.
        foreach (var period in BARGAIN_SALE_OPEN_TIME_SECTIONS)
        {
            // The first period that contains the time decides, so a closed one hides an open one
            // listed after it.
            if (period.Contains(hms))
                return period.value > 0 ? period : null;
        }
        return null;
    }

    RangeIntItem? OpenPeriodAfter(int hms)
    {
        foreach (var period in BARGAIN_SALE_OPEN_TIME_SECTIONS)
        {
            // The first hit is the nearest opening only if the settings list the periods by start
            // time. GetNextBargainSaleOptionStartTime passes int.MinValue to start over: with
            // openings at 120000 and 200000, 140000 leads to 200000 and 220000 to 120000.
            if (period.value > 0 && period.start > hms)
                return period;
        }
        return null;
    }

    static Dictionary<string, IReadOnlyList<string>> ReadCategories(GameData table)
    {
        Dictionary<string, IReadOnlyList<string>> categories = [];
        // Two steps lead to the subcategories: the SubType item of a main category names another
        // setting, and that setting holds the list.
        foreach (var main in table.Texts(MainCategories))
            main.AddOnce(categories, main.Trimmed, table.GetStringArray(table.Item(main.Trimmed, "SubType").Trimmed));
        return categories;
    }
}
