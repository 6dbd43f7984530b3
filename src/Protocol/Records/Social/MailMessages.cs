/*
 * Defines the protobuf-net messages for the mailbox. GetMailbox returns mails in two lists, and
 * ReadMail collects chosen ones by sending back their ID and the list they came from. SendMail
 * writes to a player by name, and GotMail announces new mail without carrying it.
 */
namespace Orvane.Wire;

/// <summary>A mail and the items attached to it.</summary>
[ProtoContract]
public sealed class TMail : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int box_type { get; set; }
    [ProtoMember(3)] public int mail_type { get; set; }
    [ProtoMember(4)] public int seconds { get; set; }
    /// <summary>
    /// Seconds, not the milliseconds of guest book entries; untilAt uses the same unit, so the two
    /// can be subtracted directly.
    /// </summary>
    [ProtoMember(5)] public long createdAt { get; set; } // Unix seconds
    [ProtoMember(6)] public long untilAt { get; set; } // Unix seconds
    [ProtoMember(7)] public TPlayer? sender { get; set; }
    [ProtoMember(8)] public TPlayer? receiver { get; set; }
    [ProtoMember(9), DefaultValue("")] public string title { get; set; } = "";
    [ProtoMember(10), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(11)] public List<TItem> items { get; } = [];
}

/// <summary>Names a mail to collect.</summary>
[ProtoContract]
public sealed class TReadMail : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long id { get; set; }
    /// <summary>
    /// Must match the list in GetMailbox.Result that held the mail: one with ID 40 from
    /// master_mails goes back as ID 40, type 2.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public int type { get; set; } // 1 from player_mails, 2 from master_mails
}

/// <summary>Asks for all mail.</summary>
[ProtoContract]
public sealed class GetMailbox : Extensible, IRequest<GetMailbox.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TMail> player_mails { get; } = [];
        [ProtoMember(3)] public List<TMail> master_mails { get; } = [];
    }
}

/// <summary>Collects mails with their items.</summary>
[ProtoContract]
public sealed class ReadMail : Extensible, IRequest<ReadMail.Result>
{
    [ProtoMember(1)] public List<TReadMail> read_mail { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// One status covers the whole batch, and the items below form one flat list, so the answer
        /// does not show which mail an item came from.
        /// </summary>
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TItem> received_items { get; } = [];
    }
}

/// <summary>Writes to another player.</summary>
[ProtoContract]
public sealed class SendMail : Extensible, IRequest<SendMail.Result>
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2), DefaultValue("")] public string title { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string content { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>New mail has arrived.</summary>
[ProtoContract]
public sealed class GotMail : Extensible;
