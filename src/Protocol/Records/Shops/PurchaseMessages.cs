/*
 * Carries purchases from the shop, from NPCs and of resets, each as a request with a nested
 * Result. None of these requests is IRepeatable, in contrast to the messages that merely list
 * offers. Several replies hold nothing but a status, so what was bought has to be learned from
 * other messages; BuyShopProduct, BuyCashItem and BuyRandombox return more. Some messages leave
 * gaps in their numbers, and these should stay free unless both ends agree on a new use.
 */
namespace Orvane.Wire;

/// <summary>Buys a product of the shop.</summary>
[ProtoContract]
public sealed class BuyShopProduct : Extensible, IRequest<BuyShopProduct.Result>
{
    [ProtoMember(1)] public long product_id { get; set; }
    /// <summary>
    /// Numbers 2 and 3 are skipped before this one. A receiver of 0 is not written, so it cannot be
    /// told from a receiver that was left unset.
    /// </summary>
    [ProtoMember(4)] public long receiver_id { get; set; }
    [ProtoMember(5)] public int buy_count { get; set; }
    [ProtoMember(6)] public bool show_alert { get; set; }
    [ProtoMember(7)] public bool update_with_cash_item { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TBuyShopResultItem> result_items { get; } = [];
        /// <summary>
        /// Null when no receipt was sent, so a caller that updates its stored receipts must check
        /// first.
        /// </summary>
        [ProtoMember(3)] public TShopProductReceipt? receipt { get; set; }
    }
}

/// <summary>An item that a purchase gave.</summary>
[ProtoContract]
public sealed class TBuyShopResultItem : Extensible
{
    /// <summary>
    /// Names the kind of item and not a particular one, so it suits a result display but cannot
    /// point to an entry in the bag.
    /// </summary>
    [ProtoMember(1)] public int data_id { get; set; }
    [ProtoMember(2)] public int count { get; set; }
}

/// <summary>How often the player bought a limited product.</summary>
[ProtoContract]
public sealed class TShopProductReceipt : Extensible
{
    [ProtoMember(1)] public long product_id { get; set; }
    [ProtoMember(2)] public int buy_count { get; set; }
    [ProtoMember(3)] public int buylimit_count { get; set; }
    /// <summary>
    /// Seconds, unlike the until_at of the timed offer list, which is in milliseconds.
    /// </summary>
    [ProtoMember(4)] public long limited_at { get; set; } // Unix seconds
}

/// <summary>Buys a cash item; its reply also answers clan name and party advertisement purchases.</summary>
[ProtoContract]
public sealed class BuyCashItem : Extensible, IRequest<BuyCashItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    [ProtoMember(3)] public long receiverID { get; set; }
    [ProtoMember(4)] public bool showAlert { get; set; }
    [ProtoMember(5)] public bool updateWithCashItem { get; set; }

    /// <summary>
    /// The reply has no member that tells which kind of purchase it answers, so the caller must
    /// remember what it sent before reading the other fields.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TPlayer? player { get; set; }
        [ProtoMember(4)] public long itemID { get; set; }
        /// <summary>
        /// Meaningful just in that one case; 90,000 then means a wait of 90 seconds. Do not read it
        /// as a time or an amount after other replies.
        /// </summary>
        [ProtoMember(5)] public long param1 { get; set; } // milliseconds to wait, when an advertisement is refused
        /// <summary>
        /// A list in spite of its singular name, and a property in spite of its verb; it is empty
        /// when no ids were sent.
        /// </summary>
        [ProtoMember(6)] public List<long> getItemID { get; } = [];
    }
}

/// <summary>Buys a timed offer.</summary>
[ProtoContract]
public sealed class BuyTimeShopProduct : Extensible, IRequest<BuyTimeShopProduct.Result>
{
    /// <summary>
    /// Corresponds to TShopItem.item_id, not to its data_id.
    /// </summary>
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public int buy_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Buys from an NPC.</summary>
[ProtoContract]
public sealed class BuyNPCShopItem : Extensible, IRequest<BuyNPCShopItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    [ProtoMember(2)] public int count { get; set; }
    /// <summary>
    /// Has to be set to -1 on purpose. Left alone it is 0, which is not written and reads back as
    /// slot 0, not as any slot.
    /// </summary>
    [ProtoMember(3)] public int bagSlotID { get; set; } // -1 for any
    [ProtoMember(4)] public int npcDataID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Buys a lost item back.</summary>
[ProtoContract]
public sealed class BuyLostItem : Extensible, IRequest<BuyLostItem.Result>
{
    [ProtoMember(1)] public int bagID { get; set; }
    [ProtoMember(2)] public long itemID { get; set; }
    /// <summary>
    /// The default of 0 is neither of the two, so the caller must choose one.
    /// </summary>
    [ProtoMember(3)] public int method { get; set; } // 1 gold, 2 rubies

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Pays to reset a stat.</summary>
[ProtoContract]
public sealed class BuyResetStats : Extensible, IRequest<BuyResetStats.Result>
{
    [ProtoMember(1)] public int statID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Pays to reset the weapon stats.</summary>
[ProtoContract]
public sealed class BuyResetWeaponStats : Extensible, IRequest<BuyResetWeaponStats.Result>
{
    /// <summary>
    /// The request has no members, as there is no single stat to name, unlike BuyResetStats with
    /// its statID.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Buys a random box; has no message type.</summary>
[ProtoContract]
public sealed class BuyRandombox : Extensible, IRequest<BuyRandombox.Result>
{
    [ProtoMember(1)] public bool isFree { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Stays an empty string and not null when the field is absent, so test the length to see
        /// whether a name came.
        /// </summary>
        [ProtoMember(3), DefaultValue("")] public string itemName { get; set; } = "";
    }
}

/// <summary>Buys a spirit offer; has no message type.</summary>
[ProtoContract]
public sealed class BuySpiritOffer : Extensible, IRequest<BuySpiritOffer.Result>
{
    /// <summary>
    /// Picks the offer by the kind of item, with an int, where a timed offer is bought by a long
    /// item_id.
    /// </summary>
    [ProtoMember(1)] public int itemDataID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
