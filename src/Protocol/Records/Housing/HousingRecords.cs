/*
 * Holds the records that the housing messages exchange: the state of a house, a like, a saved
 * layout's label and a list of tiles.
 */
namespace Orvane.Wire;

/// <summary>A house's owner, size and score.</summary>
[ProtoContract]
public sealed class THousingInfo : Extensible
{
    /// <summary>
    /// Null when absent, so the owner has to be checked before use.
    /// </summary>
    [ProtoMember(1)] public TPlayer? creator { get; set; }
    [ProtoMember(2)] public int week_score { get; set; }
    [ProtoMember(3)] public int total_score { get; set; }
    [ProtoMember(4)] public int rank { get; set; }
    [ProtoMember(5)] public int current_player_count { get; set; }
    [ProtoMember(6)] public bool is_opened { get; set; }
    /// <summary>
    /// An upgrade level, not a number of people; don't compare it with current_player_count.
    /// </summary>
    [ProtoMember(7)] public int max_player_count_level { get; set; }
    [ProtoMember(8)] public int field_level { get; set; }
}

/// <summary>A visitor's like.</summary>
[ProtoContract]
public sealed class THousingLike : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long id { get; set; }
    [ProtoMember(2)] public TPlayer? write_player { get; set; }
    /// <summary>
    /// Written even when 0, as are id and created_at, so a like always states all three.
    /// </summary>
    [ProtoMember(3, IsRequired = true)] public long update_at { get; set; } // Unix seconds
    [ProtoMember(4, IsRequired = true)] public long created_at { get; set; } // Unix seconds
}

/// <summary>A saved layout of the house.</summary>
[ProtoContract]
public sealed class THousingSlot : Extensible
{
    [ProtoMember(1)] public int slot_id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// Zero is not written here, unlike the required times in THousingLike.
    /// </summary>
    [ProtoMember(3)] public long updated_at { get; set; } // Unix seconds
}

/// <summary>A list of housing tiles.</summary>
[ProtoContract]
public sealed class THousingTiles : Extensible
{
    [ProtoMember(1)] public List<TTile> tiles { get; } = [];
}
