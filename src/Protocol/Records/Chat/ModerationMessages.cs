/*
 * Lets a player block others, report them, ask about a chat ban and store macro texts. The
 * requests here use IRequest, not the IChatRequest of the chat room messages, so the two kinds
 * cannot stand in for each other where the interface matters. SetMacroText has neither interface
 * and so gets no reply.
 */
namespace Orvane.Wire;

/// <summary>Stops hearing a player.</summary>
[ProtoContract]
public sealed class BlockChat : Extensible, IRequest<BlockChat.Result>
{
    [ProtoMember(1)] public long targetID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Number 2 is skipped here as in the reply to DeleteBlockChat. The property stays null
        /// when no player is sent.
        /// </summary>
        [ProtoMember(3)] public TPlayer? blocked_tplayer { get; set; }
    }
}

/// <summary>Unblocks players.</summary>
[ProtoContract]
public sealed class DeleteBlockChat : Extensible, IRequest<DeleteBlockChat.Result>
{
    [ProtoMember(1)] public List<long> target_player_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Take these ids off a local block list rather than the ones asked for, since the two
        /// lists can differ.
        /// </summary>
        [ProtoMember(3)] public List<long> deleted_player_ids { get; } = [];
    }
}

/// <summary>Asks whom the player has blocked.</summary>
[ProtoContract]
public sealed class GetChatBlockedList : Extensible, IRequest<GetChatBlockedList.Result>
{
    /// <summary>
    /// Has no status, so an empty list is all that a player without blocks gets back.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible
    {
        [ProtoMember(1)] public List<TPlayer> players { get; } = [];
    }
}

/// <summary>Reports what a player said.</summary>
[ProtoContract]
public sealed class ReportChat : Extensible, IRequest<ReportChat.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int type { get; set; }
    /// <summary>
    /// Null is left out, while an empty comment is written, so the two stay distinct.
    /// </summary>
    [ProtoMember(3)] public string? comment { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Reports a player's name.</summary>
[ProtoContract]
public sealed class ReportName : Extensible, IRequest<ReportName.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_id { get; set; }
    [ProtoMember(2)] public string? comment { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Asks whether the player is banned from chat.</summary>
[ProtoContract]
public sealed class ReqBanChatLoad : Extensible, IRequest<ReqBanChatLoad.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Left out at 0, as alert_text is when empty, so a reply without an alert carries the
        /// status alone.
        /// </summary>
        [ProtoMember(2)] public int alert_type { get; set; }
        [ProtoMember(3), DefaultValue("")] public string alert_text { get; set; } = "";
    }
}

/// <summary>Stores the text of a chat macro.</summary>
[ProtoContract]
public sealed class SetMacroText : Extensible
{
    /// <summary>
    /// Index 0 is not written and reads back as 0, so the first macro needs no special case.
    /// </summary>
    [ProtoMember(1)] public int index { get; set; }
    [ProtoMember(2), DefaultValue("")] public string text { get; set; } = "";
}
