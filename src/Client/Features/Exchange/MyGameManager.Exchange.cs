/*
 * Holds the exchange's market prices, listing details and search filters in memory, so that its
 * windows can be reopened without losing them. Prices expire by day when they are read, while
 * details stay until they are overwritten. The filters take the player's job as their default on
 * first read, and a login with another character clears those that depend on it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

// What the player exchange remembers between two openings.
public sealed partial class MyGameManager
{
    readonly Dictionary<(int DataId, int Level), MarketPriceData> marketPrices = [];
    readonly Dictionary<(long PlayerId, long ExchangeId), TExchangeProduct> productDetails = [];
    ItemExchangeSearchInfo? searchInfo;
    int bargainSaleCategory;
    /// <summary>
    /// Below 0 means not chosen yet; 0 is a real choice, "all".
    /// </summary>
    int bargainSaleJob = -1;
    long searcherID;

    int PlayerJob => MyPlayer?.GetJob() ?? Job.NOVICE;

    public void AddCachedMarketPrice(int data_id, int level, MarketPriceData price) => marketPrices[(data_id, level)] = price;

    /// <summary>A price holds for its own day in UTC.</summary>
    public bool TryGetCachedMarketPriceValue(int dataId, int level, [NotNullWhen(true)] out MarketPriceData? price)
    {
        // Whole days since the epoch, rounded down: 36 hours after it is day 1. A price stored
        // just before midnight UTC is therefore stale just after.
        int today = (GameTime.Get().NowUTC - GameTime.UNIX_EPOCH).Days;
        if (marketPrices.TryGetValue((dataId, level), out price) && price.epoch_days == today)
            return true;
        marketPrices.Remove((dataId, level));
        // The lookup may have put a stale price here, and a false result must not hand it out.
        price = null;
        return false;
    }

    public void ClearCachedMarketPrice() => marketPrices.Clear();

    public void AddCachedExchangeProductDetail(long player_id, long exchange_id, TExchangeProduct product) =>
        productDetails[(player_id, exchange_id)] = product;

    public bool TryGetCachedExchangeProductDetail(
        long player_id, long exchange_id, [NotNullWhen(true)] out TExchangeProduct? product) =>
        productDetails.TryGetValue((player_id, exchange_id), out product);

    /// <summary>
    /// The default spans all grades and levels. It is stored on first read, so a later change of
    /// job does not alter it.
    /// </summary>
    public ItemExchangeSearchInfo GetItemExchangeSearchInfo() =>
        searchInfo ??= new ItemExchangeSearchInfo(PlayerJob, 0, Constants.GRADE_COUNT - 1, 0, Constants.MAX_ITEM_UPGRADE_LEVEL);

    /// <returns>Whether the filter is new or has changed.</returns>
    public bool SetItemExchangeSearchInfo(int job, int gradeMin, int gradeMax, int levelMin, int levelMax)
    {
        var before = searchInfo;
        searchInfo = new ItemExchangeSearchInfo(job, gradeMin, gradeMax, levelMin, levelMax);
        return searchInfo != before;
    }

    public int GetItemExchangeBargainSaleSearchCategory() => bargainSaleCategory;

    public void SetItemExchangeBargainSaleSearchCategory(int category) => bargainSaleCategory = category;

    /// <summary>The player's own job until another is chosen.</summary>
    public int GetItemExchangeBargainSaleSearchJob() => bargainSaleJob < 0 ? bargainSaleJob = PlayerJob : bargainSaleJob;

    public void SetItemExchangeBargainSaleSearchJob(int job) => bargainSaleJob = job;

    /// <summary>Another character begins with what its own job can use.</summary>
    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    void ForgetSearchOfAnother()
    {
        // A reconnect logs the same character in again, and its filters are kept.
        if (MyPlayer?.gs_id is not { } playerID || playerID == searcherID)
            return;
        searcherID = playerID;
        // The next read builds the default anew with the new character's job. The category, prices
        // and details do not depend on the job and stay.
        searchInfo = null;
        bargainSaleJob = -1;
    }
}
