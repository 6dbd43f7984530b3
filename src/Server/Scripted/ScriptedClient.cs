using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Orvane.Practice;

/// <summary>
/// A player without a window, on a real socket: a second player for a journey, a walker for a benchmark, a forger for a test.
/// A server that is driven by hand moves its scripted clients in its tick; with any other, call <see cref="Update"/> often.
/// </summary>
public sealed partial class ScriptedClient : IDisposable
{
    const double PingInterval = 10;
    const int ChunkLength = 16 * 1024;

    readonly PracticeServer server;
    readonly Peer peer;
    readonly FrameReader reader;
    readonly Dictionary<long, IExtensible?> replies = [];
    long lastRequestID;
    double nextPingAt;

    /// <param name="port">The game port, unless another is given.</param>
    public ScriptedClient(PracticeServer server, string account, int? port = null)
    {
        this.server = server;
        Account = account;
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Connect(IPAddress.Loopback, port ?? server.Ports.World);
        peer = new Peer(socket);
        reader = new FrameReader(server.Options.Key);
        walker = new Walker(move => Send(move));
        nextPingAt = server.RealNow + PingInterval;
        if (server.Options.IsDrivenByHand)
            server.Attach(this);
    }

    public string Account { get; }

    public bool IsConnected => !peer.IsClosed;

    /// <summary>All that arrived and was not taken, batches opened, in order.</summary>
    public List<IExtensible> Inbox { get; } = [];

    /// <summary>Keeps no inbox and minds no other unit, which makes hundreds of these cheap.</summary>
    public bool IgnoresMessages { get; init; }

    /// <summary>Frames that could not be read, and were skipped.</summary>
    public int UnreadableFrames { get; private set; }

    internal Traffic Traffic =>
        new(peer.LocalPort, peer.RemotePort, IsConnected, peer.BytesWritten + peer.BytesQueued, peer.BytesRead);

    public void Send(IExtensible record, long id = 0) => SendBytes(Frames.Of(record, server.Options.Key, id));

    public void SendBytes(byte[] bytes)
    {
        peer.Enqueue(bytes);
        peer.Flush(double.PositiveInfinity);
    }

    /// <summary>Sends a request and waits for the reply that carries its id.</summary>
    public TReply Request<TReply>(IExtensible request) where TReply : IExtensible
    {
        long id = ++lastRequestID;
        replies[id] = null;
        Send(request, id);
        WaitUntil(() => replies[id] != null, $"the reply to {request.GetType().Name}");
        replies.Remove(id, out var reply);
        return (TReply)reply!;
    }

    /// <summary>Waits for a message of that kind, and takes the first out of the inbox.</summary>
    public T Take<T>() where T : IExtensible
    {
        WaitUntil(() => Inbox.OfType<T>().Any(), typeof(T).Name);
        var record = Inbox.OfType<T>().First();
        Inbox.Remove(record);
        return record;
    }

    /// <summary>
    /// The clock of a server that is driven by hand stands still meanwhile, so what is not on its way fails at once.
    /// </summary>
    public void WaitUntil(Func<bool> condition, string what)
    {
        if (server.Options.IsDrivenByHand)
            server.Settle();

        for (long start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(1))
        {
            if (server.Options.IsDrivenByHand || !IsConnected || Stopwatch.GetElapsedTime(start) > PracticeServer.WaitLimit)
                throw new TimeoutException(
                    $"{Account} waited in vain for {what}{(IsConnected ? "" : ": the connection has ended")}.");
            Update();
        }
    }

    /// <summary>Reads what has arrived, walks on to the clock's time, and pings.</summary>
    public void Update()
    {
        double now = server.RealNow;
        Receive();
        if (!IsConnected)
            return;

        WalkOn(server.Now);
        if (now >= nextPingAt)
        {
            nextPingAt = now + PingInterval;
            Send(new Ping());
        }
        peer.Flush(now);
    }

    /// <summary>Closes the socket without logging out.</summary>
    public void Dispose()
    {
        peer.Close();
        server.Detach(this);
    }

    void Receive()
    {
        Span<byte> chunk = stackalloc byte[ChunkLength];
        try
        {
            for (var bytes = peer.Read(chunk); !bytes.IsEmpty; bytes = peer.Read(chunk))
            {
                reader.Append(bytes);
                while (reader.TryRead(out var body))
                    Unpack(body);
            }
        }
        catch (InvalidDataException)
        {
            peer.Close();
        }
    }

    void Unpack(ReadOnlyMemory<byte> body)
    {
        if (IgnoresMessages && replies.Count == 0
            && Packet.PeekType(body.Span) is not (null or Packet.Type.WelcomeField or Packet.Type.UnitUpdated))
            return;

        Packet packet;
        try
        {
            packet = WireCodec.Decode<Packet>(body);
        }
        catch (Exception)
        {
            UnreadableFrames++;
            return;
        }

        switch (DeserializedPacketMapper.Decode(packet).extensible)
        {
            case null:
                UnreadableFrames++;
                break;
            case PacketGathering batch:
                foreach (var carried in DeserializedPacketMapper.Open(batch))
                    Keep(carried.extensible!);
                break;
            case var reply when replies.ContainsKey(packet.id):
                replies[packet.id] = reply;
                break;
            case var record:
                Keep(record);
                break;
        }
    }

    void Keep(IExtensible record)
    {
        Follow(record);
        if (!IgnoresMessages)
            Inbox.Add(record);
    }
}
