/*
 * Gives short, flat views of a player for lists and for lookups by name, without the nested
 * records of TPlayer.
 */
namespace Orvane.Wire;

/// <summary>A player as one row of a list.</summary>
[ProtoContract]
public sealed class TPlayerStub : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// The numbers belong to this type alone: level is field 5 here but 4 in TPlayerPublic, so
    /// bytes of one can't be read as the other. Numbers 3 and 4 are unused and the later ones must
    /// not move up.
    /// </summary>
    [ProtoMember(5)] public int level { get; set; }
    [ProtoMember(6)] public int job { get; set; }
    [ProtoMember(7)] public int jobLevel { get; set; }
    [ProtoMember(8), DefaultValue("")] public string clanName { get; set; } = "";
    [ProtoMember(9)] public int goldenMedalRank { get; set; }
    [ProtoMember(10)] public int goldenMedalCount { get; set; }
    [ProtoMember(11)] public long clanID { get; set; }
    [ProtoMember(12)] public int attackPower { get; set; }
    [ProtoMember(13)] public int total_zodiac_level { get; set; }
}

/// <summary>A player that was looked up by name.</summary>
[ProtoContract]
public sealed class TPlayerNameID : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string player_name { get; set; } = "";
    [ProtoMember(2)] public long player_id { get; set; }
    [ProtoMember(3)] public int job { get; set; }
    [ProtoMember(4)] public int job_level { get; set; }
}
