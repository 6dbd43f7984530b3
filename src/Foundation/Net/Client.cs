using System.Collections.Concurrent;
using System.Net.Sockets;
using ProtoBuf;

namespace Orvane;

/// <summary>
/// A connection to a server. Everything here is for the main thread and none of it blocks: a <see cref="Link"/> works the socket,
/// and <see cref="Pump"/> reports, once a frame, what became of it and what arrived.
/// </summary>
public abstract partial class Client : EventPublisher, IDisposable
{
    public const int ConnectTimeoutMilliseconds = 10_000;
    public const double PingSeconds = 10;
    public const double SilenceSeconds = Constants.CONNECTION_PING_TIMEOUT;

    protected const int DefaultBufferSize = 81_920;

    static readonly Ping Heartbeat = new();

    readonly int bufferSize;
    ConcurrentQueue<DeserializedPacket> packets = new();
    Link? link;
    Link? closedLink;
    bool isConnecting;
    double lastPingAt = Time.Unscaled;
    double pingTimer;

    protected Client(int bufferSize)
    {
        this.bufferSize = bufferSize;
        Task.Run(WireCodec.WarmUp);
    }

    /// <summary>The byte that frames are scrambled with, a setting of the deployment. Read at each connect.</summary>
    public static byte KEY { get; set; } = FrameFormat.DefaultKey;

    public bool Connected => Diversion != null || (!isConnecting && link?.State == LinkState.Open);

    /// <summary>The host of the last <see cref="Connect"/>.</summary>
    protected string _address { get; private set; } = "";

    protected int _port { get; private set; }

    /// <summary>The link in use and the one closed last, which may still be saying its farewell.</summary>
    internal (Link? Current, Link? Closed) Links => (link, closedLink);

    /// <summary>Gets what is sent, with its number, in the place of a link.</summary>
    internal Action<Client, long, IExtensible>? Diversion { get; set; }

    internal Func<string, int, CancellationToken, Socket?> OpenSocket { get; set; } =
        (host, port, cancel) => TimeOutTcpClient.Connect(host, port, ConnectTimeoutMilliseconds, cancel);

    /// <summary>
    /// Silently drops the old socket with all that was under way, and starts on a new one. A later pump calls either
    /// <see cref="HandleConnected"/> or <see cref="HandleConnectFailed"/>, once.
    /// </summary>
    public void Connect(string address, int port)
    {
        CloseSilently();
        DropCallbacks();
        packets = new ConcurrentQueue<DeserializedPacket>();
        _address = address;
        _port = port;
        RefreshLastPingAt();
        isConnecting = true;
        var open = OpenSocket;
        link = new Link(cancel => open(address, port, cancel), packets, bufferSize, KEY);
    }

    /// <param name="forceClose">The close was asked for, so nothing should reconnect. Ends a pending connect too.</param>
    /// <param name="isDispatchEvent">Whether listeners are notified.</param>
    public virtual void Close(bool forceClose, bool isDispatchEvent)
    {
        // The last words of a server that hangs up are heard, but nobody listens any more who has hung up.
        if (forceClose)
            packets = new ConcurrentQueue<DeserializedPacket>();
        if (link == null || (isConnecting && !forceClose))
            return;
        bool wasConnected = !isConnecting;
        CloseSilently();
        if (wasConnected)
            HandleDisconnected(forceClose, isDispatchEvent);
    }

    public virtual void CloseSilently()
    {
        if (link == null)
            return;
        link.Close();

        // A socket that was never reported as connected has nothing to say either.
        if (isConnecting)
            packets = new ConcurrentQueue<DeserializedPacket>();
        closedLink = link;
        link = null;
        isConnecting = false;
        AbandonRequests();
    }

    /// <summary>Once a frame: delivers what arrived, expires requests, pings, and closes a dead or silent connection.</summary>
    public virtual void Pump()
    {
        ReportConnect();

        // Seen before the queue is emptied, so that a server's last messages are handled before its disconnection.
        var ended = link?.State == LinkState.Ended ? link : null;
        if (!isConnecting)
            Deliver();
        ExpireRequests();
        if (link == null || isConnecting)
            return;

        KeepAlive(link);
        if (link == ended || Time.Unscaled - lastPingAt > SilenceSeconds)
            Close(forceClose: false, isDispatchEvent: true);
    }

    /// <summary>Restarts the count of the server's silence.</summary>
    public void RefreshLastPingAt() => lastPingAt = Time.Unscaled;

    /// <summary>Queues an envelope for the next pump as if it had arrived.</summary>
    public void AddDeserializeHandlePacket(Packet p) => packets.Enqueue(DeserializedPacketMapper.Decode(p));

    public void Dispose()
    {
        // Nothing may be shown or hidden any more.
        callbacks.Clear();
        CloseSilently();
        closedLink?.WaitUntilClosed();
    }

    protected virtual void HandleConnected() { }

    protected virtual void HandleConnectFailed() { }

    protected virtual void HandleDisconnected(bool forceClose, bool isDispatchEvent) { }

    void ReportConnect()
    {
        if (!isConnecting || link!.State == LinkState.Connecting)
            return;

        isConnecting = false;
        if (link.State == LinkState.Failed)
        {
            link = null;
            Guarded.Run(HandleConnectFailed, "Handling a failed connect failed");
        }
        else
        {
            Guarded.Run(HandleConnected, "Handling a connect failed");
        }
    }

    void Deliver()
    {
        // Only what is here now, or a flood would never let the frame end; and nothing more once a handler has reconnected.
        var queue = packets;
        for (int left = queue.Count; left > 0 && queue == packets && queue.TryDequeue(out var packet); left--)
        {
            try
            {
                HandlePacket(packet);
            }
            catch (Exception error)
            {
                Log.Error($"Handling {packet.type} (id {packet.id}) failed", error);
            }
        }
    }

    void KeepAlive(Link current)
    {
        if (current.TakePing())
            RefreshLastPingAt();

        pingTimer += Time.UnscaledDelta;
        if (pingTimer >= PingSeconds)
        {
            pingTimer = 0;
            SendPacket(Packet.Type.Ping, Heartbeat);
        }
    }
}
