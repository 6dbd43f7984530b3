/*
 * Carries the player's zodiac progress as protobuf-net contracts: TZodiac holds one sign's state,
 * and three requests read it, raise a stat or open a sign. Each request names its reply type
 * through IRequest, and each reply pairs a status with a list of TZodiac. Member numbers, not
 * property names, identify fields on the wire, so both ends must agree on them.
 */
namespace Orvane.Wire;

/// <summary>How far the player has grown one zodiac sign.</summary>
[ProtoContract]
public sealed class TZodiac : Extensible
{
    /// <summary>
    /// IsRequired makes the serializer write a member even at its default, so a level or count of 0
    /// is still sent.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int zodiac_id { get; set; } // Zodiac.Type
    [ProtoMember(3, IsRequired = true)] public int level { get; set; }
    [ProtoMember(4, IsRequired = true)] public int opened_index { get; set; }
    [ProtoMember(5, IsRequired = true)] public int hp_upgraded_count { get; set; }
    [ProtoMember(6, IsRequired = true)] public int hp_used_exp_token_count { get; set; }
    [ProtoMember(7, IsRequired = true)] public int mp_upgraded_count { get; set; }
    [ProtoMember(8, IsRequired = true)] public int mp_used_exp_token_count { get; set; }
}

/// <summary>Asks for the player's zodiac signs.</summary>
[ProtoContract]
public sealed class GetPlayerZodiac : Extensible, IRequest<GetPlayerZodiac.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// With no setter, the serializer adds entries to this existing list; a reply without signs
        /// leaves it empty, not null.
        /// </summary>
        [ProtoMember(3)] public List<TZodiac> zodiacs { get; } = [];
        /// <summary>
        /// Not required, so 0 is left out and reads back as 0, the same as a value never set.
        /// </summary>
        [ProtoMember(4)] public float pure_hp { get; set; }
        [ProtoMember(5)] public float pure_mp { get; set; }
    }
}

/// <summary>Raises a sign's hit or mana points.</summary>
[ProtoContract]
public sealed class UpgradeZodiacStat : Extensible, IRequest<UpgradeZodiacStat.Result>
{
    [ProtoMember(1, IsRequired = true)] public int zodiacID { get; set; } // Zodiac.Type
    [ProtoMember(2, IsRequired = true)] public int statType { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(3)] public List<TZodiac> zodiacs { get; } = [];
        [ProtoMember(4)] public float pure_hp { get; set; }
        [ProtoMember(5)] public float pure_mp { get; set; }
    }
}

/// <summary>Opens a zodiac sign.</summary>
[ProtoContract]
public sealed class UnlockZodiac : Extensible, IRequest<UnlockZodiac.Result>
{
    [ProtoMember(1, IsRequired = true)] public int zodiacID { get; set; } // Zodiac.Type

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Unlike the other two replies, this one carries no pure_hp or pure_mp.
        /// </summary>
        [ProtoMember(3)] public List<TZodiac> zodiacs { get; } = [];
    }
}
