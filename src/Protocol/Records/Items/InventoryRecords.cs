namespace Orvane.Wire;

/// <summary>The equipment worn; an empty slot is null.</summary>
[ProtoContract]
public sealed class TEquipSlots : Extensible
{
    [ProtoMember(1)] public TItem? hat { get; set; }
    [ProtoMember(2)] public TItem? weapon { get; set; }
    [ProtoMember(3)] public TItem? shield { get; set; }
    [ProtoMember(4)] public TItem? shirt { get; set; }
    [ProtoMember(5)] public TItem? shoes { get; set; }
    [ProtoMember(6)] public TItem? necklace { get; set; }
    [ProtoMember(7)] public TItem? face_decoration { get; set; }
    [ProtoMember(8)] public TItem? cape { get; set; }
    [ProtoMember(9)] public TItem? ring1 { get; set; }
    [ProtoMember(10)] public TItem? ring2 { get; set; }
    [ProtoMember(11)] public TItem? couple_ring { get; set; }
    [ProtoMember(12)] public TItem? sub1 { get; set; }
    [ProtoMember(13)] public TItem? sub2 { get; set; }
    [ProtoMember(14)] public TItem? clan_sub1 { get; set; }
    [ProtoMember(15)] public TItem? zodiac_sub { get; set; }
}

/// <summary>The costume worn; an empty slot is null.</summary>
[ProtoContract]
public sealed class TAvatarSlots : Extensible
{
    [ProtoMember(1)] public TItem? hat { get; set; }
    [ProtoMember(2)] public TItem? weapon { get; set; }
    [ProtoMember(3)] public TItem? shield { get; set; }
    [ProtoMember(4)] public TItem? shirt { get; set; }
    [ProtoMember(5)] public TItem? face_decoration { get; set; }
    [ProtoMember(6)] public TItem? cape { get; set; }
}

/// <summary>A character's money of every kind.</summary>
[ProtoContract]
public sealed class TPlayerCurrency : Extensible
{
    [ProtoMember(1)] public long gold { get; set; }
    [ProtoMember(2)] public long ruby { get; set; }
    [ProtoMember(3)] public long sapphire { get; set; }
    [ProtoMember(4)] public long silver { get; set; }
    [ProtoMember(5)] public long clan_gold { get; set; }
    [ProtoMember(6)] public int friendship_point { get; set; }
    [ProtoMember(7)] public int exp_token { get; set; }
}

/// <summary>A bag and its items.</summary>
[ProtoContract]
public sealed class TPlayerGameBag : Extensible
{
    [ProtoMember(1)] public List<TItem> items { get; } = [];
    [ProtoMember(2)] public int capacity { get; set; }
    [ProtoMember(3)] public int level { get; set; }
    [ProtoMember(4)] public int bag_id { get; set; }
}

/// <summary>The items of a bag.</summary>
[ProtoContract]
public sealed class TBagItems : Extensible
{
    [ProtoMember(1)] public List<TItem> items { get; } = [];
}

/// <summary>The items of a player.</summary>
[ProtoContract]
public sealed class TPlayerItems : Extensible
{
    [ProtoMember(1)] public List<TItem> items { get; } = [];
}

/// <summary>The items in storage.</summary>
[ProtoContract]
public sealed class TStorageItemBag : Extensible
{
    [ProtoMember(1)] public List<TItem> items { get; } = [];
}

/// <summary>The items that a player lost.</summary>
[ProtoContract]
public sealed class TLostItemBag : Extensible
{
    [ProtoMember(1)] public List<TItem> items { get; } = [];
}

/// <summary>The items that can be bought back.</summary>
[ProtoContract]
public sealed class TRefundStorageItemBag : Extensible
{
    [ProtoMember(1)] public List<TRefundItem> items { get; } = [];
}

/// <summary>An item that can be bought back for a while.</summary>
[ProtoContract]
public sealed class TRefundItem : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public TItem? titem { get; set; }
    [ProtoMember(3)] public long until_at { get; set; } // Unix seconds
}

/// <summary>A stat bonus on an item or pet.</summary>
[ProtoContract]
public sealed class TItemOption : Extensible
{
    [ProtoMember(1)] public int data_id { get; set; }
    [ProtoMember(2)] public float value { get; set; }
    [ProtoMember(3)] public int item_id { get; set; }
    [ProtoMember(4)] public int grade { get; set; } // ItemGrade
    [ProtoMember(5)] public bool is_zodiac_enchant { get; set; }
}

/// <summary>How a player stands in a team battle.</summary>
[ProtoContract]
public sealed class TPlayerGame : Extensible
{
    [ProtoMember(1)] public int team_tag { get; set; } // Constants.TeamTag
    [ProtoMember(2)] public int score { get; set; }
    [ProtoMember(3)] public int dead { get; set; }
    [ProtoMember(4)] public bool skip_cut_scene { get; set; }
}

/// <summary>A piece of music written on an item.</summary>
[ProtoContract]
public sealed class TItemScore : Extensible
{
    [ProtoMember(1)] public int tempo { get; set; }
    [ProtoMember(2)] public int volume { get; set; }
    [ProtoMember(3)] public int octave { get; set; }
    [ProtoMember(4)] public int noteLength { get; set; }
    [ProtoMember(5)] public int instrumentItemID { get; set; }
    [ProtoMember(6)] public List<string> scores { get; } = [];
}
