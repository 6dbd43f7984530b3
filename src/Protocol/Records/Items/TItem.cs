/*
 * Describes one item as bags, replies and notices carry it, and an item on the ground, which wraps
 * a TItem with a place and a lock time. Many messages embed TItem, so a change to its members
 * reaches them too. Numbers up to 15 cost one key byte and the later ones here two.
 */
namespace Orvane.Wire;

/// <summary>One item or stack of items.</summary>
[ProtoContract]
public sealed class TItem : Extensible
{
    [ProtoMember(1)] public long id { get; set; } // this very item
    [ProtoMember(3)] public int data_id { get; set; } // its kind, in the game data
    [ProtoMember(4)] public int count { get; set; }
    [ProtoMember(5)] public long until_at { get; set; } // Unix seconds
    [ProtoMember(7)] public int level { get; set; }
    [ProtoMember(13)] public bool locked { get; set; }
    [ProtoMember(15)] public int durability { get; set; }
    [ProtoMember(16)] public int durability_max { get; set; }
    /// <summary>
    /// Unsigned because alpha is the top byte: opaque red, 0xFFFF0000, is 4,294,901,760 and would
    /// not fit an int as a positive number.
    /// </summary>
    [ProtoMember(22)] public uint color { get; set; } // 0xAARRGGBB
    [ProtoMember(26)] public bool @sealed { get; set; }
    [ProtoMember(27)] public int seal_available_count { get; set; }
    /// <summary>
    /// An option missing from the wire is null, so test each one before reading its value.
    /// </summary>
    [ProtoMember(28)] public TItemOption? option1 { get; set; }
    [ProtoMember(29)] public TItemOption? option2 { get; set; }
    [ProtoMember(30)] public TItemOption? option3 { get; set; }
    [ProtoMember(31)] public TItemOption? option4 { get; set; }
    [ProtoMember(32)] public TItemOption? special_option { get; set; }
    [ProtoMember(44)] public int up_durability { get; set; }
    [ProtoMember(45)] public int up_durability_max { get; set; }
    [ProtoMember(46)] public int up_guarantee { get; set; }
    [ProtoMember(107)] public long created_at { get; set; }
    [ProtoMember(108)] public bool tradable { get; set; }
    [ProtoMember(109)] public int charging { get; set; }
}

/// <summary>An item on the ground.</summary>
[ProtoContract]
public sealed class TDropItem : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(4)] public float pos_x { get; set; }
    [ProtoMember(5)] public float pos_y { get; set; }
    [ProtoMember(6)] public int type { get; set; } // DropItemType
    [ProtoMember(8)] public long lock_until_at { get; set; } // Unix seconds
    [ProtoMember(9)] public TItem? item { get; set; }
}
