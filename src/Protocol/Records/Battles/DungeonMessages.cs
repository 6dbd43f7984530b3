namespace Orvane.Wire;

/// <summary>How a dungeon or raid ended.</summary>
[ProtoContract]
public sealed class DungeonResult : Extensible
{
    [ProtoMember(1)] public bool is_success { get; set; }
    [ProtoMember(2)] public double clear_time { get; set; } // milliseconds
    [ProtoMember(3)] public List<TPlayerRaidInfo> players { get; } = [];
    [ProtoMember(4)] public int score_grade { get; set; }
    [ProtoMember(5)] public List<TItem> clan_rewards { get; } = [];
}

/// <summary>Objects appear in the dungeon.</summary>
[ProtoContract]
public sealed class InstantDungeonInfoUpdate : Extensible
{
    [ProtoMember(1)] public List<TSpawnMapObject> objects { get; } = [];
}

/// <summary>Asks for the player's floor in the abyss tower, and the times on one floor.</summary>
[ProtoContract]
public sealed class GetAbyssTowerData : Extensible, IRequest<GetAbyssTowerData.Result>, IRepeatable
{
    [ProtoMember(1)] public int select_floor { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public int current_floor { get; set; }
        [ProtoMember(4)] public TAbyssTower? tower { get; set; }
    }
}

/// <summary>The best times on a floor of the abyss tower.</summary>
[ProtoContract]
public sealed class TAbyssTower : Extensible
{
    [ProtoMember(1)] public int floor { get; set; }
    [ProtoMember(2)] public double myClearTime { get; set; } // milliseconds
    [ProtoMember(3)] public double rank1stClearTime { get; set; } // milliseconds
    [ProtoMember(4), DefaultValue("")] public string rank1stClearName { get; set; } = "";
}

/// <summary>Starts looking for companions for a map.</summary>
[ProtoContract]
public sealed class StartPartyMatching : Extensible, IRequest<StartPartyMatching.Result>
{
    [ProtoMember(1)] public int mode { get; set; } // Room.Mode
    [ProtoMember(2)] public long mapID { get; set; }
    [ProtoMember(3)] public int type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public long startedAt { get; set; } // Unix seconds
    }
}

/// <summary>Asks how the search for companions stands.</summary>
[ProtoContract]
public sealed class GetPartyMatchingInfo : Extensible, IRequest<GetPartyMatchingInfo.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TMatchingInfo? matchingInfo { get; set; }
    }
}

/// <summary>A search for companions.</summary>
[ProtoContract]
public sealed class TMatchingInfo : Extensible
{
    [ProtoMember(1)] public int state { get; set; }
    [ProtoMember(2)] public int mode { get; set; }
    [ProtoMember(3)] public long mapID { get; set; }
    [ProtoMember(4)] public long startedAt { get; set; } // Unix seconds
}

/// <summary>Stops looking for companions.</summary>
[ProtoContract]
public sealed class CancelPartyMatching : Extensible, IRequest<CancelPartyMatching.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The members that the party may throw out.</summary>
[ProtoContract]
public sealed class ShowKickableBadMember : Extensible
{
    [ProtoMember(1)] public List<long> bad_member_ids { get; } = [];
}

/// <summary>Takes part in the contest for a drop, or passes.</summary>
[ProtoContract]
public sealed class JoinRaceDropItem : Extensible
{
    [ProtoMember(1)] public long itemID { get; set; }
    [ProtoMember(2)] public bool join { get; set; }
}

/// <summary>A contest for a drop begins.</summary>
[ProtoContract]
public sealed class ShowRaceDropItem : Extensible
{
    [ProtoMember(1)] public TItem? item { get; set; }
    [ProtoMember(2)] public int joinPlayers { get; set; }
    [ProtoMember(3)] public int maxPlayers { get; set; }
}

/// <summary>A contest for a drop is over.</summary>
[ProtoContract]
public sealed class HideRaceDropItem : Extensible
{
    [ProtoMember(1)] public long itemID { get; set; }
}

/// <summary>Starts a mini-game.</summary>
[ProtoContract]
public sealed class StartMiniGame : Extensible, IRequest<StartMiniGame.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public long maxStoneLevel { get; set; }
        [ProtoMember(4)] public long maxRewardGold { get; set; }
        [ProtoMember(5)] public long rewardGoldUnit { get; set; }
    }
}

/// <summary>Claims what a mini-game earned.</summary>
[ProtoContract]
public sealed class RequestMinigameReward : Extensible, IRequest<RequestMinigameReward.Result>
{
    [ProtoMember(1)] public int gameType { get; set; }
    [ProtoMember(2)] public List<long> rewardIDs { get; } = [];
    [ProtoMember(3)] public long rewardGold { get; set; }
    [ProtoMember(4)] public int score { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TItem? ticket { get; set; }
    }
}
