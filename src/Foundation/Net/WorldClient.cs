namespace Orvane;

/// <summary>The connection to the game server. It publishes its life and its packets, and keeps the server clock.</summary>
public sealed class WorldClient : Client
{
    // The years 2 to 9998, which leaves the clock room to run and to be shifted into any zone.
    static readonly double EarliestTime = GameTime.ToSeconds(DateTime.MinValue.AddYears(1));
    static readonly double LatestTime = GameTime.ToSeconds(DateTime.MaxValue.AddYears(-1));

    WorldClient() : base(DefaultBufferSize) { }

    /// <summary>Moves are too many to offer to every screen: they are published here alone, for the game scene.</summary>
    public EventPublisher UnitMoves { get; } = new();

    /// <summary>The chat connection, which goes down whenever this one does.</summary>
    public Client? Chat { get; set; }

    public static WorldClient Get() => Stage.Local(static () => new WorldClient());

    protected override void HandleConnected() => DispatchEvent(GameEventType.SOCKET_CONNECTED);

    protected override void HandleConnectFailed() => DispatchEvent(GameEventType.SOCKET_CONNECT_FAILED);

    protected override void HandleDisconnected(bool forceClose, bool isDispatchEvent)
    {
        if (isDispatchEvent)
            DispatchEvent(GameEventType.SOCKET_DISCONNECTED);
        Chat?.Close(forceClose: true, isDispatchEvent: true);
    }

    protected override bool HandlePacket(DeserializedPacket packet)
    {
        base.HandlePacket(packet);
        if (packet.type is Packet.Type.UnitMove or Packet.Type.UnitMove2)
            UnitMoves.DispatchEvent(GameEventType.SOCKET_GOT_PACKET, packet);
        else if (packet.type != Packet.Type.Ping || TrySetClock(packet.Get<Ping>()))
            DispatchEvent(GameEventType.SOCKET_GOT_PACKET, packet);
        return false;
    }

    static bool TrySetClock(Ping? ping)
    {
        double serverTime = ping == null ? double.NaN : ping.time + (double)ping.latency / TimeSpan.MillisecondsPerSecond;
        if (serverTime >= EarliestTime && serverTime <= LatestTime)
        {
            GameTime.Get().SetServerTime(Time.Unscaled, serverTime);
            return true;
        }

        Log.Once(LogLevel.Warning, "Ignored a ping without a usable time.");
        return false;
    }
}
