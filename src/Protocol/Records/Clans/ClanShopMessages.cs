/*
 * Carries the messages for the clan's economy: donations, buffs and the clan shop. A donation
 * answers with the new totals, whereas the buff and shop purchases answer with a status alone, so
 * a caller has to fetch changed data by another request, such as GetMyClanShopInfo for the
 * purchase counts of limited products.
 */
namespace Orvane.Wire;

/// <summary>How often a limited clan product was bought.</summary>
[ProtoContract]
public sealed class TClanShopLimitProduct : Extensible
{
    [ProtoMember(1)] public long product_id { get; set; }
    [ProtoMember(2)] public int buy_count { get; set; }
    [ProtoMember(3)] public int buylimit_count { get; set; }
    /// <summary>
    /// Seconds, unlike the millisecond times in the storage messages, so multiply by 1000 before
    /// comparing the two.
    /// </summary>
    [ProtoMember(4)] public long limited_at { get; set; } // Unix seconds
}

/// <summary>Donates gold or a seal to the clan.</summary>
[ProtoContract]
public sealed class ClanDonate : Extensible, IRequest<ClanDonate.Result>
{
    /// <summary>
    /// Seal is 0 and therefore left off the wire: a donation of 3 seals sends only count = 3, and
    /// the reader takes the missing type as 0. A request whose type was never set is thus a seal
    /// donation.
    /// </summary>
    [ProtoMember(1)] public int type { get; set; } // 0 seal, 1 gold
    [ProtoMember(2)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TClan? clan { get; set; }
        /// <summary>
        /// This and the next three members have the same names and types as those in TClanPrivate,
        /// so a caller can bring its held counters up to date from them.
        /// </summary>
        [ProtoMember(4)] public int donatedClanSealCount { get; set; }
        [ProtoMember(5)] public int donatedCoinCount { get; set; }
        [ProtoMember(6)] public int clanSealResetCount { get; set; }
        [ProtoMember(7)] public int coinResetCount { get; set; }
        [ProtoMember(8)] public int resultClanCoin { get; set; }
        [ProtoMember(9)] public int resultClanCapital { get; set; }
        [ProtoMember(10)] public int resultWeekScore { get; set; }
        [ProtoMember(11)] public List<TItem> resultOtherRewards { get; } = [];
    }
}

/// <summary>Asks for more donations today.</summary>
[ProtoContract]
public sealed class ClanDonationReset : Extensible, IRequest<ClanDonationReset.Result>
{
    [ProtoMember(1)] public int type { get; set; } // 0 seal, 1 gold

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// The same two counters have the numbers 6 and 7 in ClanDonate.Result and 5 and 6 in
        /// TClanPrivate. The numbers hold per message, so do not align them.
        /// </summary>
        [ProtoMember(3)] public int clanSealResetCount { get; set; }
        [ProtoMember(4)] public int coinResetCount { get; set; }
    }
}

/// <summary>Starts a clan buff.</summary>
[ProtoContract]
public sealed class ClanBuyBuff : Extensible, IRequest<ClanBuyBuff.Result>
{
    /// <summary>
    /// Written even when it is 0, so the receiver finds the field in the payload whatever product
    /// is chosen.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int clan_product_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Raises a clan buff's level.</summary>
[ProtoContract]
public sealed class ClanUpgradeBuff : Extensible, IRequest<ClanUpgradeBuff.Result>
{
    [ProtoMember(1, IsRequired = true)] public int clan_product_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Stocks the clan shop with a product.</summary>
[ProtoContract]
public sealed class ClanActivateShopItem : Extensible, IRequest<ClanActivateShopItem.Result>
{
    [ProtoMember(1, IsRequired = true)] public int shop_data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Buys from the clan shop.</summary>
[ProtoContract]
public sealed class ClanBuyShopItem : Extensible, IRequest<ClanBuyShopItem.Result>
{
    [ProtoMember(1, IsRequired = true)] public int shop_data_id { get; set; }
    /// <summary>
    /// Required like the product id, so a count of 0 does reach the other end as an explicit 0 and
    /// is not dropped.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public int buy_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Asks how often the limited clan products were bought.</summary>
[ProtoContract]
public sealed class GetMyClanShopInfo : Extensible, IRequest<GetMyClanShopInfo.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Empty both when no product is listed and when the field is missing, so look at status
        /// first to tell a failure from an empty answer.
        /// </summary>
        [ProtoMember(2)] public List<TClanShopLimitProduct> limit_products { get; } = [];
    }
}
