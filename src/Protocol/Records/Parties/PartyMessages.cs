/*
 * Defines the messages for forming, editing, joining, leaving and finding parties, and for sharing
 * targets. Requests such as PartyCreate and PartyJoin have a nested Result, while PartyCreated,
 * PartyEdited, PartyJoined and PartyLeaved are separate notices that repeat a status of their own.
 * Where a reply or notice brings a TParty, it is nullable and must be checked before use. Handling
 * a Result and its notice should bear being done twice, as both can carry the same party.
 */
namespace Orvane.Wire;

/// <summary>Forms a party.</summary>
[ProtoContract]
public sealed class PartyCreate : Extensible, IRequest<PartyCreate.Result>
{
    [ProtoMember(1)] public bool edit { get; set; }
    [ProtoMember(2)] public TParty? party { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TParty? party { get; set; }
    }
}

/// <summary>The player's new party.</summary>
[ProtoContract]
public sealed class PartyCreated : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public TParty? party { get; set; }
}

/// <summary>Changes the party's settings.</summary>
[ProtoContract]
public sealed class PartyEdit : Extensible, IRequest<PartyEdit.Result>
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// The members here travel as values, not as changes: a min_level left alone arrives as 0,
    /// which the receiver cannot tell from a chosen 0. Fill in the settings that are to stay before
    /// sending.
    /// </summary>
    [ProtoMember(2)] public int min_level { get; set; }
    [ProtoMember(3)] public int max_player_count { get; set; }
    [ProtoMember(4), DefaultValue("")] public string secret { get; set; } = "";
    [ProtoMember(5)] public int objective_min_level { get; set; }
    [ProtoMember(6)] public int objective_max_level { get; set; }
    [ProtoMember(7)] public int objective_map_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The party's settings changed.</summary>
[ProtoContract]
public sealed class PartyEdited : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(2)] public TParty? party { get; set; }
}

/// <summary>Joins a party, or asks its master to be let in.</summary>
[ProtoContract]
public sealed class PartyJoin : Extensible, IRequest<PartyJoin.Result>
{
    [ProtoMember(1)] public long partyID { get; set; }
    [ProtoMember(2), DefaultValue("")] public string secret { get; set; } = "";
    /// <summary>
    /// False is not written, so a join without an invitation and a message lacking this field look
    /// the same to the receiver.
    /// </summary>
    [ProtoMember(3)] public bool invited { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TParty? party { get; set; }
    }
}

/// <summary>The player is now in this party.</summary>
[ProtoContract]
public sealed class PartyJoined : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public TParty? party { get; set; }
}

/// <summary>Leaves the party.</summary>
[ProtoContract]
public sealed class PartyLeave : Extensible, IRequest<PartyLeave.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The player is out of the party.</summary>
[ProtoContract]
public sealed class PartyLeaved : Extensible, IHasStatus
{
    /// <summary>
    /// Names no party, so the receiver has to know from its own state which one it left.
    /// </summary>
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>The party's members or their states changed.</summary>
[ProtoContract]
public sealed class PartyUpdated : Extensible
{
    /// <summary>
    /// There is no status to test here, only the party, which is null if it did not arrive.
    /// </summary>
    [ProtoMember(1)] public TParty? party { get; set; }
}

/// <summary>Asks for a party's present state.</summary>
[ProtoContract]
public sealed class RequestPartyUpdated : Extensible
{
    /// <summary>
    /// No IRequest is declared, so no reply can be awaited for this message; PartyUpdated is the
    /// message here that carries such a state.
    /// </summary>
    [ProtoMember(1)] public long partyID { get; set; }
}

/// <summary>Asks for parties to join.</summary>
[ProtoContract]
public sealed class PartySearch : Extensible, IRequest<PartySearch.Result>, IRepeatable
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// Together with count this marks out a page: startIndex 20 and count 10 cover places 20 to 29,
    /// and the next page starts at 30.
    /// </summary>
    [ProtoMember(2)] public int startIndex { get; set; }
    [ProtoMember(3)] public int count { get; set; }
    [ProtoMember(4)] public long player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// A list despite its singular name; it is empty, not null, when no party was sent.
        /// </summary>
        [ProtoMember(3)] public List<TParty> party { get; } = [];
    }
}

/// <summary>Applies to several parties at once.</summary>
[ProtoContract]
public sealed class RequestJoinParties : Extensible, IRequest<RequestJoinParties.Result>
{
    [ProtoMember(1)] public List<long> ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>A member chose another target.</summary>
[ProtoContract]
public sealed class PartyMemberTargetChange : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long player_id { get; set; }
    /// <summary>
    /// IsRequired sends a 0 as well, so a target of 0 is stated openly. In SetGroupLeaderTarget a 0
    /// is left out and only comes back as the default.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long target_unit_id { get; set; }
}

/// <summary>The master marked a target for the party.</summary>
[ProtoContract]
public sealed class SetGroupLeaderTarget : Extensible
{
    [ProtoMember(1)] public long playerID { get; set; }
    [ProtoMember(2)] public long attackUnitID { get; set; }
}
