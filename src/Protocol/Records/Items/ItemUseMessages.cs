/*
 * Defines the protobuf-net messages for using items, asking for cool-downs and picking hidden
 * rewards. A request names its reply through IRequest, and here that reply is the nested Result,
 * with a status and sometimes the items gained. ShowSelectGachaReward and SelectGachaRewardTimeout
 * declare no reply; they stand around the pick that SelectGachaReward makes. The classes only hold
 * data. The member numbers are the wire contract, so a member can be renamed but not renumbered
 * without breaking the other side. Unless IsRequired is set, a zero or false is left out when
 * writing and reads back as that same default.
 */
namespace Orvane.Wire;

/// <summary>Uses an item, perhaps on a tile.</summary>
[ProtoContract]
public sealed class UseGameItem : Extensible, IRequest<UseGameItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    /// <summary>
    /// Zero is left off the wire, so a use without a tile and a use on tile (0, 0) read back alike
    /// from these two members.
    /// </summary>
    [ProtoMember(2)] public int tilePosX { get; set; }
    [ProtoMember(3)] public int tilePosY { get; set; }
    [ProtoMember(4)] public bool fillWater { get; set; }
    [ProtoMember(5)] public bool unseal { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Drinks a potion.</summary>
[ProtoContract]
public sealed class UsePotionItem : Extensible, IRequest<UsePotionItem.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    /// <summary>
    /// Starts at 0, not 1, so a caller that means one potion has to set it.
    /// </summary>
    [ProtoMember(2)] public int use_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Uses a portal item.</summary>
[ProtoContract]
public sealed class UsePortalItem : Extensible, IRequest<UsePortalItem.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public int use_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Uses an item that raises a stat for good.</summary>
[ProtoContract]
public sealed class UsePermanentStatItem : Extensible, IRequest<UsePermanentStatItem.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public int use_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Opens boxes of random items.</summary>
[ProtoContract]
public sealed class UseGachaItem : Extensible, IRequest<UseGachaItem.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public int use_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// There is no setter, so protobuf-net adds what it reads to this list. Without items on
        /// the wire it stays empty rather than null, and reading into a Result that already holds
        /// items appends to them.
        /// </summary>
        [ProtoMember(2)] public List<TItem> result_items { get; } = [];
    }
}

/// <summary>Opens boxes that hold a set of items.</summary>
[ProtoContract]
public sealed class UseSetItem : Extensible, IRequest<UseSetItem.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public int use_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TItem> result_items { get; } = [];
    }
}

/// <summary>Unpacks bundles.</summary>
[ProtoContract]
public sealed class UseBundleItem : Extensible, IRequest<UseBundleItem.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TItem> items { get; } = [];
        /// <summary>
        /// Kept apart from the request's count, so the reply can report fewer: a count of 10
        /// answered with 7 leaves three bundles packed.
        /// </summary>
        [ProtoMember(3)] public int used_count { get; set; }
    }
}

/// <summary>Reads a teleport scroll.</summary>
[ProtoContract]
public sealed class UseTeleportScrollItem : Extensible, IRequest<UseTeleportScrollItem.Result>
{
    /// <summary>
    /// Names a kind of item, as TItem.data_id does, where the potion and portal requests name one
    /// stack by item_id. It is a long here but an int in TItem, so copying it back needs a cast.
    /// </summary>
    [ProtoMember(1)] public long data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// IsRequired makes the writer send a 0 as well, as the bytes 08 00, so this reply has a
        /// payload even when the status is 0.
        /// </summary>
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Uses an item that shares its cool-down with a group.</summary>
[ProtoContract]
public sealed class GroupCoolTimeItemUse : Extensible, IRequest<GroupCoolTimeItemUse.Result>
{
    [ProtoMember(1, IsRequired = true)] public int item_data_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long item_tid { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Null when the reply brought no cool-down, so check it before reading until_at.
        /// </summary>
        [ProtoMember(2)] public TGroupCoolTime? cool_time { get; set; }
        [ProtoMember(3)] public List<TItem> result_items { get; } = [];
    }
}

/// <summary>Asks for the running cool-downs of item groups.</summary>
[ProtoContract]
public sealed class GroupCoolTimeLoad : Extensible, IRequest<GroupCoolTimeLoad.Result>
{
    /// <summary>
    /// The request has no members that could narrow it to one group, so a caller looks for its
    /// cool_time_id in the list that comes back.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TGroupCoolTime> cool_times { get; } = [];
    }
}

/// <summary>When an item group can be used again.</summary>
[ProtoContract]
public sealed class TGroupCoolTime : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int cool_time_id { get; set; }
    /// <summary>
    /// Compare this with a clock in seconds. TCoolTime.coolUntilAt counts milliseconds, so the same
    /// moment is a thousand times larger there.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long until_at { get; set; } // Unix seconds
}

/// <summary>When a skill can be used again.</summary>
[ProtoContract]
public sealed class TCoolTime : Extensible
{
    [ProtoMember(1)] public float coolTime { get; set; } // seconds
    /// <summary>
    /// The unit differs from coolTime: 1.5 there is 1500 here, so scale before adding. It must be a
    /// long, because an int of milliseconds runs out after about 25 days.
    /// </summary>
    [ProtoMember(2)] public long coolUntilAt { get; set; } // Unix milliseconds
}

/// <summary>Asks for the options on the costume slots.</summary>
[ProtoContract]
public sealed class GetAvatarOptionIDs : Extensible, IRequest<GetAvatarOptionIDs.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// The ids come without a slot number, so keep their order. Inside a list a 0 is written
        /// like any other number, and it still holds its place.
        /// </summary>
        [ProtoMember(2)] public List<int> option_ids { get; } = [];
    }
}

/// <summary>Lets the player pick among hidden rewards.</summary>
[ProtoContract]
public sealed class ShowSelectGachaReward : Extensible
{
    [ProtoMember(1)] public int count { get; set; }
    [ProtoMember(2)] public float time { get; set; }
}

/// <summary>Picks one of the hidden rewards.</summary>
[ProtoContract]
public sealed class SelectGachaReward : Extensible, IRequest<SelectGachaReward.Result>
{
    [ProtoMember(1)] public bool additional { get; set; }
    [ProtoMember(2)] public int slot { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Number 2 is not taken here; a field 2 that arrives is kept by Extensible as unknown
        /// data. SelectGachaRewardTimeout gives this pair of slots the same numbers, 3 and 4.
        /// </summary>
        [ProtoMember(3)] public int selectedSlot { get; set; }
        [ProtoMember(4)] public int additionalSelectedSlot { get; set; }
    }
}

/// <summary>The time to pick is over; the rewards are uncovered.</summary>
[ProtoContract]
public sealed class SelectGachaRewardTimeout : Extensible
{
    [ProtoMember(1)] public List<TItem> items { get; } = [];
    [ProtoMember(2)] public List<TItem> additionalItems { get; } = [];
    [ProtoMember(3)] public int selectedSlot { get; set; }
    [ProtoMember(4)] public int additionalSelectedSlot { get; set; }
}
