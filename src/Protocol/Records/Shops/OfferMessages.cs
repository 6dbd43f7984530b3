/*
 * Covers the shop's changing offers, sales to an NPC, premium services and a few claims. Most
 * messages are a request with a nested Result, but OpenPremiumShop and PremiumServiceUpdated have
 * no reply type and just report that something happened. Premium services come as a whole list
 * from PremiumServiceLoad and singly, as the same TPremiumService record, from
 * PremiumServiceUpdated. Time units and field numbers differ between messages, so check them
 * member by member before copying a pattern.
 */
namespace Orvane.Wire;

/// <summary>Asks for the timed offers.</summary>
[ProtoContract]
public sealed class GetTimeShopProductList : Extensible, IRequest<GetTimeShopProductList.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public List<TShopItem> items { get; } = [];
        /// <summary>
        /// Milliseconds, while the times of exchange listings are in seconds: 1,700,000,000,000
        /// here is the same moment as 1,700,000,000 there. Divide by 1,000 before comparing them.
        /// </summary>
        [ProtoMember(2)] public long until_at { get; set; } // Unix milliseconds
        /// <summary>
        /// The status has number 3 here, as 1 is taken by the items. Code that goes through
        /// IHasStatus does not notice, but raw bytes cannot be searched for a status under number
        /// 1.
        /// </summary>
        [ProtoMember(3)] public int status { get; set; }
    }
}

/// <summary>An offer of the shop.</summary>
[ProtoContract]
public sealed class TShopItem : Extensible
{
    [ProtoMember(1)] public long data_id { get; set; }
    [ProtoMember(2)] public int count { get; set; }
    [ProtoMember(3)] public long start_at { get; set; }
    [ProtoMember(4)] public long until_at { get; set; }
    /// <summary>
    /// BuyTimeShopProduct has an item_id of the same type, whereas data_id is a separate number; do
    /// not swap the two.
    /// </summary>
    [ProtoMember(5)] public long item_id { get; set; }
    [ProtoMember(6)] public int buy_count { get; set; }
    [ProtoMember(7)] public long price { get; set; }
    [ProtoMember(8)] public int cashPrice { get; set; }
}

/// <summary>Asks for a new set of timed offers.</summary>
[ProtoContract]
public sealed class ResetTimeShopProductList : Extensible, IRequest<ResetTimeShopProductList.Result>
{
    /// <summary>
    /// Brings no offers, so the new set has to be fetched separately, for instance with
    /// GetTimeShopProductList.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Sells to an NPC.</summary>
[ProtoContract]
public sealed class SellNPCShopItem : Extensible, IRequest<SellNPCShopItem.Result>
{
    [ProtoMember(1)] public long bagItemID { get; set; }
    [ProtoMember(2)] public int count { get; set; }
    /// <summary>
    /// The message has room for a single item, through bagItemID and count, and for several,
    /// through this list. Nothing in the record stops a sender from filling both.
    /// </summary>
    [ProtoMember(3)] public List<TItem> bagItems { get; } = [];
    [ProtoMember(4)] public int npcDataID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks how often the player bought each limited product.</summary>
[ProtoContract]
public sealed class ShopProductReceipts : Extensible, IRequest<ShopProductReceipts.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// BuyShopProduct returns the same kind of record for one product, so a stored list can be
        /// brought up to date by product_id.
        /// </summary>
        [ProtoMember(2)] public List<TShopProductReceipt> receipts { get; } = [];
    }
}

/// <summary>The player opened the premium shop.</summary>
[ProtoContract]
public sealed class OpenPremiumShop : Extensible;

/// <summary>Asks for the player's premium services.</summary>
[ProtoContract]
public sealed class PremiumServiceLoad : Extensible, IRequest<PremiumServiceLoad.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TPremiumService> services { get; } = [];
    }
}

/// <summary>A premium service and its term.</summary>
[ProtoContract]
public sealed class TPremiumService : Extensible
{
    /// <summary>
    /// With IsRequired on all four members, zeros are written too, and a blank record takes 8 bytes
    /// instead of none. protobuf-net does not reject a message that lacks them when reading.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int service_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long serviced_at { get; set; }
    [ProtoMember(3, IsRequired = true)] public long until_at { get; set; }
    [ProtoMember(4, IsRequired = true)] public long created_at { get; set; }
}

/// <summary>One premium service changed.</summary>
[ProtoContract]
public sealed class PremiumServiceUpdated : Extensible
{
    /// <summary>
    /// Null if nothing was sent. Use service_id to find the matching entry among the services
    /// already loaded.
    /// </summary>
    [ProtoMember(1)] public TPremiumService? services { get; set; } // one, despite the name
}

/// <summary>Asks for the spirit offers; has no message type.</summary>
[ProtoContract]
public sealed class GetSpiritOffers : Extensible, IRequest<GetSpiritOffers.Result>, IRepeatable
{
    [ProtoMember(1)] public bool buyReset { get; set; }
    /// <summary>
    /// With both flags false neither is written, and the request is an empty body.
    /// </summary>
    [ProtoMember(2)] public bool reset { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public long resetAt { get; set; }
        /// <summary>
        /// Holds TItem and not TShopItem, so code written for the timed offers cannot take these
        /// entries as they are.
        /// </summary>
        [ProtoMember(4)] public List<TItem> items { get; } = [];
    }
}

/// <summary>Claims the gold earned by rating.</summary>
[ProtoContract]
public sealed class GetRatingGoldDeposit : Extensible, IRequest<GetRatingGoldDeposit.Result>, IRepeatable
{
    [ProtoMember(1)] public int type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks for the rewards of cross promotions.</summary>
[ProtoContract]
public sealed class GetRequestCrossPromotionEvents : Extensible, IRequest<GetRequestCrossPromotionEvents.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
