/*
 * Covers who belongs to a chat room and who runs it, plus two lookups by lists of ids. Handing
 * over, kicking and inviting each come as a pair: a request answered with a status, and a message
 * in the past tense that tells clients what happened. The requests give the acting player's name
 * only, while the news adds that player's id. That extra id shifts the later numbers in the role
 * and kick pairs, so values must be carried over by name. Only the two lookups are marked
 * IRepeatable.
 */
namespace Orvane.Wire;

/// <summary>Hands a chat room to another member.</summary>
[ProtoContract]
public sealed class ChatRoomRoleChange : Extensible, IChatRequest<ChatRoomRoleChange.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int chat_room_role { get; set; }
    [ProtoMember(3)] public string? changer_player_name { get; set; }
    /// <summary>
    /// This is member 4 here but 5 in ChatRoomRoleChanged, where changer_player_id takes number 3.
    /// </summary>
    [ProtoMember(4, IsRequired = true)] public long changed_player_id { get; set; }
    [ProtoMember(5)] public string? changed_player_name { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A chat room has another master.</summary>
[ProtoContract]
public sealed class ChatRoomRoleChanged : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    /// <summary>
    /// Required, so a role of 0 is written out rather than left for the reader to assume.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public int chat_room_role { get; set; }
    [ProtoMember(3, IsRequired = true)] public long changer_player_id { get; set; }
    [ProtoMember(4)] public string? changer_player_name { get; set; }
    [ProtoMember(5, IsRequired = true)] public long changed_player_id { get; set; }
    [ProtoMember(6)] public string? changed_player_name { get; set; }
}

/// <summary>Throws a member out of a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomKick : Extensible, IChatRequest<ChatRoomKick.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2)] public string? kicker_player_name { get; set; }
    /// <summary>
    /// This is member 3 here but 4 in ChatRoomKicked, because kicker_player_id takes number 2
    /// there.
    /// </summary>
    [ProtoMember(3, IsRequired = true)] public long kicked_player_id { get; set; }
    [ProtoMember(4)] public string? kicked_player_name { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A member was thrown out of a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomKicked : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long kicker_player_id { get; set; }
    [ProtoMember(3)] public string? kicker_player_name { get; set; }
    [ProtoMember(4, IsRequired = true)] public long kicked_player_id { get; set; }
    [ProtoMember(5)] public string? kicked_player_name { get; set; }
}

/// <summary>Invites players to a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomInvite : Extensible, IChatRequest<ChatRoomInvite.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2)] public string? inviter_player_name { get; set; }
    /// <summary>
    /// One request can invite several players. The list has no setter, so add the ids to it.
    /// </summary>
    [ProtoMember(3)] public List<long> invited_player_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// One status covers the whole request, so a result for single players shows only here:
        /// after inviting 11, 12 and 13, a reply listing 12 leaves 11 and 13 as the invited ones.
        /// </summary>
        [ProtoMember(2)] public List<long> uninvited_player_ids { get; } = [];
    }
}

/// <summary>The player is invited to a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomInvited : Extensible
{
    /// <summary>
    /// The message names no invited player, because its receiver is the one invited.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long inviter_player_id { get; set; }
    [ProtoMember(2)] public string? inviter_player_name { get; set; }
    [ProtoMember(3, IsRequired = true)] public long invited_chat_room_id { get; set; }
    [ProtoMember(4)] public string? invited_chat_room_title { get; set; }
    /// <summary>
    /// Has the same type as ChatRoomJoin.password, so an invited player's client can pass it on
    /// with invited_chat_room_id to enter.
    /// </summary>
    [ProtoMember(5, IsRequired = true)] public int invited_chat_room_password { get; set; }
}

/// <summary>Asks for chat rooms by their ids.</summary>
[ProtoContract]
public sealed class ChatRoomTargets : Extensible, IChatRequest<ChatRoomTargets.Result>, IRepeatable
{
    [ProtoMember(1)] public List<long> chat_room_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Match the rooms to the request by chat_room_id, not by position: an entry has no way to
        /// say "not found", so a room without an answer can only be missing.
        /// </summary>
        [ProtoMember(2)] public List<TChatRoom> chat_rooms { get; } = [];
    }
}

/// <summary>Asks whether players can be whispered to.</summary>
[ProtoContract]
public sealed class ChatUserOnlineCheck : Extensible, IChatRequest<ChatUserOnlineCheck.Result>, IRepeatable
{
    [ProtoMember(1)] public List<long> player_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TPlayerOnlineInfo> player_online_infos { get; } = [];
    }
}
