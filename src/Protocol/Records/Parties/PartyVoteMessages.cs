/*
 * Carries a party's votes, kicks, change of lead, summons and battle readiness as protobuf-net
 * messages. A message that implements IRequest names its own nested Result as the type of the
 * answer, and these Results all hold a status in field 1. Fields travel by number and not by name,
 * so a number must keep its meaning on both ends. Deny_CallPartyPlayerToMaster has neither fields
 * nor a Result, so its arrival alone is the news.
 */
namespace Orvane.Wire;

/// <summary>Calls a vote to throw a member out.</summary>
[ProtoContract]
public sealed class RequestKickParty : Extensible, IRequest<RequestKickParty.Result>
{
    [ProtoMember(1)] public long playerID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Votes on throwing a member out.</summary>
[ProtoContract]
public sealed class ReplyKickParty : Extensible, IRequest<ReplyKickParty.Result>
{
    [ProtoMember(1)] public long playerID { get; set; }
    /// <summary>
    /// False is the default and is not written, so a refusal is a message without field 2. For
    /// playerID 5 a refusal is the bytes 08 05, and consent adds 10 01.
    /// </summary>
    [ProtoMember(2)] public bool accept { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Throws a member out without a vote.</summary>
[ProtoContract]
public sealed class KickParty : Extensible, IRequest<KickParty.Result>
{
    /// <summary>
    /// The body has the same layout as RequestKickParty, so it must be decoded as the right type;
    /// the bytes alone can't tell the two apart.
    /// </summary>
    [ProtoMember(1)] public long playerID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Calls a vote of the party.</summary>
[ProtoContract]
public sealed class RequestPartyVote : Extensible, IRequest<RequestPartyVote.Result>
{
    [ProtoMember(1)] public int vote_type { get; set; } // Constants.PartyVoteType
    /// <summary>
    /// The attribute keeps an empty question off the wire and the initializer gives it back to the
    /// reader, so the two values must stay equal.
    /// </summary>
    [ProtoMember(2), DefaultValue("")] public string custom_question { get; set; } = "";
    [ProtoMember(3)] public long param1 { get; set; }
    [ProtoMember(4)] public long param2 { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Casts the player's vote.</summary>
[ProtoContract]
public sealed class ReplyPartyVote : Extensible, IRequest<ReplyPartyVote.Result>
{
    /// <summary>
    /// No vote id is sent, so this type is all that the message says about which vote it answers.
    /// </summary>
    [ProtoMember(1)] public int voteType { get; set; } // Constants.PartyVoteType
    [ProtoMember(2)] public bool agree { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Passes the lead to another member.</summary>
[ProtoContract]
public sealed class HandOverPartyMaster : Extensible, IRequest<HandOverPartyMaster.Result>
{
    [ProtoMember(1)] public long targetID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Summons the members to the master.</summary>
[ProtoContract]
public sealed class CallPartyPlayersToMaster : Extensible, IRequest<CallPartyPlayersToMaster.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Refuses the master's summons.</summary>
[ProtoContract]
public sealed class Deny_CallPartyPlayerToMaster : Extensible;

/// <summary>Says whether the player is ready for the clan battle.</summary>
[ProtoContract]
public sealed class ClanPartyPlayerReady : Extensible, IRequest<ClanPartyPlayerReady.Result>
{
    [ProtoMember(1)] public bool isReady { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Null when the answer brings no party. The number skips 2, and closing the gap would
        /// break peers that read field 3.
        /// </summary>
        [ProtoMember(3)] public TParty? party { get; set; }
    }
}
