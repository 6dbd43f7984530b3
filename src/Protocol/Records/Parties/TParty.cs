/*
 * Describes a party and the state of one member in it. TParty lists its members as TPlayer
 * records, and the party field of a TPlayer can hold the TPlayerParty of that member. So a reader
 * goes from the party to a player and from there to the member's state, with a null check on the
 * way.
 */
namespace Orvane.Wire;

/// <summary>A party with its members and settings.</summary>
[ProtoContract]
public sealed class TParty : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(3)] public int min_level { get; set; }
    [ProtoMember(4)] public int max_level { get; set; }
    [ProtoMember(5)] public int min_attack { get; set; }
    [ProtoMember(6)] public long master_player_id { get; set; }
    /// <summary>
    /// There is no setter: fill the list with Add. The deserializer also adds to it, so merging
    /// into a used record appends members and doesn't replace them.
    /// </summary>
    [ProtoMember(7)] public List<TPlayer> players { get; } = [];
    [ProtoMember(8)] public int max_player_count { get; set; }
    [ProtoMember(9), DefaultValue("")] public string secret { get; set; } = "";
    [ProtoMember(10)] public long matching_map_id { get; set; }
    [ProtoMember(11)] public int party_state { get; set; }
    [ProtoMember(12)] public int distribution_type { get; set; }
    [ProtoMember(13)] public int distribution_grade { get; set; }
    [ProtoMember(14)] public int party_mode { get; set; } // Room.Mode
    [ProtoMember(15)] public long clan_id { get; set; }
    [ProtoMember(16)] public long objective_map_id { get; set; }
    [ProtoMember(17)] public bool is_voting { get; set; }
    [ProtoMember(18)] public long attack_unit_id { get; set; }
    [ProtoMember(19)] public bool is_request_join { get; set; }
    [ProtoMember(20)] public int objective_min_level { get; set; }
    [ProtoMember(21)] public int objective_max_level { get; set; }
}

/// <summary>Where a party member is and what they are doing.</summary>
[ProtoContract]
public sealed class TPlayerParty : Extensible
{
    [ProtoMember(1)] public bool ready { get; set; }
    [ProtoMember(2)] public long map_id { get; set; }
    [ProtoMember(3)] public bool isOnline { get; set; }
    [ProtoMember(4)] public TUnit? unit { get; set; }
    [ProtoMember(5)] public int server_id { get; set; }
    [ProtoMember(6)] public int server_channel_id { get; set; }
    [ProtoMember(7)] public int vote { get; set; }
    [ProtoMember(8)] public int room_channel_id { get; set; }
    [ProtoMember(9)] public long room_id { get; set; }
    /// <summary>
    /// Zero is not the mark for no target, yet a new record or a missing field reads as 0, so a
    /// sender must set -1 itself.
    /// </summary>
    [ProtoMember(10)] public long target_unit_id { get; set; } // -1 for none
    [ProtoMember(11)] public bool is_dead { get; set; }
}
