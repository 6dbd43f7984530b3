/*
 * Carries the messages by which players enter and leave a clan: founding, applying, admitting,
 * inviting, leaving, expelling and ending it. Requests are paired with their answers through
 * IRequest, and the answers report their outcome in status. GotRequestJoinClan stands apart: it is
 * no request, has no answer and holds no data, so a receiver that wants the applicants has to ask
 * for them, for instance through GetClan and its joinRequests.
 */
namespace Orvane.Wire;

/// <summary>Founds a clan.</summary>
[ProtoContract]
public sealed class CreateClan : Extensible, IRequest<CreateClanResult>
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2)] public int joinType { get; set; }
    [ProtoMember(3)] public int emblem_id { get; set; }
    /// <summary>
    /// A uint colour value, unlike the int emblem_color_id by which ChangeClanEmblem later changes
    /// it.
    /// </summary>
    [ProtoMember(4)] public uint emblem_color { get; set; }
    [ProtoMember(5), DefaultValue("")] public string introduction { get; set; } = "";
    [ProtoMember(6)] public int flag_id { get; set; }
    [ProtoMember(7)] public uint flag_color { get; set; }
}

/// <summary>Answers the founding of a clan.</summary>
[ProtoContract]
public sealed class CreateClanResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public long createdTime { get; set; } // Unix milliseconds
    /// <summary>
    /// Stays null when the answer holds no clan, so check it before use, whatever the status says.
    /// </summary>
    [ProtoMember(4)] public TClan? clan { get; set; }
}

/// <summary>Joins a clan or applies to it.</summary>
[ProtoContract]
public sealed class JoinClan : Extensible, IRequest<JoinClan.Result>
{
    [ProtoMember(1)] public long id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Milliseconds, while TClan.disable_at counts seconds: the same moment is 1700000000000
        /// here and 1700000000 there. An absent value reads as 0.
        /// </summary>
        [ProtoMember(3)] public long until_at { get; set; } // Unix milliseconds
        [ProtoMember(4)] public bool leave_forced { get; set; }
        /// <summary>
        /// Joining and applying share this answer, so a caller must be ready for null here and not
        /// take a reply as proof of membership.
        /// </summary>
        [ProtoMember(5)] public TClan? clan { get; set; }
    }
}

/// <summary>Takes an application back.</summary>
[ProtoContract]
public sealed class CancelJoinClan : Extensible, IRequest<CancelJoinClan.Result>
{
    [ProtoMember(1)] public long id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks where the player has applied.</summary>
[ProtoContract]
public sealed class GetAppliedClanList : Extensible, IRequest<GetAppliedClanList.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TClanStub> clans { get; } = [];
    }
}

/// <summary>Somebody applied to the player's clan.</summary>
[ProtoContract]
public sealed class GotRequestJoinClan : Extensible;

/// <summary>Admits applicants.</summary>
[ProtoContract]
public sealed class AllowJoinClan : Extensible, IRequest<AllowJoinClan.Result>
{
    /// <summary>
    /// A list in spite of its singular name, so one request can admit several applicants. The
    /// single status answers for the whole list and gives no outcome per player.
    /// </summary>
    [ProtoMember(1)] public List<long> playerID { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Turns applicants down.</summary>
[ProtoContract]
public sealed class DisallowJoinClan : Extensible, IRequest<DisallowJoinClan.Result>
{
    [ProtoMember(1)] public List<long> playerID { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Invites a player by name.</summary>
[ProtoContract]
public sealed class InviteClan : Extensible, IRequest<InviteClanResult>
{
    /// <summary>
    /// The player is named by text here, while AllowJoinClan and BanClanMember take numeric ids.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
}

/// <summary>Answers an invitation to the clan.</summary>
[ProtoContract]
public sealed class InviteClanResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>Leaves the clan.</summary>
[ProtoContract]
public sealed class LeaveClan : Extensible, IRequest<LeaveClanResult>;

/// <summary>Answers leaving the clan.</summary>
[ProtoContract]
public sealed class LeaveClanResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>Expels a member.</summary>
[ProtoContract]
public sealed class BanClanMember : Extensible, IRequest<BanClanMember.Result>
{
    [ProtoMember(1)] public long playerID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Empty rather than null when the answer brings no text, so it can be tested by length
        /// alone.
        /// </summary>
        [ProtoMember(2), DefaultValue("")] public string message { get; set; } = "";
    }
}

/// <summary>Schedules the clan's end, calls it off, or with neither flag ends the clan now.</summary>
[ProtoContract]
public sealed class DestroyClan : Extensible, IRequest<DestroyClan.Result>
{
    /// <summary>
    /// Both flags are false by default and false is left off the wire, so an untouched request has
    /// an empty payload and ends the clan at once. Set reserve to schedule the end, which TClan
    /// shows as destroy_reserved, or cancel to call it off.
    /// </summary>
    [ProtoMember(1)] public bool reserve { get; set; }
    [ProtoMember(2)] public bool cancel { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
