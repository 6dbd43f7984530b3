namespace Orvane.Wire;

/// <summary>What a player is to the player as a friend.</summary>
[ProtoContract]
public sealed class TPlayerFriend : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string status_text { get; set; } = "";
    [ProtoMember(2)] public bool both_friend { get; set; }
    [ProtoMember(3)] public bool already_send_friendship_point_today { get; set; }
    [ProtoMember(4)] public bool have_to_send_back { get; set; }
    [ProtoMember(5)] public int feeling_point { get; set; }
    [ProtoMember(6)] public int friend_type { get; set; }
    [ProtoMember(7)] public bool is_friend_point_exchanging_completed { get; set; }
    [ProtoMember(8)] public int room_channel_id { get; set; }
    [ProtoMember(9)] public long last_connected_at { get; set; } // Unix milliseconds
    [ProtoMember(10)] public int server_channel_id { get; set; }
}

/// <summary>Whether a player can be reached by whisper.</summary>
[ProtoContract]
public sealed class TPlayerOnlineInfo : Extensible
{
    [ProtoMember(1)] public long player_id { get; set; }
    [ProtoMember(2)] public bool is_online { get; set; }
    [ProtoMember(3)] public bool is_whisper { get; set; }
    [ProtoMember(4)] public bool is_blocker { get; set; }
}

/// <summary>Asks for the friends.</summary>
[ProtoContract]
public sealed class GetFriends : Extensible, IRequest<GetFriendsResult>, IRepeatable
{
    [ProtoMember(1)] public bool excludePartyMember { get; set; }
}

/// <summary>The friends and the friendship points left to send.</summary>
[ProtoContract]
public sealed class GetFriendsResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public List<TPlayer> friends { get; } = [];
    [ProtoMember(5)] public bool allowFollowing { get; set; }
    [ProtoMember(6)] public int friendshipPoints { get; set; }
    [ProtoMember(7)] public int remainingCount { get; set; }
    [ProtoMember(8)] public int totalCount { get; set; }
    [ProtoMember(12, IsRequired = true)] public bool request_tab_red_dot { get; set; }
}

/// <summary>Ends a friendship.</summary>
[ProtoContract]
public sealed class RemoveFriend : Extensible, IRequest<RemoveFriendResult>
{
    [ProtoMember(1)] public long playerID { get; set; }
}

/// <summary>Answers the end of a friendship.</summary>
[ProtoContract]
public sealed class RemoveFriendResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>Sends friends a friendship point each.</summary>
[ProtoContract]
public sealed class SendFriendship : Extensible, IRequest<SendFriendship.Result>
{
    [ProtoMember(2)] public List<long> targetIDs { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<string> names { get; } = [];
    }
}

/// <summary>The player has a new friend or friend request, or one was withdrawn.</summary>
[ProtoContract]
public sealed class NotifyAddedFriend : Extensible;

/// <summary>Asks the server to load the friends.</summary>
[ProtoContract]
public sealed class ReqFriendLoad : Extensible, IRequest<ReqFriendLoad.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible;
}

/// <summary>Claims the reward for a friendship.</summary>
[ProtoContract]
public sealed class GetFriendReward : Extensible, IRequest<GetFriendReward.Result>
{
    [ProtoMember(1)] public long targetID { get; set; }
    [ProtoMember(2)] public int friendType { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
