/*
 * Carries arena, open-field duel and offline-battle traffic as protobuf-net contracts that hold
 * data and no logic. A class that implements IRequest names its reply type, here its own nested
 * Result, while others, such as InviteArena, have no paired reply. In the protobuf form a field is
 * known by its ProtoMember number, so a property may be renamed but its number and type must stay.
 * Zeros, false and values equal to a DefaultValue are not written unless IsRequired is set, and
 * the reader then keeps the initial value. Numbers that a class doesn't declare are kept by
 * Extensible and written out again.
 */
namespace Orvane.Wire;

/// <summary>Asks whether the arena is open.</summary>
[ProtoContract]
public sealed class RequestArenaFeature : Extensible, IRequest<RequestArenaFeature.Result>, IRepeatable
{
    /// <summary>
    /// The request has no fields and serializes to zero bytes, and a reply with status 0 does too,
    /// so an empty body is a valid message here.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Looks for a ranked match, or challenges a player.</summary>
[ProtoContract]
public sealed class RequestArena : Extensible, IRequest<RequestArena.Result>
{
    /// <summary>
    /// IsRequired writes this even when it is false, as the bytes 08 00, instead of leaving it out.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public bool is_retry { get; set; }
    [ProtoMember(2, IsRequired = true)] public int arena_type { get; set; }
    [ProtoMember(3)] public int arena_sub_type { get; set; }
    [ProtoMember(4)] public long request_player_id { get; set; }
    /// <summary>
    /// DefaultValue and initializer have to stay the same: a name equal to the first is not sent,
    /// and the reader is left with the second. A null is not sent either, so it also arrives as the
    /// initializer.
    /// </summary>
    [ProtoMember(5), DefaultValue("")] public string request_player_name { get; set; } = "";
    [ProtoMember(6)] public long target_player_id { get; set; }
    [ProtoMember(7), DefaultValue("")] public string target_player_name { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Numbering skips 2, so each field shared with the request sits one higher:
        /// target_player_id is 6 there and 7 here. Copy by property, and never read the bytes of
        /// one as the other.
        /// </summary>
        [ProtoMember(3)] public int arena_type { get; set; }
        [ProtoMember(4)] public int arena_sub_type { get; set; }
        [ProtoMember(5)] public long request_player_id { get; set; }
        [ProtoMember(6), DefaultValue("")] public string request_player_name { get; set; } = "";
        [ProtoMember(7)] public long target_player_id { get; set; }
        [ProtoMember(8), DefaultValue("")] public string target_player_name { get; set; } = "";
        /// <summary>
        /// Whole seconds, while InviteArena gives its wait as a float. A cast from there to here
        /// drops the fraction: 29.5 becomes 29.
        /// </summary>
        [ProtoMember(9)] public int wait_time { get; set; } // seconds
    }
}

/// <summary>Stops looking for a ranked match.</summary>
[ProtoContract]
public sealed class RequestArenaRankCancel : Extensible, IRequest<RequestArenaRankCancel.Result>, IHasStatus
{
    /// <summary>
    /// The request has a status as well as its reply, so a test for IHasStatus alone doesn't show
    /// that a message is a reply.
    /// </summary>
    [ProtoMember(1)] public int status { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Leaves the arena after a match.</summary>
[ProtoContract]
public sealed class RequestArenaLeft : Extensible, IRequest<RequestArenaLeft.Result>, IHasStatus
{
    /// <summary>
    /// Same layout as RequestArenaRankCancel: equal values give equal bytes, so the reader must
    /// already know which message type it has.
    /// </summary>
    [ProtoMember(1)] public int status { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The player is challenged to a duel.</summary>
[ProtoContract]
public sealed class InviteArena : Extensible
{
    /// <summary>
    /// Fields 1, 3, 6 and 7 are written even at 0, so the smallest invitation takes 11 bytes: three
    /// varints of two bytes each with their keys, and a float of five.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int arena_type { get; set; }
    [ProtoMember(2)] public int arena_sub_type { get; set; }
    [ProtoMember(3, IsRequired = true)] public long request_player_id { get; set; }
    /// <summary>
    /// Null when absent, since there is no initializer. AnswerInviteArena declares its name as
    /// non-nullable, so handle null before copying it over.
    /// </summary>
    [ProtoMember(4)] public string? request_player_name { get; set; }
    [ProtoMember(5)] public long request_player_party_id { get; set; }
    [ProtoMember(6, IsRequired = true)] public long target_player_id { get; set; }
    /// <summary>
    /// Sent as the four raw bytes of a float. Changing the type to int under the same number would
    /// not turn 30f into 30.
    /// </summary>
    [ProtoMember(7, IsRequired = true)] public float wating_seconds { get; set; }
}

/// <summary>Accepts or refuses a challenge.</summary>
[ProtoContract]
public sealed class AnswerInviteArena : Extensible, IHasStatus
{
    /// <summary>
    /// Fields 1 to 6 have the numbers and types of InviteArena, so an answer can be filled by
    /// copying them. From 7 on the two differ: a float there, a bool here.
    /// </summary>
    [ProtoMember(1)] public int arena_type { get; set; }
    [ProtoMember(2)] public int arena_sub_type { get; set; }
    [ProtoMember(3)] public long request_player_id { get; set; }
    [ProtoMember(4), DefaultValue("")] public string request_player_name { get; set; } = "";
    [ProtoMember(5)] public long request_player_party_id { get; set; }
    [ProtoMember(6)] public long target_player_id { get; set; }
    /// <summary>
    /// A refusal is false and therefore not written, so an answer in which this was never set reads
    /// as a refusal too.
    /// </summary>
    [ProtoMember(7)] public bool is_accepted { get; set; }
    [ProtoMember(8)] public int status { get; set; }
    [ProtoMember(9), DefaultValue("")] public string message { get; set; } = "";
}

/// <summary>Calls a challenge off, from either side.</summary>
[ProtoContract]
public sealed class RequestArenaFriendlyCancel : Extensible, IRequest<RequestArenaFriendlyCancel.Result>, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    /// <summary>
    /// The two ids below don't say which side is calling off; this flag does. Left unset, it reads
    /// as false.
    /// </summary>
    [ProtoMember(3)] public bool is_requst_player { get; set; }
    [ProtoMember(4)] public int arena_sub_type { get; set; }
    [ProtoMember(5)] public long request_player_id { get; set; }
    [ProtoMember(6)] public long target_player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>A search or challenge was called off.</summary>
[ProtoContract]
public sealed class CancelInviteArena : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public int arena_type { get; set; }
    [ProtoMember(4)] public int arena_sub_type { get; set; }
    [ProtoMember(5)] public long request_player_id { get; set; }
    [ProtoMember(6), DefaultValue("")] public string request_player_name { get; set; } = "";
    [ProtoMember(8)] public long target_player_id { get; set; }
    [ProtoMember(9), DefaultValue("")] public string target_player_name { get; set; } = "";
    /// <summary>
    /// The one field that CloseInviteArena lacks. Both classes skip 2 and 7 and agree on the
    /// numbers up to 9, so a change to a shared field belongs in both.
    /// </summary>
    [ProtoMember(10), DefaultValue("")] public string not_ready_player_name { get; set; } = "";
}

/// <summary>A search or challenge has ended.</summary>
[ProtoContract]
public sealed class CloseInviteArena : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public int arena_type { get; set; }
    [ProtoMember(4)] public int arena_sub_type { get; set; }
    [ProtoMember(5)] public long request_player_id { get; set; }
    [ProtoMember(6), DefaultValue("")] public string request_player_name { get; set; } = "";
    [ProtoMember(8)] public long target_player_id { get; set; }
    [ProtoMember(9), DefaultValue("")] public string target_player_name { get; set; } = "";
}

/// <summary>Asks for the player's arena results.</summary>
[ProtoContract]
public sealed class RequestTPlayerArenaInfoTotal : Extensible, IRequest<RequestTPlayerArenaInfoTotal.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Null when field 3 is absent. Present but empty is another case: the object exists, with
        /// season 0 and two empty lists.
        /// </summary>
        [ProtoMember(3)] public TPlayerArenaInfoTotal? arena_info_total { get; set; }
    }
}

/// <summary>Asks for the champions of one arena size.</summary>
[ProtoContract]
public sealed class RequestArenaRanker : Extensible, IRequest<RequestArenaRanker.Result>, IRepeatable
{
    /// <summary>
    /// Takes the kind of value that other messages call arena_sub_type, not arena_type.
    /// </summary>
    [ProtoMember(1)] public int type { get; set; } // ArenaSubType

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// There is no setter, so the reader adds to this list; reading a second reply into the
        /// same object would append to the first.
        /// </summary>
        [ProtoMember(3)] public List<TPlayerArenaRanker> ranker { get; } = [];
    }
}

