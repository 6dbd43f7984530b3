/*
 * Describes how a client looks around the exchange without changing it. Each request names its
 * reply through IRequest, and that reply is the nested Result with a status and the data. The
 * searches narrow step by step: a data_id from ExchangeProductsByCategory fits
 * ExchangeProductsByLevel, its data_id and level fit ExchangeProductsByPrice, and the listings
 * found there carry the two ids that ExchangeProductDetail takes. The remaining requests look up
 * bargains, prices and known kinds of items. All the requests here are IRepeatable, unlike those
 * that sell, buy, cancel or settle.
 */
namespace Orvane.Wire;

/// <summary>A listing on the exchange.</summary>
[ProtoContract]
public sealed class TExchangeProduct : Extensible
{
    [ProtoMember(1)] public long exchange_id { get; set; }
    [ProtoMember(2)] public long player_id { get; set; }
    /// <summary>
    /// An int, so a listing's price ends at 2,147,483,647, while the low_price of the summary
    /// records is a long.
    /// </summary>
    [ProtoMember(3)] public int price { get; set; }
    [ProtoMember(4)] public int amt { get; set; }
    [ProtoMember(5)] public long opening_at { get; set; } // Unix seconds
    [ProtoMember(6)] public long closing_at { get; set; } // Unix seconds
    [ProtoMember(7)] public TItem? item { get; set; }
    [ProtoMember(8)] public int type { get; set; }
}

/// <summary>What is on sale of one kind of item.</summary>
[ProtoContract]
public sealed class TExchangeCategoryProduct : Extensible
{
    /// <summary>
    /// A summary names a kind of item and no listing; it has no exchange_id, so nothing can be
    /// bought from it directly.
    /// </summary>
    [ProtoMember(1)] public int data_id { get; set; }
    [ProtoMember(2)] public long low_price { get; set; }
    [ProtoMember(3)] public int count { get; set; }
}

/// <summary>What is on sale of one kind of item at one level.</summary>
[ProtoContract]
public sealed class TExchangeLevelProduct : Extensible
{
    [ProtoMember(1)] public int data_id { get; set; }
    /// <summary>
    /// Together with data_id this forms the key of an entry, as the same item can appear once for
    /// each level.
    /// </summary>
    [ProtoMember(2)] public int level { get; set; }
    [ProtoMember(3)] public long low_price { get; set; }
    [ProtoMember(4)] public int count { get; set; }
}

/// <summary>An item's prices in one week.</summary>
[ProtoContract]
public sealed class TExchangeChart : Extensible
{
    /// <summary>
    /// The entry holds no date or week number, so its place in the weeks list is all that tells one
    /// week from another.
    /// </summary>
    [ProtoMember(1)] public int data_id { get; set; }
    [ProtoMember(2)] public long low_price { get; set; }
    [ProtoMember(3)] public long high_price { get; set; }
    /// <summary>
    /// A double, as the mean of whole prices may have a fraction: 10 and 11 average 10.5.
    /// </summary>
    [ProtoMember(4)] public double avg_price { get; set; }
}

/// <summary>Asks which kinds of items a category offers.</summary>
[ProtoContract]
public sealed class ExchangeProductsByCategory : Extensible, IRequest<ExchangeProductsByCategory.Result>, IRepeatable
{
    [ProtoMember(1)] public int category { get; set; }
    [ProtoMember(2)] public int category_sub { get; set; }
    [ProtoMember(3)] public int job { get; set; }
    /// <summary>
    /// The reply gives no total and no next position, so the caller has to keep track of where it
    /// is.
    /// </summary>
    [ProtoMember(4)] public long paging { get; set; }
    [ProtoMember(5)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// A 0 is left off the wire. A reply with status 0 and no products is thus an empty body,
        /// which reads back as 0 and an empty list.
        /// </summary>
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TExchangeCategoryProduct> products { get; } = [];
    }
}

