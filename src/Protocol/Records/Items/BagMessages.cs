/*
 * Moves items in and out of bags and reports drops on the ground. Requests name an item by id, and
 * most add the bag it lies in; their replies hold little more than a status. BagUpdated,
 * DropItemAdded and DropItemRemoved have no reply type and just report a change.
 */
namespace Orvane.Wire;

/// <summary>A bag's size changed.</summary>
[ProtoContract]
public sealed class BagUpdated : Extensible
{
    [ProtoMember(1)] public int bag_id { get; set; }
    [ProtoMember(2)] public int level { get; set; }
    /// <summary>
    /// The resulting size, not the number of slots gained: a bag that grows from 20 to 30 sends 30.
    /// </summary>
    [ProtoMember(3)] public int capacity { get; set; }
}

/// <summary>Puts on items from a bag.</summary>
[ProtoContract]
public sealed class EquipGameItem : Extensible, IRequest<EquipGameItem.Result>
{
    [ProtoMember(1)] public int bag_id { get; set; }
    /// <summary>
    /// One bag_id covers the whole list, so items from two bags need two requests.
    /// </summary>
    [ProtoMember(2)] public List<long> item_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Throws an item on the ground.</summary>
[ProtoContract]
public sealed class DropBagItem : Extensible, IRequest<DropBagItem.Result>
{
    [ProtoMember(1)] public long titem_id { get; set; }
    [ProtoMember(2)] public int count { get; set; }
    [ProtoMember(3)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Destroys some or all of a stack.</summary>
[ProtoContract]
public sealed class DestroyBagItem : Extensible, IRequest<DestroyBagItem.Result>
{
    [ProtoMember(1)] public long titem_id { get; set; }
    /// <summary>
    /// How many of the stack to destroy. Zero is not written and can't be told from a count left
    /// unset.
    /// </summary>
    [ProtoMember(2)] public int count { get; set; }
    [ProtoMember(3)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Repeats the request's fields under other numbers: titem_id is 1 in the request but 3
        /// here, and count and bag_id move from 2 and 3 to 4 and 5. The two bodies can't be decoded
        /// as each other.
        /// </summary>
        [ProtoMember(3)] public long titem_id { get; set; }
        [ProtoMember(4)] public int count { get; set; }
        [ProtoMember(5)] public int bag_id { get; set; }
    }
}

/// <summary>Removes an expired item from a bag.</summary>
[ProtoContract]
public sealed class DeleteOutdatedBagItem : Extensible, IRequest<DeleteOutdatedBagItem.Result>
{
    /// <summary>
    /// Always written, while bag_id is dropped when it is 0; a missing bag_id therefore means bag
    /// 0.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long item_id { get; set; }
    [ProtoMember(2)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Removes an expired cash item.</summary>
[ProtoContract]
public sealed class DeleteOutdatedPlayerItem : Extensible, IRequest<DeleteOutdatedPlayerItem.Result>
{
    /// <summary>
    /// No bag id goes with it, unlike in DeleteOutdatedBagItem, as a cash item is named by its id
    /// alone.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long item_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks to have an item's grade appraised.</summary>
[ProtoContract]
public sealed class CheckItemGrade : Extensible, IRequest<CheckItemGrade.Result>, IRepeatable
{
    [ProtoMember(1)] public long itemID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// The appraised grade is not in this reply, so a caller can't read it from here.
        /// </summary>
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Identifies an unknown enchant scroll.</summary>
[ProtoContract]
public sealed class DecodeUnknownScroll : Extensible, IRequest<DecodeUnknownScroll.Result>
{
    [ProtoMember(1)] public long titem_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>An item fell to the ground.</summary>
[ProtoContract]
public sealed class DropItemAdded : Extensible
{
    /// <summary>
    /// Null when absent; erupt can still be read then, so test this first.
    /// </summary>
    [ProtoMember(1)] public TDropItem? dropItem { get; set; }
    [ProtoMember(2)] public bool erupt { get; set; }
}

/// <summary>An item on the ground is gone.</summary>
[ProtoContract]
public sealed class DropItemRemoved : Extensible
{
    [ProtoMember(1)] public long drop_item_id { get; set; }
    /// <summary>
    /// Sent beside the item's own id; 0 is not written and reads back as 0.
    /// </summary>
    [ProtoMember(2)] public long owner_unit_id { get; set; }
}
