/*
 * Carries the player's own dealings on the exchange, from offering an item to collecting what came
 * of it. ExchangeSell puts up a listing, and ExchangePurchase or ExchangeCancel refers to one by
 * its exchange_id. An ended listing shows up as a TExchangeSettlement in the reply to
 * ExchangeSettlements, and its settlement_id then goes into ExchangeSettle to collect the money or
 * item. The requests that list or total things are IRepeatable; those that sell, buy, withdraw,
 * settle or trade tokens are not, so keep that split when adding one.
 */
namespace Orvane.Wire;

/// <summary>Puts an item up for sale.</summary>
[ProtoContract]
public sealed class ExchangeSell : Extensible, IRequest<ExchangeSell.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    /// <summary>
    /// Sent beside item_id: the long names one item, this int its kind.
    /// </summary>
    [ProtoMember(2)] public int item_data_id { get; set; }
    [ProtoMember(3)] public int amt { get; set; }
    [ProtoMember(4)] public int price { get; set; }
    [ProtoMember(5)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public double price_volatility { get; set; }
    }
}

/// <summary>Buys a listing.</summary>
[ProtoContract]
public sealed class ExchangePurchase : Extensible, IRequest<ExchangePurchase.Result>
{
    /// <summary>
    /// This and exchange_id have the same names and types as in TExchangeProduct, so both can be
    /// taken from the listing being bought.
    /// </summary>
    [ProtoMember(1)] public long player_id { get; set; }
    [ProtoMember(2)] public long exchange_id { get; set; }
    [ProtoMember(3)] public long item_id { get; set; }
    [ProtoMember(4)] public int amt { get; set; }
    [ProtoMember(5)] public int product_type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public long transaction_id { get; set; }
    }
}

/// <summary>Withdraws one of the player's listings.</summary>
[ProtoContract]
public sealed class ExchangeCancel : Extensible, IRequest<ExchangeCancel.Result>
{
    [ProtoMember(1)] public long exchange_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// The reply does not hold the withdrawn item. That waits as a settlement of type 4, which
        /// has a transaction_id too, until ExchangeSettle collects it.
        /// </summary>
        [ProtoMember(2)] public long transaction_id { get; set; }
    }
}

/// <summary>Asks for the player's listings.</summary>
[ProtoContract]
public sealed class ExchangeMySaleProducts : Extensible, IRequest<ExchangeMySaleProducts.Result>, IRepeatable
{
    [ProtoMember(1)] public long paging { get; set; }
    [ProtoMember(2)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TExchangeProduct> sale_products { get; } = [];
    }
}

/// <summary>Asks for the player's totals on the exchange.</summary>
[ProtoContract]
public sealed class ExchangeMyProperty : Extensible, IRequest<ExchangeMyProperty.Result>, IRepeatable
{
    /// <summary>
    /// The request has no members and so an empty body; the player is not named in it and must be
    /// known from elsewhere, such as the connection.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TExchangeProperty? prop { get; set; }
    }
}

/// <summary>The player's totals on the exchange.</summary>
[ProtoContract]
public sealed class TExchangeProperty : Extensible
{
    [ProtoMember(1)] public int selling_count { get; set; }
    [ProtoMember(2)] public int sellable_count { get; set; }
    /// <summary>
    /// A long, as a total outgrows the int payment of a single trade: two sales of 1,500,000,000
    /// make 3,000,000,000, above the int limit of 2,147,483,647.
    /// </summary>
    [ProtoMember(3)] public long sale_payment { get; set; }
    [ProtoMember(4)] public int sale_count { get; set; }
    [ProtoMember(5)] public long purchase_payment { get; set; }
    /// <summary>
    /// The spelling matters to C# callers alone; on the wire this is number 6.
    /// </summary>
    [ProtoMember(6)] public int purchasee_count { get; set; }
    [ProtoMember(7)] public int cancel_count { get; set; }
    [ProtoMember(8)] public int expired_count { get; set; }
}

/// <summary>Asks for a page of the player's past trades.</summary>
[ProtoContract]
public sealed class ExchangeMyHistory : Extensible, IRequest<ExchangeMyHistory.Result>, IRepeatable
{
    [ProtoMember(1)] public long paging { get; set; }
    [ProtoMember(2)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TExchangeHistory> histories { get; } = [];
    }
}

/// <summary>A past trade.</summary>
[ProtoContract]
public sealed class TExchangeHistory : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public long player_id { get; set; }
    [ProtoMember(3)] public int type { get; set; }
    /// <summary>
    /// Widen to long before adding up several entries, or the sum can overflow.
    /// </summary>
    [ProtoMember(4)] public int payment { get; set; }
    [ProtoMember(5)] public TItem? item { get; set; }
    [ProtoMember(6)] public long created_at { get; set; } // Unix seconds
}

/// <summary>Asks for the ended listings that wait to be collected.</summary>
[ProtoContract]
public sealed class ExchangeSettlements : Extensible, IRequest<ExchangeSettlements.Result>, IRepeatable
{
    [ProtoMember(1)] public long paging { get; set; }
    [ProtoMember(2)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TExchangeSettlement> settlements { get; } = [];
    }
}

/// <summary>An ended listing whose money or item waits to be collected.</summary>
[ProtoContract]
public sealed class TExchangeSettlement : Extensible
{
    [ProtoMember(1)] public long settlement_id { get; set; }
    [ProtoMember(2)] public long player_id { get; set; }
    /// <summary>
    /// The values are not consecutive, so handle them by case and not as an index, and leave a
    /// branch for others.
    /// </summary>
    [ProtoMember(3)] public int type { get; set; } // 1 expired, 2 sold, 4 withdrawn
    [ProtoMember(4)] public int state { get; set; }
    [ProtoMember(5)] public long transaction_id { get; set; }
    [ProtoMember(6)] public int payment { get; set; }
    /// <summary>
    /// The three fees arrive apart and no total is sent; 50, 20 and 5 have to be added by the
    /// reader to show 75.
    /// </summary>
    [ProtoMember(7)] public int base_fee { get; set; }
    [ProtoMember(8)] public int castle_fee { get; set; }
    [ProtoMember(9)] public int added_fee { get; set; }
    /// <summary>
    /// Null when no item was sent, so a reader that shows settlements must cope with one that has
    /// none.
    /// </summary>
    [ProtoMember(10)] public TItem? item { get; set; }
    [ProtoMember(11)] public long updated_at { get; set; }
    [ProtoMember(12)] public long created_at { get; set; }
}

/// <summary>Collects the money or items of ended listings.</summary>
[ProtoContract]
public sealed class ExchangeSettle : Extensible, IRequest<ExchangeSettle.Result>
{
    /// <summary>
    /// Takes settlement_id values from TExchangeSettlement, not exchange or transaction ids, which
    /// are longs as well and would compile just the same.
    /// </summary>
    [ProtoMember(1)] public List<long> settlement_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Compare this with the ids that were asked for instead of going by the status alone: if 3
        /// were sent and 2 come back, one is not confirmed as collected.
        /// </summary>
        [ProtoMember(2)] public List<long> result_settlement_ids { get; } = [];
    }
}

/// <summary>Trades event tokens for their reward.</summary>
[ProtoContract]
public sealed class ExchangeEventToken : Extensible, IRequest<ExchangeEventToken.Result>
{
    [ProtoMember(1)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// IsRequired makes the serializer write even a 0, so this reply has two bytes, the key and
        /// the value, where the other replies here would leave the status out.
        /// </summary>
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}
