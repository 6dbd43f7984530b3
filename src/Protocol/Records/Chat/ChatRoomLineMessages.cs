/*
 * Carries the lines said in chat rooms and the data of their members. TChatRoomMessage and
 * TChatRoomUser are values that other messages embed: ChatRoomWrite sends a line up and
 * MessageChatRoom brings one down in the same form. A nickname change works in the same way, as
 * the request ChatRoomUserEdit and the news ChatRoomUserEdited. The two requests that only fetch
 * are marked IRepeatable; the two that change something are not.
 */
namespace Orvane.Wire;

/// <summary>A member of a chat room.</summary>
[ProtoContract]
public sealed class TChatRoomUser : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long player_id { get; set; }
    /// <summary>
    /// Without a DefaultValue, null is left out but an empty string is written, so the reader can
    /// tell the two apart.
    /// </summary>
    [ProtoMember(3)] public string? nickname { get; set; }
    /// <summary>
    /// The numbers jump from 3 to 5. A value arriving under 4 would be kept by Extensible as an
    /// unknown field, so give 4 a meaning only if both ends agree on it.
    /// </summary>
    [ProtoMember(5, IsRequired = true)] public int job { get; set; }
    [ProtoMember(6, IsRequired = true)] public int job_level { get; set; }
    [ProtoMember(7, IsRequired = true)] public bool anonymous { get; set; }
    [ProtoMember(8, IsRequired = true)] public int level { get; set; }
}

/// <summary>A line in a chat room or a whisper.</summary>
[ProtoContract]
public sealed class TChatRoomMessage : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long sender_id { get; set; }
    [ProtoMember(3)] public string? sender_name { get; set; }
    [ProtoMember(4)] public string? text { get; set; }
    [ProtoMember(5, IsRequired = true)] public int job { get; set; }
    [ProtoMember(6, IsRequired = true)] public int job_level { get; set; }
    /// <summary>
    /// Needs a long: an int of milliseconds would run out about 24.8 days after the epoch.
    /// </summary>
    [ProtoMember(7, IsRequired = true)] public long created_at { get; set; } // Unix milliseconds
}

/// <summary>Says a line in a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomWrite : Extensible, IChatRequest<ChatRoomWrite.Result>
{
    /// <summary>
    /// The embedded line has its own required chat_room_id, so whoever builds the request fills in
    /// both.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long chatRoomID { get; set; }
    [ProtoMember(2)] public TChatRoomMessage? message { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A line was said in one of the player's chat rooms.</summary>
[ProtoContract]
public sealed class MessageChatRoom : Extensible
{
    /// <summary>
    /// The room is named only inside the line, by its chat_room_id. The property is null when no
    /// line was sent, so check it first.
    /// </summary>
    [ProtoMember(1)] public TChatRoomMessage? message { get; set; }
}

/// <summary>Asks for a chat room's latest lines.</summary>
[ProtoContract]
public sealed class ChatRoomMessageListGet : Extensible, IChatRequest<ChatRoomMessageListGet.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// The request has no count or cursor, so the sender of the reply decides how many lines
        /// "latest" means.
        /// </summary>
        [ProtoMember(2)] public List<TChatRoomMessage> messages { get; } = [];
    }
}

/// <summary>Asks for a chat room's members.</summary>
[ProtoContract]
public sealed class ChatRoomUsersGet : Extensible, IChatRequest<ChatRoomUsersGet.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TChatRoomUser> chat_room_users { get; } = [];
    }
}

/// <summary>Changes the player's nickname in a chat room.</summary>
[ProtoContract]
public sealed class ChatRoomUserEdit : Extensible, IChatRequest<ChatRoomUserEdit.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string edit_nickname { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A member's nickname changed.</summary>
[ProtoContract]
public sealed class ChatRoomUserEdited : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }
    /// <summary>
    /// The request needs no player id because it concerns its sender, but the receivers of this
    /// news need room and player together to find the member to rename.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long player_id { get; set; }
    [ProtoMember(3), DefaultValue("")] public string edited_nickname { get; set; } = "";
}
