/*
 * Carries the records that other clan messages embed: the full clan, its part for members, its
 * features, its list row, and a member's role and merits. None of them is a request or has a
 * status; they travel inside answers and notices such as GetClanResult, SearchClans.Result and
 * ClanUpdated. TClan and TClanStub overlap in content but differ in numbers and some names, so
 * bytes of one cannot be read as the other. Time units also differ between members, and each must
 * be converted by its own unit.
 */
namespace Orvane.Wire;

/// <summary>A clan in full.</summary>
[ProtoContract]
public sealed class TClan : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(3)] public uint name_color { get; set; }
    [ProtoMember(4), DefaultValue("")] public string desc { get; set; } = "";
    [ProtoMember(5)] public int rank { get; set; }
    /// <summary>
    /// The numbers 6, 8 and 25 are skipped in this class. Should a sender use them, Extensible
    /// keeps their data as unknown fields, so do not give them to new members without checking the
    /// other end.
    /// </summary>
    [ProtoMember(7)] public int level { get; set; }
    [ProtoMember(9)] public int exp { get; set; }
    [ProtoMember(10)] public int max_exp { get; set; }
    [ProtoMember(11)] public long game_money { get; set; }
    [ProtoMember(12)] public long created_at { get; set; }
    [ProtoMember(13)] public List<TClanFeature> features { get; } = [];
    [ProtoMember(14), DefaultValue("")] public string notice { get; set; } = "";
    [ProtoMember(15), DefaultValue("")] public string image_url { get; set; } = "";
    [ProtoMember(16)] public long chat_room_id { get; set; }
    [ProtoMember(17)] public int max_players { get; set; }
    [ProtoMember(18)] public int join_type { get; set; }
    [ProtoMember(19), DefaultValue("")] public string master_name { get; set; } = "";
    [ProtoMember(20)] public long master_id { get; set; }
    [ProtoMember(21)] public long sub_master_id { get; set; }
    /// <summary>
    /// The @ only lets the C# keyword serve as a name; the property is called private. It is null
    /// when the sender left the members' part out, so test it before reading attendance or donation
    /// counters.
    /// </summary>
    [ProtoMember(22)] public TClanPrivate? @private { get; set; }
    [ProtoMember(23)] public bool own_castle { get; set; }
    [ProtoMember(24), DefaultValue("")] public string castle_notice { get; set; } = "";
    [ProtoMember(26)] public long castle_id { get; set; }
    [ProtoMember(27)] public int week_exp { get; set; }
    [ProtoMember(28)] public int today_attendance { get; set; }
    /// <summary>
    /// Seconds, while TClanStub.untilAt is in milliseconds. An absent value reads as 0, which would
    /// convert to the start of 1970 if it were not tested first.
    /// </summary>
    [ProtoMember(29)] public long disable_at { get; set; } // Unix seconds
    /// <summary>
    /// Shows the state that DestroyClan sets with reserve and clears with cancel.
    /// </summary>
    [ProtoMember(30)] public bool destroy_reserved { get; set; }
    [ProtoMember(31)] public int week_score { get; set; }
    [ProtoMember(32)] public int emblem_id { get; set; }
    [ProtoMember(33)] public uint emblem_color { get; set; }
    [ProtoMember(34)] public int flag_id { get; set; }
    [ProtoMember(35)] public uint flag_color { get; set; }
    [ProtoMember(36)] public int player_count { get; set; }
}

/// <summary>What only members see of a clan.</summary>
[ProtoContract]
public sealed class TClanPrivate : Extensible
{
    [ProtoMember(1)] public bool attendable { get; set; }
    [ProtoMember(2)] public bool attendanceRewarded { get; set; }
    /// <summary>
    /// These four counters come back in the result of ClanDonate, and the two reset counts also in
    /// that of ClanDonationReset, so a held copy goes stale after either request.
    /// </summary>
    [ProtoMember(3)] public int donatedClanSealCount { get; set; }
    [ProtoMember(4)] public int donatedCoinCount { get; set; }
    [ProtoMember(5)] public int clanSealResetCount { get; set; }
    [ProtoMember(6)] public int coinResetCount { get; set; }
    [ProtoMember(7)] public List<TItem> items { get; } = [];
    [ProtoMember(8)] public List<TBuff> buffs { get; } = [];
}

/// <summary>A clan feature and when it is available.</summary>
[ProtoContract]
public sealed class TClanFeature : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int category { get; set; }
    [ProtoMember(3), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// The unit is not fixed by the type, and times in these records use both seconds and
    /// milliseconds, so confirm it before converting.
    /// </summary>
    [ProtoMember(4)] public long nextAvailableAt { get; set; }
    [ProtoMember(5)] public bool enabled { get; set; }
}

/// <summary>A clan as one row of a list.</summary>
[ProtoContract]
public sealed class TClanStub : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int rank { get; set; }
    [ProtoMember(3), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(4)] public uint nameColor { get; set; }
    /// <summary>
    /// Has number 5 here but 7 in TClan, one of several differences that make a member-by-member
    /// copy necessary between the two.
    /// </summary>
    [ProtoMember(5)] public int level { get; set; }
    [ProtoMember(6)] public int players { get; set; }
    [ProtoMember(7)] public int maxPlayers { get; set; }
    [ProtoMember(8), DefaultValue("")] public string desc { get; set; } = "";
    [ProtoMember(9)] public int joinType { get; set; }
    [ProtoMember(10), DefaultValue("")] public string master_player_name { get; set; } = "";
    [ProtoMember(11)] public bool disallowed { get; set; }
    [ProtoMember(12)] public int exp { get; set; }
    [ProtoMember(13)] public int emblem_id { get; set; }
    [ProtoMember(14)] public uint emblem_color { get; set; }
    [ProtoMember(15)] public int flag_id { get; set; }
    [ProtoMember(16)] public uint flag_color { get; set; }
    /// <summary>
    /// Number 17 is skipped. False is left off the wire, so a missing field reads as not applied.
    /// </summary>
    [ProtoMember(18)] public bool alreadyApplied { get; set; }
    [ProtoMember(19)] public long untilAt { get; set; } // Unix milliseconds
}

/// <summary>A member's role and merits in the clan.</summary>
[ProtoContract]
public sealed class TPlayerClan : Extensible
{
    [ProtoMember(1)] public int role { get; set; } // ClanRole
    /// <summary>
    /// Test for -1 before converting or sorting: as a time it would be one millisecond before 1970
    /// and put the members who are online last among the recent ones.
    /// </summary>
    [ProtoMember(2)] public long last_connected_at { get; set; } // Unix milliseconds; -1 while online
    [ProtoMember(3)] public int score { get; set; }
    [ProtoMember(4)] public int week_score { get; set; }
    [ProtoMember(8)] public int attendance_day { get; set; }
    /// <summary>
    /// Seconds, while last_connected_at beside it is in milliseconds: 1700000000 here equals
    /// 1700000000000 there.
    /// </summary>
    [ProtoMember(9)] public long joined_at { get; set; } // Unix seconds
}

/// <summary>A member's new role.</summary>
[ProtoContract]
public sealed class TClanRoleInfo : Extensible
{
    /// <summary>
    /// Both members are required, so a role of 0 is written explicitly, whereas TPlayerClan.role
    /// leaves 0 off. The id tells which held member the new role belongs to.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long player_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int role { get; set; } // ClanRole
}
