/*
 * Models a character as an id with optional sub-records, so that one type serves many messages. A
 * null sub-record is not written, and the reader gets null back, which means not sent and not
 * empty. TPlayerPublic and TPlayerPrivate split what others may see from the character's own
 * progress. Every record derives from Extensible, which keeps fields it doesn't know and writes
 * them out again, so a peer with fewer members can pass a record on without losing data. The gaps
 * in the field numbers are part of the format.
 */
namespace Orvane.Wire;

/// <summary>A character; each message fills only the sub-records that it needs.</summary>
[ProtoContract]
public sealed class TPlayer : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    /// <summary>
    /// The @ only lets a C# keyword serve as a name; the member is called public in reflection.
    /// </summary>
    [ProtoMember(2)] public TPlayerPublic? @public { get; set; }
    [ProtoMember(3)] public TPlayerPrivate? @private { get; set; }
    [ProtoMember(4)] public TPlayerGame? game { get; set; }
    [ProtoMember(5)] public TPlayerClan? clan { get; set; }
    [ProtoMember(6)] public TPlayerFriend? friend { get; set; }
    [ProtoMember(7)] public TPlayerStats? stats { get; set; }
    [ProtoMember(8)] public TPlayerDetails? details { get; set; }
    [ProtoMember(9)] public TPlayerGameBag? gameBag { get; set; }
    [ProtoMember(11)] public TPlayerAccount? account { get; set; }
    [ProtoMember(12)] public TPlayerLevels? levels { get; set; }
    [ProtoMember(13)] public TPlayerSkills? skills { get; set; }
    [ProtoMember(14)] public TUnitClothes? clothes { get; set; }
    /// <summary>
    /// Holds this member's state within the party, while the party itself is a TParty, whose
    /// players list leads back to TPlayer.
    /// </summary>
    [ProtoMember(15)] public TPlayerParty? party { get; set; }
    [ProtoMember(16)] public TPlayerLocation? location { get; set; }
    [ProtoMember(17)] public TPlayerArenaInfoTotal? arena_info_total { get; set; }
    [ProtoMember(18)] public TPlayerPets? pets { get; set; }
    [ProtoMember(19)] public TPlayerQuickSlot? quick_slot { get; set; }
    [ProtoMember(20)] public TPlayerBytes? bytes { get; set; }
    [ProtoMember(21)] public TPlayerCurrency? currency { get; set; }
    /// <summary>
    /// Shares its type with gameBag and cabinetBag, so only the field number tells the three bags
    /// apart on the wire.
    /// </summary>
    [ProtoMember(22)] public TPlayerGameBag? avatarBag { get; set; }
    [ProtoMember(23)] public TPlayerGameBag? cabinetBag { get; set; }
}

/// <summary>What everybody may know of a character.</summary>
[ProtoContract]
public sealed class TPlayerPublic : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(4)] public int level { get; set; }
    [ProtoMember(5)] public int job { get; set; }
    [ProtoMember(6)] public int jobLevel { get; set; }
    /// <summary>
    /// A bool has no unset state here: false is not written, so a missing field and false read the
    /// same.
    /// </summary>
    [ProtoMember(7)] public bool gender { get; set; }
    [ProtoMember(8)] public long lastConnectedAt { get; set; }
    [ProtoMember(11)] public long clanID { get; set; }
    [ProtoMember(12), DefaultValue("")] public string clanName { get; set; } = "";
    /// <summary>
    /// The top byte is the opacity, so 0xFFFF0000 is solid red. Opaque colours don't fit in a
    /// positive int, hence the uint. A missing field reads as 0, which is fully transparent.
    /// </summary>
    [ProtoMember(13)] public uint clanNameColor { get; set; } // 0xAARRGGBB
    [ProtoMember(16), DefaultValue("")] public string introduction { get; set; } = "";
    [ProtoMember(17)] public long avatarUnitID { get; set; }
    [ProtoMember(34), DefaultValue("")] public string countryCode { get; set; } = "";
    [ProtoMember(35)] public int totalAttackPower { get; set; }
    [ProtoMember(37)] public int hometownID { get; set; } // Constants.Nation
    [ProtoMember(38)] public int zodiacSignID { get; set; }
    [ProtoMember(39)] public int titleID { get; set; }
    [ProtoMember(40)] public int fame { get; set; }
    /// <summary>
    /// Test single bits with a mask and don't compare the whole value, since several can be set at
    /// once; 0 means none.
    /// </summary>
    [ProtoMember(41)] public int gm_level { get; set; } // Constants.GMSetting bits
    [ProtoMember(43)] public int added_hp { get; set; }
    [ProtoMember(44)] public int added_mp { get; set; }
    [ProtoMember(45)] public int total_zodiac_level { get; set; }
}