/// <summary>Asks at which levels an item is offered.</summary>
[ProtoContract]
public sealed class ExchangeProductsByLevel : Extensible, IRequest<ExchangeProductsByLevel.Result>, IRepeatable
{
    [ProtoMember(1)] public int item_data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TExchangeLevelProduct> products { get; } = [];
    }
}

/// <summary>Asks for the listings of an item at a level.</summary>
[ProtoContract]
public sealed class ExchangeProductsByPrice : Extensible, IRequest<ExchangeProductsByPrice.Result>, IRepeatable
{
    [ProtoMember(1)] public int item_data_id { get; set; }
    [ProtoMember(2)] public int level { get; set; }
    /// <summary>
    /// An int here, but a long in the category and bargain requests, so code shared between them
    /// should hold it as a long.
    /// </summary>
    [ProtoMember(3)] public int paging { get; set; }
    [ProtoMember(4)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TExchangeProduct> products { get; } = [];
    }
}

/// <summary>Asks what is on sale of the given kinds of items.</summary>
[ProtoContract]
public sealed class ExchangeCategoryProducts : Extensible, IRequest<ExchangeCategoryProducts.Result>, IRepeatable
{
    [ProtoMember(1)] public List<int> item_data_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Match entries to the requested ids by data_id and not by position, since the reply has
        /// no marker for an id that it leaves out.
        /// </summary>
        [ProtoMember(2)] public List<TExchangeCategoryProduct> products { get; } = [];
    }
}

/// <summary>Asks for a page of bargains.</summary>
[ProtoContract]
public sealed class ExchangeBargainSaleProducts : Extensible, IRequest<ExchangeBargainSaleProducts.Result>, IRepeatable
{
    [ProtoMember(1)] public int category_main { get; set; }
    [ProtoMember(2)] public int job { get; set; }
    [ProtoMember(3)] public long paging { get; set; }
    [ProtoMember(4)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TExchangeProduct> products { get; } = [];
    }
}

/// <summary>Asks for one listing in full.</summary>
[ProtoContract]
public sealed class ExchangeProductDetail : Extensible, IRequest<ExchangeProductDetail.Result>, IRepeatable
{
    [ProtoMember(1)] public long player_id { get; set; }
    /// <summary>
    /// Sent along with player_id; a TExchangeProduct carries both values, so they can be copied
    /// from a listing already at hand.
    /// </summary>
    [ProtoMember(2)] public long exchange_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Can be null whatever the status says, as the two are separate fields; check it before
        /// use.
        /// </summary>
        [ProtoMember(2)] public TExchangeProduct? product { get; set; }
    }
}

/// <summary>Asks what an item fetches at present.</summary>
[ProtoContract]
public sealed class ExchangeMarketPrice : Extensible, IRequest<ExchangeMarketPrice.Result>, IRepeatable
{
    [ProtoMember(1)] public int item_data_id { get; set; }
    [ProtoMember(2)] public int item_level { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// A float holds whole numbers exactly up to 16,777,216; 16,777,217 already rounds to that.
        /// Use these prices for display or comparison, not for exact sums.
        /// </summary>
        [ProtoMember(2)] public float high_price { get; set; }
        [ProtoMember(3)] public float low_price { get; set; }
        [ProtoMember(4)] public float price { get; set; }
        [ProtoMember(5)] public int epoch_days { get; set; }
    }
}

/// <summary>Asks for an item's prices over four weeks.</summary>
[ProtoContract]
public sealed class ExchangeChart4Weeks : Extensible, IRequest<ExchangeChart4Weeks.Result>, IRepeatable
{
    [ProtoMember(1)] public int item_data_id { get; set; }
    [ProtoMember(2)] public int item_level { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// The four weeks are not enforced by the type: the list holds as many entries as were
        /// sent, possibly none, so check Count before indexing.
        /// </summary>
        [ProtoMember(2)] public List<TExchangeChart> weeks { get; } = [];
    }
}
