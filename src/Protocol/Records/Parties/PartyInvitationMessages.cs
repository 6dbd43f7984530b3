/*
 * Defines the messages that bring players into a party: finding and inviting them, turning an
 * invitation down, admitting an applicant and advertising. Most requests nest their own Result
 * with a status. DenyInvitedParty declares no reply, so there is nothing to wait for after sending
 * it.
 */
namespace Orvane.Wire;

/// <summary>Invites a player, by id or by name.</summary>
[ProtoContract]
public sealed class InviteParty : Extensible, IRequest<InviteParty.Result>
{
    [ProtoMember(1)] public long playerID { get; set; }
    /// <summary>
    /// The declared default equals the initial value, so an untouched name is not written, and a
    /// reader that gets no name keeps the initial value instead of null.
    /// </summary>
    [ProtoMember(2), DefaultValue("")] public string playerName { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Invites several players.</summary>
[ProtoContract]
public sealed class InvitePartyAll : Extensible, IRequest<InvitePartyAll.Result>
{
    [ProtoMember(1)] public List<long> playerIDs { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks whom the player could invite.</summary>
[ProtoContract]
public sealed class SearchPlayersForParty : Extensible, IRequest<SearchPlayersForParty.Result>, IRepeatable
{
    [ProtoMember(1)] public int type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayerStub> players { get; } = [];
    }
}

/// <summary>Turns an invitation down.</summary>
[ProtoContract]
public sealed class DenyInvitedParty : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long party_id { get; set; }
}

/// <summary>The master admits an applicant.</summary>
[ProtoContract]
public sealed class AcceptJoinParty : Extensible, IRequest<AcceptJoinParty.Result>
{
    [ProtoMember(1, IsRequired = true)] public long party_id { get; set; }
    /// <summary>
    /// IsRequired on both ids has them written whatever their value, so the pair of party and
    /// applicant goes out complete.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Pays to advertise the party in the chat.</summary>
[ProtoContract]
public sealed class BuyAdvertiseParty : Extensible, IRequest<BuyCashItem.Result>
{
    /// <summary>
    /// The reply type belongs to BuyCashItem, so a change to that Result also changes what this
    /// request gets back.
    /// </summary>
    [ProtoMember(1)] public bool special { get; set; }
    [ProtoMember(2)] public uint color { get; set; } // 0xAARRGGBB
}
