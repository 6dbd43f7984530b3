namespace Orvane.Wire;

/// <summary>Keeps a connection alive; the server's also carries its clock.</summary>
[ProtoContract]
public sealed class Ping : Extensible, IRequest<Ping>
{
    [ProtoMember(2)] public double time { get; set; } // Unix seconds
    [ProtoMember(4)] public int latency { get; set; } // milliseconds
}

/// <summary>Several messages in one frame.</summary>
[ProtoContract]
public sealed class PacketGathering : Extensible
{
    [ProtoMember(1)] public List<Packet> packets { get; } = [];
    [ProtoMember(2)] public List<UnitMove> unitMoves { get; } = [];
    [ProtoMember(3)] public List<UnitMove2> unitMoves2 { get; } = [];
}

/// <summary>The application went to the background, or came back.</summary>
[ProtoContract]
public sealed class NotifyApplicationPause : Extensible
{
    [ProtoMember(1, IsRequired = true)] public bool pauseStatus { get; set; }
}

/// <summary>Sends the client to another game server.</summary>
[ProtoContract]
public sealed class ClientChangeServer : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string host { get; set; } = "";
}

/// <summary>Somebody logged in to this account elsewhere.</summary>
[ProtoContract]
public sealed class DisconnectedByOtherDevice : Extensible;
