/*
 * Covers castles, which are bid on with BidForCastle, and towns, which are listed by
 * GetCastleOccupiedInfo and bid on with SetBidding. A castle can be asked for once, or followed:
 * ReserveUpdateCastle subscribes, CastleUpdated brings the changes, and CancelReserveUpdateCastle
 * ends it. For the siege, schedule and phase messages say when, JoinCastleBattle and
 * CastleBattlePortal move the player, and CastleBattleCapture and CastleBattleRoomResult report
 * progress and outcome. The classes are protobuf-net contracts without logic, and some replies
 * have no status.
 */
namespace Orvane.Wire;

/// <summary>Asks for a castle.</summary>
[ProtoContract]
public sealed class RequestCastle : Extensible, IRequest<RequestCastle.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int castle_id { get; set; }
    [ProtoMember(2)] public bool with_detail { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// Required here, so status 0 is written as 08 00, whereas the arena replies leave it out.
        /// Both read back as 0.
        /// </summary>
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Null when the reply has no castle, so test this as well as status.
        /// </summary>
        [ProtoMember(2)] public TCastle? castle { get; set; }
    }
}

/// <summary>Asks for every castle.</summary>
[ProtoContract]
public sealed class RequestAllCastles : Extensible, IRequest<RequestAllCastles.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TCastle> castles { get; } = [];
    }
}

/// <summary>Asks for the castle that the player's clan holds or bids on.</summary>
[ProtoContract]
public sealed class RequestCastleOfClan : Extensible, IRequest<RequestCastleOfClan.Result>, IRepeatable
{
    [ProtoMember(1)] public bool with_detail { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public TCastle? castle { get; set; }
    }
}

/// <summary>A castle changed.</summary>
[ProtoContract]
public sealed class CastleUpdated : Extensible
{
    /// <summary>
    /// Nothing lists what changed, and a 0 or null inside can't be told from a field the sender
    /// left out.
    /// </summary>
    [ProtoMember(1)] public TCastle? castle { get; set; }
}

/// <summary>Subscribes to the changes of a castle, or of all with 0.</summary>
[ProtoContract]
public sealed class ReserveUpdateCastle : Extensible
{
    /// <summary>
    /// 0 is a real choice, all castles. IsRequired puts it on the wire, where it would otherwise be
    /// dropped like an unset field.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int castle_id { get; set; }
}

/// <summary>Ends the subscription to castle changes.</summary>
[ProtoContract]
public sealed class CancelReserveUpdateCastle : Extensible;

/// <summary>Asks who holds the towns.</summary>
[ProtoContract]
public sealed class GetCastleOccupiedInfo : Extensible, IRequest<GetCastleOccupiedInfo.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible
    {
        /// <summary>
        /// This reply has no status and no IHasStatus, so code that finds failures through that
        /// interface passes it by.
        /// </summary>
        [ProtoMember(1)] public List<TCastleOccupiedInfo> _castleInfos { get; } = [];
    }
}

/// <summary>Bids on a town.</summary>
[ProtoContract]
public sealed class SetBidding : Extensible, IRequest<SetBidding.Result>
{
    [ProtoMember(1)] public long clanId { get; set; }
    /// <summary>
    /// A long here, while castle_id is an int elsewhere. Equal values have the same varint bytes,
    /// but C# code needs a cast to go from this to castle_id.
    /// </summary>
    [ProtoMember(2)] public long castleId { get; set; }
    [ProtoMember(3)] public long biddingPrice { get; set; }
    [ProtoMember(4)] public bool bidOnAnotherCastle { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// The reply gives names and no ids, so it can be shown but not used to look a castle up by
        /// id.
        /// </summary>
        [ProtoMember(2), DefaultValue("")] public string castleName_BiddedBefore { get; set; } = "";
        [ProtoMember(3), DefaultValue("")] public string castleName_BiddedNow { get; set; } = "";
    }
}

