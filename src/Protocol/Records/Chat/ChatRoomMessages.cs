/*
 * Follows chat rooms from search and creation through joining, editing and leaving to dissolution,
 * and carries whispers as well. TChatRoom is the full picture of a room; it comes back from the
 * listing, creating and joining requests, while later changes arrive as small messages that a
 * client applies to the copy it holds. Most actions therefore have two forms, such as ChatRoomEdit
 * for the request and ChatRoomEdited for the news. A request's Result carries a status, and where
 * it also holds a single room, that room can be null.
 */
namespace Orvane.Wire;

/// <summary>A chat room with its members and latest lines.</summary>
[ProtoContract]
public sealed class TChatRoom : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int type { get; set; } // ChatRoom.Type
    [ProtoMember(3)] public string? title { get; set; }
    [ProtoMember(4)] public string? introduction { get; set; }
    /// <summary>
    /// A list of any length here, while ChatRoomCreate sends its tags as three separate strings.
    /// </summary>
    [ProtoMember(5)] public List<string> tags { get; } = [];
    [ProtoMember(6, IsRequired = true)] public int anonymous_type { get; set; }
    /// <summary>
    /// A number, so leading zeros are lost: "0042" and "42" are both 42. Being required, 0 is
    /// written too.
    /// </summary>
    [ProtoMember(7, IsRequired = true)] public int password { get; set; }
    [ProtoMember(8, IsRequired = true)] public long last_written_time { get; set; } // Unix milliseconds
    /// <summary>
    /// Sent apart from the users list, and nothing here ties the two together, so do not take
    /// users.Count for the size of the room.
    /// </summary>
    [ProtoMember(9, IsRequired = true)] public int member_count { get; set; }
    [ProtoMember(10, IsRequired = true)] public int max_member_count { get; set; }
    [ProtoMember(11)] public List<TChatRoomUser> users { get; } = [];
    [ProtoMember(12)] public List<TChatRoomMessage> messages { get; } = [];
    [ProtoMember(13, IsRequired = true)] public long updated_at { get; set; } // Unix milliseconds
    /// <summary>
    /// ChatRoomRoleChanged announces a new master by id only, so a client that keeps this object
    /// has to update the value itself.
    /// </summary>
    [ProtoMember(14, IsRequired = true)] public long master_player_id { get; set; }
    [ProtoMember(15)] public string? notice { get; set; }
}

/// <summary>Asks for the chat rooms that the player is in.</summary>
[ProtoContract]
public sealed class ChatRooms : Extensible, IChatRequest<ChatRooms.Result>
{
    /// <summary>
    /// The request has no members: it is about the player who sends it, and it serializes to zero
    /// bytes.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Number 2 is skipped. The room or rooms are member 3 in the replies to ChatRooms,
        /// ChatRoomListGet, ChatRoomCreate and ChatRoomJoin, but member 2 in the reply to
        /// ChatRoomTargets.
        /// </summary>
        [ProtoMember(3)] public List<TChatRoom> chat_rooms { get; } = [];
    }
}

/// <summary>Searches the chat rooms.</summary>
[ProtoContract]
public sealed class ChatRoomListGet : Extensible, IChatRequest<ChatRoomListGet.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int type { get; set; } // ChatRoom.Type
    /// <summary>
    /// An id of 0 is not written, so asking with 0 is the same as asking without a paging position.
    /// </summary>
    [ProtoMember(2)] public long paging_id { get; set; }
    [ProtoMember(3), DefaultValue("")] public string keyword { get; set; } = "";
    /// <summary>
    /// Separate from keyword, so a search that goes on from an earlier page can send both.
    /// </summary>
    [ProtoMember(4), DefaultValue("")] public string paging_keyword { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(3)] public List<TChatRoom> chat_rooms { get; } = [];
    }
}