/// <summary>Claims the reward of a past season.</summary>
[ProtoContract]
public sealed class GetArenaSeasonReward : Extensible, IRequest<GetArenaSeasonReward.Result>
{
    [ProtoMember(1)] public int season_id { get; set; }

    /// <summary>
    /// The reply doesn't repeat season_id, so the caller has to remember which season it asked for.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>How an arena match ended.</summary>
[ProtoContract]
public sealed class ArenaResultOpen : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public TRoom? room { get; set; }
    [ProtoMember(4)] public int season_ID { get; set; }
    [ProtoMember(5)] public int arena_type { get; set; }
    [ProtoMember(6)] public int arena_sub_type { get; set; }
    /// <summary>
    /// A change, not the new total, which belongs in rating below. The int is signed, and a
    /// negative one costs more: the value 12 takes one byte, -12 takes ten.
    /// </summary>
    [ProtoMember(7)] public int added_rating { get; set; }
    [ProtoMember(8)] public int added_gold { get; set; }
    [ProtoMember(9)] public TPlayerRating? rating { get; set; }
    [ProtoMember(10)] public TPlayerTotalRecord? totalRecord { get; set; }
}

/// <summary>A duel in the open begins.</summary>
[ProtoContract]
public sealed class StartFieldArena : Extensible
{
    /// <summary>
    /// No duel id is sent, so the two unit ids inside are what can link this to its StopFieldArena.
    /// </summary>
    [ProtoMember(1)] public TFieldArena? fieldArena { get; set; }
}

/// <summary>A duel in the open ends.</summary>
[ProtoContract]
public sealed class StopFieldArena : Extensible
{
    [ProtoMember(1)] public TFieldArena? fieldArena { get; set; }
}

/// <summary>Counts down a warning to a duellist.</summary>
[ProtoContract]
public sealed class ShowFieldArenaWarning : Extensible
{
    /// <summary>
    /// Written at 0 too, so a countdown step of 0 is still present in the bytes.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int count { get; set; }
}

/// <summary>Lets the character fight on after the player quits.</summary>
[ProtoContract]
public sealed class ReserveNextOfflineBattle : Extensible, IRequest<ReserveNextOfflineBattle.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>What the character won while the player was away.</summary>
[ProtoContract]
public sealed class ShowResultOfflineBattle : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public int duration { get; set; } // seconds
    [ProtoMember(4)] public int killCount { get; set; }
    [ProtoMember(5)] public int gotExp { get; set; }
    [ProtoMember(6)] public int gotCoin { get; set; }
    [ProtoMember(7)] public List<TItem> gotItem { get; } = [];
}

/// <summary>A line for the battle log.</summary>
[ProtoContract]
public sealed class SendPlayerBattleInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";
}
