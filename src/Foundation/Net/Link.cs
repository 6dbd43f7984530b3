using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Orvane;

/// <summary>
/// One connect of a <see cref="Client"/>: a socket, a thread that opens it and then sends, and a thread that receives. Links
/// share nothing and call nobody, so whatever an abandoned one still does cannot reach its successor.
/// </summary>
sealed class Link
{
    /// <summary>How long a closing link may go on sending what was queued, a last <see cref="Logout"/> for one.</summary>
    static readonly TimeSpan Farewell = TimeSpan.FromSeconds(1);

    static readonly Client.PacketSendInfo EndOfMessages = new() { packetID = -1 };

    readonly BlockingQueue<Client.PacketSendInfo> outgoing = new();
    readonly ConcurrentQueue<DeserializedPacket> incoming;
    readonly CancellationTokenSource abort = new();
    readonly Func<CancellationToken, Socket?> open;
    readonly Thread sender;
    readonly int bufferSize;
    readonly byte key;

    volatile LinkState state = LinkState.Connecting;
    volatile bool isClosing;
    bool heardPing;
    int ownPort, serverPort, unsent;
    long bytesSent, bytesUnpacked;

    public Link(Func<CancellationToken, Socket?> open, ConcurrentQueue<DeserializedPacket> incoming, int bufferSize, byte key)
    {
        this.open = open;
        this.incoming = incoming;
        this.bufferSize = bufferSize;
        this.key = key;
        sender = Start("Send", Run);
    }

    public LinkState State => state;

    public bool HasSentAll => Volatile.Read(ref unsent) == 0;

    /// <summary>
    /// What has gone out and come in so far; null while a thread has work in hand that needs nothing from the server.
    /// </summary>
    public Traffic? Traffic => state switch
    {
        LinkState.Failed or LinkState.Ended => new(ownPort, serverPort, IsOpen: false, 0, 0),
        LinkState.Open when !isClosing && HasSentAll =>
            new(ownPort, serverPort, IsOpen: true, Volatile.Read(ref bytesSent), Volatile.Read(ref bytesUnpacked)),
        _ => null,
    };

    public void Send(Client.PacketSendInfo message)
    {
        Interlocked.Increment(ref unsent);
        outgoing.Enqueue(message);
    }

    /// <summary>Whether a ping came in a frame of its own since the last call.</summary>
    public bool TakePing() => Interlocked.Exchange(ref heardPing, false);

    /// <summary>Returns at once; the threads end by themselves.</summary>
    public void Close()
    {
        isClosing = true;
        if (state == LinkState.Open)
            abort.CancelAfter(Farewell);
        else
            abort.Cancel();
        outgoing.Enqueue(EndOfMessages);
    }

    /// <summary>For the end of the program, which would not wait for the last messages to go out.</summary>
    public void WaitUntilClosed() => sender.Join(Farewell);

    static Thread Start(string name, ThreadStart work)
    {
        var thread = new Thread(work) { Name = name, IsBackground = true };
        thread.Start();
        return thread;
    }

    /// <summary>Shutting down first lets the peer see an orderly end, and wakes the threads that wait on the socket.</summary>
    static void ShutDown(Socket socket)
    {
        try
        {
            socket.Shutdown(SocketShutdown.Both);
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // Down already.
        }
        socket.Dispose();
    }

    void Run()
    {
        if (Open() is not { } socket)
        {
            state = LinkState.Failed;
            return;
        }

        using var hangUpOnAbort = abort.Token.Register(() => ShutDown(socket));
        state = LinkState.Open;
        Start("Receive", () => UntilBroken(socket, ReceiveAll));
        UntilBroken(socket, SendAll);
    }

    Socket? Open()
    {
        try
        {
            var socket = open(abort.Token);
            if (socket is { LocalEndPoint: IPEndPoint own, RemoteEndPoint: IPEndPoint server })
            {
                ownPort = own.Port;
                serverPort = server.Port;
            }
            return socket;
        }
        catch (Exception error)
        {
            Log.Info($"Could not connect: {error.Message}");
            return null;
        }
    }

    /// <summary>Either direction ends both: after half a frame the stream would be out of step for good.</summary>
    void UntilBroken(Socket socket, Action<Socket> work)
    {
        try
        {
            work(socket);
        }
        catch (Exception error)
        {
            if (!isClosing && state == LinkState.Open)
                Log.Warning($"The connection broke: {error.Message}");
        }
        state = LinkState.Ended;
        ShutDown(socket);
        outgoing.Enqueue(EndOfMessages);
    }

    void SendAll(Socket socket)
    {
        var frames = new FrameWriter(key);
        foreach (var message in outgoing.TakeWhile(message => message != EndOfMessages))
        {
            // A wait in vain yields an empty message.
            if (message.type == default)
                continue;
            Write(socket, frames, message);
            Interlocked.Decrement(ref unsent);
        }
    }

    void Write(Socket socket, FrameWriter frames, Client.PacketSendInfo message)
    {
        ReadOnlyMemory<byte> frame;
        try
        {
            frame = frames.Encode(new Packet { type = message.type, id = message.packetID }.Set(message.ext));
        }
        catch (Exception error)
        {
            Log.Error($"Could not encode {message.type} (id {message.packetID})", error);
            return;
        }

        Interlocked.Add(ref bytesSent, frame.Length);
        while (!frame.IsEmpty)
            frame = frame[socket.Send(frame.Span)..];
    }

    void ReceiveAll(Socket socket)
    {
        var frames = new FrameReader(key);
        byte[] chunk = new byte[bufferSize];
        while (socket.Receive(chunk) is > 0 and var count)
        {
            frames.Append(chunk.AsSpan(0, count));
            while (frames.TryRead(out var body))
            {
                if (!isClosing && FrameDecoder.Unpack(body, incoming) == Packet.Type.Ping)
                    Volatile.Write(ref heardPing, true);
            }
            Interlocked.Add(ref bytesUnpacked, count);
        }
    }
}
