namespace Orvane.Wire;

/// <summary>Logs a character in to the chat server.</summary>
[ProtoContract]
public sealed class LoginChat : Extensible, IChatRequest<LoginChat.Result>
{
    [ProtoMember(1), DefaultValue("")] public string snsID { get; set; } = "";
    [ProtoMember(2)] public int slot { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Logs out of the chat server.</summary>
[ProtoContract]
public sealed class LogoutChat : Extensible, IChatRequest<LogoutChat.Result>
{
    [ProtoMember(1, IsRequired = true)] public long chat_room_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A line spoken by a player or another unit.</summary>
[ProtoContract]
public sealed class Say : Extensible
{
    public NonChatType type { get; set; }
    [ProtoMember(2)] public long player_id { get; set; }
    [ProtoMember(3), DefaultValue("")] public string player_name { get; set; } = "";
    [ProtoMember(4), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(5)] public int color { get; set; } // 0xRRGGBB
    [ProtoMember(6)] public long unit_id { get; set; }
    [ProtoMember(7)] public int emoticon_loops { get; set; }
    [ProtoMember(8)] public bool enable_long_text { get; set; }
    [ProtoMember(9)] public bool typing { get; set; }
    [ProtoMember(10)] public int chat_message_type { get; set; }
    [ProtoMember(11)] public long clan_id { get; set; }
    [ProtoMember(12)] public long party_id { get; set; }
    [ProtoMember(13)] public int chat_id { get; set; }
    [ProtoMember(14)] public bool use_sound { get; set; }
    [ProtoMember(15)] public bool is_cut { get; set; }
    [ProtoMember(16)] public int job { get; set; }
    [ProtoMember(17)] public int job_level { get; set; }

    /// <summary>For the serializer: <see cref="type"/>, refusing what the enumeration does not declare.</summary>
    [ProtoMember(1), EditorBrowsable(EditorBrowsableState.Never)]
    public int WireType
    {
        get => (int)WireEnum.Declared(type);
        set => type = WireEnum.Declared((NonChatType)value);
    }

    /// <summary>What a line is, when it is not plain chat.</summary>
    public enum NonChatType
    {
        DEFAULT = 0,
        CLEAR_BUBBLE = 1,
        MOB_CHASE = 2,
        SKILL = 3,
        CUTSCENE = 4,
        PET = 5,
        NPC = 6,
        TYPING = 7,
        PICKUP = 8,
        SKILL_USE_EFFECTS = 9,
    }
}

/// <summary>A line for the party.</summary>
[ProtoContract]
public sealed class MessageParty : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long partyID { get; set; }
    [ProtoMember(2)] public List<long> targets { get; } = [];
    [ProtoMember(3)] public string? message { get; set; }
}

/// <summary>A line for everybody, through a megaphone.</summary>
[ProtoContract]
public sealed class MessageWorldInChannel : Extensible
{
    [ProtoMember(1)] public string? message { get; set; }
    [ProtoMember(2, IsRequired = true)] public uint color { get; set; } // 0xAARRGGBB
}

/// <summary>A signed megaphone line, which the client carries from the game server to the chat server.</summary>
[ProtoContract]
public sealed class MessageWorldInChat : Extensible
{
    [ProtoMember(1)] public string? message { get; set; }
    [ProtoMember(2, IsRequired = true)] public uint color { get; set; } // 0xAARRGGBB
    [ProtoMember(3, IsRequired = true)] public long crc32 { get; set; }
    [ProtoMember(4, IsRequired = true)] public long check_time { get; set; }
    [ProtoMember(5)] public int type { get; set; }
}

/// <summary>News that somebody got a remarkable item.</summary>
[ProtoContract]
public sealed class MessageItemNewsChat : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int news_type { get; set; }
    [ProtoMember(2, IsRequired = true)] public long player_id { get; set; }
    [ProtoMember(3)] public string? nickname { get; set; }
    [ProtoMember(4, IsRequired = true)] public long item_data_id { get; set; }
    [ProtoMember(5, IsRequired = true)] public int grade { get; set; }
    [ProtoMember(6, IsRequired = true)] public int level { get; set; }
}

/// <summary>The player may now use the clan's chat.</summary>
[ProtoContract]
public sealed class ApproveClanChatMember : Extensible
{
    [ProtoMember(1)] public long clanID { get; set; }
}

/// <summary>The player may no longer use the clan's chat.</summary>
[ProtoContract]
public sealed class BanClanChatMember : Extensible
{
    [ProtoMember(1)] public long clanID { get; set; }
}

/// <summary>Pays for a chat service; the reply's checksum proves it to the chat server.</summary>
[ProtoContract]
public sealed class BuyChatTicket : Extensible, IRequest<BuyChatTicket.Result>
{
    [ProtoMember(1, IsRequired = true)] public int ticket_type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public long checksum { get; set; }
        [ProtoMember(3)] public long checksum_time { get; set; }
    }
}

/// <summary>Enters the chat of the login queue.</summary>
[ProtoContract]
public sealed class JoinLoginWaitingChat : Extensible, IRequest<JoinLoginWaitingChat.Result>
{
    [ProtoMember(1), DefaultValue("")] public string snsID { get; set; } = "";
    [ProtoMember(2)] public int slot { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public long playerID { get; set; }
    }
}

/// <summary>Leaves the chat of the login queue.</summary>
[ProtoContract]
public sealed class LeaveLoginWaitingChat : Extensible;

/// <summary>A line in the chat of the login queue.</summary>
[ProtoContract]
public sealed class SayLoginWaitingChat : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(3)] public long playerID { get; set; }
}

/// <summary>A line for the clan.</summary>
[ProtoContract]
public sealed class ClanSay : Extensible
{
    [ProtoMember(1)] public int type { get; set; }
    [ProtoMember(2), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(3)] public uint color { get; set; }
}

/// <summary>Empties the chat log.</summary>
[ProtoContract]
public sealed class ClearChat : Extensible;
