/*
 * Carries the messages that look up clans and their members, from the player's own clan to a paged
 * search, and the notice that the player's clan changed. The requests only read, and they bear
 * IRepeatable, which the clan requests that change something do not. Full answers hold a TClan,
 * while search rows hold the shorter TClanStub. ClanUpdated is not a request and has no status.
 */
namespace Orvane.Wire;

/// <summary>Asks for the player's own clan.</summary>
[ProtoContract]
public sealed class GetClan : Extensible, IRequest<GetClanResult>, IRepeatable;

/// <summary>The player's clan and its open applications.</summary>
[ProtoContract]
public sealed class GetClanResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    /// <summary>
    /// Null when the answer holds no clan, which a caller must handle before it reads any member of
    /// it.
    /// </summary>
    [ProtoMember(3)] public TClan? clan { get; set; }
    [ProtoMember(4)] public bool pushEnabled { get; set; }
    [ProtoMember(5)] public List<TPlayer> joinRequests { get; } = [];
}

/// <summary>Asks for any clan by its id.</summary>
[ProtoContract]
public sealed class GetClanInfo : Extensible, IRequest<GetClanInfo.Result>, IRepeatable
{
    [ProtoMember(1)] public long id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TClan? clan { get; set; }
    }
}

/// <summary>Asks which clan members could be invited.</summary>
[ProtoContract]
public sealed class GetClanMembers : Extensible, IRequest<GetClanMembers.Result>, IRepeatable
{
    /// <summary>
    /// A false flag is left off the wire, so a request with neither flag set is empty and excludes
    /// nobody.
    /// </summary>
    [ProtoMember(1)] public bool exclude_party_member { get; set; }
    [ProtoMember(2)] public bool exclude_offline_member { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayer> members { get; } = [];
    }
}

/// <summary>Asks for all members of a clan.</summary>
[ProtoContract]
public sealed class GetClanTotalMembers : Extensible, IRequest<GetClanTotalMembers.Result>, IRepeatable
{
    [ProtoMember(1)] public long clan_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayer> members { get; } = [];
    }
}

/// <summary>Asks for a page of clans.</summary>
[ProtoContract]
public sealed class SearchClans : Extensible, IRequest<SearchClans.Result>, IRepeatable
{
    [ProtoMember(1), DefaultValue("")] public string keyword { get; set; } = "";
    [ProtoMember(2)] public bool onlyAutoAllow { get; set; }
    /// <summary>
    /// The position in the search has two parts, startIndex and lastName. The result returns
    /// nextIndex and lastName to match, so carry both into the request for the next page and keep
    /// the keyword, filters and order as they were.
    /// </summary>
    [ProtoMember(3)] public long startIndex { get; set; }
    [ProtoMember(4)] public bool orderByRank { get; set; }
    [ProtoMember(5)] public bool includeMyClan { get; set; }
    [ProtoMember(6)] public int orderType { get; set; }
    [ProtoMember(7)] public int count { get; set; }
    [ProtoMember(8), DefaultValue("")] public string lastName { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TClanStub> clans { get; } = [];
        /// <summary>
        /// Held apart from the page in clans, and null when absent, so a caller that shows both
        /// must merge them itself.
        /// </summary>
        [ProtoMember(4)] public TClanStub? myClan { get; set; }
        [ProtoMember(5)] public long nextIndex { get; set; }
        [ProtoMember(6), DefaultValue("")] public string lastName { get; set; } = "";
    }
}

/// <summary>The player's clan changed.</summary>
[ProtoContract]
public sealed class ClanUpdated : Extensible
{
    [ProtoMember(1)] public long clan_id { get; set; }
    /// <summary>
    /// Can be null, so a receiver should test it before replacing the clan it holds; clan_id still
    /// tells which clan is meant.
    /// </summary>
    [ProtoMember(2)] public TClan? clan { get; set; }
}