/// <summary>Opens a new chat room.</summary>
[ProtoContract]
public sealed class ChatRoomCreate : Extensible, IChatRequest<ChatRoomCreate.Result>
{
    [ProtoMember(1, IsRequired = true)] public int type { get; set; } // ChatRoom.Type
    [ProtoMember(2)] public long target_id { get; set; }
    [ProtoMember(3), DefaultValue("")] public string title { get; set; } = "";
    [ProtoMember(4), DefaultValue("")] public string introduction { get; set; } = "";
    /// <summary>
    /// Each tag has its own number, so a gap survives: with "a", "" and "c", the empty tag2 is not
    /// written and the reader still finds "c" in tag3.
    /// </summary>
    [ProtoMember(5), DefaultValue("")] public string tag1 { get; set; } = "";
    [ProtoMember(6), DefaultValue("")] public string tag2 { get; set; } = "";
    [ProtoMember(7), DefaultValue("")] public string tag3 { get; set; } = "";
    /// <summary>
    /// Not required here, though it is in ChatRoomJoin: 0 is left out of this message and written
    /// in that one, and both read back as 0.
    /// </summary>
    [ProtoMember(8)] public int password { get; set; }
    [ProtoMember(9)] public int anonymous_type { get; set; }
    [ProtoMember(10)] public int max_member_count { get; set; }
    [ProtoMember(11), DefaultValue("")] public string nickname { get; set; } = "";
    [ProtoMember(12)] public bool anonymous { get; set; }
    /// <summary>
    /// Matches the checksum and checksum_time in the reply to BuyChatTicket, which prove a payment
    /// to the chat server. Pass on both values unchanged and from the same reply.
    /// </summary>
    [ProtoMember(13)] public long checksum { get; set; }
    [ProtoMember(14)] public long checksum_time { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(3)] public TChatRoom? chat_room { get; set; }
    }
}

/// <summary>A chat room with the player in it was opened.</summary>
[ProtoContract]
public sealed class ChatRoomCreated : Extensible
{
    /// <summary>
    /// Holds the whole room, so the receiver can add it to its list without asking again.
    /// </summary>
    [ProtoMember(1)] public TChatRoom? chat_room { get; set; }
}

/// <summary>Changes a chat room's settings.</summary>
[ProtoContract]
public sealed class ChatRoomEdit : Extensible, IChatRequest<ChatRoomEdit.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    /// <summary>
    /// Empty strings and zeros are not written, so for these settings "cleared" and "not given"
    /// look the same on the wire. Both ends have to read that the same way.
    /// </summary>
    [ProtoMember(2), DefaultValue("")] public string edit_title { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string edit_introduction { get; set; } = "";
    [ProtoMember(4)] public int edit_password { get; set; }
    [ProtoMember(5)] public int edit_max_member_cnt { get; set; }
    [ProtoMember(6), DefaultValue("")] public string edit_notice { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A chat room's settings changed.</summary>
[ProtoContract]
public sealed class ChatRoomEdited : Extensible
{
    /// <summary>
    /// Numbers 1 to 6 match ChatRoomEdit member for member, so a new setting belongs in both, and
    /// in TChatRoom if joining players should see it.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string edited_title { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string edited_introduction { get; set; } = "";
    [ProtoMember(4)] public int edited_password { get; set; }
    [ProtoMember(5)] public int edited_max_member_cnt { get; set; }
    [ProtoMember(6), DefaultValue("")] public string edited_notice { get; set; } = "";
}

/// <summary>Dissolves a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomDelete : Extensible, IChatRequest<ChatRoomDelete.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A chat room was dissolved.</summary>
[ProtoContract]
public sealed class ChatRoomDeleted : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
}

/// <summary>Leaves a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomClose : Extensible, IChatRequest<ChatRoomClose.Result>
{
    /// <summary>
    /// Closing means that the sender leaves; ChatRoomDelete is the request that dissolves the room
    /// for everybody.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A member left a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomClosed : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    /// <summary>
    /// The player who left. The room itself goes on, so take only this member out of it.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long closed_player_id { get; set; }
}

/// <summary>Enters a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomJoin : Extensible, IChatRequest<ChatRoomJoin.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int password { get; set; }
    [ProtoMember(3), DefaultValue("")] public string nickname { get; set; } = "";
    [ProtoMember(4)] public bool anonymous { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// The player who enters gets the full room with members and lines, while ChatRoomJoined
        /// tells of the one new member only.
        /// </summary>
        [ProtoMember(3)] public TChatRoom? chat_room { get; set; }
    }
}

/// <summary>A member entered a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomJoined : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2)] public TChatRoomUser? chat_room_user { get; set; }
}

/// <summary>Whispers to a player.</summary>
[ProtoContract]
public sealed class ChatWhisper : Extensible, IChatRequest<ChatWhisper.Result>
{
    /// <summary>
    /// TChatRoomMessage has no field for a recipient, so the target stands beside it. The line's
    /// chat_room_id is required and is written even though a whisper has no room.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    [ProtoMember(2)] public TChatRoomMessage? message { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Gives the sender the time for its own copy of the whisper, in the same unit as
        /// TChatRoomMessage.created_at.
        /// </summary>
        [ProtoMember(2)] public long created_at { get; set; } // Unix milliseconds
    }
}

/// <summary>Somebody whispered to the player.</summary>
[ProtoContract]
public sealed class ChatWhispered : Extensible
{
    /// <summary>
    /// The whisperer is known only from sender_id and sender_name inside the line.
    /// </summary>
    [ProtoMember(1)] public TChatRoomMessage? message { get; set; }
}
