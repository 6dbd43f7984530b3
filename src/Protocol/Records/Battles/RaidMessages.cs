namespace Orvane.Wire;

/// <summary>What one player did and won in a raid or dungeon.</summary>
[ProtoContract]
public sealed class TPlayerRaidInfo : Extensible
{
    [ProtoMember(1)] public TPlayer? player { get; set; }
    [ProtoMember(2)] public int rank { get; set; }
    [ProtoMember(3)] public List<TItem> rewards { get; } = [];
    [ProtoMember(4)] public List<TItem> add_rewards { get; } = [];
    [ProtoMember(5)] public bool useTicket { get; set; }
    [ProtoMember(6)] public int monster_kill_count { get; set; }
    [ProtoMember(7)] public int dead_count { get; set; }
    [ProtoMember(8)] public int boss_damage { get; set; }
}

/// <summary>Where a raid leads next.</summary>
[ProtoContract]
public sealed class TRoomRaidInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string object_name { get; set; } = "";
    [ProtoMember(2)] public int map_id { get; set; }
    [ProtoMember(3)] public List<TMapObject> objects { get; } = [];
}

/// <summary>What a boss yielded to the player.</summary>
[ProtoContract]
public sealed class TRoomBossResult : Extensible
{
    [ProtoMember(1)] public int mineBossMaterialCount { get; set; }
    [ProtoMember(2)] public long rewardID { get; set; }
    [ProtoMember(3)] public int rewardCount { get; set; }
    [ProtoMember(4)] public int rewardDays { get; set; }
}

/// <summary>Calls the party to vote on entering a raid.</summary>
[ProtoContract]
public sealed class WaitIntoRaid : Extensible
{
    [ProtoMember(1)] public int waitSecond { get; set; }
    [ProtoMember(2)] public int mode { get; set; }
    [ProtoMember(3)] public long mapID { get; set; }
    [ProtoMember(4)] public TParty? party { get; set; }
}

/// <summary>Asks how long the player must wait to match for a raid again.</summary>
[ProtoContract]
public sealed class GetRaidPenaltyTime : Extensible, IRequest<GetRaidPenaltyTime.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public long left_time { get; set; } // seconds
    }
}
