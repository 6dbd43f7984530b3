/*
 * Holds the data of three exchanges: listing channels, waiting in the login queue and checking
 * entry tickets. A request names its reply class through IRequest, and the envelope's id pairs the
 * two; the queue records declare no reply. Nothing is validated here: WireCodec writes the
 * properties by their ProtoMember numbers, and Packet.Get gives null for a reply that it cannot
 * read. A property may be renamed without touching the wire, but not renumbered.
 */
namespace Orvane.Wire;

/// <summary>Asks for the channels that the player may change to.</summary>
[ProtoContract]
public sealed class GetChannels : Extensible, IRequest<GetChannels.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayer> onlineFriends { get; } = [];
        [ProtoMember(4)] public List<TRoomStub> channels { get; } = [];
        /// <summary>
        /// Null when the reply has no field 5. Decoding builds a separate object even when the same
        /// room also stands in channels, so compare ids, not references.
        /// </summary>
        [ProtoMember(5)] public TRoomStub? myChannel { get; set; }
    }
}

/// <summary>A room as one row of a list.</summary>
[ProtoContract]
public sealed class TRoomStub : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(3)] public bool hasSecret { get; set; }
    [ProtoMember(4)] public int players { get; set; }
    [ProtoMember(5)] public int maxPlayers { get; set; }
    [ProtoMember(6)] public int mode { get; set; }
    [ProtoMember(7)] public int type { get; set; }
    [ProtoMember(8), DefaultValue("")] public string details { get; set; } = "";
    [ProtoMember(10)] public int mapID { get; set; }
    [ProtoMember(11)] public int roomChannelID { get; set; }
    [ProtoMember(12)] public bool locked { get; set; }
    [ProtoMember(14)] public int serverChannelID { get; set; }
    [ProtoMember(15)] public bool boss_spawn { get; set; }
}

/// <summary>A channel's name and address.</summary>
[ProtoContract]
public sealed class TChannel : Extensible
{
    /// <summary>
    /// The channels of GetChannels.Result are of class TRoomStub, not of this one, and their id is
    /// a long.
    /// </summary>
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string host { get; set; } = "";
}

/// <summary>Asks how the login queue stands.</summary>
[ProtoContract]
public sealed class CheckLoginWaiting : Extensible;

/// <summary>Leaves the login queue.</summary>
[ProtoContract]
public sealed class CancelLoginWaiting : Extensible;

/// <summary>How the login queue stands.</summary>
[ProtoContract]
public sealed class LoginWaitingUpdated : Extensible
{
    [ProtoMember(1)] public TServer? server { get; set; }
    [ProtoMember(2)] public int waitingPlayers { get; set; }
    [ProtoMember(3)] public bool loginAvailable { get; set; }
}

/// <summary>Asks whether the player has an entry ticket.</summary>
[ProtoContract]
public sealed class CheckTicket : Extensible, IRequest<CheckTicket.Result>
{
    [ProtoMember(1)] public int ticketID { get; set; }
    /// <summary>
    /// The class does not carry IRepeatable, so nothing vouches for sending it again after a lost
    /// connection.
    /// </summary>
    [ProtoMember(2)] public bool buyTicket { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(8)] public int ticketCashPrice { get; set; }
    }
}

/// <summary>Asks which party members lack the ticket for a map.</summary>
[ProtoContract]
public sealed class CheckTicketMembers : Extensible, IRequest<CheckTicketMembers.Result>
{
    [ProtoMember(1)] public long mapID { get; set; }
    [ProtoMember(2)] public long freeTicketID { get; set; }
    [ProtoMember(3)] public long ticketID { get; set; }
    [ProtoMember(4)] public long needCount { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Has no setter, so fill it with Add. Repeated fields accumulate: if Packet.Set attaches
        /// two results with 2 and 3 names, Get reads one result with 5.
        /// </summary>
        [ProtoMember(2)] public List<string> names { get; } = [];
    }
}
