namespace Orvane.Wire;

/// <summary>A pet that the player owns.</summary>
[ProtoContract]
public sealed class TPet : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int pet_data_id { get; set; }
    [ProtoMember(2)] public long player_id { get; set; }
    [ProtoMember(3)] public int count { get; set; } // copies, the pet itself included
    [ProtoMember(4)] public long until_at { get; set; } // Unix seconds
    [ProtoMember(5)] public bool is_spawned { get; set; }
    [ProtoMember(6)] public int summon_energy { get; set; }
    [ProtoMember(7)] public long summon_energy_updated_at { get; set; } // Unix seconds
    [ProtoMember(8)] public long using_until_at { get; set; } // Unix milliseconds
    [ProtoMember(9)] public long cooling_until_at { get; set; } // Unix milliseconds
    [ProtoMember(10)] public int skin_id { get; set; }
    [ProtoMember(11)] public int friendly { get; set; }
    [ProtoMember(12)] public bool reward1 { get; set; }
    [ProtoMember(13)] public bool reward2 { get; set; }
    [ProtoMember(14)] public bool reward3 { get; set; }
    [ProtoMember(15)] public TPetOptionRide? option_ride { get; set; }
    [ProtoMember(16)] public TPetOptionTransform? option_transform { get; set; }
    [ProtoMember(17)] public List<TItemOption> options { get; } = [];
}

/// <summary>How fast a ridden pet runs and dashes.</summary>
[ProtoContract]
public sealed class TPetOptionRide : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int speed { get; set; }
    [ProtoMember(2, IsRequired = true)] public int dash_speed { get; set; }
    [ProtoMember(3, IsRequired = true)] public int dash_time { get; set; }
    [ProtoMember(4, IsRequired = true)] public int dash_cooltime { get; set; }
}

/// <summary>How long a transformation lasts and rests.</summary>
[ProtoContract]
public sealed class TPetOptionTransform : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int time { get; set; }
    [ProtoMember(2, IsRequired = true)] public int cooltime { get; set; }
}

/// <summary>A pet that the player may still accept or swap.</summary>
[ProtoContract]
public sealed class TPetNominee : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int pet_data_id { get; set; }
    [ProtoMember(3)] public int count { get; set; }
    [ProtoMember(4)] public long until_at { get; set; } // Unix milliseconds
}

/// <summary>A player's pets, owned and offered.</summary>
[ProtoContract]
public sealed class TPlayerPets : Extensible
{
    [ProtoMember(1)] public List<TPet> pets { get; } = [];
    [ProtoMember(2)] public List<TPetNominee> nominees { get; } = [];
}
