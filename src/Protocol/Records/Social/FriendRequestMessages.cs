/*
 * Defines the protobuf-net messages for friend requests, following and inviting, likes and player
 * searches. A request names its answer type through IRequest, so the pairing is fixed at compile
 * time. Apart from GetRequestFriends.Result, the answers carry a status as field 1 through
 * IHasStatus. The ProtoMember numbers identify fields on the wire, so renaming a property leaves
 * the format alone while renumbering one breaks it. Extensible keeps fields that a reader does not
 * know.
 */
namespace Orvane.Wire;

/// <summary>Asks a player to be friends.</summary>
[ProtoContract]
public sealed class RequestFriend : Extensible, IRequest<RequestFriend.Result>
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// The target can be named, given by ID or both, as nothing in the type makes them exclusive.
    /// An ID of 0 is not written, so a reader cannot tell it from one left out.
    /// </summary>
    [ProtoMember(2)] public long playerID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks for the open friend requests, both ways.</summary>
[ProtoContract]
public sealed class GetRequestFriends : Extensible, IRequest<GetRequestFriends.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible
    {
        /// <summary>
        /// The list has no setter: the deserializer adds to the instance made here, and a sender
        /// fills it the same way. An empty list writes nothing and reads back empty, not null.
        /// </summary>
        [ProtoMember(1)] public List<TPlayer> sentRequestToMe { get; } = [];
        [ProtoMember(2)] public List<TPlayer> gotRequestFromMe { get; } = [];
    }
}

/// <summary>Accepts or refuses a friend request.</summary>
[ProtoContract]
public sealed class ReplyRequestFriend : Extensible, IRequest<ReplyRequestFriend.Result>
{
    [ProtoMember(1)] public long playerID { get; set; }
    /// <summary>
    /// Refusing is the default value and travels as a missing field: refusing player 7 gives the
    /// bytes 08 07, and accepting adds 10 01.
    /// </summary>
    [ProtoMember(2)] public bool allow { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Takes a friend request back.</summary>
[ProtoContract]
public sealed class CancelRequestFriend : Extensible, IRequest<CancelRequestFriend.Result>
{
    [ProtoMember(1)] public long playerID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Goes to where a friend is.</summary>
[ProtoContract]
public sealed class FollowFriend : Extensible, IRequest<FollowFriendResult>
{
    [ProtoMember(1)] public long playerID { get; set; }
}

/// <summary>Answers following a friend.</summary>
[ProtoContract]
public sealed class FollowFriendResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>Goes to where a player is.</summary>
[ProtoContract]
public sealed class FollowPlayer : Extensible, IRequest<FollowPlayer.Result>
{
    /// <summary>
    /// Has the number and type of FollowFriend.playerID, so both bodies look the same on the wire
    /// and the message type has to tell them apart.
    /// </summary>
    [ProtoMember(1)] public long targetID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Calls a friend over.</summary>
[ProtoContract]
public sealed class InviteFriend : Extensible, IRequest<InviteFriendResult>
{
    [ProtoMember(1)] public long playerID { get; set; }
}

/// <summary>Answers calling a friend over.</summary>
[ProtoContract]
public sealed class InviteFriendResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>Likes or dislikes a profile.</summary>
[ProtoContract]
public sealed class LikePlayer : Extensible, IRequest<LikePlayer.Result>
{
    [ProtoMember(1)] public long playerID { get; set; }
    /// <summary>
    /// False, a dislike, is not written, so a request that lacks this field reads as a dislike.
    /// </summary>
    [ProtoMember(2)] public bool value { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Searches all players by name.</summary>
[ProtoContract]
public sealed class SearchPlayer : Extensible, IRequest<SearchPlayerResult>, IRepeatable
{
    [ProtoMember(1), DefaultValue("")] public string keyword { get; set; } = "";
    [ProtoMember(2)] public bool excludePartyMember { get; set; }
}

/// <summary>The players found by name.</summary>
[ProtoContract]
public sealed class SearchPlayerResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    /// <summary>
    /// Number 2 is skipped here and in SearchPlayers.Result; closing the gap would break the
    /// format.
    /// </summary>
    [ProtoMember(3)] public List<TPlayer> players { get; } = [];
}

/// <summary>Searches recommended players, friends or clan members.</summary>
[ProtoContract]
public sealed class SearchPlayers : Extensible, IRequest<SearchPlayers.Result>, IRepeatable
{
    /// <summary>
    /// 0 is not written, so a request with no fields set asks for recommended players.
    /// </summary>
    [ProtoMember(1)] public int type { get; set; } // 0 recommended, 1 friends, 2 clan
    [ProtoMember(2), DefaultValue("")] public string keyword { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayerStub> players { get; } = [];
    }
}
