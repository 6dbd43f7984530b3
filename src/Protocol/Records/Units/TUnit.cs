/*
 * Describes a unit on the field and the buffs on it, as protobuf-net puts them on the wire.
 * UnitJoined brings a whole TUnit, UnitUpdated replaces one, and small messages such as
 * UnitMpHpUpdated carry a few of the same values alone. The ProtoMember number, not the property's
 * name, identifies a value on the wire, so both ends must agree on the numbers. Extensible keeps
 * numbers that are not declared here and writes them back when the record is sent on.
 */
namespace Orvane.Wire;

/// <summary>A player, monster or other figure on the field; positions are in world units.</summary>
[ProtoContract]
public sealed class TUnit : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int type { get; set; } // UnitType
    /// <summary>
    /// Several bits can be set at once, so test it with a mask and not for equality.
    /// </summary>
    [ProtoMember(3)] public int state { get; set; } // UnitState bits
    /// <summary>
    /// The attribute and the initialiser belong together: an empty string is not written, and the
    /// reader gets it back from the initialiser.
    /// </summary>
    [ProtoMember(4), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(7)] public int zodiacSign { get; set; }
    [ProtoMember(10)] public float posX { get; set; }
    [ProtoMember(11)] public float posY { get; set; }
    [ProtoMember(12)] public float dirX { get; set; }
    [ProtoMember(13)] public float dirY { get; set; }
    [ProtoMember(22)] public int level { get; set; }
    /// <summary>
    /// UnitCollideUpdate carries this and collisionTag without the rest of the unit.
    /// </summary>
    [ProtoMember(23)] public int teamTag { get; set; } // Constants.TeamTag
    [ProtoMember(24)] public int moveSpeed { get; set; } // world units a second
    [ProtoMember(25)] public long playerID { get; set; }
    [ProtoMember(26)] public int tag { get; set; }
    /// <summary>
    /// A fresh record holds false, which protobuf-net leaves off the wire, so false and unset reach
    /// the reader alike.
    /// </summary>
    [ProtoMember(27)] public bool visible { get; set; }
    [ProtoMember(28)] public long dataID { get; set; }
    [ProtoMember(29)] public long clanID { get; set; }
    [ProtoMember(30)] public bool dead { get; set; }
    [ProtoMember(31)] public bool moveEnabled { get; set; }
    [ProtoMember(32)] public bool visibleShadow { get; set; }
    [ProtoMember(33), DefaultValue("")] public string clanName { get; set; } = "";
    /// <summary>
    /// 0xFF00FF00, for example, is opaque green; an unset 0 has no alpha at all.
    /// </summary>
    [ProtoMember(34)] public uint clanNameColor { get; set; } // 0xAARRGGBB
    [ProtoMember(35)] public long nameTagID { get; set; }
    [ProtoMember(36)] public long unitTrailID { get; set; }
    [ProtoMember(37)] public long unitEffectID { get; set; }
    [ProtoMember(38)] public long emblemID { get; set; }
    [ProtoMember(39)] public long unitChatBalloonID { get; set; }
    [ProtoMember(40)] public long completeAt { get; set; }
    [ProtoMember(41)] public long ownerPlayerID { get; set; }
    [ProtoMember(43)] public int equipItemDataID { get; set; }
    /// <summary>
    /// Null in a UnitUpdated means that the unit keeps the clothes it has.
    /// </summary>
    [ProtoMember(44)] public TUnitClothes? clothes { get; set; }
    /// <summary>
    /// There is no setter: add to the list, as the deserializer does.
    /// </summary>
    [ProtoMember(45)] public List<TBuff> buff { get; } = [];
    [ProtoMember(46)] public bool hideHat { get; set; }
    [ProtoMember(48)] public List<string> activatedAnimationKeys { get; } = [];
    [ProtoMember(49)] public long partyID { get; set; }
    [ProtoMember(51)] public int collisionTag { get; set; }
    [ProtoMember(52)] public int capturableTag { get; set; }
    [ProtoMember(53)] public bool isClanMaster { get; set; }
    [ProtoMember(54)] public long hp { get; set; }
    [ProtoMember(55)] public long maxHP { get; set; }
    [ProtoMember(57)] public int mp { get; set; }
    [ProtoMember(58)] public int maxMP { get; set; }
    [ProtoMember(59)] public bool isGiveToReward { get; set; }
    [ProtoMember(60)] public TPet? pet1 { get; set; }
    [ProtoMember(61)] public TPet? pet2 { get; set; }
    [ProtoMember(62)] public long titleID { get; set; }
    [ProtoMember(63)] public long targetID { get; set; }
    [ProtoMember(65)] public long questID { get; set; }
    [ProtoMember(66)] public int gm_level { get; set; } // Constants.GMSetting bits
    [ProtoMember(68)] public bool hide_transform_pet { get; set; }
    [ProtoMember(69)] public long extra_skill_id { get; set; }
    [ProtoMember(70)] public long skin_id { get; set; }
}

/// <summary>A buff at work on a unit or clan.</summary>
[ProtoContract]
public sealed class TBuff : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2)] public float time { get; set; } // seconds
    /// <summary>
    /// Seconds, unlike the milliseconds of global_cooltime_until_at in a skill's result: 90 here
    /// would be 90000 there.
    /// </summary>
    [ProtoMember(3)] public long untilAt { get; set; } // Unix seconds
    [ProtoMember(4)] public int useCount { get; set; }
    [ProtoMember(5)] public int level { get; set; }
}
