namespace Orvane.Wire;

/// <summary>Asks for the contents of a bag.</summary>
[ProtoContract]
public sealed class GetBag : Extensible, IRequest<GetBag.Result>, IRepeatable
{
    [ProtoMember(1)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TPlayerGameBag? bag { get; set; }
    }
}

/// <summary>Moves an item into storage.</summary>
[ProtoContract]
public sealed class PutStorageItem : Extensible, IRequest<PutStorageItem.Result>
{
    [ProtoMember(1)] public int bag_id { get; set; }
    [ProtoMember(2)] public long titem_id { get; set; }
    [ProtoMember(3)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Moves an item out of storage.</summary>
[ProtoContract]
public sealed class TakeStorageItem : Extensible, IRequest<TakeStorageItem.Result>
{
    [ProtoMember(1)] public int bag_id { get; set; }
    [ProtoMember(2)] public long titem_id { get; set; }
    [ProtoMember(3)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks what can be bought back from an NPC.</summary>
[ProtoContract]
public sealed class GetLostItems : Extensible, IRequest<GetLostItems.Result>, IRepeatable
{
    [ProtoMember(1)] public int bagID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TRefundItem> items { get; } = [];
    }
}

/// <summary>Guards an item against being sold or destroyed, or lifts the guard.</summary>
[ProtoContract]
public sealed class LockItem : Extensible, IRequest<LockItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    [ProtoMember(2)] public bool locked { get; set; }
    [ProtoMember(3)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Seals or unseals an item.</summary>
[ProtoContract]
public sealed class SetSealItem : Extensible, IRequest<SetSealItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    [ProtoMember(2)] public bool isSeal { get; set; }
    [ProtoMember(3)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>An item in a bag changed.</summary>
[ProtoContract]
public sealed class UpdateBagItem : Extensible
{
    [ProtoMember(1)] public TItem? item { get; set; }
    [ProtoMember(2)] public int bag_id { get; set; }
}

/// <summary>The player received an item.</summary>
[ProtoContract]
public sealed class GotBagItem : Extensible
{
    [ProtoMember(1)] public TItem? item { get; set; }
    [ProtoMember(2)] public int bag_id { get; set; }
}

/// <summary>A cash item changed.</summary>
[ProtoContract]
public sealed class UpdateCashItem : Extensible
{
    [ProtoMember(1)] public TItem? item { get; set; }
}

/// <summary>Reaches for an item on the ground.</summary>
[ProtoContract]
public sealed class RequestGetDropItem : Extensible, IRequest<GotDropItem>
{
    [ProtoMember(1)] public long dropItemID { get; set; }
}

/// <summary>How reaching for an item on the ground ended.</summary>
[ProtoContract]
public sealed class GotDropItem : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(2)] public TDropItem? dropItem { get; set; }
}

/// <summary>The player picked up coins at a point.</summary>
[ProtoContract]
public sealed class GotCoin : Extensible
{
    [ProtoMember(1)] public float posX { get; set; }
    [ProtoMember(2)] public float posY { get; set; }
}

/// <summary>The player found an item.</summary>
[ProtoContract]
public sealed class FoundItem : Extensible
{
    [ProtoMember(1)] public TItem? item { get; set; }
    [ProtoMember(2)] public int craftSlotForRetry { get; set; }
}