/// <summary>Sets the notice of the clan's castle.</summary>
[ProtoContract]
public sealed class ChangeOccupiedCastleNotice : Extensible, IRequest<ChangeOccupiedCastleNotice.Result>
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Bids clan funds on a castle.</summary>
[ProtoContract]
public sealed class BidForCastle : Extensible, IRequest<BidForCastle.Result>
{
    [ProtoMember(1, IsRequired = true)] public int castle_id { get; set; }
    /// <summary>
    /// As an int it stops at 2,147,483,647, while SetBidding.biddingPrice is a long. A bid of 0 is
    /// not written, though castle_id is.
    /// </summary>
    [ProtoMember(2)] public int bid_money { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Takes the clan's bid back.</summary>
[ProtoContract]
public sealed class CancelBidCastle : Extensible, IRequest<CancelBidCastle.Result>
{
    /// <summary>
    /// The request has no fields, so clan and castle have to follow from who sends it.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Asks for the siege schedule.</summary>
[ProtoContract]
public sealed class RequestCastleBattleSchedule : Extensible, IRequest<SendCastleBattleSchedule>;

/// <summary>The siege schedule.</summary>
[ProtoContract]
public sealed class SendCastleBattleSchedule : Extensible
{
    /// <summary>
    /// Answers RequestCastleBattleSchedule directly, as a top-level type and not a nested Result.
    /// Without a status, an empty list is all that an empty schedule shows.
    /// </summary>
    [ProtoMember(1)] public List<TCastleBattleState> states { get; } = [];
}

/// <summary>The siege entered another phase.</summary>
[ProtoContract]
public sealed class CastleBattleNotify : Extensible
{
    /// <summary>
    /// RequestCastleBattleState.Result also has the phase in 1 and its end in 2, so keep the two
    /// alike. Phase 0 is left out here but written there.
    /// </summary>
    [ProtoMember(1)] public int total_state { get; set; }
    [ProtoMember(2)] public long until_at { get; set; } // Unix seconds
}

/// <summary>Asks which phase the siege is in.</summary>
[ProtoContract]
public sealed class RequestCastleBattleState : Extensible, IRequest<RequestCastleBattleState.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible
    {
        /// <summary>
        /// Field 1 is the phase, not a status as in most replies here, so it must not be tested as
        /// a result code.
        /// </summary>
        [ProtoMember(1, IsRequired = true)] public int state { get; set; }
        [ProtoMember(2)] public long until_at { get; set; }
    }
}

/// <summary>Enters the siege.</summary>
[ProtoContract]
public sealed class JoinCastleBattle : Extensible, IRequest<JoinCastleBattle.Result>
{
    [ProtoMember(1, IsRequired = true)] public int castle_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int use_index { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Takes a portal within the siege.</summary>
[ProtoContract]
public sealed class CastleBattlePortal : Extensible, IRequest<CastleBattlePortal.Result>
{
    [ProtoMember(1, IsRequired = true)] public int castle_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int use_index { get; set; }
    /// <summary>
    /// Required because 0 means north: the choice is written out instead of looking like an unset
    /// field.
    /// </summary>
    [ProtoMember(3, IsRequired = true)] public int direction { get; set; } // 0 north, 1 south

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>How far the capture of a unit in the siege has come.</summary>
[ProtoContract]
public sealed class CastleBattleCapture : Extensible
{
    [ProtoMember(1)] public int state { get; set; }
    [ProtoMember(2)] public long unit_id { get; set; }
    [ProtoMember(3)] public long started_at { get; set; } // Unix seconds
    [ProtoMember(4)] public int time { get; set; } // seconds
    /// <summary>
    /// Lets the reader work out progress without further messages: while the capture runs, add the
    /// time since started_at. With keep_time 15.5, ten seconds after started_at the progress is
    /// 25.5 seconds.
    /// </summary>
    [ProtoMember(5)] public float keep_time { get; set; } // seconds of progress at started_at
    [ProtoMember(6)] public int captureTeamTag { get; set; } // Constants.TeamTag
}

/// <summary>Who won the siege.</summary>
[ProtoContract]
public sealed class CastleBattleRoomResult : Extensible
{
    /// <summary>
    /// An absent id reads as 0, so test for that before looking a clan up.
    /// </summary>
    [ProtoMember(1)] public long win_clan_id { get; set; }
    [ProtoMember(2)] public long owner_clan_id { get; set; }
}
