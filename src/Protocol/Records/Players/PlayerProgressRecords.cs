namespace Orvane.Wire;

/// <summary>A character's stat values.</summary>
[ProtoContract]
public sealed class TPlayerStats : Extensible
{
    [ProtoMember(1)] public List<float> stats { get; } = []; // indexed by Stat
    [ProtoMember(2)] public float pure_hp { get; set; }
    [ProtoMember(3)] public float pure_mp { get; set; }
}

/// <summary>Wins and losses with one job.</summary>
[ProtoContract]
public sealed class TStat : Extensible
{
    [ProtoMember(1)] public int job { get; set; }
    [ProtoMember(2)] public int wins { get; set; }
    [ProtoMember(3)] public int loses { get; set; }
}

/// <summary>All level tracks of a character.</summary>
[ProtoContract]
public sealed class TPlayerLevels : Extensible
{
    [ProtoMember(1)] public List<TLevel> levels { get; } = [];
}

/// <summary>Level and experience on one track.</summary>
[ProtoContract]
public sealed class TLevel : Extensible
{
    [ProtoMember(1)] public int key { get; set; }
    [ProtoMember(2)] public int level { get; set; }
    [ProtoMember(3)] public long exp { get; set; }
    [ProtoMember(4)] public long maxEXP { get; set; }
}

/// <summary>The skills that a character has learned.</summary>
[ProtoContract]
public sealed class TPlayerSkills : Extensible
{
    [ProtoMember(23)] public List<TSkill> skills { get; } = [];
}

/// <summary>A learned skill with its levels and cool-downs.</summary>
[ProtoContract]
public sealed class TSkill : Extensible
{
    [ProtoMember(1)] public int data_id { get; set; }
    [ProtoMember(2)] public int level { get; set; }
    [ProtoMember(3)] public int priority { get; set; }
    [ProtoMember(4)] public int extra_level { get; set; }
    [ProtoMember(5)] public int extra_exp { get; set; }
    [ProtoMember(6)] public List<TCoolTime> cooltimes { get; } = [];
}

/// <summary>Lists of ids that the server keeps for a character.</summary>
[ProtoContract]
public sealed class TPlayerBytes : Extensible
{
    [ProtoMember(1)] public List<TPlayerByte> @byte { get; } = [];
}

/// <summary>One list of ids under its key.</summary>
[ProtoContract]
public sealed class TPlayerByte : Extensible
{
    [ProtoMember(1)] public int key { get; set; } // Constants.PlayerByteKeys
    [ProtoMember(2)] public List<long> data { get; } = [];
}

/// <summary>Buffs kept over a log-out.</summary>
[ProtoContract]
public sealed class TSavedBuffs : Extensible
{
    [ProtoMember(1)] public List<TSavedBuff> buffs { get; } = [];
}

/// <summary>One buff kept over a log-out.</summary>
[ProtoContract]
public sealed class TSavedBuff : Extensible
{
    [ProtoMember(1)] public long data_id { get; set; }
    [ProtoMember(2)] public int use_count { get; set; }
    [ProtoMember(3)] public long started_at { get; set; }
    [ProtoMember(4)] public long until_at { get; set; }
    [ProtoMember(5)] public float real_duration { get; set; }
    [ProtoMember(6)] public int level { get; set; }
}

/// <summary>Holds a character's quick slots.</summary>
[ProtoContract]
public sealed class TPlayerQuickSlot : Extensible
{
    [ProtoMember(1)] public TQuickSlots? quick { get; set; }
}

/// <summary>The quick slots and the two potion slots.</summary>
[ProtoContract]
public sealed class TQuickSlots : Extensible
{
    [ProtoMember(1)] public List<TQuickSlot> slots { get; } = [];
    [ProtoMember(2)] public int potionSlot1 { get; set; }
    [ProtoMember(3)] public int potionSlot2 { get; set; }
}

/// <summary>What a quick slot holds: an item, a skill or a pet; all 0 when empty.</summary>
[ProtoContract]
public sealed class TQuickSlot : Extensible
{
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public int skill_data_id { get; set; }
    [ProtoMember(3)] public long pet_id { get; set; }
}