/// <summary>A character's own progress and choices.</summary>
[ProtoContract]
public sealed class TPlayerPrivate : Extensible
{
    /// <summary>
    /// EXPUpdated carries the same pair, exp and max_exp, as ints, while TLevel uses longs for its
    /// own track.
    /// </summary>
    [ProtoMember(3)] public int exp { get; set; }
    [ProtoMember(4)] public int max_exp { get; set; }
    [ProtoMember(6)] public long unit_data_id { get; set; }
    [ProtoMember(7)] public bool main_tutorial_completed { get; set; }
    [ProtoMember(38)] public int stat_point { get; set; }
    [ProtoMember(39)] public int skill_point { get; set; }
    [ProtoMember(49)] public int castle_data_id { get; set; }
    [ProtoMember(51)] public bool wait_matching { get; set; }
    [ProtoMember(52)] public int matching_mode { get; set; }
    [ProtoMember(53)] public int matching_map_id { get; set; }
    [ProtoMember(70)] public int stat_str { get; set; }
    [ProtoMember(71)] public int stat_dex { get; set; }
    [ProtoMember(72)] public int stat_int { get; set; }
    [ProtoMember(73)] public int stat_wis { get; set; }
    [ProtoMember(74)] public int stat_sta { get; set; }
    [ProtoMember(75)] public int stat_attack { get; set; }
    [ProtoMember(80)] public bool hide_hat { get; set; }
    [ProtoMember(81)] public int collect_energy { get; set; }
    [ProtoMember(82)] public bool is_craft_table { get; set; }
    /// <summary>
    /// The two ids point to pets by number only; the pet records themselves travel in TPlayerPets.
    /// </summary>
    [ProtoMember(83)] public long pet1_id { get; set; }
    [ProtoMember(84)] public long pet2_id { get; set; }
    [ProtoMember(85)] public long extra_skill_id { get; set; }
}

/// <summary>A character's place in its account.</summary>
[ProtoContract]
public sealed class TPlayerAccount : Extensible
{
    [ProtoMember(1)] public int slot { get; set; }
    /// <summary>
    /// Multiply by 1000 before comparing it with the pet times that are in milliseconds. A value of
    /// 0 is not written, so it can't be told from a missing one.
    /// </summary>
    [ProtoMember(2)] public long deleteAt { get; set; } // Unix seconds
    [ProtoMember(3)] public bool locked { get; set; }
}

/// <summary>The map that a character is on.</summary>
[ProtoContract]
public sealed class TPlayerLocation : Extensible
{
    [ProtoMember(1)] public long map_id { get; set; }
}

/// <summary>What a character looks like and wears.</summary>
[ProtoContract]
public sealed class TUnitClothes : Extensible
{
    [ProtoMember(1)] public TItem? hair { get; set; }
    [ProtoMember(2)] public TItem? head { get; set; }
    [ProtoMember(3)] public TItem? pet { get; set; }
    [ProtoMember(4)] public TEquipSlots? equip_slot { get; set; }
    [ProtoMember(5)] public TAvatarSlots? avatar_slot { get; set; }
    /// <summary>
    /// A plain id beside sub-records: where hair or head is null when not sent, this reads as 0.
    /// </summary>
    [ProtoMember(6)] public int hair_color_item_id { get; set; }
}
